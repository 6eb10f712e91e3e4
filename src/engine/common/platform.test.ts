/*
 * Feeds made-up user agents and touch counts to systemOf, so no real device is needed. The two Mac
 * rows share one text and differ only in touch points: 5 makes it iOS, 0 leaves both flags false.
 */
import { expect, test } from 'vitest'
import { systemOf } from './platform'

const APPLE = { isIOS: true, isAndroid: false }
const ANDROID = { isIOS: false, isAndroid: true }
const OTHER = { isIOS: false, isAndroid: false }

test.each([
  ['an iPhone', 'iPhone; CPU iPhone OS 17_4 like Mac OS X', 5, APPLE],
  ['an iPad that calls itself a Mac', 'Macintosh; Intel Mac OS X 10_15_7', 5, APPLE],
  ['a Mac', 'Macintosh; Intel Mac OS X 10_15_7', 0, OTHER],
  ['an Android tablet', 'Linux; Android 13; SM-X200', 10, ANDROID],
  ['a PC with a touch screen', 'Windows NT 10.0; Win64; x64', 10, OTHER],
])('%s is told by its browser', (_, system, maxTouchPoints, expected) => {
  expect(systemOf({ userAgent: `Mozilla/5.0 (${system})`, maxTouchPoints })).toEqual(expected)
})
