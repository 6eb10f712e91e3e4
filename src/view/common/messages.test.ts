/*
 * Checks on a simulated clock how tips and toasts come, replace each other and go. The clock moves
 * only when a test advances it, so the waits mark the moments just before and just after a change.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG, ViewUtil } from '../../core'
import { views } from '../../core/fixture'
import { pageOf, prepare } from '../../core/pageFixture'
import { clock } from '../../engine'
import { mantle } from '../../framework'
import { Tips } from './Tips'
import { Toast } from './Toast'

beforeEach(async () => {
  await prepare()
  // Makes the two real views available to the pages that the tests open.
  Object.assign(views, { Tips, Toast })
})

const tipShows = () => isOpen(PAGE_CONFIG.TIPS)

test('a second tip takes the place of the first and gets its full time', async () => {
  await ViewUtil.tips({ content: '加油', showTime: 1000 })
  await clock.advance(900)
  // A showTime of 0 doesn't mean at once: this tip is still up after 2450 and gone by 2550. The
  // scale of 0 shows that it starts its entrance anew.
  await ViewUtil.tips({ content: '再试一次就成功啦', showTime: 0 })
  const tips = pageOf(Tips)
  expect([tips.labelTips.text, tips._box_container.scaleX]).toEqual(['再试一次就成功啦', 0])
  expect(tips._img_kuang.width).toBe(tips.labelTips.width + 100)
  await clock.advance(2450)
  expect([tipShows(), tips._box_container.scaleX]).toEqual([true, 1])
  await clock.advance(100)
  expect(tipShows()).toBe(false)
})

test('a tip page without a message goes at once', async () => {
  await mantle.openUI(PAGE_CONFIG.TIPS)
  await clock.advance(100)
  expect(tipShows()).toBe(false)
})

test('a toast slides in and out and tells its end', async () => {
  const [first, second] = [vi.fn(), vi.fn()]
  await ViewUtil.toast({ content: '网络已连接', showTime: 500, callback: first })
  await clock.advance(600)
  await ViewUtil.toast({ content: '下载完成', showTime: 500, callback: second })
  await clock.advance(300)
  const toast = pageOf(Toast)
  expect([toast._label.text, toast._kuang.y]).toEqual(['下载完成', 50])
  // 750 after the second toast opened its end isn't told yet; by 850 it is. The first was replaced
  // before its end, so its callback is never called.
  await clock.advance(450)
  expect(second).not.toHaveBeenCalled()
  await clock.advance(100)
  expect([toast._kuang.y, first.mock.calls.length, second.mock.calls.length]).toEqual([0, 0, 1])
  await mantle.closeAllUI()
  expect(isOpen(PAGE_CONFIG.TOAST)).toBe(true)
})
