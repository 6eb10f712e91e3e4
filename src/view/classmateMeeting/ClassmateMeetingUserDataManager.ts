/** A member of a class, as the server sends it. A race adds the last two fields. */
export interface MeetingClassUser {
  id: number
  userId: number
  classId: number
  /** 0 for the child, anything else for a simulated classmate. */
  ifAi: number
  userName: string
  /** 1 is a boy. */
  sex?: number
  gameLevel: number
  gameExperience: number
  needExperience: number
  userHeadImage?: string
  /** Seconds of the best race; no number before the first. */
  grade?: number | null
  rank: number
  clientGameTempRank?: number
  isFinished?: boolean
}

/** How often simulated runners are right, in percent, by their lead over the child. */
export interface MeetingGameConfig {
  aiAnswerRateLeads3MoreNum: number
  aiAnswerRateLeads2Num: number
  aiAnswerRateLeads1Num: number
  aiAnswerRateLeads0Num: number
  aiAnswerRateBehind1Num: number
  aiAnswerRateBehind2Num: number
  aiAnswerRateBehind3MoreNum: number
  /** Seconds that a runner waits after a wrong answer. */
  aiAnswerErrorStayTime: number
}

/** What the class lobby loads for the race. */
export class ClassmateMeetingUserDataManager {
  private static dataList: MeetingClassUser[] = []
  /** How many topics the child has won. */
  static passPoint = 0
  /** What `passPoint` will be once the match page has shown how the topic opens that the latest race has won; else 0. */
  static passPointNew = 0
  static gameConfig: MeetingGameConfig

  static init(dataList: MeetingClassUser[]): void {
    ClassmateMeetingUserDataManager.dataList = dataList
  }

  /** The child's own record. */
  static get myData(): MeetingClassUser {
    return ClassmateMeetingUserDataManager.dataList.find(({ ifAi }) => ifAi === 0)!
  }

  static getDataById(id: number): MeetingClassUser | undefined {
    return ClassmateMeetingUserDataManager.dataList.find((user) => user.id === id)
  }
}
