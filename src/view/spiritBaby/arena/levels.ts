import { load, switchPage } from '../../../core'
import type { Node } from '../../../engine'
import type { ParamCloseUI } from '../../../framework'
import { type GameLevelItem, Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { getGameBehavior } from '../requests'
import { refuse, refuseWithoutTask } from './refuse'

/** Whether a level may be played now. If not, the child hears why. */
export function mayPlay(open: boolean): boolean {
  if (Global.IsGetItem) refuseWithoutTask()
  else if (!open) refuse('上一关还没有完成哦！', 'spiritBaby/arena/sound/shangyiguanmeiyouwancheng.mp3')
  else return true
  return false
}

/** The levels as the last game has left them. Nothing when they can't be had: the old ones stay. */
export const reload = async (page: Node, [first]: readonly GameLevelItem[]): Promise<GameLevelItem[] | undefined> =>
  first && load(page, getGameBehavior({ gameId: first.gameId }))

/** Back to the arena, where the chosen game then stands open. */
export function backToHub(from: ParamCloseUI): void {
  Global.saveBackBool = false
  switchPage(from, PageConfig.NEW_PKMAIN)
}
