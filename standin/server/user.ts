import { answer, perUser } from './answers'
import { dateText } from './time'

/** The child's profile. */
export const profile = perUser(({ account }) => ({
  userId: 1,
  userCode: account.slice(0, 8),
  userName: '小星星',
  age: 6,
  sex: 1,
  birthday: '2020-05-01',
  parentName: '妈妈',
  userAvatarUrl: '',
  userAvatarStatus: 1,
  mobile: '13800000000',
  createTime: dateText(),
}))

answer('/member/v1/front/user/getOne/', (_, user) => profile(user))
