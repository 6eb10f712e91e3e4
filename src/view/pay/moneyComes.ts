import { pause } from '../../core'

/** How often the server is asked whether the money has come, and how long it may rest in between. */
const POLLS = 6
const POLL_REST = 2000

/** Whether the money comes within some seconds. Stops asking, and says no, once `isOfUse` does. */
export async function moneyComes(ask: () => Promise<boolean>, isOfUse = () => true): Promise<boolean> {
  for (let asked = 0; asked < POLLS; asked++) {
    if (asked) await pause(POLL_REST)
    if (!isOfUse()) return false
    if (await ask()) return isOfUse()
  }
  return false
}
