import { Brio } from '../../bridge'
import {
  demand,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  logged,
  PROTO,
  saveLogin,
  send,
  thisUser,
  type UserRecord,
  ViewUtil,
} from '../../core'

/** Sent with every change. */
const PROFILE = ['age', 'birthday', 'sex', 'userAvatarUrl', 'userName'] as const

/** An empty field leaves the stored value; zero is a value. */
const isGiven = ([, value]: [string, unknown]) => !!value || value === 0

/** Changes a part of the child's profile, here and on the server. */
export async function updateUserInfo(fields: Partial<UserRecord>): Promise<Partial<UserRecord>> {
  const centre = GlobalDataCenter.instance
  const login = centre.getData(E_TYPE_DATA.TYPE_LOGIN_DATA) ?? {}
  // the family may have changed it on another device since the login
  const user = centre.getData(E_TYPE_DATA.TYPE_USER_DATA) ?? {}
  const stored = PROFILE.map((name) => [name, user[name] || login[name]])
  const given = Object.entries(fields).filter(isGiven)
  const profile = { userId: login.userId, ...Object.fromEntries([...stored, ...given]) }
  await demand(thisUser(), send(PROTO.UPDATE_USERINFO, { ...profile }), { failed: '修改用户信息失败' })
  ViewUtil.tips({ content: '修改用户信息成功' })
  logged(centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, profile))
  logged(centre.setData(E_TYPE_DATA.TYPE_USER_DATA, profile))
  logged(saveLogin())
  Brio.eventBus.event(EVENT_NAME.FREHS_ME_HOME)
  return profile
}
