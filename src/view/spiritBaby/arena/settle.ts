import { refusalOf, ViewUtil } from '../../../core'
import { mantle } from '../../../framework'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { saveGameBehavior } from '../requests'

interface Outcome {
  score: number
  lives: number
  /** Right answers. */
  cross: number
  seconds: number
}

/** Saves how a game ended and shows it. A refused result is told and not sent again: the server may have booked it. */
export async function settle({ score, lives, cross, seconds }: Outcome): Promise<void> {
  try {
    await saveGameBehavior({
      gameConfigId: Global.watch_gameInfo.gameConfigId,
      score,
      status: 1,
      bestMark: lives,
      ...(score > 0 && { equipmentId: Global.saveGetItemId }),
    })
  } catch (error) {
    const refusal = refusalOf(error)
    if (refusal) ViewUtil.tips({ content: refusal })
    return
  }
  PageConfig.PK_SETTLE.params = { numScore: score, cross, times: seconds }
  await mantle.openUI(PageConfig.PK_SETTLE)
}
