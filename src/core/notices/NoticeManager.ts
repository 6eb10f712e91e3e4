import { Brio, readLocalData } from '../../bridge'
import type { Node } from '../../engine'
import { mantle } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter, thisUser, userId } from '../family/GlobalDataCenter'
import type { SettingRecord } from '../family/models/SettingData'
import { instances } from '../instances'
import { isAtLesson, viewOf } from '../pages/isOpen'
import { opening } from '../pages/openPage'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { ViewUtil } from '../pages/ViewUtil'
import { askPhone, inTime, logged } from '../promises'
import { PROTO } from '../server/paths'
import { type Asking, demand } from '../server/request'
import { EVENT_NAME } from '../vocabulary'
import { GIB, NoticeCountDown, PATH_CLEAR_CACHE, sum } from './NoticeCountDown'
import { Storage } from './Storage'

/** The settings as the notices know them. */
export type SettingsVO = Partial<SettingRecord>

/** What the shell replies to "hello" about a download. */
enum Download {
  ASK_NETWORK = 1,
  GO_AHEAD = 2,
}
const WIFI = 1

const LAST_NOTICE = 'lastClearCacheTime'
/** How long the phone may take to count its files. */
const PATIENCE = 10_000

const today = () => {
  const now = new Date()
  return `${now.getFullYear()}/${now.getMonth() + 1}/${now.getDate()}`
}

/** Keeps the parent's settings and what follows from them: rests for the eyes, Wi-Fi and cache notices. */
export class NoticeManager {
  static readonly instance = new NoticeManager()

  private readonly _settingsVo: SettingsVO = { hasInit: false }
  private readonly _noticeCountDown = new NoticeCountDown()
  /** For each fetch under way: what the parent has changed since it began. */
  private readonly changes = new Set<SettingsVO>()
  /** Fetches that succeeded. */
  private _getSettingCount = 0
  /** The first settings of a start are followed by a check of the cache. */
  private checksCache = true
  private cacheCheck?: Promise<void>

  constructor() {
    instances.noticeManager = this
    Brio.eventBus.on(EVENT_NAME.BACK_GROUND, this, this.onBackground)
    Brio.eventBus.on(EVENT_NAME.FRONT_GROUND, this, this.onForeground)
  }

  getNoticeCountDown(): NoticeCountDown {
    return this._noticeCountDown
  }

  getSettingsVO(): SettingsVO {
    return this._settingsVo
  }

  getUserSetting(asking?: Asking): Promise<SettingsVO> {
    return logged(this.fetch(asking))
  }

  /** Like `getUserSetting`, but without the check of the cache: after a lesson or before a download its notice would disturb. */
  recallSettings(asking?: Asking): Promise<SettingsVO> {
    this.checksCache = false
    return this.getUserSetting(asking)
  }

  private async fetch(asking?: Asking): Promise<SettingsVO> {
    const asked = mantle.reqProto<SettingsVO | null>({ proto: PROTO.ME_SETTINGS_GET_APP_STATE, ...asking })
    const changed: SettingsVO = {}
    this.changes.add(changed)
    const reply = await demand(thisUser(), asked, { failed: '请求设置数据失败' })
      .finally(() => this.changes.delete(changed))
      .catch(() => {
        console.error('NoticeManager-请求设置数据失败')
        return Promise.reject()
      })
    const settings = { ...reply.respData, ...changed }
    this._getSettingCount++
    GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_SETTING, settings)
    this.take(settings)
    return settings
  }

  /** Takes over what a parent has just changed. */
  updateSettingVo(param?: SettingsVO): void {
    if (!param) return
    for (const changed of this.changes) Object.assign(changed, param)
    this.take(param)
  }

  private take(param: SettingsVO): void {
    this.modifyNotice(param)
    Object.assign(this._settingsVo, param, { hasInit: this._getSettingCount > 0 })
  }

  /** Runs before the new settings are taken over, so that the old ones can be compared. */
  modifyNotice(param: SettingsVO): void {
    if (this._getSettingCount === 0) return
    if (this._getSettingCount === 1 && this.checksCache) logged(this.cacheClearNotice(param))
    const { hasInit, eyeProtect } = this._settingsVo
    // settings from before the first load have started no countdown
    if (param.eyeProtect === undefined || (hasInit && param.eyeProtect === eyeProtect)) return
    if (param.eyeProtect) this._noticeCountDown.startEyeProtectCountDown()
    else this._noticeCountDown.clearEyeProtectCountDown()
  }

  private onBackground(): void {
    if (this._settingsVo.hasInit && this._settingsVo.eyeProtect) this._noticeCountDown.clearEyeProtectCountDown()
  }

  private onForeground(): void {
    if (this._settingsVo.hasInit && this._settingsVo.eyeProtect) this._noticeCountDown.startEyeProtectCountDown()
  }

  /** Resolves when the download may begin. The shell judges by the very record that asks for the download. */
  async wifiNotice(param: object, isWanted = () => true): Promise<void> {
    const known = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_SETTING, 'wifiNotification')
    // a login goes on without the settings, so they may still be missing
    if (known === undefined && userId() !== null) await this.recallSettings().catch(() => {})
    if (this._settingsVo.wifiNotification !== true) return
    const need = await askPhone<{ value?: number }>('hello', Object.assign(param, { classify: 2 }))
    if (need?.value === Download.GO_AHEAD) return
    const network = await askPhone<{ value?: number }>('hello', { classify: 1 })
    // the child may have left before the phone answered
    if (network?.value === WIFI || !isWanted()) return
    // an alert that cannot be shown counts as a refusal: the parent hasn't agreed to pay for the data
    await ViewUtil.showAlertView({
      title: '非WIFI提示',
      desc: '当前网络为非WIFI状态，下载会消耗流量',
      btLeftLabel: '取消下载',
      btRightlabel: '继续下载',
    })
    await this.actWifiAlertView()
  }

  /** Resolves when the right button of the open alert is tapped. An alert that closes in any other way rejects. */
  actWifiAlertView(): Promise<void> {
    const alert = viewOf<Node>(PAGE_CONFIG.ALERT) as Node | undefined
    const box = alert?.getChildByName('box')
    return new Promise((resolve, reject) => {
      box?.getChildByName('btnRight')?.once('click', null, () => resolve())
      for (const name of ['btnLeft', 'btnClose']) box?.getChildByName(name)?.once('click', null, () => reject())
      if (alert) alert.once('undisplay', null, () => reject())
      else reject()
    })
  }

  /** At most one notice a day. Resolves when it has closed, or when there is none; a call while it is open waits, too. */
  async cacheClearNotice({ cacheNotification }: SettingsVO = this._settingsVo): Promise<void> {
    if (cacheNotification !== true) return
    this.cacheCheck ??= this.checkCache().finally(() => {
      this.cacheCheck = undefined
    })
    await this.cacheCheck
  }

  private async checkCache(): Promise<void> {
    if ((await readLocalData(LAST_NOTICE)) === today()) return
    const reply = await inTime(PATIENCE, Storage.instance.getMemory(PATH_CLEAR_CACHE)).catch(() => null)
    const total = Math.round((sum(reply?.value ?? []) / GIB) * 100) / 100
    if (total <= 1) return
    // clearing would take the lesson away; the next check tells of it
    if (isAtLesson()) return
    logged(mantle.saveJsonDataToHardDisk({ key: LAST_NOTICE, value: today() }))
    await new Promise<void>((resolve) => this.showCacheNotice(total, resolve))
  }

  showCacheNotice(totalCache: number, callback: () => void): void {
    opening(PAGE_CONFIG.ME_SETTING_CACHE_NOTICE, { callback, pathCache: PATH_CLEAR_CACHE, totalCache }).catch(callback)
  }
}
