import { expect, test } from 'vitest'
import { readVariant } from '../../src/view/spiritBaby/arena/sudoku/puzzles'
import { groupsBy } from '../../src/view/spiritBaby/arena/sudoku/rules'
import { puzzleFile } from './files'
import { boxes, lines } from './grids'
import { peersIn } from './solve'

test.each(['sawtooth', 'killer'])(
  '%s puzzles need no guessing: a look at one group of cells at a time is enough',
  (name) => {
    for (const record of JSON.parse(puzzleFile(name)!)) {
      const { type: size, sudoNodeAry: cells } = readVariant(name, record)
      const areas = groupsBy([...cells.keys()], (cell) => cells[cell]!.area)
      const groups = [...lines(size), ...(name === 'sawtooth' ? areas : size === 6 ? boxes(size) : [])]
      const cages = name === 'killer' ? areas : []
      const peers = peersIn(groups)
      const choices = cells.map(({ value }) => (value ? [value] : Array.from({ length: size }, (_, i) => i + 1)))

      const look = (group: number[], sum?: number) => {
        let fillings: number[][] = [[]]
        for (const cell of group) {
          const isTaken = (digit: number, filling: number[]) =>
            filling.some((other, i) => other === digit && peers[cell]!.includes(group[i]!))
          fillings = fillings.flatMap((filling) =>
            choices[cell]!.filter((digit) => !isTaken(digit, filling)).map((digit) => [...filling, digit]),
          )
        }
        if (sum) fillings = fillings.filter((filling) => filling.reduce((a, b) => a + b) === sum)
        for (const [i, cell] of group.entries()) choices[cell] = [...new Set(fillings.map((filling) => filling[i]!))]
      }
      for (let open = Infinity; choices.flat().length < open; ) {
        open = choices.flat().length
        for (const group of groups) look(group)
        for (const cage of cages) look(cage, cells[cage[0]!]!.sum)
      }
      expect(choices.flat(), `${size} a side, difficulty ${record.rank}, number ${record.id}`).toHaveLength(size ** 2)
    }
  },
)
