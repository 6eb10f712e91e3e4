import { type Handler, platform, platformClasses } from '../engine/common'
import { AndroidNative } from './AndroidNative'
import { DefaultNative } from './DefaultNative'
import { debug } from './debug'
import { handshake } from './handshake'
import { IOSNative } from './IOSNative'
import type { Config } from './messages'
import { getUrlParam, page } from './page'
import { WebNative } from './WebNative'

/** Chooses the bridge for the shell that the page runs in. */
export class NativeAPI {
  static get instance(): DefaultNative | undefined {
    return handshake.instance
  }

  static get config(): Config {
    return handshake.config
  }

  static get initedHandler(): Handler | undefined {
    return handshake.initedHandler
  }

  static init(config: Config, handler: Handler): DefaultNative {
    handshake.config = config
    handshake.initedHandler = handler
    handshake.instance = undefined
    const instance = choose()
    handshake.instance = instance
    debug('nativeType:', instance.type)
    for (const message of handshake.early.splice(0)) instance.onNativeCall(message)
    return instance
  }

  /**
   * The start is over: delivers what has waited, each message in a turn of its own, as when the phone tells it. One that
   * fails doesn't keep the others back.
   */
  static async hearEarly(): Promise<void> {
    const { instance, early } = handshake
    while (early.length) {
      const message = early.shift()!
      try {
        instance?.deliver(message)
      } catch (error) {
        console.error(error)
      }
      await new Promise((next) => setTimeout(next))
    }
    handshake.isStarting = false
  }
}

function choose(): DefaultNative {
  if (Object.hasOwn(page.windowObj, 'MP')) return new WebNative()
  const inPhone = platformClasses() && !getUrlParam().onRunner
  if (inPhone && platform.isIOS) return new IOSNative()
  if (inPhone && platform.isAndroid) return new AndroidNative()
  return new DefaultNative()
}
