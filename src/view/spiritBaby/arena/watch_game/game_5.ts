/*
 * Lets three pieces of waste be dragged into four bins, so one bin has to stay empty. The table
 * tells which piece belongs in each bin, with null for the empty one, and checkDropBox compares
 * that with what lies in the drop places. Apart from judging, a success event of the drag view
 * makes the dropped picture fall and bounce.
 */
import { box, ease, image, pageLayout, tween } from '../../../../engine'
import { mantle } from '../../../../framework'
import type { DragObj } from '../../../mini_game/DragObj'
import { EVENT_SUCCESS } from '../../../mini_game/DragViewBox'
import { DragGame, type DragTable } from './DragGame'
import { centred, draggingHand, files, folder, judgeButton, place, scene, whole } from './layouts/parts'
import { topicVoice } from './sounds'

const dir = folder(5)
/** Where a picture rests in its piece. */
const REST = 120
const waste = (x: number, y = 689) =>
  box({ runtime: 'DragObj', ...centred, x, y, width: 207, height: 246, scaleX: 0.9, scaleY: 0.9, group: -1 }, [
    image({ ...centred, x: 107, y: REST }),
  ])
/**
 * Draws three of the four bins; the leftmost is the picture called fingeTip in the scene.
 */
const bin = (picture: string, x: number) =>
  image({ skin: `${dir}/${picture}.png`, x, y: 883, scaleX: 2.4, scaleY: 2.4 })
const hole = (x: number) => place(x, 873, 125, 151, [-127, -34, 391, 580], 0.8)

const bins = scene(`${dir}/gc5_pic_bj.png`, [
  image({ skin: `${dir}/gc5_pic_wib.png`, x: 1200, y: 254, scaleX: 2, scaleY: 2 }),
  image({ skin: `${dir}/gc5_pic_gux.png`, x: 300, y: 219, scaleX: 2, scaleY: 2 }),
  image({ var: 'fingeTip', skin: `${dir}/gc5_pic_cyljt.png`, ...centred, x: 394, y: 1071, scaleX: 2.4, scaleY: 2.4 }),
  bin('gc5_pic_qtljt', 605),
  bin('gc5pic_yhljt', 978),
  bin('gc5_pic_khsljt', 1347),
  box({ var: 'dv', runtime: 'DragViewBox', ...whole }, [
    box({ name: 'dropbox', ...whole, mouseThrough: true }, [hole(391), hole(762), hole(1132), hole(1503)]),
    box({ name: 'dragbox', ...whole, mouseThrough: true }, [waste(317), waste(945), waste(1782, 690)]),
  ]),
  judgeButton('small', 1739, 1170),
  draggingHand(300, 744),
])

/** Three things to throw away, four bins. */
export class game_5 extends pageLayout('spiritBaby.arena.watch_game.game_5', bins, DragGame) {
  /**
   * In the first topic piece 0, cylj, goes to the first bin, piece 2, qtlj, to the second and
   * piece 1, khslj, to the last, while the third stays empty.
   */
  override readonly table: DragTable = {
    answerImg: files(
      5,
      [
        ['cylj', 'khslj', 'qtlj'],
        ['qtlj', 'yhlj', 'cylj'],
        ['qtlj', 'yhlj', 'cylj'],
        ['khslj', 'yhlj', 'qtlj'],
      ],
      'gc5_pic_',
    ),
    topicDropAnswerName: [
      [0, 2, null, 1],
      [2, 0, 1, null],
      [2, 0, 1, null],
      [null, 2, 1, 0],
    ],
  }

  override setPageData(...page: Parameters<DragGame['setPageData']>): void {
    this.dv.on(EVENT_SUCCESS, this, this.fall)
    super.setPageData(...page)
  }

  /** What was let go over a bin drops in. */
  private fall(piece: DragObj): void {
    const picture = piece.getChildAt(0)
    // Starts at 40 and drops to 120 within half a second; the sound comes when it has settled.
    picture.y = REST - 80
    tween.to(picture, { y: REST }, 500, ease.bounceOut, () => mantle.playSound(topicVoice.gc5_dong, 1))
  }

  protected override isRight(): boolean {
    return this.checkDropBox()
  }

  /** One bin stays empty. */
  checkDropBox(): boolean {
    const { dv, table, currentLevel } = this
    return table.topicDropAnswerName[currentLevel - 1]!.every((piece, i) => {
      // An empty bin gives undefined, which is just what null asks for. Looking at one piece per
      // bin is enough: three bins each need a different piece, so a piece out of place leaves its
      // own bin wrong.
      const [found] = dv.getDragByDrop(dv.BoxDrop.getChildAt(i))
      return found?.name === (piece === null ? undefined : `drag${piece}`)
    })
  }
}
