import { after, answer, perUser, refuse, type User } from './answers'
import { assets } from './assets'
import { dateText } from './time'
import { daysHere } from './user'

const CAMPAIGN = 1
const SUPER = 100
/** How many tasks open the chest. */
const ENOUGH = 3

const LESSON = 1
const REVIEW = 2
const BOOK = 3
const STORY = 4
const WRONG_BOOK = 5

const folder = 'campaign/image'

const reward = (rewardType: number, rewardMaterialName: string, picture: string) => (rewardCount: number) => ({
  rewardType,
  rewardMaterialName,
  rewardCount,
  rewardMaterialImage: picture && `${folder}/${picture}.png`,
})
const coins = reward(6, '金币', '')
const stars = reward(1, '星星', 'star')
const water = reward(2, '水滴', 'water')
const sunshine = reward(3, '阳光', 'sun')
const honey = reward(4, '蜂蜜', 'honey')

const plan: [taskType: number, rewards: ReturnType<ReturnType<typeof reward>>[]][] = [
  [BOOK, [coins(10)]],
  [REVIEW, [water(3), coins(20)]],
  [LESSON, [water(3), sunshine(2), coins(30)]],
  [STORY, [honey(2), stars(1)]],
  [WRONG_BOOK, [water(5), sunshine(5), honey(3), stars(2), coins(50)]],
]

/** Every finished task starts the next day, so that the whole campaign can be seen at once. */
const campaign = perUser(({ account }) => {
  const finished = Math.max(0, daysHere(account) - 1)
  return {
    id: CAMPAIGN,
    activityName: '思维小达人',
    activityDetail: `<p><b>一、活动时间</b></p><p>活动一共${plan.length}天，每天都有一个新任务。</p>
      <p><b>二、怎么参加</b></p><p>点击“<font color="#e8622c">前往</font>”完成当天的任务，再回来点击“<font color="#e8622c">领取</font>”，就能拿到奖励。</p>
      <p><b>三、超级奖励</b></p><p>完成${ENOUGH}天的任务，就可以打开左下角的宝箱。</p><p>活动结束后，请在一天内领完奖励哦！</p>`,
    activityBeginTime: dateText(-finished),
    activityEndTime: dateText(plan.length - finished),
    activityDays: plan.length,
    taskList: plan.map(([taskType, taskRewardList], i) => ({
      days: i + 1,
      taskType,
      taskIcon: `${folder}/task_${taskType}.png`,
      finishStatus: i < finished ? 1 : 0,
      ifAchieveRewards: i < finished,
      ifSendRewards: i < finished - 1,
      userRewardId: i + 1,
      taskRewardList,
    })),
    rewardList: [
      {
        id: SUPER,
        ifAchieveRewards: false,
        ifSendRewards: false,
        taskRewardList: [coins(200), stars(10), honey(10)],
      },
    ],
  }
})

const today = (user: User) => campaign(user).taskList.find(({ finishStatus }) => !finishStatus)

const did = (user: User, ...kinds: number[]): void => {
  const task = today(user)
  if (!task || !kinds.includes(task.taskType)) return
  Object.assign(task, { finishStatus: 1, ifAchieveRewards: true })
  const { taskList, rewardList } = campaign(user)
  rewardList[0]!.ifAchieveRewards = taskList.filter(({ finishStatus }) => finishStatus).length >= ENOUGH
}

after<{ studyType?: number }>('/business/v1/front/study/addStudyLog', ({ studyType }, user) =>
  Number(studyType) === 2 ? did(user, REVIEW, WRONG_BOOK) : did(user, LESSON),
)
after<{ ifRead?: boolean }>(
  '/business/v1/front/picture/updateUserAchievement',
  ({ ifRead }, user) => ifRead && did(user, BOOK),
)
after('/business/v1/front/story/recordRead', (_, user) => did(user, STORY))

answer('/business/v1/activity/activityList', () => [{ id: CAMPAIGN }])

answer<{ id?: number }>('/business/v1/activity/enterActivity', ({ id }, user) => {
  if (id !== CAMPAIGN) return null
  const all = campaign(user)
  const [chest] = all.rewardList
  return {
    ...all,
    days: today(user)?.days ?? plan.length,
    ifSuperReward: chest!.ifAchieveRewards,
    ifSendSuperReward: chest!.ifSendRewards,
    now: dateText(),
  }
})

answer<{ ids: (number | string)[] }>('/business/v1/activity/sendActivityReward', ({ ids = [] }, user) => {
  const { taskList, rewardList } = campaign(user)
  const wanted = [
    ...taskList.filter(({ userRewardId }) => ids.map(Number).includes(userRewardId)),
    ...rewardList.filter(({ id }) => ids.map(Number).includes(id)),
  ]
  if (!wanted.length || wanted.some((it) => !it.ifAchieveRewards || it.ifSendRewards))
    throw refuse(500, '没有可以领取的奖励')
  const purse = assets(user)
  for (const it of wanted) {
    it.ifSendRewards = true
    for (const { rewardType, rewardCount } of it.taskRewardList) {
      if (rewardType === 6) purse.golds += rewardCount
      if (rewardType === 1) purse.stars += rewardCount
    }
  }
})
