import { Script } from '../engine'
import { playClick } from './clickSound'

/** A press clicks. */
export class SoundButton extends Script {
  playSound = true

  override onPress(): void {
    if (this.playSound) playClick()
  }
}
