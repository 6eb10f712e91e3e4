/*
 * Shows a campaign: the list of days, the chosen day's task with its rewards, and a chest for the
 * whole. The campaign record comes from the global data centre, or from the server if it isn't
 * there; `init` draws everything from it, and `resetDayData` only the chosen day. A tick every
 * second notices when the day is over and fetches the next one. The sprite speaks through `act`,
 * where a newer move replaces what should follow the older one. Claims go through popups, and the
 * event `Activity_Reward` makes the page load again.
 */
import { Brio } from '../../bridge'
import {
  Activity,
  type ActivityOpening,
  type ActivityRecord,
  AutoOpenPage,
  closePage,
  type DayTask,
  E_TYPE_DATA,
  GlobalDataCenter,
  isOpen,
  isWatched,
  openPage,
  PAGE_CONFIG,
  type PageEntry,
  type RewardItem,
  stretch,
  switchPage,
  TimeLeft,
  ViewUtil,
} from '../../core'
import { clock, ease, loader, stage, storage, type Touch, tween } from '../../engine'
import { E_UI_TYPE, type IUIPage, mantle, type ParamReqOpenUI, type ParamRespOpenUI } from '../../framework'
import { fitPicture } from '../common/fitPicture'
import { INNER, OUTER } from '../common/mainPage/places'
import { requestDueLessons, requestWrongBook } from '../common/mainPage/reviews'
import { offerAgain } from '../common/offerAgain'
import { requestBookHome } from '../common/pictureBooks'
import { ActivityHomeUI } from './layouts/ActivityHomeUI'
import { dir } from './layouts/parts'
import { type RewardParams, rewardPicture } from './RewardPopup'
import type { SuperRewardParams } from './SuperReward'
import { Shake } from './shake'
import { dayName, shortDate, talkOf, taskWords } from './words'

/**
 * The chest's state, kept in `hasSend` and handed to the popup. A day's reward passes -1, which is
 * none of the three.
 */
const CLAIMED = 2
const CLAIMABLE = 1
const LOCKED = 0

const SECOND = 1000
/** The longest wait before the server is asked for the new day again. */
const LONGEST_PATIENCE = 300 * SECOND

/** Days that are seen at once. */
const ROWS = 3

/**
 * Taken from the layout's own cells, so a changed row shows up as a type error here.
 */
type DayRow = ActivityHomeUI['list_btns']['cells'][number]
type RewardCell = ActivityHomeUI['list_reward']['cells'][number]

/** The popups use pictures that the campaign page has loaded. */
const popup = <Params>(page: string): PageEntry<Params> => ({
  model: 'activity',
  page,
  type: E_UI_TYPE.LAYER_2,
  atlas: [],
})

const isFinished = (task?: DayTask) => task?.finishStatus === 1
/**
 * A finished task whose rewards were granted but not yet sent.
 */
const isClaimable = (task?: DayTask) => isFinished(task) && !!task?.ifAchieveRewards && !task.ifSendRewards

/** The campaign: a task and its rewards for every day, and a chest for the whole. */
export class ActivityHome extends ActivityHomeUI implements IUIPage {
  ACTIVITY_DATA: Partial<ActivityRecord> = {}
  /** Today is later than the last day with a task. */
  BTN_DISABLED = false
  /**
   * Counts from 1, so the task of day 3 is at index 2 of the list.
   */
  selDay = 0
  selTaskData?: DayTask
  hasSend = LOCKED
  superData: { ids: (number | string)[]; taskRewardList: RewardItem[] } = { ids: [], taskRewardList: [] }
  /**
   * Where the campaign was opened from; passed on to the wrong book's page.
   */
  PAGE_FROM?: ParamReqOpenUI
  /** The time until the page asks the server for the next day. */
  private today = new TimeLeft(Infinity)
  private patience = 5 * SECOND
  private readonly shake = new Shake()
  private afterTalk?: () => void

  constructor() {
    super()
    this.readCampaign()
    // Waits below the stage until `setPageData` slides it in. With a stage of 750 and a container
    // of 600 it starts at 1060 and ends at 375.
    this.box_container.y = stage.height + this.box_container.height / 2 + 10
  }

  setPageData(resp: ParamRespOpenUI): void {
    resp.pagePrepared()
    this.btn_close.on('click', this, this.onClose)
    this.btn_rules.on('click', this, this.openRules)
    this.btn_course.on('click', this, this.onClickCourse)
    this.btn_reward.on('click', this, this.claimDay)
    this.img_super_reward.on('click', this, this.onChest)
    // The handlers have to be in place before `init` fills the lists.
    this.list_btns.renderHandler = (row, index) => this.onListRender(row, this.list_btns.array[index] as DayTask)
    this.list_btns.mouseHandler = (touch, index) => this.onClickDay(touch, index)
    this.list_reward.renderHandler = (cell, index) => this.onRewardRender(cell, index)
    this.btn_more.on('click', this, this.showMoreDays)
    Brio.eventBus.on('Activity_Reward', this, this.reload)
    this.init()
    // `init` copes with an empty record, so the page is drawn first and filled when the campaign
    // arrives.
    if (!this.ACTIVITY_DATA.taskList) this.restore()
    clock.loop(SECOND, this, this.turnDay)
    const data = (resp.data ?? {}) as ActivityOpening
    tween.to(this.box_container, { y: stage.height / 2 }, 400, ease.expoInOut, () => this.begin(data))
  }

  override onPageClose(): void {
    mantle.stopAllSound()
    this.shake.end()
  }

  private begin(data: ActivityOpening): void {
    this.PAGE_FROM = data.from
    if (data.afterReward) {
      // Cleared in the opening data itself, so the same object can't hand out the rewards a second
      // time.
      data.afterReward = false
      this.handOut(data)
    } else if (data.autoOpen && !this.BTN_DISABLED) {
      // What to say is decided after the opening move, as another page may cover this one by then.
      this.act('opening', () => {
        if (!isWatched(this, PAGE_CONFIG.ACTIVITY_HOME)) this.rest()
        else if (!isFinished(this.selTaskData)) this.soundByType(this.selTaskData?.taskType)
        else if (isClaimable(this.selTaskData)) this.jinglingSound('review_001')
        else this.rest()
      })
    } else this.rest()
  }

  private handOut({ taskRewardList, ids }: ActivityOpening): void {
    openPage(popup<RewardParams>('ActivityReward'), { taskRewardList, ids })
  }

  // ---- what is shown

  private readCampaign(): void {
    this.ACTIVITY_DATA = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_ACTIVITY_DATA) ?? {}
    const { days = 0, taskList = [], dayEnd } = this.ACTIVITY_DATA
    // With seven tasks, day 7 is still open and day 8 is not.
    this.BTN_DISABLED = days > taskList.length
    // A missing or zero `dayEnd` becomes Infinity, so the day never turns by itself.
    this.today = new TimeLeft((dayEnd || Infinity) - Date.now())
  }

  /** After a restart the campaign isn't in memory. */
  private async restore(): Promise<void> {
    await this.reload(true)
    // The task list tells whether the reload worked; `restore` itself is what a new try runs.
    offerAgain(this.box_taskIcon, this.restore, this.ACTIVITY_DATA.taskList, this)
  }

  /** The app may have stood open overnight. */
  private async turnDay(): Promise<void> {
    // While another page lies on top the tick does nothing, and the first tick after that asks the
    // server.
    if (this.today.count() > 0 || !isWatched(this, PAGE_CONFIG.ACTIVITY_HOME)) return
    // Keeps the ticks during the request from sending another one.
    this.today = new TimeLeft(Infinity)
    const today = await Activity.enterActivity(false, { loading: false })
    if (this.destroyed) return
    if (!today) {
      // a phone that has just woken up may have no connection yet
      this.patience = Math.min(2 * this.patience, LONGEST_PATIENCE)
      // Doubled before its first use, so the waits are 10, 20, 40, 80 and 160 seconds, then 300
      // each time.
      this.today = new TimeLeft(this.patience)
      return
    }
    // Also sets the end of the new day, in place of the Infinity above.
    this.readCampaign()
    this.init()
    this.box_container.ignoreOldTaps()
    const left = Activity.leftAfterEnd(today)
    if (left && isWatched(this, PAGE_CONFIG.ACTIVITY_HOME)) this.handOut(left)
  }

  /** Without `reset`, as after a claim, the chosen day stays chosen. */
  private async reload(reset = false): Promise<void> {
    await Activity.enterActivity()
    if (this.destroyed) return
    if (reset) this.readCampaign()
    this.init(reset)
  }

  private init(reset = true): void {
    const { activityName, activityBeginTime, activityEndTime, days = 0, taskList = [] } = this.ACTIVITY_DATA
    this.lab_title.text = activityName
    this.lab_time.text = `活动时间：${shortDate(activityBeginTime)}-${shortDate(activityEndTime)}`
    // On day 3 of seven, day 3 is chosen; on day 8 the tasks are over and day 1 is chosen. An
    // empty record gives day 0, which has no task, and `resetDayData` then leaves early.
    if (reset) this.selDay = taskList.length >= days ? days : 1
    this.selTaskData = taskList[this.selDay - 1]
    this.resetDayData()
    // Rows compare their day with `selDay`, so the day is chosen before the list is filled.
    this.list_btns.array = taskList
    this.btn_more.visible = taskList.length > ROWS
    // Puts the chosen day in the middle of the three rows: day 5 has index 4, and the list starts
    // at 3.
    if (reset) this.list_btns.scrollTo(this.selDay - 2)
    this.showChest()
  }

  private showChest(): void {
    const { ifSuperReward, ifSendSuperReward, rewardList = [], overdue } = this.ACTIVITY_DATA
    this.hasSend = !ifSuperReward ? LOCKED : ifSendSuperReward ? CLAIMED : CLAIMABLE
    const { img_super_reward: chest } = this
    // `init` runs again after each reload, so an earlier shake has to end before the chest gets
    // its normal size back.
    this.shake.end()
    chest.scale(1)
    chest.visible = rewardList.length > 0
    if (!chest.visible) return
    // One tap claims the whole chest, so the ids and rewards of all its entries are gathered here.
    this.superData = {
      ids: Activity.getSuperRewardInfo(rewardList).ids,
      taskRewardList: rewardList.flatMap(({ taskRewardList }) => taskRewardList ?? []),
    }
    const show = (picture: number, scale = 0.88) => {
      chest.skin = `${dir}/super_${picture}.png`
      chest.scale(scale)
    }
    // Picture 1 comes only from the callback given to the shake, and so only for a chest that can
    // be claimed.
    if (this.hasSend === CLAIMED) show(3)
    else show(2, 1)
    if (this.hasSend !== CLAIMABLE) return
    chest.disabled = !!overdue
    this.shake.vibrateScreen(chest, 1000, () => show(1))
  }

  private resetDayData(): void {
    const task = this.selTaskData
    if (!task) return
    for (const shown of [this.list_reward, this.taskIcon]) {
      shown.alpha = 0
      tween.to(shown, { alpha: 1 }, 1000)
    }
    // On day 3 the child may look at day 4, but can't start it or claim its reward.
    const open = this.selDay <= (this.ACTIVITY_DATA.days ?? 0) && !this.BTN_DISABLED
    this.btn_course.visible = open && !isFinished(task)
    // Each button has a twin with an underscore in its place, and exactly one of the two is
    // visible.
    this.btn_course_.visible = !this.btn_course.visible
    this.btn_reward.visible = open && isClaimable(task)
    this.btn_reward_.visible = !this.btn_reward.visible
    this.img_red_point.visible = isClaimable(task)
    this.btn_reward.label = this.btn_reward_.label = task.ifSendRewards ? '已领取' : '领取'
    this.lab_taskContent.text = taskWords(task.taskType)
    this.showTaskIcon(task.taskIcon)
    const { taskRewardList = [] } = task
    // 120 for each reward up to three: one gives 120, two give 240, three or more give 360.
    this.list_reward.width = [0, 120, 240][taskRewardList.length] || 360
    this.list_reward.array = taskRewardList
  }

  /** The child may choose another day while the picture loads. */
  private async showTaskIcon(path?: string): Promise<void> {
    const loaded = !path || (await loader.load(path, { kind: 'image' }))
    // Reads the icon of the day chosen now, not `path`: if day 2's picture arrives after a tap on
    // day 3, day 3's is the one placed.
    if (loaded && !this.destroyed) fitPicture(this.taskIcon, this.selTaskData?.taskIcon ?? '', 150)
  }

  private onRewardRender(cell: RewardCell, index: number): void {
    // A day's rewards are sent together, so all cells carry the same mark.
    cell.img_hasSend.visible = !!this.selTaskData?.ifSendRewards
    fitPicture(cell.img_reward, rewardPicture(this.list_reward.array[index] as RewardItem), 90)
  }

  // ---- days

  private onListRender(row: DayRow, task: DayTask): void {
    const selected = task.days === this.selDay
    row.img_skin.skin = `${dir}/btn_${selected ? 2 : 1}.png`
    row.lab_day.color = selected ? '#ffffff' : '#B84F36'
    row.lab_day.text = dayName(task.days)
    row.img_red_point.visible = isClaimable(task)
  }

  private onClickDay({ type }: Touch, index: number): void {
    const { days = 0 } = this.list_btns.array[index] as DayTask
    // Other touches reach this handler too, and a tap on the chosen day must not start the talk
    // again.
    if (type !== 'click' || days === this.selDay) return
    this.selDay = days
    // Relies on the tasks being in order, with days numbered from 1 without gaps.
    this.selTaskData = this.ACTIVITY_DATA.taskList?.[days - 1]
    this.list_btns.refresh()
    this.resetDayData()
    if (!this.BTN_DISABLED && !isFinished(this.selTaskData)) this.soundByType(this.selTaskData?.taskType)
    else {
      mantle.stopAllSound()
      this.rest()
    }
  }

  /** After the last days come the first ones again. */
  private showMoreDays(): void {
    const { startIndex, length } = this.list_btns
    // With seven days the list starts at 0, then 3, then 6, and then at 0 again.
    this.list_btns.tweenTo(startIndex + ROWS < length ? startIndex + ROWS : 0)
  }

  // ---- the way to a task

  private async onClickCourse(): Promise<void> {
    const own = PAGE_CONFIG.ACTIVITY_HOME
    // Read once, so choosing another day during a request doesn't change where this tap leads.
    // Types outside 1 to 5 lead nowhere.
    const kind = this.selTaskData?.taskType
    // the lessons may lie right below
    if (kind === 1) await (isOpen(PAGE_CONFIG.COURSE_LIST) ? closePage(this) : switchPage(own, PAGE_CONFIG.COURSE_LIST))
    if (kind === 2) {
      const data = await requestDueLessons(own, '请求复习数据失败，请重试！')
      if (data) await switchPage(own, PAGE_CONFIG.REVIEW_COURSE, { data })
    }
    if (kind === 3) {
      const data = await requestBookHome()
      // The other two requests are given this page, this one is not, so whether it is still open
      // is checked here.
      if (data && isOpen(own)) await switchPage(own, PAGE_CONFIG.PICTURE_BOOK_HOME, { data })
    }
    if (kind === 4) await switchPage(own, PAGE_CONFIG.SLEEPSTORYHOME)
    if (kind === 5) {
      const data = await requestWrongBook(own, () => ViewUtil.tips({ content: '您还没有错题' }))
      if (data) await switchPage(own, PAGE_CONFIG.WRONG_BOOK_HOME, { data, from: this.PAGE_FROM })
    }
  }

  // ---- rewards

  private onClickReward(params: SuperRewardParams): void {
    openPage(popup<SuperRewardParams>('SuperReward'), params)
  }

  private claimDay(): void {
    if (!this.selTaskData) return
    const { taskRewardList = [], userRewardId = '' } = this.selTaskData
    this.onClickReward({
      taskRewardList,
      ids: [userRewardId],
      rewardTitle: '任务奖励',
      isView: false,
      hasSend: -1,
      type: 0,
      reward_tip: '',
    })
  }

  private onChest(): void {
    const { hasSend } = this
    this.onClickReward({
      ...this.superData,
      rewardTitle: '超级奖励',
      isView: hasSend !== CLAIMABLE,
      hasSend,
      type: 1,
      reward_tip: hasSend === LOCKED ? '完成三天任务后才能开启奖励哦！' : '恭喜您获得以下奖励！',
    })
    // The sprite explains a locked chest shortly after the popup has been asked for.
    if (hasSend === LOCKED) clock.once(200, this, this.jinglingSound, ['review_007'])
  }

  private openRules(): void {
    const { activityDetail } = this.ACTIVITY_DATA
    openPage(PAGE_CONFIG.ACTIVITY_RULES, { activityDetail })
  }

  // ---- the sprite

  private soundByType(kind?: number): void {
    const talk = talkOf(kind)
    // A task without a talk of its own still silences the one before.
    if (talk) this.jinglingSound(talk)
    else mantle.stopAllSound()
  }

  private jinglingSound(name: string): void {
    mantle.stopAllSound()
    // Sound and move share a name: 'review_001' plays sound_review_001.mp3 along with the move
    // 'review_001'.
    mantle.playSound(`pages/activity/animation/sound_${name}.mp3`)
    this.act(name, () => this.rest())
  }

  private rest(): void {
    // Forgotten first, so a move that is cut off here has nothing left to start.
    this.afterTalk = undefined
    this.ske_jingling.play('idle', true)
  }

  /** Only the end of the newest move counts. */
  private act(name: string, then: () => void): void {
    this.afterTalk = then
    // Removed before it is added, so that one end of a move calls the handler once, however many
    // moves came before.
    this.ske_jingling.clearStopEvent(this, this.onTalkEnd)
    this.ske_jingling.addStopEvent(this, this.onTalkEnd)
    this.ske_jingling.play(name)
  }

  private onTalkEnd(): void {
    this.afterTalk?.()
  }

  // ---- the way out

  /** Shrinks into the button of the main page that leads here. */
  private onClose(): void {
    this.leaving = true
    // Ends the tick and a voice still waiting for its turn, so neither starts while the page
    // shrinks.
    clock.clearAll(this)
    // The button's place depends on whether the sign-in is finished, and is scaled to the real
    // width of the stage.
    const x = (storage.get('isSignFinish') === 'true' ? OUTER : INNER) * stretch.x
    tween.to(this.box_state, { x, y: 68, scaleX: 0, scaleY: 0 }, 500, ease.expoInOut, () => this.leave())
  }

  private async leave(): Promise<void> {
    // The next page may open by itself only after this one has closed.
    await closePage(this)
    AutoOpenPage.AutoOpen()
  }
}
