/*
 * Draws the arrows between neighbouring cells and checks the digits against them. Both steps read
 * the signs through signsOf, so what the child sees and what is judged come from the same puzzle
 * codes.
 */
import { Image, Node } from '../../../../engine'
import { mantle } from '../../../../framework'
import { art } from './constants'
import { digitOf, sudo_default } from './sudo_default'

/** By code, the signs to the right of a cell and below it. The smaller digit stands where the arrow points. */
const signs: Record<number, { rotation: number; below: boolean; larger: boolean }> = {
  1: { rotation: 0, below: false, larger: true },
  2: { rotation: 180, below: false, larger: false },
  3: { rotation: 90, below: true, larger: true },
  4: { rotation: 270, below: true, larger: false },
}

/** Arrows tell which of two neighbours is larger. */
export class sudo_inequality extends sudo_default {
  override applyMyself(): void {
    mantle.getLogger().info('不等号配置 {0}', JSON.stringify(this.mSpaceMyarr))
    this.mWnd.labMu!.text = '不等号数独'
    const layer = this.mWnd.boxAreaImg!
    layer.destroyChildren()
    for (const [i, { x, y, width, height }] of this.cells.entries()) {
      const arrows = this.signsOf(i)
      if (!arrows.length) continue
      const place = layer.addChild(new Node())
      Object.assign(place, { x, y, width, height, anchorX: 0.5, anchorY: 0.5 })
      // An arrow sits in the middle of the cell's right edge, or of its bottom edge; width serves
      // both axes, as in a square cell.
      for (const { rotation, below } of arrows)
        place.addChild(
          Object.assign(new Image(), {
            skin: `${art}/config_4/sd4_pic_jt.png`,
            anchorX: 0.5,
            anchorY: 0.5,
            x: below ? width / 2 : width,
            y: below ? width : width / 2,
            rotation,
          }),
        )
    }
    layer.visible = true
  }

  override myTypeJudge(): boolean {
    return this.cells.every((cell, i) =>
      this.signsOf(i).every(({ below, larger }) => {
        // On a board of 6, cell 8 is compared with 9 or, below, with 14. If it must be larger, 5
        // against 3 gives 2 and passes.
        const by = digitOf(cell) - digitOf(this.cells[i + (below ? this.mLine : 1)]!)
        return larger ? by >= 0 : by <= 0
      }),
    )
  }

  /**
   * A cell has up to two signs; an absent or zero code adds none.
   */
  private signsOf(cell: number) {
    const { arrow, arrow2 } = this.mSpaceMyarr[cell]!
    return [arrow, arrow2].flatMap((code) => (code ? signs[code]! : []))
  }
}
