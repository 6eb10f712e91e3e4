import { beforeEach, expect, test, vi } from 'vitest'
import { Capture, isOpen, PAGE_CONFIG, type PageKey, type PageParams, Share, ViewUtil } from '../../../core'
import { start, views } from '../../../core/fixture'
import { clock, type Label, loader, type Node, stage, type View } from '../../../engine'
import { startStage, tap, tapAt } from '../../../engine/display/testing'
import { mantle, Refusal } from '../../../framework'
import { registerClasses } from '../../../registrations'
import { ClassmateMeetingUserDataManager as Manager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { pictures } from '../people'
import { GameLevelPanel } from './GameLevelPanel'
import { GameResultPanel } from './GameResultPanel'
import type { GameSharePanel } from './GameSharePanel'
import { ParkourGame } from './ParkourGame'
import { ParkourGameLoadingPanel } from './ParkourGameLoadingPanel'
import { ParkourGameMatchPanel } from './ParkourGameMatchPanel'
import { type ParkourGameMatchRoleItem, Relation } from './ParkourGameMatchRoleItem'
import { rateFor } from './ParkourRole'
import type { ShareCard } from './ShareCard'
import { ANSWER } from './SubjectPanel'
import { SubjectLevel, sumOf, topics } from './topics'
import { END_BLOCK, footOn, isGap, leap } from './track'

const runner = (id: number, more: Partial<MeetingClassUser> = {}): MeetingClassUser => ({
  id,
  userId: id,
  classId: 1,
  ifAi: 1,
  userName: `选手${id}`,
  gameLevel: 1,
  gameExperience: 40,
  needExperience: 100,
  rank: id,
  ...more,
})

/** Everybody is always right, or never. */
const config = (rate: number) => ({
  aiAnswerRateLeads3MoreNum: rate,
  aiAnswerRateLeads2Num: rate,
  aiAnswerRateLeads1Num: rate,
  aiAnswerRateLeads0Num: rate,
  aiAnswerRateBehind1Num: rate,
  aiAnswerRateBehind2Num: rate,
  aiAnswerRateBehind3MoreNum: rate,
  aiAnswerErrorStayTime: 1,
})

const server = (answers: Record<string, unknown>) =>
  vi.spyOn(mantle, 'reqProto').mockImplementation((async ({ proto }: { proto: string }) => {
    const [, data] = Object.entries(answers).find(([path]) => proto.endsWith(path)) ?? []
    if (data instanceof Error) throw data
    return { proto, respData: data, protoData: { code: 200, data } }
  }) as never)

async function open<P extends View>(key: PageKey, page: P, params?: object): Promise<P> {
  const entry = PAGE_CONFIG[key]
  page.size(stage.width, stage.height)
  stage.addChild(page)
  views[entry.page] = page
  entry.params = params
  await mantle.openUI(entry)
  return page
}

beforeEach(async () => {
  vi.restoreAllMocks()
  registerClasses()
  await startStage()
  stage.size(1334, 750)
  stage.destroyChildren()
  await start()
  Manager.init([runner(1, { ifAi: 0 })])
  Manager.passPoint = 0
  Manager.passPointNew = 0
})

test('after a restart a page of the race makes way for the classroom, which leads on to the home page', async () => {
  Manager.init([])
  await open('PARKOUR_GAME_MATCH_PANEL', new ParkourGameMatchPanel())
  await expect.poll(() => isOpen(PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL)).toBe(true)
  expect(isOpen(PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL)).toBe(false)
  expect(PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL.params).toEqual({ data: { from: PAGE_CONFIG.HOME_PAGE } })
})

test('sums keep to their topic', () => {
  expect(topics[8]).toBe('20以内加减综合')
  for (const [topic, most] of [5, 5, 5, 10, 10, 10, 20, 20, 20].entries()) {
    for (let i = 0; i < 60; i++) {
      const level = i % 2 ? SubjectLevel.EASY : SubjectLevel.HARD
      const { symbols, answer } = sumOf(topic, level)
      expect(symbols.indexOf('?') === 4).toBe(level === SubjectLevel.EASY)
      const solved = symbols.map((symbol) => (symbol === '?' ? answer : symbol))
      const [first, sign, second, , result] = solved as [number, string, number, string, number]
      expect(result).toBe(sign === '+' ? first + second : first - second)
      expect(Math.max(first, second, result)).toBeLessThanOrEqual(most)
      expect(Math.min(first, second, result)).toBeGreaterThanOrEqual(0)
      if (topic % 3 < 2) expect(sign).toBe('+-'[topic % 3])
    }
  }
})

test('runners leap over every gap and stand on every block', () => {
  const gaps = Array.from({ length: END_BLOCK }, (_, i) => i + 1).filter(isGap)
  expect(gaps).toHaveLength(29 * 3)
  expect(gaps.slice(0, 4)).toEqual([20, 21, 22, 32])
  for (let block = 1; block <= END_BLOCK; block++) expect(leap(footOn(block)) > 0).toBe(isGap(block))
})

test('who leads is right less often', () => {
  Manager.gameConfig = { ...config(50), aiAnswerRateLeads3MoreNum: 10, aiAnswerRateBehind3MoreNum: 90 }
  expect([-5, -3, 0, 3, 9].map(rateFor)).toEqual([90, 90, 50, 10, 10])
})

const race = async (rate: number) => {
  // buttons are as large as their picture
  for (const button of ['btn_number', 'btnPause']) await loader.load(`${pictures}/${button}.png`)
  Manager.gameConfig = config(rate)
  const dataList = [Manager.myData, runner(2), runner(3), runner(4)]
  return open('PARKOUR_GAME', new ParkourGame(), { dataList, subjectIndex: 0, subjectTitle: topics[0] })
}
const untilSeen = async (what: () => boolean, most = 300) => {
  for (let i = 0; i < most && !what(); i++) await clock.advance(1000)
  expect(what()).toBe(true)
}

/** The number that solves the sum, as soon as that can be read. */
async function solution({ subject, boxPath4 }: ParkourGame): Promise<Node> {
  const sums = boxPath4.getChildAt(0).getChildAt(1)
  await untilSeen(() => subject.canAnswer && sums.children.length > 0)
  const [first, sign, second] = sums.children.slice(-5).map((label) => (label as Label).text)
  const result = sign === '+' ? +first! + +second! : +first! - +second!
  return subject.boxNum.getChildByName(String(result))!
}

async function win(page: ParkourGame): Promise<void> {
  for (let i = 0; i < 30; i++) {
    tap(await solution(page))
    await clock.advance(1500)
  }
  await untilSeen(() => page.boxEnd.visible)
}

const refusal = new mantle.CSDKError('', undefined, { code: 800, message: '成绩异常' })

test.each([
  ['the server hears of it', { gameLevel: 1, gameExperience: 90, needExperience: 100 }, 90, 1, []],
  ['keeps the time when the server refuses it', refusal, 40, 0, [[{ content: '成绩异常' }]]],
])(
  'a child who answers everything wins: %s',
  async (_, settle, gameExperience, opened, told) => {
    const asked = server({ settle })
    const run = vi.fn()
    views.Tips = { run }
    const page = await race(0)
    await win(page)
    const switched = vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(new Refusal('')).mockResolvedValue()
    await untilSeen(() => page.imgContinue.visible)
    expect(run.mock.calls).toEqual(told)
    for (let i = 0; i < 2; i++) {
      page.boxEnd.event('click')
      await clock.advance(50)
    }
    const [, result] = switched.mock.calls[1]!
    expect(result.page).toBe('GameResultPanel')
    expect(Manager.passPointNew).toBe(opened)
    const { grade, ...sent } = asked.mock.lastCall![0].reqData as { grade: number }
    expect(sent).toMatchObject({ classUserId: 1, passPoint: 1, rank: 1 })
    const { resultData, roleDataList } = result.params as PageParams['PARKOUR_GAME_RESULT_PANEL']
    expect(resultData).toEqual({ gameLevel: 1, gameExperience, needExperience: 100, grade })
    expect(roleDataList.map((it) => it.clientGameTempRank).sort()).toEqual([1, 2, 3, 4])
  },
  60_000,
)

test('a child who answers nothing is told how to do better, and may tap twice on the way', async () => {
  for (const picture of [`${pictures}/btn_buy.png`, 'common/image/bt_close.png']) await loader.load(picture)
  const page = await race(100)
  await untilSeen(() => page.boxEnd.visible)
  await untilSeen(() => page.imgContinue.visible)
  const switched = vi.spyOn(mantle, 'switchUI').mockResolvedValue()
  const { x, y } = page.btnBuy.parent!.toStage(page.btnBuy.x, page.btnBuy.y)
  for (let i = 0; i < 2; i++) {
    tapAt(x, y)
    await clock.advance(250)
  }
  expect([page.boxEnd.visible, page.boxTips.visible, switched.mock.calls]).toEqual([false, true, []])
  expect(Manager.myData.isFinished).toBe(false)
  await clock.advance(500)
  tap(page.btnCloseTips)
  await vi.waitFor(() => expect(switched.mock.lastCall![1].page).toBe('GameResultPanel'))
}, 60_000)

test('however fast wrong answers are tapped, they stay in their place', async () => {
  const { subject, boxPath4 } = await race(0)
  const sums = boxPath4.getChildAt(0).getChildAt(1)
  await untilSeen(() => subject.canAnswer && sums.children.length > 0)
  const blank = sums.children.at(-1) as Label
  const { x } = blank
  for (const number of ['8', '9', '8', '9']) {
    tap(subject.boxNum.getChildByName(number)!)
    await clock.advance(80)
  }
  expect(blank.text).toBe('9')
  await clock.advance(500)
  expect(blank.x).toBe(x)
})

test('on a long phone a double tap on the right number leaves the next sum, which is there at once, alone', async () => {
  stage.size(1625, 750)
  const page = await race(0)
  const answered = vi.fn()
  page.subject.on(ANSWER, null, answered)
  for (let sum = 1; sum <= 4; sum++) {
    const number = await solution(page)
    for (let i = 0; i < 2; i++) {
      tap(number)
      await clock.advance(250)
    }
    expect(answered.mock.calls.map(([, right]) => right)).toEqual(Array(sum).fill(true))
  }
})

test('the count before the start can be paused, and nothing answers below the pause box', async () => {
  const page = await race(0)
  await untilSeen(() => page.boxReady.visible)
  tap(page.btnPause)
  await clock.advance(10_000)
  expect([clock.paused, page.boxReady.visible]).toEqual([true, true])
  expect(page.boxPause.holds(stage.nodeOver(page.subject.boxNum))).toBe(true)
  tap(page.btnContinue)
  await clock.advance(5000)
  expect([page.boxPause.visible, page.boxReady.visible]).toEqual([false, false])
})

test('four players gather before the race can start', async () => {
  let id = 10
  const asked = vi.spyOn(mantle, 'reqProto').mockImplementation((async ({ proto }: { proto: string }) => {
    const data = runner(id++)
    return { proto, respData: data, protoData: { code: 200, data } }
  }) as never)
  const page = await open('PARKOUR_GAME_MATCH_PANEL', new ParkourGameMatchPanel(), { aiData: runner(2) })
  expect(page.btnStart.disabled).toBe(true)
  await clock.advance(3500)
  expect(page.btnStart.disabled).toBe(false)
  expect(asked.mock.calls.at(-1)![0].reqData).toMatchObject({ userNames: ['选手10'] })
  const slots = page.roleBox.children as ParkourGameMatchRoleItem[]
  slots[3]!.btnKit.event('click')
  expect(page.btnStart.disabled).toBe(true)
  await clock.advance(2500)
  const switched = vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(new Refusal('')).mockResolvedValue()
  for (let i = 0; i < 2; i++) {
    page.btnStart.event('click')
    await clock.advance(50)
  }
  expect(switched.mock.calls[1]![1].params).toMatchObject({ subjectIndex: 0, subjectTitle: '5以内加法' })
})

test('a double tap that closes the advert sends no player away', async () => {
  server({})
  for (const picture of [`${pictures}/icon_x.png`, `${pictures}/btnTips.png`, 'common/image/bt_close.png'])
    await loader.load(picture)
  const page = await open('PARKOUR_GAME_MATCH_PANEL', new ParkourGameMatchPanel(), { aiData: runner(2) })
  const third = page.roleBox.getChildAt<ParkourGameMatchRoleItem>(2)
  third.updateRole(runner(3), Relation.UNKNOW)
  tap(page.btnTips)
  expect(page.boxTips.visible).toBe(true)
  await clock.advance(1000)
  for (let i = 0; i < 2; i++) {
    tap(page.btnCloseTips)
    await clock.advance(250)
  }
  expect([page.boxTips.visible, third.isEmpty]).toEqual([false, false])
  await clock.advance(300)
  tap(page.btnCloseTips)
  expect(third.isEmpty).toBe(true)
})

test('a race that can not be loaded starts at a tap', async () => {
  const dataList = [Manager.myData, runner(2), runner(3), runner(4)]
  const race = { dataList, subjectIndex: 0, subjectTitle: topics[0] }
  const switched = vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(new Refusal('')).mockResolvedValue()
  const page = await open('PARKOUR_GAME_LOADING_PANEL', new ParkourGameLoadingPanel(), race)
  await clock.advance(6000)
  expect(switched).toHaveBeenCalledTimes(1)
  tap(page.boxAgain)
  expect(switched.mock.calls[1]![1]).toMatchObject({ page: 'ParkourGame', params: race })
})

test('a closed topic can not be chosen; an earned one opens by itself', async () => {
  const tips = vi.spyOn(ViewUtil, 'tips').mockResolvedValue()
  server({})
  Manager.passPointNew = 1
  const page = await open('PARKOUR_GAME_MATCH_PANEL', new ParkourGameMatchPanel())
  page.passList.selectedIndex = 4
  expect([page.passList.selectedIndex, page.labTitle.text]).toEqual([0, '5以内加法'])
  expect(tips).toHaveBeenCalledWith({ content: '上一关还没有完成哦！' })
  await untilSeen(() => page.labTitle.text === '5以内减法', 20)
  expect(Manager.passPoint).toBe(1)
})

test('a double tap that sends a card does nothing on what lies below it', async () => {
  server({})
  vi.spyOn(Capture.getInstance(), 'capture').mockResolvedValue('')
  vi.spyOn(Share.getInstance(), 'wechatFriend').mockResolvedValue(undefined as never)
  const left = vi.spyOn(mantle, 'switchUI').mockResolvedValue()
  const roleDataList = [1, 2, 3, 4].map((id) => runner(id, { clientGameTempRank: id }))
  const result = { subjectTitle: '', subjectIndex: 0, roleDataList }
  const page = await open('PARKOUR_GAME_RESULT_PANEL', new GameResultPanel(), result)
  const [level, podium] = page.children.slice(-2) as [GameLevelPanel, GameSharePanel]
  const send = async (card: ShareCard) => {
    await vi.waitFor(async () => {
      await clock.advance(500)
      expect(card.boxShareBtns.visible).toBe(true)
    })
    const { x, y } = card.btnShareWechat.toStage(60, 76)
    for (let i = 0; i < 2; i++) {
      tapAt(x, y)
      await clock.advance(250)
    }
    expect(card.visible).toBe(false)
    await clock.advance(300)
  }
  tap(page.btnShare)
  await send(podium)
  expect(level.visible).toBe(false)
  tap(page.btnContinue)
  await clock.advance(1000)
  tap(level.btnShare)
  await send(level.children.at(-1) as ShareCard)
  expect(left).not.toHaveBeenCalled()
  tap(level.btnBack)
  expect(left).toHaveBeenCalled()
})

test('experience fills the ring and raises the level', async () => {
  const leave = vi.fn()
  const panel = stage.addChild(new GameLevelPanel(leave))
  panel.init(Manager.myData)
  panel.showOpen({ gameLevel: 2, gameExperience: 20, needExperience: 150, grade: 60 })
  // a child may leave at once
  expect(Manager.myData).toMatchObject({ gameLevel: 2, gameExperience: 20, needExperience: 150 })
  await clock.advance(300)
  tap(panel.btnBack)
  expect(leave).not.toHaveBeenCalled()
  await clock.advance(700)
  expect(panel.txtAddExp.text).toBe('经验值+80')
  await clock.advance(3000)
  expect(panel.emblem.txtLv.text).toBe('Lv2')
  tap(panel.btnBack)
  expect(leave).toHaveBeenCalledOnce()
})
