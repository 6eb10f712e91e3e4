/*
 * Checks the waiting wheel on a bare page: when it appears, which answer it waits for and when it
 * goes. Promises settled by hand set the order of the answers, and clock.advance runs the frames
 * in which the wheel looks at what is still awaited. Later cases bring in the retry button and the
 * loading cover, which share the middle of the page with it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ViewUtil } from '../../core'
import { prepare } from '../../core/pageFixture'
import { clock, Node, stage } from '../../engine'
import { tapAt } from '../../engine/display/testing'
import { offerAgain } from './offerAgain'
import { underWay } from './underWay'

let page: Node

/** An answer that comes, or fails, when the test says so. */
function later() {
  // The empty functions only hold the place: a promise runs its executor at once, so both are
  // replaced before they are returned.
  let [come, fail] = [() => {}, () => {}]
  const answer = new Promise<void>((resolve, reject) => {
    come = resolve
    fail = reject
  })
  return { answer, come, fail }
}

beforeEach(async () => {
  await prepare()
  page = stage.addChild(Object.assign(new Node(), { isPage: true }).size(stage.width, stage.height))
})
afterEach(() => {
  page.destroy()
})

test('one wheel turns until the last answer is there, and keeps no tap from the page', async () => {
  const tapped = vi.fn()
  page.on('click', null, tapped)
  const [levels, lessons, more] = [later(), later(), later()]
  for (const { answer } of [levels, lessons]) underWay(page, answer).catch(() => {})
  await clock.advance(500)
  const [wheel] = page.children
  const { rotation } = wheel!
  // lessons was handed in last and is the one awaited, so the failure of levels changes nothing.
  // By now the fade, 200 ms of delay and 200 ms of change, is over, hence the alpha of 1.
  levels.fail()
  await clock.advance(20)
  expect([page.numChildren, wheel!.alpha, wheel!.rotation !== rotation]).toEqual([1, 1, true])
  tapAt(stage.width / 2, stage.height / 2)
  expect(tapped).toHaveBeenCalledOnce()
  // an answer that leads to the next question is no end
  lessons.answer.then(() => underWay(page, more.answer))
  // Two callbacks follow one another here: the wheel's own clears the awaited answer, then the one
  // above hands in more. No frame falls between them, so the same wheel turns on.
  lessons.come()
  await clock.advance(100)
  expect(page.children).toEqual([wheel])
  more.come()
  await clock.advance(100)
  expect(page.children).toEqual([])
})

test('nothing flashes for an answer that is there at once', async () => {
  const { answer, come } = later()
  underWay(page, answer)
  await clock.advance(150)
  // The fade starts only after 200 ms, so at 150 ms the wheel is there but can't be seen.
  expect(page.children[0]!.alpha).toBe(0)
  come()
  await clock.advance(50)
  expect(page.children).toEqual([])
})

test('the button that offers to ask again makes way meanwhile', async () => {
  const [ask, { answer, fail }] = [vi.fn(), later()]
  const tapMiddle = () => tapAt(stage.width / 2, stage.height / 2)
  offerAgain(page, ask)
  underWay(page, answer).catch(() => {})
  // underWay runs the wheel's turn at once, which hides the button, so this tap can't reach it
  // even before a frame has passed.
  tapMiddle()
  expect(ask).not.toHaveBeenCalled()
  // A failure ends the waiting as an answer does: the next turn shows the button again and removes
  // the wheel.
  fail()
  await clock.advance(1000)
  tapMiddle()
  expect(ask).toHaveBeenCalledOnce()
})

test('the wheel goes with the newest answer, though an earlier one is still to come', async () => {
  const [left, chosen] = [later(), later()]
  underWay(page, left.answer)
  underWay(page, chosen.answer)
  // left never settles, but it was replaced as the awaited answer, so it can't hold the wheel.
  chosen.come()
  await clock.advance(100)
  expect(page.children).toEqual([])
})

test('one sign at a time: no button beside the wheel, and no wheel below the loading cover', async () => {
  const { answer, come } = later()
  underWay(page, answer)
  // an earlier question has failed
  offerAgain(page, vi.fn())
  await clock.advance(500)
  const shows = () => page.children.map(({ visible }) => visible)
  // Children stand in the order they were added: first the wheel, then the button, hidden by the
  // wheel's next turn.
  expect(shows()).toEqual([true, false])
  ViewUtil.showLoading()
  await clock.advance(20)
  expect(shows()).toEqual([false, false])
  ViewUtil.hideLoading()
  await clock.advance(20)
  expect(shows()).toEqual([true, false])
  come()
  await clock.advance(100)
  expect(shows()).toEqual([true])
})

test('a page that closes takes the wheel with it, and gets none any more', async () => {
  const { answer, come } = later()
  underWay(page, answer)
  page.destroy()
  // For a destroyed page underWay hands the answer back without adding a wheel.
  underWay(page, answer)
  expect(page.children).toEqual([])
  come()
  await clock.advance(100)
})
