import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { clock, type Image, type Node } from '../../../../engine'
import type { SelectBox } from '../../../mini_game/SelectBox'
import { WatchGame } from './WatchGame'

/** By topic. Pictures of the choices stand in their order from left to right. */
export interface ChoiceTable {
  answerImgBG: readonly (readonly string[])[]
  /** What a picked choice shows; the layout's own mark when left out. */
  answerImg?: readonly (readonly string[])[]
  /** Names of the right choices: "sel1", "sel0,sel3". */
  topicDropAnswerName: readonly string[]
  /** What is looked for. */
  topicImg?: readonly string[]
  topicAniUrl?: readonly string[]
  topicBG?: readonly string[]
}

/** Pick one or two pictures, then confirm. */
export class ChoiceGame extends WatchGame {
  declare readonly selectBox: SelectBox
  declare readonly topicAniBox?: Node
  declare readonly cloud?: Image
  declare readonly item?: Image
  declare readonly guideFinger?: VxSkeleton
  declare readonly table: ChoiceTable

  /** What the figures play after a right and a wrong verdict. */
  protected reactions: readonly [right: string, wrong: string] = ['tiao', 'yaotou']
  /** Without figures: how long the verdict stands. */
  protected pauses: readonly [right: number, wrong: number] = [1500, 1500]

  protected get figures(): VxSkeleton[] {
    return (this.topicAniBox?.children ?? []) as VxSkeleton[]
  }

  protected override showTopic(topic: number): void {
    const { table, selectBox } = this
    for (const [i, choice] of selectBox.children.entries()) this.showChoice(choice, topic, i)
    selectBox.rightItemNames = table.topicDropAnswerName[topic]!
    // works out the verdict anew, so after the names
    selectBox.cancelAllSel()
    if (this.cloud) this.cloud.visible = true
    if (table.topicImg) this.item!.skin = table.topicImg[topic]!
    if (table.topicBG) this.bg.skin = table.topicBG[topic]!
    for (const figure of this.figures) {
      if (table.topicAniUrl) figure.url = table.topicAniUrl[topic]!
      figure.play('daiji', true)
    }
  }

  protected showChoice(choice: Node, topic: number, index: number): void {
    const { answerImgBG, answerImg } = this.table
    ;(choice.getChildByName('bg') as Image).skin = answerImgBG[topic]![index]!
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
    this.clearPicks()
  }

  protected clearPicks(): void {
    this.selectBox.cancelAllSel()
  }

  override playCorrectAni(): void {
    this.react(0)
  }

  override mistakeAni(): void {
    this.react(1)
  }

  private react(verdict: 0 | 1): void {
    if (this.cloud) this.cloud.visible = false
    const [first] = this.figures
    if (!first) {
      clock.once(this.pauses[verdict], this, this.answerAniFeedback)
      return
    }
    first.addStopEvent(this, this.answerAniFeedback)
    for (const figure of this.figures) figure.play(this.reactions[verdict], false)
  }

  override initGuideFinger(): void {
    if (this.guideFinger) this.showTap(this.guideFinger)
  }
}
