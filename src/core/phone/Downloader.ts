import { Brio } from '../../bridge'
import { call, type Method } from '../../engine/common'
import { NoticeManager } from '../notices/NoticeManager'
import { ACTION_BACK } from '../vocabulary'

/** How the shell reports a download. */
export interface DownloadResult {
  type: string
  action: ACTION_BACK
  /** Per cent; may exceed 100. */
  progress?: number
  /** Bytes a second. */
  speed?: number
  /** All bytes. */
  memory?: number
  msg?: string
}

const DOWNLOAD_RESULT = 'native_msg_downloadResult'

/** One download by the shell. On a network that costs, the user is asked first. */
export class Downloader {
  private destroyed = false
  private _underWay = false

  /** From the request on, also before the shell has begun, until the shell tells the end. */
  get underWay(): boolean {
    return this._underWay
  }

  /** False when the user has declined. */
  async start(params: object, context?: unknown, callback?: Method): Promise<boolean> {
    try {
      await NoticeManager.instance.wifiNotice(params, () => !this.destroyed)
    } catch {
      return false
    }
    if (this.destroyed) return true
    this._underWay = true
    // the first result may come before the call returns
    if (callback) Brio.eventBus.on(DOWNLOAD_RESULT, this, this.onResult, [context, callback])
    Brio.callNative('download', params)
    return true
  }

  destroy(): void {
    this.destroyed = true
    Brio.eventBus.off(DOWNLOAD_RESULT, this, this.onResult)
  }

  private onResult(context: unknown, callback: Method, message: { data: DownloadResult }): void {
    const { action } = message.data
    this._underWay = action === ACTION_BACK.START || action === ACTION_BACK.PROGRESS
    call(callback, context, [message])
  }
}
