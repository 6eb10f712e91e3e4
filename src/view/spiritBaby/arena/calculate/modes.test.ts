import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import { closePage } from '../../../../core'
import { show } from '../../../../core/pageFixture'
import { type Class, clock, type FontClip, type Image, loader, Node, stage } from '../../../../engine'
import { drag, tap } from '../../../../engine/display/testing'
import { mantle } from '../../../../framework'
import type { DragObj } from '../../../mini_game/DragObj'
import type { VxKey } from '../../../mini_game/keyboard/VxKey'
import type { matching_item } from '../../../mini_game/matching_item'
import { EVENT_CALCULATE_ANSWER } from '../../constants'
import { startPet } from '../../fixture'
import { PageConfig, type PageKey } from '../../PageConfig'
import type { AbacusMode } from './abacus'
import type { ChoiceMode, ColumnChoiceMode, JudgingMode } from './choosing'
import type { GameMode } from './GameMode'
import type { SumMatchingMode } from './matching'
import { modes } from './modes'
import type { SortingMode } from './sorting'
import type { ColumnMode, ComparingMode, DifferenceMode, SumsMode } from './typing'

const verdicts: boolean[] = []

beforeAll(() => {
  Brio.eventBus.on(EVENT_CALCULATE_ANSWER, null, (right: boolean) => verdicts.push(right))
})
beforeEach(async () => {
  await startPet()
  // the game below the questions has the pictures of the keys
  await loader.loadAll(PageConfig.CALCULATE.atlas!)
  verdicts.length = 0
})

const ask = <M extends GameMode>(name: string) =>
  show(modes[name] as Class<M>, PageConfig[name.toUpperCase() as PageKey])

const value = ({ value }: FontClip) => Number(value)
/** Minus signs are the second of their pair. */
const minus = /jian|jiahaolv\.png/
const work = (left: FontClip, sign: Image, right: FontClip) =>
  minus.test(sign.skin) ? value(left) - value(right) : value(left) + value(right)
/** Taps the cells and the keys, which lie above the page. */
const write = ({ inputBox }: { inputBox: SumsMode['inputBox'] }, ...answers: (string | number)[]) => {
  for (const [i, answer] of answers.entries()) {
    if (answer === '') continue
    tap(inputBox.getFontImage(i))
    const keys = stage.children.at(-1)!.getChildByName('VxBaseKeyboardKeysBox')!.children as VxKey[]
    for (const sign of String(answer)) tap(keys.find(({ output }) => output === sign)!)
  }
}
const sign = (left: FontClip, right: FontClip) => '<=>'[Math.sign(value(left) - value(right)) + 1]!
const column = ({ fc1, fc2, fc3, fc4, eqa1 }: ColumnMode & { eqa1: Image }) => {
  const [upper, lower] = [value(fc1) * 10 + value(fc2), value(fc3) * 10 + value(fc4)]
  return minus.test(eqa1.skin) ? upper - lower : upper + lower
}

const middle = (node: Node) => {
  const { x, y } = node.toStage(node.width / 2, node.height / 2)
  return [x, y] as const
}

/** What a child does who can calculate: it reads the screen alone. */
const solve: Record<string, [modes: string, solve: (page: never) => unknown]> = {
  'two sums': [
    '2_1 3_1 4_1 5_1 7_1',
    (page: SumsMode) => write(page, work(page.fc1, page.eqa1, page.fc2), work(page.fc3, page.eqa2, page.fc4)),
  ],
  comparison: ['1_3 6_1', (page: ComparingMode) => write(page, sign(page.fc1, page.fc2), sign(page.fc3, page.fc4))],
  difference: [
    '2_2',
    ({ topItemBox, buttomItemBox, inputBox }: DifferenceMode) => {
      const [top, bottom] = [topItemBox, buttomItemBox].map((box) => box.children.filter((it) => it.visible).length)
      write({ inputBox }, Math.abs(top! - bottom!))
    },
  ],
  choice: [
    '2_4 3_3 4_3 5_3 7_3',
    (page: ChoiceMode) => {
      const answer = work(page.fc1, page.eqa, page.fc2)
      const cards = [page.ans1, page.ans2, page.ans3, page.ans4].filter((card) => value(card) === answer)
      expect(cards).toHaveLength(1)
      tap(cards[0]!.parent!.parent!)
    },
  ],
  matching: [
    '2_3 3_2 4_2 5_2 7_2',
    (page: SumMatchingMode) => {
      const { mathingGame, fc1, fc2, fc3, fc4, fc5, fc6, pic1, pic2, pic3, answer1, answer2, answer3 } = page
      const items = mathingGame.children as matching_item[]
      const free = [answer1, answer2, answer3].map((clip, i) => ({ answer: value(clip), item: items[i + 3]! }))
      const results = [work(fc1, pic1, fc2), work(fc3, pic2, fc4), work(fc5, pic3, fc6)]
      for (const [i, result] of results.entries()) {
        tap(items[i]!)
        tap(free.find(({ answer, item }) => answer === result && !item.hasLine)!.item)
      }
    },
  ],
  sorting: [
    '1_1',
    async ({ dv }: SortingMode) => {
      const tiles = (dv.BoxDrag.children as DragObj[]).filter(({ visible }) => visible)
      const first = tiles[0]!.getChildAt<Image>(0).skin
      for (const [i, tile] of tiles.entries()) {
        const place = dv.BoxDrop.getChildAt(i + (tile.getChildAt<Image>(0).skin === first ? 0 : 10))
        await drag(middle(tile), middle(place))
      }
    },
  ],
  judgement: [
    '6_3',
    ({ fc1, fc2, eqa, btnTrue, btnWorng }: JudgingMode) =>
      tap((eqa.value === sign(fc1, fc2) ? btnTrue : btnWorng).parent!),
  ],
  column: [
    '8_1 9_1',
    (page: ColumnMode & { eqa1: Image }) => {
      const digits = [...String(column(page))]
      if (digits.length === 1) digits.unshift('')
      write(page, ...digits)
    },
  ],
  'column choice': [
    '8_2 9_2',
    (page: ColumnChoiceMode & { eqa1: Image }) => {
      const answer = column(page as never)
      const card = [page.ans1, page.ans2, page.ans3, page.ans4].find((it) => value(it) === answer)!
      tap(card.parent!.parent!)
    },
  ],
}

describe.each(Object.entries(solve))('%s', (_, [names, answer]) => {
  test.each(names.split(' '))('%s can be solved from what it shows', async (name) => {
    for (let round = 0; round < 12; round++) {
      const page = await ask(`gameMode${name}`)
      await answer(page as never)
      tap(page.nextLeveBtn)
      expect(() => tap(page.nextLeveBtn)).toThrow('deaf')
      await closePage(page)
    }
    expect(verdicts).toEqual(Array(12).fill(true))
  })
})

test('who leaves hears no more of the task', async () => {
  const [read, silenced] = [vi.spyOn(mantle, 'playSound'), vi.spyOn(mantle, 'stopSound')]
  const page = await ask('gameMode1_1')
  await closePage(page)
  expect(silenced.mock.calls).toEqual([[read.mock.calls[0]![0]]])
})

test('counting food', async () => {
  type Counting = SumMatchingMode & Record<`imgBox${1 | 2 | 3}`, Image> & Record<`fc${1 | 2 | 3}`, FontClip>
  const page = await ask<Counting>('gameMode1_2')
  const { mathingGame, imgBox1, imgBox2, imgBox3, fc1, fc2, fc3 } = page
  const items = mathingGame.children as matching_item[]
  const free = [fc1, fc2, fc3].map((clip, i) => ({ count: value(clip), item: items[i + 3]! }))
  for (const [i, group] of [imgBox1, imgBox2, imgBox3].entries()) {
    const shown = group.children.filter((it) => it.visible).length
    tap(items[i]!)
    tap(free.find(({ count, item }) => count === shown && !item.hasLine)!.item)
  }
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([true])
})

test.each(Object.keys(modes))('%s covers no way out, and is wrong without an answer', async (name) => {
  const left = vi.fn()
  const wayOut = stage.addChildAt(new Node(), 0).pos(25, 22).size(90, 90)
  wayOut.on('click', null, left)
  const page = await ask(name)
  tap(wayOut)
  expect(left).toHaveBeenCalledOnce()
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([false])
})

test('beads go on and off; a moving one is waited for', async () => {
  // a full rod would have no room for one bead too many
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  const page = await ask<AbacusMode>('gameMode6_2')
  const rods = [
    [page.fcshi, page.btnShi, page.shiBox],
    [page.fcge, page.btnGe, page.geBox],
  ] as const
  for (const [digit, button, column] of rods) {
    for (let i = 0; i <= value(digit); i++) {
      tap(button)
      expect(page.mouseEnabled).toBe(false)
      await clock.advance(400)
      expect(page.mouseEnabled).toBe(true)
    }
    tap(column)
    await clock.advance(200)
    expect(column.children.filter(({ visible }) => visible)).toHaveLength(value(digit))
  }
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([true])
})
