import { answer } from './answers'
import { hasStudied, levels } from './courses'
import { profile } from './user'

/** The abilities by the numbers that the radar knows them by. */
const abilities = [0, 2, 6, 11, 10, 8, 4, 12]

/** The teacher's comment on the child's work. */
const COMMENT = '宝宝观察很仔细，能说出自己的想法。数数时可以再慢一点，用手指点着数会更准哦！'

/** What a child has reached in a level; the later the level, the less. */
const ratesOf = (level: number) => {
  const done = Math.max(0, 18 - level * 7)
  return {
    studyScheduleRate: done / 48,
    studySchedule: `${done}/48`,
    studyCoreTargetRateInfoList: abilities.map((id, i) => ({
      id,
      studyCoreTargetRate: Math.max(0, 0.95 - level * 0.28 - ((i * 5) % 8) * 0.08).toFixed(2),
    })),
  }
}

answer('/business/v1/front/course/myInformation', (_, user) => {
  const { userName, userAvatarUrl } = profile(user)
  return {
    nickName: userName,
    subscriptionInfo: '已订阅：S1启蒙',
    reviewSummary: hasStudied(user) ? COMMENT : null,
    studyTimeLong: '36天',
    userHeadImageUrl: userAvatarUrl,
    studyScheduleCoreTargetRateInfo: ratesOf(0),
    levelBaseInfoVoList: levels.map(({ levelName }, i) => ({ levelName, eduCateSid: i + 1 })),
  }
})

answer('/business/v1/front/course/getStudyCoreTargetRateInfo/', (_data, _user, level) => ratesOf(Number(level) - 1))
