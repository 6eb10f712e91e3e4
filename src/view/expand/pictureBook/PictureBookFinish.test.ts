/*
 * Tests the page at the end of a book: the lengths of the ability bars, and the course of the
 * celebration up to the questions and back.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG } from '../../../core'
import { views } from '../../../core/fixture'
import { comes, prepare, show } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { PictureBookFinish } from './PictureBookFinish'

let page: PictureBookFinish

beforeEach(prepare)

test('the bars are as long as the book is good for each ability', async () => {
  // Scores come as numbers or text. A bar is 9 long plus 81 times the rate: 5 of 10 gives 49.5,
  // and '7.5' is cut to 7 and gives 65.7. A missing score leaves 9, and the unknown id 99 adds no
  // bar.
  const thinkAbility = [
    { id: 0, score: 10 },
    { id: '2', score: '5' },
    { id: 6, score: '7.5' },
    { id: 11 },
    { id: 99, score: 3 },
  ]
  page = await show(PictureBookFinish, PAGE_CONFIG.PICTURE_BOOK_FINISH, { data: { name: '分苹果', thinkAbility } })
  const lengths = page._box_point.children.map(({ name, height }) => [name, Math.round(height * 10) / 10])
  expect(Object.fromEntries(lengths)).toEqual({
    _0: 90, _2: 49.5, _6: 65.7, _11: 9, _10: 9, _8: 9, _4: 9, _12: 9,
  }) // biome-ignore format: one line
})

test('the book below starts anew; after the show the questions open, and back leaves the book', async () => {
  const reset = vi.fn()
  const closed = vi.fn()
  views.PictureBookPage = { reset, onPageClose: closed }
  await mantle.openUI(PAGE_CONFIG.PICTURE_BOOK_PAGE)
  const data = { name: '分苹果' }
  page = await show(PictureBookFinish, PAGE_CONFIG.PICTURE_BOOK_FINISH, { data })
  // The reader is reset as soon as the page opens, while the back button is still hidden.
  expect([reset.mock.calls.length, page._box_back.visible]).toEqual([1, false])
  // Long enough for the whole chain of animations.
  await clock.advance(7000)
  await comes(() => page._box_bottom.visible, true)
  expect([page._box_back.visible, page._box_leida_out.visible]).toEqual([true, true])
  tap(page._bt_play)
  await comes(() => PAGE_CONFIG.PICTURE_BOOK_PLAY.params, { data })
  await mantle.closeUI(PAGE_CONFIG.PICTURE_BOOK_PLAY)
  tap(page._bt_back)
  await clock.advance(50)
  expect([closed.mock.calls.length, isOpen(PAGE_CONFIG.PICTURE_BOOK_FINISH)]).toEqual([1, false])
})
