/*
 * Lets three pieces on the right be dragged into the order of three fixed pictures on the left.
 * The table holds the pictures of both sides and, for each place from the top, the piece that
 * belongs there. On a right answer playCorrectAni slides the pieces onto the pictures while fading
 * them and then plays the stars; showTopic undoes the fading and hides the stars for the next
 * topic.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, ease, image, pageLayout, tween } from '../../../../engine'
import { DragGame, type DragTable } from './DragGame'
import {
  ANIMATION,
  boxOf,
  centred,
  draggingHand,
  files,
  folder,
  judgeButton,
  place,
  scene,
  whole,
} from './layouts/parts'

const dropObjPosX = 1392
const LEFT = 750
const SLIDE_MS = 1000
const rows = [593, 846, 1122] as const

const picture = (y: number) => image({ ...centred, x: 749, y })
const star = (x: number, y: number) =>
  box({
    runtime: 'VxSkeleton',
    ...centred,
    url: `${ANIMATION}/xing.sk`,
    curAniName: 'idle',
    x,
    y,
    width: 100,
    height: 100,
    scaleX: 1.5,
    scaleY: 1.5,
  })
/**
 * Pieces and places share the same x and the same rows, so the scene is built with a piece on each
 * place.
 */
const piece = (y: number) =>
  box({ runtime: 'DragObj', ...centred, x: dropObjPosX, y, width: 207, height: 153, group: -1 }, [
    image({ ...centred, x: 104, y: 75 }),
  ])

const partners = scene(`${folder(17)}/gc17_pic_bj.png`, [
  boxOf('answerBox', [picture(571), picture(811), picture(1077)]),
  box({ var: 'starBox', ...whole, mouseEnabled: false, visible: false }, [
    star(746, 601),
    star(748, 846),
    star(745, 1112),
  ]),
  box({ var: 'dv', runtime: 'DragViewBox', ...whole }, [
    box({ name: 'dropbox', ...whole, mouseThrough: true }, [
      place(dropObjPosX, rows[0]),
      place(dropObjPosX, rows[1]),
      place(dropObjPosX, rows[2]),
    ]),
    box({ name: 'dragbox', ...whole, mouseThrough: true }, [piece(rows[0]), piece(rows[1]), piece(rows[2])]),
  ]),
  box({ var: 'fingeTip', ...centred, x: 1395, y: 572, visible: false }),
  draggingHand(1408, 849),
  judgeButton('large', 1763, 1199),
])

/** Each picture is to stand beside its partner. */
export class game_17 extends pageLayout('spiritBaby.arena.watch_game.game_17', partners, DragGame) {
  /**
   * In the first topic the middle place faces mflwh4, whose partner mf4 is the third piece, so its
   * entry is 2. Reordering either picture list means changing these numbers with it.
   */
  override readonly table: DragTable = {
    answerImg: files(
      17,
      [
        ['mf6', 'mf5', 'mf4'],
        ['gb1', 'gb2', 'gb3'],
        ['q1', 'q2', 'q3'],
        ['mf2', 'mf3', 'mf1'],
      ],
      'gc17_',
    ),
    topicImg: files(
      17,
      [
        ['mflwh6', 'mflwh4', 'mflwh5'],
        ['gblwh3', 'gblwh1', 'gblwh2'],
        ['qlwh3', 'qlwh1', 'qlwh2'],
        ['mflwh1', 'mflwh2', 'mflwh3'],
      ],
      'gc17_',
    ),
    topicDropAnswerName: [
      [0, 2, 1],
      [2, 0, 1],
      [2, 0, 1],
      [2, 0, 1],
    ],
  }
  protected override pauses = [2400, 1400] as const
  protected override changesPlaces = true

  protected override showTopic(topic: number): void {
    super.showTopic(topic)
    this.starBox.visible = false
    for (const piece of this.dv.BoxDrag.children) piece.alpha = 1
  }

  override playCorrectAni(): void {
    super.playCorrectAni()
    // Each piece keeps its own row and moves to x 750 within a second. Just the first carries the
    // callback, so the stars start once and not three times.
    for (const [i, piece] of this.dv.BoxDrag.children.entries())
      tween.to(piece, { x: LEFT, alpha: 0 }, SLIDE_MS, ease.linear, i ? undefined : () => this.starPlay())
  }

  starPlay(): void {
    this.starBox.visible = true
    for (const star of this.starBox.children as VxSkeleton[]) star.play('idle', false)
  }
}
