/*
 * Checks the map page from outside: a test sets the server's answers with serverSays, opens the
 * page, taps its places and buttons, then looks at what is shown and which requests went out. The
 * answers have to stand before the page opens, because the page asks for its map and videos as
 * soon as it gets its data. A later serverSays swaps answers under the open page, while the spy
 * from the first call goes on recording. Walks and tweens take stage time, which the tests move on
 * with clock.advance, and comes waits for whatever settles in between. The views registry, the
 * built list, Global and AdvanceTestManager are shared with the code under test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import type { VxSkeleton } from '../../../components/VxSkeleton'
import { isOpen, openPage, PAGE_CONFIG, TRY_AGAIN } from '../../../core'
import { built, serverSays, views } from '../../../core/fixture'
import { expectCourseResult } from '../../../core/lessons/courseResult'
import { comes, opened, pageOf, show, tapSoon, tips, told } from '../../../core/pageFixture'
import { clock, type Image } from '../../../engine'
import { middle, tap, tapAt } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { Resend } from '../../common/Resend'
import { PROTO_SPIRITBABY as P } from '../ConfigNet_SpiritBaby'
import { UPDATE_MAP } from '../constants'
import { look, startPet } from '../fixture'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { AdvanceTestManager } from './AdvanceTestManager'
import { type GrowLevel, type GrowMap, REWARD, STATUS } from './growMap'
import { AdvanceTestMap1UI } from './layouts/AdvanceTestMapUI'
import { map_item } from './map_item'

const { LOCK, UNLOCK, PASS } = STATUS
const { NONE, READY, OPENED } = REWARD

/**
 * Builds a map with one level per status, as the server lists only the levels that were reached.
 * Ids count from 100 and olCnId from 500, so mapWith([PASS, UNLOCK]) gives ids 100 and 101. Every
 * level carries the same rewardStatus, though a box reads it only from the second level of its
 * pair.
 */
const mapWith = (statuses: STATUS[], rewardStatus = NONE, bestMark = 2) => ({
  mapName: '第一章 草地',
  mapCode: '1',
  isGuideVideo: false,
  levels: statuses.map(
    (status, i): GrowLevel => ({ id: 100 + i, level: i + 1, olCnId: 500 + i, status, bestMark, rewardStatus }),
  ),
})

/**
 * The answers in more are spread last and so replace the two defaults. The default video answer
 * holds no address, so a test that wants the start video has to give one. The map may also be an
 * Error or a promise that is still open.
 */
const openMap = async (map: object, more: object = {}) => {
  const asked = serverSays({ [P.GET_SPIRIT_GROW_UP_MAP_DATA]: map, [P.GET_SPIRIT_GROW_UP_VIDEO]: {}, ...more })
  return { page: await show(AdvanceTestMap1UI, PageConfig.ADVANCE_TEST_MAP_1), asked }
}
/**
 * Places in path order, with a box after two lessons: 0 and 1 are lessons, 2 is a box, 3 and 4 are
 * lessons, 5 is a box. The third level (index 2) therefore stands at place 2 + 1 = 3.
 */
const slots = (page: AdvanceTestMap1UI) => page.itemBox.children as Image[]
/**
 * Lists the data of the calls to one path, in the order they were made. Each hit is wrapped in an
 * array, so flatMap keeps one entry per call even when the data is itself a list.
 */
const requests = (asked: ReturnType<typeof serverSays>, proto: string) =>
  asked.mock.calls.flatMap(([path, data]) => (path === proto ? [data] : []))

beforeEach(startPet)

// biome-ignore format: a table
test.each([
  ['the furthest open lesson', [PASS, UNLOCK, UNLOCK], NONE, 3],
  ['the box that is ready', [PASS, PASS], READY, 2],
  ['nothing when all is done', Array(8).fill(PASS), OPENED, undefined],
])('the arrow stands over %s', async (_, statuses, reward, slot) => {
  // In the first row the last UNLOCK has index 2, which gives place 2 + 1 = 3. In the second no
  // lesson is open and the number of levels is even, so the arrow goes one past the second lesson,
  // to place 2. In the third the box is already opened and the arrow is hidden.
  const { page } = await openMap(mapWith(statuses, reward))
  await comes(() => page.txtMapName.text, '第一章 草地')
  expect(page.guideImg.visible).toBe(slot !== undefined)
  // Only x is compared, because the bobbing tween keeps changing y.
  if (slot !== undefined) expect(page.guideImg.x).toBe(slots(page)[slot]!.x)
})

test('lessons show the hearts that were won, and the way back leads to the pet', async () => {
  // AdvanceTestManager opens the page here instead of show, so the class has to be registered
  // under the page's name first.
  views.AdvanceTestMap1 = AdvanceTestMap1UI
  const map = mapWith([PASS, PASS, UNLOCK, LOCK])
  const hearts = [3, 1, 0, 0]
  const levels = map.levels.map((level, i) => ({ ...level, bestMark: hearts[i] }))
  serverSays({
    [P.GET_SPIRIT_GROW_UP_CURRENT_MAP]: { mapCode: '1' },
    [P.GET_SPIRIT_GROW_UP_MAP_DATA]: { ...map, levels },
  })
  await mantle.openUI(PageConfig.MAINSPRITE)
  await AdvanceTestManager.start(PageConfig.MAINSPRITE)
  const page = pageOf(AdvanceTestMap1UI)
  // Place 2 is left out because it is a box. The open lesson has no hearts yet and shows nothing,
  // which differs from the locked one after it.
  await comes(() => [0, 1, 3, 4].map((i) => look(slots(page)[i]!)), ['♥♥♥', '♥♡♡', '', 'locked'])
  await tapSoon(() => page.btnBack)
  // Both states are read in one list, so the wait ends only when the pet's page is open and the
  // map is closed at the same time.
  await comes(() => [PageConfig.MAINSPRITE, PageConfig.ADVANCE_TEST_MAP_1].map(isOpen), [true, false])
  // the next page asks for the pet anew
  expect(Global.spriteDto).toBeNull()
})

test('a child who has never been on a map comes to the first one, and its lessons are unlocked', async () => {
  views.AdvanceTestMap1 = AdvanceTestMap1UI
  const asked = serverSays()
  await mantle.openUI(PageConfig.TBONE)
  await AdvanceTestManager.start(PageConfig.TBONE)
  await comes(() => pageOf(AdvanceTestMap1UI).txtMapName.text, '第一章 青青草地')
  // One entry means that a single unlock was enough: the first answer had no levels, and the map
  // that was asked for after the unlock had them.
  expect(requests(asked, `${P.SPIRIT_GROW_UP_UNLOCK}/true`)).toEqual([{}])
})

test('the pet flies place by place to the tapped lesson, which then starts', async () => {
  const { page, asked } = await openMap(mapWith([PASS, PASS, UNLOCK, LOCK], OPENED), {
    [P.SPIRIT_GROW_UP_START_GAME]: { chapterInfo: { resourceCode: 'R', courseVersion: '1' } },
    [P.SI_WEI_FENG_BAO]: [{ listGameUrl: 'K7', chapterResourcesId: 1 }],
  })
  await comes(() => page.spiritSk.visible, true)
  // The pet starts at the last level in the list whatever its status. Here that is index 3, a
  // locked lesson, at place 3 + 1 = 4.
  expect(page.spiritSk.x).toBe(slots(page)[4]!.x)
  tap(slots(page)[0]!)
  // The walk switches off the mouse for all places within the first tap itself, so a second lesson
  // cannot be chosen on the way.
  expect(() => tap(slots(page)[1]!)).toThrow('deaf')
  // From place 4 to place 0 there are four steps of 800 ms, 3200 ms in all. After 2500 ms the pet
  // is in its fourth step, so the lesson must not have been asked for yet; the 1000 ms further
  // down carry it past the end.
  await clock.advance(3 * 800 + 100)
  expect(requests(asked, P.SPIRIT_GROW_UP_START_GAME)).toEqual([])
  // The video button lies outside the deaf places and still answers. The page checks the walk
  // before the address, so the message is about moving although no address is known here.
  tap(page.btnVideo)
  await told('还没有移动完毕哦!')
  await clock.advance(1000)
  expect(page.spiritSk.x).toBe(slots(page)[0]!.x)
  expect(requests(asked, P.SPIRIT_GROW_UP_START_GAME)).toEqual([{ id: 100 }])
  await opened('ProgressView')
  expect(PAGE_CONFIG.PROGRESS_VIEW.params).toMatchObject({ mParam: [{ levelId: 100, startPage: 0, endPage: 2 }] })
  // Where the result is to go is stored when the lesson starts, so that it can still be delivered
  // to levelPlayEnd after the app has been started again.
  const { value } = await Brio.getLocalData('callerConfig_courseResult')
  expect(value).toMatchObject({ callPage: { page: 'AdvanceTestMap1' }, callbackName: 'levelPlayEnd' })
})

test.each([
  [NONE, 2, '前面关卡全部3心才能开启哦!'],
  [READY, 3, '小朋友先把前面的宝箱开启吧！'],
  [OPENED, 2, '已经领取过了哦!'],
  [OPENED, 3, '小朋友，需要有获取种子的任务才能解锁该关卡哦!'],
])('with the first box at state %i, place %i says what is missing', async (reward, slot, why) => {
  // The map has two levels, so place 2 is the box that takes its state from the second one, while
  // places 3 and 4 have no level at all. What place 3 says depends on the box in front of it.
  const { page } = await openMap(mapWith([PASS, PASS], reward))
  await comes(() => page.spiritSk.visible, true)
  // Neighbouring messages differ, so waiting for the last one cannot be satisfied by the tap
  // before. The next map stays shut even when the first box is open, since it depends on the last
  // box of the path.
  for (const [node, content] of [
    [slots(page)[slot], why],
    [slots(page)[4], '这个关卡还没有解锁哦!'],
    [page.btnNextMap, '小朋友，需要通过所有关卡并开启宝箱才能进入下一关哦!'],
  ] as const) {
    tap(node!)
    await comes(() => tips.mock.lastCall, [content])
  }
})

test('the lesson that was played is reported until it arrives, and the map shows it', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { page, asked } = await openMap(mapWith([UNLOCK, LOCK]), { [P.SPIRIT_GROW_UP_PLAY_END]: new Error('offline') })
  await comes(() => page.spiritSk.visible, true)
  views.Resend = Resend
  const loads = requests(asked, P.GET_SPIRIT_GROW_UP_MAP_DATA).length
  const recoverData = JSON.stringify({ index: 0, mapData: mapWith([UNLOCK, LOCK]) })
  // Not awaited, because the promise stays open until the report has been delivered, which takes
  // the tap on the resend button below.
  page.levelPlayEnd({ courseResult: { correctCount: 3, startTime: 'a', endTime: 'b' }, recoverData })
  await comes(() => built.includes('Resend'), true)
  await clock.advance(1000)
  // The map is loaded again only after the delivery; loading it earlier would show the state from
  // before the lesson.
  expect(requests(asked, P.GET_SPIRIT_GROW_UP_MAP_DATA)).toHaveLength(loads)
  serverSays({ [P.SPIRIT_GROW_UP_PLAY_END]: null, [P.GET_SPIRIT_GROW_UP_MAP_DATA]: mapWith([PASS, UNLOCK]) })
  await tapSoon(() => pageOf(Resend).btnSend)
  await comes(() => requests(asked, P.GET_SPIRIT_GROW_UP_MAP_DATA).length, loads + 1)
  // Id and level come from index 0 of the stored map, and bestMark from correctCount. Three
  // correct answers give status 2, fewer would give 1.
  const end = { ifRedo: false, bestMark: 3, startTime: 'a', endTime: 'b', id: 100, level: 1, status: 2 }
  // The same report appears twice: the try that failed and the one sent by the button.
  expect(requests(asked, P.SPIRIT_GROW_UP_PLAY_END)).toEqual([end, end])
})

test('the map hands in a result that was left when the app closed, and keeps it until it has arrived', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const mapData = { ...mapWith([UNLOCK, LOCK]), isGuideVideo: true }
  const { model, page: name, type } = PageConfig.ADVANCE_TEST_MAP_1
  const recoverData = JSON.stringify({ index: 0, mapData })
  await expectCourseResult({ callPage: { model, page: name, type }, callbackName: 'levelPlayEnd', recoverData })
  // Receiver and result both have to be stored before the map opens, because the page hands in a
  // leftover result before it asks for its levels.
  await Brio.setLocalData('courseResult', { correctCount: 3, startTime: 'a', endTime: 'b' })
  const left = async () => (await Brio.getLocalData('courseResult')).value
  let arrive = () => {}
  const says = {
    [P.SPIRIT_GROW_UP_PLAY_END]: new Promise<void>((resolve) => {
      arrive = resolve
    }),
    [P.GET_SPIRIT_GROW_UP_VIDEO]: { nurseryUrl: 'start.mp4' },
  }
  const { page, asked } = await openMap(mapData, says)
  await comes(() => requests(asked, P.SPIRIT_GROW_UP_PLAY_END).length, 1)
  // The server has not answered yet, so the result must still be stored; if it were removed on
  // sending, closing the app now would lose it.
  expect(await left()).toMatchObject({ correctCount: 3 })
  arrive()
  await expect.poll(left).toBeNull()
  await comes(() => page.spiritSk.visible, true)
  // after a lesson the start video waits for a tap
  expect(built).toEqual(['AdvanceTestMap1'])
})

test('the start video plays at a tap, also when it was out of reach at first', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { page } = await openMap(mapWith([UNLOCK]), {
    [P.GET_SPIRIT_GROW_UP_VIDEO]: new Error('offline'),
    [P.SPIRIT_GROW_UP_START_GAME]: new Error('offline'),
  })
  await comes(() => page.spiritSk.visible, true)
  // the first tap sends the pet to a lesson that fails to start
  for (const [i, node] of [slots(page)[0]!, page.btnVideo].entries()) {
    // With a single level the pet already stands at place 0, so no walk blocks the video button.
    // The failed request at opening shows no message, which is why the count after the first tap
    // is one and not two.
    tap(node)
    await comes(() => tips.mock.calls, Array(i + 1).fill([TRY_AGAIN]))
  }
  serverSays({ [P.GET_SPIRIT_GROW_UP_VIDEO]: { nurseryUrl: 'start.mp4', primaryUrl: 'end.mp4' } })
  await tapSoon(() => page.btnVideo)
  await opened('ProgressView')
  expect(PAGE_CONFIG.PROGRESS_VIEW.params).toMatchObject({ type: 'video', param: [{ url: 'start.mp4' }] })
})

test.each([
  ['plays by itself on the first visit', true, ['ProgressView']],
  ['waits for a tap later', false, []],
])('the start video %s', async (_, isGuideVideo, played) => {
  const map = { ...mapWith([UNLOCK]), isGuideVideo }
  const { page } = await openMap(map, { [P.GET_SPIRIT_GROW_UP_VIDEO]: { nurseryUrl: 'start.mp4' } })
  await comes(() => page.spiritSk.visible, true)
  await clock.advance(100)
  // The first entry is the map page itself and is cut off.
  expect(built.slice(1)).toEqual(played)
})

/**
 * Settles one video request that is being held. An Error passed here makes that request fail.
 */
type Answer = (videos: object) => void

test.each<[string, (page: AdvanceTestMap1UI, first: Answer) => unknown, string[]]>([
  ['by itself', () => {}, ['ProgressView']],
  ['though the first answer got lost', (_, first) => first(new Error('offline')), ['ProgressView']],
  ['once, when the child has tapped its button', (page) => tap(page.btnVideo), ['ProgressView']],
  ['not when the child has gone on to a lesson', (page) => tap(slots(page)[0]!), []],
  ['not when the child is on the way back', (page) => tap(page.btnBack), []],
  ['not over another page', () => openPage(PAGE_CONFIG.EYE_PROTECT), ['EyeProtectView']],
])('a start video whose address comes after the map plays %s', async (_, meanwhile, opened) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // The manager keeps the page to go back to between tests, so a value left by another one is
  // cleared.
  AdvanceTestManager.beforeEnterPage = undefined
  const answers: Answer[] = []
  const { page } = await openMap(
    { ...mapWith([UNLOCK]), isGuideVideo: true },
    {
      // A function gives every request its own promise, so answers lists the requests in the order
      // they were made. The first belongs to the opening of the map; a retry or a tap on the
      // button adds another.
      [P.GET_SPIRIT_GROW_UP_VIDEO]: () => new Promise((answer) => answers.push(answer)),
      // a lesson and the pet's scene never open here
      [P.SPIRIT_GROW_UP_START_GAME]: new Promise(() => {}),
      [P.ENTERSPRITE]: new Promise(() => {}),
    },
  )
  await comes(() => page.spiritSk.visible, true)
  meanwhile(page, answers[0]!)
  await clock.advance(1000)
  // An entry that is pushed during the loop is still visited, and answering a settled promise
  // again does nothing. In the row with the lost answer it is the second request that brings the
  // address.
  for (const answer of answers) {
    answer({ nurseryUrl: 'start.mp4' })
    await clock.advance(1000)
    // Closing the video between answers lets a second, unwanted play show up as another entry in
    // built. Where no video opened, a failing close is ignored.
    await mantle.closeUI(PAGE_CONFIG.PROGRESS_VIEW).catch(() => {})
  }
  expect(built.slice(1)).toEqual(opened)
})

test('a figure answers where its body is, and not below', async () => {
  const { page } = await openMap(mapWith([UNLOCK]))
  await comes(() => page.spiritSk.visible, true)
  const figures = page.aniBox.children as VxSkeleton[]
  // Taps every figure at a height above its foot and counts those playing their click move. Since
  // y grows downwards, a negative height lies below the foot.
  const answers = (up: number) => {
    for (const { x, y } of figures) {
      const at = page.aniBox.toStage(x, y - up)
      tapAt(at.x, at.y)
    }
    return figures.map(({ curAniName }) => curAniName).filter((move) => move === 'click').length
  }
  expect([answers(-20), answers(70)]).toEqual([0, 4])
  // The click moves from the first round have to end before the next count, or they would be
  // counted again.
  await comes(() => answers(-20), 0)
  expect(answers(70)).toBe(4)
})

test('a ready box opens once, and its seed leads to the garden, not to a lesson that is tapped meanwhile', async () => {
  const { page, asked } = await openMap(mapWith([PASS, PASS], READY, 3), { [P.SPIRIT_GROW_UP_GET_REWARD]: null })
  await comes(() => page.spiritSk.visible, true)
  tap(slots(page)[2]!, 2)
  await clock.advance(500)
  // Taps a point of the stage instead of the node, since tap throws when its target cannot be
  // reached. The page is deaf while the seed flies, so this must start no lesson.
  tapAt(...middle(slots(page)[1]!))
  await comes(() => built.at(-1), 'tbOne')
  // A box is claimed with the id of the second lesson of its pair, here 100 + 1.
  expect(requests(asked, P.SPIRIT_GROW_UP_GET_REWARD)).toEqual([{ id: 101 }])
  expect(requests(asked, P.SPIRIT_GROW_UP_START_GAME)).toEqual([])
  expect(Global.spriteDto).toBeNull()
})

test.each([
  ['a lesson', [UNLOCK], 0, P.SPIRIT_GROW_UP_START_GAME],
  ['the files of a lesson', [UNLOCK], 0, P.SI_WEI_FENG_BAO],
  ['a ready box', [PASS, PASS], 2, P.SPIRIT_GROW_UP_GET_REWARD],
])('%s that the server does not give shows a message, and can be tapped again', async (_, statuses, slot, path) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const lesson = { chapterInfo: { resourceCode: 'R', courseVersion: '1' } }
  // The failing path is spread after the lesson answer. It replaces that answer in the first row,
  // while in the second the lesson starts and only the request for its files fails.
  const { page, asked } = await openMap(mapWith(statuses, READY), {
    [P.SPIRIT_GROW_UP_START_GAME]: lesson,
    [path]: new Error('offline'),
  })
  await comes(() => page.spiritSk.visible, true)
  for (const times of [1, 2]) {
    tap(slots(page)[slot]!)
    await comes(() => tips.mock.calls.length, times)
    // One more message and one more request per tap show that the place is not left locked by the
    // failure.
    expect([tips.mock.lastCall, requests(asked, path).length]).toEqual([[TRY_AGAIN], times])
  }
})

test('a box whose answer was lost on its way stands open', async () => {
  const { page } = await openMap(mapWith([PASS, PASS], READY))
  await comes(() => page.spiritSk.visible, true)
  serverSays({
    [P.SPIRIT_GROW_UP_GET_REWARD]: new Error('offline'),
    [P.GET_SPIRIT_GROW_UP_MAP_DATA]: mapWith([PASS, PASS], OPENED),
  })
  const box = slots(page)[2]!
  tap(box)
  // The test sends no UPDATE_MAP, so the page has to load the map again by itself after the failed
  // claim.
  await comes(() => box.getScript(map_item)!.isBoxOpened, true)
})

test('a server without levels is asked three times to unlock them, and again at a tap', async () => {
  const failed = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { page, asked } = await openMap({ levels: [] }, { [`${P.SPIRIT_GROW_UP_UNLOCK}/true`]: null })
  for (const times of [1, 2]) {
    await comes(() => failed.mock.calls.length, times)
    // One round asks for the map, then three times unlocks and asks again, and fails at the fourth
    // empty map. The tap starts a new round with three more unlocks.
    expect(requests(asked, `${P.SPIRIT_GROW_UP_UNLOCK}/true`)).toHaveLength(times * 3)
    await tapSoon(() => page)
  }
})

test('a map that the child has left asks for no more levels', async () => {
  const unlock = `${P.SPIRIT_GROW_UP_UNLOCK}/true`
  let unlocked = (_: null) => {}
  const answer = new Promise<null>((resolve) => {
    unlocked = resolve
  })
  const { asked } = await openMap({ levels: [] }, { [unlock]: answer })
  await comes(() => requests(asked, unlock).length, 1)
  await mantle.closeUI(PageConfig.ADVANCE_TEST_MAP_1)
  unlocked(null)
  await clock.advance(1000)
  // Only the request from before the unlock is there: once the page is gone, the loop ends instead
  // of asking for the map again.
  expect(requests(asked, P.GET_SPIRIT_GROW_UP_MAP_DATA)).toHaveLength(1)
})

test('when another device has opened the next map, no place of the old one stays open', async () => {
  const { page } = await openMap(mapWith([PASS, PASS, UNLOCK], READY))
  const places = () =>
    slots(page)
      .slice(0, 4)
      .map((slot) => look(slot))
  await comes(() => page.spiritSk.visible, true)
  // Taken before the update, to show that the locks seen later come from the shorter map and were
  // not there from the start.
  const before = places()
  serverSays({ [P.GET_SPIRIT_GROW_UP_MAP_DATA]: mapWith([UNLOCK], NONE, 0) })
  Brio.eventBus.event(UPDATE_MAP)
  // Places without a level in the new map have to be reset as well; a loop over the new levels
  // alone would leave the old lessons and the box open.
  await comes(places, ['', 'locked', 'locked', 'locked'])
  expect(before).not.toContain('locked')
})

test('levels that could not be loaded come at a tap', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { page, asked } = await openMap(new Error('offline'))
  await comes(() => requests(asked, P.GET_SPIRIT_GROW_UP_MAP_DATA).length, 1)
  serverSays({ [P.GET_SPIRIT_GROW_UP_MAP_DATA]: mapWith([UNLOCK]) })
  tap(page)
  await comes(() => page.txtMapName.text, '第一章 草地')
})

test.each<[string, GrowMap | Error]>([
  ['comes', mapWith([PASS, UNLOCK])],
  ['gets lost', new Error('offline')],
])('an answer from before a lesson was won changes nothing, when the one from after it %s', async (_, after) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
  let arrive = (_map: GrowMap) => {}
  // Holds back the first map request, so that its outdated answer can arrive after that of the
  // second.
  const before = new Promise<GrowMap>((resolve) => {
    arrive = resolve
  })
  const { page, asked } = await openMap(before)
  await comes(() => requests(asked, P.GET_SPIRIT_GROW_UP_MAP_DATA).length, 1)
  serverSays({ [P.GET_SPIRIT_GROW_UP_MAP_DATA]: after })
  Brio.eventBus.event(UPDATE_MAP)
  await clock.advance(500)
  arrive(mapWith([UNLOCK, LOCK]))
  await clock.advance(500)
  serverSays({ [P.GET_SPIRIT_GROW_UP_MAP_DATA]: mapWith([PASS, UNLOCK]) })
  // a button that asks again stands in the middle
  if (after instanceof Error) tap(page)
  const locked = () => [0, 1].map((i) => slots(page)[i]!.skin?.endsWith('img_lock.png'))
  // If the outdated map were taken, its second lesson would be locked and the result would be
  // [false, true].
  await comes(locked, [false, false])
})

test('the preview asks for nothing, and only the way back works', async () => {
  const asked = serverSays()
  const page = await show(AdvanceTestMap1UI, PageConfig.ADVANCE_TEST_MAP_1, { isPreview: true })
  // after a restart, too
  expect(PageConfig.ADVANCE_TEST_MAP_1.params).toEqual({ isPreview: true })
  expect(() => tap(slots(page)[0]!)).toThrow('covered by AdvanceTestMap1UI.previewBg')
  expect(() => tap(page.btnVideo)).toThrow('hidden')
  tap(page.previewBg)
  await told('小朋友，需要精灵满级后才能到这里来获取新的精灵种子哦！')
  // A preview never reaches the part that loads levels and videos, so not a single request may go
  // out.
  expect(asked).not.toHaveBeenCalled()
  // Set by hand, because the page was opened with show and not through AdvanceTestManager.start.
  AdvanceTestManager.beforeEnterPage = PageConfig.MAINSPRITE
  tap(page.btnBack)
  await comes(() => built.at(-1), 'mainSprite')
})

test('boxes are filled when both lessons of their pair are there', async () => {
  const { page } = await openMap(mapWith([PASS, PASS, PASS], OPENED))
  await comes(() => page.spiritSk.visible, true)
  const boxes = slots(page).filter((slot) => slot.getScript(map_item)!.isBox)
  const shown = boxes.map((box) => [look(box), box.getChildByName<VxSkeleton>('vx')!.curAniName])
  // Three levels complete only the first pair. The second box waits for the fourth level and stays
  // locked, although the third level already carries OPENED.
  expect(shown).toEqual([['', 'bx_idle_open'], ...Array(3).fill(['locked', 'bx_idle'])])
})

test('the server says which map comes next', async () => {
  let mapCode = '1'
  const { page, asked } = await openMap(mapWith(Array(8).fill(PASS), OPENED), {
    // A function, so that every request reads the present value of mapCode.
    [P.GET_SPIRIT_GROW_UP_CURRENT_MAP]: () => ({ mapCode }),
    [P.SPIRIT_GROW_UP_NEXT_MAP]: false,
  })
  await comes(() => page.spiritSk.visible, true)
  tap(page.btnNextMap)
  await told('还不能开启下一关哦')
  // The server moves on to map 2 but its answer fails, so the page cannot tell that the step was
  // made.
  const lost = () => {
    mapCode = '2'
    return new Error('its answer got lost')
  }
  serverSays({ [P.SPIRIT_GROW_UP_NEXT_MAP]: lost })
  tap(page.btnNextMap)
  await told(TRY_AGAIN)
  expect(built).not.toContain('AdvanceTestMap2')
  tap(page.btnNextMap)
  await comes(() => built.at(-1), 'AdvanceTestMap2')
  // The third tap sends no such request: the server already names another map as the current one,
  // and that map is opened directly.
  expect(requests(asked, P.SPIRIT_GROW_UP_NEXT_MAP)).toHaveLength(2)
})

test('the next map that the server gives opens', async () => {
  let mapCode = '1'
  const { page } = await openMap(mapWith(Array(8).fill(PASS), OPENED), {
    [P.GET_SPIRIT_GROW_UP_CURRENT_MAP]: () => ({ mapCode }),
    // The code changes before the answer is given, so a current map asked for afterwards is
    // already the second.
    [P.SPIRIT_GROW_UP_NEXT_MAP]: () => {
      mapCode = '2'
      return true
    },
  })
  await comes(() => page.spiritSk.visible, true)
  tap(page.btnNextMap)
  await comes(() => [PageConfig.ADVANCE_TEST_MAP_1, PageConfig.ADVANCE_TEST_MAP_2].map(isOpen), [false, true])
})

test('a map that cannot be loaded leaves the child where it is, with a message', async () => {
  serverSays({ [P.GET_SPIRIT_GROW_UP_CURRENT_MAP]: new Error('offline') })
  // The promise rejects without a reason; the message has already told the child, and a caller
  // learns just that no map was opened.
  await expect(AdvanceTestManager.start(PageConfig.TBONE)).rejects.toBeUndefined()
  await told(TRY_AGAIN)
})
