// biome-ignore-all format: keys side by side
import type { Key } from '../../../src/engine/common/skeletonData'
import { face } from '../friends'
import { at, cloud, disc, emoji, lettering, padlock, shade, stroke } from '../kit'
import { acting } from './cast'
import {
  beams,
  bursting,
  clip,
  clips,
  confetti,
  floating,
  glow,
  icon,
  only,
  type Piece,
  popping,
  stars,
  strewn,
  turning,
  twinkling,
  wave,
  words,
} from './effects'
import { drawing, type Rig, scaled } from './rig'

// The way into the app, its home and its lessons.

/** Small on the sheet, for it is only a blend of colours. */
const sky = (): Piece => {
  // 100 by 60, drawn 16 times as large, covers 1600 by 960.
  const { defs, fill } = shade('#4b3f9e', '#8f7be0')
  return {
    is: drawing(-50, -30, 50, 30, `<defs>${defs}</defs><rect x="-50" y="-30" width="100" height="60" fill="${fill}"/>`),
    scaleX: 16,
    scaleY: 16,
  }
}

/**
 * Ends at the angle it began with, so it can repeat without a jerk. `arriving` meets the same -6
 * degrees and must change along with it.
 */
const earth = (): Piece => ({
  is: icon('globe-showing-asia-australia', 360),
  moves: { rotation: [[0, -6], [1500, 6, 'sineInOut'], [3000, -6, 'sineInOut']] },
})

/** One half of a way round the earth: `before` it for the first half of the time, or behind it for the second. */
const orbit = (name: string, ms: number, r: number, size: number, before: boolean): Piece => ({
  is: icon(name, size),
  moves: {
    x: Array.from({ length: 13 }, (_, i): Key => [(ms * i) / 12, -Math.cos((i * Math.PI) / 6) * r]),
    y: Array.from({ length: 13 }, (_, i): Key => [(ms * i) / 12, Math.sin((i * Math.PI) / 6) * r * 0.35]),
    alpha: before
      ? [[0, 1], [ms / 2, 1], [ms / 2, 0]]
      : [[0, 0], [ms / 2, 0], [ms / 2, 1]],
  },
})

/** The app's name above the earth. */
const title = (): Piece => ({ is: words('快乐学思维', 132), y: -312 })

/**
 * From back to front: the rocket behind, the earth, the rocket before it. Both rockets fly the
 * same path and trade places at 1500 ms, where x is 290 and the rocket is clear of the earth,
 * which reaches only 180. In the first half y goes down to about 101, so the near way passes below
 * the middle.
 */
const round = [orbit('rocket', 3000, 290, 90, false), earth(), orbit('rocket', 3000, 290, 90, true)]

/**
 * Comes in when `from` is below `to`, else goes away. Coming in, it turns from -90 to -6 and
 * overshoots its size a little; leaving, it starts from -6 and spins on to 120 while it shrinks.
 * Either way it joins `earth` at full size and -6 degrees.
 */
const arriving = (ms: number, from: number, to: number): Piece => ({
  ...earth(),
  moves: {
    scaleX: [[0, from], [ms, to, from < to ? 'backOut' : 'backIn']],
    scaleY: [[0, from], [ms, to, from < to ? 'backOut' : 'backIn']],
    rotation: [[0, from < to ? -90 : -6], [ms, from < to ? -6 : 120]],
  },
})

/**
 * Pilot, body and propeller are three pieces that share the keys of `fly`, so they stay together
 * only as long as each of them spreads it.
 */
const plane = (): Rig => {
  const wing = '#ff7d6e'
  const body =
    `<path d="M-150 -20Q-60 -76 70 -62Q150 -50 160 0Q150 46 60 52Q-70 56 -150 6z" fill="#ffd43b"/>` +
    `<path d="M-148 2Q-60 40 158 8Q146 46 60 52Q-70 56 -150 6z" fill="#f2b01e"/>` +
    `<path d="M-160 -14L-196 -86Q-176 -100 -150 -86L-108 -34z" fill="${wing}"/>` +
    `<path d="M-20 16L-84 92Q-64 108 -34 96L62 26z" fill="${wing}"/>` +
    `<path d="M0 -62Q20 -118 78 -100Q100 -88 100 -58Q50 -70 0 -62z" fill="#dff5ff" opacity=".8"/>` +
    emoji('star', -86, -38, 48)
  // Draws back by 50 and sinks by 16 for 350 ms, then speeds off to the upper right until the clip
  // ends at 1300. The turn is done by 900, while the plane is still gathering speed.
  const fly = {
    x: [[0, 0], [350, -50, 'quadOut'], [1300, 1500, 'quadIn']],
    y: [[0, 0], [350, 16, 'quadOut'], [1300, -620, 'quadIn']],
    rotation: [[0, 0], [350, 6, 'quadOut'], [900, -18, 'sineInOut']],
  } satisfies Piece['moves']
  const pilot = face('rokko', 100)
  // The pilot comes first so that the body covers what is below the window. The propeller flips
  // between full and a fifth of its height every 50 ms; its 27 keys end at 26 * 50 = 1300, just
  // with the clip.
  return clip(
    1300,
    { is: drawing(-60, -160, 70, -40, at(pilot, -10, -152)), moves: { ...fly, alpha: [[0, 0], [1, 1]] } },
    { is: drawing(-210, -130, 170, 112, body), moves: fly },
    {
      is: drawing(-16, -76, 16, 76, `<ellipse rx="11" ry="70" fill="#fff" opacity=".85"/>${disc(0, 0, 14, '#ff7d6e')}`),
      x: 166,
      y: -2,
      moves: { ...fly, scaleY: Array.from({ length: 27 }, (_, i): Key => [i * 50, i % 2 ? 0.2 : 1]) },
    },
  )
}

/** Digits with faces that hop one after the other. */
const digits = (): Rig => {
  // One for each digit below, taken by index, so a longer row of digits needs more colours.
  const colours = ['orange', 'sky', 'leaf', 'rose', 'plum'] as const
  // The joint lies at the feet, so that squashing a digit presses it down to the ground instead of
  // shrinking it round its middle.
  const one = (digit: string, i: number) =>
    drawing(
      -60,
      -160,
      60,
      6,
      stroke('M-14 -26v22M14 -26v22', 9, '#5b3a1e') +
        lettering(digit, 0, -90, 150, colours[i]) +
        [-13, 13].map((x) => disc(x, -98, 9, '#fff') + disc(x + 1, -97, 5, '#3b2a1c')).join('') +
        stroke('M-9 -78q9 9 18 0', 4, '#3b2a1c'),
    )
  return clip(
    2500,
    [...'12345'].map((digit, i): Piece => {
      // The jumps start at 300, 620, 940, 1260 and 1580. Each digit takes off before the one on
      // its left has landed, 460 ms after its own start, and the last comes to rest at 2280,
      // within the 2500 of the clip. `hop` has to stay above 120, for the crouch begins that much
      // earlier.
      const hop = 300 + i * 320
      return {
        is: one(digit, i),
        x: (i - 2) * 116,
        moves: {
          y: [[hop, 0], [hop + 230, -56, 'quadOut'], [hop + 460, 0, 'quadIn']],
          scaleY: [[0, 1], [hop - 120, 1], [hop, 0.86, 'quadOut'], [hop + 120, 1.06, 'quadOut'], [hop + 460, 1], [hop + 540, 0.9], [hop + 700, 1]],
        },
      }
    }),
  )
}

/** Stars that wink round a button, one after the other. */
const winking = (count = 6): Rig =>
  clip(
    2200,
    Array.from({ length: count }, (_, i): Piece => {
      const angle = (i * 2 * Math.PI) / count + 0.4
      // A time here, not the function `at` from the kit, which it hides. With six stars they start
      // 250 ms apart, and the last is gone at 1250 + 600 = 1850, which leaves a pause before the
      // round repeats. Starts stay below 1500 for any count, so every wink fits into 2200.
      const at = (i * 1500) / count
      // Used for both directions, so that a star keeps its shape while it grows and shrinks.
      const wink: readonly Key[] = [[at, 0], [at + 250, 1, 'backOut'], [at + 600, 0, 'sineInOut']]
      return { is: icon('star', 30), x: Math.cos(angle) * 58, y: Math.sin(angle) * 56, moves: { scaleX: wink, scaleY: wink } }
    }),
  )

/**
 * Everything here fills the same 16 seconds. The butterfly and the bee cross in opposite
 * directions, and only the butterfly, with index 0, flaps by narrowing every other 100 ms.
 */
const life = (): Rig =>
  clip(
    16000,
    [0, 1, 2, 3].map((i): Piece => {
      // `wrap` is when the cloud reaches the right end at 950. Two keys at that one time make it
      // jump to -950, out of which it drifts back to where it began.
      const [size, wrap] = [260 - i * 34, 16000 * (1 - i * 0.22)]
      // Start and `wrap` use the same 0.22 so that the speed never changes. The second cloud
      // starts at -532 and covers 1482 in 12480 ms, then 418 in the remaining 3520: both times
      // 1900 in 16000. Change one 0.22 without the other and the cloud moves unevenly.
      const here = -950 + i * 0.22 * 1900
      return {
        is: drawing(0, 0, size + 8, size * 0.62, cloud(4, 4, size, 0.7)),
        y: -330 + i * 46,
        moves: { x: [[0, here], [wrap, 950], [wrap, -950], [16000, here]] },
      }
    }),
    twinkling([icon('sparkles', 40)], 8, 1500, 640, 16000),
    ['butterfly', 'honeybee'].map(
      (name, i): Piece => ({
        is: icon(name, 52),
        moves: {
          x: [[0, -880 + i * 1760], [16000, 880 - i * 1760]],
          y: Array.from({ length: 17 }, (_, k): Key => [k * 1000, i * -150 + (k % 2 ? 60 : 130), 'sineInOut']),
          scaleX: Array.from({ length: 161 }, (_, k): Key => [k * 100, k % 2 && !i ? 0.55 : 1]),
        },
      }),
    ),
  )

export const openingLock = (): Rig => {
  // Draws the whole padlock both times and cuts it at y = -10, so the halves meet without a gap.
  // Both use the id "c", which does no harm because `build` gives the ids of each picture their
  // own prefix.
  const half = (top: boolean) =>
    drawing(
      -60,
      -70,
      60,
      70,
      `<clipPath id="c"><rect x="-70" y="${top ? -80 : -10}" width="140" height="${top ? 70 : 90}"/></clipPath><g clip-path="url(#c)">${padlock(-60, -64, 120)}</g>`,
    )
  // Shared by both halves, so that they fade together once the lock has been seen open.
  const gone = [[900, 1], [1200, 0]] as const
  // The halves shake with the same keys until 430 and look like one lock. Only then does the upper
  // one spring up by 26, and the beams start to show at 450. Change the shaking in both or the
  // lock comes apart too early.
  return clip(
    1300,
    { ...beams(170), moves: { alpha: [[0, 0], [450, 0], [650, 1], [1300, 0]], rotation: [[0, 0], [1300, 40]] } },
    { is: half(true), moves: { rotation: [[0, 0], [120, -7], [240, 7], [360, -5], [430, 0]], y: [[430, 0], [620, -26, 'backOut']], alpha: gone } },
    { is: half(false), moves: { rotation: [[0, 0], [120, -7], [240, 7], [360, -5], [430, 0]], alpha: gone } },
    wave(1100, 110, '#ffe27a', 450),
    bursting(stars, 10, 190, 1300, 450),
  )
}

/** Dims a bright page behind what shines, up to the edges of any screen. */
const dusk = (ms: number): Piece => ({
  is: drawing(-10, -10, 10, 10, '<rect x="-10" y="-10" width="20" height="20" opacity=".5"/>'),
  scaleX: 110,
  scaleY: 110,
  moves: { alpha: [[0, 0], [250, 1], [ms - 250, 1], [ms, 0]] },
})

/** Praise over the whole page. It stays where the page waits for a tap and is dark already. */
const praise = (text: string, stays = false, ms = 1900): Rig =>
  clip(
    ms,
    stays ? [] : dusk(ms),
    turning(beams(330), ms, 40),
    confetti(26, 420, ms, 100),
    popping(words(text, 110), ms, { from: 80, stays }),
    [-1, 0, 1].map((side) =>
      popping(icon('glowing-star', side ? 100 : 130), ms, { from: 260 + Math.abs(side) * 140, stays, x: side * 130, y: side ? -116 : -150 }),
    ),
  )

/** Bars that stand still or dance to a voice. */
const voice = (count: number, ms: number, lively: boolean): Rig =>
  clip(
    ms,
    Array.from(
      { length: count },
      (_, i): Piece => ({
        is: drawing(-5, -27, 5, 27, '<rect x="-4" y="-26" width="8" height="52" rx="4" fill="#ff9d4d"/>'),
        x: (i - (count - 1) / 2) * 15,
        scaleY: lively ? 1 : 0.25 + 0.2 * (i % 3),
        moves: lively
          ? {
              scaleY: Array.from(
                { length: 5 },
                (_, k): Key => [(ms * k) / 4, k === 4 ? 0.3 + 0.25 * (i % 3) : 0.3 + 0.7 * Math.abs(Math.sin(i * 2.4 + k * 1.9)), 'sineInOut'],
              ),
            }
          : undefined,
      }),
    ),
  )

const ornament = (name: string): Rig =>
  clip(2400, turning(beams(90, '#ffb3a8'), 2400, 36, false), floating(icon(name, 90), 2400, 14))

/**
 * Gives a recipe, not a finished rig, like the other entries of the table. A page scale of 0.31 is
 * passed on as 0.31 / 0.8 = 0.3875.
 */
const home = (name: Parameters<typeof acting>[0], roleScale: number) => acting(name, 'stand click', roleScale / 0.8)

/**
 * Folder, then file name, then a recipe. The two keys are joined with a slash to make the path
 * that pages ask for, so a changed key loses its figure. Recipes are functions, so a rig is put
 * together only when someone calls for it.
 */
export const start: Record<string, Record<string, () => Rig>> = {
  'common/animation': { role_rokko: acting('rokko', 'stand walk', 1 / 0.26) },
  'pages/launch/animation': {
    // The three idle moves follow on from each other: the earth grows to full size, rocks with the
    // rocket round it, then shrinks away. The title stands in each at the same place and so does
    // not jump when they change.
    app_qidong: () => clips({
      bg: clip(2000, sky(), strewn(glow(10, '#fff8d6'), 40, 1460, 800), twinkling(stars, 16, 1400, 760, 2000), twinkling([glow(14, '#fff8d6')], 30, 1460, 800, 2000)),
      idle1: clip(700, title(), arriving(700, 0.55, 1)),
      idle2: clip(3000, title(), round),
      idle3: clip(600, title(), arriving(600, 1, 0.1)),
    }),
    quibo_s_rokko: acting('rokko', 'stand', 1 / 0.28),
  },
  'pages/login/animation': { login_rokko: acting('rokko', 'stand fly_up', 1 / 0.68), login_plane: only('fly_out', () => scaled(plane(), 0.7)), login_number: () => scaled(digits(), 0.55) },
  'pages/homePage/animation': {
    main_rokko: home('rokko', 0.31), main_tivvy: home('tivvy', 0.87), main_qvt: home('qvt', 0.54), main_pell: home('pell', 0.88), main_bimbam: home('bimbam', 0.87),
    main_yn: home('yn', 0.87), main_jorp: home('jorp', 0.9), main_morv: home('morv', 0.65), main_dessa: home('dessa', 0.61),
    eff_button_sub: winking,
  },
  'pages/courseList/animation': { eff_course_bg: life },
  'pages/course/brave_chanllenge/animation': { eff_unlock: openingLock, eff_finish_practice: () => praise('挑战成功') },
  'pages/course/filp_platform/animation': {
    // The bars are all one drawing, so they take a single place on the sheet; the moves differ
    // only in scale and keys.
    eff_luyin: () => clips({ luyin_stop: voice(7, 400, false), luyin_play: voice(7, 1000, true), luyin_music: voice(7, 1000, true) }),
    eff_finish: only('animation', () => praise('讲得真棒', true)),
  },
  'pages/course/study_report/animation': { eff_report_red: () => clips({ stand: ornament('trophy'), animation: ornament('star'), idle: ornament('red-heart') }) },
}
