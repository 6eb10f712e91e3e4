const twoDigits = (number: number) => String(number).padStart(2, '0')

const HOUR = 3600
/** The sixtieth minute still fits without hours. */
const LONGEST = HOUR + 60

/** What a clock shows after so many seconds. */
export function clockText(time: number): { hours?: string; minutes: string; seconds: string } {
  const seconds = twoDigits(time % 60)
  const minutes = Math.floor(time / 60)
  if (time < LONGEST) return { minutes: twoDigits(minutes), seconds }
  return { hours: twoDigits(Math.floor(time / HOUR)), minutes: twoDigits(minutes % 60), seconds }
}
