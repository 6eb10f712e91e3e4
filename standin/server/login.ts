import { answer, answerAll, perUser, refuse, rename, tokenOf, type User, userOf } from './answers'
import { checkCode } from './sms'
import { dateText } from './time'
import { profile, registered } from './user'

/** What an account's name begins with says how its owner logs in. */
const kinds = { phone: 1, wechat: 3, visitor: 7 } as const
type Kind = keyof typeof kinds

const visits = perUser(() => ({ count: 0 }))

const loginData = (user: User) => {
  const kind = user.account.split('-')[0] as Kind
  const { userId, userCode, userName, age, sex, birthday, parentName, userAvatarUrl, createTime } = profile(user)
  return {
    userId,
    userCode,
    userName,
    age,
    sex,
    birthday,
    parentName,
    userAvatarUrl,
    isCompleteUser: registered(user).done,
    loginToken: tokenOf(user.account),
    loginType: kinds[kind] ?? 1,
    isVisitor: kind === 'visitor',
    isNewUser: visits(user).count++ === 0,
    payStatus: 1,
    status: 1,
    nowDate: dateText(),
    registeredDate: createTime,
  }
}

const login = (kind: Kind, id: string) => loginData(userOf(tokenOf(`${kind}-${id}`))!)

answerAll<{ token: string }>('/member/v1/login/user/tokenLogin', ({ token }) => {
  const user = userOf(token)
  if (!user) throw refuse(500102, '登录已失效，请重新登录')
  return loginData(user)
})

answerAll<{ deviceCode: string }>('/member/v1/login/user/visitorLogin', ({ deviceCode }) => {
  // a device whose visitor has bound a phone number
  if (deviceCode === 'bound') throw refuse(500108, '该设备已被绑定')
  return login('visitor', deviceCode)
})

answerAll<{ phone: string; smsCode: string }>('/member/v1/login/user/doLogin', ({ phone, smsCode }) => {
  checkCode(phone, smsCode)
  return login('phone', phone)
})

/** WeChat accounts with a phone. */
const bound = new Set<string>()

answerAll<{ accessCode: string; phone?: string; smsCode?: string }>(
  '/member/v1/login/user/weChatLogin',
  ({ accessCode, phone, smsCode }) => {
    if (!accessCode) throw refuse(500105, '微信授权失败')
    if (phone) {
      checkCode(phone, smsCode)
      bound.add(accessCode)
    }
    if (!bound.has(accessCode)) throw refuse(500106, '请先绑定手机号')
    return login('wechat', accessCode)
  },
)

/** The visitor's account becomes that of the phone number, unless the number has one already: the child goes on with that. */
answer<{ phone: string; smsCode: string }>('/member/v1/front/user/phoneBind', ({ phone, smsCode }, user) => {
  checkCode(phone, smsCode)
  if (rename(user, `phone-${phone}`)) profile(user).mobile = phone
  return login('phone', phone)
})

answer('/member/v1/login/user/logout', () => null)
