import { clock, ease, Image, Label, Node, tween } from '../../../engine'
import { pictures } from '../people'
import { BLOCK, isGap } from './track'

const RISE = 40
const RISE_MS = 120
const NEXT_MS = 60
/** Blocks so far behind the screen's edge are not missed. */
const BEHIND = 200

const placeOf = (block: number) => ({ x: (block - 1) * BLOCK.x, y: (block - 1) * BLOCK.y })

/** A runner's track. It grows as the runner answers. */
export class Lane extends Node {
  private readonly blocks = this.addChild(new Node())
  private readonly sums = this.addChild(new Node())
  private last = 0

  constructor(private readonly skin: string) {
    super()
  }

  growTo(block: number): void {
    let delay = 0
    for (let number = this.last + 1; number <= block; number++) {
      if (isGap(number)) continue
      const { x, y } = placeOf(number)
      const image = Object.assign(new Image(), { skin: this.skin, alpha: 0 }).pos(x, y + RISE)
      // the nearer one covers the one behind it
      this.blocks.addChildAt(image, 0)
      tween.to<Node>(image, { y, alpha: 1 }, RISE_MS, ease.backIn, undefined, delay)
      delay += NEXT_MS
    }
    this.last = block
  }

  /** What has left the screen on the left never comes back. */
  forget(left: number): void {
    for (const layer of [this.blocks, this.sums])
      for (const node of [...layer.children]) if (node.x < left - BEHIND) node.destroy()
  }

  /** Floats over the blocks that its answer will bring. Gives the label of its blank. */
  showSum(symbols: readonly (string | number)[], first: number): Label {
    const labels = symbols.map((symbol, i) => {
      const { x, y } = placeOf(first + i)
      const label = Object.assign(new Label(symbol), {
        fontSize: 40,
        bold: true,
        color: '#5b3a1e',
        stroke: 4,
        strokeColor: '#ffffff',
        align: 'center',
        rotation: -8.5,
      })
      label.size(50, 50).pos(x + 8, y + 8)
      return this.sums.addChild(label)
    })
    return labels.find(({ text }) => text === '?')!
  }

  showTick(block: number): void {
    const { x, y } = placeOf(block)
    const tick = Object.assign(new Image(), { skin: `${pictures}/icon_right.png`, anchorX: 0.5, anchorY: 1 })
    tick.pos(x + 28, y + 4).scale(0.1)
    this.sums.addChild(tick)
    tween.to<Node>(tick, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
    clock.once(1000, tick, () => tick.destroy())
  }
}
