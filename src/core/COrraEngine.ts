import { Brio } from '../bridge'
import {
  type Atlas,
  classes,
  clearSheets,
  clock,
  type Ease,
  type Element,
  ease,
  Handler,
  loader,
  type Method,
  Node,
  type SkeletonPlayer,
  type SkeletonTemplate,
  stage,
  texturesByPath,
  tween,
  Video,
  type View,
} from '../engine'
import {
  E_RESOLUTION_TYPE,
  E_TRANSLATE_TYPE,
  E_UI_TYPE,
  type IHostEngine,
  mantle,
  type PageView,
  type ParamReqOpenUI,
  type ParamReqProto,
  type ParamRespOpenUI,
} from '../framework'
import { CUtils } from './CUtils'
import { listenForDebugKeys } from './debugKeys'
import { getCustomSaveData, restoreCustomSaveData } from './family/savedData'
import { handBackCourseResult } from './lessons/courseResult'
import { pages } from './pages/pageClasses'
import { ViewUtil } from './pages/ViewUtil'
import { PICTURES_MS } from './promises'

/** Pages of two modules may have the same name: then one is registered as `model.page`. */
const pageClass = (model: string, page: string) => pages.get<View>(`${model}.${page}`) ?? pages.get<View>(page)

const skins = ({ props, child }: Element): string[] => {
  const { skin } = props as { skin?: string }
  return [...(skin ? [skin] : []), ...(child as readonly Element[]).flatMap(skins)]
}

/** What the framework knows of the 2D engine: layers, pages, resources. */
export class COrraEngine implements IHostEngine {
  private layers: Node[] = []

  /** `release` ends what `Quibo` holds, when the script UI shuts down. */
  constructor(
    private readonly release: () => void,
    debug = false,
  ) {
    const { appWidth, appHeight } = Brio.nativeInfo
    fitStage(Number(appWidth), Number(appHeight))
    for (let level = 0; level < E_UI_TYPE.MAX; level++) {
      const layer = new Node().size(stage.width, stage.height)
      layer.mouseThrough = true
      this.layers.push(stage.addChild(layer))
    }
    stage.on('resize', this, this.updateSize)
    if (debug) listenForDebugKeys(this)
  }

  screenTouchable(): void {}

  createHandle(callback: Method): Handler {
    return Handler.once(null, callback)
  }

  showLoading(): void {
    ViewUtil.showLoading()
  }

  hideLoading(): void {
    ViewUtil.hideLoading()
  }

  onNetworkTimeOut(request: ParamReqProto & { errCode: number; errMsg: string }): void {
    mantle.getLogger().warn('服务器无响应, 错误码:{0}, 超时请求为:{1}', request.errCode, request.proto)
    CUtils.onHideLoading()
    CUtils.tips('网络超时, 请重试~')
  }

  /** Waits for the pictures that lie on no atlas, but not for long: a late one appears on the open page. */
  async loadPictures(request: ParamReqOpenUI, load: (path: string) => Promise<void>): Promise<void> {
    const own = skins(this.getPageUIView(request)).filter((skin) => !loader.atlasHolding(skin))
    // nothing lies below the background that could show through
    if (!own.length || request.type === E_UI_TYPE.STATIC_BACK) return
    // meanwhile no tap reaches the pages that the new one is about to cover
    const place = this.layers[request.type]!.addChild(new Node().size(stage.width, stage.height))
    place.swallow = true
    // not the app's clock, which may be paused
    const patience = new Promise((over) => setTimeout(over, PICTURES_MS))
    await Promise.race([Promise.allSettled(own.map(load)), patience])
    place.destroy()
  }

  async loadPage(request: ParamReqOpenUI, above?: PageView): Promise<ParamRespOpenUI> {
    const { model, page, type, zOrder, translate } = request
    // pages need the clock to come in, tips and toasts may wait for the end of a pause
    if (type !== E_UI_TYPE.STATIC_TOP) clock.paused = false
    const Page = pageClass(model, page)
    if (!Page) throw new Error(`no page class ${page}`)
    this.getPageUIView(request)
    const pageView = new Page()
    pageView.name = page
    pageView.isPage = true
    pageView.visible = true
    if (zOrder) pageView.zOrder = zOrder
    pageView.size(stage.width, stage.height)
    if (translate) enter(pageView, translate.type, translate.time, translate.ease as Ease | undefined)
    const layer = this.layers[type]!
    layer.addChildAt(pageView, above ? layer.getChildIndex(above as Node) : layer.numChildren)
    return { ...request, pageView } as unknown as ParamRespOpenUI
  }

  /** Makes parts of pages that are classes of their own. */
  async loadItemPage<Request extends { page: string; count?: number }>(request: Request) {
    const Item = pages.get<View>(request.page)
    if (!Item) throw new Error(`no page class ${request.page}`)
    return { ...request, nodes: Array.from({ length: request.count || 1 }, () => new Item()) }
  }

  createSkeletonByTemplet(template: SkeletonTemplate): SkeletonPlayer {
    return template.buildPlayer()
  }

  getFullURLSyn(url: string): string {
    return loader.url(url)
  }

  unloadPageSyn({ type, page }: ParamReqOpenUI): void {
    this.layers[type]?.getChildByName(page)?.destroy()
    clearSheets()
  }

  /** Phone layouts serve every device; a small-screen layout goes before them where there is one. */
  getPageUIView({ model, page, resolution }: ParamReqOpenUI): Element {
    const find = (kind: string) => (classes.get(`ui.${model}.${page}${kind}`) as typeof View | undefined)?.uiView
    const own = () => find('UI') ?? (pageClass(model, page) as typeof View | undefined)?.uiView
    const layout = resolution === E_RESOLUTION_TYPE.RATIO_SMALL ? (find('_exUI') ?? own()) : own()
    if (!layout) throw new Error(`no layout for ${model}.${page}`)
    return layout
  }

  async loadPlist(path: string): Promise<Atlas> {
    mantle.getLogger().debug('加载图集:{0}', path)
    const atlas = await loader.load<Atlas>(path, { kind: 'atlas' })
    if (!atlas) throw new Error(`图集加载失败:${path}`)
    return atlas
  }

  unloadPlistSyn(path: string): void {
    mantle.getLogger().debug('卸载图集:{0}', path)
    loader.clear(path)
  }

  async loadImage(path: string): Promise<string> {
    if (loader.has(path)) {
      mantle.getLogger().debug('图片已存在:{0}, 无需加载', path)
      return path
    }
    const image = await loader.load(path, { kind: 'image' })
    mantle.getLogger().debug('加载图片:{0}', path)
    if (!image) throw new Error(`图片加载失败:${path}`)
    return path
  }

  unloadImageSyn(path: string): void {
    mantle.getLogger().debug('卸载图片:{0}', path)
    loader.clear(path)
  }

  async loadTemplet(path: string): Promise<string> {
    if (!(await loader.load(path, { kind: 'bytes' }))) throw new Error(`骨骼动画载入失败:${path}`)
    return path
  }

  unloadTemplet(path: string): void {
    mantle.getLogger().debug('卸载骨骼动画:{0}', path)
    loader.clear(path)
  }

  captureUsingTextures() {
    return { list: texturesByPath() }
  }

  dispose(): void {
    for (const layer of this.layers) layer.destroy()
    this.layers = []
    stage.offAllCaller(this)
    loader.clearAll()
    this.release()
  }

  clearResUnused(): void {
    loader.clearUnused()
  }

  async setEngineRenderState(isWork: boolean): Promise<void> {
    stage.visible = isWork
  }

  playVideo({ url, showControler, autoPlay }: { url: string; showControler?: boolean; autoPlay?: boolean }): void {
    new Video(url, { controls: showControler, autoPlay })
  }

  getCustomSaveDataWhenDestoryOrraH5 = getCustomSaveData
  setCustomSaveDataWhenRestoreOrraH5 = restoreCustomSaveData
  setCourseResult = handBackCourseResult

  private updateSize(): void {
    mantle.getLogger().info('{0}', stage.height)
    for (const layer of this.layers) for (const node of [layer, ...layer.children]) node.height = stage.height
  }
}

/** One side of the design grows until the stage has the device's shape, so that nothing is left empty. */
export function fitStage(appWidth: number, appHeight: number): void {
  if (!(appWidth > 0 && appHeight > 0)) return
  // a device held upright has yet to be turned
  const ratio = Math.max(appWidth, appHeight) / Math.min(appWidth, appHeight)
  if (ratio > stage.width / stage.height) stage.width = stage.height * ratio
  else stage.height = stage.width / ratio
}

function enter(page: View, type: E_TRANSLATE_TYPE, time = 400, easing: Ease = ease.backOut): void {
  if (type < 0) return
  const { width, height } = page
  page.pivotX = width / 2
  page.pivotY = height / 2
  const [x, y] = [width / 2, height / 2]
  page.pos(x, y)
  if (type === E_TRANSLATE_TYPE.FADE_IN) {
    page.alpha = 0
    tween.to(page, { alpha: 1 }, time, easing)
  } else if (type === E_TRANSLATE_TYPE.BREATH) {
    page.scale(0)
    tween.to(page, { scaleX: 1.2, scaleY: 1.2 }, time / 2, ease.linear, () =>
      tween.to(page, { scaleX: 1, scaleY: 1 }, time / 2),
    )
  } else {
    if (type === E_TRANSLATE_TYPE.LEFT_IN) page.x = -x
    if (type === E_TRANSLATE_TYPE.RIGHT_IN) page.x = width + x
    if (type === E_TRANSLATE_TYPE.TOP_IN) page.y = -y
    if (type === E_TRANSLATE_TYPE.BOTTOM_IN) page.y = height + y
    tween.to(page, { x, y }, time, easing)
  }
}
