import { Script } from '../engine'
import { playClick } from './clickSound'

/** A press on the owner plays the click sound. */
export class SoundButton extends Script {
  playSound = true

  override onPress(): void {
    if (this.playSound) playClick()
  }
}
