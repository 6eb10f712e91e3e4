/*
 * Reuses the registration's step for the sex, first marking the stored choice and then sending the
 * new one.
 */
import { logged, type UserRecord } from '../../../core'
import type { ParamRespOpenUI } from '../../../framework'
import { Register_sex } from '../../register/Register_sex'
import { updateUserInfo } from '../../register/updateUserInfo'
import { intoProfile } from './intoProfile'

/** Corrects the child's sex. */
export class MyInfoSex extends Register_sex {
  override setPageData(resp: ParamRespOpenUI): void {
    super.setPageData(resp)
    this._bt_back.visible = false
    intoProfile(this, this._ske_person)
  }

  init({ sex }: Partial<UserRecord>): void {
    // With 0 or no value nothing is marked, and onContinue sends no request until hasChoice finds
    // a choice.
    if (!sex) return
    this.sex_num = sex
    this.showChoice(sex)
  }

  override onContinue(): void {
    if (this.hasChoice()) logged(updateUserInfo({ sex: this.sex_num }))
  }
}
