/*
 * Tests Brio, the app's door to the shell, against the simulated shell DefaultNative. One `init`
 * before all tests serves them all, so listeners and the address hook carry over from test to
 * test, while local storage is emptied before each. The engine's clock is held: what the shell
 * sends over time comes only when a test advances it.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock, loader } from '../engine/common'
import { Brio, brio, type NativeMsg, readLocalData } from '.'

const address = location.href

beforeAll(async () => {
  clock.hold()
  // The empty name for b.png is deliberate: `customFormat` falls back to the address itself when
  // the manifest gives nothing usable.
  loader.put('version.json', { 'a.png': 'a-7.png', 'b.png': '' }, 'json')
  // Covers three kinds of parameter: with a value, without "=" (channel becomes undefined), and
  // with a second "=", where the value ends. The %20 stays undecoded.
  history.replaceState(null, '', '?release=uat&devTools=1&channel&mode=a%20b=c')
  await Brio.init({ sdk_version: '2.1.0' })
  history.replaceState(null, '', address)
})

beforeEach(() => localStorage.clear())

/**
 * The returned array is live: messages that arrive later are added to it.
 */
const heard = (action: string) => {
  const messages: NativeMsg[] = []
  Brio.onNativeMsg(action, (message: NativeMsg) => messages.push(message))
  return messages
}

test('parameters of the page address replace what the simulated shell tells', () => {
  expect(Brio.nativeInstance?.type).toBe('DefaultNative')
  expect(Brio.config).toEqual({ common_version: '0.1.0', sdk_version: '2.1.0', proj_version: 'none' })
  expect(Brio.nativeInfo).toMatchObject({ platform: 'H5', release: 'uat', devTools: '1', mode: 'a%20b' })
  expect(Brio.nativeInfo).toHaveProperty('channel', undefined)
})

test('the manifest maps addresses until the app sets a hook of its own', () => {
  // The name "constructor" would find an inherited property if the manifest were looked up as a
  // plain object.
  expect(['a.png', 'b.png', 'c.png', 'constructor'].map(loader.mapUrl)).toEqual([
    'a-7.png',
    'b.png',
    'c.png',
    'constructor',
  ])
  const own = (path: string) => `own/${path}`
  loader.mapUrl = own
  Brio.formatType = 0
  expect(loader.mapUrl).toBe(own)
  Brio.formatType = 1
  expect(loader.mapUrl('a.png')).toBe('a-7.png')
})

test('a reply reaches the bus as a whole, then its caller as data', () => {
  const order: unknown[] = []
  const first = (message: NativeMsg) => {
    order.push(['native_msg', message.action])
    Brio.eventBus.off('native_msg', null, first)
  }
  Brio.eventBus.on('native_msg', null, first)
  Brio.onceNativeMsg('shareResult', (bound: number, message: NativeMsg) => order.push([bound, message.msgid]), [7])
  Brio.callNative('share', { type: 3 }, (data: unknown) => order.push(data))
  // Read after the call, when the counter stands at the id that this call was given.
  const id = `share_${brio.native.DefaultNative.mid}`
  // All three entries are there without an await, so the simulated shell answers before
  // `callNative` returns. The caller gets the data alone: its own fields joined by code and msg.
  expect(order).toEqual([['native_msg', 'shareResult'], [7, id], { type: 3, code: 1, msg: 'share complete' }])
})

// The values 0, false and a null inside an object must survive; only a bare null empties the key,
// which then reads as 300.
test.each([[{ list: [1], none: null }], ['text'], [0], [false]])('%j is kept on both stores', async (value) => {
  for (const type of ['disk', 'app'] as const) {
    expect(await Brio.getLocalData('k', type)).toMatchObject({ returnCode: 300, value: null })
    expect(await Brio.setLocalData('k', value, type)).toEqual({ returnCode: 0, key: 'k' })
    expect(await Brio.getLocalData('k', type)).toMatchObject({ returnCode: 0, value })
    await Brio.setLocalData('k', null, type)
    expect(await Brio.getLocalData('k', type)).toMatchObject({ returnCode: 300, value: null })
    await Brio.setLocalData('k', value, type)
    // Removing succeeds although "other" was never stored.
    expect(await Brio.rmLocalData(['k', 'other'], type)).toEqual({ returnCode: 0, key: ['k', 'other'] })
    expect(await Brio.getLocalData('k', type)).toMatchObject({ returnCode: 300 })
  }
})

test.each([
  ['text', 'text'],
  [{ k: 'text' }, 'text'],
  [{ k: null }, null],
  [null, null],
])('when a shell hands back %j, the stored value is %j', async (answer, kept) => {
  // An answer that is an object holding the key is unwrapped: { k: 'text' } reads as "text".
  await Brio.setLocalData('k', answer, 'app')
  expect(await readLocalData('k', 'app')).toBe(kept)
})

test('a stored text that is no JSON counts as nothing, and a full disk is no success', async () => {
  vi.spyOn(console, 'error').mockImplementationOnce(() => {})
  localStorage.setItem('k', 'no JSON')
  expect(await Brio.getLocalData('k')).toEqual({ returnCode: 300, key: 'k', value: null })
  // About 16.8 million characters are more than a browser grants local storage, so the write fails
  // and is reported as 300.
  expect(await Brio.setLocalData('big', 'x'.repeat(2 ** 24))).toEqual({ returnCode: 300, key: 'big' })
})

test('a simulated download tells its start, a hundred steps and its end, and can be stopped', async () => {
  const messages = heard('downloadResult')
  const actions = () => messages.map(({ data }) => (data as { action: number }).action)
  const replies: unknown[] = []
  Brio.callNative('download', { type: 'course' }, (data: unknown) => replies.push(data))
  await clock.advance(2000)
  expect(actions()).toEqual([1, ...Array(100).fill(2), 3])
  // Index 0 is the start, so index 100 is the hundredth step; its progress is 99 because steps
  // count from 0.
  expect(messages[100]?.data).toMatchObject({ progress: 99 })
  // The callback hears just the first message; the later ones reach only the listeners of
  // downloadResult.
  expect(replies).toEqual([{ type: 'course', action: 1 }])
  // Empties the very array that the listener fills; a new one would stay empty.
  messages.length = 0
  Brio.callNative('download', { type: 'course' })
  await clock.advance(50)
  Brio.callNative('download', { type: 'cancel' })
  await clock.advance(2000)
  // The start and three steps came before the cancel; neither a further step nor the end (3)
  // follows.
  expect(actions()).toEqual([1, 2, 2, 2])
})

test('the simulated shell agrees to every page, takes no files, and is silent about what it does not know', () => {
  const open = heard('requestOpenViewResult')
  const upload = heard('uploadResult')
  const pay = heard('payResult')
  Brio.callNative('requestOpenView', { module: 'a', subModule: 'b' })
  Brio.callNative('upload', {})
  Brio.callNative('pay', {})
  expect(upload).toMatchObject([{ data: { returnCode: 1 } }])
  expect(open).toEqual([
    {
      action: 'requestOpenViewResult',
      msgid: '',
      data: { returnCode: 0, type: 'H5', module: 'a', subModule: 'b' },
    },
  ])
  expect(pay).toEqual([])
})

test('pushTrans runs the work at once, whether it gets a class or an object', () => {
  class Doubling extends brio.BaseTrans {
    private result = 0
    override get completeData() {
      return this.result
    }
    override execute(param: number) {
      this.result = param * 2
    }
  }
  const results: unknown[] = []
  for (const trans of [Doubling, new Doubling()])
    Brio.pushTrans({ trans, param: { executeParam: 4 } }, (result) => results.push(result))
  // Checked without an await: `execute` has run and `completeData`, 4 * 2 = 8, was handed over
  // before `pushTrans` returned.
  expect(results).toEqual([
    { returnCode: 0, data: 8 },
    { returnCode: 0, data: 8 },
  ])
})
