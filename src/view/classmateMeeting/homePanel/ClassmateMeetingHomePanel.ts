/*
 * Builds the class lobby in three requests, one after the other: `start` fetches the race's
 * settings, `init` the child's class, `enter` its members. `playInit` then places the figures,
 * fills the ranking, starts the ticker and binds the controls. From there a timer sorts the
 * figures by depth each second and at longer intervals lets classmates come and go. `avatars`
 * holds the classmates now in the room, without the child, and gives the head count; figures,
 * ranking and ticker talk through the event bus.
 */
import { Brio } from '../../../bridge'
import {
  backTo,
  CROSS_RESULT,
  CUtils,
  closePage,
  load,
  openPage,
  PAGE_CONFIG,
  type PageParams,
  PROTO,
  request,
  requestList,
  switchPage,
} from '../../../core'
import { chance } from '../../../core/random'
import { clock, type Image, type Label, Node, stage, type Touch, tween } from '../../../engine'
import { type IUIPage, mantle, type ParamReqOpenUI, type ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import {
  ClassmateMeetingUserDataManager as Manager,
  type MeetingClassUser,
  type MeetingGameConfig,
} from '../ClassmateMeetingUserDataManager'
import { pictures, sounds } from '../people'
import { CLASSMEETING_ARROW } from '../RankingList'
import { CLASSMATE_FACE, EVENT_STUDENT_FLOW, faces, Status, type Student, StudentItem } from '../StudentItem'
import { REFRESH_CLASS_HOME } from './ClassmateMeetingWelcomePage'
import { Classroom, type Place } from './Classroom'
import { ClassmateMeetingHomePanelUI } from './layouts/ClassmateMeetingHomePanelUI'
import { type Line, Ticker } from './Ticker'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    CLASSMATE_MEETING_HOME_PANEL: { data?: { from?: ParamReqOpenUI } }
  }
}

const CROSS_MS = 1500

const ROOM_WIDTH = 2668
const SLID_AWAY = -285
const FADE_MS = 1000
/** Seconds between two moments at which a classmate may come or go. */
const INTERVAL = 120
/**
 * A classmate may join while at most this many are present, and leave while at least `FEW` are.
 * Between 6 and 13 both can happen at the same moment.
 */
const FULL = 13
const FEW = 6
const myPlace: Place = { x: 865, bottom: 0 }

interface IndexData {
  classId: number
  className: string
  userId: number
  passPoint: number
}

/** A failed request is told; after an answer without data the room just stays empty. */
const orElse = (failed: string) => ({ failed, missing: null })
const orNoUser = orElse('请求用户信息失败')

/** The child's class as a room. The classmates are simulated. */
export class ClassmateMeetingHomePanel extends ClassmateMeetingHomePanelUI implements IUIPage {
  private FORM_PAGE?: ParamReqOpenUI
  private INDEX_DATA!: IndexData
  private classroom?: Classroom
  private ticker?: Ticker
  /**
   * Keyed by the same objects that the figures change, so a key carries the current status.
   */
  private readonly avatars = new Map<Student, StudentItem>()
  private _me?: StudentItem
  private time = 0

  setPageData(resp: ParamRespOpenUI, { data }: PageParams['CLASSMATE_MEETING_HOME_PANEL']): void {
    this.FORM_PAGE = data?.from
    this.btn_close.on('click', this, this.onCloseSelf)
    // Starts in the middle of the room: a stage 1334 wide gives 667. The scroll handler is bound
    // later, in `bind`.
    this.panel_bg.hScrollBar.value = this.middle
    this.initFaceList()
    // Reported before the server is asked, so the page doesn't wait for the replies.
    resp.pagePrepared()
    this.start()
  }

  override onPageClose(): void {
    // Absent when the page closes before the class has loaded.
    this.ticker?.stop()
    mantle.stopMusic()
    mantle.stopAllSound()
  }

  private get middle(): number {
    return (ROOM_WIDTH - stage.width) / 2
  }

  // ---- what the server tells

  private async start(): Promise<void> {
    const typeCode = 'meeting-game-config'
    const asked = request<{ meetingGameConfigVO: MeetingGameConfig }>(PROTO.GET_MEETING_CONFIG_DATA, { typeCode })
    const config = await load(this, asked, orElse('获取配置数据失败'))
    // Each of the three steps offers itself for another try, so a repeat goes on from the step
    // that failed and keeps what was loaded before.
    if (offerAgain(this.box_position, this.start, config, this)) return
    Manager.gameConfig = config.meetingGameConfigVO
    await this.init()
  }

  private async init(): Promise<void> {
    const indexData = await load(this, request<IndexData>(PROTO.GET_MEETING_INDEX_DATA), orNoUser)
    if (offerAgain(this.box_position, this.init, indexData, this)) return
    this.INDEX_DATA = indexData
    Manager.passPoint = indexData.passPoint
    // Cleared with each fresh count, or a topic won earlier would still be waiting to open.
    Manager.passPointNew = 0
    await this.enter()
  }

  private async enter(): Promise<void> {
    const members = requestList<MeetingClassUser>(PROTO.GET_CLASS_USER, { id: this.INDEX_DATA.classId })
    const list = await load(this, members, { failed: '请求班级排名列表失败' })
    if (offerAgain(this.box_position, this.enter, list, this)) return
    if (CUtils.getIsIos()) await this.uncovered()
    // The page may have been closed during the wait.
    if (this.destroyed) return
    // Not awaited: the room fills while the server is asked about the greeting.
    this.welcome(!list.length)
    mantle.playMusic(`${sounds}/class_bg.mp3`)
    if (list.length) this.playInit(list)
  }

  /** Resolves once the shell's cover has gone, or after a while when the shell doesn't say so. */
  private uncovered(): Promise<void> {
    return new Promise((done) => {
      // Whichever comes first settles the promise; the later call has no effect.
      Brio.eventBus.once(CROSS_RESULT, this, done)
      clock.once(CROSS_MS, this, done)
    })
  }

  /** Greets the child on its first visit. A class that was still empty is asked for again afterwards. */
  private async welcome(empty: boolean): Promise<void> {
    const seen = await load(this, request<boolean>(PROTO.GET_MEETING_WELCOME_EVENT_LOG), orNoUser)
    // also below the greeting: if the server fails to record it, the class isn't asked for again by itself
    if (empty && !seen) offerAgain(this.box_position, this.init, undefined, this)
    // Only a clear false greets. A failed request or an answer without data does not count as a
    // first visit.
    if (seen !== false) return
    if (empty) Brio.eventBus.once(REFRESH_CLASS_HOME, this, this.init)
    // the class has filled since an earlier greeting
    else Brio.eventBus.off(REFRESH_CLASS_HOME, this, this.init)
    openPage(PAGE_CONFIG.CLASSMATE_MEETING_WELLCOME_PAGE, { indexData: this.INDEX_DATA })
  }

  // ---- the room

  private playInit(list: MeetingClassUser[]): void {
    Manager.init(list)
    const me = list.find(({ userId }) => userId === this.INDEX_DATA.userId)
    // The child is left out here and gets its own place below, so it never joins or leaves by
    // chance.
    this.classroom = new Classroom(list.filter((member) => member !== me))
    for (const [student, place] of this.classroom.students) this.avatars.set(student, this.place(student, place))
    if (me) {
      // A copy, so the status isn't added to the record that `Manager` keeps.
      this._me = this.place({ ...me, status: Status.IDLE }, myPlace, true)
      // before its first race the child has no place in the ranking
      const ranked = typeof me.grade === 'number' ? list : list.filter((member) => member !== me)
      this.ranking_list.setData(ranked, me)
    }
    this.startTicker()
    this.setTitle()
    this.box_classname.visible = true
    this.slideDown(0)
    this.bind()
    clock.loop(1000, this, this.standby)
  }

  private bind(): void {
    this.img_start.on('click', this, this.onStart)
    // The child keeps to the middle of the view: with a middle of 667, scrolling to 767 sends it
    // to 100 in its own box.
    this.panel_bg.hScrollBar.changeHandler = (value) => this._me?.walk(value - this.middle)
    Brio.eventBus.on(CLASSMEETING_ARROW, this, this.slideDown)
    Brio.eventBus.on(EVENT_STUDENT_FLOW, this, (student: Student) => this.ticker?.add(student))
  }

  private place(student: Student, { x, bottom }: Place, isMyself = false): StudentItem {
    const box = new Node().size(300, 360)
    const avatar = new StudentItem()
    // The box is larger than its figure; taps beside the figure go on to what lies behind.
    box.mouseThrough = true
    box.x = x
    box.bottom = bottom
    // A lower `bottom` is nearer: 0 gives 1000 and 40 gives 800. `standby` adds the figure's own
    // y, which changes as it strolls.
    box.zOrder = 1000 - 5 * bottom
    box.alpha = 0
    box.addChild(avatar)
    this.box_position.addChild(box)
    avatar.setData(student, isMyself)
    tween.to(box, { alpha: 1 }, FADE_MS)
    return avatar
  }

  private setTitle(): void {
    const { className, lab_online_c: count, lab_total, box_classname } = this
    className.text = `${this.INDEX_DATA.className} (`
    // One more than the classmates, for the child.
    count.text = this.avatars.size + 1
    // With a name 200 wide and a number 40 wide, the number goes to 220 and the rest of the title
    // to 240, so this has to be done again whenever the count changes.
    count.x = className.width + count.width / 2
    lab_total.x = className.width + count.width
    box_classname.width = lab_total.x + lab_total.width
    tween.to(count, { scaleX: 0.5, scaleY: 0.5 }, 500, undefined, () => tween.to(count, { scaleX: 1, scaleY: 1 }, 500))
  }

  private standby(): void {
    this.time++
    // nearer figures cover those behind them
    for (const box of this.box_position.children) {
      const bottom = Number(box.bottom)
      box.zOrder = 1000 + Math.round(box.getChildAt<Node>(0).y) - 5 * bottom
    }
    if (this.time % INTERVAL) return
    // Read once, so a classmate who has just joined doesn't make it possible for another to leave.
    // The title comes last and counts the result.
    const count = this.avatars.size
    if (count <= FULL) this.AI_random_online()
    if (count >= FEW) this.AI_random_offline()
    this.setTitle()
  }

  private AI_random_online(): void {
    const joined = chance(0.5) && this.classroom!.join()
    if (joined) this.avatars.set(joined[0], this.place(...joined))
  }

  private AI_random_offline(): void {
    const student = chance(0.2) && this.classroom!.leave()
    if (!student) return
    const box = this.avatars.get(student)!.parent!
    // Leaves the count at once though the figure takes a second to fade; meanwhile it can't be
    // tapped.
    this.avatars.delete(student)
    box.mouseEnabled = false
    tween.to(box, { alpha: 0 }, FADE_MS, undefined, () => box.destroy())
  }

  private startTicker(): void {
    const line = (box: Node, text: Line['text'], good: Image): Line => ({ box, text, likes: good.getChildAt<Label>(0) })
    this.ticker = new Ticker([
      line(this.box_interflow_0, this.lab_interflow_0, this.good_0),
      line(this.box_interflow_1, this.lab_interflow_1, this.good_1),
    ])
    // The figures announced their first status while being placed, before `bind` listened, so they
    // are added by hand.
    for (const student of this.avatars.keys()) this.ticker.add(student)
    this.ticker.start()
  }

  // ---- controls

  private initFaceList(): void {
    // Needs no more children than `faces` has entries. The name set here doubles as the picture's
    // file name when the face is shown.
    for (const [i, face] of this.list_face.children.entries()) {
      ;(face as Image).skin = `${pictures}/${faces[i]}.png`
      face.name = faces[i]!
    }
    this.list_face.on('click', this, ({ target }: Touch) => {
      // A tap between the faces has a target of another name and is left out, as is one made
      // before the child's figure stands in the room.
      if (this._me && target?.name.startsWith('Emoji')) Brio.eventBus.event(CLASSMATE_FACE, target.name)
    })
  }

  private slideDown(state: number): void {
    tween.to(this.box_ranking, { x: state ? SLID_AWAY : 0 }, 500)
    // a second tap on the ranking's arrow doesn't reach a classmate behind it
    this.box_position.ignoreOldTaps()
  }

  private onStart(): void {
    switchPage(PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL, PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL)
  }

  private onCloseSelf(): void {
    // Goes back to the page named at opening, if there was one.
    if (this.FORM_PAGE) backTo(PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL, this.FORM_PAGE)
    else closePage(this)
  }
}
