/*
 * Counts what is really sent, through spies on `XMLHttpRequest.prototype`, while losses, progress
 * and late answers are faked by events on the real objects. Silences pass by moving the held
 * clock. That clock and `connection` are shared, so timers of one test can reach into the next.
 */
import { expect, test, vi } from 'vitest'
import { clock } from './clock'
import { connection, HttpRequest, request } from './http'

/** The next requests get no answer. Returns the spy on all that are sent. */
function lose(count: number) {
  const sent = vi.spyOn(XMLHttpRequest.prototype, 'send')
  for (let i = 0; i < count; i++)
    sent.mockImplementationOnce(function (this: XMLHttpRequest) {
      queueMicrotask(() => this.dispatchEvent(new ProgressEvent('error')))
    })
  return sent
}

test.each([
  ['lost once', 1, '/test/empty', '', 2],
  ['lost again', 2, '/test/empty', '[500]:/test/empty', 2],
  ['that is not there', 0, '/test/status/404', '[404]:/test/status/404', 1],
])('a file %s', async (_, lost, url, result, times) => {
  const sent = lose(lost)
  expect(await request(url, 'text').catch(({ message }) => message)).toBe(result)
  expect(sent).toHaveBeenCalledTimes(times)
})

test('some time after a file was lost the connection counts as back, once; a file that does not exist changes nothing', async () => {
  clock.hold()
  // The file lost twice in the test above has left a timer for "back" that would ring in here.
  clock.clearAll(connection)
  const back = vi.fn()
  connection.on('back', null, back)
  await request('/test/status/404', 'text').catch(() => {})
  await clock.advance(20_000)
  expect(back).not.toHaveBeenCalled()
  lose(4)
  // The first loss sets "back" for 15 seconds later. The second, at 10 seconds, doesn't move it,
  // so it comes within these 16 seconds and not at 25.
  for (const wait of [10_000, 6000]) {
    await request('/test/empty', 'text').catch(() => {})
    expect(back).not.toHaveBeenCalled()
    await clock.advance(wait)
  }
  await clock.advance(20_000)
  expect(back).toHaveBeenCalledOnce()
})

test('a message to the server that got lost is not sent again', async () => {
  const sent = lose(1)
  const post = new HttpRequest()
  const told = new Promise((resolve) => post.once('error', null, resolve))
  post.send('/test/visits', '{}', 'post')
  expect([await told, sent.mock.calls.length]).toEqual(['[500]:/test/visits', 1])
})

test('when nothing has come for any file for some time, all are asked for anew: their connections may be dead', async () => {
  clock.hold()
  const asked = vi.spyOn(XMLHttpRequest.prototype, 'send').mock.contexts as XMLHttpRequest[]
  const ask = () => request('/test/silent', 'text').catch(({ message }) => message)
  const files = [ask(), ask()]
  await clock.advance(14_000)
  asked[1]!.dispatchEvent(new ProgressEvent('progress'))
  await clock.advance(14_000)
  files.push(ask())
  expect(asked.length).toBe(3)
  // The progress at 14 seconds moved the end of the silence to 29; the file added at 28 didn't, so
  // all three are sent again.
  await clock.advance(2000)
  expect(asked.length).toBe(6)
  // the browser may have taken five more dead connections
  await clock.advance(5 * 15_000)
  expect(asked.length).toBe(21)
  // then the line is slow, or away for as long as it takes
  await clock.advance(58_000)
  asked[20]!.dispatchEvent(new ProgressEvent('progress'))
  await clock.advance(58_000)
  expect(asked.length).toBe(21)
  for (const count of [24, 27]) {
    await clock.advance(60_000)
    expect(asked.length).toBe(count)
  }
  // the old files don't wait for a new one that takes long
  const slow = ask()
  for (let i = 0; i < 7; i++) {
    await clock.advance(10_000)
    asked[27]!.dispatchEvent(new ProgressEvent('progress'))
  }
  // 27 before, one for `slow`, and two rounds of the three old files, whose silence of a minute is
  // counted apart from that of `slow`.
  expect(asked.length).toBe(34)
  const answers = vi.spyOn(XMLHttpRequest.prototype, 'status', 'get').mockReturnValue(404)
  // Three of these were aborted in the last round: their listeners went with that first report, so
  // a second one reaches nobody.
  for (const xhr of asked.slice(27)) xhr.dispatchEvent(new ProgressEvent('load'))
  answers.mockRestore()
  expect(await Promise.all([slow, ...files])).toEqual(Array(4).fill('[404]:/test/silent'))
  await clock.advance(60_000)
  expect(asked.length).toBe(34)
})
