import type { Handler } from '../engine/common'
import type { DefaultNative } from './DefaultNative'
import type { Config, NativeMsg } from './messages'

/** The bridge object and its state, in a file of their own: the bridge classes import it, too. */
export const handshake: {
  instance?: DefaultNative
  config: Config
  initedHandler?: Handler
  isStarting: boolean
  /** What the phone tells before the app can hear it. */
  early: NativeMsg[]
} = {
  config: { common_version: '0.1.0', sdk_version: 'none', proj_version: 'none' },
  isStarting: false,
  early: [],
}
