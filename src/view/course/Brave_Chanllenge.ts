/*
 * Shows three levels and plays a third of a lesson package when an open one is tapped. The
 * entrance animation and the request for the levels start together. Once the levels are there, the
 * page looks for the locks from before a lesson, which arrive through `fromLessonCallback`, and
 * plays an unlocking for each level that has opened since. `play` sends the current locks along
 * with the lesson, so that they can come back this way.
 */
import '../../components/VxSkeleton'
import { played } from '../../components/played'
import type { VxSkeleton } from '../../components/VxSkeleton'
import {
  type ChapterResource,
  COURSE_TYPE,
  closePage,
  E_TYPE_DATA,
  EventTrackingManager,
  load,
  openCourse,
  PAGE_CONFIG,
  PROTO,
  Quibo,
  request,
  STUDY_STATUS,
  STUDY_TYPE,
  TRY_AGAIN,
  ViewUtil,
} from '../../core'
import { clock, ease, type Node, stage, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { offerAgain } from '../common/offerAgain'
import { Brave_ChanllengeUI } from './layouts/Brave_ChanllengeUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    ZHI_YONG_TIAO_ZHAN: Challenge
  }
}

interface Barrier {
  name: string
  /** 1: open. */
  unLock: number
  /** 2: passed. */
  studyStar: number
}

/** What the lesson page knows of the challenge. */
interface Challenge {
  resourceCode: string
  resourceType: string
  courseVersion: string
  lessonId: number | string
  courseName: string
  courseDesc: string
}

enum LOCK {
  OPEN = 1,
  SHUT = 2,
}
const PASSED = 2

/** Frames that the page waits for the states from before the lesson. */
const PATIENCE = 60

const DATA_ERROR = '请求数据出错'

/** Each level plays a third of the lesson package. */
const levels = [
  { pages: [0, 2], studyType: STUDY_TYPE.TYPE_6, track: EventTrackingManager.clickZhiYongTiaoZhan_jiChuLianXi },
  { pages: [3, 5], studyType: STUDY_TYPE.TYPE_7, track: EventTrackingManager.clickZhiYongTiaoZhan_qiangHuaLianXi },
  { pages: [6, 8], studyType: STUDY_TYPE.TYPE_8, track: EventTrackingManager.clickZhiYongTiaoZhan_zhongJiTiaoZhan },
] as const

type Level = (typeof levels)[number]

/** Three levels that open one after the other. After a level was played, the page shows what has changed. */
export class Brave_Chanllenge extends Brave_ChanllengeUI implements IUIPage {
  private challenge!: Challenge
  /** The locks before the lesson that has just been played. */
  private recoverData?: LOCK[]
  /**
   * Counts the looks for the old locks that found none, so that the wait can end.
   */
  private looks = 0
  /**
   * Settles when the entrance has ended. `celebrate` waits for it, so no lock plays on a picture
   * that is still growing.
   */
  private entered!: Promise<void>

  private readonly buttons = [this.btn_1, this.btn_2, this.btn_3]

  setPageData(resp: ParamRespOpenUI, challenge: Challenge): void {
    this.challenge = challenge
    this._bt_back.on('click', this, () => closePage(this))
    // Not awaited, so the entrance and the request run side by side and either may end first.
    this.entered = this.enter()
    resp.pagePrepared()
    this.requestData()
  }

  /** The ground comes up, then the levels grow out of it. */
  private async enter(): Promise<void> {
    const { _img_earth: earth, _box: box } = this
    const pictures = [this._img_1, this._img_2, this._img_3]
    // a picture takes its own size; where it is missing, its place keeps the layout's
    for (const it of pictures) if (it.source) it.width = it.height = null
    // The full heights must be read before the next line flattens the pictures, as they are the
    // targets of the growth below.
    const heights = pictures.map(({ height }) => height)
    for (const picture of pictures) picture.height = 0
    box.visible = false
    // On a stage 750 high, a ground of height 200 moves from y 750 to y 550.
    earth.y = stage.height
    await moved((done) => tween.to(earth, { y: stage.height - earth.height }, 500, ease.linear, done))
    box.visible = true
    const growing = pictures.map((picture, i) =>
      moved((done) => tween.to(picture, { height: heights[i]! }, 300, ease.backInOut, done)),
    )
    await Promise.all(growing)
  }

  async requestData(): Promise<void> {
    const { lessonId, courseVersion } = this.challenge
    const reply = request<{ barrierList?: Barrier[] }>(PROTO.ZHI_YONG_TIAO_ZHAN, { lessonId, courseVersion })
    // A list of two has nothing at index 2 and becomes null, just like a missing list, so
    // `setData` does not meet a list that is too short.
    const complete = reply.then((it) => (it?.barrierList?.[levels.length - 1] ? it.barrierList : null))
    const barriers = await load(this, complete, { failed: DATA_ERROR })
    // The click handlers below are attached only after a complete reply, so a failed try adds
    // none.
    if (offerAgain(this.boxAgain, this.requestData, barriers, this)) return
    this.setData(barriers)
    this.buttons.forEach((button, i) => {
      button.on('click', this, this.onClickBtn, [button, levels[i]!])
    })
  }

  private setData(barriers: readonly Barrier[]): void {
    this.buttons.forEach((button, i) => {
      const { unLock, studyStar } = barriers[i]!
      sign(button, 'gou').visible = studyStar === PASSED
      // Any value but 1 shows as shut. The visibility of this picture then serves as the lock's
      // state for `onClickBtn` and `getLockState`.
      sign(button, 'lockImg').visible = unLock !== LOCK.OPEN
    })
    this.playRecoverAni(barriers)
  }

  /** Called on the page that comes back after a lesson, before or after the levels are there. */
  fromLessonCallback({ recoverData }: { recoverData?: LOCK[] }): void {
    // Only stored here; `playRecoverAni` finds it at its next look.
    this.recoverData = recoverData
  }

  /**
   * Looks once a frame until the old locks are there. With a patience of 60 it looks 61 times and
   * then stops without an animation, as on a page that no lesson has led back to.
   */
  private playRecoverAni(barriers: readonly Barrier[]): void {
    const { recoverData } = this
    if (recoverData) this.celebrate(barriers, recoverData).catch(console.error)
    else if (this.looks++ < PATIENCE) clock.frameOnce(1, this, this.playRecoverAni, [barriers])
  }

  private async celebrate(barriers: readonly Barrier[], before: readonly LOCK[]): Promise<void> {
    // Taps go off before the wait for the entrance and come on again after the longest animation,
    // so no level can be started in between.
    this._box.mouseEnabled = false
    await this.entered
    // With [1, 2, 2] before and [1, 1, 2] now, only index 1 went from shut to open, so one lock
    // plays.
    const shows = this.buttons
      .filter((_, i) => barriers[i]!.unLock === LOCK.OPEN && before[i] === LOCK.SHUT)
      .map((button) => playOnce(sign<VxSkeleton>(button, 'lock')))
    // Depends on the stars alone, so the finish also plays when no lock has changed.
    if (barriers.every(({ studyStar }) => studyStar === PASSED)) shows.push(this.finish())
    await Promise.all(shows)
    this._box.mouseEnabled = true
  }

  private async finish(): Promise<void> {
    this._box_finish.visible = true
    await moved((done) => clock.once(1000, this, done))
    await playOnce(this._ske_finish)
    this._box_finish.visible = false
  }

  private getLockState(): LOCK[] {
    // Reads the locks back from the screen as 1 or 2, the form in which `celebrate` compares them.
    return this.buttons.map((button) => (sign(button, 'lockImg').visible ? LOCK.SHUT : LOCK.OPEN))
  }

  private async onClickBtn(button: Node, level: Level): Promise<void> {
    // Runs before the lock is looked at, so a tap on a shut level is tracked too.
    level.track()
    if (sign(button, 'lockImg').visible) {
      ViewUtil.tips({ content: '小朋友，请先通过前面的挑战，加油！' })
      return
    }
    await this.play(level)
  }

  private async play({ pages, studyType }: Level): Promise<void> {
    const { resourceCode, resourceType, courseVersion, lessonId, courseName, courseDesc } = this.challenge
    const reqData = { resourceCode, resourceType, courseVersion }
    const chapters = await load(this, request<ChapterResource[]>(PROTO.SI_WEI_FENG_BAO, reqData), {
      failed: TRY_AGAIN,
      empty: DATA_ERROR,
    })
    if (!chapters) return
    const course = {
      status: STUDY_STATUS.STATUS_1,
      courseType: COURSE_TYPE.TYPE_1,
      studyType,
      lessonId,
      startPage: pages[0],
      endPage: pages[1],
      star: Quibo.globalDataCenter.getData(E_TYPE_DATA.TYPE_ASSETS, 'stars'),
      currentStar: 3,
      courseName,
      courseDesc,
    }
    // The callback travels as text, so renaming `fromLessonCallback` needs the same change here.
    await openCourse(chapters, [course], {
      callPage: PAGE_CONFIG.ZHI_YONG_TIAO_ZHAN,
      callbackName: 'fromLessonCallback',
      recoverData: this.getLockState(),
    })
  }
}

/**
 * The exclamation marks check nothing at run time: the layout must have an `img` in each button,
 * with `gou`, `lockImg` and `lock` inside it.
 */
const sign = <T extends Node = Node>(button: Node, name: string): T =>
  button.getChildByName('img')!.getChildByName<T>(name)!

/**
 * Turns a completion callback into a promise. If `done` is not called, the promise stays pending
 * and so does whoever awaits it.
 */
const moved = (start: (done: () => void) => void): Promise<void> => new Promise(start)

async function playOnce(skeleton: VxSkeleton): Promise<void> {
  skeleton.visible = true
  await played(skeleton, 'stand')
  skeleton.visible = false
}
