/*
 * Runs a sudoku level on one page: it loads a board, times it, takes its verdict and goes on to
 * the next board or to the settlement. setPageData must come first, as loadRes, started by
 * EVENT_START_GAME, needs the parsed code and the response object. The board reports through
 * Brio.eventBus: SODUTIMECLEAR stops the clock and books the result, EVENT_SHOW_JB puts out a
 * heart, EVENT_SUDO_CROSS moves on. Theme, screen and voice all depend on customs, so it is raised
 * before the next load.
 */
import { Brio } from '../../../../bridge'
import { CWonderImage } from '../../../../components/CWonder'
import { closePage, inTime, openPage, ViewUtil } from '../../../../core'
import { type Class, classes, clock, type Image, stage } from '../../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../../framework'
import { type GameLevelItem, Global } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { backToMap, NOT_READY } from '../backToMap'
import { clockText } from '../clockText'
import { fitScene, goOnBeside } from '../fitScene'
import { Score } from '../score'
import { settle } from '../settle'
import type { BoardView } from './BoardView'
import { whole } from './boards/parts'
import { CSudoInfo } from './CSudoInfo'
import {
  art,
  E_NEW_SUDOKU_TYPE,
  EVENT_CLOSE_TWO_PK,
  EVENT_SHOW_JB,
  EVENT_START_GAME,
  EVENT_SUDO_CROSS,
  SODUTIMECLEAR,
} from './constants'
import { soduku_controlUI } from './layouts/soduku_controlUI'
import { themeOf, timeBoxArr, voiceOf } from './scenes'
import type { sudo_default } from './sudo_default'
import { sudo_inequality } from './sudo_inequality'
import { sudo_killer } from './sudo_killer'
import { sudo_number } from './sudo_number'
import { sudo_oddeven } from './sudo_oddeven'
import { sudo_sawtooth } from './sudo_sawtooth'

declare module '../../../../core/pages/PageConfig' {
  interface PageParams {
    SODUKU_CONTROL: GameLevelItem
  }
}

const BOARDS = 3
/** The middle rows of a board's scene: all that the child uses lies there. */
const ROWS = 945
/** How long a board waits for its background. */
const PATIENCE = 5000
const { BUDENGHAO, JIOU, JUCHI, SHASHOU } = E_NEW_SUDOKU_TYPE

/**
 * A variant without an entry here is played by sudo_number, the fallback in openNewSudokuByType.
 */
export const variants: Record<string, typeof sudo_default> = {
  [BUDENGHAO]: sudo_inequality,
  [JIOU]: sudo_oddeven,
  [JUCHI]: sudo_sawtooth,
  [SHASHOU]: sudo_killer,
}

/**
 * A heart counts as lit only while its skin is exactly this path; no other record of the hearts is
 * kept here.
 */
const lit = `${art}/config_share/heart_light.png`
const lost = `${art}/config_share/heart_gary.png`

const large = { fontSize: 54 }
const small = { fontSize: 40 }
/**
 * Places of minutes, colon and seconds, in this order: showTime copies them onto the labels by
 * index.
 */
const withoutHours = [
  { ...large, x: 123, y: 33 },
  { ...large, x: 206, y: 32 },
  { ...large, x: 231, y: 33 },
]
const withHours = [
  { ...small, x: 181, y: 42 },
  { ...small, x: 250, y: 39 },
  { ...small, x: 254, y: 42 },
]

/** Plays a sudoku level: three boards, one after the other. */
export class soduku_control extends soduku_controlUI implements IUIPage {
  /** The board that is played, from 1. */
  customs = 1
  /** Seconds spent on that board so far. */
  currentTime = 0
  private readonly tally = new Score(BOARDS)

  /** The level's code: variant, difficulty, cells a side. */
  private mSudokuNewTypeEnumStr = ''
  private mNewSudoRankEnum = 0
  private mOpenUiPageNum = 0
  private resp!: ParamRespOpenUI
  mAddChildUi?: BoardView
  private mDestoryBox?: sudo_default
  /**
   * Made at most once, by the first board that has no background of its own, and then reused with
   * other pictures.
   */
  private ground?: Image

  constructor() {
    super()
    mantle.stopMusic()
    this.changResolution()
    this.btnAllBack.on('click', this, this.openTwoExit)
    this.btnPlaySound.on('click', this, this.playNowSoundTip)
    Brio.eventBus.on(EVENT_START_GAME, this, this.loadRes)
    Brio.eventBus.on(SODUTIMECLEAR, this, this.SodutimeClear)
    Brio.eventBus.on(EVENT_SHOW_JB, this, this.showNextFun)
    Brio.eventBus.on(EVENT_SUDO_CROSS, this, this.crossAddFun)
    Brio.eventBus.on(EVENT_CLOSE_TWO_PK, this, this.closeGame)
  }

  get currentLift(): number {
    return this.tally.lives
  }
  get currentTimeArray(): readonly number[] {
    return this.tally.seconds
  }
  get currentScore(): number {
    return this.tally.points
  }
  get currentRightNum(): number {
    return this.tally.right
  }

  setPageData(resp: ParamRespOpenUI, item: GameLevelItem): void {
    this.resp = resp
    Global.watch_gameInfo = item
    // A code 'six_2_6' gives variant 'six', rank 2 and size 6. A missing part becomes NaN.
    const [variant = '', rank, size] = String(item.gameLevelCode).split('_')
    this.mSudokuNewTypeEnumStr = variant
    this.mNewSudoRankEnum = Number(rank)
    this.mOpenUiPageNum = Number(size)
    // Not awaited, so a failure arrives later in giveUp. That is an arrow field and keeps its this
    // when passed bare.
    CSudoInfo.getInstance().checkIsLoadConfig(variant, sudo_number.isStandard(variant)).catch(this.giveUp)
    mantle.getLogger().info('进入数独主控制页面成功 新数独：{0}', variant)
  }

  override onPageClose(): void {
    mantle.stopAllSound()
    this.mDestoryBox?.clear()
  }

  changResolution(): void {
    // With a scale of 1.2 on a stage 1200 wide, the clock lands at x = 1200 / 1.2 - 40 = 960.
    const scale = fitScene(this.map, ROWS)
    this.boxS.scale(scale)
    this.boxX.scale(scale)
    // in the corner: in the middle it would lie on the boards' titles
    this.boxTime.pos(stage.width / scale - 40, 34)
  }

  /**
   * Builds the board for customs. The page may be closed during either wait, so destroyed is
   * checked after both. The old board stays on show until the new screen and its background are
   * ready, and whatever throws on the way ends in giveUp.
   */
  async loadRes(): Promise<void> {
    // Removes the listener that giveUp leaves behind, so that further taps don't start a second
    // load.
    this.off('click', this, this.loadRes)
    try {
      const scene = timeBoxArr[themeOf(this.mSudokuNewTypeEnumStr, this.customs)]!
      await this.resp.loadAtlas(scene.loadAtlas)
      if (this.destroyed) return
      const view = this.createView()
      await this.addImgBg(view.background)
      // The view has no parent yet, so closing the page hasn't destroyed it along with the rest.
      if (this.destroyed) {
        view.destroy()
        return
      }
      this.openNewSudokuByType(view)
      this.imgChangeBg.skin = scene.timgBgUrl
      this.imgShu.skin = scene.shuImgUrl
      for (const text of [this.labMin, this.labColon, this.labSecond, this.labMaoTwo, this.labHours])
        text.color = scene.fontColor
      // Later boards replace the first one on a page that has already been reported as prepared.
      if (this.customs === 1) this.resp.pagePrepared()
    } catch (error) {
      this.giveUp(error)
    }
  }

  private createView(): BoardView {
    const { mSudokuNewTypeEnumStr: variant, mOpenUiPageNum: size, customs } = this
    // Odd-even boards borrow the inequality screens; variant itself stays as it was, so puzzle and
    // rule still differ.
    const look = variant === JIOU ? BUDENGHAO : variant
    const Made = classes.get(`ui.spiritBaby.arena.sudoku_game.sudo_${look}_${size}_${customs}_ipadUI`)
    if (!Made) throw new Error(`no sudoku board for ${variant} ${size}`)
    return new (Made as Class<BoardView>)()
  }

  openNewSudokuByType(view: BoardView): void {
    const { mSudokuNewTypeEnumStr: variant, mNewSudoRankEnum: rank, mOpenUiPageNum: size, customs } = this
    // zOrder also carries the theme to the board: sudo_killer and sudo_oddeven choose their
    // pictures by it, so it must be set before renderMap.
    view.zOrder = themeOf(variant, customs)
    this.mAddChildUi?.destroy()
    this.mAddChildUi = this.map.addChild(view)
    if (view.background) goOnBeside(view.background)
    const board = new (variants[variant] ?? sudo_number)(view, size, rank, variant)
    this.mDestoryBox = board
    // Thrown before the clock starts, so a board without a puzzle costs no time; loadRes passes
    // the error to giveUp.
    if (!board.renderMap()) throw new Error(`no sudoku puzzle for ${variant} ${rank} ${size}`)
    this.playNowSoundTip()
    this.currentTime = 0
    this.showTime()
    clock.loop(1000, this, this.timeLoop)
  }

  timeLoop(): void {
    this.currentTime++
    this.showTime()
  }

  /**
   * The clock stops before the time is booked. A wrong board earns nothing but is finished with
   * its time all the same.
   */
  SodutimeClear(right: boolean): void {
    clock.clear(this, this.timeLoop)
    if (right) this.tally.earn(Global.watch_gameInfo.config, this.currentTime)
    this.tally.finish(right, this.currentTime)
  }

  /** The last heart that is lit goes out. */
  showNextFun(): void {
    // Searched from the end: lit, lit, lost becomes lit, lost, lost. With none lit, nothing
    // changes.
    const hearts = this.ImgXinAdd.children as Image[]
    const heart = hearts.findLast(({ skin }) => skin === lit)
    if (heart) heart.skin = lost
  }

  crossAddFun(): void {
    mantle.getLogger().info('已经完成了一关数独，马上就要再次打开数独页面')
    if (this.tally.ended) {
      this.openAccount()
      return
    }
    // Takes the finished board off the event bus. Otherwise a later reset would reach it too, and
    // it would work on a destroyed view.
    this.mDestoryBox!.clear()
    this.customs++
    this.loadRes()
  }

  openAccount(): void {
    this.boxTime.visible = false
    mantle.stopAllSound()
    settle(this.tally.outcome)
  }

  /**
   * Stopping the other sounds first keeps repeated taps from piling up voices.
   */
  playNowSoundTip(): void {
    mantle.stopAllSound()
    mantle.playSound(voiceOf(this.mSudokuNewTypeEnumStr, this.mOpenUiPageNum, this.customs), 1)
  }

  /**
   * Only asks. The page itself closes in closeGame, when EVENT_CLOSE_TWO_PK arrives.
   */
  private async openTwoExit(): Promise<void> {
    mantle.getLogger().info('打开二次确认的弹窗')
    if (!(await openPage(PageConfig.SODU_GAME_CLOSE))) mantle.getLogger().warn('二次确认打开失败')
  }

  private closeGame(): void {
    closePage(this)
  }

  /** Without a first board the child is led back to the map; without a later one it can try again, or leave. */
  private giveUp = (error: unknown): void => {
    console.error(error)
    if (this.destroyed) return
    // customs is still 1 if the level's configuration or its first board fails; pagePrepared is
    // then called here, since loadRes doesn't get that far.
    if (this.customs === 1) {
      this.resp.pagePrepared()
      backToMap(NOT_READY)
      return
    }
    // a child who closes the alert is left with a finished board: any tap tries again
    this.on('click', this, this.loadRes)
    ViewUtil.showAlertView({
      desc: '下一题没有加载出来，请检查网络',
      btLeftLabel: '再试一次',
      // customs was raised before the failed load, so this tries the same board again and skips
      // none.
      btLeftCallback: () => this.loadRes(),
      btRightlabel: '离开',
      btRightCallback: () => backToMap(),
      callPage: PageConfig.SODUKU_CONTROL,
    })
  }

  /**
   * Waits some seconds for the background: without one the map would show through. A board without its own gets one of
   * the game's, or keeps the last one if that doesn't come.
   */
  private async addImgBg(own?: Image): Promise<void> {
    // Picks 1 to 5: a random 0.5 gives 1 + 2 = 3. Rounding makes 1 and 5 half as likely as the
    // others.
    const skin = own?.skin ?? `${art}/main_page/sudu_bg_00${1 + Math.round(Math.random() * 4)}.jpg`
    const loading = mantle.loadImage(skin)
    // A failed load becomes null instead of an error, so a missing picture doesn't stop the board.
    const loaded = await inTime(PATIENCE, loading).catch(() => null)
    // Without any ground yet, the picture is set even if it hasn't come; with one, only a loaded
    // picture replaces the last.
    if (!own && !this.destroyed && (loaded || !this.ground)) {
      this.ground ??= this.addChild(Object.assign(new CWonderImage(), { name: 'mAddImgBg', zOrder: -99, ...whole }))
      this.ground.skin = skin
    }
    // the image on the stage has counted the picture, too
    loading.then(
      (it) => it.dispose(),
      () => {},
    )
  }

  private showTime(): void {
    // When there are no hours, their label and labMaoTwo are hidden and the rest takes the larger
    // places.
    const { hours, minutes, seconds } = clockText(this.currentTime)
    this.labHours.text = hours ?? ''
    this.labMin.text = minutes
    this.labSecond.text = seconds
    this.labHours.visible = this.labMaoTwo.visible = !!hours
    const places = hours ? withHours : withoutHours
    for (const [i, text] of [this.labMin, this.labColon, this.labSecond].entries()) Object.assign(text, places[i])
  }
}
