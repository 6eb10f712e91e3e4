import { type MockInstance, vi } from 'vitest'
import { Brio } from '../bridge'
import { type Atlas, clock, loader, pageLayout, view as root, stage } from '../engine'
import {
  E_RESOLUTION_TYPE,
  E_UI_TYPE,
  mantle,
  type PageView,
  type ParamReqOpenUI,
  type ParamReqProto,
} from '../framework'
import { connect } from '../framework/fixture'
import { COrraEngine } from './COrraEngine'
import { E_TYPE_DATA, GlobalDataCenter } from './family/GlobalDataCenter'
import { getCustomSaveData, restoreCustomSaveData } from './family/savedData'
import { loadPageConfig } from './pages/PageConfig'
import { pages } from './pages/pageClasses'

/** What the tests' pages offer, by page name. A class opens the real page, a record is laid over an empty one. */
export const views: Record<string, object> = {}

/** Names of the pages that were built, in order. */
export const built: string[] = []

/** Covers what lies below, as a real one does, and remembers what it was opened with. */
export class EmptyPage extends pageLayout('fixture.EmptyPage', root({})) {
  told: unknown[] = []

  setPageData(_resp: object, params: object): void {
    this.told.push(params)
  }
}
pages.register('EmptyPage', EmptyPage)

/** The app's own adapter, with the tests' pages. Only real pages load atlases, which stay for the next tests. */
class Stage extends COrraEngine {
  override async loadPictures(): Promise<void> {}
  override async loadPlist(path: string) {
    return { frames: {}, meta: { prefix: path } } as Atlas
  }
  override unloadPlistSyn(): void {}
  override async loadImage(path: string): Promise<string> {
    return path
  }
  override unloadImageSyn(): void {}
  override async loadTemplet(path: string): Promise<string> {
    return path
  }
  override unloadTemplet(): void {}

  override async loadPage(request: ParamReqOpenUI, above?: PageView) {
    const { page, type, atlas = [] } = request
    const view = views[page]
    if (typeof view === 'function') {
      const atlases = ['res/atlas/common/image.atlas', ...atlas]
      await Promise.all(atlases.map((path) => loader.load(path, { kind: 'atlas' })))
      // the test that opened the page has ended: a failure would close the page of that name in the next test
      if (engine !== this) return new Promise<never>(() => {})
    }
    built.push(page)
    if (typeof view === 'function') return super.loadPage(request, above)
    const { pageView } = await super.loadPage({ ...request, model: 'fixture', page: 'EmptyPage' }, above)
    const empty = pageView as unknown as EmptyPage
    // taps go through tips and covers
    empty.mouseThrough = type === E_UI_TYPE.STATIC_TOP || type > E_UI_TYPE.GUIDE
    Object.assign(empty, { name: page }, view)
    return { ...request, pageView } as Awaited<ReturnType<COrraEngine['loadPage']>>
  }

  override dispose(): void {
    stage.destroyChildren()
    stage.offAllCaller(this)
  }
  override clearResUnused(): void {}
}

/** For tests that hold back what a page loads, or watch what it frees. */
export let engine: COrraEngine

/** From now on pictures are loaded and freed as in the app; else the engine only says that they are there. */
export function loadPictures(): void {
  engine.loadImage = COrraEngine.prototype.loadImage
  engine.unloadImageSyn = COrraEngine.prototype.unloadImageSyn
}

/** Keeps a page from opening until the returned function is called. */
export function holdBack(page: string): () => void {
  let come = () => {}
  const coming = new Promise<void>((resolve) => (come = resolve))
  const { loadPage } = engine
  vi.spyOn(engine, 'loadPage').mockImplementation(async (request, above) => {
    if (request.page === page) await coming
    return loadPage.call(engine, request, above)
  })
  return come
}

/** Bridge, page table and a new framework without pages, for a user who is new to the server. */
export async function start(): Promise<void> {
  loader.basePath = '/'
  clock.hold()
  // the same page may open again only after a second
  await clock.advance(1000)
  await connect()
  await loadPageConfig()
  await mantle.destroy()
  engine = new Stage(() => {})
  await mantle.init({ engine, resolution: E_RESOLUTION_TYPE.RATIO_OTHER, orraMajorVersion: 1 })
  mantle.setDomainSyn({ url: location.origin })
  Brio.requestHeaders = { Authorization: `login-${crypto.randomUUID()}` }
  built.length = 0
  for (const page in views) delete views[page]
}

/** The phone starts the app anew: the page table is read again, and only what the app has saved comes back. */
export async function restart(): Promise<void> {
  const pages = mantle.debugGetUIManager()
  const saved = await pages.serialize()
  const value = JSON.parse(JSON.stringify(getCustomSaveData()))
  await mantle.closeAllUI()
  await clock.advance(1000)
  await loadPageConfig()
  const { TYPE_USER_SETTING, TYPE_ACTIVITY_DATA } = E_TYPE_DATA
  for (const type of [TYPE_USER_SETTING, TYPE_ACTIVITY_DATA]) await GlobalDataCenter.instance.replaceData(type, {})
  await restoreCustomSaveData({ key: 'custom_state', value })
  await pages.deserialze(saved)
}

/** What is answered to a path or an action: a value, an error that refuses, or a function of what was sent. */
export type Replies = Record<string, unknown>

const answerTo = (replies: Replies, name: string, data: unknown): unknown => {
  const reply = replies[name]
  return typeof reply === 'function' ? reply(data) : reply
}

const asked = vi.fn<(path: string, data: object) => void>()
let server: Replies = {}

/** Answers in the server's place, until the test ends; the stand-in answers the rest. The mock tells what was asked since the first call. */
export function serverSays(replies: Replies = {}): typeof asked {
  const { reqProto } = mantle
  if (vi.isMockFunction(reqProto)) {
    Object.assign(server, replies)
    return asked
  }
  server = { ...replies }
  asked.mockClear()
  vi.spyOn(mantle, 'reqProto').mockImplementation((async (request: ParamReqProto) => {
    const { proto, reqData } = request
    asked(proto, reqData as object)
    if (!Object.hasOwn(server, proto)) return reqProto(request)
    const respData = await answerTo(server, proto, reqData)
    if (respData instanceof Error) throw respData
    return { proto, respData, protoData: { code: 200, data: respData } }
  }) as typeof reqProto)
  return asked
}

let phone: Replies = {}

/** Answers in the phone's place, by action; the stand-in answers the rest. The mock tells all that was asked of it. */
export function phoneSays(replies: Replies = {}): MockInstance<typeof Brio.callNative> {
  const { callNative } = Brio
  if (vi.isMockFunction(callNative)) {
    Object.assign(phone, replies)
    return callNative
  }
  phone = { ...replies }
  return vi.spyOn(Brio, 'callNative').mockImplementation(async (action, data, result) => {
    if (Object.hasOwn(phone, action)) result?.((await answerTo(phone, action, data)) as never)
    else callNative(action, data, result)
  })
}
