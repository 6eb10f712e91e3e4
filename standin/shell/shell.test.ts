/*
 * Runs the app's bridge against the shell's handlers in one window. The imports without names
 * register those handlers, and the bridge is started once for all tests. From then on each test
 * calls the bridge as the app would and checks what comes back.
 */
import { beforeAll, expect, test } from 'vitest'
import { Brio } from '../../src/bridge'
import { Handler, loader } from '../../src/engine/common'
import './cross'
import './handshake'
import './lifecycle'
import './localData'
import './pages'
import './requests'

// app and shell share this window and its bus

beforeAll(async () => {
  loader.put('version.json', {}, 'json')
  await Brio.init()
})

/**
 * Settles only when the shell replies, so it suits only actions that have a reply.
 */
const ask = (action: string, data: object) => new Promise((resolve) => Brio.callNative(action, data, resolve))

test('the app finds itself on a PC', () => {
  expect(Brio.nativeInstance?.type).toBe('WebNative')
  expect(Brio.nativeInfo).toMatchObject({ platform: 'win', release: 'dev', appWidth: 1334 })
})

// An HTTP error keeps its status as the code, while a lost connection and an unreadable body both
// end as 1000.
test.each([
  ['/test/echo', { code: 200, data: { method: 'POST', body: '{"x":1}' } }],
  ['/test/status/503', { code: 503 }],
  ['/test/hangup', { code: 1000 }],
  ['/test/broken', { code: 1000 }],
])('%s is passed on', async (path, envelope) => {
  const reply = new Promise((resolve) => Brio.requestDataByPath(path, { x: 1 }, Handler.once(null, resolve)))
  expect(await reply).toMatchObject(envelope)
})

test('the shell keeps a copy of what the app stores', async () => {
  // The function cannot be stored and has to be missing from what is read back, as does the 2 that
  // is pushed after storing.
  const value = { list: [1], unwritten: () => 0 }
  await Brio.setLocalData('k', value, 'app')
  value.list.push(2)
  expect(await Brio.getLocalData('k', 'app')).toEqual({ returnCode: 0, key: 'k', value: { list: [1] } })
  await Brio.rmLocalData('k', 'app')
  expect(await Brio.getLocalData('k', 'app')).toMatchObject({ returnCode: 300, value: null })
})

test('after a shutdown the app can tell that it comes back', async () => {
  Brio.callNative('action_shutdown_h5_ui')
  // Polled, since the call before it gives nothing to wait for.
  await expect.poll(() => Brio.getLocalData('back_from_original', 'app')).toMatchObject({ value: true })
})

test('pages open in the app, behind the shell’s cover', async () => {
  expect(await ask('cross', { action: 'show' })).toEqual({ action: 'show' })
  expect(await ask('requestOpenView', { module: 'a', subModule: 'b' })).toMatchObject({ returnCode: 0, type: 'H5' })
})
