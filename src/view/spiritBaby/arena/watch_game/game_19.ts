/*
 * Runs a round of finding three differences between two pictures. Each picture carries three
 * marks, and marks of the same name in both stand for one difference. showTopic places them
 * invisibly, skClick reveals a pair, and isRight asks whether all six are visible, so a mark's
 * alpha is both its look and the record of what was found. The closing animations add stars to the
 * marks or make them blink.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, type Image, image, type Node, pageLayout, Timeline, tween } from '../../../../engine'
import { mantle } from '../../../../framework'
import { differences, SIZE } from './differences'
import { ANIMATION, centred, folder, judgeButton, scene, tappingHand } from './layouts/parts'
import { topicVoice } from './sounds'
import { WatchGame } from './WatchGame'

const dir = folder(19)

/** The ring around a difference. It takes taps before it is seen. */
const mark = (name: string) =>
  box({ name, runtime: 'VxSkeleton', url: `${ANIMATION}/gk_19.sk`, ...centred, width: 100, height: 100 }, [
    box({
      runtime: 'VxSkeleton',
      url: `${ANIMATION}/xing.sk`,
      curAniName: 'idle',
      ...centred,
      x: 50,
      y: 48,
      width: 100,
      height: 100,
      visible: false,
    }),
  ])
/**
 * The image must stay the first child with the marks after it: the marks getter skips child 0, and
 * showTopic sets the skin on it.
 */
const picture = <const V extends string>(name: V, x: number) =>
  box({ var: name, ...centred, ...SIZE, x, y: 822 }, [
    image({ name: 'bg', ...centred, x: 278, y: 384, scaleX: 2.2, scaleY: 2.2 }),
    mark('sk1'),
    mark('sk2'),
    mark('sk3'),
  ])

const twins = scene(`${dir}/gc12_pic_bj.png`, [
  picture('pic1Box', 669),
  picture('pic2Box', 1368),
  tappingHand(822, 626, 1.25),
  judgeButton('large', 1845, 1215),
])

/** Three things differ between the two pictures. */
export class game_19 extends pageLayout('spiritBaby.arena.watch_game.game_19', twins, WatchGame) {
  protected override pauses = [1500, 2600] as const

  override setPageData(...page: Parameters<WatchGame['setPageData']>): void {
    for (const mark of this.marks) mark.on('click', this, () => this.skClick(mark))
    super.setPageData(...page)
  }

  private get marks(): VxSkeleton[] {
    return [this.pic1Box, this.pic2Box].flatMap(({ children }) => children.slice(1)) as VxSkeleton[]
  }

  protected override showTopic(topic: number): void {
    const { who, left, right } = differences[topic]!
    // Same order as the marks getter: the first picture's three, then the second's. Entry k of
    // left and of right therefore has to describe the same difference.
    const points = [...left, ...right]
    for (const [i, mark] of this.marks.entries()) {
      const [x, y] = points[i]!
      // A tween left running on the mark could overwrite the alpha that is reset below.
      tween.clear(mark)
      mark.pos(x, y)
      mark.scale(topic === 3 ? 1.3 : 1.7)
      mark.alpha = 0
      mark.mouseEnabled = true
      mark.getChildAt(0).visible = false
    }
    // The first picture box shows file 2 and the second shows file 1.
    for (const [i, page] of [this.pic1Box, this.pic2Box].entries())
      (page.getChildAt(0) as Image).skin = `${dir}/gc19_${who}${2 - i}.png`
  }

  /** A difference is found in both pictures at once. */
  skClick({ name }: Node): void {
    mantle.playSound(topicVoice.gc19_draw, 1)
    for (const mark of this.marks.filter((it) => it.name === name)) {
      mark.alpha = 1
      mark.play('01', false)
      mark.mouseEnabled = false
    }
  }

  protected override isRight(): boolean {
    return this.marks.every(({ alpha }) => alpha > 0)
  }

  protected override letAnswer(on: boolean): void {
    super.letAnswer(on)
    for (const page of [this.pic1Box, this.pic2Box]) page.mouseEnabled = on
  }

  override playCorrectAni(): void {
    for (const mark of this.marks) {
      const star = mark.getChildAt(0) as VxSkeleton
      star.visible = true
      star.play('idle', false)
    }
    super.playCorrectAni()
  }

  /** Shows what was to be found. */
  override mistakeAni(): void {
    for (const mark of this.marks) {
      mark.play('01', false)
      const blink = new Timeline()
      // Three rounds of 700 ms each, ending at alpha 1 even for marks that were not found, so
      // isRight has to be asked before this runs.
      for (let i = 0; i < 3; i++) blink.to(mark, { alpha: 0 }, 400).to(mark, { alpha: 1 }, 300)
      blink.play()
    }
    super.mistakeAni()
  }
}
