/*
 * Passes named messages between the bridge and the app's listeners, with one emitter for each
 * name. A name is signed up with `Brio` when its first listener comes and signed off when its last
 * one goes, through the emitter's hooks. Native messages and `send` both end in `boardcast`, which
 * fires the emitter. Blocking a name or disposing the manager stops them on the way.
 */
import { Brio, type NativeMsg } from '../bridge'
import { CEventEmitter, type EmitterOptions } from './CEventEmitter'
import { CReferenceMap } from './CReferenceMap'
import type { IDispose } from './disposables'
import { getLogger } from './slots'

/** One emitter for each name. */
export class CEventEmitterMap extends CReferenceMap<string, CEventEmitter> {
  constructor(private readonly options: EmitterOptions) {
    super()
  }

  find(name: string): CEventEmitter | undefined {
    return this.mReferences.get(name)?.obj
  }
  override dispose(): void {
    // The base class only clears its map and does not call `destroyObject`, so the emitters have
    // to be disposed before it.
    for (const { obj } of this.mReferences.values()) obj.dispose()
    super.dispose()
  }
  protected createObject(name: string): CEventEmitter {
    return new CEventEmitter(name, this.options)
  }
  protected destroyObject(_name: string, emitter: CEventEmitter): void {
    emitter.dispose()
  }
}

/** Carries named messages between the shell and the listeners in the app. */
export class CMessageManager implements IDispose {
  private mIsDisposed = false
  private readonly mBlocked = new Set<string>()
  private mEmitters?: CEventEmitterMap

  /** Gives undefined once the manager is disposed. */
  regist<Data = unknown>(
    messageName: string,
    listener: (data: Data) => void,
    thisArgs?: unknown,
  ): IDispose | undefined {
    if (this.mIsDisposed) return undefined
    this.mEmitters ??= new CEventEmitterMap({
      onFirstListenerAddAfter: ({ eventName }) => {
        getLogger().debug('注册事件:{0}', eventName)
        Brio.onNativeMsg(eventName, this.onNativeMsg)
      },
      onLastListenerRemoveAfter: ({ eventName }) => {
        getLogger().debug('卸载事件:{0}', eventName)
        Brio.offNativeMsg(eventName, this.onNativeMsg)
      },
    })
    // `get` counts a reference and `find` does not. The one reference taken at creation is never
    // given back, so an emitter without listeners stays until the manager is disposed.
    const emitter = this.mEmitters.find(messageName) ?? this.mEmitters.get(messageName)!.obj
    return emitter.event(listener as (data: unknown) => void, thisArgs)
  }

  /** To the shell and to the app's listeners. */
  send(messageName: string, params?: unknown): void {
    if (this.isShut(messageName)) return
    getLogger().debug('广播事件到原生:{0}', messageName)
    Brio.callNative(messageName, params as object | undefined)
    this.boardcast(messageName, params)
  }

  /** To the app's listeners alone. */
  boardcast(messageName: string, data?: unknown): void {
    if (this.isShut(messageName)) return
    getLogger().debug('广播事件到H5:{0}', messageName)
    const emitter = this.mEmitters?.find(messageName)
    if (emitter) emitter.fire(data)
    else getLogger().debug('H5不存在该消息处理:{0}', messageName)
  }

  /** Blocked messages are dropped, not kept for later. */
  addBlockMessage(messageName: string): void {
    this.mBlocked.add(messageName)
  }
  removeBlockMessage(messageName: string): void {
    this.mBlocked.delete(messageName)
  }
  clearBlockMessage(): void {
    this.mBlocked.clear()
  }

  dispose(): void {
    if (this.mIsDisposed) return
    this.mIsDisposed = true
    // Emitters that still have listeners run their last-listener hook here, which takes the name
    // off `Brio`.
    this.mEmitters?.dispose()
    this.mEmitters = undefined
    this.clearBlockMessage()
  }

  private isShut(messageName: string): boolean {
    return this.mIsDisposed || this.mBlocked.has(messageName)
  }

  /**
   * An arrow function in a field: it keeps `this`, and signing on and off pass the same function.
   */
  private readonly onNativeMsg = ({ action, data }: NativeMsg): void => {
    getLogger().debug('原生广播事件到H5:{0}', action)
    this.boardcast(action, data)
  }
}
