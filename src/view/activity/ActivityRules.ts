/*
 * Shows the rules of the campaign in a panel that scales up on opening. The close button plays the
 * way back, and the page is removed only when that tween has ended.
 */
import { closePage } from '../../core'
import { ease, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { ActivityRulesUI } from './layouts/ActivityRulesUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    ACTIVITY_RULES: Rules
  }
}

interface Rules {
  activityDetail?: string
}

/** Grows out of the middle, and shrinks into the button that opens it. */
export class ActivityRules extends ActivityRulesUI implements IUIPage {
  setPageData(_resp: ParamRespOpenUI, params: Rules): void {
    this.html_rule.text = params.activityDetail
    this.btn_close.on('click', this, this.onClose)
    // The tween names only its end values, so the start has to be set here.
    this.box_container.scale(0)
    tween.to(this.box_container, { scaleX: 1, scaleY: 1 }, 200)
  }

  private onClose(): void {
    tween.to(this.box_container, { x: 100, y: 45, scaleX: 0, scaleY: 0 }, 500, ease.expoInOut, () => closePage(this))
  }
}
