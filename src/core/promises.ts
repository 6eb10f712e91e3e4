import { Brio } from '../bridge'
import { clock } from '../engine/common'

/** For results that most callers drop: a failure is logged here, and still reaches a caller that awaits it. */
export function logged<T>(promise: Promise<T>): Promise<T> {
  promise.catch((error) => error !== undefined && console.warn(error))
  return promise
}

export const pause = (ms: number): Promise<void> => new Promise((next) => clock.once(ms, {}, next))

/** The promise's result, or undefined when it takes longer than `ms`. */
export async function inTime<T>(ms: number, promise: Promise<T>): Promise<T | undefined> {
  const waiting = {}
  const late = new Promise<undefined>((resolve) => clock.once(ms, waiting, () => resolve(undefined)))
  const result = await Promise.race([promise, late])
  clock.clearAll(waiting)
  return result
}

/** How long a page waits for its pictures. */
export const PICTURES_MS = 500

/** Waits for pictures while something covers the page, but no longer than `ms`: late ones appear by themselves. */
export const picturesInTime = (loads: readonly Promise<void>[], ms = PICTURES_MS): Promise<unknown> =>
  inTime(ms, Promise.allSettled(loads))

/** Asks the shell and waits for its reply. */
export const askPhone = <Reply>(action: string, data: object): Promise<Reply> =>
  new Promise((resolve) => Brio.callNative(action, data, resolve as (reply: unknown) => void))
