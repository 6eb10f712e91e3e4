/*
 * Checks where a capture ends up, with a scripted phone for the folder and a fake runtime for
 * pixels and file. Before each test the app is treated as Android and the phone grants
 * '/sd/capture/', so a test changes just the part that it wants to fail. What the runtime writes
 * lands in `files` under its path.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clock, loader, type NativeRuntime } from '../engine/common'
import { Capture } from './Capture'
import { CUtils } from './CUtils'
import { phoneSays, start } from './fixture'

const picture = { data: new Uint8Array([1, 2]), width: 30, height: 20 }
const files = new Map<string, unknown>()
const runtime: NativeRuntime = {
  grabScreen: async () => picture,
  // The parameter hides the outer `picture`, so the map keeps what Capture really passed.
  writeJpeg: async (picture, path) => void files.set(path, picture),
}

beforeEach(async () => {
  await start()
  files.clear()
  CUtils.mIsAndroid = true
  Object.assign(globalThis, { nativeRuntime: runtime })
  phoneSays({ mate: { code: 1, param: { fullPath: '/sd/capture/' } } })
})
afterEach(() => {
  CUtils.mIsAndroid = undefined
  Reflect.deleteProperty(globalThis, 'nativeRuntime')
})

test.each([
  ['the screen', () => Capture.getInstance().capture()],
  ['a drawn picture', () => Capture.getInstance().captureForImage(picture.data, 30, 20)],
])('%s is saved in the folder that the shell made', async (_, take) => {
  const path = await take()
  expect(path).toMatch(/^\/sd\/capture\/capture_\d{13}\.jpg$/)
  expect(files.get(path)).toEqual(picture)
  expect(phoneSays()).toHaveBeenCalledWith('mate', { type: 1, param: { dir: '/capture' } }, expect.anything())
})

test('without a folder or without the runtime the capture fails', async () => {
  Reflect.deleteProperty(globalThis, 'nativeRuntime')
  // The folder is still granted here, so the refusal comes from the runtime check that follows it.
  await expect(Capture.getInstance().capture()).rejects.toMatchObject({ type: 1, code: 2 })
  const folder = { code: 2 }
  phoneSays({ mate: folder })
  // The runtime is still absent, but the folder's answer is checked first and is thrown as the
  // very same object.
  await expect(Capture.getInstance().capture()).rejects.toBe(folder)
})

test.each<[string, () => unknown]>([
  ['makes no folder', () => phoneSays({ mate: () => new Promise(() => {}) })],
  ['writes no file', () => vi.spyOn(runtime, 'writeJpeg').mockReturnValue(new Promise(() => {}))],
])('a phone that %s and says nothing has failed after ten seconds', async (_, fallSilent) => {
  fallSilent()
  const failed = vi.fn()
  Capture.getInstance().capture().catch(failed)
  // 9900 ms lies under the limit of 10 000, and the next 200 bring it to 10 100.
  await clock.advance(9900)
  expect(failed).not.toHaveBeenCalled()
  await clock.advance(200)
  expect(failed).toHaveBeenCalled()
})

test('a desktop has one picture for all, which lies where the app does', async () => {
  CUtils.mIsAndroid = false
  loader.basePath = 'any/folder/'
  const { href } = new URL('any/folder/common/image/img_login_bg.png', location.href)
  expect(await Capture.getInstance().capture()).toBe(href)
  expect(phoneSays()).not.toHaveBeenCalled()
})
