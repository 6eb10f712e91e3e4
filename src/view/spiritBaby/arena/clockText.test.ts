/*
 * Checks where the hours begin: 3600 seconds still read as minute 60, while 3660 show an hour and
 * a minute.
 */
import { expect, test } from 'vitest'
import { clockText } from './clockText'

test.each([
  [0, [undefined, '00', '00']],
  [3599, [undefined, '59', '59']],
  [3600, [undefined, '60', '00']],
  [3660, ['01', '01', '00']],
  [7325, ['02', '02', '05']],
])('after %i seconds', (time, shown) => {
  const { hours, minutes, seconds } = clockText(time)
  expect([hours, minutes, seconds]).toEqual(shown)
})
