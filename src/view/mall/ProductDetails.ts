/*
 * Shows one goods item and lets the parent buy the spec that is chosen at the moment. The first
 * spec is taken on opening; later ones come back from the spec panel through the `selectSpecs`
 * event, and both ways end in `selectSpecs`, which stores spec and quantity and redraws the price.
 * `buy` then sends the stored pair through the purchase gate before ordering. The description is a
 * comma-separated list of picture addresses, drawn one after another while the page is already in
 * use.
 */
import { Brio } from '../../bridge'
import { closePage, logged, openPage, PAGE_CONFIG, ViewUtil } from '../../core'
import { ease, Image, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { fitPicture } from '../common/fitPicture'
import { type Goods, nameOf, type Spec } from '../common/shop/goods'
import { isReduced } from '../common/shop/money'
import { ProductDetailsUI } from './layouts/ProductDetailsUI'
import { MallProcessOfPurchase } from './MallProcessOfPurchase'
import { order, SpecsCloseType } from './specs'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    PRODUCT_DETAILS: Goods
  }
}

const SPACE = 15

/** One goods item: its picture, its price, and what the shop tells about it. */
export class ProductDetails extends ProductDetailsUI implements IUIPage {
  private resp!: ParamRespOpenUI
  private goodsDetailData!: Goods
  private specsData?: Spec
  private quantity = 1

  setPageData(resp: ParamRespOpenUI, data: Goods): void {
    this.resp = resp
    this.goodsDetailData = data
    this._bt_back.on('click', this, this.onBack)
    this._box_select_specs.on('click', this, this.showSpecsPanel)
    this._btn_buy.on('click', this, this.buy)
    Brio.eventBus.on('selectSpecs', this, this.selectSpecs)
    this.initView(data)
    this.playShowTween()
  }

  private initView({ goodsName, goodsDescription, goodsThingList }: Goods): void {
    this._label_produce_name.text = goodsName
    const [first] = goodsThingList ?? []
    if (first) this.selectSpecs(first)
    if (goodsDescription) {
      // Has to come before `drawImages`, which reads this height as its starting value before its
      // first wait.
      this._box_produce.height -= 50
      logged(this.drawImages(goodsDescription.split(',')))
    } else this._not_procude.visible = true
  }

  /** Pictures one below the other, as wide as the page. One that can't be had leaves no gap. */
  private async drawImages(urls: string[]): Promise<void> {
    const { boxRecommend, box_container, _box_produce } = this
    // The heights without pictures. Later sums start from these, since `bottom` is already the
    // total of what has been drawn.
    const heights = [box_container.height, _box_produce.height]
    let bottom = 0
    for (const url of urls) {
      // Waiting for each picture in turn keeps the order of the description, and `allSettled`
      // turns a failure into a status instead of ending the loop.
      const [{ status }] = await Promise.allSettled([this.resp.loadURLImage(url)])
      // The page may have been closed during the wait, and its boxes must not be touched then.
      if (this.destroyed) return
      if (status === 'rejected') continue
      const image = boxRecommend.addChild(new Image())
      image.skin = url
      // The first picture starts at 0 without a gap. After one that ends at 400, the next starts
      // at 415.
      image.y = bottom && bottom + SPACE
      // Keeps the proportions: in a box 1000 wide, a picture of 500 by 300 becomes 1000 by 600.
      image.size(boxRecommend.width, (image.height * boxRecommend.width) / image.width)
      bottom = image.y + image.height
      boxRecommend.height = bottom
      box_container.height = heights[0]! + bottom
      _box_produce.height = heights[1]! + bottom
    }
  }

  private playShowTween(): void {
    this.box.height = this.height
    this.box.y = this.height / 2
    tween.to(this.box, { y: 0 }, 500, ease.backOut)
  }

  // ---- the chosen spec

  private showSpecsPanel(): void {
    openPage(PAGE_CONFIG.PRODUCT_SPECS, { data: this.goodsDetailData, closeType: SpecsCloseType.BACK_TO_DETAIL })
  }

  selectSpecs(spec: Spec): void {
    const { iconUrl, actualPrice, originPrice } = spec
    const name = nameOf(spec, this.goodsDetailData.goodsName)
    // Specs from the goods item may come without a quantity and count as one; the spec panel adds
    // the number chosen there.
    const quantity = spec.quantity ?? 1
    this.specsData = spec
    this.quantity = quantity
    fitPicture(this.imgGoods, iconUrl, this.imgGoods.parent!.height)
    this._label_specs.text = quantity > 1 ? `${name}*${quantity}` : name
    const { _label_produce_price: price, _label_produce_price_old: old, priceLine } = this
    price.text = `${actualPrice}元`
    old.visible = isReduced(spec)
    old.text = `${originPrice}元`
    // Needs the new price text first, because the old price stands 10 to the right of wherever the
    // current one ends. The line through it takes its width from the old text in the same way.
    old.x = price.x + price.width + 10
    priceLine.width = old.width
  }

  // ---- buttons

  private buy(): void {
    const { specsData: spec, quantity, goodsDetailData } = this
    if (!spec) {
      ViewUtil.tips({ content: '该商品暂时无法购买' })
      return
    }
    // With `BACK_TO_DETAIL`, `start` opens no spec panel and just runs the callback, so it needs
    // no goods. Spec and quantity were read above, so what is ordered is what was shown at the
    // tap.
    MallProcessOfPurchase.instance.start(undefined, SpecsCloseType.BACK_TO_DETAIL, () => {
      order(spec, goodsDetailData.goodsName, quantity)
    })
  }

  private onBack(): void {
    closePage(this)
  }
}
