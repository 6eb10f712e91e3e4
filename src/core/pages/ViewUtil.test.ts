/*
 * Runs ViewUtil's popups against the fixture's pages: the methods put into `views` under a page's
 * name become those of its view, and `built` lists the pages built so far. The cases are about
 * timing and failure: calls that overlap, a page that breaks while it opens, and a panel that
 * follows another page after a delay, counted out with `clock.advance`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../engine/common'
import { mantle } from '../../framework'
import { built, start, views } from '../fixture'
import { instances } from '../instances'
import { PAGE_CONFIG } from './PageConfig'
import { ViewUtil } from './ViewUtil'

beforeEach(start)

test.each([
  ['tips', 'Tips'],
  ['toast', 'Toast'],
] as const)(
  'a second call of %s while the page still opens replaces the first text, and both calls settle',
  async (kind, page) => {
    const run = vi.fn()
    views[page] = { run }
    const show = ViewUtil[kind]
    // The first call starts the opening; the second only replaces `newest` and waits for the same
    // promise, so `run` gets 二 alone. 三 then finds the view built and needs no opening.
    await Promise.all([show({ content: '一' }), show({ content: '二' })])
    await show({ content: '三' })
    expect(run.mock.calls).toEqual([[{ content: '二' }], [{ content: '三' }]])
    expect(built).toEqual([page])
  },
)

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
  // `first` isn't awaited yet: an alert that is still opening already counts as open.
  await expect(ViewUtil.showAlertView({ desc: '二' })).rejects.toBe('ViewUtil-AlertView已存在')
  await first
  expect(setPageData.mock.calls.map(([, params]) => params)).toEqual([{ desc: '一' }])
})

test('the pet tasks open a moment after the pet, and not without it', async () => {
  let opens = false
  instances.pet = { init: async () => {}, openSpiritBabyMainView: async () => opens }
  expect(await ViewUtil.goToSpiritBabyTask()).toBe(false)
  // 300 is past the delay of 200, so a timer set in spite of the refusal would have fired.
  await clock.advance(300)
  expect(built).toEqual([])
  opens = true
  expect(await ViewUtil.goToSpiritBabyTask()).toBe(true)
  await clock.advance(180)
  expect(built).toEqual([])
  await clock.advance(20)
  await vi.waitFor(() => expect(built).toEqual(['SpiritTaskPanel']))
})
