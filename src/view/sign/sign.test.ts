/*
 * Drives the sign-in map and its reward popup against mocked server replies, on a clock that the
 * tests move forward by hand. `login` stores the days a child has signed, `open` shows the map on
 * them, and `server` answers the claim and lists the requests made. The checks then read the
 * walker's place, the lit points, the marks on the rewards and which pages are open. Stored data
 * has to be in place before the page is shown, and a test that needs the real popup to open from
 * the map puts its class into `views` first.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { VxSkeleton } from '../../components/VxSkeleton'
import { AutoOpenPage, DAY, E_TYPE_DATA, GlobalDataCenter, isOpen, MySign, PAGE_CONFIG, PROTO } from '../../core'
import { phoneSays, type Replies, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tips } from '../../core/pageFixture'
import { clock, type Image, loader, stage, storage } from '../../engine'
import { finger, middle, scattered, tap, tapAt } from '../../engine/display/testing'
import { E_PARAM_PASS_TYPE, mantle, NETWORK_TEXT } from '../../framework'
import { calculateDuration, lightPoints, pathArray, pointsBefore } from './road'
import { Sign } from './Sign'
import type { SignMapRewardItem } from './SignMapRewardItem'
import { SignReward } from './SignReward'
import type { SignRewardItem } from './SignRewardItem'

beforeEach(async () => {
  await prepare()
  const pictures = ['point_yellow', 'img_sign', 'img_overdue']
  await loader.loadAll(
    pictures.map((name) => `pages/sign/image/${name}.png`),
    { kind: 'image' },
  )
})

const coins = { firstAwardType: 4, firstAwardNum: 10 }
const book = { secondAwardType: 1, secondAwardName: '小鸭子', secondAwardUrl: 'a.png', secondAwardNum: 1 }

/**
 * Gives seven entries whatever is passed, with day 1 at index 0: `daysOf(1, 3)` sets `ifAward` at
 * indexes 0 and 2, and `daysOf()` leaves all seven unsigned.
 */
const daysOf = (...signed: number[]) =>
  [1, 2, 3, 4, 5, 6, 7].map((day) => ({ ...coins, ...book, ifAward: signed.includes(day) }))

/** What the login has learned of a child that has signed on these days. */
async function login(today: number, ...signed: number[]): Promise<void> {
  const state = { signData: daysOf(...signed), signCurDay: today, signShine: [0, ...signed] }
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, state)
  storage.set('isSignFinish', String(signed.includes(today)))
}

async function open(today: number, ...signed: number[]): Promise<Sign> {
  await login(today, ...signed)
  return show(Sign, PAGE_CONFIG.SIGN)
}

/** The sign-in's own requests, as they come. */
function server(replies: Replies = {}): () => string[] {
  // The caller's replies are spread last and so replace the defaults, which is how a test makes
  // the claim answer null or fail.
  const asked = serverSays({ [PROTO.SING_SING]: {}, [PROTO.SING_AWARD]: { day: 2 }, ...replies })
  const own: string[] = [PROTO.SING_SING, PROTO.SING_AWARD]
  return () => asked.mock.calls.map(([path]) => path).filter((path) => own.includes(path))
}

const lit = (page: Sign) =>
  page.box_point.children.filter((point) => (point as Image).skin.endsWith('point_yellow.png')).length

test('each day has its light points, and each segment takes its time', () => {
  // The difference between neighbouring days is the number of points on one segment. The seven add
  // up to 56, and their sums return in the map tests: 8 + 9 = 17 lit on day 2, 8 + 9 + 3 = 20 on
  // day 3.
  expect(pathArray.map((_, i) => pointsBefore(i + 2) - pointsBefore(i + 1))).toEqual([8, 9, 3, 6, 14, 7, 9])
  expect(lightPoints).toHaveLength(56)
  expect(pathArray.map((path) => path.map(calculateDuration))).toEqual([
    [960, 1300],
    [390, 860, 1070, 700],
    [310],
    [1310],
    [1930, 1570],
    [630, 790, 580],
    [1930, 540],
  ])
})

// Each row holds today, the signed days, the walker's place, the lit points and the marks of the
// first four rewards. On day 3 with days 1 and 3 signed, day 2 is overdue and day 4 has no mark
// yet. Day 8 lies behind the last of the seven days, so nothing is lit.
test.each([
  ['signed today', 3, [1, 3], [1182, 316], 20, ['sign', 'overdue', 'sign', false]],
  ['the days are over', 8, [], [385, 556], 0, ['overdue', 'overdue', 'overdue', 'overdue']],
])('the map when the walker has nowhere to go: %s', async (_, today, signed, place, points, statuses) => {
  const page = await open(today, ...signed)
  await clock.advance(4000)
  expect([page.unit.x, page.unit.y]).toEqual(place)
  expect(lit(page)).toBe(points)
  expect(page._btn_close.visible).toBe(true)
  const marks = page.boxReward.children.slice(0, 4).map((item) => {
    // A hidden mark gives false. Otherwise everything up to the last underscore and the ending are
    // cut away: `pages/sign/image/img_overdue.png` becomes `overdue`.
    const { iconStatus } = item as SignMapRewardItem
    return iconStatus.visible && iconStatus.skin.replace(/.*_|.png/g, '')
  })
  expect(marks).toEqual(statuses)
})

test('the walker goes to today, the reward is claimed, and its popup opens', async () => {
  const asked = server({ [PROTO.SING_LISTCONFIG]: daysOf(1, 2) })
  const page = await open(2, 1)
  expect([page._btn_close.visible, page.box_jiantou.getChildAt(1).visible]).toEqual([false, true])
  // At 2400 ms only the first request has gone out and the walker is not yet at its goal. At 5700
  // ms it stands at day 2, the award has been asked for and 17 points are lit.
  await clock.advance(2400)
  expect([page.unit.x, asked()]).toEqual([592, [PROTO.SING_SING]])
  await clock.advance(3300)
  expect([page.unit.x, page.unit.y, lit(page), asked().length]).toEqual([881, 280, 17, 2])
  await clock.advance(1100)
  expect(page._box_targets.getChildAt(1).getChildAt(1).alpha).toBe(0)
  await opened('SignReward')
  expect(page._btn_close.visible).toBe(true)
})

/** The reward is won, and its stamp is about to come down. */
const won = async () => {
  views.SignReward = SignReward
  server({ [PROTO.SING_LISTCONFIG]: daysOf(1, 2) })
  const page = await open(2, 1)
  // The walk test finds the target faded at 6800 ms, so this stops 200 ms short of that and then
  // waits for the close button to come back.
  await clock.advance(6600)
  await comes(() => page._btn_close.visible, true)
  return page
}

test('a tap on the fresh stamp opens nothing in place of the celebration', async () => {
  const page = await won()
  tapAt(...middle(page.boxReward.getChildAt(1)))
  await comes(() => pageOf(SignReward).AUTO, true)
})

test.each([
  ['taps on', Array.from({ length: 15 }, (_, i) => scattered([300, 700], i)[0])],
  ['has just gone elsewhere', [900]],
])('a finger that %s as the reward is shown does not close it', async (_, places) => {
  await won()
  const tapOn = async (x: number) => {
    tapAt(x, 700)
    await clock.advance(200)
    return isOpen(PAGE_CONFIG.SIGN_REWARD)
  }
  // The first tap is repeated until the popup is open. The taps that follow in the first row are
  // 200 ms apart and none of the fifteen may close it; after a pause of 600 ms in all, the next
  // tap does.
  await vi.waitFor(async () => expect(await tapOn(300)).toBe(true))
  for (const x of places) expect(await tapOn(x)).toBe(true)
  await clock.advance(400)
  expect(await tapOn(300)).toBe(false)
})

test('a celebration whose figures never come to an end leads on all the same', async () => {
  vi.spyOn(VxSkeleton.prototype, 'addStopEvent').mockReturnValue()
  views.SignReward = SignReward
  server()
  const page = await open(2, 1)
  await clock.advance(17_000)
  await comes(() => isOpen(PAGE_CONFIG.SIGN_REWARD), true)
  await clock.advance(500)
  tap(pageOf(SignReward))
  await clock.advance(1000)
  tap(page.boxReward.getChildAt(1))
  expect(isOpen(PAGE_CONFIG.SIGN_REWARD)).toBe(true)
})

test('a map below another page opens no celebration over it', async () => {
  const page = await won()
  await mantle.openUI(PAGE_CONFIG.COURSE_LIST)
  const { iconStatus } = page.boxReward.getChildAt<SignMapRewardItem>(1)
  // Waiting for the stamp first keeps the next check from passing merely because it came too
  // early.
  await comes(() => iconStatus.visible, true)
  expect(isOpen(PAGE_CONFIG.SIGN_REWARD)).toBe(false)
})

test('after a missed day the walker goes all the way to today', async () => {
  const asked = server()
  const page = await open(3, 1)
  await clock.advance(7000)
  expect([page.unit.x, page.unit.y, asked()]).toEqual([1182, 316, [PROTO.SING_SING, PROTO.SING_AWARD]])
})

test('after a restart the map first asks which days are signed', async () => {
  const asked = server({ [PROTO.SING_LISTCONFIG]: daysOf(1, 2) })
  await login(2, 1)
  // The config is copied, so the shared `PAGE_CONFIG.SIGN` keeps its own pass type. The stored
  // data has day 1 only, so a `lastLoc` of 2 must come from the server's list.
  const page = await show(Sign, { ...PAGE_CONFIG.SIGN, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
  await comes(() => page.lastLoc, 2)
  await clock.advance(3000)
  expect([page._btn_close.visible, asked()]).toEqual([true, []])
})

const pressed = () => MySign.openPage(PAGE_CONFIG.HOME_PAGE)
const queued = () => AutoOpenPage.judgeOpen(3, { order: 3, ran_1: null, ran_2: null, ran_3: PAGE_CONFIG.SIGN })
const days: string[] = [PROTO.SING_TIME, PROTO.SING_LISTCONFIG]
test.each([
  ['the same day', 0, pressed, []],
  ['the next morning', DAY, pressed, days],
  ['by itself the next morning', DAY, queued, days],
])('%s the map of today opens', async (_, later, open, expected) => {
  await MySign.setSignDate()
  // The spy still calls the real clock while its argument is computed; from then on `Date.now`
  // stands still at that moment plus `later`.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + later)
  const asked = serverSays()
  const phone = phoneSays()
  views.Sign = Sign
  await open()
  await comes(() => pageOf(Sign).signData.length, 7)
  // the cover over the change of pages goes
  expect(phone.mock.calls.map(([action]) => action)).toContain('action_page_prepared')
  expect(asked.mock.calls.map(([path]) => path).filter((path) => days.includes(path))).toEqual(expected)
})

test('days that did not come at the login come with a tap', async () => {
  const state = { signData: undefined, signCurDay: undefined, signShine: undefined }
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, state)
  serverSays({ [PROTO.SING_TIME]: new Error() })
  const page = await show(Sign, PAGE_CONFIG.SIGN)
  await clock.advance(100)
  expect(page.signData).toEqual([])
  serverSays({ [PROTO.SING_TIME]: '2024-03-05 10:00:00' })
  tap(page.boxAgain)
  await vi.waitFor(() => expect(page.signData).toHaveLength(7))
})

test('a child who is sent to the main page right after the claim does not see the same walk again', async () => {
  const register = '2024-03-04 10:00:00'
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, { createTime: register })
  // The first list is the one before the claim, and each later one has day 2 signed as well. The
  // two requests of the claim are then expected once over both openings of the map.
  const days = vi.fn().mockReturnValueOnce(daysOf(1)).mockReturnValue(daysOf(1, 2))
  const asked = server({ [PROTO.SING_TIME]: '2024-03-05 10:00:00', [PROTO.SING_LISTCONFIG]: days })
  await MySign.setSignDate()
  views.Sign = Sign
  await pressed()
  await clock.advance(6000)
  await mantle.closeAllUI()
  await clock.advance(1000)
  await pressed()
  await comes(() => pageOf(Sign).lastLoc, 2)
  await clock.advance(6000)
  expect(asked()).toEqual([PROTO.SING_SING, PROTO.SING_AWARD])
})

const refusal = (message: string) => new mantle.CSDKError('', undefined, { code: 500, message })
// `words` are the arguments of the `tips` calls: one message for an empty answer or a refusal, and
// none when the error carries `NETWORK_TEXT`.
test.each([
  ['an empty answer', null, [['领取奖励失败']]],
  ['a refusal', refusal('no'), [['接口请求失败，无法领取奖励']]],
  ['a lost connection, which the framework tells', refusal(NETWORK_TEXT), []],
])('after %s instead of a reward the child can leave, and the walker stays', async (_, award, words) => {
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, { createTime: '2024-03-05 10:00:00' })
  // today is still to be signed when the days come anew
  const days = { [PROTO.SING_TIME]: '2024-03-05 10:00:00', [PROTO.SING_LISTCONFIG]: daysOf() }
  const asked = server({ [PROTO.SING_AWARD]: award, ...days })
  const page = await open(1)
  await clock.advance(8000)
  expect([tips.mock.calls, asked()]).toEqual([words, [PROTO.SING_SING, PROTO.SING_AWARD]])
  expect([page._btn_close.visible, page.boxReward.visible, page._panel.mouseEnabled]).toEqual([true, true, true])
  expect(page._box_targets.getChildAt(0).getChildAt(1).alpha).toBe(1)
  tap(page._btn_close)
  await comes(() => isOpen(PAGE_CONFIG.SIGN), false)
})

test('a reward whose answer was lost on its way is shown as given', async () => {
  // The claim is refused, but the list that follows has day 1 signed, and the list decides: the
  // target fades and the stamp appears.
  server({ [PROTO.SING_AWARD]: refusal('no'), [PROTO.SING_LISTCONFIG]: daysOf(1) })
  const page = await open(1)
  await clock.advance(5000)
  await expect.poll(() => page._box_targets.getChildAt(0).getChildAt(1).alpha).toBe(0)
  expect((page.boxReward.getChildAt(0) as SignMapRewardItem).iconStatus.skin).toContain('img_sign.png')
})

// Today is 8, so day 1 is over in both rows. The coins have no button either way; the book's
// button appears only if the day was signed.
test.each([
  ['missed', [], [false, false]],
  ['signed', [1], [false, true]],
])('the rewards of a day that was %s', async (_, signed, buttons) => {
  views.SignReward = SignReward
  const map = await open(8, ...signed)
  tap(map.boxReward.getChildAt(0))
  await opened('SignReward')
  const cells = pageOf(SignReward)._list_reward.cells as unknown as SignRewardItem[]
  expect(cells.map(({ _label }) => _label.text)).toEqual(['金币*10', '小鸭子'])
  expect(cells.map(({ _btn }) => _btn.visible)).toEqual(buttons)
})

const popup = async () => {
  // The index counts days from 1: the story test stores three entries and opens the last of them
  // with 3. The 600 ms afterwards matter to the closing test, since a popup just shown does not
  // close on a tap.
  const page = await show(SignReward, PAGE_CONFIG.SIGN_REWARD, { index: 3, AUTO: true })
  await clock.advance(600)
  return page
}

test('a tap closes the rewards and refreshes the map; the way to the book does not', async () => {
  const heard = vi.fn()
  Brio.eventBus.on('sign_refrash', null, heard)
  await open(3, 3)
  await popup()
  tapAt(100, stage.height - 40)
  await clock.advance(100)
  expect([isOpen(PAGE_CONFIG.SIGN_REWARD), heard.mock.calls.length]).toEqual([false, 1])

  await clock.advance(1000)
  const again = await popup()
  tap((again._list_reward.cells[1] as unknown as SignRewardItem)._btn)
  await opened('PictureBookHome')
  expect([isOpen(PAGE_CONFIG.SIGN), heard.mock.calls.length]).toEqual([false, 1])
  Brio.eventBus.off('sign_refrash', null, heard)
})

test('a finger that lay on the map as the rewards came does not close them', async () => {
  await open(3, 3)
  // The press begins on the map and is released over the popup 600 ms later; a release without a
  // press of its own must not close it.
  finger('down', 100, 700)
  await popup()
  finger('up', 100, 700)
  await clock.advance(100)
  expect(isOpen(PAGE_CONFIG.SIGN_REWARD)).toBe(true)
})

test('a story among the rewards leads to the stories', async () => {
  const story = { ...coins, ...book, secondAwardType: 2, ifAward: true }
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, { signData: [story, story, story] })
  const { _list_reward } = await popup()
  tap((_list_reward.cells[1] as unknown as SignRewardItem)._btn)
  await opened('SleepStoryHome')
})
