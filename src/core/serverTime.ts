export const DAY = 24 * 60 * 60 * 1000

/** The server's "2021-03-05 09:07:00" is local time; some web views read dates only with slashes. */
export const readTime = (value: string | number): number =>
  new Date(typeof value === 'string' ? value.replaceAll('-', '/') : value).getTime()

/** To count days: on a clock that no summer time moves, each has 24 hours. */
export const readClock = (time: string): number => readTime(`${time} GMT`)
