// biome-ignore-all format: keys side by side
import type { Key, MoveFile, Tracks } from '../../../src/engine/common/skeletonData'
import { still } from '../friends'
import { disc, emoji, type Picture, picture, stroke } from '../kit'
import { character, type Look } from './body'
import { looks, named } from './cast'
import {
  beams,
  bubble,
  bursting,
  clip,
  clips,
  confetti,
  falling,
  icon,
  only,
  type Piece,
  popping,
  rising,
  stars,
  streamers,
  turning,
  words,
} from './effects'
import { library, moveFor } from './moves'
import { type Drawing, doing, drawing, type Figure, oneOf, type Rig, scaled, withMoves } from './rig'

// The pet: a sprite that grows in a pot up to level 4 and walks about from level 5 on.

/** Things that wait unseen until a move shows them. */
const withThings = (figure: Figure, things: Record<string, { is: Drawing; in: string; x?: number; y?: number }>): Figure => ({
  ...figure,
  pictures: { ...figure.pictures, ...Object.fromEntries(Object.entries(things).map(([name, { is }]) => [name, is])) },
  parts: [...figure.parts, ...Object.entries(things).map(([name, { is: _, ...place }]) => ({ alpha: 0, ...place, name, picture: name }))],
})

/**
 * The merge goes part by part, not track by track: a part named in keys loses whatever tracks the
 * move had for it. The new length does not stretch the keys that are kept.
 */
const both = (move: MoveFile, ms: number, keys: MoveFile['keys']): MoveFile => ({ ms, keys: { ...move.keys, ...keys } })

// In the pot. Its rim lies 108 below the origin, its foot 203.

const RIM = 108
/**
 * The base part stands at this height, so that the pot tips about its foot. Soil and pot are
 * placed at RIM - FOOT, which is 95 above it.
 */
const FOOT = 203

/**
 * The origin is the middle of the surface, from which the plant, the tools and the insects are
 * measured.
 */
const soil = drawing(-112, -26, 112, 30, '<ellipse rx="108" ry="22" fill="#c2673a"/><ellipse cy="3" rx="95" ry="17" fill="#7a4a2b"/>')
/**
 * Just the front of the pot. Its upper edge sags to about y 21 in the middle, so the soil shows
 * behind it, and as the last part of the potted figure it covers what sticks down below the rim.
 */
const pot = drawing(
  -122,
  -6,
  122,
  102,
  '<path d="M-98 20L-80 84Q0 106 80 84L98 20z" fill="#ee8f55"/><path d="M58 30L98 20L80 84Q66 90 48 92z" fill="#d97a42"/>' +
    '<path d="M-116 -2Q0 44 116 -2L112 24Q0 62 -112 24z" fill="#f7a76f"/>' +
    emoji('star', -18, 52, 36),
)

/** How each level looks, how large it is, and how deep its chin lies below the rim. Of the first one the shoot alone is there. */
const seedlings: readonly { look: Partial<Look>; size: number; deep: number }[] = [
  { look: { sprout: 'shoot' }, size: 0.8, deep: 166 },
  { look: { sprout: 'shoot' }, size: 0.62, deep: 44 },
  { look: { sprout: 'leaf' }, size: 0.68, deep: 40 },
  { look: { sprout: 'leaves' }, size: 0.74, deep: 10 },
  { look: { sprout: 'bud' }, size: 0.76, deep: -44 },
  { look: { sprout: 'flower' }, size: 0.78, deep: -60 },
]

/**
 * The place in this list is the number in the part names bug0 to bug2. The crawling further down
 * keeps its own places for three of them, so a fourth would need one there too.
 */
const bugs = ['lady-beetle', 'bug', 'lady-beetle'].map((name) => icon(name, 44))

/** Watering can, spray and plant food, each with what comes out of it. */
const can = drawing(
  -80,
  -60,
  90,
  60,
  stroke('M-50 -8Q-78 -50 -30 -44', 12, '#3b97cf') +
    '<path d="M-56 -30h78v66q-39 14 -78 0z" fill="#4fb3ea"/><ellipse cx="-17" cy="-30" rx="39" ry="9" fill="#2f86bd"/>' +
    stroke('M20 14L64 -20', 14, '#4fb3ea') +
    '<path d="M52 -38L84 -10L70 -4L46 -26z" fill="#3b97cf"/>',
)
const bag = drawing(
  -50,
  -56,
  50,
  56,
  '<path d="M-38 -40Q0 -52 38 -40L44 44Q0 56 -44 44z" fill="#ffd75e"/><path d="M-38 -40Q0 -28 38 -40L34 -52Q0 -42 -34 -52z" fill="#e8a92c"/>' +
    emoji('seedling', -26, -22, 52),
)
/**
 * The key serves several times: as the tool's part, with 0 to 5 behind it as the parts of its
 * grains, and with a level behind it as the name of the move. The tilt is how far the tool leans
 * while it pours.
 */
const tools = {
  jiaoshui: { tool: can, grain: icon('droplet', 26), tilt: -34 },
  shachong: { tool: icon('lotion-bottle', 120), grain: icon('bubbles', 40), tilt: -24 },
  shifei: { tool: bag, grain: drawing(-9, -9, 9, 9, disc(0, 0, 7, '#b5762f')), tilt: -110 },
}
type Tool = keyof typeof tools

/**
 * The tool's fade is counted back from this length, while its tilting and the start of the grains
 * have fixed times. A change here does not shift those.
 */
const CARE = 2000

/**
 * Gives keys for one tool alone. The others get none and so stay at the alpha 0 with which they
 * were added.
 */
const caring = (kind: Tool): MoveFile['keys'] => {
  const { tilt } = tools[kind]
  // The tool slides in from 70 further right, leans over from 300 on and has reached its tilt at
  // 550, which is when the first grain leaves it. It rocks by 8 degrees while pouring and has
  // vanished at 1950.
  const keys: MoveFile['keys'] = {
    [kind]: {
      alpha: [[0, 0], [150, 1], [CARE - 250, 1], [CARE - 50, 0]],
      x: [[0, 70], [300, 0, 'backOut']],
      rotation: [[300, 0], [550, tilt, 'sineInOut'], [1100, tilt + 8, 'sineInOut'], [1600, tilt, 'sineInOut'], [1800, 0, 'sineInOut']],
    },
  }
  // Six parts fall three times each, which looks like eighteen grains.
  for (let i = 0; i < 6; i++) {
    const drop = (k: number): Key[] => {
      // Grains follow 70 apart, and each comes round again after 420. For i 2 and k 1 that is 550
      // + 140 + 420 = 1110: visible in full until 1440, gone at 1510, and back at the top at 1530.
      const start = 550 + i * 70 + k * 420
      // Two keys at one moment switch the grain on at once, so it does not fade in on its way.
      return [[start, 0], [start, 1], [start + 330, 1], [start + 400, 0]]
    }
    // The flight takes 400 of the 420, and the grain returns to its start in the 20 that are left,
    // while its alpha is 0. A longer flight would make the return visible.
    const way = (far: number, how: 'quadIn' | 'linear') =>
      [0, 1, 2].flatMap((k): Key[] => [[550 + i * 70 + k * 420, 0], [950 + i * 70 + k * 420, far, how]])
    // Falling speeds up while the sideways drift stays even, which bends the path like that of
    // something thrown. Later grains fly further left, from 44 up to 154, and the three depths of
    // 150, 166 and 182 keep them from landing in one line.
    keys[`${kind}${i}`] = { alpha: [...drop(0), ...drop(1), ...drop(2)], y: way(150 + (i % 3) * 16, 'quadIn'), x: way(-44 - i * 22, 'linear') }
  }
  // With the other tools the insects get no keys and remain unseen.
  if (kind === 'shachong')
    for (let i = 0; i < bugs.length; i++)
      keys[`bug${i}`] = {
        alpha: [[0, 1], [1300, 1], [1700, 0]],
        x: [[900, 0], [1700, (i - 1) * 220 + 60, 'quadIn']],
        y: [[900, 0], [1700, -160, 'quadIn']],
        rotation: [[0, -8], [450, 8], [900, -8], [1700, 200]],
      }
  return keys
}

/**
 * Takes the walking figure apart and plants it. Levels 0 to 5 have an entry in seedlings; any
 * other number fails at the next line.
 */
function potted(level: number): Figure {
  const { look, size, deep } = seedlings[level]!
  const whole = character({ ...looks.tumbo, tail: undefined, ...look })
  // Legs are dropped since the pot hides them, and the root called all because the plant part
  // takes its place. At level 0 the face goes as well.
  const hidden = level ? /^(all|leg.)$/ : /^(all|leg.|eyes|mouth|tears|dizzy)$/
  // True for levels 0 to 3, whose deep values are 166, 44, 40 and 10. Levels 4 and 5, with -44 and
  // -60, rise far enough to show body and arms.
  const headOnly = deep > -20
  // These parts lose their picture but stay in the tree, because other parts hang on them and
  // would lose their place. That is how level 0 keeps its shoot without a head.
  const unseen = [headOnly && 'body', !level && 'head']
  // Order is depth: the soil lies behind the plant and the pot before it. Parts that hung on the
  // dropped root are hung on the plant. Its height is reckoned so that the chin ends up at deep:
  // at level 1 the feet lie at 44 + 164 * 0.62, about 146, and the chin 102 above them.
  return {
    pictures: { ...whole.pictures, soil, pot },
    parts: [
      { name: 'base', y: FOOT },
      { name: 'soil', in: 'base', y: RIM - FOOT, picture: 'soil' },
      // the chin lies 164 above the feet
      { name: 'plant', in: 'soil', y: deep + 164 * size, scaleX: size, scaleY: size },
      ...whole.parts
        .filter(({ name }) => !hidden.test(name) && !(headOnly && /^arm/.test(name)))
        .map((part) => ({
          ...part,
          in: part.in === 'all' ? 'plant' : part.in,
          picture: unseen.includes(part.name) ? undefined : part.picture,
        })),
      { name: 'pot', in: 'base', y: RIM - FOOT, picture: 'pot' },
    ],
  }
}

/** The pet with the tools of its care above it, and the insects that one of them drives away. */
const tended = (level: number): Figure => {
  const { size, deep } = seedlings[level]!
  // Roughly the top of the head, so the tools rise with the plant: -80 at level 1, but -216 at
  // level 5, where the tool then hangs at -286.
  const head = deep - 200 * size
  // The grains come before their tool, so that they appear from behind it.
  const things = Object.entries(tools).flatMap(([kind, { tool, grain }]) => [
    ...Array.from({ length: 6 }, (_, i) => [`${kind}${i}`, { is: grain, in: 'soil', x: 96 + i * 6, y: head - 30 }]),
    [kind, { is: tool, in: 'soil', x: 170, y: head - 70 }],
  ])
  // All of these follow the pot in the list of parts, so the insects sit on its front, at x -74, 0
  // and 74. They come first and thus stay behind the grains and the tools.
  return withThings(potted(level), {
    ...Object.fromEntries(bugs.map((is, i) => [`bug${i}`, { is, in: 'soil', x: (i - 1) * 74, y: i % 2 ? 62 : 30 }])),
    ...Object.fromEntries(things),
  })
}

/**
 * Two hops, the second one lower, and back on the ground at 720. Laid on the plant, they leave the
 * pot standing still.
 */
const hop: Tracks = { y: [[0, 0], [180, -34, 'quadOut'], [360, 0, 'quadIn'], [540, -24, 'quadOut'], [720, 0, 'quadIn']] }

/** Into the soil, and out again as the first leaf. */
const sowing: MoveFile = {
  ms: 2000,
  keys: {
    seed: {
      alpha: [[0, 1], [900, 1], [900, 0]],
      y: [[0, -330], [600, -14, 'quadIn'], [700, -34, 'quadOut'], [800, -10, 'quadIn'], [900, 20]],
      rotation: [[0, -90], [600, 0]],
    },
    plant: { scaleX: [[1100, 0], [1600, 1, 'backOut']], scaleY: [[1100, 0], [1650, 1, 'backOut']], alpha: [[0, 0], [1100, 0], [1150, 1]] },
    base: { rotation: [[900, 0], [980, -4], [1080, 4], [1160, 0]] },
  },
}

/** The rigs of some levels in one file; each has moves of its own. */
const levels = (from: number, to: number, rig: (level: number) => Rig): Record<string, Rig> =>
  Object.fromEntries(Array.from({ length: to - from + 1 }, (_, i) => [`L${from + i}`, rig(from + i)]))

/**
 * The level at the end of the names keeps the moves of the six levels apart in one file. The
 * sowing has no such number, as it belongs to level 1 alone, the one level that is given a seed.
 */
const contented = () =>
  oneOf(
    levels(0, 5, (level) =>
      doing(level === 1 ? withThings(potted(1), { seed: { is: icon('chestnut', 56), in: 'soil' } }) : potted(level), {
        [`daiji01_${level}`]: library.stand,
        [`biaoqing01_${level}`]: library.stand,
        [`s-daiji01_${level}`]: library.look,
        [`s-daiji02_${level}`]: both(library.cheer, 1500, { plant: hop }),
        [`jiaohu01_${level}`]: both(library.cheer, 1500, { plant: hop }),
        [`jiaohu02_${level}`]: both(library.wave, 1500, {
          base: {
            rotation: [[0, 0], [150, -7, 'sineInOut'], [400, 7, 'sineInOut'], [650, -5, 'sineInOut'], [850, 4, 'sineInOut'], [1050, 0, 'sineInOut']],
          },
        }),
        ...(level === 1 && { bozhong4: sowing }),
      }),
    ),
  )

/**
 * The plant's own pulse replaces what the cheering does to that part. It starts at 1100, shortly
 * after the first grain has come down at 950, and swells twice.
 */
const caredFor = () =>
  oneOf(
    levels(0, 5, (level) =>
      doing(tended(level), {
        [`idle_sad${level}`]: library.sad,
        ...Object.fromEntries(
          (Object.keys(tools) as Tool[]).map((kind) => [
            `${kind}${level}`,
            both(library.cheer, CARE, {
              ...caring(kind),
              plant: { scaleY: [[1100, 1], [1300, 1.06, 'sineInOut'], [1500, 1, 'sineInOut'], [1700, 1.06, 'sineInOut'], [1900, 1, 'sineInOut']] },
            }),
          ]),
        ),
      }),
    ),
  )

/** One level trembles in a growing light until the next one stands there. */
function growing(rigs: Record<string, Rig>, names: Record<string, readonly [from: string, to: string]>, middle: number): Rig {
  // At 900 of these 1900 the old level is exchanged for the new one. Light, swelling, trembling
  // and sparks are all timed to that moment, so it has to be changed in all of them together.
  const ms = 1900
  const light: readonly Key[] = [[0, 0], [900, 1, 'quadIn'], [ms, 0.9]]
  // Turns loose pieces into a rig with one named move and puts them at the height of the pet's
  // middle: 20 in the pot, -200 when its feet stand on the origin.
  const centred = (name: string, ...pieces: Piece[]): Rig => {
    const { pictures, parts, moves } = clip(ms, pieces.map((piece) => ({ ...piece, y: middle })))
    return { pictures, parts, moves: { [name]: moves.stand! } }
  }
  // The light comes first and lies behind the pet, the sparks come last and fly before it.
  const all = oneOf({
    light: centred('light', {
      ...beams(330, '#fff3b0', 12),
      moves: { rotation: [[0, 0], [ms, 60]], scaleX: light, scaleY: light, alpha: [[0, 0], [300, 0.9], [1500, 0.9], [ms, 0]] },
    }),
    ...rigs,
    sparks: centred('sparks', ...bursting(stars, 12, 260, ms, 900), ...confetti(14, 300, ms, 900)),
  })
  // Light and sparks were moves of their own just to pass through the merging. They are taken out
  // here, so that they do not remain as moves that could be played, and their keys go into each
  // growth below.
  const { light: shine, sparks, ...moves } = all.moves as Record<string, MoveFile>
  // The old level shrinks to 0.7 in the last 50, and the new one springs up from the same 0.7,
  // which hides the exchange.
  const swell: readonly Key[] = [[0, 1], [850, 1.12, 'quadIn'], [900, 0.7]]
  const spring: readonly Key[] = [[900, 0.7], [1300, 1, 'backOut']]
  // Nineteen keys, 50 apart, end exactly at 900 and swing between -5 and 5.
  const tremble = Array.from({ length: 19 }, (_, i): Key => [i * 50, i % 2 ? 5 : -5])
  // Each growth names the two level parts it needs, as L5 and L6. The double alpha keys at 900
  // swap them in one instant, so the two are never seen together.
  for (const [name, [from, to]] of Object.entries(names))
    moves[name] = {
      ms,
      keys: {
        ...shine!.keys,
        ...sparks!.keys,
        [from]: { alpha: [[0, 1], [900, 1], [900, 0]], x: tremble, scaleX: swell, scaleY: swell },
        [to]: { alpha: [[0, 0], [900, 0], [900, 1]], scaleX: spring, scaleY: spring },
      },
    }
  return { ...all, moves }
}

// On its own feet, which stand on the origin.

const grownUps: Record<number, { look: Partial<Look>; size: number }> = {
  5: { look: { sprout: 'leaf' }, size: 0.8 },
  6: { look: { sprout: 'bud', wears: 'scarf' }, size: 0.86 },
  7: { look: { sprout: 'flower', wears: 'scarf' }, size: 0.92 },
  8: { look: { sprout: 'blossom', wears: 'scarf', wings: '#fff3b0' }, size: 0.98 },
}

/** By skin, what it eats or drinks. */
const foods = {
  apple: 'red-apple',
  taozi: 'peach',
  lizi: 'pear',
  huluobo: 'carrot',
  xihongshi: 'tomato',
  huanggua: 'cucumber',
  milk: 'glass-of-milk',
  chengzhi: 'beverage-box',
  kele: 'cup-with-straw',
}

/**
 * Each triple is x, y and radius. The light spot sits up and to the left by 0.3 of the radius: the
 * bubble at -24, -30 with radius 42 has it at about -37, -43.
 */
const foam = drawing(
  -150,
  -80,
  150,
  80,
  [[-112, 10, 30], [-70, -16, 38], [-24, -30, 42], [26, -28, 40], [72, -12, 38], [114, 12, 28], [-46, 18, 34], [4, 12, 38], [52, 20, 34]]
    .map(([x, y, r]) => disc(x!, y!, r!, '#fff') + disc(x! - r! * 0.3, y! - r! * 0.3, r! * 0.28, '#cfefff'))
    .join(''),
)
/**
 * These spots are hung in the head, even the three below its origin, so they follow when the head
 * moves.
 */
const mud = drawing(
  -110,
  -190,
  110,
  100,
  [[-62, -82, 20], [-44, -70, 13], [74, -120, 15], [60, -40, 13], [-40, -160, 12], [-14, 56, 15], [18, 72, 18], [34, 60, 10]]
    .map(([x, y, r]) => disc(x!, y!, r!, '#9b6b3f', 0.75))
    .join(''),
)
/**
 * Both colours share one outline and one frame, so exchanging the pictures changes nothing but the
 * colour.
 */
const teeth = (colour: string) =>
  drawing(
    -40,
    -14,
    40,
    30,
    `<path d="M-34 -8Q0 -14 34 -8Q32 24 0 26Q-32 24 -34 -8z" fill="#8c2f39"/><path d="M-28 -7Q0 -12 28 -7L26 6Q0 10 -26 6z" fill="${colour}"/>` +
      stroke('M-14 -9v14M0 -10v16M14 -9v14', 2, '#d9c98a'),
  )

const table = drawing(
  -260,
  -104,
  260,
  70,
  '<path d="M-200 -40L-216 66M200 -40L216 66" stroke="#a86f3a" stroke-width="22" stroke-linecap="round"/>' +
    // the cloth hangs before the pet's feet
    '<path d="M-192 -30L-186 30Q-155 50 -124 34Q-93 54 -62 36Q-31 56 0 36Q31 56 62 36Q93 54 124 34Q155 50 186 30L192 -30z" fill="#ff9d8a"/><path d="M-190 -12Q0 26 190 -12V-2Q0 36 -190 -2z" fill="#fff" opacity=".7"/>' +
    '<ellipse cy="-48" rx="250" ry="44" fill="#a86f3a"/><ellipse cy="-58" rx="250" ry="42" fill="#e0ab6e"/><ellipse cy="-60" rx="112" ry="24" fill="#fff"/><ellipse cy="-62" rx="84" ry="16" fill="#dff2ff"/>',
)

/**
 * Knows levels 5 to 8. The shift lets the growth out of the pot stand level 5 on the pot's foot
 * instead of the origin.
 */
const grown = (level: number, y = 0): Figure => {
  const { look, size } = grownUps[level]!
  return scaled(character({ ...looks.tumbo, ...look }), size, y)
}

const foodPictures = Object.fromEntries(Object.entries(foods).map(([skin, name]) => [skin, icon(name, 84)]))

/** The pet with everything for its care at hand. */
const nursed = (level: number): Figure => {
  // Hung in head or body, the things follow its movements without keys for that. Foam and lather
  // are one drawing in two parts, for the head and for the body. The apple is what the food part
  // shows without a skin.
  const figure = withThings(grown(level), {
    dirt: { is: mud, in: 'head' },
    foam: { is: foam, in: 'head', y: -176 },
    lather: { is: foam, in: 'body', y: -40 },
    xizao: { is: icon('sponge', 96), in: 'body', y: -40 },
    xitou: { is: icon('lotion-bottle', 96), in: 'head', x: 110, y: -230 },
    shuaya: { is: icon('toothbrush', 120), in: 'head', x: 34, y: -40 },
    food: { is: foodPictures.apple!, in: 'head', y: -42 },
  })
  // Each skin sends the food part to the picture of the same name, so with the skin milk the pet
  // holds the glass. The two sets of teeth have no part; moves put them in the place of the mouth.
  return {
    ...figure,
    pictures: { ...figure.pictures, ...foodPictures, teeth: teeth('#fff'), badTeeth: teeth('#e3c94f') },
    skins: Object.fromEntries(Object.keys(foods).map((skin) => [skin, { food: skin }])),
  }
}

const WASH = 2000

/**
 * Eleven keys, a tenth of the time apart, that begin and end at -far. With 22 the brush stands at
 * -22 at 0, at 22 at 200 and at -22 again at 2000.
 */
const scrub = (far: number, ms = WASH): Key[] =>
  Array.from({ length: 11 }, (_, i) => [(ms * i) / 10, i % 2 ? far : -far, 'sineInOut'])
const shown: Tracks = { alpha: [[0, 0], [200, 1], [WASH - 250, 1], [WASH, 0]] }
/**
 * A single key squeezes the eyes shut for the whole move and replaces any other tracks the
 * borrowed move had for them.
 */
const closed: Tracks = { scaleY: [[0, 0.14]] }

/**
 * The names get the level put before them later. The sponge's y swings in steps of 280 against 200
 * for its x, so it wanders over the body instead of following one line. The teeth turn white at
 * 1300, while the brush is still at work.
 */
const washing: Record<string, MoveFile> = {
  _xizao: both(library.wave, WASH, {
    lather: { ...shown, scaleX: [[0, 0.4], [700, 1.05]], scaleY: [[0, 0.4], [700, 1.05]] },
    xizao: { ...shown, x: scrub(56), y: scrub(14, WASH * 1.4) },
    eyes: closed,
  }),
  _xitou: both(library.wave, WASH, {
    foam: { ...shown, scaleX: [[0, 0.3], [900, 0.95]], scaleY: [[0, 0.3], [900, 0.95]] },
    xitou: { ...shown, rotation: scrub(14) },
    eyes: closed,
    head: { rotation: scrub(4) },
  }),
  _shuaya: both(library.look, WASH, { shuaya: { ...shown, x: scrub(22) }, mouth: { picture: [[0, 'badTeeth'], [1300, 'teeth']] }, eyes: closed }),
}

/**
 * The keys also decide where the table is shown: a move added here gets it, one added to the
 * standing moves does not.
 */
const atTable: Record<string, MoveFile> = {
  _idle: library.stand,
  _chi_hungry: library.sad,
  _chi5: library.eat,
  _chi_drink: library.drink,
  _chi_happy2: library.cheer,
}

/**
 * The first of these is the same move as _idle at the table; the missing table is the whole
 * difference.
 */
const standing: Record<string, MoveFile> = {
  _idle2: library.stand,
  _zang_idle: library.dirty,
  _zangya_idle: both(library.sad, 2800, { mouth: { picture: [[0, 'badTeeth']] } }),
  _chi_happy: library.cheer,
  ...washing,
}

/** Eating behind its table, and washing. */
const nursing = (): Rig => {
  const rig = oneOf(
    levels(5, 8, (level) =>
      doing(nursed(level), Object.fromEntries(Object.entries({ ...atTable, ...standing }).map(([name, move]) => [level + name, move]))),
    ),
  )
  // The move zhuozi has no keys for the pet and receives the table alone in the loop below. The
  // spread makes a new object, so the one in the rig keeps its entries.
  const moves: Record<string, MoveFile> = { ...(rig.moves as Record<string, MoveFile>), zhuozi: { ms: 1000, keys: {} } }
  // Cutting off one character removes the level, so 5_chi5 is looked up as _chi5. This holds for
  // levels of one digit. The table's own move carries no level and has to be named separately.
  for (const [name, move] of Object.entries(moves))
    if (name === 'zhuozi' || name.slice(1) in atTable)
      moves[name] = { ...move, keys: { ...move.keys, table: { alpha: [[0, 1]] } } }
  // The table is added last and so stands before the pet. Its alpha of 0 keeps it out of the moves
  // that have no key for it.
  return { ...rig, moves, pictures: { ...rig.pictures, table }, parts: [...rig.parts, { name: 'table', picture: 'table', alpha: 0 }] }
}

/** Maps show it at this level: it stands low, its flower at its ear, and the next level's number stays in sight. */
const ON_MAPS: MoveFile['keys'] = {
  L7: { alpha: [[0, 1]], y: [[0, 40]], scaleX: [[0, 0.88]], scaleY: [[0, 0.88]] },
  'L7/sprout': { x: [[0, 62]], y: [[0, 12]], rotation: [[0, 30]] },
}

const wandering = (): Rig => {
  // Level 6 gives 6ji_idle and fly_6j, while the highest level has four names of its own.
  const own = (level: number) =>
    level === 8 ? 'manji_idle manji_likai fly_8j 8ji_idle' : `${level}ji_idle fly_${level}j`
  const rig = growing(
    levels(5, 8, (level) => withMoves(grown(level), own(level).split(' '), moveFor)),
    { shengji_05: ['L5', 'L6'], shengji_06: ['L6', 'L7'], manji_bianshen: ['L7', 'L8'] },
    -200,
  )
  // This must wait until the levels are merged, as parts such as L7/sprout have their names from
  // there. It replaces the whole entry of each part, which is why the map keys repeat the alpha of
  // 1 for L7.
  for (const name of ['7ji_idle', 'fly_7j']) Object.assign((rig.moves[name] as MoveFile).keys, ON_MAPS)
  return rig
}

/** Up to the moment when the pet steps out of its pot. */
const growingUp = () =>
  growing(
    { ...levels(1, 4, (level) => ({ ...potted(level), moves: {} })), L5: { ...grown(5, FOOT), moves: {} } },
    { shengji_01: ['L1', 'L2'], shengji_02: ['L2', 'L3'], shengji_03: ['L3', 'L4'], shengji_04: ['L4', 'L5'] },
    20,
  )

/** The pet of a level as a picture. */
export const petOf = (level: number, height: number): Picture => {
  const figure = level < 5 ? potted(level) : grown(level)
  const foot = level < 5 ? FOOT : 0
  // A figure of 440 units fills the height asked for: a height of 220 gives a scale of 0.5.
  const scale = height / 440
  // The shifts apply from right to left: the foot is first brought 4 above the origin, then
  // everything is scaled and moved to the middle of the lower edge. At a height of 220 the foot
  // stands at 218.
  const svg = `<g transform="translate(${height / 2} ${height}) scale(${scale}) translate(0 ${-foot - 4})">${still(figure)}</g>`
  return picture(height, height, svg)
}

/** What is wrong, seen about a seedling that stands on the origin: too dark, too dry, bitten, hungry. */
const needs = (shownAt: number) => {
  // The number delays the fall by 500 each time. With 2 it ends at 1000 + 1100 = 2100, still
  // within the clip of 2200, while 3 would run past it. Four droplets therefore count modulo 3,
  // and the last falls together with the first. On the way each drifts outwards by a quarter of
  // its x.
  const drifting = (is: Drawing, x: number, i: number): Piece => ({
    is,
    x,
    y: -220,
    moves: {
      y: [[i * 500, 0], [i * 500 + 1100, 170, 'quadIn']],
      x: [[i * 500, 0], [i * 500 + 1100, x / 4]],
      alpha: [[i * 500, 0], [i * 500 + 100, 1], [i * 500 + 900, 1], [i * 500 + 1100, 0]],
    },
  })
  // The sway returns to -14 at 2200, the length of the clip, so it can repeat without a jump.
  const crawling = (i: number): Piece => ({
    is: bugs[i]!,
    x: [-70, 62, 8][i],
    y: [-40, -84, -10][i],
    moves: {
      x: [[0, -14], [1100, 14, 'sineInOut'], [2200, -14, 'sineInOut']],
      rotation: [[0, 14], [1100, -14, 'sineInOut'], [2200, 14, 'sineInOut']],
    },
  })
  const all = clips({
    biaoxian01: clip(2200, { is: icon('cloud', 200), y: -330, moves: { x: [[0, -12], [1100, 12, 'sineInOut'], [2200, -12, 'sineInOut']] } }),
    biaoxian02: clip(2200, [-104, 100, -92, 112].map((x, i) => drifting(icon('droplet', 34), x, i % 3))),
    biaoxian03: clip(2200, [0, 1, 2].map(crawling)),
    biaoxian04: clip(2200, [-100, 96, 10].map((x, i) => drifting(icon('fallen-leaf', 50), x, i))),
  })
  // Enlarged by as much as the scene shrinks it: shown at 0.3 it is drawn about 3.33 times as
  // large, at 0.48 about 2.08 times.
  return scaled(all, 1 / shownAt)
}

/** Seen from the older scene, which shows the seedlings on their feet and smaller. */
const older = (rig: Rig): Rig => scaled(rig, 3, -FOOT * 3)

/**
 * The helper of the same name inside the care keys is a different thing and hides this one there.
 */
const drop = drawing(-3, -26, 3, 26, '<rect x="-2" y="-25" width="4" height="50" rx="2" fill="#6cc4f5" opacity=".75"/>')

const bubbles = () => clip(4000, rising([icon('bubbles', 90), bubble(46), bubble(30), bubble(62)], 16, 1900, 900, 4000))

/** The mascot looks out of the stage's lower right corner, which is its origin. */
const mascot = () =>
  withMoves(scaled(named('pimmo'), 0.62, 0, -104), ['chuxian_idle', 'cc_idle', 'cc_idle3', 'chuxian_task', 'chuxian_talk2'], moveFor)

/**
 * Star, number and words come one after the other, at 0, 150 and 300, while the beams turn behind
 * them.
 */
const levelUp = (level: number): Rig =>
  clip(
    1800,
    turning(beams(230), 1800, 40),
    popping(icon('glowing-star', 250), 1800),
    popping(words(`Lv.${level}`, 62), 1800, { from: 150, y: 10 }),
    popping(words('升级啦', 58, 'rose'), 1800, { from: 300, y: 128 }),
    confetti(16, 260, 1800, 150),
  )

/**
 * Folder, name, and a function that builds the rig on demand. The last folder serves the older
 * scene with the same rigs, made three times as large and lifted by 609, so a change to a seedling
 * shows in both scenes.
 */
export const pet: Record<string, Record<string, () => Rig>> = {
  'spiritBaby/tb_sprite/tbOne/animation': { tumbo: contented, tumbo_1: caredFor, tumbo_shengji: growingUp },
  'spiritBaby/tb_sprite/10Spine': { tumbo_2: () => needs(0.3), rain: only('idle', () => clip(700, falling([drop], 60, 1000, 420, 700))) },
  'spiritBaby/tb_sprite/eat/animation': { tumbo_chi: nursing, tumbo_shengji02: wandering },
  'spiritBaby/tb_sprite/clear/animation': { tumbo_qingjie: only('idle_day', bubbles), tumbo_qingjie_pao: bubbles },
  'spiritBaby/tb_sprite/public/animation': {
    pimmo: mascot,
    eff_finish_task: () => clip(1500, turning(beams(300), 1500), bursting(stars, 14, 330, 1500), confetti(28, 420, 1500)),
    // One file with the moves level1 to level8, each with its own number written into the picture.
    eff_spirit_update: () => clips(Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((level) => [`level${level}`, levelUp(level)]))),
  },
  'spiritBaby/taskSystem/luckyStar/animation': { eff_piaodai: () => streamers() },
  'tb_sprite/10Spine': { tumbo: () => older(contented()), tumbo_1: () => older({ ...caredFor() }), tumbo_2: () => needs(0.48), tumbo_shengji: () => older(growingUp()), rain: only('idle', () => clip(700, falling([drop], 60, 2000, 1500, 700))) },
}
