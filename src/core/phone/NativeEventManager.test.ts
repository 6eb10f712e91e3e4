/*
 * Sends messages as the shell would, through Brio's onNativeCall, and checks what
 * NativeEventManager makes of them: pages built, events on the bus, calls to mantle's music and
 * stored values. The manager is a single shared instance, so it is initialised again before each
 * test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { clock } from '../../engine'
import { mantle } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import { built, start, views } from '../fixture'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { EVENT_NAME } from '../vocabulary'
import { NativeEventManager } from './NativeEventManager'

beforeEach(async () => {
  await start()
  await NativeEventManager.instance.init()
})

const tell = (action: string, data?: object) => Brio.nativeInstance!.onNativeCall({ action, msgid: '', data })
/**
 * The type picks the handler, the code the entry in that handler's list.
 */
const notice = (type: number, code: number) => tell('noticeQuiboOrra', { type, param: { code } })

test('a missing permission is an alert, a bad network a toast', async () => {
  const run = vi.fn()
  const setPageData = vi.fn()
  Object.assign(views, { Toast: { run }, AlertView: { setPageData } })
  // The network list has no code 3 and there is no handler for type 9, so these two notices must
  // build nothing. The next two give the toast and the alert.
  notice(2, 3)
  notice(9, 1)
  notice(2, 1)
  notice(1, 2)
  await vi.waitFor(() => expect(built).toEqual(['Toast', 'AlertView']))
  await vi.waitFor(() => expect(run).toHaveBeenCalledWith({ content: '网络连接错误' }))
  expect(setPageData.mock.lastCall![1]).toEqual({ desc: '无摄像头权限', onlyOneButton: true, btLeftLabel: '确定' })
})

test('the end of the opening video is told to the pages and stored', async () => {
  const heard = vi.fn()
  Brio.eventBus.once(EVENT_NAME.OPENNING_VIDEO_END, null, heard)
  notice(3, 1)
  // Checked without waiting, because allowMusic fires the event in the same call that handles the
  // notice.
  expect(heard).toHaveBeenCalledOnce()
  expect(GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_STATUS, 'openningVideoEnd')).toBe(true)
  expect((await Brio.getLocalData('openningVideoEnd', 'app')).value).toEqual({ value: true })
})

/**
 * The order matters: listeners hear of the background first, then the sounds stop and the music
 * pauses.
 */
const away = ['backGround', 'stopAllSound', 'pauseMusic']
test.each([
  ['music comes back', true, [2, 3], [...away, 'frontGround', 'resumeMusic']],
  ['also after two calls in one', true, [2, 2, 3], [...away, ...away, 'frontGround', 'resumeMusic']],
  ['also when the phone has silenced it without a word', true, [3], ['frontGround', 'resumeMusic']],
  ['what was silent stays silent', false, [2, 3], [...away, 'frontGround']],
])('in the background it is quiet: %s', (_, on, codes, expected) => {
  const calls: string[] = []
  // Music counts as on until pauseMusic has been recorded. With codes 2, 2, 3 the second
  // background notice already finds it off, so it resumes only if the first answer was remembered.
  vi.spyOn(mantle, 'isMusicOn').mockImplementation(() => on && !calls.includes('pauseMusic'))
  for (const name of ['stopAllSound', 'pauseMusic', 'resumeMusic'] as const)
    vi.spyOn(mantle, name).mockImplementation(() => void calls.push(name))
  // The array is both the record and the caller under which the listeners are registered, so
  // offAllCaller(calls) removes them both.
  for (const name of [EVENT_NAME.BACK_GROUND, EVENT_NAME.FRONT_GROUND])
    Brio.eventBus.on(name, calls, () => calls.push(name))
  for (const code of codes) notice(3, code)
  Brio.eventBus.offAllCaller(calls)
  expect(calls).toEqual(expected)
})

test.each([
  ['until the launch page has opened the main page', 'LAUNCH'],
  ['until the parent has logged in', 'LOGIN'],
  ['until a popup has closed', 'PARKOUR_GAME_MATCH_PANEL'],
  ['until the race is over', 'PARKOUR_GAME'],
] as const)('the user centre that the phone asks for waits %s', async (_, key) => {
  await mantle.openUI(PAGE_CONFIG[key])
  tell('openH5View', { page: 'showMe' })
  // Many checks of the waiting request pass in this time. Me must still come after CourseList in
  // the list, although it was asked for earlier.
  await clock.advance(1000)
  await mantle.openUI(PAGE_CONFIG.COURSE_LIST)
  await mantle.closeUI(PAGE_CONFIG[key])
  // Longer than the 100 ms between two checks, so the request has noticed that the way is free.
  await clock.advance(200)
  expect(built).toEqual([PAGE_CONFIG[key].page, 'CourseList', 'Me'])
})

test('the shell opens widgets by name, and nothing else', async () => {
  // Every plain object inherits a property of this name, so a lookup without an own-property check
  // would find a function to call.
  tell('openH5View', { page: 'constructor' })
  tell('openH5View')
  tell('openH5View', { page: 'showMe' })
  await vi.waitFor(() => expect(built).toEqual(['Me']))
  await NativeEventManager.instance.release()
  // After release the manager no longer listens, so no tip may appear in the list.
  tell('openH5View', { page: 'tips', param: { content: '一' } })
  await NativeEventManager.instance.init()
  expect(built).toEqual(['Me'])
})
