import { refusalOf, ViewUtil } from '../../../core'
import { mantle } from '../../../framework'
import { Global } from '../Global'
import { PageConfig, type PageKey } from '../PageConfig'
import { saveGameBehavior } from '../requests'

interface Outcome {
  score: number
  lives: number
  /** Right answers. */
  cross: number
  seconds: number
}

/** Saves how a game ended and shows it. What can't be saved may be sent again, as long as the game's page is open. */
export async function settle(outcome: Outcome, game: PageKey): Promise<void> {
  const { score, lives, cross, seconds } = outcome
  try {
    await saveGameBehavior({
      gameConfigId: Global.watch_gameInfo.gameConfigId,
      score,
      status: 1,
      bestMark: lives,
      ...(score > 0 && { equipmentId: Global.saveGetItemId }),
    })
  } catch (error) {
    ViewUtil.showAlertView({
      desc: refusalOf(error) || '成绩没有保存',
      btLeftLabel: '再试一次',
      btLeftCallback: () => settle(outcome, game).catch(console.error),
      callPage: PageConfig[game],
    })
    return
  }
  PageConfig.PK_SETTLE.params = { numScore: score, cross, times: seconds }
  await mantle.openUI(PageConfig.PK_SETTLE)
}
