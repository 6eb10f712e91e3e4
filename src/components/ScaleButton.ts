import { DEFAULT_SOUND } from '../core/vocabulary'
import { Button, classes } from '../engine'
import { mantle } from '../framework'
import { Swell } from './Swell'

declare module '../engine/display/elements' {
  interface Runtimes {
    ScaleButton: ScaleButton
  }
}

/** A button that swells and clicks under the finger. Its place in the layout is that of its centre. */
export class ScaleButton extends Button {
  soundUrl: string = DEFAULT_SOUND.CLICK
  scaleTime = 20
  scaleAtt = 1.1
  private readonly swell = new Swell(this)

  constructor() {
    super()
    this.anchorX = 0.5
    this.anchorY = 0.5
    this.on('press', this, this.onPress)
    this.on('release', this, this.letGo)
    this.on('leave', this, this.letGo)
  }

  override onEnable(): void {
    this.swell.keepSize()
  }

  private onPress(): void {
    mantle.playSound(this.soundUrl)
    this.swell.press(this.scaleAtt, this.scaleTime)
  }

  private letGo(): void {
    this.swell.release(this.scaleTime)
  }
}

classes.register('ScaleButton', ScaleButton)
