/*
 * Drives the user centre and its avatar popup against a scripted server and phone, on a clock the
 * tests advance by hand. Before each test the stored records are set to a child whose avatar may
 * be changed; open then shows the page with replies a test can override. Many tests change the
 * shared records afterwards, which stands for a server that has moved on since the page loaded.
 * The rest hold answers back or let them fail, to check that late, lost or doubled ones do no
 * harm.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import {
  AutoOpenPage,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  isOpen,
  PAGE_CONFIG,
  PROTO,
  viewOf,
} from '../../../core'
import { built, phoneSays, type Replies, serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, tips, told, underCover } from '../../../core/pageFixture'
import { clock, type Node } from '../../../engine'
import { middle, tap, tapOn } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { AlertView } from '../../common/AlertView'
import { Me } from './Me'
import { MeHomeModifyFace } from './MeHomeModifyFace'

const centre = GlobalDataCenter.instance
const { TYPE_LOGIN_DATA, TYPE_USER_DATA, TYPE_USER_SETTING } = E_TYPE_DATA

/**
 * A rate of 0.5 gives the caption "24/48". Abilities may carry their rate as a number or as a
 * string, as the server's may.
 */
const rates = (studyScheduleRate: number, ...list: [id: number, rate: number | string][]) => ({
  studyScheduleRate,
  studySchedule: `${studyScheduleRate * 48}/48`,
  studyCoreTargetRateInfoList: list.map(([id, studyCoreTargetRate]) => ({ id, studyCoreTargetRate })),
})
const home = {
  nickName: '乐乐',
  subscriptionInfo: '已订阅',
  reviewSummary: '很棒',
  studyTimeLong: '36天',
  studyScheduleCoreTargetRateInfo: rates(0.5, [0, 1], [2, '0.5'], [1, 1]),
  levelBaseInfoVoList: ['S1', 'S2', 'S3'].map((levelName, i) => ({ levelName, eduCateSid: i + 1 })),
}
/**
 * These two objects are both the stored state at the start and the server's replies, so a test
 * that changes them after open changes what the next request brings.
 */
const user: Record<string, unknown> = {}
const settings: Record<string, unknown> = {}

let page: Me
const open = async (more: Replies = {}) => {
  // Replies passed by a test come last and so replace the defaults for the same path.
  const asked = serverSays({
    [PROTO.ME_HOME]: home,
    [`${PROTO.ME_USER_INFO}7`]: user,
    [PROTO.ME_SETTINGS_GET_APP_STATE]: settings,
    [PROTO.ME_SETTINGS_UPDATE_APP_STATE]: null,
    ...more,
  })
  page = await show(Me, PAGE_CONFIG.ME, {})
  // Longer than the 400 ms in which the friend and the content slide in, so taps meet a page at
  // rest.
  await clock.advance(500)
  return asked
}

beforeEach(async () => {
  await prepare()
  Object.assign(views, { AlertView, MeHomeModifyFace })
  // Sets back the fields that tests change, because the objects outlive a single test.
  Object.assign(user, { userName: '乐乐', userAvatarUrl: '', userAvatarStatus: 1 })
  Object.assign(settings, { ifNotify: false, uploadAvatarTimes: 0 })
  await centre.setData(TYPE_LOGIN_DATA, { userId: 7 })
  await centre.setData(TYPE_USER_DATA, user)
  await centre.setData(TYPE_USER_SETTING, settings)
})

test.each([
  ['_img_subscribe', 'MALL_HOME', true],
  ['_bt_notice', 'ME_HOME_NOTICE_VIEW', true],
  ['_bt_back', 'ME', false],
] as const)('after a tap on %s, %s is open: %s', async (button, key, expected) => {
  await open()
  await tapSoon(() => page[button])
  await comes(() => isOpen(PAGE_CONFIG[key]), expected)
})

test('a page that is to open by itself opens when the parent goes back', async () => {
  await open()
  // The page must wait until this one has closed: goBack asks for it only after closePage has
  // settled.
  AutoOpenPage.setPage(PAGE_CONFIG.SIGN, 3)
  await tapSoon(() => page._bt_back)
  await opened('Sign')
})

test('a finger that taps on at "back" leaves the page below alone', async () => {
  await mantle.openUI(PAGE_CONFIG.HOME_PAGE)
  const below = vi.fn()
  // Counts clicks that fall through to the page below once the user centre has gone.
  viewOf<Node>(PAGE_CONFIG.HOME_PAGE)!.on!('click', null, below)
  await open()
  await clock.advance(1000)
  await tapOn(middle(page._bt_back))
  expect([isOpen(PAGE_CONFIG.ME), below.mock.calls.length]).toEqual([false, 0])
})

test('the greeting ends with the visit, and is not heard twice at once in the next', async () => {
  const [begun, ended] = [vi.spyOn(mantle, 'playSound'), vi.spyOn(mantle, 'stopSound')]
  await open()
  tap(page._bt_back)
  await comes(() => isOpen(PAGE_CONFIG.ME), false)
  // One stop, with the very arguments of the first sound played: the greeting alone is ended, and
  // once.
  expect(ended.mock.calls).toEqual([begun.mock.calls[0]])
})

/**
 * Rounded to a tenth, so that fractions of a pixel don't decide a test. The expected heights
 * follow 9 + 81 × rate: 90 for 1, 49.5 for 0.5 and 9 for 0.
 */
const spoke = (name: string) => Math.round(page._box_point.getChildByName(name)!.height * 10) / 10

test('the first level shows at once, another one when it is chosen', async () => {
  const later: Record<number, (value: unknown) => void> = {}
  // Keeps the resolver of each level's request, so the test can choose the order in which the
  // answers arrive.
  const wait = (level: number) => () => new Promise((resolve) => Object.assign(later, { [level]: resolve }))
  await open({ [PROTO.ME_USER_RADAR_DATA + 2]: wait(2), [PROTO.ME_USER_RADAR_DATA + 3]: wait(3) })
  // The progress bar is half full at 112, so its ground is 224 wide; a rate of 0.25 gives 56
  // further down.
  expect([page._label_step.text, page._img_progress.width, page._lab_course_left.text]).toEqual(['S1', 112, '24/48'])
  expect([spoke('_0'), spoke('_2'), spoke('_10')]).toEqual([90, 49.5, 9])

  const rows = page._box_stepList.getChildAt(1).children
  tap(page._box_combo)
  // The list unfolds in 100 ms.
  await clock.advance(150)
  expect(page._box_stepList.scaleY).toBe(1)
  // Two levels are chosen in a row, so both requests are under way and S3 is the one that counts.
  for (const row of [rows[1]!, rows[2]!]) tap(row)
  later[3]!(rates(0.25, [0, '0']))
  // the answer for the level left meanwhile comes last
  later[2]!(rates(1, [0, 1]))
  await clock.advance(50)
  // Had the late answer for S2 been drawn, the bar would be 224 wide and the first spoke 90 high.
  // The spoke "_2" keeps its height because the answer for S3 doesn't list it.
  expect([page._label_step.text, page._img_progress.width, spoke('_0'), spoke('_2')]).toEqual(['S3', 56, 9, 49.5])
})

test('a subscription from the shop above shows at once, and the chosen level stays', async () => {
  await open({ [PROTO.ME_USER_RADAR_DATA + 2]: rates(0.25) })
  tap(page._box_combo)
  await clock.advance(150)
  tap(page._box_stepList.getChildAt(1).children[1]!)
  await clock.advance(50)
  const atFirst = underCover().length
  // The new home data still carries the first level's rate of 0.5. Drawing it would widen the bar
  // from 56 to 112 under the name S2.
  serverSays({ [PROTO.ME_HOME]: { ...home, subscriptionInfo: '已订阅：一年' } })
  Brio.eventBus.event(EVENT_NAME.FRESH_COURSELIST)
  await comes(() => page._lab_dingyue.text, '已订阅：一年')
  // An unchanged count under the cover shows that the renewal was asked for without one.
  expect([page._label_step.text, page._img_progress.width, underCover().length]).toEqual(['S2', 56, atFirst])
})

test('when the abilities of a level failed to load, a tap asks for them again', async () => {
  await open({ [PROTO.ME_USER_RADAR_DATA + 2]: new Error() })
  tap(page._box_combo)
  await clock.advance(150)
  tap(page._box_stepList.getChildAt(1).children[1]!)
  await told('请求思维数据失败')
  // The abilities of the level before must not stay in view under the new name.
  expect(page._box_point.visible).toBe(false)
  serverSays({ [PROTO.ME_USER_RADAR_DATA + 2]: rates(0.25, [0, '0']) })
  tap(page._img_radar)
  await clock.advance(50)
  expect([page._label_step.text, page._box_point.visible, spoke('_0')]).toEqual(['S2', true, 9])
})

// Waiting is tested before the limit, so two uploads with status 0 give the waiting text. With no
// uploads, status 0 doesn't block, as there is no picture to wait for; neither does a missing
// status.
test.each([
  [2, 1, '您的上传次数用完了，请明年再来更新宝宝头像哟。'],
  [3, 2, '您的上传次数用完了，请明年再来更新宝宝头像哟。'],
  [2, 0, '请等待上一次的审核结果。'],
  [1, 0, '请等待上一次的审核结果。'],
  [0, 0, null],
  [1, 2, null],
  [1, undefined, null],
  [1, null, null],
])('an avatar after %i uploads, with status %i', async (uploadAvatarTimes, userAvatarStatus, refusal) => {
  await open()
  // Changed only after the page has loaded, so the refusal can come only from the fresh request
  // that the tap makes.
  Object.assign(settings, { uploadAvatarTimes })
  Object.assign(user, { userAvatarStatus })
  tap(page._img_user)
  if (refusal) await comes(() => pageOf(AlertView)._label_desc.text, refusal)
  else await opened('MeHomeModifyFace')
})

test.each([
  [1, '仅剩1次机会'],
  [2, '用完了'],
])('a refused avatar is told once, after %i uploads', async (uploadAvatarTimes, text) => {
  // Only the stored record says "refused"; the server's reply still has status 1. The notice is
  // decided from what is stored when the page opens, before that reply is in.
  await centre.setData(TYPE_USER_DATA, { userAvatarStatus: 2 })
  await centre.setData(TYPE_USER_SETTING, { ifNotify: true, uploadAvatarTimes })
  const asked = await open()
  await tapSoon(() => pageOf(AlertView)._bt_left)
  expect(pageOf(AlertView)._label_desc.text).toContain(text)
  // Confirming the notice clears the flag on the server too, which keeps it from being told again
  // at the next visit.
  await comes(() => asked.mock.lastCall, [PROTO.ME_SETTINGS_UPDATE_APP_STATE, { ifNotify: false }])
  expect(centre.getData(TYPE_USER_SETTING, 'ifNotify')).toBe(false)
})

test('before the teacher’s first comment the card tells how to get one', async () => {
  await open({ [PROTO.ME_HOME]: { ...home, reviewSummary: null } })
  expect(page._lab_eva.text).toContain('会得到老师的点评')
})

test('without the home data the page still works, and says so', async () => {
  // A reply without data is handled like a failed request, while the buttons along the edge go on
  // working.
  await open({ [PROTO.ME_HOME]: null })
  await told('请求年级数据失败')
  phoneSays({ customer: { code: 2 } })
  tap(page._bt_service)
  await told('打开客服失败')
  tap(page._bt_settings)
  await opened('MySettingsHome')
  await clock.advance(400)
  expect(page._box_role.x).toBe(-230)
})

test('the friend comes back when no page has opened', async () => {
  // The friend leaves before the page is asked for, so a failed opening has to bring it back.
  await open()
  vi.spyOn(mantle, 'openUI').mockRejectedValue(new Error('no file'))
  vi.spyOn(console, 'error').mockReturnValue()
  tap(page._bt_settings)
  await clock.advance(500)
  expect(page._box_role.x).toBe(page._role_show_x)
})

/**
 * The avatar's address is the two parts joined: "common/image/img_star.png".
 */
const signature = { ossDomain: 'common/', path: 'image/img_star.png', id: 5 }
/**
 * Null is an answer without data. It still counts as success, since the popup looks at the whole
 * reply and not at its content.
 */
const upload: Replies = {
  [PROTO.GET_SIGN]: signature,
  [PROTO.NOTIFY]: null,
  [PROTO.ME_HOME_AVATAR]: null,
}
const pick = async (more: Replies = {}) => {
  phoneSays({
    image: { code: 1, path: '/photos/a.b.png' },
    upload: { returnCode: 0, param: { id: 5, status: 1 } },
    ...more,
  })
  tap(page._img_user)
  await tapSoon(() => pageOf(MeHomeModifyFace)._bt_pick)
  return pageOf(MeHomeModifyFace)
}

test('a new picture becomes the avatar, once for two taps', async () => {
  const asked = await open(upload)
  const popup = await pick()
  // The second tap falls within the two seconds a phone may take to open its album, or into the
  // storing itself, and is dropped.
  tap(popup._bt_pick)
  await told('修改头像成功')
  expect(asked).toHaveBeenCalledWith(PROTO.GET_SIGN, expect.objectContaining({ name: 'a.b.png', ext: '.png' }))
  expect(asked.mock.calls.filter(([path]) => path === PROTO.ME_HOME_AVATAR)).toHaveLength(1)
  expect(page._img_user.skin).toBe('common/image/img_star.png')
  expect(popup.destroyed || popup.deaf).toBe(true)
})

test('an album that is put away without a word can be opened again', async () => {
  await open(upload)
  const popup = await pick({ image: () => new Promise(() => {}) })
  // The guard lets a tap pass once exactly 2000 ms have gone by since the album was asked for.
  await clock.advance(2000)
  phoneSays({ image: { code: 1, path: '/photos/a.b.png' } })
  tap(popup._bt_pick)
  await told('修改头像成功')
})

test('a slow phone, asked twice for its album: the first picture that is chosen counts, and the other answer is ignored', async () => {
  await open(upload)
  const albums: ((choice: object) => void)[] = []
  const popup = await pick({ image: () => new Promise((choose) => albums.push(choose)) })
  await clock.advance(2000)
  tap(popup._bt_pick)
  await clock.advance(1500)
  albums[0]!({ code: 1, path: '/photos/a.b.png' })
  await told('修改头像成功')
  // A code other than 1 would normally bring a tip about the failed choice. None may follow here,
  // as the first picture has already settled the matter.
  albums[1]!({ code: 0 })
  await clock.advance(2000)
  expect(tips.mock.calls).toEqual([['修改头像成功']])
})

test('an upload that the phone never answers fails after a minute', async () => {
  await open(upload)
  await pick({ upload: () => new Promise(() => {}) })
  // Gives the signature time to arrive, so that the minute that follows is spent on the phone's
  // upload.
  await clock.advance(100)
  await clock.advance(60_000)
  await told('上传头像失败')
})

test.each([
  [PROTO.GET_SIGN, '上传头像失败', new Error()],
  [PROTO.NOTIFY, '上传头像失败', new Error()],
  [PROTO.ME_HOME_AVATAR, '修改头像失败太大', new mantle.CSDKError('', undefined, { code: 800, message: '太大' })],
])('the popup stays when %s fails', async (path, tip, error) => {
  await open({ ...upload, [path]: error })
  const popup = await pick()
  await told(tip)
  expect(tips.mock.calls.flat()).not.toContain('修改头像成功')
  // The close button can still be tapped, which proves that the popup is there for another try.
  await tapSoon(() => popup._bt_close)
  expect(built).not.toContain('AlertView')
})

test('an avatar whose answer got lost costs no second chance of the year', async () => {
  // The server counts the picture but its answer is lost: the records change although the request
  // fails.
  const setAvatar = () => {
    Object.assign(user, { userAvatarStatus: 0 })
    Object.assign(settings, { uploadAvatarTimes: 1 })
    return new Error()
  }
  await open({ ...upload, [PROTO.ME_HOME_AVATAR]: setAvatar })
  await pick()
  await told('修改头像失败')
  // Unlike a clear refusal, a lost answer closes the popup, so the way back leads through a fresh
  // look at the records.
  await comes(() => isOpen(PAGE_CONFIG.ME_HOME_MODIFY_FACE), false)
  await tapSoon(() => page._img_user)
  await comes(() => pageOf(AlertView)._label_desc.text, '请等待上一次的审核结果。')
})

test('after a change of name the page above can be used at once; a tap on the avatar waits for the server', async () => {
  const asked = await open()
  // Home data, user and settings: three requests at the start. A changed profile repeats the last
  // two, which makes five.
  await comes(() => asked.mock.calls.length, 3)
  const atFirst = underCover().length
  Brio.eventBus.event(EVENT_NAME.FREHS_ME_HOME)
  await comes(() => asked.mock.calls.length, 5)
  expect(underCover().length).toBe(atFirst)
  tap(page._img_user)
  await opened('MeHomeModifyFace')
  // The tap must be decided on fresh records, so both requests run under the cover this time.
  expect(underCover().slice(atFirst)).toEqual([`${PROTO.ME_USER_INFO}7`, PROTO.ME_SETTINGS_GET_APP_STATE])
})

test('a slow answer from before a change of the profile doesn’t bring back what was there', async () => {
  await open()
  let come!: (user: object) => void
  const slow = new Promise((resolve) => (come = resolve))
  // The first request gets the slow answer, and those after it fail.
  serverSays({ [`${PROTO.ME_USER_INFO}7`]: vi.fn(() => new Error()).mockReturnValueOnce(slow as never) })
  Brio.eventBus.event(EVENT_NAME.FREHS_ME_HOME)
  await centre.setData(TYPE_USER_DATA, { userName: '王乐乐' })
  Brio.eventBus.event(EVENT_NAME.FREHS_ME_HOME)
  // The old name arrives after the second request has gone out, so it must be dropped even though
  // that one brings nothing newer.
  come(user)
  await told('请求用户信息失败')
  expect(centre.getData(TYPE_USER_DATA, 'userName')).toBe('王乐乐')
})
