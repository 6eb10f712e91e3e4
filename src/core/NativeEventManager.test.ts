/*
 * Sends shell messages straight into `Brio.nativeInstance` and checks what the event manager makes
 * of them: widgets, events on the bus, stored state and sound. `start` prepares the app before the
 * manager is initialised for each test. `built` records the widgets in the order of their making,
 * and `views` supplies the methods that they call.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../bridge'
import { mantle } from '../framework'
import { built, start, views } from './fixture'
import { E_TYPE_DATA, GlobalDataCenter } from './GlobalDataCenter'
import { NativeEventManager } from './NativeEventManager'
import { EVENT_NAME } from './vocabulary'

beforeEach(async () => {
  await start()
  await NativeEventManager.instance.init()
})

const tell = (action: string, data?: object) => Brio.nativeInstance!.onNativeCall({ action, msgid: '', data })
const notice = (type: number, code: number) => tell('noticeQuiboOrra', { type, param: { code } })

test('a missing permission is an alert, a bad network a toast', async () => {
  const run = vi.fn()
  const setPageData = vi.fn()
  Object.assign(views, { Toast: { run }, AlertView: { setPageData } })
  notice(2, 3)
  notice(9, 1)
  notice(2, 1)
  notice(1, 2)
  // Four notices lead to two widgets, so the exact list also shows that the others open nothing.
  await vi.waitFor(() => expect(built).toEqual(['Toast', 'AlertView']))
  await vi.waitFor(() => expect(run).toHaveBeenCalledWith({ content: '网络连接错误' }))
  expect(setPageData.mock.lastCall![1]).toEqual({ desc: '无摄像头权限', onlyOneButton: true, btLeftLabel: '确定' })
})

test('the end of the opening video is known to everybody', async () => {
  const heard = vi.fn()
  Brio.eventBus.once(EVENT_NAME.OPENNING_VIDEO_END, null, heard)
  notice(3, 1)
  // Checked without waiting: the event has to go out while the notice is being handled.
  expect(heard).toHaveBeenCalledOnce()
  expect(GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_STATUS, 'openningVideoEnd')).toBe(true)
  expect((await Brio.getLocalData('openningVideoEnd', 'app')).value).toEqual({ value: true })
})

test.each([
  [true, ['resumeMusic']],
  [false, []],
])('in the background it is quiet; music comes back if it was on: %s', (on, back) => {
  // Events and sound calls share one list, which makes their order testable: listeners hear of the
  // background before the sound stops, and music resumes after the foreground event.
  const calls: string[] = []
  vi.spyOn(mantle, 'isMusicOn').mockReturnValue(on)
  for (const name of ['stopAllSound', 'pauseMusic', 'resumeMusic'] as const)
    vi.spyOn(mantle, name).mockImplementation(() => void calls.push(name))
  for (const name of [EVENT_NAME.BACK_GROUND, EVENT_NAME.FRONT_GROUND])
    Brio.eventBus.once(name, null, () => calls.push(name))
  notice(3, 2)
  notice(3, 3)
  expect(calls).toEqual(['backGround', 'stopAllSound', 'pauseMusic', 'frontGround', ...back])
})

test('the shell opens widgets by name, and nothing else', async () => {
  // Every plain object inherits a `constructor`, so a bare lookup by name would find something
  // here.
  tell('openH5View', { page: 'constructor' })
  tell('openH5View')
  tell('openH5View', { page: 'showMe' })
  await vi.waitFor(() => expect(built).toEqual(['Me']))
  await NativeEventManager.instance.release()
  tell('openH5View', { page: 'tips', param: { content: '一' } })
  // A message that came while the manager was released must not be caught up on when it starts
  // again.
  await NativeEventManager.instance.init()
  expect(built).toEqual(['Me'])
})
