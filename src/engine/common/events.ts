import { call, type Method } from './handler'

interface Listener {
  caller: unknown
  method: Method
  args: readonly unknown[]
  once: boolean
  removed: boolean
}

/** Listeners alive in the whole app: what a closed screen leaves behind shows here. */
export const listenerCount = { now: 0 }

/** Sends events to its listeners: of any name, or only of those that `Name` allows. */
export class EventDispatcher<Name extends string = string> {
  #listeners?: Map<string, Listener[]>

  /** Arguments given here come before the event's payload. The same caller and method registered again replace the first. */
  on(type: Name, caller: unknown, method: Method, args: readonly unknown[] = []): this {
    return this.#add(type, caller, method, args, false)
  }

  once(type: Name, caller: unknown, method: Method, args: readonly unknown[] = []): this {
    return this.#add(type, caller, method, args, true)
  }

  off(type: Name, caller: unknown, method: Method, onceOnly = false): this {
    this.#drop(type, (it) => it.caller === caller && it.method === method && (!onceOnly || it.once))
    return this
  }

  /** All listeners of one event, or of all. */
  offAll(type?: Name): this {
    for (const name of type === undefined ? [...(this.#listeners?.keys() ?? [])] : [type]) this.#drop(name, () => true)
    return this
  }

  offAllCaller(caller: unknown, type?: Name): this {
    for (const name of type === undefined ? [...(this.#listeners?.keys() ?? [])] : [type])
      this.#drop(name, (it) => it.caller === caller)
    return this
  }

  /** Whether there is a listener whose caller counts. */
  hasListener(type: Name, counts: (caller: unknown) => boolean = () => true): boolean {
    return this.#listeners?.get(type)?.some(({ caller }) => counts(caller)) ?? false
  }

  /** The end of the dispatcher itself: unlike after `off`, a delivery under way still reaches all listeners. */
  protected forgetListeners(): void {
    for (const all of this.#listeners?.values() ?? []) listenerCount.now -= all.length
    this.#listeners = undefined
  }

  /** Delivers at once, in order of registration; a list is spread into separate arguments. True when there was a listener. */
  event(type: Name, data?: unknown): boolean {
    const all = this.#listeners?.get(type)
    if (!all) return false
    const payload = data === undefined ? [] : Array.isArray(data) ? data : [data]
    for (const it of [...all]) {
      if (it.removed) continue
      if (it.once) this.#drop(type, (other) => other === it)
      call(it.method, it.caller, [...it.args, ...payload])
    }
    return true
  }

  /** Called when an event gets its first listener or loses its last. */
  protected listenersChanged?(type: string): void

  #add(type: string, caller: unknown, method: Method, args: readonly unknown[], once: boolean): this {
    this.#listeners ??= new Map()
    const all = this.#listeners.get(type)
    const same = all?.find((it) => it.caller === caller && it.method === method)
    if (same) {
      Object.assign(same, { args, once })
      return this
    }
    const listener = { caller, method, args, once, removed: false }
    if (all) all.push(listener)
    else this.#listeners.set(type, [listener])
    listenerCount.now++
    if (!all) this.listenersChanged?.(type)
    return this
  }

  #drop(type: string, which: (listener: Listener) => boolean): void {
    const all = this.#listeners?.get(type)
    if (!all?.some(which)) return
    const kept: Listener[] = []
    for (const it of all) {
      if (which(it)) it.removed = true
      else kept.push(it)
    }
    listenerCount.now -= all.length - kept.length
    if (kept.length) this.#listeners!.set(type, kept)
    else {
      this.#listeners!.delete(type)
      if (all.length) this.listenersChanged?.(type)
    }
  }
}

/** Outlives its listeners: a node or script that ends leaves every bus by itself. */
export class EventBus extends EventDispatcher {
  static readonly all: EventBus[] = []

  constructor() {
    super()
    EventBus.all.push(this)
  }
}
