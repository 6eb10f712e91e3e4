import { Handler, type PlatformObject, platformClasses } from '../engine/common'
import { debug } from './debug'
import { eventBus } from './eventBus'
import { handshake } from './handshake'
import type { NativeInfo, NativeMsg } from './messages'
import { getUrlParam, page } from './page'
import { SimuNativeHandler } from './SimuNativeHandler'

/** The bridge in a plain browser, and the base class of the bridges to the shells. */
export class DefaultNative {
  static mid = 0
  static ACT_SEND_DATA = 'quiboMsgOrra'
  static ACT_ON_DATA = 'quiboMsgNative'

  type = 'DefaultNative'
  /** Whether lasting data may stay in the page's own storage. */
  useLocalStorage = true
  nativeInfo: NativeInfo = {}

  private readonly callbacks = new Map<string, Handler>()
  private nativeMode?: 1 | 2
  private nativeObj?: PlatformObject
  private simulator?: SimuNativeHandler

  /** Starts the handshake: a subclass gives its fields their values in `init`, since its initialisers run later. */
  constructor(className?: string) {
    this.init(className)
  }

  /** Takes a message of the shell. While the app starts only answers are delivered, the rest waits. */
  onNativeCall(message: NativeMsg): boolean {
    const { action, msgid } = message
    debug('onNativeCall:', action, message)
    const isAnswer = this.callbacks.has(msgid) || action.endsWith('Result')
    if (!handshake.isStarting || isAnswer) return this.deliver(message)
    handshake.early.push(message)
    return false
  }

  /** True when a caller waited for the message as a reply. */
  deliver(message: NativeMsg): boolean {
    const { action, msgid, data } = message
    eventBus.event('native_msg', message)
    eventBus.event(`native_msg_${action}`, message)
    const handler = this.callbacks.get(msgid)
    if (!handler) return false
    debug(`Native action ${action} handled.`)
    this.callbacks.delete(msgid)
    handler.runWith([data])
    return true
  }

  /** The reply may come before this returns. */
  callNative(action: string, data?: object, handler?: Handler): string {
    const msgid = this.regCallback(action, handler)
    if (this.simulator) {
      this.simulator.handleH5Msg(action, data, msgid)
      return msgid
    }
    try {
      const message = { action, msgid, data: data ?? {} }
      debug(`${this.type} send to native: `, JSON.stringify(message))
      this.doCallNative(message)
    } catch (error) {
      debug(`${this.type} cannot send ${action}:`, error)
    }
    return msgid
  }

  protected init(className?: string): void {
    debug('Start init native.')
    const classes = platformClasses()
    if (classes && className) {
      this.nativeMode = page.nativeVersion === '2' ? 2 : 1
      this.nativeObj = this.nativeMode === 2 ? classes.getClass(className) : classes.newObject(className)
      debug(`Init native in ${this.nativeMode === 2 ? 'CLASS' : 'INSTANCE'} mode.`)
    } else if (page.useSimuNativeHandler) {
      this.simulator = new SimuNativeHandler(this)
    }
    this.initByNativeParam()
  }

  protected initByNativeParam(): void {
    const { config } = handshake
    if (this.nativeMode) config.nativeMode = this.nativeMode
    this.callNative('initH5', config, Handler.once(this, this.onNativeInited))
  }

  protected doCallNative(message: NativeMsg): void {
    if (this.nativeObj) this.nativeObj.call(DefaultNative.ACT_SEND_DATA, { ...message })
    else console.warn('NativeObj is missing.')
  }

  protected onNativeInited(data?: NativeInfo): void {
    debug('onNativeInited:', data)
    this.nativeInfo = { ...data, ...getUrlParam() }
    handshake.initedHandler?.runWith(this.nativeInfo)
  }

  private regCallback(action: string, handler?: Handler): string {
    if (!handler) return ''
    const msgid = `${action}_${++DefaultNative.mid}`
    this.callbacks.set(msgid, handler)
    return msgid
  }
}
