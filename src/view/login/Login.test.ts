import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { LOGIN_RESULT, PAGE_CONFIG, PROTO } from '../../core'
import { built, phoneSays, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, told } from '../../core/pageFixture'
import { clock, storage } from '../../engine'
import { tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { AlertView } from '../common/AlertView'
import { Login } from './Login'

let page: Login

beforeEach(async () => {
  await prepare()
  await Brio.rmLocalData(LOGIN_RESULT)
  views.AlertView = AlertView
  page = await show(Login, PAGE_CONFIG.LOGIN)
  await vi.waitFor(() => expect(page._ske_rokko.getSke()).toBeTruthy())
})

/** Confirms the warning to visitors, too. */
async function enterAsVisitor(): Promise<void> {
  tap(page._img_agree)
  tap(page._bt_tourist)
  await tapSoon(() => pageOf(AlertView)._bt_right)
}

async function enterWithWeChat(result: object = { code: 0, accessCode: 'known' }): Promise<void> {
  phoneSays({ wechat: result })
  tap(page._img_agree)
  tap(page._bt_wechat)
}

const known = { [PROTO.LOGIN_WECHAT]: { loginToken: 'login-known', userId: 1 } }

test('no login before the agreements are ticked', async () => {
  tap(page._bt_tourist)
  await told('请先勾选,并阅读用户隐私协议')
  tap(page._img_agree)
  expect([page._img_gou.visible, page._lab_agree.text]).toEqual([true, '我已阅读并认可'])
  tap(page._img_agree)
  expect([page._img_gou.visible, page._lab_agree.text]).toEqual([false, '点击即同意'])
  tap(page._bt_wechat)
  await clock.advance(100)
  expect(built).toEqual(['Login', 'Tips'])
})

test('the login page deletes the saved pages: a phone that loads the app again brings back no earlier family', async () => {
  await mantle.saveStates()
  await mantle.closeUI(PAGE_CONFIG.LOGIN)
  await clock.advance(1000)
  await show(Login, PAGE_CONFIG.LOGIN)
  for (const key of ['ui_state', 'custom_state']) await expect(mantle.loadJsonDataFromRam({ key })).rejects.toThrow()
})

test('a visitor is warned, then comes to the home page, and the course list forgets its level', async () => {
  storage.set('CourseList-defaultIndex', '3')
  await enterAsVisitor()
  await comes(() => page.mouseEnabled, false)
  await opened('HomePage')
  expect(storage.get('CourseList-defaultIndex')).toBeNull()
  expect(mantle.getPage(PAGE_CONFIG.LOGIN)).toBeUndefined()
})

test('a visitor comes to the home page also when the storage is full', async () => {
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError')
  })
  await enterAsVisitor()
  await opened('HomePage')
})

const family = { userId: 'family', loginToken: 'login-family' }
test.each([
  ['a visitor', enterAsVisitor, 'HomePage', family],
  ['another family', enterWithWeChat, 'CourseList', { loginToken: 'login-known' }],
])('a family whose login is saved, then %s', async (_, enter, page, saved) => {
  await Brio.setLocalData(LOGIN_RESULT, family)
  serverSays(known)
  await enter()
  await opened(page)
  expect((await Brio.getLocalData(LOGIN_RESULT)).value).toMatchObject(saved)
})

test.each([
  ['bound', '该设备已被绑定哦!'],
  ['broken', '登录失败，请重试！'],
])('a visitor whose device is %s may try another way', async (device, text) => {
  Brio.nativeInfo.device = device
  if (device === 'broken') serverSays({ [PROTO.LOGIN_TOURIST]: new mantle.CSDKError('') })
  await enterAsVisitor()
  await told(text)
  tap(page._img_agree)
})

test.each([
  [1, '用户拒绝授权,微信登录失败'],
  [2, '微信登录失败'],
])('WeChat says %i', async (code, text) => {
  await enterWithWeChat({ code })
  await told(text)
})

test('a WeChat login that fails late leaves a page that can be tapped', async () => {
  serverSays({ ...known, [PROTO.ASSESTS]: new mantle.CSDKError('') })
  await enterWithWeChat()
  await told('获取资产数据失败，请重新登录')
  await clock.advance(600)
  expect(page._img_gou.visible).toBe(true)
  tap(page._img_agree)
  expect(page._img_gou.visible).toBe(false)
})

test('a WeChat account that the server does not know binds a phone', async () => {
  const result = { code: 0, accessCode: crypto.randomUUID() }
  await enterWithWeChat(result)
  await opened('Login_BindPhone')
  expect(PAGE_CONFIG.LOGIN_BINDPHONE.params).toMatchObject({ result })
})

test('the page for a phone number opens without a tick, and the way back finds the login page as it was', async () => {
  const phone = vi.fn()
  views.Login_phoneNumber = { setPageData: (_: unknown, { callBack }: { callBack(): void }) => phone(callBack) }
  tap(page._bt_phone)
  await opened('Login_phoneNumber')
  await vi.waitFor(() => expect(phone).toHaveBeenCalled())
  expect(page._bg.alpha).toBe(0)
  phone.mock.calls[0]![0]()
  await clock.advance(600)
  expect([page._bg.alpha, page.ske_zuo.x, page.ske_you.x]).toEqual([1, 300, 1334])
  expect(page.ske_zhong.y).toBe(page.ske_zhong.height)
})
