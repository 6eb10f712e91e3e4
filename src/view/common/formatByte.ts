/**
 * Writes a number of bytes with two decimals in the largest unit that it exceeds. The units must
 * stay in falling order, since the first match wins.
 */
const units = [
  [1024 ** 3, 'GB'],
  [1024 ** 2, 'MB'],
  [1024, 'KB'],
] as const

export function formatByte(bytes?: number): string {
  if (!bytes) return '0KB'
  // The comparison is strict: 1024 ** 2 bytes give "1024.00KB". Up to 1024 nothing matches and KB
  // is taken, so 500 bytes give "0.49KB".
  const [size, unit] = units.find(([size]) => bytes > size) ?? units[2]
  return (bytes / size).toFixed(2) + unit
}
