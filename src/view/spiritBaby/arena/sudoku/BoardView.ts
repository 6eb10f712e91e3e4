import type { Image, Label, Node } from '../../../../engine'
import type { DragViewBox } from '../../../mini_game/DragViewBox'

/** What every board's screen offers to the rules that play on it. */
export interface BoardView extends Node {
  viewDrag: DragViewBox
  /** n × n `DropObj`, row by row; a cell's first child is its digit. */
  boxDrop: Node
  /** 2n `DragObj`, two of each digit on one spot; the first child is the digit, "bg" its look on the grid. */
  boxDrag: Node
  btnOver: Node
  btnReset: Node
  btnChe: Node
  /** The board's own background, where the game's doesn't suit it. */
  background?: Image
  imgMu?: Image
  labMu?: Label
  /** Grounds of the cells on boards that odd-even sudoku uses. */
  bgBox?: Node
  /** Arrows, regions or cages. */
  boxAreaImg?: Node
}
