import { answer } from './messages'

interface Request {
  type: 'disk' | 'app'
  key: string
  value?: unknown
}

const memory = new Map<string, unknown>()

/** What the app finds under the key when it asks. */
export const remember = (key: string, value: unknown): void => void memory.set(key, value)

/** Outlives a restart of the app's page, but not of the shell's: the app keeps lasting data in the browser's storage. */
answer<Request>('setLocalData', ({ key, value }, reply) => {
  remember(key, value)
  reply({ returnCode: 0, key })
})

answer<Request>('getLocalData', ({ key }, reply) => {
  const value = memory.get(key) ?? null
  reply({ returnCode: value === null ? 300 : 0, key, value })
})

answer<{ key: string | string[] }>('rmLocalData', ({ key }, reply) => {
  for (const one of [key].flat()) memory.delete(one)
  reply({ returnCode: 0, key })
})
