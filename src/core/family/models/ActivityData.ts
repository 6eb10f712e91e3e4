import { BaseVO, kept } from './BaseVO'

export interface RewardItem {
  rewardMaterialName?: string
  rewardMaterialImage?: string
  rewardCount?: number
  /** 6 is coins. */
  rewardType?: number
  [field: string]: unknown
}

interface Reward {
  /** Earned. */
  ifAchieveRewards?: boolean
  /** Handed out. */
  ifSendRewards?: boolean
  taskRewardList?: RewardItem[]
  [field: string]: unknown
}

export interface DayTask extends Reward {
  /** Which day it is for, from 1. */
  days?: number
  /** 1 lesson, 2 course review, 3 picture book, 4 story, 5 wrong questions. */
  taskType?: number
  taskIcon?: string
  /** 1 is done. */
  finishStatus?: number
  userRewardId?: number | string
}

export interface SuperReward extends Reward {
  id: number | string
}

const fields = {
  /** From the last request for the list. */
  activityList: kept<{ id: number | string }[]>(),
  activityId: kept<number | string>(),
  activityBeginTime: kept<string>(),
  activityButton: kept<unknown>(),
  activityChannel: kept<unknown>(),
  activityCode: kept<unknown>(),
  activityCover: kept<unknown>(),
  /** The rules as text. */
  activityDetail: kept<string>(),
  activityDuration: kept<unknown>(),
  activityEndTime: kept<string>(),
  activityIcon: kept<unknown>(),
  activityJson: kept<unknown>(),
  activityLink: kept<unknown>(),
  activityName: kept<string>(),
  activityPrompt: kept<unknown>(),
  activityProperty: kept<unknown>(),
  activityTitle: kept<string>(),
  activityType: kept<unknown>(),
  /** The user's current day, from 1. */
  days: kept<number>(),
  ifSendSuperReward: kept<boolean>(),
  ifSuperReward: kept<boolean>(),
  /** The server's time. */
  now: kept<string>(),
  rewardList: kept<SuperReward[]>(),
  sort: kept<unknown>(),
  status: kept<unknown>(),
  taskList: kept<DayTask[]>(),
  validStatus: kept<unknown>(),
  id: kept<number | string>(),
  autoOpen: false,
  overdue: true,
  selTaskData: kept<DayTask>(),
  /** How many days the campaign has. */
  activityDays: kept<number>(),
  /** It ended less than a day ago. */
  is_Finish_Next_Day: kept<boolean>(),
  /** Until then the record is today's, by the device's clock. */
  dayEnd: kept<number>(),
}
export type ActivityRecord = typeof fields

export class ActivityData extends BaseVO<ActivityRecord> {
  constructor() {
    super(fields)
  }

  updateModel(): Promise<never> {
    return Promise.reject()
  }
}
