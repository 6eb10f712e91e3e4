/*
 * Checks the headers and hosts that the one shared ConfigNet gives to requests, by changing its
 * environment and reading the result.
 */
import { beforeEach, expect, test } from 'vitest'
import { mantle } from '../../framework'
import { start } from '../fixture'
import { ConfigNet, IServerType } from './ConfigNet'

const net = ConfigNet.getInstance()

beforeEach(start)

test('requests of the gray environment say so, beside the login', async () => {
  net.setEnv('gray')
  net.addHeads({ Authorization: 'login-1' })
  // Replaces the first login, as the name is the same, and leaves the gray header in place.
  net.addHeads({ Authorization: 'login-2' })
  const { respData } = await mantle.reqProto<{ headers: object }>({ proto: '/test/echo', domain: net.getDomain() })
  expect(respData.headers).toMatchObject({ 'zorbit-env': 'gray', authorization: 'login-2' })
})

test('every kind of server has the host of the environment; an unknown environment has none', () => {
  net.setEnv('dev')
  expect([net.getDomain(), net.getDomain(IServerType.ORDER)]).toEqual([location.origin, location.origin])
  net.setEnv('moon')
  // Empty, not undefined: the map has no such name.
  expect(net.getDomain()).toBe('')
})
