/** Minutes and seconds. */
export function realFormatSecond(seconds?: number | string): string {
  const all = Math.floor(Number(seconds) || 0)
  const two = (value: number) => String(value).padStart(2, '0')
  // Minutes are not folded into hours: 125.7 gives 02:05, 3600 gives 60:00.
  return `${two(Math.floor(all / 60))}:${two(all % 60)}`
}
