import type { Class } from './registry'

/** Objects that wait to be used again, by sign; shared by the whole app. */
class Pool {
  private readonly all = new Map<string, object[]>()

  take<T extends object>(sign: string, cls: Class<T>): T {
    return (this.all.get(sign)?.pop() as T | undefined) ?? new cls()
  }

  give(sign: string, object: object): void {
    const waiting = this.all.get(sign)
    if (!waiting) this.all.set(sign, [object])
    else if (!waiting.includes(object)) waiting.push(object)
  }

  waiting(sign: string): readonly object[] {
    return this.all.get(sign) ?? []
  }

  clear(sign: string): void {
    this.all.delete(sign)
  }
}

export const pool = new Pool()
