/*
 * Makes the moving figures of the home page and the course list. The friends come from the cast,
 * scaled against the size at which the page draws them and given the usual moves; the sparks and
 * the sky are put together here from small drawings and keys worked out by formula. All end up in
 * one table from path to a function that builds the rig when called.
 */
import type { Part } from '../../../src/engine/common/skeletonData'
import { cloud, emoji, star } from '../kit'
import { type Name, named } from './cast'
import { moveFor, usualNames } from './moves'
import { type Drawing, drawing, type Rig, scaled, withMoves } from './rig'

/** How large the home page draws each friend: their files differ in size, so that all stand equally tall. */
const drawnAt: Partial<Record<Name, number>> = {
  rokko: 0.31,
  tivvy: 0.87,
  qvt: 0.54,
  pell: 0.88,
  bimbam: 0.87,
  yn: 0.87,
  jorp: 0.9,
  morv: 0.65,
  dessa: 0.61,
}
/**
 * The height that page scale and file scale must give together.
 */
const TALL = 0.8

/**
 * Dividing undoes the page's own scale: rokko gets 0.8 / 0.31, about 2.58, and pell 0.8 / 0.88,
 * about 0.91, so both end at 0.8. A friend without an entry in `drawnAt` gets no file here.
 */
const friends = Object.entries(drawnAt).map(([name, scale]) => [
  `pages/homePage/animation/main_${name}`,
  () => withMoves(scaled(named(name as Name), TALL / scale), usualNames, moveFor),
])

const icon = (name: string, size: number): Drawing =>
  drawing(-size / 2, -size / 2, size / 2, size / 2, emoji(name, -size / 2, -size / 2, size))

/** Sparks that twinkle round a button, one after the other. */
function sparks(): Rig {
  const count = 6
  const parts: Part[] = []
  const keys: Record<string, object> = {}
  for (let i = 0; i < count; i++) {
    const angle = (i * 2 * Math.PI) / count + 0.4
    const name = `spark${i}`
    parts.push({ name, x: Math.cos(angle) * 58, y: Math.sin(angle) * 56, picture: 'spark' })
    // Starts are 250 ms apart and a wink lasts 600, so neighbours overlap. The last one ends at
    // 1250 + 600 = 1850, which leaves a pause before the move ends at 2200.
    const start = (i * 1500) / count
    const wink = [
      [0, 0],
      [start, 0],
      [start + 250, 1, 'backOut'],
      [start + 600, 0, 'sineInOut'],
    ] as const
    keys[name] = { scaleX: wink, scaleY: wink }
  }
  const spark = drawing(-15, -15, 15, 15, star(-14, -14, 28))
  return { pictures: { spark }, parts, moves: { stand: { ms: 2200, keys } } }
}

/** What drifts over the hills of the course list: clouds, a balloon, a kite, a butterfly. */
function sky(): Rig {
  const ms = 16000
  // Goes out to x and back once while y dips twice, all from 0 to 0 so that the loop has no seam.
  // The balloon is at -40 after 4 s, level at its far point after 8 s, and at -40 again after 12 s
  // on its way back. A y of 0 gives the clouds a straight path.
  const round = (x: number, y: number) => ({
    x: [[0, 0], [ms / 2, x, 'sineInOut'], [ms, 0, 'sineInOut']],
    y: [[0, 0], [ms / 4, y, 'sineInOut'], [ms / 2, 0, 'sineInOut'], [(ms * 3) / 4, y, 'sineInOut'], [ms, 0, 'sineInOut']],
  }) as const // biome-ignore format: keys in one line
  return {
    pictures: {
      cloud: drawing(0, 0, 200, 110, cloud(0, 0, 200, 0.9)),
      balloon: icon('balloon', 92),
      kite: icon('kite', 84),
      butterfly: icon('butterfly', 46),
    },
    parts: [
      { name: 'cloudFar', x: -760, y: -330, picture: 'cloud', scaleX: 0.7, scaleY: 0.7 },
      { name: 'cloudNear', x: 260, y: -290, picture: 'cloud' },
      { name: 'balloon', x: -420, y: -190, picture: 'balloon' },
      { name: 'kite', x: 520, y: -160, picture: 'kite' },
      { name: 'butterfly', x: -120, y: 300, picture: 'butterfly' },
    ],
    moves: {
      stand: {
        ms,
        keys: {
          cloudFar: round(160, 0),
          cloudNear: round(-220, 0),
          balloon: round(60, -40),
          kite: round(-80, 30),
          butterfly: round(320, -50),
        },
      },
    },
  }
}

export const mainPages: Record<string, () => Rig> = {
  ...Object.fromEntries(friends),
  'pages/homePage/animation/eff_button_sub': sparks,
  'pages/courseList/animation/eff_course_bg': sky,
}
