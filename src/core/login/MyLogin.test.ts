/*
 * Checks what a login reply leaves behind: the token, the user's data, and nothing of the child
 * before. `handleLoginData` goes step by step through login record, token, user, assets and the
 * queue of pages, and a step that fails rejects with no value and stops the rest. Some tests
 * therefore look at what was already written or asked for by then. The last one covers the device
 * code of visitors.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { Brio } from '../../bridge'
import { mantle } from '../../framework'
import { CUtils } from '../CUtils'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import { serverSays } from '../fixture'
import { prepare, told } from '../pageFixture'
import { ConfigNet } from '../server/ConfigNet'
import { PROTO } from '../server/paths'
import { LOGIN_RESULT, MyLogin } from './MyLogin'

beforeEach(async () => {
  await prepare()
  // Both are kept in local data, where one test's login or drawn device code would reach the next
  // test.
  await Brio.rmLocalData([LOGIN_RESULT, 'visitorDevice'])
})
afterEach(() => {
  CUtils.mIsAndroid = undefined
})

const saved = async () => (await Brio.getLocalData<{ loginToken: string }>(LOGIN_RESULT)).value?.loginToken
const model = () => GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA)

test('the refresh token counts as the login, and the user’s data is there in the end', async () => {
  await MyLogin.handleLoginData({ code: 200, data: { userId: 1, loginToken: 'old', refreshToken: 'login-new' } })
  // The token has to agree in three places: the login record, the copy saved for the next start
  // and the head sent with requests. It is swapped before the first of them is written.
  expect([model()?.loginToken, await saved(), ConfigNet.getInstance().heads.Authorization]).toEqual(
    Array(3).fill('login-new'),
  )
  const centre = GlobalDataCenter.instance
  expect(centre.getData(E_TYPE_DATA.TYPE_USER_DATA, 'userName')).toBe('小星星')
  expect(centre.getData(E_TYPE_DATA.TYPE_ASSETS, 'stars')).toBe(12)
})

test('a reply without a token saves nothing', async () => {
  const login = MyLogin.handleLoginData({ code: 200, data: { userId: 1, loginToken: '', refreshToken: '' } })
  await expect(login).rejects.toBeUndefined()
  // The login record is replaced before the token is checked, but saving comes after the check.
  expect(await saved()).toBeUndefined()
})

test('when the user’s record cannot be had, nothing more is asked for', async () => {
  const asked = serverSays()
  const login = MyLogin.handleLoginData({ code: 200, data: { userId: 1, loginToken: 'nobody' } })
  await expect(login).rejects.toBeUndefined()
  // The path ends with the user's id. The assets would be next, but the rejected request ends the
  // login first.
  expect(asked.mock.calls.map(([path]) => path)).toEqual([`${PROTO.ME_USER_INFO}1`])
  await told('请求用户信息失败')
})

test('the last child’s data is gone even when the next child’s cannot be had', async () => {
  const centre = GlobalDataCenter.instance
  await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, { userId: 1, userName: '游客', mobile: '13912345678' })
  serverSays({ [`${PROTO.ME_USER_INFO}2`]: new mantle.CSDKError('') })
  const data = { userId: 2, userName: '小星星', loginToken: 'login-b' }
  await expect(MyLogin.handleLoginData({ code: 200, data })).rejects.toBeUndefined()
  // The id and name come from the login reply and are written before the user is asked for, so the
  // old mobile number is gone although that request fails.
  expect(centre.getData(E_TYPE_DATA.TYPE_USER_DATA)).toEqual({ userId: 2, userName: '小星星' })
})

test('what the next login does not bring is empty, and not the last child’s', async () => {
  const centre = GlobalDataCenter.instance
  const first = {
    mobile: '13912345678',
    wechatName: '妈妈',
    userAvatarId: 5,
    signData: [{ ifAward: true }],
    signCurDay: 2,
  }
  // Fills all four records with fields that the next login does not bring. If they were merged
  // instead of replaced, these fields would survive, and the exact comparisons below would fail.
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userCode: '1', isVisitor: true })
  await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, first)
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { golds: 7, arenaScore: 3 })
  await centre.setData(E_TYPE_DATA.TYPE_ACTIVITY_DATA, { id: 1, taskList: [{ days: 1 }] })
  const { ME_USER_INFO, ASSESTS, SING_TIME, ACTIVITY_LIST } = PROTO
  const lost = new mantle.CSDKError('')
  const brought = { [`${ME_USER_INFO}2`]: { userId: 2 }, [ASSESTS]: { golds: 1 } }
  // Sign-in and campaign would write data of their own. Their failure keeps the records bare and
  // doesn't stop the login, because `initPageOrder` never rejects.
  serverSays({ ...brought, [SING_TIME]: lost, [ACTIVITY_LIST]: lost })
  await MyLogin.handleLoginData({ code: 200, data: { userId: 2, loginToken: 'login-b' } })
  expect(centre.getData(E_TYPE_DATA.TYPE_LOGIN_DATA)).toEqual({ userId: 2, loginToken: 'login-b' })
  expect(centre.getData(E_TYPE_DATA.TYPE_USER_DATA)).toEqual({ userId: 2 })
  expect(centre.getData(E_TYPE_DATA.TYPE_ASSETS)).toEqual({ golds: 1 })
  expect(centre.getData(E_TYPE_DATA.TYPE_ACTIVITY_DATA, 'taskList')).toBeUndefined()
})

// An id from the phone is taken as it is. A drawn one joins four random 32-bit numbers in base 36,
// at most 7 characters each.
test.each([
  ['a phone that tells its id', true, 'abc', /^abc$/],
  ['a phone without one', true, '', /^\w{20,}$/],
  ['a browser without one', false, '', /^simu_1$/],
])('the device code of visitors on %s', async (_, isPhone, device, expected) => {
  CUtils.mIsAndroid = isPhone
  Brio.nativeInfo.device = device
  Brio.nativeInfo.channel = 'HUAWEI'
  const asked = serverSays()
  await MyLogin.requestTourist()
  // The second request must carry the same code, which for a drawn one works only because it was
  // saved the first time. Otherwise each visit would make a new visitor.
  await MyLogin.requestTourist()
  const [first, second] = asked.mock.calls.map(([, data]) => data as { deviceCode: string })
  expect(first).toMatchObject({ appId: 1, features: 1, deviceCode: expect.stringMatching(expected), channelId: 2 })
  expect(second!.deviceCode).toBe(first!.deviceCode)
})
