/*
 * Plays both neighbours of the framework for the tests: an engine that records requests instead of
 * drawing, and a phone shell that answers bridge messages from its own memory. The tests run
 * connect first, which puts the phone under the bridge, then start, which hands an engine to
 * mantle, then open, which gives the page's view. Messages from the framework reach Phone.call,
 * and answers or events go back through Phone.tell. What happened is read afterwards from the
 * lists that engine, phone and pages keep.
 */
import { Brio, brio, type NativeMsg, norvane } from '../bridge'
import { EventDispatcher, Handler, loader, type Method, platform } from '../engine/common'
import {
  E_RESOLUTION_TYPE,
  E_UI_TYPE,
  type IHostEngine,
  mantle,
  type PageView,
  type ParamReqOpenUI,
  type ParamRespOpenUI,
} from '.'

/** A page that draws nothing and remembers what it was told. */
export class Page extends EventDispatcher {
  visible = true
  leaving = false
  /**
   * In order of arrival: the params of each setPageData, 'fold', 'unfold', and 'close' or, if a
   * parameter came along, ['close', param].
   */
  told: unknown[] = []
  resp!: ParamRespOpenUI

  setPageData(resp: ParamRespOpenUI, params: object): void {
    this.resp = resp
    this.told.push(params)
  }
  onPageFold(): void {
    this.told.push('fold')
  }
  onPageUnfold(): void {
    this.told.push('unfold')
  }
  onPageClose(param?: object): void {
    this.told.push(param ? ['close', param] : 'close')
  }
}

/** An engine without pictures. `done` lists what it was asked; files and pages in `broken` fail. */
export class Engine implements IHostEngine {
  done: string[] = []
  broken = new Set<string>()
  /**
   * Page classes by page name. A name without an entry gets a plain Page.
   */
  pages: Record<string, new () => object> = {}
  app: object | undefined = { level: 3 }
  restored: unknown[] = []
  timeOuts: unknown[] = []

  /** The next load of `path` waits until the returned function is called. */
  hold(path: string): () => void {
    // The promise runs its executor at once, so the real resolver has replaced this empty function
    // before hold returns it.
    let release = () => {}
    const waiting = new Promise<void>((resolve) => {
      release = resolve
    })
    this.waiting.set(path, waiting)
    return release
  }
  private waiting = new Map<string, Promise<void>>()

  private async load<T>(path: string, result: T): Promise<T> {
    // Noted before the wait, so a test can see that a held load has begun.
    this.done.push(`load ${path}`)
    await this.waiting.get(path)
    // A hold counts for one wait; later loads of the path run through.
    this.waiting.delete(path)
    // Looked up after the wait, so a path may still be added to `broken` while its load is held.
    if (this.broken.has(path)) throw new Error(`no ${path}`)
    return result
  }
  /**
   * Must stay above the unload fields: initialisers run from top to bottom, and these copy the
   * value that `free` has at that moment.
   */
  private free = (path: string): void => {
    this.done.push(`free ${path}`)
  }

  /**
   * Any atlas has the same two slices. For the path 'x' the prefix is 'x/', which makes the
   * address of the first 'x/a.png'.
   */
  loadPlist = (path: string) => this.load(path, { frames: { 'a.png': {}, 'b.png': {} }, meta: { prefix: `${path}/` } })
  loadImage = (path: string) => this.load(path, path)
  loadTemplet = (path: string) => this.load(path, path)
  unloadPlistSyn = this.free
  unloadImageSyn = this.free
  unloadTemplet = this.free

  async loadPictures(_request: ParamReqOpenUI, _load: (path: string) => Promise<void>): Promise<void> {}
  /**
   * Loads under the page's name, so `hold` and `broken` work with page names, too. The page above
   * is ignored: no order of layers is kept here.
   */
  async loadPage(request: ParamReqOpenUI, _above?: PageView) {
    await this.load(request.page, null)
    const pageView = new (this.pages[request.page] ?? Page)() as Page
    return { ...request, pageView }
  }
  unloadPageSyn({ page }: ParamReqOpenUI): void {
    this.free(page)
  }
  getPageUIView = () => ({ type: 'View' })

  createHandle = (callback: Method) => Handler.once(null, callback)
  screenTouchable(on: boolean): void {
    this.done.push(on ? 'touch' : 'no touch')
  }
  showLoading(): void {
    this.done.push('cover')
  }
  hideLoading(): void {
    this.done.push('uncover')
  }
  onNetworkTimeOut(request: object): void {
    this.timeOuts.push(request)
  }
  captureUsingTextures = () => ({ list: [] })
  dispose(): void {
    this.done.push('dispose')
  }
  clearResUnused(): void {
    this.done.push('clear')
  }
  async setEngineRenderState(on: boolean): Promise<void> {
    this.done.push(on ? 'show' : 'hide')
  }
  playVideo(): void {}
  getCustomSaveDataWhenDestoryOrraH5 = () => this.app
  async setCustomSaveDataWhenRestoreOrraH5(saved: unknown): Promise<void> {
    this.restored.push(saved)
  }
  async setCourseResult(): Promise<void> {
    this.restored.push('course')
  }
}

/** The shell of a phone: its memory outlives a shutdown of the script UI. */
export class Phone {
  sent: NativeMsg[] = []
  memory = new Map<string, unknown>()
  /** Replies by action; an action without one stays unanswered. */
  replies: Record<string, (data: Record<string, unknown>) => unknown> = {
    initH5: () => ({}),
    requestOpenView: (data) => ({ ...data, type: 'H5', returnCode: 0 }),
    setLocalData: ({ key, value }) => {
      // Keeps a copy, so that changes made to an object after saving do not reach the memory.
      this.memory.set(key as string, structuredClone(value))
      return { returnCode: 0, key }
    },
    getLocalData: ({ key }) => {
      const value = this.memory.get(key as string)
      // 300 is the answer for a key without a value, be it missing, null or undefined.
      return { returnCode: value == null ? 300 : 0, value }
    },
    cross: (data) => data,
  }

  call = (_method: string, message: object): void => {
    const { action, msgid, data } = message as NativeMsg<Record<string, unknown>>
    // Noted before the reply, because the reply runs within this call and may make the framework
    // send more.
    this.sent.push({ action, msgid, data })
    const reply = this.replies[action]
    // A message without msgid expects no reply. One that has it gets its own msgid back, under a
    // name made from the action: setLocalData is answered as setLocalDataResult.
    if (reply && msgid) this.tell(`${action}Result`, reply(data!), msgid)
  }
  tell(action: string, data?: unknown, msgid = ''): void {
    brio.native.nativeCallJS({ action, msgid, data })
  }
  /** What the shell got, without the log. */
  actions(): string[] {
    return this.sent.map(({ action }) => action).filter((action) => action !== 'action_log')
  }
}

/** Quiet, so that a failure can be read. */
export async function connect(phone?: Phone): Promise<void> {
  console.debug = () => {}
  Object.assign(norvane, { LOG_DEBUG: false, LOG_INFO: false, LOG_SDK: false, LOG_WARN: false })
  loader.put('version.json', { 'old.mp3': 'new.mp3' }, 'json')
  // Without a phone there is no platformClasses, hence no shell. With one, newObject gives the
  // same phone each time, so its memory and its list of messages carry over.
  Object.assign(globalThis, { platformClasses: phone && { newObject: () => phone } })
  platform.isAndroid = !!phone
  await Brio.init()
}

export const start = (engine: Engine) =>
  mantle.init({ engine, resolution: E_RESOLUTION_TYPE.RATIO_OTHER, orraMajorVersion: 1 })

export const request = (page: string, type = E_UI_TYPE.LAYER_2, more: Partial<ParamReqOpenUI> = {}) => ({
  model: 'm',
  page,
  type,
  ...more,
})

/** Opens a page and gives its view. */
export async function open(page: string, type?: E_UI_TYPE, more?: Partial<ParamReqOpenUI>): Promise<Page> {
  // Opening and looking up share one request, so both name the same page and type.
  const req = request(page, type, more)
  await mantle.openUI(req)
  return mantle.getPage<Page>(req)!.mPageNode!
}
