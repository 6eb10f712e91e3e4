/*
 * Shows a product of two random factors and compares the typed digits with it after each key. A
 * right answer runs the caller's method and closes the gate; a wrong one stays until it is erased.
 * The close button ends the page without running the method.
 */
import { closePage } from '../../core'
import '../../components/ScaleButton'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { ParentAuthUI } from './layouts/ParentAuthUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    PARENT_AUTH: { success?: () => void }
  }
}

const TAG = '家长认证界面'

/** From 6 to 9. */
const factor = (): number => Math.ceil(4 * Math.random() + 5)

/** Keeps young children from a step that is meant for parents, by a multiplication. */
export class ParentAuth extends ParentAuthUI implements IUIPage {
  private answer = ''
  private success?: () => void

  setPageData(_resp: ParamRespOpenUI, { success }: { success?: () => void }): void {
    this.success = success
    this.labAnswer1.text = ''
    this.labAnswer2.text = ''
    const [a, b] = [factor(), factor()]
    this._num1.text = a
    this._num2.text = b
    // The product has two digits, such as 7 x 8 = 56, so two labels hold every answer.
    this.answer = String(a * b)
    mantle.getLogger().debug(`${TAG},${a}x${b}`)
    // A key's place among the children is its digit, so the layout must keep the keys in order
    // from 0.
    this._box_option.children.forEach((key, digit) => {
      key.on('click', this, this.enter, [digit])
    })
    this._bt_delete.on('click', this, this.erase)
    this._bt_close.on('click', this, this.close)
    this.ignoreOldTaps()
  }

  override onPageClose(): void {
    this.success = undefined
  }

  private enter(digit: number): void {
    const slot = [this.labAnswer1, this.labAnswer2].find(({ text }) => !text)
    if (!slot) return
    slot.text = digit
    if (this.labAnswer1.text + this.labAnswer2.text !== this.answer) return
    // Runs before close, since closing the page drops the method.
    this.success?.()
    mantle.getLogger().debug(`${TAG},答案正确`)
    this.close()
  }

  /**
   * Takes the last digit first, so the second place is never filled while the first is empty.
   */
  private erase(): void {
    const slot = this.labAnswer2.text ? this.labAnswer2 : this.labAnswer1
    slot.text = ''
  }

  private close(): void {
    closePage(this)
  }
}
