import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PAGE_CONFIG, PROTO } from '../../../core'
import { built } from '../../../core/fixture'
import { finish } from '../../../core/pageFixture'
import { clock, loader } from '../../../engine'
import { tapAt } from '../../../engine/display/testing'
import { asked, open, prepare, serverSays, told, until } from '../fixture'
import { PictureBookPlay } from './PictureBookPlay'

const SUBMIT = PROTO.PICTURE_BOOK_UPDATE_USER_ACHIEVEMENT
const DETAIL = PROTO.PICTURE_BOOK_ACHIEMENTS_DETAIL
const question = (id: number, wrongAnswer: string) => ({ id, title: `第${id}题`, correctAnswer: '对', wrongAnswer })
let page: PictureBookPlay

beforeEach(prepare)
afterEach(finish)

async function play(questions: unknown): Promise<void> {
  const { load } = loader
  vi.spyOn(loader, 'load').mockImplementation((async (path, options) =>
    path === 'A1/config_play.json' ? questions : load.call(loader, path, options)) as typeof load)
  page = await open(PictureBookPlay, 'PICTURE_BOOK_PLAY', { data: { id: 3, resourceDir: 'A1/' } })
  await clock.advance(50)
}

const shown = () => page._box_button.children.filter(({ visible }) => visible) as (typeof page._bt_playSound)[]

async function answer(right: boolean): Promise<void> {
  const button = shown().find(({ label }) => (label === '对') === right)!
  const { x, y } = button.toStage(button.width / 2, button.height / 2)
  tapAt(x, y)
  await clock.advance(100)
  // a hasty finger taps twice
  if (!right) tapAt(x, y)
  await clock.advance(right ? 2700 : 400)
}

test('answers stand in a row in any order, the right one always among them', async () => {
  await play([question(1, '甲'), question(2, '甲，乙,丙'), question(3, '甲,乙,丙,丁,戊')])
  const rows: string[] = []
  for (let i = 0; i < 3; i++) {
    const labels = shown().map(({ label }) => label)
    rows.push([...labels].sort().join(''))
    const [first, last] = [shown()[0]!, shown().at(-1)!]
    expect(first.toStage(0).x + last.toStage(last.width).x).toBeCloseTo(1334)
    await answer(false)
  }
  expect(rows).toEqual(['甲对', '丙乙对甲', '丙乙对甲'].map((row) => [...row].sort().join('')))
  await until(() => told() === 'PictureBookAchievementDetail')
  expect(asked.find(([path]) => path === SUBMIT)![1]).toEqual({ pictureBookId: 3, correctCount: 0 })
})

test('right, wrong, right: the server hears which, also when it listens only the second time', async () => {
  serverSays({ [SUBMIT]: new Error(), [DETAIL]: { pictureBookId: 3 } })
  await play([question(1, '错'), question(2, '错'), question(3, '错')])
  await answer(true)
  await answer(false)
  await answer(true)
  await until(() => told() === '提交答题数据失败')
  serverSays({ [SUBMIT]: null })
  await answer(true)
  await until(() => told() === 'PictureBookAchievementDetail')
  const result = { pictureBookId: 3, correctCount: 2, correctQuestionId: '1,3' }
  expect(asked.filter(([path]) => path === SUBMIT).map(([, data]) => data)).toEqual([result, result])
  expect(PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL.params).toEqual({
    from: 'PictureBookPlay',
    data: { pictureBookId: 3 },
  })
})

test.each([
  [null, '请求成就详情数据异常', null],
  [new Error(), '请求成就详情数据失败', expect.objectContaining({ percentage: 100, picRewardTotalCount: 0 })],
])('without achievements (%o) their page opens all the same', async (reply, tip, data) => {
  serverSays({ [DETAIL]: reply })
  await play([question(1, '错')])
  await answer(false)
  await until(() => told() === 'PictureBookAchievementDetail')
  expect(built).toContain(tip)
  expect(PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL.params).toEqual({ from: 'PictureBookPlay', data })
})

test('without questions the page closes and says so', async () => {
  const closed = vi.spyOn(PictureBookPlay.prototype, 'onPageClose')
  await play(null)
  await until(() => told() === '绘本页加载绘本资源出错')
  expect(closed).toHaveBeenCalled()
})
