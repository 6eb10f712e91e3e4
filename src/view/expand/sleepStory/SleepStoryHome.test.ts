import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { E_TYPE_DATA, GlobalDataCenter, PAGE_CONFIG, PROTO, type ShareParam, type UnlockParam } from '../../../core'
import { engine } from '../../../core/fixture'
import { finish } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { drag, tapAt } from '../../../engine/display/testing'
import { asked, open, prepare, serverSays, told, until } from '../fixture'
import { SleepStoryHome } from './SleepStoryHome'

const stories = Array.from({ length: 12 }, (_, i) => ({
  id: i + 1,
  name: `故事${i + 1}`,
  coverUrl: `cover${i}.jpg`,
  subCategoryId: 7,
  unlockType: [1, 2, 4][i % 3],
  ifRead: false,
  ifUnlock: i % 3 === 0 || i > 5,
}))
const categories = [
  { id: 7, subCategoryName: '晚安', ifShow: true },
  { id: 8, subCategoryName: '没有', ifShow: false },
  { id: 9, subCategoryName: '星空', ifShow: true },
]
let page: SleepStoryHome

beforeEach(async () => {
  await prepare()
  serverSays({
    [PROTO.STORYCARDLIST]: stories,
    [PROTO.CATEGORYLIST]: categories,
    [PROTO.STORY_GETVIEWRECORD]: { lastSubCategoryId: 7, lastViewId: 1 },
    [PROTO.STORY_RECORDVIEW]: null,
  })
})
afterEach(finish)

async function show(): Promise<void> {
  page = await open(SleepStoryHome, 'SLEEPSTORYHOME', {})
  await until(() => page.list_book.visible)
}

const tapCard = (i: number) => {
  const { x, y } = page.list_book.getCell(i)!.toStage(130, 120)
  tapAt(x, y)
}
const of = (proto: string) => asked.filter(([path]) => path === proto).map(([, data]) => data)
const tabs = () =>
  page.tab_list.cells
    .filter(({ visible }) => visible)
    .map((cell) => (cell.getChildAt(1) as never as { color: string }).color)

test('the page opens where the child was, and remembers the first story in view', async () => {
  serverSays({ [PROTO.STORY_GETVIEWRECORD]: { lastSubCategoryId: 7, lastViewId: 4 } })
  await show()
  await clock.advance(50)
  expect([page.list_book.startIndex, page.img_move.x, tabs()]).toEqual([3, -3 * 267, ['#04236D', '#32B9FB']])
  await drag([900, 400], [620, 400])
  tapAt(100, 60)
  await until(() => told() === 'ExpandHome')
  expect(of(PROTO.STORY_RECORDVIEW)).toEqual([{ lastSubCategoryId: 7, lastViewId: 5 }])
})

test('a cover picture that does not come keeps nobody waiting', async () => {
  engine.hold('cover3.jpg')
  await show()
  expect(page.list_book.length).toBe(12)
})

test('a tap on a category asks for its stories and stays at the start', async () => {
  await show()
  const { x, y } = page.tab_list.getCell(1)!.toStage(90, 25)
  tapAt(x, y)
  expect(page.box_yan.y).toBe(175)
  await clock.advance(100)
  expect([page.box_yan.y, tabs()]).toEqual([165, ['#32B9FB', '#04236D']])
  expect(of(PROTO.STORYCARDLIST)).toEqual([{ subCategoryId: 0 }, { subCategoryId: 7 }, { subCategoryId: 9 }])
  expect(of(PROTO.STORY_RECORDVIEW)).toEqual([{ lastSubCategoryId: 9, lastViewId: 0 }])
})

test('an open story is told, with its neighbours', async () => {
  await show()
  tapCard(0)
  await until(() => told() === 'SleepStoryPage')
  expect(PAGE_CONFIG.SLEEPSTORYPAGE.params).toMatchObject({ id: 1, arr: stories.map(({ id }) => ({ m_id: id })) })
  expect(of(PROTO.STORY_RECORDVIEW)).toEqual([{ lastSubCategoryId: 7, lastViewId: 1 }])
})

test.each([4, '4'])('a story of the sign-in says so (its kind comes as %o)', async (unlockType) => {
  serverSays({ [PROTO.STORYCARDLIST]: stories.map((story, i) => (i === 2 ? { ...story, unlockType } : story)) })
  await show()
  tapCard(2)
  await until(() => told() === 'UnlockAlertView')
  expect((PAGE_CONFIG.UNLOCK_ALERT.params as UnlockParam).noticeWord).toBe('这个故事只有|签到-#FF8400|后才能阅读哦')
})

test('a story that is shared opens', async () => {
  await show()
  serverSays({ [PROTO.SHARERECORD]: true })
  tapCard(1)
  await until(() => told() === 'ShareView')
  const { callback, param } = PAGE_CONFIG.SHARE_VIEW.params as ShareParam
  expect(param).toMatchObject({ title: '故事2', desc: '晚安', img: 'cover1.jpg', sleepStoryData: { m_name: '故事2' } })
  const reply = (code: number) => callback!.call(page, { code } as never)
  reply(4)
  await clock.advance(50)
  expect(of(PROTO.SHARERECORD)).toEqual([])
  reply(1)
  await until(() => of(PROTO.STORYCARDLIST).length === 3)
  expect(of(PROTO.SHARERECORD)).toEqual([{ id: 2 }])
})

test('what the child has won meanwhile is shown', async () => {
  await show()
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, { userName: crypto.randomUUID() })
  expect(of(PROTO.STORYCARDLIST).at(-1)).toEqual({ subCategoryId: 7 })
})

test('without stories the child is back in the hub', async () => {
  serverSays({ [PROTO.STORYCARDLIST]: new Error() })
  page = await open(SleepStoryHome, 'SLEEPSTORYHOME', {})
  await until(() => told() === 'ExpandHome')
  expect(PAGE_CONFIG.TOAST.params).toMatchObject({ content: '网络不好，请求失败' })
})

test('the moon blinks while nobody drags, and looks after the finger', async () => {
  await show()
  const eyes = page.box_yan
  const closed = vi.fn()
  for (let i = 0; i < 50; i++) {
    await clock.advance(100)
    if (eyes.scaleY < 0.5) closed()
  }
  expect(closed.mock.calls.length).toBeGreaterThan(0)
  const looks: number[] = []
  eyes.on('move', null, () => {})
  page.on('move', null, () => looks.push(eyes.x))
  await drag([700, 400], [600, 400])
  expect([looks.at(-1), eyes.x]).toEqual([352, 332])
})
