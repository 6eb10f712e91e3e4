/*
 * Tests the bridges to the phone shells against fake platform classes. Each message the app sends
 * lands in `sent`, and `answer` plays the phone by replying to the latest one through
 * `nativeCallJS`. With `hurried` set the reply comes inside the app's own call, otherwise the test
 * sends it when it wants. Both variables, the platform flags and the message counter are shared,
 * so they are set anew before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { loader, platform, turn } from '../engine/common'
import { Brio, brio, type NativeMsg } from '.'

const { nativeCallJS, nativeCallJSB64, DefaultNative } = brio.native
const address = location.href

interface Sent extends NativeMsg {
  to: string
}
let sent: Sent[] = []
/** Answers while the app is still in its call, as some phones do. */
let hurried = false

/**
 * The label tells whether the message went to the class itself or to an instance of it.
 */
const object = (kind: string) => ({
  call(method: string, message: Record<string, unknown>) {
    sent.push({ to: `${kind}.${method}`, ...(message as unknown as NativeMsg) })
    if (hurried) answer({ release: 'prod' })
  },
})
const answer = (data: unknown) => {
  // Leaves the message in the list, so the same one can be answered twice.
  const { action, msgid } = sent.at(-1)!
  nativeCallJS(JSON.stringify({ action: `${action}Result`, msgid, data }))
}

beforeEach(() => {
  Object.assign(globalThis, {
    platformClasses: {
      getClass: (name: string) => object(`class ${name}`),
      newObject: (name: string) => object(`new ${name}`),
    },
  })
  loader.put('version.json', {}, 'json')
  sent = []
  hurried = true
  // Makes the handshake's id "initH5_1" in each test.
  DefaultNative.mid = 0
  Object.assign(platform, { isAndroid: false, isIOS: false })
  brio.native.nativeVersion = undefined
})

// Some tests change the query, which `getUrlParam` reads afresh from the address.
afterEach(() => history.replaceState(null, '', address))

test.each([
  { on: 'isAndroid', nativeVersion: '1', to: 'new com.qexa.js.JSCommonAPI.quiboMsgOrra', type: 'AndroidNative' },
  { on: 'isAndroid', nativeVersion: '2', to: 'class com.qexa.js.JSCommonAPI.quiboMsgOrra', type: 'AndroidNative' },
  { on: 'isIOS', to: 'new ZBOrraBridge.quiboMsgOrra:', type: 'IOSNative' },
])('$on, version $nativeVersion: $to', async ({ on, nativeVersion, to, type }) => {
  Object.assign(platform, { [on]: true })
  brio.native.nativeVersion = nativeVersion
  await Brio.init()
  expect(sent).toMatchObject([{ to, action: 'initH5', msgid: 'initH5_1' }])
  expect(sent[0]?.data).toMatchObject({ common_version: '0.1.0', nativeMode: nativeVersion === '2' ? 2 : 1 })
  expect(Brio.nativeInstance?.type).toBe(type)
  expect(Brio.nativeInfo.release).toBe('prod')
})

test.each([
  ['?onRunner=1', 'DefaultNative'],
  ['?onRunner=', 'AndroidNative'],
])('%s gives %s', async (query, type) => {
  platform.isAndroid = true
  history.replaceState(null, '', query)
  await Brio.init()
  expect(Brio.nativeInstance?.type).toBe(type)
})

test('in the browser of a tablet there is no shell', async () => {
  platform.isAndroid = true
  // Without platform classes the Android flag alone doesn't lead to the phone's bridge.
  Object.assign(globalThis, { platformClasses: undefined })
  await Brio.init()
  expect(Brio.nativeInstance?.type).toBe('DefaultNative')
})

test('the app begins once its phone has answered', async () => {
  platform.isAndroid = true
  hurried = false
  let hasBegun = false
  const begins = Brio.init().then(() => {
    hasBegun = true
  })
  // Waits until the handshake has gone out, so the check after it shows that the start is held up
  // by the missing answer.
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  await turn()
  expect(hasBegun).toBe(false)
  answer({ release: 'prod' })
  await begins
  expect(Brio.nativeInfo.release).toBe('prod')
})

test('while the app starts only answers are heard; the rest follows in its order, each message in a turn of its own', async () => {
  platform.isAndroid = true
  // The listener of "first" throws on purpose. `hearEarly` reports that with `console.error` and
  // goes on to "second".
  vi.spyOn(console, 'error').mockReturnValueOnce()
  const heard: string[] = []
  const listener = async ({ action }: NativeMsg) => {
    heard.push(action)
    // Puts the second entry off to a microtask. If the waiting messages were delivered in one
    // turn, "second" would stand before "after first".
    await null
    heard.push(`after ${action}`)
  }
  Brio.eventBus.on('native_msg', null, listener)
  Brio.onceNativeMsg('first', () => {
    throw new Error('expected here')
  })
  const tell = (action: string) => nativeCallJS({ action, msgid: '' })
  const start = async () => {
    tell('first')
    await Brio.init()
    tell('second')
    // Nobody asked for it, but its name ends in "Result", so it is delivered at once while
    // "second" waits.
    tell('mediaResult')
    heard.push('started')
  }
  await Brio.hearAfter(start)
  Brio.eventBus.off('native_msg', null, listener)
  expect(heard.filter((what) => !what.startsWith('after')).slice(0, 3)).toEqual([
    'initH5Result',
    'mediaResult',
    'started',
  ])
  expect(heard.slice(-4)).toEqual(['first', 'after first', 'second', 'after second'])
})

/**
 * Lets the handshake be answered at once, then leaves later answers to the test. The handshake has
 * used up id 1, so the next message with a callback gets 2.
 */
const onAndroid = async () => {
  platform.isAndroid = true
  await Brio.init()
  hurried = false
  sent = []
}

test('only the first message with an id is the reply', async () => {
  await onAndroid()
  const replies: unknown[] = []
  const messages: NativeMsg[] = []
  Brio.onNativeMsg('downloadResult', (message: NativeMsg) => messages.push(message))
  Brio.callNative('download', undefined, (data: unknown) => replies.push(data))
  // Without a callback the message has an empty id.
  Brio.callNative('download')
  expect(sent.map(({ msgid, data }) => [msgid, data])).toEqual([
    ['download_2', {}],
    ['', {}],
  ])
  // Takes away the message without an id, so that both answers go to "download_2".
  sent.pop()
  answer([1])
  // The callback went with the first answer, but listeners on the event still hear the second.
  answer([2])
  expect(replies).toEqual([[1]])
  expect(messages.map(({ data }) => data)).toEqual([[1], [2]])
})

// In turn: JSON that is no record, broken JSON, a list, a record without an action, an empty
// action, and nothing at all.
test.each([['null'], ['{'], ['[]'], ['{"msgid":"1"}'], [{ action: '' }], [undefined]])('%j is refused', (message) => {
  const warn = vi.spyOn(console, 'warn').mockImplementationOnce(() => {})
  const listener = vi.fn()
  Brio.eventBus.on('native_msg', null, listener)
  nativeCallJS(message)
  expect(warn).toHaveBeenCalledWith('Native msg type error. The msg structure must be {action, msgid, data}.')
  expect(listener).not.toHaveBeenCalled()
  Brio.eventBus.off('native_msg', null, listener)
})

test('a base64 message is read as UTF-8', async () => {
  await onAndroid()
  const listener = vi.fn()
  Brio.onNativeMsg('hi', listener)
  const bytes = new TextEncoder().encode('{"action":"hi","data":"你好"}')
  // `btoa` takes one character for each byte, so the text is turned into UTF-8 bytes first.
  nativeCallJSB64(btoa(String.fromCharCode(...bytes)))
  expect(listener).toHaveBeenCalledWith({ action: 'hi', msgid: '', data: '你好' })
})

test('on a phone lasting data is kept by the phone', async () => {
  await onAndroid()
  const saved = Brio.setLocalData('k', [1])
  // The message has gone out before the promise is awaited, as `setLocalData` runs up to the phone
  // call at once.
  expect(sent).toMatchObject([{ action: 'setLocalData', data: { type: 'disk', key: 'k', value: [1] } }])
  answer({ returnCode: 0, key: 'k' })
  expect(await saved).toEqual({ returnCode: 0, key: 'k' })
})

test('no login or code shows in the log', async () => {
  await onAndroid()
  const log = vi.spyOn(console, 'debug').mockImplementation(() => {})
  const secret = 'S3CRET'
  Brio.callNative('a', { deep: [{ loginToken: secret }], text: JSON.stringify({ token: secret }) }, () => {})
  answer({ smsCode: secret })
  // The closing brace is missing, so the text can't be parsed and is refused with a warning that
  // doesn't quote it.
  nativeCallJS(`{"action":"a","data":{"password":"${secret}"}`)
  const shown = JSON.stringify(log.mock.calls)
  log.mockRestore()
  // Masking works on a copy: the phone still gets the real value.
  expect(sent[0]?.data).toMatchObject({ deep: [{ loginToken: secret }] })
  // Shows that the message was logged at all, without which the next check would prove nothing.
  expect(shown).toContain('loginToken')
  expect(shown).not.toContain(secret)
})
