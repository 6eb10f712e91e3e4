/*
 * Builds a round in which two of four tiles must be picked before judging. The scene places the
 * tiles, the table gives each topic its plain and marked pictures and its accepted pair, and
 * showTopic enlarges the tiles of one topic.
 */
import { box, pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { choice, files, folder, judgeButton, scene } from './layouts/parts'

const pairs = scene(`${folder(14)}/gc14_pic_bj.png`, [
  box({ var: 'selectBox', runtime: 'SelectBox', x: 191, y: 487, width: 1722, height: 565, upperLimit: 2 }, [
    choice(225, 327, 1.6),
    choice(653, 327, 1.6),
    choice(1083, 328, 1.6),
    choice(1511, 327, 1.6),
  ]),
  judgeButton('middle', 1810, 1131),
])

const rows: readonly [kind: string, numbers: readonly number[]][] = [
  ['h', [1, 3, 2, 4]],
  ['c', [1, 2, 3, 4]],
  ['zxc', [1, 4, 2, 3]],
  ['hb', [4, 1, 3, 2]],
]
/**
 * Both calls walk the same rows, so a tile's two pictures share one index: the third tile of the
 * first topic gets h2 and h_s2.
 */
const looks = (mark: string) =>
  files(
    14,
    rows.map(([kind, numbers]) => numbers.map((number) => `${kind}${mark}${number}`)),
    'gc14_',
  )

/** Two of the four belong together. */
export class game_14 extends pageLayout('spiritBaby.arena.watch_game.game_14', pairs, ChoiceGame) {
  override readonly table: ChoiceTable = {
    answerImgBG: looks(''),
    answerImg: looks('_s'),
    topicDropAnswerName: ['sel0,sel3', 'sel1,sel2', 'sel3,sel2', 'sel3,sel1'],
  }
  protected override pauses = [1400, 1500] as const

  protected override showTopic(topic: number): void {
    super.showTopic(topic)
    // Topics count from 0 here, so this is the last row, hb.
    if (topic === 3) for (const choice of this.selectBox.children) choice.scale(1.3)
  }
}
