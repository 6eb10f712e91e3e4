import { PROTO, request } from '../../../core'
import { ClassmateMeetingUserDataManager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'

/** Opponents that were drawn since the last race come again only when there are no others left. */
export const MatchAIDataManager = {
  hasMatchNameList: [] as string[],

  /** `present` are the names of the players who have their places already, such as an invited classmate. */
  async getRandomData(present: readonly string[]): Promise<MeetingClassUser | null> {
    const { gameLevel: level } = ClassmateMeetingUserDataManager.myData
    const draw = (userNames: readonly string[]) =>
      request<MeetingClassUser>(PROTO.GET_RANDOM_CLASS_AI_USER, { level, userNames }, { loading: false })
    const known = [...new Set([...MatchAIDataManager.hasMatchNameList, ...present])]
    let user = await draw(known)
    if (!user || known.includes(user.userName)) {
      MatchAIDataManager.clearHasMatchNameList()
      user = await draw(present)
    }
    if (user) MatchAIDataManager.hasMatchNameList.push(user.userName)
    return user
  },

  clearHasMatchNameList(): void {
    MatchAIDataManager.hasMatchNameList = []
  },
}
