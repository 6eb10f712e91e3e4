import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { ACTION_BACK, isOpen, PAGE_CONFIG, ViewUtil } from '../../core'
import { built, start, views } from '../../core/fixture'
import { clock } from '../../engine'
import { E_PARAM_PASS_TYPE, mantle } from '../../framework'
import { ProgressView } from './ProgressView'

const { START, PROGRESS, COMPLETE, ERROR_UPZIP } = ACTION_BACK
let page: ProgressView

beforeEach(async () => {
  await start()
  page = new ProgressView()
  views.ProgressView = page
})

const tell = (action: ACTION_BACK, more?: object) =>
  Brio.nativeInstance!.onNativeCall({ action: 'downloadResult', msgid: '', data: { type: 'course', action, ...more } })

/** Asks for a lesson and gives what the popup told of it in the end. */
async function download() {
  const callback = vi.fn()
  const mParam = [{ courseName: '分类', courseDesc: '一起来分一分' }]
  await ViewUtil.downLoad({ type: 'course', path: '/course', param: [{ url: 'a.zip' }], mParam, callback })
  return callback
}

test('the child sees the lesson come, and the caller gets its records back', async () => {
  const callback = await download()
  await clock.advance(500)
  expect(page._box_container.visible).toBe(true)
  expect([page._label_title.text, page._label_desc.text, page._lab_progress.text]).toEqual([
    '分类',
    '一起来分一分',
    '29%',
  ])
  expect(page._img_role.x).toBe(174)
  const sent = vi.spyOn(Brio, 'callNative')
  await clock.advance(2000)
  expect(sent).not.toHaveBeenCalled()
  sent.mockRestore()
  expect(callback.mock.calls).toEqual([
    [{ mParam: [{ courseName: '分类', courseDesc: '一起来分一分' }], msg: { msg: '下载完成' } }],
  ])
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(false)
})

test('the speed changes with every tenth message, and nothing is more than whole', async () => {
  await download()
  Brio.callNative('download', { type: 'cancel' })
  for (let i = 0; i < 9; i++) tell(PROGRESS, { progress: i, speed: 1536, memory: 3 * 1024 ** 2 })
  expect(page._lab_memory.text).toBe('')
  tell(PROGRESS, { progress: 130, speed: 1536, memory: 3 * 1024 ** 2 })
  expect(page._lab_memory.text).toBe('1.50KB/S / 3.00MB')
  expect(page._lab_progress.text).toBe('预加载课程完成，开始释放资源')
  expect(page._img_progress_front.width).toBe(600)
})

test('who turns back is asked first, and the download ends', async () => {
  const callback = await download()
  const sent = vi.spyOn(Brio, 'callNative')
  page._bt_close.event('click')
  await vi.waitFor(() => expect(built).toContain('AlertView'))
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(true)
  ;(PAGE_CONFIG.ALERT.params as { btLeftCallback(): void }).btLeftCallback()
  expect(sent.mock.calls).toEqual([['download', { type: 'cancel', param: [{ url: 'a.zip' }] }]])
  sent.mockRestore()
  await clock.advance(2000)
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(false)
  expect(callback).not.toHaveBeenCalled()
})

test.each(['', ' not yet begun'])('a download%s ends when the phone closes all pages', async (silent) => {
  const sent = vi.spyOn(Brio, 'callNative')
  if (silent) sent.mockImplementation(() => {})
  await download()
  await mantle.closeAllUI()
  expect(sent.mock.calls).toContainEqual(['download', { type: 'cancel', param: [{ url: 'a.zip' }] }])
  sent.mockRestore()
})

test.each([
  ['stands', 200],
  ['is just opening', 0],
])('the question whether to leave goes with the download while it %s', async (_, time) => {
  const callback = await download()
  page._bt_close.event('click')
  expect(isOpen(PAGE_CONFIG.ALERT)).toBe(true)
  if (time) await clock.advance(time)
  tell(COMPLETE)
  expect(callback).toHaveBeenCalled()
  expect(isOpen(PAGE_CONFIG.ALERT)).toBe(false)
})

test('a broken package closes the popup and says why', async () => {
  await download()
  Brio.callNative('download', { type: 'cancel' })
  const sent = vi.spyOn(Brio, 'callNative')
  tell(START)
  tell(ERROR_UPZIP, { msg: '空间不足' })
  expect(sent).not.toHaveBeenCalled()
  sent.mockRestore()
  await vi.waitFor(() => expect(built).toContain('AlertView'))
  expect(PAGE_CONFIG.ALERT.params).toMatchObject({ desc: '课程加载失败：空间不足', onlyOneButton: true })
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(false)
})

test('a popup that comes back after a restart makes room for the page below', async () => {
  const sent = vi.spyOn(Brio, 'callNative')
  const params = { type: 'course', path: '/course', param: [{ url: 'a.zip' }] }
  await mantle.openUI({ ...PAGE_CONFIG.PROGRESS_VIEW, params, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(false)
  expect(sent.mock.calls).toEqual([])
  sent.mockRestore()
})
