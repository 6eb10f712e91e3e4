/** The track rises to the right, block by block. */
export const BLOCK = { x: 47, y: -7 } as const
/** Sums for every runner. */
export const SUMS = 30

export const START_BLOCK = 10
/** Where runners stand before the first sum. */
export const FIRST_BLOCK = 14
/** In blocks: a sum, the gap after it, and the way from one sum to the next. */
const SUM = 5
const GAP = 3
const STRETCH = 12
export const END_BLOCK = FIRST_BLOCK + SUMS * STRETCH
/** From here on runners only glide. */
export const GLIDE_BLOCK = END_BLOCK - 5
export const LAST_STOP = END_BLOCK - 2

const FOOT = 37
const GROUND = 42
const JUMP = 76

/** Where a runner's feet are on a block. */
export const footOn = (block: number): number => (block - 1) * BLOCK.x + FOOT

export const FINISH_X = (END_BLOCK - 7) * BLOCK.x

/** The block before a sum, counted from 0. */
export const blockBefore = (sum: number): number => FIRST_BLOCK + sum * STRETCH

/** There is a gap after every sum but the last. */
export const isGap = (block: number): boolean => {
  const place = (block - FIRST_BLOCK - 1) % STRETCH
  return block > FIRST_BLOCK && block < END_BLOCK - STRETCH && place >= SUM && place < SUM + GAP
}

/** How high a runner is above its block while it leaps from a sum's last block over the gap. */
export function leap(x: number): number {
  const blocks = (x - footOn(FIRST_BLOCK + SUM)) / BLOCK.x
  const part = (blocks % STRETCH) / (GAP + 1)
  return blocks < 0 || part > 1 || x > footOn(END_BLOCK - STRETCH) ? 0 : JUMP * 4 * part * (1 - part)
}

/** How far the track has risen since the first block. */
export const riseAt = (x: number): number => ((FOOT - x) / BLOCK.x) * BLOCK.y

export const heightAt = (x: number): number => GROUND - riseAt(x) - leap(x)
