import { Brio } from '../../bridge'
import { MEDIA_RESULT } from '../../core'
import type { Node } from '../../engine'

/** Calls `ended` whenever music has played to its end, for as long as the page is there. */
export const onMusicEnd = (page: Node, ended: () => void): void =>
  void Brio.eventBus.on(MEDIA_RESULT, page, ({ data }: { data?: { action?: string } }) => {
    if (data?.action === 'complete') ended.call(page)
  })
