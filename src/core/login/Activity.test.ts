/*
 * Checks how a campaign's state is worked out from the server's record and which page follows from
 * it. The tests of the rules hand a made-up record to `setActivityData`, which changes that very
 * object and stores it, and then ask `autoOpenActivityPage`. That order matters, since the second
 * call also reads the stored `overdue`. The last two tests take the whole way through requests,
 * stored info and opened pages.
 */
import { beforeEach, expect, test } from 'vitest'
import { Brio } from '../../bridge'
import { clock, storage } from '../../engine/common'
import { mantle } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import type { ActivityRecord } from '../family/models/ActivityData'
import { built, start } from '../fixture'
import { isCovered } from '../pages/isOpen'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { Activity } from './Activity'

beforeEach(start)

const item = (name: string) => ({ name })
/**
 * Achieved but not yet sent is what counts as waiting. For the task of a day `finishStatus` must
 * be 1 as well.
 */
const earned = { ifAchieveRewards: true, ifSendRewards: false }

/** A campaign of seven days that ends with the first of May. */
const campaign = (days: number, now: string, more: Partial<ActivityRecord> = {}): Partial<ActivityRecord> => ({
  activityEndTime: '2026-05-01 23:59:59',
  now,
  days,
  activityDays: 7,
  taskList: Array.from({ length: 7 }, () => ({ finishStatus: 0 })),
  rewardList: [],
  ...more,
})

// Ten hours after the end, 7 days become 7 + 1 = 8 and it is still the day for handing out. At
// exactly two days, 7 + 2 = 9 and that day is over. With `days` 0 the campaign counts as overdue
// although its end has not come.
test.each([
  ['runs', 3, '2026-05-01 10:00:00', { overdue: false, is_Finish_Next_Day: false, days: 3 }, { autoOpen: true }],
  ['was never entered', 0, '2026-05-01 10:00:00', { overdue: true, is_Finish_Next_Day: false, days: 0 }, false],
  ['ended last night', 7, '2026-05-02 10:00:00', { overdue: true, is_Finish_Next_Day: true, days: 8 }, false],
  ['ended two days ago', 7, '2026-05-03 23:59:59', { overdue: true, is_Finish_Next_Day: false, days: 9 }, false],
])('a campaign that %s', (_, days, now, state, opens) => {
  const data = campaign(days, now)
  Activity.setActivityData(data, true)
  expect(data).toMatchObject(state)
  const page = Activity.autoOpenActivityPage(data)
  expect(page && (page as { data?: object }).data).toEqual(opens)
})

test('a finished task opens nothing, even when a reward waits', () => {
  const data = campaign(1, '2026-05-01 10:00:00', { taskList: [{ finishStatus: 1, ...earned }] })
  Activity.setActivityData(data, true)
  expect(Activity.autoOpenActivityPage(data)).toBe(false)
})

// The day count becomes 8, more than the 7 tasks, which leads to `leftAfterEnd`. Rewards for the
// whole come before those of the days. s2 drops out because it was sent, d3 because its reward was
// never achieved.
test('after the end all rewards that wait are handed out at once', () => {
  const data = campaign(7, '2026-05-02 10:00:00')
  Object.assign(data.taskList![1]!, { finishStatus: 1, userRewardId: 'd2', taskRewardList: [item('c')], ...earned })
  Object.assign(data.taskList![2]!, { finishStatus: 1, userRewardId: 'd3', taskRewardList: [item('x')] })
  data.rewardList = [
    { id: 's1', taskRewardList: [item('a')], ...earned },
    { id: 's2', taskRewardList: [item('x')], ifAchieveRewards: true, ifSendRewards: true },
    { id: 's3', taskRewardList: [item('b')], ...earned },
  ]
  Activity.setActivityData(data, true)
  expect(Activity.autoOpenActivityPage(data)).toMatchObject({
    page: 'ActivityHome',
    data: { ids: ['s1', 's3', 'd2'], taskRewardList: [item('a'), item('b'), item('c')], afterReward: true },
  })
})

test('the red point is set before the pages hear of it', () => {
  const heard: unknown[] = []
  // Notes what is stored at the moment of the event, so a flag written after the event would show
  // up as the old value.
  const listen = () => heard.push(storage.get('activity_btn_point'))
  Brio.eventBus.on('activity_btn_point', null, listen)
  const rewardList = [{ id: 1, ...earned }]
  // With `init` the flag is stored without an event, so three calls leave two entries. The last is
  // 'false' because an unfinished task doesn't count.
  Activity.getHasReward({ rewardList }, true)
  Activity.getHasReward({ rewardList })
  Activity.getHasReward({ taskList: [{ finishStatus: 0, ...earned }] })
  Brio.eventBus.off('activity_btn_point', null, listen)
  expect(heard).toEqual(['true', 'false'])
})

test('after a login the campaign is found, and its button opens it', async () => {
  const info = () => JSON.parse(storage.get('Activity_info')!)
  expect(await Activity.enterActivity(true)).toMatchObject({ days: 1, overdue: false })
  expect(info()).toMatchObject({ activity_id: 1, activity_overdue: false })
  await Activity.openActivityPage(PAGE_CONFIG.HOME_PAGE)
  expect(built).toEqual(['ActivityHome'])
  expect(PAGE_CONFIG.ACTIVITY_HOME).toMatchObject({ data: { from: { page: 'HomePage' } } })

  Brio.requestHeaders = { Authorization: 'old' }
  // Without `init` a failed request only marks the stored campaign as overdue. With it the saved
  // info is reset before anything is asked, so the old `activity_id` is gone too.
  expect(await Activity.enterActivity()).toBe(false)
  expect(GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_ACTIVITY_DATA, 'overdue')).toBe(true)
  expect(await Activity.enterActivity(true)).toBe(false)
  expect(info()).toMatchObject({ activity_id: '', activity_overdue: true })
})

test('the button brings up a campaign that another page has hidden', async () => {
  const { ACTIVITY_HOME, COURSE_LIST } = PAGE_CONFIG
  await mantle.openUI({ ...ACTIVITY_HOME })
  await mantle.openUI(COURSE_LIST)
  await clock.advance(1000)
  // The campaign page is already there under the course list, so `openActivityPage` calls
  // `closeHidden` for it before it opens the page.
  await Activity.openActivityPage(COURSE_LIST)
  expect(isCovered(ACTIVITY_HOME)).toBe(false)
})
