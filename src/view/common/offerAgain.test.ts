/*
 * Checks the retry button on a bare page: which questions a tap asks again, and when the button
 * goes. The mocks are shared by the tests, so their counts are reset and a fresh page is set up
 * before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { prepare } from '../../core/pageFixture'
import { connection, Node, stage } from '../../engine'
import { tap } from '../../engine/display/testing'
import { offerAgain } from './offerAgain'

let page: Node
const orders = vi.fn()
const prices = vi.fn()

beforeEach(async () => {
  await prepare()
  vi.resetAllMocks()
  page = stage.addChild(Object.assign(new Node(), { isPage: true }).size(stage.width, stage.height))
})
afterEach(() => {
  page.destroy()
})

test('one tap asks once for all that a page lacks, pictures included, and a second one opens nothing', () => {
  const [pictures, open] = [vi.fn(), vi.fn()]
  connection.once('back', null, pictures)
  page.on('click', null, open)
  // The second orders replaces its earlier entry, as method and owner are the same, so one tap
  // asks it once.
  for (const ask of [orders, prices, orders]) expect(offerAgain(page, ask)).toBe(true)
  expect(page.children).toHaveLength(1)
  tap(page, 2)
  for (const asked of [orders, prices, pictures]) expect(asked).toHaveBeenCalledOnce()
  expect(open).toHaveBeenCalledOnce()
})

test('an answer that comes another way takes the button away, unless something else is missing', () => {
  offerAgain(page, orders)
  offerAgain(page, prices)
  // Only undefined counts as no answer: the empty array takes orders off the list, while prices
  // keeps the button.
  expect(offerAgain(page, orders, [])).toBe(false)
  tap(page)
  expect([orders.mock.calls.length, prices.mock.calls.length]).toEqual([0, 1])
  offerAgain(page, orders)
  offerAgain(page, orders, [])
  expect(() => tap(page)).toThrow('hears nothing')
})
