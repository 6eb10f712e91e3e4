/** Runs once; later calls get the first result. */
export const once = <A extends unknown[], R>(fn: (...args: A) => R): ((...args: A) => R) => {
  let called = false
  let result: R
  return (...args) => {
    if (!called) {
      called = true
      result = fn(...args)
    }
    return result
  }
}

/** A new record with the fields of all; later ones win. */
export const mixinSyn = (list: readonly object[]): Record<string, unknown> => Object.assign({}, ...list)

export const createObject = <T>(cls: new () => T): T => new cls()
