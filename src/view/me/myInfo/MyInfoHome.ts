/*
 * Shows one view of the child's profile at a time, chosen by the tabs in the bar. The views are
 * steps of the registration; each tap on another tab destroys the current one and builds the next
 * from the stored user data. An edit therefore shows on the certificate as soon as that tab is
 * opened again.
 */
import '../../../components/VxSkeleton'
import { E_TYPE_DATA, GlobalDataCenter, type UserRecord } from '../../../core'
import { type Class, type Node, stage, type Touch, type View } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { MyInfoHomeUI } from './layouts/MyInfoHomeUI'
import { MyInfoBirthday } from './MyInfoBirthday'
import { MyInfoCertificate } from './MyInfoCertificate'
import { MyInfoName } from './MyInfoName'
import { MyInfoSex } from './MyInfoSex'

/** A step of the registration that shows what is stored. */
interface InfoView extends View {
  /**
   * Called before init, so a view can prepare its nodes here and fill them there.
   */
  setPageData(resp: ParamRespOpenUI, params: object): void
  init(user: Partial<UserRecord>): void
  onPageClose(): void
}

/** The child's profile: the certificate, and what can be changed on it. */
export class MyInfoHome extends MyInfoHomeUI implements IUIPage {
  /**
   * The tab whose view is open; undefined until init opens the certificate.
   */
  private _currBt?: Node
  private _data: Partial<UserRecord> = {}
  /**
   * Ties each tab to its view. The keys are nodes of the layout, so they must exist by the time
   * this field is initialised.
   */
  private readonly views = new Map<Node, Class<InfoView>>([
    [this._bt_certificate, MyInfoCertificate],
    [this._bt_sex, MyInfoSex],
    [this._bt_name, MyInfoName],
    [this._bt_birthday, MyInfoBirthday],
  ])

  setPageData(resp: ParamRespOpenUI): void {
    // Half the stage less 530: a stage 1280 wide gives 110.
    this._role_show_x = stage.width / 2 - 530
    this._bt_back.on('click', this, this.leave)
    this.init()
    this.showAni()
    resp.pagePrepared()
  }

  override onPageClose(): void {
    mantle.stopAllSound()
  }

  private init(): void {
    for (const button of this.views.keys())
      button.on('click', this, ({ currentTarget }: Touch) => this.onBtnClick(currentTarget))
    this.onBtnClick(this._bt_certificate)
  }

  private onBtnClick(button: Node): void {
    // A second tap on the open tab must not rebuild its view, as that would lose what was typed or
    // chosen.
    if (button === this._currBt) return
    const [old] = this._box_views.children as InfoView[]
    old?.onPageClose()
    old?.destroy()
    const view = new (this.views.get(button)!)()
    this._currBt = button
    view.visible = true
    // Must come before setPageData, where intoProfile reads the view's width and height to size
    // its ground.
    view.size(stage.width, stage.height)
    this._data = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA) ?? {}
    const resp = { params: {} } as ParamRespOpenUI
    view.setPageData(resp, resp)
    view.init(this._data)
    this._box_views.addChild(view)
  }
}
