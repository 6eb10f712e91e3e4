/*
 * Shows the same figure five times per topic, and two of the five must be picked. Scene and table
 * are all the class adds; choosing and judging are left to ChoiceGame.
 */
import { box, image, pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { centred, files, folder, judgeButton, scene, tappingHand } from './layouts/parts'

const friend = (x: number, y: number) =>
  box({ runtime: 'SelectableObj', ...centred, x, y, width: 120, height: 148, scaleX: 2.4, scaleY: 2.4 }, [
    image({ name: 'bg', ...centred, x: 60, y: 74 }),
    image({ name: 'fg', ...centred, x: 60, y: 74, scaleX: 1.1, scaleY: 1.1 }),
  ])

const friends = scene(`${folder(18)}/gc12_pic_bj.png`, [
  box({ var: 'selectBox', runtime: 'SelectBox', x: 274, y: 393, width: 1555, height: 665, upperLimit: 2 }, [
    friend(173, 246),
    friend(455, 426),
    friend(782, 238),
    friend(1081, 453),
    friend(1429, 490),
  ]),
  tappingHand(453, 626),
  judgeButton('large', 1763, 1199),
])

/**
 * The variant number repeated within a row gives the answer. For gux that is 2, at positions 0 and
 * 2, hence 'sel2,sel0'; for vz it is 1, at 2 and 4. Editing a row means checking
 * topicDropAnswerName as well.
 */
const rows: readonly [who: string, variants: readonly number[]][] = [
  ['gux', [2, 1, 2, 4, 5]],
  ['wib', [2, 5, 3, 1, 3]],
  ['zzk', [5, 1, 3, 2, 3]],
  ['vz', [5, 2, 1, 4, 1]],
]
const looks = (mark: string) =>
  files(
    18,
    rows.map(([who, variants]) => variants.map((variant) => `${who}${mark}${variant}`)),
    'gc18_',
  )

/** Five times the same friend, but only two are dressed alike. */
export class game_18 extends pageLayout('spiritBaby.arena.watch_game.game_18', friends, ChoiceGame) {
  override readonly table: ChoiceTable = {
    answerImgBG: looks(''),
    answerImg: looks('_s_'),
    topicDropAnswerName: ['sel2,sel0', 'sel2,sel4', 'sel2,sel4', 'sel2,sel4'],
  }
}
