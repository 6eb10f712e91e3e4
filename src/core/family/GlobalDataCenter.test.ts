/*
 * Drives the shared GlobalDataCenter through storing, resetting, observing and fetching. The
 * centre and its records are the same objects in all tests here, so what one test stores can still
 * be there in the next, and their order matters.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { start } from '../fixture'
import { E_TYPE_DATA, GlobalDataCenter } from './GlobalDataCenter'
import '../notices/NoticeManager'

const { TYPE_LOGIN_DATA, TYPE_ASSETS, TYPE_STATUS, TYPE_USER_DATA, TYPE_USER_SETTING } = E_TYPE_DATA
const centre = GlobalDataCenter.instance

beforeEach(start)

test('a model is there from its first value on', () => {
  // Undefined rather than false: the status model isn't registered until `setData` runs, and it
  // stays registered afterwards.
  expect(centre.getData(TYPE_STATUS, 'openningVideoEnd')).toBeUndefined()
  centre.setData(TYPE_STATUS, { openningVideoEnd: true })
  expect(centre.getData(TYPE_STATUS)).toEqual({ openningVideoEnd: true })
  centre.resetData(TYPE_STATUS)
  expect(centre.getData(TYPE_STATUS, 'openningVideoEnd')).toBe(false)
})

test('observers hear what changed before the model takes it, until they are destroyed', async () => {
  // `before` is declared a line later, which works because `update` first runs inside `setData`.
  const page = { destroyed: false, update: vi.fn(() => before.push(centre.getData(TYPE_USER_DATA, 'userName'))) }
  const before: unknown[] = []
  centre.regObserver(page, [TYPE_USER_DATA])
  await centre.setData(TYPE_USER_DATA, { userName: '乐乐', userAvatarUrl: 'a' })
  // The name is unchanged, so only the avatar is reported.
  await centre.setData(TYPE_USER_DATA, { userName: '乐乐', userAvatarUrl: 'b' })
  await centre.setData(TYPE_ASSETS, { golds: 3 })
  const unknown = { nobodyKnows: 1 } as object
  // The observer is told of the unknown field because its value differs from the stored undefined;
  // `updateProps` then drops it with a warning.
  await centre.setData(TYPE_USER_DATA, unknown)
  page.destroyed = true
  await centre.setData(TYPE_USER_DATA, { userName: '小明' })
  expect(page.update.mock.calls).toEqual([
    [TYPE_USER_DATA, { userName: '乐乐', userAvatarUrl: 'a' }],
    [TYPE_USER_DATA, { userAvatarUrl: 'b' }],
    [TYPE_USER_DATA, unknown],
  ])
  expect(before).toEqual([undefined, '乐乐', '乐乐'])
  expect(centre.getData(TYPE_USER_DATA)).toEqual({ userName: '小明', userAvatarUrl: 'b' })
})

test('neither login token nor name reaches the log', async () => {
  // `updateProps` logs the masked record through `console.debug`; the spy collects these lines.
  const lines = vi.spyOn(console, 'debug').mockImplementation(() => {})
  await centre.setData(TYPE_LOGIN_DATA, { loginToken: 'login-secret', userName: '乐乐', isVisitor: true })
  const text = JSON.stringify(lines.mock.calls)
  lines.mockRestore()
  expect(text).toContain('isVisitor')
  expect(text).not.toMatch(/secret|乐乐/)
  expect(centre.getData(TYPE_LOGIN_DATA, 'loginToken')).toBe('login-secret')
})

test('models fetch themselves anew from the server', async () => {
  // Values unlike the server's, so the checks below pass only if `updateModel` really fetched:
  // golds must go from 0 to 100.
  await centre.setData(TYPE_ASSETS, { golds: 0 })
  await centre.setData(TYPE_USER_DATA, { userId: 1, userName: '' })
  await centre.setData(TYPE_USER_SETTING, { eyeProtect: true })
  await centre.updateModel(TYPE_ASSETS)
  await centre.updateModel(TYPE_USER_DATA)
  await centre.updateModel(TYPE_USER_SETTING)
  expect(centre.getData(TYPE_ASSETS, 'golds')).toBe(100)
  expect(centre.getData(TYPE_USER_DATA, 'userName')).toBe('小星星')
  expect(centre.getData(TYPE_USER_SETTING, 'eyeProtect')).toBe(false)
  // Without a registered model `updateModel` would return undefined instead of a rejected promise.
  await centre.setData(TYPE_STATUS, { openningVideoEnd: true })
  await expect(centre.updateModel(TYPE_STATUS)).rejects.toBeUndefined()
})
