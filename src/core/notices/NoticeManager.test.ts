/*
 * Drives a NoticeManager against prepared answers of server and phone, and looks at which pages
 * get built. Loading the settings starts the countdown to the rest and the first check of the
 * cache; advancing the clock or answering the phone's question then decides whether a page opens.
 * `built` collects the names of the pages, and a page's `params` show what it was given. The
 * countdown reads the settings of the manager created last, so a test that creates a second one
 * leaves the first without a say.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { clock } from '../../engine'
import { mantle } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import type { SettingRecord } from '../family/models/SettingData'
import { built, engine, phoneSays, serverSays, start } from '../fixture'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { PROTO } from '../server/paths'
import { GIB, PATH_CLEAR_CACHE, TIME } from './NoticeCountDown'
import { NoticeManager } from './NoticeManager'

beforeEach(start)

const HALF_HOUR = TIME.TIME_EYE_PROTECT_COUNT_DOWN

/** What a parent has set, on the server and here. */
async function settings(changes: Partial<SettingRecord>): Promise<NoticeManager> {
  const manager = new NoticeManager()
  // Turning the rest off clears the countdown and keeps a later return to the foreground from
  // starting another one on this manager.
  onTestFinished(() => manager.updateSettingVo({ eyeProtect: false }))
  await mantle.reqProto({ proto: PROTO.ME_SETTINGS_UPDATE_APP_STATE, reqData: { ...changes } })
  // Before the first load this only stores the values: `modifyNotice` returns while no fetch has
  // succeeded. The countdown and the check of the cache begin with the load below.
  manager.updateSettingVo(changes)
  await manager.getUserSetting()
  return manager
}

/** The app goes to the background and comes back. */
const pause = () => {
  Brio.eventBus.event('backGround')
  Brio.eventBus.event('frontGround')
}

test('after half an hour the eyes rest, also after a pause, but not in the middle of a lesson', async () => {
  const manager = await settings({ eyeProtect: true })
  pause()
  await mantle.openUI(PAGE_CONFIG.HOME_PAGE)
  await mantle.openUI(PAGE_CONFIG.COURSE_DETAIL)
  await clock.advance(5000)
  // neither change begins or ends a half hour
  manager.updateSettingVo({ wifiNotification: false })
  manager.updateSettingVo({ eyeProtect: true })
  // Counted from the pause, this is half an hour plus 1 s. The countdown has run out, found the
  // lesson open and set a retry for plus 3 s.
  await clock.advance(HALF_HOUR - 4000)
  expect(built).not.toContain('EyeProtectView')
  await mantle.closeUI(PAGE_CONFIG.COURSE_DETAIL)
  // Now at plus 4 s, past the retry. Had the changes at 5 s begun a new half hour, it would end at
  // plus 5 s and nothing would be built yet.
  await clock.advance(3000)
  expect(built).toContain('EyeProtectView')
  expect(PAGE_CONFIG.EYE_PROTECT.params).toEqual({ countDownTime: 300_000 })
})

test('the half hour begins anew after a pause, and ends with the setting', async () => {
  const manager = await settings({ eyeProtect: true })
  await mantle.openUI(PAGE_CONFIG.HOME_PAGE)
  await clock.advance(2000)
  pause()
  // The clock stands at half an hour plus 1 s: the first countdown would have ended, the one begun
  // by the pause at 2 s has 1 s left.
  await clock.advance(HALF_HOUR - 1000)
  expect(built).not.toContain('EyeProtectView')
  manager.updateSettingVo({ eyeProtect: false })
  await clock.advance(2000)
  expect(built).not.toContain('EyeProtectView')
  // a rest screen that was open meanwhile has begun another half hour, which ends now
  manager.getNoticeCountDown().showEyeProtectView()
  await clock.advance(100)
  expect(built).not.toContain('EyeProtectView')
})

test('a rest that cannot be shown, since its files are missing, is followed by the next one', async () => {
  const manager = await settings({ eyeProtect: true })
  await mantle.openUI(PAGE_CONFIG.HOME_PAGE)
  // Only the first attempt fails. The next countdown is started before the page is opened, so the
  // failure can't break the chain of rests.
  vi.spyOn(engine, 'loadPlist').mockRejectedValueOnce(new Error('offline'))
  manager.getNoticeCountDown().showEyeProtectView()
  await clock.advance(HALF_HOUR - 1000)
  expect(built).toEqual(['HomePage'])
  await clock.advance(1100)
  expect(built).toEqual(['HomePage', 'EyeProtectView'])
})

// `values` maps the `classify` of a question to the phone's answer. A 2 to question 2 ends the
// matter after one question; a 1 leads to question 1, where 1 means Wi-Fi.
test.each<[string, reminder: boolean, values: Record<number, number>, questions: number]>([
  ['with the reminder off', false, {}, 0],
  ['when the shell needs no download', true, { 2: 2 }, 1],
  ['on Wi-Fi', true, { 2: 1, 1: 1 }, 2],
])('a download goes ahead %s', async (_, wifiNotification, values, questions) => {
  const manager = await settings({ wifiNotification })
  const calls = phoneSays({ hello: ({ classify = 0 }) => ({ value: values[classify] }) })
  await manager.wifiNotice({ type: 'course' })
  expect(calls).toHaveBeenCalledTimes(questions)
  expect(built).toEqual([])
})

test('an answer that was asked for before the parent has changed a setting does not undo it', async () => {
  let come = (_: object) => {}
  const late = new Promise((resolve) => (come = resolve))
  const stored = { wifiNotification: false, eyeProtect: false }
  serverSays({ [PROTO.ME_SETTINGS_GET_APP_STATE]: vi.fn().mockReturnValueOnce(stored).mockReturnValue(late) })
  const manager = new NoticeManager()
  await manager.getUserSetting()
  const asked = manager.getUserSetting()
  // The second fetch is under way, so the change is also noted for it and laid over the late
  // reply, which still says false.
  manager.updateSettingVo({ wifiNotification: true })
  come(stored)
  const now = { wifiNotification: true, eyeProtect: false }
  expect([await asked, manager.getSettingsVO()]).toEqual([now, { ...now, hasInit: true }])
})

test('settings that got lost at the login are asked for before a download', async () => {
  const { TYPE_LOGIN_DATA, TYPE_USER_SETTING } = E_TYPE_DATA
  await settings({ wifiNotification: true })
  await GlobalDataCenter.instance.replaceData(TYPE_USER_SETTING, {})
  const manager = new NoticeManager()
  const calls = phoneSays({ hello: { value: 2 } })
  // Without a user the settings aren't fetched, and an unknown reminder counts as off: the
  // download goes ahead without a question to the phone.
  await GlobalDataCenter.instance.replaceData(TYPE_LOGIN_DATA, {})
  await manager.wifiNotice({ type: 'module' })
  expect(calls).not.toHaveBeenCalled()
  await GlobalDataCenter.instance.setData(TYPE_LOGIN_DATA, { userId: 1 })
  await manager.wifiNotice({ type: 'course' })
  expect(calls).toHaveBeenCalledOnce()
})

test.each([
  ['at a start', true, (manager: NoticeManager) => manager.getUserSetting()],
  ['after a lesson', false, (manager: NoticeManager) => manager.recallSettings()],
  ['before a download', false, (manager: NoticeManager) => manager.wifiNotice({ type: 'course' })],
])('a full cache is told %s: %s', async (_, told, ask) => {
  await settings({ cacheNotification: true, wifiNotification: false })
  const { TYPE_LOGIN_DATA, TYPE_USER_SETTING } = E_TYPE_DATA
  await GlobalDataCenter.instance.replaceData(TYPE_USER_SETTING, {})
  await GlobalDataCenter.instance.setData(TYPE_LOGIN_DATA, { userId: 1 })
  // The manager made by `settings` runs a check of its own at its first load; what that may have
  // opened must not count here.
  built.length = 0
  await Brio.rmLocalData('lastClearCacheTime')
  phoneSays({ storage: { code: 1, value: [GIB, GIB, 0] } })
  const manager = new NoticeManager()
  await ask(manager)
  await clock.advance(100)
  // The loaded setting shows that the answer arrived in each case, so an empty list means the
  // check was left out, not that the load failed.
  expect([manager.getSettingsVO().cacheNotification, built]).toEqual([true, told ? ['CacheClearNoticeView'] : []])
})

test('a full cache is told once a day', async () => {
  await Brio.rmLocalData('lastClearCacheTime')
  const manager = await settings({ cacheNotification: false })
  // After exactly one load, this change starts a check by itself. The call below joins it, as a
  // manager runs one check at a time.
  manager.updateSettingVo({ cacheNotification: true })
  // Exactly 1 GiB is still no notice: the total must be greater than 1. The next reply gives 1 +
  // 0.25 + 0.25 = 1.5.
  const calls = phoneSays({ storage: { code: 1, value: [GIB, 0, 0] } })
  await manager.cacheClearNotice()
  phoneSays({ storage: { code: 1, value: [GIB, GIB / 4, GIB / 4] } })
  const check = manager.cacheClearNotice()
  await vi.waitFor(() => expect(built).toEqual(['CacheClearNoticeView']))
  const { callback, ...params } = PAGE_CONFIG.ME_SETTING_CACHE_NOTICE.params as { callback: () => void }
  expect(params).toEqual({ pathCache: PATH_CLEAR_CACHE, totalCache: 1.5 })
  callback()
  await check
  calls.mockClear()
  // The date was stored just before the notice opened, so this check ends before the files are
  // counted.
  await manager.cacheClearNotice()
  expect(calls).not.toHaveBeenCalled()
  await mantle.closeUI(PAGE_CONFIG.ME_SETTING_CACHE_NOTICE)
  // the next start
  await settings({ cacheNotification: true })
  await clock.advance(100)
  expect(built).toEqual(['CacheClearNoticeView'])
})

test.each(['COURSE_DETAIL', 'PROGRESS_VIEW'] as const)(
  'no notice lies over %s: it comes the next time',
  async (key) => {
    await Brio.rmLocalData('lastClearCacheTime')
    const manager = await settings({ cacheNotification: false })
    manager.updateSettingVo({ cacheNotification: true })
    let counted = (_: object) => {}
    const full = { code: 1, value: [GIB, GIB, 0] }
    phoneSays({ storage: () => new Promise((resolve) => (counted = resolve)) })
    const check = manager.cacheClearNotice()
    await clock.advance(5000)
    // The lesson opens while the phone is still counting, within the ten seconds allowed.
    // `checkCache` looks for a lesson only after the reply, and returns before storing the date,
    // so a notice remains possible today.
    await mantle.openUI(PAGE_CONFIG[key])
    built.length = 0
    counted(full)
    await clock.advance(100)
    expect(built).toEqual([])
    await check
    await mantle.closeUI(PAGE_CONFIG[key])
    phoneSays({ storage: full })
    // Not awaited, since it resolves only when the notice calls back.
    manager.cacheClearNotice()
    await clock.advance(100)
    expect(built).toEqual(['CacheClearNoticeView'])
  },
)

test('the check of the cache ends after ten seconds when the phone does not answer', async () => {
  await Brio.rmLocalData('lastClearCacheTime')
  phoneSays({ storage: () => new Promise(() => {}) })
  const manager = await settings({ cacheNotification: true })
  const over = vi.fn()
  manager.cacheClearNotice().then(over)
  // Running out of time counts as an empty reply, a total of 0, so the check resolves without a
  // notice instead of rejecting.
  await clock.advance(10_100)
  expect(over).toHaveBeenCalled()
})

test('the check of the course list ends when the notice of the start has closed', async () => {
  await Brio.rmLocalData('lastClearCacheTime')
  phoneSays({ storage: { code: 1, value: [GIB, GIB, 0] } })
  const manager = await settings({ cacheNotification: true })
  const over = vi.fn()
  // Joins the check that the first load began, and so waits for a notice it didn't open itself.
  const check = manager.cacheClearNotice().then(over)
  await clock.advance(100)
  expect([built, over.mock.calls.length]).toEqual([['CacheClearNoticeView'], 0])
  const { callback } = PAGE_CONFIG.ME_SETTING_CACHE_NOTICE.params as { callback: () => void }
  callback()
  await check
})
