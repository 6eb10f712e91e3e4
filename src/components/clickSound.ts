import { mantle } from '../framework'

export const DEFAULT_SOUND = { CLICK: 'common/sound/sound_btnClick.mp3' } as const

export const playClick = (): void => {
  mantle.playSound(DEFAULT_SOUND.CLICK)
}
