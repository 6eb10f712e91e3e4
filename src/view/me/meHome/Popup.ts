/*
 * Opens with a spring and closes by its own button. Layouts built on it must supply _box_container
 * and _bt_close, since setPageData uses both without a check.
 */
import { closePage } from '../../../core'
import { ease, type Node, tween, View } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'

/** Springs up over the user centre. */
export class Popup extends View implements IUIPage {
  declare readonly _box_container: Node
  declare readonly _bt_close: Node

  setPageData(_resp: ParamRespOpenUI): void {
    this._bt_close.on('click', this, this.close)
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
  }

  protected close(): void {
    this.leaving = true
    closePage(this)
  }
}
