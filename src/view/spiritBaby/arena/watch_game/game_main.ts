/*
 * Keeps the time, lives and score of a game while the game itself runs elsewhere. A start event
 * sets the one-second loop going; a verdict, or the 180th second, closes the topic through
 * finishTopic. That method books the result, shows the banner and opens the settlement once the
 * tally has ended. The next-topic event is sent only when time ran out, as the game cannot know of
 * that by itself.
 */
import { Brio } from '../../../../bridge'
import { openPage } from '../../../../core'
import { classes, clock, type Image } from '../../../../engine'
import { mantle } from '../../../../framework'
import { EVENT_WATCH_GAME_ANI_COMPLETE, EVENT_WATCH_GAME_JUDGE, EVENT_WATCH_GAME_NEXT } from '../../constants'
import { Global } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { clockText } from '../clockText'
import { Score } from '../score'
import { settle } from '../settle'
import { LOSE_SOUND, WIN_SOUND } from '../verdictSounds'
import { game_mainUI } from './layouts/game_mainUI'
import { promptOf } from './sounds'

declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/spiritBaby/arena/watch_game/game_main': game_main
  }
}

export const topicMax = 4
const TOPIC_SECONDS = 180
const BANNER_MS = 2000

const dir = 'spiritBaby/arena/watch_game/main/image'
const heartRes = [`${dir}/heart_light.png`, `${dir}/heart_gary.png`] as const
const winRes = [`${dir}/win.png`, `${dir}/lose.png`] as const

/** The referee above every observation game: clock, lives, score, and the end. It hears of the game over the event bus alone. */
export class game_main extends game_mainUI {
  /** Seconds spent on the topic that is played. */
  currentTime = 0
  /**
   * Holds everything that outlasts a topic; the getters below only read from it.
   */
  private readonly tally = new Score(topicMax)

  constructor() {
    super()
    this.btnBack.on('click', this, this.openQuitWin)
    this.btnSound.on('click', this, this.playSound)
    this.on('display', this, this.onDisplay)
    this.on('undisplay', this, mantle.stopAllSound)
  }

  get currentScore(): number {
    return this.tally.points
  }
  get currentLift(): number {
    return this.tally.lives
  }
  /**
   * Counts from 1: finished topics plus the one in play. After the last topic it is therefore one
   * too high.
   */
  get currentTopic(): number {
    return this.tally.seconds.length + 1
  }
  get currentTimeArray(): number[] {
    return this.tally.seconds.map((time) => time * 1000)
  }
  get currentRightNum(): number {
    return this.tally.right
  }

  onDisplay(): void {
    Brio.eventBus.on(EVENT_WATCH_GAME_JUDGE, this, this.changUIAndData)
    Brio.eventBus.on(EVENT_WATCH_GAME_ANI_COMPLETE, this, this.startTimeLoop)
    this.initUI()
  }

  initUI(): void {
    clock.loop(100, this, this.turnLight)
    this.score.text = '0'
    this.countDown.text = '00:00'
    this.stateBox.visible = false
    this.showHearts()
  }

  /**
   * Game 10 is the exception whose running sounds are not cut off when the question is asked.
   */
  playSound(): void {
    const game = Number(Global.watch_gameInfo.gameLevel)
    if (game !== 10) mantle.stopAllSound()
    mantle.playSound(promptOf(game, this.currentTopic), 1)
  }

  /**
   * currentTime is not reset here, since finishTopic has already done so. The question is spoken
   * automatically only on the first topic.
   */
  startTimeLoop(): void {
    if (this.tally.ended) return
    this.countDown.text = '00:00'
    clock.loop(1000, this, this.timeLoop)
    // after the sounds that a topic begins with
    if (this.currentTopic === 1) clock.frameOnce(3, this, this.playSound)
  }

  /**
   * The topic is booked before the event goes out, so whoever hears it finds lives and topic
   * number up to date. When the last life is lost, the settlement is open by then and no event
   * follows.
   */
  timeLoop(): void {
    const { minutes, seconds } = clockText(++this.currentTime)
    this.countDown.text = `${minutes}:${seconds}`
    if (this.currentTime < TOPIC_SECONDS) return
    this.finishTopic(false)
    if (!this.tally.ended) Brio.eventBus.event(EVENT_WATCH_GAME_NEXT, false)
  }

  /**
   * Points come first, because finishTopic sets the time they depend on back to 0. Verdicts after
   * the end are dropped, which keeps the game from being settled twice.
   */
  changUIAndData(right: boolean): void {
    if (this.tally.ended) return
    if (right) this.calculateScore()
    this.finishTopic(right)
  }

  calculateScore(): void {
    this.tally.earn(Global.watch_gameInfo.config, this.currentTime)
    this.score.text = this.currentScore
  }

  nextGame(): void {
    this.showBanner(winRes[0], WIN_SOUND)
  }

  loseGame(): void {
    this.showHearts()
    this.showBanner(winRes[1], LOSE_SOUND)
  }

  /**
   * Also cuts off the banner sound that finishTopic started just before.
   */
  openAccount(): void {
    this.boxTime.visible = false
    this.boxScore.visible = false
    mantle.stopAllSound()
    settle(this.tally.outcome)
  }

  openQuitWin(): void {
    openPage(PageConfig.PKGAMECLOSE)
  }

  /**
   * The order matters: the tally takes the time before it is set to 0, and it must know of the
   * lost life before loseGame draws the hearts. Whether the game has ended can be asked only after
   * that.
   */
  private finishTopic(right: boolean): void {
    clock.clear(this, this.timeLoop)
    this.tally.finish(right, this.currentTime)
    this.currentTime = 0
    if (right) this.nextGame()
    else this.loseGame()
    if (this.tally.ended) this.openAccount()
  }

  /**
   * With 2 lives, hearts 0 and 1 are lit and heart 2 is grey.
   */
  private showHearts(): void {
    for (const [i, heart] of this.heartBox.children.entries())
      (heart as Image).skin = heartRes[this.currentLift > i ? 0 : 1]
  }

  /**
   * The turning light belongs to the winning banner alone, and the skin decides it.
   */
  private showBanner(skin: string, sound: string): void {
    this.state.skin = skin
    this.light.visible = skin === winRes[0]
    this.stateBox.visible = true
    this.stateBox.openSelf()
    clock.once(BANNER_MS, this, this.closeBanner)
    mantle.playSound(sound, 1)
  }

  /**
   * The box is hidden only in the callback, so that closeSelf can finish with it while it is still
   * visible.
   */
  private closeBanner(): void {
    this.stateBox.closeSelf(() => {
      this.stateBox.visible = false
    })
  }

  /**
   * One step each 100 ms, so a full turn of 360 takes 36 seconds.
   */
  private turnLight(): void {
    this.light.rotation++
  }
}

classes.register('view/spiritBaby/arena/watch_game/game_main', game_main)
