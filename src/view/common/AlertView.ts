/*
 * Fills the dialog with what the caller passed and leads all three buttons into one way out. A tap
 * goes to leave, which slides the box up, and then to close, which waits for the page to be gone
 * before it looks up the calling page. That order lets a button's method open another alert.
 */
import { type AlertParam, closePage, viewOf } from '../../core'
import { ease, stage, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { AlertViewUI } from './layouts/AlertViewUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    ALERT: AlertParam
  }
}

const TIME = 150

const log = (what: string): void => mantle.getLogger().debug(`弹窗-${what}`)

/** The app's one dialog. A button's method runs on the page that asked, once the dialog has gone. */
export class AlertView extends AlertViewUI implements IUIPage {
  /**
   * Kept for close, which needs callPage; the methods themselves travel as click arguments.
   */
  private param: AlertParam = {}

  constructor() {
    super()
    this._img_box.y = -stage.height / 2
  }

  setPageData(_resp: ParamRespOpenUI, param: AlertParam): void {
    log('显示')
    this.param = param
    const { title, desc, descAlign, btLeftLabel, btRightlabel, btLeftCallback, btRightCallback, callPage } = param
    log(`参数:${JSON.stringify({ title, desc, btLeftLabel, btRightlabel })}`)
    // A missing or empty title or text leaves what the layout holds, while the button labels below
    // have fixed defaults.
    if (title) this._label_title.text = title
    if (desc) this._label_desc.text = desc
    this._label_desc.align = descAlign === 'left' ? 'left' : 'center'
    this._bt_left.label = btLeftLabel || '确定'
    this._bt_right.label = btRightlabel || '取消'
    if (param.onlyOneButton) {
      this._bt_right.visible = false
      this._bt_left.centerX = 0
    }
    // Only a report: the dialog still opens, and close skips the method.
    if ((btLeftCallback || btRightCallback) && !callPage)
      mantle.getLogger().error('AlertView参数中配置了按钮回调，但没有配置callPage参数,按钮回调将不会执行')
    this._bt_left.on('click', this, this.leave, ['左按钮', btLeftCallback])
    this._bt_right.on('click', this, this.leave, ['右按钮', btRightCallback])
    this._bt_close.on('click', this, this.leave, ['关闭按钮', undefined])
    tween.to(this._img_box, { y: this.height / 2 }, TIME, ease.backOut)
    this.ignoreOldTaps()
  }

  private leave(button: string, method?: () => void): void {
    log(button)
    // the first button counts
    this.leaving = true
    tween.to(this._img_box, { y: -this.height / 2 }, TIME, ease.linear, () => this.close(method))
  }

  /**
   * A page that has closed since the question was put is no longer found, so its method is logged
   * as lost instead of run.
   */
  private async close(method?: () => void): Promise<void> {
    log('关闭')
    await closePage(this)
    const { callPage } = this.param
    if (!method || !callPage) return
    const view = viewOf(callPage)
    if (view) method.call(view)
    else mantle.getLogger().error(`找不到对应界面：model:${callPage.model},page:${callPage.page}`)
  }
}
