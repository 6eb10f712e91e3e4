// biome-ignore-all format: keys side by side
import type { Key } from '../../../src/engine/common/skeletonData'
import { friend } from '../friends'
import { disc, emoji, type Picture, picture, plate, stroke, tick } from '../kit'
import { acting, guests, type Name, named } from './cast'
import {
  beams,
  bursting,
  clip,
  clips,
  confetti,
  glow,
  icon,
  only,
  type Piece,
  popping,
  ring,
  stars,
  turning,
  wave,
} from './effects'
import { library, type MoveName, moveFor } from './moves'
import { type Drawing, drawing, fitting, held, type Rig, scaled, withMoves } from './rig'

// The arena and its games.

/** A frame of light jumps from card to card and stays on the chosen one. */
const choosing = (chosen: number): Rig => {
  // Card centres in reading order: `chosen` 0 is top left, 1 top right, 2 bottom left, 3 bottom
  // right. The frame takes its stops from this table, and the beams and stars take their place
  // from it.
  const places = [[114, -104], [377, -104], [114, 118], [377, 118]] as const
  // One round clockwise, back to the first card, then the chosen one as sixth stop. The order is
  // 0, 1, 3, 2 because going by number would cut across the middle. When `chosen` is 0 the last
  // two stops are the same card, so the frame rests there from 680 ms on.
  const way = [0, 1, 3, 2, 0, chosen]
  // Two equal keys hold the frame for 169 ms and the next pair starts 1 ms later, so it jumps
  // instead of gliding. On the y axis stop 1 gives [170, -104] and [339, -104], and stop 2 goes on
  // with [340, 118].
  const steps = (axis: 0 | 1) =>
    way.flatMap((card, i): Key[] => [[i * 170, places[card]![axis]], [i * 170 + 169, places[card]![axis]]])
  const [x, y] = places[chosen]!
  const end = 1900
  // The end of the last stop, 6 × 170 = 1020 ms. The beams stay at alpha 0 until then and are full
  // at 1220. A longer `way` moves this along by itself, but it must still leave room before `end`,
  // since the frame fades out over the last 200 ms.
  const there = way.length * 170
  return clip(
    end,
    { ...beams(230), x, y, moves: { rotation: [[0, 0], [end, 60]], alpha: [[0, 0], [there, 0], [there + 200, 1], [end, 0]] } },
    {
      is: drawing(
        -124,
        -106,
        124,
        106,
        '<rect x="-114" y="-96" width="228" height="192" rx="34" fill="#fff6c9" fill-opacity=".35" stroke="#ffd43b" stroke-width="14"/>',
      ),
      moves: { x: steps(0), y: steps(1), alpha: [[0, 1], [end - 200, 1], [end, 0]] },
    },
    bursting(stars, 12, 210, end, there).map((piece) => ({ ...piece, x, y })),
  )
}

// game 1: a figure behind a screen. Its file hangs far below the scene, at 52, 2354.

const shadow = ({ width, height, svg }: Picture): Picture =>
  picture(
    width,
    height,
    `<filter id="s"><feColorMatrix values="0 0 0 0 .2 0 0 0 0 .17 0 0 0 0 .32 0 0 0 1 0"/></filter><g filter="url(#s)">${svg}</g>`,
  )

/**
 * The origin lies just under the lit cloth, which ends at y -14; the wooden border goes on to 30
 * and the legs to 250. Screen and friends are placed at the same point, so moving the cloth in
 * this drawing shifts it against the figures.
 */
const screen = drawing(
  -250,
  -414,
  250,
  270,
  `<path d="M-206 0v250M206 0v250" stroke="#a86f3a" stroke-width="26" stroke-linecap="round"/>${plate(-240, -410, 480, 440, 'wood', 40)}<rect x="-206" y="-378" width="412" height="364" rx="18" fill="#ffe9b0"/><ellipse cy="-196" rx="176" ry="168" fill="#ffd980" opacity=".8"/>`,
)

/**
 * Builds eight moves in one rig: for each of two friends a shadow walking in (1), a shadow
 * breathing (4) and the friend hopping in full colour (2), and two more with the screen alone
 * (lu3, lu6).
 */
function shadowPlay(): Rig {
  // Where the screen stands in the scene, less where the file hangs: 474 - 52 = 422 across and 832
  // - 2354 = -1522 down. If the file's place changes, the second number of each pair must follow.
  const at = { x: 474 - 52, y: 832 - 2354 }
  const stage = { is: screen, ...at }
  const behind = (who: Name): Piece => ({ is: held(shadow(friend(who, 298)), 0.5, 1), ...at })
  const plays = ([['lu', 'tivvy'], ['xiong', 'selka']] as const).flatMap(([scene, who]): [string, Rig][] => {
    // The shadow serves moves 1 and 4. Move 2 draws the same friend without the filter, at the
    // same size and place, so that the coloured one appears just where the shadow stood.
    const figure = behind(who)
    // In the walk, seven y keys 150 ms apart run from 500 to 1400 and lift the shadow by 18 at the
    // odd ones. That makes three steps, and the last lands at 1400, when x arrives too.
    return [
      [
        `${scene}1`,
        clip(
          1600,
          { ...stage, moves: { scaleY: [[0, 0.6], [400, 1, 'backOut']], alpha: [[0, 0], [150, 1]] } },
          {
            ...figure,
            moves: {
              x: [[500, -170], [1400, 0, 'quadOut']],
              alpha: [[0, 0], [500, 0], [800, 1]],
              y: Array.from({ length: 7 }, (_, i): Key => [500 + i * 150, i % 2 ? -18 : 0, 'sineInOut']),
            },
          },
        ),
      ],
      [
        `${scene}4`,
        clip(700, stage, { ...figure, moves: { scaleY: [[0, 1], [200, 1.06, 'sineInOut'], [450, 0.97, 'sineInOut'], [700, 1, 'sineInOut']] } }),
      ],
      [
        `${scene}2`,
        clip(
          2000,
          stage,
          bursting(stars, 12, 360, 2000, 100).map((piece) => ({ ...piece, x: at.x, y: at.y - 200 })),
          {
            is: held(friend(who, 298), 0.5, 1),
            ...at,
            moves: {
              y: [
                [0, 0],
                [250, -110, 'quadOut'],
                [500, 0, 'quadIn'],
                [750, -110, 'quadOut'],
                [1000, 0, 'quadIn'],
                [1250, -70, 'quadOut'],
                [1500, 0, 'quadIn'],
              ],
              scaleX: [[0, 1], [300, 1.12]],
              scaleY: [[0, 1], [300, 1.12]],
            },
          },
        ),
      ],
    ]
  })
  return clips({
    lu3: clip(1000, stage),
    ...Object.fromEntries(plays),
    lu6: clip(400, { ...stage, moves: { rotation: [[0, 0], [100, -2], [220, 2], [320, -1], [400, 0]] } }),
  })
}

/**
 * The hand comes down at 450 ms, and the ring is given the same 450, so a change to one needs the
 * other. The squeeze from 380 to 480 spans the touch.
 */
const tapping = (): Rig =>
  clip(
    1200,
    { ...wave(1000, 46, '#ffd43b', 450), y: 4 },
    {
      is: drawing(-52, -24, 92, 112, `<g transform="rotate(-18)">${emoji('backhand-index-pointing-up', -44, -6, 104)}</g>`),
      moves: {
        y: [[0, 26], [450, 0, 'quadIn'], [650, 0], [1200, 26, 'sineInOut']],
        scaleX: [[380, 1], [480, 0.92], [700, 1]],
        scaleY: [[380, 1], [480, 0.92], [700, 1]],
      },
    },
  )

const starBurst = (): Rig =>
  clip(900, { is: glow(90), moves: { alpha: [[0, 0], [200, 0.9], [900, 0]] } }, popping(icon('star', 96), 900), bursting(stars, 8, 120, 900, 60))

/** A big button on its post. */
const buzzer = (): Rig =>
  clip(
    700,
    { is: drawing(-120, -120, 120, 8, `${plate(-112, -104, 224, 104, 'orange', 40)}<ellipse cy="-104" rx="92" ry="26" fill="#c2570f"/>`) },
    {
      is: drawing(
        -92,
        -142,
        92,
        34,
        `<path d="M-80 -40V6Q0 46 80 6V-40z" fill="#3d8a2c"/><ellipse cy="-46" rx="80" ry="38" fill="#8edb6b"/>${tick(-40, -88, 80, '#fff')}`,
      ),
      y: -118,
      moves: { y: [[0, 0], [120, 30, 'quadOut'], [260, 30], [520, 0, 'backOut']] },
    },
    { ...wave(700, 120, '#fff', 140), y: -140, scaleY: 0.5 },
  )

/**
 * The glow starts and ends at alpha 0.4, so the frame shows no jump if the move is repeated.
 */
const right = (): Rig =>
  clip(
    1200,
    {
      is: drawing(-205, -128, 205, 128, '<rect x="-194" y="-117" width="388" height="234" rx="34" fill="none" stroke="#ffd43b" stroke-width="16"/>'),
      moves: { alpha: [[0, 0.4], [600, 1, 'sineInOut'], [1200, 0.4, 'sineInOut']] },
    },
    bursting(stars, 12, 230, 1200),
  )

/** Four friends in one file, and the hammer that hits them. */
function moles(): Rig {
  // Skin name on the left, cast name on the right. The skins and the prefixes of their pictures
  // are made from this table, so another friend needs one more entry here.
  const who: Record<string, Name> = { kestrop: 'qvt', fulmo: 'bimbam', tavvik: 'selka', snorrel: 'yn' }
  const skins: Record<string, Record<string, string>> = {}
  // The skeleton that all four share: parts and places come from this figure, and the others give
  // their pictures alone.
  const figure = scaled(named('bimbam'), 0.45)
  const pictures = { ...figure.pictures }
  // Drawn lying to the left of its grip at 0, 0, so that a turn of the part swings the head round
  // the grip.
  const hammer = drawing(-262, -66, 20, 66, stroke('M0 0H-180', 26, '#a86f3a') + plate(-250, -60, 84, 120, 'red', 24))
  for (const [skin, name] of Object.entries(who)) {
    const own = named(name)
    skins[skin] = {}
    for (const part of figure.parts) {
      // Parts without a picture carry movement for others and have nothing to swap, so they get no
      // entry in a skin.
      if (!part.picture) continue
      // a tail that only some of them have is left out
      pictures[`${skin}/${part.picture}`] = own.pictures[part.picture]!
      // A skin maps a part's name to a picture under its own prefix, so the four sets of
      // like-named pictures stay apart in one file.
      skins[skin][part.name] = `${skin}/${part.picture}`
    }
  }
  // The hammer rests at alpha 0 and turned by 40, which holds its head up. The move cz sets its
  // alpha to 1 and brings it down by 46 within 110 ms.
  const rig = {
    pictures: { ...pictures, hammer },
    parts: [...figure.parts, { name: 'hammer', picture: 'hammer', x: 23, y: -34, rotation: 40, alpha: 0 }],
    skins,
  }
  // Picked by hand and not through `moveFor`, which would read idle as stand; here the friends
  // dance. `satisfies` makes a name that the library lacks an error at compile time.
  const moves = { idle: 'dance', sheng: 'rise', suo: 'sink', yun: 'dizzy' } satisfies Record<string, MoveName>
  return {
    ...rig,
    moves: {
      ...Object.fromEntries(Object.entries(moves).map(([name, move]) => [name, fitting(library[move], rig)])),
      cz: {
        ms: 350,
        keys: { size: { alpha: [[0, 0]] }, hammer: { alpha: [[0, 1]], rotation: [[0, 0], [110, -46, 'quadIn'], [170, -36], [350, 0, 'sineInOut']] } },
      },
    },
  }
}

const difference = (): Rig =>
  clip(500, {
    is: ring(46, '#ff5a4d', 9),
    moves: {
      scaleX: [[0, 0.2], [350, 1, 'backOut']],
      scaleY: [[0, 0.2], [350, 1, 'backOut']],
      alpha: [[0, 0], [80, 1]],
      rotation: [[0, -90], [400, 0]],
    },
  })

// game 9: fish that look to the left, a little above their place

const fish = (body: string, fins: string, mark = ''): { body: Drawing; tail: Drawing } => ({
  body: drawing(
    -190,
    -100,
    120,
    100,
    `<path d="M-60 -60Q-10 -108 50 -52z" fill="${fins}"/><path d="M-30 60Q0 100 40 52z" fill="${fins}"/><path d="M-180 6Q-130 -76 -20 -74Q70 -70 110 0Q70 70 -20 74Q-130 76 -180 6z" fill="${body}"/><path d="M-150 34Q-70 70 20 58Q84 46 108 4Q70 70 -20 74Q-110 76 -150 34z" fill="#fff" opacity=".35"/>${mark}${disc(-120, -18, 17, '#fff')}${disc(-124, -18, 9, '#3b2a1c')}${stroke('M-168 26Q-150 36 -138 26', 6, '#5b3a1e')}${disc(-100, 20, 13, '#ff8f8f', 0.5)}<path d="M-40 -6Q-4 18 -36 42Q0 40 14 6z" fill="${fins}"/>`,
  ),
  tail: drawing(-10, -80, 110, 80, `<path d="M0 0Q40 -76 100 -66Q76 -20 80 0Q76 20 100 66Q40 76 0 0z" fill="${fins}"/>`),
})
/**
 * Marks are bare SVG that `fish` puts over the body and its light belly but under eyes and mouth,
 * so they cannot cover the face.
 */
const stripes = (colour: string) => stroke('M-40 -66Q-20 0 -40 66M10 -66Q30 0 10 66M56 -48Q70 0 56 48', 15, colour)
const spots = (colour: string) =>
  [[-40, -36], [10, -20], [56, 8], [-10, 30], [36, -46], [60, -24]]
    .map(([x, y]) => disc(x!, y!, 11, colour))
    .join('')
/**
 * Each key becomes the name of a move in the one file `yu`, so a fish added here is also a move
 * there.
 */
const kinds = {
  jinyu: fish('#ff9d4d', '#ffd43b'),
  l: fish('#62b8f0', '#2f86bd', stripes('#ffe27a')),
  caoyu: fish('#8edb6b', '#56ab3f'),
  caoyu2: fish('#8edb6b', '#ff8fa3', spots('#fff')),
  w: fish('#cdbcff', '#9a82e0', stripes('#fff')),
  my: fish('#ffb3c0', '#e77a90', spots('#ff5a7a')),
}
/**
 * The tail goes in before the body, whose end at x 110 overlaps the tail's root at 96. It narrows
 * towards that root twice while the body rocks once, and both end as they began, so the move can
 * repeat.
 */
const swimming = ({ body, tail }: { body: Drawing; tail: Drawing }): Rig =>
  clip(
    1200,
    {
      is: tail,
      x: 96,
      y: -48,
      moves: { scaleX: [[0, 1], [300, 0.55, 'sineInOut'], [600, 1, 'sineInOut'], [900, 0.55, 'sineInOut'], [1200, 1, 'sineInOut']] },
    },
    { is: body, y: -48, moves: { rotation: [[0, -2], [600, 2, 'sineInOut'], [1200, -2, 'sineInOut']] } },
  )

/**
 * Looks the guest up by key and hands back a maker, not a rig, as the table below wants. The names
 * of the moves are one string with spaces between.
 */
const guest = (who: keyof typeof guests, moves: string, shownAt = 1) => acting(guests[who], moves, shownAt)
/**
 * `moveFor` reads these as stand, jump and refuse.
 */
const inTable = 'daiji tiao yaotou'
/**
 * `moveFor` reads these as stand, leaveGlad and leaveSad: the guest waits, then goes off to the
 * side in one mood or the other.
 */
const walker = 'daiji zou_kaixin zou_bukaixin'
/** A guest who stands right of the picture that it shows. */
const poser = (who: keyof typeof guests) => () =>
  withMoves(scaled(named(guests[who]), 1, 0, -40), ['daiji', 'pz1', 'pz2', 'pz3'], moveFor)

/**
 * Folder first, then file name, then a function that makes the rig, so that a figure is put
 * together when it is asked for and not while the table loads.
 */
export const games: Record<string, Record<string, () => Rig>> = {
  'spiritBaby/arena/animation': { eff_dup_choose: () => clips({ chooce_1: choosing(0), chooce_2: choosing(1), chooce_3: choosing(2) }) },
  'spiritBaby/arena/sudoku_game/spine': { hg: () => clips({ idle: clip(1500, turning(beams(200), 1500), popping(icon('crown', 160), 1500), confetti(16, 260, 1500)) }) },
  'spiritBaby/arena/watch_game/page/animation': {
    '01': shadowPlay,
    click: only('click', tapping),
    xing: only('idle', starBurst),
    gk11: only('01', buzzer), gk16: only('01', right), gk_15: moles, gk_19: only('01', difference),
    yu: () => clips(Object.fromEntries(Object.entries(kinds).map(([name, kind]) => [name, swimming(kind)]))),
    '09': acting('pell', 'daiji right wrong', 1.25),
    gux_f: guest('gux', inTable, 1.45), wibf: guest('wib', inTable, 1.45), jovf: guest('jov', inTable, 1.2), tobtob: guest('tob', inTable, 2.6),
    guxs_ce_03: guest('gux', walker, 0.8), wib_ce_03: guest('wib', walker, 0.8), jovs_ce: guest('jov', walker, 0.8), tob_ce_03: guest('tob', walker, 0.8),
    gux_08: poser('gux'), zizikel_08: poser('zzk'), wibf_08: poser('wib'), jovf_08: poser('jov'),
  },
}
