import { vi } from 'vitest'
import { Brio } from '../../bridge'
import type { Node } from '../../engine'

/** A tap, as the buttons' scripts hear it too. */
export const tap = (node: Node): void => {
  node.event('click', { currentTarget: node, stopPropagation() {} })
}

/** The shell's answers by action. It is silent to all others; the mock tells what was asked. */
export const phone = (replies: Record<string, unknown>) =>
  vi.spyOn(Brio, 'callNative').mockImplementation((action, _data, reply) => {
    if (action in replies) reply?.(replies[action] as never)
  })

/** The same for one action that is answered late: by the returned function. */
export function silentPhone(action: string): (reply: object) => void {
  const calls = phone({})
  return (reply) => calls.mock.calls.find(([asked]) => asked === action)![2]!(reply as never)
}
