import { CUtils, openPage, PAGE_CONFIG, ViewUtil, viewOf } from '../../core'
import { type Goods, isVisitor } from '../common/shop/goods'
import type { MallHome } from './MallHome'
import { SpecsCloseType } from './specs'

const mall = () => viewOf<MallHome>(PAGE_CONFIG.MALL_HOME)

/** Comes before goods are bought: the parent gate, and for a visitor the question for a phone number, which Apple's devices skip. */
export class MallProcessOfPurchase {
  static readonly instance = new MallProcessOfPurchase()

  start(itemData: Goods | undefined, closeType: SpecsCloseType, callback?: () => void): void {
    const buy = () => {
      if (closeType === SpecsCloseType.BUY_NOW) openPage(PAGE_CONFIG.PRODUCT_SPECS, { data: itemData, closeType })
      else callback?.()
    }
    this.parentAuth(() => {
      if (CUtils.getIsIos() || !isVisitor()) buy()
      else this.showBindPhone(buy)
    })
  }

  /** Asks once per visit to the shop. */
  parentAuth(callback: () => void): void {
    const home = mall()
    if (home?.hasParentAuth) {
      callback()
      return
    }
    const success = () => {
      if (home) home.hasParentAuth = true
      callback()
    }
    ViewUtil.showParentAuthView({ success })
  }

  private showBindPhone(buy: () => void): void {
    const callback = () => {
      mall()?.updateUserInfo?.()
      buy()
    }
    openPage(PAGE_CONFIG.PAY_BIND_PHONE, { noBtnBack: false, callback })
  }
}
