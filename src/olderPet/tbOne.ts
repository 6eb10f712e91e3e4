import { Brio } from '../bridge'
import type { PageEntry } from '../core'
import { opening } from '../core/pages/openPage'
import { clock, ease, effects, type Image, type Node, stage, Timeline, tween } from '../engine'
import { E_RESOLUTION_TYPE, E_UI_TYPE, type IUIPage, mantle } from '../framework'
import { showRing } from '../view/spiritBaby/levelRing'
import { tbOneUI } from './layouts/tbOneUI'
import { Global, greetNewChild, leave } from './shared'

const dir = 'tb_sprite'
const LEVEL_SOUND = `${dir}/sound/37_elf_level1.wav`
const GROWS = `${dir}/10/jl10_pic_czjs.png`
const IDLE_MS = 30_000
const idles = ['s-daiji01', 's-daiji02']
const FLIGHT_MS = 500
/** Where the wisdom goes: the level ring, seen from the stage. */
const RING = { x: 260, y: 150 }

/** What the seedling needs, as its gauges are named. */
type Need = 'Gz' | 'Js' | 'Sc' | 'Sf'

/** A page that is missing here: the shell may bring it. */
const BOX_REWARD: PageEntry<{ boxId?: number; index: number }> = {
  model: 'mini_game.tbSprite',
  page: 'box_reward',
  type: E_UI_TYPE.TIPS,
  resolution: E_RESOLUTION_TYPE.RATIO_PAD,
  atlas: ['game_res/game_public/page.atlas'],
}

export interface RewardBox {
  boxId: number
}

/** How much of each there is, and what a full gauge holds. The script that loads the module fills them. */
type Amounts = { [K in `m${Need}${'Value' | 'MaxValue'}`]?: number }

/** The seedling in its garden. */
export class tbOne extends tbOneUI implements IUIPage {
  mboxIdAry: RewardBox[] = []
  private mDaiJiIndex = 0
  private readonly mIconInitPos = new Map<string, { x: number; y: number }>()

  constructor() {
    super()
    this.on('display', this, this.onDisPlay)
  }

  onDisPlay(): void {
    for (const part of [this.boxS, this.map]) part.scale(stage.width / this.map.width, stage.height / this.map.height)
    const { spriteId } = Global.spriteDto
    if (spriteId === undefined || Number(spriteId) !== 0) return
    console.info('------------------------播放开始动画------------------------')
    greetNewChild()
  }

  setPageData(): void {
    for (const part of [this.boxWnd, this.boxMask]) part.size(stage.width, stage.height)
    this.btnBreak.on('click', this, leave, [this])
    this.imgS.on('click', this, this.playStatSound)
    this.setIconInitPos()
    for (const [index, chest] of [this.bx1, this.bx2, this.bx3].entries())
      chest.on('click', this, this.onBxClick, [index, chest])
  }

  override onPageClose(): void {
    for (const moved of [this.szTip, ...this.map.children]) tween.clear(moved)
    mantle.stopMusic()
  }

  playStatSound(): void {
    effects.stopAll()
    effects.play(`${dir}/10sound/${this.bqImg.skin === GROWS ? 'change' : 'stop'}.wav`)
  }

  async onBxClick(index: number, chest: Node): Promise<void> {
    chest.visible = false
    effects.play(`${dir}/sound/33_click_food.wav`)
    try {
      await opening(BOX_REWARD, { boxId: this.mboxIdAry[index]?.boxId, index })
      effects.play(LEVEL_SOUND)
    } catch (error) {
      console.warn(error)
    }
  }

  /** At the end of a new child's opening film the phone takes it off the screen. */
  playStartVideoEnd({ data }: { data?: { action?: string } }): void {
    if (data?.action === 'end') Brio.callNative('media', { type: 'video', action: 'remove' })
  }

  /** Whether the need's gauge is full. */
  getAttrStatIsOk(need: Need): boolean {
    const amounts = this as Amounts
    return Number(amounts[`m${need}Value` as const]) / Number(amounts[`m${need}MaxValue` as const]) >= 1
  }

  // ---- idle moves

  getLevel(): number {
    return Number(this.levelFont.value)
  }

  /** The seedling rests, and does something else every half a minute. */
  playIdleAni(): void {
    if (this.gzSke.visible) return
    this.idleSke.visible = true
    this.rest()
    clock.loop(IDLE_MS, this, this.playNextIdle)
  }

  private rest(): void {
    this.idleSke.play(`daiji01_${this.getLevel()}`, true)
  }

  private playNextIdle(): void {
    if (!String(this.idleSke.curAniName).includes('daiji01_')) return
    this.idleSke.play(`${idles[this.mDaiJiIndex++ % idles.length]}_${this.getLevel()}`, false)
    this.idleSke.addStopEvent(this, this.rest)
  }

  initNewUser(): void {
    this.headSke.play('biaoqing01_0', true)
    this.idleSke.visible = true
    this.idleSke.play('daiji01_0', true)
  }

  // ---- level and wisdom

  changeSpirit(seedling: { wisdom: number; star: number }, { nextWisdom }: { nextWisdom: number }): void {
    this.levelFont.value = Global.spriteInfo.level ?? 0
    if (!showRing(this.masks, seedling.wisdom, nextWisdom))
      mantle.getLogger().info('接口数据不足,无法计算出当前数值与度数')
    this.starFont.value = seedling.star
  }

  private icon(number: number): Node {
    return this.map.getChildByName(`icon${number}`)!
  }

  setIconInitPos(): void {
    for (let number = 1; number <= 6; number++) {
      const { name, x, y } = this.icon(number)
      this.mIconInitPos.set(name, { x, y })
    }
  }

  /** Four or five pieces of wisdom fly to the level ring, one after the other. */
  playZhzAni(): void {
    const count = Math.floor(4 + 2 * Math.random())
    for (let i = 0; i < count; i++) this.zhzIconFly(this.icon(i + 1), i * FLIGHT_MS)
  }

  zhzIconFly(target: Node, delay: number): void {
    const { starSke1, starSke2, starSke3, starSke4, starSke5, map } = this
    const burst = [starSke1, starSke2, starSke3, starSke4, starSke5][delay / FLIGHT_MS]
    const { y } = target
    target.visible = true
    const flight = new Timeline()
      .to(target, { y: y - 10, alpha: 1 }, 300, ease.circOut, delay)
      .to(target, { y, alpha: 1 }, 300)
      .to(target, { x: RING.x - map.x, y: RING.y - map.y }, 400)
    flight.done = () => {
      target.alpha = 0
      if (burst) {
        burst.visible = true
        burst.play('idle', false)
      }
      Object.assign(target, this.mIconInitPos.get(target.name))
      effects.play(LEVEL_SOUND)
    }
    flight.play()
  }

  // ---- hints

  /** The drawn finger taps until its tweens are cleared. */
  guideTip(): void {
    this.press(`${dir}/public/jsqje_pic_shouzhi2.png`, 0.45, this.resetScale)
  }

  resetScale(): void {
    this.press(`${dir}/public/jsqje_pic_shouzhi.png`, 0.5, this.guideTip)
  }

  private press(skin: string, scale: number, next: () => void): void {
    const finger: Image = this.szTip
    finger.skin = skin
    tween.to(finger, { scaleX: scale, scaleY: scale }, 300, ease.linear, () => next.call(this))
  }

  /** Blinks until the target's tweens are cleared. */
  resetAlpha(target: Node): void {
    target.alpha = 0.2
    new Timeline().to(target, { alpha: 1 }, 1000).to(target, { alpha: 0.2 }, 1000).play(true)
  }
}
