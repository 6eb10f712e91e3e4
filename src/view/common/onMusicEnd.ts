import { Brio } from '../../bridge'
import type { Node } from '../../engine'

/** Whenever the music channel has played to its end, for as long as the page is there. */
export const onMusicEnd = (page: Node, ended: () => void): void =>
  void Brio.eventBus.on('native_msg_mediaResult', page, ({ data }: { data?: { action?: string } }) => {
    if (data?.action === 'complete') ended.call(page)
  })
