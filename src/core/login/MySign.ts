import { storage } from '../../engine/common'
import type { ParamReqOpenUI } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter, thisUser } from '../family/GlobalDataCenter'
import type { SignDay, UserRecord } from '../family/models/UserData'
import { readRecord, writeRecord } from '../family/records'
import { closeHidden, openCovered } from '../pages/openPage'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { ViewUtil } from '../pages/ViewUtil'
import { logged } from '../promises'
import { PROTO } from '../server/paths'
import { type Asking, load, send } from '../server/request'
import { DAY, dayEndHere, endOfDay, readClock } from '../server/serverTime'

export type SignState = Pick<UserRecord, 'isSign' | 'isSignFinish' | 'signData' | 'signCurDay' | 'signShine'>

interface SignInfo {
  sign_data: Partial<SignState>
  sign_overdue: boolean
}

const INFO = 'Sign_info'
const none: SignInfo = { sign_data: {}, sign_overdue: true }
/** Days on the map. */
const STATIONS = 7

async function request<Data>(proto: string, asking?: Asking): Promise<Data> {
  const token = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'loginToken')
  return (await send<Data>(proto, { token }, asking)).respData
}
const requestDays = (asking?: Asking) => request<SignDay[] | null>(PROTO.SING_LISTCONFIG, asking)

/** Counted from the end of the day of the registration: 1 until then, 2 on the next day. */
function dayAt(time: string): { day: number; firstDay: boolean } {
  const registered = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA, 'createTime') ?? ''
  const late = readClock(time) - endOfDay(registered)
  // without a date of registration the first days are over
  if (Number.isNaN(late)) return { day: Infinity, firstDay: false }
  return { day: Math.floor(late / DAY) + 2, firstDay: late <= 0 }
}

/** The daily sign-in of a new user's first days. */
export class MySign {
  /** Until this time the days are up to date: the end of the server's day on which they came. */
  private static dayEnd = 0

  /** Asks how the sign-in stands. `callback` runs when the server has answered, or the request has failed. */
  static async setSignDate(callback?: () => void): Promise<SignState | false> {
    MySign.setLocalStorageSignInfo({}, true)
    const user = thisUser()
    const time = await load(user, MySign.getSignTime(), { failed: '获取服务器时间失败' })
    const tell = (content: string) => ViewUtil.toast({ content })
    const days = time && (await load(user, requestDays(), { failed: '签到列表请求失败', missing: null, tell }))
    const state = !!days && MySign.store(time, days)
    callback?.()
    return state
  }

  private static store(time: string, signData: SignDay[]): SignState | false {
    if (!signData.length) return false
    const { day, firstDay } = dayAt(time)
    const signCurDay = firstDay ? 1 : day
    const isSignFinish = signCurDay > signData.length || !!signData[signCurDay - 1]?.ifAward
    const signed = signData.flatMap(({ ifAward }, i) => (ifAward ? [i + 1] : []))
    MySign.dayEnd = dayEndHere(time)
    const state: SignState = { isSign: true, isSignFinish, signData, signCurDay, signShine: [0, ...signed] }
    storage.set('isSign', 'true')
    storage.set('isSignFinish', String(isSignFinish))
    logged(GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, state))
    MySign.setLocalStorageSignInfo({ sign_data: state }, true)
    return state
  }

  static getSignTime(asking?: Asking): Promise<string> {
    return request<string>(PROTO.SING_TIME, asking)
  }

  /** The sign-in page, if it is to open by itself. */
  static startSign({ signData, signCurDay, isSignFinish }: SignState): ParamReqOpenUI | false {
    if (signData.length <= 1 || signCurDay > STATIONS || isSignFinish) return false
    return { ...PAGE_CONFIG.SIGN, playTrans: true }
  }

  /** Called before the map opens. Without yesterday's days the map asks the server for new ones. */
  static forgetYesterday(): void {
    const unknown = { signData: undefined, signCurDay: undefined, signShine: undefined }
    if (Date.now() > MySign.dayEnd) logged(GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, unknown))
  }

  /** Called before a claim, which changes the days: the next map asks for them, even if this one closes before the answer. */
  static outdateDays(): void {
    MySign.dayEnd = 0
  }

  /** Called by the sign-in button. */
  static openPage(from: ParamReqOpenUI): Promise<boolean> {
    MySign.forgetYesterday()
    closeHidden(PAGE_CONFIG.SIGN, from)
    return openCovered({ ...PAGE_CONFIG.SIGN, from })
  }

  static setLocalStorageSignInfo(obj: Partial<SignInfo>, reset = false): void {
    writeRecord(INFO, { ...((!reset && readRecord<SignInfo>(INFO)) || none), ...obj })
  }

  /** True also when the server does not answer. */
  static async isSignExpired(asking?: Asking): Promise<boolean> {
    try {
      const { day } = dayAt(await MySign.getSignTime(asking))
      const days = await requestDays(asking)
      return !days?.length || days.length < day
    } catch {
      return true
    }
  }
}
