import { classes, clock, Node, pointer, stage, type Touch } from '../../engine'
import type { DragObj } from './DragObj'
import type { DropObj } from './DropObj'

declare module '../../engine/display/elements' {
  interface Runtimes {
    DragViewBox: DragViewBox
  }
}

/** The box reports a placed piece: the piece, the piece that stood there before, the place. */
export const EVENT_SUCCESS = 'EVENT_SUCCESS'
/** The box reports a piece that was sent back: the piece, null, the place that refused it, if one did. */
export const EVENT_FAILD = 'EVENT_FAILD'

declare module '../../engine/display/node' {
  interface NodeEvents {
    [EVENT_SUCCESS]: true
    [EVENT_FAILD]: true
  }
}

const EDGE = 60
const RAISED = 100
/** How far a child's finger misses its target, in stage points: 2 to 3 mm on a phone. */
const MISS = 30
/** A finger that moves less than this taps or rests. */
const SLIP = 20

/** A finger that leaves the screen is never released, so drags end at its edge. */
export const fingerAtEdge = (): boolean => {
  const { x, y } = pointer
  return Math.min(x, y, stage.width - x, stage.height - y) < EDGE
}

interface Home {
  x: number
  y: number
  zOrder: number
  scaleX: number
  scaleY: number
  highlighted: boolean
}

/** Moves pieces ("dragbox") onto places ("dropbox"). A piece stands on a place when both have the same x and y. */
export class DragViewBox extends Node {
  override mouseThrough = true
  /** A piece let go beside all places takes the first free one instead of going home. */
  changDragView = false
  slcDragObj: DragObj | null = null
  initBoxDragData: Record<string, Home> = {}
  private start: DropObj | null = null

  get BoxDrag(): Node {
    return this.getChildByName('dragbox')!
  }

  get BoxDrop(): Node {
    return this.getChildByName('dropbox')!
  }

  override onEnable(): void {
    this.init()
    stage.on('press', this, this.onPressBeside)
  }

  override onDisable(): void {
    stage.off('press', this, this.onPressBeside)
  }

  init(): void {
    this.addListener()
  }

  addListener(): void {
    for (const drag of this.drags) this.addOneListener(drag)
  }

  addOneListener(drag: DragObj): void {
    drag.on('press', this, this.onDragDown, [drag])
    this.saveDragBoxInitData(drag)
  }

  saveDragBoxInitData(drag: DragObj): void {
    const { name, x, y, zOrder, scaleX, scaleY, highlight } = drag
    this.initBoxDragData[name] = { x, y, zOrder, scaleX, scaleY, highlighted: !!highlight?.visible }
  }

  removeDragData({ name }: DragObj): void {
    delete this.initBoxDragData[name]
  }

  resetAllDrag(): void {
    // a piece that a finger still holds would land on a place that has been filled
    if (this.slcDragObj) this.letGo(this.slcDragObj)
    for (const drag of this.drags) this.resetSingleDragObj(drag)
  }

  resetSingleDragObj(drag: DragObj): void {
    const home = this.initBoxDragData[drag.name]
    if (!home) return
    const { highlighted, ...place } = home
    Object.assign(drag, place)
    if (drag.highlight) drag.highlight.visible = highlighted
  }

  resetZorder(drag: DragObj): void {
    drag.zOrder = this.initBoxDragData[drag.name]?.zOrder ?? drag.zOrder
  }

  onDragDown(drag: DragObj): void {
    this.slcDragObj = drag
    this.start = this.drops.find((drop) => stands(drag, drop)) ?? null
    drag.zOrder = RAISED
    drag.once('dragend', this, this.onDragEnd, [drag])
    clock.frameLoop(10, this, this.onLoopCheckFollow, [drag])
    drag.startDrag()
  }

  /** A finger that comes down beside the pieces takes the nearest waiting one, once it moves. */
  private onPressBeside({ target }: Touch): void {
    if (!target.holds(this)) return
    const drag = missed(this.drags).find((it) => this.waits(it) && canBeHit(it))
    if (!drag) return
    pointer.on('move', this, this.takeMissed, [drag])
    pointer.once('release', this, this.forgetMissed)
  }

  private takeMissed(drag: DragObj): void {
    if (!hasMoved()) return
    this.forgetMissed()
    // a dialog may have come since, or the end of the game
    if (!canBeHit(drag)) return
    this.onDragDown(drag)
    const { x, y } = this.fromStage(pointer.x, pointer.y)
    drag.pos(x, y).startDrag()
  }

  private forgetMissed(): void {
    pointer.off('move', this, this.takeMissed)
  }

  onLoopCheckFollow(drag: DragObj): void {
    if (!fingerAtEdge()) return
    this.letGo(drag)
    this.sendBack(drag)
  }

  /** Ends the drag without placing the piece, and without an event. */
  private letGo(drag: DragObj): void {
    clock.clear(this, this.onLoopCheckFollow)
    drag.off('dragend', this, this.onDragEnd)
    drag.stopDrag()
  }

  onDragEnd(drag: DragObj): void {
    clock.clear(this, this.onLoopCheckFollow)
    const drop = this.placeMeant(drag)
    if (!drop) {
      this.sendBack(drag)
      return
    }
    if (!suits(drag, drop)) {
      this.resetSingleDragObj(drag)
      this.event(EVENT_FAILD, [drag, null, drop])
      return
    }
    // dropped exactly on the middle of the place, the piece itself is found there
    const before = this.getDragByDrop(drop).find((it) => it !== drag || this.start === drop) ?? null
    if (before && this.start) before.pos(this.start.x, this.start.y)
    else if (before) this.resetSingleDragObj(before)
    drag.pos(drop.x, drop.y)
    this.resetZorder(drag)
    this.event(EVENT_SUCCESS, [drag, before, drop])
  }

  getDropByNull(): DropObj | null {
    return this.drops.find((drop) => !this.getDragByDrop(drop).length) ?? null
  }

  getDragByDrop(drop?: DropObj | null): DragObj[] {
    return drop ? this.drags.filter((drag) => stands(drag, drop)) : []
  }

  /** The place under the finger. */
  getAllDropbyDragHit(_drag?: DragObj): DropObj | null {
    return this.dropAt(pointer)
  }

  /** The place under the piece itself. */
  getDragOnDropObj(drag?: DragObj | null): DropObj | null {
    return drag ? this.dropAt(this.toStage(drag.x, drag.y)) : null
  }

  getAnwser(): boolean {
    return this.checkDropOnAllDragIsRight()
  }

  checkDropOnAllDragIsRight(): boolean {
    return this.drops.every((drop) => this.checkDropOnDragIsRight(drop))
  }

  checkDropOnDragIsRight(drop: DropObj): boolean {
    return this.getDragByDrop(drop)[0]?.name === drop.rightDragObjName
  }

  private get drags(): DragObj[] {
    return this.BoxDrag.children as DragObj[]
  }

  private get drops(): DropObj[] {
    return this.BoxDrop.children as DropObj[]
  }

  /** Whether the piece waits to be placed. Where pieces change places, all of them stand on one, and each may be taken. */
  private waits(drag: DragObj): boolean {
    return this.changDragView || !this.drops.some((drop) => stands(drag, drop))
  }

  /** A taken place has to be hit: else a piece meant for the next place would push out one that lies right. */
  private placeMeant(drag: DragObj): DropObj | null {
    const hit = this.getAllDropbyDragHit(drag)
    // a tap moves nothing, not even on the rim of a piece that is larger than its place
    if (!hasMoved()) return this.start ?? hit
    if (hit) return hit
    const isFree = (drop: DropObj) => this.changDragView || !this.getDragByDrop(drop).length
    return missed(this.drops).find((drop) => suits(drag, drop) && isFree(drop)) ?? null
  }

  private dropAt({ x, y }: { x: number; y: number }): DropObj | null {
    return this.drops.find((drop) => drop.contains(x, y)) ?? null
  }

  private sendBack(drag: DragObj): void {
    // a piece that hasn't moved still takes up its own place
    const free = this.changDragView ? (this.getDropByNull() ?? this.start) : null
    if (free) {
      drag.pos(free.x, free.y)
      this.resetZorder(drag)
    } else this.resetSingleDragObj(drag)
    this.event(EVENT_FAILD, [drag, null, null])
  }
}

const suits = (drag: DragObj, drop: DropObj): boolean => String(drop.group ?? '') === String(drag.group ?? '')
const canBeHit = (drag: DragObj): boolean => stage.nodeOver(drag) === drag
const hasMoved = (): boolean => pointer.way >= SLIP

/** What the finger hits or just misses, the nearest first. */
function missed<T extends Node>(nodes: readonly T[]): T[] {
  const atMost = (way: number) => Math.max(-MISS, Math.min(MISS, way))
  const far = new Map<T, number>()
  for (const node of nodes) {
    const middle = node.toStage(node.width / 2, node.height / 2)
    const [x, y] = [middle.x - pointer.x, middle.y - pointer.y]
    if (node.contains(pointer.x + atMost(x), pointer.y + atMost(y))) far.set(node, Math.hypot(x, y))
  }
  return [...far.keys()].sort((a, b) => far.get(a)! - far.get(b)!)
}

const stands = (drag: DragObj, drop: DropObj): boolean => drag.x === drop.x && drag.y === drop.y

classes.register('DragViewBox', DragViewBox)
