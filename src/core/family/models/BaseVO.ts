import { mask } from '../../../bridge'
import { mantle } from '../../../framework'

/** A field that `reset` leaves as it is. */
export const kept = <T>() => undefined as T

/** A record of known fields. */
export abstract class BaseVO<R extends object> {
  protected readonly tag = 'BaseVO'
  protected readonly record: Partial<R> = {}

  /** `fields`: every field that the model takes, with the value that `reset` gives it. */
  constructor(private readonly fields: R) {}

  props(): (keyof R & string)[] {
    return Object.keys(this.fields) as (keyof R & string)[]
  }

  /** The fields are stored at once; only the result comes later. */
  async updateProps(obj: Partial<R>): Promise<Partial<R>> {
    if (!obj) return Promise.reject(`${this.tag}-没有要更新的数据`)
    for (const [key, value] of Object.entries(obj)) {
      if (Object.hasOwn(this.fields, key)) this.record[key as keyof R] = value as R[keyof R]
      else mantle.getLogger().warn(`找不到属性:${key}`)
    }
    console.debug(`更新后模型数据：${this.tag}-${JSON.stringify(mask(this.record))}`)
    return this.record
  }

  /** Without a key the record itself, not a copy. */
  getData(): Partial<R>
  getData<K extends keyof R>(key: K): R[K] | undefined
  getData(key?: keyof R): unknown {
    return key === undefined ? this.record : this.record[key]
  }

  reset(): void {
    for (const key of this.props()) {
      const value = this.fields[key]
      if (value !== undefined) this.record[key] = structuredClone(value)
    }
  }

  /** Fetches the record from where it comes; observers are not told. */
  abstract updateModel(): Promise<Partial<R>>
}
