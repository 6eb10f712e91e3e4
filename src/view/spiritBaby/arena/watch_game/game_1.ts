/*
 * Plays a scene with a shadow, then lets the child drag one of three figures onto a board and
 * judges it. A topic starts with the scene's animation; its end brings in the row and opens
 * answering. A press starts a drag, and a drop on the board records the figure's index, which
 * `isRight` compares with the topic's answer. Both outcomes empty the board before anything else
 * is played.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, clock, type Image, image, pageLayout, pointer, tween } from '../../../../engine'
import { fingerAtEdge } from '../../../mini_game/DragViewBox'
import { ANIMATION, boxOf, centred, draggingHand, folder, judgeButton, scene } from './layouts/parts'
import { WatchGame } from './WatchGame'

const dir = folder(1)
const FADE_MS = 800

const figure = { width: 262, height: 331 } as const

/**
 * The picture must stay the card's first child, since `pictures` fetches it by index 0. Its anchor
 * is the bottom middle, so x and y say where the figure stands.
 */
const card = (x: number) =>
  box({ x, y: 408, width: 388, height: 428 }, [
    image({ name: 'answerImg', ...figure, anchorX: 0.5, anchorY: 1, x: 195, y: 412, scaleX: 0.9, scaleY: 0.9 }),
  ])

const shadows = scene(`${dir}/gc1_pic_bj.png`, [
  box({
    var: 'sk',
    runtime: 'VxSkeleton',
    url: `${ANIMATION}/01.sk`,
    curAniName: 'lu3',
    bLoop: true,
    x: 2,
    y: 2304,
    width: 100,
    height: 100,
  }),
  boxOf('topic', [card(700), card(1147), card(1594)]),
  judgeButton('small', 1739, 1170),
  box({ var: 'drop', ...centred, x: 446, y: 631, width: 378, height: 460 }, [
    image({ var: 'answerImg', ...figure, anchorY: 1, x: 99, y: 431, scaleX: 0.9, scaleY: 0.9 }),
  ]),
  box({ var: 'drag', ...centred, width: 398, height: 445, scaleX: 0.7, scaleY: 0.7, mouseEnabled: false }, [
    image({ var: 'dragImg', ...centred, x: 190, y: 222 }),
  ]),
  draggingHand(861, 643),
])

/**
 * One entry a level. `right` must be among the cards, or the level cannot be won: in the second,
 * wib is card 2, so a `placed` of 2 wins.
 */
const rows = [
  { scene: 'lu', cards: ['gux', 'jov', 'quv'], right: 'jov' },
  { scene: 'xiong', cards: ['jov', 'quv', 'wib'], right: 'wib' },
  { scene: 'xiong', cards: ['doz', 'wib', 'tapy'], right: 'wib' },
  { scene: 'lu', cards: ['wib', 'gux', 'jov'], right: 'jov' },
] as const
const pictureOf = (who: string) => `${dir}/gc1_pic_${who}.png`

/** Whose shadow is it? The child drags the figure onto it. */
export class game_1 extends pageLayout('spiritBaby.arena.watch_game.game_1', shadows, WatchGame) {
  /** Which figure of the row the finger holds, and which stands on the board. */
  private taken = -1
  /**
   * Both count from 0 within the row's cards, with -1 for none. `taken` becomes `placed` on a drop
   * that hits the board.
   */
  private placed = -1

  /**
   * Listeners and the hidden row are ready before the base class gets the page data, so whatever
   * it starts finds them in place.
   */
  override setPageData(...page: Parameters<WatchGame['setPageData']>): void {
    for (const i of this.topic.children.keys()) this.topic.getChildAt(i).on('press', this, this.onDragDown, [i])
    this.drag.on('dragend', this, this.onDragEnd)
    this.topic.visible = false
    super.setPageData(...page)
  }

  /** The figure that shows the shadow. */
  protected override get needed(): VxSkeleton[] {
    return [this.sk]
  }

  /**
   * Levels count from 1, so level 1 reads rows[0].
   */
  private get row() {
    return rows[this.currentLevel - 1]!
  }

  /**
   * The stop listener goes on before the animation plays, so its end cannot be missed. The row
   * stays hidden until then.
   */
  protected override showTopic(): void {
    this.clearBoard()
    this.topic.visible = false
    this.sk.addStopEvent(this, this.initAniPlayComplete)
    this.sk.play(`${this.row.scene}1`, false)
  }

  /** The figures come once the scene has been played; until then there is nothing to answer. */
  override soundComplete(): void {}
  override initGuideFinger(): void {}

  initAniPlayComplete(): void {
    this.topic.visible = true
    for (const [i, picture] of this.pictures.entries()) {
      picture.skin = pictureOf(this.row.cards[i]!)
      picture.alpha = 0
      tween.to(picture, { alpha: 1 }, FADE_MS)
    }
    this.sk.play(`${this.row.scene}4`, false)
    // Answers are open while the figures are still fading in, so a drop can come in the middle of
    // a fade.
    this.letAnswer(true)
    if (this.currentLevel === 1) this.showDrag(this.guideFinger, this.drop, 2500)
  }

  protected override isRight(): boolean {
    return this.placed >= 0 && this.row.cards[this.placed] === this.row.right
  }

  /**
   * Clearing the board sets `placed` back to -1, so `isRight` has to be asked before this runs.
   */
  override playCorrectAni(): void {
    this.clearBoard()
    this.topic.visible = false
    this.sk.addStopEvent(this, this.answerAniFeedback)
    this.sk.play(`${this.row.scene}2`, false)
  }

  override mistakeAni(): void {
    this.clearBoard()
    super.mistakeAni()
  }

  /**
   * The pointer is in stage coordinates and is converted to those of `all` before the figure is
   * moved there. Picture and place are set before the figure is shown, so it does not flash up
   * with the last drag's look.
   */
  onDragDown(index: number): void {
    const { drag, all } = this
    const at = all.fromStage(pointer.x, pointer.y)
    drag.pos(at.x, at.y)
    this.dragImg.skin = pictureOf(this.row.cards[index]!)
    this.taken = index
    drag.visible = true
    drag.startDrag()
    clock.frameLoop(10, this, this.onLoopCheckFollow)
  }

  onLoopCheckFollow(): void {
    if (!fingerAtEdge()) return
    // Hiding comes before stopDrag, because `onDragEnd` takes an invisible figure for a cancelled
    // drag and places nothing.
    this.drag.visible = false
    this.drag.stopDrag()
  }

  /**
   * The finger's position decides, not the picture's edges. A miss leaves a figure placed earlier
   * on the board; a hit replaces it. If card 0 stood there and card 2 is dropped, card 0 shows in
   * the row again and card 2 vanishes from it.
   */
  onDragEnd(): void {
    clock.clear(this, this.onLoopCheckFollow)
    const { drag, drop, answerImg } = this
    if (drag.visible && drop.contains(pointer.x, pointer.y)) {
      this.sk.play('lu6', false)
      this.placed = this.taken
      answerImg.skin = pictureOf(this.row.cards[this.placed]!)
      answerImg.visible = true
      this.hidePerson()
    }
    drag.visible = false
  }

  /** Hides the figure in the row that stands on the board now. */
  hidePerson(): void {
    for (const [i, picture] of this.pictures.entries()) {
      // A fade still running would go on raising alpha and bring the placed figure back into the
      // row.
      tween.clear(picture)
      picture.alpha = i === this.placed ? 0 : 1
    }
  }

  private get pictures(): Image[] {
    return this.topic.children.map((card) => card.getChildAt(0) as Image)
  }

  private clearBoard(): void {
    this.placed = -1
    this.answerImg.visible = false
    this.drag.visible = false
  }
}
