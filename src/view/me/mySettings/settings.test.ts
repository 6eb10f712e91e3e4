/*
 * Tests the settings page, the prompt to clear the cache and the rest for the eyes against a
 * pretended server and phone. A test first sets the replies with serverSays or phoneSays, then
 * brings up a page with open, show or rest, and then taps and reads what is on the screen. Time
 * moves by clock.advance, so a minute's wait costs nothing, but replies, animations and countdowns
 * need it to be moved on.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { E_TYPE_DATA, GlobalDataCenter, isOpen, NoticeManager, PAGE_CONFIG, PROTO, TIME } from '../../../core'
import { phoneSays, type Replies, serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, told } from '../../../core/pageFixture'
import { clock, DOUBLE_TAP, type Image, type Label, loader, type Node } from '../../../engine'
import { middle, tap, tapAt } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { AlertView } from '../../common/AlertView'
import { passGate } from '../../common/fixture'
import { ParentAuth } from '../../common/ParentAuth'
import { Me } from '../meHome/Me'
import { CacheClearNoticeView } from './CacheClearNoticeView'
import { EyeProtectView } from './EyeProtectView'
import { MySettingsHome } from './MySettingsHome'

/**
 * Sizes go up in steps of 1024, so 3 * GIB is shown as 3.00GB.
 */
const GIB = 1024 ** 3
/**
 * One switch on, the others off and the second option marked, so a value taken from the server
 * differs from the bare layout.
 */
const stored = {
  wifiNotification: true,
  eyeProtect: false,
  cacheNotification: false,
  autoClear: false,
  autoClearDay: 2,
}

beforeEach(prepare)

/** The shell's storage, which can be cleared. */
const storage = (code = 1) => {
  // Made anew for each call, so a clearing in one test doesn't reach the next. They are shown as
  // 2.00KB and 3.00MB.
  const sizes: Record<string, number> = { '/orra/quibo/pictureBook': 2048, '/course': 3 * 1024 ** 2 }
  return phoneSays({
    storage: ({ type, path = [] }: { type: number; path?: string[] }) => {
      // Only code 1 empties the folders; with another code the request is answered but the sizes
      // stay, as when a shell fails to clear.
      if (type === 2 && code === 1) for (const folder of path) sizes[folder] = 0
      // Keeps the order of the folders asked for, on which the view relies.
      if (type === 1) return { code: 1, value: path.map((folder) => sizes[folder]) }
      return { code: type === 2 ? code : 1, used: 3 * GIB, total: 12 * GIB }
    },
  })
}

/**
 * Goes in through the Me page, as a parent does. The replies given come last in the spread, so
 * they replace the usual ones for the same request.
 */
const open = async (replies: Replies = {}) => {
  const asked = serverSays({
    [PROTO.ME_SETTINGS_GET_APP_STATE]: stored,
    [PROTO.ME_SETTINGS_UPDATE_APP_STATE]: null,
    ...replies,
  })
  views.MySettingsHome = MySettingsHome
  const me = await show(Me, PAGE_CONFIG.ME)
  await tapSoon(() => me._bt_settings)
  // The panel grows from 0.8 to 1, so a scale of 1 means that it has come to rest.
  await comes(() => pageOf(MySettingsHome)._box_main.scaleX, 1)
  // Keeps the test's first tap apart from the one that opened the page, so the two can't count as
  // a double tap.
  await clock.advance(DOUBLE_TAP)
  const home = pageOf(MySettingsHome)
  const [wifi, eye, cache] = home._box_views.children as [Node, Node, Node]
  return { asked, home, wifi, eye, cache }
}
/**
 * Goes by the picture, which is what the parent sees; the switch's own state is private.
 */
const isOn = (box: Node, name = 'btnSwitch') => box.getChildByName<Image>(name)!.skin.includes('img_open')
const textOf = (box: Node, name: string) => box.getChildByName<Label>(name)!.text

test('a switch shows what the server has stored', async () => {
  const { asked, home, wifi, eye } = await open()
  expect([home._lab_title.text, isOn(wifi), isOn(eye)]).toEqual(['WIFI提醒', true, false])
  tap(home._bt_eye)
  expect([home._lab_title.text, wifi.visible, eye.visible]).toEqual(['护眼模式', false, true])
  // Watched only from here on, so the list of calls holds nothing from opening the page.
  const told = vi.spyOn(NoticeManager.instance, 'updateSettingVo')
  tap(eye.getChildByName('btnSwitch')!)
  // Still closed: the picture waits for the server's answer.
  expect(isOn(eye)).toBe(false)
  await clock.advance(20)
  expect([isOn(eye), told.mock.calls]).toEqual([true, [[{ eyeProtect: true }]]])
  expect(asked).toHaveBeenLastCalledWith(PROTO.ME_SETTINGS_UPDATE_APP_STATE, { eyeProtect: true })
})

test('the agreement on privacy can be read', async () => {
  const { home } = await open()
  // Index 3 is the about tab, for the button as well as for the view.
  tap(home._box_btns.getChildAt(3))
  tap(home._box_views.getChildAt(3).getChildByName('agent')!)
  await opened('UserAgreement_view')
  expect(PAGE_CONFIG.USER_AREEMENTS.params).toMatchObject({ title: '用户隐私协议' })
})

test('a refused change is told, and asked again by the next tap', async () => {
  const { asked, wifi } = await open({ [PROTO.ME_SETTINGS_UPDATE_APP_STATE]: new Error() })
  // Both rounds must send false. If the first failure didn't turn the state back, the second tap
  // would send true.
  for (let i = 0; i < 2; i++) {
    tap(wifi.getChildByName('btnSwitch')!)
    await told('保存wifi提醒开关数据失败')
  }
  expect(isOn(wifi)).toBe(true)
  expect(asked.mock.calls.slice(-2).map(([, data]) => data)).toEqual([
    { wifiNotification: false },
    { wifiNotification: false },
  ])
})

test('the sizes of lessons and books are shown, and cleared books take none', async () => {
  // Set before the page opens, because the view asks for the sizes as soon as it is enabled.
  const sent = storage()
  const { home, cache } = await open()
  tap(home._bt_clearCache)
  const sizes = () => [textOf(cache, 'labBookCache'), textOf(cache, 'labCourseCache')]
  expect([...sizes(), textOf(cache, 'labAllCache')]).toEqual(['2.00KB', '3.00MB', '3.00GB/12.00GB'])
  // 420 * 3 / 12 = 105.
  expect(cache.getChildByName('imgProgressBg')!.getChildByName('imgProgress')!.width).toBe(105)
  tap(cache.getChildByName('btnClearBookCache')!)
  await told('清理绘本缓存成功')
  expect(sent).toHaveBeenCalledWith(
    'storage',
    { type: 2, path: ['/orra/quibo/pictureBook'], day: 0 },
    expect.anything(),
  )
  // The sizes were asked for again after the clearing; the lessons keep theirs, as only the books'
  // folder was sent.
  expect(sizes()).toEqual(['0KB', '3.00MB'])
})

test('when the phone never answers whether it has cleared the lessons, that counts as failed after a minute', async () => {
  const { home, cache } = await open()
  // Put in once the page is open: from here on the phone leaves every storage request without an
  // answer.
  phoneSays({ storage: () => new Promise(() => {}) })
  tap(home._bt_clearCache)
  tap(cache.getChildByName('btnClearCourseCache')!)
  // The wait ends after 60,000 ms, and clearFolders takes the missing answer for a failure.
  await clock.advance(60_000)
  await told('清理课程缓存失败')
})

test('a parent who has turned automatic clearing on can choose after how long', async () => {
  const { home, cache } = await open()
  tap(home._bt_clearCache)
  const options = cache.getChildByName('boxAutoClearLabel')!
  // Counts from 1 like autoClearDay; 0 would mean that no option is marked.
  const marked = () => options.children.findIndex((option) => option.getChildByName('img')!.visible) + 1
  expect(marked()).toBe(2)
  // Automatic clearing is stored as off, so the options don't take the mouse and the helper
  // throws.
  expect(() => tap(options.children[2]!)).toThrow('deaf')
  tap(cache.getChildByName('btnSwitchAutoClear')!)
  // Lets the save come back; only then are the options touchable.
  await clock.advance(20)
  tap(options.children[2]!)
  expect(marked()).toBe(3)
  // From here on saves fail: option 1 is marked at once, and then option 3 again, the last one
  // that was stored.
  serverSays({ [PROTO.ME_SETTINGS_UPDATE_APP_STATE]: new Error('offline') })
  tap(options.children[0]!)
  expect(marked()).toBe(1)
  await told('保存自动清理课程缓存开关数据失败')
  expect(marked()).toBe(3)
})

// The second case has the server refuse the login with code 401, which has to end in the same way
// as a plain logout.
test.each([
  ['a parent who logs out', null],
  ['a parent who logs out of a login that has ended', new mantle.CSDKError('', undefined, { code: 401 })],
])('%s lands on the login page, and the next start has no login', async (_, reply) => {
  views.AlertView = AlertView
  const { asked, home } = await open({ [PROTO.LOGOUT]: reply })
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { loginToken: 'a' })
  // Puts a login on the disk as well, so that the last expectation can prove it gone.
  await mantle.saveJsonDataToHardDisk({ key: 'loginResult', value: { loginToken: 'a' } })
  vi.spyOn(console, 'error').mockReturnValue()
  // Just the first switch to the login page fails; the second attempt goes through.
  const switched = vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(new Error('no file'))
  tap(home._bt_loginOut)
  await tapSoon(() => pageOf(AlertView)._bt_left)
  expect(pageOf(AlertView)._label_desc.text).toBe('确定要退出登录吗？')
  await comes(() => switched.mock.calls.length, 1)
  // The settings are still open after the failure, so the parent can try again.
  expect(isOpen(PAGE_CONFIG.ME_SETTING_HOME)).toBe(true)
  tap(home._bt_loginOut)
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await opened('Login')
  // the second tap sends no request: the first one has ended the login
  expect(asked.mock.calls.filter(([path]) => path === PROTO.LOGOUT)).toHaveLength(1)
  expect(isOpen(PAGE_CONFIG.ME_SETTING_HOME)).toBe(false)
  await expect(mantle.loadJsonDataFromHardDisk({ key: 'loginResult' })).rejects.toBeDefined()
})

// Each row gives the button, the shell's code, the message expected and whether a storage request
// is sent. The callback has to come once in all three.
test.each([
  ['_bt_left', 1, '清理缓存成功', true],
  ['_bt_left', 2, '清理缓存失败，请进入用户中心手动清理', true],
  ['_bt_right', 1, '', false],
] as const)('the cache prompt: %s, when the shell says %i', async (button, code, tip, clears) => {
  const sent = storage(code)
  const callback = vi.fn()
  const prompt = await show(CacheClearNoticeView, PAGE_CONFIG.ME_SETTING_CACHE_NOTICE, {
    callback,
    pathCache: ['/course'],
    totalCache: '1.50',
  })
  expect(prompt._label_desc.text).toContain('已达1.50GB，')
  await tapSoon(() => prompt[button])
  if (tip) await told(tip)
  await clock.advance(200)
  expect([callback.mock.calls.length, isOpen(PAGE_CONFIG.ME_SETTING_CACHE_NOTICE)]).toEqual([1, false])
  // Putting it off must not touch the storage at all.
  expect(sent.mock.calls.some(([action]) => action === 'storage')).toBe(clears)
})

test('a tap that meant a lesson clears nothing when the cache prompt has just come up under it', async () => {
  const sent = storage()
  const prompt = await show(CacheClearNoticeView, PAGE_CONFIG.ME_SETTING_CACHE_NOTICE, { pathCache: ['/course'] })
  // The prompt has been up for just 200 ms, too short for a tap to be meant for it.
  await clock.advance(200)
  // Taps the place on the screen and not the node, as a finger would that was aiming at something
  // below.
  tapAt(...middle(prompt._bt_left))
  await clock.advance(200)
  expect(sent.mock.calls.filter(([action]) => action === 'storage')).toEqual([])
})

test('the cache prompt calls back also when the phone has all pages closed', async () => {
  const callback = vi.fn()
  await show(CacheClearNoticeView, PAGE_CONFIG.ME_SETTING_CACHE_NOTICE, { callback, pathCache: [], totalCache: 2 })
  // Closes the page from outside, without any of its own buttons.
  await mantle.closeAllUI()
  expect(callback).toHaveBeenCalledOnce()
})

const rest = () => show(EyeProtectView, PAGE_CONFIG.EYE_PROTECT, { countDownTime: TIME.TIME_EYE_PROTECT })

test('the rest counts down only while the app is in front, and closes an open parent gate at its end', async () => {
  const again = vi.spyOn(NoticeManager.instance.getNoticeCountDown(), 'startEyeProtectCountDown')
  const view = await rest()
  expect(view._lab_time.text).toBe('休息倒计时：')
  await clock.advance(1000)
  // In the background the countdown stands still: the 5 seconds are left out, and 04:59 shows only
  // the one before them.
  Brio.eventBus.event('backGround')
  await clock.advance(5000)
  expect(view._lab_time.text).toBe('休息倒计时：04:59')
  Brio.eventBus.event('frontGround')
  tap(view._bt_end)
  await opened('ParentAuth')
  // With the second counted before, this stays just short of the 300 of the whole rest; the next
  // 1100 ms go past its end.
  await clock.advance(298_000)
  expect(isOpen(PAGE_CONFIG.EYE_PROTECT)).toBe(true)
  await clock.advance(1100)
  expect([isOpen(PAGE_CONFIG.EYE_PROTECT), isOpen(PAGE_CONFIG.PARENT_AUTH)]).toEqual([false, false])
  // The next countdown to a rest starts once, even though two pages were closed.
  expect(again).toHaveBeenCalledTimes(1)
})

test('a parent can end the rest, also when a gate had been left open', async () => {
  views.ParentAuth = ParentAuth
  // A gate is already open before the rest begins; the rest has to close it, so that the button
  // can bring up its own.
  await mantle.openUI(PAGE_CONFIG.PARENT_AUTH)
  await clock.advance(1000)
  const view = await rest()
  expect(isOpen(PAGE_CONFIG.PARENT_AUTH)).toBe(false)
  tap(view._bt_end)
  await passGate()
  expect(isOpen(PAGE_CONFIG.EYE_PROTECT)).toBe(false)
})

test('a figure that comes late moves for the whole rest', async () => {
  const load = loader.load.bind(loader)
  vi.spyOn(loader, 'load').mockImplementation(async (path, options) => {
    // Holds back the figure's file alone for 6 seconds; other files load as usual.
    if (path.endsWith('.sk')) await new Promise<void>((come) => clock.once(6000, null, come, [], true))
    return load(path, options) as never
  })
  const view = await rest()
  await clock.advance(60_000)
  // The figure came long after the page, yet still moves a minute into the rest.
  expect(view._ske_rk.getSke()?.playing).toBe(true)
})
