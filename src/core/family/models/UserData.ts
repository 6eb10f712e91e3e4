import { PROTO } from '../../server/paths'
import { BaseVO, kept } from './BaseVO'
import { refresh } from './refresh'

/** One day of the sign-in. Only the sign-in page reads its awards. */
export interface SignDay {
  /** Signed, and the award collected. */
  ifAward?: boolean
  [field: string]: unknown
}

const fields = {
  age: 0,
  birthday: '',
  parentName: '爸爸',
  sex: 0,
  userAvatarUrl: '',
  userId: 1 as number | string,
  userName: '游客',
  email: kept<string>(),
  quiboIp: kept<string>(),
  realName: kept<string>(),
  userAvatarId: kept<number | string>(),
  userCode: kept<string>(),
  userType: kept<number>(),
  /** The bound phone number. */
  mobile: kept<string>(),
  emailBind: kept<boolean>(),
  mobileBind: kept<boolean>(),
  /** The bound WeChat account. */
  unionId: kept<string>(),
  wechatName: kept<string>(),
  /** 0 waits for review, 2 refused. */
  userAvatarStatus: 0,
  /** When the user registered: date, blank, time. */
  createTime: kept<string>(),
  signData: kept<SignDay[]>(),
  /** Today's sign-in is done, or the days are over. */
  isSignFinish: true,
  /** 1 is the day of the registration. */
  signCurDay: kept<number>(),
  isSign: true,
  /** 0 and the numbers of the signed days. */
  signShine: [] as number[],
}
export type UserRecord = typeof fields

export class UserData extends BaseVO<UserRecord> {
  constructor() {
    super(fields)
  }

  updateModel(): Promise<Partial<UserRecord>> {
    const proto = PROTO.ME_USER_INFO + this.record.userId
    return refresh(this, 'UserData-更新数据模型-请求用户数据', { proto })
  }
}
