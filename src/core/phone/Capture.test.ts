import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { clock, loader, type NativeRuntime, type Node } from '../../engine'
import { CUtils } from '../CUtils'
import { phoneSays, start } from '../fixture'
import { isOpen, viewOf } from '../pages/isOpen'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { ViewUtil } from '../pages/ViewUtil'
import { Capture } from './Capture'

const picture = { data: new Uint8Array([1, 2]), width: 30, height: 20 }
const files = new Map<string, unknown>()
const runtime: NativeRuntime = {
  grabScreen: async () => picture,
  writeJpeg: async (picture, path) => void files.set(path, picture),
}

beforeEach(async () => {
  await start()
  files.clear()
  CUtils.mIsAndroid = true
  Object.assign(globalThis, { nativeRuntime: runtime })
  // The path must end with a slash, since the file name is appended to it as it is.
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
  // The thirteen digits are `Date.now()` in milliseconds.
  expect(path).toMatch(/^\/sd\/capture\/capture_\d{13}\.jpg$/)
  expect(files.get(path)).toEqual(picture)
  expect(phoneSays()).toHaveBeenCalledWith('mate', { type: 1, param: { dir: '/capture' } }, expect.anything())
})

test('without a folder or without the runtime the capture fails', async () => {
  Reflect.deleteProperty(globalThis, 'nativeRuntime')
  await expect(Capture.getInstance().capture()).rejects.toMatchObject({ type: 1, code: 2 })
  const folder = { code: 2 }
  phoneSays({ mate: folder })
  // The runtime is still missing here, but the folder is asked for first, so the shell's own reply
  // is what the caller gets, as the same object.
  await expect(Capture.getInstance().capture()).rejects.toBe(folder)
})

test.each<[string, () => unknown]>([
  ['makes no folder', () => phoneSays({ mate: () => new Promise(() => {}) })],
  ['writes no file', () => vi.spyOn(runtime, 'writeJpeg').mockReturnValue(new Promise(() => {}))],
])('a phone that %s and says nothing has failed after ten seconds', async (_, fallSilent) => {
  fallSilent()
  const failed = vi.fn()
  Capture.getInstance().capture().catch(failed)
  // The limit is 10000: at 9900 the capture is still waiting, at 10100 it has failed. One limit
  // spans the folder, the picture and the file together.
  await clock.advance(9900)
  expect(failed).not.toHaveBeenCalled()
  await clock.advance(200)
  expect(failed).toHaveBeenCalled()
})

test.each<[string, () => Promise<unknown>]>([
  ['is taken', async () => picture],
  ['fails', () => Promise.reject(new Error())],
  ['never comes', () => new Promise(() => {})],
])('a tip is hidden from a picture of the screen, and seen again when the picture %s', async (_, grab) => {
  const isSeen = () => {
    // Climbs from the tip to the root, because a capture hides the whole layer above and leaves
    // the tip's own alpha as it was.
    for (let at = viewOf<Node>(PAGE_CONFIG.TIPS) as Node | null; at; at = at.parent) if (!at.alpha) return false
    return isOpen(PAGE_CONFIG.TIPS)
  }
  const seen: boolean[] = []
  vi.spyOn(runtime, 'grabScreen').mockImplementation(async () => {
    seen.push(isSeen())
    // A tip that arrives in the middle of a capture must stay unseen too.
    await ViewUtil.tips({ content: '分享成功' })
    seen.push(isSeen())
    return (await grab()) as typeof picture
  })
  await ViewUtil.tips({ content: '已取消分享' })
  seen.push(isSeen())
  const over = Capture.getInstance()
    .capture()
    .catch(() => {})
  // Goes past the limit for the picture that never comes; without this `over` would not settle in
  // that case.
  await clock.advance(10_100)
  await over
  // In order: before the capture, as the grab begins, after the tip that came during it, and when
  // all is over.
  expect([...seen, isSeen()]).toEqual([true, false, false, true])
})

test('a desktop has one picture for all, which lies where the app does', async () => {
  CUtils.mIsAndroid = false
  loader.basePath = 'any/folder/'
  const { href } = new URL('any/folder/home.jpg', location.href)
  expect(await Capture.getInstance().capture()).toBe(href)
  expect(phoneSays()).not.toHaveBeenCalled()
})

test('a picture that a setting names takes the place of every missing one', async () => {
  onTestFinished(() => void vi.unstubAllEnvs())
  vi.stubEnv('VITE_SAMPLE_CAPTURE', 'https://pictures/one.jpg')
  // The setting is read once, when the module is loaded. The random query makes the import load a
  // new copy, which sees the stubbed value.
  const { stockPicture }: typeof import('./Capture') = await import(
    /* @vite-ignore */ `./Capture?${crypto.randomUUID()}`
  )
  expect(stockPicture()).toBe('https://pictures/one.jpg')
})
