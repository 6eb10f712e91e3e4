import { classes, type Glow, Node } from '../../engine'
import { nameByPlace } from './nameByPlace'

declare module '../../engine/display/elements' {
  interface Runtimes {
    SelectableObj: SelectableObj
  }
}

/** A tap picks it, another one drops it. Picked, it shows its child "fg", or glows when it has none. */
export class SelectableObj extends Node {
  filterColor = '#ffff00'
  filterBlur = 6
  clickHanler: ((item: SelectableObj) => void) | null = null
  private picked = false
  /** Made at the first pick, and kept with its colour. */
  private light: Glow | null = null

  constructor() {
    super()
    this.on('click', this, this.toggle)
  }

  get isSelected(): boolean {
    return this.picked
  }
  set isSelected(value: boolean) {
    this.picked = value
    const front = this.getChildByName('fg')
    if (front) {
      front.visible = value
      return
    }
    if (value) this.light ??= { color: this.filterColor, blur: this.filterBlur }
    this.glow = value ? this.light : null
  }

  override onEnable(): void {
    nameByPlace(this, 'sel')
    this.anchorX = 0.5
    this.anchorY = 0.5
    this.isSelected = this.picked
  }

  private toggle(): void {
    this.isSelected = !this.picked
    this.clickHanler?.(this)
  }
}

classes.register('SelectableObj', SelectableObj)
