/*
 * Turns a store's key into its number from CHANNELS.
 */
import { CHANNELS } from '../vocabulary'

export class ChannelManager {
  static readonly channelMap = CHANNELS

  /** An unknown store counts as 0. */
  static getValue(key: string | undefined): number {
    // Own keys only: `toString` gives 0 too.
    return (key !== undefined && Object.hasOwn(CHANNELS, key) && CHANNELS[key]) || 0
  }
}
