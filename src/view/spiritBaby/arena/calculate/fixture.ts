import { Brio } from '../../../../bridge'
import { show } from '../../../../core/pageFixture'
import { type Class, type FontClip, type Image, loader } from '../../../../engine'
import { EVENT_CALCULATE_ANSWER } from '../../constants'
import { startPet } from '../../fixture'
import { PageConfig, type PageKey } from '../../PageConfig'
import type { ChoiceMode } from './choosing'
import type { GameMode } from './GameMode'
import { modes } from './modes'

/** The verdicts of the questions in this test. */
export const verdicts: boolean[] = []
const hear = (right: boolean) => void verdicts.push(right)

/** Before each test with questions. */
export async function startQuestions(): Promise<void> {
  await startPet()
  // the keys' pictures are loaded by the game's page, below the questions
  await loader.loadAll(PageConfig.CALCULATE.atlas!)
  Brio.eventBus.on(EVENT_CALCULATE_ANSWER, null, hear)
  verdicts.length = 0
}

export const ask = <M extends GameMode>(name: string): Promise<M> =>
  show(modes[name] as Class<M>, PageConfig[name.toUpperCase() as PageKey])

export const value = ({ value }: FontClip): number => Number(value)

/** Files of minus signs. The green one is named like a plus. */
const MINUS = /jian|jiahaolv\.png/

export interface ShownSum {
  left: number
  minus: boolean
  right: number
  result: number
}

/** The sums that a child reads on a question, as it would work them out. */
export function sumsOn(question: object): ShownSum[] {
  const nodes = question as Record<string, FontClip & Image>
  const number = (i: number) => value(nodes[`fc${i}`]!)
  const shown = (left: number, sign: string, right: number): ShownSum => {
    const minus = MINUS.test(nodes[sign]!.skin)
    return { left, minus, right, result: minus ? left - right : left + right }
  }
  // in columns, each digit has a place of its own
  if (nodes.board) return [shown(number(1) * 10 + number(2), 'eqa1', number(3) * 10 + number(4))]
  const signs = ['eqa', 'eqa1', 'eqa2', 'pic1', 'pic2', 'pic3'].filter((name) => nodes[name])
  return signs.map((sign, i) => shown(number(2 * i + 1), sign, number(2 * i + 2)))
}

export const cardsOn = ({ ans1, ans2, ans3, ans4 }: Pick<ChoiceMode, `ans${1 | 2 | 3 | 4}`>): FontClip[] => [
  ans1,
  ans2,
  ans3,
  ans4,
]

/** Asks anew until it is a question of this sort. */
export async function askFor<M extends GameMode>(name: string, suits: (question: M) => boolean): Promise<M> {
  const question = await ask<M>(name)
  for (let i = 0; !suits(question); i++) {
    if (i === 10_000) throw new Error(`${name} never asks that`)
    question.initGame()
  }
  return question
}
