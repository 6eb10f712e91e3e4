/*
 * Plays the question pages the way a child would: it reads what the screen shows, taps, types or
 * drags an answer, and taps the button for the next level. The outcome is read from the shared
 * list of verdicts, with startQuestions run before each test. One table pairs the modes with a way
 * to solve them and a way to spoil the answer, and a common test runs through it. Later tests look
 * at single rules, such as equal results, hidden tens, voices and the abacus. Time passes only as
 * the tests advance the clock, so anything that takes a while needs an explicit step.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { closePage } from '../../../../core'
import { clock, DOUBLE_TAP, type FontClip, type Image, Node, stage } from '../../../../engine'
import { drag, middle, tap, tapAt } from '../../../../engine/display/testing'
import { mantle } from '../../../../framework'
import type { VxKey } from '../../../mini_game/keyboard/VxKey'
import type { AbacusMode } from './abacus'
import type { ChoiceMode, ColumnChoiceMode, JudgingMode } from './choosing'
import { ask, askFor, cardsOn, startQuestions, sumsOn, value, verdicts } from './fixture'
import type { CountingMode, SumMatchingMode } from './matching'
import { modes } from './modes'
import type { SortingMode } from './sorting'
import type { ColumnMode, ComparingMode, DifferenceMode, SumsMode } from './typing'

beforeEach(startQuestions)

const results = (page: object) => sumsOn(page).map(({ result }) => result)
const visible = ({ children }: Node) => children.filter((it) => it.visible)
/**
 * A visible picture without a skin does not count as food.
 */
const foodIn = (box: Node) => visible(box).filter((picture) => (picture as Image).skin).length
/** The keys lie above the page. */
const press = (output: string) => {
  const keys = stage.children.at(-1)!.getChildByName('VxBaseKeyboardKeysBox')!.children as VxKey[]
  tap(keys.find((key) => key.output === output)!)
}
const write = ({ inputBox }: Pick<SumsMode, 'inputBox'>, ...answers: (string | number)[]) => {
  for (const [i, answer] of answers.entries()) {
    // An empty answer skips its cell but keeps the index, so the answers after it still reach
    // their own cells.
    if (answer === '') continue
    tap(inputBox.getFontImage(i))
    for (const sign of String(answer)) press(sign)
  }
}
/**
 * Goes to the cell that write tapped last, and needs the keyboard still open, since press looks
 * for its keys on the last child of the stage.
 */
const erase = () => press('del')

/**
 * Math.sign gives -1, 0 or 1, moved up by one to index the string: 3 and 5 give index 0, which is
 * "<".
 */
const sign = (left: FontClip, right: FontClip) => '<=>'[Math.sign(value(left) - value(right)) + 1]!

const chooseCard = (page: ChoiceMode | ColumnChoiceMode, right: boolean) => {
  // Takes the first card whose value equals the result, or for a wrong choice the first one that
  // differs. The tap goes two levels above the number itself.
  const chosen = cardsOn(page).find((card) => (value(card) === results(page)[0]) === right)!
  tap(chosen.parent!.parent!)
  return chosen
}

/**
 * Taps "true" exactly when the truth of the shown relation equals the wish to be right. For 3 > 5
 * and a right answer, false differs from true, so the other button is tapped.
 */
const judge = ({ fc1, fc2, eqa, btnTrue, btnWorng }: JudgingMode, right: boolean) =>
  tap(((eqa.value === sign(fc1, fc2)) === right ? btnTrue : btnWorng).parent!)

/** Joins questions with answers, each of them told by its number. */
const join = ({ mathingGame }: Pick<SumMatchingMode, 'mathingGame'>, ...answers: number[]) => {
  // Answer n is child n + 3, as the three questions come first. Each pair is tapped question
  // first; fewer answers leave the last questions unjoined.
  for (const [i, answer] of answers.entries()) for (const item of [i, answer + 3]) tap(mathingGame.getChildAt(item))
}
const joinAll = (page: Pick<SumMatchingMode, 'mathingGame'>, asked: readonly number[], clips: readonly FontClip[]) => {
  const free = clips.map(value)
  join(
    page,
    ...asked.map((result) => {
      const answer = free.indexOf(result)
      // NaN equals nothing, so indexOf cannot find this clip again and equal results get different
      // answers. Results 7, 7, 4 with clips 7, 4, 7 give 0, 2, 1.
      free[answer] = Number.NaN
      return answer
    }),
  )
}
/**
 * Taps the middle of the first visible line, so at least one pair must have been joined before.
 */
const takeLineAway = async ({ mathingGame }: SumMatchingMode) => {
  await clock.advance(500)
  tapAt(...middle(visible(mathingGame.getChildByName('boxLines')!)[0]!))
}

/** Drags each piece to its place: 0 to 9 on the left board, 10 to 19 on the right one. */
const sort = async ({ dv }: SortingMode, place: (kind: 0 | 1, piece: number) => number | undefined) => {
  const pieces = visible(dv.BoxDrag)
  // The looks are read before anything moves. The first piece sets kind 0, and whatever looks
  // different is kind 1.
  const looks = pieces.map((piece) => piece.getChildAt<Image>(0).skin)
  for (const [i, piece] of pieces.entries()) {
    const at = place(looks[i] === looks[0] ? 0 : 1, i)
    // A place of undefined leaves the piece where it is.
    if (at !== undefined) await drag(middle(piece), middle(dv.BoxDrop.getChildAt(at)))
  }
}
/**
 * Each piece keeps its own index as its cell, so no two share one: piece 3 of kind 1 goes to 13.
 */
const sorted = (kind: number, piece: number) => piece + 10 * kind

/**
 * The page is typed as never so that functions for different page classes fit into one record.
 * Callers therefore cast their page.
 */
interface Kind {
  modes: string
  /** Answers as a child would who can calculate, from the screen alone. */
  solve: (page: never) => unknown
  /** Takes one thing of the answer away, or changes it. */
  spoil: (page: never) => unknown
}

const kinds: Record<string, Kind> = {
  'two sums': {
    modes: '2_1 3_1 4_1 5_1 7_1',
    solve: (page: SumsMode) => write(page, ...results(page)),
    spoil: erase,
  },
  comparison: {
    modes: '1_3 6_1',
    solve: (page: ComparingMode) => write(page, sign(page.fc1, page.fc2), sign(page.fc3, page.fc4)),
    // Presses a sign that is surely not the true one: "<" if the numbers are equal, otherwise "=".
    spoil: (page: ComparingMode) => press(sign(page.fc3, page.fc4) === '=' ? '<' : '='),
  },
  difference: {
    modes: '2_2',
    solve: ({ topItemBox, buttomItemBox, inputBox }: DifferenceMode) =>
      write({ inputBox }, Math.abs(foodIn(topItemBox) - foodIn(buttomItemBox))),
    spoil: erase,
  },
  column: {
    modes: '8_1 9_1',
    solve: (page: ColumnMode) => {
      const digits = [...String(results(page)[0])]
      // A single digit belongs in the second cell, so 7 is written as a skipped cell and 7, while
      // 14 becomes 1 and 4.
      write(page, ...(digits.length === 1 ? ['', ...digits] : digits))
    },
    spoil: erase,
  },
  choice: {
    modes: '2_4 3_3 4_3 5_3 7_3 8_2 9_2',
    solve: (page: ChoiceMode) => chooseCard(page, true),
    // Runs after solve, so the wrong card has to take the place of the right one.
    spoil: (page: ChoiceMode) => chooseCard(page, false),
  },
  counting: {
    modes: '1_2',
    solve: (page: CountingMode) => {
      const { imgBox1, imgBox2, imgBox3, fc1, fc2, fc3 } = page
      joinAll(page, [imgBox1, imgBox2, imgBox3].map(foodIn), [fc1, fc2, fc3])
    },
    spoil: takeLineAway,
  },
  matching: {
    modes: '2_3 3_2 4_2 5_2 7_2',
    solve: (page: SumMatchingMode) => joinAll(page, results(page), [page.answer1, page.answer2, page.answer3]),
    spoil: takeLineAway,
  },
  sorting: {
    modes: '1_1',
    solve: (page: SortingMode) => sort(page, sorted),
    spoil: ({ dv }: SortingMode) => drag(middle(dv.BoxDrag.getChildAt(0)), [667, 320]),
  },
  judgement: {
    modes: '6_3',
    solve: (page: JudgingMode) => judge(page, true),
    spoil: (page: JudgingMode) => judge(page, false),
  },
}

describe.each(Object.entries(kinds))('%s', (_, { modes, solve, spoil }) => {
  test.each(modes.split(' '))(
    '%s can be solved from what it shows, and with one thing amiss it is wrong',
    async (mode) => {
      // Thirteen questions on fresh pages: rounds 0 to 11 are answered rightly, and round 12 is
      // solved first and then spoiled, so that a single change decides the verdict.
      for (let round = 0; round <= 12; round++) {
        const page = await ask(`gameMode${mode}`)
        await solve(page as never)
        if (round === 12) await spoil(page as never)
        tap(page.nextLeveBtn)
        // The button must take no second tap, or one question could give two verdicts.
        expect(() => tap(page.nextLeveBtn)).toThrow('deaf')
        await closePage(page)
        // the child looks at the next question first
        await clock.advance(DOUBLE_TAP)
      }
      expect(verdicts).toEqual([...Array(12).fill(true), false])
    },
  )
})

// A place is worked out from kind and piece. Exchanging the kinds only swaps the boards and stays
// right. In the third case piece 0, which is of kind 0 by definition, goes to 10 among the other
// kind; in the last one the pieces of kind 1 are not moved at all.
test.each<[string, Parameters<typeof sort>[1], boolean]>([
  ['the boards may be changed', (kind, piece) => sorted(1 - kind, piece), true],
  ['all on one board', (_, piece) => piece, false],
  ['one piece on the wrong board', (kind, piece) => sorted(piece ? kind : 1, piece), false],
  ['only one kind', (kind, piece) => (kind ? undefined : piece), false],
])('food: %s', async (_, place, right) => {
  // the fewest pieces
  vi.spyOn(Math, 'random').mockReturnValue(0)
  const page = await ask<SortingMode>('gameMode1_1')
  await sort(page, place)
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([right])
})

// The position in the list is the question and the number is the answer. As answers 1 and 2 both
// show b, they may be swapped, but a joined with b is wrong, and so is a question left without a
// line.
test.each([
  { answers: [0, 1, 2], right: true },
  { answers: [0, 2, 1], right: true },
  { answers: [1, 0, 2], right: false },
  { answers: [0, 1], right: false },
])('of the results a, b and b, $answers joined in this order are right: $right', async ({ answers, right }) => {
  // The page must have just the first result differ from the other two, with its answer on top;
  // otherwise the fixed indices above would not fit.
  const page = await askFor<SumMatchingMode>('gameMode2_3', (page) => {
    const [a, b, c] = results(page)
    return a !== b && b === c && a === value(page.answer1)
  })
  join(page, ...answers)
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([right])
})

test('a result below ten has no cell for tens', async () => {
  const page = await askFor<ColumnMode>('gameMode9_1', (page) => results(page)[0]! < 10)
  expect(page.inputBox.getFontImage(0).visible).toBe(false)
  // The empty first answer passes over the hidden cell for tens.
  write(page, '', results(page)[0]!)
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([true])
})

test.each([
  [9, false],
  [10, true],
])('of the lower number %i the tens are shown: %s', async (lower, shown) => {
  // Typing and choosing must both follow the rule, with 9 and 10 as the values on either side of
  // the limit.
  for (const mode of ['gameMode8_1', 'gameMode8_2']) {
    const { fc3, board } = await askFor<ColumnMode>(mode, (page) => sumsOn(page)[0]!.right === lower)
    expect([fc3.visible, board.visible]).toEqual([shown, shown])
  }
})

test.each(['8_1', '9_1'])(
  '%s keeps a note of what is carried or borrowed, and the answer stays right',
  async (mode) => {
    const page = await ask<ColumnMode>(`gameMode${mode}`)
    const { fc5, btnJinwei, btnBujinwei } = page
    kinds.column!.solve(page as never)
    // Two signs of the note: whether fc5 is shown, and whether both buttons have the same skin.
    const looks = () => [fc5.visible, btnJinwei.skin === btnBujinwei.skin]
    const seen = [looks()]
    for (const button of [btnJinwei, btnBujinwei, btnJinwei]) {
      tap(button)
      seen.push(looks())
    }
    // On 8_1 the two skins stay equal whatever is tapped; on 9_1 they differ from the first tap
    // on.
    const alike = mode === '8_1'
    expect(seen).toEqual([
      [false, true],
      [true, alike],
      [false, alike],
      [true, alike],
    ])
    tap(page.nextLeveBtn)
    expect(verdicts).toEqual([true])
  },
)

/** The voices that read the tasks, by level and kind of question. */
const voices = [
  [1, 2, 3],
  [4, 5, 6, 7],
  [4, 6, 7],
  [4, 6, 4, 9],
  [4, 6, 7],
  [3, 9, 10],
  [4, 6, 7],
  [8, 11],
  [8, 11],
].flatMap((level, i) => level.map((voice, j) => [`${i + 1}_${j + 1}`, voice] as const))

// Row and column of the table give the mode, both counted from one: the fourth entry of the fourth
// row is 4_4 with voice 9.
test.each(voices)('%s reads its task by voice %i, again when asked, and stops as it closes', async (mode, voice) => {
  // Sounds and silences share one list, so their order is checked too: other sound must stop
  // before the task is read.
  const heard: unknown[] = []
  vi.spyOn(mantle, 'playSound').mockImplementation((sound) => void heard.push(sound))
  vi.spyOn(mantle, 'stopAllSound').mockImplementation(() => void heard.push('silence'))
  const page = await ask(`gameMode${mode}`)
  const task = `spiritBaby/arena/calculate_game/music/sound${voice}.wav`
  expect([page.titleLab.text, heard]).toEqual([page.title, ['silence', task]])
  tap(page.soundBtn)
  // The first two entries come from opening the page and the third from the tap itself; the
  // reading starts again after these.
  expect(heard.slice(3)).toEqual(['silence', task])
  // Watched only from here, so that the calls are those made by closing.
  const stopped = vi.spyOn(mantle, 'stopSound')
  await closePage(page)
  expect(stopped.mock.calls).toEqual([[task]])
})

test.each([
  ['2_4', ({ fc3 }: ChoiceMode) => [fc3]],
  ['8_2', ({ answerPic1, answerPic2 }: ColumnChoiceMode) => [answerPic1, answerPic2]],
])('%s writes the chosen card as its result', async (mode, cells) => {
  const page = await ask<ChoiceMode & ColumnChoiceMode>(`gameMode${mode}`)
  const shown = () => cells(page).filter(({ visible }) => visible)
  expect([shown(), page.tip.visible]).toEqual([[], true])
  // The wrong card comes first, so the second choice also proves that the result is replaced
  // rather than added to.
  for (const right of [false, true]) {
    const card = chooseCard(page, right)
    // Cells are read as digits side by side: 1 and 4 make 14, and a lone visible cell stands for
    // itself.
    expect([Number(shown().map(value).join('')), page.tip.visible]).toEqual([value(card), false])
  }
})

test.each(Object.keys(modes))('%s covers no way out, and is wrong without an answer', async (name) => {
  const left = vi.fn()
  // Lies at the bottom of the stage, so a tap gets there only if the page on top leaves that
  // corner free.
  const wayOut = stage.addChildAt(new Node(), 0).pos(25, 22).size(90, 90)
  wayOut.on('click', null, left)
  const page = await ask(name)
  tap(wayOut)
  expect(left).toHaveBeenCalledOnce()
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([false])
})

/** The rods of an abacus from the left, with the digits that they shall show. */
const rods = ({ fcbai, btnBai, baiBox, fcshi, btnShi, shiBox, fcge, btnGe, geBox }: AbacusMode) =>
  [
    { clip: fcbai, button: btnBai!, column: baiBox! },
    { clip: fcshi, button: btnShi, column: shiBox },
    { clip: fcge, button: btnGe, column: geBox },
  ].flatMap(({ clip, ...rod }) => (clip ? { digit: value(clip), ...rod } : []))

test('beads go on and off; while one moves, the page takes no taps', async () => {
  // a full rod would have no room for one bead too many
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  const page = await ask<AbacusMode>('gameMode6_2')
  for (const { digit, button, column } of rods(page)) {
    // Runs one time more than the digit says, so each rod ends with one bead too many, which the
    // tap on the column then takes off.
    for (let i = 0; i <= digit; i++) {
      // many a tap falls beside the picture
      tapAt(...middle(button, i % 2 ? 70 : -70, 40))
      expect(page.mouseEnabled).toBe(false)
      await clock.advance(400)
      expect(page.mouseEnabled).toBe(true)
    }
    tap(column)
    expect(page.mouseEnabled).toBe(false)
    await clock.advance(200)
    expect(page.mouseEnabled).toBe(true)
    // Measured from the foot of the column: each bead must lie above the one before, and all of
    // them within the column.
    const heights = visible(column).map(({ y }) => column.height - y)
    expect(heights).toHaveLength(digit)
    expect(heights.every((height, i) => height > (heights[i - 1] ?? 0) && height < column.height)).toBe(true)
  }
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([true])
})

test.each([
  // the lowest numbers: an abacus is never right from the start
  ['one bead too few', 0, '6_2', [0, -1], false],
  ['one hundred too few', 0, '4_4', [-1, 0, 0], false],
  ['one bead too many', 0.15, '6_2', [1, 0], false],
  ['hundreds, tens and ones', 0.15, '4_4', [0, 0, 0], true],
] as const)('abacus: %s', async (_, chance, mode, more, right) => {
  vi.spyOn(Math, 'random').mockReturnValue(chance)
  const page = await ask<AbacusMode>(`gameMode${mode}`)
  for (const [i, { digit, button }] of rods(page).entries()) {
    // The entries of "more" follow the rods from left to right and are added to the digits: a
    // digit of 3 with -1 gets two beads. A sum of zero gets none.
    for (let beads = digit + more[i]!; beads > 0; beads--) {
      tap(button)
      await clock.advance(400)
    }
  }
  tap(page.nextLeveBtn)
  expect(verdicts).toEqual([right])
})
