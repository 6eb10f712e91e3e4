/*
 * Reuses the registration's name step to change a nickname. init puts the stored name into the
 * input, and onContinue sends what was typed.
 */
import { logged, type UserRecord } from '../../../core'
import type { ParamRespOpenUI } from '../../../framework'
import { Register_name } from '../../register/Register_name'
import { updateUserInfo } from '../../register/updateUserInfo'
import { intoProfile } from './intoProfile'

/** Changes the child's nickname. */
export class MyInfoName extends Register_name {
  override setPageData(resp: ParamRespOpenUI, params: object): void {
    super.setPageData(resp, params)
    this._bt_back.visible = false
    intoProfile(this, this.ske_person)
  }

  init({ userName }: Partial<UserRecord>): void {
    this._input_name.text = userName
  }

  override onContinue(): void {
    const userName = this.typed
    // An empty name sends no request, so the stored one stays.
    if (userName) logged(updateUserInfo({ userName }))
  }
}
