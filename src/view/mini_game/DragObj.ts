import { classes, Node } from '../../engine'
import type { DropObj } from './DropObj'
import { nameByPlace } from './nameByPlace'

declare module '../../engine/display/elements' {
  interface Runtimes {
    DragObj: DragObj
  }
}

/** A piece that can be dragged in a `DragViewBox`. Games keep data of their own on it. */
export class DragObj extends Node {
  /** Only a place of the same group takes the piece. */
  group?: number | string
  cusAttribute: unknown
  cusAttribute1: unknown
  rightDropObjName?: string
  canSelect = false
  hasDrop = false
  filterColor = '#ffff00'
  filterBlur = 6
  soundPath = ''
  readonly isSelect = false
  /** The look of a piece that stands out: its child "bg", unless it was given another one. */
  highlight: Node | null = null
  private curDrop: DropObj | null = null
  private frontDrop: DropObj | null = null

  constructor() {
    super()
    this.anchorX = 0.5
    this.anchorY = 0.5
  }

  override onEnable(): void {
    nameByPlace(this, 'drag')
    this.zOrder = this.parent!.getChildIndex(this)
    this.highlight ??= this.getChildByName('bg')
    if (this.highlight) this.highlight.visible = false
  }

  setBg(child: Node): void {
    this.highlight = child
  }

  init(): void {
    this.curDrop = null
    this.frontDrop = null
  }

  getCurDrop(): DropObj | null {
    return this.curDrop
  }
  setCurDrop(drop: DropObj | null): void {
    this.curDrop = drop
  }

  getFrontDrop(): DropObj | null {
    return this.frontDrop
  }
  setFrontDrop(drop: DropObj | null): void {
    this.frontDrop = drop
  }
}

classes.register('DragObj', DragObj)
