/*
 * Checks the sleep story page from the outside: a mocked server answers by protocol, taps and
 * drags go to the shown page, and the tests look at the calls made, the params of other pages and
 * the state of the display. Before each test the standard answers are set; a test that needs
 * others calls serverSays again before it opens the page. That replaces just the answers it names,
 * and the first mock goes on recording.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { E_TYPE_DATA, GlobalDataCenter, PAGE_CONFIG, PROTO } from '../../../core'
import { engine, serverSays, views } from '../../../core/fixture'
import { comes, opened, prepare, show } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { drag, tap } from '../../../engine/display/testing'
import { ShareView } from '../../common/ShareView'
import { shareStory } from '../fixture'
import { SleepStoryHome } from './SleepStoryHome'

/**
 * The kinds 1, 2 and 4 take turns. Locked are the indexes 1, 2, 4 and 5, that is ids 2, 3, 5 and
 * 6; the tests choose their cards by this.
 */
const stories = Array.from({ length: 12 }, (_, i) => ({
  id: i + 1,
  name: `故事${i + 1}`,
  coverUrl: `cover${i}.jpg`,
  subCategoryId: 7,
  unlockType: [1, 2, 4][i % 3],
  ifRead: false,
  ifUnlock: i % 3 === 0 || i > 5,
}))
/**
 * The middle one is not to be shown, so the second visible tab belongs to category 9, not 8.
 */
const categories = [
  { id: 7, subCategoryName: '晚安', ifShow: true },
  { id: 8, subCategoryName: '没有', ifShow: false },
  { id: 9, subCategoryName: '星空', ifShow: true },
]
let page: SleepStoryHome
let asked: ReturnType<typeof serverSays>

beforeEach(async () => {
  await prepare()
  asked = serverSays({
    [PROTO.STORYCARDLIST]: stories,
    [PROTO.CATEGORYLIST]: categories,
    [PROTO.STORY_GETVIEWRECORD]: { lastSubCategoryId: 7, lastViewId: 1 },
    [PROTO.STORY_RECORDVIEW]: null,
  })
})

async function open(): Promise<void> {
  page = await show(SleepStoryHome, PAGE_CONFIG.SLEEPSTORYHOME)
  // The list becomes visible when the stories have come; a tap before that would find no cells.
  await comes(() => page.list_book.visible, true)
}

const tapCard = (i: number) => tap(page.list_book.getCell(i)!)
const of = (proto: string) => asked.mock.calls.flatMap(([path, data]) => (path === proto ? [data] : []))
/**
 * Colours of the captions in the tabs in use: the chosen one is #04236D, the others #32B9FB.
 */
const tabs = () =>
  page.tab_list.cells
    .filter(({ visible }) => visible)
    .map((cell) => (cell.getChildAt(1) as never as { color: string }).color)

test('the page opens where the child was, and remembers the first story in view', async () => {
  serverSays({ [PROTO.STORY_GETVIEWRECORD]: { lastSubCategoryId: 7, lastViewId: 4 } })
  await open()
  await clock.advance(50)
  // Story 4 has index 3, and a card takes up 267, so the strip stands at -801.
  expect([page.list_book.startIndex, page.img_move.x, tabs()]).toEqual([3, -3 * 267, ['#04236D', '#32B9FB']])
  // A drag of 280 to the left is a little more than one card, which makes story 5 the first in
  // view.
  await drag([900, 400], [620, 400])
  tap(page._bt_back)
  await opened('ExpandHome')
  expect(of(PROTO.STORY_RECORDVIEW)).toEqual([{ lastSubCategoryId: 7, lastViewId: 5 }])
})

test.each([{}, null])('a first visit (the server says %o) shows all stories', async (record) => {
  serverSays({ [PROTO.STORY_GETVIEWRECORD]: record })
  await open()
  // The page first asks for all stories with 0, then for those of the current category. Without a
  // record the second request carries 0 as well, and no tab is marked.
  expect(of(PROTO.STORYCARDLIST)).toEqual([{ subCategoryId: 0 }, { subCategoryId: 0 }])
  expect([page.list_book.startIndex, tabs()]).toEqual([0, ['#32B9FB', '#32B9FB']])
})

test('a cover picture that does not come does not hold up the page', async () => {
  // The promise for this one cover never settles, so a page that waited for all covers would never
  // show its list.
  vi.spyOn(engine, 'loadImage').mockImplementation(async (path) =>
    path === 'cover3.jpg' ? new Promise(() => {}) : path,
  )
  await open()
  expect(page.list_book.length).toBe(12)
})

test('a tap on a category asks for its stories and stays at the start', async () => {
  await open()
  tap(page.tab_list.getCell(1)!)
  expect(page.box_yan.y).toBe(175)
  await clock.advance(100)
  expect([page.box_yan.y, tabs()]).toEqual([165, ['#32B9FB', '#04236D']])
  expect(of(PROTO.STORYCARDLIST)).toEqual([{ subCategoryId: 0 }, { subCategoryId: 7 }, { subCategoryId: 9 }])
  // The story goes back to 0, although the record from the server named story 1.
  expect(of(PROTO.STORY_RECORDVIEW)).toEqual([{ lastSubCategoryId: 9, lastViewId: 0 }])
})

test('a tap on an open story leads to its page, which gets all other stories, too', async () => {
  await open()
  tapCard(0)
  // The next page gets all twelve stories, the locked ones included.
  const arr = stories.map(({ id }) => expect.objectContaining({ m_id: id }))
  await comes(() => PAGE_CONFIG.SLEEPSTORYPAGE.params, { id: 1, arr })
  expect(of(PROTO.STORY_RECORDVIEW)).toEqual([{ lastSubCategoryId: 7, lastViewId: 1 }])
})

// The kind may come as a number or as a string, and both must lead to the same notice.
test.each([4, '4'])('a story of the sign-in says so (its kind comes as %o)', async (unlockType) => {
  serverSays({ [PROTO.STORYCARDLIST]: stories.map((story, i) => (i === 2 ? { ...story, unlockType } : story)) })
  await open()
  tapCard(2)
  const notice = expect.objectContaining({ noticeWord: '这个故事只有|签到-#FF8400|后才能阅读哦' })
  await comes(() => PAGE_CONFIG.UNLOCK_ALERT.params, notice)
})

test('a story that is shared opens', async () => {
  views.ShareView = ShareView
  serverSays({ [PROTO.SHARERECORD]: true })
  await open()
  tapCard(1)
  const param = { title: '故事2', desc: '晚安', img: 'story.jpg', isMirror: 1 }
  // Code 4 does not count as shared: nothing is recorded even after 600 ms. Code 1 records story 2
  // and loads the list a third time, after the two requests of opening.
  expect(await shareStory(4)).toEqual({ param, type: 1 })
  const shown = { img: 'cover1.jpg', sleepStoryData: { m_name: '故事2' } }
  expect(PAGE_CONFIG.SHARE_VIEW.params).toMatchObject({ param: shown })
  await clock.advance(600)
  expect(of(PROTO.SHARERECORD)).toEqual([])
  tapCard(1)
  await shareStory(1)
  await comes(() => of(PROTO.STORYCARDLIST).length, 3)
  expect(of(PROTO.SHARERECORD)).toEqual([{ id: 2 }])
})

test('a story opens for having been shared, also when the phone tells so after another one was tapped', async () => {
  views.ShareView = ShareView
  serverSays({ [PROTO.SHARERECORD]: true })
  await open()
  tapCard(1)
  let answer = (_code: number) => {}
  // The promise runs its function at once, so answer is already the real resolve when shareStory
  // gets the promise.
  await shareStory(new Promise((resolve) => (answer = resolve)))
  await clock.advance(600)
  tapCard(4)
  await comes(
    () => PAGE_CONFIG.SHARE_VIEW.params,
    expect.objectContaining({ param: expect.objectContaining({ title: '故事5' }) }),
  )
  answer(1)
  // The record must name story 2, which was shared, and not story 5, which was tapped since.
  await comes(() => of(PROTO.SHARERECORD), [{ id: 2 }])
})

test('a change of the child’s data loads the stories anew: one may have been won', async () => {
  await open()
  // A random name makes sure that the data really differs from what was there before.
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, { userName: crypto.randomUUID() })
  expect(of(PROTO.STORYCARDLIST).at(-1)).toEqual({ subCategoryId: 7 })
})

test('without stories the child is back in the hub', async () => {
  serverSays({ [PROTO.STORYCARDLIST]: new Error() })
  // Shown directly and not through open, which would wait for a list that never becomes visible.
  await show(SleepStoryHome, PAGE_CONFIG.SLEEPSTORYHOME)
  await comes(() => PAGE_CONFIG.TOAST.params, { content: '网络不好，请求失败' })
  await opened('ExpandHome')
})

test('the moon blinks until a finger drags, and then looks after it', async () => {
  await open()
  const eyes = page.box_yan
  const closed = vi.fn()
  // Blinks are short, so five seconds are sampled in steps of 100 ms; a height below half counts
  // as closed.
  for (let i = 0; i < 50; i++) {
    await clock.advance(100)
    if (eyes.scaleY < 0.5) closed()
  }
  expect(closed.mock.calls.length).toBeGreaterThan(0)
  const looks: number[] = []
  eyes.on('move', null, () => {})
  page.on('move', null, () => looks.push(eyes.x))
  await drag([700, 400], [600, 400])
  // First the place of the eyes at the last move of the finger, then their place once the drag is
  // over.
  expect([looks.at(-1), eyes.x]).toEqual([352, 332])
})
