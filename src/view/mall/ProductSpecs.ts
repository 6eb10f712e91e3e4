/*
 * Lets the parent pick a spec and a quantity, then either orders or hands the choice to the
 * details page. `initSpecs` must run first: it gives each spec a button and selects the first one.
 * From then on a new spec or quantity passes through `setQuantity`, which redraws the texts and
 * the plus and minus buttons, so the display follows `selectedData` and `quantity`. `closeType`
 * decides at the end which way the result goes, and the panel closes after either.
 */
import { Brio } from '../../bridge'
import { closePage, shorten, ViewUtil } from '../../core'
import { type Button, type Image, type Label, type Touch, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { type Goods, nameOf, type Spec } from '../common/shop/goods'
import { yuan } from '../common/shop/money'
import { ProductSpecsUI } from './layouts/ProductSpecsUI'
import { order, SpecsCloseType } from './specs'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    PRODUCT_SPECS: { data?: Goods; closeType: SpecsCloseType }
  }
}

declare module '../../bridge/eventBus' {
  interface BusEvents {
    selectSpecs: Spec
  }
}

const NAME_LENGTH = 5
/** What a second row of buttons adds to the height. */
const ROW = 60

interface SpecsParam {
  data: Goods
  closeType: SpecsCloseType
}

/** The parent chooses a spec of a goods item, and how many. */
export class ProductSpecs extends ProductSpecsUI implements IUIPage {
  private goodsName = ''
  private goodsThingList: Spec[] = []
  private closeType = SpecsCloseType.BUY_NOW
  /** The buttons in use, in the order of the specs. */
  showingBtnList: Button[] = []
  private selectedData?: Spec
  private quantity = 1
  /**
   * Both the smallest quantity and the limit for a spec that names none.
   */
  readonly MIN = 1

  setPageData(_resp: ParamRespOpenUI, { data, closeType }: SpecsParam): void {
    this.closeType = closeType
    this._btn_back.on('click', this, this.onBack)
    this._btn_plus.on('click', this, this.plus)
    this._btn_reduce.on('click', this, this.reduce)
    this._box_class.on('click', this, this.onBoxClassClick)
    this._btn_result.on('click', this, this.resultSpecs)
    this.initSpecs(data)
    this.playShowTween()
    this.ignoreOldTaps()
  }

  private playShowTween(): void {
    tween.to(this._box_content.scale(0), { scaleX: 1, scaleY: 1 }, 200)
  }

  // ---- the specs

  private initSpecs({ goodsName, goodsThingList }: Goods): void {
    // With no specs nothing is selected, so `MAX` equals `MIN` and both quantity buttons are
    // disabled. The result button then shows a tip instead of ordering.
    if (!goodsThingList?.length) {
      this.setPlusAndReduceState()
      return
    }
    this.goodsName = this._label_product_name.text = goodsName
    this.goodsThingList = goodsThingList
    this.initBoxClassBtns(goodsThingList)
    this.selectClass(0)
  }

  /** The buttons are used from the last one back. */
  private initBoxClassBtns(specs: Spec[]): void {
    const buttons = this._box_class.children as Button[]
    // Half the buttons fill one row. With eight buttons, four specs fit, and a fifth makes both
    // boxes 60 higher.
    if (specs.length > buttons.length / 2) {
      this._box_2.height += ROW
      this._box_content.height += ROW
    }
    // With three specs these are the last three children, still in their own order, so index i
    // means the same in both lists. The list must not be empty: `slice(-0)` would return all the
    // buttons.
    this.showingBtnList = buttons.slice(-specs.length)
    this.showingBtnList.forEach((button, i) => {
      button.getChildAt<Label>(2).text = shorten(nameOf(specs[i]!, this.goodsName), NAME_LENGTH)
      button.visible = true
    })
  }

  private onBoxClassClick({ target }: Touch): void {
    // A tap on the box itself, between the buttons, gives -1 and is ignored.
    const index = this.showingBtnList.indexOf(target as Button)
    if (index >= 0) this.selectClass(index)
  }

  private selectClass(index: number): void {
    const spec = this.goodsThingList[index]!
    // Tapping the chosen spec again keeps the quantity, which would otherwise go back to 1.
    if (spec === this.selectedData) return
    this.showingBtnList.forEach((button, i) => {
      // Relies on the child order normal picture, selected picture, name; `initBoxClassBtns` also
      // expects the label at place 2.
      const [normal, selected, name] = button.children as [Image, Image, Label]
      normal.visible = i !== index
      selected.visible = i === index
      name.color = i === index ? '#ffffff' : '#bbbbbb'
    })
    // Stored before `setQuantity`, which draws this spec and reads its limit through `MAX`. The
    // quantity starts again at 1, as the old number could exceed the new limit.
    this.selectedData = spec
    this.setQuantity(1)
  }

  // ---- how many

  /** A spec without a limit is sold one by one. */
  private get MAX(): number {
    // `||` rather than `??`, so that a limit of 0 also counts as no limit.
    return this.selectedData?.limitPurchaseQuantity || this.MIN
  }

  private plus(): void {
    this.setQuantity(Math.min(this.MAX, this.quantity + 1))
  }

  private reduce(): void {
    this.setQuantity(Math.max(this.MIN, this.quantity - 1))
  }

  private setQuantity(quantity: number): void {
    this.quantity = quantity
    this.renderSelected(this.selectedData!)
    this.setPlusAndReduceState()
  }

  private renderSelected(spec: Spec): void {
    const { actualPrice, iconUrl } = spec
    const { quantity } = this
    this._label_sel.text = `已选：${nameOf(spec, this.goodsName)}${quantity > 1 ? `*${quantity}` : ''}`
    this._label_num.text = quantity
    this._label_price.text = `${yuan(actualPrice, quantity)}元`
    this._img_product.skin = iconUrl
  }

  private setPlusAndReduceState(): void {
    // At a limit of 3, minus is disabled at 1, plus at 3, and neither at 2.
    this._btn_reduce.disabled = this.quantity <= this.MIN
    this._btn_plus.disabled = this.quantity >= this.MAX
  }

  // ---- the end

  private resultSpecs(): void {
    const { selectedData: spec, quantity } = this
    if (!spec) {
      ViewUtil.tips({ content: '请选择规格' })
      return
    }
    // The event carries a copy with the quantity added, so the spec inside the goods item stays
    // unchanged.
    if (this.closeType === SpecsCloseType.BUY_NOW) order(spec, this.goodsName, quantity)
    else Brio.eventBus.event('selectSpecs', { ...spec, quantity })
    this.onBack()
  }

  private onBack(): void {
    closePage(this)
  }
}
