import { Brio } from '../bridge'
import { clock, EventDispatcher, endOf, loader } from '../engine/common'
import { mantle, type ParamReqOpenUI } from '../framework'
import { connect, Engine, Page, start as startFramework } from '../framework/fixture'
import { loadPageConfig } from './PageConfig'

/** What pages offer, by page name; any other page is an empty one. */
export const views: Record<string, object> = {}

/** Names of the pages that were built, in order. */
export const built: string[] = []

class Stage extends Engine {
  override async loadPage(request: ParamReqOpenUI) {
    const { page } = request
    built.push(page)
    const view = views[page]
    return { ...request, pageView: (view instanceof EventDispatcher ? view : Object.assign(new Page(), view)) as Page }
  }

  /** As in the app, a page ends with its timers and with what it hears elsewhere. */
  override unloadPageSyn(request: ParamReqOpenUI): void {
    super.unloadPageSyn(request)
    const view = views[request.page]
    if (view) endOf(view)
  }
}

/** Holds back what a page loads. */
export let engine: Engine

/** Pictures come and go as in the app; else the engine only says that they are there. */
export function loadPictures(): void {
  engine.loadImage = async (path) => {
    if (!(await loader.load(path, { kind: 'image' }))) throw new Error(`no ${path}`)
    return path
  }
  engine.unloadImageSyn = (path) => loader.clear(path)
}

/** Bridge, page table and a new framework without pages, for a user whom the server has never seen. */
export async function start(): Promise<void> {
  loader.basePath = '/'
  clock.hold()
  // the same page may open again only after a second
  await clock.advance(1000)
  await connect()
  await loadPageConfig()
  await mantle.destroy()
  engine = new Stage()
  await startFramework(engine)
  mantle.setDomainSyn({ url: location.origin })
  Brio.requestHeaders = { Authorization: `login-${crypto.randomUUID()}` }
  built.length = 0
  for (const page in views) delete views[page]
}
