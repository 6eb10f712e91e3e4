import { DEFAULT_SOUND } from '../core/vocabulary'
import { Button, classes, tween } from '../engine'
import { mantle } from '../framework'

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
  private rest: { scaleX: number; scaleY: number } | null = null
  /** A quick tap is over before the button has begun to swell. */
  private swollen = false

  constructor() {
    super()
    this.anchorX = 0.5
    this.anchorY = 0.5
    this.on('press', this, this.onPress)
    this.on('release', this, this.letGo)
    this.on('leave', this, this.letGo)
  }

  /** The layout's own scale is the one to come back to. */
  override onEnable(): void {
    this.rest ??= { scaleX: this.scaleX, scaleY: this.scaleY }
  }

  private onPress(): void {
    mantle.playSound(this.soundUrl)
    if (this.scaleX !== this.rest?.scaleX) return
    this.swollen = true
    this.swell(this.scaleAtt)
  }

  private letGo(): void {
    if (this.swollen) this.swell(1)
    this.swollen = false
  }

  private swell(by: number): void {
    if (!this.rest) return
    const { scaleX, scaleY } = this.rest
    tween.to<ScaleButton>(this, { scaleX: scaleX * by, scaleY: scaleY * by }, this.scaleTime)
  }
}

classes.register('ScaleButton', ScaleButton)
