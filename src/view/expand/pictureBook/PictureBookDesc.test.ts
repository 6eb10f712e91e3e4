/*
 * Tests the way from the description page into the reader, and with it most of BookStart. Each
 * case opens the page with a variant of one book, taps the start button, and watches which page or
 * message comes next and what is asked of the server. The core is the rule that a book is paid for
 * once, also when an answer is lost, the server is silent or another device has paid. The last
 * test is about the scroll thumb.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { E_TYPE_DATA, GlobalDataCenter, isOpen, MySign, PAGE_CONFIG, PROTO, TRY_AGAIN, ViewUtil } from '../../../core'
import { built, holdBack, phoneSays, restart, serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, tips, told } from '../../../core/pageFixture'
import { clock, type Label } from '../../../engine'
import { middle, tap, tapOn } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { ProgressView } from '../../common/ProgressView'
import { UnlockAlertView } from '../../common/UnlockAlertView'
import type { BookRecord } from './book'
import { PictureBookDesc } from './PictureBookDesc'

const centre = GlobalDataCenter.instance
/**
 * The price of 30 is what the coin counts in the tests are measured against. The unreadable
 * thinkAbility shows that such a text does not stop the page; it reaches the reader as undefined.
 */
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

beforeEach(async () => {
  await prepare()
  views.UnlockAlertView = UnlockAlertView
})

/**
 * Sets the balance, shows the page and taps the start button. The 400 outlast the page's growing,
 * which takes 300.
 */
async function open(more: Partial<BookRecord>, golds = 0): Promise<void> {
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { golds })
  const params = { data: { ...book, ...more }, recordData: { lastViewId: 1 } }
  page = await show(PictureBookDesc, PAGE_CONFIG.PICTURE_BOOK_DESC, params)
  await clock.advance(400)
  tap(page._bt_start)
}

/**
 * The button is looked up by a function, so the notice need not exist yet when accept is called.
 */
const accept = () => tapSoon(() => pageOf(UnlockAlertView)._bt_ok)
const coins = () => centre.getData(E_TYPE_DATA.TYPE_ASSETS, 'golds')

// Kinds 2 and 4 lock a book as long as ifCoinUnlock is not set. Any other kind, or none, is free.
test.each([
  ['a free book', { unlockType: 1 }],
  ['a book of kind 3', { unlockType: 3 }],
  ['one that says nothing of a price', {}],
  ['one that was paid for', { unlockType: 2, ifCoinUnlock: true }],
  ['a gift of the sign-in', { unlockType: 4, ifCoinUnlock: true }],
])('%s is fetched at once', async (_, more) => {
  await open(more)
  await opened('ProgressView')
  expect(built).not.toContain('UnlockAlertView')
})

const UNLOCK = '这个绘本需要消耗30金币才能阅读，确定要解锁吗？'
const EARN = '这个绘本需要消耗30金币才能阅读，点击下方去领取任务吧'
const SIGN = '这个绘本只有签到后才能阅读哦'

// The columns are the days, the book's kind, the coins and the expected words, all at a price of
// 30.
test.each([
  ['just enough coins', 2, 30, UNLOCK],
  ['one coin less', 2, 29, EARN],
  ['a price whose kind comes as text', '2', 30, UNLOCK],
  ['the days of the sign-in', 4, 30, SIGN],
  ['the days after them', 4, 30, UNLOCK],
])('%s', async (days, unlockType, golds, notice) => {
  // This matters for kind 4 alone: once the sign-in has expired, the same book is sold for coins.
  vi.spyOn(MySign, 'isSignExpired').mockResolvedValue(days === 'the days after them')
  await open({ unlockType }, golds)
  // The notice splits its words into labels by colour; joined, they give the sentence without the
  // bars and the colour code.
  const words = () => pageOf(UnlockAlertView)._box_labels.children.map((label) => (label as Label).text)
  await comes(() => words().join(''), notice)
})

test('a book is paid for once, fetched, and opened over its description', async () => {
  views.ProgressView = ProgressView
  const phone = phoneSays()
  // The first payment fails and later ones answer null: an answer without content also counts as
  // paid.
  const pay = vi.fn().mockRejectedValueOnce(new Error()).mockResolvedValue(null)
  // An empty detail is an answer that reports no payment, so the book may be offered.
  serverSays({ [PROTO.PICTURE_BOOK_UNLOCK_GLOD]: pay, [PROTO.PICUREBOOK_DETAIL]: {} })
  await open({ unlockType: 2 }, 50)
  await accept()
  await told('解锁失败')
  // A failed payment leaves the balance alone.
  expect(coins()).toBe(50)
  await tapSoon(() => page._bt_start)
  await accept()
  const titles = () => [pageOf(ProgressView)._label_title.text, pageOf(ProgressView)._label_desc.text]
  await comes(titles, ['分苹果', '一人一个'])
  // 50 coins less 30 leave 20. The two calls are the failed payment and its repetition.
  expect([coins(), pay.mock.calls]).toEqual([20, [[{ id: 3 }], [{ id: 3 }]]])
  const root = '/orra/quibo/pictureBook'
  const pack = { url: 'a1.zip', fullPath: `${root}/pictureBook_A1`, unzipPath: root, name: '分苹果', md5: 'md5' }
  expect(phone).toHaveBeenCalledWith('download', { type: 'pictureBook', path: root, param: [pack] })
  // The reader gets the book already marked as paid, together with the reading record the page was
  // opened with.
  const data = expect.objectContaining({ id: 3, ifCoinUnlock: true, thinkAbility: undefined })
  await comes(() => PAGE_CONFIG.PICTURE_BOOK_PAGE.params, { data, recordData: { lastViewId: 1 } })
  await mantle.closeUI(PAGE_CONFIG.PICTURE_BOOK_PAGE)
  // Emptied so that the ProgressView awaited below can only come from the second start, which
  // needs no notice.
  built.length = 0
  await tapSoon(() => page._bt_start)
  await opened('ProgressView')
})

test('a finger that taps on until the book is open fetches it once', async () => {
  views.ProgressView = ProgressView
  // Keeps the reader from opening until come is called, so that the taps fall into the time of
  // loading.
  const come = holdBack('PictureBookPage')
  await open({ unlockType: 1 })
  await tapOn(middle(page._bt_start), 20)
  come()
  await opened('PictureBookPage')
  // The whole list is compared, so a second download or a second reader would show up here.
  expect(built).toEqual(['PictureBookDesc', 'ProgressView', 'PictureBookPage'])
})

test('a book whose payment was only not answered is not paid for again', async () => {
  let ifCoinUnlock = false
  // Plays a server that takes the payment but whose answer is lost: the detail reports it as paid
  // from then on.
  const pay = () => {
    ifCoinUnlock = true
    throw new Error()
  }
  const asked = serverSays({
    [PROTO.PICTURE_BOOK_UNLOCK_GLOD]: pay,
    [PROTO.PICUREBOOK_DETAIL]: () => ({ ifCoinUnlock }),
  })
  await open({ unlockType: 2 }, 50)
  await accept()
  await told('解锁失败')
  await tapSoon(() => page._bt_start)
  await opened('ProgressView')
  // After the payment is discovered the balance is fetched anew, and no further payment follows
  // that.
  expect(asked.mock.lastCall?.[0]).toBe(PROTO.ASSESTS)
})

test('as long as the server does not tell whether a book was paid for, it is not offered again', async () => {
  const pay = vi.fn().mockRejectedValue(new Error())
  serverSays({ [PROTO.PICTURE_BOOK_UNLOCK_GLOD]: pay })
  await open({ unlockType: 2 }, 50)
  await opened('UnlockAlertView')
  // From here the detail fails, so accepting the notice ends before the payment is sent.
  serverSays({ [PROTO.PICUREBOOK_DETAIL]: new Error() })
  await accept()
  await told(TRY_AGAIN)
  expect(pay).not.toHaveBeenCalled()
  // Now the detail answers that nothing is paid, so the payment goes out once and fails.
  serverSays({ [PROTO.PICUREBOOK_DETAIL]: {} })
  await tapSoon(() => page._bt_start)
  await accept()
  await told('解锁失败')
  tips.mockClear()
  // Whether that payment arrived is open, and the detail fails again, so the book is not offered.
  // Only when the detail reports it as paid does the download start.
  serverSays({ [PROTO.PICUREBOOK_DETAIL]: new Error() })
  await tapSoon(() => page._bt_start)
  await told(TRY_AGAIN)
  serverSays({ [PROTO.PICUREBOOK_DETAIL]: { ifCoinUnlock: true } })
  tap(page._bt_start)
  await opened('ProgressView')
  expect(pay).toHaveBeenCalledTimes(1)
})

// The family's other payment is found at each point where it can be missed: at a new tap on the
// page, at the notice's own button, and after a restart.
test.each(['its page', 'the question', 'a restart'])(
  'a book that the family pays for on a phone, while its tablet shows %s, is not paid for again',
  async (shown) => {
    const pay = vi.fn()
    serverSays({ [PROTO.PICTURE_BOOK_UNLOCK_GLOD]: pay })
    await open({ unlockType: 2 }, 50)
    await opened('UnlockAlertView')
    if (shown === 'its page') await tapSoon(() => pageOf(UnlockAlertView)._bt_close)
    serverSays({ [PROTO.PICUREBOOK_DETAIL]: { ifCoinUnlock: true } })
    if (shown === 'a restart') await restart()
    await tapSoon(() => (shown === 'the question' ? pageOf(UnlockAlertView)._bt_ok : pageOf(PictureBookDesc)._bt_start))
    await opened('ProgressView')
    expect(pay).not.toHaveBeenCalled()
  },
)

// The code becomes part of the folder's name, so pictureBook_/../../app would lead out of the
// pictureBook folder.
test('a package that would leave its folder is not fetched', async () => {
  await open({ unlockType: 1, pictureBookResourceCode: '/../../app' })
  await told('绘本页加载绘本资源出错')
  expect(built).not.toContain('ProgressView')
})

test.each([true, false])('a child who goes to earn coins leaves the books if the pet opens: %s', async (entered) => {
  vi.spyOn(ViewUtil, 'goToSpiritBabyTask').mockResolvedValue(entered)
  // The balance is 0 by default, so the notice offers the task and accepting it leads to the pet.
  await open({ unlockType: 2 })
  await accept()
  await clock.advance(100)
  expect(isOpen(PAGE_CONFIG.PICTURE_BOOK_DESC)).toBe(!entered)
})

test('the thumb shows how much of the summary is seen', async () => {
  // Kind 9 is no locked kind, so the tap in open brings no notice.
  await open({ summary: '很长的故事。'.repeat(80), unlockType: 9 })
  const { _panel, _img_progress: thumb, _img_progress_bg: track } = page
  const { vScrollBar: bar } = _panel
  // 212 is the height of the panel and 199 that of the track; at the end of the scrolling the
  // thumb's lower edge meets the track's.
  expect(thumb.height).toBeCloseTo((212 / (212 + bar.max)) * 199)
  bar.value = bar.max
  expect(thumb.y + thumb.height).toBeCloseTo(track.height)
})
