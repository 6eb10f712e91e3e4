/*
 * Checks how listeners are replaced, removed and given their arguments, on plain dispatchers and
 * on a bus that a node leaves. Delivery is synchronous, so results are read right after `event`.
 */
import { expect, test, vi } from 'vitest'
import { Node } from '../display/node'
import { EventBus, EventDispatcher } from './events'

test('arguments given at registration come before a spread payload', () => {
  const bus = new EventDispatcher()
  const heard: unknown[] = []
  bus.on('a', null, (...all: unknown[]) => heard.push(all), [1])
  bus.event('a', [2, 3])
  bus.event('a', 'x')
  bus.event('a')
  expect(heard).toEqual([[1, 2, 3], [1, 'x'], [1]])
})

test('the same caller and method replace the first, and removal during delivery skips no other listener', () => {
  const bus = new EventDispatcher()
  const heard: string[] = []
  const me = {
    first() {
      heard.push('first')
      // Delivery goes over a copy of the list, so taking out `first` shifts nobody; the `removed`
      // mark keeps `third` silent although the copy still holds it.
      bus.off('a', me, me.first).off('a', me, me.third)
    },
    second: () => heard.push('second'),
    third: () => heard.push('third'),
  }
  for (const method of [me.first, me.first, me.second, me.third]) bus.on('a', me, method)
  bus.event('a')
  bus.event('a')
  expect(heard).toEqual(['first', 'second', 'second'])
})

test('a one-shot listener may register itself again inside its own call', () => {
  const bus = new EventDispatcher()
  let calls = 0
  const again = () => {
    calls++
    bus.once('end', null, again)
  }
  bus.once('end', null, again)
  // A one-shot listener is dropped before it is called, so the call registers a new one that only
  // the next event reaches.
  bus.event('end')
  expect(calls).toBe(1)
  bus.event('end')
  expect(calls).toBe(2)
})

test('a listener that fails later is reported, and a node that ends has left the bus', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue()
  const bus = new EventBus()
  const node = new Node()
  const heard = vi.fn(() => Promise.reject('late'))
  bus.on('a', node, heard)
  bus.event('a')
  // The rejection is caught in a microtask, which has to run first.
  await Promise.resolve()
  expect(error).toHaveBeenCalledExactlyOnceWith('late')
  node.destroy()
  bus.event('a')
  expect(heard).toHaveBeenCalledOnce()
})
