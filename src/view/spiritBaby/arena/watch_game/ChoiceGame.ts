import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { type Image, loader, type Node } from '../../../../engine'
import type { SelectBox } from '../../../mini_game/SelectBox'
import { WatchGame } from './WatchGame'

/** By topic. Pictures of the choices stand in their order from left to right. */
export interface ChoiceTable {
  answerImgBG?: readonly (readonly string[])[]
  /** What a picked choice shows; the layout's own mark when left out. */
  answerImg?: readonly (readonly string[])[]
  /** Names of the right choices: "sel1", "sel0,sel3". */
  topicDropAnswerName: readonly string[]
  topicAniUrl?: readonly string[]
  topicAniScale?: readonly number[]
  topicBG?: readonly string[]
}

/** Pick one or two pictures, then confirm. */
export class ChoiceGame extends WatchGame {
  declare readonly selectBox: SelectBox
  declare readonly topicAniBox?: Node
  declare readonly cloud?: Image
  /** Shows what is looked for. */
  declare readonly item?: Image
  declare readonly table: ChoiceTable

  protected override pauses: readonly [right: number, wrong: number] = [1500, 1500]

  protected override get figures(): VxSkeleton[] {
    return (this.topicAniBox?.children ?? []) as VxSkeleton[]
  }

  protected override showTopic(topic: number): void {
    const { table, selectBox } = this
    for (const [i, choice] of selectBox.children.entries()) this.showChoice(choice, topic, i)
    const answer = table.topicDropAnswerName[topic]!
    selectBox.rightItemNames = answer
    // this judges the picks by the right names, so these are set before
    selectBox.cancelAllSel()
    if (this.cloud) this.cloud.visible = true
    if (this.item) this.item.skin = table.answerImgBG![topic]![Number(answer.slice('sel'.length))]!
    const background = table.topicBG?.[topic]
    // without the new one the old one stays
    if (background && loader.has(background)) this.bg.skin = background
    for (const figure of this.figures) {
      if (table.topicAniUrl) figure.url = table.topicAniUrl[topic]!
      if (table.topicAniScale) figure.scale(table.topicAniScale[topic]!)
      figure.play('daiji', true)
    }
  }

  protected showChoice(choice: Node, topic: number, index: number): void {
    const { answerImgBG, answerImg } = this.table
    ;(choice.getChildByName('bg') as Image).skin = answerImgBG![topic]![index]!
    if (answerImg) (choice.getChildByName('fg') as Image).skin = answerImg[topic]![index]!
  }

  protected override isRight(): boolean {
    return this.selectBox.isRight
  }

  protected override letAnswer(on: boolean): void {
    super.letAnswer(on)
    this.selectBox.mouseEnabled = on
  }

  override btnJudegClick(): void {
    super.btnJudegClick()
    this.selectBox.cancelAllSel()
  }

  override nextLevel(right: boolean): void {
    if (this.cloud) this.cloud.visible = false
    super.nextLevel(right)
  }
}
