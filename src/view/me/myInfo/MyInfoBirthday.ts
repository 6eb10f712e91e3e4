/*
 * Reuses the registration's date step to correct a stored birthday. setPageData takes the step
 * into the profile, init turns the wheels to the stored date, and onContinue sends the chosen one.
 */
import { START_YEAR, type UserRecord } from '../../../core'
import type { ParamRespOpenUI } from '../../../framework'
import { Register_date } from '../../register/Register_date'
import { updateUserInfo } from '../../register/updateUserInfo'
import { intoProfile } from './intoProfile'

/** Corrects the child's birthday. */
export class MyInfoBirthday extends Register_date {
  override setPageData(resp: ParamRespOpenUI): void {
    super.setPageData(resp)
    this._bt_back.visible = false
    intoProfile(this, this.ske_person)
  }

  init({ birthday }: Partial<UserRecord>): void {
    const [year, month, day] = (birthday ?? '').split('-').map((part) => Number.parseInt(part, 10))
    // A missing or unreadable date gives NaN here and leaves the wheels alone. For 2015-02-10 the
    // month wheel scrolls to 1 and the day wheel to 9, as positions count from 0.
    if (!year || !month || !day) return
    // the year decides which months the next wheel has, and the month which days
    this.year_list.scrollTo(year - START_YEAR)
    this.fit()
    this.month_list.scrollTo(month - 1)
    this.fit()
    this.day_list.scrollTo(day - 1)
  }

  override async onContinue(): Promise<void> {
    await updateUserInfo({ birthday: this.date })
  }
}
