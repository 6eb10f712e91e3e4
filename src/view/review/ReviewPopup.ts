/*
 * Base of the popups that ask for lessons to be played again. `setPageData` connects the buttons
 * and lets the box grow; from then on either the start button opens the course or the close button
 * leads to the next automatic page. A subclass supplies the content through `sections`.
 */
import { AutoOpenPage, closePage, logged, openCourse, PROTO, RECOED_EVENT_TYPE, request, ViewUtil } from '../../core'
import { ease, type Node, tween, View } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import type { Section } from './sections'

/** Has lessons played again. When the server demands it, only a parent can close the popup. */
export class ReviewPopup extends View implements IUIPage {
  declare readonly _box_container: Node
  declare readonly _bt_close: Node
  declare readonly _bt_start: Node
  private _force = false

  constructor() {
    super()
    // Starts at no size, so that `setPageData` can let the box grow to full size.
    this._box_container.scale(0)
  }

  setPageData(resp: ParamRespOpenUI, { force = false }: { force?: boolean }): void {
    this._force = force
    this._bt_close.on('click', this, this.closeMe)
    this._bt_start.on('click', this, this.startReview)
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
    resp.pagePrepared()
  }

  /**
   * Asked for at the tap on start, so a subclass must have its data by then.
   */
  protected sections(): Section[] {
    return []
  }

  private async startReview(): Promise<void> {
    const sections = this.sections()
    // The two lists run in step: entry i of one belongs to entry i of the other. The popup closes
    // after the opening has succeeded, and does not call `AutoOpen`, as the course comes next.
    await openCourse(
      sections.map(({ resource }) => resource),
      sections.map(({ info }) => info),
    )
    closePage(this)
  }

  private closeMe(): void {
    if (!this._force) {
      this.leave()
      return
    }
    // Without success nothing happens and the popup stays. The log request is not waited for, so
    // it cannot delay the closing.
    ViewUtil.showParentAuthView({
      success: () => {
        logged(
          request(PROTO.RECORD_EVENT_LOG, { eventType: RECOED_EVENT_TYPE.TYPE_CLOSE_CONSTAINT }, { loading: false }),
        )
        this.leave()
      },
    })
  }

  /**
   * The popup has to be gone before the next page is looked for.
   */
  private async leave(): Promise<void> {
    await closePage(this)
    AutoOpenPage.AutoOpen()
  }
}
