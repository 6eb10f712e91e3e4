import { Storage } from '../../../core'
import { inAMinute } from '../inAMinute'

/** Tells whether the shell has cleared the folders. A shell that never answers has not. */
export async function clearFolders(folders: readonly string[]): Promise<boolean> {
  const cleared = Storage.instance.clearMemory(folders).then(
    () => true,
    () => false,
  )
  return (await inAMinute(cleared)) ?? false
}
