import { chance } from '../chance'

export class Dice {
  private readonly numbers: Generator<number, never>

  constructor(seed: number) {
    this.numbers = chance(seed)
  }

  below(limit: number): number {
    return Math.floor(this.numbers.next().value * limit)
  }

  oneOf<T>(list: readonly T[]): T {
    return list[this.below(list.length)]!
  }

  mixed = <T>(list: readonly T[]): T[] => {
    const all = [...list]
    for (let i = all.length - 1; i > 0; i--) {
      const j = this.below(i + 1)
      ;[all[i], all[j]] = [all[j]!, all[i]!]
    }
    return all
  }
}
