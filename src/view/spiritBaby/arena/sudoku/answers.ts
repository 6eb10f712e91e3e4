import { Brio } from '../../../../bridge'
import { closePage } from '../../../../core'
import type { Node } from '../../../../engine'
import type { EVENT_CLOSE_TWO_PK, EVENT_RESET_TIPE_YES_SUDOKU } from './constants'

/** Closes the dialog with either answer; the game is told of "yes" alone. */
export function listen(
  dialog: Node,
  no: Node,
  yes: Node,
  event: typeof EVENT_RESET_TIPE_YES_SUDOKU | typeof EVENT_CLOSE_TWO_PK,
): void {
  const close = () => closePage(dialog)
  no.once('click', dialog, close)
  yes.once('click', dialog, () => {
    Brio.eventBus.event(event)
    close()
  })
}
