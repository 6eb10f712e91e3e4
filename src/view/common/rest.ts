import { clock, type Node } from '../../engine'

const DOUBLE_TAP = 500

/** What has come under a finger that may tap twice is not meant by the second tap. */
export function rest(buttons: Node): void {
  buttons.mouseEnabled = false
  clock.once(DOUBLE_TAP, buttons, wake)
}

function wake(this: Node): void {
  this.mouseEnabled = true
}
