/*
 * Asks which of four bubbles holds the thing the figure is thinking of. The scene and the picture
 * table are here, while `ChoiceGame` runs the topics and calls back to fill the bubbles.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, type Image, image, type Node, pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { ANIMATION, centred, files, folder, judgeButton, scene } from './layouts/parts'

const dir = folder(10)

/**
 * Both looks carry an inner picture of their own, so the two must be filled alike or the content
 * would differ between them.
 */
const bubble = (x: number) => {
  const look = (name: string, skin: string) =>
    image({ name, ...centred, skin: `${dir}/${skin}.png`, x: 135, y: 108 }, [image({ ...centred, x: 150, y: 147 })])
  return box({ runtime: 'SelectableObj', ...centred, x, y: 144, width: 283, height: 216, scaleX: 0.8, scaleY: 0.8 }, [
    look('bg', 'gc10_pic_qipao'),
    look('fg', 'gc10_pic_qipao_h'),
  ])
}

/**
 * The negative scaleX mirrors an image together with its children. The cloud at x 251 inside the
 * image at 738 therefore begins at 738 - 251 = 487 in the scene and extends to the left.
 */
const bubbles = scene(`${dir}/gc9_pic_bj.jpg`, [
  image({ skin: `${dir}/gc9_pic_c2.png`, x: 451, y: 638, scaleX: -1 }),
  image({ skin: `${dir}/gc9_pic_c1.png`, x: 738, y: 638, scaleX: -1 }, [
    box({
      var: 'sk',
      runtime: 'VxSkeleton',
      url: `${ANIMATION}/09.sk`,
      curAniName: 'daiji',
      x: 155,
      y: -1,
      width: 100,
      height: 100,
    }),
    image({ var: 'cloud', skin: `${dir}/gc10_pic_board_yun01.png`, x: 251, y: -155, scaleX: 0.8, scaleY: 0.8 }, [
      image({ skin: `${dir}/gc2_pic_board_yun033.png`, x: -66, y: 76, scaleX: 0.6, scaleY: 0.6 }),
      image({ var: 'item', ...centred, x: 161, y: 145, scaleX: 0.8, scaleY: 0.8 }),
    ]),
  ]),
  box({ var: 'selectBox', runtime: 'SelectBox', x: 235, y: 924, width: 1555, height: 317, upperLimit: 1 }, [
    bubble(156),
    bubble(538),
    bubble(921),
    bubble(1303),
  ]),
  judgeButton('middle', 1928, 1253),
])

/**
 * Rows are topics and columns are bubbles, both counted from 0 when read: topic 0, bubble 1 gets
 * the picture named with lhpx.
 */
const answerImgBG = files(
  10,
  [
    ['hpx', 'lhpx', 'hypx', 'shypx'],
    ['xqhl', 'xfhl', 'xzhl', 'hshl'],
    ['dhqzpx', 'xqzpx', 'dqzlpx', 'xqzlpx'],
    ['shhl', 'cshl', 'zhhl', 'chhl'],
  ],
  'gc10_pic_',
)

/** Which bubble holds what the figure thinks of? */
export class game_10 extends pageLayout('spiritBaby.arena.watch_game.game_10', bubbles, ChoiceGame) {
  /**
   * The answers follow the order of the picture rows, so a new row needs an answer at the same
   * index.
   */
  override readonly table: ChoiceTable = {
    answerImgBG,
    topicDropAnswerName: ['sel2', 'sel1', 'sel3', 'sel3'],
  }
  protected override reactions = ['right', 'wrong'] as const

  protected override get figures(): VxSkeleton[] {
    return [this.sk]
  }

  protected override showChoice(choice: Node, topic: number, index: number): void {
    for (const look of choice.children) (look.getChildAt(0) as Image).skin = answerImgBG[topic]![index]!
  }
}
