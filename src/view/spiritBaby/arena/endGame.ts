import { closePages, isOpen } from '../../../core'
import { E_PARAM_PASS_TYPE, type ParamRespOpenUI } from '../../../framework'
import { PageConfig } from '../PageConfig'

const games = /^(GAME|CALCULATE$|SODUKU_CONTROL$)/

/** Those that stand, and those that are on their way. */
export const openGames = () =>
  PageConfig.CONFIG_KEYS.filter((key) => games.test(key))
    .map((key) => PageConfig[key])
    .filter(isOpen)

/** Below its result a game is over. After a restart it would begin anew there, unseen. */
export function endGame({ paramsPassType }: ParamRespOpenUI): void {
  if (paramsPassType === E_PARAM_PASS_TYPE.RECOVER) closePages(...openGames())
}
