import type { VxSkeleton } from '../../components/VxSkeleton'
import { backTo, logged, PAGE_CONFIG, Switch, stretch, switchPage, ViewUtil } from '../../core'
import { clock, stage, Timeline } from '../../engine'
import { E_UI_TYPE, type IUIPage, mantle, type ParamReqOpenUI, type ParamRespOpenUI } from '../../framework'
import { requestBookHome } from '../common/pictureBooks'
import { ExpandHomeUI } from './layouts/ExpandHomeUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    EXPANDHOME: Params
  }
}

const BLINK = 500
/** So near to an end of the scenes, the arrow to that side hides. */
const NEAR = 5
/** All pages of the level. Others may lie below: the shell can open the pet over any page, and the pet leads here. */
const ALL = { type: E_UI_TYPE.LAYER_2 }

interface Params {
  /** Where the way back leads. */
  from?: ParamReqOpenUI
}

/** The way into the pet's world, the bedtime stories and the picture books: three scenes side by side. */
export class ExpandHome extends ExpandHomeUI implements IUIPage {
  private _from?: ParamReqOpenUI
  private readonly blinking = [this.jiantou_zuo, this.jiantou_you].map((arrow) =>
    new Timeline().to(arrow, { alpha: 0 }, BLINK).to(arrow, { alpha: 1 }, BLINK),
  )

  setPageData(resp: ParamRespOpenUI, params: Params): void {
    this.showSize()
    this.btn_swcj.on('click', this, this.onOpenJingLingUi)
    this.btn_pictureBook.on('click', this, this.onOpenpictureBook)
    this.btn_sleepStory.on('click', this, this.onSleepStory)
    this._bt_back.on('click', this, this.onBack)
    this._panel.hScrollBar.changeHandler = (value) => this.onChangPanel(value)
    const figures = [
      [this._ske_tz_bm, 725],
      [this._ske_td_yoni, 624],
      [this._ske_tz_rk, 720],
    ] as const
    for (const [figure, y] of figures) {
      figure.y = y * stretch.y
      this.rolePlay(figure)
    }
    this.jiantouAui()
    mantle.playMusic('pages/expand/expandHome/sound/bg.mp3', 0)
    // the pet comes back here by an entry of its own, which does not know where the child came from
    const { from } = { ...(PAGE_CONFIG.EXPANDHOME.params as Params), ...params }
    this._from = from
    resp.pagePrepared()
  }

  override onPageClose(): void {
    for (const timeline of this.blinking) timeline.pause()
  }

  /** The middle scene faces the child. */
  private showSize(): void {
    this._panel.width = stage.width
    clock.frameOnce(1, this, () => {
      const { hScrollBar } = this._panel
      hScrollBar.value = hScrollBar.max / 2
    })
  }

  private rolePlay(figure: VxSkeleton): void {
    figure.play(Math.random() < 0.5 ? 'stand1' : 'stand2')
    figure.addStopEvent(this, this.rolePlay, [figure])
  }

  private jiantouAui(): void {
    for (const timeline of this.blinking) timeline.play(true)
  }

  private onChangPanel(value: number): void {
    this.jiantou_you.visible = value <= this._panel.hScrollBar.max - NEAR
    this.jiantou_zuo.visible = value >= NEAR
  }

  private onOpenJingLingUi(): void {
    logged(ViewUtil.openSpiritBaby())
  }

  private onSleepStory(): void {
    switchPage(ALL, PAGE_CONFIG.SLEEPSTORYHOME)
  }

  private async onOpenpictureBook(): Promise<void> {
    if (Switch.SWITCH_PROHIBIT_PICTUREBOOK) {
      ViewUtil.showAlertView({ desc: '敬请期待！', onlyOneButton: true })
      return
    }
    const data = await requestBookHome()
    if (!data || this.destroyed) return
    await switchPage(ALL, PAGE_CONFIG.PICTURE_BOOK_HOME, { data, from: PAGE_CONFIG.EXPANDHOME })
  }

  private onBack(): void {
    backTo(ALL, this._from ?? PAGE_CONFIG.COURSE_LIST)
  }
}
