import { Button, classes, type Touch } from '../../../engine'
import { VxKeyboardEvent } from './VxKeyboardEvent'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    VxKey: VxKey
  }
}

export class VxKey extends Button {
  /** A character, or "del" or "clear". */
  output: string | number = ''

  constructor() {
    super()
    this.anchorX = 0.5
    this.anchorY = 0.5
    this.on('click', this, this.type)
  }

  private type(touch: Touch): void {
    // a tap that reaches the stage puts the keyboard away
    touch.stopPropagation()
    VxKeyboardEvent.instance.event(VxKeyboardEvent.KEY_CLICK, [this.output])
  }
}

classes.register('VxKey', VxKey)
