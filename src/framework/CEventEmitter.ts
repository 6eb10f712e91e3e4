/*
 * Delivers one kind of event to a list of listeners and tells its owner, through hooks, when the
 * first listener comes and the last one goes. `event` hands out a registering function whose
 * handle removes just that one listener. `fire` does not call listeners straight from the list but
 * through a queue, which nested calls share. After `dispose` the list and the queue are gone, and
 * older handles do nothing.
 */
import { CList } from './CList'
import type { IDispose } from './disposables'

type Listener<Data> = (data: Data) => void
/** A bare listener, or one with its receiver. */
type Entry<Data> = Listener<Data> | [Listener<Data>, unknown]

export interface EmitterOptions<Data = unknown> {
  onFirstListenerAddBefore?(emitter: CEventEmitter<Data>): void
  onFirstListenerAddAfter?(emitter: CEventEmitter<Data>): void
  onListenerAddAfter?(emitter: CEventEmitter<Data>, listener: Listener<Data>, receiver?: unknown): void
  onLastListenerRemoveAfter?(emitter: CEventEmitter<Data>): void
}

type Register<Data> = (
  listener: Listener<Data>,
  receiver?: unknown,
  disposables?: { add(item: IDispose): unknown } | IDispose[],
) => IDispose

/** One kind of event. Every registration is ended by the handle that it returns. */
export class CEventEmitter<Data = unknown> implements IDispose {
  static readonly EMPTY_DISPOSE = (): void => {}

  private mListeners?: CList<Entry<Data>>
  private mDelivers?: CList<[Entry<Data>, Data]>
  private mEventSign?: Register<Data>
  private mIsDisposed = false

  constructor(
    private readonly mEventName: string,
    private readonly mOptions: EmitterOptions<Data> = {},
  ) {}

  get eventName(): string {
    return this.mEventName
  }
  get isDisposed(): boolean {
    return this.mIsDisposed
  }

  get event(): Register<Data> {
    this.mEventSign ??= (listener, receiver, disposables) => {
      const handle = this.register(listener, receiver)
      if (Array.isArray(disposables)) disposables.push(handle)
      else disposables?.add(handle)
      return handle
    }
    return this.mEventSign
  }

  /** Listeners see events in the order in which they were fired, also events that a listener fires meanwhile. */
  fire(param: Data): void {
    if (!this.mListeners) return
    this.mDelivers ??= new CList()
    // The receivers are settled before the first call: a listener added meanwhile misses this
    // event, and one removed meanwhile still gets it. If A and B listen and A fires 2 while
    // handling 1, the queue becomes B1, A2, B2, and the inner call empties it before A goes on.
    for (const it = this.mListeners.iterator(); it.next(); ) this.mDelivers.push_back([it.value()!, param])
    // gone when a listener disposes the emitter
    while (this.mDelivers && !this.mDelivers.empty()) {
      const [entry, data] = this.mDelivers.pop_front()!
      if (Array.isArray(entry)) entry[0].call(entry[1], data)
      else entry(data)
    }
  }

  dispose(): void {
    this.mIsDisposed = true
    const listened = !!this.mListeners && !this.mListeners.empty()
    this.mListeners = undefined
    this.mDelivers = undefined
    if (listened) this.mOptions.onLastListenerRemoveAfter?.(this)
  }

  private register(listener: Listener<Data>, receiver: unknown): IDispose {
    this.mListeners ??= new CList()
    const listeners = this.mListeners
    // True again after the last listener has gone, so the hooks run at every change from none to
    // one.
    const first = listeners.empty()
    if (first) this.mOptions.onFirstListenerAddBefore?.(this)
    const place = listeners.push_back(receiver ? [listener, receiver] : listener)
    if (first) this.mOptions.onFirstListenerAddAfter?.(this)
    this.mOptions.onListenerAddAfter?.(this, listener, receiver)
    const handle: IDispose = {
      dispose: () => {
        // A second removal would find an item without neighbours, and joining its two empty sides
        // would wipe the list's head and tail.
        handle.dispose = CEventEmitter.EMPTY_DISPOSE
        if (this.mIsDisposed) return
        listeners.remove_by_iterator(place)
        if (listeners.empty()) this.mOptions.onLastListenerRemoveAfter?.(this)
      },
    }
    return handle
  }
}
