/*
 * Checks which failed replies count as the server's refusal, by feeding each one through the
 * framework's own request path.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { mantle } from '../../framework'
import { start } from '../fixture'
import { isRefused } from './request'

beforeAll(start)

// 401 and 403 are refusals whatever their text, as `isTurnedAway` is asked before the "[403]:"
// pattern. 500102 lies outside 501 to 599, so it counts as the server's own answer, while a plain
// 500 is answered but no refusal.
test.each([
  ['a refusal', { code: 500102, message: '登录已失效' }, true],
  ['a refusal without words', { code: 500102 }, true],
  ['an expired login', { code: 401, message: 'token' }, true],
  ['a gateway that refuses access', { code: 403, message: '[403]:https://server/login' }, true],
  ['a gateway without a server', { code: 503, message: '[503]:https://server/login' }, false],
  ['a path that is gone', { code: 404, message: '[404]:https://server/login' }, false],
  ['a server that has failed', { code: 500, message: 'TypeError' }, false],
  ['no network', { code: 1000 }, false],
  ['a failure that a phone counts by itself', { code: -1001, message: 'timed out' }, false],
  ['a gateway that has waited for too long', { code: 408, message: 'Request Timeout' }, false],
  ['a gateway with too much to do', { code: 429, message: 'Too Many Requests' }, false],
  ['what is gone', { code: 410, message: 'Gone' }, true],
  ['a broken reply', { code: 0, message: 'Reply is no JSON' }, false],
  ['no reply', null, false],
])('%s: %o is a refusal: %s', async (_, reply, refused) => {
  const asked = vi.spyOn(Brio, 'requestDataByPath')
  asked.mockImplementation((_path, _data, handler) => handler?.runWith([reply]))
  // The rejection becomes a plain value, so that `isRefused` gets the very error that callers
  // would catch.
  const error = await mantle.reqProto({ proto: '/login' }).catch((reason) => reason)
  // Restored before the check, so a row that fails doesn't leave the spy to the next.
  asked.mockRestore()
  expect(isRefused(error)).toBe(refused)
})
