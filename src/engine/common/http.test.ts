import { expect, test, vi } from 'vitest'
import { HttpRequest, request } from './http'

/** The next requests get no answer. Tells all that are sent. */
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

test('what a server is told is sent once', async () => {
  const sent = lose(1)
  const post = new HttpRequest()
  const told = new Promise((resolve) => post.once('error', null, resolve))
  post.send('/test/visits', '{}', 'post')
  expect([await told, sent.mock.calls.length]).toEqual(['[500]:/test/visits', 1])
})
