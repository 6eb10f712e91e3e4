import { ColorMatrixFilter, Container, type FederatedPointerEvent, type Filter, Point, type PointData } from 'pixi.js'
import { GlowFilter } from 'pixi-filters/glow'
import { clock } from '../common/clock'
import { EventDispatcher } from '../common/events'
import { endOf } from '../common/lifetime'
import type { Class } from '../common/registry'
import { type Drawn, GLANCE, isTouchType, owner, pointer, Touch, type TouchType, touchEvents } from './pointer'
import type { Script } from './script'

/** Distances to the parent's edges, or from its centre. */
interface Rules {
  left?: number | null
  right?: number | null
  top?: number | null
  bottom?: number | null
  centerX?: number | null
  centerY?: number | null
}

export interface HitArea {
  contains(x: number, y: number): boolean
}

export interface Glow {
  color: string
  blur: number
}

/** Where destroyed nodes draw: late replies may still write to them. */
const nowhere = new Container()

/** Nodes alive in the whole app. */
export const nodeCount = { now: 0 }

/** Pass PixiJS's events on. All nodes share these functions: each registers itself as their `this`. */
const forward = Object.fromEntries(
  (Object.keys(touchEvents) as TouchType[]).map((type) => [
    type,
    function (this: Node, event: FederatedPointerEvent) {
      if (type === 'click' && pointer.scrolled) return
      try {
        this.event(type, new Touch(type, this, event))
      } catch (error) {
        // a press that fails must not cost the tap that follows
        reportError(error)
      }
    },
  ]),
) as Record<TouchType, (this: Node, event: FederatedPointerEvent) => void>

/**
 * The names of all events of nodes, so that none is misspelt. A class with an event of its own adds a line, here in `components`:
 * `declare module '../engine/display/node' { interface NodeEvents { unlocked: true } }`
 */
export interface NodeEvents extends Record<TouchType, true> {
  resize: true
  display: true
  undisplay: true
  dragmove: true
  dragend: true
  change: true
  start: true
  end: true
  loaded: true
  complete: true
  stopped: true
  focus: true
  input: true
  blur: true
  fit: true
  key: true
}

/**
 * Whatever stands on a screen. It keeps place, size, order and listeners itself and tells its PixiJS container what to draw:
 * a width never scales, a z-order never moves a child's index, and every node can have children.
 */
export class Node extends EventDispatcher<keyof NodeEvents> {
  /** For the engine alone. */
  pixi: Drawn = new Container()
  name = ''
  parent: Node | null = null
  readonly children: Node[] = []
  destroyed = false
  onStage = false

  /** Off: the node and all in it are no target, and the touch falls through to what lies below, but not through a page. */
  mouseEnabled = true
  /** The framework is closing this page: nothing in it is a target. */
  leaving = false
  /** On: only the children are hit, never the node's own empty area. */
  mouseThrough = false
  /** Takes touches without a listener, too. */
  swallow = false
  /** The root of a page: what it shows shields the pages below it. */
  isPage = false
  /** Children are drawn and touched inside the node's rectangle only. */
  clips = false
  /** Takes the touches in place of the node's rectangle, in the node's coordinates. It may lie outside the rectangle. */
  hitArea: HitArea | null = null

  protected setWidth: number | null = null
  protected setHeight: number | null = null
  /** How many containers at the bottom are the node's own drawing. */
  protected drawn = 0

  #x = 0
  #y = 0
  #scaleX = 1
  #scaleY = 1
  #anchorX = 0
  #anchorY = 0
  #pivotX: number | null = null
  #pivotY: number | null = null
  #pivots = false
  #zOrder = 0
  #gray = false
  #disabled = false
  #glow: Glow | null = null
  #mask: Node | null = null
  /** The node that this one masks. */
  #masked: Node | null = null
  #rules: Rules | null = null
  #sorted = false
  #touchTypes = 0
  #changedAt = Number.NEGATIVE_INFINITY
  #scripts: Script[] | null = null

  constructor() {
    super()
    this.pixi[owner] = this
    nodeCount.now++
  }

  // ---- place and size

  get x(): number {
    return this.#x
  }
  set x(value: number) {
    this.#x = value
    this.pixi.x = value
  }

  get y(): number {
    return this.#y
  }
  set y(value: number) {
    this.#y = value
    this.pixi.y = value
  }

  /** Setting it never scales the node, and scaling never changes it. Until it is set, it is the content's width. */
  get width(): number {
    return this.setWidth ?? this.contentWidth()
  }
  set width(value: number | null) {
    const width = value === null ? null : Math.max(0, Number(value) || 0)
    if (width === this.setWidth) return
    this.setWidth = width
    this.resized(true, false)
  }

  get height(): number {
    return this.setHeight ?? this.contentHeight()
  }
  set height(value: number | null) {
    const height = value === null ? null : Math.max(0, Number(value) || 0)
    if (height === this.setHeight) return
    this.setHeight = height
    this.resized(false, true)
  }

  size(width: number, height: number): this {
    this.width = width
    this.height = height
    return this
  }

  pos(x: number, y: number): this {
    this.x = x
    this.y = y
    return this
  }

  scale(x: number, y = x): this {
    this.scaleX = x
    this.scaleY = y
    return this
  }

  get scaleX(): number {
    return this.#scaleX
  }
  set scaleX(value: number) {
    this.#scaleX = value
    this.pixi.scale.x = value
    // a node that grows and shrinks about its middle stays where it is
    if (this.#rules && this.#anchorX !== 0.5) this.#placeX()
  }

  get scaleY(): number {
    return this.#scaleY
  }
  set scaleY(value: number) {
    this.#scaleY = value
    this.pixi.scale.y = value
    if (this.#rules && this.#anchorY !== 0.5) this.#placeY()
  }

  /** The point that x and y stand for, as a part of the width. The node turns and scales about it. */
  get anchorX(): number {
    return this.#anchorX
  }
  set anchorX(value: number) {
    this.#anchorX = value || 0
    this.#movePivot()
    this.#placeX()
  }

  get anchorY(): number {
    return this.#anchorY
  }
  set anchorY(value: number) {
    this.#anchorY = value || 0
    this.#movePivot()
    this.#placeY()
  }

  /** The anchor in points. Where it is set, `anchorX` doesn't count. */
  get pivotX(): number {
    return this.#pivotX ?? this.#anchorX * this.width
  }
  set pivotX(value: number | null) {
    this.#pivotX = value
    this.#movePivot()
    this.#placeX()
  }

  get pivotY(): number {
    return this.#pivotY ?? this.#anchorY * this.height
  }
  set pivotY(value: number | null) {
    this.#pivotY = value
    this.#movePivot()
    this.#placeY()
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.pixi.angle
  }
  set rotation(value: number) {
    this.pixi.angle = value
  }

  get skewX(): number {
    return (this.pixi.skew.x * 180) / Math.PI
  }
  set skewX(value: number) {
    this.pixi.skew.x = (value * Math.PI) / 180
  }

  get skewY(): number {
    return (this.pixi.skew.y * 180) / Math.PI
  }
  set skewY(value: number) {
    this.pixi.skew.y = (value * Math.PI) / 180
  }

  get left(): number | null {
    return this.#rules?.left ?? null
  }
  set left(value: number | null) {
    this.#rule('left', value)
  }

  get right(): number | null {
    return this.#rules?.right ?? null
  }
  set right(value: number | null) {
    this.#rule('right', value)
  }

  get top(): number | null {
    return this.#rules?.top ?? null
  }
  set top(value: number | null) {
    this.#rule('top', value)
  }

  get bottom(): number | null {
    return this.#rules?.bottom ?? null
  }
  set bottom(value: number | null) {
    this.#rule('bottom', value)
  }

  get centerX(): number | null {
    return this.#rules?.centerX ?? null
  }
  set centerX(value: number | null) {
    this.#rule('centerX', value)
  }

  get centerY(): number | null {
    return this.#rules?.centerY ?? null
  }
  set centerY(value: number | null) {
    this.#rule('centerY', value)
  }

  /** How far the content reaches: here, the visible children. */
  protected contentWidth(): number {
    let most = 0
    for (const it of this.children) {
      if (it.visible)
        most = Math.max(most, it.#x - it.#before(it.#scaleX, it.pivotX, it.width) + it.width * Math.abs(it.#scaleX))
    }
    return most
  }

  protected contentHeight(): number {
    let most = 0
    for (const it of this.children) {
      if (it.visible)
        most = Math.max(most, it.#y - it.#before(it.#scaleY, it.pivotY, it.height) + it.height * Math.abs(it.#scaleY))
    }
    return most
  }

  /** Called after every change of the node's size, set or measured. */
  protected resized(x = true, y = true): void {
    this.#movePivot()
    for (const child of this.children) {
      if (x) child.#placeX()
      if (y) child.#placeY()
    }
    if (x) this.#placeX()
    if (y) this.#placeY()
    this.parent?.contentChanged()
    if (this.hasListener('resize')) this.event('resize')
  }

  /** A child came, went, or changed its size. */
  protected contentChanged(): void {
    const x = this.setWidth === null
    const y = this.setHeight === null
    // the node itself has to be placed anew only where its rules or its anchor depend on the measured size
    if ((x || y) && (this.#rules || this.#anchorX || this.#anchorY) && !this.#measuring) {
      this.#measuring = true
      this.resized(x, y)
      this.#measuring = false
    } else if ((x || y) && !this.#measuring) this.parent?.contentChanged()
  }
  #measuring = false
  /** Set while the node stretches: else one that juts out of a parent which is as large as its content grows for ever. */
  #stretchingX = false
  #stretchingY = false

  #movePivot(): void {
    const moves = this.#pivotX !== null || this.#pivotY !== null || this.#anchorX !== 0 || this.#anchorY !== 0
    // PixiJS makes a pivot when it is first asked for
    if (moves || this.#pivots) this.pixi.pivot.set(this.pivotX, this.pivotY)
    this.#pivots = moves
  }

  #rule(name: keyof Rules, value: number | null): void {
    const number = value === null || value === undefined || Number.isNaN(Number(value)) ? null : Number(value)
    if (!this.#rules) {
      if (number === null) return
      this.#rules = {}
    }
    this.#rules[name] = number
    if (name === 'left' || name === 'right' || name === 'centerX') this.#placeX()
    else this.#placeY()
  }

  /** How much of the drawn size lies before the point that x or y stands for. */
  #before(scale: number, pivot: number, size: number): number {
    return scale < 0 ? (size - pivot) * -scale : pivot * scale
  }

  #placeX(): void {
    const rules = this.#rules
    const { parent } = this
    if (!rules || !parent) return
    const { left = null, right = null, centerX = null } = rules
    if (left === null && right === null && centerX === null) return
    const room = parent.width
    const scale = Math.abs(this.#scaleX)
    if (left !== null && right !== null) {
      const width = Math.max(0, room - left - right) / (scale || 1)
      if (width !== this.setWidth && !this.#stretchingX) {
        this.setWidth = width
        this.#stretchingX = true
        this.resized(true, false)
        this.#stretchingX = false
      }
    }
    const size = this.width * scale
    const before = this.#before(this.#scaleX, this.pivotX, this.width)
    if (left !== null) this.x = left + before
    else if (right !== null) this.x = room - right - size + before
    else this.x = (room - size) / 2 + centerX! + before
  }

  #placeY(): void {
    const rules = this.#rules
    const { parent } = this
    if (!rules || !parent) return
    const { top = null, bottom = null, centerY = null } = rules
    if (top === null && bottom === null && centerY === null) return
    const room = parent.height
    const scale = Math.abs(this.#scaleY)
    if (top !== null && bottom !== null) {
      const height = Math.max(0, room - top - bottom) / (scale || 1)
      if (height !== this.setHeight && !this.#stretchingY) {
        this.setHeight = height
        this.#stretchingY = true
        this.resized(false, true)
        this.#stretchingY = false
      }
    }
    const size = this.height * scale
    const before = this.#before(this.#scaleY, this.pivotY, this.height)
    if (top !== null) this.y = top + before
    else if (bottom !== null) this.y = room - bottom - size + before
    else this.y = (room - size) / 2 + centerY! + before
  }

  // ---- looks

  get alpha(): number {
    return this.pixi.alpha
  }
  set alpha(value: number) {
    this.pixi.alpha = value
  }

  get visible(): boolean {
    return this.pixi.visible
  }
  set visible(value: boolean) {
    if (this.pixi.visible === !!value) return
    this.pixi.visible = !!value
    this.parent?.contentChanged()
  }

  /** Drawing order among siblings; equal ones keep their order. Child indexes stay as they are. */
  get zOrder(): number {
    return this.#zOrder
  }
  set zOrder(value: number) {
    if (this.#zOrder === value) return
    this.#zOrder = value
    if (this.parent) this.parent.#sort()
  }

  get gray(): boolean {
    return this.#gray
  }
  set gray(value: boolean) {
    this.#gray = !!value
    this.#filter()
  }

  /** Grey, and hears no touch. */
  get disabled(): boolean {
    return this.#disabled
  }
  set disabled(value: boolean) {
    this.#disabled = !!value
    this.#filter()
  }

  get glow(): Glow | null {
    return this.#glow
  }
  set glow(value: Glow | null) {
    this.#glow = value
    this.#filter()
  }

  /** This node is seen only where the mask draws something. The mask leaves its parent for this node's coordinates. */
  get mask(): Node | null {
    return this.#mask
  }
  set mask(value: Node | null) {
    if (value === this.#mask || this.destroyed) return
    const old = this.#mask
    this.#mask = value
    if (old) {
      old.#masked = null
      this.pixi.mask = null
      this.undraw(old.pixi)
    }
    if (!value) return
    value.removeSelf()
    value.#unmask()
    value.#masked = this
    this.draw(value.pixi)
    this.pixi.setMask({ mask: value.maskShape(), channel: 'alpha' })
  }

  /** Stops masking, before the node goes elsewhere. */
  #unmask(): void {
    if (this.#masked) this.#masked.mask = null
  }

  /** What PixiJS takes as the shape when this node is a mask. */
  protected maskShape(): Container {
    return this.pixi
  }

  #filter(): void {
    if (this.destroyed) return
    const filters: Filter[] = []
    if (this.#gray || this.#disabled) filters.push(greyFilter())
    if (this.#glow) filters.push(glowFilter(this.#glow))
    this.pixi.filters = filters.length ? filters : null
  }

  /** What the children are drawn in: the container itself, unless they scroll in it. */
  protected get childrenPixi(): Container {
    return this.pixi
  }

  /** Adds to the node's own drawing, below its children. A node that is drawn so is no child. */
  protected draw(part: Container | Node): void {
    if (!this.destroyed) this.pixi.addChildAt(drawingOf(part), this.drawn++)
  }

  protected undraw(part: Container | Node): void {
    const drawing = drawingOf(part)
    if (drawing.parent !== this.pixi || this.destroyed) return
    this.pixi.removeChild(drawing)
    this.drawn--
  }

  // ---- tree

  get numChildren(): number {
    return this.children.length
  }

  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, this.children.length - (child.parent === this ? 1 : 0))
  }

  addChildren(...children: Node[]): void {
    for (const child of children) this.addChild(child)
  }

  addChildAt<T extends Node>(child: T, index: number): T {
    if (this.destroyed || child.destroyed) return child
    const was = child.parent
    if (was === this) {
      this.children.splice(this.children.indexOf(child), 1)
      this.children.splice(index, 0, child)
      this.#sort(true)
      return child
    }
    was?.removeChild(child)
    child.#unmask()
    if (index === this.children.length) this.children.push(child)
    else this.children.splice(index, 0, child)
    child.parent = this
    const ground = this.childrenPixi
    ground.addChildAt(child.pixi, Math.min(this.#below + index, ground.children.length))
    if (this.#sorted || child.#zOrder) this.#sort()
    child.#placeX()
    child.#placeY()
    this.contentChanged()
    if (this.onStage) child.enterStage()
    return child
  }

  removeChild<T extends Node>(child: T): T {
    const index = this.children.indexOf(child)
    if (index < 0) return child
    this.children.splice(index, 1)
    child.parent = null
    this.childrenPixi.removeChild(child.pixi)
    if (child.onStage) child.leaveStage()
    this.contentChanged()
    return child
  }

  removeSelf(): this {
    this.parent?.removeChild(this)
    return this
  }

  removeChildren(from = 0, to = this.children.length - 1): void {
    for (const child of this.children.slice(from, to + 1)) this.removeChild(child)
  }

  destroyChildren(): void {
    for (const child of [...this.children]) child.destroy()
  }

  /** The caller names the child's class, as the layout has it. */
  getChildAt<T extends Node = Node>(index: number): T {
    return this.children[index] as T
  }

  getChildByName<T extends Node = Node>(name: string): T | null {
    return (this.children.find((child) => child.name === name) as T | undefined) ?? null
  }

  getChildIndex(child: Node): number {
    return this.children.indexOf(child)
  }

  setChildIndex(child: Node, index: number): void {
    this.addChildAt(child, index)
  }

  /** Whether a node is this one, or lies anywhere in it. */
  holds(node: Node | null): boolean {
    for (let at = node; at; at = at.parent) if (at === this) return true
    return false
  }

  #sort(force = false): void {
    if (this.destroyed) return
    this.#sorted = this.children.some((child) => child.#zOrder !== 0)
    if (!this.#sorted && !force && this.#inOrder()) return
    const order = this.#sorted ? [...this.children].sort((a, b) => a.#zOrder - b.#zOrder) : this.children
    const ground = this.childrenPixi
    const below = this.#below
    order.forEach((child, i) => {
      if (ground.children[below + i] !== child.pixi) ground.setChildIndex(child.pixi, below + i)
    })
  }

  #inOrder(): boolean {
    const ground = this.childrenPixi
    const below = this.#below
    return this.children.every((child, i) => ground.children[below + i] === child.pixi)
  }

  /** How many containers of the node's own drawing lie below the children. */
  get #below(): number {
    return this.childrenPixi === this.pixi ? this.drawn : 0
  }

  // ---- life

  /** The node came onto the stage with its tree, children before parents. Hiding and showing don't count. */
  onEnable?(): void
  /** The node left the stage. */
  onDisable?(): void

  /** For the stage and the parent alone. */
  enterStage(): void {
    if (this.onStage || this.destroyed) return
    this.onStage = true
    for (const child of [...this.children]) child.enterStage()
    for (const script of [...(this.#scripts ?? [])]) script.enable()
    this.onEnable?.()
    this.event('display')
  }

  leaveStage(): void {
    if (!this.onStage) return
    this.onStage = false
    for (const child of [...this.children]) child.leaveStage()
    for (const script of [...(this.#scripts ?? [])]) script.disable()
    this.onDisable?.()
    this.event('undisplay')
  }

  addScript<T extends Script>(script: T): T {
    script.owner = this
    this.#scripts ??= []
    this.#scripts.push(script)
    if (this.onStage) script.enable()
    return script
  }

  getScript<T extends Script>(cls: Class<T>): T | null {
    return (this.#scripts?.find((script) => script instanceof cls) as T | undefined) ?? null
  }

  /** Ends listeners, timers and tweens of the node and, unless told otherwise, of all in it. */
  destroy(withChildren = true): void {
    if (this.destroyed) return
    this.removeSelf()
    this.#unmask()
    if (this.onStage) this.leaveStage()
    this.destroyed = true
    for (const child of [...this.children]) {
      if (withChildren) child.destroy()
      else this.removeChild(child)
    }
    for (const script of this.#scripts ?? []) script.destroy()
    this.#scripts = null
    this.#mask?.destroy()
    endOf(this)
    this.forgetListeners()
    const { pixi } = this
    this.pixi = nowhere
    pixi[owner] = undefined
    pixi.destroy({ children: true })
    nodeCount.now--
  }

  // ---- touch

  get listens(): boolean {
    return this.#touchTypes > 0 || this.swallow
  }

  get deaf(): boolean {
    return !this.mouseEnabled || this.leaving || this.#disabled || !this.#isSeen
  }

  /**
   * Call it when the node shows something new, which a finger that is tapping there doesn't mean. The node hears taps again
   * after a moment, and those of that finger once it has paused.
   */
  ignoreOldTaps(): void {
    this.#changedAt = clock.local
  }

  get #isSeen(): boolean {
    return clock.local - this.#changedAt >= GLANCE && pointer.hasSeen(this.#changedAt)
  }

  protected override listenersChanged(type: string): void {
    if (!isTouchType(type) || this.destroyed) return
    const now = this.hasListener(type)
    this.#touchTypes += now ? 1 : -1
    if (now) this.pixi.on(touchEvents[type], forward[type], this)
    else this.pixi.off(touchEvents[type], forward[type], this)
    this.pixi.eventMode = this.#touchTypes > 0 ? 'static' : 'passive'
  }

  containsLocal({ x, y }: PointData): boolean {
    if (this.hitArea) return this.hitArea.contains(x, y)
    return x >= 0 && y >= 0 && x < this.width && y < this.height
  }

  /** Whether a stage point lies in the touch area; right for hidden nodes and for one that just moved. */
  contains(stageX: number, stageY: number): boolean {
    return this.containsLocal(this.fromStage(stageX, stageY))
  }

  /** A point of this node, in the coordinates of the stage. */
  toStage(x = 0, y = 0): Point {
    return this.#root().toLocal(new Point(x, y), this.pixi)
  }

  fromStage(x: number, y: number): Point {
    return this.pixi.toLocal(new Point(x, y), this.#root())
  }

  #root(): Container {
    let top: Node = this
    while (top.parent) top = top.parent
    return top.pixi
  }

  /** The node follows the finger, with the grab offset kept, until release or `stopDrag`; either way "dragend" is told. */
  startDrag(): void {
    if (!this.parent || this.destroyed) return
    const at = this.parent.fromStage(pointer.x, pointer.y)
    this.#grab = { x: this.#x - at.x, y: this.#y - at.y }
    pointer.holds = this
    pointer.on('move', this, this.#follow)
    pointer.on('release', this, this.stopDrag)
  }

  stopDrag(): void {
    if (!this.#grab) return
    this.#grab = null
    pointer.holds = null
    pointer.off('move', this, this.#follow)
    pointer.off('release', this, this.stopDrag)
    this.event('dragend')
  }

  get dragging(): boolean {
    return this.#grab !== null
  }

  #grab: PointData | null = null

  #follow(): void {
    if (!this.#grab || !this.parent) return
    const at = this.parent.fromStage(pointer.x, pointer.y)
    this.pos(at.x + this.#grab.x, at.y + this.#grab.y)
    this.event('dragmove')
  }
}

const drawingOf = (part: Container | Node): Container => (part instanceof Node ? part.pixi : part)

let grey: ColorMatrixFilter | undefined
function greyFilter(): Filter {
  if (!grey) {
    grey = new ColorMatrixFilter({ resolution: 'inherit' })
    grey.desaturate()
  }
  return grey
}

const glows = new Map<string, GlowFilter>()
function glowFilter({ color, blur }: Glow): Filter {
  const key = `${color} ${blur}`
  let filter = glows.get(key)
  if (!filter) {
    filter = new GlowFilter({ color, distance: Math.max(4, blur), outerStrength: 3, innerStrength: 0, quality: 0.2 })
    filter.resolution = 'inherit'
    glows.set(key, filter)
  }
  return filter
}
