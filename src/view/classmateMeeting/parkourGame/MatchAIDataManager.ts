import { PROTO, request } from '../../../core'
import { ClassmateMeetingUserDataManager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'

/** Opponents that were drawn since the last race do not come again. */
export const MatchAIDataManager = {
  hasMatchNameList: [] as string[],

  async getRandomData(): Promise<MeetingClassUser | null> {
    const { hasMatchNameList } = MatchAIDataManager
    const { gameLevel: level } = ClassmateMeetingUserDataManager.myData
    const data = { level, userNames: [...hasMatchNameList] }
    const user = await request<MeetingClassUser>(PROTO.GET_RANDOM_CLASS_AI_USER, data)
    if (user) hasMatchNameList.push(user.userName)
    return user
  },

  clearHasMatchNameList(): void {
    MatchAIDataManager.hasMatchNameList = []
  },
}
