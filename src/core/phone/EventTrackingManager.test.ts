/*
 * Records what EventTrackingManager hands to the shell while an action runs, and compares type,
 * names and order. Logging in gives a fixed series of events that depends on the way of logging in
 * and on whether the user is new. Lessons, stories and books open a track with `startCourseTrack`
 * and then report under the same module and submodule.
 */
import { expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { EventTrackingManager } from './EventTrackingManager'

/** What the shell is told meanwhile: the type of each event, or its action. */
function sent(act: () => void): unknown[] {
  // Nothing reaches the shell meanwhile. An `eventTrack` call is kept as its data alone, any other
  // as a pair of action and data.
  const call = vi.spyOn(Brio, 'callNative').mockImplementation(() => {})
  act()
  const messages = call.mock.calls.map(([action, data]) => (action === 'eventTrack' ? data : [action, data]))
  call.mockRestore()
  return messages
}

const login = { module: '转化', subModule: '登录注册' }
const user = { userId: 7, createTime: '2021-03-05 09:07:00' }
/**
 * `regTime` is the creation time read as local time, in milliseconds and as a string. Months count
 * from zero, so the 2 is March.
 */
const info = {
  type: 'userInfo',
  userId: 7,
  regTimeStr: user.createTime,
  regTime: String(new Date(2021, 2, 5, 9, 7).getTime()),
}

test.each([
  [1, '手机号', 'phone', '手机验证码登陆成功'],
  [6, 'wechat', 'wechat', '微信登录成功'],
  [7, '游客', '游客', '游客模式登陆成功'],
])('a new user who logs in by way %i', (loginType, registered, started, event) => {
  expect(sent(() => EventTrackingManager.tokenLoginSuccess({ ...user, loginType, isNewUser: true }))).toEqual([
    { type: 'register', userId: 7, method: registered },
    info,
    { type: 'startApp', userId: 7, method: started },
    { type: 'reportBehavior', ...login, event },
    { type: 'reportDevice', ...login, event },
  ])
})

test('a user who returns does not register again; an unknown way of logging in is not reported', () => {
  // With `register` left out, the user info moves up to the first place.
  expect(sent(() => EventTrackingManager.tokenLoginSuccess({ ...user, loginType: 7 }))[0]).toEqual(info)
  expect(sent(() => EventTrackingManager.tokenLoginSuccess({ ...user, loginType: 2 }))).toEqual([])
})

test('the challenge keeps its names while the script UI is away', () => {
  // The card names no category, so 未分类 takes its place, followed by the id 3, the lesson's name
  // and the fixed ending.
  const card = { lessonType: 5, lessonLevel: '体系课_S1', eduCnId: 3, lessonName: '分类' }
  const track = { module: '体系课_S1', subModule: '未分类_3_分类_智勇挑战' }
  EventTrackingManager.clickZhiYongTiaoZhanStart(card)
  // With the field emptied, the names for the next report have to come from somewhere else than
  // memory.
  EventTrackingManager.zhiYongTiaoZhanModule = null
  expect(sent(() => EventTrackingManager.clickZhiYongTiaoZhan_jiChuLianXi())).toEqual([
    ['startCourseTrack', track],
    { type: 'reportBehavior', ...track, event: '智勇挑战点击基础练习' },
  ])
})

test('the challenge starts without room in the storage', () => {
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError')
  })
  // Differs from the card of the test before, so names left over from there would not pass.
  const card = { lessonLevel: 'S2', eduCnId: 4, lessonName: '排序' }
  const track = { module: 'S2', subModule: '未分类_4_排序_智勇挑战' }
  expect(sent(() => EventTrackingManager.clickZhiYongTiaoZhanStart(card))[0]).toEqual(['startCourseTrack', track])
  // Nothing could be stored, so this report has to rely on what is still in memory.
  expect(sent(() => EventTrackingManager.clickZhiYongTiaoZhan_jiChuLianXi())[0]).toEqual(['startCourseTrack', track])
  full.mockRestore()
})

test('a story ends its track at once, a book does not', () => {
  const content = { subCategoryName: '动物', id: 4, name: '小熊' }
  const events = (act: () => void) =>
    sent(act).map((it) => (Array.isArray(it) ? it[0] : (it as { event: string }).event))
  expect(events(() => EventTrackingManager.startSleepStory(content))).toEqual([
    'startCourseTrack',
    '课程开始',
    'clearCourseTrack',
  ])
  expect(events(() => EventTrackingManager.startPictureBook(content))).toEqual(['startCourseTrack', '课程开始'])
})
