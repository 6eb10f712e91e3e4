import { loader } from '../../../engine'

/** A list in a book's folder; nothing when it can't be read or is empty. */
export async function readPackage<Item>(folder: string, file: string): Promise<Item[] | undefined> {
  const path = folder + file
  // the package may have been fetched anew since
  loader.clear(path)
  const list = await loader.load<Item[]>(path, { kind: 'json' })
  return Array.isArray(list) && list.length ? list : undefined
}
