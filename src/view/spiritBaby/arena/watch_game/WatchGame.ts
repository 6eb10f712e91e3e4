import { Brio } from '../../../../bridge'
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { clock, type Image, type Node, stage, View } from '../../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../../framework'
import type { guideFingerRuntime } from '../../../mini_game/guideFingerRuntime'
import { EVENT_WATCH_GAME_ANI_COMPLETE, EVENT_WATCH_GAME_JUDGE, EVENT_WATCH_GAME_NEXT } from '../../constants'
import { type GameLevelItem, Global } from '../../Global'
import { fitScene } from '../fitScene'
import { Score } from '../score'
import { topicMax } from './game_main'

/** What all observation games share: four topics, a verdict for each, a reaction, the next one. */
export class WatchGame extends View implements IUIPage {
  declare readonly all: Node
  declare readonly bg: Image
  declare readonly _ui: Node
  /** Missing where the game judges by itself. */
  declare readonly btnJudge?: Node

  currentLevel = 1
  private readonly tally = new Score(topicMax)

  get wrongCount(): number {
    return this.tally.wrong
  }

  setPageData(resp: ParamRespOpenUI, params: object): void {
    Global.watch_gameInfo = params as GameLevelItem
    this.changResolution()
    this.initLevel()
    this.btnJudge?.on('click', this, this.btnJudegClick)
    Brio.eventBus.on(EVENT_WATCH_GAME_NEXT, this, this.nextLevel)
    resp.pagePrepared()
  }

  onPageFold(): void {}
  onPageUnfold(): void {}

  onPageClose(): void {
    Brio.eventBus.off(EVENT_WATCH_GAME_NEXT, this, this.nextLevel)
    clock.clearAll(this)
  }

  /** The scene fills the stage; on a wide one only its background reaches the sides, so that nothing is cut off above or below. */
  changResolution(): void {
    const { all, _ui } = this
    const scale = fitScene(all)
    _ui.scale(scale)
    _ui.width = stage.width / scale
    const beside = Math.min(0, -all.x / scale)
    this.bg.left = beside
    this.bg.right = beside
  }

  initLevel(): void {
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
    this.tell(this.isRight())
  }

  protected tell(right: boolean): void {
    Brio.eventBus.event(EVENT_WATCH_GAME_JUDGE, [right])
    this.nextLevel(right)
  }

  /** The reaction to a verdict; a topic that ran out of time comes here as a wrong one. */
  nextLevel(right: boolean): void {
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

  // ---- what each game adds

  /** Counted from 0. */
  protected showTopic(_topic: number): void {}

  protected isRight(): boolean {
    return false
  }

  protected letAnswer(on: boolean): void {
    if (this.btnJudge) this.btnJudge.visible = on
  }

  playCorrectAni(): void {
    this.answerAniFeedback()
  }

  mistakeAni(): void {
    this.answerAniFeedback()
  }

  initGuideFinger(): void {}

  /** A hand taps until the child touches anything. */
  protected showTap(hand: VxSkeleton): void {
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
