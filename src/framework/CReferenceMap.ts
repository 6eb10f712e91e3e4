import type { IDispose } from './disposables'
import { once } from './utilities'

interface Entry<V> {
  obj: V
  count: number
}

/** One use of a shared object: ends with `dispose`. */
export interface Reference<V> extends IDispose {
  obj: V
}

/** Objects that live as long as there is a reference to them. */
export abstract class CReferenceMap<K, V> implements IDispose {
  protected readonly mReferences = new Map<K, Entry<V>>()
  private mIsDisposed = false

  get size(): number {
    return this.mReferences.size
  }

  /** Gives undefined once the map is disposed. */
  get(key: K, notExistThenCreate = true): Reference<V> | undefined {
    if (this.mIsDisposed) return undefined
    let entry = this.mReferences.get(key)
    if (!entry) {
      if (!notExistThenCreate) return undefined
      entry = { obj: this.createObject(key), count: 0 }
      this.mReferences.set(key, entry)
    }
    entry.count++
    return { obj: entry.obj, dispose: once(() => this.release(key, entry)) }
  }

  /** An object that is still referenced lives on until its last reference goes. */
  dispose(): void {
    this.mIsDisposed = true
    this.mReferences.clear()
  }

  protected abstract createObject(key: K): V
  protected abstract destroyObject(key: K, obj: V): void

  private release(key: K, entry: Entry<V>): void {
    if (--entry.count > 0) return
    this.mReferences.delete(key)
    this.destroyObject(key, entry.obj)
  }
}
