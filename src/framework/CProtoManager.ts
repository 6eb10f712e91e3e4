/*
 * Sends requests through `Brio` with the login headers and turns each envelope into a result or an
 * exception. `reqData` goes straight to the server, or by way of the cache once `activeCache` has
 * been called. Both ways meet in `settle`, which judges the code and sends messages about
 * failures, though some codes on the cached way throw earlier. Setting or clearing the cookie
 * empties the cache. `serialize` and `deserialze` need an active cache, and keep the headers apart
 * from the cache's text.
 */
import { Brio, mask } from '../bridge'
import { CProtoCacheManager } from './CProtoCacheManager'
import { CSDKError } from './CSDKError'
import type { IDispose } from './disposables'
import { message } from './message'
import { type BrioParamRespData, E_RESP_CODE, type ParamReqProto, type ParamRespProto } from './proto'
import { getEngine, getLogger, sendMessageSyn } from './slots'
import { loadJsonDataFromRam, saveJsonDataToRam } from './storedData'

/** Headers that go with every request and tell which family is logged in. */
export interface ParamCookie {
  uid?: string
  time?: string
  token?: string
  USER_AGENT?: string
  WEBSOCKET?: number
  VERSION_NUMBER?: string
}

const HEADERS_KEY = 'proto_headers'
const NOBODY: ParamCookie = {
  uid: '',
  time: '',
  token: '',
  USER_AGENT: 'USER_AGENT',
  WEBSOCKET: 0,
  VERSION_NUMBER: '2.0.0',
}
/**
 * Code given to a reply that is no object, so that later steps can read a code from it.
 */
const NO_ENVELOPE = 404
/** Told when the network has failed, in place of the transport's own words. */
export const NETWORK_TEXT = '你的网络可能有问题, 请检查网络是否正确连接'

/** With these codes a phone tells that there is no network. */
export const isLost = (code: number): boolean => code === E_RESP_CODE.NO_NETWORK || code === E_RESP_CODE.NO_NETWORK_2

/** Asks the server and reads its envelope. */
export class CProtoManager implements IDispose {
  private mIsDisposed = false
  private mHeaders?: Record<string, unknown>
  private mCache?: CProtoCacheManager

  async reqData<Data = unknown>(req: ParamReqProto): Promise<ParamRespProto<Data>> {
    const { loading } = req
    if (loading) getEngine().showLoading()
    try {
      if (this.mIsDisposed) throw new CSDKError('CProtoManager 已经释放, 请求数据失败')
      const result = await (this.mCache ? this.askThroughCache(req, this.mCache) : this.ask(req))
      return result as ParamRespProto<Data>
    } finally {
      // Runs after a failure, too, so that each `showLoading` gets its `hideLoading`.
      if (loading) getEngine().hideLoading()
    }
  }

  dispose(): void {
    if (this.mIsDisposed) return
    this.mIsDisposed = true
    this.clearCookieSyn()
  }

  setCookieSyn(param: ParamCookie = NOBODY): void {
    // Cache keys hold the name and data of a request but not its headers, so answers kept for the
    // former login would be served to the next one.
    this.clearCookieSyn()
    const { device_type, authorization } = Brio.nativeInfo
    this.mHeaders = {
      qexa_ol_home_uid: param.uid,
      qexa_ol_home_time: param.time,
      qexa_ol_home_token: param.token,
      USER_AGENT: param.USER_AGENT,
      WEBSOCKET: param.WEBSOCKET,
      VERSION_NUMBER: param.VERSION_NUMBER,
      device_type,
      authorization,
    }
  }
  getCookieSyn(): Record<string, unknown> | undefined {
    const headers = this.mHeaders
    if (!headers) return undefined
    const { qexa_ol_home_uid: uid, qexa_ol_home_time: time, qexa_ol_home_token: token } = headers
    // Gives the login under short names as well as under the header names.
    return { uid, time, token, ...headers }
  }
  clearCookieSyn(): void {
    this.mHeaders = undefined
    this.clearCache()
  }

  /** Starts an empty cache. */
  activeCache(timeOut?: number): void {
    this.clearCache()
    this.mCache = new CProtoCacheManager()
    // Left out or 0, it leaves the cache's own ten minutes.
    if (timeOut) this.mCache.setTimeOutDistance(timeOut)
  }
  clearCache(): void {
    this.mCache?.clearProto()
  }

  async serialize(): Promise<string> {
    if (this.mHeaders) {
      // Not waited for: a failed save is only logged, and the cache's text is returned regardless.
      saveJsonDataToRam({ key: HEADERS_KEY, value: JSON.stringify(this.mHeaders) }).then(
        () => getLogger().info('保存proto_headers成功'),
        (error) => getLogger().warn('{0}', error),
      )
    }
    return this.cache().serialize()
  }
  async deserialze(text: string): Promise<true> {
    const cache = this.cache()
    try {
      const [, { value }] = await Promise.all([
        cache.deserialze(text),
        loadJsonDataFromRam<string | { [HEADERS_KEY]: string }>({ key: HEADERS_KEY }),
      ])
      // The store may give the text itself or an object that holds it under `HEADERS_KEY`.
      const headers = typeof value === 'object' ? value[HEADERS_KEY] : value!
      this.mHeaders = JSON.parse(headers)
      getLogger().info(`cookie还原成功: ${mask(headers)}`)
      return true
    } catch (error) {
      getLogger().warn('cookie还原失败')
      throw error
    }
  }

  private cache(): CProtoCacheManager {
    if (this.mCache) return this.mCache
    throw new Error('CProtoManager没有开启cache')
  }

  private async ask(req: ParamReqProto): Promise<ParamRespProto> {
    return settle(req, resultOf(req, await this.send(req)), false)
  }

  private async askThroughCache(req: ParamReqProto, cache: CProtoCacheManager): Promise<ParamRespProto> {
    // A forced request skips the lookup, but its answer is still offered to the cache.
    const known = req.isForceRequest ? undefined : cache.getProto(req)
    // an expired login may be renewed by now
    if (known && known.result !== E_RESP_CODE.COOKIE_OUTDATA) {
      getLogger().debug('从缓存获取协议: {0}', req.proto)
      if (known.result === E_RESP_CODE.SUCCESS_NO_DATA) throw known.protoData
      return known
    }
    const envelope = await this.send(req)
    const { code, message: text, time } = envelope
    // An expired login passes, because `settle` reports it with an event of its own; other codes
    // throw here, uncached and without the events of `settle`.
    if (code !== E_RESP_CODE.SUCCESS && code !== E_RESP_CODE.COOKIE_OUTDATA)
      throw new CSDKError(isLost(code) ? text || '未知错误' : failure(envelope), undefined, envelope)
    getLogger().debug('添加到缓存: {0}', req.proto)
    const fresh = resultOf(req, envelope)
    const changed = cache.setProto(req, fresh)
    // Read back, so that the caller's `setTimeOut` reaches the kept entry. An answer without
    // `time` was not kept; if nothing is found, the fresh result goes on with its empty
    // `setTimeOut`.
    const stored = cache.getProto(req)
    return stored ? settle(req, { ...stored, time }, !changed) : settle(req, fresh, false)
  }

  private async send(req: ParamReqProto): Promise<BrioParamRespData> {
    const { proto, reqData, domain } = req
    getLogger().debug('发送协议: {0}', proto)
    const own = this.mHeaders as Record<string, string> | undefined
    // Login headers win over the request's own of the same name, and are written into the
    // request's object.
    const headers = req.headers ? Object.assign(req.headers, own) : own
    const envelope = await new Promise<BrioParamRespData | undefined>((resolve) => {
      Brio.requestDataByPath(proto, reqData, getEngine().createHandle(resolve), headers, domain)
    })
    return typeof envelope === 'object' && envelope ? envelope : { code: NO_ENVELOPE }
  }
}

const resultOf = ({ proto }: ParamReqProto, envelope: BrioParamRespData): ParamRespProto => ({
  proto,
  respData: envelope.data,
  publicConfig: envelope.publicConfig,
  result: envelope.code,
  cookie: envelope.cookie,
  msg: envelope.message,
  time: envelope.time,
  protoData: envelope,
  setTimeOut: () => {},
  isCache: false,
})

const failure = ({ code, message: text }: BrioParamRespData) => `服务器错误代码: ${code}, 消息:${text ?? ''}`

/** Gives the result or throws, as the envelope's code says. */
function settle(req: ParamReqProto, result: ParamRespProto, isCache: boolean): ParamRespProto {
  const envelope = result.protoData
  const { code } = envelope
  if (code === E_RESP_CODE.SUCCESS) {
    getLogger().debug('收到协议: {0}', req.proto)
    // The flag given here replaces the `isCache: true` stored with a cached answer, so data that
    // has just changed is not marked as cached.
    return { ...result, isCache }
  }
  if (code === E_RESP_CODE.COOKIE_OUTDATA) {
    getLogger().sdk('Cookie过期')
    sendMessageSyn({ messageName: message.EVENT_COOKIE_OUTDATA, data: req })
    throw new CSDKError('Cookie过期', undefined, envelope)
  }
  // the transport writes the status of a failed request into the message
  if (isLost(code) || String(envelope.message ?? '').includes('[500]')) {
    // Changed first, because the event and the error below both read the message from the
    // envelope.
    envelope.message = NETWORK_TEXT
    getEngine().onNetworkTimeOut({ ...req, errCode: code, errMsg: NETWORK_TEXT })
  }
  sendMessageSyn({ messageName: message.EVENT_NETWORK_ERROR, data: envelope.message })
  throw new CSDKError(failure(envelope), undefined, envelope)
}
