import { Brio } from '../../../bridge'
import { classes, Node, stage, type Touch } from '../../../engine'
import type { VxInputImage } from './VxInputImage'
import { EDIR, HIDE_BOARD, KEYBOARD_HIDE, VxKeyboardEvent } from './VxKeyboardEvent'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    VxBaseKeyboard: VxBaseKeyboard
  }
}

const { KEYBOARD_SHOW, HIDE_KEYBOARDS } = VxKeyboardEvent

/** How far outside the keys a finger still means one, in a key's points: to the middle of the frame's edge. */
const SLACK = 8
/** How far below a docked frame a thumb still means a key: to the lower edge of a phone's screen. */
const BELOW = 22

/** Holds a keyboard that lies above all pages, beside the cell that it serves. */
export class VxBaseKeyboard extends Node {
  /** The number of its layout: 1 is `KeyBoard1UI`. */
  pattern: number | string = 1
  /** A tap elsewhere doesn't put it away. */
  fixed = false
  /** The keys stand where this node does, whichever cell they serve. */
  docked = false
  camp?: string | number
  private board: Node | null = null
  /** Whether the last press was on the keys: a finger that slides off them doesn't put them away. */
  private isPressed = false

  constructor() {
    super()
    this.anchorX = 0.5
    this.anchorY = 0.5
  }

  override onEnable(): void {
    if (this.board) return
    const Board = classes.get<Node>(`ui.key_board.KeyBoard${this.pattern}UI`)
    if (!Board) throw new Error(`键盘样式${this.pattern}不存在`)
    const board = new Board()
    this.board = board
    this.size(board.width, board.height)
    board.getChildByName('keysBox')!.name = 'VxBaseKeyboardKeysBox'
    board.on('click', this, this.typeNearest)
    const frame = board.getChildAt(0)
    if (this.docked)
      frame.hitArea = { contains: (x, y) => x >= 0 && x < frame.width && y >= 0 && y < frame.height + BELOW }
    stage.addChild(board)
    board.visible = false
    this.visible = this.fixed
    VxKeyboardEvent.instance.on(KEYBOARD_SHOW, this, this.serve)
    VxKeyboardEvent.instance.on(HIDE_KEYBOARDS, this, this.putAway)
    stage.on('press', this, ({ target }: Touch) => {
      this.isPressed = board.holds(target)
    })
    stage.on('click', this, () => this.isPressed || this.putAway())
    Brio.eventBus.once(HIDE_BOARD, this, this.retire)
  }

  override destroy(withChildren = true): void {
    this.retire()
    this.board?.destroy()
    super.destroy(withChildren)
  }

  private serve(cell: VxInputImage, at: Place): void {
    const board = this.board!
    const served = String(cell.camp) === String(this.camp)
    board.visible = served
    this.visible = served
    if (!served) return
    const keys = board.getChildByName('VxBaseKeyboardKeysBox')!
    const [w, h] = [keys.width * board.scaleX, keys.height * board.scaleY]
    const { x, y } = this.docked ? this.parent!.toStage(this.x, this.y) : beside(cell, at, w, h)
    // keys beyond the screen's edge could not be tapped
    board.pos(within(x, stage.width - w), within(y, stage.height - h))
  }

  /** A tap between the keys or below them types the nearest one. */
  private typeNearest(touch: Touch): void {
    touch.stopPropagation()
    const { stageX, stageY } = touch
    const keys = this.board!.getChildByName('VxBaseKeyboardKeysBox')!
    const [first, last] = [keys.getChildAt(0), keys.getChildAt(keys.numChildren - 1)]
    const start = first.fromStage(stageX, stageY)
    if (Math.min(start.x, start.y) < -SLACK || last.fromStage(stageX, stageY).x > last.width + SLACK) return
    const { x, y } = keys.fromStage(stageX, stageY)
    const distance = (key: Node) => Math.hypot(key.x - x, key.y - y)
    const nearest = keys.children.reduce((best, key) => (distance(key) < distance(best) ? key : best))
    nearest.event('click', touch)
  }

  private putAway(): void {
    if (this.fixed) return
    Brio.eventBus.event(KEYBOARD_HIDE)
    this.board!.visible = false
    this.visible = false
  }

  private retire(): void {
    VxKeyboardEvent.instance.offAllCaller(this)
    stage.offAllCaller(this)
    Brio.eventBus.offAllCaller(this)
    this.board?.removeSelf()
  }
}

type Place = { x: number; y: number }

/** Where keys of such a size lie at the middle of a side of their cell. */
function beside({ width, height, arrowDirection }: VxInputImage, at: Place, w: number, h: number): Place {
  const places: Record<number, Place> = {
    [EDIR.UP]: { x: at.x - w / 2, y: at.y + height / 2 },
    [EDIR.DOWN]: { x: at.x - w / 2, y: at.y - height / 2 - h },
    [EDIR.LEFT]: { x: at.x + width / 2, y: at.y - h / 2 },
    [EDIR.RIGHT]: { x: at.x - width / 2 - w, y: at.y - h / 2 },
  }
  return places[Number(arrowDirection)] ?? at
}

const within = (value: number, most: number): number => Math.max(0, Math.min(value, most))

classes.register('VxBaseKeyboard', VxBaseKeyboard)
