/*
 * Checks on which day of the sign-in a child is, whether the map opens by itself and when the
 * sign-in has expired. The day follows from the registration date in the user's data and the time
 * that `server` supplies. The state from `setSignDate` goes on to `startSign`, while
 * `isSignExpired` is asked separately. The last two tests press the button while the map is hidden
 * or still loading.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { Brio } from '../../bridge'
import { clock } from '../../engine'
import { storage } from '../../engine/common'
import { mantle } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import { built, holdBack, serverSays, start } from '../fixture'
import { isCovered } from '../pages/isOpen'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { PROTO } from '../server/paths'
import { MySign } from './MySign'

const { TYPE_USER_DATA } = E_TYPE_DATA

beforeEach(async () => {
  await start()
  await GlobalDataCenter.instance.setData(TYPE_USER_DATA, { createTime: '2026-05-01 10:00:00' })
})

/** The server at a certain time, with so many days, of which the first ones are signed. */
function server(time: string, days: number, signed: number): void {
  const list = Array.from({ length: days }, (_, i) => ({ ifAward: i < signed }))
  serverSays({ [PROTO.SING_TIME]: time, [PROTO.SING_LISTCONFIG]: list })
}

// Calendar days count, not spans of 24 hours: midnight is only 14 hours after the registration and
// already day 2. On day 8 a list of 7 is finished and expired with just 2 signed, while a list of
// 9 is neither, yet opens nothing. `signShine` runs from 0 up to the number signed.
test.each([
  ['2026-05-01 20:00:00', 7, 0, { signCurDay: 1, isSignFinish: false, signShine: [0] }, true, false],
  ['2026-05-02 00:00:00', 7, 1, { signCurDay: 2, isSignFinish: false, signShine: [0, 1] }, true, false],
  ['2026-05-03 09:00:00', 7, 3, { signCurDay: 3, isSignFinish: true, signShine: [0, 1, 2, 3] }, false, false],
  ['2026-05-08 12:00:00', 7, 2, { signCurDay: 8, isSignFinish: true, signShine: [0, 1, 2] }, false, true],
  ['2026-05-08 12:00:00', 9, 2, { signCurDay: 8, isSignFinish: false, signShine: [0, 1, 2] }, false, false],
  ['2026-05-01 20:00:00', 1, 0, { signCurDay: 1, isSignFinish: false, signShine: [0] }, false, false],
])('at %s with %i days, %i signed', async (time, days, signed, state, opens, expired) => {
  server(time, days, signed)
  const result = await MySign.setSignDate()
  expect(result).toMatchObject(state)
  // The same state must be in the user's data as well as in the result.
  expect(GlobalDataCenter.instance.getData(TYPE_USER_DATA)).toMatchObject(state)
  expect(storage.get('isSignFinish')).toBe(String(state.isSignFinish))
  expect(result && !!MySign.startSign(result)).toBe(opens)
  expect(await MySign.isSignExpired()).toBe(expired)
})

// In Berlin the night to 29 March loses an hour and the one to 25 October gains one. From midnight
// of the first day, 47.5 real hours must give day 3 in spring and 48.5 only day 2 in autumn, so
// dividing by 24 hours would be wrong both times.
test.each([
  ['2026-03-28 10:00:00', '2026-03-30 00:30:00', 3],
  ['2026-10-24 10:00:00', '2026-10-25 23:30:00', 2],
])('where the clocks change, %s is as many days before %s as elsewhere', async (createTime, time, day) => {
  const zone = (timezoneId: string) => cdp().send('Emulation.setTimezoneOverride', { timezoneId })
  await zone('Europe/Berlin')
  // The override holds for the whole browser page, so it is taken back even when the test fails.
  onTestFinished(async () => void (await zone('')))
  await GlobalDataCenter.instance.setData(TYPE_USER_DATA, { createTime })
  server(time, day, 0)
  expect([await MySign.setSignDate(), await MySign.isSignExpired()]).toMatchObject([{ signCurDay: day }, false])
  // One day fewer in the list, and today lies past its end.
  server(time, day - 1, 0)
  expect(await MySign.isSignExpired()).toBe(true)
})

// An empty date and a number in place of text are treated alike: no map opens and the sign-in
// counts as expired, though seven unsigned days are on offer. The cast below only gets the number
// past the type.
test.each(['', 1777629600000])('a user whose date of registration is %o is no new user', async (createTime) => {
  await GlobalDataCenter.instance.setData(TYPE_USER_DATA, { createTime: createTime as string })
  server('2026-05-02 12:00:00', 7, 0)
  const state = await MySign.setSignDate()
  expect([state && MySign.startSign(state), await MySign.isSignExpired()]).toEqual([false, true])
})

test('without an answer there is no sign-in, and the child is told why', async () => {
  const answered = vi.fn()
  Brio.requestHeaders = { Authorization: 'old' }
  expect(await MySign.setSignDate(answered)).toBe(false)
  expect(await MySign.isSignExpired()).toBe(true)
  // The callback runs on failure too, so a caller that waits for it is not left hanging.
  expect(answered).toHaveBeenCalledOnce()
  expect(built).toEqual(['Tips'])
})

test('the button brings up a map that another page has hidden', async () => {
  const { SIGN, COURSE_LIST } = PAGE_CONFIG
  await mantle.openUI({ ...SIGN })
  await mantle.openUI(COURSE_LIST)
  await clock.advance(1000)
  await MySign.openPage(COURSE_LIST)
  expect(isCovered(SIGN)).toBe(false)
})

test('the button does not close a map that is still loading', async () => {
  const { SIGN, COURSE_LIST } = PAGE_CONFIG
  await mantle.openUI(COURSE_LIST)
  const come = holdBack('Sign')
  // Not awaited here, since it can't finish before `come` is called. `openPage` has to return
  // while the map is still loading.
  const opening = mantle.openUI({ ...SIGN })
  await MySign.openPage(COURSE_LIST)
  come()
  await opening
  expect(isCovered(SIGN)).toBe(false)
})
