/*
 * Plays finger gestures on a `DragViewBox` and compares where its pieces stand with what it
 * reports. Before each test the stage is emptied and a new box gets three places above and three
 * pieces below, so a test may move, hide or regroup them. `drag` is a whole gesture, while `draw`
 * leaves the finger down until a later `up`. Results come back through `standing` and the mock
 * `told`. The numbers near a rim follow from the sizes: a piece reaches 80 points to the left and
 * right of its middle, a place 50.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { box, build, clock, type Node, pointer, stage } from '../../engine'
import { drag, draw, finger, startStage, tap, tapAt } from '../../engine/display/testing'
import type { DragObj } from './DragObj'
import { type DragViewBox, EVENT_FAILD, EVENT_SUCCESS } from './DragViewBox'
import type { DropObj } from './DropObj'
import './DragObj'
import './DropObj'

const homes = [
  [200, 500],
  [400, 500],
  [600, 500],
] as const
const places = [
  [200, 200],
  [400, 200],
  [600, 200],
] as const
const aside = [900, 400] as const

let dv: DragViewBox
let drags: DragObj[]
let drops: DropObj[]
const told = vi.fn()

beforeAll(startStage)
beforeEach(() => {
  stage.destroyChildren()
  told.mockReset()
  // Places have the number -1 as their group and pieces the text '-1'; they match because the box
  // compares groups as text.
  dv = build(
    box({ runtime: 'DragViewBox' }, [
      box(
        { name: 'dropbox', mouseThrough: true },
        places.map(([x, y]) => box({ runtime: 'DropObj', x, y, width: 100, height: 100, group: -1 })),
      ),
      box(
        { name: 'dragbox', mouseThrough: true },
        homes.map(([x, y]) => box({ runtime: 'DragObj', x, y, width: 160, height: 80, group: '-1' })),
      ),
    ]),
  ) as DragViewBox
  stage.addChild(dv)
  drags = dv.BoxDrag.children as DragObj[]
  drops = dv.BoxDrop.children as DropObj[]
  // Nodes are recorded by name, so a null piece or place shows up as undefined.
  for (const type of [EVENT_SUCCESS, EVENT_FAILD] as const)
    dv.on(type, null, (...nodes: (DragObj | null)[]) => told(type, ...nodes.map((node) => node?.name)))
})

const standing = () => drags.map(({ x, y }) => [x, y])
const last = () => told.mock.calls.at(-1)

test('pieces are placed, swapped and sent home', async () => {
  await drag(homes[0], places[1])
  expect([standing()[0], last()]).toEqual([places[1], [EVENT_SUCCESS, 'drag0', undefined, 'drop1']])
  // This piece comes from no place, so the one it pushes out goes home.
  await drag(homes[1], places[1])
  expect([standing(), last()]).toEqual([
    [homes[0], places[1], homes[2]],
    [EVENT_SUCCESS, 'drag1', 'drag0', 'drop1'],
  ])
  await drag(homes[2], places[2])
  // This piece comes from the third place, so drag1 moves there instead of going home.
  await drag(places[2], places[1])
  expect([standing(), last()]).toEqual([
    [homes[0], places[2], places[1]],
    [EVENT_SUCCESS, 'drag2', 'drag1', 'drop1'],
  ])
  await drag(places[1], aside)
  expect([standing()[2], last()]).toEqual([homes[2], [EVENT_FAILD, 'drag2', undefined, undefined]])
})

test('a piece that is only tapped stays in its place', async () => {
  await drag(homes[0], places[1])
  // The tap ends on the place where the piece started, so the box finds the piece itself there and
  // names it as its own predecessor.
  tap(drags[0]!)
  expect([standing()[0], last()]).toEqual([places[1], [EVENT_SUCCESS, 'drag0', 'drag0', 'drop1']])
})

test('a piece pressed at its rim, over the neighbour, still comes from its own place', async () => {
  drops[1]!.x = 300
  await drag(homes[0], places[0])
  await drag(homes[1], [320, 200])
  // 230 lies in the first place (150 to 250), but the finger takes drag1, which stands on the
  // second. The swap has to send drag0 to 300, so the start must come from the piece and not from
  // the finger.
  await drag([230, 200], [170, 200])
  expect(standing()).toEqual([[300, 200], places[0], homes[2]])
})

test('a place of another group refuses a piece, a hidden place takes it', async () => {
  drops[0]!.group = 999
  drops[1]!.visible = false
  await drag(homes[0], places[0])
  expect([standing()[0], last()]).toEqual([homes[0], [EVENT_FAILD, 'drag0', undefined, 'drop0']])
  await drag(homes[0], places[1])
  expect(standing()[0]).toEqual(places[1])
})

// Each of these points is 20 from one side of the 1334 by 750 stage, inside the limit of 60.
test.each<{ edge: [number, number]; free: boolean }>([
  { edge: [20, 400], free: false },
  { edge: [1314, 400], free: true },
  { edge: [400, 20], free: true },
  { edge: [400, 730], free: false },
])('at the edge $edge of the screen a piece turns back; to a free place: $free', async ({ edge, free }) => {
  drops[0]!.pos(210, 230)
  dv.changDragView = free
  await draw(homes[0], edge)
  await clock.advance(200)
  expect([standing()[0], drags[0]!.zOrder]).toEqual([free ? [210, 230] : homes[0], 0])
  // The drag has already ended at the edge, so this release must add no second event.
  finger('up', ...edge)
  await clock.advance(200)
  expect(told.mock.calls).toEqual([[EVENT_FAILD, 'drag0', undefined, undefined]])
})

test('a piece lies over the others while it moves; once placed it stays, wherever the finger goes', async () => {
  await draw(homes[0], places[0])
  expect(dv.BoxDrag.children.every(({ zOrder }) => zOrder <= drags[0]!.zOrder)).toBe(true)
  finger('up', ...places[0])
  expect(drags[0]!.zOrder).toBe(0)
  await drag(places[0], places[1])
  // The finger is up and near a corner: an edge check that outlived the drop would send the piece
  // home.
  finger('move', 20, 20)
  await clock.advance(400)
  expect(standing()).toEqual([places[1], homes[1], homes[2]])
  // middle upon middle
  expect(drags[0]!.toStage(80, 40)).toEqual(drops[1]!.toStage(50, 50))
})

test.each<{ scale: number; beside: number; meant: boolean }>([
  { scale: 1, beside: 28, meant: true },
  { scale: 1, beside: 32, meant: false },
  { scale: 0.5, beside: 28, meant: true },
  { scale: 0.5, beside: 32, meant: false },
])('at scale $scale a finger $beside points beside its target hits it: $meant', async ({ scale, beside, meant }) => {
  dv.scale(scale)
  // Places and half widths shrink with the box, the distance beside them doesn't. At scale 0.5 the
  // piece at 600 ends at 340: a finger at 368 is within the reach of 30, one at 372 is not.
  const place = ([x, y]: readonly [number, number], width = 0) => [(x + width / 2) * scale, y * scale] as const
  const right = (at: readonly [number, number], width: number) => [place(at, width)[0] + beside, place(at)[1]] as const
  await drag(right(homes[2], 160), place(places[0]))
  expect(standing()[2]).toEqual(meant ? places[0] : homes[2])
  await drag(place(homes[0]), right(places[2], 100))
  expect(standing()[0]).toEqual(meant ? places[2] : homes[0])
})

test('a finger takes the nearer piece to the nearer free place; a placed piece has to be hit', async () => {
  // drag0 ends at 280 and drag1 now begins at 290, so 282 misses both. Their middles are 82 and 88
  // away, and drag0 wins.
  drags[1]!.x = 370
  drops[1]!.x = 310
  await drag([282, 500], [252, 200])
  expect(standing()[0]).toEqual(places[0])
  // drag0 is placed and waits no longer, so the same press takes drag1. The first place is taken,
  // so the same release now means the second.
  await drag([282, 500], [252, 200])
  expect(standing()[1]).toEqual([310, 200])
  await drag([110, 200], aside)
  // 140 misses the taken place by 10, which sends the piece home; 160 further down hits it and
  // pushes drag0 out.
  await drag(homes[2], [140, 200])
  expect(standing()).toEqual([places[0], [310, 200], homes[2]])
  await drag(homes[2], [160, 200])
  expect(standing()).toEqual([homes[0], [310, 200], places[0]])
})

test('a finger takes no hidden piece, but the visible one beside it', async () => {
  drags[0]!.visible = false
  drags[1]!.x = 370
  await drag([282, 500], places[0])
  expect(standing()).toEqual([homes[0], places[0], homes[2]])
})

test('a piece that a finger holds when all are sent home is let go without an event', async () => {
  dv.changDragView = true
  await drag(homes[0], places[1])
  await draw(places[1], places[0])
  told.mockReset()
  dv.resetAllDrag()
  expect(told).not.toHaveBeenCalled()
  // The reset ended the drag, so a release over this empty place must not fill it.
  finger('move', ...places[2])
  finger('up', ...places[2])
  expect(standing()).toEqual(homes)
})

test('where pieces change places, a finger takes the nearest piece to the nearest place', async () => {
  dv.changDragView = true
  for (const [i, piece] of drags.entries()) Object.assign(piece, { x: places[i]![0], y: places[i]![1] })
  // 110 is 10 beside drag0 and 540 is 10 beside the third place. Both are taken, and near misses
  // count for them only because pieces change places here.
  await drag([110, 200], [540, 200])
  expect(standing()).toEqual([places[2], places[1], places[0]])
})

test.each([false, true])('a tap on the rim of a piece leaves it in its place, changing places: %s', async (changes) => {
  dv.changDragView = changes
  await drag(homes[0], places[1])
  drops[2]!.x = 490
  // The piece spans 320 to 480, its place 350 to 450. 330 is beside the place and 470 is inside
  // the moved third one (440 to 540), yet a finger that hasn't moved leaves the piece where it
  // started.
  for (const x of [330, 470]) tapAt(x, 200)
  expect(standing()).toEqual([places[1], homes[1], homes[2]])
})

test('a place of another group refuses a piece dropped on it; one dropped beside it goes to the next place', async () => {
  drops[0]!.group = 999
  drops[1]!.x = 320
  // 240 is inside the first place, and a hit is final even if the groups differ. 255 misses it by
  // 5, and near misses skip other groups, so the second place, which begins at 270, gets the
  // piece.
  await drag(homes[0], [240, 200])
  expect(last()).toEqual([EVENT_FAILD, 'drag0', undefined, 'drop0'])
  await drag(homes[0], [255, 200])
  expect(last()).toEqual([EVENT_SUCCESS, 'drag0', undefined, 'drop1'])
})

test('a tap moves no piece to the place beside it, and a finger that rests beside a piece takes none', async () => {
  drops[0]!.pos(200, 400)
  await draw([200, 465], [200, 482])
  finger('up', 200, 482)
  // 550 is 10 below the piece, and a way of 17 is under the 20 that count as a move. The release
  // must also end the waiting, or the next drag from `aside` would pick the piece up.
  await draw([200, 550], [200, 567])
  finger('up', 200, 567)
  await drag(aside, places[1])
  expect(standing()).toEqual(homes)
  await draw([200, 550], [200, 567])
  await clock.advance(1100)
  expect(pointer.holds).toBe(null)
  finger('down', ...homes[1], false)
  expect(pointer.holds).toBe(drags[1])
  finger('up', ...homes[1], false)
  // 21 points are enough, and the piece jumps to the finger.
  await draw([200, 550], [200, 571])
  expect([pointer.holds, standing()[0]]).toEqual([drags[0], [200, 571]])
  // a second finger takes no other piece
  finger('down', 400, 550, false)
  finger('move', 400, 600, false)
  expect([pointer.holds, standing()[1]]).toEqual([drags[0], homes[1]])
  finger('up', 200, 571)
  finger('up', 400, 600, false)
})

const cover = (more: Partial<Node>, x = 0) =>
  stage.addChild(build(box({ x, width: 1334 - x, height: 750, ...more }))) as Node

// `before` runs ahead of the press, `during` after a move of 10, still too short to take a piece.
// What covers or disables the box at the press keeps it from noting a piece; a page or verdict
// that comes later is caught because the piece is tested again before it is taken.
test.each<[string, before: () => void, during: () => void]>([
  ['a button', () => cover({}, 282).on('click', null, () => {}), () => {}],
  ['a page', () => cover({ isPage: true }), () => {}],
  ['a page that comes meanwhile', () => {}, () => cover({ isPage: true })],
  ['a verdict', () => Object.assign(dv, { mouseEnabled: false }), () => Object.assign(dv, { mouseEnabled: true })],
  ['a verdict that comes meanwhile', () => {}, () => Object.assign(dv, { mouseEnabled: false })],
  ['the end of the game', () => {}, () => dv.destroy()],
])('a finger beside a piece takes nothing through %s', async (_, before, during) => {
  before()
  await draw([284, 500], [294, 500])
  during()
  for (const x of [314, 334]) finger('move', x, 500)
  expect(dv.slcDragObj?.name).toBeUndefined()
  finger('up', 334, 500)
})

test('the answer is right when every place has its piece', async () => {
  // The pieces belong in reverse order, drag2 in the first place and drag0 in the third. Two right
  // ones are not yet an answer.
  for (const [i, drop] of drops.entries()) drop.rightDragObjName = `drag${2 - i}`
  for (const i of [0, 1, 2]) {
    expect(dv.getAnwser()).toBe(false)
    await drag(homes[i]!, places[2 - i]!)
  }
  expect(dv.getAnwser()).toBe(true)
  dv.resetAllDrag()
  expect([standing(), dv.getAnwser()]).toEqual([homes, false])
})
