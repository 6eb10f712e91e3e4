/*
 * Builds the effects of the course pages as rigs, each a set of drawings, parts placed at rest,
 * and named moves whose keys are lists of time, value and easing. `pop` and `burst` make the keys
 * that the effects share: something springing up to size, and stars flying outwards. The lock and
 * the praise mix these with parts of their own, while the voice bars and the report's floating
 * things write their own keys. The table at the end gives a function for each path, so a rig is
 * made only when that function is called.
 */
import type { Key, MoveFile, Part } from '../../../src/engine/common/skeletonData'
import { caption, lock, round, star } from '../kit'
import { drawing, held, type Rig } from './rig'

/**
 * Nothing to see until `start`, then full size 350 ms later with a small overshoot. A start of 0
 * gives two keys at time 0, which agree.
 */
const pop = (start: number): Key[] => [
  [0, 0],
  [start, 0],
  [start + 350, 1, 'backOut'],
]

const spark = drawing(-24, -24, 24, 24, star(-24, -24, 48))

/** Stars that fly out from the middle. */
function burst(count: number, far: number, start: number, ms: number): { parts: Part[]; keys: MoveFile['keys'] } {
  const all = Array.from({ length: count }, (_, i) => {
    // Even steps round the circle, turned by 0.3 radians so that with 8 or 12 stars none flies
    // exactly level or upright.
    const angle = (i * 2 * Math.PI) / count + 0.3
    const flight = (length: number): Key[] => [
      [0, 0],
      [start, 0],
      [start + ms, length, 'quadOut'],
    ]
    // Two alpha keys at `start` switch the star on at once instead of fading it in. It stays full
    // for 60% of the flight: in `unlock`, from 700 to 1120 ms, and is gone at 1400.
    const keys = {
      x: flight(Math.cos(angle) * far),
      y: flight(Math.sin(angle) * far),
      alpha: [
        [0, 0],
        [start, 0],
        [start, 1],
        [start + ms * 0.6, 1],
        [start + ms, 0],
      ] as Key[],
    }
    return { part: { name: `spark${i}`, picture: 'spark' }, keys }
  })
  return {
    parts: all.map(({ part }) => part),
    keys: Object.fromEntries(all.map(({ part, keys }) => [part.name, keys])),
  }
}

/** A lock that shakes, then bursts into stars. */
function unlock(): Rig {
  const { parts, keys } = burst(8, 120, 700, 700)
  // Nine keys from 0 to 640 ms. The first and last are 0 because of `i % 8`, and those between
  // swing from 14 to -14, so the lock is upright again when `grow` starts at 640.
  const shake: Key[] = Array.from({ length: 9 }, (_, i) => [i * 80, i % 8 ? (i % 2 ? 14 : -14) : 0, 'sineInOut'])
  const grow: Key[] = [
    [0, 1],
    [640, 1],
    [900, 1.7, 'quadOut'],
  ]
  const fade: Key[] = [
    [0, 1],
    [700, 1],
    [900, 0],
  ]
  // The sparks come before the lock in the list, so it covers them until it fades between 700 and
  // 900 ms.
  return {
    pictures: { lock: held(lock(84)), spark },
    parts: [...parts, { name: 'lock', picture: 'lock' }],
    moves: {
      stand: { ms: 1400, keys: { ...keys, lock: { rotation: shake, scaleX: grow, scaleY: grow, alpha: fade } } },
    },
  }
}

/** Praise in large letters among stars. */
function praise(text: string, move: string): Rig {
  const ms = 2600
  const { parts, keys } = burst(12, 380, 250, 1300)
  // The middle star stands 34 higher than its neighbours. They pop up at 200, 380 and 560 ms,
  // after the text has begun.
  const stars = [-130, 0, 130].map((x, i) => ({ name: `star${i}`, picture: 'star', x, y: i === 1 ? -130 : -96 }))
  const appear = (start: number) => ({ scaleX: pop(start), scaleY: pop(start) })
  return {
    pictures: { spark, star: drawing(-70, -70, 70, 70, star(-70, -70, 140)), text: held(caption(text, 92, 'orange')) },
    parts: [...parts, ...stars, { name: 'text', picture: 'text', y: 50 }],
    moves: {
      [move]: {
        ms,
        keys: {
          ...keys,
          text: appear(0),
          ...Object.fromEntries(stars.map(({ name }, i) => [name, appear(200 + i * 180)])),
        },
      },
    },
  }
}

/** Bars that rise and fall with a voice. */
function voice(): Rig {
  const bars = [0, 1, 2, 3, 4].map((i) => ({ name: `bar${i}`, picture: 'bar', x: (i - 2) * 20, scaleY: 0.35 }))
  const speak = (ms: number, high: number): MoveFile => ({
    ms,
    keys: Object.fromEntries(
      bars.map(({ name }, i) => {
        // Heights at the five quarter points of the move, with 1 at both ends so that it can
        // repeat. The index makes the bars differ: with `high` 2.6, bar 0 goes 1, 2.6, 1, 1.3, 1
        // and bar 2 goes 1, 2.6, 1.6, 2.6, 1.
        const beats = [1, high, 1 + i * 0.3, high * (0.5 + (i % 3) * 0.25), 1]
        return [name, { scaleY: beats.map((value, beat): Key => [(ms * beat) / 4, value, 'sineInOut']) }]
      }),
    ),
  })
  const bar = drawing(-6, -30, 6, 30, '<rect x="-6" y="-30" width="12" height="60" rx="6" fill="#ff9d4d"/>')
  return {
    pictures: { bar },
    parts: bars,
    moves: { luyin_stop: { ms: 100, keys: {} }, luyin_play: speak(1000, 2.6), luyin_music: speak(800, 2.8) },
  }
}

/** What floats round the study report. */
function party(): Rig {
  // Each move shows one thing by giving the others alpha 0, and swings the part `all` that holds
  // the three.
  const float = (part: string, turn: number): MoveFile => ({
    ms: 3200,
    keys: {
      ...Object.fromEntries(
        ['balloon', 'ribbon', 'rocket'].map((name) => [name, { alpha: [[0, name === part ? 1 : 0]] }]),
      ),
      all: {
        y: [
          [0, 0],
          [1600, -22, 'sineInOut'],
          [3200, 0, 'sineInOut'],
        ],
        rotation: [
          [0, -turn],
          [1600, turn, 'sineInOut'],
          [3200, -turn, 'sineInOut'],
        ],
      },
    },
  })
  // A picture added here must also join the list of names in `float`, or it would show in every
  // move.
  const pictures = {
    balloon: held(round('balloon', 'rose', 110)),
    ribbon: held(round('wrapped-gift', 'plum', 110)),
    rocket: held(round('rocket', 'sky', 110)),
  }
  return {
    pictures,
    parts: [{ name: 'all' }, ...Object.keys(pictures).map((name) => ({ name, picture: name, in: 'all' }))],
    moves: { balloon: float('balloon', 5), ribbon: float('ribbon', 8), rocket: float('rocket', 12) },
  }
}

const folder = 'pages/course'

export const lessonPages: Record<string, () => Rig> = {
  [`${folder}/brave_chanllenge/animation/eff_unlock`]: unlock,
  [`${folder}/brave_chanllenge/animation/eff_finish_practice`]: () => praise('挑战成功', 'stand'),
  [`${folder}/filp_platform/animation/eff_luyin`]: voice,
  [`${folder}/filp_platform/animation/eff_finish`]: () => praise('讲得真棒', 'animation'),
  [`${folder}/study_report/animation/eff_report_red`]: party,
}
