import { clock, ease, Image, Label, Node, tween } from '../../../engine'
import { pictures } from '../people'
import { BLOCK, isGap } from './track'

const RISE = 40
const RISE_MS = 120
const NEXT_MS = 60
/** Blocks that lie this far beyond the screen's left edge are removed. */
const BEHIND = 200
/** Where a sign stands on its block. */
const SIGN = { x: 1, y: 6 } as const
const [plain, wrong, solved] = ['#000000', '#E60012', '#EEA2D0']

const placeOf = (block: number) => ({ x: (block - 1) * BLOCK.x, y: (block - 1) * BLOCK.y })

/** A runner's track. It grows as the runner answers. */
export class Lane extends Node {
  private readonly blocks = this.addChild(new Node())
  private readonly sums = this.addChild(new Node())
  private last = 0
  private blank!: Label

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
      tween.to<Node>(image, { y, alpha: 1 }, RISE_MS, ease.backIn, () => this.land(number), delay)
      delay += NEXT_MS
    }
    this.last = block
  }

  /** A block has come up under its sign, if it has one. */
  private land(block: number): void {
    const sign = this.sums.getChildByName<Label>(String(block))
    if (sign) sign.color = solved
  }

  /** Removes what has left the screen: the track never scrolls back. */
  forget(left: number): void {
    for (const layer of [this.blocks, this.sums])
      for (const node of [...layer.children]) if (node.x < left - BEHIND) node.destroy()
  }

  /** The sum floats where the blocks for its answer will rise. */
  showSum(symbols: readonly (string | number)[], first: number): void {
    for (const [i, symbol] of symbols.entries()) {
      const { x, y } = placeOf(first + i)
      const sign = Object.assign(new Label(symbol), {
        name: String(first + i),
        fontSize: 40,
        bold: true,
        color: plain,
        align: 'center',
        valign: 'middle',
        rotation: -8.5,
        skewX: 16,
      })
      this.sums.addChild(sign.size(50, 66).pos(x + SIGN.x, y + SIGN.y))
      if (symbol === '?') this.blank = sign
    }
  }

  showAnswer(value: number, right: boolean): void {
    const { blank } = this
    const { x, y } = placeOf(Number(blank.name))
    blank.text = value
    blank.color = right ? plain : wrong
    if (right) this.showTick(x, y)
    else shake(blank, x + SIGN.x)
  }

  private showTick(x: number, y: number): void {
    const tick = Object.assign(new Image(), { skin: `${pictures}/icon_right.png`, anchorX: 0.5, anchorY: 1 })
    tick.pos(x + 28, y + 18).scale(0.1)
    this.sums.addChild(tick)
    tween.to<Node>(tick, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
    clock.once(1000, tick, () => tick.destroy())
  }
}

/** Shakes a node around `x`, wherever an earlier shake has left it. */
function shake(node: Node, x: number): void {
  tween.clear(node)
  node.x = x
  tween.to(node, { x: x - 10 }, 70, undefined, () =>
    tween.to(node, { x: x + 10 }, 140, undefined, () => tween.to(node, { x }, 70)),
  )
}
