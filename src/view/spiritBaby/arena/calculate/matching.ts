/*
 * Fills pages on which three questions are joined to three answers, either pictures of food to
 * count or sums to work out. Each initGame makes its questions, shows them, and then hands their
 * results, in question order, to the shared deal step. That step shuffles the results onto the
 * answer clips and notes on every item which items across from it count as right. When an answer
 * is judged, only the matching game is asked whether all is right.
 */
import { between, mixed } from '../../../../core/random'
import type { FontClip, Image, Node } from '../../../../engine'
import { mantle } from '../../../../framework'
import type { matching_game } from '../../../mini_game/matching_game'
import type { matching_item } from '../../../mini_game/matching_item'
import { anyFood } from './foods'
import { GameMode, type Signs, signOf } from './GameMode'
import { otherCount, type Rule, resultOf, sums } from './questions'

/** Three questions and their three results, to be joined by lines. */
class MatchingMode extends GameMode {
  declare readonly mathingGame: matching_game

  protected override isRight(): boolean {
    return this.mathingGame.allRight
  }

  /** Writes the values beside the questions in any order. Equal ones may stand for each other. */
  protected deal(values: readonly number[], clips: readonly FontClip[]): void {
    // The order of the children matters: 0 to 2 are the questions, 3 to 5 the answers.
    const items = this.mathingGame.children.slice(0, 6) as matching_item[]
    const [questions, answers] = [items.slice(0, 3), items.slice(3)]
    const dealt = mixed(values)
    for (const [i, clip] of clips.entries()) clip.value = dealt[i]!
    const accept = (
      item: matching_item,
      value: number,
      others: readonly matching_item[],
      theirs: readonly number[],
    ) => {
      // With values 4, 7, 7 dealt as 7, 4, 7, the first question accepts the second answer, and
      // the other two each accept the first and third, their names joined by a bar.
      item.rightItemNames = others
        .filter((_, i) => theirs[i] === value)
        .map(({ name }) => name)
        .join('|')
    }
    for (const [i, question] of questions.entries()) accept(question, values[i]!, answers, dealt)
    for (const [i, answer] of answers.entries()) accept(answer, dealt[i]!, questions, values)
  }
}

/** Food to be counted. */
export class CountingMode extends MatchingMode {
  declare readonly imgBox1: Node
  declare readonly imgBox2: Node
  declare readonly imgBox3: Node
  declare readonly fc1: FontClip
  declare readonly fc2: FontClip
  declare readonly fc3: FontClip

  override initGame(): void {
    const first = between(1, 9)
    const second = between(1, 10)
    const third = otherCount(second)
    const counts = [first, second, third]
    for (const [i, group] of [this.imgBox1, this.imgBox2, this.imgBox3].entries()) {
      const food = anyFood()
      // Only the first counts[i] pictures get a skin and are shown; the rest stay as the layout
      // left them.
      for (const picture of group.children.slice(0, counts[i]) as Image[])
        Object.assign(picture, { skin: food, visible: true })
    }
    this.deal(counts, [this.fc1, this.fc2, this.fc3])
    // Has to follow deal, which fills in rightItemNames.
    const partners = (this.mathingGame.children as matching_item[]).slice(0, 3).map((item) => item.rightItemNames)
    mantle.getLogger().debug(partners.join())
  }
}

export class SumMatchingMode extends MatchingMode {
  declare readonly fc1: FontClip
  declare readonly fc2: FontClip
  declare readonly fc3: FontClip
  declare readonly fc4: FontClip
  declare readonly fc5: FontClip
  declare readonly fc6: FontClip
  declare readonly pic1: Image
  declare readonly pic2: Image
  declare readonly pic3: Image
  declare readonly answer1: FontClip
  declare readonly answer2: FontClip
  declare readonly answer3: FontClip

  constructor(
    private readonly rule: Rule,
    private readonly signs: Signs,
  ) {
    super()
  }

  override initGame(): void {
    const { fc1, fc2, fc3, fc4, fc5, fc6, pic1, pic2, pic3, answer1, answer2, answer3 } = this
    const rows = [
      [fc1, pic1, fc2],
      [fc3, pic2, fc4],
      [fc5, pic3, fc6],
    ] as const
    const all = sums(this.rule, 3)
    for (const [i, sum] of all.entries()) {
      const [left, sign, right] = rows[i]!
      left.value = sum.first
      right.value = sum.second
      sign.skin = signOf(this.signs, sum)
    }
    // The results keep the order of the rows, so that values[i] in deal belongs to the sum in row
    // i.
    this.deal(all.map(resultOf), [answer1, answer2, answer3])
  }
}
