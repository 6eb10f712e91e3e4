/*
 * Plays the game from the gathering of players through the race to the prizes, by tapping on real
 * views while a clock moved by hand supplies the time. The helpers match, race and prizeGiving
 * each open one page with known players, and serverSays and phoneSays decide what comes from
 * outside. Manager, MatchAIDataManager, PAGE_CONFIG and the stage are shared by all tests, so the
 * hooks set the state of the players and the screen anew. A test has to advance the clock itself,
 * mostly through untilSeen or comes, before it can expect a change.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Capture, isOpen, openPage, PAGE_CONFIG, type PageKey, type PageParams, PROTO } from '../../../core'
import { built, loadPictures, phoneSays, restart, serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, tips, told, underCover } from '../../../core/pageFixture'
import { type Class, capture, clock, type Image, type Label, type Node, stage, type View } from '../../../engine'
import { middle, tap, tapAt, tapOn } from '../../../engine/display/testing'
import { mantle, Refusal } from '../../../framework'
import { ClassmateMeetingUserDataManager as Manager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { ClassmateMeetingHomePanel } from '../homePanel/ClassmateMeetingHomePanel'
import type { GameLevelPanel } from './GameLevelPanel'
import { GameResultPanel } from './GameResultPanel'
import type { GameSharePanel } from './GameSharePanel'
import { MatchAIDataManager } from './MatchAIDataManager'
import { ParkourGame } from './ParkourGame'
import { ParkourGameLoadingPanel } from './ParkourGameLoadingPanel'
import { ParkourGameMatchPanel } from './ParkourGameMatchPanel'
import type { ParkourGameMatchRoleItem } from './ParkourGameMatchRoleItem'
import { FINISHED, inOrder, type ParkourRole, rateFor } from './ParkourRole'
import type { RaceResult } from './RaceResult'
import type { ShareCard } from './ShareCard'
import { ANSWER, SubjectPanel } from './SubjectPanel'
import { SubjectLevel, sumOf, topics } from './topics'
import { BLOCK, blockBefore, END_BLOCK, footOn, isGap, leap } from './track'

/**
 * Makes a player whose id also gives its name and rank. The defaults are relied on further down:
 * with 40 of 100 points at level 1, reaching 90 is a gain of 50, and reaching 20 at level 2 is a
 * gain of 60 + 20 = 80.
 */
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

/** All classmates are right so often, in percent, whatever their lead. */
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

// These managers outlive a test. Without the reset, an earned topic or the names of opponents met
// earlier would change what the next match page shows and whom it asks for.
beforeEach(async () => {
  await prepare()
  Manager.init([runner(1, { ifAi: 0 })])
  Manager.passPoint = 0
  Manager.passPointNew = 0
  MatchAIDataManager.clearHasMatchNameList()
})
// Some tests widen the screen to 1625; the others count on 1334.
afterEach(() => {
  stage.size(1334, 750)
})

/** Only the next change of pages is refused. */
const refuseOnce = () => vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(new Refusal(''))

const child = runner(1, { ifAi: 0 })
const players = [child, runner(2), runner(3), runner(4)]
/**
 * The race takes its players as dataList, the prize-giving as roleDataList. That is why there are
 * two sets of parameters for the same four.
 */
const started = { dataList: players, subjectIndex: 0, subjectTitle: topics[0] }
const ended = { roleDataList: players, subjectIndex: 0, subjectTitle: topics[0] }

// Each page is left open with its parameters when the app restarts. The user list is emptied
// first, so the page can't go on with its players and has to lead to the classroom.
test.each<[PageKey, Class<View>, object]>([
  ['PARKOUR_GAME_MATCH_PANEL', ParkourGameMatchPanel, {}],
  ['PARKOUR_GAME_LOADING_PANEL', ParkourGameLoadingPanel, started],
  ['PARKOUR_GAME', ParkourGame, started],
  ['PARKOUR_GAME_RESULT_PANEL', GameResultPanel, ended],
])('after a restart %s makes way for the classroom, which leads back to the lessons', async (key, Made, params) => {
  const { CLASSMATE_MEETING_HOME_PANEL: classroom, COURSE_LIST: from, [key]: page } = PAGE_CONFIG
  await openPage(classroom, { data: { from } })
  await mantle.switchUI(classroom, { ...page, params })
  Manager.init([])
  views[page.page] = Made
  // Makes the first attempt to reach the classroom fail, so that the way through the offer to try
  // again is tested too.
  refuseOnce()
  await restart()
  // the offer to try again
  await tapSoon(() => pageOf(Made).children.at(-1)!)
  await comes(() => [page, classroom].map(isOpen), [false, true])
  // The classroom must still know where it was opened from, or its own way back would be lost with
  // the restart.
  expect(mantle.getPage(classroom)!.getData().params).toMatchObject({ data: { from: { page: 'CourseList' } } })
})

test('sums keep to their topic', () => {
  expect(topics[8]).toBe('20以内加减综合')
  // The index is the topic and the value its largest number: three topics each up to 5, 10 and 20.
  // Within such a group, topic % 3 gives the kind: 0 adds, 1 subtracts and 2 may do either.
  for (const [topic, most] of [5, 5, 5, 10, 10, 10, 20, 20, 20].entries()) {
    for (let i = 0; i < 60; i++) {
      const level = i % 2 ? SubjectLevel.EASY : SubjectLevel.HARD
      const { symbols, answer } = sumOf(topic, level)
      // An easy sum asks for the result, at index 4; a hard one has its blank elsewhere.
      expect(symbols.indexOf('?') === 4).toBe(level === SubjectLevel.EASY)
      // Puts the answer into the blank, so one check fits both levels. With the answer 2, for
      // instance, 3 + ? = 5 becomes 3 + 2 = 5. The fourth symbol isn't needed and is skipped.
      const solved = symbols.map((symbol) => (symbol === '?' ? answer : symbol))
      const [first, sign, second, , result] = solved as [number, string, number, string, number]
      expect(result).toBe(sign === '+' ? first + second : first - second)
      expect(Math.max(first, second, result)).toBeLessThanOrEqual(most)
      expect(Math.min(first, second, result)).toBeGreaterThanOrEqual(0)
      if (topic % 3 < 2) expect(sign).toBe('+-'[topic % 3])
    }
  }
})

/** What stands on the buttons. */
const numbersOf = ({ boxNum }: SubjectPanel) => boxNum.children.map((button) => +button.getChildAt<Label>(0).text)

test('there is a button for every result', () => {
  const panel = new SubjectPanel()
  // Topic 8 goes up to 20, but the layout has only the buttons 0 to 10. So the numbers are read
  // from the labels again after every sum, not taken from the buttons' names.
  for (let i = 0; i < 60; i++) {
    const [first, sign, second] = panel.generateSubject(8, SubjectLevel.EASY)
    expect(numbersOf(panel)).toContain(sign === '+' ? +first! + +second! : +first! - +second!)
  }
  panel.destroy()
})

test('runners leap over every gap and stand on every block', () => {
  // Blocks count from 1, hence the + 1. There are 29 gaps of three blocks; the first begins at
  // block 20 and the next twelve blocks later, at 32.
  const gaps = Array.from({ length: END_BLOCK }, (_, i) => i + 1).filter(isGap)
  expect(gaps).toHaveLength(29 * 3)
  expect(gaps.slice(0, 4)).toEqual([20, 21, 22, 32])
  expect(footOn(1)).toBe(37)
  // Checks both directions: in the air over each gap, and on the ground at every other block.
  for (let block = 1; block <= END_BLOCK; block++) expect(leap(footOn(block)) > 0).toBe(isGap(block))
})

test('runners who are home lead, by their time, then those who have come furthest', () => {
  // The third runner is further than the first but not home, so it comes after both finishers. Of
  // these two, the time 6 beats 8 although their x is equal.
  const roles = [{ x: 5 }, { x: 9, finishTime: 8 }, { x: 7 }, { x: 9, finishTime: 6 }] as ParkourRole[]
  expect(inOrder(roles).map((role) => roles.indexOf(role))).toEqual([3, 1, 2, 0])
})

test('a classmate who leads is right less often', () => {
  Manager.gameConfig = { ...config(50), aiAnswerRateLeads3MoreNum: 10, aiAnswerRateBehind3MoreNum: 90 }
  // The argument is the lead in sums, negative when behind. The outer rates hold from 3 on, so -5
  // gets the same as -3, and 9 the same as 3.
  expect([-5, -3, 0, 3, 9].map(rateFor)).toEqual([90, 90, 50, 10, 10])
})

/**
 * Takes the child from Manager and doesn't make a new one, because later checks read
 * Manager.myData. It is a function, so each race gets fresh opponents.
 */
const lineUp = () => ({
  dataList: [Manager.myData, runner(2), runner(3), runner(4)],
  subjectIndex: 0,
  subjectTitle: topics[0]!,
})
/**
 * The rates have to be in place before the page opens. With 0 no classmate is ever right and the
 * child can win; with 100 they are right each time and come home without it.
 */
const race = (rate: number) => {
  Manager.gameConfig = config(rate)
  return show(ParkourGame, PAGE_CONFIG.PARKOUR_GAME, lineUp())
}
/**
 * Moves the clock second by second until the condition holds, and fails after most seconds. It
 * looks before the first step, so something already visible costs no time; something that shows
 * for less than a second can be missed.
 */
const untilSeen = async (what: () => boolean, most = 300) => {
  for (let i = 0; i < most && !what(); i++) await clock.advance(1000)
  expect(what()).toBe(true)
}

/**
 * The child runs in the fourth lane, so the first one belongs to a classmate.
 */
const opponentIn = ({ boxRoles }: ParkourGame) => boxRoles.getChildAt(0).getChildAt<ParkourRole>(0)

/**
 * The first child of the path holds two layers: the blocks, then the labels of the sums.
 */
const sumsOf = ({ boxPath4 }: ParkourGame) => boxPath4.getChildAt(0).getChildAt(1).children as Label[]

/** The button that solves the sum. */
function solutionOf(page: ParkourGame): Node {
  // Labels of earlier sums may still be there, and the current sum is the last five. The
  // calculation needs both operands, so it works only for sums whose blank is the result.
  const [first, sign, second] = sumsOf(page)
    .slice(-5)
    .map(({ text }) => text)
  const result = sign === '+' ? +first! + +second! : +first! - +second!
  return page.subject.boxNum.children[numbersOf(page.subject).indexOf(result)]!
}

/** As soon as the sum can be read. */
async function solution(page: ParkourGame): Promise<Node> {
  await untilSeen(() => page.subject.canAnswer && sumsOf(page).length > 0)
  return solutionOf(page)
}

/** Taps the right numbers, one after the other. */
async function solve(page: ParkourGame, sums: number): Promise<void> {
  for (let i = 0; i < sums; i++) {
    // Gives the runner time to go on after an answer. There is no wait before the first sum, nor
    // after the last one, so callers know the moment of the last tap.
    if (i) await clock.advance(1500)
    tap(await solution(page))
  }
}

/** Returns the seconds that it took, without the end count. */
async function win(page: ParkourGame): Promise<number> {
  await solution(page)
  // Time counts from the moment the first sum can be read, as the count before the start isn't
  // part of the result.
  const start = clock.now
  await solve(page, 30)
  await clock.advance(1500)
  await untilSeen(() => page.boxEnd.visible)
  // The clock is in milliseconds; the 10 taken off are the seconds of the end count.
  return (clock.now - start) / 1000 - 10
}

const refusal = new mantle.CSDKError('', undefined, { code: 800, message: '成绩异常' })

// In the first case the server's 90 points reach the results and a new topic is earned. In the
// second the child keeps its 40 points, earns no topic and is shown the server's message, but the
// race still ends on the results page with the time run.
test.each([
  ['the server hears of it', { gameLevel: 1, gameExperience: 90, needExperience: 100 }, 90, 1, []],
  ['keeps the time when the server refuses it', refusal, 40, 0, [['成绩异常']]],
])(
  'a child who answers everything wins: %s',
  async (_, settle, gameExperience, earned, said) => {
    const asked = serverSays({ [PROTO.SEND_PARKOUR_GAME_RESULT]: settle })
    const page = await race(0)
    const seconds = await win(page)
    await untilSeen(() => page.imgContinue.visible)
    expect(tips.mock.calls).toEqual(said)
    // The first tap fails to change the page. The page must stay usable, so that the second tap
    // opens the results.
    refuseOnce()
    tap(page.boxEnd)
    await clock.advance(50)
    tap(page.boxEnd)
    await opened('GameResultPanel')
    expect(Manager.passPointNew).toBe(earned)
    const { grade, ...sent } = asked.mock.lastCall![1] as { grade: number }
    // The time is measured by the test in steps of a second, so it can only be compared roughly;
    // everything else sent has to match exactly.
    expect(sent).toMatchObject({ classUserId: 1, passPoint: 1, rank: 1 })
    expect(Math.abs(grade - seconds)).toBeLessThan(3)
    const result = PAGE_CONFIG.PARKOUR_GAME_RESULT_PANEL.params as PageParams['PARKOUR_GAME_RESULT_PANEL']
    expect(result.resultData).toEqual({ gameLevel: 1, gameExperience, needExperience: 100, grade })
    // All four places are given out, also to those who weren't home when the race ended.
    expect(result.roleDataList.map((it) => it.clientGameTempRank).sort()).toEqual([1, 2, 3, 4])
  },
  60_000,
)

// Each case has the sums solved, the wait in milliseconds before the pause, and the rank and pass
// point that should be sent. With 29 of 30 sums solved nothing may be sent.
test.each([
  ['just before the finish', 30, 100, [[1, 1]]],
  ['during the end count', 30, 5000, [[1, 1]]],
  ['with a sum left', 29, 100, []],
])(
  'a child who leaves %s stands in the classroom at once; only a race with all sums answered counts',
  async (_, sums, wait, settled) => {
    // The server takes 12 seconds by the test's clock, far longer than the child waits. Leaving
    // must not depend on its answer.
    const slowly = () => new Promise((answer) => clock.once(12_000, {}, () => answer({ gameLevel: 2 })))
    const asked = serverSays({ [PROTO.SEND_PARKOUR_GAME_RESULT]: slowly })
    const page = await race(0)
    await solution(page)
    const start = clock.now
    await solve(page, sums)
    // Taken right after the last answer. The 5 seconds of the end count and the 5 of the pause
    // come later and would push the grade beyond the tolerance of 3 if they were counted.
    const seconds = (clock.now - start) / 1000
    await clock.advance(wait)
    tap(page.btnPause)
    await clock.advance(5000)
    tap(page.btnLevel)
    await comes(() => [PAGE_CONFIG.PARKOUR_GAME, PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL].map(isOpen), [false, true])
    // Now the late answer arrives, with the race page gone. It still has to count for the earned
    // topic, but must not open the results page over the classroom.
    await clock.advance(12_000)
    // The server is asked other things as well, so only the results are picked out.
    const sent = asked.mock.calls.flatMap(([proto, data]) =>
      proto === PROTO.SEND_PARKOUR_GAME_RESULT ? [data as { grade: number; rank: number; passPoint: number }] : [],
    )
    expect(sent.map(({ rank, passPoint }) => [rank, passPoint])).toEqual(settled)
    for (const { grade } of sent) expect(Math.abs(grade - seconds)).toBeLessThan(3)
    expect([Manager.passPointNew, built]).toEqual([settled.length, ['ParkourGame', 'ClassmateMeetingHomePanel']])
  },
  60_000,
)

test('a child who answers nothing is told how to do better, and buys nothing by tapping on', async () => {
  const page = await race(100)
  // The end count appears when the first classmate comes home; it runs for ten seconds.
  await untilSeen(() => page.imgEndNum.visible)
  await clock.advance(5000)
  // a second runner who comes home doesn't start the end count again
  opponentIn(page).event(FINISHED)
  // 5 and 5.5 seconds make 10.5, just past the count. Had the second finisher started it again, it
  // would still be running here.
  await clock.advance(5500)
  expect(page.boxEnd.visible).toBe(true)
  await untilSeen(() => page.imgContinue.visible)
  // The finger taps where the advert's buy button will appear. The first taps close the end
  // overlay and bring up the advert; the rest must not reach the button.
  await tapOn(middle(page.btnBuy), 15)
  expect([page.boxEnd.visible, page.boxTips.visible, built]).toEqual([false, true, ['ParkourGame']])
  expect(Manager.myData.isFinished).toBe(false)
  // After a short rest a tap is meant for the button. The shop is refused here, which leaves the
  // page open, so that closing the advert can be tested as well.
  await clock.advance(500)
  const switched = refuseOnce()
  tap(page.btnBuy)
  expect(switched).toHaveBeenCalledWith(PAGE_CONFIG.PARKOUR_GAME, expect.objectContaining({ page: 'MallHome' }))
  tap(page.btnCloseTips)
  await opened('GameResultPanel')
}, 60_000)

test('a wrong answer shakes and comes to rest in its place, however fast the child taps', async () => {
  const { subject, boxPath4 } = await race(0)
  const sums = boxPath4.getChildAt(0).getChildAt(1)
  await untilSeen(() => subject.canAnswer && sums.children.length > 0)
  const blank = sums.children.at(-1) as Label
  const { x } = blank
  // The first topic goes up to 5, so 8 and 9 are wrong for any of its sums. A tap every 80 ms
  // comes while the label is still shaking; if a shake took the shifted x for its starting point,
  // the blank would wander off.
  for (const number of ['8', '9', '8', '9']) {
    tap(subject.boxNum.getChildByName(number)!)
    await clock.advance(80)
  }
  expect(blank.text).toBe('9')
  await clock.advance(500)
  expect(blank.x).toBe(x)
})

test('a number hears above and below itself, but not where its neighbour may be meant', async () => {
  const page = await race(0)
  const answered = vi.fn()
  page.subject.on(ANSWER, null, answered)
  // Each row has an offset from the button's middle and the number of answers heard so far. The
  // hit shape is a hexagon: 45 to the side it ends about 43 above and below the middle, so 60
  // misses; 10 to the side it reaches about 110, so 60 hits.
  for (const [dx, dy, answers] of [
    [45, -60, 0],
    [10, -60, 1],
    [45, 60, 1],
    [10, 60, 2],
  ] as const) {
    await clock.advance(600)
    tapAt(...middle(await solution(page), dx, dy))
    expect(answered).toHaveBeenCalledTimes(answers)
  }
})

test('on a long phone the next sum is there at once, and tapping on at the last number is no wrong answer', async () => {
  stage.size(1625, 750)
  const page = await race(0)
  const answered = vi.fn()
  page.subject.on(ANSWER, null, answered)
  for (let sum = 1; sum <= 4; sum++) {
    const number = await solution(page)
    // Only the first of three taps is sure to be meant for this sum. The others come while the
    // next one may already be there, and must be taken as leftovers unless they happen to be
    // right.
    for (let i = 0; i < 3; i++) {
      tap(number)
      await clock.advance(250)
    }
  }
  const { length } = answered.mock.calls
  // How many taps counted depends on whether neighbouring sums share a result, so the expected
  // list takes its length from the calls.
  expect(answered.mock.calls.map(([, right]) => right)).toEqual(Array(length).fill(true))
  // where the next sum begins, there is a block to stand on
  const [blocks] = page.boxPath4.getChildAt(0).children
  // Dividing x by the width of a block gives its index from 0, and the + 1 its number. The first
  // block of the newest stretch has to be the one before the sum, or the runner would stand on
  // nothing.
  expect(footOn(blocks!.getChildAt(0).x / BLOCK.x + 1)).toBe(footOn(blockBefore(length)))
})

test('a child who guesses another number at once is told that it is wrong', async () => {
  stage.size(1625, 750)
  const page = await race(0)
  const answered = vi.fn()
  page.subject.on(ANSWER, null, answered)
  const last = await solution(page)
  tap(last)
  const next = await solution(page)
  // Picks a direct neighbour of the number just tapped, as buttons are about 105 apart and the
  // limit is 150. So close to the last tap it could be mistaken for a repeated one, yet it is
  // another number and has to be judged.
  const wrong = page.subject.boxNum.children.find((it) => it !== last && it !== next && Math.abs(it.x - last.x) < 150)!
  tap(wrong)
  expect(answered).toHaveBeenLastCalledWith(Number(wrong.name), false)
})

test.each([1334, 1625])('on a screen %s wide a child may answer as quickly as it can read', async (width) => {
  stage.size(width, 750)
  const page = await race(0)
  const answered = vi.fn()
  page.subject.on(ANSWER, null, answered)
  await solution(page)
  for (let taps = 1; taps <= 5; taps++) {
    // Small steps find the moment at which answers are accepted. The sum is read at that same
    // moment, so it must be on the track by then and its solution must count.
    while (!page.subject.canAnswer) await clock.advance(50)
    tap(solutionOf(page))
    expect(answered.mock.calls.map(([, right]) => right)).toEqual(Array(taps).fill(true))
    await clock.advance(300)
  }
})

test('help does nothing until its ring is full, then answers one sum', async () => {
  const page = await race(0)
  const { subject } = page
  const answered = vi.fn()
  subject.on(ANSWER, null, answered)
  // Help is tapped before each of nine answers and must not add one: before the tap on the number,
  // there are just as many calls as sums solved. The ninth answer fills the ring.
  for (let sum = 0; sum < 9; sum++) {
    const number = await solution(page)
    tap(subject.btnAutoAnswer)
    expect(answered).toHaveBeenCalledTimes(sum)
    tap(number)
    await clock.advance(1500)
  }
  await comes(() => subject.autoActive.visible, true)
  const { name } = await solution(page)
  tap(subject.btnAutoAnswer, 2)
  // Leaves out the nine answers the child gave itself. Exactly one more may follow, with the right
  // number, however the help button was tapped.
  expect(answered.mock.calls.slice(9)).toEqual([[Number(name), true]])
  expect(page.actionPanel.boxRankAndName4.getChildByName<Label>('text')!.text).toBe('1-选手1')
})

test('a classmate who was wrong tries again, and runs on once it is right', async () => {
  const other = opponentIn(await race(0))
  await untilSeen(() => other.tanHao.visible)
  // Changed in the middle of the race: the rate is looked up for each attempt, so from now on
  // every new one succeeds.
  Manager.gameConfig = config(100)
  await untilSeen(() => other.solved > 1)
})

test('the count before the start can be paused, and no classmate answers meanwhile', async () => {
  const page = await race(100)
  // Classmates who are always right would show at once in solved if they began during the count.
  await untilSeen(() => page.boxReady.visible)
  await clock.advance(1000)
  expect(opponentIn(page).solved).toBe(0)
  // Both the button and the cross of the pause must let the race go on. Five seconds pass in each
  // pause, and the count is still there because the clock stands still.
  for (const goOn of [page.btnContinue, page.btnCloseBoxPause]) {
    tap(page.btnPause)
    await clock.advance(5000)
    expect([clock.paused, page.boxReady.visible]).toEqual([true, true])
    // What lies under a finger on the number row belongs to the pause, so no tap can get through
    // to an answer.
    expect(page.boxPause.holds(stage.nodeOver(page.subject.boxNum))).toBe(true)
    tap(goOn)
  }
  await clock.advance(5000)
  expect([page.boxPause.visible, page.boxReady.visible]).toEqual([false, false])
})

/**
 * Each request brings a new classmate, starting with id 10, so names tell in which order they
 * came. With aiData, one place is taken from the start by the invited player.
 */
const match = (aiData?: MeetingClassUser) => {
  let id = 10
  serverSays({ [PROTO.GET_RANDOM_CLASS_AI_USER]: () => runner(id++) })
  return show(ParkourGameMatchPanel, PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL, { aiData })
}

/** The last of the four is still on its way when the race ends. */
const prizeGiving = async (resultData?: RaceResult, places = [1, 2, 3, 4]) => {
  const roleDataList = [Manager.myData, runner(2), runner(3), runner(4)]
  // places lists the place of each player in order, the child's first. Whoever is fourth counts as
  // not finished.
  for (const [i, role] of roleDataList.entries())
    Object.assign(role, { clientGameTempRank: places[i], isFinished: places[i] !== 4 })
  const result = { subjectTitle: '', subjectIndex: 0, roleDataList, resultData }
  const page = await show(GameResultPanel, PAGE_CONFIG.PARKOUR_GAME_RESULT_PANEL, result)
  // The results page keeps its two overlays as its last children, the level before the podium.
  const [level, podium] = page.children.slice(-2) as [GameLevelPanel, GameSharePanel]
  return { page, level, podium }
}

async function pauseRace(): Promise<Node> {
  const { btnPause, btnLevel } = await race(0)
  tap(btnPause)
  return btnLevel
}
async function openAdvert(): Promise<Node> {
  const { btnTips, btnBuy } = await match()
  tap(btnTips)
  return btnBuy
}

test.each<[string, () => unknown]>([
  ['in the classroom', () => show(ClassmateMeetingHomePanel, PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL, {})],
  ['before the race', match],
  ['while it loads', () => show(ParkourGameLoadingPanel, PAGE_CONFIG.PARKOUR_GAME_LOADING_PANEL, lineUp())],
  ['in the race', () => race(0)],
  ['after it', prizeGiving],
])('the cover over a change of pages goes: %s', async (_, open) => {
  const phone = phoneSays()
  await open()
  expect(phone.mock.calls.map(([action]) => action)).toContain('action_page_prepared')
})

test('four players gather before the race can start', async () => {
  const page = await match(runner(2))
  const [, invited, , fourth] = page.roleBox.children as ParkourGameMatchRoleItem[]
  expect([invited!.lab_name.text, invited!.body.url]).toEqual(['选手2 Lv.1', expect.stringContaining('girl.sk')])
  expect(page.btnStart.disabled).toBe(true)
  // Time for two opponents to arrive one after the other, as the invited one already has the
  // second place.
  await clock.advance(3500)
  expect(page.btnStart.disabled).toBe(false)
  // The last request names those already there, so that the server doesn't send 选手10 twice.
  expect(serverSays().mock.lastCall![1]).toMatchObject({ userNames: expect.arrayContaining(['选手10']) })
  tap(fourth!.btnKit)
  expect(page.btnStart.disabled).toBe(true)
  await clock.advance(2500)
  refuseOnce()
  tap(page.btnStart)
  await clock.advance(50)
  // The start failed, so the names must still be kept. They are forgotten only once the race page
  // really follows.
  expect(MatchAIDataManager.hasMatchNameList).toContain('选手10')
  tap(page.btnStart)
  await opened('ParkourGameLoadingPanel')
  const chosen = { subjectIndex: 0, subjectTitle: '5以内加法' }
  await comes(() => PAGE_CONFIG.PARKOUR_GAME_LOADING_PANEL.params, expect.objectContaining(chosen))
  // the next race may bring them again
  expect(MatchAIDataManager.hasMatchNameList).toEqual([])
})

test.each([
  [1500, runner(2)],
  [3500, undefined],
])('opponents never run out, and none runs twice in one race, when each takes %s ms to come', async (ms, aiData) => {
  // Four classmates for three places: after one is sent away a single new one is left, and after
  // the next none. The server then answers null, and the page has to allow earlier opponents
  // again.
  const all = [2, 3, 4, 5].map((id) => runner(id))
  const draw = async ({ userNames }: { userNames: string[] }) => {
    await new Promise<void>((answer) => clock.once(ms, {}, answer))
    return all.find(({ userName }) => !userNames.includes(userName)) ?? null
  }
  serverSays({ [PROTO.GET_RANDOM_CLASS_AI_USER]: draw })
  const page = await show(ParkourGameMatchPanel, PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL, { aiData })
  const slots = page.roleBox.children as ParkourGameMatchRoleItem[]
  // race counts the rounds here and hides the helper of that name. Four different names in each
  // round mean that the child and its opponents are all distinct.
  for (let race = 0; race < 3; race++) {
    await untilSeen(() => !page.btnStart.disabled, 30)
    expect(new Set(slots.map((slot) => slot.lab_name.text)).size).toBe(4)
    tap(slots[3]!.btnKit)
  }
})

test('tapping on at "+" draws one opponent, and draws anew when no answer comes; the first to come stays', async () => {
  // Holds the answers back in the order of the requests, so the test can let a later one overtake
  // an earlier one.
  const answers: ((user: MeetingClassUser) => void)[] = []
  serverSays({ [PROTO.GET_RANDOM_CLASS_AI_USER]: () => new Promise((answer) => answers.push(answer)) })
  const page = await show(ParkourGameMatchPanel, PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL, {})
  const second = page.roleBox.getChildAt<ParkourGameMatchRoleItem>(1)
  tap(second.btnAdd)
  await tapOn(middle(second.btnAdd), 20)
  // One request for each of the three empty places; the taps on the plus button add none.
  expect([answers.length, underCover()]).toEqual([3, []])
  // After this wait the first request counts as lost, and a tap sends a fourth. When the first
  // answer arrives after all, it must not replace the player who has come meanwhile.
  await clock.advance(1500)
  tap(second.btnAdd)
  answers[3]!(runner(20))
  await comes(() => second.lab_name.text, '选手20 Lv.1')
  answers[0]!(runner(21))
  await clock.advance(500)
  expect(second.lab_name.text).toBe('选手20 Lv.1')
})

// The last entry opens the first page and returns the button that leads to the second one.
test.each<[string, PageKey, PageKey, () => Promise<Node>]>([
  ['the pause', 'PARKOUR_GAME', 'CLASSMATE_MEETING_HOME_PANEL', pauseRace],
  ['the way back', 'PARKOUR_GAME_MATCH_PANEL', 'CLASSMATE_MEETING_HOME_PANEL', async () => (await match()).btnBack],
  ['the advert', 'PARKOUR_GAME_MATCH_PANEL', 'MALL_HOME', openAdvert],
])('%s leads from %s to %s', async (_, from, to, wayOut) => {
  const button = await wayOut()
  await tapSoon(() => button)
  await comes(() => [from, to].map((key) => isOpen(PAGE_CONFIG[key])), [false, true])
})

test('a double tap that closes the advert sends no player away', async () => {
  const page = await match(runner(2))
  const third = page.roleBox.getChildAt<ParkourGameMatchRoleItem>(2)
  await comes(() => third.boxReady.visible, true)
  tap(page.btnTips)
  await clock.advance(1000)
  // the advert's cross covers it
  const cross = middle(third.btnKit)
  // The first tap closes the advert. The second falls 250 ms later on the cross of the player
  // beneath and has to be ignored; only after a further rest does a tap there send the player
  // away.
  for (const shown of [true, false]) {
    expect(page.boxTips.visible).toBe(shown)
    tapAt(...cross)
    await clock.advance(250)
  }
  expect(third.isEmpty).toBe(false)
  await clock.advance(300)
  tapAt(...cross)
  expect(third.isEmpty).toBe(true)
  tap(third.btnAdd)
  await comes(() => [third.isReady, third.btnAdd.visible], [true, false])
})

test('tapping on at a cross sends one player away, and none of those who come after', async () => {
  const page = await match()
  await untilSeen(() => !page.btnStart.disabled, 20)
  const last = page.roleBox.getChildAt<ParkourGameMatchRoleItem>(3)
  await tapOn(middle(last.btnKit), 20)
  // 10, 11 and 12 filled the places, the taps sent 12 away, and 13 came. Had they gone on working,
  // 13 would have been replaced too.
  expect([last.lab_name.text, page.btnStart.disabled]).toEqual(['选手13 Lv.1', false])
})

test('a race that can not be loaded starts at a tap', async () => {
  const page = await show(ParkourGameLoadingPanel, PAGE_CONFIG.PARKOUR_GAME_LOADING_PANEL, lineUp())
  refuseOnce()
  // Long enough for the loading to end and the race to be refused. The page then stays and offers
  // another start, which must pass on the same players and topic.
  await clock.advance(6000)
  expect(built).not.toContain('ParkourGame')
  tap(page.boxAgain)
  await opened('ParkourGame')
  await comes(() => PAGE_CONFIG.PARKOUR_GAME.params, lineUp())
})

test('a closed topic can not be chosen; an earned one opens by itself', async () => {
  // Topic 1 is earned but not yet open, so cell 4 is still out of reach and the choice stays at 0.
  Manager.passPointNew = 1
  const page = await match()
  tap(page.passList.getCell(4)!)
  expect([page.passList.selectedIndex, page.labTitle.text]).toEqual([0, '5以内加法'])
  await told('上一关还没有完成哦！')
  await comes(() => page.boxUnlock.visible, true)
  // The opening takes a while and then selects the new topic itself. Topics opened before can
  // still be chosen.
  await untilSeen(() => page.labTitle.text === '5以内减法', 20)
  expect(Manager.passPoint).toBe(1)
  tap(page.passList.getCell(0)!)
  expect(page.labTitle.text).toBe('5以内加法')
})

test('a child who has mastered all topics begins with the last one', async () => {
  // One more than the last index, so the page has to stop at the last topic and not look for a
  // tenth.
  Manager.passPoint = topics.length
  const { labTitle, passList } = await match()
  expect([labTitle.text, passList.getCell(8)?.imgSelected.visible]).toEqual(['20以内加减综合', true])
})

test('each runner stands on the step of its place; the child sees its time and its best one', async () => {
  const asked = serverSays({ [PROTO.GET_PARKOUR_GAME_BEST_GRADE]: 55 })
  // The child is third, 选手2 first, 选手3 fourth and 选手4 second; read by steps, this gives 2, 4, 1,
  // 3.
  const { page } = await prizeGiving({ gameLevel: 1, gameExperience: 90, needExperience: 100, grade: 60 }, [3, 1, 4, 2])
  const steps = [page.role1, page.role2, page.role3, page.role4]
  // The winner's name has a label of its own, so one of the two is empty on every step.
  expect(steps.map((role) => role.txtNameFirst.text || role.txtNameOther.text)).toEqual(
    [2, 4, 1, 3].map((id) => `选手${id}`),
  )
  const stamps = [page.imgUnFinished_1, page.imgUnFinished_2, page.imgUnFinished_3, page.imgUnFinished_4]
  expect(stamps.map(({ visible }) => visible)).toEqual([false, false, false, true])
  await comes(
    () => [page.txtCurrentScore.text, page.txtHistoryBestScore.text],
    ['本次成绩：60秒', '历史最好成绩：55秒'],
  )
  expect(asked.mock.lastCall![1]).toEqual({ gameConfigId: 1, userId: 1, ifSuccess: 1, grade: 60 })
})

test('a double tap that sends a card does nothing on what lies below it', async () => {
  const { page, level, podium } = await prizeGiving()
  const send = async (card: ShareCard) => {
    await vi.waitFor(async () => {
      await clock.advance(500)
      expect(card.boxShareBtns.visible).toBe(true)
    })
    // A point near the lower edge of the share button. The page has buttons of its own around
    // there, so a second tap that got through would lead on.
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
  // The second tap would have opened the level overlay, and further down it would have gone back
  // to the match page.
  expect(level.visible).toBe(false)
  tap(page.btnContinue)
  await clock.advance(1000)
  tap(level.btnShare)
  await send(level.children.at(-1) as ShareCard)
  expect(built).not.toContain('ParkourGameMatchPanel')
  tap(level.btnBack)
  await opened('ParkourGameMatchPanel')
})

test.each([
  ['WeChat', 'btnShareWechat', 1],
  ['QQ', 'btnShareQQ', 3],
] as const)('a card goes to a friend by %s', async (_, button, channel) => {
  const phone = phoneSays({ share: { code: 1 } })
  const { page, podium } = await prizeGiving()
  tap(page.btnShare)
  await tapSoon(() => podium[button])
  // The phone hears of other things too, such as a prepared page.
  const shared = () => phone.mock.calls.filter(([action]) => action === 'share')
  await comes(shared, [['share', expect.objectContaining({ type: channel }), expect.anything()]])
})

test('nothing of the page below is on the picture of a card', async () => {
  loadPictures()
  const { page, podium } = await prizeGiving()
  tap(page.btnShare)
  await vi.waitFor(() => expect(podium.getChildAt<Image>(0).source).toBeTruthy())
  const look = async () => String((await capture(page)).data)
  // Hides part of the page under the card and takes the picture again. If anything shone through,
  // the two would differ. Comparing first means a failure prints true or false and not the whole
  // image.
  const before = await look()
  page.txtCurrentScore.parent!.visible = false
  expect((await look()) === before).toBe(true)
})

test('a card without a picture can only be closed', async () => {
  // Without a picture there is nothing to send, so the share buttons must stay hidden while the
  // cross still works.
  vi.spyOn(Capture.getInstance(), 'capture').mockRejectedValue({ code: 2 })
  const { page, podium } = await prizeGiving()
  tap(page.btnShare)
  await told('截图失败，无法进行分享')
  await tapSoon(() => podium.btnClose)
  expect([podium.boxShareBtns.visible, podium.visible]).toEqual([false, false])
})

test.each([
  ['and raises the level', { gameLevel: 2, gameExperience: 20, needExperience: 150 }, '经验值+80', 'Lv2'],
  ['of the same level', { gameLevel: 1, gameExperience: 90, needExperience: 100 }, '经验值+50', 'Lv1'],
])('experience fills the ring %s', async (_, gained, words, reached) => {
  const { page, level } = await prizeGiving({ ...gained, grade: 60 })
  tap(page.btnContinue)
  // a child may leave at once
  expect(Manager.myData).toMatchObject(gained)
  await clock.advance(300)
  // The button is deaf while the overlay is coming in, and tap throws on a node that can't hear
  // it.
  expect(() => tap(level.btnBack)).toThrow('deaf')
  await clock.advance(700)
  expect(level.txtAddExp.text).toBe(words)
  // By now the ring has run to its end, past a full round if the level rises, and the emblem shows
  // the level reached.
  await clock.advance(3000)
  expect(level.emblem.txtLv.text).toBe(reached)
  tap(level.btnBack)
  await opened('ParkourGameMatchPanel')
})
