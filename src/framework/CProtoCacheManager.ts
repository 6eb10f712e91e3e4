/*
 * Keeps server answers as JSON text, each under a key made of the protocol name and a hash of the
 * request's data. An entry runs out by server time, which is the local clock less a distance
 * measured when an answer is stored. `setProto` stores an answer and `getProto` reads it back as a
 * new object, dropping it if it has run out. The whole store can be written to text and read back,
 * together with its two time distances.
 */
import { mask } from '../bridge'
import { CSDKError } from './CSDKError'
import type { ParamReqProto, ParamRespProto } from './proto'
import { getLogger } from './slots'
import { toHash } from './toHash'

interface CCacheData {
  /** The answer as JSON text. */
  respProto: string
  /** Server time at which the answer is too old. */
  timeOut: number
  /**
   * Hash of `respData` alone, with which `setProto` tells a repeated answer from a new one.
   */
  respHash: number
}

interface Saved {
  timeDistance: number
  timeOutDistance: number
  protoMap: { key: string; value: CCacheData }[]
}

/** Answers of the server that need not be asked for again. */
export class CProtoCacheManager {
  private readonly entries = new Map<string, CCacheData>()
  private timeOutDistance = 10 * 60 * 1000
  private checkTimeOut = true
  /** How far the clock here is ahead of the server's. */
  private timeDistance = 0

  /** Empty when there is nothing to keep. */
  async serialize(): Promise<string> {
    if (!this.entries.size) return ''
    const { timeDistance, timeOutDistance, entries } = this
    const protoMap = [...entries].map(([key, value]) => ({ key, value }))
    return JSON.stringify({ timeDistance, timeOutDistance, protoMap } satisfies Saved)
  }
  async deserialze(text: string): Promise<true> {
    if (!text) throw new CSDKError('ProtoCacheManager不能序列化空字符串')
    const { timeDistance, timeOutDistance, protoMap } = (JSON.parse(text) ?? {}) as Partial<Saved>
    if (timeDistance == null || timeOutDistance == null || protoMap == null)
      throw new CSDKError('ProtoCacheManager序列化数据格式错误')
    Object.assign(this, { timeDistance, timeOutDistance })
    for (const { key, value } of protoMap) this.entries.set(key, value)
    return true
  }

  setCheckTimeOut(on: boolean): void {
    this.checkTimeOut = on
  }
  setTimeOutDistance(ms: number): void {
    this.timeOutDistance = ms
  }
  getServerNowTime(): number {
    return Date.now() - this.timeDistance
  }

  getKey({ proto, reqData }: ParamReqProto): string {
    return proto + (reqData && Object.keys(reqData).length ? toHash(reqData) : 0)
  }
  getProto(req: ParamReqProto): ParamRespProto | undefined {
    const key = this.getKey(req)
    const entry = this.entries.get(key)
    if (!entry) return undefined
    if (this.checkTimeOut && entry.timeOut <= this.getServerNowTime()) {
      this.entries.delete(key)
      return undefined
    }
    // Takes a point in server time, not a duration, and changes the kept entry itself.
    const setTimeOut = (ms: number) => {
      entry.timeOut = ms
    }
    return { ...JSON.parse(entry.respProto), setTimeOut }
  }
  /** Keeps the answer, and tells whether its data is new. */
  setProto(req: ParamReqProto, result: ParamRespProto): boolean {
    if (!result.time) {
      getLogger().error('协议没有返回time属性:{0}', JSON.stringify(mask(req)))
      return false
    }
    const serverTime = Number.parseInt(String(result.time), 10)
    // Measured once, while it is still 0. With server time 1000000 and a local clock of 1005000 it
    // is 5000, and the default ten minutes make the answer run out at 1600000.
    this.timeDistance ||= Date.now() - serverTime
    const key = this.getKey(req)
    const respHash = toHash(result.respData)
    // The same data again leaves the old entry as it is, with its old `timeOut`.
    if (this.entries.get(key)?.respHash === respHash) return false
    const respProto = JSON.stringify({ ...result, isCache: true })
    this.entries.set(key, { respProto, timeOut: serverTime + this.timeOutDistance, respHash })
    return true
  }
  deleteProto(req: ParamReqProto): void {
    this.entries.delete(this.getKey(req))
  }
  clearProto(): void {
    this.entries.clear()
  }
}
