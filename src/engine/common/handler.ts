/** Any method of any class: the caller that registers it knows its arguments. */
export type Method = (...args: never[]) => unknown

/** Results of handlers are ignored, so a rejected promise is reported here. */
export function call(method: Method, caller: unknown, args: readonly unknown[]): unknown {
  const result = (method as (...args: unknown[]) => unknown).apply(caller, args as unknown[])
  if (result instanceof Promise) result.catch((error) => error !== undefined && console.error(error))
  return result
}

/** A method with its receiver and its first arguments, to be run later. */
export class Handler {
  constructor(
    public caller: unknown = null,
    public method: Method | null = null,
    public args: readonly unknown[] = [],
    public once = false,
  ) {}

  static once(caller: unknown, method: Method, args: readonly unknown[] = []): Handler {
    return new Handler(caller, method, args, true)
  }

  run(): unknown {
    return this.fire([])
  }

  /** A list is spread into separate arguments, as the event dispatcher does. */
  runWith(data: unknown): unknown {
    return this.fire(data === undefined ? [] : Array.isArray(data) ? data : [data])
  }

  clear(): void {
    this.caller = null
    this.method = null
    this.args = []
  }

  private fire(more: readonly unknown[]): unknown {
    const { caller, method, args } = this
    if (!method) return undefined
    if (this.once) this.clear()
    return call(method, caller, [...args, ...more])
  }
}
