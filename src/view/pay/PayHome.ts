/*
 * Slides the plans page in from both edges while the plans are being requested, and slides it out
 * again before leaving. A successful payment requests the plans once more, so the cards are drawn
 * from fresh data.
 */
import { load, PAGE_CONFIG, TRY_AGAIN } from '../../core'
import { clock, stage, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { offerAgain } from '../common/offerAgain'
import { type Plan, requestGoods } from '../common/shop/goods'
import { PayHomeUI } from './layouts/PayHomeUI'

const SLIDE = 500

/** The plans on sale. */
export class PayHome extends PayHomeUI implements IUIPage {
  protected override readonly own = PAGE_CONFIG.PAY_HOME
  protected override readonly noBtnBack = true
  readonly BOX_TOP_INIT_Y = 0
  readonly PANEL_INIT_Y = 130

  setPageData(resp: ParamRespOpenUI): void {
    resp.pagePrepared()
    this.reqPlans()
    this.welcome()
    // Both parts start just out of sight: a top box 200 high begins at -200 and slides to 0, while
    // the panel rises from the bottom edge to 130.
    this.boxTop.y = -this.boxTop.height
    this.panel.y = stage.height
    this.slide(this.BOX_TOP_INIT_Y, this.PANEL_INIT_Y)
  }

  private slide(top: number, panel: number): void {
    tween.to(this.boxTop, { y: top }, SLIDE)
    tween.to(this.panel, { y: panel }, SLIDE)
  }

  override onBack(): void {
    this.leaving = true
    this.slide(-this.boxTop.height, stage.height)
    // Leaving waits 600 ms, 100 longer than the slide, so the page isn't closed in mid-movement.
    clock.once(600, this, super.onBack)
  }

  private async reqPlans(): Promise<void> {
    const plans = await load(this, requestGoods<Plan>(true), { failed: TRY_AGAIN })
    if (offerAgain(this, this.reqPlans, plans)) return
    this.showPlans(plans)
  }

  override onPaySuccess(): void {
    mantle.playSound('pages/pay/sound/subscribe_success.mp3')
    super.onPaySuccess()
    this.reqPlans()
  }
}
