import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PAGE_CONFIG, PROTO } from '../../core'
import { built, serverSays } from '../../core/fixture'
import { opened, prepare, show, tips, told } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap, write } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { Login_BindPhone } from './Login_BindPhone'
import { Login_phoneNumber } from './Login_phoneNumber'

type Page = Login_phoneNumber | Login_BindPhone
let page: Page

beforeEach(prepare)
afterEach(() => {
  vi.useRealTimers()
})

const callBack = vi.fn()
const openLogin = async () => {
  page = await show(Login_phoneNumber, PAGE_CONFIG.LOGIN_PHONE, { callBack })
}
const number = () => `139${String(Math.floor(Math.random() * 1e8)).padStart(8, '0')}`

/** Asks for a code, which the server hands back. */
async function fill(phone: string): Promise<void> {
  await write(page._input_phoneNumber, phone)
  tap(page._bt_getCode)
  await vi.waitFor(() => expect(page._input_code.text).toMatch(/^\d{6}$/))
  tap(page._img_agree)
}

test('what is missing is asked for in order', async () => {
  await openLogin()
  const missing = async (text: string) => {
    tap(page._bt_login)
    await told(text)
  }
  await missing('请输入正确的手机号')
  await write(page._input_phoneNumber, '13912345678')
  await missing('请输入正确的验证码')
  await write(page._input_code, '123456')
  await missing('请先勾选,并阅读用户隐私协议')
  tap(page._img_agree)
  await missing('验证码错误')
  expect(page._input_phoneNumber.text).toBe('13912345678')
})

test('no code is sent to an invalid phone number', async () => {
  await openLogin()
  await write(page._input_phoneNumber, '12012345678')
  tap(page._bt_getCode)
  await told('请输入正确的手机号')
  expect(page._bt_getCode.disabled).toBe(false)
})

test('another code may be had after a minute, also when the app was away meanwhile', async () => {
  await openLogin()
  await write(page._input_phoneNumber, number())
  vi.useFakeTimers({ toFake: ['Date'] })
  const began = Date.now()
  serverSays({ [PROTO.SEND_SMS]: new mantle.CSDKError('') })
  tap(page._bt_getCode)
  const state = () => [page._bt_getCode.disabled, page._getCodelabel.visible && page._getCodelabel.text]
  expect(state()).toEqual([true, '60s'])
  await told('验证码发送失败')
  vi.setSystemTime(began + 42_000)
  await clock.advance(1000)
  expect(state()).toEqual([true, '18s'])
  // the device's clock is set back by hours
  const reset = began - 10_000_000
  vi.setSystemTime(reset)
  await clock.advance(1000)
  expect(state()).toEqual([true, '60s'])
  vi.setSystemTime(reset + 60_000)
  await clock.advance(1000)
  expect(state()).toEqual([false, false])
})

test('a new family registers, one that is known goes on with its lessons', async () => {
  await openLogin()
  const phone = number()
  await fill(phone)
  tap(page._bt_login)
  await opened('Register_home')
  expect(mantle.getPage(PAGE_CONFIG.LOGIN_PHONE)).toBeUndefined()

  await mantle.reqProto({ proto: PROTO.UPDATE_USERINFO, reqData: { userName: '小月亮' } })
  await clock.advance(1000)
  await openLogin()
  await fill(phone)
  tap(page._bt_login)
  await opened('CourseList')
})

test('a code that was accepted still leads on when the next page could not be had', async () => {
  await openLogin()
  await fill(number())
  vi.spyOn(console, 'error').mockReturnValue()
  const switched = vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(new Error('no file'))
  tap(page._bt_login)
  await vi.waitFor(() => expect(switched).toHaveBeenCalledOnce())
  await clock.advance(1000)
  tap(page._bt_login)
  await opened('Register_home')
})

test('binding ties the number to the WeChat account', async () => {
  const result = { code: 0, accessCode: crypto.randomUUID() }
  page = await show(Login_BindPhone, PAGE_CONFIG.LOGIN_BINDPHONE, { result, callBack })
  const asked = serverSays()
  const phone = number()
  await fill(phone)
  tap(page._bt_login)
  await opened('Register_home')
  const sent = (proto: string) => asked.mock.calls.find(([path]) => path === proto)![1]
  expect(sent(PROTO.SEND_SMS)).toMatchObject({ appId: 1, areaCode: 86, features: '6', phone })
  expect(sent(PROTO.LOGIN_WECHAT)).toMatchObject({ accessCode: result.accessCode, features: '6', phone })
})

test('the back button lets the login page come back, and closes this one', async () => {
  await openLogin()
  tap(page._bt_back)
  expect(callBack).toHaveBeenCalledOnce()
  await vi.waitFor(() => expect(mantle.getPage(PAGE_CONFIG.LOGIN_PHONE)).toBeUndefined())
  expect([built, tips.mock.calls]).toEqual([['Login_phoneNumber'], []])
})
