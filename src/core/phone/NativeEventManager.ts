/*
 * Listens for native_msg events on Brio's bus and routes each one by its action. Notices go on by
 * type to the permission, network or status handler; requests for widgets are looked up by name in
 * a table of ViewUtil functions. Unknown actions, types and names are dropped without a word,
 * while a message without data is logged as an error. Nothing is heard before init, and release
 * ends the listening but keeps the handlers, so init may follow it again.
 */
import { Brio, mask } from '../../bridge'
import { E_UI_TYPE, mantle } from '../../framework'
import { isOpen } from '../pages/isOpen'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { ViewUtil } from '../pages/ViewUtil'
import { logged, pause } from '../promises'
import { AuthorityHandler, type MyHandler, NetHandler, StatusHandler } from './noticeHandlers'

export const NATIVE_EVENT_TYPE = {
  TYPE_NOTICE: 'noticeQuiboOrra',
  TYPE_OPEN_H5_VIEW: 'openH5View',
} as const

export enum NOTICE_TYPE {
  /** Permissions. */
  TYPE_AUTHORITY = 1,
  TYPE_NET = 2,
  /** The app goes to the back or comes to the front. */
  TYPE_STATUS = 3,
}

interface NativeMsg {
  action: string
  msgid?: string
  data?: unknown
}

/** Handles the messages of one action. */
export abstract class BaseNativeEventHandler {
  abstract type(): string
  abstract setData(value: unknown): void
  release(): void {}
  instance(): this {
    return this
  }
}

export class NoticeEventHandler extends BaseNativeEventHandler {
  private readonly handlers: Readonly<Record<number, MyHandler>> = {
    [NOTICE_TYPE.TYPE_AUTHORITY]: new AuthorityHandler(),
    [NOTICE_TYPE.TYPE_NET]: new NetHandler(),
    [NOTICE_TYPE.TYPE_STATUS]: new StatusHandler(),
  }

  type(): string {
    return NATIVE_EVENT_TYPE.TYPE_NOTICE
  }

  setData(value?: { type: NOTICE_TYPE; param?: { code: number } }): void {
    // A notice without param, or of a type that has no handler, is ignored.
    if (value?.param) this.handlers[value.type]?.setData(value.param)
  }

  override release(): void {
    for (const handler of Object.values(this.handlers)) handler.release()
  }
}

/**
 * The keys are the names that the shell may ask for. The parameter type never lets functions with
 * different parameters share one table, so nothing checks that a param fits its function.
 */
const openers: Readonly<Record<string, (param: never) => unknown>> = {
  tips: ViewUtil.tips,
  toast: ViewUtil.toast,
  showParentAuthView: ViewUtil.showParentAuthView,
  showLoading: ViewUtil.showLoading,
  hideLoading: ViewUtil.hideLoading,
  showAlertView: ViewUtil.showAlertView,
  showMe: ViewUtil.showMe,
  downLoad: ViewUtil.downLoad,
  openNativeView: ViewUtil.openNativeView,
  showShareView: ViewUtil.showShareView,
  openSpiritBaby: ViewUtil.openSpiritBaby,
  showUnlockAlertView: ViewUtil.showUnlockAlertView,
  goToSpiritBabyTask: ViewUtil.goToSpiritBabyTask,
}

/**
 * These wait until mustWait is false; the other openers, such as tips and toast, run at once.
 */
const wholePages = ['showMe', 'openSpiritBaby', 'goToSpiritBabyTask']

const { LAYER_1, TIPS } = E_UI_TYPE
/** Games and popups would hide a whole page, the main page after a login would cover it, and a race would go on below it. */
const mustWait = (): boolean =>
  mantle.isAnyOpen(LAYER_1, LAYER_1) || mantle.isAnyOpen(TIPS, TIPS) || isOpen(PAGE_CONFIG.PARKOUR_GAME)

/** Lets the shell open a common widget by name. */
export class OpenH5ViewEventHandler extends BaseNativeEventHandler {
  type(): string {
    return NATIVE_EVENT_TYPE.TYPE_OPEN_H5_VIEW
  }

  setData(value?: { page: string; param?: unknown }): void {
    // The own-property check keeps inherited names such as constructor from being called. Nobody
    // awaits the result, so logged reports a failure.
    if (value && Object.hasOwn(openers, value.page)) logged(this.open(value.page, value.param ?? {}))
  }

  private async open(page: string, param: unknown): Promise<void> {
    // Remembered before the wait: if mantle's era has changed after a pause, the request belongs
    // to an earlier one and is dropped.
    const era = mantle.era()
    // There is no time limit; the condition is checked again every 100 ms. For other pages the
    // loop is skipped and the opener runs within the shell's call.
    while (wholePages.includes(page) && mustWait()) {
      await pause(100)
      if (mantle.era() !== era) return
    }
    openers[page]!(param as never)
  }
}

export class HandlerFactory {
  /**
   * Keyed by what each handler's type() returns, so a new handler only has to be added to this
   * array.
   */
  private readonly handlers = new Map(
    [new NoticeEventHandler(), new OpenH5ViewEventHandler()].map((handler) => [handler.type(), handler] as const),
  )

  getHandler(type: string): BaseNativeEventHandler | undefined {
    return this.handlers.get(type)
  }

  release(): void {
    for (const handler of this.handlers.values()) handler.release()
  }
}

/** Hears everything that the shell says and acts on notices and requests for widgets. */
export class NativeEventManager {
  static readonly instance = new NativeEventManager()
  private readonly factory = new HandlerFactory()

  async init(): Promise<void> {
    Brio.eventBus.on('native_msg', this, this.onEvent)
  }

  onEvent(msg?: NativeMsg): void {
    if (!msg?.data) {
      console.error(`应用端传给orra的数据有错误：${JSON.stringify(mask(msg))}`)
      return
    }
    this.factory.getHandler(msg.action)?.setData(msg.data)
  }

  async release(): Promise<void> {
    console.debug('NativeEventManager release')
    // Must name the same event, caller and function as init did, or the listener would stay.
    Brio.eventBus.off('native_msg', this, this.onEvent)
    this.factory.release()
  }
}
