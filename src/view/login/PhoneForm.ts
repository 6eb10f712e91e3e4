import {
  Agreements,
  closePage,
  logged,
  openPage,
  PAGE_CONFIG,
  type PageParams,
  stretch,
  switchPage,
  ViewUtil,
} from '../../core'
import type { Image, Label, Node } from '../../engine'
import { E_UI_TYPE, type IUIPage, type ParamRespOpenUI } from '../../framework'
import { SmsForm } from '../common/SmsForm'
import { toggleConsent } from './consent'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    LOGIN_PHONE: { callBack?: () => void }
  }
}

/** The login by phone number, and the binding of one to a WeChat account. */
export abstract class PhoneForm extends SmsForm implements IUIPage {
  declare readonly _zhantai: Image
  declare readonly _person: Image
  declare readonly _getCodeImg: Image
  declare readonly _getCodelabel: Label
  declare readonly _img_agree: Image
  declare readonly _img_goui: Image
  declare readonly _lab_agree: Label
  declare readonly links: Node
  declare readonly _text_agreement: Label
  declare readonly _bt_login: Node
  declare readonly _bt_back: Node

  private callBack?: () => void

  setPageData(resp: ParamRespOpenUI, { callBack }: PageParams['LOGIN_PHONE']): void {
    this.callBack = callBack
    this.place(this._zhantai, this._person)
    this._bt_getCode.on('click', this, this.onGetCode)
    this._bt_login.on('click', this, () => logged(this.onLogin()))
    this._bt_back.on('click', this, this.onBack)
    this._text_agreement.on('click', this, this.onShowAgreements)
    this._img_agree.on('click', this, () => toggleConsent(this._img_goui, this._lab_agree, this.links))
    resp.pagePrepared()
  }

  /** Moves nodes from their places in the design to those on this screen. */
  protected place(...nodes: Node[]): void {
    for (const node of nodes) node.pos(node.x * stretch.x, node.y * stretch.y)
  }

  onShowAgreements(): void {
    openPage(PAGE_CONFIG.USER_AREEMENTS, { title: '用户隐私协议', content: Agreements.agreement_privacy })
  }

  onBack(): void {
    this.callBack?.()
    closePage(this)
  }

  protected override requestCode(): Promise<void> {
    return super.requestCode({ areaCode: 86 })
  }

  protected showCountDown(seconds?: number): void {
    this._getCodeImg.visible = !seconds
    this._getCodelabel.visible = !!seconds
    this._getCodelabel.text = `${seconds}s`
  }

  protected override isReady(): boolean {
    if (!this._img_goui.visible) ViewUtil.tips({ content: '请先勾选,并阅读用户隐私协议' })
    return this._img_goui.visible
  }

  protected async openRegHome(): Promise<void> {
    await switchPage({ type: E_UI_TYPE.LAYER_1 }, PAGE_CONFIG.REGISTER_HOME)
  }

  protected async onOpenUi(): Promise<void> {
    await switchPage({ type: E_UI_TYPE.LAYER_1 }, PAGE_CONFIG.COURSE_LIST)
  }
}
