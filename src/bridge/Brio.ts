import { Handler, loader, type Method, type ResponseType } from '../engine/common'
import type { DefaultNative } from './DefaultNative'
import { debug } from './debug'
import { eventBus } from './eventBus'
import { type Headers, HttpRequest } from './HttpRequest'
import { handshake } from './handshake'
import { getLocalData, rmLocalData, setLocalData } from './localData'
import type { Config, NativeInfo } from './messages'
import { NativeAPI } from './NativeAPI'
import { pushTrans } from './perform'

export const BrioEvent = { VIEW_STATUS_CHANGED: 'view_status_changed' } as const

declare module './eventBus' {
  interface BusEvents {
    [BrioEvent.VIEW_STATUS_CHANGED]: ViewStatus
  }
}

interface ViewStatus {
  module: string
  subModule: string
  from: string
  to: string
}

const MANIFEST = 'version.json'
let manifest = new Map<string, string>()
let formatType = 1

/** The one door to the shell, the server and what is kept on the device. */
export class Brio {
  static readonly eventBus = eventBus
  static readonly setLocalData = setLocalData
  static readonly getLocalData = getLocalData
  static readonly rmLocalData = rmLocalData
  static readonly pushTrans = pushTrans

  /** What the handshake tells of the app. */
  static get config(): Config {
    return handshake.config
  }

  /** Absent before `init`. */
  static get nativeInstance(): DefaultNative | undefined {
    return handshake.instance
  }

  /** Complete once `init` has resolved. */
  static get nativeInfo(): NativeInfo {
    return handshake.instance?.nativeInfo ?? {}
  }

  /** 1 maps every address by the manifest. 0 leaves `loader.mapUrl` as it is: the app may have a hook of its own. */
  static get formatType(): number {
    return formatType
  }

  static set formatType(type: number) {
    formatType = type
    if (type === 1) loader.mapUrl = Brio.customFormat
  }

  static customFormat(url: string): string {
    return manifest.get(url) || url
  }

  /** Holds back what the phone tells by itself until `start` has ended, or has failed. Its answers to the app don't wait. */
  static async hearAfter(start: () => Promise<void>): Promise<void> {
    handshake.isStarting = true
    try {
      await start()
    } finally {
      await NativeAPI.hearEarly()
    }
  }

  /** Resolves when the shell has answered; without an answer it never does. */
  static async init(param: Partial<Config> = {}): Promise<void> {
    debug('Brio 初始化')
    eventBus.on(BrioEvent.VIEW_STATUS_CHANGED, Brio, Brio.onViewStatusChanged)
    const loaded = await loader.load(MANIFEST)
    await new Promise<void>((resolve) => {
      const informed = (info: NativeInfo) => {
        Brio.onNativeInited(info)
        resolve()
      }
      const start = () => NativeAPI.init(Object.assign(Brio.config, param), Handler.once(null, informed))
      if (loaded) Brio.onComplete(start, loader)
      else Brio.onError(start)
    })
  }

  static onComplete(start: () => void, from: typeof loader): void {
    debug('初始化版本管理成功')
    manifest = new Map(Object.entries(from.get<Record<string, string>>(MANIFEST) ?? {}))
    loader.mapUrl = Brio.customFormat
    start()
  }

  static onError(start: () => void): void {
    debug('初始化版本管理失败')
    start()
  }

  static onNativeInited(data: NativeInfo): void {
    debug('Brio.onNativeInited:', data)
  }

  /** `result` gets the reply's data, perhaps before this returns. */
  static callNative(action: string, data?: object, result?: Method): void {
    const { instance } = handshake
    if (instance) instance.callNative(action, data, result && Handler.once(null, result))
    else console.warn('NativeObj is missing.', action)
  }

  /** Calls `handler` with each message of an action: first `args`, then the whole message. */
  static onNativeMsg(action: string, handler: Method, args?: readonly unknown[]): void {
    eventBus.on(`native_msg_${action}`, null, handler, args)
  }

  static onceNativeMsg(action: string, handler: Method, args?: readonly unknown[]): void {
    eventBus.once(`native_msg_${action}`, null, handler, args)
  }

  static offNativeMsg(action: string, handler: Method, onceOnly = false): void {
    eventBus.off(`native_msg_${action}`, null, handler, onceOnly)
  }

  /** Asks the shell whether a page opens here ("H5") or as one of its own. */
  static requestOpenView(module: string, subModule: string, param: unknown, handler: Handler): void {
    handshake.instance?.callNative('requestOpenView', { module, subModule, param }, handler)
  }

  static set requestHeaders(headers: Headers) {
    HttpRequest.requestHeaders = headers
  }

  static set domain(domain: string) {
    HttpRequest.domain = domain
  }

  static requestData(
    url: string,
    data?: unknown,
    handler?: Handler,
    method?: string,
    responseType?: ResponseType,
    headers?: Headers,
  ): void {
    HttpRequest.send(url, data, handler, method, responseType, headers)
  }

  static requestDataByPath(path: string, data?: unknown, handler?: Handler, headers?: Headers, domain?: string): void {
    HttpRequest.sendByPath(domain, path, data, handler, headers)
  }

  static onViewStatusChanged({ module, subModule, from, to }: ViewStatus): void {
    debug(`View ${module}/${subModule} status changed, from ${from} changed to ${to}.`)
  }
}
