import { Brio } from '../bridge'
import type { CMessageManager } from './CMessageManager'
import { CSDKError, Refusal } from './CSDKError'
import { CUIPage } from './CUIPage'
import { DISPOSE_NONE, type IDispose } from './disposables'
import { formatString } from './formatString'
import { E_ERROR_CODE, message } from './message'
import { openUnguarded } from './open'
import { PageResources } from './PageResources'
import { getEngine, getLogger, sendMessageSyn } from './slots'
import { TransitionCover } from './TransitionCover'
import {
  E_PARAM_PASS_TYPE,
  type E_RESOLUTION_TYPE,
  E_UI_TYPE,
  type PageServices,
  type PageView,
  type ParamClosePage,
  type ParamCloseUI,
  type ParamReqOpenUI,
  type ParamRespOpenUI,
} from './ui'

interface BrioParamRespOpenView {
  /** "H5": the page opens here. */
  type?: string
  returnCode?: number
}

/** The open pages of all levels. */
export class CUIManager extends PageResources implements IDispose {
  /** By level; the last page of a level lies on top. */
  private readonly mPages: CUIPage[][] = Array.from({ length: E_UI_TYPE.MAX }, () => [])
  private readonly mCover = new TransitionCover(() =>
    this.mPages[E_UI_TYPE.TRANSLATE]!.flatMap((record) => record.mPageNode ?? []),
  )

  private mEra = 0

  constructor(
    private readonly mResolution: E_RESOLUTION_TYPE,
    private mMsgManagerRef?: CMessageManager,
  ) {
    super()
  }

  async init(): Promise<void> {}

  get pages(): readonly (readonly CUIPage[])[] {
    return this.mPages
  }

  /** Registers the page at once, then asks the shell whether it may open here. */
  async reqOpenUI(request: ParamReqOpenUI, above?: CUIPage): Promise<ParamReqOpenUI & { result: number }> {
    const { model, page, type, params, playTrans } = request
    request.zOrder ??= 0
    const record = model === '' ? undefined : this.addPage(model, page, type, request.zOrder, request, above)
    if (model !== '' && !record) throw new Refusal(`${page}已经存在, 打开失败`)
    if (playTrans) await new Promise<void>((covered) => this.showTransAnima(covered))
    const { type: where, returnCode } = await new Promise<BrioParamRespOpenView>((resolve) => {
      Brio.requestOpenView(model, page, params, getEngine().createHandle(resolve))
    })
    if (where === 'H5' && returnCode === 0) return { ...request, result: 0 }
    this.giveUp(request, record)
    if (returnCode === 0) throw new Refusal('打开原生页面')
    const msg = formatString('brio requestOpenView 返回值不为0, 为{1}, 打开{0}失败', page, returnCode)
    const data = { code: E_ERROR_CODE.OPEN_UI_FAILED, msg, action: 'H5要求打开页面', param: {} }
    sendMessageSyn({ messageName: message.H52NT_FAILED, data })
    throw new CSDKError(msg)
  }

  /**
   * Loads what the page needs, has it built and hides what lies below.
   * `record` is the one that this open registered, `pictures` those that are on their way already.
   */
  async openUI(
    request: ParamReqOpenUI,
    record = this.getPage(request.model, request.page, request.type),
    pictures?: Promise<unknown>,
  ): Promise<ParamRespOpenUI> {
    const { page, type } = request
    request.resolution ??= this.mResolution
    const check = () => {
      if (record && this.mPages[type]?.includes(record)) return record
      throw new Refusal(`页面实体不存在:${page}`)
    }
    try {
      const owner = check()
      await Promise.all([...this.collectNeedList(request, owner), pictures ?? this.loadPictures(request, owner)])
      check()
      const built = await getEngine().loadPage(request, this.pageOver(request, true)?.mPageNode)
      if (!this.mPages[type]!.includes(record!)) getEngine().unloadPageSyn(request)
      const result: ParamRespOpenUI = { ...built, ...this.services(check()) }
      if (result.pageView) {
        result.pageView.mParamRespOpenUI = result
        record!.setPageNode(result.pageView)
      } else getLogger().warn(`页面没有视图, 请检查页面代码与布局名称是否一致:${page}`)
      if (type < E_UI_TYPE.TIPS)
        for (let level = E_UI_TYPE.LAYER_1; level < type; level++) this.setLevelPagesShowable(level, false)
      this.setLevelPagesShowable(type, true)
      return result
    } catch (error) {
      this.giveUp(request, record)
      throw error
    }
  }

  /** Gives undefined when the page is open already. */
  addPage(
    model: string,
    page: string,
    type: E_UI_TYPE,
    zOrder: number,
    request: ParamReqOpenUI,
    above?: CUIPage,
  ): CUIPage | undefined {
    const level = this.mPages[type]
    if (!level) throw new CSDKError(`页面${page}的层级不存在:${type}`)
    if (this.getPage(model, page, type)) return undefined
    getLogger().debug(`打开页面:${page}`)
    const record = new CUIPage().setData(request)
    const place = level.findIndex((other) => other === above || (other.getData().zOrder ?? 0) > zOrder)
    level.splice(place < 0 ? level.length : place, 0, record)
    return record
  }
  /** The next page that lies over this one on its level. */
  pageOver({ model, page, type }: ParamCloseUI, isBuilt = false): CUIPage | undefined {
    const level = this.mPages[type] ?? []
    const place = model && page ? level.indexOf(this.getPage(model, page, type)!) : -1
    return place < 0 ? undefined : level.slice(place + 1).find((other) => !isBuilt || other.mPageNode)
  }

  async closeUI(param: ParamCloseUI): Promise<ParamCloseUI> {
    const { model, page, type } = param
    if (!(model && page ? this.removePage(model, page, type) : this.removeType(type))) {
      throw new CSDKError(
        model || page ? `关闭页面失败, 页面没有打开${page}` : `关闭层级失败, 该成绩没有打开的页面${type}`,
      )
    }
    const top = this.getTopPageLevel()
    if (top !== undefined) this.setLevelPagesShowable(top, true)
    return param
  }
  closeSelfUI(view: object): Promise<ParamCloseUI> {
    const own = (view as Partial<PageView>).mParamRespOpenUI
    return own ? this.closeUI(own) : Promise.reject('closeSelfUI - 关闭页面失败')
  }
  /** Grows whenever all pages are closed, also by a shutdown: a change of pages that began before is given up. */
  get era(): number {
    return this.mEra
  }
  /** Closes all but the background and the level `STATIC_TOP`: tip, toast, loading cover. */
  async closeAllUI(param?: ParamClosePage): Promise<void> {
    this.mEra++
    this.hideTransAnima()
    for (let type = E_UI_TYPE.TRANSLATE; type >= E_UI_TYPE.LAYER_1; type--)
      if (type !== E_UI_TYPE.STATIC_TOP) this.clearLevel(type, param)
    this.setLevelPagesShowable(E_UI_TYPE.STATIC_BACK, true)
  }
  /** Whether the level had pages. */
  removeType(type: E_UI_TYPE): boolean {
    return this.clearLevel(type)
  }
  removePage(model: string, page: string, type: E_UI_TYPE, param?: ParamClosePage): boolean {
    return this.remove(type, this.getPage(model, page, type), param)
  }
  clearPage(param?: ParamClosePage): void {
    for (let type = E_UI_TYPE.TRANSLATE; type >= E_UI_TYPE.STATIC_BACK; type--) this.clearLevel(type, param)
  }
  dispose(param?: ParamClosePage): void {
    this.mEra++
    this.clearPage(param)
    this.mMsgManagerRef = undefined
  }

  getPage(model: string, page: string, type: E_UI_TYPE): CUIPage | undefined {
    return this.mPages[type]?.find(({ mParamReqOpenUI: own }) => own.page === page && own.model === model)
  }
  getTopPageLevel(): E_UI_TYPE | undefined {
    const level = this.mPages.findLastIndex((pages) => pages.length > 0)
    return level < 0 ? undefined : level
  }
  getTopPage(): CUIPage | undefined {
    const level = this.getTopPageLevel()
    if (level !== undefined) return this.mPages[level]!.at(-1)
    getLogger().warn('获得最高层页面失败')
    return undefined
  }

  /** Called when a screen of the shell that lay over the top page has closed. */
  async flushTopPage(): Promise<void> {
    const record = this.getTopPage()
    if (!record) return getLogger().warn('顶层页面不存在, onPageUnfold失败')
    const { model, page } = record.getData()
    if (!record.mPageNode) return getLogger().warn(`警告: 页面节点不存在, onPageUnfold失败:${page}`)
    getLogger().info('刷新最顶层UI:{0}-{1}', model, page)
    callHook(record, 'onPageUnfold')
  }

  /** Shows or hides a level; only pages that change hear of it. */
  setLevelPagesShowable(type: E_UI_TYPE, show: boolean): void {
    for (const record of [...this.mPages[type]!]) {
      const view = record.mPageNode
      if (!view) getLogger().warn(`警告:该页面pageNode为空, 是否初始化失败?:${record.getData().page}`)
      else if (view.visible !== show) {
        view.visible = show
        callHook(record, show ? 'onPageUnfold' : 'onPageFold')
      }
    }
  }

  showTransAnima(covered: () => void): void {
    this.mCover.show(covered)
  }
  hideTransAnima(): void {
    this.mCover.hide()
  }
  leaveTransAnimaTo(page: string): void {
    this.mCover.leaveTo(page)
  }

  /** The open pages as text, in the order in which they are to come back. */
  async serialize(): Promise<string> {
    getLogger().info('序列化UIManager页面开始')
    const pageParamArray = this.mPages.flatMap((level) => {
      const requests = level.map((record) => record.getData()).filter((request) => !livesByCaller(request))
      for (const request of requests)
        Object.assign(request, { paramsPassType: E_PARAM_PASS_TYPE.RECOVER, playTrans: false })
      const first = requests.filter((request) => request.recoverOrder)
      first.sort((a, b) => a.recoverOrder! - b.recoverOrder!)
      return [...first, ...requests.filter((request) => !request.recoverOrder)]
    })
    // a page may keep the answer of an open to lead back there, and the answer holds the view
    const plain = (name: string, value: unknown) => (name === 'pageView' ? undefined : value)
    const text = JSON.stringify({ name: 'ui_manager', hash: 0, data: { pageParamArray } }, plain)
    getLogger().info('序列化UIManager页面成功')
    return text
  }
  /**
   * Opens saved pages again, one after the other. Stops when all pages are closed meanwhile.
   * A page that can't come back is closed, and the others still come. The lowest one is what they lead back to:
   * without it all are closed.
   */
  async deserialze(text: string): Promise<true> {
    const { era } = this
    const { pageParamArray } = JSON.parse(text).data as { pageParamArray: ParamReqOpenUI[] }
    const lowest = pageParamArray.find(({ type }) => type > E_UI_TYPE.STATIC_BACK)
    // the pictures of all pages load together, and are waited for once
    const files = pageParamArray.map((request) => new CUIPage().setData(request))
    const pictures = Promise.allSettled(files.map((record) => this.loadPictures(record.getData(), record)))
    for (const request of pageParamArray) {
      // a page that came back may have opened it already
      if (this.getPage(request.model, request.page, request.type)) continue
      try {
        await openUnguarded(request, undefined, pictures)
      } catch (error) {
        if (this.era !== era) break
        getLogger().warn(`页面还原失败:${request.page} {0}`, error)
        if (request === lowest) await this.closeAllUI()
        // after a refusal the page that stands there was opened elsewhere, and stays
        else if (!(error instanceof Refusal)) await this.closeUI(request).catch(() => {})
      }
      if (this.era !== era) break
    }
    for (const record of files) record.dispose()
    return true
  }

  private services(record: CUIPage): PageServices {
    return {
      loadURLImage: (url) => this.loadURLImage(record, url),
      loadAtlas: (paths = []) => {
        const loads: Promise<string>[] = []
        for (const path of paths) this.collectAtlas(path, record, loads)
        return Promise.all(loads)
      },
      onMessage: (name, listener, owner) => {
        const handle = this.mMsgManagerRef?.regist(name, listener, owner)
        record.addDisposeAfterPageRemove(handle)
        return handle ?? DISPOSE_NONE
      },
      pagePrepared: () => {
        this.hideTransAnima()
        this.mMsgManagerRef?.send(message.H52NT_PAGE_PREPARED)
      },
      addDisposeBeforePageRemove: (item) => record.addDisposeBeforePageRemove(item),
      addDisposeAfterPageRemove: (item) => record.addDisposeAfterPageRemove(item),
    }
  }

  /** The page leaves the list first: while it closes it may look for other pages, or close them. */
  private remove(type: E_UI_TYPE, record?: CUIPage, param?: ParamClosePage): boolean {
    const level = this.mPages[type]
    const place = record && level ? level.indexOf(record) : -1
    if (place < 0) return false
    getLogger().debug(`关闭页面:${record!.getData().page}`)
    level!.splice(place, 1)
    record!.dispose(param)
    return true
  }

  private clearLevel(type: E_UI_TYPE, param?: ParamClosePage): boolean {
    const records = [...(this.mPages[type] ?? [])].reverse()
    for (const record of records) this.remove(type, record, param)
    return records.length > 0
  }

  /** An open that failed leaves nothing behind. */
  private giveUp({ type, playTrans }: ParamReqOpenUI, record?: CUIPage): void {
    this.remove(type, record)
    if (playTrans) this.hideTransAnima()
  }
}

/** Whether a restart leaves the page out: it is marked so, or was given functions, which no saved state can hold. */
function livesByCaller({ notSaved, params, page }: ParamReqOpenUI): boolean {
  if (notSaved) return true
  const functions = Object.entries(params ?? {}).flatMap(([name, value]) => (typeof value === 'function' ? name : []))
  if (functions.length) getLogger().info(`页面参数含有函数(${functions}), 重启后不会还原:${page}`)
  return functions.length > 0
}

function callHook(record: CUIPage, name: 'onPageFold' | 'onPageUnfold'): void {
  const { page } = record.getData()
  try {
    const view = record.mPageNode!
    if (view[name]) view[name]()
    else getLogger().warn(`此页面没有继承接口${name}: {0}`, page)
  } catch (error) {
    getLogger().error(`${name}报错[${page}]:${error}`)
  }
}
