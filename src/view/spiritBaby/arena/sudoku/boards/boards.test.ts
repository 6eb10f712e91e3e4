/*
 * Opens every listed board by its registered name and checks that its hand-placed coordinates make
 * a playable game. The first test looks at cells, box numbers, tiles and buttons; the second
 * compares the pictures under the cells with the cells themselves. The boards register themselves
 * when the index is imported, so that import has to stay although it binds no name.
 */
import { expect, test } from 'vitest'
import { type Class, classes, type FontClip, Node } from '../../../../../engine'
import { middle } from '../../../../../engine/display/testing'
import type { DragObj } from '../../../../mini_game/DragObj'
import type { DropObj } from '../../../../mini_game/DropObj'
import type { BoardView } from '../BoardView'
import '../../../../mini_game'
import '.'

const families = [
  ['three', 3],
  ['four', 4],
  ['five', 5],
  ['six', 6],
  ['inequality', 3],
  ['inequality', 4],
  ['inequality', 5],
  ['killer', 4],
  ['killer', 6],
  ['sawtooth', 3],
  ['sawtooth', 4],
  ['sawtooth', 5],
] as const

/** Boards whose cells carry box numbers. */
const boxed = /four|six|inequality_4|killer_6/

/**
 * Twelve families with three rounds each make 36 boards, with names such as `inequality_4_2`.
 */
const boards = families.flatMap(([variant, n]) => [1, 2, 3].map((round) => ({ name: `${variant}_${n}_${round}`, n })))

const open = (name: string) => {
  const Board = classes.get(`ui.spiritBaby.arena.sudoku_game.sudo_${name}_ipadUI`) as Class<BoardView>
  const map = new Node()
  map.size(2048, 1536)
  return map.addChild(new Board()) as BoardView
}

/**
 * Takes x and y as the node's middle and `scaleX` for both directions, so it holds only for
 * centred nodes that are scaled evenly.
 */
const rectangle = ({ x, y, width, height, scaleX }: Node) => {
  const [w, h] = [(width * scaleX) / 2, (height * scaleX) / 2]
  return { left: x - w, right: x + w, top: y - h, bottom: y + h }
}
const inside = (it: Node, { x, y }: { x: number; y: number }) => {
  const { left, right, top, bottom } = rectangle(it)
  return x > left && x < right && y > top && y < bottom
}

test.each(boards)('$name can be played', ({ name, n }) => {
  const board = open(name)
  const cells = board.boxDrop.children as DropObj[]
  const tiles = board.boxDrag.children as DragObj[]

  expect(cells).toHaveLength(n * n)
  cells.forEach((cell, i) => {
    // With n = 4, cell 6 is compared with cell 4, the first of its row, and cell 2, the top of its
    // column. Up to 3 pixels of drift are allowed.
    const first = cells[i - (i % n)]!
    const above = cells[i % n]!
    expect(Math.abs(cell.y - first.y), `row of ${i}`).toBeLessThanOrEqual(3)
    expect(Math.abs(cell.x - above.x), `column of ${i}`).toBeLessThanOrEqual(3)
    if (i % n) expect(cell.x).toBeGreaterThan(cells[i - 1]!.x)
    if (i >= n) expect(cell.y).toBeGreaterThan(cells[i - n]!.y)
    // a tile that is dropped on the middle of a cell goes to this cell
    expect(cells.filter((it) => inside(it, cell))).toEqual([cell])
    expect(cell.visible).toBe(false)
  })

  const boxes = cells.map((cell) => Number(cell.cusAttribute1))
  // `killer_4` doesn't match the pattern, so none of its cells may carry a number from 1 to 4. On
  // a matching board each box number occurs n times.
  const sizes = boxed.test(name) ? Array(n).fill(n) : Array(n).fill(0)
  expect(Array.from({ length: n }, (_, i) => boxes.filter((it) => it === i + 1).length)).toEqual(sizes)

  // Two full sets: n = 3 gives 1, 2, 3, 1, 2, 3.
  expect(tiles.map((tile) => tile.cusAttribute)).toEqual(Array.from({ length: 2 * n }, (_, i) => (i % n) + 1))
  for (const [i, tile] of tiles.entries()) {
    expect((tile.children[0] as FontClip).value).toBe(String(tile.cusAttribute))
    // The second set lies exactly on the first, so that another tile is there when the upper one
    // is dragged away.
    expect([tile.x, tile.y]).toEqual([tiles[i % n]!.x, tiles[i % n]!.y])
    const highlight = tile.getChildByName('bg')
    if (highlight) {
      const [[x, y], [tileX, tileY]] = [middle(highlight), middle(tile)]
      expect(Math.hypot(x - tileX, y - tileY)).toBeLessThan(10)
    }
    expect(cells.some((cell) => inside(cell, tile))).toBe(false)
    // seen also on the widest phone, and away from the screen's edges, where a drag ends
    expect(tile.y > 295 + 76 && tile.y < 1241 - 76).toBe(true)
  }
  for (const button of [board.btnOver, board.btnReset, board.btnChe])
    expect(tiles.some((tile) => inside(tile, button))).toBe(false)
  // The parent is the map made by `open`; destroying it takes the board along.
  board.parent!.destroy()
})

test.each(boards.filter(({ name }) => /inequality|killer|sawtooth/.test(name)))(
  '$name has a ground under every cell',
  ({ name, n }) => {
    const board = open(name)
    const area = name.startsWith('inequality') ? board.bgBox! : board.boxAreaImg!
    expect(area.children).toHaveLength(n * n)
    area.children.forEach((ground, i) => {
      const cell = board.boxDrop.children[i]!
      // Way from the ground's anchor to its middle: a ground 120 wide at scale 1 gives 60 for
      // anchor 0, and 0 for anchor 0.5.
      const before = (size: number, anchor: number) => size * ground.scaleX * (0.5 - anchor)
      const x = area.x + ground.x + before(ground.width, ground.anchorX)
      const y = area.y + ground.y + before(ground.height, ground.anchorY)
      expect(Math.hypot(x - cell.x, y - cell.y), `ground ${i}`).toBeLessThan(6)
    })
    board.parent!.destroy()
  },
)
