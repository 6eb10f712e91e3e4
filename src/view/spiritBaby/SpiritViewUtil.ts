import type { PageParams } from '../../core'
import { popUp } from '../../core/pages/openPage'
import type { ParamReqOpenUI } from '../../framework'
import type { TASK_BTN_TYPE, TASK_UI_TYPE } from './constants'
import { PageConfig } from './PageConfig'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    SPIRITTALK: TalkParam
  }
}

/** What the pet or its mascot says, and what follows. */
export interface TalkParam {
  title?: string
  btn_type: TASK_BTN_TYPE
  type?: TASK_UI_TYPE
  /** The item that the talk is about. */
  id?: number
  /** Runs on the open page `callPage` when the talk is confirmed. */
  callback?: () => unknown
  callPage?: ParamReqOpenUI
}

export class SpiritViewUtil {
  static readonly instance = new SpiritViewUtil()

  showTalkAlert(param: TalkParam): Promise<void> {
    return popUp(PageConfig.SPIRITTALK, param)
  }

  showRewordAlert(param: PageParams['SPIRIT_BABY_REWORD']): Promise<void> {
    return popUp(PageConfig.SPIRIT_BABY_REWORD, param)
  }
}
