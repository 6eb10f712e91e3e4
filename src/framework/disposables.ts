/*
 * Gives owners a way to end other objects along with themselves: a set for many, a holder for one
 * that may be replaced. Both can be emptied and used again until they are disposed; after that,
 * whatever is handed to them is ended at once instead of kept. When the leak check is on, each
 * container starts a timer as it is made and is marked on disposal, so that a timer finding no
 * mark logs the place of creation.
 */
import { norvane } from '../bridge'
import { clock } from '../engine/common'
import { CSDKError, E_SDK_ERROR_TYPE } from './CSDKError'
import { getLogger } from './slots'

/** Anything that can be ended. */
export interface IDispose {
  dispose(param?: unknown): void
}

export const DISPOSE_NONE: IDispose = Object.freeze({ dispose: () => {} })

const LEAK_AFTER = 5000
/**
 * Read once as the module loads; changing the flag later has no effect on this copy.
 */
const leakCheck = norvane.IS_CHECK_DISPOSE

/** What the leak check sees of a container. */
interface Marked {
  __norvane_tag_dispose__?: boolean
}

/** Logs where a container was made, if it hasn't been disposed after some seconds. */
const watch = (container: Marked): void => {
  if (!leakCheck) return
  // The error is made now, not in the timer, because only now does the stack lead to whoever made
  // the container.
  const { stack } = new CSDKError('潜在的资源泄漏')
  clock.once(LEAK_AFTER, container, () => container.__norvane_tag_dispose__ || getLogger()?.warn(stack))
}

const mark = (container: Marked): void => {
  if (leakCheck) container.__norvane_tag_dispose__ = true
}

const tooLate = () => new CSDKError('添加资源到一个已经释放的资源释放集内，流程是否出错?')

/** Ends its members together, in the order in which they came. */
export class CDisposableSet implements IDispose {
  __norvane_tag_dispose__?: boolean
  private readonly mDisposeSet = new Set<IDispose>()
  private mIsDisposed = false

  constructor() {
    watch(this)
  }

  get isDisposed(): boolean {
    return this.mIsDisposed
  }

  add<T extends IDispose | null | undefined>(item: T): T {
    if (!item) return item
    if ((item as IDispose) === this) throw new CSDKError('不能添加自己到资源释放集内', E_SDK_ERROR_TYPE.THROW)
    if (this.mIsDisposed) {
      // The stack shows who came too late. The item still ends, without a `param`, so a load that
      // finishes after its page has closed leaves nothing behind.
      const { stack } = tooLate()
      getLogger()?.warn(stack)
      item.dispose()
    } else this.mDisposeSet.add(item)
    return item
  }

  /** Ends the members; new ones may come. */
  clear(param?: unknown): void {
    for (const item of this.mDisposeSet) item.dispose(param)
    this.mDisposeSet.clear()
  }

  dispose(param?: unknown): void {
    if (this.mIsDisposed) return
    mark(this)
    // Set before the members end: one that adds another item meanwhile gets it ended at once, and
    // one that disposes this set again returns early.
    this.mIsDisposed = true
    this.clear(param)
  }
}

/** Owns one object at a time. */
export class CDisposableHolder<T extends IDispose = IDispose> implements IDispose {
  __norvane_tag_dispose__?: boolean
  private mHolder?: T
  private mIsDisposed = false

  constructor() {
    watch(this)
  }

  get isDisposed(): boolean {
    return this.mIsDisposed
  }

  get value(): T | undefined {
    return this.mHolder
  }
  set value(item: T | null | undefined) {
    // Assigning the same object again must not end it, as it stays in use.
    if (item === this.mHolder) return
    if ((item as unknown) === this) throw new CSDKError('不能添加自己进资源释放实例里', E_SDK_ERROR_TYPE.THROW)
    if (this.mIsDisposed) {
      if (!item) return
      tooLate()
      item.dispose()
      return
    }
    // The old object ends before the new one is stored.
    this.clear()
    this.mHolder = item ?? undefined
  }

  clear(): void {
    const old = this.mHolder
    // Emptied first, so a `clear` called from within the old object's `dispose` finds nothing to
    // end twice.
    this.mHolder = undefined
    old?.dispose()
  }

  dispose(): void {
    if (this.mIsDisposed) return
    mark(this)
    this.mIsDisposed = true
    this.clear()
  }
}
