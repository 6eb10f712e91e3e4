/*
 * Asks which of six options shows the same picture as the sample in the frame above. showChoice
 * puts a topic's pictures into the options, and the table names the right one. On a right answer
 * playCorrectAni moves the looping sparks onto the picked option, and answerAniFeedback stops them
 * before the base class goes on.
 */
import { box, type Image, image, type Node, pageLayout } from '../../../../engine'
import { mantle } from '../../../../framework'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { ANIMATION, centred, files, folder, judgeButton, scene } from './layouts/parts'
import { topicVoice } from './sounds'

const dir = folder(16)
const frame = { skin: `${dir}/gc16_pic_kuang.png`, sizeGrid: '25,23,22,21', width: 371, height: 215 }
const strip = { skin: `${dir}/gc16_pic_zhuangshi.png`, width: 36, height: 145, sizeGrid: '23,0,24,0' }
/**
 * The second strip is mirrored by its negative scaleX and therefore extends to the left of its x,
 * which is its right edge.
 */
const strips = [image({ ...strip, x: -11, y: 28 }), image({ ...strip, x: 385, y: 27, scaleX: -1 })] as const

const option = (x: number, y: number) =>
  box({ runtime: 'SelectableObj', ...centred, x, y, width: 373, height: 216 }, [
    image({ name: 'bg', ...frame }, [
      image({ skin: `${dir}/gc16_select.png`, x: -9, y: -12, width: 392, height: 236 }),
      ...strips,
    ]),
    image({ name: 'fg', ...frame }, strips),
    image({ name: 'item', ...centred, x: 176, y: 106 }),
  ])

const frames = scene(`${dir}/gc16_pic_bj.png`, [
  image({ ...frame, x: 883, y: 469 }, strips),
  box(
    { var: 'selectBox', runtime: 'SelectBox', ...centred, x: 1052, y: 922, width: 1247, height: 469, upperLimit: 1 },
    [option(248, 117), option(643, 117), option(1034, 117), option(248, 345), option(643, 345), option(1034, 345)],
  ),
  image({ var: 'item', ...centred, x: 1073, y: 575, scaleX: 1.3, scaleY: 1.3 }),
  box({
    var: 'sk',
    runtime: 'VxSkeleton',
    url: `${ANIMATION}/gk16.sk`,
    curAniName: '01',
    ...centred,
    x: 1061,
    y: 574,
    width: 100,
    height: 100,
    visible: false,
    mouseEnabled: false,
  }),
  judgeButton('large', 1845, 1215),
])

const leaves = ['cl7', 'cl3', 'cl4', 'cl1', 'cl2', 'cl6']
/**
 * The first two topics share their six pictures and differ in the answer: sel2 is cl4 and sel5 is
 * cl6. In the last row hx2 stands twice, but the answer sel5 is hx1, which occurs once.
 */
const answerImgBG = files(
  16,
  [leaves, leaves, ['lx2', 'lx3', 'lx1', 'lx4', 'lx5', 'lx6'], ['hx5', 'hx2', 'hx4', 'hx6', 'hx2', 'hx1']],
  'gc16_',
)

/** Six pictures look alike: which one is the same as the one above? */
export class game_16 extends pageLayout('spiritBaby.arena.watch_game.game_16', frames, ChoiceGame) {
  override readonly table: ChoiceTable = {
    answerImgBG,
    topicDropAnswerName: ['sel2', 'sel5', 'sel2', 'sel5'],
  }

  protected override showChoice(choice: Node, topic: number, index: number): void {
    ;(choice.getChildByName('item') as Image).skin = answerImgBG[topic]![index]!
  }

  /** Sparks fly over what was picked. */
  override playCorrectAni(): void {
    mantle.playSound(topicVoice.gc16_win, 1)
    // Needs at least one selected option: with none, at(-1) is undefined and taking x from it
    // throws.
    const { x, y } = this.selectBox.getSelRetanyArray().at(-1)!
    // The picked option's position is relative to selectBox while the sparks hang elsewhere in the
    // scene, so the point goes through stage coordinates into those of their parent.
    const at = this.selectBox.toStage(x, y)
    const place = this.sk.parent!.fromStage(at.x, at.y)
    this.sk.pos(place.x, place.y)
    this.sk.visible = true
    this.sk.play('01', true)
    super.playCorrectAni()
  }

  override answerAniFeedback(): void {
    this.sk.visible = false
    this.sk.stop()
    super.answerAniFeedback()
  }
}
