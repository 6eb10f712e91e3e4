import { Brio } from '../bridge'
import type { Method } from '../engine/common'
import { NoticeManager } from './NoticeManager'
import type { ACTION_BACK } from './vocabulary'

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
  private listener?: { context: unknown; callback: Method }
  private destroyed = false
  /** From the request on, which the shell may take its time to follow, until its caller has heard of the end. */
  underWay = false

  /** False when the user has declined. */
  async start(params: object, context?: unknown, callback?: Method): Promise<boolean> {
    try {
      await NoticeManager.instance.wifiNotice(params)
    } catch {
      return false
    }
    if (this.destroyed) return true
    if (callback) {
      this.listener = { context, callback }
      // the first result may come before the call returns
      Brio.eventBus.on(DOWNLOAD_RESULT, context, callback)
    }
    this.underWay = true
    Brio.callNative('download', params)
    return true
  }

  destroy(): void {
    this.destroyed = true
    if (this.listener) Brio.eventBus.off(DOWNLOAD_RESULT, this.listener.context, this.listener.callback)
  }
}
