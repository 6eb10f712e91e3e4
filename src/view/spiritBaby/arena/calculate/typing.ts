/*
 * Sets questions whose answers the child writes into cells. In each mode `initGame` draws the
 * numbers, shows them and leaves the expected text in `inputBox.rightItemNames`; `isRight` later
 * just asks the input box. Answers for several cells are joined by commas in the order of the
 * cells, so the order in which numbers are shown and answers are listed has to stay the same.
 */
import { between } from '../../../../core/random'
import type { FontClip, Image, Node } from '../../../../engine'
import type { InputBox } from '../../../mini_game/keyboard/InputBox'
import { twoFoods } from './foods'
import { GameMode, pictures, type Signs, signOf } from './GameMode'
import { columns, drawn, otherCount, type Rule, resultOf, type Sum, sums } from './questions'

/** Answers are written into cells. */
class TypingMode extends GameMode {
  /**
   * `declare` creates no field, so nothing here sets or clears it: the box has to be in place
   * before `initGame` runs.
   */
  declare readonly inputBox: InputBox

  protected override isRight(): boolean {
    return this.inputBox.getAnwser()
  }
}

/** Two pairs of numbers. */
class PairsMode extends TypingMode {
  declare readonly fc1: FontClip
  declare readonly fc2: FontClip
  declare readonly fc3: FontClip
  declare readonly fc4: FontClip

  protected show(...numbers: readonly [number, number, number, number]): void {
    const { fc1, fc2, fc3, fc4 } = this
    for (const [i, clip] of [fc1, fc2, fc3, fc4].entries()) clip.value = numbers[i]!
  }
}

/** Is it less, more, or the same? */
export class ComparingMode extends PairsMode {
  constructor(private readonly most: number) {
    super()
  }

  override initGame(): void {
    const any = () => between(1, this.most)
    const [a, b] = [any(), any()]
    // Redraws what the first pair already shows: after 3 and 7 neither comes again. `c` and `d`
    // may still equal each other, as may `a` and `b`, which is how '=' comes up.
    const other = () => drawn(any, (number) => number !== a && number !== b, 30, 1)
    const [c, d] = [other(), other()]
    this.show(a, b, c, d)
    this.inputBox.rightItemNames = `${relation(a, b)},${relation(c, d)}`
  }
}

export const relation = (left: number, right: number): string => (left > right ? '>' : left < right ? '<' : '=')

export class SumsMode extends PairsMode {
  declare readonly eqa1: Image
  declare readonly eqa2: Image

  constructor(
    private readonly rule: Rule,
    private readonly signs: Signs,
  ) {
    super()
  }

  override initGame(): void {
    // Drawn together, so that the rule for the lower sum can see the upper one.
    const [upper, lower] = sums(this.rule, 2) as [Sum, Sum]
    this.show(upper.first, upper.second, lower.first, lower.second)
    this.eqa1.skin = signOf(this.signs, upper)
    this.eqa2.skin = signOf(this.signs, lower)
    this.inputBox.rightItemNames = `${resultOf(upper)},${resultOf(lower)}`
  }
}

/** Two rows of food: how many more are in one? */
export class DifferenceMode extends TypingMode {
  declare readonly topBox: Node
  declare readonly topItemBox: Node
  declare readonly buttomBox: Node
  declare readonly buttomItemBox: Node

  override initGame(): void {
    const { topBox, topItemBox, buttomBox, buttomItemBox } = this
    const top = between(1, 10)
    const bottom = otherCount(top)
    const foods = twoFoods()
    fill(topBox, topItemBox, top, foods[0])
    fill(buttomBox, buttomItemBox, bottom, foods[1])
    // Either row may be the longer one, so the sign is dropped: 3 above and 8 below give 5.
    this.inputBox.rightItemNames = String(Math.abs(top - bottom))
  }
}

/**
 * Shows the first `count` frames and items and leaves the others as they are; it hides nothing.
 */
function fill(frames: Node, items: Node, count: number, food: string): void {
  for (const frame of frames.children.slice(0, count)) frame.visible = true
  for (const item of items.children.slice(0, count) as Image[]) Object.assign(item, { skin: food, visible: true })
}

const plain = `${pictures}/jsdr_btn_sushi.png`
const marked = `${pictures}/jsdr_cz_btn_daan.png`

/** A sum in columns; the child may note what is carried or borrowed. */
export class ColumnMode extends PairsMode {
  declare readonly board: Node
  declare readonly fc5: Node
  declare readonly btnJinwei: Image
  declare readonly btnBujinwei: Image

  constructor(private readonly plus: boolean) {
    super()
  }

  override initGame(): void {
    // `columns` asks whether to subtract, the opposite of `plus`.
    const sum = columns(!this.plus)
    const { first, second } = sum
    const result = resultOf(sum)
    // Each digit has its own clip: 47 and 5 become 4, 7, 0, 5. The 0 is then hidden, together with
    // the board, as a single digit has no tens to show. The first number is at least 10 and needs
    // no such case.
    this.show(Math.floor(first / 10), first % 10, Math.floor(second / 10), second % 10)
    this.fc3.visible = second > 9
    this.board.visible = second > 9
    const tens = this.inputBox.getFontImage(0)
    if (result > 9) {
      // One digit for each cell: 95 becomes '9,5'.
      this.inputBox.rightItemNames = [...String(result)].join()
    } else {
      tens.visible = false
      // an empty cell stands for no tens
      this.inputBox.rightItemNames = `,${result}`
    }
    // The value in brackets reaches the handler as `shown`.
    this.btnJinwei.on('click', this, this.btnJinweiClick, [true])
    this.btnBujinwei.on('click', this, this.btnJinweiClick, [false])
  }

  btnJinweiClick(shown: boolean): void {
    this.fc5.visible = shown
    // In a sum the buttons keep their looks. In a difference the chosen one is marked and the
    // other goes back to plain.
    if (this.plus) return
    this.btnJinwei.skin = shown ? marked : plain
    this.btnBujinwei.skin = shown ? plain : marked
  }
}
