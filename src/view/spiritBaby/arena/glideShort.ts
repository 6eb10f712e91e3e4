import type { ScrollBar } from '../../../engine'

/** The panel stops at its ends, and soon after the finger has left it. */
export const glideShort = (bar: ScrollBar): void => {
  Object.assign(bar, { elasticDistance: 0, elasticBackTime: 1, rollRatio: 0.5 })
}
