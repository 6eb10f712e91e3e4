import { closePages, isOpen } from '../../../core'
import { E_PARAM_PASS_TYPE, type ParamRespOpenUI } from '../../../framework'
import { PageConfig } from '../PageConfig'

const games = /^(GAME|CALCULATE$|SODUKU_CONTROL$)/

/** Below its result a game is over. After a restart it would begin anew there, unseen. */
export function endGame({ paramsPassType }: ParamRespOpenUI): void {
  if (paramsPassType !== E_PARAM_PASS_TYPE.RECOVER) return
  const pages = PageConfig.CONFIG_KEYS.filter((key) => games.test(key)).map((key) => PageConfig[key])
  closePages(...pages.filter(isOpen))
}
