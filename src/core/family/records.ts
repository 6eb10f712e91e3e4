import { storage } from '../../engine/common'

/** A JSON record in the local storage; undefined when it is missing or no JSON. */
export function readRecord<Value>(key: string): Value | undefined {
  try {
    return JSON.parse(storage.get(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

export const writeRecord = (key: string, value: unknown): boolean => storage.set(key, JSON.stringify(value))
