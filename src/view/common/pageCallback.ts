import { viewOf } from '../../core'
import { mantle, type ParamReqOpenUI } from '../../framework'

/** A method of the page that opened a popup. It runs on that page, and only while it is open. */
export interface PageCallback {
  callPage?: ParamReqOpenUI
  callback?: (...args: never[]) => unknown
}

/** Logs early that no page will get the popup's result. */
export function checkCallback(tag: string, { callPage, callback }: PageCallback, name = 'callPage'): void {
  if (!callback) return
  if (!callPage) mantle.getLogger().error(`${tag}-配置了callback，但没有配置callPage，不会执行回到函数`)
  else if (!viewOf(callPage)) mantle.getLogger().error(`${tag}-没有找到页面${name}，不执行回调函数`)
}

export function callBack({ callPage, callback }: PageCallback, result: unknown): void {
  const view = callPage && viewOf(callPage)
  if (view) callback?.call(view, result as never)
}
