/*
 * Types answers into the gate with a fixed sum of 7 x 8 and checks when it opens. Each test starts
 * with a fresh gate that is already past its first moments without taps.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG } from '../../core'
import { prepare, show } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap } from '../../engine/display/testing'
import { ParentAuth } from './ParentAuth'

let gate: ParentAuth
/**
 * Checks the order too: the method has to run before the gate closes.
 */
const success = vi.fn(() => {
  expect(isOpen(PAGE_CONFIG.PARENT_AUTH)).toBe(true)
})

beforeEach(async () => {
  await prepare()
  success.mockClear()
  // One value for each factor: 4 * 0.4 + 5 = 6.6 rounds up to 7, and 4 * 0.6 + 5 = 7.4 to 8.
  const random = vi.spyOn(Math, 'random').mockReturnValueOnce(0.4).mockReturnValueOnce(0.6)
  gate = await show(ParentAuth, PAGE_CONFIG.PARENT_AUTH, { success })
  random.mockRestore()
  await clock.advance(500)
})

/** Taps keys by their labels, "<" for the delete key. */
function type(keys: string): void {
  const button = (key: string) => gate._box_option.children.find((it) => 'label' in it && it.label === key)
  for (const key of keys) tap(button(key) ?? gate._bt_delete)
}
const shown = () => [gate._num1, gate._num2, gate.labAnswer1, gate.labAnswer2].map(({ text }) => text).join(' ')

// Digits typed into two full places are dropped, so "6556" stays 65. Deleting with nothing left
// does no harm, and "65<6" ends as 66.
test.each([
  ['56', true],
  ['6556', false],
  ['65<<56', true],
  ['5<<<56', true],
  ['65<6', false],
])('7 x 8, answered "%s": passes %s', async (keys, passes) => {
  expect(shown()).toBe('7 8  ')
  type(keys)
  await vi.waitFor(() => expect(isOpen(PAGE_CONFIG.PARENT_AUTH)).toBe(!passes))
  expect(success).toHaveBeenCalledTimes(passes ? 1 : 0)
})

test('the close mark does not pass the gate', async () => {
  type('5')
  tap(gate._bt_close)
  expect([isOpen(PAGE_CONFIG.PARENT_AUTH), success.mock.calls]).toEqual([false, []])
})
