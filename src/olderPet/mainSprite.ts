/*
 * Runs the grown pet's scrolling world: it fits the strip to the stage, answers taps on the
 * animals and the pet with moves and sounds, and shows sparks, rings and guide signs. The
 * constructor listens for the display event, which sizes the parts and sets up the scroll bar;
 * setPageData attaches the taps. The pet's next move depends on mBMove and mDir, its sound on the
 * move it is playing. Folding the page stops the sound, closing it ends the tweens.
 */
import type { VxSkeleton } from '../components/VxSkeleton'
import { opening } from '../core/pages/openPage'
import { clock, effects, type Image, music, pointer, stage, Timeline, type Touch, tween } from '../engine'
import { E_RESOLUTION_TYPE, E_UI_TYPE, type IUIPage, mantle } from '../framework'
import { mainSpriteUI } from './layouts/mainSpriteUI'
import { leave } from './shared'

const dir = 'tb_sprite'
/**
 * Used twice: as the voice of the dirty pet and, whatever the move, while the flies are visible.
 */
const FLIES = '11_elf_fly'

/** The pet's sound for each of its moves. */
const voices: Record<string, string> = {
  spirit_happy_jump: '06_elf_happy',
  spirit_unhappy_cry: '07_elf_cry',
  spirit_happy_clapping: '08_elf_clap',
  spirit_hungry: '09_elf_hunger',
  spirit_stand_smile: '10_elf_laugh',
  spirit_dirty: FLIES,
  spirit_happy_come_on: '12_elf_encourage',
  spirit_tired1: '13_elf_tired',
  spirit_tired2: '13_elf_tired',
  spirit_stand_look_lr: '14_elf_see',
  spirit_happy: '15_elf_smile',
  spirit_down: '16_elf_stand',
  spirit_stand_leg_l: '17_elf_leg',
  spirit_stand_leg_r: '17_elf_leg',
  spirit_stand_head: '18_elf_retreat',
  spirit_unhappy: '19_elf_sad',
  spirit_stand_hand: '20_elf_tilted',
  spirit_unhappy3: '21_elf_sigh',
  spirit_unhappy2: '22_elf_frown',
  stand_toushi: '23_elf_show',
  spirit_halo: '24_elf_dizziness',
  spirit_stand_hand_decoration: '25_elf_wave',
  spirit_stand_bird: '26_elf_turn',
  spirit_think: '27_elf_think',
}

/** Modes of care, in the order of their places. */
const modes = ['cleanMode', 'eatMode', 'sleepMode']
const HALO_MS = 300
const FLIGHT = 'spirit_fly_ce'

/** The grown pet's world, two screens wide. */
export class mainSprite extends mainSpriteUI implements IUIPage {
  /** The direction in which the pet faces while it flies: -1 is mirrored. */
  mDir = -1
  /**
   * Read at the end of each move: true keeps the pet flying, false lets it stand.
   */
  mBMove = false

  constructor() {
    super()
    this.on('display', this, this.onDisPlay)
  }

  onDisPlay(): void {
    const { panel, boxBg, map, starSke, zhzSke } = this
    for (const part of [panel, map]) part.size(stage.width, stage.height)
    // The strip is scaled by height alone, and its width follows. On a stage 768 high the scale is
    // 768 / 1536 = 0.5 and the world is 2739 wide.
    boxBg.scale(stage.height / boxBg.height)
    starSke.zOrder = zhzSke.zOrder = 50
    this.setPanel()
  }

  private setPanel(): void {
    const { panel } = this
    panel.hScrollBarSkin = ''
    const bar = panel.hScrollBar
    bar.wheelEnabled = false
    bar.elasticDistance = 0
    bar.elasticBackTime = 1
    bar.rollRatio = 0.5
    // The start position is set a frame after the display, so a position set before that is
    // overwritten by 500.
    clock.frameOnce(1, this, () => {
      bar.value = 500
    })
  }

  setPageData(): void {
    this.btnBreak.on('click', this, leave, [this])
    this.niaoSke.on('click', this, this.onNiaoClick)
    this.ssSke.on('click', this, this.onSsClick)
    this.tbSpSke.on('click', this, this.onTbSpriteClick)
    this.lockSke.on('click', this, this.openChangeClothes)
  }

  override onPageFold(): void {
    effects.stopAll()
    mantle.stopMusic()
  }

  /**
   * Ends the tweens on the pet, the rings and the hands, which would otherwise go on moving nodes
   * of a closed page.
   */
  override onPageClose(): void {
    for (const moved of [this.tbSpSke, this.bigImg, this.smallImg, this.szTip, this.szClickTip]) tween.clear(moved)
  }

  // ---- the animals and the pet

  onNiaoClick(touch: Touch): void {
    this.react(touch, this.niaoSke, 'niao', 'niao_1', 'niao_0')
  }

  onSsClick(touch: Touch): void {
    this.react(touch, this.ssSke, 'ss', 'songshu_2', 'songshu_0')
  }

  /**
   * Plays one move with its sound and then returns to the looping rest. The animal is deaf to taps
   * until the stop event comes, so a second tap can't restart the move halfway or add another stop
   * callback.
   */
  private react(touch: Touch, animal: VxSkeleton, sound: string, move: string, rest: string): void {
    touch.stopPropagation()
    this.playClickAni()
    effects.play(`${dir}/sound/${sound}.wav`)
    animal.mouseEnabled = false
    animal.play(move, false)
    animal.addStopEvent(this, () => {
      animal.play(rest, true)
      animal.mouseEnabled = true
    })
  }

  onTbSpriteClick(touch: Touch): void {
    touch.stopPropagation()
    tween.clear(this.szClickTip)
    this.playClickAni()
    // Visible flies drown out the pet's own voice. A move without an entry, such as 'stand', ends
    // here and leaves the volume of the music as it is.
    const voice = this.cangYSke.visible ? FLIES : voices[this.tbSpSke.curAniName]
    if (!voice) return
    music.volume = 0.8
    effects.play(`${dir}/sound/${voice}.wav`)
  }

  /** A moving pet flies on in the direction it faces; a standing one repeats its last move, unless that was a flight. */
  onTbSpriteAniPlayEnd(move: string): void {
    const { tbSpSke: pet } = this
    // The sign is dropped because an earlier flight may have mirrored the pet. From -0.5 with mDir
    // -1 this gives 0.5 * -1 = -0.5 again; without it the pet would turn round at the end of every
    // move.
    const size = Math.abs(pet.scaleX)
    if (this.mBMove) {
      pet.scaleX = size * this.mDir
      pet.play(FLIGHT, true)
    } else if (move !== FLIGHT) {
      // A standing pet is never mirrored. After a flight that has ended, neither branch runs and
      // the pet keeps its last direction.
      pet.scaleX = size
      pet.play(move, false)
    }
  }

  openChangeClothes(): void {
    this.playClickAni()
    this.lockSke.play('idle', false)
  }

  // ---- effects

  /** A spark under the finger. */
  playClickAni(flat = false): void {
    const { clickSke, boxBg, panel } = this
    const { value, min } = panel.hScrollBar
    clickSke.scale(0.8, flat ? 0.5 : 0.8)
    // Turns a point of the screen into one of the world: the scrolled distance is added, then the
    // scale is taken out. With a value of 500, a min of 0, a pointer at 268 and a scale of 0.5, x
    // is (500 + 268) / 0.5 = 1536. The world doesn't scroll up or down, so y needs the scale
    // alone.
    clickSke.pos((value - min + pointer.x) / boxBg.scaleX, pointer.y / boxBg.scaleY)
    clickSke.visible = true
    clickSke.play('click', false)
    clickSke.addStopEvent(this, () => {
      clickSke.visible = false
    })
  }

  /** Rings that spread from a point of the world. */
  playGqAni(x: number, y: number, round = false, big = true): void {
    const spread = (ring: Image, size: number) => {
      // Tweens still at work on the ring are ended first, since they would pull at the scale and
      // alpha set below.
      tween.clear(ring)
      ring.pos(x, y)
      ring.skin = `${dir}/main/${round ? 'yuan' : 'tuoyuan'}.png`
      ring.scale(size)
      ring.alpha = 1
      ring.visible = true
      // The ring grows to 1.5 in 300 ms and then fades in another 300. Afterwards it is hidden and
      // gets its first size and full alpha back.
      const wave = new Timeline().to(ring, { scaleX: 1.5, scaleY: 1.5 }, HALO_MS).to(ring, { alpha: 0 }, HALO_MS)
      wave.done = () => {
        ring.visible = false
        ring.scale(size)
        ring.alpha = 1
      }
      wave.play()
    }
    spread(this.smallImg, 0.2)
    if (big) spread(this.bigImg, 1)
  }

  /** Hides the hand and the arrow that point at a mode's place. */
  setSzTipShow(mode: string): void {
    // 'eatMode' has index 1 and so stands for szPos2 at x 2750. An unknown mode gives index -1,
    // finds no place and changes nothing.
    const place = [this.szPos1, this.szPos2, this.szPos3][modes.indexOf(mode)]
    if (!place) return
    if (this.jtSke.x === place.x) this.jtSke.visible = false
    // The arrow and the hand are checked one by one, as they can point at different places. A hand
    // that points elsewhere stays, with its tween.
    if (this.szTip.x !== place.x) return
    this.szTip.visible = this.szClickSke.visible = false
    tween.clear(this.szTip)
  }

  /** Shows the world at another time of day. */
  setBgSkin(time: string): void {
    const { bg1, bg2, bg3, bg4, fg1, fg2, fg3, fg4, szImg } = this
    szImg.skin = `${dir}/main/shuzhuang_${time}.png`
    // The file names count from 1 and the entries from 0: 'day' gives bg3 the picture
    // houjing_day_03.jpg. Only pictures change here; the animated figures go on with their moves.
    for (const [i, part] of [bg1, bg2, bg3, bg4].entries()) part.skin = `${dir}/main/houjing_${time}_0${i + 1}.jpg`
    for (const [i, part] of [fg1, fg2, fg3, fg4].entries()) part.skin = `${dir}/main/qianjing_${time}_0${i + 1}.png`
  }

  /**
   * Nobody waits for this page. If it fails to open, the error goes to the debug log and the world
   * stays as it is.
   */
  openTip(): void {
    const pictures = 'game_res/achievement/page'
    opening({
      model: 'mini_game.achievement',
      page: 'achievement_tip',
      type: E_UI_TYPE.TIPS,
      resolution: E_RESOLUTION_TYPE.RATIO_PAD,
      atlas: ['game_res/game_public/page.atlas', `${pictures}.atlas`],
      image: [`${pictures}/cjgc_pic_tkborar.png`],
    }).catch((error) => mantle.getLogger().debug('{0}', error))
  }
}
