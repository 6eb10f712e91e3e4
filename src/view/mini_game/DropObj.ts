/*
 * Registers a node that marks where a piece may land; it only holds data, and the box around it
 * compares positions, groups and names.
 */
import { classes, Node } from '../../engine'
import { nameByPlace } from './nameByPlace'

declare module '../../engine/display/elements' {
  interface Runtimes {
    DropObj: DropObj
  }
}

/** A place for pieces in a `DragViewBox`. */
export class DropObj extends Node {
  /** The piece that belongs here. */
  rightDragObjName = ''
  group?: number | string
  cusAttribute: unknown = ''
  cusAttribute1: unknown = ''
  private area: unknown

  constructor() {
    super()
    // With its anchor in the middle, equal x and y put a piece's middle on the place's.
    this.anchorX = 0.5
    this.anchorY = 0.5
  }

  override onEnable(): void {
    nameByPlace(this, 'drop')
  }

  getArea(): unknown {
    return this.area
  }
  setArea(value: unknown): void {
    this.area = value
  }
}

classes.register('DropObj', DropObj)
