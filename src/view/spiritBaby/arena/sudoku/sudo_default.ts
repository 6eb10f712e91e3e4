import { Brio } from '../../../../bridge'
import { openPage, type PageEntry } from '../../../../core'
import { clock, FontClip, pointer } from '../../../../engine'
import { E_RESOLUTION_TYPE, E_UI_TYPE, mantle } from '../../../../framework'
import { DragObj } from '../../../mini_game/DragObj'
import { EVENT_FAILD, EVENT_SUCCESS } from '../../../mini_game/DragViewBox'
import type { DropObj } from '../../../mini_game/DropObj'
import type { BoardView } from './BoardView'
import { CSudoInfo } from './CSudoInfo'
import { EVENT_RESET_TIPE_YES_SUDOKU, EVENT_SHOW_JB, EVENT_SUDO_CROSS, SODUTIMECLEAR } from './constants'
import type { SudokuCell, sudoNode } from './puzzles'
import { columns, groupsBy, isWhole, rows } from './rules'

/** The group of all tiles and of open cells. Given cells have another one, and so take no tiles. */
const OPEN = 5
const GIVEN = 999
/** How many tiles of each digit wait beside the board. */
const WAITING = 2

const popup = <Params = undefined>(page: string): PageEntry<Params> => ({
  proto: '',
  model: 'spiritBaby.arena.sudoku_game',
  page,
  type: E_UI_TYPE.TIPS,
  resolution: E_RESOLUTION_TYPE.RATIO_PAD,
  notSaved: true,
})

export const digitOf = (cell: DropObj): number => Number(cell.cusAttribute)

/** Plays one board on its screen: tiles are placed, taken back and judged. Each variant adds its own rule. */
export class sudo_default {
  mSpaceMyarr: SudokuCell[] = []
  /** Placed tiles, the latest at the end. */
  mArrDragSave: DragObj[] = []
  /** Tiles that were not there from the start. */
  mAddDragArr: DragObj[] = []

  constructor(
    readonly mWnd: BoardView,
    readonly mLine: number,
    readonly mRank: number,
    readonly mSuduType: string,
  ) {
    const { viewDrag, btnOver, btnReset, btnChe } = mWnd
    viewDrag.on(EVENT_SUCCESS, this, this.changeCurFun)
    viewDrag.on(EVENT_FAILD, this, this.changeFaiFun)
    const came = clock.local
    // a finger that has kept tapping since the last board doesn't judge this one
    btnOver.on('click', this, () => pointer.hasSeen(came) && this.judgeAnwser())
    btnReset.on('click', this, this.openResetTip)
    btnChe.on('click', this, this.resetOne)
    btnOver.hitArea = { contains: (x, y) => this.confirmsAt(x, y) }
    Brio.eventBus.on(EVENT_RESET_TIPE_YES_SUDOKU, this, this.resetMelfFum)
  }

  /** Draws a puzzle and shows it; false when there is none. */
  renderMap(): boolean {
    const puzzle = this.draw()
    if (!puzzle) return false
    this.mSpaceMyarr = puzzle.sudoNodeAry
    this.applyDropFun()
    if (puzzle.num) this.applyDragFun(puzzle.num)
    this.applyMyself()
    return true
  }

  protected draw(): sudoNode | null {
    return CSudoInfo.getInstance().getSudoFun(this.mSuduType, this.mRank, this.mLine)
  }

  /** Shows what the variant adds to the puzzle. */
  applyMyself(): void {}

  /** The variant's own rule, on a full board. */
  myTypeJudge(): boolean {
    return true
  }

  judgeAnwser(): void {
    // one verdict a board
    this.mWnd.mouseEnabled = false
    mantle.stopAllSound()
    const right = this.hangFun() && this.lieFun() && this.gongFontJi() && this.myTypeJudge()
    Brio.eventBus.event(SODUTIMECLEAR, right)
    if (!right) Brio.eventBus.event(EVENT_SHOW_JB)
    mantle.getLogger().info(right ? '做对了' : '做错了')
    this.openVxsAniUi(right)
  }

  hangFun(): boolean {
    return this.areWhole(rows(this.cells, this.mLine))
  }

  lieFun(): boolean {
    return this.areWhole(columns(this.cells, this.mLine))
  }

  /** Judges the boxes, where each cell is marked with its box. */
  gongFontJi(): boolean {
    return this.areWhole(groupsBy(this.cells, (cell) => cell.cusAttribute1))
  }

  clear(): void {
    Brio.eventBus.off(EVENT_RESET_TIPE_YES_SUDOKU, this, this.resetMelfFum)
  }

  protected get cells(): DropObj[] {
    return this.mWnd.boxDrop.children as DropObj[]
  }

  protected get tiles(): DragObj[] {
    return this.mWnd.boxDrag.children as DragObj[]
  }

  /** "Take back" and "clear" lie right above "confirm": a tap that misses them must not judge an unfinished board. */
  private confirmsAt(x: number, y: number): boolean {
    const { width, height } = this.mWnd.btnOver
    const top = this.cells.every(digitOf) ? 0.15 : 0.45
    return x >= 0 && x < width && y >= top * height && y < 1.5 * height
  }

  private areWhole(groups: DropObj[][]): boolean {
    return groups.every((group) => isWhole(group.map(digitOf)))
  }

  private applyDropFun(): void {
    for (const [i, cell] of this.cells.entries()) {
      const { value } = this.mSpaceMyarr[i]!
      cell.visible = value > 0
      cell.group = value ? GIVEN : OPEN
      cell.cusAttribute = value
      ;(cell.children[0] as FontClip).value = value
    }
  }

  private applyDragFun(digits: string[]): void {
    for (const [i, tile] of this.tiles.entries()) {
      const digit = digits[i % digits.length]!
      tile.cusAttribute = Number(digit)
      for (const clip of tile.children as FontClip[]) clip.value = digit
    }
  }

  private changeCurFun(tile: DragObj, before: DragObj | null): void {
    if (tile.highlight) tile.highlight.visible = true
    tile.scale(1)
    this.addDragByTarget(tile)
    if (before && !this.mWnd.viewDrag.getDragOnDropObj(before)) this.deleteDragByHitTarget(before)
    if (!this.mArrDragSave.includes(tile)) this.mArrDragSave.push(tile)
    this.readCells()
    this.logDigits('放置成功回调')
  }

  /** A tile that has gone home can't be taken back any more. */
  private changeFaiFun(tile: DragObj): void {
    if (tile.highlight) tile.highlight.visible = false
    this.deleteDragByHitTarget(tile)
    this.readCells()
  }

  /** Puts a new tile where the placed one has waited. */
  private addDragByTarget(tile: DragObj): void {
    const { viewDrag, boxDrag } = this.mWnd
    const isWaiting = (it: DragObj) =>
      Number(it.cusAttribute) === Number(tile.cusAttribute) && !viewDrag.getDragOnDropObj(it)
    if (this.tiles.filter(isWaiting).length >= WAITING) return
    const { width, height, filterBlur, filterColor, cusAttribute, group, canSelect, soundPath } = tile
    const { x, y, scaleX, scaleY } = viewDrag.initBoxDragData[tile.name]!
    const next = Object.assign(new DragObj(), {
      ...{ width, height, filterBlur, filterColor, cusAttribute, group, canSelect, soundPath },
      ...{ x, y, scaleX, scaleY },
    })
    next.addChild(copy(tile.children[0] as FontClip))
    const placed = tile.getChildByName('bg')
    if (placed) next.addChild(copy(placed as FontClip)).name = 'bg'
    boxDrag.addChild(next)
    viewDrag.addOneListener(next)
    this.mAddDragArr.push(next)
  }

  private resetOne(): void {
    const tile = this.mArrDragSave.pop()
    if (!tile) return
    this.mWnd.viewDrag.resetSingleDragObj(tile)
    this.readCells()
  }

  private async openResetTip(): Promise<void> {
    const opened = await openPage(popup('reset_tip'))
    mantle.getLogger().info(opened ? '是否确定重置打开成功' : '是否确定重置打开失败')
  }

  private resetMelfFum(): void {
    const { viewDrag } = this.mWnd
    for (const tile of this.mAddDragArr) {
      viewDrag.removeDragData(tile)
      tile.destroy()
    }
    viewDrag.resetAllDrag()
    this.mAddDragArr = []
    this.mArrDragSave = []
    this.readCells()
    this.logDigits('重置后的棋盘')
  }

  private deleteDragByHitTarget(tile: DragObj): void {
    this.mArrDragSave = this.mArrDragSave.filter((it) => it !== tile)
  }

  /** An open cell holds the digit of the tile that lies on it. */
  private readCells(): void {
    for (const cell of this.cells) {
      if (cell.group !== OPEN) continue
      const [tile] = this.mWnd.viewDrag.getDragByDrop(cell)
      cell.cusAttribute = Number(tile?.cusAttribute ?? 0)
    }
  }

  private logDigits(what: string): void {
    mantle.getLogger().info('{0} {1}', what, this.cells.map(digitOf))
  }

  private async openVxsAniUi(right: boolean): Promise<void> {
    const opened = await openPage(popup<{ right: boolean }>('sudo_feedback_win'), { right })
    mantle.getLogger().info(opened ? '判定动画打开成功' : '判定动画打开失败')
    // the popup would have sent this event
    if (!opened) Brio.eventBus.event(EVENT_SUDO_CROSS)
  }
}

const copy = ({ skin, sheet, value, scaleX, scaleY, centerX, centerY }: FontClip): FontClip =>
  Object.assign(new FontClip(), {
    ...{ skin, sheet, value, scaleX, scaleY },
    ...{ anchorX: 0.5, anchorY: 0.5, centerX: centerX ?? 0, centerY: centerY ?? 0 },
  })
