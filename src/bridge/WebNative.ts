import { Handler } from '../engine/common'
import { DefaultNative } from './DefaultNative'
import { debug } from './debug'
import type { NativeMsg } from './messages'
import { page } from './page'
import type { MP } from './windowBus'

/** The bridge to the PC shell, over the bus that the shell puts into the page's window. */
export class WebNative extends DefaultNative {
  private bus!: MP
  private step!: number

  protected override init(): void {
    this.type = 'WebNative'
    const { MP } = page.windowObj as { MP?: MP }
    if (!MP) throw new Error('MP is missing!')
    this.bus = MP
    MP.on(DefaultNative.ACT_ON_DATA, (message) => {
      // the bus drops a window whose handler throws
      try {
        this.onNativeCall(message as NativeMsg)
      } catch (error) {
        console.error(error)
      }
    })
    this.initStatus = 1
  }

  /** 1 tells the shell that the page is there, 2 starts the handshake. */
  set initStatus(step: number) {
    this.step = step
    if (step === 1) this.callNative('H5_status', { status: 'init' }, Handler.once(this, this.onMPStatus))
    else if (step === 2) this.initByNativeParam()
  }

  protected onMPStatus(data: unknown): void {
    debug(this.type, 'onMPStatus:', data)
    this.initStatus = this.step + 1
  }

  protected override doCallNative(message: NativeMsg): void {
    this.bus.send(DefaultNative.ACT_SEND_DATA, message)
  }
}
