import { platform } from '../../../../engine'
import type { BoardView } from './BoardView'
import { CSudoInfo } from './CSudoInfo'
import { sudo_default } from './sudo_default'

const codes = ['three', 'four', 'five', 'six', 'nine']

/** Standard sudoku, without a rule of its own. */
export class sudo_number extends sudo_default {
  constructor(mWnd: BoardView, ...level: [mLine: number, mRank: number, mSuduType: string]) {
    super(mWnd, ...level)
    const { imgMu, labMu } = mWnd
    if (!imgMu || !labMu || !platform.isIOS) return
    imgMu.visible = true
    labMu.visible = true
  }

  static isStandard(variant: string): boolean {
    return codes.includes(variant)
  }

  /** The number that stands for the size in the puzzle file. */
  static getNumByStr(variant: string): number {
    return codes.indexOf(variant) + 1 || -1
  }

  protected override draw() {
    return CSudoInfo.getInstance().getOldSudoFun(sudo_number.getNumByStr(this.mSuduType), this.mRank)
  }
}
