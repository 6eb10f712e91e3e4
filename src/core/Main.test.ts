/*
 * Runs the start sequence of `Main` against a fake phone and watches what reaches the screen:
 * built pages or the restart button. `startOn` chooses the platform and plugs the phone in;
 * `startIn` also makes it interrupt the start at a chosen request. `Main` hands out no promise, so
 * the tests poll for the outcome. The pet's script is refused throughout, which a start has to
 * survive.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import type { NativeMsg } from '../bridge'
import { platform } from '../engine'
import { E_UI_TYPE, mantle, type ParamReqOpenUI } from '../framework'
import { Phone } from '../framework/fixture'
import { registerClasses } from '../registrations'
import { CUtils } from './CUtils'
import { Main } from './Main'
import { PAGE_CONFIG } from './pages/PageConfig'
import { Quibo } from './Quibo'

beforeAll(registerClasses)
afterEach(async () => {
  CUtils.mIsAndroid = undefined
  await mantle.destroy()
})

const offer = () => document.querySelector('body > button')

test('a start that fails says so, and offers another one', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(Quibo, 'init').mockRejectedValue(new Error('初始化页面配置失败'))
  new Main(() => Promise.reject('no pet'))
  await expect.poll(() => offer()?.textContent).toContain('再试一次')
  // The button hangs on the body, outside what `mantle.destroy` is asked to clear, and a later
  // test expects none.
  offer()!.remove()
})

function startOn(phone: Phone, os = 'isAndroid'): void {
  // The computed key comes last and overrides one of the two false flags, so exactly one platform
  // is on.
  Object.assign(platform, { isAndroid: false, isIOS: false, [os]: true })
  Object.assign(globalThis, { platformClasses: { newObject: () => phone } })
  new Main(() => Promise.reject('no pet'))
}

/** Starts the app in a phone that says something by itself as soon as it is asked for `moment`. */
async function startIn(os: string, moment: string, ...messages: [action: string, data?: object][]): Promise<Phone> {
  const phone = new Phone()
  const { call } = phone
  phone.call = (method, message) => {
    // The messages go out before the request itself is passed on. `splice(0)` empties the list, so
    // a repeated request doesn't send them again, and the wait below sees that they are gone.
    if ((message as NativeMsg).action === moment)
      for (const [action, data] of messages.splice(0)) phone.tell(action, data)
    call(method, message)
  }
  startOn(phone, os)
  await vi.waitUntil(() => !messages.length, 20_000)
  return phone
}

const notice = (code: number): [string, object] => ['noticeQuiboOrra', { type: 3, param: { code } }]

test.each([
  ['isAndroid', 'initH5'],
  ['isIOS', 'setServerInfo'],
  ['isAndroid', 'getLocalData'],
  ['isIOS', 'requestOpenView'],
])(
  'in a phone (%s) that talks while it is asked for %s the first page comes, then what the phone wants',
  async (...when) => {
    await startIn(...when, notice(2), notice(3), ['openH5View', { page: 'showParentAuthView' }])
    // The page configuration is filled during the start, so a record may still be undefined when
    // this is first polled.
    const built = (page: ParamReqOpenUI) => !!(page && mantle.getPage(page)?.mPageNode)
    // A restart button ends the wait too, so a failed start shows up at once in the next check
    // instead of as a timeout.
    await vi.waitUntil(() => offer() || (built(PAGE_CONFIG.LAUNCH) && built(PAGE_CONFIG.PARENT_AUTH)), 20_000)
    expect(offer()).toBeNull()
  },
)

test('a phone that shuts the app down while it starts gets its answer', async () => {
  const phone = await startIn('isAndroid', 'initH5', ['action_shutdown_h5_ui'])
  await expect.poll(() => phone.actions()).toContain('action_shutdown_h5_ui')
})

test('when the page below all others is lost after a lesson, the child comes to a main page', async () => {
  const phone = new Phone()
  const lost = { model: 'courseList', page: 'Lost', type: E_UI_TYPE.LAYER_2 }
  const above = { model: 'parent', page: 'ParentAuth', type: E_UI_TYPE.LAYER_3 }
  phone.memory.set('ui_state', { data: { pageParamArray: [lost, above] } })
  // this phone plays no second opening, and so doesn't tell of its end
  CUtils.mIsAndroid = true
  const data = { userId: 1, loginToken: 'login-visitor' }
  phone.replies.requestData = () => ({ param: { code: 200, data } })
  startOn(phone)
  await vi.waitUntil(() => PAGE_CONFIG.HOME_PAGE && mantle.getPage(PAGE_CONFIG.HOME_PAGE)?.mPageNode, 20_000)
  expect(mantle.getPage(above)).toBeUndefined()
})
