import { Brio } from '../../../../bridge'
import { closePage } from '../../../../core'
import type { Node } from '../../../../engine'

/** Closes the dialog with either answer; the game hears of the second one. */
export function listen(dialog: Node, no: Node, yes: Node, event: string): void {
  const close = () => closePage(dialog)
  no.once('click', dialog, close)
  yes.once('click', dialog, () => {
    Brio.eventBus.event(event)
    close()
  })
}
