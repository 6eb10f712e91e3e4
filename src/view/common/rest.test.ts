/*
 * Checks how long buttons stay deaf after something new has come under the finger. Popups are
 * tapped too early and then late enough; after that, two plain buttons in a box show that the
 * place and rhythm of the taps count, not just the time passed.
 */
import { beforeEach, expect, test } from 'vitest'
import { PAGE_CONFIG } from '../../core'
import { prepare, show } from '../../core/pageFixture'
import { Button, clock, Node, stage } from '../../engine'
import { tap, touch } from '../../engine/display/testing'
import { AlertView } from './AlertView'
import { ParentAuth } from './ParentAuth'
import { rest } from './rest'

beforeEach(prepare)

test.each([
  ['answers no question', async () => (await show(AlertView, PAGE_CONFIG.ALERT, {}))._bt_left],
  ['types nothing into the parent gate', async () => (await show(ParentAuth, PAGE_CONFIG.PARENT_AUTH, {}))._bt_delete],
])('a tap before anybody has seen what has come %s; who knows it needs no patience', async (_, open) => {
  const button = await open()
  await clock.advance(200)
  // Still deaf at 200 ms; the next tap, at 320 ms, is heard.
  expect(() => tap(button)).toThrow('deaf')
  await clock.advance(120)
  tap(button)
})

test('what has changed is not meant by a finger that taps on there, but by one that comes from elsewhere', async () => {
  const heard: string[] = []
  const box = stage.addChild(new Node()).size(1334, 750)
  for (const [name, x] of [
    ['here', 100],
    ['there', 500],
  ] as const)
    box.addChild(new Button().pos(x, 100).size(100, 100)).on('click', null, () => heard.push(name))
  const tapOn = async (x: number, times: number) => {
    for (; times; times--) {
      await touch('touchStart', [x, 150])
      await touch('touchEnd')
      await clock.advance(200)
    }
  }
  await tapOn(150, 1)
  rest(box)
  // Six taps 200 ms apart go on for over a second, yet none is heard, since the finger never
  // pauses.
  await tapOn(150, 6)
  expect(heard).toEqual(['here'])
  await tapOn(550, 1)
  expect(heard).toEqual(['here', 'there'])
  rest(box)
  await tapOn(550, 6)
  // With the 200 ms after the last tap this makes a pause of 600 ms, which ends the series.
  await clock.advance(400)
  await tapOn(550, 1)
  expect(heard).toEqual(['here', 'there', 'there'])
})
