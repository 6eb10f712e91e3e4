import { clock } from '../../engine/common'
import { E_UI_TYPE, mantle, type ParamReqOpenUI } from '../../framework'
import { instances } from '../instances'
import { logged, pause } from '../promises'
import type { SHARE_CHANNEL, SHARE_VIEW_TYPE } from '../vocabulary'
import { isOpen, viewOf } from './isOpen'
import { openCovered, popUp } from './openPage'
import { PAGE_CONFIG } from './PageConfig'
import { type TipParam, type ToastParam, tips, toast } from './tips'

export interface AlertParam {
  title?: string
  desc?: string
  btLeftLabel?: string
  btRightlabel?: string
  onlyOneButton?: boolean
  /** They run on the open page `callPage`, once the alert has closed. */
  btLeftCallback?: () => void
  btRightCallback?: () => void
  callPage?: ParamReqOpenUI
  descAlign?: string
  /** Waits until the open alert has closed. Any other alert would be refused. */
  isNews?: boolean
}

/** What is shared, as the shell gets it. */
export interface ShareContent {
  title?: string
  desc?: string
  /** Path or address. */
  img?: string
  url?: string
  /** 1: a page has drawn the picture itself. */
  isMirror?: number
  sleepStoryData?: { m_name: string; subCategoryName: string; m_coverUrl: string }
}

export interface ShareParam {
  channels?: SHARE_CHANNEL[]
  param?: ShareContent
  viewType?: SHARE_VIEW_TYPE
  callback?: (...args: never[]) => unknown
  callPage?: ParamReqOpenUI
  noticeWord?: string
}

export interface UnlockParam {
  /** Parts between "|"; "text-#FF8400" is drawn in that colour. */
  noticeWord: string
  btnLabel?: string
  callPage?: ParamReqOpenUI
  callback?: (...args: never[]) => unknown
  cusParam?: unknown
}

/** What the progress popup downloads, and what runs when all is there. */
export interface DownloadParam<Item = unknown> {
  type: string
  /** Folder in the shell's storage. */
  path: string
  param: { url: string }[]
  /** Handed back when all is there. */
  mParam: Item[]
  callback: (result: { mParam: Item[]; msg: { msg: string } }) => void
}

interface LoadingCover {
  in(): void
  out(): void
}

export type { TipParam, ToastParam }

/** Opens the common widgets. Results may be dropped: failures are logged. */
export class ViewUtil {
  static readonly tips = tips
  static readonly toast = toast
  /** Whether the cover is to show. After a restart its page comes back last. */
  static isLoading = false

  static showParentAuthView(param: { success?: () => void }): Promise<void> {
    return popUp(PAGE_CONFIG.PARENT_AUTH, param)
  }

  static showLoading(): Promise<void> {
    return ViewUtil.moveLoading('in')
  }

  static hideLoading(): Promise<void> {
    return ViewUtil.moveLoading('out')
  }

  /** The cover stays open all the time and only moves in and out of sight. */
  private static moveLoading(way: 'in' | 'out'): Promise<void> {
    ViewUtil.isLoading = way === 'in'
    const view = viewOf<LoadingCover>(PAGE_CONFIG.LOADING)
    if (view && !view[way]) {
      console.warn(`loading do not has function ${way}`)
      return logged(Promise.reject())
    }
    view?.[way]?.()
    return Promise.resolve()
  }

  /** One alert at a time: the first stays. */
  static showAlertView(param: AlertParam): Promise<void> {
    const page = PAGE_CONFIG.ALERT
    if (!isOpen(page)) return popUp(page, param)
    return logged(param.isNews ? ViewUtil.tellLater(param) : Promise.reject('ViewUtil-AlertView已存在'))
  }

  /** Waits for the open alert, and for any that its button opens. Rejects when `callPage`, or all pages, close meanwhile. */
  private static async tellLater(param: AlertParam): Promise<void> {
    const { callPage } = param
    const era = mantle.era()
    while (isOpen(PAGE_CONFIG.ALERT)) {
      await pause(100)
      if (mantle.era() !== era || (callPage && !isOpen(callPage))) return Promise.reject()
    }
    return popUp(PAGE_CONFIG.ALERT, param)
  }

  static showMe(): Promise<boolean> {
    return openCovered(PAGE_CONFIG.ME)
  }

  static downLoad<Item>(param: DownloadParam<Item>): Promise<void> {
    return popUp(PAGE_CONFIG.PROGRESS_VIEW, param)
  }

  /** Refused also when the shell has opened the view. */
  static openNativeView({ page, params }: { page: string; params?: object }): Promise<void> {
    return logged(mantle.openUI({ model: '', page, params } as ParamReqOpenUI))
  }

  static showShareView(param: ShareParam): void {
    popUp(PAGE_CONFIG.SHARE_VIEW, param)
  }

  /** Whether a scene of the pet has opened. */
  static async openSpiritBaby(): Promise<boolean> {
    return (await instances.pet?.openSpiritBabyMainView()) ?? false
  }

  static showUnlockAlertView(param: UnlockParam): Promise<void> {
    return popUp(PAGE_CONFIG.UNLOCK_ALERT, param)
  }

  /** Gives false when the pet can't open, and the child stays where it is. */
  static async goToSpiritBabyTask(): Promise<boolean> {
    if (!(await ViewUtil.openSpiritBaby())) return false
    clock.once(200, ViewUtil, ViewUtil.openPetTasks)
    return true
  }

  private static openPetTasks(): void {
    const folder = 'res/atlas/spiritBaby'
    logged(
      mantle.openUI({
        proto: '',
        model: 'spiritBaby.taskSystem',
        page: 'SpiritTaskPanel',
        type: E_UI_TYPE.TIPS,
        atlas: [`${folder}/tb_sprite/public/image.atlas`, `${folder}/taskSystem/taskPanel/image.atlas`],
      }),
    )
  }
}
