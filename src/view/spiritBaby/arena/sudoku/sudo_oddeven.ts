import type { Image } from '../../../../engine'
import { art } from './constants'
import { digitOf, sudo_default } from './sudo_default'

/** Grounds of a free cell and of one that holds an even digit, by theme. */
const bgImgConfig: Record<number, readonly [string, string]> = {
  4: [`${art}/config_4/sd4_pic_y3.png`, `${art}/config_4/sd4_pic_y4.png`],
  5: [`${art}/config_5/shudu_pic4_jioudikaung2.png`, `${art}/config_5/shudu_pic4_jioudikaung1.png`],
  6: [`${art}/config_6/shudu_pic6_jiou.png`, `${art}/config_6/shudu_pic6_jiou1.png`],
}

/** Marked cells hold even digits. It plays on the screens of the inequality boards. */
export class sudo_oddeven extends sudo_default {
  override applyMyself(): void {
    this.mWnd.labMu!.text = '奇偶数独'
    const skins = bgImgConfig[this.mWnd.zOrder]!
    for (const [i, ground] of this.mWnd.bgBox!.children.entries())
      (ground as Image).skin = skins[this.isMarked(i) ? 1 : 0]
  }

  override myTypeJudge(): boolean {
    return this.cells.every((cell, i) => !this.isMarked(i) || digitOf(cell) % 2 === 0)
  }

  private isMarked(cell: number): boolean {
    return this.mSpaceMyarr[cell]!.parity === 1
  }
}
