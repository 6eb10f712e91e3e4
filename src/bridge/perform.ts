/*
 * Runs a piece of work to its end within the call: `pushTrans` executes a `BaseTrans`, then hands
 * its `completeData` to `success`.
 */
import type { Class } from '../engine/common'
import { debug } from './debug'

export enum TransType {
  Network,
  Render,
  LoadRes,
  Normal,
}

/** A piece of work for `pushTrans`. */
export class BaseTrans {
  timeout = 0

  get type(): TransType {
    return TransType.Normal
  }

  get completeData(): unknown {
    return undefined
  }

  execute(param?: unknown): void {
    debug('Please override me. Param:', param)
  }
}

export interface TransRequest {
  trans: BaseTrans | Class<BaseTrans>
  param: { timeout?: number; executeParam?: unknown }
}

/** Runs the work at once. */
export function pushTrans(
  { trans, param }: TransRequest,
  success?: (result: { returnCode: number; data: unknown }) => void,
  _failure?: (error: unknown) => void,
): { id: number; wait: number } {
  // A class is made into a fresh object here; a ready object is used as it is.
  const work = typeof trans === 'function' ? new trans() : trans
  // 0 or no timeout leaves the work's own value.
  if (param.timeout) work.timeout = param.timeout
  debug('pushTrans execute:', TransType[work.type], param)
  work.execute(param.executeParam)
  // Read only after `execute`, so the work can set its result there. A promise from `execute`
  // isn't awaited.
  const data = work.completeData
  debug('pushTrans complete:', data)
  success?.({ returnCode: 0, data })
  return { id: 0, wait: 0 }
}
