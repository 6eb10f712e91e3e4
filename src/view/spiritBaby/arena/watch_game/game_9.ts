/*
 * Runs a picking game in which five fish swim to and fro and the two of the requested kind are to
 * be caught. showChoice gives each fish its animation and starts an endless chain of tweens, which
 * nextLevel breaks off. Because the fish pass over each other, their hit areas are replaced by a
 * test that names one fish for each point. Every pick runs seleClick, which lights the marks in
 * the cloud. The lists `kinds`, `asked` and the answer table describe the same four topics and
 * must agree.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, type Element, image, type Node, pageLayout, tween } from '../../../../engine'
import { mantle } from '../../../../framework'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { ANIMATION, centred, folder, judgeButton, scene, tappingHand } from './layouts/parts'
import { topicVoice } from './sounds'

const dir = folder(9)
const tipSkin = [`${dir}/gc9_yuxu.png`, `${dir}/gc9_yuxu2.png`] as const
const POND = 2048
/** Where the fish turn: the lower two before the confirm button, which would take their taps. */
const ends = [POND, POND, POND, 1450, 1450]

/**
 * Used both to draw the fish and to convert touches in isMeant; the two must not differ, or taps
 * would miss the fish seen on the screen.
 */
const SCALE = 0.8

/** Where the fish start. */
const starts = [477, 1011, 1407, 798, 1310]

/**
 * The skeleton comes first in the box and extras such as the hand after it, since other methods
 * fetch it as child 0.
 */
const fish = <const C extends readonly Element[] = readonly []>(
  [x, y]: readonly [x: number, y: number],
  [width, height]: readonly [width: number, height: number],
  [originX, originY]: readonly [x: number, y: number],
  more?: C,
) =>
  box(
    {
      runtime: 'SelectableObj',
      ...centred,
      x,
      y,
      width,
      height,
      scaleX: SCALE,
      scaleY: SCALE,
      filterColor: '#ff0000',
      filterBlur: 20,
    },
    [
      box({
        runtime: 'VxSkeleton',
        url: `${ANIMATION}/yu.sk`,
        ...centred,
        x: originX,
        y: originY,
        width: 100,
        height: 100,
      }),
      ...((more ?? []) as C),
    ] as const,
  )

const pond = scene(`${dir}/gc9_pic_bj.jpg`, [
  image({ skin: `${dir}/gc9_pic_c2.png`, x: 618, y: 630, scaleX: -0.8, scaleY: 0.8 }, [
    image({ skin: `${dir}/gc9_yun.png`, x: 351, y: -168, scaleX: -1 }),
    image({ var: 'xu1', skin: tipSkin[0], x: 323, y: -109, scaleX: -1 }),
    image({ var: 'xu2', skin: tipSkin[0], x: 211, y: -104, scaleX: -1 }),
  ]),
  image({ skin: `${dir}/gc9_pic_c1.png`, x: 848, y: 630, scaleX: -0.8, scaleY: 0.8 }, [
    box({
      var: 'sk',
      runtime: 'VxSkeleton',
      url: `${ANIMATION}/09.sk`,
      curAniName: 'daiji',
      ...centred,
      x: 205,
      y: 49,
      width: 100,
      height: 100,
    }),
  ]),
  box({ var: 'selectBox', runtime: 'SelectBox', y: 877, width: POND, height: 450 }, [
    fish([477, 96], [407, 225], [181, 153.5]),
    fish([1011, 30], [389, 184], [190, 151.5], [tappingHand(195, 101, 1.25)]),
    fish([1407, 136], [413, 205], [198, 151.5]),
    fish([798, 237], [410, 216], [189, 156.5]),
    fish([1310, 302], [388, 216], [196, 151.5]),
  ]),
  judgeButton('middle', 1928, 1253),
])

/**
 * Rows are topics and columns are fish. In the second row 'my' stands at 2 and 4, which is why the
 * table below answers that topic with 'sel2,sel4'.
 */
const kinds = [
  ['jinyu', 'l', 'caoyu', 'jinyu', 'caoyu2'],
  ['w', 'l', 'my', 'jinyu', 'my'],
  ['my', 'l', 'my', 'jinyu', 'caoyu2'],
  ['caoyu2', 'l', 'caoyu2', 'jinyu', 'caoyu'],
]
const asked = ['jinyu', 'my', 'my', 'caoyu2']

/** Catch the two fish of the kind that the voice asks for. */
export class game_9 extends pageLayout('spiritBaby.arena.watch_game.game_9', pond, ChoiceGame) {
  override readonly table: ChoiceTable = {
    topicDropAnswerName: ['sel0,sel3', 'sel2,sel4', 'sel0,sel2', 'sel0,sel2'],
  }
  protected override reactions = ['right', 'wrong'] as const

  /**
   * Each fish gets its own test, which receives the point in that fish's own frame.
   */
  override setPageData(...page: Parameters<ChoiceGame['setPageData']>): void {
    for (const swimmer of this.selectBox.children) swimmer.hitArea = { contains: (x, y) => this.isMeant(swimmer, x, y) }
    super.setPageData(...page)
  }

  /** The frames of the fish overlap: a finger means the fish that swims at its height. */
  private isMeant(swimmer: Node, x: number, y: number): boolean {
    // Carries the point over into the frame of selectBox, where all fish can be compared. The
    // position of a fish is its centre: for one at x 477 with width 407, a local x of 300 becomes
    // 477 + (300 - 203.5) * 0.8 = 554.2.
    const left = swimmer.x + (x - swimmer.width / 2) * SCALE
    const top = swimmer.y + (y - swimmer.height / 2) * SCALE
    const away = (one: Node) => Math.abs(top - one.y)
    const touched = this.selectBox.children.filter(
      (one) => Math.abs(left - one.x) < (one.width / 2) * SCALE && away(one) < (one.height / 2) * SCALE,
    )
    // The smallest distance in height wins. With fish at heights 136 and 237 and a touch at 206,
    // the distances are 70 and 31, so the second is meant. On a tie the earlier child wins because
    // the sort is stable, and where no frame is touched the result is false.
    return touched.sort((one, other) => away(one) - away(other))[0] === swimmer
  }

  protected override get figures(): VxSkeleton[] {
    return [this.sk]
  }

  protected override get needed(): VxSkeleton[] {
    return this.selectBox.children.map((fish) => fish.getChildAt<VxSkeleton>(0))
  }

  /**
   * seleClick is also run once by hand, so that the cloud matches the picks at the start of a
   * topic and not the last tap of the one before.
   */
  protected override showTopic(topic: number): void {
    this.selectBox.clickHanler = () => this.seleClick()
    super.showTopic(topic)
    this.seleClick()
    mantle.playSound(topicVoice.gc9_pop, 0)
  }

  /**
   * An older tween would go on moving the fish away from its new start, so it is cleared first.
   * Which way the fish sets off is left to chance.
   */
  protected override showChoice(choice: Node, topic: number, index: number): void {
    const swimmer = choice.getChildAt(0) as VxSkeleton
    tween.clear(choice)
    choice.x = starts[index]!
    swimmer.scaleX = 1
    swimmer.play(kinds[topic]![index]!, true)
    this.fishAni(choice, Math.random() > 0.5, ends[index]!)
  }

  /** To one edge, then to the other, until the answer. The fish are drawn looking to the left. */
  fishAni(swimmer: Node, left: boolean, end: number): void {
    // Only the skeleton is mirrored. The box around it keeps its scale, on which the sums in
    // isMeant rest.
    swimmer.getChildAt(0).scaleX = left ? 1 : -1
    // A crossing takes from 8001 to 16000 ms. The first one starts somewhere in the middle but
    // draws its time from the same range, so it is usually slower.
    const ms = 8001 + Math.floor(Math.random() * 8000)
    tween.to(swimmer, { x: left ? 0 : end }, ms, undefined, () => this.fishAni(swimmer, !left, end))
  }

  /** The cloud counts the right ones among the picked. */
  seleClick(): void {
    const kind = asked[this.currentLevel - 1]
    const found = this.selectBox
      .getSelRetanyArray()
      .filter((swimmer) => (swimmer.getChildAt(0) as VxSkeleton).curAniName === kind).length
    // One right pick lights the first mark and two light both; wrong picks leave the cloud as it
    // is.
    this.xu1.skin = tipSkin[found > 0 ? 1 : 0]
    this.xu2.skin = tipSkin[found > 1 ? 1 : 0]
  }

  /**
   * Stops the fish where they are when the answer is given. Without this, each finished crossing
   * would start the next one.
   */
  override nextLevel(right: boolean): void {
    for (const swimmer of this.selectBox.children) tween.clear(swimmer)
    super.nextLevel(right)
  }
}
