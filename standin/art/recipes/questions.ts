/*
 * Draws two pictures for each topic, one with a right and one with a wrong answer chosen. The
 * topic's index decides how many things are shown, from 4 to 9, and the answers are built round
 * that count.
 */
import { QUESTIONS } from '../../server/questions'
import { topics } from '../../server/topics'
import * as kit from '../kit'
import type { Recipes } from '.'

const [WIDTH, HEIGHT] = [900, 507]
const SIZE = 84

/** How many things a topic's question shows. */
const countOf = (topic: number) => 4 + (topic % 6)

/** A few things to count, and the answer that a child has chosen. */
function question(topic: number, right: boolean): kit.Picture {
  const { icon } = topics[topic]!
  const count = countOf(topic)
  // The upper row takes the odd one: topic 3 shows 7 things, 4 above and 3 below. Each row is
  // centred by its own length.
  const perRow = Math.ceil(count / 2)
  const things = Array.from({ length: count }, (_, i) => {
    const [row, place] = [Math.floor(i / perRow), i % perRow]
    const inRow = row ? count - perRow : perRow
    return kit.emoji(icon, WIDTH / 2 + (place - inRow / 2) * (SIZE + 34) + 17, 118 + row * (SIZE + 16), SIZE)
  })
  const answers = [count - 1, count, count + 1]
  // The right answer is in the middle. A wrong choice is one too few for odd topics and one too
  // many for even ones.
  const chosen = right ? 1 : topic % 2 ? 0 : 2
  const buttons = answers.map((number, i) => {
    const x = WIDTH / 2 - 210 + i * 160
    const colour = i !== chosen ? 'white' : right ? 'leaf' : 'red'
    const mark = right ? kit.tick(x + 66, 336, 56) : kit.cross(x + 66, 336, 56, kit.colours.red[1])
    return (
      kit.plate(x, 356, 100, 100, colour) +
      kit.lettering(String(number), x + 50, 402, 52, i === chosen ? colour : undefined) +
      (i === chosen ? kit.disc(x + 94, 364, 30, '#fff') + mark : '')
    )
  })
  return kit.picture(
    WIDTH,
    HEIGHT,
    kit.plainGround(WIDTH, HEIGHT, '#bfeaff', '#e8f9ff').svg +
      kit.area(60, 94, WIDTH - 120, 236, '#fff', 30, 0.75) +
      kit.lettering('数一数，一共有几个？', WIDTH / 2, 52, 40) +
      things.join('') +
      buttons.join(''),
  )
}

/**
 * Icons serve as file names, so two topics with the same icon would leave only the later one's
 * pictures.
 */
export const questions: Recipes = {
  [QUESTIONS]: () =>
    Object.fromEntries(
      topics.flatMap(({ icon }, i) => [
        [`${icon}-wrong.jpg`, question(i, false)],
        [`${icon}-right.jpg`, question(i, true)],
      ]),
    ),
}
