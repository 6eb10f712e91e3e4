/*
 * Turns a Look, a set of colours and choices, into a Figure: SVG pictures and the parts that place
 * them. Head, body, limbs, tail and wing are drawn around the joint by which they hang at 0,0, and
 * `character` nests the parts with offsets from their parent, so that turning a part swings it
 * about its joint. Within a picture, and in the list of parts, what comes later lies on top. Eyes,
 * mouths, tears and stars do not depend on the look, so they are drawn once and shared by all
 * characters.
 */
import { disc, emoji, ink, stroke } from '../kit'
import { type Drawing, drawing, type Figure } from './rig'

export interface Look {
  /** Face and hands, with their shaded side. */
  skin: readonly [string, string]
  /** Clothes, or the fur of the body. */
  suit: readonly [string, string]
  /**
   * Colour of the trousers. Setting it also counts as being dressed, which changes the lower edge
   * of the body; without it the legs take the shade of the suit.
   */
  legs?: string
  /**
   * Falls back to the shade of the skin, which then looks like bare feet.
   */
  shoes?: string
  /** A paler front. */
  belly?: string
  /** A paler patch about the mouth. */
  muzzle?: string
  /**
   * A button when left out, so a look without a nose must say 'none'. A beak also moves the mouth
   * down, from -62 to -44.
   */
  nose?: 'button' | 'beak' | 'none'
  /**
   * None when left out. The inside of round, long and pointed ears takes the muzzle colour.
   */
  ears?: 'round' | 'long' | 'pointed' | 'horns' | 'feelers' | 'fins'
  /**
   * Also colours horns, the inner fins, the ends of feelers and the cap. Left out, ears use the
   * shade of the skin, but a cap turns coral.
   */
  earTips?: string
  hair?: 'short' | 'tails' | 'tuft'
  hairColour?: string
  /** An emoji on the chest. */
  badge?: string
  /**
   * Goggles and scarf both put a scarf on the body; the scarf alone adds nothing to the head.
   */
  wears?: 'goggles' | 'cap' | 'bow' | 'crown' | 'scarf'
  /** Without a face: the back of the head. */
  plain?: boolean
  /** What grows on its head. */
  sprout?: keyof typeof sprouts
  tail?: 'bushy' | 'round' | 'thin'
  /**
   * The colour of both wings; without it there are none.
   */
  wings?: string
}

const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${more}/>`
const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}"${more}/>`
/**
 * The left side comes first, so the right one lies on top where the two overlap.
 */
const both = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1)
/**
 * Flips a shape drawn for the right side about x = 0 when side is -1. Everything in it flips,
 * highlights too; where the light must stay on one side, as in the eyes, the x values are
 * multiplied by side instead.
 */
const mirror = (side: number, svg: string) => `<g transform="scale(${side} 1)">${svg}</g>`

/** Drawn for the right side. */
const ears = ({ ears: kind, skin: [face, shade], earTips = shade, muzzle = '#ffd9c9' }: Look): string => {
  // All kinds are built on each call and one is picked below, so every entry must work with the
  // defaults, whatever the look has.
  const one = {
    round: disc(84, -176, 36, face) + disc(86, -174, 19, muzzle),
    long: `<g transform="rotate(14 50 -180)">${ellipse(50, -236, 27, 76, face)}${ellipse(50, -230, 13, 56, muzzle)}</g>`,
    pointed:
      path(
        'M34 -190Q92 -276 108 -252Q122 -200 100 -138z',
        face,
        ` stroke="${face}" stroke-width="10" stroke-linejoin="round"`,
      ) +
      path('M84 -247Q106 -272 113 -248Q117 -226 114 -208Q96 -222 84 -247z', earTips) +
      path('M64 -194Q88 -222 96 -212Q100 -186 90 -158z', muzzle),
    horns: path('M44 -186Q96 -186 98 -244Q118 -196 84 -160z', earTips),
    feelers: stroke('M38 -188Q48 -232 72 -238', 9, shade) + disc(76, -240, 15, earTips),
    fins:
      path('M100 -150Q160 -176 152 -110Q136 -84 104 -84z', shade) +
      path('M104 -138Q142 -150 138 -110L106 -96z', earTips),
  }
  return kind ? both((side) => mirror(side, one[kind])) : ''
}

/**
 * Only tails have a part behind the head. It has to be drawn before the face, while the fringe of
 * the same hair is drawn after it in `hairAbove`; both need the same default colour.
 */
const hairBehind = ({ hair, hairColour = '#5b3a1e' }: Look): string =>
  hair === 'tails'
    ? both((side) =>
        mirror(
          side,
          ellipse(122, -92, 34, 56, hairColour, ' transform="rotate(-16 122 -92)"') + disc(106, -134, 13, '#ff7d6e'),
        ),
      )
    : ''

const hairAbove = ({ hair, hairColour = '#5b3a1e' }: Look): string => {
  if (hair === 'tuft') return path('M-30 -196Q-26 -240 6 -226Q10 -250 34 -234Q30 -206 26 -192z', hairColour)
  if (hair === 'short')
    return path(
      'M-113 -92Q-126 -206 -8 -212Q126 -212 113 -90Q104 -118 92 -136Q58 -134 34 -160Q-20 -128 -88 -140Q-104 -120 -113 -92z',
      hairColour,
    )
  if (hair === 'tails')
    return path(
      'M-113 -90Q-122 -208 0 -210Q122 -208 113 -90Q100 -142 54 -166Q30 -144 0 -168Q-30 -144 -54 -166Q-100 -142 -113 -90z',
      hairColour,
    )
  return ''
}

/**
 * Five discs in a circle: 1.257 is a fifth of a full turn in radians. The first sits straight
 * above the middle, so petals(-62, 26, …) starts at 0,-88 with a radius of 18.72. The heart comes
 * last and covers the inner ends.
 */
const petals = (y: number, r: number, colour: string, heart = '#ffd75e') =>
  Array.from({ length: 5 }, (_, i) =>
    disc(Math.sin(i * 1.257) * r, y - Math.cos(i * 1.257) * r, r * 0.72, colour),
  ).join('') + disc(0, y, r * 0.6, heart)

/**
 * The stem grows up from y = 6 to -stem, and the pair of leaves sits 4 below its tip. `size`
 * scales the leaves only, so a longer stem with the same leaves needs just the second number.
 */
const leaves = (size = 1, stem = 34) =>
  stroke(`M0 6V${-stem}`, 9, '#56ab3f') +
  `<g transform="translate(0 ${4 - stem}) scale(${size})">` +
  path('M0 0Q14 -48 62 -36Q54 6 0 0z', '#8edb6b') +
  path('M0 0Q-14 -48 -62 -36Q-54 6 0 0z', '#6fc650') +
  '</g>'

/** From the first leaf to the full flower. */
const sprouts = {
  shoot: leaves(0.7, 24),
  leaf: leaves(1),
  leaves: leaves(1.15, 58) + leaves(0.8, 26),
  bud:
    leaves(1.1) +
    path('M-24 -42Q-26 -82 0 -94Q26 -82 24 -42Q0 -26 -24 -42z', '#ffb3c0') +
    path('M-8 -36Q-12 -68 0 -94Q12 -68 8 -36z', '#ff8fa3'),
  flower: leaves(1.1) + petals(-62, 26, '#ff8fa3'),
  blossom: leaves(1.25) + petals(-70, 40, '#ffc1d0') + petals(-70, 26, '#ff8fa3'),
}

const headwear = ({ wears, earTips = '#ff7d6e' }: Look): string => {
  switch (wears) {
    case 'goggles':
      return (
        path('M-110 -136Q0 -190 110 -136L106 -112Q0 -166 -106 -112z', '#8a5a34') +
        both((side) =>
          mirror(
            side,
            disc(38, -166, 31, '#fff') +
              disc(38, -166, 24, '#4fb3ea') +
              path('M24 -170a16 16 0 0 1 16 -14', 'none', ' stroke="#fff" stroke-width="6" stroke-linecap="round"'),
          ),
        )
      )
    case 'cap':
      return (
        path('M-106 -138Q-92 -222 0 -222Q92 -222 106 -138Q0 -176 -106 -138z', earTips) +
        path('M-108 -136Q0 -182 108 -136Q124 -116 96 -118Q0 -152 -96 -118Q-124 -116 -108 -136z', '#fff') +
        disc(0, -222, 13, '#fff')
      )
    case 'bow':
      return `<g transform="translate(58 -184) rotate(22)">${path('M0 0L-40 -24Q-50 0 -40 24z', '#ff7d6e')}${path('M0 0L40 -24Q50 0 40 24z', '#ff7d6e')}${disc(0, 0, 12, '#d94a3d')}</g>`
    case 'crown':
      return (
        path(
          'M-44 -184L-54 -240L-24 -216L0 -250L24 -216L54 -240L44 -184Q0 -198 -44 -184z',
          '#ffd43b',
          ' stroke="#e8a92c" stroke-width="6" stroke-linejoin="round"',
        ) + disc(0, -212, 8, '#ff7d6e')
      )
    default:
      return ''
  }
}

const nose = ({ nose: kind = 'button' }: Look): string => {
  if (kind === 'none') return ''
  if (kind === 'beak')
    return (
      path('M-26 -82Q0 -98 26 -82Q14 -56 0 -54Q-14 -56 -26 -82z', '#ffab3d') +
      path('M-26 -82Q0 -72 26 -82Q0 -66 -26 -82z', '#e8892c')
    )
  return ellipse(0, -84, 12, 9, ink)
}

/**
 * 0,0 is the neck, and the face reaches up to -202. The layers go from back to front: hair and
 * ears behind the face, then muzzle, cheeks and nose, then fringe and headwear. The shaded face
 * lies 12 lower at the chin than the light one, which leaves a dark rim there. `plain` drops
 * muzzle, cheeks and nose only; eyes and mouth are pictures of their own.
 */
const head = (look: Look): Drawing => {
  const { skin, muzzle, plain } = look
  const face = 'M-114 -96C-114 -172 -62 -202 0 -202C62 -202 114 -172 114 -96C114 -28 62 4 0 4C-62 4 -114 -28 -114 -96z'
  // Left, top, right and bottom of the picture. The box must hold the largest extras: tails reach
  // about 156 to the side, and long ears about 312 up before they are tilted.
  return drawing(
    -166,
    -326,
    166,
    12,
    hairBehind(look) +
      ears(look) +
      path(face, skin[1]) +
      path(
        'M-114 -100C-114 -172 -62 -202 0 -202C62 -202 114 -172 114 -100C114 -36 62 -8 0 -8C-62 -8 -114 -36 -114 -100z',
        skin[0],
      ) +
      (muzzle && !plain ? ellipse(0, -58, 62, 46, muzzle) : '') +
      (plain ? '' : both((side) => ellipse(side * 78, -62, 20, 13, '#ff8f8f', ' opacity=".45"')) + nose(look)) +
      hairAbove(look) +
      headwear(look),
  )
}

/**
 * The large highlight is at +5 in both eyes, not mirrored, so the light seems to come from one
 * side.
 */
const eyes = drawing(
  -70,
  -24,
  70,
  24,
  both(
    (side) =>
      ellipse(side * 46, 0, 14, 19, '#3b2a1c') +
      disc(side * 46 + 5, -7, 5.5, '#fff') +
      disc(side * 46 - 5, 7, 2.6, '#fff', 0.8),
  ),
)

/**
 * The keys become picture names in `character`, whose mouth part starts with `mouth`; the others
 * have nearly the same box around the same origin, so they can take its place without a shift.
 */
const mouths = {
  mouth: drawing(-30, -10, 30, 22, stroke('M-20 0Q0 19 20 0', 7, ink)),
  mouthOpen: drawing(
    -30,
    -8,
    30,
    40,
    path('M-24 -2Q0 -7 24 -2Q22 32 0 33Q-22 32 -24 -2z', '#8c2f39') +
      path('M-14 22Q0 10 14 22Q8 32 0 32Q-8 32 -14 22z', '#ff8f8f'),
  ),
  mouthSad: drawing(-30, -8, 30, 22, stroke('M-17 12Q0 -5 17 12', 7, ink)),
}

/**
 * 0,0 is the hip, and the neck is near -114. `dressed` decides between a waistband in the colour
 * of the legs and a softer shaded belly; the default of `legs` does not count as dressed.
 */
const body = ({ suit: [face, shade], belly, legs = shade, badge, wears }: Look, dressed: boolean): Drawing => {
  const shape = 'M-38 -114C-56 -70 -64 -30 -58 0Q0 24 58 0C64 -30 56 -70 38 -114Q0 -128 -38 -114z'
  return drawing(
    -70,
    -132,
    70,
    24,
    path(shape, face) +
      (dressed
        ? path('M-61 -28Q0 -12 61 -28Q63 -12 58 0Q0 24 -58 0Q-63 -12 -61 -28z', legs)
        : path('M-62 -20Q0 14 62 -20Q62 -8 58 0Q0 24 -58 0Q-62 -8 -62 -20z', shade)) +
      (belly ? ellipse(0, -42, 38, 42, belly) : '') +
      (badge ? emoji(badge, -23, -78, 46) : '') +
      (wears === 'scarf' || wears === 'goggles'
        ? path('M-48 -112Q0 -84 48 -112L46 -88Q0 -62 -46 -88z', '#4fb3ea') +
          path('M22 -84L44 -92L52 -40L30 -36z', '#3b97cf')
        : ''),
  )
}

/**
 * Hangs straight down from the shoulder at 0,0, and `character` turns it outwards by 24 degrees.
 */
const arm = (sleeve: string, hand: string): Drawing =>
  drawing(-24, -20, 24, 100, stroke('M0 0v52', 32, sleeve) + disc(0, 72, 20, hand))

/**
 * Hangs from the hip, with the sole at 62. `side` moves the shoe 6 outwards: its sole runs from
 * -18 to 30 for side 1, and from -30 to 18 for side -1.
 */
const leg = (trousers: string, shoe: string, side: number): Drawing =>
  drawing(
    -42,
    -18,
    42,
    66,
    stroke('M0 0v34', 36, trousers) +
      path(
        `M${-24 + side * 6} 62Q${-34 + side * 6} 32 ${side * 6} 30Q${34 + side * 6} 32 ${24 + side * 6} 62z`,
        shoe,
        ` stroke="${shoe}" stroke-width="6" stroke-linejoin="round"`,
      ),
  )

/**
 * Starts at 0,0 and grows to the right. Without a kind it gives undefined, and `character` then
 * leaves out both the picture and its part.
 */
const tail = ({ tail: kind, skin: [face, shade], muzzle = '#fff' }: Look): Drawing | undefined => {
  if (kind === 'bushy')
    return drawing(
      -10,
      -120,
      150,
      30,
      path('M0 0Q60 30 112 -12Q150 -60 122 -112Q104 -72 66 -64Q20 -50 0 0z', face) +
        path('M122 -112Q150 -60 124 -26Q112 -70 96 -82Q114 -92 122 -112z', muzzle),
    )
  if (kind === 'round') return drawing(-10, -50, 90, 34, disc(56, -10, 28, muzzle))
  if (kind === 'thin')
    return drawing(-10, -100, 130, 26, stroke('M6 0Q80 20 88 -38Q92 -70 110 -66', 16, shade) + disc(110, -68, 16, face))
  return undefined
}

/**
 * Drawn for the right side only; the left wing shows the same picture with scaleX -1.
 */
const wing = (colour: string): Drawing =>
  drawing(
    -10,
    -70,
    120,
    60,
    path(
      'M0 0Q40 -82 104 -58Q124 -34 92 -14Q104 14 66 18Q56 46 30 34Q6 28 0 0z',
      colour,
      ' stroke="#fff" stroke-width="6" stroke-linejoin="round"',
    ),
  )

/**
 * Present in every character but placed with alpha 0, as are the stars, so they stay unseen until
 * something raises the alpha.
 */
const tears = drawing(
  -70,
  -16,
  70,
  30,
  both((side) =>
    path(`M${side * 50} -14Q${side * 50 + 16} 10 ${side * 50} 20Q${side * 50 - 16} 10 ${side * 50} -14z`, '#5cc3f5'),
  ),
)
const dizzy = drawing(
  -110,
  -30,
  110,
  30,
  emoji('star', -96, -14, 44) + emoji('star', -22, -28, 44) + emoji('star', 52, -14, 44),
)

/** A figure that stands on two feet at 0,0, about 370 high without ears, and can talk. */
export function character(look: Look): Figure {
  // Must look at the field itself: once the fallback for the trousers is applied, a dressed figure
  // can no longer be told from a bare one.
  const dressed = look.legs !== undefined
  const [skin, suit] = [look.skin[0], look.suit[0]]
  const trousers = look.legs ?? look.suit[1]
  const shoe = look.shoes ?? look.skin[1]
  // Picture and part both depend on this one value, so no part can name a picture that is not
  // there.
  const behind = tail(look)
  // The offsets add up: the hip is at -62 and the neck 106 above it at -168, so the top of the
  // face is at -370. The legs hang from the same -62, which puts the soles on 0. The list gives
  // the order of drawing, not of nesting: tail and wings come before the body they belong to so
  // that they lie behind it.
  return {
    pictures: {
      head: head(look),
      eyes,
      ...mouths,
      body: body(look, dressed),
      arm: arm(suit, skin),
      legL: leg(trousers, shoe, -1),
      legR: leg(trousers, shoe, 1),
      tears,
      dizzy,
      ...(behind && { back: behind }),
      ...(look.sprout && { sprout: drawing(-82, -142, 82, 14, sprouts[look.sprout]) }),
      ...(look.wings && { wing: wing(look.wings) }),
    },
    parts: [
      { name: 'all' },
      ...(behind ? [{ name: 'back', in: 'body', x: 34, y: -16, picture: 'back' }] : []),
      ...(look.wings
        ? [
            { name: 'wingL', in: 'body', x: -30, y: -84, scaleX: -1, picture: 'wing' },
            { name: 'wingR', in: 'body', x: 30, y: -84, picture: 'wing' },
          ]
        : []),
      { name: 'legL', in: 'all', x: -30, y: -62, picture: 'legL' },
      { name: 'legR', in: 'all', x: 30, y: -62, picture: 'legR' },
      { name: 'body', in: 'all', y: -62, picture: 'body' },
      { name: 'head', in: 'body', y: -106, picture: 'head' },
      ...(look.sprout ? [{ name: 'sprout', in: 'head', y: -194, picture: 'sprout' }] : []),
      { name: 'eyes', in: 'head', y: -102, picture: 'eyes' },
      { name: 'mouth', in: 'head', y: look.nose === 'beak' ? -44 : -62, picture: 'mouth' },
      { name: 'tears', in: 'head', y: -74, alpha: 0, picture: 'tears' },
      { name: 'dizzy', in: 'head', y: -214, alpha: 0, picture: 'dizzy' },
      // over the head, which would hide raised hands
      { name: 'armL', in: 'body', x: -42, y: -92, rotation: 24, picture: 'arm' },
      { name: 'armR', in: 'body', x: 42, y: -92, rotation: -24, picture: 'arm' },
    ],
  }
}

/** A thing or an animal out of one picture, standing on 0,0. */
export const single = (picture: Drawing): Figure => ({
  pictures: { picture },
  parts: [{ name: 'all' }, { name: 'body', in: 'all' }, { name: 'picture', in: 'body', picture: 'picture' }],
})
