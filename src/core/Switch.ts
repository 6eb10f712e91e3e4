import { Brio, readLocalData } from '../bridge'
import { CUtils } from './CUtils'

const REVIEW = 'ios_app_store_review'

/** What the app leaves out for the time being. */
export class Switch {
  static SWITCH_PROHIBIT_SHARE = false
  static SWITCH_PROHIBIT_COURSELIST_BUTTON_DETAIL = false
  static SWITCH_PROHIBIT_PICTUREBOOK = true
  static SWITCH_PROHIBIT_SMS_CODE = false
  static SWITCH_COURSE_LIST_SAVE_THREE_SUBJECT = false
  static SWITCH_PROHIBIT_EVALUATION = false
  private static _SWITCH_IOS_APP_STORE_REVIEW = false

  /** The running version is being reviewed by the app store. Stays off on other systems. */
  static get SWITCH_IOS_APP_STORE_REVIEW(): boolean {
    return Switch._SWITCH_IOS_APP_STORE_REVIEW
  }
  static set SWITCH_IOS_APP_STORE_REVIEW(on: boolean) {
    if (!CUtils.getIsIos()) return
    Switch._SWITCH_IOS_APP_STORE_REVIEW = on
    Switch.SWITCH_PROHIBIT_SHARE = on
    Switch.SWITCH_PROHIBIT_COURSELIST_BUTTON_DETAIL = on
  }
  /** The shell keeps the mode while the script UI restarts. */
  static async saveReview(): Promise<void> {
    await Brio.setLocalData(REVIEW, Switch.SWITCH_IOS_APP_STORE_REVIEW, 'app')
  }

  /** Pages look at the switches when they are built. */
  static async restoreReview(): Promise<void> {
    const on = await readLocalData<boolean>(REVIEW, 'app')
    if (on !== null) Switch.SWITCH_IOS_APP_STORE_REVIEW = on
  }
}
