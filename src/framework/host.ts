import type { Handler } from '../engine/common'
import type { ParamReqProto } from './proto'
import type { BuiltPage, PageView, ParamReqOpenUI } from './ui'

export interface AtlasData {
  /** By slice name. */
  frames?: Record<string, unknown>
  /** `prefix` and a slice's name make its address. */
  meta?: { prefix?: string }
}

export interface TextureRecord {
  url: string
  width: number
  height: number
  /** Graphics memory of one copy, in bytes. */
  ram: number
  /** How many copies there are. */
  count: number
}

export interface TextureSnapshot {
  list: TextureRecord[]
}

export interface LayoutData {
  type: string
  props?: unknown
  /** Records of this form, too. */
  child?: readonly unknown[]
}

export interface ParamPlayVideo {
  url: string
  showControler?: boolean
  autoPlay?: boolean
}

/** All that the framework asks of the 2D engine. The app hands its adapter to `init`. */
export interface IHostEngine {
  screenTouchable(on: boolean, tag?: string): void
  /** A handler that runs once, as the bridge and the transport take it. */
  createHandle(callback: (reply: never) => void): Handler
  showLoading(): void
  hideLoading(): void
  onNetworkTimeOut(request: ParamReqProto & { errCode: number; errMsg: string }): void
  /** Has `load` fetch the pictures that the page shows at once, and waits for them within reason. */
  loadPictures(request: ParamReqOpenUI, load: (path: string) => Promise<void>): Promise<unknown>
  /** Builds the page and puts it on the layer of its level: under the page `above`, or on top. */
  loadPage(request: ParamReqOpenUI, above?: PageView): Promise<BuiltPage>
  unloadPageSyn(request: ParamReqOpenUI): void
  getPageUIView(request: ParamReqOpenUI): LayoutData
  loadPlist(path: string, group: string): Promise<AtlasData>
  unloadPlistSyn(path: string): void
  loadImage(path: string): Promise<unknown>
  unloadImageSyn(path: string): void
  loadTemplet(path: string, group: string): Promise<unknown>
  unloadTemplet(path: string): void
  captureUsingTextures(): TextureSnapshot
  dispose(): void
  clearResUnused(force: boolean): void
  setEngineRenderState(on: boolean): Promise<unknown>
  playVideo(param: ParamPlayVideo): void
  /** What the app keeps through a shutdown. */
  getCustomSaveDataWhenDestoryOrraH5(): object | null | undefined
  setCustomSaveDataWhenRestoreOrraH5(saved?: { key: string; value?: unknown }): Promise<unknown>
  /** Called after a restart: a lesson may have ended meanwhile. */
  setCourseResult(): Promise<unknown>
}
