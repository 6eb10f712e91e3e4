/*
 * Holds the questions that are answered by a tap on something offered: one of four results, or
 * true or false. initGame deals a question and keeps its right answer, a tap keeps what was chosen
 * last, and isRight compares the two. The two kinds of sum share the cards through CardsMode and
 * differ in how they draw the numbers and the choice.
 */
import { between, mixed } from '../../../../core/random'
import type { FontClip, Image, Node } from '../../../../engine'
import { GameMode, type Signs, signOf } from './GameMode'
import { type Choice, columns, resultOf, sum, withinHundred } from './questions'
import { relation } from './typing'

/** Four results, one of them right. A second tap takes the glow, not the choice. */
class CardsMode extends GameMode {
  declare readonly an1: Node
  declare readonly an2: Node
  declare readonly an3: Node
  declare readonly an4: Node
  declare readonly ans1: FontClip
  declare readonly ans2: FontClip
  declare readonly ans3: FontClip
  declare readonly ans4: FontClip
  declare readonly tip: Node
  private answer = 0
  /**
   * Undefined until the first tap, so a question without a choice counts as wrong.
   */
  private chosen?: number

  /**
   * Needs three wrong results, one for each card left over. The tap is heard on the card's parent,
   * which is the selectable box around the picture.
   */
  protected deal(answer: number, wrong: readonly number[]): void {
    const { an1, an2, an3, an4, ans1, ans2, ans3, ans4 } = this
    const values = mixed([answer, ...wrong])
    this.answer = answer
    for (const [i, clip] of [ans1, ans2, ans3, ans4].entries()) clip.value = values[i]!
    for (const [i, card] of [an1, an2, an3, an4].entries())
      card.parent!.on('click', this, this.changeAnswer, [values[i]])
  }

  /**
   * May run many times; the last card tapped counts. The tip covers the place of the result, so it
   * goes before the choice is shown.
   */
  changeAnswer(value: number): void {
    this.chosen = value
    this.tip.visible = false
    this.showChoice(value)
  }

  /**
   * Does nothing here; the subclasses write the chosen value into their sum.
   */
  protected showChoice(_value: number): void {}

  protected override isRight(): boolean {
    return this.chosen === this.answer
  }
}

export class ChoiceMode extends CardsMode {
  declare readonly fc1: FontClip
  declare readonly fc2: FontClip
  declare readonly fc3: FontClip
  declare readonly eqa: Image

  constructor(
    private readonly rule: Choice,
    private readonly signs: Signs,
  ) {
    super()
  }

  override initGame(): void {
    const { rule, signs, fc1, fc2, eqa } = this
    const question = sum(rule)
    const answer = resultOf(question)
    fc1.value = question.first
    fc2.value = question.second
    eqa.skin = signOf(signs, question)
    this.deal(answer, rule.wrong(answer))
  }

  protected override showChoice(value: number): void {
    this.fc3.value = value
    this.fc3.visible = true
  }
}

export class ColumnChoiceMode extends CardsMode {
  declare readonly fc1: FontClip
  declare readonly fc2: FontClip
  declare readonly fc3: FontClip
  declare readonly fc4: FontClip
  declare readonly board: Node
  declare readonly answerPic1: FontClip
  declare readonly answerPic2: FontClip

  constructor(private readonly plus: boolean) {
    super()
  }

  /**
   * Both numbers are split into digits, since each digit has a clip of its own.
   */
  override initGame(): void {
    const { fc1, fc2, fc3, fc4, board } = this
    const question = columns(!this.plus)
    const { first, second } = question
    writeDigits(first, fc1, fc2)
    writeDigits(second, fc3, fc4)
    // A second number of one digit has no tens: for 7 the clip and its plate are hidden. This must
    // follow writeDigits, which shows both clips.
    fc3.visible = second > 9
    board.visible = second > 9
    const answer = resultOf(question)
    this.deal(answer, withinHundred(answer))
  }

  protected override showChoice(value: number): void {
    writeDigits(value, this.answerPic1, this.answerPic2)
  }
}

/**
 * 47 becomes 4 and 7, and 7 becomes 0 and 7. Both clips are made visible, as those of the result
 * start hidden.
 */
function writeDigits(number: number, tens: FontClip, ones: FontClip): void {
  tens.value = Math.floor(number / 10)
  ones.value = number % 10
  tens.visible = true
  ones.visible = true
}

/** A comparison is shown: is it true? */
export class JudgingMode extends GameMode {
  declare readonly fc1: FontClip
  declare readonly fc2: FontClip
  declare readonly eqa: FontClip
  declare readonly btnTrue: Node
  declare readonly btnWorng: Node
  private isTrue = false
  private said?: boolean

  override initGame(): void {
    const [left, right] = [between(1, 99), between(1, 99)]
    // The sign is drawn apart from the numbers, so it may be false: 40 < 70 is true, 40 > 70 is
    // not.
    const sign = '<>='[between(0, 2)]!
    this.fc1.value = left
    this.fc2.value = right
    this.eqa.value = sign
    this.isTrue = sign === relation(left, right)
    this.btnTrue.parent!.on('click', this, this.changeAnswer, [true])
    this.btnWorng.parent!.on('click', this, this.changeAnswer, [false])
  }

  changeAnswer(said: boolean): void {
    this.said = said
  }

  protected override isRight(): boolean {
    return this.said === this.isTrue
  }
}
