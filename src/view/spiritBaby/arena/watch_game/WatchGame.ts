import { Brio } from '../../../../bridge'
import { VxSkeleton } from '../../../../components/VxSkeleton'
import { logged } from '../../../../core'
import { clock, type Image, type Node, pointer, stage, View } from '../../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../../framework'
import { offerAgain } from '../../../common/offerAgain'
import type { guideFingerRuntime } from '../../../mini_game/guideFingerRuntime'
import { EVENT_WATCH_GAME_ANI_COMPLETE, EVENT_WATCH_GAME_JUDGE, EVENT_WATCH_GAME_NEXT } from '../../constants'
import { type GameLevelItem, Global } from '../../Global'
import { fitScene, goOnBeside } from '../fitScene'
import { Score } from '../score'
import { topicMax } from './game_main'

/** The middle rows of a scene that stay in sight. With fewer the confirm buttons are cut, and the bar lies on some scenes. */
const ROWS = 1152
/** How often the game checks whether its figures are there. */
const LOOK_MS = 100

/** What all observation games share: four topics, a verdict for each, a reaction, the next one. */
export abstract class WatchGame extends View implements IUIPage {
  declare readonly all: Node
  declare readonly bg: Image
  declare readonly _ui: Node
  /** Missing where the game judges by itself. */
  declare readonly btnJudge?: Node
  declare readonly guideFinger?: Node

  currentLevel = 1
  /** When the topic came. */
  private askedAt = 0
  private readonly tally = new Score(topicMax)
  /** What the figures play after a right and a wrong verdict. */
  protected reactions: readonly [right: string, wrong: string] = ['tiao', 'yaotou']
  /** Without figures, or where they can't be had: how long the verdict stands. */
  protected pauses: readonly [right: number, wrong: number] = [1000, 1000]

  get wrongCount(): number {
    return this.tally.wrong
  }

  setPageData(resp: ParamRespOpenUI, params: object): void {
    Global.watch_gameInfo = params as GameLevelItem
    this.changResolution()
    // a finger that has kept tapping since the last topic doesn't judge this one
    this.btnJudge?.on('click', this, () => pointer.hasSeen(this.askedAt) && this.btnJudegClick())
    Brio.eventBus.on(EVENT_WATCH_GAME_NEXT, this, this.nextLevel)
    logged(this.begin(resp))
  }

  /** Begins once all backgrounds are there: else the list of levels would show through. */
  private async begin({ image = [], loadURLImage, pagePrepared }: ParamRespOpenUI): Promise<void> {
    await Promise.allSettled(image.map(loadURLImage))
    try {
      if (!this.destroyed) this.initLevel()
    } finally {
      pagePrepared()
    }
  }

  changResolution(): void {
    const { all, _ui } = this
    const scale = fitScene(all, ROWS)
    _ui.scale(scale)
    _ui.width = stage.width / scale
    goOnBeside(this.bg)
  }

  /** A topic and its time begin when the figures are there that it needs. */
  initLevel(): void {
    const { absent } = this
    if (absent.length) {
      this.letAnswer(false)
      clock.once(LOOK_MS, this, this.initLevel)
      if (absent.some(({ givenUp }) => givenUp)) offerAgain(this, this.loadFigures)
      return
    }
    offerAgain(this, this.loadFigures, true)
    Brio.eventBus.event(EVENT_WATCH_GAME_ANI_COMPLETE)
    this.letAnswer(false)
    this.showTopic(this.currentLevel - 1)
    this.soundComplete()
    if (this.currentLevel === 1) this.initGuideFinger()
  }

  soundComplete(): void {
    this.letAnswer(true)
  }

  btnJudegClick(): void {
    const right = this.isRight()
    Brio.eventBus.event(EVENT_WATCH_GAME_JUDGE, right)
    this.nextLevel(right)
  }

  /** The reaction to a verdict; a topic that ran out of time comes here as a wrong one. */
  nextLevel(right: boolean): void {
    mantle.getLogger().debug('当前游戏对错{0}', right)
    this.letAnswer(false)
    this.tally.finish(right)
    if (right) this.playCorrectAni()
    else this.mistakeAni()
  }

  answerAniFeedback(): void {
    if (this.tally.ended) return
    this.currentLevel++
    this.initLevel()
  }

  /** Counted from 0. */
  protected abstract showTopic(topic: number): void

  protected abstract isRight(): boolean

  /** The figures without which the child cannot find the answer. */
  protected get needed(): readonly VxSkeleton[] {
    return []
  }

  private get absent(): VxSkeleton[] {
    return this.needed.filter((figure) => !figure.getSke())
  }

  private loadFigures(): void {
    for (const figure of this.absent) {
      const { url } = figure
      figure.url = url
    }
  }

  /** The figures that react to a verdict. */
  protected get figures(): readonly VxSkeleton[] {
    return []
  }

  protected letAnswer(on: boolean): void {
    this.askedAt = clock.local
    if (this.btnJudge) this.btnJudge.visible = on
  }

  playCorrectAni(): void {
    this.react(0)
  }

  mistakeAni(): void {
    this.react(1)
  }

  /** The end of the first figure's move, or of the pause, leads on. */
  private react(verdict: 0 | 1): void {
    const [first] = this.figures
    if (first && !first.givenUp) first.addStopEvent(this, this.answerAniFeedback)
    else clock.once(this.pauses[verdict], this, this.answerAniFeedback)
    for (const figure of this.figures) figure.play(this.reactions[verdict], false)
  }

  initGuideFinger(): void {
    if (this.guideFinger instanceof VxSkeleton) this.showTap(this.guideFinger)
  }

  /** A hand taps until the child touches anything. */
  private showTap(hand: VxSkeleton): void {
    hand.visible = true
    this.once('press', this, () => hand.clear())
  }

  /** A hand shows the gesture until the child touches anything. */
  protected showDrag(finger: guideFingerRuntime, target: Node, ms: number): void {
    const { x, y } = finger
    finger.visible = true
    finger.setIsLoopGuidePos(true)
    finger.setIsLoop(true)
    finger.tweenToTarget(target, ms, this, () => finger.setCurrentPos({ x, y }), 1000)
    this.once('press', this, () => finger.closeSelf())
  }
}
