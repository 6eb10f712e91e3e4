import { storage } from '../../engine/common'

/** A JSON record in the local storage; nothing when there is none or it is no JSON. */
export function readRecord<Value>(key: string): Value | undefined {
  try {
    return JSON.parse(storage.get(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

export const writeRecord = (key: string, value: unknown): boolean => storage.set(key, JSON.stringify(value))
