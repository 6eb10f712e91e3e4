import { Answers, closePages, isOpen, load, logged, openCovered, type PageEntry, switchPage } from '../../../core'
import type { Node } from '../../../engine'
import { E_UI_TYPE, mantle, type ParamCloseUI } from '../../../framework'
import { type GameLevelItem, Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { getGameBehavior, saveOrUpdateLastPoint } from '../requests'
import { openGames } from './endGame'
import { refuse, refuseWithoutTask } from './refuse'

/** Shared by all maps, as only one is open at a time. */
const answers = new Answers()

/** Whether a level may be played now. If not, the child hears why. */
export function mayPlay(open: boolean): boolean {
  if (Global.IsGetItem) refuseWithoutTask()
  else if (!open) refuse('上一关还没有完成哦！', 'spiritBaby/arena/sound/shangyiguanmeiyouwancheng.mp3')
  else return true
  return false
}

/** Opens a level's game. The map takes no taps meanwhile, as a second one would open another game beside it. */
export async function play(map: Node, game: PageEntry<GameLevelItem>, level: GameLevelItem): Promise<void> {
  const { gameId, gameConfigId } = level
  logged(saveOrUpdateLastPoint({ gameId, gameConfigId }))
  // after a restart the game that was left may still be opening
  if (!isOpen(game)) closePages(...openGames())
  map.mouseEnabled = false
  await openCovered(game, level)
  map.mouseEnabled = true
}

/** Loads the page's levels anew after a game. If that fails, the old ones stay. Tells whether there are new ones. */
export async function reload(page: Node, levels: GameLevelItem[]): Promise<boolean> {
  const [first] = levels
  // while a game lies over the map, the child does not wait for the levels
  const loading = !mantle.isAnyOpen(E_UI_TYPE.TIPS, E_UI_TYPE.TIPS)
  const now = first && (await answers.latest(load(page, getGameBehavior({ gameId: first.gameId }, { loading }))))
  // changed in place: after a restart the page comes back with this list
  if (now) levels.splice(0, levels.length, ...now)
  return !!now
}

/** Back to the arena, where the chosen game's card stands open. A game that is still opening must not come up there. */
export function backToHub(from: ParamCloseUI): void {
  Global.saveBackBool = false
  closePages(...openGames())
  switchPage(from, PageConfig.NEW_PKMAIN)
}
