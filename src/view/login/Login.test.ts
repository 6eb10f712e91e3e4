import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { type AlertParam, LOGIN_RESULT, PAGE_CONFIG, PROTO } from '../../core'
import { built, views } from '../../core/fixture'
import { finish, opened, prepare, shell, show, told } from '../../core/pageFixture'
import { clock, storage } from '../../engine'
import { tapOn } from '../../engine/display/testing'
import { mantle, type ParamReqProto } from '../../framework'
import { Login } from './Login'

let page: Login

beforeEach(async () => {
  await prepare()
  await Brio.rmLocalData(LOGIN_RESULT)
  page = await show(Login, PAGE_CONFIG.LOGIN)
  await vi.waitFor(() => expect(page._ske_rokko.getSke()).toBeTruthy())
})
afterEach(finish)

/** Past the warning. */
async function enterAsVisitor(): Promise<void> {
  page._img_agree.event('click')
  page._bt_tourist.event('click')
  await opened('AlertView')
  const { btRightCallback } = PAGE_CONFIG.ALERT.params as AlertParam
  btRightCallback!()
}

async function enterWithWeChat(): Promise<void> {
  shell('wechat', { code: 0, accessCode: 'known' })
  const data = { loginToken: 'login-known', userId: 1 }
  const { reqProto } = mantle
  vi.spyOn(mantle, 'reqProto').mockImplementation((async (request: ParamReqProto) =>
    request.proto === PROTO.LOGIN_WECHAT ? { respData: data, protoData: { data } } : reqProto(request)) as never)
  tapOn(page._img_agree)
  tapOn(page._bt_wechat)
}

test('nobody comes in before the agreements are ticked', async () => {
  page._bt_tourist.event('click')
  await told('请先勾选,并阅读用户隐私协议')
  page._img_agree.event('click')
  expect([page._img_gou.visible, page._lab_agree.text]).toEqual([true, '我已阅读并认可'])
  page._img_agree.event('click')
  expect([page._img_gou.visible, page._lab_agree.text]).toEqual([false, '点击即同意'])
  page._bt_wechat.event('click')
  await clock.advance(100)
  expect(built).toEqual(['Login', 'Tips'])
})

test('a visitor is warned, then comes home and sees the first level', async () => {
  storage.set('CourseList-defaultIndex', '3')
  await enterAsVisitor()
  expect(page.mouseEnabled).toBe(false)
  await opened('HomePage')
  expect(storage.get('CourseList-defaultIndex')).toBeNull()
  expect(mantle.getPage(PAGE_CONFIG.LOGIN)).toBeUndefined()
})

test('a visitor comes home without room in the storage', async () => {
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
  await enter()
  await opened(page)
  expect((await Brio.getLocalData(LOGIN_RESULT)).value).toMatchObject(saved)
})

test.each([
  ['bound', '该设备已被绑定哦!'],
  ['broken', '登录失败，请重试！'],
])('a visitor whose device is %s may try another way', async (device, text) => {
  Brio.nativeInfo.device = device
  if (device === 'broken') vi.spyOn(mantle, 'reqProto').mockRejectedValue(new mantle.CSDKError(''))
  await enterAsVisitor()
  await told(text)
  expect(page.mouseEnabled).toBe(true)
})

test.each([
  [1, '用户拒绝授权,微信登录失败'],
  [2, '微信登录失败'],
])('WeChat says %i', async (code, text) => {
  shell('wechat', { code })
  page._img_agree.event('click')
  page._bt_wechat.event('click')
  await told(text)
})

test('a WeChat login that fails late leaves a page that can be tapped', async () => {
  shell('wechat', { code: 0, accessCode: 'known' })
  const data = { loginToken: 'login-known', userId: 1 }
  vi.spyOn(mantle, 'reqProto').mockImplementation((async ({ proto }: ParamReqProto) => {
    if (proto === PROTO.ASSESTS) throw new mantle.CSDKError('')
    return { respData: data, protoData: { data } }
  }) as typeof mantle.reqProto)
  tapOn(page._img_agree)
  tapOn(page._bt_wechat)
  await told('获取资产数据失败，请重新登录')
  await clock.advance(600)
  expect(page._img_gou.visible).toBe(true)
  tapOn(page._img_agree)
  expect(page._img_gou.visible).toBe(false)
})

test('a WeChat account that the server does not know binds a phone', async () => {
  const result = { code: 0, accessCode: crypto.randomUUID() }
  shell('wechat', result)
  page._img_agree.event('click')
  page._bt_wechat.event('click')
  await opened('Login_BindPhone')
  expect(PAGE_CONFIG.LOGIN_BINDPHONE.params).toMatchObject({ result })
})

test('the phone page needs no tick here, and who comes back finds all in place', async () => {
  const phone = vi.fn()
  views.Login_phoneNumber = { setPageData: (_: unknown, { callBack }: { callBack(): void }) => phone(callBack) }
  page._bt_phone.event('click')
  await opened('Login_phoneNumber')
  await vi.waitFor(() => expect(phone).toHaveBeenCalled())
  expect(page._bg.alpha).toBe(0)
  phone.mock.calls[0]![0]()
  await clock.advance(600)
  expect([page._bg.alpha, page.ske_zuo.x, page.ske_you.x]).toEqual([1, 300, 1334])
  expect(page.ske_zhong.y).toBe(page.ske_zhong.height)
})
