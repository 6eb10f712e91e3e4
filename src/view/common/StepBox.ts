/*
 * Stacks choices as rows in a box and sets the box's height to fit them. Setting `value` builds a
 * row for each choice through the subclass's `createRow`, and a tap passes first the value and
 * then the index to the two handlers. Hovering only switches the row's mark.
 */
import { Image, type Label, Node, type Touch } from '../../engine'

type Insets = Partial<Record<'left' | 'right' | 'top' | 'bottom', number>>

export interface StepRow extends Node {
  readonly label: Label
  isSelectd: boolean
}

const EDGE = 5

/** The choices of a folding list, one below the other. The page itself shows and hides the box. */
export abstract class StepBox<Value> extends Node {
  itemClickHandler: ((value: Value) => void) | null = null
  itemChangeHandler: ((index: number) => void) | null = null
  /**
   * Added before the rows, so it is drawn behind them.
   */
  private readonly back = this.addChild(new Image())
  protected readonly rows = this.addChild(new Node())

  constructor() {
    super()
    Object.assign(this.rows, { left: EDGE, right: EDGE, top: EDGE, bottom: EDGE })
  }

  /** Negative insets reach beyond the box. */
  bg(skin: string, sizeGrid = '', insets: Insets = {}): void {
    Object.assign(this.back, { skin, sizeGrid, ...insets })
  }

  set value(values: readonly Value[]) {
    // A missing or empty list changes nothing, and the code below can count on a last row.
    if (!values?.length) return
    values.forEach((value, i) => {
      const row = this.rows.addChild(this.createRow(value))
      row.y = i * row.height
      row.scale(this.rows.width / row.width)
      row.on('click', this, (touch: Touch) => this.onItemClick(touch, row, value))
      row.on('enter', this, () => this.mark(row, true))
      row.on('leave', this, () => this.mark(row, false))
    })
    // With three rows of 60 the last stands at 120, which makes the box 180 high.
    const last = this.rows.children.at(-1)!
    this.height = last.y + last.height
  }

  dispose(): void {
    this.itemClickHandler = this.itemChangeHandler = null
    this.destroyChildren()
  }

  protected abstract createRow(value: Value): StepRow

  protected mark(row: StepRow, on: boolean): void {
    row.isSelectd = on
  }

  protected onItemClick(_touch: Touch, row: StepRow, value: Value): void {
    // Looked up before the handlers run, since one that calls `dispose` destroys the rows. The
    // second handler is then null and is skipped.
    const index = this.rows.getChildIndex(row)
    this.itemClickHandler?.(value)
    this.itemChangeHandler?.(index)
  }
}
