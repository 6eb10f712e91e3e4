/*
 * Turns the numeric code of a notice into an action. Each concrete handler supplies its own list
 * of codes and texts; the base class looks the code up and calls show, and codes outside the list
 * do nothing. Permission and network handlers show the text to the user, while the status handler
 * ignores it and works on the music and the event bus.
 */
import { Brio } from '../../bridge'
import { mantle } from '../../framework'
import { ViewUtil } from '../pages/ViewUtil'
import { EVENT_NAME } from '../vocabulary'
import { allowMusic } from './allowMusic'

export interface Notice {
  code: number
  message: string
}

export const CONFIG_NATIVE = {
  CONFIG_AUTHORITH: [
    { code: 1, message: '无录音权限' },
    { code: 2, message: '无摄像头权限' },
    { code: 3, message: '无网络权限' },
  ],
  CONFIG_NET: [
    { code: 1, message: '网络连接错误' },
    { code: 2, message: '网络状态不佳' },
  ],
  CONFIG_STATUS: [
    { code: 1, message: '开场视频播放完毕' },
    { code: 2, message: '切到后台' },
    { code: 3, message: '回到前台' },
  ],
} as const

/**
 * Taken by position, so the order of CONFIG_STATUS must stay as it is: reordering its entries
 * would swap the meanings.
 */
const [OPENNING_VIDEO_END, BACKGROUND, FONTGROUND] = CONFIG_NATIVE.CONFIG_STATUS.map(({ code }) => code)

/** Handles the notices of one kind. */
export abstract class MyHandler {
  protected abstract readonly name: string
  /**
   * Runs while the base class is being constructed, before a subclass has its own fields.
   * getNativeConfig must therefore not read fields such as name.
   */
  private readonly messages = new Map(this.getNativeConfig().map(({ code, message }) => [code, message]))

  protected abstract getNativeConfig(): readonly Notice[]
  protected abstract show(message: string, code: number): void

  setData({ code }: { code: number }): void {
    const message = this.messages.get(code)
    if (message !== undefined) this.show(message, code)
  }

  release(): void {
    console.debug(`${this.name} release`)
  }
}

export class AuthorityHandler extends MyHandler {
  protected readonly name = 'AuthorityHandler'

  protected getNativeConfig() {
    return CONFIG_NATIVE.CONFIG_AUTHORITH
  }

  protected show(message: string): void {
    ViewUtil.showAlertView({ desc: message, onlyOneButton: true, btLeftLabel: '确定' })
  }
}

export class NetHandler extends MyHandler {
  protected readonly name = 'NetHandler'

  protected getNativeConfig() {
    return CONFIG_NATIVE.CONFIG_NET
  }

  protected show(message: string): void {
    ViewUtil.toast({ content: message })
  }
}

/** The opening video's end, and the app's way to the background and back. */
export class StatusHandler extends MyHandler {
  protected readonly name = 'StatusHandler'
  /**
   * Remembers across a stay in the background that music was on when it began.
   */
  private musicOn = false

  protected getNativeConfig() {
    return CONFIG_NATIVE.CONFIG_STATUS
  }

  protected show(_message: string, code: number): void {
    if (code === OPENNING_VIDEO_END) {
      allowMusic()
    } else if (code === BACKGROUND) {
      Brio.eventBus.event(EVENT_NAME.BACK_GROUND)
      mantle.stopAllSound()
      // Must be asked before pauseMusic, after which the music is off. A second background notice
      // in a row finds it off, and ||= keeps the true of the first.
      this.musicOn ||= mantle.isMusicOn()
      mantle.pauseMusic()
    } else if (code === FONTGROUND) {
      Brio.eventBus.event(EVENT_NAME.FRONT_GROUND)
      // what the child had paused stays silent
      if (this.musicOn || mantle.isMusicOn()) mantle.resumeMusic()
      // Without this reset, music that the child paused later would start again at the next return
      // to the front.
      this.musicOn = false
    }
  }
}
