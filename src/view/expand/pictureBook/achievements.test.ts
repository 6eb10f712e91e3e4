/*
 * Checks the list of books with achievements, the detail page of one book, and the ways from there
 * back into reading. books makes the server's records, openDetail shows the detail page for a
 * given origin, and readAgain taps its read button with a chosen server reply. The origin matters:
 * coming from the quiz, the finished pages below have to close while the reader stays open.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG, PROTO } from '../../../core'
import { serverSays, views } from '../../../core/fixture'
import { comes, prepare, show, told } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { ProgressView } from '../../common/ProgressView'
import { type AchievementParams, FROM } from './book'
import { PictureBookAchievement } from './PictureBookAchievement'
import { PictureBookAchievementDetail } from './PictureBookAchievementDetail'
import type { RewardCard } from './RewardCard'

const LIST = PROTO.PICTURE_BOOK_ACHIEMENTS_LIST
/**
 * Book 1 is unread and the others are read, so the first card on a page can be told apart by its
 * paleness.
 */
const books = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    pictureBookId: i + 1,
    pictureBookName: `书${i + 1}`,
    picRewardOwnCount: 1,
    picRewardTotalCount: 2,
    ifRead: i > 0,
  }))

beforeEach(prepare)

test('a page shows twelve books, and the next one the thirteenth', async () => {
  // The first category asked for has 13 books, one more than fits on a page; later ones are empty.
  const listed = vi.fn().mockReturnValueOnce(books(13)).mockReturnValue([])
  serverSays({ [LIST]: listed })
  const page = await show(PictureBookAchievement, PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT, {
    data: {
      achiemenNumData: { ownCount: 4, totalCount: 9 },
      categoryListData: [
        { id: 1, ifShow: false },
        { id: 2, ifShow: true },
        { id: 3, ifShow: true },
      ],
    },
  })
  await clock.advance(1000)
  const { _list_card_left: left, _list_card_right: right } = page
  // Cards on the left, cards on the right and the page label, compared together after each step.
  const shown = () => [left.length, right.length, page._lab_page.text]
  const turn = async (by: 'pre' | 'next') => {
    tap(page[`_bt_${by}`])
    // Gives the turning time to end before the lists are looked at.
    await clock.advance(700)
  }
  // Category 1 is not shown, so the list starts with category 2. Thirteen books at twelve a page
  // make two pages, six cards on each side, and the unread first one has an alpha of 0.4.
  expect([page._lab_reworddCount.text, left.getCell(0)!.alpha, ...shown()]).toEqual(['奖励数量：4/9', 0.4, 6, 6, '1/2'])
  // Turning back from the first page changes nothing, and neither does the second turn forward
  // from the last.
  await turn('pre')
  expect(shown()).toEqual([6, 6, '1/2'])
  await turn('next')
  await turn('next')
  expect(shown()).toEqual([1, 0, '2/2'])
  await turn('pre')
  expect(shown()).toEqual([6, 6, '1/2'])
  // The first entry is already chosen, so tapping it sends no new request; the second asks for
  // category 3, which is empty.
  for (const i of [0, 1]) tap(page._list_left.getCell(i)!)
  await clock.advance(200)
  expect(shown()).toEqual([0, 0, ''])
  expect(listed.mock.calls).toEqual([[{ subCategoryId: 2 }], [{ subCategoryId: 3 }]])
})

/**
 * Taken from the second book, which has been read.
 */
const achievement = { ...books(2)[1]!, percentage: 37.5, achievementDetailList: [{ title: '苹果', get: true }] }

const openDetail = (params: AchievementParams) =>
  show(PictureBookAchievementDetail, PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL, params)

test('a book shows its stars, the share of children who have won less, and its cards', async () => {
  const page = await openDetail({ from: FROM.ACHIEVEMENT, data: achievement })
  await clock.advance(50)
  const stars = page._box_star.children
  // The share is rounded to whole per cent: 37.5 becomes 38.
  expect([stars.length, page._box_star.width, page._lab_percent.text]).toEqual([2, 44.5, '38%'])
  expect([page._box_chaoyue.visible, page._lab_noRead.visible, page._list_right.length]).toEqual([true, false, 1])
  // a caption under the card would give an answer away
  expect((page._list_right.getCell(0) as RewardCard)._label_title.text).toBe('')
})

// A missing ifRead must count as unread when the page is opened from the list of achievements.
test.each([false, undefined])(
  'a book that the child has not read says so, also when the server answers %s',
  async (ifRead) => {
    const page = await openDetail({ from: FROM.ACHIEVEMENT, data: { ...achievement, ifRead } })
    expect([page._box_chaoyue.visible, page._lab_noRead.visible]).toEqual([false, true])
  },
)

test('after the questions the finished pages close below, and reading goes on with the open book', async () => {
  const closed: string[] = []
  for (const page of ['PictureBookPage', 'PictureBookFinish', 'PictureBookPlay'])
    views[page] = { onPageClose: () => closed.push(page) }
  for (const key of ['PAGE', 'FINISH', 'PLAY'] as const) await mantle.openUI(PAGE_CONFIG[`PICTURE_BOOK_${key}`])
  const page = await openDetail({ from: FROM.PLAY, data: { ...achievement, ifRead: undefined } })
  await clock.advance(400)
  // the server's answer got lost, but the child has just read the book
  expect(page._lab_noRead.visible).toBe(false)
  // The quiz closes before the finish page under it, and the reader is not among the closed.
  expect(closed).toEqual(['PictureBookPlay', 'PictureBookFinish'])
  tap(page._bt_read)
  await clock.advance(50)
  // Still two closed pages: the read button takes away the detail page and leaves the open book.
  expect([closed.length, isOpen(PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL)]).toEqual([2, false])
})

async function readAgain(reply: unknown): Promise<void> {
  // The reading record fails on purpose here; the last test shows that the book opens even so,
  // with an empty record.
  serverSays({ [PROTO.PICUREBOOK_DETAIL]: reply, [PROTO.PICUREBOOK_READ_RECORD]: new Error() })
  const page = await openDetail({ from: FROM.ACHIEVEMENT, data: achievement })
  await clock.advance(400)
  tap(page._bt_read)
}

test.each([
  [new Error(), '请求绘本详情失败，请重试'],
  [{ down: true }, '绘本已下架，现在无法参与了哦！'],
])('reading again, when the server says %o', async (reply, text) => {
  await readAgain(reply)
  await told(text)
})

test('when a book is read again, the page of its achievements closes', async () => {
  // The real progress view is needed here, as the book is loaded before the reader opens.
  views.ProgressView = ProgressView
  // Unlock type 1 is a free book, so no coins or sign-in stand in the way.
  const data = { unlockType: 1, pictureBookResourceCode: 'A1' }
  await readAgain(data)
  await comes(() => PAGE_CONFIG.PICTURE_BOOK_PAGE.params, { data, recordData: {} })
  // Closing is waited for separately, as it may come after the reader has been given its params.
  await comes(() => isOpen(PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL), false)
})
