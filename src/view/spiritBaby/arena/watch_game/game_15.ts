/*
 * Runs a hitting round over nine holes. showTopic resets the counts, then two timers in turn show
 * the creature to look for and send up a wave of four. From there the states array drives the
 * round: move starts an animation, moved reacts when it stops, and seleClick turns a click on a
 * raised creature into a hit or a miss. The third hit or the third miss hands the round over for
 * judging, and nextLevel stops the timers. The hammer just follows the pointer and has no say in
 * what counts as a hit.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { mixed, oneOf } from '../../../../core/random'
import { box, clock, image, label, pageLayout, pointer } from '../../../../engine'
import { mantle } from '../../../../framework'
import { ANIMATION, centred, folder, scene } from './layouts/parts'
import { topicVoice } from './sounds'
import { WatchGame } from './WatchGame'

const dir = folder(15)
/**
 * Serves both as the number of hits that win and as the number of misses that end the round.
 */
const maxHit = 3
const WAVE = 4
const HALF_SECOND = 500
const topicAniSkin = ['kestrop', 'fulmo', 'tavvik', 'snorrel']

const square = { ...centred, width: 100, height: 100 } as const
const creature = {
  runtime: 'VxSkeleton',
  url: `${ANIMATION}/gk_15.sk`,
  bChangeSkin: true,
  skinName: 'snorrel',
} as const

/**
 * Lays the holes out in rows of three: index 5 takes x 863 and y 322.5. Two nodes here are called
 * sk, the creature inside box and the star directly under the hole, so a lookup must start from
 * the right parent.
 */
const hole = (index: number) =>
  box(
    {
      runtime: 'SelectableObj',
      ...centred,
      x: [133, 498, 863][index % 3]!,
      y: [90, 322.5, 581.5][Math.floor(index / 3)]!,
      width: 255,
      height: 235,
    },
    [
      image({ skin: `${dir}/gc15_pic_dong.png`, ...centred, x: 128, y: 157, scaleX: 2, scaleY: 2 }),
      box({ name: 'box', x: 6, y: -41, width: 240, height: 224 }, [
        image({ renderType: 'mask', skin: `${dir}/119.png`, x: -31, y: -1, width: 306, height: 221 }),
        box({ name: 'sk', ...creature, ...square, x: 126, y: 216, visible: false }),
      ]),
      box({
        name: 'sk',
        runtime: 'VxSkeleton',
        url: `${ANIMATION}/xing.sk`,
        curAniName: 'idle',
        ...square,
        x: 129,
        y: 99,
      }),
    ],
  )

/**
 * Ignores the mouse, since it lies under the pointer and would otherwise take the clicks meant for
 * the holes.
 */
const hammer = box({ var: 'chuizi', ...square, x: 698, y: 667, scaleX: 0.8, scaleY: 0.8, mouseEnabled: false }, [
  box({ runtime: 'VxSkeleton', url: `${ANIMATION}/gk_15.sk`, curAniName: 'cz', ...square, x: 234, y: 40 }),
])

const meadow = scene(
  `${dir}/gc15_pic_bj.png`,
  [
    image({ skin: `${dir}/gc15_pic_dong.png`, ...centred, x: 258, y: 948, scaleX: 2.1, scaleY: 2.1 }),
    box({
      var: 'sk',
      ...creature,
      curAniName: 'idle',
      bLoop: true,
      ...square,
      x: 263,
      y: 965,
      scaleX: 1.2,
      scaleY: 1.2,
    }),
    image({ skin: `${dir}/gc15_board.png`, x: 93, y: 1026 }, [
      label({
        var: 'labCount',
        text: '3',
        x: 164,
        y: 17,
        align: 'center',
        font: 'HuaKang',
        fontSize: 60,
        color: '#cf7c52',
      }),
    ]),
    box(
      { var: 'selectBox', runtime: 'SelectBox', x: 559, y: 571, width: 994, height: 612 },
      Array.from({ length: 9 }, (_, i) => hole(i)),
    ),
  ],
  [hammer],
)

type State = 'down' | 'rising' | 'up' | 'dizzy' | 'ducking'

/** Creatures look out of nine holes; only those that look like the one beside them may be hit. */
export class game_15 extends pageLayout('spiritBaby.arena.watch_game.game_15', meadow, WatchGame) {
  currentTrueCount = 0
  currentFalseCount = 0
  protected override pauses = [1500, 1500] as const
  /** The skin to hit. */
  private wanted = ''
  /**
   * One entry per hole, at the hole's index. Clicks count in 'up', and a 'dizzy' hole is left out
   * of later waves.
   */
  private states: State[] = []
  private running = false

  override setPageData(...page: Parameters<WatchGame['setPageData']>): void {
    for (const i of this.selectBox.children.keys()) this.selectBox.getChildAt(i).on('click', this, this.seleClick, [i])
    this.on('press', this, this.czClick)
    this.on('move', this, this.startDragcz)
    super.setPageData(...page)
  }

  private get creatures(): VxSkeleton[] {
    return this.selectBox.children.map((hole) => hole.getChildByName('box')!.getChildByName('sk') as VxSkeleton)
  }

  protected override get needed(): VxSkeleton[] {
    return [this.sk]
  }

  protected override showTopic(): void {
    this.currentTrueCount = 0
    this.currentFalseCount = 0
    this.labCount.text = maxHit
    this.allDown()
    this.running = true
    clock.once(HALF_SECOND, this, this.showTarget)
  }

  private showTarget(): void {
    this.wanted = oneOf(topicAniSkin)
    this.sk.skinName = this.wanted
    this.sk.play('idle', true)
    clock.once(HALF_SECOND, this, this.onAniShow)
  }

  /** Four come up, and one of them at least is wanted. */
  onAniShow(): void {
    const free = [...this.states.keys()].filter((i) => this.states[i] !== 'dizzy')
    const drawn = mixed(free).slice(0, WAVE).sort()
    for (const i of drawn) {
      const one = this.creatures[i]!
      // One creature gets the wanted skin outright; the others draw from all four skins and may
      // match it too, and then they count as hits as well.
      one.skinName = i === drawn[0] ? this.wanted : oneOf(topicAniSkin)
      one.visible = true
      this.selectBox.getChildAt(i).mouseEnabled = true
      this.move(i, 'rising', 'sheng')
    }
  }

  private move(index: number, state: State, name: string): void {
    const one = this.creatures[index]!
    this.states[index] = state
    one.addStopEvent(this, this.moved, [index])
    one.play(name, false)
  }

  private moved(index: number): void {
    // What happens depends on the state at the moment the animation stops, so a creature sent down
    // while still rising ends hidden rather than up. The next wave starts once the last ducking
    // creature is down and the other holes are down or dizzy.
    if (!this.running) return
    const one = this.creatures[index]!
    if (this.states[index] === 'rising') {
      this.states[index] = 'up'
      one.play('idle', true)
    } else if (this.states[index] === 'ducking') {
      this.states[index] = 'down'
      one.visible = false
      if (this.states.every((state) => state === 'down' || state === 'dizzy')) this.onAniShow()
    }
  }

  seleClick(index: number): void {
    if (this.states[index] !== 'up') return
    const one = this.creatures[index]!
    if (one.skinName === this.wanted) this.hit(index, one)
    else this.miss(index)
    this.selectBox.getChildAt(index).mouseEnabled = false
    if (this.isRight() || this.currentFalseCount === maxHit) this.btnJudegClick()
  }

  protected override isRight(): boolean {
    return this.currentTrueCount === maxHit
  }

  /** The creature that is hit stays dizzy, and all others hide. */
  private hit(index: number, one: VxSkeleton): void {
    this.states[index] = 'dizzy'
    one.play('yun', true)
    mantle.playSound(topicVoice.gc15_hit, 1)
    // Counts up before subtracting, so the first hit shows 2.
    this.labCount.text = maxHit - ++this.currentTrueCount
    ;(this.selectBox.getChildAt(index).getChildByName('sk') as VxSkeleton).play('idle', false)
    // The creature just hit is already 'dizzy' and is passed over. At most two misses can precede
    // a hit, so of the four in a wave at least one other is left to duck, and its stop event is
    // what brings the next wave.
    for (const [i, state] of this.states.entries())
      if (state === 'up' || state === 'rising') this.move(i, 'ducking', 'suo')
  }

  private miss(index: number): void {
    this.currentFalseCount++
    mantle.playSound(topicVoice.gc15_miss, 1)
    this.move(index, 'ducking', 'suo')
  }

  private allDown(): void {
    this.states = this.creatures.map(() => 'down')
    for (const one of this.creatures) one.visible = false
  }

  override nextLevel(right: boolean): void {
    // The cleared flag makes late stop events return at once. The timers go before the base class
    // takes over, so that nothing it may schedule on this object is wiped.
    this.running = false
    clock.clearAll(this)
    this.allDown()
    super.nextLevel(right)
  }

  protected override letAnswer(on: boolean): void {
    this.selectBox.mouseEnabled = on
  }

  // ---- the hammer

  czClick(): void {
    this.startDragcz()
    ;(this.chuizi.getChildAt(0) as VxSkeleton).play('cz', false)
  }

  startDragcz(): void {
    const { x, y } = this.fromStage(pointer.x, pointer.y)
    this.chuizi.pos(x, y)
  }
}
