/*
 * Gathers the framework's functions, classes and enums in one object and adds short forwards to
 * the managers held in `slots`. The forwards look their manager up at each call, not when this
 * module loads, so the same object keeps working after a shutdown and a new start. Most of them
 * take the slot for filled: a call before that throws a TypeError at once instead of returning a
 * rejected promise. Requests pass through `reqProto`, which adds the gateway key on their way to
 * the protocol manager.
 */
import { Brio } from '../bridge'
import type { Method } from '../engine/common'
import { CCaptureTexture } from './CCaptureTexture'
import { CEventEmitter } from './CEventEmitter'
import { CIterator, CList, CListItem, CReverseIterator, END_ITEM } from './CList'
import { CEventEmitterMap, CMessageManager } from './CMessageManager'
import { CPriorityList, CUniquePriorityList } from './CPriorityList'
import { CProtoCacheManager } from './CProtoCacheManager'
import { CProtoManager, type ParamCookie } from './CProtoManager'
import { CReferenceMap } from './CReferenceMap'
import { CSDKError, E_SDK_ERROR_TYPE } from './CSDKError'
import { CSoundManager, DefaultSoundController, IOSSoundController } from './CSoundManager'
import { CUIManager } from './CUIManager'
import { destroy } from './destroy'
import { CDisposableHolder, CDisposableSet, DISPOSE_NONE, type IDispose } from './disposables'
import { formatString } from './formatString'
import type { ParamPlayVideo } from './host'
import { init } from './init'
import { initData } from './lifecycle'
import { CConsoleLogger, CNativeLogger, E_LOG_LEVEL } from './loggers'
import { E_ERROR_CODE, message } from './message'
import { getPage, isAnyOpen, isCovered, openUI, openUnguarded, switchUI } from './open'
import { addPreDefineUI, getPreDefine, removePreDefineUI } from './preDefined'
import type { ParamReqProto, ParamRespProto } from './proto'
import { CAtlas, CAtlasManager, CImage, CImageManager, CTemplet, CTempletManager } from './resources'
import { forgetStates, loadStates, saveStates } from './savedState'
import { getEngine, getLogger, sendMessageSyn, slots } from './slots'
import { E_PERFORMANCE, getDevicePerformanceSyn, getStartupInfoSyn } from './startupInfo'
import {
  clearJsonDataToHardDisk,
  clearJsonDataToRam,
  loadJsonDataFromHardDisk,
  loadJsonDataFromRam,
  saveJsonDataToHardDisk,
  saveJsonDataToRam,
} from './storedData'
import { toHash } from './toHash'
import { E_PARAM_PASS_TYPE, E_RESOLUTION_TYPE, E_TRANSLATE_TYPE, E_UI_TYPE, type ParamCloseUI } from './ui'
import { createObject, mixinSyn, once } from './utilities'

/**
 * The one path whose requests get a key on demand, when their data has `isArkKey` set.
 */
const SMS_PATH = 'api_index.php/index/sms/sends'

/** Keys that a gateway wants, by request path. */
const requestMap = new Map<string, string>()

/** Resolves with the server's answer; any other code than success is a `CSDKError` that holds the envelope. */
const reqProto = <Data = unknown>(req: ParamReqProto): Promise<ParamRespProto<Data>> => {
  const data = req.reqData as { isArkKey?: boolean } | undefined
  // For the SMS path both additions are skipped unless `isArkKey` is truthy, so such a request
  // goes on just as the caller made it. Any other path gets them regardless of the flag.
  if (req.proto !== SMS_PATH || data?.isArkKey) {
    // A caller's own `false` stands; null or undefined becomes true.
    req.loading ??= true
    // Writes into the caller's own data object where there is one, and replaces an `arkKey`
    // already in it. For a path that `requestMap` doesn't hold, the value is undefined.
    req.reqData = Object.assign(data ?? {}, { arkKey: requestMap.get(req.proto) })
  }
  return slots.protos!.reqData<Data>(req)
}

/** The one door to the framework. */
export const mantle = {
  init,
  destroy,
  initData,
  saveStates,
  loadStates,
  forgetStates,

  openUI,
  openUnguarded,
  switchUI,
  // A `type` alone closes the whole level; with `model` and `page` it closes one page. It rejects
  // when nothing is open there.
  closeUI: (param: ParamCloseUI) => slots.pages!.closeUI(param),
  // Takes the view itself, so a page can close without knowing the request that opened it. A
  // second call for the same view rejects with a plain string, not an Error.
  closeSelfUI: (view: object) => slots.pages!.closeSelfUI(view),
  // Pages on the background level stay. A `switchUI` under way ends with a `Refusal`, because the
  // era it began in is over.
  closeAllUI: () => slots.pages!.closeAllUI(),
  getPage,
  isAnyOpen,
  isCovered,
  /** Another number whenever all pages have been closed. */
  era: () => slots.pages?.era,
  /** Runs `act` each time that the shell has had all pages closed. */
  onAllClosed: (act: () => void) => slots.messages!.regist(message.H52NT_RETURN_TO_MAIN_SUCCESS, act),
  /** The caller disposes what it gets. */
  loadImage: (path?: string | null): Promise<IDispose> => (path ? slots.pages!.loadImage(path) : Promise.reject()),
  addPreDefineUI,
  removePreDefineUI,
  getPreDefine,

  reqProto,
  requestMap,
  activeProtoCache: (timeOut?: number) => slots.protos!.activeCache(timeOut),
  setCookieSyn: (param?: ParamCookie) => slots.protos!.setCookieSyn(param),
  getCookieSyn: () => slots.protos!.getCookieSyn(),
  clearCookieSyn: () => slots.protos!.clearCookieSyn(),
  // Sets the field on the bridge directly, so unlike its neighbours it needs no filled slot.
  setDomainSyn: ({ url }: { url: string }): void => {
    Brio.domain = url
  },

  saveJsonDataToRam,
  loadJsonDataFromRam,
  clearJsonDataToRam,
  saveJsonDataToHardDisk,
  loadJsonDataFromHardDisk,
  clearJsonDataToHardDisk,

  sendMessageSyn,
  message,
  getLogger,
  formatString,
  getStartupInfoSyn,
  getDevicePerformanceSyn,

  playSound: (url?: string | null, loops?: number) => slots.sounds!.playSound(url, loops),
  stopSound: (url?: string | null) => slots.sounds!.stopSound(url),
  stopAllSound: () => slots.sounds!.stopAllSound(),
  playMusic: (url?: string | null, loops?: number) => slots.sounds!.playMusic(url, loops),
  stopMusic: () => slots.sounds!.stopMusic(),
  pauseMusic: () => slots.sounds!.pauseMusic(),
  resumeMusic: () => slots.sounds!.resumeMusic(),
  isMusicOn: () => slots.sounds!.musicOn,
  getDuration: (url: string, caller: unknown, callback: Method) => slots.sounds!.getDuration(url, caller, callback),
  seekTo: (url: string, time: number) => slots.sounds!.seekTo(url, time),

  getEngine,
  createObject,
  playVideoSyn: (param: ParamPlayVideo) => getEngine().playVideo(param),
  once,
  mixinSyn,
  toHash,

  logAtlasUseImages: (tag?: string) => slots.pages!.logAtlasUseImages(tag),
  logUseImages: () => slots.pages!.logUseImages(),
  // Hands out the live manager, so whatever is closed or restored through it counts for the whole
  // framework.
  debugGetUIManager: () => slots.pages!,
  debug: { CCaptureTexture },

  E_UI_TYPE,
  E_TRANSLATE_TYPE,
  E_RESOLUTION_TYPE,
  E_PARAM_PASS_TYPE,
  E_PERFORMANCE,
  E_ERROR_CODE,
  E_SDK_ERROR_TYPE,
  E_LOG_LEVEL,
  CSDKError,
  CDisposableSet,
  CDisposableHolder,
  DISPOSE_NONE,
  CEventEmitter,
  CConsoleLogger,
  CNativeLogger,
  CReferenceMap,
  CImage,
  CAtlas,
  CTemplet,
  CImageManager,
  CAtlasManager,
  CTempletManager,
  CListItem,
  END_ITEM,
  CIterator,
  CReverseIterator,
  CList,
  CPriorityList,
  CUniquePriorityList,
  CUIManager,
  CProtoManager,
  CProtoCacheManager,
  CEventEmitterMap,
  CMessageManager,
  CSoundManager,
  IOSSoundController,
  DefaultSoundController,
}
