import { CUtils } from './CUtils'

/** A whole number, both ends included; an empty range gives its lower end. */
export const between = (low: number, high: number): number => CUtils.getRandom(high, low)

/** True with this probability, from 0 to 1. */
export const chance = (part: number): boolean => Math.random() < part

export const oneOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)]!

/** The same items in random order. */
export function mixed<T>(list: readonly T[]): T[] {
  const all = [...list]
  for (let i = all.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1))
    ;[all[i], all[j]] = [all[j]!, all[i]!]
  }
  return all
}
