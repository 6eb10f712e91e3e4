import { openPage, type PageEntry, type PageParams, refusalOf } from '../../../core'
import { E_UI_TYPE } from '../../../framework'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { type GameResult, saveGameBehavior } from '../requests'
import { backToMap } from './backToMap'

interface Outcome {
  score: number
  lives: number
  /** Right answers. */
  cross: number
  seconds: number
}

/** How a game ended: for the server, and for the child. */
export interface Result {
  saved: GameResult
  shown: PageParams['PK_SETTLE']
}

export const RESEND: PageEntry<Result> = {
  model: 'spiritBaby.arena',
  page: 'pk_resend',
  type: E_UI_TYPE.TIPS,
  resolution: 1,
}

/** Saves how a game ended and shows it. What can't be sent is kept, and offered to be sent again. */
export async function settle({ score, lives, cross, seconds }: Outcome): Promise<void> {
  const result: Result = {
    saved: {
      gameConfigId: Global.watch_gameInfo.gameConfigId,
      score,
      status: 1,
      bestMark: lives,
      ...(score > 0 && { equipmentId: Global.saveGetItemId }),
    },
    shown: { numScore: score, cross, times: seconds },
  }
  if (!(await send(result))) await openPage(RESEND, result)
}

/** False when it didn't reach the server. A refused result isn't worth another try: the child hears why. */
export async function send({ saved, shown }: Result): Promise<boolean> {
  try {
    await saveGameBehavior(saved)
  } catch (error) {
    const refusal = refusalOf(error)
    if (refusal) backToMap(refusal)
    return !!refusal
  }
  if (!(await openPage(PageConfig.PK_SETTLE, shown))) backToMap()
  return true
}
