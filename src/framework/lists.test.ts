/*
 * Checks the list classes that mantle exposes. The plain list takes a thousand pseudo-random steps
 * side by side with an array, and both must agree after each one. The priority lists are checked
 * with a few named items, for their order and for how a tag is taken and given free.
 */
import { expect, test } from 'vitest'
import { mantle } from '.'

const { CList, CPriorityList, CUniquePriorityList, END_ITEM } = mantle

interface Walk<T> {
  next(): boolean
  value(): T | undefined
}
const all = <T>(it: Walk<T>): T[] => {
  // A new iterator stands before its first item, so next comes before value.
  const values: T[] = []
  while (it.next()) values.push(it.value()!)
  return values
}

test('a list holds what an array holds after the same thousand steps', () => {
  const list = new CList<number>()
  const array: number[] = []
  let seed = 1
  const random = (below: number) => {
    // A fixed seed gives the same series in each run, so a failure can be repeated. The product
    // stays below 2 to the power of 53 and is therefore exact.
    seed = (seed * 48271) % 2147483647
    return seed % below
  }
  for (let step = 0; step < 1000; step++) {
    // An empty array gives place 0, and `held` is then undefined.
    const place = random(array.length || 1)
    const it = list.iterator()
    const back = list.reverse_iterator()
    for (let i = 0; i <= place; i++) it.next()
    // Brings both iterators to the same item. With five items and place 2, the forward one takes
    // three steps and the backward one takes three, too.
    for (let i = array.length; i > place; i--) back.next()
    const held = array[place]
    const act = random(9)
    // unshift and push return the new length, which is at least 1, so the expression passes `step`
    // on.
    if (act === 0) list.push_front(array.unshift(step) && step)
    else if (act === 1) list.push_back(array.push(step) && step)
    else if (act === 2) expect(list.pop_front()).toBe(array.shift())
    else if (act === 3) expect(list.pop_back()).toBe(array.pop())
    else if (act === 4) {
      expect(list.insert_by_iterator(it, step).value()).toBe(step)
      // Forward insertion puts the value behind the item; in an empty list it becomes the first.
      array.splice(held === undefined ? 0 : place + 1, 0, step)
    } else if (act === 5) {
      expect(list.insert_by_reverse_iterator(back, step).value()).toBe(step)
      // Behind the item in reverse direction means before it in the array.
      array.splice(place, 0, step)
    } else if (act === 6) {
      const next = list.remove_by_iterator(it)
      array.splice(place, 1)
      // Removal gives the following item, while the old iterator leads nowhere any more.
      expect([next.value(), it.next()]).toEqual([array[place], false])
    } else if (act === 7) {
      const next = list.remove_by_reverse_iterator(back)
      array.splice(place, 1)
      expect([next.value(), back.next()]).toEqual([array[place - 1], false])
    } else if (held !== undefined) {
      // Removing by value is clear here, since each step number enters the list at most once.
      list.insert(held, step)
      array.splice(place + 1, 0, step)
      list.remove(held)
      array.splice(place, 1)
      expect([list.has(held), list.has(step)]).toEqual([false, true])
    }
    expect(all(list.iterator())).toEqual(array)
    expect(all(list.reverse_iterator())).toEqual(array.toReversed())
    expect([list.size(), list.empty(), list.front(), list.back()]).toEqual([
      array.length,
      !array.length,
      array[0],
      array.at(-1),
    ])
  }
  list.clear()
  expect([list.size(), list.iterator().listItem()]).toEqual([0, END_ITEM])
})

interface Item {
  name: string
  rank: number
}
/**
 * The digit in the name is the rank: 'a5' has rank 5.
 */
const items = (text: string): Item[] => text.split(' ').map((name) => ({ name, rank: Number(name[1]) }))

// The comparer says whether a held item stays ahead of the new one. With >=, c5 goes behind its
// equal a5; with >, it goes before it. Without a comparer the list takes nothing in.
test.each([
  ['first in, first out', (held: Item, value: Item) => held.rank >= value.rank, 'a5 c5 d4 b3'],
  ['last in, first out', (held: Item, value: Item) => held.rank > value.rank, 'c5 a5 d4 b3'],
  ['no order', undefined, ''],
])('priorities, %s', (_, comparer, expected) => {
  const list = new CPriorityList<Item>(comparer)
  for (const item of items('a5 b3 c5 d4')) list.push(item)
  const order = all(list.iterator()).map(({ name }) => name)
  expect(order.join(' ')).toBe(expected)
})

test('a unique list holds the first of each tag until that goes', () => {
  const list = new CUniquePriorityList<Item, number>(
    () => true,
    ({ rank }) => rank,
  )
  const [a, b, c] = items('a5 b5 c3') as [Item, Item, Item]
  for (const item of [a, b, c]) list.push(item)
  // b has the tag 5 of a and is not taken in, yet `has` answers true for it.
  expect([all(list.iterator()), list.has(b), list.findUnique(5)]).toEqual([[a, c], true, a])
  expect(list.pop_front()).toBe(a)
  // Taking a out has freed the tag 5, so b can enter now.
  list.push(b)
  list.removeByUnique(3)
  expect([all(list.iterator()), list.hasUnique(3)]).toEqual([[b], false])
  const it = list.iterator()
  expect(list.remove_by_iterator(it).listItem()).toBe(END_ITEM)
  expect(list.remove_by_iterator(it).listItem()).toBe(END_ITEM)
  list.push(a)
  expect(list.size()).toBe(1)
})
