import { AutoOpenPage, openCourse, PROTO, RECOED_EVENT_TYPE, request, ViewUtil } from '../../core'
import { ease, type Node, tween, View } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import type { Section } from './sections'

/** Has lessons played again. When the server demands it, only a parent can close the popup. */
export class ReviewPopup extends View implements IUIPage {
  declare readonly _box_container: Node
  declare readonly _bt_close: Node
  declare readonly _bt_start: Node
  private _force = false

  constructor() {
    super()
    this._box_container.scale(0)
  }

  setPageData(resp: ParamRespOpenUI): void {
    this._force = !!(resp.params as { force?: boolean }).force
    this._bt_close.on('click', this, this.closeMe)
    this._bt_start.on('click', this, this.startReview)
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
    resp.pagePrepared()
  }

  onPageUnfold(): void {}
  onPageFold(): void {}
  onPageClose(): void {}

  protected sections(): Section[] {
    return []
  }

  private startReview(): void {
    const sections = this.sections()
    openCourse(
      sections.map(({ resource }) => resource),
      sections.map(({ info }) => info),
    )
      .then(() => mantle.closeSelfUI(this))
      .catch(console.error)
  }

  private closeMe(): void {
    if (!this._force) {
      this.leave().catch(console.error)
      return
    }
    ViewUtil.showParentAuthView({
      success: () => {
        request(PROTO.RECORD_EVENT_LOG, { eventType: RECOED_EVENT_TYPE.TYPE_CLOSE_CONSTAINT }).catch(console.warn)
        this.leave().catch(console.error)
      },
    })
  }

  private async leave(): Promise<void> {
    await mantle.closeSelfUI(this)
    AutoOpenPage.AutoOpen()
  }
}
