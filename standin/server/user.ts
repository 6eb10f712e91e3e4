import { answer, perUser } from './answers'
import { dateText } from './time'

/** Visitors find an app that has been in use for some days; all other children begin today. */
export const daysHere = (account: string): number => (account.startsWith('visitor-') ? 3 : 0)

/** Above the numbers of the simulated children. */
let lastId = 100_000

/** The child's profile. */
export const profile = perUser(({ account }) => ({
  userId: ++lastId,
  userCode: account.slice(-8),
  userName: account.startsWith('visitor-') ? '游客' : '小星星',
  age: 6,
  sex: 1,
  birthday: '2020-05-01',
  parentName: '妈妈',
  userAvatarUrl: '',
  /** 0 waits for its review. */
  userAvatarStatus: undefined as number | undefined,
  mobile: /^phone-(\d+)/.exec(account)?.[1] ?? (account.startsWith('visitor-') ? '' : '13800000000'),
  /** The bound WeChat account. */
  unionId: account.startsWith('wechat-') ? account.slice(7) : '',
  wechatName: account.startsWith('wechat-') ? '星星妈妈' : '',
  createTime: dateText(-daysHere(account)),
}))

/** An account made by a login still has to register; accounts that tests make up are registered. */
export const registered = perUser(({ account }) => ({ done: !/^(phone|wechat|visitor)-/.test(account) }))

answer('/member/v1/front/user/getOne/', (_, user) => profile(user))
answer('/member/v1/front/user/updateUserInfo', (changes, user) => {
  const child = profile(user)
  Object.assign(child, changes)
  child.age = new Date().getFullYear() - Number.parseInt(child.birthday, 10)
  registered(user).done = true
  return { age: child.age }
})

answer('/member/v1/front/user/getStudentCertificate', (_, user) => {
  const { userName, sex, birthday, mobile, userCode, unionId } = profile(user)
  return { realName: userName, sex, birthday, mobile, userCode, wechatBind: !!unionId }
})

answer<{ accessCode: string }>('/member/v1/front/user/weChatBind', ({ accessCode }, user) => {
  Object.assign(profile(user), { unionId: accessCode, wechatName: '星星妈妈' })
  return { unionid: accessCode, nickname: '星星妈妈' }
})
