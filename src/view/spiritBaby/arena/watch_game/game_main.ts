import { Brio } from '../../../../bridge'
import { classes, clock, type Image } from '../../../../engine'
import { mantle } from '../../../../framework'
import { EVENT_WATCH_GAME_ANI_COMPLETE, EVENT_WATCH_GAME_JUDGE, EVENT_WATCH_GAME_NEXT } from '../../constants'
import { Global } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { settle } from '../settle'
import { topicScore } from '../topicScore'
import { LOSE_SOUND, WIN_SOUND } from '../verdictSounds'
import { game_mainUI } from './layouts/game_mainUI'
import { promptOf } from './sounds'

declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/spiritBaby/arena/watch_game/game_main': game_main
  }
}

export const topicMax = 4
const LIVES = 3
const TOPIC_SECONDS = 180
const BANNER_MS = 2000

const dir = 'spiritBaby/arena/watch_game/main/image'
const heartRes = [`${dir}/heart_light.png`, `${dir}/heart_gary.png`] as const
const winRes = [`${dir}/win.png`, `${dir}/lose.png`] as const

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** The referee above every observation game: clock, lives, score, and the end. It hears of the game over the event bus alone. */
export class game_main extends game_mainUI {
  currentScore = 0
  currentLift = LIVES
  currentTopic = 1
  currentTime = 0
  currentTimeArray: number[] = []
  currentRightNum = 0
  private ended = false

  constructor() {
    super()
    this.btnBack.on('click', this, this.openQuitWin)
    this.btnSound.on('click', this, this.playSound)
    this.on('display', this, this.onDisplay)
    this.on('undisplay', this, this.onUndisplay)
  }

  onDisplay(): void {
    Brio.eventBus.on(EVENT_WATCH_GAME_JUDGE, this, this.changUIAndData)
    Brio.eventBus.on(EVENT_WATCH_GAME_ANI_COMPLETE, this, this.startTimeLoop)
    this.initUI()
  }

  initUI(): void {
    clock.frameOnce(3, this, this.playSound)
    clock.loop(100, this, this.turnLight)
    this.score.text = '0'
    this.countDown.text = '00:00'
    this.stateBox.visible = false
    this.showHearts()
  }

  /** The level item may be stored only after this is shown. */
  playSound(): void {
    const game = Number(Global.watch_gameInfo.gameLevel)
    if (game !== 10) mantle.stopAllSound()
    mantle.playSound(promptOf(game, this.currentTopic), 1)
  }

  startTimeLoop(): void {
    if (this.ended) return
    this.countDown.text = '00:00'
    clock.loop(1000, this, this.timeLoop)
  }

  timeLoop(): void {
    const time = ++this.currentTime
    this.countDown.text = `${twoDigits(Math.floor(time / 60))}:${twoDigits(time % 60)}`
    if (time < TOPIC_SECONDS) return
    this.finishTopic(false)
    if (!this.ended) Brio.eventBus.event(EVENT_WATCH_GAME_NEXT, [false])
  }

  changUIAndData(right: boolean): void {
    if (this.ended) return
    if (right) {
      this.calculateScore()
      this.currentRightNum++
    }
    this.finishTopic(right)
  }

  calculateScore(): void {
    this.currentScore += topicScore(Global.watch_gameInfo.config, this.currentTime)
    this.score.text = this.currentScore
  }

  nextGame(): void {
    this.showBanner(winRes[0], WIN_SOUND)
  }

  loseGame(): void {
    this.showHearts()
    this.showBanner(winRes[1], LOSE_SOUND)
  }

  async openAccount(): Promise<void> {
    this.ended = true
    clock.clear(this, this.timeLoop)
    this.boxTime.visible = false
    this.boxScore.visible = false
    mantle.stopAllSound()
    const { currentScore: score, currentLift: lives, currentRightNum: cross } = this
    const seconds = this.currentTimeArray.reduce((sum, time) => sum + time, 0) / 1000
    await settle({ score, lives, cross, seconds })
  }

  openQuitWin(): void {
    PageConfig.PKGAMECLOSE.params = undefined
    mantle.openUI(PageConfig.PKGAMECLOSE).catch(console.error)
  }

  private onUndisplay(): void {
    mantle.stopAllSound()
    Brio.eventBus.offAllCaller(this)
    clock.clearAll(this)
  }

  private finishTopic(right: boolean): void {
    clock.clear(this, this.timeLoop)
    this.currentTimeArray.push(this.currentTime * 1000)
    this.currentTime = 0
    this.currentTopic++
    if (right) {
      this.nextGame()
    } else {
      this.currentLift--
      this.loseGame()
    }
    if (this.currentTopic > topicMax || this.currentLift <= 0) this.openAccount().catch(console.error)
  }

  private showHearts(): void {
    for (const [i, heart] of this.heartBox.children.entries())
      (heart as Image).skin = heartRes[this.currentLift > i ? 0 : 1]
  }

  private showBanner(skin: string, sound: string): void {
    this.state.skin = skin
    this.light.visible = skin === winRes[0]
    this.stateBox.visible = true
    this.stateBox.openSelf()
    clock.once(BANNER_MS, this, this.closeBanner)
    mantle.playSound(sound, 1)
  }

  private closeBanner(): void {
    this.stateBox.closeSelf(() => {
      this.stateBox.visible = false
    })
  }

  private turnLight(): void {
    this.light.rotation++
  }
}

classes.register('view/spiritBaby/arena/watch_game/game_main', game_main)
