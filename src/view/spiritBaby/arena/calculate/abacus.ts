/*
 * Asks for a number to be set on two or three rods and judges it by counting beads. initGame draws
 * the digits and ties each to a clip, a column and a button through addRod. The button adds a bead
 * and a tap on the column takes one off; isRight compares the counts kept in rods, not the
 * pictures.
 */
import { between } from '../../../../core/random'
import { type FontClip, type Node, tween } from '../../../../engine'
import { GameMode } from './GameMode'

const FULL = 9
const OVERLAP = 3

interface Rod {
  digit: number
  beads: number
}

/** A number to be set on an abacus, rod by rod. */
export class AbacusMode extends GameMode {
  /**
   * Present only where the layout has a third rod.
   */
  declare readonly fcbai?: FontClip
  declare readonly baiBox?: Node
  declare readonly btnBai?: Node
  declare readonly fcshi: FontClip
  declare readonly shiBox: Node
  declare readonly btnShi: Node
  declare readonly fcge: FontClip
  declare readonly geBox: Node
  declare readonly btnGe: Node
  private readonly rods: Rod[] = []

  /** With three rods the first digit is never 0, with two the last. */
  override initGame(): void {
    const { fcbai, baiBox, btnBai, fcshi, shiBox, btnShi, fcge, geBox, btnGe } = this
    if (fcbai && baiBox && btnBai) this.addRod(between(1, 9), fcbai, baiBox, btnBai)
    this.addRod(between(0, 9), fcshi, shiBox, btnShi)
    this.addRod(between(fcbai ? 0 : 1, 9), fcge, geBox, btnGe)
  }

  protected override isRight(): boolean {
    return this.rods.every(({ digit, beads }) => digit === beads)
  }

  private addRod(digit: number, clip: FontClip, column: Node, button: Node): void {
    const rod: Rod = { digit, beads: 0 }
    this.rods.push(rod)
    clip.value = digit
    button.on('click', this, () => this.btnClick(rod, column))
    column.on('click', this, () => this.boxClick(rod, column))
  }

  private btnClick(rod: Rod, column: Node): void {
    if (rod.beads === FULL) return
    // With 3 beads set, child 3 is the next one; boxClick lowers the count first and so gets the
    // top one.
    const bead = column.getChildAt<Node>(rod.beads)
    rod.beads++
    const size = bead.height - OVERLAP
    // With beads 43 high in a column of 400, the third comes to 400 - 40 * 3 = 280.
    const y = column.height - size * rod.beads
    this.mouseEnabled = false
    bead.visible = true
    tween.to(bead, { scaleX: 1.3, scaleY: 1.3, alpha: 1 }, 100, undefined, () =>
      tween.to(bead, { scaleX: 1, scaleY: 1 }, 80, undefined, () =>
        tween.to(bead, { y }, 200, undefined, () => {
          this.mouseEnabled = true
        }),
      ),
    )
  }

  private boxClick(rod: Rod, column: Node): void {
    if (!rod.beads) return
    rod.beads--
    const bead = column.getChildAt<Node>(rod.beads)
    this.mouseEnabled = false
    tween.to(bead, { alpha: 0 }, 150, undefined, () => {
      bead.visible = false
      // Back to the top of the column, ready to fall again.
      bead.y = bead.height / 2
      this.mouseEnabled = true
    })
  }
}
