/*
 * Runs the covers `Loading` and `Cross` on a real stage with a clock that the tests move by hand.
 * Before each test the stage is emptied and gets one button of 400 by 400, so a tap at (100, 100)
 * lands on it unless a cover is in the way. The shared mock `tapped` counts what gets through, and
 * is cleared each time.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { PAGE_CONFIG, ViewUtil } from '../../core'
import { prepare, show } from '../../core/pageFixture'
import { Button, clock, stage } from '../../engine'
import { startStage, tapAt } from '../../engine/display/testing'
import { Cross } from './Cross'
import { Loading } from './Loading'

const tapped = vi.fn()

beforeAll(startStage)
beforeEach(() => {
  stage.destroyChildren()
  tapped.mockClear()
  const below = new Button().size(400, 400)
  below.on('click', null, tapped)
  stage.addChild(below)
})

test('the loading cover is one switch: it keeps taps away while it shows, and its wheel begins anew', async () => {
  const cover = new Loading()
  cover.isPage = true
  stage.addChild(cover.size(stage.width, stage.height))
  cover.setPageData()
  // Gives the number of taps that have got through so far, not whether this one did. The clock
  // moves 16 ms first, so that the stage has a frame to take up the change.
  const touch = async () => {
    await clock.advance(16)
    tapAt(100, 100)
    return tapped.mock.calls.length
  }
  expect(await touch()).toBe(1)
  cover.in()
  await clock.advance(100)
  cover.in()
  // 100 ms have turned the wheel by 60 degrees. Had the second `in` started it again, this would
  // be 0.
  expect(cover._img_loading.rotation).toBeCloseTo(60)
  expect(await touch()).toBe(1)
  cover.out()
  cover.out()
  expect(await touch()).toBe(2)
  cover.in()
  expect(cover._img_loading.rotation).toBe(0)
})

test.each<[string, () => Loading | Cross, (cover: Loading | Cross) => void, (cover: Loading | Cross) => void]>([
  ['loading', () => new Loading(), (cover) => (cover as Loading).in(), (cover) => (cover as Loading).out()],
  ['changing', () => new Cross(), (cover) => cover.event('enter_anima'), (cover) => cover.event('exit_anima')],
])('a tap while pages are %s does not reach them, and the next one counts', async (_, make, close, open) => {
  // The button from `beforeEach` plays the page below the cover.
  stage.children[0]!.isPage = true
  const cover = stage.addChild(Object.assign(make(), { isPage: true }).size(stage.width, stage.height))
  cover.setPageData()
  close(cover)
  await clock.advance(600)
  tapAt(100, 100)
  expect(tapped).not.toHaveBeenCalled()
  open(cover)
  await clock.advance(300)
  tapAt(100, 100)
  // Exactly one call: the tap made under the cover has not been kept and delivered late.
  expect(tapped).toHaveBeenCalledOnce()
})

test('four panels meet over the whole stage, tell it once, and leave again', async () => {
  const cross = new Cross()
  stage.addChild(cross.size(stage.width, stage.height))
  const covered = vi.fn()
  const { _img1, _img2, _img3, _img4 } = cross
  /** What the panels leave of the stage, to the left, top, right and bottom. */
  const edges = () =>
    [_img1.toStage(0, 0), _img4.toStage(_img4.width, _img4.height), _img2.toStage(0, 0), _img3.toStage(0, 0)].map(
      ({ x, y }) => [Math.round(x), Math.round(y)],
    )
  // The stage is 1334 by 750, so a panel is 667 by 375. Outside, the first one begins at (-667,
  // -375) and just touches the corner of the stage.
  const outside = edges()
  expect(outside).toEqual([
    [-667, -375],
    [2001, 1125],
    [1334, -375],
    [-667, 750],
  ])
  cross.event('enter_anima', covered)
  await clock.advance(280)
  expect(covered).not.toHaveBeenCalled()
  // The callback has to come between 280 and 320 ms, when the panels have met, and not at the
  // start of the movement.
  await clock.advance(40)
  expect(covered).toHaveBeenCalledTimes(1)
  expect(edges()).toEqual([
    [0, 0],
    [1334, 750],
    [667, 0],
    [0, 375],
  ])
  cross.event('exit_anima')
  await clock.advance(320)
  expect(edges()).toEqual(outside)
})

test('a loading cover that opens last, as after a restart, shows when something is loading already', async () => {
  await prepare()
  ViewUtil.showLoading()
  const cover = await show(Loading, PAGE_CONFIG.LOADING)
  expect(cover.y).toBe(0)
  ViewUtil.hideLoading()
  // A hidden cover stays open and is parked far below the stage, so `y` tells whether it shows.
  expect(cover.y).toBe(9999)
})
