/*
 * Answers questions about storage and network from a tally of bytes by folder, which exists only
 * in memory. `fill` adds to the tally, and the replies read it, clear it or sum it up.
 */
import { choice } from './choice'
import { answer } from './messages'

const GIB = 1024 ** 3
const SUCCESS = 1

/** Bytes by folder. */
const folders: Record<string, number> = {}

export const fill = (folder: string, bytes: number): void => {
  folders[folder] = (folders[folder] ?? 0) + bytes
}

/**
 * The device starts with 20 GiB taken, so 1 GiB in folders makes 21 of 64.
 */
const used = () => 20 * GIB + Object.values(folders).reduce((sum, size) => sum + size, 0)

const replies: Record<number, (path: string[]) => object> = {
  1: (path) => ({ value: path.map((folder) => folders[folder] ?? 0) }),
  2: (path) => {
    for (const folder of path) delete folders[folder]
    return {}
  },
  3: () => ({ used: used(), total: 64 * GIB }),
}

// A type without an entry in `replies` still succeeds, with nothing but type and code.
answer<{ type: number; path?: string[] }>('storage', ({ type, path = [] }, reply) =>
  reply({ type, code: SUCCESS, ...replies[type]?.(path) }),
)

const network = choice('Network', ['Wi-Fi', 'mobile'])
const questions: Record<number, () => unknown> = {
  1: () => (network() === 'Wi-Fi' ? 1 : 2),
  // whether a download needs the network: here each one does
  2: () => 1,
  3: () => `${location.origin}/pictureBook`,
}

answer<{ classify: number }>('hello', ({ classify }, reply) => reply({ classify, value: questions[classify]?.() }))
