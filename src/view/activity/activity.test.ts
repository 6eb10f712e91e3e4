/*
 * Drives the campaign page and its popups by taps, with a simulated server and an engine clock
 * that the tests advance. Many tests store a record made by campaign() and show the page through
 * open(); others go through Activity.enterActivity, so that the record arrives as an answer. The
 * overnight tests share openOvernight and move Date.now apart from the engine clock. Popups that a
 * test opens from the page are put into views first, and serverSays sets an answer before the tap
 * or clock step that asks for it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import {
  Activity,
  type ActivityRecord,
  AutoOpenPage,
  E_TYPE_DATA,
  GlobalDataCenter,
  isOpen,
  PAGE_CONFIG,
  PROTO,
} from '../../core'
import { serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, tips, told, underCover } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap } from '../../engine/display/testing'
import { mantle, NETWORK_TEXT, type ParamReqOpenUI } from '../../framework'
import { ActivityHome } from './ActivityHome'
import { ActivityReward } from './ActivityReward'
import { ActivityRules } from './ActivityRules'
import { SuperReward } from './SuperReward'

const entry = () => PAGE_CONFIG.ACTIVITY_HOME

beforeEach(prepare)

/**
 * Type 6 makes rewardPicture choose the coin picture, and rewardWords turns this into 金币×10.
 */
const coins = { rewardType: 6, rewardMaterialName: '金币', rewardCount: 10, rewardMaterialImage: '' }
const finished = { finishStatus: 1, ifAchieveRewards: true }
/**
 * Claims of the chest carry the id 100. Its two rewards tell its list from that of a day, which
 * has one.
 */
const chest = { id: 100, taskRewardList: [coins, coins] }

/** Five days with a task of each kind; today is the second. */
const campaign = (more: Partial<ActivityRecord> = {}, ...tasks: object[]): Partial<ActivityRecord> => ({
  activityName: '小达人',
  activityBeginTime: '2026-05-01 00:00:00',
  activityEndTime: '2026-05-09 23:59:59',
  days: 2,
  overdue: false,
  ifSuperReward: false,
  ifSendSuperReward: false,
  taskList: [1, 2, 3, 4, 5].map((day, i) => ({
    days: day,
    taskType: day,
    userRewardId: day,
    finishStatus: 0,
    taskRewardList: [coins],
    ...tasks[i],
  })),
  rewardList: [chest],
  ...more,
})

async function open(record: Partial<ActivityRecord>, data?: object): Promise<ActivityHome> {
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_ACTIVITY_DATA, record)
  // The record reaches the page through the shared store, not as an argument, so it has to be
  // stored first. The config entry is copied so that the data of one test does not stay on it.
  const page = await show(ActivityHome, { ...entry(), data } as ParamReqOpenUI)
  await clock.advance(500)
  return page
}

// The states are, in order: start button, reward button and red point visible, the label of the
// reward button, and the stamp on the first reward. The label is compared even where the button is
// hidden.
test.each([
  ['today, to do', {}, [true, false, false, '领取', false]],
  ['today, done', finished, [false, true, true, '领取', false]],
  ['today, fetched', { ...finished, ifSendRewards: true }, [false, false, false, '已领取', true]],
])('%s', async (_, task, state) => {
  // The first argument changes the campaign and the following ones the tasks in order, so this
  // task lands on day 2, which is today.
  const page = await open(campaign({}, {}, task))
  expect([page.lab_title.text, page.lab_time.text]).toEqual(['小达人', '活动时间：5.1-5.9'])
  const { btn_course, btn_reward, img_red_point, list_reward } = page
  const stamp = list_reward.getCell(0)!.img_hasSend
  expect([btn_course.visible, btn_reward.visible, img_red_point.visible, btn_reward.label, stamp.visible]).toEqual(
    state,
  )
})

test('the child can look at a later day and hear the sprite tell of its task, but not start it', async () => {
  const page = await open(campaign())
  // The spy comes after the opening, so a sound played by the opening itself is not counted. The
  // two taps on the row must leave exactly one call.
  const talks = vi.spyOn(mantle, 'playSound')
  const row = page.list_btns.getCell(2)!
  tap(row)
  await clock.advance(100)
  expect([page.selDay, page.lab_taskContent.text]).toEqual([3, '完成一节绘本阅读，领取培养道具来帮我成长吧！'])
  // A later day swaps the usual start button for a second one, so the task can be seen but not
  // started.
  expect([page.btn_course.visible, page.btn_course_.visible]).toEqual([false, true])
  tap(row)
  expect(talks.mock.calls).toEqual([['pages/activity/animation/sound_review_004.mp3']])
})

test.each([
  ['to do', {}, 'review_003'],
  ['done, and its rewards wait', finished, 'review_001'],
])('opened by itself, the page tells of today’s task: %s', async (_, task, talk) => {
  // Here the spy has to be in place before the page opens, since the opening itself makes the
  // sprite talk.
  const talks = vi.spyOn(mantle, 'playSound')
  await open(campaign({}, {}, task), { autoOpen: true })
  await comes(() => talks.mock.calls, [[`pages/activity/animation/sound_${talk}.mp3`]])
})

test('a button leads to the later days, and from the last ones back to the first', async () => {
  const page = await open(campaign())
  const row = (day: number) => page.list_btns.getCell(day - 1)!
  for (const day of [5, 1]) {
    // The row is out of reach at first, and tapping it throws. Only btn_more brings it into view:
    // on the first round day 5, on the second day 1 again, with the same button.
    expect(() => tap(row(day))).toThrow()
    tap(page.btn_more)
    await tapSoon(() => row(day))
    await comes(() => page.selDay, day)
  }
})

test('after its last day the campaign offers nothing more', async () => {
  // Day 6 lies past the five tasks, and the selection falls back to day 1. That task is finished
  // and the chest is earned, yet neither can be fetched once the campaign is overdue.
  const page = await open(campaign({ days: 6, overdue: true, ifSuperReward: true }, finished))
  const { selDay, btn_course, btn_reward, img_super_reward } = page
  expect([selDay, btn_course.visible, btn_reward.visible, img_super_reward.disabled]).toEqual([1, false, false, true])
})

test.each([
  [1, 'CourseList', undefined],
  [2, 'ReviewCourse', { data: [{ id: 1 }, { id: 2 }] }],
  [3, 'PictureBookHome', undefined],
  [4, 'SleepStoryHome', undefined],
  [5, 'WrongBookHome', { data: [{ wrongQuestionNumber: 1 }], from: { page: 'HomePage' } }],
])('task %i leads to its page', async (taskType, target, params) => {
  const page = await open(campaign({}, {}, { taskType }), { from: PAGE_CONFIG.HOME_PAGE })
  // Three courses come back, but the review page must get the first two. toMatchObject also
  // compares the length of arrays, so a third one would fail.
  serverSays({
    [PROTO.REVIEW_COURSE_WRONG]: [{ id: 1 }, { id: 2 }, { id: 3 }],
    [PROTO.WRONG_HOME]: [{ wrongQuestionNumber: 1 }],
  })
  tap(page.btn_course)
  await opened(target)
  expect(isOpen(entry())).toBe(false)
  // Pages are looked up by their page name, as the keys of the config are spelled differently.
  // Rows without params check only that the page opens.
  if (params) expect(Object.values(PAGE_CONFIG).find((it) => it.page === target)!.params).toMatchObject(params)
})

test('a child without a mistake is told why the task leads nowhere', async () => {
  const page = await open(campaign({}, {}, { taskType: 5 }))
  // The record is there, but its count is 0 instead of the 1 used in the table above, and the same
  // tap ends in a message.
  serverSays({ [PROTO.WRONG_HOME]: [{ wrongQuestionNumber: 0 }] })
  tap(page.btn_course)
  await told('您还没有错题')
})

const [earned, sent] = [{ ifAchieveRewards: true }, { ifAchieveRewards: true, ifSendRewards: true }]
// Each row gives the flags of the campaign, those of the chest, and what is shown: tip, label,
// whether the button is disabled, and the claims sent. Only the earned chest sends one.
test.each([
  ['locked', {}, {}, ['完成三天任务后才能开启奖励哦！', '立即领取', true, []]],
  ['earned', { ifSuperReward: true }, earned, ['恭喜您获得以下奖励！', '立即领取', false, [{ ids: [100] }]]],
  ['fetched', { ifSuperReward: true, ifSendSuperReward: true }, sent, ['恭喜您获得以下奖励！', '已领取', true, []]],
])('the chest is %s', async (_, state, reward, shown) => {
  views.SuperReward = SuperReward
  const page = await open(campaign({ ...state, rewardList: [{ ...chest, ...reward }] }))
  // Runs as the server's side of the claim, so the check falls between request and answer. The
  // locked and fetched rows send no claim and don't get here.
  const give = () => {
    // the rewards can't be taken before the server has answered
    expect(pageOf(SuperReward).btn_ok.disabled).toBe(true)
    return true
  }
  const asked = serverSays({ [PROTO.SEND_ACTIVITY_REWARD]: give })
  // once the chest has stopped shaking
  await clock.advance(1000)
  tap(page.img_super_reward)
  await comes(() => pageOf(SuperReward).list_reward.length, 2)
  const { lab_reward_tip, btn_ok } = pageOf(SuperReward)
  // Other requests pass through the same mock, so the claims are picked out by their path.
  const claims = asked.mock.calls.filter(([path]) => path === PROTO.SEND_ACTIVITY_REWARD).map(([, data]) => data)
  expect([lab_reward_tip.text, btn_ok.label, btn_ok.disabled, claims]).toEqual(shown)
})

test('earned rewards are claimed and fly to the sprite, and the campaign page shows them as claimed', async () => {
  const book = {
    proto: '/business/v1/front/picture/updateUserAchievement',
    reqData: { pictureBookId: 1, ifRead: true },
  }
  // Sent before the campaign is entered, so that the record fetched next can take it into account.
  await mantle.reqProto(book)
  const page = await open((await Activity.enterActivity(true)) as Partial<ActivityRecord>)
  views.SuperReward = SuperReward
  tap(page.list_btns.getCell(0)!)
  tap(page.btn_reward)
  // The label changes while the popup is still open: claim sends Activity_Reward as soon as the
  // server has accepted, before the button of the popup is tapped.
  await comes(() => page.btn_reward.label, '已领取')
  const popup = pageOf(SuperReward)
  expect([page.selDay, popup.list_reward.length]).toEqual([1, 1])
  await tapSoon(() => popup.btn_ok)
  // The flight takes 1500 ms and closes the popup at its end: after 1400 it is still open, after
  // 1600 it is gone.
  await clock.advance(1400)
  expect(isOpen(PAGE_CONFIG.SUPER_REWARD)).toBe(true)
  await clock.advance(200)
  expect(isOpen(PAGE_CONFIG.SUPER_REWARD)).toBe(false)
})

// The last column holds the messages expected from the claim. For a lost connection it is empty,
// so that the child is not told twice.
test.each([
  ['refused', 'no', [['领取失败']]],
  ['lost with the connection, which the framework tells,', NETWORK_TEXT, []],
])('a claim that is %s closes the popup, and no page hears of rewards', async (_, message, words) => {
  serverSays({ [PROTO.SEND_ACTIVITY_REWARD]: new mantle.CSDKError('', undefined, { code: 500, message }) })
  const heard = vi.fn()
  Brio.eventBus.on('Activity_Reward', null, heard)
  await show(ActivityReward, PAGE_CONFIG.ACTIVITY_REWARD, { ids: [1], taskRewardList: [coins] })
  await clock.advance(100)
  expect([isOpen(PAGE_CONFIG.ACTIVITY_REWARD), tips.mock.calls]).toEqual([false, words])
  expect(heard).not.toHaveBeenCalled()
  // The bus is shared, so the listener is taken off again.
  Brio.eventBus.off('Activity_Reward', null, heard)
})

test('rewards left after the end are handed out once, and listed', async () => {
  // The page gets this very object and sets afterReward to false on it, which keeps the same data
  // from handing out the rewards again. That is why the test holds on to it.
  const data = { afterReward: true, ids: [1, 2], taskRewardList: [coins] }
  const asked = serverSays({ [PROTO.SEND_ACTIVITY_REWARD]: null })
  views.ActivityReward = ActivityReward
  await open(campaign({ days: 6 }), data)
  await comes(() => pageOf(ActivityReward).list_reward.length, 1)
  expect([data.afterReward, asked.mock.calls[0]]).toEqual([false, [PROTO.SEND_ACTIVITY_REWARD, { ids: [1, 2] }]])
  tap(pageOf(ActivityReward).btn_reward)
  await told('领取奖励成功')
  await comes(() => isOpen(PAGE_CONFIG.ACTIVITY_REWARD), false)
})

test('in an app that has stood open since before the end, the button hands out what is left', async () => {
  await Activity.enterActivity(true)
  // The server's time is eight hours past the end, while the app still holds the record entered
  // before.
  const ended = { activityDays: 5, days: 5, activityEndTime: '2026-05-09 23:59:59', now: '2026-05-10 08:00:00' }
  const claims = vi.fn()
  serverSays({
    [PROTO.ENTER_ACTIVITY]: campaign({ ...ended, rewardList: [{ ...chest, ...earned }] }, finished),
    [PROTO.SEND_ACTIVITY_REWARD]: claims,
  })
  Object.assign(views, { ActivityHome, ActivityReward })
  // a double tap
  await Promise.all([1, 2].map(() => Activity.openActivityPage(PAGE_CONFIG.HOME_PAGE)))
  await clock.advance(1000)
  // Two openings at once must lead to a single claim. It carries the chest, 100, and then the
  // reward of day 1, the only finished task.
  expect(claims.mock.calls).toEqual([[{ ids: [100, 1] }]])
  expect(pageOf(ActivityHome).PAGE_FROM).toMatchObject({ page: 'HomePage' })
})

/** The page has stood open since the evening of the second day, whose task was done. */
async function openOvernight(answer: unknown): Promise<ActivityHome> {
  Object.assign(views, { ActivityReward, ActivityRules })
  const asked = serverSays({ [PROTO.ENTER_ACTIVITY]: campaign({ now: '2026-05-02 20:00:00' }, {}, finished) })
  await Activity.enterActivity(true)
  const page = await show(ActivityHome, entry())
  await clock.advance(2000)
  // While the day lasts, the open page does not ask for the campaign again, so the request made on
  // entering remains the only one.
  expect(asked.mock.calls.filter(([path]) => path === PROTO.ENTER_ACTIVITY)).toHaveLength(1)
  serverSays({ [PROTO.ENTER_ACTIVITY]: answer, [PROTO.SEND_ACTIVITY_REWARD]: null })
  // Ten hours after 20:00 on the second day it is 06:00 on the third, the time that today() gives
  // as now.
  later(10 * 3600)
  return page
}
/**
 * Each jump starts from what Date.now gives at that moment, so several add up. In between Date.now
 * stands still, and the engine clock has to be advanced separately before the page can notice.
 */
const later = (seconds: number) => vi.spyOn(Date, 'now').mockReturnValue(Date.now() + seconds * 1000)
const today = () => campaign({ days: 3, now: '2026-05-03 06:00:00' }, {}, finished)

// The states are the selected day, then whether the start button and the reward button are
// visible. Without an answer the finished second day stays, with its reward still waiting.
test.each([
  ['shows today, with its task', today(), [3, true, false]],
  ['stays as it was without an answer', new Error('expected here'), [2, false, true]],
])('a campaign that has stood open overnight %s', async (_, answer, state) => {
  const page = await openOvernight(answer)
  const asked = serverSays()
  // Drops the requests made while opening, so that the count below covers the refresh alone: one
  // request in five seconds, whether it succeeds or fails.
  asked.mockClear()
  const covered = underCover().length
  await clock.advance(5000)
  expect([page.selDay, page.btn_course.visible, page.btn_reward.visible]).toEqual(state)
  expect([asked.mock.calls.length, underCover().length]).toEqual([1, covered])
})

test('a phone that wakes up without a connection shows today once it has one', async () => {
  const page = await openOvernight(new Error('expected here'))
  await clock.advance(2000)
  serverSays({ [PROTO.ENTER_ACTIVITY]: today() })
  // The first request after waking has failed; eleven seconds later another one is due.
  later(11)
  await comes(() => page.selDay, 3)
})

test('after a night without a connection today comes within five minutes', async () => {
  const page = await openOvernight(new Error('expected here'))
  // Four hours pass in steps of a minute, each with one second of the engine clock, so that failed
  // attempts can pile up.
  for (let minute = 0; minute < 240; minute++) {
    later(60)
    await clock.advance(1000)
  }
  // the family has set the phone's clock back
  later(-10_000)
  await clock.advance(1000)
  serverSays({ [PROTO.ENTER_ACTIVITY]: today() })
  // One second more than the five minutes of the title. The clock was set back by 10,000 seconds,
  // so a wait measured against the earlier time would still be far from over.
  later(301)
  await clock.advance(2000)
  expect(page.selDay).toBe(3)
})

test('a campaign that has ended overnight hands out the rewards that are left, once no page lies over it', async () => {
  // The campaign ends with the second day, and at 06:00 on the third it is over. Only the task of
  // day 2 is finished and the chest is not earned, hence the single id 2 below.
  const ended = { activityDays: 5, days: 5, activityEndTime: '2026-05-02 23:59:59', now: today().now }
  const page = await openOvernight(campaign(ended, {}, finished))
  const asked = serverSays()
  tap(page.btn_rules)
  await clock.advance(3000)
  // The rules lie over the page, so the claim must wait, although three seconds are enough to
  // notice the end.
  expect(asked).not.toHaveBeenCalledWith(PROTO.SEND_ACTIVITY_REWARD, expect.anything())
  tap(pageOf(ActivityRules).btn_close)
  await opened('ActivityReward')
  expect(asked).toHaveBeenCalledWith(PROTO.SEND_ACTIVITY_REWARD, { ids: [2] })
})

test('a campaign that comes after its family has been logged out does not open', async () => {
  await Activity.enterActivity(true)
  let answer!: (data: object) => void
  // Keeps the request open until the test calls answer, so that the change of user falls between
  // question and answer.
  serverSays({ [PROTO.ENTER_ACTIVITY]: () => new Promise((resolve) => (answer = resolve)) })
  // Not awaited here, since it can't finish before the answer is given below.
  const opening = Activity.openActivityPage(PAGE_CONFIG.HOME_PAGE)
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: 2 })
  answer(campaign())
  await opening
  expect(isOpen(entry())).toBe(false)
})

test('the rules open and close', async () => {
  views.ActivityRules = ActivityRules
  const page = await open(campaign({ activityDetail: '每天一个任务' }))
  tap(page.btn_rules)
  await tapSoon(() => pageOf(ActivityRules).btn_close)
  expect(pageOf(ActivityRules).html_rule.text).toBe('每天一个任务')
  await comes(() => isOpen(PAGE_CONFIG.ACTIVITY_RULES), false)
})

test('the page shrinks into its button, and the next page that waits may open', async () => {
  // the queue outlives a test
  const next = vi.spyOn(AutoOpenPage, 'AutoOpen').mockImplementation(() => {})
  const page = await open(campaign())
  tap(page.btn_close)
  // Just before the end of the shrinking the box must be almost gone; the 100 ms that follow carry
  // it past the end.
  await clock.advance(490)
  expect(page.box_state.scaleX).toBeLessThan(0.01)
  await clock.advance(100)
  await expect.poll(() => next.mock.calls.length).toBe(1)
  expect(isOpen(entry())).toBe(false)
})
