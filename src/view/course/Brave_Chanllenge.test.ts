/*
 * Drives the page of three levels against a fake server and a clock that the tests move on by
 * hand. `open` shows the page with given locks and a number of passed levels, and `watch` then
 * records which animations appear, so a case can set the locks from before a lesson against the
 * new ones. The other tests follow an open level into the player, leave early, and recover from an
 * incomplete reply.
 */
import { beforeEach, expect, test } from 'vitest'
import { Brio } from '../../bridge'
import { isOpen, PAGE_CONFIG, PROTO, TRY_AGAIN } from '../../core'
import { built, serverSays } from '../../core/fixture'
import { prepare, show, told } from '../../core/pageFixture'
import { clock, type Node } from '../../engine'
import { tap, tapAt } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { Brave_Chanllenge } from './Brave_Chanllenge'

const challenge = { resourceCode: 'K7', resourceType: 'NORMAL_2', courseVersion: 'V1', lessonId: 7, courseName: '分类' }
/**
 * `passed` counts from the first level: `barriers([1, 1, 2], 1)` gives the stars 2, 0, 0 and
 * leaves the third level shut.
 */
const barriers = (unLock: number[], passed: number) =>
  unLock.map((unLock, i) => ({ name: '', unLock, studyStar: i < passed ? 2 : 0 }))

let page: Brave_Chanllenge
let asked: ReturnType<typeof serverSays>

beforeEach(async () => {
  await prepare()
  asked = serverSays()
})

async function open(unLock: number[], passed: number): Promise<void> {
  serverSays({ [PROTO.ZHI_YONG_TIAO_ZHAN]: { barrierList: barriers(unLock, passed) } })
  page = await show(Brave_Chanllenge, PAGE_CONFIG.ZHI_YONG_TIAO_ZHAN, challenge)
}
const levels = () => [page.btn_1, page.btn_2, page.btn_3] as Node[]
const sign = (name: string) => levels().map((level) => level.children[0]!.getChildByName(name)!.visible)

/** Which animations have played, checked every tenth of a second. */
async function watch(ms: number): Promise<{ unlocked: boolean[]; finished: boolean }> {
  const unlocked = [false, false, false]
  let finished = false
  for (let time = 0; time < ms; time += 100) {
    await clock.advance(100)
    sign('lock').forEach((playing, i) => {
      unlocked[i] ||= playing
    })
    finished ||= page._box_finish.visible
    // Checked at each step and not just at the end, as the levels must take no taps while a lock
    // or the finish shows.
    if (sign('lock').includes(true) || page._box_finish.visible) expect(page._box.mouseEnabled).toBe(false)
  }
  return { unlocked, finished }
}

// The columns are the locks before the lesson, the locks now, the passed levels, and what should
// play. From [1, 2, 2] to [1, 1, 2] only the second level went from 2 to 1, so only its lock
// plays.
test.each([
  ['one level has opened', [1, 2, 2], [1, 1, 2], 1, [false, true, false], false],
  ['two levels have opened', [1, 2, 2], [1, 1, 1], 2, [false, true, true], false],
  ['the last level is passed', [1, 1, 1], [1, 1, 1], 3, [false, false, false], true],
  ['no lesson was played', undefined, [1, 1, 1], 3, [false, false, false], false],
])('%s', async (_, recoverData, unLock, passed, unlocked, finished) => {
  await open(unLock, passed)
  await clock.advance(300)
  if (recoverData) page.fromLessonCallback({ recoverData })
  expect(await watch(7000)).toEqual({ unlocked, finished })
  expect([sign('gou'), page._box.mouseEnabled]).toEqual([[0, 1, 2].map((i) => i < passed), true])
})

test('an open level is played, and its result will be handed to this page', async () => {
  await open([1, 1, 2], 1)
  serverSays({ [PROTO.SI_WEI_FENG_BAO]: [{ listGameUrl: 'K7', chapterResourcesId: 1 }] })
  await clock.advance(1500)
  asked.mockClear()
  built.length = 0
  // The third level is shut, so this tap brings the tip and no request.
  tapAt(1077, 480)
  await clock.advance(100)
  expect([asked.mock.calls, built]).toEqual([[], ['Tips']])
  tapAt(667, 390)
  await clock.advance(100)
  const { resourceCode, resourceType, courseVersion } = challenge
  expect(asked.mock.calls).toEqual([[PROTO.SI_WEI_FENG_BAO, { resourceCode, resourceType, courseVersion }]])
  const { mParam } = PAGE_CONFIG.PROGRESS_VIEW.params as { mParam: object[] }
  // The second level was tapped, hence pages 3 to 5.
  expect(mParam).toMatchObject([{ lessonId: 7, studyType: 7, startPage: 3, endPage: 5, currentStar: 3 }])
  expect((await Brio.getLocalData('callerConfig_courseResult')).value).toEqual({
    callPage: { model: 'course', page: 'Brave_Chanllenge', type: 2 },
    callbackName: 'fromLessonCallback',
    recoverData: [1, 1, 2],
    userId: null,
  })
})

test('the challenge can be left', async () => {
  await open([1, 2, 2], 0)
  await clock.advance(50)
  tap(page._bt_back)
  expect(isOpen(PAGE_CONFIG.ZHI_YONG_TIAO_ZHAN)).toBe(false)
})

test('without its three levels the page offers to ask for them again, and a level that fails says so', async () => {
  // Two levels instead of three count as an error, even though the request itself succeeded.
  await open([1, 1], 0)
  await clock.advance(1500)
  expect(PAGE_CONFIG.TIPS.params).toEqual({ content: '请求数据出错' })
  serverSays({
    [PROTO.ZHI_YONG_TIAO_ZHAN]: { barrierList: barriers([1, 1, 2], 1) },
    [PROTO.SI_WEI_FENG_BAO]: new mantle.CSDKError(''),
  })
  asked.mockClear()
  // The first tap asks for the levels again. Only after that reply does the second tap find a
  // level to play.
  for (const [x, y] of [
    [667, 95],
    [257, 480],
  ] as const) {
    tapAt(x, y)
    await clock.advance(100)
  }
  expect(asked.mock.calls.map(([path]) => path)).toEqual([PROTO.ZHI_YONG_TIAO_ZHAN, PROTO.SI_WEI_FENG_BAO])
  await told(TRY_AGAIN)
})
