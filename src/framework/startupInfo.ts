/*
 * Gathers the startup fields that the shell left in `Brio.nativeInfo` and reduces the performance
 * field to one of three grades.
 */
import { Brio } from '../bridge'

export enum E_PERFORMANCE {
  E_LOW = 0,
  E_MEDIUM = 1,
  E_HIGH = 2,
}

/** What the shell told of itself and the device. */
export const getStartupInfoSyn = () => {
  const { version, platform, release, appWidth, appHeight, device, device_type, channel, performance } = Brio.nativeInfo
  const { uuid, authorization } = Brio.nativeInfo
  return {
    version,
    platform,
    release,
    width: appWidth,
    height: appHeight,
    device,
    device_type,
    channel,
    performance: performance ?? E_PERFORMANCE.E_HIGH,
    uuid,
    authorization,
  }
}

export const getDevicePerformanceSyn = (): E_PERFORMANCE => {
  // Text counts too: '1' becomes 1. A number outside the grades, such as 5, or a word is taken as
  // high.
  const performance = Number(getStartupInfoSyn().performance)
  return performance === E_PERFORMANCE.E_LOW || performance === E_PERFORMANCE.E_MEDIUM
    ? performance
    : E_PERFORMANCE.E_HIGH
}
