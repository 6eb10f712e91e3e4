import { Handler, storage } from '../engine/common'
import { debug } from './debug'
import { handshake } from './handshake'

/** "disk" outlives the app; "app" lives in the shell's memory, also while it restarts the page. */
export type StoreType = 'disk' | 'app'

/** `returnCode` is 0 when the value was stored, found or removed. */
export interface LocalData<Key = string> {
  returnCode: number
  key: Key
}
export interface LocalValue<Value> extends LocalData {
  value: Value | null
}

const NOTHING = 300

/** Whether the page itself may keep lasting data. */
export const useLocalStorage = (): boolean => storage.supported && !!handshake.instance?.useLocalStorage

const askPhone = <Reply>(action: string, data: object): Promise<Reply> =>
  new Promise((resolve) => {
    handshake.instance?.callNative(action, data, Handler.once(null, resolve))
  })

function isOwn(what: string, type: StoreType, key: string | string[]): boolean {
  const own = useLocalStorage() && type === 'disk'
  debug(`${what}, useLocalStorage: `, own, type, key)
  return own
}

export async function setLocalData(key: string, value: unknown, type: StoreType = 'disk'): Promise<LocalData> {
  if (!isOwn('SetLocalData', type, key)) return askPhone('setLocalData', { type, key, value })
  const kept = storage.set(key, JSON.stringify({ isJson: typeof value === 'object', value }))
  if (!kept) console.error('no room to keep', key)
  return { returnCode: kept ? 0 : NOTHING, key }
}

export async function getLocalData<Value = unknown>(key: string, type: StoreType = 'disk'): Promise<LocalValue<Value>> {
  if (!isOwn('GetLocalData', type, key)) return askPhone('getLocalData', { type, key })
  const value = stored<Value>(key)
  return { returnCode: value === null ? NOTHING : 0, key, value }
}

/** Some shells hand a stored value back inside a record named after its key. */
export const unwrap = <Value>(key: string, value: Value): Value =>
  typeof value === 'object' && value && key in value ? (value as Record<string, Value>)[key]! : value

/** The value under a key, whether the shell has wrapped it or not; null when there is none. */
export async function readLocalData<Value>(key: string, type?: StoreType): Promise<Value | null> {
  const reply = await getLocalData<Value>(key, type)
  return unwrap(key, reply?.value) ?? null
}

export async function rmLocalData(
  key: string | string[],
  type: StoreType = 'disk',
): Promise<LocalData<string | string[]>> {
  if (!isOwn('Remove LocalData', type, key)) return askPhone('rmLocalData', { type, key })
  const keys = [key].flat()
  for (const one of keys) storage.remove(one)
  return { returnCode: 0, key: keys }
}

function stored<Value>(key: string): Value | null {
  try {
    return JSON.parse(storage.get(key) ?? 'null')?.value ?? null
  } catch {
    // not written by the app
    return null
  }
}
