import { clock, ease, loader, type Node, stage, tween } from '../engine'
import { E_RESOLUTION_TYPE, E_UI_TYPE, mantle } from '../framework'
import { tips } from './pages/tips'
import { readTime } from './server/serverTime'

const two = (value: number) => String(value).padStart(2, '0')

/** Typed text comes with a wide blank on some keyboards. */
const clean = (text: string) => text.replace('\u2006', '')

const widthOf = (unit: number) => (unit <= 0xff ? 1 : 2)

/** A page of the shell: it has no model. */
const shellPage = (page: string) => mantle.openUI({ proto: '', model: '', page, type: E_UI_TYPE.STATIC_TOP })

const homeTip = (page: string) => ({ proto: '', model: 'homepage', page, type: E_UI_TYPE.TIPS })

const ignore = () => {}

/** Small helpers that features all over the app call. */
export class CUtils {
  /** The shell's loading animation was asked for and not yet dismissed. */
  static mLoadingStatus = false
  /** The device is no tablet. Nothing sets it today. */
  static mIsNoIpad?: boolean
  static mIsIos?: boolean
  static mIsPC?: boolean
  static mIsAndroid?: boolean
  static mIsPhone?: boolean
  static mIsPhoneX?: boolean
  static mIsIPhone?: boolean
  static readonly phoneType = ['AphoneXStudent', 'AphoneStudent', 'IphoneStudent', 'IphoneXAllStudent']
  static readonly EASETYPE = ease.backOut
  /** Points a millisecond. */
  static readonly ETWEENSPEED = 2

  static debug(message: string): void {
    mantle.getLogger().debug(message)
  }
  static log(message: string): void {
    mantle.getLogger().info(message)
  }
  static warn(message: string): void {
    mantle.getLogger().warn(message)
  }
  static error(message: string): void {
    mantle.getLogger().error(message)
  }

  static onLoadSprite(url: string, callback?: () => void): void {
    loader.load(url).then(callback, (error) => CUtils.warn(String(error)))
  }

  // ---- device

  static getIsIos(): boolean {
    CUtils.mIsIos ??= CUtils.platformIs('iOS')
    return CUtils.mIsIos
  }
  static getIsAndroid(): boolean {
    CUtils.mIsAndroid ??= CUtils.platformIs('Android')
    return CUtils.mIsAndroid
  }
  static getIsPc(): boolean {
    CUtils.mIsPC ??= CUtils.platformIs('win', 'H5', 'mac')
    return CUtils.mIsPC
  }
  static getIsPhone(): boolean {
    CUtils.mIsPhone ??= CUtils.deviceIs(...CUtils.phoneType)
    return CUtils.mIsPhone
  }
  static getIsPhoneX(): boolean {
    CUtils.mIsPhoneX ??= CUtils.deviceIs('IphoneXAllStudent', 'AphoneXStudent')
    return CUtils.mIsPhoneX
  }
  static getIsIPhone(): boolean {
    CUtils.mIsIPhone ??= CUtils.deviceIs('IphoneStudent', 'IphoneXAllStudent')
    return CUtils.mIsIPhone
  }

  private static platformIs(...names: string[]): boolean {
    return names.includes(mantle.getStartupInfoSyn().platform ?? '')
  }
  private static deviceIs(...names: string[]): boolean {
    return names.includes(mantle.getStartupInfoSyn().device_type ?? '')
  }

  static getUIType(): E_RESOLUTION_TYPE {
    if (!CUtils.mIsNoIpad) return E_RESOLUTION_TYPE.RATIO_PAD
    return CUtils.getIsPc() ? E_RESOLUTION_TYPE.RATIO_OTHER : E_RESOLUTION_TYPE.RATIO_SMALL
  }
  static updateIsOther(flag: boolean): void {
    CUtils.mIsNoIpad = flag
  }
  static getIsSmall(): boolean {
    return CUtils.getUIType() === E_RESOLUTION_TYPE.RATIO_SMALL
  }
  static getIsOther(): boolean {
    return !!CUtils.mIsNoIpad
  }
  static getNewSpinePath(path: string): string {
    if (!CUtils.mIsNoIpad || !path.includes('_ipad')) return path
    const [before, after] = path.split('_ipad')
    return before! + after
  }

  // ---- texts and typed input

  /** The longest beginning that is no wider than `len`; Chinese characters count double. */
  static cutStr(str: string, len: number): string {
    let width = 0
    for (let i = 0; i < str.length; i++) {
      width += widthOf(str.charCodeAt(i))
      if (width > len) return str.slice(0, i)
    }
    return str
  }
  static getBLen(str: unknown): number {
    const text = String(str ?? '')
    let width = 0
    for (let i = 0; i < text.length; i++) width += widthOf(text.charCodeAt(i))
    return width
  }

  /** The number if it is valid, else an empty text. */
  static updataPhoneNumber(str: string, isChina?: boolean): string {
    const text = clean(str)
    const fits = isChina ? /^1\d{10}$/.test(text) : text.length <= 15
    return fits ? text : ''
  }
  /** The password if it is valid, else an empty text. */
  static updataPassword(str: string): string {
    const text = clean(str)
    return text.length >= 6 && text.length <= 16 && /[A-Za-z0-9]{6,16}/.test(text) ? text : ''
  }
  /** The code if it is valid, else an empty text. */
  static updataSMSCode(str: string): string {
    const text = clean(str)
    return /^\d{4}$/.test(text) ? text : ''
  }
  static isPoneAvailable(poneInput: string): boolean {
    return /^1[3-9]\d{9}$/.test(poneInput)
  }

  // ---- dates and numbers

  static getFormtTimeStr(
    date: Date,
    year: boolean,
    month: boolean,
    day: boolean,
    hour = false,
    minite = false,
  ): string {
    return [
      year && `${date.getFullYear()}-`,
      month && `${two(date.getMonth() + 1)}-`,
      day && two(date.getDate()),
      hour && ` ${two(date.getHours())}:`,
      minite && two(date.getMinutes()),
    ]
      .filter(Boolean)
      .join('')
  }
  static formatDate(date: Date): string {
    return `${CUtils.getFormtTimeStr(date, true, true, true, true, true)}:${two(date.getSeconds())}`
  }
  /** 0 on the same day, 1 when `a` is earlier, 2 when it is later. */
  static isToday(a: string | number, b: string | number): 0 | 1 | 2 {
    const [first, second] = [a, b].map((value) => new Date(readTime(value)).setHours(0, 0, 0, 0))
    if (first === second) return 0
    return first! < second! ? 1 : 2
  }
  static isLeapYear(year: number): boolean {
    return year % 4 === 0 && (year % 100 !== 0 || year % 400 === 0)
  }
  static getMonthDays(year: number, month: number): number {
    if (month === 2) return CUtils.isLeapYear(year) ? 29 : 28
    return [0, 31, 0, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31][month] ?? 0
  }
  /** From `b` to `a`, both included. */
  static getRandom(a: number, b: number): number {
    return Math.floor(Math.random() * (a - b + 1)) + b
  }
  /** Draws a number that isn't in `list`. There must be one. */
  static getRandomNoRepetition(a: number, b: number, list?: readonly number[]): number {
    if (!list?.length) return CUtils.getRandom(a, b)
    let draws = 0
    let value: number
    do {
      value = CUtils.getRandom(a, b)
      draws++
    } while (list.includes(value))
    clock.clearAll(CUtils)
    CUtils.debug(`计算${draws}次`)
    return value
  }
  /** An equal version counts as new; one that only adds or drops parts does not. */
  static isNewVersion(newVersion: string, oldVersion: string): boolean {
    if (newVersion === oldVersion) return true
    const old = oldVersion.split('.').map((part) => Number.parseInt(part, 10))
    for (const [i, part] of newVersion.split('.').entries()) {
      const now = Number.parseInt(part, 10)
      if (now > old[i]!) return true
      if (now < old[i]!) return false
    }
    return false
  }

  // ---- objects, addresses, motion

  static cloneObject<T>(value: T): T {
    return !value || typeof value === 'string' ? value : JSON.parse(JSON.stringify(value))
  }
  /** The picture server shrinks to `scale` per cent. */
  static getImageResizerUrl(url: string, scale = 40, isFillet = true): string {
    const corners = isFillet ? '/rounded-corners,r_30' : ''
    return `${url}?x-oss-process=image/resize,p_${scale}${corners}&imageMogr2/thumbnail/!${scale}p`
  }
  /** Lets a window fall in from above the stage; `handlerfunName` of `caller` runs when it has arrived. */
  static tweenWnd(tweenTarget: Node, targetY: number, caller?: object, handlerfunName?: string): void {
    tweenTarget.y = -stage.height
    clock.once(33, CUtils, CUtils.timeSuccess, [tweenTarget, targetY, caller, handlerfunName])
  }
  static timeSuccess(tweenTarget: Node, targetY: number, caller?: object, handlerfunName?: string): void {
    tweenTarget.visible = true
    const ms = Math.floor(Math.abs(targetY - tweenTarget.y) / CUtils.ETWEENSPEED)
    tween.to(tweenTarget, { y: targetY }, ms, CUtils.EASETYPE, () => {
      const method = handlerfunName && (caller as Record<string, unknown> | undefined)?.[handlerfunName]
      if (typeof method === 'function') method.call(caller)
    })
  }

  // ---- pages

  static async tips(str: string, _isSuccess?: boolean, _callback?: () => void, showTime = 2000): Promise<void> {
    CUtils.onHideLoading()
    await tips({ content: str, showTime }).catch(() => {})
  }

  static onShowLoading(): void {
    if (CUtils.mLoadingStatus) return
    CUtils.mLoadingStatus = true
    CUtils.onOpenLoading()
  }
  static onOpenLoading(): void {
    CUtils.log('显示loading动画1')
    // refused also when the shell shows the page itself
    shellPage('show_loading_animation').catch(() => CUtils.onHideLoading())
  }
  static onHideLoading(): void {
    if (!CUtils.mLoadingStatus) return
    CUtils.mLoadingStatus = false
    CUtils.log('隐藏loading动画')
    shellPage('dismiss_loading_animation').catch(ignore)
  }

  static openReloading(state: unknown, text: string): void {
    const atlas = ['pages/main_ui/assets.atlas', 'pages/homepage/homepage.atlas']
    mantle
      .openUI({ ...homeTip('no_content_tip'), atlas, params: { state, text } })
      .catch((error) => console.warn(`报错:${error?.stack}`))
  }
  static openUpdateTips(params?: object): void {
    const atlas = ['pages/main_ui/assets.atlas']
    mantle.openUI({ ...homeTip('update_tips'), atlas, resolution: E_RESOLUTION_TYPE.RATIO_PAD, params }).catch(ignore)
  }
}
