// biome-ignore lint/suspicious/noExplicitAny: each class knows its own arguments
export type Class<T = object> = new (...args: any[]) => T

/** Classes by name: short names, source paths, dotted layout names. A later registration wins. */
export class Registry {
  private readonly all = new Map<string, Class>()

  register(name: string, cls: Class): void {
    this.all.set(name, cls)
  }

  get<T = object>(name: string): Class<T> | undefined {
    return this.all.get(name) as Class<T> | undefined
  }

  names(): string[] {
    return [...this.all.keys()]
  }
}

export const classes = new Registry()
