/*
 * Saves the app's shared records, blanks them, and checks that restoring brings back the data and
 * the request header.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { mantle } from '../../framework'
import { start } from '../fixture'
import { E_TYPE_DATA, GlobalDataCenter } from './GlobalDataCenter'
import { getCustomSaveData, restoreCustomSaveData } from './savedData'

beforeEach(start)

test('models and login come back, and no token shows in the log', async () => {
  const { TYPE_LOGIN_DATA, TYPE_ASSETS } = E_TYPE_DATA
  const centre = GlobalDataCenter.instance
  await centre.setData(TYPE_LOGIN_DATA, { loginToken: 'login-secret' })
  await centre.setData(TYPE_ASSETS, { golds: 5 })
  // The save holds the live records; without the copy, the two blanking calls below would empty it
  // too.
  const value = structuredClone(getCustomSaveData())
  expect(value).toEqual({ loginData: { loginToken: 'login-secret' }, assets: { golds: 5 } })
  await centre.setData(TYPE_LOGIN_DATA, { loginToken: '' })
  await centre.setData(TYPE_ASSETS, { golds: 0 })

  const lines = vi.spyOn(console, 'debug').mockImplementation(() => {})
  // The function has no await inside, so the records are already stored on the next line.
  restoreCustomSaveData({ key: 'custom_state', value })
  const text = JSON.stringify(lines.mock.calls)
  lines.mockRestore()
  expect(text).not.toContain('secret')
  expect(centre.getData(TYPE_ASSETS, 'golds')).toBe(5)
  // The echoed header shows that the restored token replaced the one `start` had set.
  const { respData } = await mantle.reqProto<{ headers: object }>({ proto: '/test/echo' })
  expect(respData.headers).toMatchObject({ authorization: 'login-secret' })
})
