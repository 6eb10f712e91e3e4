import type { Ease } from '../engine/common'
import type { IDispose } from './disposables'

/** The levels on which pages lie, each drawn above the ones before it. */
export enum E_UI_TYPE {
  STATIC_BACK = 0,
  LAYER_1 = 1,
  LAYER_2 = 2,
  LAYER_3 = 3,
  TIPS = 4,
  STATIC_TOP = 5,
  GUIDE = 6,
  ANIMA = 7,
  TRANSLATE = 8,
  /** How many levels there are. */
  MAX = 9,
}

/** How a page comes in. */
export enum E_TRANSLATE_TYPE {
  FADE_IN = 0,
  LEFT_IN = 1,
  RIGHT_IN = 2,
  TOP_IN = 3,
  BOTTOM_IN = 4,
  BREATH = 5,
}

/** The layout that a page is built from. */
export enum E_RESOLUTION_TYPE {
  RATIO_PAD = 0,
  RATIO_OTHER = 1,
  RATIO_SMALL = 2,
}

/** Where a page's parameters came from. */
export enum E_PARAM_PASS_TYPE {
  DEVELOPER = 0,
  /** The saved state. */
  RECOVER = 1,
}

/** A page to open. The record itself is kept while the page is open, and defaults are written into it. */
export interface ParamReqOpenUI {
  proto?: string
  /** With `page` the page's identity within its level. Empty: a page of the shell. */
  model: string
  page: string
  type: E_UI_TYPE
  zOrder?: number
  resolution?: E_RESOLUTION_TYPE
  params?: object
  atlas?: string[]
  /** The page's own images load these. */
  image?: string[]
  templet?: string[]
  /** Hides the change under the transition cover until the page calls `pagePrepared`. */
  playTrans?: boolean
  translate?: { type: E_TRANSLATE_TYPE; time?: number; ease?: Ease }
  /** Pages that have one are restored before the others of their level, smaller ones first. */
  recoverOrder?: number
  /** A restart doesn't bring it back. It opens again when it is needed, as a dialog does with the next tap. */
  notSaved?: boolean
  paramsPassType?: E_PARAM_PASS_TYPE
  /** Some pages read these beside their parameters. */
  data?: unknown
  from?: ParamReqOpenUI
}

/** One page, or, without `model` or `page`, its whole level. */
export type ParamCloseUI = Pick<ParamReqOpenUI, 'type'> & Partial<Pick<ParamReqOpenUI, 'model' | 'page'>>

/** What an open page may ask of the framework. */
export interface PageServices {
  /** The page can be seen: takes the transition cover away and tells the shell. */
  pagePrepared(): void
  /** Keeps more atlases loaded for as long as the page is open. */
  loadAtlas(paths?: readonly string[]): Promise<string[]>
  /** Listens until the page closes. */
  onMessage<Data = unknown>(messageName: string, listener: (data: Data) => void, owner?: unknown): IDispose
  addDisposeBeforePageRemove(item: IDispose): void
  addDisposeAfterPageRemove(item: IDispose): void
  /** Keeps one image loaded for as long as the page is open. */
  loadURLImage(url: string): Promise<void>
}

/** What the engine adapter hands back for a page that it built. */
export type BuiltPage = ParamReqOpenUI & { pageView?: PageView }

/** An opened page: its request, its view, and what it may ask for. */
export interface ParamRespOpenUI extends ParamReqOpenUI, PageServices {
  pageView?: PageView
  /** The shell's return code. */
  result?: number
}

/** Given to `onPageClose` when the whole script UI shuts down. */
export interface ParamClosePage {
  shutdownUI?: boolean
}

/** What every page class offers. */
export interface IUIPage {
  mParamRespOpenUI?: ParamRespOpenUI
  setPageData(resp: ParamRespOpenUI, params: object): void
  /** A page on a higher level hides this one. */
  onPageFold?(): void
  onPageUnfold?(): void
  onPageClose?(param?: ParamClosePage): void
}

/** A page on the stage, as the framework handles it. */
export interface PageView extends Partial<IUIPage> {
  visible: boolean
  /** On its way out: it takes no touches. */
  leaving?: boolean
  event(type: string, data?: unknown): unknown
}
