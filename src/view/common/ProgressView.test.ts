/*
 * Plays the phone's part in a download and watches the popup, the questions it asks and the
 * caller's callback. The download helper opens the popup and keeps it in the shared page variable;
 * tell then sends messages as the phone would. AlertView is registered as well, because the popup
 * puts its questions and errors through it. Some tests use a phone that reports by itself, others
 * a silent one, so that they choose the moment of each message.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { ACTION_BACK, isOpen, NoticeManager, PAGE_CONFIG, ViewUtil } from '../../core'
import { phoneSays, views } from '../../core/fixture'
import { comes, pageOf, prepare, tapSoon } from '../../core/pageFixture'
import { Button, clock, stage } from '../../engine'
import { tap, tapAt, tapOn } from '../../engine/display/testing'
import { E_PARAM_PASS_TYPE, mantle } from '../../framework'
import { AlertView } from './AlertView'
import { ProgressView } from './ProgressView'

const { START, PROGRESS, COMPLETE, ERROR_UPZIP } = ACTION_BACK
/**
 * The call the phone must receive when a download is given up, with the same records it was asked
 * to fetch.
 */
const cancelled = ['download', { type: 'cancel', param: [{ url: 'a.zip' }] }]
let page: ProgressView

beforeEach(async () => {
  await prepare()
  Object.assign(views, { ProgressView, AlertView })
})

/**
 * The type has to be the one the download was asked with.
 */
const tell = (action: ACTION_BACK, more?: object) =>
  Brio.nativeInstance!.onNativeCall({ action: 'downloadResult', msgid: '', data: { type: 'course', action, ...more } })

/** A phone that does nothing by itself. */
const silentPhone = () => phoneSays({ download: undefined })

/** Asks for a lesson and gives the callback that is to hear of its end. */
async function download() {
  const callback = vi.fn()
  const mParam = [{ courseName: '分类', courseDesc: '一起来分一分' }]
  await ViewUtil.downLoad({ type: 'course', path: '/course', param: [{ url: 'a.zip' }], mParam, callback })
  // The popup can be read only once downLoad has resolved.
  page = pageOf(ProgressView)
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
  // The figure walks with the bar: 29% of its full width of 600 is 174.
  expect(page._img_role.x).toBe(174)
  // A new record of calls, so the check below covers only what is sent from here on: a finished
  // download must not be cancelled.
  const sent = phoneSays()
  await clock.advance(2000)
  expect(sent).not.toHaveBeenCalled()
  expect(callback.mock.calls).toEqual([
    [{ mParam: [{ courseName: '分类', courseDesc: '一起来分一分' }], msg: { msg: '下载完成' } }],
  ])
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(false)
})

// The tags and the trailing space vanish from the label only; the record handed back keeps its
// markup.
test('what a lesson tells of itself in paragraphs is shown in lines, and goes on to the phone as it came', async () => {
  const courseDesc = '<p>数一数&nbsp;</p><p>比一比</p>'
  const callback = vi.fn()
  await ViewUtil.downLoad({ type: 'course', path: '/course', param: [], mParam: [{ courseDesc }], callback })
  expect(pageOf(ProgressView)._label_desc.text).toBe('数一数\n比一比')
  await comes(() => callback.mock.lastCall?.[0].mParam, [{ courseDesc }])
})

test('a finger that taps on at a lesson until it has come asks for it once', async () => {
  const sent = silentPhone()
  // Lies at the bottom of the stage, so the popup covers it while open. The stage outlives the
  // test, which is why the button is destroyed at the end.
  const lesson = stage.addChildAt(new Button(), 0).pos(600, 600).size(100, 100)
  onTestFinished(() => lesson.destroy())
  lesson.on('click', null, download)
  await tapOn([650, 650], 10)
  tell(COMPLETE)
  // These taps follow the end of the download at once and must not start a second one; after a
  // pause of 500 ms a tap counts again.
  await tapOn([650, 650], 10)
  const asked = () => sent.mock.calls.filter(([action]) => action === 'download').length
  expect(asked()).toBe(1)
  await clock.advance(500)
  tapAt(650, 650)
  await vi.waitFor(() => expect(asked()).toBe(2))
})

test('the speed changes with every tenth message, and the bar is never more than full', async () => {
  silentPhone()
  await download()
  // Nine messages, the last with 8 * 100 / 12 = 66.67, shown as 66% without rounding up. The speed
  // stays empty until the tenth arrives.
  for (let i = 0; i < 9; i++) tell(PROGRESS, { progress: (i * 100) / 12, speed: 1536, memory: 3 * 1024 ** 2 })
  expect([page._lab_memory.text, page._lab_progress.text]).toEqual(['', '66%'])
  // 1536 bytes make 1.50KB, and 130 percent is held to the full width of 600.
  tell(PROGRESS, { progress: 130, speed: 1536, memory: 3 * 1024 ** 2 })
  expect(page._lab_memory.text).toBe('1.50KB/S / 3.00MB')
  expect(page._lab_progress.text).toBe('预加载课程完成，开始释放资源')
  expect(page._img_progress_front.width).toBe(600)
})

test('a child who turns back is asked first, and the download ends', async () => {
  const sent = silentPhone()
  const callback = await download()
  tell(START)
  tap(page._bt_close)
  await tapSoon(() => pageOf(AlertView)._bt_left)
  // The question alone cancels nothing; the phone hears of it only after the child has confirmed.
  expect(sent.mock.calls).not.toContainEqual(cancelled)
  await comes(() => isOpen(PAGE_CONFIG.PROGRESS_VIEW), false)
  expect(sent.mock.calls).toContainEqual(cancelled)
  // A message that comes too late must not start the lesson the child has left.
  tell(COMPLETE)
  expect(callback).not.toHaveBeenCalled()
})

test('a child who declines to download on mobile data is back on the page below', async () => {
  // The settings are shared by all tests, so the notification is switched off again even if this
  // one fails.
  onTestFinished(() => NoticeManager.instance.updateSettingVo({ wifiNotification: false }))
  NoticeManager.instance.updateSettingVo({ wifiNotification: true })
  // With this answer the popup asks before it downloads, and the left button is the one that
  // declines.
  const sent = phoneSays({ hello: { value: 0 } })
  await download()
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await comes(() => isOpen(PAGE_CONFIG.PROGRESS_VIEW), false)
  expect(sent.mock.calls.map(([action]) => action)).not.toContain('download')
})

// No START has come, so the close button asks no question here. The phone is still told to cancel,
// as it may have begun unheard.
test('a phone that says nothing lets the child go back after five seconds', async () => {
  const sent = silentPhone()
  await download()
  await clock.advance(5000)
  tap(page._bt_close)
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(false)
  expect(sent.mock.calls).toContainEqual(cancelled)
})

test('a child who has left before the phone tells its network is asked nothing', async () => {
  onTestFinished(() => NoticeManager.instance.updateSettingVo({ wifiNotification: false }))
  NoticeManager.instance.updateSettingVo({ wifiNotification: true })
  let answer = () => {}
  // Holds back the phone's answer until the child has gone. The resolver is assigned at once,
  // since a promise runs its function immediately.
  const late = new Promise<void>((resolve) => (answer = resolve))
  phoneSays({ hello: () => late.then(() => ({ value: 0 })) })
  await download()
  await clock.advance(5000)
  tap(page._bt_close)
  answer()
  await clock.advance(500)
  expect([PAGE_CONFIG.PROGRESS_VIEW, PAGE_CONFIG.ALERT].map(isOpen)).toEqual([false, false])
})

// The words in the title also choose the phone: with them it stays silent, so the cancel must be
// sent even before any START.
test.each(['', ' not yet begun'])('a download%s ends when the phone closes all pages', async (silent) => {
  const sent = silent ? silentPhone() : phoneSays()
  await download()
  await mantle.closeAllUI()
  expect(sent.mock.calls).toContainEqual(cancelled)
})

test.each([
  ['is open', true],
  ['is just opening', false],
])('the question whether to leave closes when the download ends while it %s', async (_, stands) => {
  silentPhone()
  const callback = await download()
  tell(START)
  tap(page._bt_close)
  expect(isOpen(PAGE_CONFIG.ALERT)).toBe(true)
  // The alert counts as open before its view exists. Waiting for the view gives the first case;
  // going straight on lets COMPLETE arrive while the alert is still opening.
  if (stands) await vi.waitFor(() => pageOf(AlertView))
  tell(COMPLETE)
  // a locked phone draws no picture: the lesson waits for the child
  expect(callback).not.toHaveBeenCalled()
  await clock.advance(16)
  expect(callback).toHaveBeenCalledOnce()
  expect([PAGE_CONFIG.PROGRESS_VIEW, PAGE_CONFIG.ALERT].map(isOpen)).toEqual([false, false])
})

// The popup goes at once, but its message queues behind the alert already on screen. No cancel is
// sent, because the phone itself has ended the download.
test('a broken package closes the popup and says why, after what another alert has to say', async () => {
  const sent = silentPhone()
  await download()
  tell(START)
  await ViewUtil.showAlertView({ desc: '没有权限' })
  tell(ERROR_UPZIP, { msg: '空间不足' })
  await clock.advance(16)
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(false)
  expect(sent.mock.calls).not.toContainEqual(cancelled)
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await comes(() => pageOf(AlertView)._label_desc.text, '课程加载失败：空间不足')
  expect(pageOf(AlertView)._bt_right.visible).toBe(false)
})

// Opened with recovered parameters, the popup closes itself before openUI resolves and does not
// resume the download.
test('a popup that comes back after a restart makes room for the page below', async () => {
  const sent = silentPhone()
  const params = { type: 'course', path: '/course', param: [{ url: 'a.zip' }] }
  await mantle.openUI({ ...PAGE_CONFIG.PROGRESS_VIEW, params, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
  expect(isOpen(PAGE_CONFIG.PROGRESS_VIEW)).toBe(false)
  expect(sent.mock.calls.map(([action]) => action)).not.toContain('download')
})
