/*
 * Gives sub-projects one object, quibo, with the app's widgets, lessons, video player, data and
 * constants. A sub-project joins by passing its functions to init, which registers its classes,
 * picks the pages it needs from its page file, writes them into its own record and returns ui.
 * Failures reject with plain strings, not Error objects.
 */
import { ui } from '../engine'
import type { ParamReqOpenUI } from '../framework'
import { E_TYPE_DATA, GlobalDataCenter } from './family/GlobalDataCenter'
import { openCourse } from './lessons/openCourse'
import { type PageFile, splitResources } from './pages/PageConfig'
import { type ShareParam, ViewUtil } from './pages/ViewUtil'
import { VideoManager } from './phone/VideoManager'
import * as words from './vocabulary'

/** A module with a script and a page table of its own. */
export interface SubProject {
  registerCls(): void
  /** The record that gets the module's page table. `CONFIG_KEYS` names the pages that it needs. */
  pojectPageConfigCls(): { CONFIG_KEYS: readonly string[] }
  projectPageConfigJson(): PageFile | null | undefined
}

async function init(project: SubProject): Promise<typeof ui> {
  project.registerCls()
  const holder = project.pojectPageConfigCls()
  // A module that needs no pages is done here, and its page file is not even asked for.
  if (!holder.CONFIG_KEYS.length) return ui
  const file = project.projectPageConfigJson()
  if (!file) throw 'the config of SpiritBaby is undefined'
  // All keys are checked before anything is written, so a failed init leaves the record unchanged.
  const missing = holder.CONFIG_KEYS.find((key) => !file[key])
  if (missing !== undefined) {
    alert(`子项目pageconfig.json中没有找到${missing}的配置`)
    throw `没有找到${missing}的配置`
  }
  const found: [string, ParamReqOpenUI][] = holder.CONFIG_KEYS.map((key) => [key, splitResources(file[key]!)])
  Object.assign(holder, Object.fromEntries(found))
  return ui
}

/** All that a sub-project may ask of the app. */
export const quibo = {
  init,
  tips: ViewUtil.tips,
  toast: ViewUtil.toast,
  showLoading: ViewUtil.showLoading,
  hideLoading: ViewUtil.hideLoading,
  showAlertView: ViewUtil.showAlertView,
  // The result is dropped on purpose of the void type: a sub-project cannot wait for the share
  // view.
  showShareView: (param: ShareParam): void => void ViewUtil.showShareView(param),
  openNorvaneCourse: openCourse,
  // A function, so the instance is looked up at each call and not when this object is built.
  globalDataCenter: () => GlobalDataCenter.instance,
  downLoadAndPlayVideo: VideoManager.downLoadAndPlayVideo,
  // Wrapped so that updateModel is called on the instance; handed over bare, it would lose its
  // this.
  updateModel: (type: E_TYPE_DATA) => GlobalDataCenter.instance.updateModel(type),
  SHARE_VIEW_TYPE: words.SHARE_VIEW_TYPE,
  SHARE_CHANNEL: words.SHARE_CHANNEL,
  STUDY_STATUS: words.STUDY_STATUS,
  COURSE_TYPE: words.COURSE_TYPE,
  REVIEW_TYPE: words.REVIEW_TYPE,
  STUDY_TYPE: words.STUDY_TYPE,
  SHARE_RETURN_CODE: words.SHARE_RETURN_CODE,
  E_TYPE_DATA,
}

// Puts the object on the global scope, where a separately loaded script can reach it without an
// import.
Object.assign(globalThis, { quibo })
