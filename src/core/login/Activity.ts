import { Brio } from '../../bridge'
import { loader, storage } from '../../engine/common'
import { mantle, type ParamReqOpenUI, type ParamRespProto } from '../../framework'
import { ChannelManager } from '../family/ChannelManager'
import { E_TYPE_DATA, GlobalDataCenter, userId } from '../family/GlobalDataCenter'
import type { ActivityRecord, DayTask, RewardItem, SuperReward } from '../family/models/ActivityData'
import { readRecord, writeRecord } from '../family/records'
import { closeHidden, openPage } from '../pages/openPage'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { logged } from '../promises'
import { PROTO } from '../server/paths'
import { type Asking, send } from '../server/request'
import { DAY, dayEndHere, readClock } from '../server/serverTime'

type Campaign = Partial<ActivityRecord>
type Id = number | string
type ListReply = ParamRespProto<{ id: Id }[] | null>

/** What the main pages read to show or hide their campaign button. */
interface ActivityInfo {
  activity_list: { id: Id }[]
  activity_id: Id
  activity_data: Campaign
  activity_overdue: boolean
}

/** What the campaign page finds as `data` of its record. */
export interface ActivityOpening {
  from?: ParamReqOpenUI
  /** Opened by itself, for the task of today. */
  autoOpen?: boolean
  /** Opened by itself after the end, to hand out what has been earned. */
  afterReward?: boolean
  taskRewardList?: RewardItem[]
  ids?: (number | string)[]
}

const INFO = 'Activity_info'
/** Local storage and event: the red point on the campaign button. */
const POINT = 'activity_btn_point'

const none: ActivityInfo = { activity_list: [], activity_id: '', activity_data: {}, activity_overdue: true }

const waiting = ({ ifAchieveRewards, ifSendRewards }: DayTask | SuperReward) => !!ifAchieveRewards && !ifSendRewards
const done = (task: DayTask) => task.finishStatus === 1 && waiting(task)

const store = (value: Campaign) => logged(GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_ACTIVITY_DATA, value))

const pageWith = (data: ActivityOpening) => Object.assign(PAGE_CONFIG.ACTIVITY_HOME, { data })

/** The campaign: some days with a task each, rewards for them and for the whole. */
export class Activity {
  static async requestActivityList(): Promise<ListReply> {
    const child = userId()
    const activityChannel = ChannelManager.getValue(mantle.getStartupInfoSyn().channel)
    try {
      const reply = await send<{ id: Id }[] | null>(PROTO.ACTIVITY_LIST, { activityChannel })
      if (userId() !== child) return Promise.reject()
      Activity.setActivityId(reply)
      return reply
    } catch (error) {
      console.warn('请求活动列表失败', error)
      return Promise.reject()
    }
  }

  /** Only the first campaign of the list counts. */
  static setActivityId({ respData }: ListReply): Id | false {
    if (!respData?.length) return false
    const activityId = respData[0]!.id
    store({ activityList: respData, activityId })
    Activity.setLocalStorageActivityInfo({ activity_list: respData, activity_id: activityId })
    return activityId
  }

  /** `init`: the first call after a login, which asks anew which campaign runs. */
  static async enterActivity(init = false, asking?: Asking): Promise<Campaign | false> {
    if (init) {
      Activity.setLocalStorageActivityInfo({}, true)
      logged(GlobalDataCenter.instance.replaceData(E_TYPE_DATA.TYPE_ACTIVITY_DATA, {}))
      try {
        await Activity.requestActivityList()
      } catch {
        return false
      }
    }
    return Activity.requestActivityData(init, asking)
  }

  static async requestActivityData(init = false, asking?: Asking): Promise<Campaign | false> {
    const id = readRecord<ActivityInfo>(INFO)?.activity_id
    if (!id) {
      console.warn('当前activityId为空')
      return false
    }
    const child = userId()
    try {
      const { respData } = await send<Campaign | null>(PROTO.ENTER_ACTIVITY, { id }, asking)
      if (!respData || userId() !== child) return false
      Activity.setActivityData(respData, init)
      return respData
    } catch (error) {
      console.warn('请求活动数据失败', error)
      if (userId() === child) store({ overdue: true })
      return false
    }
  }

  /** Works out how the campaign stands, in the server's record itself. */
  static setActivityData(data: Campaign, init = false): void {
    // there may be no chest, and nothing to win on a day
    data.rewardList ??= []
    for (const reward of [...(data.taskList ?? []), ...data.rewardList]) reward.taskRewardList ??= []
    const late = readClock(data.now ?? '') - readClock(data.activityEndTime ?? '')
    const over = late > 0
    data.overdue = data.days === 0 || over
    data.is_Finish_Next_Day = over && late <= DAY
    data.dayEnd = dayEndHere(data.now ?? '')
    if (!data.overdue || data.is_Finish_Next_Day) Activity.preloadingImg(data)
    if (over && data.days! >= data.activityDays!) data.days = data.activityDays! + Math.ceil(late / DAY)
    store(data)
    Activity.getHasReward(data, init)
    Activity.setLocalStorageActivityInfo({ activity_data: data, activity_overdue: data.overdue })
  }

  /** The pages read the flag when they are shown, and again at the event. */
  static getHasReward({ taskList = [], rewardList = [] }: Campaign, init = false): void {
    storage.set(POINT, String(rewardList.some(waiting) || taskList.some(done)))
    if (!init) Brio.eventBus.event(POINT)
  }

  static preloadingImg({ taskList = [], rewardList = [] }: Campaign): void {
    const items = [...taskList, ...rewardList].flatMap(({ taskRewardList }) => taskRewardList ?? [])
    const pictures = [...taskList.map(({ taskIcon }) => taskIcon), ...items.map((item) => item.rewardMaterialImage)]
    logged(loader.loadAll([...new Set(pictures.filter((path) => !!path) as string[])], { kind: 'image' }))
  }

  static setLocalStorageActivityInfo(obj: Partial<ActivityInfo>, reset = false): void {
    writeRecord(INFO, { ...((!reset && readRecord<ActivityInfo>(INFO)) || none), ...obj })
  }

  /** Called by the campaign button. */
  static async openActivityPage(page_from: ParamReqOpenUI): Promise<void> {
    const child = userId()
    const data = await Activity.enterActivity()
    if (userId() !== child) return
    closeHidden(PAGE_CONFIG.ACTIVITY_HOME, page_from)
    // the campaign may have ended while the app was open, and a day later the rewards are lost
    await openPage(pageWith({ ...(data && Activity.leftAfterEnd(data)), from: page_from }))
  }

  static getSuperRewardInfo(rewardList: SuperReward[] = []) {
    const earned = rewardList.filter(waiting)
    return {
      hasSuperReward: earned.length > 0,
      ids: earned.map(({ id }) => id),
      taskRewardList: earned.flatMap(({ taskRewardList }): RewardItem[] => taskRewardList ?? []),
    }
  }

  static getDaleyRewardInfo(taskList: DayTask[] = []) {
    const earned = taskList.filter(done)
    return {
      hasDaleyReward: earned.length > 0,
      ids: earned.flatMap(({ userRewardId }) => userRewardId ?? []),
      daleyRewardList: earned.flatMap(({ taskRewardList }): RewardItem[] => taskRewardList ?? []),
    }
  }

  /** The campaign page, if it is to open by itself: for today's task, or to hand out what was left after the end. */
  static autoOpenActivityPage(data?: Campaign | false): ParamReqOpenUI | false {
    if (!data) {
      store({ overdue: true })
      return false
    }
    const { days = 0, taskList } = data
    if (taskList && days <= taskList.length) {
      const overdue = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_ACTIVITY_DATA, 'overdue')
      if (overdue || taskList[days - 1]?.finishStatus === 1) return false
      logged(mantle.saveJsonDataToHardDisk({ key: 'autoOpen', value: { autoOpen: true, days } }))
      return pageWith({ autoOpen: true })
    }
    const left = Activity.leftAfterEnd(data)
    return left && pageWith(left)
  }

  /** On the day after the campaign's end: the rewards that were earned and not fetched. */
  static leftAfterEnd({ days = 0, taskList, rewardList, is_Finish_Next_Day }: Campaign): ActivityOpening | false {
    if (!is_Finish_Next_Day || days <= (taskList?.length ?? 0)) return false
    const whole = Activity.getSuperRewardInfo(rewardList)
    const daily = Activity.getDaleyRewardInfo(taskList)
    if (!whole.hasSuperReward && !daily.hasDaleyReward) return false
    return {
      taskRewardList: [...whole.taskRewardList, ...daily.daleyRewardList],
      ids: [...whole.ids, ...daily.ids],
      afterReward: true,
    }
  }
}
