/*
 * Has the child put three digit cards into the order of the row below. `DragGame` runs the topics
 * from the table given here; this class draws the digits, keeps the judge button in sight and adds
 * the ending. After a right answer the cards slide down onto their matching cells, and each one
 * gives way to a star when it arrives. The next topic has to undo those changes before it can be
 * played.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, clock, ease, type FontClip, fontClip, type Image, image, pageLayout, tween } from '../../../../engine'
import { mantle } from '../../../../framework'
import { DragGame, type DragTable } from './DragGame'
import { ANIMATION, boxOf, centred, draggingHand, folder, place, scene, whole } from './layouts/parts'
import { topicVoice } from './sounds'

const dir = folder(11)
const SLIDE_MS = 500

const board = { skin: `${dir}/gc11_board.png`, ...centred, y: 625, width: 227, height: 231 } as const
/**
 * The hidden star must stay the first child, because `stars` takes child 0 of a cell.
 */
const cell = (x: number, y: number) =>
  fontClip({ ...centred, x, y, sheet: '012', alpha: 0.8 }, [
    box({
      runtime: 'VxSkeleton',
      ...centred,
      url: `${ANIMATION}/xing.sk`,
      curAniName: 'idle',
      x: 84,
      y: 82,
      width: 100,
      height: 100,
      visible: false,
    }),
  ])
const card = (x: number) =>
  box({ runtime: 'DragObj', ...centred, x, y: 625, width: 207, height: 153, group: -1 }, [
    fontClip({ ...centred, x: 102, y: 70, sheet: '012' }),
  ])

const shelf = (x: number, y: number) => image({ skin: `${dir}/gc11_pic_di2.png`, anchorX: 0.5, x, y })
/**
 * The anchor is at the foot, so y is the height of the shelf: things at 1000 stand on the first
 * shelf, the one at 880 on the second.
 */
const standing = (name: string, x: number, y: number, scale = 1) =>
  image({ skin: `${dir}/gc11_${name}.png`, anchorX: 0.5, anchorY: 1, x, y, scaleX: scale, scaleY: scale })
const tray = (x: number, y: number) => image({ skin: `${dir}/gc11_fg.png`, x, y })

/**
 * The cards begin on the same x and y as the three drop places, so a topic opens with the places
 * filled.
 */
const order = scene(`${dir}/gc11_pic_bj.png`, [
  shelf(325, 1000),
  shelf(1815, 880),
  standing('pic_bi', 250, 1000, 2),
  standing('pic_bi2', 340, 1000),
  standing('pic_yian2', 450, 1000),
  standing('pic_yuan', 1803, 880),
  image({ skin: `${dir}/gc11_dikuang.png`, x: 531, y: 446, width: 1065, height: 351 }),
  image({ skin: `${dir}/gc11_pic_di.png`, x: 573, y: 492, width: 984, height: 271 }),
  tray(650, 843),
  tray(960, 846),
  tray(1277, 851),
  image({ var: 'fingeTip', ...board, x: 761 }),
  image({ ...board, x: 1071 }),
  image({ ...board, x: 1387 }),
  boxOf('answerBox', [cell(763, 919), cell(1071, 920), cell(1394, 920)]),
  box({ var: 'dv', runtime: 'DragViewBox', ...whole }, [
    box({ name: 'dropbox', ...whole, mouseThrough: true }, [place(759, 625), place(1072, 625), place(1387, 625)]),
    box({ name: 'dragbox', ...whole, mouseThrough: true }, [card(759), card(1072), card(1387)]),
  ]),
  image({ var: 'btnJudge', ...centred, x: 1810, y: 1114, width: 269, height: 285, scaleX: 0.8, scaleY: 0.8 }, [
    box({
      var: 'sk',
      runtime: 'VxSkeleton',
      url: `${ANIMATION}/gk11.sk`,
      curAniName: '01',
      x: 91,
      y: 238,
      width: 100,
      height: 100,
    }),
  ]),
  draggingHand(1071, 614),
])

/** The cards are to stand as the row below them. */
export class game_11 extends pageLayout('spiritBaby.arena.watch_game.game_11', order, DragGame) {
  /**
   * The three lists run in step, one row a topic. An entry of topicDropAnswerName is the index of
   * the card that belongs at that position: in the first topic, position 0 needs card 2, which
   * shows '2', just as topicImg does there. Since a card's digit equals its index, topicImg and
   * topicDropAnswerName hold the same numbers and must change together.
   */
  override readonly table: DragTable = {
    answerImg: [
      ['0', '1', '2'],
      ['0', '1', '2'],
      ['0', '1', '2'],
      ['0', '1', '2'],
    ],
    topicImg: [
      ['2', '0', '1'],
      ['1', '2', '0'],
      ['2', '0', '1'],
      ['1', '2', '0'],
    ],
    topicDropAnswerName: [
      [2, 0, 1],
      [1, 2, 0],
      [2, 0, 1],
      [1, 2, 0],
    ],
  }
  /**
   * One digit sheet a topic, read by the topic's index, so it needs as many names as the table has
   * rows.
   */
  private readonly topicFontClip = ['gc11_bs', 'gc11_ys', 'gc11_ys2', 'gc11_lbs']
  protected override pauses = [1400, 1000] as const
  protected override changesPlaces = true

  /**
   * Undoes the ending of the topic before, which leaves the cards invisible and the stars showing.
   */
  protected override showTopic(topic: number): void {
    this.sk.stop()
    super.showTopic(topic)
    for (const card of this.dv.BoxDrag.children) card.visible = true
    for (const star of this.stars) star.visible = false
  }

  /**
   * The pictures of this game are font clips, hence the cast. The topic chooses the sheet and the
   * value chooses the digit on it.
   */
  protected override showPicture(picture: Image, topic: number, value: string): void {
    picture.skin = `${dir}/${this.topicFontClip[topic]}.png`
    ;(picture as FontClip).value = value
  }

  protected override get needed(): VxSkeleton[] {
    return [this.sk]
  }

  /** The button is a figure that goes on moving. */
  protected override letAnswer(on: boolean): void {
    // The base class goes first, so the lines after it have the last word on the button: it stays
    // visible and just stops taking touches.
    super.letAnswer(on)
    this.btnJudge.visible = true
    this.btnJudge.mouseEnabled = on
  }

  override btnJudegClick(): void {
    this.sk.play('01', false)
    mantle.playSound(topicVoice.gc11_btnJudgeClick, 1)
    super.btnJudegClick()
  }

  /**
   * `order[i]` names the card for cell i. With [2, 0, 1], card 2 slides to the first cell, card 0
   * to the second and card 1 to the third. A card is hidden at the end of its own slide, when the
   * star of that cell takes its place.
   */
  override playCorrectAni(): void {
    super.playCorrectAni()
    const order = this.table.topicDropAnswerName[this.currentLevel - 1]!
    for (const [i, { x, y }] of this.moveAni().entries()) {
      const card = this.dv.BoxDrag.getChildAt(order[i]!)
      tween.to(card, { x, y }, SLIDE_MS, ease.linear, () => {
        card.visible = false
        this.showStar(i)
      })
    }
    // One timer as long as the slide plays the sound once, where the tween callbacks would play it
    // three times.
    clock.once(SLIDE_MS, this, () => mantle.playSound(topicVoice.gc11_succ, 1))
  }

  /** The cells below, as the cards' own places. */
  moveAni(): { x: number; y: number }[] {
    return this.answerBox.children.map(({ x, y }) => {
      const at = this.answerBox.toStage(x, y)
      return this.dv.BoxDrag.fromStage(at.x, at.y)
    })
  }

  private get stars(): VxSkeleton[] {
    return this.answerBox.children.map((cell) => cell.getChildAt(0) as VxSkeleton)
  }

  private showStar(index: number): void {
    const star = this.stars[index]!
    star.visible = true
    star.play('idle', false)
  }
}
