import type { Image, Node } from '../../../../engine'
import type { DragViewBox } from '../../../mini_game/DragViewBox'
import type { DropObj } from '../../../mini_game/DropObj'
import type { guideFingerRuntime } from '../../../mini_game/guideFingerRuntime'
import { WatchGame } from './WatchGame'

/** By topic. */
export interface DragTable {
  /** What the pieces show. */
  answerImg: readonly (readonly string[])[]
  /** What is shown beside the places. */
  topicImg?: readonly (readonly string[])[]
  /** For each place the number of the piece that belongs there, or null where none does. */
  topicDropAnswerName: readonly (readonly (number | null)[])[]
}

/** Drag three pieces to their places, then confirm. */
export class DragGame extends WatchGame {
  declare readonly dv: DragViewBox
  declare readonly answerBox?: Node
  declare readonly guideFinger: guideFingerRuntime
  declare readonly fingeTip: Node
  declare readonly table: DragTable

  /** The pieces lie on the places from the start, and the child exchanges them. A wrong verdict sends them home. */
  protected changesPlaces = false
  protected guideMs = 3000

  protected override showTopic(topic: number): void {
    const { dv, table, answerBox } = this
    dv.changDragView = this.changesPlaces
    dv.resetAllDrag()
    for (const [i, piece] of dv.BoxDrag.children.entries())
      this.showPicture(piece.getChildAt(0) as Image, topic, table.answerImg[topic]![i]!)
    for (const [i, place] of dv.BoxDrop.children.entries()) {
      const piece = table.topicDropAnswerName[topic]![i]
      ;(place as DropObj).rightDragObjName = typeof piece === 'number' ? `drag${piece}` : ''
    }
    if (!table.topicImg) return
    for (const [i, picture] of answerBox!.children.entries())
      this.showPicture(picture as Image, topic, table.topicImg[topic]![i]!)
  }

  protected showPicture(picture: Image, _topic: number, skin: string): void {
    picture.skin = skin
  }

  protected override isRight(): boolean {
    return this.dv.getAnwser()
  }

  protected override letAnswer(on: boolean): void {
    super.letAnswer(on)
    this.dv.mouseEnabled = on
  }

  override nextLevel(right: boolean): void {
    if (this.changesPlaces && !right) this.dv.resetAllDrag()
    super.nextLevel(right)
  }

  override initGuideFinger(): void {
    this.showDrag(this.guideFinger, this.fingeTip, this.guideMs)
  }
}
