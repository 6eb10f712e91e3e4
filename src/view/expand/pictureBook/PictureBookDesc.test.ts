import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  E_TYPE_DATA,
  GlobalDataCenter,
  MySign,
  PAGE_CONFIG,
  PROTO,
  TRY_AGAIN,
  type UnlockParam,
  ViewUtil,
} from '../../../core'
import { built } from '../../../core/fixture'
import { finish } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { mantle } from '../../../framework'
import { asked, open, prepare, serverSays, told, until } from '../fixture'
import type { BookRecord } from './book'
import { PictureBookDesc } from './PictureBookDesc'

const centre = GlobalDataCenter.instance
const book = {
  id: 3,
  name: '分苹果',
  summary: '一人一个',
  unlockIntegral: 30,
  pictureBookResourceCode: 'A1',
  pictureBookResourceUrl: 'a1.zip',
  resourceMd5: 'md5',
  thinkAbility: 'no JSON',
}
let page: PictureBookDesc

beforeEach(prepare)
afterEach(finish)

async function show(more: Partial<BookRecord>): Promise<void> {
  page = await open(PictureBookDesc, 'PICTURE_BOOK_DESC', { data: { ...book, ...more }, recordData: { lastViewId: 1 } })
  await clock.advance(400)
  page._bt_start.event('click')
}

const notice = () => PAGE_CONFIG.UNLOCK_ALERT.params as UnlockParam
const press = (param = notice()) => param.callback!.call(page, param.cusParam as never)
const coins = () => centre.getData(E_TYPE_DATA.TYPE_ASSETS, 'golds')

const UNLOCK = '这个绘本需要消耗|30金币-#FF8400|才能阅读，确定要解锁吗？'
const EARN = '这个绘本需要消耗|30金币-#FF8400|才能阅读，点击下方去领取任务吧'
const SIGN = '这个绘本只有|签到-#FF8400|后才能阅读哦'

test.each([
  ['a free book', { unlockType: 1 }, 0, 'ProgressView'],
  ['a book of kind 3', { unlockType: 3 }, 0, 'ProgressView'],
  ['one that says nothing of a price', {}, 0, 'ProgressView'],
  ['one that was paid for', { unlockType: 2, ifCoinUnlock: true }, 0, 'ProgressView'],
  ['just enough coins', { unlockType: 2 }, 30, UNLOCK],
  ['one coin less', { unlockType: 2 }, 29, EARN],
  ['a price whose kind comes as text', { unlockType: '2' }, 30, UNLOCK],
  ['a gift of the sign-in', { unlockType: 4, ifCoinUnlock: true }, 0, 'ProgressView'],
  ['the days of the sign-in', { unlockType: 4 }, 30, SIGN],
  ['the days after them', { unlockType: 4 }, 30, UNLOCK],
])('%s', async (days, more, golds, result) => {
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { golds })
  vi.spyOn(MySign, 'isSignExpired').mockResolvedValue(days === 'the days after them')
  await show(more)
  await until(() => built.at(-1) !== 'PictureBookDesc')
  expect(built.at(-1) === 'UnlockAlertView' ? notice().noticeWord : told()).toBe(result)
})

test('a book is paid for once, fetched, and opened over its description', async () => {
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { golds: 50 })
  serverSays({ [PROTO.PICTURE_BOOK_UNLOCK_GLOD]: new Error() })
  await show({ unlockType: 2 })
  await until(() => told() === 'UnlockAlertView')
  press()
  await until(() => told() === '解锁失败')
  expect(coins()).toBe(50)
  serverSays({ [PROTO.PICTURE_BOOK_UNLOCK_GLOD]: null })
  press()
  await until(() => told() === 'ProgressView')
  expect([coins(), asked.at(-1)]).toEqual([20, [PROTO.PICTURE_BOOK_UNLOCK_GLOD, { id: 3 }]])
  const download = PAGE_CONFIG.PROGRESS_VIEW.params as { callback: (result: object) => void }
  const root = '/orra/quibo/pictureBook'
  expect(download).toMatchObject({
    type: 'pictureBook',
    path: root,
    param: [{ url: 'a1.zip', fullPath: `${root}/pictureBook_A1`, unzipPath: root, name: '分苹果', md5: 'md5' }],
    mParam: [{ courseName: '分苹果', courseDesc: '一人一个' }],
  })
  download.callback({})
  await until(() => told() === 'PictureBookPage')
  expect(PAGE_CONFIG.PICTURE_BOOK_PAGE.params).toMatchObject({
    data: { id: 3, ifCoinUnlock: true, thinkAbility: undefined },
    recordData: { lastViewId: 1 },
  })
  await mantle.closeUI(PAGE_CONFIG.PROGRESS_VIEW)
  await clock.advance(1100)
  page._bt_start.event('click')
  await until(() => told() === 'ProgressView')
})

test('a book whose payment was only not answered is not paid for again', async () => {
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { golds: 50 })
  serverSays({ [PROTO.PICTURE_BOOK_UNLOCK_GLOD]: new Error(), [PROTO.PICUREBOOK_DETAIL]: { ifCoinUnlock: true } })
  await show({ unlockType: 2 })
  await until(() => told() === 'UnlockAlertView')
  press()
  await until(() => asked.some(([path]) => path === PROTO.ASSESTS))
  page._bt_start.event('click')
  await until(() => told() === 'ProgressView')
})

test('as long as nobody knows whether a book was paid for, it is not offered again', async () => {
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { golds: 50 })
  serverSays({ [PROTO.PICTURE_BOOK_UNLOCK_GLOD]: new Error(), [PROTO.PICUREBOOK_DETAIL]: new Error() })
  await show({ unlockType: 2 })
  await until(() => told() === 'UnlockAlertView')
  press()
  await until(() => told() === '解锁失败')
  page._bt_start.event('click')
  await until(() => told() === TRY_AGAIN)
  serverSays({ [PROTO.PICUREBOOK_DETAIL]: { ifCoinUnlock: true } })
  page._bt_start.event('click')
  await until(() => told() === 'ProgressView')
  expect(asked.filter(([path]) => path === PROTO.PICTURE_BOOK_UNLOCK_GLOD)).toHaveLength(1)
})

test('a package that would leave its folder is not fetched', async () => {
  await show({ unlockType: 1, pictureBookResourceCode: '/../../app' })
  await until(() => told() === '绘本页加载绘本资源出错')
  expect(built).not.toContain('ProgressView')
})

test.each([true, false])('who goes to earn coins leaves the books if the pet lets it in: %s', async (entered) => {
  vi.spyOn(ViewUtil, 'goToSpiritBabyTask').mockResolvedValue(entered)
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { golds: 0 })
  await show({ unlockType: 2 })
  const leaves = vi.spyOn(page, 'onPageClose')
  await until(() => told() === 'UnlockAlertView')
  press()
  await clock.advance(100)
  expect(leaves.mock.calls.length).toBe(entered ? 1 : 0)
})

test('the thumb shows how much of the summary is seen', async () => {
  await show({ summary: '很长的故事。'.repeat(80), unlockType: 9 })
  const { _panel, _img_progress: thumb, _img_progress_bg: track } = page
  const { vScrollBar: bar } = _panel
  expect(thumb.height).toBeCloseTo((212 / (212 + bar.max)) * 199)
  bar.value = bar.max
  expect(thumb.y + thumb.height).toBeCloseTo(track.height)
})
