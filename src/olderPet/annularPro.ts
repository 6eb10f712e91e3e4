/*
 * Gives the shared ring gauge another start angle and registers it under the runtime name that
 * layouts ask for.
 */
import { classes } from '../engine'
import { annularPro } from '../view/spiritBaby/annularPro'

declare module '../engine/display/elements' {
  interface Runtimes {
    'olderPet/annularPro': Gauge
  }
}

/** Fills from the top. */
export class Gauge extends annularPro {
  override mInitAngle = 270
}

classes.register('olderPet/annularPro', Gauge)
