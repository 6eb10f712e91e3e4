import { classes, Image, Node, tween } from '../../engine'
import { matching_item } from './matching_item'

declare module '../../engine/display/elements' {
  interface Runtimes {
    matching_game: matching_game
  }
}

// the game reports the item picked first, the second one, and their line where there is one
export const EVENT_TYPELINE = 'EVENT_TYPELINE'
export const EVENT_TYPERIGHT = 'EVENT_TYPERIGHT'
export const EVENT_TYPEALLRIGHT = 'EVENT_TYPEALLRIGHT'
export const EVENT_TYPEWRONG = 'EVENT_TYPEWRONG'

declare module '../../engine/display/node' {
  interface NodeEvents {
    [EVENT_TYPELINE]: true
    [EVENT_TYPERIGHT]: true
    [EVENT_TYPEALLRIGHT]: true
    [EVENT_TYPEWRONG]: true
  }
}

/** Points that a line grows in a millisecond. */
const SPEED = 2
/** How deep a line takes taps, thin as it is. */
const TAP_DEPTH = 60
const NOBODY = 'abcdefg'

/** Items of two groups, joined by lines: tap one and then the other, or draw from one to the other. */
export class matching_game extends Node {
  override mouseThrough = true
  lineSkin = 'spiritBaby/arena/calculate_game/public/image/progress.png'
  /** 0: the groups stand side by side, 1: one above the other. */
  direction: number | string = 0
  /** How far around its middle an item takes taps, while it has room for a line. */
  reach = 0
  private thickness = 15
  /** All possible lines with their lengths, hidden until drawn. */
  private readonly lines = new Map<Image, number>()
  private waiting: matching_item | null = null
  private current: matching_item | null = null

  get allRight(): boolean {
    return this.items.every((item) => item.isRight)
  }

  set lineWidth(value: number) {
    this.thickness = value
    for (const line of this.lines.keys()) line.height = value
  }

  get lastItemName(): string {
    return this.waiting?.name ?? NOBODY
  }
  set lastItemName(name: string) {
    this.wait(this.getChildByName(name))
  }

  get currItemName(): string {
    return this.current?.name ?? NOBODY
  }
  set currItemName(name: string) {
    this.current = this.getChildByName(name)
  }

  override onEnable(): void {
    if (!this.lines.size) this.layLines()
  }

  reset(): void {
    for (const line of this.lines.keys()) line.visible = false
    for (const item of this.items) item.partners = []
    this.wait(null)
    this.current = null
  }

  onMouseDown(item: matching_item): void {
    this.current = item
  }

  onMouseUp(item: matching_item): void {
    if (item === this.current) {
      // this was a tap: `onClick` comes next
      this.current = null
      return
    }
    this.wait(this.current)
    this.onClick(item)
  }

  onClick(item: matching_item): void {
    this.current = item
    if (item.hasLine) return
    const first = this.waiting
    if (first && item.canConnectWith(first) && first.canConnectWith(item)) {
      this.join(first, item)
      return
    }
    this.wait(item)
    if (first) this.event(EVENT_TYPEWRONG, [first, item])
  }

  private get items(): matching_item[] {
    return this.children.filter((child) => child instanceof matching_item)
  }

  private wait(item: matching_item | null): void {
    if (this.waiting) this.waiting.isSelected = false
    this.waiting = item
    if (item) item.isSelected = true
  }

  private join(first: matching_item, second: matching_item): void {
    const line = this.lineOf(first, second)!
    const length = this.lines.get(line)!
    line.width = 0
    line.visible = true
    // the second tap of a double tap takes no line away
    line.ignoreOldTaps()
    tween.to(line, { width: length }, Math.floor(length / SPEED))
    first.partners.push(second.name)
    second.partners.push(first.name)
    first.isSelected = false
    second.isSelected = false
    this.event(EVENT_TYPELINE, [first, second, line])
    if (first.isRight && second.isRight) this.event(EVENT_TYPERIGHT, [first, second, line])
    if (this.allRight) this.event(EVENT_TYPEALLRIGHT, [first, second])
    this.wait(null)
    this.current = null
  }

  private part(line: Image): void {
    line.visible = false
    const ends = line.name.split('_')
    for (const item of this.items) {
      if (!ends.includes(item.name)) continue
      const at = item.partners.findIndex((name) => ends.includes(name))
      if (at >= 0) item.partners.splice(at, 1)
    }
    this.wait(null)
    this.current = null
  }

  private lineOf(one: matching_item, other: matching_item): Image | undefined {
    const names = [`${one.name}_${other.name}`, `${other.name}_${one.name}`]
    return [...this.lines.keys()].find((line) => names.includes(line.name))
  }

  private layLines(): void {
    const { items } = this
    const layer = new Node().size(1920, 1080)
    layer.name = 'boxLines'
    layer.mouseThrough = true
    layer.zOrder = this.zOrder - 1
    for (const one of items) {
      for (const other of items)
        if (one.mayJoin(other) && !this.lineOf(one, other)) layer.addChild(this.line(one, other))
    }
    this.addChild(layer)
  }

  private line(one: matching_item, other: matching_item): Image {
    const upright = Number(this.direction) === 1
    const oneFirst = upright ? one.y < other.y : one.x < other.x
    const [front, back] = oneFirst ? [one, other] : [other, one]
    const start = edge(front, upright, 1)
    const end = edge(back, upright, 0)
    const [dx, dy] = [end.x - start.x, end.y - start.y]
    const length = Math.hypot(dx, dy)
    const line = new Image()
    this.lines.set(line, length)
    line.name = `${front.name}_${back.name}`
    line.anchorY = 0.5
    line.size(length, this.thickness).pos(start.x, start.y)
    line.rotation = angle(dx, dy, length)
    line.visible = false
    line.hitArea = { contains: (x, y) => x >= 0 && x < length && y >= 0 && y < TAP_DEPTH }
    line.on('click', this, this.part, [line])
    line.on('loaded', null, () => {
      // the halves of the picture are the ends, the column between them is stretched
      const half = line.source!.width / 2
      line.sizeGrid = `0,${half + 1},0,${half - 1}`
    })
    line.skin = this.lineSkin
    return line
  }
}

/** The middle of an item's side: the near one (0) or the far one (1), seen from left or top. */
function edge({ x, y, pivotX, pivotY, width, height }: Node, upright: boolean, far: 0 | 1): { x: number; y: number } {
  const [left, top] = [x - pivotX, y - pivotY]
  return upright ? { x: left + width / 2, y: top + height * far } : { x: left + width * far, y: top + height / 2 }
}

/** Whole degrees, clockwise from the right. */
function angle(dx: number, dy: number, length: number): number {
  const lean = Math.floor((Math.acos(Math.abs(dy) / length) * 180) / Math.PI)
  if (dy < 0) return dx < 0 ? 270 - lean : lean - 90
  return dx < 0 ? 90 + lean : 90 - lean
}

classes.register('matching_game', matching_game)
