/*
 * Runs the marketing page on a simulated clock. The setup waits 600 ms, longer than the 500 ms
 * slide, so each test begins with the page at rest.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG } from '../../core'
import { opened, prepare, show } from '../../core/pageFixture'
import { clock, type Panel } from '../../engine'
import { drag, tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { MarketingView } from './MarketingView'

let page: MarketingView
beforeEach(async () => {
  await prepare()
  page = await show(MarketingView, PAGE_CONFIG.MARKETING_VIEW)
  await clock.advance(600)
})

test('it slides in, leads to the shop, and slides away', async () => {
  expect(page._box_all.y).toBe(0)
  tap(page._bt_dy)
  await opened('MallHome')
  await mantle.closeUI(PAGE_CONFIG.MALL_HOME)
  tap(page._bt_back)
  // After 400 of the slide's 500 ms the page must still be open, since it closes only when the
  // tween ends.
  await clock.advance(400)
  expect(isOpen(PAGE_CONFIG.MARKETING_VIEW)).toBe(true)
  await clock.advance(200)
  await vi.waitFor(() => expect(isOpen(PAGE_CONFIG.MARKETING_VIEW)).toBe(false))
})

test('a finger on the inner column moves that one alone', async () => {
  const { vScrollBar: outer } = page._list
  const { vScrollBar: inner } = page._list.getChildByName<Panel>('panel')!
  outer.max = 4476 - 614
  inner.max = 6679 - 345
  // The inner panel sits at 3631 in the column, so this puts its top 31 pixels below the list's
  // top, under the finger.
  outer.value = 3600
  await clock.advance(50)
  await drag([667, 300], [667, 200])
  expect([outer.value, inner.value > 50]).toEqual([3600, true])
})
