/*
 * Draws the sums for the calculation levels, as numbers without any display. A rule draws the
 * first number and then a second one that suits it; `sum` runs a rule once, and `sums` repeats it
 * while handing over what it has drawn so far. Where a range alone can't express a condition,
 * `drawn` tries again a limited number of times and then settles for a fallback. The tables of
 * rules are keyed by level and differ in how the child answers: by typing, choosing or joining.
 */
import { CUtils } from '../../../../core'
import { between } from '../../../../core/random'

/** The first draw that fits, or `otherwise` when none has. */
export function drawn(draw: () => number, fits: (value: number) => boolean, tries: number, otherwise: number): number {
  // The limit on tries keeps an unlucky or impossible condition from looping for ever. The
  // fallback is returned without asking `fits`, so callers have to live with it.
  for (let i = 0; i < tries; i++) {
    const value = draw()
    if (fits(value)) return value
  }
  return otherwise
}

/** How many things a second group has: up to ten, but not as many as the first. */
export const otherCount = (count: number): number =>
  drawn(
    () => between(1, 10),
    (other) => other !== count,
    20,
    1,
  )

export interface Sum {
  first: number
  second: number
  minus: boolean
}

export const resultOf = ({ first, second, minus }: Sum): number => (minus ? first - second : first + second)

/** How a level draws its sums. `earlier` has those that the same question already holds. */
export interface Rule {
  /** Where it is left out, chance decides for each sum. */
  minus?: boolean
  /** Drawn before the numbers, for both of them. */
  limit?: () => number
  first: (minus: boolean, earlier: readonly Sum[], limit: number) => number
  second: (first: number, minus: boolean, earlier: readonly Sum[], limit: number) => number
}

export function sum(rule: Rule, earlier: readonly Sum[] = []): Sum {
  // The defaults replace just undefined, so a rule's `minus: false` stands. A rule without a limit
  // gets 0.
  const { minus = between(1, 2) === 2, limit = () => 0 } = rule
  const most = limit()
  const first = rule.first(minus, earlier, most)
  return { first, second: rule.second(first, minus, earlier, most), minus }
}

export function sums(rule: Rule, count: number): Sum[] {
  const all: Sum[] = []
  // Each sum sees those before it, which lets a rule avoid their numbers or results.
  while (all.length < count) all.push(sum(rule, all))
  return all
}

/**
 * Taking ones from 10 would need borrowing, as in 10 - 3, while 12 - 2 does not. So 12 comes twice
 * as often as its neighbours.
 */
const notTen = (number: number): number => (number === 10 ? 12 : number)
const ones = (number: number): number => number % 10

// ---- results to type

export const typed = {
  2: {
    // For a difference the limit parts the two numbers: with 5, the first is 5 to 9 and the second
    // 1 to 4, so the result is at least 1.
    limit: () => between(3, 9),
    first: (minus, _, limit) => (minus ? between(limit, 9) : between(1, 8)),
    second: (first, minus, _, limit) => between(1, minus ? limit - 1 : 9 - first),
  },
  3: {
    first: (minus) => notTen(between(minus ? 2 : 1, 19)),
    // A difference takes no more ones than there are: 17 is followed by 1 to 7. Below 10 the
    // second number stays under the first, so 8 is followed by 1 to 7.
    second: (first, minus) =>
      minus ? between(1, first > 10 ? ones(first) : first - 1) : between(1, (first > 10 ? 19 : 9) - first),
  },
  4: {
    minus: false,
    // The numbers of the sum before are handed over to be left out; the first sum has none before
    // it and passes undefined.
    first: (_, [before]) => CUtils.getRandomNoRepetition(9, 1, before && [before.first, before.second]),
    // The sum reaches at least 10: after 4 come 6 to 9, which make 10 to 13.
    second: (first) => between(10 - first, 9),
  },
  5: {
    minus: true,
    first: () => between(10, 19),
    // The result has to fall below 10: from 14, taking 4 leaves 10 and is redrawn, while 5 to 10
    // leave 9 to 4.
    second: (first) =>
      drawn(
        () => between(ones(first), 10),
        (second) => first - second < 10,
        20,
        1,
      ),
  },
  7: {
    first: () => between(1, 99),
    // Adding may draw 0, since after 99 nothing else stays within 99.
    second: (first, minus) => (minus ? between(1, first) : between(0, 99 - first)),
  },
} satisfies Record<number, Rule>

// ---- results to choose, with three wrong ones

export interface Choice extends Rule {
  /**
   * The three must differ from the answer and from each other, or the child would see two right
   * cards or two alike.
   */
  wrong: (answer: number) => readonly [number, number, number]
}

/** Three wrong results near the right one. `ends` has those for the ends of a level's numbers, with no room on one side. */
const near = (answer: number, ends: Record<number, readonly [number, number, number]>) =>
  ends[answer] ?? ([answer + 2, answer + 1, answer - 1] as const)

/**
 * Keeps the cards from 0 to 99. Without its own entry, 98 would offer 100, and 0 would offer -1.
 */
export const withinHundred = (answer: number) =>
  near(answer, { 0: [1, 2, 3], 1: [2, 3, 4], 98: [99, 97, 96], 99: [98, 97, 96] })

export const chosen = {
  2: {
    first: (minus) => between(minus ? 2 : 1, 9),
    second: (first, minus) => between(1, minus ? first - 1 : 10 - first),
    // Above 7 the upward steps would pass 10: 7 still gives 10, 8 and 9, but 8 would give 11.
    wrong: (answer) => (answer > 7 ? [5, 6, 7] : [answer + 3, answer + 1, answer + 2]),
  },
  3: {
    // A difference takes away the tens and fewer ones than there are: 17 is followed by 10 to 16,
    // leaving 7 to 1. Where that comes to 0, 1 is taken instead.
    first: (minus) => (minus ? notTen(between(1, 19)) : between(10, 19)),
    // nothing is borrowed
    second: (first, minus) => (minus ? first - ones(first) + between(1, ones(first)) - 1 || 1 : between(1, 20 - first)),
    wrong: (answer) => near(answer, { 0: [1, 2, 3], 1: [2, 3, 4], 20: [18, 19, 17] }),
  },
  4: {
    minus: false,
    first: () => between(1, 9),
    // After 1 just 9 fits, so thirty draws can all miss it; the fallback then makes the sum 2.
    second: (first) =>
      drawn(
        () => between(1, 9),
        (second) => first + second >= 10,
        30,
        1,
      ),
    wrong: (answer) => [between(0, answer - 1), answer + 1, answer + 2],
  },
  5: {
    minus: true,
    first: () => between(10, 19),
    // Nine second numbers fit each first one: for 14 they are 5 to 13, leaving 9 to 1.
    second: (first) =>
      drawn(
        () => between(1, 19),
        (second) => first - second > 0 && first - second < 10,
        30,
        1,
      ),
    wrong: (answer) => [answer + 1, answer + 2, answer - 1],
  },
  7: {
    // Adding stops at 98 here, so that a second number of at least 1 still fits below 100.
    first: (minus) => between(1, minus ? 99 : 98),
    second: (first, minus) => (minus ? between(0, first) : between(1, 99 - first)),
    wrong: withinHundred,
  },
} satisfies Record<number, Choice>

// ---- results to join

/** Draws a second number until no earlier sum has the same result. */
const otherResult =
  (draw: (first: number, minus: boolean) => number, tries = 30, otherwise = (_first: number) => 1): Rule['second'] =>
  (first, minus, earlier) =>
    drawn(
      () => draw(first, minus),
      (second) => earlier.every((before) => resultOf(before) !== resultOf({ first, second, minus })),
      tries,
      otherwise(first),
    )

export const joined = {
  2: {
    first: (minus) => between(minus ? 2 : 1, 9),
    second: otherResult((first, minus) => between(1, minus ? first : 10 - first)),
  },
  3: {
    // Above 10 a difference takes a number from 10 up to just below the first: 17 is followed by
    // 10 to 16, so nothing is borrowed.
    first: (minus, earlier) => (minus ? notTen(between(5, 19)) : between(10, earlier.length === 2 ? 18 : 19)),
    second: otherResult((first, minus) => (minus ? between(first > 10 ? 10 : 1, first - 1) : between(1, 19 - first))),
  },
  4: {
    minus: false,
    // After 1 just 9 can follow, with the single result 10. The third sum starts at 2, which
    // leaves it at least two results to choose from. Its fallback still reaches 10, though it may
    // repeat an earlier result.
    first: (_, earlier) => between(earlier.length === 2 ? 2 : 1, 9),
    second: otherResult(
      (first) => between(10 - first, 9),
      30,
      (first) => 10 - first,
    ),
  },
  5: {
    minus: true,
    // 14 is followed by 5 to 9, which leave 9 to 5 by borrowing. If the tries run out, its ones
    // are taken and 10 is left.
    first: () => between(10, 19),
    second: otherResult((first) => between(ones(first) + 1, 9), 20, ones),
  },
  7: {
    first: () => between(1, 99),
    // Earlier sums are not looked at here, so two results can be alike.
    second: (first, minus) => between(1, minus ? first : 99 - first),
  },
} satisfies Record<number, Rule>

// ---- sums in columns

export const columns = (minus: boolean): Sum => {
  // The ranges keep results to two digits and above 0. Adding to 36 draws 3 to 9 ones and up to 5
  // tens, at most 36 + 59 = 95. Taking from 52 draws 2 to 9 ones and up to 4 tens, at least 52 -
  // 49 = 3. At the lowest ones nothing is carried or borrowed yet: 6 + 3 = 9 and 2 - 2 = 0.
  const upperTens = between(1, minus ? 9 : 8)
  const upperOnes = between(0, minus ? 8 : 9)
  const lowerOnes = between(minus ? upperOnes : 9 - upperOnes, 9)
  const lowerTens = between(0, minus ? upperTens - 1 : 8 - upperTens)
  return { first: upperTens * 10 + upperOnes, second: lowerTens * 10 + lowerOnes, minus }
}
