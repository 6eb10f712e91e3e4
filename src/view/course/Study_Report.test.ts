/*
 * Opens the report page with fixed figures and drives it by taps and a clock that the tests move
 * on by hand. One helper opens the page, and a second one builds on it: it taps to share and hands
 * back control over a faked screenshot. So each test decides when the picture succeeds or fails,
 * and can close the page in between.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Capture, isOpen, PAGE_CONFIG, Switch } from '../../core'
import { built } from '../../core/fixture'
import { prepare, show } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap, tapAt } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { Study_Report } from './Study_Report'

let page: Study_Report

beforeEach(prepare)
// The switch is static and outlives a test. Left on, it would hide the share button from the tests
// that follow.
afterEach(() => {
  Switch.SWITCH_PROHIBIT_SHARE = false
})

async function open(): Promise<void> {
  const now = { totalStudyDays: 6, operateNum: 40, starNum: 12, learningTimeText: '18分20秒' }
  const before = {
    pastRecordsTotalStudyDays: 5,
    pastRecordsOperateNum: 30,
    pastRecordsStarNum: 9,
    pastRecordsLearningTimeText: '20分',
  }
  // The empty name makes the page fall back to its own title, which the first test expects.
  const report = { lessonName: '', ...now, ...before }
  page = await show(Study_Report, PAGE_CONFIG.STUDY_REPORT, report)
  // The opening tween lasts 600 ms, so after 700 the box rests at scale 1.
  await clock.advance(700)
}
const buttons = () => [page._bt_back.visible, page.btn_share.visible]

test('a report tells its results, and can be kept from being shared', async () => {
  Switch.SWITCH_PROHIBIT_SHARE = true
  await open()
  expect(page._label_lessonName.text).toBe('学习报告')
  const now = [page.now_study_day, page.now_operation_num, page.now_stars, page.now_time]
  expect(now.map(({ text }) => text)).toEqual(['6', '40', '12', '18分20秒'])
  const before = [page.history_study_day, page.history_operation_num, page.history_stars, page.history_time]
  expect(before.map(({ text }) => text)).toEqual(['5', '30', '9', '20分'])
  expect([page.ani_box.scaleX, buttons()]).toEqual([1, [true, false]])
  tap(page._bt_back)
  expect(isOpen(PAGE_CONFIG.STUDY_REPORT)).toBe(false)
})

/** Taps the button to share. The returned function ends the phone's screenshot, taken or failed. */
async function share(): Promise<(taken: boolean) => void> {
  await open()
  let done!: (taken: boolean) => void
  const capture = () => new Promise<string>((resolve, reject) => (done = (ok) => (ok ? resolve('a.jpg') : reject())))
  vi.spyOn(Capture.getInstance(), 'capture').mockImplementation(capture)
  // Emptied in place, since an imported array can't be reassigned. From here on it lists just what
  // the tap leads to.
  built.length = 0
  tapAt(667, 614)
  // Set by now, because the tap's handler reaches the capture before its first await, and a
  // promise runs its executor at once.
  return done
}

test.each([true, false])('a closed report shows no message about its picture, taken: %s', async (taken) => {
  const done = await share()
  await mantle.closeAllUI()
  done(taken)
  await clock.advance(100)
  expect(built).toEqual([])
})

test.each([
  [true, 'ShareView'],
  [false, 'Tips'],
])('the picture is taken without buttons: %s', async (taken, opened) => {
  const done = await share()
  expect(buttons()).toEqual([false, false])
  done(taken)
  await clock.advance(100)
  expect([built, buttons()]).toEqual([[opened], [true, true]])
  // A failed picture opens no share view, so there are no parameters to compare.
  if (taken)
    expect(PAGE_CONFIG.SHARE_VIEW.params).toMatchObject({ viewType: 1, param: { img: 'a.jpg' }, channels: [1, 2, 3] })
})
