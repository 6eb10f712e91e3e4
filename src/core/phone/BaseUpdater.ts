import type { Method } from '../../engine/common'
import { logged } from '../promises'
import { Downloader } from './Downloader'

/** For classes that keep files on the device up to date, without a popup. */
export class BaseUpdater {
  private downloader?: Downloader

  download(params: object, context?: unknown, callback?: Method): void {
    this.destroy()
    this.downloader = new Downloader()
    logged(this.downloader.start(params, context, callback))
  }

  destroy(): void {
    this.downloader?.destroy()
  }
}
