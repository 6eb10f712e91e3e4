import { answer } from './messages'

interface Request {
  type: 'disk' | 'app'
  key: string
  value?: unknown
}

const memory = new Map<string, unknown>()

/** The app keeps lasting data in its page; what it keeps here outlives a restart of that page alone. */
answer<Request>('setLocalData', ({ key, value }, reply) => {
  memory.set(key, value)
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
