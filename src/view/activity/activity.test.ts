import { afterEach, beforeEach, expect, test, vi } from 'vitest'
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
import { finish, opened, prepare, show, tips } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tapAt } from '../../engine/display/testing'
import { mantle, NETWORK_TEXT, type ParamReqOpenUI } from '../../framework'
import { ActivityHome } from './ActivityHome'
import { ActivityReward } from './ActivityReward'
import { SuperReward } from './SuperReward'

const entry = () => PAGE_CONFIG.ACTIVITY_HOME

beforeEach(prepare)
afterEach(finish)

const coins = { rewardType: 6, rewardMaterialName: '金币', rewardCount: 10, rewardMaterialImage: '' }
const finished = { finishStatus: 1, ifAchieveRewards: true }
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
  const page = await show(ActivityHome, { ...entry(), data } as ParamReqOpenUI)
  await clock.advance(500)
  return page
}

test.each([
  ['today, to do', {}, [true, false, false, '领取']],
  ['today, done', finished, [false, true, true, '领取']],
  ['today, fetched', { ...finished, ifSendRewards: true }, [false, false, false, '已领取']],
])('%s', async (_, task, state) => {
  const page = await open(campaign({}, {}, task))
  expect([page.lab_title.text, page.lab_time.text]).toEqual(['小达人', '活动时间：5.1-5.9'])
  const { btn_course, btn_reward, img_red_point } = page
  expect([btn_course.visible, btn_reward.visible, img_red_point.visible, btn_reward.label]).toEqual(state)
})

test('a later day can be looked at, and its sprite tells of it; its task has to wait', async () => {
  const page = await open(campaign())
  const talks = vi.spyOn(mantle, 'playSound')
  const row = page.list_btns.getCell(2)!.toStage(100, 40)
  tapAt(row.x, row.y)
  await clock.advance(100)
  expect([page.selDay, page.lab_taskContent.text]).toEqual([3, '完成一节绘本阅读，领取培养道具来帮我成长吧！'])
  expect([page.btn_course.visible, page.btn_course_.visible]).toEqual([false, true])
  tapAt(row.x, row.y)
  expect(talks.mock.calls).toEqual([['pages/activity/animation/sound_review_004.mp3']])
})

test('after its last day the campaign offers nothing more', async () => {
  const page = await open(campaign({ days: 6, overdue: true }, finished))
  expect([page.selDay, page.btn_course.visible, page.btn_reward.visible]).toEqual([1, false, false])
})

test.each([
  [1, {}, 'CourseList', undefined],
  [2, [{ id: 1 }, { id: 2 }, { id: 3 }], 'ReviewCourse', { data: [{ id: 1 }, { id: 2 }] }],
  [3, null, 'PictureBookHome', undefined],
  [4, {}, 'SleepStoryHome', undefined],
  [
    5,
    [{ wrongQuestionNumber: 1 }],
    'WrongBookHome',
    { data: [{ wrongQuestionNumber: 1 }], from: { page: 'HomePage' } },
  ],
])('task %i leads to its page', async (taskType, respData, target, params) => {
  const page = await open(campaign({}, {}, { taskType }), { from: PAGE_CONFIG.HOME_PAGE })
  vi.spyOn(mantle, 'reqProto').mockImplementation((async ({ proto }: { proto: string }) => ({
    respData: proto === PROTO.PICTURE_BOOK_CATEGORY_LIST ? [] : respData,
  })) as never)
  await clock.advance(1000)
  page.btn_course.event('click')
  await opened(target)
  expect(isOpen(entry())).toBe(false)
  if (params) expect(Object.values(PAGE_CONFIG).find((it) => it.page === target)!.params).toMatchObject(params)
})

const [earned, sent] = [{ ifAchieveRewards: true }, { ifAchieveRewards: true, ifSendRewards: true }]
test.each([
  ['locked', {}, {}, { isView: true, hasSend: 0, ids: [], reward_tip: '完成三天任务后才能开启奖励哦！' }],
  ['earned', { ifSuperReward: true }, earned, { isView: false, hasSend: 1, ids: [100] }],
  ['fetched', { ifSuperReward: true, ifSendSuperReward: true }, sent, { isView: true, hasSend: 2, ids: [] }],
])('the chest is %s', async (_, state, reward, params) => {
  const page = await open(campaign({ ...state, rewardList: [{ ...chest, ...reward }] }))
  const openUI = vi.spyOn(mantle, 'openUI')
  await clock.advance(1000)
  page.img_super_reward.event('click')
  expect(openUI.mock.calls[0]![0]).toMatchObject({
    page: 'SuperReward',
    params: { ...params, taskRewardList: chest.taskRewardList },
  })
})

test('what was earned is claimed, flies to the sprite, and the campaign page follows', async () => {
  const book = {
    proto: '/business/v1/front/picture/updateUserAchievement',
    reqData: { pictureBookId: 1, ifRead: true },
  }
  await mantle.reqProto(book)
  const page = await open((await Activity.enterActivity(true)) as Partial<ActivityRecord>)
  page.selDay = 1
  const popup = await show(SuperReward, PAGE_CONFIG.SUPER_REWARD, {
    ids: [1],
    taskRewardList: [coins],
    isView: false,
    hasSend: -1,
    type: 0,
  })
  expect(popup.btn_ok.disabled).toBe(true)
  await vi.waitFor(async () => {
    await clock.advance(100)
    expect(page.btn_reward.label).toBe('已领取')
  })
  expect([page.selDay, popup.list_reward.length, popup.btn_ok.disabled]).toEqual([1, 1, false])
  popup.btn_ok.event('click')
  await clock.advance(1400)
  expect(isOpen(PAGE_CONFIG.SUPER_REWARD)).toBe(true)
  await clock.advance(200)
  expect(isOpen(PAGE_CONFIG.SUPER_REWARD)).toBe(false)
})

test.each([
  ['refused', 'no', [['领取失败']]],
  ['lost with the connection, which the framework tells,', NETWORK_TEXT, []],
])('a claim that is %s closes the popup, and nobody hears of rewards', async (_, message, words) => {
  vi.spyOn(mantle, 'reqProto').mockRejectedValue(new mantle.CSDKError('', undefined, { code: 500, message }))
  const heard = vi.fn()
  Brio.eventBus.on('Activity_Reward', null, heard)
  await show(ActivityReward, PAGE_CONFIG.ACTIVITY_REWARD, { ids: [1], taskRewardList: [coins] })
  await clock.advance(100)
  expect([isOpen(PAGE_CONFIG.ACTIVITY_REWARD), tips.mock.calls]).toEqual([false, words])
  expect(heard).not.toHaveBeenCalled()
  Brio.eventBus.off('Activity_Reward', null, heard)
})

test('rewards left after the end are handed out once', async () => {
  const data = { afterReward: true, ids: [1], taskRewardList: [coins] }
  await open(campaign({ days: 6 }), data)
  await opened('ActivityReward')
  expect(data.afterReward).toBe(false)
})

test('the page shrinks into its button, and the next one that waits may open', async () => {
  // the queue outlives a test
  const next = vi.spyOn(AutoOpenPage, 'AutoOpen').mockImplementation(() => {})
  const page = await open(campaign())
  page.btn_close.event('click')
  await clock.advance(490)
  expect(page.box_state.scaleX).toBeLessThan(0.01)
  await clock.advance(100)
  await expect.poll(() => next.mock.calls.length).toBe(1)
  expect(isOpen(entry())).toBe(false)
})
