/*
 * Checks when ViewUtil's tips, alerts and pet tasks open a page, and when they replace or refuse
 * one. `views` gives a page its methods, `built` records which pages were really built, and
 * `start` empties both before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../engine/common'
import { mantle } from '../framework'
import { built, start, views } from './fixture'
import { instances } from './instances'
import { PAGE_CONFIG } from './PageConfig'
import { ViewUtil } from './ViewUtil'

beforeEach(start)

test('a tip asked for while the page still opens replaces the first, and both calls settle', async () => {
  const run = vi.fn()
  views.Tips = { run }
  // The second call comes before the page is up, so `run` sees only its content. The third finds
  // the page open: `run` goes again, but `built` gains no entry.
  await Promise.all([ViewUtil.tips({ content: '一' }), ViewUtil.tips({ content: '二' })])
  await ViewUtil.tips({ content: '三' })
  expect(run.mock.calls).toEqual([[{ content: '二' }], [{ content: '三' }]])
  expect(built).toEqual(['Tips'])
})

test('an empty tip opens nothing', async () => {
  await expect(ViewUtil.tips({ content: '' })).rejects.toBeUndefined()
  expect(built).toEqual([])
})

test('a tip page that fails to open is gone again', async () => {
  views.Tips = {
    setPageData() {
      throw new Error('broken')
    },
  }
  await expect(ViewUtil.tips({ content: '一' })).rejects.toBeUndefined()
  expect(mantle.getPage(PAGE_CONFIG.TIPS)).toBeUndefined()
})

test('the first alert stays', async () => {
  const setPageData = vi.fn()
  views.AlertView = { setPageData }
  const first = ViewUtil.showAlertView({ desc: '一' })
  await expect(ViewUtil.showAlertView({ desc: '二' })).rejects.toBe('ViewUtil-AlertView已存在')
  await first
  expect(setPageData.mock.calls.map(([, params]) => params)).toEqual([{ desc: '一' }])
})

test('the pet tasks open a moment after the pet, and not without it', async () => {
  let opens = false
  instances.pet = { init: async () => {}, openSpiritBabyMainView: async () => opens }
  expect(await ViewUtil.goToSpiritBabyTask()).toBe(false)
  // Longer than the 200 ms delay, so a page scheduled in spite of the refusal would show up here.
  await clock.advance(300)
  expect(built).toEqual([])
  opens = true
  expect(await ViewUtil.goToSpiritBabyTask()).toBe(true)
  await clock.advance(180)
  expect(built).toEqual([])
  // 180 + 20 makes the full 200 ms; the page is then built asynchronously, hence `waitFor`.
  await clock.advance(20)
  await vi.waitFor(() => expect(built).toEqual(['SpiritTaskPanel']))
})
