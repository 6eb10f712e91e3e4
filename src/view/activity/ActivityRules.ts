import { closePage } from '../../core'
import { ease, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { ActivityRulesUI } from './layouts/ActivityRulesUI'

/** Grows out of the middle, and shrinks into the button that opens it. */
export class ActivityRules extends ActivityRulesUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI): void {
    const data = resp.data as { activityDetail?: string } | undefined
    this.html_rule.text = data?.activityDetail
    this.btn_close.on('click', this, this.onClose)
    this.box_container.scale(0)
    tween.to(this.box_container, { scaleX: 1, scaleY: 1 }, 200)
  }

  private onClose(): void {
    tween.to(this.box_container, { x: 100, y: 45, scaleX: 0, scaleY: 0 }, 500, ease.expoInOut, () => closePage(this))
  }
}
