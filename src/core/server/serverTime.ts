export const DAY = 24 * 60 * 60 * 1000

/** The server's "2021-03-05 09:07:00" is local time; some web views read dates only with slashes. */
export const readTime = (value: string | number): number =>
  new Date(typeof value === 'string' ? value.replaceAll('-', '/') : value).getTime()

/** For counting days: GMT has no summer time, so each day has 24 hours. */
export const readClock = (time: string): number => readTime(`${time} GMT`)

export const endOfDay = (time: unknown): number => readClock(`${String(time).slice(0, 10)} 23:59:59`)

/** When the server's current day ends, by the device's clock. */
export const dayEndHere = (now: string): number => Date.now() + endOfDay(now) - readClock(now)
