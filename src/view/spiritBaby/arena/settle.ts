import { openPage } from '../../../core'
import { deliver } from '../../common/deliver'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { saveGameBehavior } from '../requests'
import { backToMap } from './backToMap'

interface Outcome {
  score: number
  lives: number
  /** Right answers. */
  cross: number
  seconds: number
}

/** Saves how a game ended and shows it. If the server doesn't take it, the child is back on the map. */
export async function settle({ score, lives, cross, seconds }: Outcome): Promise<void> {
  const result = {
    gameConfigId: Global.watch_gameInfo.gameConfigId,
    score,
    status: 1,
    bestMark: lives,
    ...(score > 0 && { equipmentId: Global.saveGetItemId }),
  }
  const saved = await deliver(() => saveGameBehavior(result)).then(
    () => true,
    () => false,
  )
  if (!saved || !(await openPage(PageConfig.PK_SETTLE, { numScore: score, cross, times: seconds }))) backToMap()
}
