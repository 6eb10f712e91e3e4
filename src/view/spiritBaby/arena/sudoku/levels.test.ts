import { expect, test, vi } from 'vitest'
import { COrraEngine } from '../../../../core/COrraEngine'
import { engine, views } from '../../../../core/fixture'
import { comes, opened, pageOf, show } from '../../../../core/pageFixture'
import { clock, Image, Label, type Node, platform, stage } from '../../../../engine'
import { tap } from '../../../../engine/display/testing'
import { mantle } from '../../../../framework'
import { startPet } from '../../fixture'
import { PageConfig } from '../../PageConfig'
import type { BoardView } from './BoardView'
import { CSudoInfo } from './CSudoInfo'
import { art } from './constants'
import { boxes, breaking, cages, columns, fill, fillings, marks, type Rule, regions, rows, signs } from './fixture'
import { soduku_control } from './soduku_control'
import { sudo_feedback_win } from './sudo_feedback_win'
import { sudoku_game_select } from './sudoku_game_select'

interface Kind {
  /** What a child reads above the board, on a label or in a picture. */
  title: RegExp
  /** The folder of the voices that read the task, and the letter of the file for each board. */
  voices: readonly [folder: string, files: string]
  /** Cells a side where boxes count, too. */
  boxes?: number
  rule?(board: BoardView): Rule[]
}

const kinds: Record<string, Kind> = {
  three: { title: /3x3数独/, voices: ['3x3', 'tts'] },
  four: { title: /四宫数独/, voices: ['4x4', 'tts'], boxes: 4 },
  five: { title: /5x5数独/, voices: ['5x5', 'tts'] },
  six: { title: /[六6]宫数独/, voices: ['6x6', 'tts'], boxes: 6 },
  inequality: { title: /不等号数独/, voices: ['budenghao', 'sss'], boxes: 4, rule: signs },
  oddeven: { title: /奇偶数独/, voices: ['jiou', 'sss'], boxes: 4, rule: marks },
  sawtooth: { title: /锯齿数独/, voices: ['juchi', 'tts'], rule: regions },
  killer: { title: /杀手数独|zi_shashou/, voices: ['shashou', 'sss'], boxes: 6, rule: cages },
}

/** As they lie on the map. */
const levels = [
  ...['three_1_3', 'four_1_4', 'sawtooth_1_3', 'oddeven_1_3', 'inequality_1_3'],
  ...['four_2_4', 'inequality_2_4', 'sawtooth_2_4', 'oddeven_2_4', 'five_2_5'],
  ...['killer_3_4', 'sawtooth_3_5', 'inequality_3_5', 'six_2_6', 'killer_4_6'],
]
const config = JSON.stringify({ S1: '0', Smax: 100, Smin: 20, Tmax: 180, Tmin: 100 })

/** Goes over the map to a level; the pet stands there already. */
async function enter(level: number): Promise<void> {
  const items = levels.map((gameLevelCode, i) => ({
    ...{ gameId: 1, gameConfigId: 101 + i, gameLevelCode, config },
    ...{ unlock: true, ifLastPoint: i === level },
  }))
  const map = await show(sudoku_game_select, PageConfig.SUDOKU_GAME_SELECT, items)
  tap([map.box_item1, map.box_item2, map.box_item3].flatMap(({ children }) => children)[level]!)
  // a touch at the same place would be taken for the second of a double tap
  await clock.advance(500)
}

/** The board that can be played, once the verdict on the last one has gone. */
async function boardAfter(last?: BoardView): Promise<BoardView> {
  const board = () => pageOf(soduku_control).mAddChildUi
  await comes(() => board() !== last && board()?.holds(stage.nodeOver(board()!.btnOver)), true)
  return board()!
}

/** Texts and pictures that can be seen. */
const read = (node: Node): string[] => {
  if (!node.visible) return []
  const own = node instanceof Label ? [node.text] : node instanceof Image ? [node.skin!] : []
  return [...own, ...node.children.flatMap(read)]
}

/** The next boards come empty: given digits might leave no way to break a single rule. */
function giveNothing(): void {
  const { mOldSoduku, mSoduku } = CSudoInfo.getInstance()
  for (const { sudoNodeAry } of [mOldSoduku, ...Object.values(mSoduku)].flat())
    for (const cell of sudoNodeAry) cell.value = 0
}

/** Fills a board and has it judged: with the only right digits, with any right ones, or against one kind of rule. */
async function play(board: BoardView, { boxes: boxed, rule }: Kind, way: 'only' | 'right' | 'wrong'): Promise<void> {
  const size = Math.sqrt(board.boxDrop.children.length)
  const kept = [rows(board), columns(board)]
  if (size === boxed) kept.push(boxes(board))
  if (rule) kept.push(rule(board))
  if (way === 'wrong') await fill(board, breaking(board, kept.pop()!, kept.flat()))
  else {
    const all = fillings(board, kept.flat())
    const { value: right } = all.next()
    expect(right, 'nothing keeps all that the board asks').toBeDefined()
    if (way === 'only') expect(all.next().value, 'the board leaves a choice').toBeUndefined()
    await fill(board, right)
  }
  tap(board.btnOver)
  await comes(() => !!pageOf(sudo_feedback_win).pic.skin, true)
  expect(pageOf(sudo_feedback_win).pic.skin).toBe(`${art}/config_share/${way === 'wrong' ? 'lose' : 'win'}.png`)
  await clock.advance(1500)
}

test.each(levels)('%s tells its rules, and judges by them', async (code) => {
  await startPet()
  // some titles are for iPads alone
  platform.isIOS = true
  Object.assign(views, { soduku_control, sudo_feedback_win })
  engine.loadPlist = COrraEngine.prototype.loadPlist
  CSudoInfo.getInstance().mSoduku = {}
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  const spoken = vi.spyOn(mantle, 'playSound')
  await enter(levels.indexOf(code))

  const [name = '', , size] = code.split('_')
  const kind = kinds[name]!
  const [folder, files] = kind.voices
  let board: BoardView | undefined
  for (const [round, way] of (['only', 'wrong', 'right'] as const).entries()) {
    board = await boardAfter(board)
    expect(read(board).filter((it) => /数独|zi_shashou/.test(it))).toEqual([expect.stringMatching(kind.title)])
    expect(spoken).toHaveBeenLastCalledWith(`${art}/newsound/${folder}/${files[round]}${size}.wav`, 1)
    expect(board.boxDrop.children).toHaveLength(Number(size) ** 2)
    giveNothing()
    await play(board, kind, way)
  }
  await opened('pk_settle')
  expect(PageConfig.PK_SETTLE.params).toMatchObject({ cross: 2 })
})
