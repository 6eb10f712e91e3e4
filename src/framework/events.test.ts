/*
 * Checks the rules that disposable containers, errors and event emitters keep, mostly by
 * collecting calls in an array and comparing their exact order. The log is part of what is
 * checked: tests that need it swap the logger in `slots` for one that writes to an array. That
 * logger stays in place for later tests, so each test that reads the log installs its own. The
 * last test loads the containers' module a second time, with the leak check on.
 */
import { expect, test, vi } from 'vitest'
import { norvane } from '../bridge'
import { clock } from '../engine/common'
import { mantle } from '.'
import { slots } from './slots'

const { CDisposableHolder, CDisposableSet, CEventEmitter, CSDKError } = mantle

const logger = () => {
  const lines: unknown[] = []
  // Keeps only the first argument of each call; values passed after it don't show up in `lines`.
  const write = (line: unknown) => lines.push(line)
  slots.logger = { debug: write, info: write, warn: write, error: write, sdk: write }
  return lines
}

test('a set ends its members once, in their order, and takes none after its end', () => {
  const lines = logger()
  const set = new CDisposableSet()
  const ended: unknown[] = []
  const item = (name: string) => ({ dispose: (param?: unknown) => ended.push([name, param]) })
  const a = set.add(item('a'))
  set.add(item('b'))
  // Adding a member again neither doubles it nor moves it: `a` still ends once, before `b`.
  set.add(a)
  expect(set.add(undefined)).toBeUndefined()
  expect(() => set.add(set)).toThrow('不能添加自己到资源释放集内')
  set.dispose(7)
  set.dispose(8)
  expect(ended).toEqual([
    ['a', 7],
    ['b', 7],
  ])
  set.add(item('late'))
  // The late item ends inside `add`, so it gets no parameter, neither 7 nor 8.
  expect(ended.at(-1)).toEqual(['late', undefined])
  // Creating an error logs its message. So the first line comes from adding the set to itself, the
  // second from the error made for the late item, and the third is that error's stack, which names
  // this file.
  expect(lines).toEqual([
    '不能添加自己到资源释放集内',
    expect.stringContaining('释放'),
    expect.stringContaining('events.test'),
  ])
})

test('a holder owns one thing at a time', () => {
  logger()
  const holder = new CDisposableHolder()
  const ended: string[] = []
  const item = (name: string) => ({ dispose: () => ended.push(name) })
  const a = item('a')
  holder.value = a
  holder.value = a
  holder.value = item('b')
  // Assigning `a` twice ended nothing; only `b` taking its place did.
  expect(ended).toEqual(['a'])
  expect(() => {
    holder.value = holder
  }).toThrow('不能添加自己进资源释放实例里')
  holder.dispose()
  holder.value = item('late')
  expect([ended, holder.value]).toEqual([['a', 'b', 'late'], undefined])
})

test('an error tells itself and its data, without logins and names', () => {
  const lines = logger()
  const data = { token: 'S3CRET', child: { userName: '小星星', age: 6 } }
  // The error keeps the caller's own object, while the log gets masked values at every depth shown
  // here.
  expect(new CSDKError('x', 0, data).mData).toBe(data)
  new CSDKError('y')
  expect(lines).toEqual(['x', { token: '***', child: { userName: '***', age: 6 } }, 'y'])
})

test('listeners see events in the order in which they were fired', () => {
  const emitter = new CEventEmitter<number>('e')
  // Nobody listens yet, and the event isn't kept for later: no call with 0 appears below.
  emitter.fire(0)
  const calls: string[] = []
  const me = { name: 'B' }
  const a = emitter.event((n) => {
    calls.push(`A${n}`)
    // Fired in the middle of delivering 1. It has to wait until B has seen 1 too, hence B1 before
    // A2.
    if (n === 1) emitter.fire(2)
    // A leaves while 2 is being delivered; B still gets 2, and 3 reaches B alone.
    if (n === 2) a.dispose()
  })
  emitter.event(function (this: typeof me, n) {
    calls.push(this.name + n)
  }, me)
  emitter.fire(1)
  emitter.fire(3)
  expect(calls).toEqual(['A1', 'B1', 'A2', 'B2', 'B3'])
})

test('events that a failing listener has kept from others are delivered first next time', () => {
  const emitter = new CEventEmitter<number>('e')
  const calls: number[] = []
  emitter.event((n) => {
    if (n === 1) throw new Error('expected here')
  })
  emitter.event((n) => calls.push(n))
  expect(() => emitter.fire(1)).toThrow('expected here')
  emitter.fire(2)
  // The second listener missed 1 when the first one threw. The next `fire` hands it over before 2.
  expect(calls).toEqual([1, 2])
})

test('an emitter tells when the first listener comes and the last one goes', () => {
  const told: string[] = []
  const emitter = new CEventEmitter('e', {
    onFirstListenerAddBefore: () => told.push('before'),
    onFirstListenerAddAfter: () => told.push('after'),
    onListenerAddAfter: () => told.push('add'),
    onLastListenerRemoveAfter: () => told.push('last'),
  })
  const handles: { dispose(): void }[] = []
  const set = new CDisposableSet()
  emitter.event(() => {}, null, handles)
  emitter.event(() => emitter.dispose(), null, set)
  handles[0]!.dispose()
  // A second `dispose` of the same handle must not count as another removal, or `last` would be
  // told while one listener remains.
  handles[0]!.dispose()
  expect(told).toEqual(['before', 'after', 'add', 'add'])
  set.clear()
  emitter.event(() => emitter.dispose())
  const never = vi.fn()
  emitter.event(never)
  // Forgets what was told up to here, so that only the end during `fire` counts.
  told.length = 0
  emitter.fire(1)
  set.dispose()
  // The first listener disposes the emitter in the midst of delivery: `last` is told once and the
  // second listener is not called.
  expect([told, never.mock.calls]).toEqual([['last'], []])
})

test('the leak check tells where containers were made that are still there after five seconds', async () => {
  const lines = logger()
  clock.hold()
  norvane.IS_CHECK_DISPOSE = true
  // it is read once, when the file loads
  const fresh = './disposables.ts?leaks'
  const { CDisposableSet: Watched } = (await import(/* @vite-ignore */ fresh)) as typeof import('./disposables')
  // The fresh copy has already stored the flag, so resetting it affects neither that copy nor
  // other tests.
  norvane.IS_CHECK_DISPOSE = false
  new Watched().dispose()
  new Watched()
  // Making a watched container logs an error's message right away. Those lines go, leaving just
  // what the timers write.
  lines.length = 0
  await clock.advance(5100)
  // 5100 ms is past the 5000 ms limit. The disposed container stays silent, and the other one
  // yields the single stack.
  expect(lines).toEqual([expect.stringContaining('events.test')])
})
