/*
 * Asks whether large cache folders should be cleared, and closes itself after either answer.
 * setPageData fills in the size and drops the box in from above; the left button clears the
 * folders, while the other two slide the box out again. Each way ends in close.
 */
import { closePage, ViewUtil } from '../../../core'
import { ease, stage, tween } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { clearFolders } from './clearFolders'
import { CacheClearNoticeViewUI } from './layouts/CacheClearNoticeViewUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    ME_SETTING_CACHE_NOTICE: Param
  }
}

interface Param {
  callback?: () => void
  pathCache?: readonly string[]
  /** In GB. */
  totalCache?: number | string
}

const TIME = 150

/** Offers to clear folders that have grown large. */
export class CacheClearNoticeView extends CacheClearNoticeViewUI implements IUIPage {
  private param: Param = {}

  setPageData(resp: ParamRespOpenUI, param: Param): void {
    this.param = param
    // The layout's text holds a $ where the size belongs; a totalCache of 2 puts 2GB there.
    this._label_desc.text = this._label_desc.text.replace('$', `${param.totalCache}GB`)
    this._bt_left.on('click', this, this.clear)
    this._bt_right.on('click', this, this.leave)
    this._bt_close.on('click', this, this.leave)
    // Starts one stage height above the middle, so that the tween brings the box in from outside.
    this._img_box.centerY = -stage.height
    tween.to(this._img_box, { centerY: 0 }, TIME, ease.backOut)
    this.ignoreOldTaps()
    resp.pagePrepared()
  }

  /**
   * Runs the callback whether or not the folders were cleared, and doesn't tell it which.
   */
  override onPageClose(): void {
    this.param.callback?.()
  }

  private async clear(): Promise<void> {
    ViewUtil.showLoading()
    // Without pathCache the list is empty. A failure only changes the tip; the notice closes all
    // the same.
    const cleared = await clearFolders(this.param.pathCache ?? [])
    ViewUtil.tips({ content: cleared ? '清理缓存成功' : '清理缓存失败，请进入用户中心手动清理' })
    ViewUtil.hideLoading()
    this.close()
  }

  private leave(): void {
    this.leaving = true
    // The page is closed only when the slide has ended, or the box would vanish at once.
    tween.to(this._img_box, { centerY: -stage.height }, TIME, ease.linear, () => this.close())
  }

  private close(): void {
    closePage(this)
  }
}
