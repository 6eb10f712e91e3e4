// biome-ignore-all format: keys side by side

import type { Key } from '../../../src/engine/common/skeletonData'
import { face } from '../friends'
import { at, bubble, disc, emoji, plate, stamp, stroke } from '../kit'
import { acting } from './cast'
import {
  beams,
  bursting,
  clip,
  clips,
  confetti,
  falling,
  glow,
  icon,
  only,
  type Piece,
  popping,
  stars,
  streamers,
  turning,
  twinkling,
  wave,
  words,
} from './effects'
import { usualNames } from './moves'
import { drawing, held, type Rig, scaled } from './rig'
import { openingLock } from './start'

// Register, classmates, stories and books, sign-in, shop and settings.

/** The stamp comes down and leaves its seal. */
const stamping = (text: string, x = 0, y = 0): Rig => {
  // The tool's foot ends at y 10 and its knob reaches up to -162, so a move to y 0 sets the foot
  // on the spot where the seal lies.
  const tool = drawing(
    -70,
    -170,
    70,
    12,
    `${plate(-64, -40, 128, 50, 'wood', 14)}<path d="M-20 -38Q-8 -80 -26 -106H26Q8 -80 20 -38z" fill="#c98f56"/>${disc(0, -128, 34, '#d9a066')}${disc(-10, -138, 9, '#fff', 0.4)}`,
  )
  // Everything hangs on the moment 480: the tool touches down, the seal appears and the ring sets
  // out. The two alpha keys at 480 make the seal jump from 0 to 1 without a fade, hidden under the
  // tool, which rests there until 640 before it lifts and fades. Whoever shifts the landing must
  // shift the seal and the ring with it.
  return clip(
    1300,
    { is: held(stamp(text)), x, y, moves: { alpha: [[0, 0], [480, 0], [480, 1]], scaleX: [[480, 1.1], [620, 1]], scaleY: [[480, 1.1], [620, 1]] } },
    {
      is: tool,
      x,
      y,
      moves: {
        y: [[0, -150], [300, -170, 'quadOut'], [480, 0, 'quadIn'], [640, 0], [1100, -170, 'quadOut']],
        alpha: [[0, 0], [80, 1], [900, 1], [1100, 0]],
      },
    },
    { ...wave(900, 110, '#ffd43b', 480), x, y },
  )
}

/** On the card of a day, which lies far from where the file is placed. */
const smallStamping = (): Rig => scaled(stamping('已领取'), 0.5, -218, 451)

/** Leaves the lines of the certificate free. */
const enrolling = (): Rig => scaled(stamping('入学啦'), 0.75)

/** What a result says, and how it goes on. */
const result = (text: string, glad: boolean): Record<string, Rig> => {
  // The flag picks the name, so that both outcomes can lie in one file: true gives win and
  // win_loop, false gives lost and lost_loop.
  const name = glad ? 'win' : 'lost'
  const picture = icon(glad ? 'trophy' : 'flexed-biceps', 190)
  const title = words(text, 96, glad ? 'orange' : 'sky')
  const back = beams(330, glad ? '#ffe27a' : '#cfeaff')
  // The entrance leaves picture and title standing at y -130 and 40. The loop starts from the same
  // two places with rotation 0 and scale 1 and returns to these values at 2000, so neither the
  // change to the loop nor its repeat makes them jump. A loss gets an empty list in place of
  // confetti and a count of 0 stars.
  return {
    [name]: clip(
      1500,
      turning(back, 1500, 36, false),
      popping(picture, 1500, { y: -130, stays: true }),
      popping(title, 1500, { from: 250, y: 40, stays: true }),
      glad ? confetti(26, 430, 1500, 200) : [],
    ),
    [`${name}_loop`]: clip(
      2000,
      turning(back, 2000, 36, false),
      { is: picture, y: -130, moves: { rotation: [[0, 0], [500, 5, 'sineInOut'], [1500, -5, 'sineInOut'], [2000, 0, 'sineInOut']] } },
      {
        is: title,
        y: 40,
        moves: {
          scaleX: [[0, 1], [1000, 1.05, 'sineInOut'], [2000, 1, 'sineInOut']],
          scaleY: [[0, 1], [1000, 1.05, 'sineInOut'], [2000, 1, 'sineInOut']],
        },
      },
      twinkling(stars, glad ? 8 : 0, 560, 380, 2000),
    ),
  }
}

/**
 * Burst and word are given the clip's full 1100. The word sits 10 above the middle of the burst,
 * as y grows downwards.
 */
const shout = (text: string, colour: 'leaf' | 'sky' | 'plum' | 'orange'): Rig =>
  clip(1100, bursting(stars, 8, 120, 1100), popping(words(text, 54, colour), 1100, { y: -10 }))

/** Over a whole page, without end. */
const party = (): Rig =>
  clip(
    3000,
    falling(
      [
        icon('star', 40),
        icon('sparkles', 46),
        ...['#ff7d6e', '#4fb3ea', '#8edb6b', '#ffd43b'].map((colour) =>
          drawing(-10, -7, 10, 7, `<rect x="-9" y="-6" width="18" height="12" rx="3" fill="${colour}"/>`),
        ),
      ],
      40,
      1500,
      900,
      3000,
    ),
  )

/**
 * The last step overwrites any place a piece brought along, so that ring and sparks share one
 * centre while their own moves stay as they are. Both get the same start, which lets several
 * fireworks go off one after another within a single clip.
 */
const firework = (colour: string, x: number, y: number, from: number, ms: number): Piece[] =>
  [
    { ...wave(ms, 190, colour, from) },
    ...bursting([drawing(-9, -9, 9, 9, disc(0, 0, 7, colour)), icon('sparkles', 34)], 14, 200, ms, from),
  ].map((piece) => ({ ...piece, x, y }))

/** A visitor in a saucer, who brings a prize. */
const saucer = (gift: boolean): Piece['is'] =>
  drawing(
    -200,
    -200,
    200,
    190,
    `<path d="M-92 -20Q-92 -146 0 -146Q92 -146 92 -20z" fill="#dff5ff" opacity=".75"/>${at(face('qvt', 130), -65, -140)}` +
      '<ellipse cy="8" rx="190" ry="56" fill="#9a82e0"/><ellipse cy="-4" rx="190" ry="50" fill="#cdbcff"/><ellipse cy="-22" rx="104" ry="22" fill="#9a82e0"/>' +
      [-130, -66, 0, 66, 130].map((x) => disc(x, 18 - Math.abs(x) * 0.08, 13, '#ffe27a')).join('') +
      (gift ? `${stroke('M0 56v24', 7, '#7659c2')}${emoji('wrapped-gift', -48, 76, 96)}` : ''),
  )
/**
 * The lengths must match the 1400 of the clip that uses them, and both tracks end at the 0 they
 * began with, or the repeat would show a jerk. The tilt peaks at 350 and 1050, so the saucer
 * passes through level at 700, just when it is highest.
 */
const hover: Piece['moves'] = {
  y: [[0, 0], [700, -22, 'sineInOut'], [1400, 0, 'sineInOut']],
  rotation: [[0, 0], [350, 3, 'sineInOut'], [1050, -3, 'sineInOut'], [1400, 0, 'sineInOut']],
}

/**
 * The circles go from large to small because later shapes cover earlier ones; the other way round
 * the largest would hide the rest. The steps of 45 leave rings of equal width around a dark core
 * of 70. The white arcs make the spin visible, since plain circles look the same at any angle.
 */
const hole = (): Piece['is'] =>
  drawing(
    -260,
    -260,
    260,
    260,
    [250, 205, 160, 115, 70]
      .map((r, i) => `<circle r="${r}" fill="${['#cdbcff', '#a48ee6', '#7659c2', '#4a3a94', '#231a52'][i]}"/>`)
      .join('') +
      stroke('M-200 0A200 200 0 0 1 0 -200M200 0A200 200 0 0 1 0 200M-120 30A124 124 0 0 0 30 120M120 -30A124 124 0 0 0 -30 -120', 12, '#fff'),
  )

/**
 * A swipe to the left: after a short wait at 60 the finger travels 150 to -90 and leans over as it
 * goes. It has faded out by 1250, so the jump back to 60 at a restart goes unseen, and the
 * remaining 350 are a pause between two swipes.
 */
const finger = (): Rig =>
  clip(1600, {
    is: drawing(-44, -8, 60, 104, emoji('backhand-index-pointing-up', -36, -4, 100)),
    moves: {
      x: [[0, 60], [250, 60], [1000, -90, 'sineInOut'], [1600, -90]],
      alpha: [[0, 0], [200, 1], [1000, 1], [1250, 0]],
      rotation: [[250, 8], [1000, -14, 'sineInOut']],
    },
  })

/**
 * Two beats of 800 fill the 1600 of the clip, and the scale ends at the 1 it started from, so that
 * the loop closes without a jump.
 */
const book = (): Rig =>
  clip(
    1600,
    turning(beams(92), 1600, 36, false),
    {
      is: icon('open-book', 96),
      moves: {
        scaleX: [[0, 1], [400, 1.12, 'sineInOut'], [800, 1, 'sineInOut'], [1200, 1.12, 'sineInOut'], [1600, 1, 'sineInOut']],
        scaleY: [[0, 1], [400, 1.12, 'sineInOut'], [800, 1, 'sineInOut'], [1200, 1.12, 'sineInOut'], [1600, 1, 'sineInOut']],
      },
    },
    twinkling(stars, 4, 110, 110, 1600),
  )

const playButton = (): Rig => {
  // One list serves both axes, which keeps the button round while it swells by 6 percent. Its last
  // key falls on the clip's end with the first value.
  const pulse: readonly Key[] = [[0, 1], [600, 1.06, 'sineInOut'], [1200, 1, 'sineInOut']]
  // The dark disc lies 6 lower than the white one of the same radius and peeps out as a thick
  // lower edge. The orange disc of 158 leaves a white ring of 18.
  return clip(1200, wave(1200, 220, '#ffd43b'), {
    is: drawing(
      -190,
      -190,
      190,
      196,
      `${disc(0, 6, 176, '#c2570f')}${disc(0, 0, 176, '#fff')}${disc(0, 0, 158, '#ff9d4d')}<path d="M-50 -84L96 0L-50 84z" fill="#fff" stroke="#fff" stroke-width="22" stroke-linejoin="round"/>`,
    ),
    moves: { scaleX: pulse, scaleY: pulse },
  })
}

/**
 * The second ring sets out 150 after the first and gets the larger size, so the two follow each
 * other. The glow flares up within 250 and then takes until the end of the clip to fade.
 */
const arrival = (): Rig =>
  clip(
    1000,
    wave(900, 80, '#ffe27a'),
    { ...wave(1000, 110, '#fff', 150) },
    { is: glow(100), moves: { alpha: [[0, 0], [250, 1, 'quadOut'], [1000, 0]] } },
    bursting(stars, 10, 130, 1000),
  )

const shine = (w: number, h: number): Rig =>
  clip(2200, twinkling([icon('sparkles', 60), icon('star', 44)], 7, w, h, 2200))

/** The light that goes round behind a prize. */
const halo = (r: number): Rig => clip(4000, { is: glow(r * 0.8) }, turning(beams(r), 4000, 72, false))

/** Round the upper part of an emblem, whose face and words stay free. */
const gleam = (): Rig =>
  clip(
    4000,
    Array.from({ length: 7 }, (_, i): Piece => {
      // The angles run from 150 to 390 in steps of 40. With y downwards 270 is the top, so the
      // seven stars climb from the lower left over the top to the lower right: the first stands at
      // about x -139, y 80, the last at x 139, y 80. The 120 degrees between them at the bottom
      // stay empty.
      const angle = ((150 + i * 40) * Math.PI) / 180
      // Neighbours begin at opposite sizes, so one star shrinks while the next one grows.
      const [one, other] = i % 2 ? [0.3, 1] : [1, 0.3]
      // The size comes back to its first value at 4000, the length of the clip, and by then has
      // gone there and back once.
      const size: readonly Key[] = [[0, one], [2000, other, 'sineInOut'], [4000, one, 'sineInOut']]
      // The remainder starts again from the first star picture if there are fewer pictures than
      // places.
      return { is: stars[i % stars.length]!, x: Math.cos(angle) * 160, y: Math.sin(angle) * 160, moves: { scaleX: size, scaleY: size } }
    }),
  )

/** A speech bubble beside the campaign's sprite, which is shown at 0.4. The page writes into it. */
const speaking = (rig: Rig): Rig => ({
  ...rig,
  pictures: { ...rig.pictures, bubble: held(bubble(560, 112, 'right'), 0, 0) },
  parts: [{ name: 'bubble', picture: 'bubble', x: -1660, y: -325, scaleX: 2.5, scaleY: 2.5 }, ...rig.parts],
})

/**
 * Names of moves, parted by spaces, as acting takes them. Both classmates share this list, so a
 * name added here reaches the boy and the girl.
 */
const everyStand = 'df_stand1 df_stand2 df_stand3 df_stand4 PK_stand1 PK_stand2 PK_stand3 walk huanhu kuqi stand idle'
const runner = 'stand ready run jump1 jump2 stop finish'
/**
 * Shared by the six storytellers of the sleep stories.
 */
const talker = 'appear talk stand disappear'
const guide = 'idle talk_1 talk_2 talk_3 talk_4 talk_5 talk_6 talk_7 talk_8 stand talk'

/**
 * Folder, then name, then a function that builds the rig when it is called. An entry must
 * therefore be a function and not a finished rig; acting and only return one, while calls that
 * give a rig at once, such as halo, are wrapped in an arrow.
 */
export const others: Record<string, Record<string, () => Rig>> = {
  'pages/register/animation': {
    selka: acting('selka', guide), main_selka: acting('selka', guide), boy: acting('boy', 'idle talk', 0.76), girl: acting('girl', 'idle talk', 0.76),
    // The stamp's move is named idle here but gaizhang on the sign-in page, so the name is set at
    // the entry and not in the stamping itself.
    eff_choose_role: () => halo(240), gaizhang: only('idle', enrolling),
  },
  'pages/classmateMeeting/animation': {
    class_boy: acting('boy', everyStand, 0.42, 30), girl: acting('girl', everyStand, 0.42, 30), pk_boy: acting('runnerBoy', runner, 0.45), pk_girl: acting('runnerGirl', runner, 0.45),
    eff_born: arrival, eff_class_welcome: () => streamers(), eff_unlock: openingLock, eff_getbook: only('loop', book), eff_game_finish: party, eff_level_update: gleam,
    // Spreading the two results gives four moves, win, win_loop, lost and lost_loop; their names
    // differ, so neither result overwrites the other.
    eff_fight_finish: () => clips({ ...result('完成啦', true), ...result('再接再厉', false) }),
    eff_answer_right: () => clips({ good: shout('不错', 'leaf'), great: shout('真棒', 'sky'), perfect: shout('完美', 'plum'), amazing: shout('太厉害了', 'orange') }),
  },
  'pages/review/wrongBook/wrongBookHome/animation': { fuxi_bm: acting('bimbam', 'fly1 fly2', 1 / 0.42) },
  'pages/expand/expandHome/animation': { tz_bm: acting('bimbam', 'stand1 stand2', 0.7), tz_rk: acting('rokko', 'stand1 stand2', 0.24), tz_yoni: acting('yn', 'stand1 stand2', 0.7) },
  'pages/expand/sleepStory/sleepStoryPage/animation': {
    tivvy_talk: acting('tivvy', talker), yoni: acting('yn', talker), dessa_talk: acting('dessa', talker), bimbam_talk: acting('bimbam', talker), rk_talk: acting('rokko', talker, 0.32), pell_talk: acting('pell', talker),
  },
  'pages/expand/pictureBook/pictureBookPage/animation': { eff_finger: finger },
  'pages/expand/pictureBook/pictureBookPlay/animation': { eff_answer: () => clips({ after: clip(1800, turning(beams(330), 1800, 40, false)), front: clip(1500, bursting(stars, 14, 330, 1500, 150), confetti(22, 400, 1500, 150)) }) },
  'pages/expand/pictureBook/pictureBookAchievementDetail/animation': { eff_getstar: only('appear', () => clip(700, wave(700, 50, '#ffd43b'), bursting(stars, 7, 74, 700))) },
  'pages/expand/pictureBook/pictureBookFinish/animation': {
    eff_heidong: only('idle', () => clip(1600, { is: hole(), moves: { rotation: [[0, 0], [1600, -540, 'quadIn']], scaleX: [[0, 0], [450, 1.4, 'backOut'], [900, 1.4], [1600, 9, 'quadIn']], scaleY: [[0, 0], [450, 1.4, 'backOut'], [900, 1.4], [1600, 9, 'quadIn']], alpha: [[0, 1], [1300, 1], [1600, 0]] } })),
    // The saucer swoops in from the upper left, lands at 800 and bobs once; the words begin at
    // that landing. It is back at its place by 1700, so disappear can take over from scale 1 and
    // rotation 0.
    eff_book_complete1: () => clips({
      demo: clip(1900, turning(beams(330), 1900, 40), { is: saucer(false), moves: { x: [[0, -900], [800, 0, 'backOut']], y: [[0, -260], [800, 0, 'quadOut'], [1250, -30, 'sineInOut'], [1700, 0, 'sineInOut']], rotation: [[0, 20], [800, 0, 'backOut']] } }, popping(words('读完啦', 80), 1900, { from: 800, y: 250, stays: true })),
      disappear: clip(500, { is: saucer(false), moves: { scaleX: [[0, 1], [500, 0, 'backIn']], scaleY: [[0, 1], [500, 0, 'backIn']], rotation: [[0, 0], [500, 180, 'quadIn']] } }),
    }),
    // The three moves meet at the same pose, x 0, scale 1 and rotation 0: appear reaches it at
    // 700, move and loop both start and end there. They can follow each other without a jump.
    eff_book_complete2: () => clips({
      appear: clip(800, { is: saucer(true), moves: { scaleX: [[0, 0], [700, 1, 'backOut']], scaleY: [[0, 0], [700, 1, 'backOut']], rotation: [[0, -180], [700, 0, 'quadOut']] } }),
      move: clip(1400, { is: saucer(true), moves: { x: [[0, 0], [400, -130, 'sineInOut'], [1000, 130, 'sineInOut'], [1400, 0, 'sineInOut']], rotation: [[0, 0], [400, -9, 'sineInOut'], [1000, 9, 'sineInOut'], [1400, 0, 'sineInOut']] } }),
      loop: clip(1400, { is: saucer(true), moves: hover }),
    }),
    eff_play_start: playButton,
  },
  'gallery/animation': { pimmo: acting('pimmo', usualNames.join(' ')) },
  'pages/activity/animation': { active_talk: () => speaking(acting('pimmo', 'opening idle review_001 review_002 review_003 review_004 review_005 review_006 review_007', 0.66)()) },
  'pages/sign/animation': {
    date_rokko: acting('rokko', 'stand walk'), gaizhang: only('gaizhang', smallStamping), eff_piaodai: () => streamers(), eff_xuanzhuan: () => halo(115),
    lihua: only('lihua', () => clip(1900, firework('#ff7d6e', -330, -120, 0, 1100), firework('#ffd43b', 300, -170, 300, 1400), firework('#4fb3ea', -60, -230, 650, 1700), firework('#8edb6b', 420, 60, 850, 1900))),
  },
  'pages/mall/animation': { eff_button_buy: () => shine(460, 150) },
  'pages/me/meHome/animation': { dorrik: acting('dorrik', 'stand', 0.27), bromo: acting('bromo', 'stand', 0.25) },
  'pages/me/mySettings/eyeProtect/animation': { rest_rk_idle: acting('rokko', 'idle', 0.58), rest_rk_swim: acting('rokko', 'Swim', 0.58) },
}
