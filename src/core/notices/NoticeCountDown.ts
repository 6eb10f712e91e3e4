import { clock } from '../../engine/common'
import { instances } from '../instances'
import { isOpen } from '../pages/isOpen'
import { opening } from '../pages/openPage'
import { PAGE_CONFIG, type PageKey } from '../pages/PageConfig'
import { logged } from '../promises'
import { LOCAL_PATH_ABSLUTE } from '../vocabulary'

export const TIME = {
  /** Use before the eyes rest. */
  TIME_EYE_PROTECT_COUNT_DOWN: 30 * 60 * 1000,
  TIME_EYE_PROTECT: 5 * 60 * 1000,
} as const

const RETRY = 3000
export const GIB = 1024 ** 3

/** What counts as cache. */
export const PATH_CLEAR_CACHE = [
  LOCAL_PATH_ABSLUTE.PIRCTURE_BOOK,
  LOCAL_PATH_ABSLUTE.COURSE,
  LOCAL_PATH_ABSLUTE.VIDEO,
] as const

export const sum = (sizes: readonly number[]) => sizes.reduce((total, size) => total + size, 0)

/** Sends the child to rest after half an hour. The rest screen begins the half hour anew when it closes. */
export class NoticeCountDown {
  startEyeProtectCountDown(): void {
    clock.once(TIME.TIME_EYE_PROTECT_COUNT_DOWN, this, this.showEyeProtectView)
  }

  clearEyeProtectCountDown(): void {
    clock.clear(this, this.showEyeProtectView)
  }

  /** Neither a lesson nor a parent in the user centre is interrupted. */
  showEyeProtectView(): void {
    // the rest screen begins a half hour also when the parent has turned the rest off meanwhile
    if (!instances.noticeManager?.getSettingsVO().eyeProtect) return
    const open = (...keys: PageKey[]) => keys.some((key) => isOpen(PAGE_CONFIG[key]))
    if (open('ME', 'COURSE_DETAIL') || !open('HOME_PAGE', 'COURSE_LIST', 'EXPANDHOME')) {
      clock.once(RETRY, this, this.showEyeProtectView)
      return
    }
    console.debug('显示护眼界面')
    // begun here, too, since a rest screen that can't open doesn't begin the next half hour
    this.startEyeProtectCountDown()
    logged(opening(PAGE_CONFIG.EYE_PROTECT, { countDownTime: TIME.TIME_EYE_PROTECT }))
  }
}
