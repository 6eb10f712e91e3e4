// biome-ignore-all format: keys side by side
import type { Key } from '../../../src/engine/common/skeletonData'
import { disc, emoji, plate, star } from '../kit'
import { character } from './body'
import { looks, named } from './cast'
import {
  beams,
  bursting,
  clip,
  clips,
  falling,
  floating,
  glow,
  icon,
  only,
  type Piece,
  popping,
  ring,
  stars,
  turning,
  twinkling,
  wave,
} from './effects'
import { library, usualNames } from './moves'
import { type Drawing, drawing, type Figure, fitting, type Rig, scaled, withMoves } from './rig'

// The pet's surroundings and the map of its journey. Things stand on the origin.

const swaying = (is: Drawing, ms: number, degrees: number, place: Partial<Piece> = {}): Piece => ({
  is,
  ...place,
  moves: { rotation: [[0, -degrees], [ms / 2, degrees, 'sineInOut'], [ms, -degrees, 'sineInOut']] },
})

/**
 * The joint is at the middle of the lower edge, so things sway and stretch from the ground they
 * stand on.
 */
const standing = (name: string, size: number): Drawing =>
  drawing(-size / 2, -size, size / 2, 0, emoji(name, -size / 2, -size, size))

/** The arena: a hollow stump in which lights wink. */
const treeHole = (): Rig => {
  // The dark hollow is centred near y = -108. The eyes at -112 and the lights, moved up by 108,
  // are placed to match and have to follow if it moves.
  const stump = drawing(
    -150,
    -320,
    150,
    10,
    '<path d="M-112 0Q-76 -60 -84 -170Q-86 -236 -70 -262H70Q86 -236 84 -170Q76 -60 112 0Q60 10 40 -8Q0 14 -40 -8Q-60 10 -112 0z" fill="#c98f56"/>' +
      '<path d="M48 -262H70Q86 -236 84 -170Q76 -60 112 0Q76 8 56 -4Q40 -100 48 -262z" fill="#b07a45"/>' +
      '<ellipse cy="-262" rx="72" ry="20" fill="#f0cf9d"/><ellipse cy="-262" rx="48" ry="12" fill="none" stroke="#c98f56" stroke-width="5"/>' +
      '<ellipse cy="-108" rx="54" ry="70" fill="#8a5a34"/><ellipse cy="-104" rx="44" ry="60" fill="#4b3126"/>' +
      `${emoji('brown-mushroom', 72, -54, 60)}${emoji('four-leaf-clover', -132, -56, 58)}`,
  )
  const leaves = drawing(
    -70,
    -70,
    70,
    10,
    '<path d="M0 0Q-16 -52 -58 -44Q-56 -4 0 0z" fill="#6fc650"/><path d="M0 0Q16 -62 58 -50Q54 -4 0 0z" fill="#8edb6b"/>',
  )
  // Whites and pupils are one drawing, so that one set of keys blinks and shifts them together.
  const eyes = drawing(
    -34,
    -14,
    34,
    14,
    [-15, 15].map((x) => `<ellipse cx="${x}" rx="9" ry="12" fill="#ffe27a"/>${disc(x, 1, 4, '#4b3126')}`).join(''),
  )
  // The leaves come before the stump, so their lower end is hidden behind its rim, and the eyes
  // after it, to show inside the hollow. They close at 1470 and 1770, look aside from 1300 to 2800
  // and are back at -6 by 3000, so the clip can repeat unseen.
  return clip(
    3200,
    swaying(leaves, 3200, 5, { x: 44, y: -266 }),
    { is: stump },
    {
      is: eyes,
      y: -112,
      moves: {
        scaleY: [[0, 1], [1400, 1], [1470, 0.1], [1560, 1], [1700, 1], [1770, 0.1], [1860, 1]],
        x: [[0, -6], [1100, -6], [1300, 8, 'sineInOut'], [2800, 8], [3000, -6, 'sineInOut']],
      },
    },
    twinkling(stars.slice(1), 4, 90, 110, 3200).map((piece) => ({ ...piece, y: piece.y! - 108 })),
  )
}

/** Water over a cliff into a pool, about 800 high. */
const waterfall = (): Rig => {
  // Rock, grass, pool and the sheet of water are one still drawing. The water is 192 wide at the
  // top and 256 at the foot; only the streaks and bubbles laid over it move.
  const cliff = drawing(
    -330,
    -790,
    330,
    40,
    '<path d="M-290 0Q-320 -260 -250 -420Q-280 -640 -150 -730Q-40 -790 70 -760Q220 -740 240 -560Q300 -400 280 -220Q320 -80 290 0z" fill="#b9a58f"/>' +
      '<path d="M150 -750Q232 -700 240 -560Q300 -400 280 -220Q320 -80 290 0H180Q210 -300 150 -750z" fill="#a08b74"/>' +
      '<path d="M-246 -420Q-282 -640 -150 -730Q-40 -790 70 -760Q204 -744 238 -590Q160 -660 96 -690L-96 -690Q-190 -640 -246 -420z" fill="#8edb6b"/>' +
      '<ellipse rx="318" ry="36" fill="#5cbfe8"/><ellipse cy="-4" rx="270" ry="24" fill="#8fd8ff"/><path d="M-96 -700Q0 -730 96 -700L128 0H-128z" fill="#6cc9f2"/>',
  )
  const streak = drawing(-8, -90, 8, 90, '<rect x="-6" y="-88" width="12" height="176" rx="6" fill="#fff" opacity=".7"/>')
  const splash = icon('bubbles', 70)
  // The streaks get their height from keys, so the 350 by which they are raised is taken off every
  // key. The mapping keeps only time and value. Neighbouring bubbles bob in opposite phase, and
  // each ends where it started.
  return clip(
    1200,
    { is: cliff },
    falling([streak], 9, 180, 520, 1200).map((piece) => ({
      ...piece,
      moves: { ...piece.moves, y: piece.moves!.y!.map(([time, y]): Key => [time, y - 350]) },
    })),
    [-110, -50, 10, 70, 120].map(
      (x, i): Piece => ({
        is: splash,
        x,
        y: -14,
        moves: {
          y: [[0, i % 2 ? 0 : -16], [600, i % 2 ? -16 : 0, 'sineInOut'], [1200, i % 2 ? 0 : -16, 'sineInOut']],
          scaleX: [[0, 1], [600, i % 2 ? 1.2 : 0.85], [1200, 1]],
        },
      }),
    ),
  )
}

/** A cloth on the grass with good things on it. */
const picnic = (): Rig =>
  clip(
    2400,
    {
      is: drawing(
        -150,
        -46,
        150,
        40,
        '<path d="M-110 -34H110L146 30H-146z" fill="#ff8f86"/><path d="M-62 -34h42l-10 64h-56zM22 -34h42l26 64h-56zM-127 -4h254l10 17h-274z" fill="#fff" opacity=".55"/>',
      ),
    },
    floating(standing('basket', 96), 2400, 0, { x: -52, y: -2 }),
    (
      [['red-apple', 12, -6], ['sandwich', 60, 4], ['cupcake', 40, -24], ['tropical-drink', 92, -14]] as const
    ).map(([name, x, y], i) => floating(standing(name, 52), 2400, i % 2 ? 5 : 0, { x, y })),
    twinkling([icon('red-heart', 30), icon('sparkles', 34)], 4, 220, 80, 2400).map((piece) => ({ ...piece, y: piece.y! - 110 })),
  )

/**
 * Centres the row whatever its length: three flowers stand at -62, 0 and 62. Every second one is
 * larger, stands 10 lower and sways the other way, because negative degrees start the swing from
 * the opposite side.
 */
const flowers = (names: readonly string[]): Rig =>
  clip(
    2600,
    names.map((name, i) =>
      swaying(standing(name, 70 + (i % 2) * 22), 2600, i % 2 ? 7 : -7, { x: (i - (names.length - 1) / 2) * 62, y: (i % 2) * 10 }),
    ),
  )

/**
 * Each blade is a piece of its own, so that neighbours can sway against each other.
 */
const tuft = (blades: number): Rig =>
  clip(
    2400,
    Array.from({ length: blades }, (_, i) => {
      // Heights look random but are the same at every run: 70, 73, 76, 79 and so on, always below
      // 104 and so inside the box of 116. The lean grows outward, for nine blades from -28 to 28.
      // Many more blades would lean out of the box, which is 40 wide to each side.
      const [tall, lean] = [70 + ((i * 37) % 34), (i - (blades - 1) / 2) * 7]
      // The blades stand 21 apart and are about 26 wide at the foot, so they overlap and leave no
      // gaps.
      return swaying(
        drawing(
          -40,
          -116,
          40,
          6,
          `<path d="M-13 4Q${lean - 8} ${-tall * 0.6} ${lean} ${-tall}Q${lean + 10} ${-tall * 0.5} 13 4z" fill="${i % 2 ? '#6fc650' : '#8edb6b'}"/>`,
        ),
        2400,
        i % 2 ? 4 : -5,
        { x: (i - (blades - 1) / 2) * 21 },
      )
    }),
  )

/** A small animal that rests, and does a trick when tapped. */
const animal = (name: string, size: number, rest: readonly string[], trick: readonly string[]): Rig => {
  // A single part called "all" is enough, since both moves turn and stretch the animal as a whole.
  const figure: Figure = { pictures: { it: standing(name, size) }, parts: [{ name: 'all', picture: 'it' }] }
  // First and last keys are equal, so breathing and rocking repeat smoothly.
  const still = {
    ms: 2200,
    keys: {
      all: {
        scaleY: [[0, 1], [1100, 1.05, 'sineInOut'], [2200, 1, 'sineInOut']],
        rotation: [[0, -2], [1100, 2, 'sineInOut'], [2200, -2, 'sineInOut']],
      },
    },
  } as const
  // Crouches until 150, leaps, lands at 750 and bounces once more. The height goes with the size:
  // an animal of 150 rises by 90, then by 30. The full turn takes exactly the time in the air, so
  // it is upright again on landing.
  const play = {
    ms: 1200,
    keys: {
      all: {
        y: [[0, 0], [150, 0], [450, -size * 0.6, 'quadOut'], [750, 0, 'quadIn'], [900, -size * 0.2, 'quadOut'], [1050, 0, 'quadIn']],
        rotation: [[150, 0], [750, 360, 'sineInOut']],
        scaleY: [[0, 1], [150, 0.8], [300, 1.1], [750, 1]],
      },
    },
  } as const
  // All names of one kind share one move object. Tricks are spread last, so a name in both lists
  // gets the trick.
  return { ...figure, moves: { ...Object.fromEntries(rest.map((one) => [one, still])), ...Object.fromEntries(trick.map((one) => [one, play])) } }
}

/** What lives on the maps of the journey is called by the name of its emoji. */
const animals = ['bird', 'butterfly', 'crab', 'duck', 'hedgehog', 'octopus', 'rabbit', 'spiral-shell', 'tropical-fish', 'turtle']

// the journey

/** The pet with its wings, seen from the front, from both sides and from behind. */
function traveller(): Rig {
  const look = { ...looks.tumbo, sprout: 'blossom', wears: 'scarf', wings: '#fff3b0' } as const
  const figure = character(look)
  // The back of the head comes from the same character drawn plain. It has to be among the
  // pictures under the name that `spirit_idle_fly_b` swaps in, or that move would have nothing to
  // show.
  const whole = { ...figure, pictures: { ...figure.pictures, behind: character({ ...look, plain: true }).pictures.head! } }
  // Fitted once here, and the four moves below are variations of the result. What they add is not
  // filtered again, so they may name only parts and pictures that the figure has.
  const fly = fitting(library.fly, whole)
  // An empty track takes the place of the turning in `fly`; the other tracks of the whole body
  // stay.
  const upright = { ...fly.keys.all, rotation: [] }
  // A key at 0 alone holds a pose for the whole move. With `way` = -1 the body leans by -16
  // degrees and eyes and mouth slide by -16, which makes the face look to that side. The eyes get
  // this track only and lose what `fly` did with them, while the mouth keeps its other tracks.
  const toSide = (way: 1 | -1) => ({
    ...fly,
    keys: {
      ...fly.keys,
      all: { ...fly.keys.all, rotation: [[0, 16 * way]] as Key[] },
      eyes: { x: [[0, 16 * way]] as Key[] },
      mouth: { ...fly.keys.mouth, x: [[0, 16 * way]] as Key[] },
    },
  })
  const front = { ...fly, keys: { ...fly.keys, all: upright } }
  // The size is set on an outer part, so the moves can be written in the figure's own measures.
  // The view from behind hides eyes and mouth, since they are parts of their own and would
  // otherwise lie over the back of the head.
  return {
    ...scaled(whole, 1.1),
    moves: {
      spirit_idle_fly: front,
      spirit_idle_fly_b: {
        ...front,
        keys: { ...front.keys, head: { picture: [[0, 'behind']] }, eyes: { alpha: [[0, 0]] }, mouth: { alpha: [[0, 0]] } },
      },
      spirit_fly_ce1: toSide(-1),
      spirit_fly_ce2: toSide(1),
    },
  }
}

/** The map shows its effects larger than its places. */
const onPlace = (...pieces: Parameters<typeof clip>): Rig => {
  const rig = clip(...pieces)
  // The chest, in a box 160 wide, comes out about 115 wide. The moves of the seed use `clip`
  // directly and keep their full size.
  return scaled(rig, 0.72)
}

/** A chest with a seed in it. */
function treasure(): Rig {
  // Lid and box are drawn in the same frame and meet at y = 0, so with no offset they form a
  // closed chest. The lid turns round the middle of that seam.
  const chest = (lid: boolean) =>
    drawing(
      -80,
      -80,
      80,
      60,
      lid
        ? `<path d="M-66 -2V-26Q-60 -68 0 -68Q60 -68 66 -26V-2z" fill="#ff9d4d"/><path d="M-66 -14H66V-2H-66z" fill="#dd6f22"/>${plate(-14, -22, 28, 32, 'sun', 8)}`
        : `<path d="M-66 0H66V40Q64 52 50 52H-50Q-64 52 -66 40z" fill="#dd6f22"/><path d="M-66 0H66V12H-66z" fill="#8a4a24"/><path d="M-46 0h14v52h-14zM32 0h14v52h-14z" fill="#ffd75e"/>`,
    )
  const [lid, box] = [chest(true), chest(false)]
  const seed = icon('chestnut', 84)
  const light: Piece = { is: glow(110), y: -20 }
  // The moves are made to follow each other, so their ends must agree. `bx_open` leaves the lid at
  // -34 and -14 degrees, just where `bx_idle_open` holds it. The seed grows from 0.3 to 1 in
  // `tb_bianda` and from 1 to 2 in `tb_chuxian`, and rests at 2 in `tb_idle`. `bx_idle` stays
  // still for 1500 ms and then rattles.
  return clips({
    bx_idle: onPlace(
      2000,
      { is: box },
      {
        is: lid,
        moves: {
          y: [[0, 0], [1500, 0], [1600, -9], [1700, 0], [1800, -6], [1900, 0]],
          rotation: [[1500, 0], [1600, -4], [1700, 0], [1800, 4], [1900, 0]],
        },
      },
    ),
    bx_idle_open: onPlace(500, { is: lid, y: -34, rotation: -14 }, { is: box }),
    bx_open: onPlace(
      1200,
      { ...light, moves: { alpha: [[0, 0], [400, 0], [600, 1], [1200, 0]] } },
      { is: lid, moves: { y: [[0, 0], [300, 4], [500, -34, 'backOut']], rotation: [[300, 0], [500, -14, 'backOut']] } },
      { is: box },
      bursting(stars, 10, 150, 1200, 450),
    ),
    tb_bianda: clip(400, { is: seed, moves: { scaleX: [[0, 0.3], [400, 1]], scaleY: [[0, 0.3], [400, 1]] } }),
    tb_chuxian: clip(
      900,
      turning(beams(240), 900, 20, false),
      { is: seed, moves: { scaleX: [[0, 1], [500, 2, 'backOut']], scaleY: [[0, 1], [500, 2, 'backOut']] } },
      bursting(stars, 12, 240, 900),
    ),
    tb_idle: clip(1400, turning(beams(240), 1400, 36, false), {
      is: seed,
      scaleX: 2,
      scaleY: 2,
      moves: { rotation: [[0, 0], [350, -10, 'sineInOut'], [1050, 10, 'sineInOut'], [1400, 0, 'sineInOut']] },
    }),
    tb_xiaoshi: clip(
      600,
      {
        is: seed,
        scaleX: 2,
        scaleY: 2,
        moves: { scaleX: [[0, 1], [600, 0, 'backIn']], scaleY: [[0, 1], [600, 0, 'backIn']], rotation: [[0, 0], [600, 200, 'quadIn']] },
      },
      bursting(stars, 8, 180, 600, 250),
    ),
  })
}

// what only the older scene has, which is twice as large

const flies = (): Rig =>
  clip(
    1600,
    [0, 1, 2, 3].map(
      (i): Piece => ({
        is: icon('fly', 44),
        moves: {
          x: Array.from({ length: 9 }, (_, k): Key => [k * 200, Math.cos((k * Math.PI) / 4 + i * 1.6) * (90 + i * 22), 'linear']),
          y: Array.from({ length: 9 }, (_, k): Key => [k * 200, -220 + Math.sin((k * Math.PI) / 4 + i * 1.6) * (50 + i * 14), 'linear']),
        },
      }),
    ),
  )

/**
 * The tip lies at 0,0, so the arrow touches the spot it is placed on and hops up from it by 26.
 */
const arrow = (): Rig =>
  clip(900, {
    is: drawing(-40, -90, 40, 6, `<path d="M0 0L-34 -40H-14V-84H14V-40H34z" fill="#ffd43b" stroke="#fff" stroke-width="7" stroke-linejoin="round"/>`),
    moves: { y: [[0, 0], [450, -26, 'sineInOut'], [900, 0, 'sineInOut']] },
  })

const inBed = (): Rig => {
  // Only the sleeper is made smaller and raised by 40, to lie at the height of the bed. This move
  // is the only one the rig has.
  const sleeper = withMoves(scaled(named('tumbo'), 0.9, -40), ['chuang_day_zhu'], () => library.sleep)
  const bed = drawing(
    -230,
    -190,
    230,
    20,
    `${plate(-220, -130, 440, 140, 'wood', 40)}<path d="M-200 -112Q0 -170 200 -112V-10H-200z" fill="#8fd8ff"/>${star(-120, -84, 44)}${star(-10, -96, 44)}${star(96, -84, 44)}`,
  )
  // The bed goes last so that its blanket covers the sleeper. Added after the scaling, it hangs on
  // no other part and keeps its own size and place on the ground.
  return { ...sleeper, pictures: { ...sleeper.pictures, bed }, parts: [...sleeper.parts, { name: 'bed', picture: 'bed' }] }
}

/**
 * Keys need no change, as the doubling sits on one part round everything. That part is called
 * "size" and is added without a look for another of that name, so pass a rig that has not been
 * scaled itself.
 */
const large = (rig: Rig, y = 0): Rig => scaled(rig, 2, y)

/**
 * Laid out like the table `start`: folder, file name, recipe. The animals are entered under the
 * names of their emoji, so adding a name to `animals` is enough to make another file.
 */
export const world: Record<string, Record<string, () => Rig>> = {
  'spiritBaby/tb_sprite/public/animation': {
    zjm_shudong: only('shudong', treeHole), zjm_pubu: only('pubu', waterfall), zjm_yg: () => clips({ idle1: picnic(), idle2: flowers(['sunflower', 'tulip', 'sunflower']) }),
    pimmo_cao1: () => clips({ cc_idle: tuft(9) }), pimmo_cao2: () => clips({ cc_idle: tuft(6) }),
  },
  'spiritBaby/advanceTest/animation': {
    jingling: traveller, bx_hdzz: treasure,
    ...Object.fromEntries(animals.map((name) => [name, () => animal(name, 150, usualNames, ['click'])])),
  },
  'tb_sprite/spine': {
    // `only` gives a recipe, so it is called at once to get the rig that `large` takes.
    zjm_shudong: () => large(only('shudong', treeHole)()), zjm_pubu: () => large(only('pubu_day', waterfall)()),
    zjm_yg: () => large(clips({ idle1: flowers(['sunflower', 'tulip', 'sunflower', 'hibiscus']), idle2: flowers(['tulip', 'hyacinth', 'tulip']) })),
    zjm_hy: () => large(clips({ idle: flowers(['lotus', 'hibiscus', 'lotus', 'blossom', 'lotus']) })),
    zjm_xingxing: only('idle', () => clip(2000, floating(icon('glowing-star', 150), 2000, 18))),
    zjm_suo: only('idle', () => clip(600, swaying(icon('locked', 120), 600, 9))),
    // Not passed through `large`: the size is given directly, and the names of the moves differ
    // from those on the journey's map.
    zjm_niao: () => animal('bird', 170, ['niao_0'], ['niao_1']), zjm_songshu: () => animal('chipmunk', 190, ['songshu_0'], ['songshu_1', 'songshu_2']),
    // The pet is kept in a variable because its move has to be fitted to the very figure that
    // shows it. The flies are a rig of their own, seen only in `cangying`.
    tumbo: () => { const pet = named('tumbo'); return large(clips({ stand: { ...pet, moves: { stand: fitting(library.stand, pet) } }, cangying: flies() })) },
    tumbo_xiuxi: inBed,
    skeleton: only('animation', () => clip(2000, turning(beams(260), 2000, 36, false), { is: ring(150, '#ffe27a', 10), moves: { scaleX: [[0, 0.9], [1000, 1.05, 'sineInOut'], [2000, 0.9, 'sineInOut']], scaleY: [[0, 0.9], [1000, 1.05, 'sineInOut'], [2000, 0.9, 'sineInOut']] } })),
    xing: only('idle', () => clip(900, popping(icon('star', 110), 900), bursting(stars, 9, 150, 900))),
    click: only('click', () => clip(600, wave(600, 60, '#ffd43b'), bursting(stars, 6, 90, 600))),
    jiantou: only('jiantou', arrow),
  },
}
