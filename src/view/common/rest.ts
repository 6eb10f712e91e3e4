import { clock, DOUBLE_TAP, type Node } from '../../engine'

/** What has come under a finger that may tap twice is not meant by the second tap. */
export function rest(buttons: Node): void {
  buttons.mouseEnabled = false
  clock.once(DOUBLE_TAP, buttons, wake)
}

function wake(this: Node): void {
  this.mouseEnabled = true
}
