/*
 * Runs the save and restore of the app's models, and the refresh of stars after a lesson, against
 * the shared GlobalDataCenter instance. Each test first writes the models that it needs, then acts
 * through the save functions or the engine, and reads the same instance again. The server's
 * replies are set by `serverSays` before the engine is called.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { mantle } from '../framework'
import { engine, serverSays, start } from './fixture'
import { E_TYPE_DATA, GlobalDataCenter } from './GlobalDataCenter'
import { PROTO } from './paths'
import { getCustomSaveData, restoreCustomSaveData } from './savedData'

beforeEach(start)

test('models and login come back, and no token shows in the log', async () => {
  const { TYPE_LOGIN_DATA, TYPE_ASSETS } = E_TYPE_DATA
  const centre = GlobalDataCenter.instance
  await centre.setData(TYPE_LOGIN_DATA, { loginToken: 'login-secret' })
  await centre.setData(TYPE_ASSETS, { golds: 5 })
  // The clone cuts the snapshot off from the live models, so emptying them below can't change it.
  // `toEqual` passes over keys that hold undefined, so models without data needn't be listed.
  const value = structuredClone(getCustomSaveData())
  expect(value).toEqual({ loginData: { loginToken: 'login-secret' }, assets: { golds: 5 } })
  await centre.setData(TYPE_LOGIN_DATA, { loginToken: '' })
  await centre.setData(TYPE_ASSETS, { golds: 0 })

  const lines = vi.spyOn(console, 'debug').mockImplementation(() => {})
  // Needs no await: the function's body has none either, so both of its log lines are written
  // before the call returns.
  restoreCustomSaveData({ key: 'custom_state', value })
  const text = JSON.stringify(lines.mock.calls)
  lines.mockRestore()
  expect(text).not.toContain('secret')
  expect(centre.getData(TYPE_ASSETS, 'golds')).toBe(5)
  const { respData } = await mantle.reqProto<{ headers: object }>({ proto: '/test/echo' })
  expect(respData.headers).toMatchObject({ authorization: 'login-secret' })
})

test('after a lesson the next one is told the stars that it has brought, or the old ones until they come', async () => {
  const centre = GlobalDataCenter.instance
  const stars = () => centre.getData(E_TYPE_DATA.TYPE_ASSETS, 'stars')
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { stars: 12 })
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { loginToken: 'a' })
  serverSays({ [PROTO.ASSESTS]: new mantle.CSDKError('') })
  await engine.setCourseResult()
  expect(stars()).toBe(12)
  serverSays({ [PROTO.ASSESTS]: { stars: 15 } })
  await engine.setCourseResult()
  // The stars may arrive after `setCourseResult` has settled, hence the polling.
  await vi.waitFor(() => expect(stars()).toBe(15))
})

test('an app that starts again at the login page tells the phone of no login that has run out', async () => {
  const centre = GlobalDataCenter.instance
  await centre.setData(E_TYPE_DATA.TYPE_ASSETS, { stars: 12 })
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { loginToken: '' })
  const asked = serverSays()
  await engine.setCourseResult()
  expect(asked).not.toHaveBeenCalled()
})
