import { closePage } from '../../core'
import { clock } from '../../engine'
import { type IUIPage, mantle } from '../../framework'
import { StartPageUI } from './layouts/StartPageUI'

/** A bar that fills again and again. Nothing opens it yet. */
export class StartPage extends StartPageUI implements IUIPage {
  setPageData(): void {
    this._bt_back.on('click', this, this.onBack)
    this._progressBar.on('change', this, this.onChange)
    clock.frameLoop(2, this, this.changeValue)
  }

  onBack(): void {
    closePage(this)
  }

  changeValue(): void {
    const bar = this._progressBar
    bar.value = (bar.value < 1 ? bar.value : 0) + 0.005
  }

  onChange(value: number): void {
    mantle.getLogger().debug(`进度：${Math.floor(value * 100)}%`)
  }
}
