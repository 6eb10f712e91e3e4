/*
 * Checks the window bus with three iframes in the test page, then Brio on top of it with one
 * iframe playing the shell. The page's own window holds the bus, and each frame finds it by
 * climbing to its parent. Frames are made anew for each test, while the holder, its list of
 * windows and its routes live on from one test to the next. The bus delivers synchronously, so
 * results can be checked right after a send.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Handler, loader } from '../engine/common'
import { Brio, brio, type NativeMsg } from '.'
import { type BusWindow, joinBus, type MP } from './windowBus'

let frames: HTMLIFrameElement[]
let parts: { window: BusWindow; mp: MP }[]
const bus = joinBus(window)
/**
 * The bus edits this array in place, so the reference stays current in all tests.
 */
const { allWin } = (bus.BUSWINDOW as BusWindow).MPBUS!

beforeEach(() => {
  // An iframe has a contentWindow only while it is in the document, so it is appended before that
  // is read. The first join then sweeps out the frames that the previous test removed.
  frames = [0, 1, 2].map(() => document.body.appendChild(document.createElement('iframe')))
  parts = frames.map((frame) => ({ window: frame.contentWindow!, mp: joinBus(frame.contentWindow!) }))
})

afterEach(() => {
  for (const frame of frames) frame.remove()
})

test('every window hears an event, the sender too, and a closed one is dropped', () => {
  const heard: unknown[] = []
  parts.forEach(({ mp }, i) => {
    mp.on('a', () => heard.push('replaced'))
    mp.on('a', (data, type) => heard.push([i, data, type]))
  })
  // Registering again adds no second entry; otherwise frame 1 would hear the event twice.
  parts[1]!.mp.register(parts[1]!.window)
  expect(allWin).toEqual([window, ...parts.map((part) => part.window)])
  frames[0]!.remove()
  parts[1]!.mp.send('a', 'data', 'type')
  expect(heard).toEqual([
    [1, 'data', 'type'],
    [2, 'data', 'type'],
  ])
  expect(allWin).toEqual([window, parts[1]!.window, parts[2]!.window])
})

test('a window without a parent joins the bus of the window that registers it', () => {
  const { mp, window: outside } = parts[0]!
  mp.unregister(outside)
  // With itself as parent, the climb from this window finds no holder, so `register` falls back to
  // the window of the MP it is called on.
  Object.assign(outside, { parent: outside })
  bus.register(outside)
  expect(bus.BUSWINDOW!.MPBUS!.allWin).toEqual([window, parts[1]!.window, parts[2]!.window, outside])
})

test('a window whose listener throws is dropped, and no other', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  const listener = vi.fn()
  parts[0]!.mp.on('b', () => {
    throw new Error('expected here')
  })
  parts[1]!.mp.on('b', listener)
  // Frame 0 stands before frame 1 in the list, so its error comes first and must not stop the
  // round.
  parts[2]!.mp.send('b')
  expect(listener).toHaveBeenCalledOnce()
  expect(error).toHaveBeenCalledWith('--------MP ERROR: ', expect.any(Error))
  expect(allWin).not.toContain(parts[0]!.window)
  error.mockRestore()
})

test.each([
  [{ type: 't2', data: 5 }, [5, 't2']],
  [{ x: 1 }, [{ x: 1 }, 't1']],
  ['text', ['text', 't1']],
  [null, undefined],
])('a route that gives %j', (result, expected) => {
  const listener = vi.fn()
  parts[0]!.mp.on('target', listener)
  bus.route('source', 'elsewhere', () => 0)
  // Routes are kept by source event, so this one replaces the route to 'elsewhere'.
  bus.route('source', 'target', () => result)
  bus.send('source', 1, 't1')
  expect(listener.mock.calls).toEqual(expected ? [expected] : [])
})

test('the app in a PC shell: readiness, handshake, relayed requests, own disk', async () => {
  const calls: NativeMsg<Record<string, unknown>>[] = []
  const replies: Record<string, unknown> = {
    initH5: { release: 'gray', platform: 'win' },
    requestData: { param: { code: 200, data: [1] } },
    getLocalData: { returnCode: 0, value: 'from the shell' },
  }
  const shell = parts[0]!.mp
  shell.on('quiboMsgOrra', (message) => {
    const { action, msgid } = message as NativeMsg
    calls.push(message as NativeMsg<Record<string, unknown>>)
    // The reply goes out from inside the listener, before the send of the request has returned. An
    // action without an entry in `replies` gets undefined as data.
    shell.send('quiboMsgNative', { action: `${action}Result`, msgid, data: replies[action] })
  })
  loader.put('version.json', {}, 'json')
  await Brio.init()
  expect(calls.map(({ msgid }) => msgid)).toEqual(['H5_status_1', 'initH5_2'])
  expect(calls[0]?.data).toEqual({ status: 'init' })
  expect(calls[1]?.data).not.toHaveProperty('nativeMode')
  expect(Brio.nativeInfo).toMatchObject({ release: 'gray', platform: 'win' })

  const envelopes: unknown[] = []
  const handler = () => new Handler(null, (envelope: unknown) => envelopes.push(envelope))
  Brio.requestHeaders = { Authorization: 'one' }
  Brio.requestDataByPath('a/b', { x: 1 }, handler())
  // Headers given here replace the default set whole, Content-Type included.
  Brio.requestDataByPath('/a', {}, handler(), { own: '1' }, 'http://there')
  expect(calls.slice(2).map(({ data }) => data)).toEqual([
    {
      domain: location.origin,
      path: '/a/b',
      param: { x: 1 },
      headers: { 'Content-Type': 'application/json', Authorization: 'one' },
    },
    { domain: 'http://there', path: '/a', param: {}, headers: { own: '1' } },
  ])
  expect(envelopes).toEqual(
    [replies.requestData, replies.requestData].map((reply) => (reply as { param: unknown }).param),
  )

  await Brio.setLocalData('k', 1)
  expect(await Brio.getLocalData('k')).toMatchObject({ value: 1 })
  expect(await Brio.getLocalData('k', 'app')).toMatchObject({ value: 'from the shell' })

  const error = vi.spyOn(console, 'error').mockImplementationOnce(() => {})
  const { DefaultNative } = brio.native
  Brio.onceNativeMsg('notice', () => {
    throw new Error('expected here')
  })
  shell.send(DefaultNative.ACT_ON_DATA, { action: 'notice', msgid: '' })
  expect(error).toHaveBeenCalledOnce()
  // The bus drops a window whose listener throws, so a window still listed shows that the error
  // was caught before it got there.
  expect(allWin).toContain(window)
})
