/*
 * Drives the first page from its opening until another page takes its place, with a pretended
 * phone and server and a clock moved by hand. A test saves what an earlier start would have left
 * behind, then calls `open`, which builds the page and puts it in the shared `page`. Messages from
 * the shell and taps follow, and `next` tells where the child ended up. Saved data and platform
 * must be set before opening, because the page reads them as it starts. On phones, whether
 * 'launch' comes before or after the answer to the update check decides the path.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import {
  ACTION_BACK,
  CUtils,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  LOGIN_RESULT,
  PAGE_CONFIG,
  PROTO,
  Quibo,
  RES_CACHE_KEY,
} from '../../core'
import { built, phoneSays, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { Launch } from './Launch'

const { START, PROGRESS, COMPLETE, ERROR_DOWNLOAD, ERROR_MD5 } = ACTION_BACK
const LAUNCH_INFO = 'orra_launch_info'

let page: Launch

// The saved login, launch record and module list outlast a page, so they are removed here, or one
// test would decide the path of the next. The call 'download' stays unanswered; how a download
// goes is told by the tests through `result`.
beforeEach(async () => {
  await prepare()
  await Quibo.init()
  await Brio.rmLocalData([LOGIN_RESULT, LAUNCH_INFO, RES_CACHE_KEY])
  phoneSays({ download: () => new Promise(() => {}) })
})
afterEach(() => {
  CUtils.mIsAndroid = undefined
})

const openLaunch = () => mantle.openUI(PAGE_CONFIG.LAUNCH)

async function open({ phone = false, version = '1.3.2', by = openLaunch } = {}): Promise<void> {
  // The page asks for the platform in a field initialiser, so this has to be set before `by`
  // builds it.
  CUtils.mIsAndroid = phone
  Brio.nativeInfo.version = version
  views.Launch = Launch
  await by()
  // The login waits for the earth's animations to stop, so the skeleton has to be there before a
  // test moves the clock.
  await vi.waitFor(() => expect(pageOf(Launch)._ske_earth.getSke()).toBeTruthy())
  page = pageOf(Launch)
}

/** What the shell was asked for by an action. */
const sent = (action: string) => phoneSays().mock.calls.flatMap(([asked, data]) => (asked === action ? [data] : []))
const fromShell = (action: string, data?: object) => Brio.nativeInstance!.onNativeCall({ action, msgid: '', data })
const result = (type: string, action: ACTION_BACK, progress?: number) =>
  fromShell('downloadResult', { type, action, progress })

/** Waits until the page has closed, and gives the name of the one that took its place. */
const next = async () => {
  await comes(() => mantle.getPage(PAGE_CONFIG.LAUNCH), undefined)
  // `built` also holds layers that lie over or under a page, such as the Toast before a restart or
  // the Cross opened ahead of Login. Without the filter one of these could pass for the next page.
  return built.filter((name) => !['Launch', 'Cross', 'Tips', 'Toast'].includes(name)).at(-1)
}

test('in a browser the bar fills within its time, then a visitor comes to the home page', async () => {
  await open()
  await clock.advance(1000)
  // 1000 ms are 100 ticks of 0.6 per cent, so 60 per cent of 601, about 360.6. The precision -2
  // lets the width differ by less than 50, which leaves room for frames.
  expect(page.module_progress_bar.width).toBeCloseTo(360, -2)
  await clock.advance(700)
  // After 1700 ms the count stands above 100 per cent (170 ticks give 102), yet bar and marker
  // stop at 601.
  expect([page.module_progress_bar.width, page.module_progress_adron.x]).toEqual([601, 601])
  expect(await next()).toBe('HomePage')
})

test.each([
  ['a browser', false, {}],
  ['a phone', true, {}],
  ['a phone with new modules', true, { type: 'module', isReload: true }],
])('%s hears that the first page is there', async (_, phone, info) => {
  // With new modules the page reports itself only after a saved login was accepted; without one
  // that duty falls to the next page. Hence the login is saved for all three cases.
  await Brio.setLocalData(LOGIN_RESULT, { loginToken: 'login-family' })
  await Brio.setLocalData(LAUNCH_INFO, info)
  await open({ phone })
  await comes(() => sent('action_page_prepared').length, 1)
})

// The course list is the way in for a login that is accepted, unless the account is neither
// complete nor a visitor's, which leads to registration. A refused token ends in a new visitor
// login and so on the home page.
test.each([
  ['a family that is registered', 'login-family', 'CourseList'],
  ['a family that has not registered yet', `phone-1391234${Date.now() % 10000}`, 'Register_home'],
  ['a visitor who was here before', 'visitor-1', 'CourseList'],
  ['a login that the server no longer knows', 'old', 'HomePage'],
])('%s', async (_, account, expected) => {
  const loginToken = account === 'old' ? account : `login-${account}`
  await Brio.setLocalData(LOGIN_RESULT, { loginToken })
  await open()
  expect(await next()).toBe(expected)
})

test('after a restart with new files the music begins, also when the phone never says that its opening is over', async () => {
  // Set to false first, so that the true at the end can only come from this start.
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_STATUS, { openningVideoEnd: false })
  await Brio.setLocalData(LAUNCH_INFO, { type: 'module', isReload: true })
  const begin = vi.fn()
  Brio.eventBus.once(EVENT_NAME.OPENNING_VIDEO_END, null, begin)
  await open({ phone: true })
  expect(await next()).toBe('HomePage')
  expect(begin).not.toHaveBeenCalled()
  // The page is closed by now. The timer still fires because it belongs to the class `Launch` and
  // not to the page.
  await clock.advance(5000)
  expect(begin).toHaveBeenCalledOnce()
  expect(GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_STATUS, 'openningVideoEnd')).toBe(true)
})

test('a family whose phone wraps what it stores is logged in again, and gets no update twice', async () => {
  // Both records are wrapped once more under their own key. No 'launch' is sent here: the page
  // goes on because it still finds `isReload` inside the wrapping and skips the update check.
  await Brio.setLocalData(LOGIN_RESULT, { [LOGIN_RESULT]: { loginToken: 'login-family' } })
  await Brio.setLocalData(LAUNCH_INFO, { [LAUNCH_INFO]: { type: 'module', isReload: true } })
  await open({ phone: true })
  expect(await next()).toBe('CourseList')
})

// All four cases end as a visitor on the home page; they differ in what stays saved. Only a
// refusal such as 403 lets the visitor's login replace the family's. With 1000, 503 or an empty
// answer the token was not judged, so it is kept for the next start.
test.each([
  ['is offline for a moment keeps', { code: 1000 }, 'login-family'],
  ['meets a gateway without a server keeps', { code: 503, message: '[503]:https://server' }, 'login-family'],
  ['gets an empty answer keeps', null, 'login-family'],
  ['is turned away loses', { code: 403, message: '[403]:https://server' }, undefined],
])('a family that %s its login', async (_, data, kept) => {
  await Brio.setLocalData(LOGIN_RESULT, { loginToken: 'login-family' })
  // `data &&` passes null through as the answer itself, so that case is a reply without content
  // and not an error.
  serverSays({ [PROTO.LOGIN_WITH_TOKEN]: data && new mantle.CSDKError('', undefined, data) })
  await open()
  expect(await next()).toBe('HomePage')
  const { value } = await Brio.getLocalData<{ loginToken: string }>(LOGIN_RESULT)
  if (kept) expect(value).toEqual({ loginToken: kept })
  else expect(value?.loginToken).not.toBe('login-family')
})

test('a family whose first answer gets lost is logged in again', async () => {
  await Brio.setLocalData(LOGIN_RESULT, { loginToken: 'login-family' })
  // Only the first request fails. As code 1000 is no refusal, the page sends the token a second
  // time and reaches the server.
  vi.spyOn(mantle, 'reqProto').mockRejectedValueOnce(new mantle.CSDKError('', undefined, { code: 1000 }))
  await open()
  expect(await next()).toBe('CourseList')
})

test.each([
  ['a visitor', PROTO.LOGIN_TOURIST, undefined],
  ['another family', PROTO.LOGIN_WITH_TOKEN, { loginToken: 'old' }],
])(
  'a family stays logged in when the login of %s is answered too late, after the phone has closed all pages',
  async (_, path, saved) => {
    // `come` does nothing until the request is made; then it holds the resolver with which the
    // test answers as late as it likes.
    let come = (_: object) => {}
    const late = () => new Promise((resolve) => (come = resolve))
    const asked = serverSays({ [path]: late })
    if (saved) await Brio.setLocalData(LOGIN_RESULT, saved)
    await open()
    // The request has to be under way before the pages close, or there would be no late answer to
    // test.
    await comes(() => asked.mock.calls.some(([it]) => it === path), true)
    await mantle.closeAllUI()
    await clock.advance(1000)
    const loginToken = 'login-family'
    await Brio.setLocalData(LOGIN_RESULT, { loginToken })
    serverSays({ [PROTO.LOGIN_WITH_TOKEN]: { userId: 1, loginToken } })
    await open()
    expect(await next()).toBe('CourseList')
    // This answers the first page, which is long closed. It has to notice that and drop the reply,
    // or user 2 would replace the family that the second page has logged in.
    come({ userId: 2, loginToken: 'login-late' })
    await clock.advance(100)
    expect(GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'loginToken')).toBe(loginToken)
  },
)

test('while the next page cannot be had, a tap asks for it again', async () => {
  await open()
  // Spied on after `open`, which calls `openUI` itself and would otherwise use up the one
  // rejection.
  const asked = vi.spyOn(mantle, 'openUI').mockRejectedValueOnce(new Error('expected here'))
  await comes(() => asked.mock.calls.length, 1)
  await clock.advance(1000)
  tap(page)
  expect(await next()).toBe('HomePage')
})

test('a visitor whom the server refuses comes to the login page', async () => {
  // For this device the pretended server refuses the visitor login, and the page then falls back
  // to the login page.
  Brio.nativeInfo.device = 'bound'
  await open()
  expect(await next()).toBe('Login')
})

test('a phone that has closed all pages plays no opening, and the child is let in', async () => {
  await mantle.closeAllUI()
  // Version 1.0.0 would be offered a new app at a normal start. Here the home page comes without
  // any offer or message from the shell, since a page opened with `isBack` skips both.
  await open({ phone: true, version: '1.0.0', by: () => Quibo.initView() })
  expect(await next()).toBe('HomePage')
})

const unreachable = new mantle.CSDKError('', undefined, { code: 1000 })
const turnedAway = new mantle.CSDKError('', undefined, { code: 403 })

// With `isBack` and a login in memory, an unreachable server is no reason to log out, so the
// course list opens. In the other two cases the page tries a visitor login, which fails here as
// well and leaves the login page.
test.each([
  ['the phone has closed all pages and the server cannot be reached, goes on', true, unreachable, 'CourseList'],
  ['the phone has closed all pages and the server turns it away, logs in anew', true, turnedAway, 'Login'],
  ['the app starts and the server cannot be reached, logs in anew', false, unreachable, 'Login'],
])('a family that is logged in, when %s', async (_, isBack, refusal, expected) => {
  const login = { userId: 1, loginToken: 'login-family' }
  await Brio.setLocalData(LOGIN_RESULT, login)
  // The page looks at the login in memory, not the saved one, when it decides whether to go on
  // without the server.
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, login)
  serverSays({ [PROTO.LOGIN_WITH_TOKEN]: refusal, [PROTO.LOGIN_TOURIST]: unreachable })
  if (isBack) await mantle.closeAllUI()
  await open({ by: () => Quibo.initView() })
  expect(await next()).toBe(expected)
})

test('an old app is offered the new one, which is installed; a parent who then declines may ask again, or go on', async () => {
  await open({ phone: true, version: '1.0.0' })
  await vi.waitFor(() => expect(page._box_app_update.visible).toBe(true))
  fromShell('launch', {})
  await clock.advance(5000)
  // An offered app update holds the login back until the parent chooses, however long the opening
  // has been over.
  expect(page.isLoginStarted).toBe(false)
  expect(page._lab_desc.text.split('\n')).toHaveLength(4)
  tap(page._btn_update)
  await clock.advance(100)
  expect(sent('download')).toEqual([expect.objectContaining({ type: 'apk', fileName: 'maths-thinking-1.3.2.apk' })])
  result('apk', PROGRESS, 50)
  // Half of the 723 points of this bar.
  expect([page.progress_bar.width, page.progress_adorn.x]).toEqual([361.5, 361.5])
  result('apk', COMPLETE)
  expect([page._btn_update.visible, page._btn_un_update.visible]).toEqual([true, true])
  tap(page._btn_update)
  // The package is there after the first download, so the tap only asks the phone to install
  // again: two installs in all, one of them on completion, and still one download.
  expect([sent('install').length, sent('download').length]).toEqual([2, 1])
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_STATUS, { openningVideoEnd: false })
  tap(page._btn_un_update)
  expect(await next()).toBe('HomePage')
  // the main pages have their music
  expect(GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_STATUS, 'openningVideoEnd')).toBe(true)
})

test.each([
  ['', false],
  [' that is forced', true],
])(
  'a parent who comes back from the shop for apps without an update%s can ask for it again',
  async (_, forceUpdate) => {
    serverSays({ [PROTO.CHECK_APP_UPDATE]: { versionNumber: '2', downloadUrl: 'app.apk', forceUpdate } })
    await open({ phone: true })
    await comes(() => page._box_app_update.visible, true)
    fromShell('launch', {})
    const comeBack = () => Brio.eventBus.event(EVENT_NAME.FRONT_GROUND)
    // In order: update, decline, the hint about data use, the progress bar.
    const shown = () =>
      [page._btn_update, page._btn_un_update, page._img_app_update_tips, page._progress_app_update].map(
        ({ visible }) => visible,
      )
    // Two rounds show that coming back restores the choice each time, as long as no download was
    // reported.
    for (const times of [1, 2]) {
      tap(page._btn_update)
      await comes(() => sent('download').length, times)
      expect(shown()).toEqual([false, false, false, true])
      comeBack()
      expect(shown()).toEqual([true, !forceUpdate, true, false])
      await clock.advance(600)
    }
    // Once the phone reports a download, coming to the front no longer brings the buttons back.
    result('apk', START)
    comeBack()
    expect(shown()).toEqual([false, false, false, true])
    result('apk', COMPLETE)
    // Completion returns the buttons but leaves the full bar in place of the hint.
    expect(shown()).toEqual([true, !forceUpdate, false, true])
  },
)

test('new modules are fetched and the app starts anew; then the login follows at once', async () => {
  // A module that is not part of this update; its entry must survive when the new ones are merged
  // in.
  const kept = { name: 'other', version: '1' }
  await Brio.setLocalData(RES_CACHE_KEY, { other: kept })
  await open({ phone: true })
  // The check has to be finished before 'launch' is sent, as a later result would no longer count.
  await vi.waitFor(() => expect(page.haseModuleUpdate).toBe(true))
  fromShell('launch', {})
  await vi.waitFor(() => expect(sent('download')).toHaveLength(1))
  result('module', START)
  result('module', PROGRESS, 50)
  // Half of 601 points.
  expect(page.module_progress_bar.width).toBe(300.5)
  result('module', COMPLETE)
  await opened('Toast')
  const { value } = await Brio.getLocalData<object>(RES_CACHE_KEY)
  expect(Object.keys(value!)).toEqual(['other', 'quibo_main_base', 'quibo_main_tumbobaby_res', 'quibo_main_zorbit_res'])
  await clock.advance(2000)
  expect(sent('reload')).toHaveLength(1)

  // Closing and opening again stands for the restart. The record left by `reload` sends the new
  // page straight to the login, and is set back so that the start after it checks for updates
  // again.
  await mantle.closeUI(PAGE_CONFIG.LAUNCH)
  await clock.advance(1000)
  const asked = serverSays()
  await open({ phone: true })
  expect(await next()).toBe('HomePage')
  expect(asked.mock.calls.map(([path]) => path)).not.toContain(PROTO.CHECK_APP_UPDATE)
  expect((await Brio.getLocalData(LAUNCH_INFO)).value).toEqual({ type: 'module', isReload: false })
})

test.each([
  ['a download that fails is tried once more', [ERROR_DOWNLOAD, ERROR_DOWNLOAD], 2],
  ['a broken package is not', [ERROR_MD5], 1],
])('%s, then the child is let in', async (_, results, tries) => {
  await open({ phone: true })
  await vi.waitFor(() => expect(page.haseModuleUpdate).toBe(true))
  fromShell('launch', {})
  for (const [i, action] of results.entries()) {
    // Each failure may be reported only once its own download was asked for. The second
    // ERROR_DOWNLOAD ends the attempts, while ERROR_MD5 ends them at once.
    await vi.waitFor(() => expect(sent('download')).toHaveLength(i + 1))
    result('module', action)
  }
  expect(await next()).toBe('HomePage')
  expect(sent('download')).toHaveLength(tries)
})

/** The server answers the check with a new app when the result is called. */
function holdCheck(): () => void {
  let come = (_: object) => {}
  serverSays({
    [PROTO.CHECK_APP_UPDATE]: () => new Promise((resolve) => (come = resolve)),
    [PROTO.GET_MODULE_RESOURCES]: [],
  })
  // The arrow reads `come` when it is called. Returning `come` itself would hand out the empty
  // function from before the request.
  return () => come({ versionNumber: '2', downloadUrl: 'app.apk' })
}

// The page waits 5000 ms for the check when the opening is already over, so an answer after 4000
// ms counts and one after 5500 ms does not.
test.each([
  ['in time is offered', 4000, true],
  ['too late is not', 5500, false],
])('where the opening ends before the first page is there, an update that comes %s', async (_, ms, isOffered) => {
  const come = holdCheck()
  fromShell('launch', {})
  await open({ phone: true })
  // a phone that says twice that its opening is over still leaves the check its time
  if (isOffered) fromShell('launch', {})
  await clock.advance(ms)
  come()
  await clock.advance(100)
  expect(page._box_app_update.visible).toBe(isOffered)
  if (isOffered) tap(page._btn_un_update)
  expect(await next()).toBe('HomePage')
})

test('when the check takes longer than the opening, its result no longer counts', async () => {
  const come = holdCheck()
  await open({ phone: true })
  fromShell('launch', {})
  come()
  await clock.advance(100)
  expect(page._box_app_update.visible).toBe(false)
  expect(await next()).toBe('HomePage')
})
