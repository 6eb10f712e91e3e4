/*
 * Drives ExpandHome by taps, drags and a clock that the tests move on, then checks the arrows, the
 * pages that open and the data they are given. Every test starts from `prepare` and calls `open`,
 * directly or through `openBooks`, which leaves the page under test in `page`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG, PROTO, Switch, ViewUtil } from '../../core'
import { built, restart, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, told } from '../../core/pageFixture'
import { clock } from '../../engine'
import { drag, tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { AlertView } from '../common/AlertView'
import { ExpandHome } from './ExpandHome'

let page: ExpandHome

beforeEach(prepare)

/**
 * Without `params` the page has to rely on what PAGE_CONFIG.EXPANDHOME still holds, while an empty
 * object opens it with no `from`.
 */
async function open(params?: object): Promise<void> {
  page = await show(ExpandHome, PAGE_CONFIG.EXPANDHOME, params)
  // showSize centres the scenes one frame after opening, so the clock must move before a test
  // reads or sets the scroll bar.
  await clock.advance(100)
}

test('the pet faces the child; arrows tell where there is more to see; dragging opens nothing', async () => {
  await open({})
  const { hScrollBar } = page._panel
  const arrows = () => [page.jiantou_zuo.visible, page.jiantou_you.visible]
  // In the middle both ends are further away than NEAR, so both arrows show.
  expect([hScrollBar.value, ...arrows()]).toEqual([hScrollBar.max / 2, true, true])
  // Three drags are enough from the middle to the start; the way from there to the other end takes
  // more, hence five below.
  for (let i = 0; i < 3; i++) await drag([200, 500], [1200, 500])
  expect([hScrollBar.value, ...arrows()]).toEqual([0, false, true])
  for (let i = 0; i < 5; i++) await drag([1200, 500], [200, 500])
  expect([hScrollBar.value, ...arrows()]).toEqual([hScrollBar.max, true, false])
  // Leaves time for a page to open, had a drag counted as a tap on a scene.
  await clock.advance(500)
  expect(built).toEqual(['ExpandHome'])
})

test('each scene leads to its own place', async () => {
  // The test reads the alert's own label and button, so it needs the real view.
  views.AlertView = AlertView
  await open({})
  const pet = vi.spyOn(ViewUtil, 'openSpiritBaby').mockResolvedValue(true)
  tap(page.btn_swcj)
  expect(pet).toHaveBeenCalled()
  // Scrolls to the far end, to bring the picture book scene under the tap.
  page._panel.hScrollBar.value = 10_000
  tap(page.btn_pictureBook)
  await tapSoon(() => pageOf(AlertView)._bt_left)
  const { _label_desc, _bt_right } = pageOf(AlertView)
  expect([_label_desc.text, _bt_right.visible]).toEqual(['敬请期待！', false])
  await clock.advance(600)
  page._panel.hScrollBar.value = 0
  tap(page.btn_sleepStory)
  await opened('SleepStoryHome')
})

test('the way back leads to where the child came from, also after a lesson on the pet’s map', async () => {
  await open({ from: PAGE_CONFIG.HOME_PAGE })
  await mantle.closeUI(PAGE_CONFIG.EXPANDHOME)
  await restart()
  // Opened without params after the restart, the page can know `from` only from the params kept in
  // PAGE_CONFIG.
  await open()
  tap(page._bt_back)
  await opened('HomePage')
})

// With no `from` at all, onBack falls back to COURSE_LIST.
test('a hub that no page has opened leads back to the lessons', async () => {
  await open({})
  tap(page._bt_back)
  await opened('CourseList')
})

test('a story below, from which the shell has led to the pet, does not come back', async () => {
  await mantle.openUI(PAGE_CONFIG.SLEEPSTORYPAGE)
  await open({})
  page._panel.hScrollBar.value = 0
  tap(page.btn_sleepStory)
  await opened('SleepStoryHome')
  // The story page was opened first and lies below; it closes because switchPage is given the
  // whole layer, not just this page.
  expect(isOpen(PAGE_CONFIG.SLEEPSTORYPAGE)).toBe(false)
})

async function openBooks(record: unknown, categories: unknown): Promise<void> {
  // The tap handler reads this switch first and would show the alert instead of asking for the
  // books.
  vi.spyOn(Switch, 'SWITCH_PROHIBIT_PICTUREBOOK', 'get').mockReturnValue(false)
  serverSays({ [PROTO.PICUREBOOK_READ_RECORD]: record, [PROTO.PICTURE_BOOK_CATEGORY_LIST]: categories })
  await open({})
  page._panel.hScrollBar.value = 10_000
  tap(page.btn_pictureBook)
}

// The record is optional: null and an error both end as an empty object, and the book page still
// opens.
test.each([
  ['a reading record', { lastViewId: 2 }, { lastViewId: 2 }],
  ['no reading record', null, {}],
  ['a failed reading record', new Error(), {}],
])('picture books with %s', async (_, record, recordData) => {
  await openBooks(record, [{ id: 1 }])
  const data = { recordData, categoryListData: [{ id: 1 }] }
  await comes(() => PAGE_CONFIG.PICTURE_BOOK_HOME.params, { data, from: PAGE_CONFIG.EXPANDHOME })
})

// The categories are required. Each way of lacking them has its own message, and the record is
// fine in both rows, so only the categories can cause it.
test.each([
  ['no', null, '获取绘本分类数据异常'],
  ['failed', new Error(), '获取绘本分类失败，请重试'],
])('picture books with %s categories', async (_, categories, text) => {
  await openBooks({}, categories)
  await told(text)
})
