/*
 * Runs a matching game in which three pictures are tapped through until each fits the friend
 * standing below it. A level first gets the right skeletons in initLevel, then showTopic plays
 * their poses and puts up the starting pictures. Taps move on the paths in `shown`, and isRight
 * compares these with the `right` row of the level. The three columns share one index throughout:
 * friend, pose, slot and entry of `shown`.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, type Image, image, pageLayout } from '../../../../engine'
import { boxOf, centred, figure, figures, files, folder, judgeButton, scene, tappingHand, whole } from './layouts/parts'
import { WatchGame } from './WatchGame'

const dir = folder(8)

const slot = (x: number) => image({ ...centred, x, y: 640, scaleX: 1.05, scaleY: 1.05 })

const hand = <const V extends string>(name: V, x: number, scaleX: 1 | -1) =>
  image({ var: name, skin: `${dir}/gc8_pic_jovs.png`, x, bottom: 0, scaleX })

const poses = scene(`${dir}/gc8_pic_bj.png`, [
  hand('leftHand', 304, 1),
  hand('rightHand', 1864, -1),
  image({ skin: `${dir}/gc8_pic_board_dk.png`, sizeGrid: '30,30,25,31', x: 497, y: 813, width: 1156, height: 447 }),
  box({ var: 'topicAniBox', ...whole, mouseEnabled: false }, [
    figure(figures('gux_08')[0]!, 655, 1183, 1),
    figure(figures('zizikel_08')[0]!, 1033, 1183, 1),
    figure(figures('jovf_08')[0]!, 1410, 1183, 1),
  ]),
  boxOf('answerBox', [slot(678), slot(1038), slot(1413)]),
  tappingHand(685, 618),
  judgeButton('middle', 1928, 1253),
])

/** The friend in each column with its pose, and the pictures above them: at first, and when they are right. */
const rows = [
  {
    who: ['gux_08', 'zizikel_08', 'jovf_08'],
    pose: ['pz1', 'pz1', 'pz1'],
    first: ['gux02', 'zzk01', 'jov02'],
    right: ['gux03', 'zzk01', 'jov02'],
  },
  {
    who: ['zizikel_08', 'wibf_08', 'jovf_08'],
    pose: ['pz2', 'pz1', 'pz3'],
    first: ['zzk01', 'wib02', 'jov02'],
    right: ['zzk02', 'wib02', 'jov03'],
  },
  {
    who: ['wibf_08', 'gux_08', 'jovf_08'],
    pose: ['pz2', 'pz2', 'pz3'],
    first: ['wib02', 'gux02', 'jov02'],
    right: ['wib03', 'gux04', 'jov03'],
  },
  {
    who: ['gux_08', 'zizikel_08', 'wibf_08'],
    pose: ['pz3', 'pz3', 'pz3'],
    first: ['gux02', 'zzk01', 'wib02'],
    right: ['gux02', 'zzk03', 'wib01'],
  },
] as const

/** A tap leads from each picture to the next of the same friend. */
const cycles = files(
  8,
  [
    ['gux03', 'gux02', 'gux04'],
    ['zzk01', 'zzk02', 'zzk03'],
    ['wib01', 'wib02', 'wib03'],
    ['jov03', 'jov04', 'jov02'],
  ],
  'gc8_pic_',
)
/**
 * A single row is wrapped for `files` and taken out again. Folder number and prefix are the same
 * as for `cycles`, so the paths are equal strings, which the lookups in imgClick and isRight
 * depend on.
 */
const pictures = (names: readonly string[]) => files(8, [names], 'gc8_pic_')[0]!

/** Every picture is to show the pose of the friend below it. */
export class game_8 extends pageLayout('spiritBaby.arena.watch_game.game_8', poses, WatchGame) {
  /** What each picture shows now. */
  shown: string[] = []

  /**
   * Each slot hands its own index to imgClick, as the handler has no other way to know the column.
   */
  override setPageData(...page: Parameters<WatchGame['setPageData']>): void {
    for (const i of this.slots.keys()) this.slots[i]!.on('click', this, this.imgClick, [i])
    super.setPageData(...page)
  }

  private get slots(): Image[] {
    return this.answerBox.children as Image[]
  }

  protected override get needed(): VxSkeleton[] {
    return this.topicAniBox.children as VxSkeleton[]
  }

  /**
   * Levels count from 1 and rows from 0. A skeleton whose url already fits is left alone: jovf_08
   * stands third in the first three levels, so going from level 1 to 2 changes only the first two.
   * The urls are set before the base class goes on with the level.
   */
  override initLevel(): void {
    const urls = figures(...rows[this.currentLevel - 1]!.who)
    for (const [i, friend] of this.needed.entries()) if (friend.url !== urls[i]) friend.url = urls[i]!
    super.initLevel()
  }

  /**
   * Here `topic` counts from 0. `shown` is filled anew, so taps made on the topic before do not
   * carry over, and the skins are set from it to keep both in step.
   */
  protected override showTopic(topic: number): void {
    const { pose, first } = rows[topic]!
    this.shown = pictures(first)
    for (const [i, friend] of this.needed.entries()) {
      friend.play(pose[i]!, false)
      this.slots[i]!.skin = this.shown[i]!
    }
  }

  /**
   * The remainder leads from the last picture back to the first: jov02 is at 2, and (2 + 1) % 3 is
   * 0, which gives jov03. Every name in a `first` row has to occur in `cycles`, otherwise no row
   * is found and the tap throws.
   */
  imgClick(index: number): void {
    const cycle = cycles.find((row) => row.includes(this.shown[index]!))!
    this.shown[index] = cycle[(cycle.indexOf(this.shown[index]!) + 1) % cycle.length]!
    this.slots[index]!.skin = this.shown[index]!
  }

  /**
   * All three columns must fit, including those that are right from the start. On level 1 only the
   * first has to change, by two taps: gux02, gux04, gux03.
   */
  protected override isRight(): boolean {
    return pictures(rows[this.currentLevel - 1]!.right).every((skin, i) => this.shown[i] === skin)
  }

  /**
   * The slots lie in answerBox, so they are switched together with what the base class switches,
   * and `shown` cannot change while answers are barred.
   */
  protected override letAnswer(on: boolean): void {
    super.letAnswer(on)
    this.answerBox.mouseEnabled = on
  }
}
