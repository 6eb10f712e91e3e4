import { Brio } from '../bridge'

/** For results that most callers drop: a failure is logged here, and still reaches whoever awaits it. */
export function logged<T>(promise: Promise<T>): Promise<T> {
  promise.catch((error) => error !== undefined && console.warn(error))
  return promise
}

/** Asks the shell and waits for its reply. */
export const ask = <Reply>(action: string, data: object): Promise<Reply> =>
  new Promise((resolve) => Brio.callNative(action, data, resolve as (reply: unknown) => void))
