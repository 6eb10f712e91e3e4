/*
 * Runs one game from the chosen level to the score. Once the background has loaded, a random kind
 * of question for the level is opened, and the seconds run while the game waits for an answer. The
 * answer comes over the event bus, stops the seconds and opens the feedback page, whose own event
 * then counts the answer and brings the next question. The last answer or the time limit ends the
 * game, and from then on the flag ended turns away events that come late.
 */
import { Brio } from '../../../../bridge'
import { closePages, logged, openPage, type PageEntry, picturesInTime, ViewUtil } from '../../../../core'
import { opening } from '../../../../core/pages/openPage'
import { between } from '../../../../core/random'
import { clock } from '../../../../engine'
import { E_UI_TYPE, type IUIPage, mantle, type ParamRespOpenUI } from '../../../../framework'
import { VxKeyboardEvent } from '../../../mini_game/keyboard/VxKeyboardEvent'
import { EVENT_CALCULATE_ANSWER, EVENT_RESUME_TIMER } from '../../constants'
import { type GameLevelItem, Global } from '../../Global'
import { PageConfig, type PageKey } from '../../PageConfig'
import { backToMap, NOT_READY } from '../backToMap'
import { clockText } from '../clockText'
import { fitScene, goOnBeside } from '../fitScene'
import { settle } from '../settle'
import { noteSize, ROWS } from './GameMode'
import { gameScore } from './gameScore'
import { calculateUI } from './layouts/calculateUI'

const answerMax = 15
/**
 * In seconds, as currentTime counts them: 1200.
 */
const LIMIT = 20 * 60
const RETRY_MS = 1000

declare module '../../../../core/pages/PageConfig' {
  interface PageParams {
    CALCULATE: GameLevelItem
  }
}

type ModeKey = Extract<PageKey, `GAMEMODE${string}`>

/** How many kinds of question each level asks. */
const LEVEL = [3, 4, 3, 3, 3, 3, 3, 2, 2]
const BG_RES = ['jsdr_bg_heiban', 'jsdr_db_bg', 'jsdr_kz_bg', 'jsdr_cz_bg']

const feedback: PageEntry<{ right: boolean }> = {
  model: 'spiritBaby.arena.calculate_game',
  page: 'calculate_feedback_win',
  type: E_UI_TYPE.TIPS,
  resolution: 1,
  notSaved: true,
  atlas: ['res/atlas/spiritBaby/arena/calculate_game/public/image.atlas'],
}

/** Runs a calculation game: fifteen questions against the clock, each a page of its own above this one. */
export class calculate extends calculateUI implements IUIPage {
  /**
   * The level when the item names none. LEVEL has entries for 1 to 9.
   */
  dif = 5
  className?: ModeKey
  /**
   * Seconds spent on questions. They add up from one question to the next, and the time on the
   * feedback page is left out.
   */
  currentTime = 0
  answerCount = 0
  count = 0
  private ended = false

  setPageData(resp: ParamRespOpenUI, item: Partial<GameLevelItem>): void {
    if (item.gameLevel) {
      this.dif = item.gameLevel
      Global.watch_gameInfo = item as GameLevelItem
    }
    // The four backgrounds take turns: level 5 gives (5 - 1) % 4 = 0, the first again, and level 6
    // the second.
    this.bg.skin = `spiritBaby/arena/calculate_game/image/${BG_RES[(this.dif - 1) % 4]}.jpg`
    fitScene(this.all, ROWS)
    goOnBeside(this.bg)
    noteSize(this.all)
    this.closeBtn.on('click', this, this.openQuitWin)
    Brio.eventBus.on(EVENT_CALCULATE_ANSWER, this, this.chengComboBox)
    Brio.eventBus.on(EVENT_RESUME_TIMER, this, this.resumeTimerAndContinueGame)
    logged(this.begin(resp))
  }

  private async begin({ loadURLImage, pagePrepared }: ParamRespOpenUI): Promise<void> {
    await picturesInTime([loadURLImage(this.bg.skin)])
    // The page may have been closed while the picture loaded.
    if (this.destroyed) return
    pagePrepared()
    this.openMode()
  }

  /**
   * Starts the seconds only once a question is open. After a failure it draws a kind anew a second
   * later, and after the third failure it goes back to the map.
   */
  private async openMode(tries = 3): Promise<void> {
    // Level 2 has four kinds, so its key is one of GAMEMODE2_1 to GAMEMODE2_4. It is kept to close
    // the page later.
    this.className = `GAMEMODE${this.dif}_${between(1, LEVEL[this.dif - 1]!)}` as ModeKey
    const page = { ...PageConfig[this.className], notSaved: true }
    const opened = await opening(page).then(
      () => true,
      (error) => console.error(error),
    )
    // The game was left while the question was loading, so the question has to go too.
    if (this.destroyed) closePages(page)
    else if (opened) clock.loop(1000, this, this.onUpdate)
    else if (tries === 1) backToMap(NOT_READY)
    else {
      ViewUtil.tips({ content: '题目还没有准备好，请稍等' })
      clock.once(RETRY_MS, this, this.openMode, [tries - 1])
    }
  }

  private onUpdate(): void {
    const { minutes, seconds } = clockText(++this.currentTime)
    this.minFc.value = minutes
    this.secFc.value = seconds
    if (this.currentTime >= LIMIT) this.openStatistics()
  }

  private async chengComboBox(right: boolean): Promise<void> {
    if (this.ended) return
    clock.clear(this, this.onUpdate)
    // If the feedback doesn't open, its event won't come, so the game goes on from here.
    if (await openPage(feedback, { right })) mantle.getLogger().info('计算达人打开反馈弹窗成功')
    else await this.resumeTimerAndContinueGame(right)
  }

  private async resumeTimerAndContinueGame(right: boolean): Promise<void> {
    if (this.ended || this.destroyed) return
    this.answerCount++
    if (right) this.count++
    this.schedule.value = `${this.answerCount}/${answerMax}`
    this.percents.value = `${this.count}/${answerMax}`
    if (this.answerCount === answerMax) this.openStatistics()
    else await this.nextQuestion()
  }

  private async nextQuestion(): Promise<void> {
    // an open dialog would still close the last question, not the next
    if (mantle.getPage(PageConfig.PKGAMECLOSE)) await mantle.closeUI(PageConfig.PKGAMECLOSE)
    // This must come before openMode, which overwrites className. A failure to close is only
    // logged, so that the game goes on.
    await mantle.closeUI(PageConfig[this.className!]).catch(console.error)
    if (!this.destroyed) await this.openMode()
  }

  private openStatistics(): void {
    this.ended = true
    clock.clear(this, this.onUpdate)
    // the keyboard lies above every page
    VxKeyboardEvent.instance.event(VxKeyboardEvent.HIDE_KEYBOARDS)
    const { currentTime: seconds, count: cross } = this
    const score = gameScore(Global.watch_gameInfo.config, seconds, cross)
    // One life for each five right answers: 15 give 3, 14 give 2, and 4 give none.
    settle({ score, lives: Math.floor(cross / 5), cross, seconds })
  }

  private openQuitWin(): void {
    openPage({ ...PageConfig.PKGAMECLOSE, notSaved: true }, { className: this.className })
  }
}
