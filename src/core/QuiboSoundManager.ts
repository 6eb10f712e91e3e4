import { mantle } from '../framework'

/** Sound for layouts and scripts that know only registered names. */
export class QuiboSoundManager {
  static playSound = (url: string, loops?: number) => mantle.playSound(url, loops)
  static stopSound = (url: string) => mantle.stopSound(url)
  static stopAllSound = () => mantle.stopAllSound()
  static playMusic = (url: string, loops?: number) => mantle.playMusic(url, loops)
  static stopMusic = () => mantle.stopMusic()
}
