import { Brio } from '../../../bridge'
import {
  CUtils,
  closePage,
  E_TYPE_DATA,
  GlobalDataCenter,
  isOpen,
  openPage,
  PAGE_CONFIG,
  switchPage,
  ViewUtil,
} from '../../../core'
import { type Image, type Label, type List, type Node, View } from '../../../engine'
import { E_UI_TYPE, type ParamReqOpenUI } from '../../../framework'
import { isVisitor, type Plan } from './goods'

const PLAN_WIDTH = 235
const PLAN_SPACE = 50
/** Between the row of plans and the edges of its panel. */
const INSET = 70

/** A plan's card, as the page fills it. */
interface PlanCard extends Node {
  setData(plan: Plan, callPage: ParamReqOpenUI, callback?: () => void): void
}

/** A page of the shop, with the parent who buys at its top. */
export class ShopPage extends View {
  declare readonly btnBack: Image
  declare readonly boxTop: Node
  declare readonly boxUser: Node
  declare readonly imgAvatar: Image
  declare readonly txtName: Label
  declare readonly subList: List<PlanCard>

  declare protected readonly own: ParamReqOpenUI
  /** Whether the page that asks for a phone number has no way back. */
  protected readonly noBtnBack: boolean = false

  protected welcome(): void {
    this.updateUserInfo()
    this.btnBack.on('click', this, this.onBack)
    this.boxUser.on('click', this, this.clickBoxUser)
    // no part of the app sends this yet
    Brio.eventBus.on('ShowBindPhone', this, this.showBindPhone)
    Brio.eventBus.on('REGISTER_END', this, this.updateUserInfo)
  }

  onBack(): void {
    closePage(this)
  }

  // ---- the parent

  updateUserInfo(): void {
    if (isVisitor()) {
      this.txtName.text = '游客登录'
      return
    }
    const { userAvatarUrl, userName } = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA) ?? {}
    if (userAvatarUrl) this.imgAvatar.skin = userAvatarUrl
    this.txtName.text = userName
  }

  private clickBoxUser(): void {
    if (isVisitor()) switchPage({ type: E_UI_TYPE.LAYER_2 }, PAGE_CONFIG.LOGIN)
    // the user centre lies below
    else if (isOpen(PAGE_CONFIG.ME)) closePage(this)
    else ViewUtil.showMe()
  }

  showBindPhone(): void {
    const { noBtnBack, own: callPage, updateUserInfo: callback } = this
    openPage(PAGE_CONFIG.PAY_BIND_PHONE, { noBtnBack, callPage, callback })
  }

  onPaySuccess(): void {
    ViewUtil.showAlertView({
      desc: '购买成功，快去开启思维成长之旅吧！',
      onlyOneButton: true,
      btLeftLabel: '确定',
      isNews: true,
    })
    this.updateUserInfo()
    if (CUtils.getIsIos() && isVisitor()) this.showBindPhone()
  }

  // ---- the plans

  /** What a card runs on this page when its plan is paid. */
  protected get onPlanPaid(): (() => void) | undefined {
    return this.onPaySuccess
  }

  /** The plans stand in the middle when all have room; else the child can drag the row. */
  protected showPlans(plans: Plan[]): void {
    const { subList } = this
    subList.visible = plans.length > 0
    subList.renderHandler = (card, index) => card.setData(plans[index]!, this.own, this.onPlanPaid)
    subList.array = plans
    const room = subList.parent!.width - INSET * 2
    const row = plans.length * (PLAN_WIDTH + PLAN_SPACE) - PLAN_SPACE
    subList.left = INSET + Math.max(0, (room - row) / 2)
  }
}
