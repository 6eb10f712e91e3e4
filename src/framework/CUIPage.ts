/*
 * Holds what belongs to one open page from its registration to its close. The request is set right
 * after construction and the view follows once the engine has built it. Meanwhile two sets gather
 * what has to end before and after the view is unloaded. Closing runs the page's hook, the first
 * set, the unloading and the second set in that order.
 */
import { norvane } from '../bridge'
import { CCaptureTexture } from './CCaptureTexture'
import { CDisposableSet, type IDispose } from './disposables'
import { getEngine, getLogger } from './slots'
import type { PageView, ParamClosePage, ParamReqOpenUI } from './ui'

const MB = 1024 * 1024

/** One open page: its request, its view once that is built, and what ends with it. */
export class CUIPage<View = PageView> {
  mParamReqOpenUI!: ParamReqOpenUI
  mPageNode?: View

  private readonly mDisposeBeforePageRemove = new CDisposableSet()
  private readonly mDisposeAfterPageRemove = new CDisposableSet()
  private readonly mTextureSnap?: CCaptureTexture

  constructor() {
    // Taken before the page loads anything, so the comparison at its close covers the page's whole
    // life.
    if (norvane.IS_CHECK_PAGE_TEXUTRE_LEAK)
      this.mTextureSnap = new CCaptureTexture(() => getEngine().captureUsingTextures()).start()
  }

  setData(request: ParamReqOpenUI): this {
    this.mParamReqOpenUI = request
    return this
  }
  getData(): ParamReqOpenUI {
    return this.mParamReqOpenUI
  }
  setPageNode(view: View): void {
    this.mPageNode = view
  }
  getPageNode(): View | undefined {
    return this.mPageNode
  }
  /** A page that has closed meanwhile ends the item at once. */
  addDisposeBeforePageRemove(item?: IDispose | null): void {
    this.mDisposeBeforePageRemove.add(item)
  }
  addDisposeAfterPageRemove(item?: IDispose | null): void {
    this.mDisposeAfterPageRemove.add(item)
  }

  /** Closes the page. Whatever fails on the way, the view goes and its resources are given back. */
  dispose(param?: ParamClosePage): void {
    const request = this.mParamReqOpenUI
    const { page } = request
    const view = this.mPageNode as PageView | undefined
    const step = (what: string, act: () => void) => {
      try {
        act()
      } catch (error) {
        getLogger().warn(`${what}报错[${page}]:${error}`)
      }
    }
    // The hook runs while view, request and resources are still in place; `param` goes no further
    // than here.
    step('关闭页面onPageClose', () => view?.onPageClose?.(param))
    step('关闭页面', () => this.mDisposeBeforePageRemove.dispose())
    if (view) step('卸载页面unloadPageSyn', () => getEngine().unloadPageSyn(request))
    // References to shared atlases and pictures end only after the view that shows them is
    // unloaded.
    step('关闭页面', () => this.mDisposeAfterPageRemove.dispose())
    // Without this answer `closeSelfUI` rejects for a closed view, instead of closing a page
    // opened later under the same name.
    if (view) delete view.mParamRespOpenUI
    this.mPageNode = undefined
    // From here on `getData` gives undefined, and a second `dispose` would throw on reading
    // `page`. The manager takes a record off its list first, so it closes each one once.
    delete (this as Partial<CUIPage<View>>).mParamReqOpenUI
    this.reportTextures()
  }

  private reportTextures(): void {
    const more = this.mTextureSnap?.end().diff().more ?? []
    if (!more.length) return
    const ram = more.reduce((sum, texture) => sum + texture.ram, 0)
    // Cuts to two decimals: 1600000 / 1048576 is 1.5258…, logged as 1.52.
    const size = Math.floor((ram / MB) * 100) / 100
    getLogger().warn(`纹理内存泄漏: ${size}  MB,\n${JSON.stringify(more, null, 2)}`)
  }
}
