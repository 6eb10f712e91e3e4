import { Image, Node, type Touch } from '../../engine'
import { CourseStepItem } from './CourseStepItem'

declare module '../../engine/display/elements' {
  interface Runtimes {
    'view/courseList/CourseStepBox': CourseStepBox
  }
}

type Insets = Partial<Record<'left' | 'right' | 'top' | 'bottom', number>>

const EDGE = 5

/** Texts to choose from, one below the other. It stays open: folding is the page's business. */
export class CourseStepBox extends Node {
  itemClickHandler: ((text: string) => void) | null = null
  itemChangeHandler: ((index: number) => void) | null = null
  private readonly back = this.addChild(new Image())
  private readonly rows = this.addChild(new Node())

  constructor() {
    super()
    Object.assign(this.rows, { left: EDGE, right: EDGE, top: EDGE, bottom: EDGE })
  }

  /** Negative insets reach beyond the box. */
  bg(skin: string, sizeGrid = '', insets: Insets = {}): void {
    Object.assign(this.back, { skin, sizeGrid, ...insets })
  }

  set value(texts: readonly string[]) {
    if (!texts?.length) return
    texts.forEach((text, i) => {
      const row = this.rows.addChild(new CourseStepItem())
      row.y = i * row.height
      row.scale(this.rows.width / row.width)
      row.label.text = text
      row.on('click', this, this.onItemClick)
      row.on('enter', this, this.onItemMouseOver)
      row.on('leave', this, this.onItemMouseOut)
    })
    const last = this.rows.children.at(-1)!
    this.height = last.y + last.height
  }

  dispose(): void {
    this.itemClickHandler = this.itemChangeHandler = null
    this.destroyChildren()
  }

  private onItemClick(touch: Touch): void {
    // what lies round the box folds it
    touch.stopPropagation()
    const row = touch.currentTarget as CourseStepItem
    const index = this.rows.getChildIndex(row)
    this.itemClickHandler?.(row.label.text)
    this.itemChangeHandler?.(index)
  }

  private onItemMouseOver({ currentTarget }: Touch): void {
    ;(currentTarget as CourseStepItem).isSelectd = true
  }

  private onItemMouseOut({ currentTarget }: Touch): void {
    ;(currentTarget as CourseStepItem).isSelectd = false
  }
}
