import { Brio } from '../../../bridge'
import { closePage, isOpen, logged, viewOf } from '../../../core'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { EVENT_PIMMOSHOW, TASK_BTN_TYPE, TASK_UI_TYPE, UPDATEDAOJU } from '../constants'
import { enterArena } from '../errand'
import { PageConfig } from '../PageConfig'
import { SendMsg } from '../SendMsg'
import type { TalkParam } from '../SpiritViewUtil'
import { SpiritTalkUI } from './layouts/SpiritTalkUI'

/** The mascot says one line at the foot of the screen, and the child's answer leads on. */
export class SpiritTalk extends SpiritTalkUI implements IUIPage {
  private param!: TalkParam

  setPageData(_resp: ParamRespOpenUI, param: TalkParam): void {
    this.param = param
    Brio.eventBus.event(EVENT_PIMMOSHOW, false)
    this.pi_mmo.play('chuxian_talk2', false)
    if (param.title) this.say(param.title)
    const arrow = param.btn_type === TASK_BTN_TYPE.SANJIAO
    this.img_jiantou.visible = arrow
    this.btn_ok.visible = !arrow
    if (arrow) {
      this.once('click', this, this.answer)
      return
    }
    this.btn_label.text = param.btn_type === TASK_BTN_TYPE.TIAOZHAN ? '挑战' : '好的'
    this._bg.once('click', this, this.close)
    this.btn_ok.once('click', this, this.answer)
  }

  /** In lines of about the same length: no letter stands alone on the last one. */
  private say(text: string): void {
    const { _lable } = this
    _lable.text = text
    const lines = _lable.lines.length
    if (lines === 1) return
    while (_lable.lines.length === lines) _lable.width -= 10
    _lable.width += 10
  }

  private answer(): void {
    const { callback, callPage, type, id } = this.param
    const view = callPage && viewOf(callPage)
    if (view) logged(Promise.resolve(callback?.call(view)))
    else if (callback) mantle.getLogger().error(`找不到对应界面：model:${callPage?.model},page:${callPage?.page}`)
    if (type === TASK_UI_TYPE.LUNCKYSTART) this.on_openLunck(id)
    if (type === TASK_UI_TYPE.JINGJICHANG) enterArena(id)
    this.close()
  }

  /** The server may give the item, as a lucky star. Its answer may get lost, so without a star the items are counted anew. */
  async on_openLunck(id?: number): Promise<void> {
    await SendMsg.getInstance().send({ equipmentId: id }, PROTO_SPIRITBABY.SENDLUCKYSTAR)
    if (!isOpen(PageConfig.SPIRITLUCKYSTAR)) Brio.eventBus.event(UPDATEDAOJU)
  }

  private close(): void {
    closePage(this)
    Brio.eventBus.event(EVENT_PIMMOSHOW, true)
  }
}
