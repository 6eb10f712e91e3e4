import { BaseVO, kept } from './BaseVO'

const fields = {
  age: 0,
  birthday: '',
  /** The child's profile is complete. */
  isCompleteUser: false,
  /** First login of this account. */
  isNewUser: false,
  isVisitor: false,
  loginToken: '',
  /** 1 phone number, 3 or 6 WeChat, 7 visitor. */
  loginType: 1,
  parentName: '爸爸',
  payStatus: 1,
  /** 0 not set, 1 boy, 2 girl. */
  sex: 0,
  status: 0,
  userAvatarUrl: '',
  userCode: '',
  userId: 1 as number | string,
  userName: '游客',
  /** The server's date and time at login. */
  nowDate: '',
  refreshToken: kept<string>(),
  isSign: true,
  isDateFinish: false,
}
export type LoginRecord = typeof fields

export class LoginData extends BaseVO<LoginRecord> {
  constructor() {
    super(fields)
  }

  override reset(): void {
    super.reset()
    delete this.record.refreshToken
  }

  async updateModel() {
    return this.record
  }
}

export const loginData = new LoginData()

/** Of the user who is logged in; `null` without one. */
export const userId = () => loginData.getData('userId') ?? null

/** Stands in for the page that `demand` takes, where an answer counts until another user logs in. */
export function thisUser(): { readonly destroyed: boolean } {
  const asker = userId()
  return {
    get destroyed() {
      return userId() !== asker
    },
  }
}
