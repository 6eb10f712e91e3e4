import { closePages, isOpen } from '../../../core'
import { E_PARAM_PASS_TYPE, type ParamRespOpenUI } from '../../../framework'
import { PageConfig } from '../PageConfig'

const games = /^(GAME|CALCULATE$|SODUKU_CONTROL$)/

/** Games of the arena that are open or opening. */
export const openGames = () =>
  PageConfig.CONFIG_KEYS.filter((key) => games.test(key))
    .map((key) => PageConfig[key])
    .filter(isOpen)

/** Closes the finished game, which after a restart would begin anew, unseen below its result. */
export function endGame({ paramsPassType }: ParamRespOpenUI): void {
  if (paramsPassType === E_PARAM_PASS_TYPE.RECOVER) closePages(...openGames())
}
