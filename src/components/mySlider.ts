import { Slider } from '../engine'

declare module '../engine/display/elements' {
  interface Runtimes {
    'components/mySlider': mySlider
  }
}

/** A press on the track brings the handle there and holds it: one gesture jumps and drags. */
export class mySlider extends Slider {
  protected override pressTrack(): void {
    super.pressTrack()
    this.holdHandle()
  }
}
