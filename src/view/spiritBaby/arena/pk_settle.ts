import { closePage, openPage, type PageParams } from '../../../core'
import { clock } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { PageConfig } from '../PageConfig'
import { backToMap } from './backToMap'
import { endGame } from './endGame'
import { pk_settleUI } from './layouts/pk_settleUI'
import { shownScore } from './shownScore'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PK_SETTLE: {
      numScore: number
      /** Right answers. */
      cross: number
      /** Seconds. */
      times: number
    }
  }
}

const STEPS = 20

/** Ends every game of the arena: what was scored, how many were right, how long it took. */
export class pk_settle extends pk_settleUI implements IUIPage {
  numScore = 0

  constructor() {
    super()
    mantle.stopAllSound()
    mantle.playSound('spiritBaby/arena/pk_settle/sound/dup_finish.mp3', 1)
    this.btnGet.on('click', this, this.getGoFun)
  }

  setPageData(resp: ParamRespOpenUI, { numScore, cross, times }: PageParams['PK_SETTLE']): void {
    endGame(resp)
    this.numScore = Math.max(0, Number(numScore) || 0)
    this.labFen.visible = this.numScore > 0
    this.imgAgain.visible = !this.labFen.visible
    if (this.numScore) this.applyFenFun(this.numScore)
    this.labCount.text = `通过:${cross || 0}题`
    this.labTime.text = `用时:${times || 0}秒`
    resp.pagePrepared()
  }

  /** Counts up to the score, a step a frame. */
  applyFenFun(score: number): void {
    const steps = score > STEPS ? STEPS : 1
    const step = Math.floor(score / steps)
    let done = 0
    const count = () => {
      done++
      this.labFen.text = `${done < steps ? step * done : shownScore(score)}分`
      if (done === steps) clock.clearAll(this)
    }
    clock.frameLoop(1, this, count)
  }

  async getGoFun(): Promise<void> {
    await closePage(this)
    // a game that won no item leads back to the map: its page lies below, but is over
    if (!this.numScore || !(await openPage(PageConfig.SPIRTEGETITEMS))) backToMap()
  }
}
