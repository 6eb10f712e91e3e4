import { Brio } from '../../../../bridge'
import type { Node } from '../../../../engine'
import { mantle } from '../../../../framework'

/** Closes the dialog with either answer; the game hears of the second one. */
export function listen(dialog: Node, no: Node, yes: Node, event: string): void {
  const close = () => mantle.closeSelfUI(dialog).catch(console.error)
  no.once('click', dialog, close)
  yes.once('click', dialog, () => {
    Brio.eventBus.event(event)
    close()
  })
}
