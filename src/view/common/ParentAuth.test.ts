import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG, ViewUtil } from '../../core'
import { start, views } from '../../core/fixture'
import { ParentAuth } from './ParentAuth'

let gate: ParentAuth
const success = vi.fn(() => {
  expect(isOpen(PAGE_CONFIG.PARENT_AUTH)).toBe(true)
})

beforeEach(async () => {
  await start()
  success.mockClear()
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.4).mockReturnValueOnce(0.6)
  gate = new ParentAuth()
  views.ParentAuth = gate
  await ViewUtil.showParentAuthView({ success })
  vi.restoreAllMocks()
})

/** Taps keys by their labels, "<" for the delete key. */
function type(keys: string): void {
  for (const key of keys) {
    const button = gate._box_option.children.find((it) => 'label' in it && it.label === key)
    ;(button ?? gate._bt_delete).event('click')
  }
}
const shown = () => [gate._num1, gate._num2, gate.labAnswer1, gate.labAnswer2].map(({ text }) => text).join(' ')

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

test('the close mark lets nobody through', async () => {
  type('5')
  gate._bt_close.event('click')
  expect([isOpen(PAGE_CONFIG.PARENT_AUTH), success.mock.calls]).toEqual([false, []])
})
