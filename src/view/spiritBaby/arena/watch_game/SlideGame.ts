/*
 * Builds the scene and the play of a game in which a frame slides along four pictures. The scene
 * function lays out the row, the frame and its arrows under the names that the class declares. A
 * tap on an arrow changes the index at once and the frame slides after it; the verdict compares
 * that index with the table. The base class leads from topic to topic.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, type Image, image, type Node, shape, tween } from '../../../../engine'
import { mantle } from '../../../../framework'
import { ANIMATION, boxOf, centred, folder, judgeButton, scene } from './layouts/parts'
import { topicVoice } from './sounds'
import { WatchGame } from './WatchGame'

const SLIDE_MS = 500
/** The frame's upper edge. */
const TOP = 488

export interface SlideTable {
  answerImg: readonly (readonly string[])[]
  /** Which of the four the frame carries, counted from 1. */
  topicDropAnswerName: readonly number[]
}

/** A row of pictures, and a frame that carries one more along a ruler. */
export const slideScene = (
  game: number,
  [rowY, givenY, arrowY, rulerY]: readonly [row: number, given: number, arrows: number, ruler: number],
  judge: readonly [x: number, y: number],
) => {
  // The scene places things by their height on the whole scene, while children of the frame count
  // from its upper edge. So TOP is taken off: a star at 648 stands at 160 inside the frame.
  const dir = folder(game)
  const slot = (x: number) => image({ ...centred, x, y: rowY })
  const arrow = <const V extends string>(name: V, x: number, scaleX: 1 | -1) =>
    image({ var: name, skin: `${dir}/gc12_jt.png`, ...centred, x, y: arrowY - TOP, scaleX }, [
      // the empty ground around it takes taps, too, up to the picture in the frame
      shape({ renderType: 'hit', x: -92, y: -92, width: 244, height: 280 }),
    ])
  const star = <const V extends string>(name: V, x: number, y: number) =>
    box({
      var: name,
      runtime: 'VxSkeleton',
      url: `${ANIMATION}/xing.sk`,
      curAniName: 'idle',
      ...centred,
      width: 100,
      height: 100,
      x,
      y: y - TOP,
      scaleX: 2,
      scaleY: 2,
      visible: false,
    })
  const ruler = (part: number, x: number) => image({ skin: `${dir}/gc12_pic_chi_0${part}.png`, x, y: rulerY })
  // The four slots come first in the answer box and the frame after them; the class relies on this
  // when it takes children 0 to 3 as pictures.
  return scene(`${dir}/gc12_pic_bj.png`, [
    ruler(1, 329),
    ruler(2, 810),
    ruler(3, 1289),
    boxOf('answerBox', [
      slot(549),
      slot(894),
      slot(1239),
      slot(1577),
      box({ var: 'moveBox', anchorX: 0.5, x: 549, y: TOP, width: 340, height: 658, mouseThrough: true }, [
        image({ skin: `${dir}/gc12_select.png`, width: 336, height: 658, sizeGrid: '37,37,38,38' }),
        image({ var: 'answerPic', ...centred, x: 171, y: givenY - TOP }),
        arrow('btnLeft', -60, 1),
        arrow('btnRight', 391, -1),
        star('sk1', 172, 648),
        star('sk2', 168, 966),
      ]),
    ]),
    judgeButton('middle', ...judge),
  ])
}

/** Move the frame to the picture that it carries, then confirm. */
export class SlideGame extends WatchGame {
  declare readonly answerBox: Node
  declare readonly moveBox: Node
  declare readonly answerPic: Image
  declare readonly btnLeft: Node
  declare readonly btnRight: Node
  declare readonly sk1: VxSkeleton
  declare readonly sk2: VxSkeleton
  declare readonly table: SlideTable
  protected override pauses = [1400, 1000] as const

  /** Where the frame stands, counted from 1. */
  currentIndex = 1

  /**
   * The arrows are wired before the base class starts the game, each with its step as the
   * argument.
   */
  override setPageData(...page: Parameters<WatchGame['setPageData']>): void {
    this.btnLeft.on('click', this, this.moveClick, [-1])
    this.btnRight.on('click', this, this.moveClick, [1])
    super.setPageData(...page)
  }

  protected override showTopic(topic: number): void {
    const { table, answerBox, moveBox } = this
    const row = table.answerImg[topic]!
    // A row must not have more than four pictures, as the fifth child is the frame.
    for (const [i, skin] of row.entries()) answerBox.getChildAt<Image>(i).skin = skin
    // The carried picture is taken from the row itself: answer 3 shows the picture at index 2.
    this.answerPic.skin = row[table.topicDropAnswerName[topic]! - 1]!
    this.currentIndex = 1
    // A slide still running from the last topic would pull the frame away from the first picture.
    tween.clear(moveBox)
    moveBox.x = answerBox.getChildAt(0).x
    for (const star of [this.sk1, this.sk2]) star.visible = false
  }

  moveClick(way: -1 | 1): void {
    mantle.playSound(topicVoice.gc12_click, 1)
    // Held within 1 to 4, so a tap at either end leaves the index as it is.
    this.currentIndex = Math.min(Math.max(this.currentIndex + way, 1), 4)
    // The slide only follows the index. A confirm during it is judged by the place where the frame
    // is going.
    tween.to(this.moveBox, { x: this.answerBox.getChildAt(this.currentIndex - 1).x }, SLIDE_MS)
  }

  protected override isRight(): boolean {
    return this.currentIndex === this.table.topicDropAnswerName[this.currentLevel - 1]
  }

  /**
   * The arrows lie inside the answer box, so they fall silent with it while a verdict stands.
   */
  protected override letAnswer(on: boolean): void {
    super.letAnswer(on)
    this.answerBox.mouseEnabled = on
  }

  /**
   * The stars are not among the reacting figures, so the pause of 1400 ms leads on, whatever they
   * play. They are hidden again when the next topic is shown.
   */
  override playCorrectAni(): void {
    for (const star of [this.sk1, this.sk2]) {
      star.visible = true
      star.play('idle', false)
    }
    super.playCorrectAni()
  }
}
