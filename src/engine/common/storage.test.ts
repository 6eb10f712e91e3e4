/*
 * A text of 2 ** 24 characters exceeds the browser's quota, so it stays in memory while
 * localStorage keeps the older one. A later set or remove has to settle both places.
 */
import { expect, test } from 'vitest'
import { storage } from './storage'

test('a text for which there is no room is kept in memory, and no older text comes back', () => {
  const long = 'x'.repeat(2 ** 24)
  const get = () => [storage.get('k'), localStorage.getItem('k')]
  expect([storage.set('k', 'old'), storage.set('k', long), storage.get('k') === long]).toEqual([true, false, true])
  storage.set('k', 'new')
  expect(get()).toEqual(['new', 'new'])
  storage.set('k', long)
  storage.remove('k')
  expect(get()).toEqual([null, null])
})
