import { ViewUtil } from '../../../core'
import { mantle } from '../../../framework'

/** Tells in words and aloud why a tap does nothing. */
export function refuse(content: string, voice: string): void {
  mantle.stopAllSound()
  mantle.playSound(voice)
  ViewUtil.toast({ content })
}

export const refuseWithoutTask = (): void => refuse('现在还没有挑战任务哦', 'spiritBaby/tb_sprite/sound/no_renwu.mp3')
