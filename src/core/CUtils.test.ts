/*
 * Checks the helpers of `CUtils`, most of them in one table of calls and results. The last two
 * tests follow effects over time or through a page: a window that falls in and a tip that opens.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock, Node, stage } from '../engine'
import { CUtils } from './CUtils'
import { built, start, views } from './fixture'

beforeEach(start)

/**
 * Months count from 0 here, so this is 5 March; `getMonthDays` counts from 1.
 */
const morning = new Date(2021, 2, 5, 9, 7, 4)

// Each row holds a method, its arguments and the result. Chinese characters are two wide, so a
// width of 5 holds two of them and 6 holds three. `1.3` against `1.3.0` is not new, as the shared
// parts are equal. The random draw has a sure result because 3 is the one number left.
test.each<[keyof typeof CUtils, unknown[], unknown]>([
  ['isNewVersion', ['1.3.2', '1.3.2'], true],
  ['isNewVersion', ['1.10', '1.9'], true],
  ['isNewVersion', ['2.0', '1.9.9'], true],
  ['isNewVersion', ['1.3', '1.3.0'], false],
  ['isNewVersion', ['1.3.2', '1.3.10'], false],
  ['cutStr', ['数学课', 5], '数学'],
  ['cutStr', ['数学课', 6], '数学课'],
  ['getBLen', ['数a'], 3],
  ['getBLen', [12], 2],
  ['getMonthDays', [2000, 2], 29],
  ['getMonthDays', [1900, 2], 28],
  ['getMonthDays', [2024, 11], 30],
  ['getMonthDays', [2024, 13], 0],
  ['updataPhoneNumber', ['\u200613800000000', true], '13800000000'],
  ['updataPhoneNumber', ['23800000000', true], ''],
  ['updataPhoneNumber', ['+49 30 123456'], '+49 30 123456'],
  ['updataPassword', ['abc123'], 'abc123'],
  ['updataPassword', ['abc-123'], ''],
  ['updataSMSCode', ['1234'], '1234'],
  ['updataSMSCode', ['12345'], ''],
  ['updataSMSCode', ['12a4'], ''],
  ['isPoneAvailable', ['13800000000'], true],
  ['isPoneAvailable', ['12800000000'], false],
  ['isPoneAvailable', ['138000000001'], false],
  ['getFormtTimeStr', [morning, true, true, true, true, true], '2021-03-05 09:07'],
  ['getFormtTimeStr', [morning, false, true, true], '03-05'],
  ['formatDate', [morning], '2021-03-05 09:07:04'],
  ['isToday', ['2021-03-05 23:59:59', morning.getTime()], 0],
  ['isToday', ['2021-03-04 23:59:59', morning.getTime()], 1],
  ['isToday', ['2021-03-06 00:00:00', morning.getTime()], 2],
  ['getRandomNoRepetition', [3, 0, [0, 1, 2]], 3],
  ['getImageResizerUrl', ['a.png', 50, false], 'a.png?x-oss-process=image/resize,p_50&imageMogr2/thumbnail/!50p'],
  ['cloneObject', [{ a: [1], b: () => {} }], { a: [1] }],
  ['getIsPc', [], true],
  ['getIsPhone', [], false],
])('%s %j', (name, args, result) => {
  // Taken off the class and called bare: this works as long as the helpers refer to `CUtils` and
  // not to `this`.
  const method = CUtils[name] as (...args: unknown[]) => unknown
  expect(method(...args)).toEqual(result)
})

test('a window falls in at two points a millisecond and tells its end', async () => {
  const panel = new Node()
  panel.visible = false
  const page = { landed: vi.fn() }
  CUtils.tweenWnd(panel, 100, page, 'landed')
  expect(panel.y).toBe(-stage.height)
  await clock.advance(33)
  expect(panel.visible).toBe(true)
  // The way from `-stage.height` to 100, at two points a millisecond, plus about a frame to spare.
  // With a height of 750 that is 850 points in 425 milliseconds.
  await clock.advance((stage.height + 100) / 2 + 17)
  expect([panel.y, page.landed.mock.calls.length]).toEqual([100, 1])
})

test('a tip shows for two seconds', async () => {
  const run = vi.fn()
  // Stands in for the tip's view, so that the content and the default time can be read from the
  // call.
  views.Tips = { run }
  await CUtils.tips('网络超时, 请重试~')
  expect(built).toEqual(['Tips'])
  expect(run).toHaveBeenCalledWith({ content: '网络超时, 请重试~', showTime: 2000 })
})
