import { PROTO, request } from '../../../core'
import { ClassmateMeetingUserDataManager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'

/** Opponents that were drawn since the last race do not come again, until nobody else is left. */
export const MatchAIDataManager = {
  hasMatchNameList: [] as string[],

  /** `present` tells who stands there by now, as an invited friend does. */
  async getRandomData(present: () => readonly string[]): Promise<MeetingClassUser | null> {
    const { gameLevel: level } = ClassmateMeetingUserDataManager.myData
    const draw = () => {
      const userNames = [...new Set([...MatchAIDataManager.hasMatchNameList, ...present()])]
      return request<MeetingClassUser>(PROTO.GET_RANDOM_CLASS_AI_USER, { level, userNames })
    }
    let user = await draw()
    // two that were asked for at once may be the same
    if (!user || present().includes(user.userName)) {
      MatchAIDataManager.clearHasMatchNameList()
      user = await draw()
    }
    if (user) MatchAIDataManager.hasMatchNameList.push(user.userName)
    return user
  },

  clearHasMatchNameList(): void {
    MatchAIDataManager.hasMatchNameList = []
  },
}
