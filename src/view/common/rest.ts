import { clock, type Node, pointer } from '../../engine'

/** What has come under a tapping finger isn't meant by it: what it shows now hears taps after a moment, when the finger has paused. */
export function rest(buttons: Node): void {
  buttons.rests = { since: clock.local, series: pointer.series }
}
