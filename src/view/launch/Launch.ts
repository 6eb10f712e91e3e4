import '../../components/VxSkeleton'
import { Brio, readLocalData } from '../../bridge'
import {
  ACTION_BACK,
  allowMusic,
  CUtils,
  closePage,
  closePages,
  type DownloadResult,
  E_TYPE_DATA,
  EVENT_NAME,
  EventTrackingManager,
  GlobalDataCenter,
  inTime,
  isOpen,
  isRefused,
  LOGIN_RESULT,
  type LoginRecord,
  logged,
  MyLogin,
  openPage,
  PAGE_CONFIG,
  type PageEntry,
  type PageParams,
  PROTO,
  Quibo,
  RES_CACHE_KEY,
  send,
  stretch,
  ViewUtil,
} from '../../core'
import { clock, type Touch } from '../../engine'
import { E_UI_TYPE, type IUIPage, mantle, type ParamRespOpenUI, type ParamRespProto } from '../../framework'
import { offerAgain } from '../common/offerAgain'
import { AppUpdater, type AppVersion, type ModuleRecord, type ModuleResource, type UpdateInfo } from './AppUpdater'
import { LaunchUI } from './layouts/LaunchUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    /** `isBack`: the phone played its opening, and updates were looked for, when the app started. */
    LAUNCH: { isBack?: boolean }
  }
}

/** Points that the full bars are wide. */
const MODULE_BAR = 601
const APP_BAR = 723

/** The mock progress grows by STEP per cent every TICK milliseconds. */
const TICK = 10
const STEP = 0.6

/** How long the page waits for the check for updates when the phone's opening was over early. */
const CHECK_MS = 5000

/** After a restart with new files: when the pages may play their music, unless the phone says so before. */
const OPENING_MS = 5000

const LAUNCH_INFO = 'orra_launch_info'

interface LaunchInfo {
  type: 'module'
  /** Modules were installed just before this start. */
  isReload: boolean
}

type Download =
  { type: 'apk'; url: string; fileName: string } | { type: 'module'; resources: readonly ModuleResource[] }

const failures: Partial<Record<ACTION_BACK, string>> = {
  [ACTION_BACK.ERROR_DOWNLOAD]: '更新失败：资源下载失败',
  [ACTION_BACK.ERROR_MD5]: '更新失败：资源校验失败',
  [ACTION_BACK.ERROR_UPZIP]: '更新失败：资源解压失败',
}

/** The first page: brings app and files up to date on phones, then lets the child in. */
export class Launch extends LaunchUI implements IUIPage {
  private readonly isNative = CUtils.getIsAndroid() || CUtils.getIsIos()
  isCheckUpdated = false
  isLaunchAnimationEnd = false
  hasAppUpdate = false
  haseModuleUpdate = false
  isLoginStarted = false
  private downloadParams?: Download
  private _downLoadTime = 1
  private appUpdater?: AppUpdater
  private progress = 0
  private progressBegan = 0
  private dragFrom = 0
  /** The phone has begun to download the app. On an iPhone "update now" leads to a shop for apps instead. */
  private isDownloading = false
  private hasPackage = false
  private isBack?: boolean

  setPageData(resp: ParamRespOpenUI, { isBack }: PageParams['LAUNCH']): void {
    this.isBack = isBack
    this._ske_bg.scale(0.9 * stretch.x, 0.9 * stretch.y)
    this.bindEvent()
    if (this.isNative && !isBack) {
      logged(this.startOnPhone(resp))
      return
    }
    resp.pagePrepared()
    this.enterSoon()
  }

  override onPageClose(): void {
    this.appUpdater?.destroy()
  }

  bindEvent(): void {
    this._btn_update.on('click', this, this.startAppUpdate)
    this._btn_un_update.on('click', this, this.endOpening)
  }

  private async startOnPhone(resp: ParamRespOpenUI): Promise<void> {
    const info = await readLocalData<LaunchInfo>(LAUNCH_INFO)
    if (this.destroyed) return
    this.saveLaunchInfo(false)
    if (info?.type === 'module' && info.isReload) {
      // not every phone plays its opening once more, or tells of its end; this page has closed by then
      clock.once(OPENING_MS, Launch, allowMusic)
      await this.startLogin()
      resp.pagePrepared()
      return
    }
    this.appUpdater = new AppUpdater()
    const checked = this.appUpdater
      .checkUpdate(['main'])
      .then((result) => !this.destroyed && this.onCheckUpdateEnd(result))
      .catch(console.warn)
    resp.pagePrepared()
    if (Quibo.isOpeningOver) inTime(CHECK_MS, checked).then(() => !this.destroyed && this.onLaunchAnimationEnd())
    else Brio.eventBus.on('native_msg_launch', this, this.onLaunchAnimationEnd)
  }

  private saveLaunchInfo(isReload: boolean): void {
    const info: LaunchInfo = { type: 'module', isReload }
    logged(Brio.setLocalData(LAUNCH_INFO, info))
  }

  // ---- updates

  onCheckUpdateEnd(result: UpdateInfo): void {
    EventTrackingManager.getVersionSuccess()
    EventTrackingManager.compareVersion()
    if (this.isLaunchAnimationEnd) return
    this.isCheckUpdated = true
    if (result.appUpdateInfo) this.showAppUpdate(result.appUpdateInfo)
    else if (result.moduleUpdaterList.length) this.showModuleUpdate(result)
  }

  /** Only what the check for updates has found by now counts. */
  onLaunchAnimationEnd(): void {
    if (this.isLaunchAnimationEnd) return
    this.isLaunchAnimationEnd = true
    if (this.isCheckUpdated && this.hasAppUpdate) return
    if (this.isCheckUpdated && this.haseModuleUpdate) this.startModuleUpdate()
    else this.enterSoon()
  }

  showAppUpdate({ downloadUrl, updateInfo, forceUpdate }: AppVersion): void {
    this.hasAppUpdate = true
    this._box_app_update.visible = true
    this._box_module_update.visible = false
    const fileName = downloadUrl.slice(downloadUrl.lastIndexOf('/') + 1)
    this.downloadParams = { type: 'apk', url: downloadUrl, fileName }
    clock.callLater(this, () => {
      this._lab_desc.text = updateInfo?.replaceAll('；', '\n')
    })
    this._box_desc.on('press', this, this.startScroll)
    this._box_desc.on('release', this, this.endScroll)
    this._box_desc.on('leave', this, this.endScroll)
    Brio.eventBus.on(EVENT_NAME.FRONT_GROUND, this, () => this.isDownloading || this.showDownload(false))
    if (!forceUpdate) return
    this._btn_un_update.visible = false
    this._btn_update.centerX = 0
  }

  private startScroll({ stageY }: Touch): void {
    this.dragFrom = stageY + this._lab_desc.scrollY
    this._box_desc.on('move', this, this.scroll)
  }
  private scroll({ stageY }: Touch): void {
    this._lab_desc.scrollY = this.dragFrom - stageY
  }
  private endScroll(): void {
    this._box_desc.off('move', this, this.scroll)
  }

  showModuleUpdate({ moduleUpdaterList }: UpdateInfo): void {
    this.haseModuleUpdate = true
    this._box_module_update.visible = true
    this.readyModuleUpdate(moduleUpdaterList)
    this.playStart()
  }

  readyModuleUpdate(resources: readonly ModuleResource[]): void {
    this.downloadParams = { type: 'module', resources }
  }

  startAppUpdate(): void {
    if (this.hasPackage) {
      this.install()
      return
    }
    this.showDownload(true)
    this.startModuleUpdate()
  }

  /** The progress takes the place of the buttons. */
  private showDownload(visible: boolean): void {
    this.showButtons(!visible)
    this._img_app_update_tips.visible = !visible
    this._progress_app_update.visible = visible
  }

  private showButtons(visible: boolean): void {
    this._btn_update.visible = visible
    this._btn_un_update.visible = visible && !this.appUpdater!.updateInfo.appUpdateInfo!.forceUpdate
  }

  startModuleUpdate(): void {
    EventTrackingManager.updateVersionStart()
    this.appUpdater!.download(this.downloadParams!, this, this.onDownloadEvent)
  }

  onDownloadEvent({ data }: { data: DownloadResult }): void {
    const { action, type, progress = 0 } = data
    const failure = failures[action]
    if (failure) this.onFailure(action, failure)
    else if (type === 'apk') {
      if (!this.isDownloading) this.showDownload(true)
      this.isDownloading = true
      if (action === ACTION_BACK.PROGRESS) this.showAppProgress(progress)
      if (action !== ACTION_BACK.COMPLETE) return
      EventTrackingManager.updateVersionFinished()
      this.install()
    } else if (type === 'module') {
      if (action === ACTION_BACK.PROGRESS && this.isLaunchAnimationEnd) this.showProgress(progress)
      if (action !== ACTION_BACK.COMPLETE) return
      EventTrackingManager.updateVersionFinished()
      if (this.isLaunchAnimationEnd) logged(this.onModulesInstalled())
    }
  }

  /** The phone asks the parent once more, who may decline and then choose again. */
  private install(): void {
    this.hasPackage = true
    this.showButtons(true)
    Brio.callNative('install')
  }

  private onFailure(action: ACTION_BACK, content: string): void {
    ViewUtil.tips({ content })
    this._btn_update.visible = true
    if (action === ACTION_BACK.ERROR_DOWNLOAD && this._downLoadTime === 1) {
      this._downLoadTime = 2
      this.startModuleUpdate()
    } else this.endOpening()
  }

  private async onModulesInstalled(): Promise<void> {
    const known = await readLocalData<ModuleRecord>(RES_CACHE_KEY)
    const installed = this.appUpdater!.updateInfo.moduleUpdaterList.map((resource) => [resource.name, resource])
    await Brio.setLocalData(RES_CACHE_KEY, { ...known, ...Object.fromEntries(installed) })
    if (this.destroyed) return
    ViewUtil.toast({ content: '温馨提醒：更新完成，即将重启！' })
    clock.once(2000, this, this.reload)
  }

  reload(): void {
    this.saveLaunchInfo(true)
    Brio.callNative('reload')
  }

  // ---- progress

  private playStart(): void {
    this._ske_bg.play('bg')
    this._ske_earth.play('idle1')
    this._ske_earth.addStopEvent(this, () => this.progress < 100 && this._ske_earth.play('idle2', true))
  }

  private showProgress(percent: number): void {
    const x = Math.min((MODULE_BAR * percent) / 100, MODULE_BAR)
    this.module_progress_bar.width = x
    this.module_progress_adron.x = x
  }

  private showAppProgress(percent: number): void {
    const x = Math.min((APP_BAR * percent) / 100, APP_BAR)
    this.progress_bar.width = x
    this.progress_adorn.x = x
  }

  private enterSoon(): void {
    this.mockProgress().then(() => this.endOpening())
  }

  private endOpening(): void {
    allowMusic()
    this.startLogin()
  }

  /** Nothing is loaded here: the bar gives the opening pictures their time. */
  mockProgress(): Promise<1> {
    this.progress = 0
    this.progressBegan = clock.now
    this.playStart()
    return new Promise((resolve) => {
      clock.frameLoop(1, this, this.countProgress, [() => resolve(1)])
    })
  }

  private countProgress(done: () => void): void {
    const ticks = Math.floor((clock.now - this.progressBegan) / TICK)
    // the tick after the full one ends it
    const full = this.progress >= 100
    this.progress = ticks * STEP
    this.showProgress(this.progress)
    if (!full) return
    clock.clear(this, this.countProgress)
    this._ske_earth.play('idle3')
    this._ske_earth.addStopEvent(this, done)
  }

  // ---- login

  /** Runs once. Resolves when a saved login was accepted; else the next page tells the phone that it is prepared. */
  startLogin(): Promise<1> {
    return new Promise((resolve) => {
      if (this.isLoginStarted) return
      this.isLoginStarted = true
      clock.clear(this, this.countProgress)
      logged(this.loginWithToken(() => resolve(1)))
    })
  }

  private async loginWithToken(accepted: () => void): Promise<void> {
    const token = (await readLocalData<Partial<LoginRecord>>(LOGIN_RESULT))?.loginToken
    if (!token) return this.loginAsTourist()
    let reply: ParamRespProto<Partial<LoginRecord> | null>
    const ask = () => send<Partial<LoginRecord> | null>(PROTO.LOGIN_WITH_TOKEN, { token })
    try {
      // a phone that has just woken up may lose the first answer
      reply = await ask().catch((error) => (isRefused(error) ? Promise.reject(error) : ask()))
    } catch (error) {
      // only the pages were closed, and the app still has its login
      if (this.isBack && this.login.loginToken && !isRefused(error)) return this.enterMain()
      return this.loginAsTourist(isRefused(error))
    }
    if (this.destroyed) return
    EventTrackingManager.tokenLoginSuccess(reply.respData ?? undefined)
    if (!reply.respData) return this.loginAsTourist(false)
    accepted()
    try {
      await MyLogin.handleLoginData(reply.protoData, true)
    } catch {
      return this.goToLogin()
    }
    await this.enterMain()
  }

  private get login(): Partial<LoginRecord> {
    return GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA) ?? {}
  }

  private enterMain(): Promise<void> {
    const { isCompleteUser, isVisitor } = this.login
    if (isCompleteUser === false && isVisitor === false) return this.giveWay(PAGE_CONFIG.REGISTER_HOME)
    return this.enter(PAGE_CONFIG.COURSE_LIST)
  }

  /** Without `keep` the saved login stays: a family whose login could not be checked is logged in again at the next start. */
  async loginAsTourist(keep = true): Promise<void> {
    try {
      const { protoData, respData } = await MyLogin.requestTourist()
      // the phone has closed all pages, and the next first page logs in by itself
      if (this.destroyed) return
      await MyLogin.handleLoginData(protoData, true, { keep })
      EventTrackingManager.recordVisitorLoginSuccess(respData)
    } catch {
      return this.goToLogin()
    }
    await this.enter(PAGE_CONFIG.HOME_PAGE)
  }

  async goToLogin(): Promise<void> {
    if (!isOpen(PAGE_CONFIG.CROSS)) logged(mantle.openUnguarded(PAGE_CONFIG.CROSS))
    await this.giveWay(PAGE_CONFIG.LOGIN)
  }

  private enter(page: PageEntry): Promise<void> {
    return this.giveWay(page, () => closePages({ type: E_UI_TYPE.LAYER_1 }))
  }

  private async giveWay(page: PageEntry, close: () => unknown = () => closePage(this)): Promise<void> {
    if (this.destroyed) return
    if (await openPage(page)) close()
    else offerAgain(this, () => this.giveWay(page, close))
  }
}
