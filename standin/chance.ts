/** Random numbers that are the same each time: what is made with them never changes between two starts. */
export function* chance(seed: number): Generator<number, never> {
  let state = seed * 2654435761
  while (true) {
    state = (Math.imul(state ^ (state >>> 15), 2246822519) + 1013904223) | 0
    yield ((state ^ (state >>> 13)) >>> 0) / 2 ** 32
  }
}
