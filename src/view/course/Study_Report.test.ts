import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Capture, PAGE_CONFIG, Switch } from '../../core'
import { built } from '../../core/fixture'
import { prepare, show } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tapAt } from '../../engine/display/testing'
import { Study_Report } from './Study_Report'

let page: Study_Report

beforeEach(prepare)
afterEach(() => {
  Switch.SWITCH_PROHIBIT_SHARE = false
})

async function open(): Promise<void> {
  const report = { lessonName: '', totalStudyDays: 6, pastRecordsTotalStudyDays: 5, learningTimeText: '18分20秒' }
  page = await show(Study_Report, PAGE_CONFIG.STUDY_REPORT, report)
  await clock.advance(700)
}
const buttons = () => [page._bt_back.visible, page.btn_share.visible]

test('a report tells its results, and can be kept from being shared', async () => {
  Switch.SWITCH_PROHIBIT_SHARE = true
  await open()
  const { _label_lessonName: title, now_study_day: now, history_study_day: before, now_time: time } = page
  expect([title, now, before, time].map(({ text }) => text)).toEqual(['学习报告', '6', '5', '18分20秒'])
  expect([page.ani_box.scaleX, buttons()]).toEqual([1, [true, false]])
})

test.each([
  [true, 'ShareView'],
  [false, 'Tips'],
])('the picture is taken without buttons: %s', async (taken, opened) => {
  await open()
  let done!: (taken: boolean) => void
  const capture = () => new Promise<string>((resolve, reject) => (done = (ok) => (ok ? resolve('a.jpg') : reject())))
  vi.spyOn(Capture.getInstance(), 'capture').mockImplementation(capture)
  built.length = 0
  tapAt(667, 614)
  expect(buttons()).toEqual([false, false])
  done(taken)
  await clock.advance(100)
  expect([built, buttons()]).toEqual([[opened], [true, true]])
  if (taken)
    expect(PAGE_CONFIG.SHARE_VIEW.params).toMatchObject({ viewType: 1, param: { img: 'a.jpg' }, channels: [1, 2, 3] })
})
