/*
 * Each call asks `mantle` to play the default click sound.
 */
import { DEFAULT_SOUND } from '../core/vocabulary'
import { mantle } from '../framework'

export const playClick = (): void => {
  mantle.playSound(DEFAULT_SOUND.CLICK)
}
