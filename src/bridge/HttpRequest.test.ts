/*
 * Checks requests from a plain browser, from the headers that go out to the envelope that comes
 * back. `post` turns `Brio.requestDataByPath` into a promise, so a test can await its envelope.
 * Domain and common headers outlive a single test, so the last test puts the domain back.
 */
import { beforeAll, expect, test } from 'vitest'
import { Handler, loader } from '../engine/common'
import { Brio, brio } from '.'

const { HttpRequest } = brio.net

beforeAll(async () => {
  loader.put('version.json', {}, 'json')
  await Brio.init()
})

const post = (path: string, data?: unknown, headers?: Record<string, string>, domain?: string) =>
  new Promise<unknown>((resolve) => Brio.requestDataByPath(path, data, Handler.once(null, resolve), headers, domain))

test('a browser posts JSON with the headers of all requests and its own', async () => {
  Brio.requestHeaders = { Authorization: 'one' }
  // The setter merges, so `Authorization` from the line before stays, until the request's own
  // header replaces "one" with "two".
  Brio.requestHeaders = { 'Zorbit-Env': 'gray' }
  const envelope = await post('test/echo', { 名: [1] }, { Authorization: 'two' })
  expect(envelope).toMatchObject({
    code: 200,
    data: { method: 'POST', url: '/test/echo', body: '{"名":[1]}' },
  })
  expect((envelope as { data: { headers: object } }).data.headers).toMatchObject({
    'content-type': 'application/json',
    authorization: 'two',
    'zorbit-env': 'gray',
  })
})

test.each([
  ['/test/code/11008', { code: 11008 }],
  ['/test/status/503', { code: 503, message: `[503]:${location.origin}/test/status/503` }],
  ['/test/status/500', { code: 500 }],
  ['/test/hangup', { code: 500 }],
  ['/test/broken', { code: 0 }],
])('%s gives an envelope', async (path, envelope) => {
  expect(await post(path, {})).toMatchObject(envelope)
})

// A code counts only as digits in brackets, then a colon with a non-space right after it. In the
// last text "[x]" has no digits, so 404 is the first match.
test.each([
  ['timeout', 0],
  ['[12] : x', 0],
  ['[12]:', 0],
  ['[x]:y [404]:http://a [500]:b', 404],
])('the code in "%s" is %d', (message, code) => {
  const results: unknown[] = []
  const handler = new Handler(null, (envelope: unknown) => results.push(envelope))
  const request = new HttpRequest()
  HttpRequest.onResponse(handler, 'error', request, message)
  // The first call has cleared the handler, so this one adds no second envelope.
  HttpRequest.onResponse(handler, 'error', request, message)
  expect(results).toEqual([{ code, message }])
})

test('a request may name its own server, and needs no handler', async () => {
  Brio.domain = 'http://localhost:1'
  expect(await post('/test/echo', {}, {}, location.origin)).toMatchObject({ code: 200 })
  expect(await post('/test/echo', {})).toMatchObject({ code: 500 })
  Brio.requestDataByPath('/test/echo')
  Brio.domain = location.origin
})
