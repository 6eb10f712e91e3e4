/*
 * Shows one goods item as a card and leads on from it: a tap on the card opens the details behind
 * the parent gate, and the buy button starts the purchase. Both use the `data` that `setData`
 * stored last.
 */
import { DEFAULT_SOUND, openPage, PAGE_CONFIG } from '../../core'
import { mantle } from '../../framework'
import type { Goods } from '../common/shop/goods'
import { MallItemUI } from './layouts/MallItemUI'
import { MallProcessOfPurchase } from './MallProcessOfPurchase'
import { SpecsCloseType } from './specs'

const dir = 'pages/mall/image'
const TAG_WIDTH = 120

/** The card of one goods item. */
export class MallItem extends MallItemUI {
  private data?: Goods

  constructor() {
    super()
    this.box.on('click', this, this.showDetail)
    this.btnBuy.on('click', this, this.onClickBuy)
    this.imgStatus.on('loaded', this, this.autoImgStatusSize)
  }

  setData(data?: Goods): void {
    // Without data the card keeps what it showed before.
    if (!data) return
    this.data = data
    const { tagResourceUrl, showIcon, goodsName, actualPrice, buttonType } = data
    this.imgStatus.skin = tagResourceUrl ?? ''
    this.bg.skin = showIcon || `${dir}/item_bg.png`
    this.txtName.text = goodsName
    this.txtCurrentPrice.text = `${actualPrice}元`
    this.btnBuy.skin = `${dir}/btn_buy_${buttonType === 1 ? 'now' : 'discount'}.png`
  }

  /** Large tags are shrunk. */
  private autoImgStatusSize(): void {
    // Runs on the picture's `loaded` event, because the true size is unknown until then. A tag of
    // 240 by 80 gets the scale 0.5 and becomes 120 by 40; one of 100 wide keeps its size.
    const { width, height } = this.imgStatus.source!
    const scale = Math.min(1, TAG_WIDTH / width)
    this.imgStatus.size(width * scale, height * scale)
  }

  private showDetail(): void {
    mantle.playSound(DEFAULT_SOUND.CLICK)
    MallProcessOfPurchase.instance.parentAuth(() => openPage(PAGE_CONFIG.PRODUCT_DETAILS, this.data!))
  }

  private onClickBuy(): void {
    MallProcessOfPurchase.instance.start(this.data, SpecsCloseType.BUY_NOW)
  }
}
