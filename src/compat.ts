/** Built-ins that browser engines of 2021 lack. Runs before all other scripts. */

type Test = (value: unknown, index: number, all: ArrayLike<unknown>) => unknown

/**
 * `in` also sees inherited names, so nothing that exists is replaced. The new properties are not
 * enumerable, which keeps them out of `for...in` over arrays.
 */
function supply(target: object, values: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(values))
    if (!(name in target)) Object.defineProperty(target, name, { value, configurable: true, writable: true })
}

function at(this: ArrayLike<unknown>, index: number): unknown {
  // NaN and undefined become 0. With length 3, -1 reads place 2, while -4 gives -1 and so
  // undefined.
  const place = Math.trunc(index) || 0
  return this[place < 0 ? this.length + place : place]
}

function findLastIndex(this: ArrayLike<unknown>, test: Test): number {
  for (let i = this.length - 1; i >= 0; i--) if (test(this[i], i, this)) return i
  return -1
}

function findLast(this: ArrayLike<unknown>, test: Test): unknown {
  return this[findLastIndex.call(this, test)]
}

supply(String.prototype, { at })
supply(Array.prototype, { at, findLast, findLastIndex })
supply(Object.getPrototypeOf(Uint8Array.prototype), { at, findLast, findLastIndex })
// Throws for a primitive, so callers wrap doubtful values in `Object()` first.
supply(Object, { hasOwn: (object: object, key: PropertyKey) => !!Reflect.getOwnPropertyDescriptor(object, key) })
supply(globalThis, {
  // the app clones only what JSON can hold
  structuredClone: (value: unknown) => JSON.parse(JSON.stringify(value)),
  // Rejecting inside a timer lets the caller go on, and the error surfaces as an unhandled
  // rejection.
  reportError: (error: unknown) => setTimeout(() => Promise.reject(error)),
})
