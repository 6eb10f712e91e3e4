import { answer, perUser } from './answers'
import { dateText } from './time'

const CAMPAIGN = 1
/** 6 is coins. */
const coins = (rewardCount: number) => ({
  rewardType: 6,
  rewardMaterialName: '金币',
  rewardCount,
  rewardMaterialImage: '',
})

/** Day by day: a lesson, a review, a picture book, a story, wrong questions. */
const campaign = perUser(() => ({
  id: CAMPAIGN,
  activityName: '思维小达人',
  activityDetail: '<p>每天完成一个任务，就能领取当天的奖励。</p><p>完成全部任务，还有超级大奖。</p>',
  activityBeginTime: dateText(),
  activityEndTime: dateText(5),
  activityDays: 5,
  days: 1,
  ifSuperReward: false,
  ifSendSuperReward: false,
  taskList: [1, 2, 3, 4, 5].map((day) => ({
    days: day,
    taskType: day,
    taskIcon: '',
    finishStatus: 0,
    ifAchieveRewards: false,
    ifSendRewards: false,
    userRewardId: day,
    taskRewardList: [coins(day * 10)],
  })),
  rewardList: [{ id: 100, ifAchieveRewards: false, ifSendRewards: false, taskRewardList: [coins(200)] }],
}))

answer('/business/v1/activity/activityList', () => [{ id: CAMPAIGN }])
answer<{ id?: number }>('/business/v1/activity/enterActivity', ({ id }, user) =>
  id === CAMPAIGN ? { ...campaign(user), now: dateText() } : null,
)
