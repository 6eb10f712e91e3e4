export const DAY = 24 * 60 * 60 * 1000
const two = (value: number) => String(value).padStart(2, '0')

/** Date and time as the server writes them, some days from now. */
export const dateText = (days = 0): string => {
  const at = new Date(Date.now() + days * DAY)
  const date = [at.getFullYear(), two(at.getMonth() + 1), two(at.getDate())].join('-')
  return `${date} ${[at.getHours(), at.getMinutes(), at.getSeconds()].map(two).join(':')}`
}
