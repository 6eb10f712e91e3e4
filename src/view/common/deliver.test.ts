/*
 * Plays `deliver` against senders that fail in chosen ways, with the real `Resend` page as the
 * dialog. `failure` builds the errors, `opens` waits for the dialog and `sendAgain` taps its
 * button. The tests then look at three things: how often `send` ran, what the dialog or tip said,
 * and whether the caller's promise settled.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { E_TYPE_DATA, GlobalDataCenter, PAGE_CONFIG } from '../../core'
import { built, views } from '../../core/fixture'
import { comes, pageOf, prepare, tapSoon } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap } from '../../engine/display/testing'
import { mantle, NETWORK_TEXT } from '../../framework'
import { deliver } from './deliver'
import { Resend } from './Resend'

const failure = (code: number, message?: string) => new mantle.CSDKError('', undefined, { code, message })

beforeEach(async () => {
  await prepare()
  // `deliver` warns of each failed attempt, which is expected here and would only fill the output.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  views.Resend = Resend
})

const opens = () => comes(() => pageOf(Resend).txtDesc.visible, true)
const sendAgain = () => tapSoon(() => pageOf(Resend).btnSend)

// None of these errors counts as a refusal by the server, so each leads to the question and not to
// a tip.
test.each([
  ['a server that restarts', failure(503, '[503]:https://server')],
  ['a lost network', failure(500, NETWORK_TEXT)],
  ['a reply without an envelope', failure(404)],
])('a result that meets %s can be sent again until it arrives', async (_, error) => {
  const send = vi.fn().mockRejectedValueOnce(error).mockRejectedValueOnce(error).mockResolvedValue('saved')
  const sent = deliver(send)
  await opens()
  // the second tap of a double tap
  expect(() => tap(pageOf(Resend).btnSend)).toThrow('deaf')
  await sendAgain()
  // The second question comes with `inVain` set, and its text says that the last attempt has
  // failed too.
  await comes(() => pageOf(Resend).txtDesc.text, expect.stringContaining('没有存好'))
  await sendAgain()
  expect(await sent).toBe('saved')
  expect(send).toHaveBeenCalledTimes(3)
})

test('a child who gives a result up gives up all that failed together', async () => {
  const send = vi.fn().mockRejectedValue(failure(503, 'Bad Gateway'))
  const results = Promise.allSettled([deliver(send), deliver(send)])
  await tapSoon(() => pageOf(Resend).btnLeave)
  expect((await results).map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  // One call for each result: both waited for the same dialog, and one tap on leaving answered for
  // both.
  expect(send).toHaveBeenCalledTimes(2)
})

test('when the phone closes all pages the result is still sent, and the caller hears no more', async () => {
  const lost = failure(503, '[503]:https://server')
  const send = vi.fn().mockRejectedValueOnce(lost).mockRejectedValueOnce(lost).mockResolvedValue('saved')
  const heard = vi.fn()
  deliver(send).then(heard, heard)
  await opens()
  // This starts a new era, so `isHeard` turns false while `isMine` stays true: sending goes on,
  // but the promise stays pending.
  await mantle.closeAllUI()
  await sendAgain()
  await expect.poll(() => send.mock.calls.length).toBe(3)
  await clock.advance(100)
  expect(heard).not.toHaveBeenCalled()
})

test('a child who logs in meanwhile is not asked to send what another child has done', async () => {
  const heard = vi.fn()
  let lose = (_error: Error) => {}
  // `deliver` calls `send` at once, so `lose` already rejects the pending request when the next
  // line changes the user.
  deliver(() => new Promise((_, reject) => (lose = reject))).then(heard, heard)
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: 2 })
  lose(failure(503, '[503]:https://server'))
  await clock.advance(1000)
  // No page was built and neither handler ran: with another user id the loop ends before it asks,
  // and the rejection is held back.
  expect([built, heard.mock.calls]).toEqual([[], []])
})

test('a refusal is told, and the child is not asked to send again', async () => {
  // The server's own message goes into the tip, so the caller gets a rejection without a reason
  // and need not tell it again.
  await expect(deliver(() => Promise.reject(failure(11008, '已经提交过了')))).rejects.toBeUndefined()
  expect(PAGE_CONFIG.TIPS.params).toMatchObject({ content: '已经提交过了' })
  expect(built).not.toContain('Resend')
})
