import { Storage } from '../../../core'
import { clock } from '../../../engine'

const LONGEST = 60_000

/** Tells whether the shell has cleared the folders. A shell that never answers has not. */
export async function clearFolders(folders: readonly string[]): Promise<boolean> {
  const waiting = {}
  const late = new Promise<boolean>((resolve) => clock.once(LONGEST, waiting, () => resolve(false)))
  const cleared = Storage.instance.clearMemory(folders).then(
    () => true,
    () => false,
  )
  const result = await Promise.race([cleared, late])
  clock.clearAll(waiting)
  return result
}
