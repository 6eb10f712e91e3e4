/*
 * Draws, as SVG text wrapped in kit pictures, the image sets of twenty games. Small shape
 * functions at the top return markup, drawing functions per game combine it into pictures, and
 * tables or loops turn those into file names with pictures. The exported map at the end ties each
 * image folder to a function that gathers these sets, so nothing in the sets is drawn until that
 * function is called. The likeness the games rely on comes from arguments: equal arguments give
 * equal pictures, so changing one colour or count in a table can change which pictures match. Some
 * sets serve several folders and keep their file names in each.
 */
import { differences, SIZE } from '../../../src/view/spiritBaby/arena/watch_game/differences'
import { friend } from '../friends'
import * as kit from '../kit'
import { guests, looks } from '../skeletons/cast'
import type { Recipes } from '.'

// The pictures of the observation games. What a game's table calls equal looks equal; all else differs at a glance.

const folder = (game: number) => `spiritBaby/arena/watch_game/page/game${game}/image`
/**
 * Passes no pose, unlike the figures of game 8, which call friend directly with a third argument.
 */
const guest = (who: keyof typeof guests, height: number) => friend(guests[who], height)

/**
 * The size of the full backgrounds. Several paths further down are written out for 2048 by 1536,
 * such as the sand of the bay and the meadow of game 5, so a change here has to be carried over to
 * them by hand.
 */
const W = 2048
const H = 1536

/** A room that goes on mirrored at both edges: its window and its shelf are seen once, and no shelf where things hang. */
const playroom = (shelf = true, wall?: string, stripe?: string) =>
  kit.room(W, H, wall, stripe, undefined, [460, shelf ? 1490 : -W])

/** A picture that has been picked stands on a bright ground. */
const picked = (base: kit.Picture, pad = 12): kit.Picture =>
  kit.picture(
    base.width + pad * 2,
    base.height + pad * 2,
    kit.area(0, 0, base.width + pad * 2, base.height + pad * 2, '#ffd43b', 36) +
      kit.area(8, 8, base.width + pad * 2 - 16, base.height + pad * 2 - 16, '#fff6c9', 30) +
      kit.at(base, pad, pad),
  )

/**
 * Begins with a space because it is spliced in straight after the closing quote of the last
 * attribute; without it the markup would not parse.
 */
const outline = ' stroke="#5b3a1e" stroke-width="4" stroke-linejoin="round"'
/**
 * Takes the points as regular returns them: x,y pairs with a space between.
 */
const polygon = (points: string, fill: string) => `<polygon points="${points}" fill="${fill}"${outline}/>`
/**
 * Gives the points of an even polygon or, when inner differs from r, of a star. A star needs twice
 * as many points, since tips and notches alternate: 5 corners with inner 28 give 10 points, 36
 * degrees apart. Leaving inner out makes it equal to r and so selects the polygon.
 */
const regular = (x: number, y: number, r: number, corners: number, turn = 0, inner = r) =>
  Array.from({ length: inner === r ? corners : corners * 2 }, (_, i) => {
    // The quarter turn taken off puts the first point at the top, and as y grows downwards the
    // rest follow clockwise. For regular(70, 66, 56, 3) the points are 70.0,10.0 then 118.5,94.0
    // then 21.5,94.0.
    const angle = (Math.PI * 2 * i) / (inner === r ? corners : corners * 2) - Math.PI / 2 + turn
    // Even points are the tips and odd ones the notches, so a star always starts with a tip.
    const radius = i % 2 && inner !== r ? inner : r
    return `${(x + Math.cos(angle) * radius).toFixed(1)},${(y + Math.sin(angle) * radius).toFixed(1)}`
  }).join(' ')
/**
 * The outline is centred on the edge, so the drawn shape reaches 2 units beyond r; leave that room
 * at the border of a picture.
 */
const ring = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${outline}/>`

/** A cloud with room for a picture in its middle. */
const thinking = (width: number, height: number): kit.Picture =>
  kit.sized(
    kit.picture(
      330,
      230,
      [
        [90, 120, 78],
        [165, 88, 84],
        [240, 120, 76],
        [165, 146, 80],
      ]
        .map(([x, y, r]) => kit.disc(x!, y!, r!, '#fff'))
        .join(''),
    ),
    width,
    height,
  )

/**
 * Spread into the folders of games 2, 3, 7 and 10, which all get these same names. A new size here
 * changes all four.
 */
const cloudPictures = (): Record<string, kit.Picture> => {
  // The disc reaches from 2 to 60 in a height of 62, so it is not cut off at the top or bottom.
  const puff = kit.picture(90, 62, kit.disc(45, 31, 29, '#fff', 0.96))
  return {
    'gc2_pic_board_yun01.png': thinking(262, 200),
    'gc2_pic_board_yun02.png': thinking(276, 190),
    'gc2_pic_board_yun03.png': thinking(322, 214),
    'gc2_pic_board_yun033.png': puff,
  }
}

/** A bay below the hills: the guest stands on the sand, and what it asks for is in the water. */
const bay = (): kit.Picture => {
  // One repeat is a crest and a trough, 256 units wide, because t mirrors the control point of the
  // q before it. Ten repeats cover 2560 units, so from must be zero or less but not below -512, or
  // a bare strip shows at one side. The layers use different starts to keep their crests from
  // lining up.
  const waves = (y: number, fill: string, from: number) =>
    `<path d="M${from} ${y}${'q64 -30 128 0t128 0'.repeat(10)}V${H}H${from}z" fill="${fill}"/>`
  // Painted from far to near, and the order matters. The sand ends in a straight edge at 928,
  // which the water starting near 860 hides; each later layer covers the lower part of the one
  // before, and the pale first one stays visible only as a line of foam.
  return kit.on(
    kit.picture(W, H, kit.hills(W, 900).svg),
    '<path d="M0 706q400 -52 1024 -16t1024 -22v260H0z" fill="#f8e7b8"/>',
    waves(838, '#c5f0fb', -90),
    waves(860, '#6fd0ee', -20),
    waves(1010, '#5cc2e8', -110),
    waves(1190, '#4bb3df', -60),
  )
}
/**
 * Games 9 and 10 both take this set, so the names beginning with gc9 also turn up in the folder of
 * game 10.
 */
const beach = (): Record<string, kit.Picture> => ({
  'gc9_pic_bj.jpg': bay(),
  'gc9_pic_c1.png': kit.picture(
    410,
    170,
    '<ellipse cx="205" cy="92" rx="200" ry="74" fill="#d9b06c"/><ellipse cx="205" cy="82" rx="200" ry="74" fill="#f2cf94"/>',
  ),
  'gc9_pic_c2.png': kit.picture(
    340,
    180,
    '<ellipse cx="170" cy="150" rx="150" ry="24" fill="#e8c98a"/>' +
      [
        [70, 118, 52],
        [150, 88, 72],
        [236, 116, 56],
      ]
        .map(([x, y, r]) => kit.disc(x!, y!, r!, r! > 60 ? '#74c86e' : '#5fbf62'))
        .join('') +
      kit.emoji('hibiscus', 84, 84, 46) +
      kit.emoji('hibiscus', 190, 60, 46),
  ),
})

/** A long board along the lower edge, to lay cards on. */
const board = (): kit.Picture =>
  kit.picture(1000, 305, kit.plate(0, 0, 1000, 360, 'wood', 34) + kit.area(16, 18, 968, 300, '#ffe3bd', 24))

// ---- game 2: biscuits, doughnuts, cakes

const dough = '#f0b768'
/**
 * Fixed offsets rather than random ones, so that biscuits of one shape come out identical.
 */
const crumbs = (x: number, y: number) =>
  [
    [-18, -8],
    [14, -14],
    [2, 12],
    [-10, 18],
    [20, 8],
  ]
    .map(([dx, dy]) => kit.disc(x + dx!, y + dy!, 5, '#8a4a24'))
    .join('')
/**
 * The crumbs lie in the same places on each biscuit, which leaves the outline as the only thing to
 * tell biscuits apart.
 */
const biscuit = (shape: string) => kit.picture(140, 106, shape + crumbs(70, 56))
/**
 * The hole is no opening but a pale ring painted last, over the icing. Doughnuts differ in nothing
 * but the icing.
 */
const doughnut = (icing: string) =>
  kit.picture(140, 106, ring(70, 54, 48, dough) + kit.disc(70, 52, 42, icing) + ring(70, 54, 14, '#fff6e2'))
/**
 * The top goes over the body to hide its upper edge, and the red disc is the same on each cake, so
 * it gives no hint about which is which.
 */
const cake = (body: string, top: string) => kit.picture(140, 106, body + top + kit.disc(70, 18, 10, '#ff5a5a'))

/** Seen from above its front edge, and cut into the four pieces that the game asks for at half their size. */
const table = (): Record<string, kit.Picture> => {
  // Drawn at full size, from 4 to 1036 across and 12 to 580 down. The offsets of the four pieces
  // are measured in these units.
  const whole =
    '<path d="M80 250h890l-30 330H110z" fill="#a86f3a"/><path d="M80 250h890l-5 50H85z" fill="#8a5a2c"/>' +
    '<path d="M96 22Q100 12 116 12H924Q940 12 944 22L1036 226V264H4V226z" fill="#c98f56"/>' +
    '<path d="M108 28H932L1024 226H16z" fill="#e2b47c"/><path d="M140 50H900L960 196H80z" fill="#ecc592"/>'
  // SVG applies the rightmost transform first: the move happens in full-size units and the halving
  // after it. So x and y are full-size, while width and height are those of the finished piece and
  // cover twice as much of the table.
  const piece = (x: number, y: number, width: number, height: number) =>
    kit.picture(width, height, `<g transform="scale(.5) translate(${-x} ${-y})">${whole}</g>`)
  // Neighbouring pieces overlap slightly so that no gap shows between them. The first covers 0 to
  // 522 across and the second 520 to 1040; the upper row reaches down to 267 or 268, while the
  // lower one starts at 258.
  return {
    'img_desk01.png': piece(0, 0, 261, 134),
    'img_desk02.png': piece(520, 7, 260, 130),
    'img_desk03.png': piece(521, 258, 230, 160),
    'img_desk04.png': piece(72, 258, 226, 160),
  }
}

/**
 * The keys are bare names; the recipe of game 2 puts gc2_pic_ before and .png after them. The star
 * and the scalloped biscuit are the two that pass an inner radius to regular.
 */
const dishes = (): Record<string, kit.Picture> => ({
  sjbdx: biscuit(polygon(regular(70, 66, 56, 3), dough)),
  wxbgx: biscuit(polygon(regular(70, 58, 52, 5, 0, 28), dough)),
  ljbgx: biscuit(polygon(regular(70, 54, 50, 6), dough)),
  ybgx: biscuit(ring(70, 54, 48, dough)),
  tybgx: biscuit(`<ellipse cx="70" cy="54" rx="64" ry="34" fill="${dough}"${outline}/>`),
  yhbgx: biscuit(polygon(regular(70, 54, 50, 8, 0, 36), dough)),
  ttqx: doughnut('#ff8fa3'),
  qttqx: doughnut('#7fd0ff'),
  httqx: doughnut('#8a4a24'),
  ydgx: cake(
    `<ellipse cx="70" cy="66" rx="54" ry="36" fill="#ffe3bd"${outline}/>`,
    `<ellipse cx="70" cy="46" rx="54" ry="26" fill="#ff8fa3"${outline}/>`,
  ),
  fdgx: cake(
    `<rect x="20" y="40" width="100" height="60" fill="#ffe3bd"${outline}/>`,
    `<rect x="20" y="26" width="100" height="30" fill="#ff8fa3"${outline}/>`,
  ),
  sdgx: cake(polygon('14,46 126,34 126,92 14,96', '#ffe3bd'), polygon('14,46 126,34 70,22', '#ff8fa3')),
})

// ---- games 3 and 4: hats and butterflies

const hat = (colour: string, band: string, sign: string): kit.Picture =>
  kit.picture(
    250,
    200,
    `<path d="M60 140Q62 30 125 30T190 140z" fill="${colour}"${outline}/><path d="M57 112h136v30h-136z" fill="${band}"${outline}/>` +
      `<ellipse cx="125" cy="150" rx="112" ry="26" fill="${colour}"${outline}/>` +
      kit.emoji(sign, 98, 48, 54),
  )
/**
 * Shared by the drawings from the hats onwards. Many pairs differ in a single one of these
 * colours, so they must stay easy to tell apart: hmd and zhdhmx are the same hat but for a yellow
 * or a blue band.
 */
const [red, blue, green, yellow, violet] = ['#ff7d6e', '#62b8f0', '#7fd06a', '#ffd75e', '#b79bf0']
/**
 * No two rows have the same three values. In each group of three, one hat shares two of its three
 * traits with both others: zhdhmx has the sign of hmd and the band of hddhm, and the colour of
 * both. Changing one value can therefore make two hats equal.
 */
const hats = (): Record<string, kit.Picture> => ({
  hmd: hat(red!, yellow!, 'sunflower'),
  zhdhmx: hat(red!, blue!, 'sunflower'),
  hddhm: hat(red!, blue!, 'star'),
  lyc: hat(blue!, yellow!, 'star'),
  lyx: hat(blue!, yellow!, 'red-heart'),
  hyx: hat(green!, yellow!, 'red-heart'),
  zqd: hat(violet!, green!, 'crescent-moon'),
  zqx: hat(violet!, red!, 'crescent-moon'),
  lqx: hat(green!, red!, 'crescent-moon'),
  hxx: hat(yellow!, red!, 'four-leaf-clover'),
  hxd: hat(yellow!, violet!, 'four-leaf-clover'),
  lxx: hat(yellow!, red!, 'tulip'),
})

/**
 * The dots run outwards along the upper wing in steps of 17, so three of them sit at 44, 61 and 78
 * from the body.
 */
const butterfly = (upper: string, lower: string, dots: number): kit.Picture => {
  // Drawn once, with the body at the origin and the wing to the right. A side of -1 flips it
  // there, and only then is it moved to the middle of the picture, so both wings are exact mirror
  // images.
  const wing = (side: 1 | -1) =>
    `<g transform="translate(125 100) scale(${side} 1)"><path d="M6 0Q40 -96 96 -76Q118 -20 6 8z" fill="${upper}"${outline}/>` +
    `<path d="M6 8Q84 4 82 54Q52 92 6 22z" fill="${lower}"${outline}/>` +
    Array.from({ length: dots }, (_, i) => kit.disc(44 + i * 17, -40 - i * 4, 8, '#fff')).join('') +
    '</g>'
  // The body comes last because it has to cover the place where the wings meet.
  return kit.picture(
    250,
    200,
    wing(-1) +
      wing(1) +
      kit.stroke('M125 60Q112 30 100 24M125 60Q138 30 150 24', 5, '#5b3a1e') +
      `<ellipse cx="125" cy="106" rx="10" ry="48" fill="#8a4a24"/>`,
  )
}
/**
 * Both names are written out because the second does not follow from the first: LLTZ goes with lv,
 * but LLTZ2 with ll. They become file names as they stand, with only .png added.
 */
const butterflies: readonly (readonly [plain: string, marked: string, upper: string, lower: string, dots: number])[] = [
  ['LCTZ2', 'lc', green!, '#ff9d4d', 1],
  ['HLTZ', 'hl', red!, blue!, 2],
  ['LLTZ', 'lv', blue!, green!, 2],
  ['HCTZ', 'hc', red!, '#ff9d4d', 1],
  ['LLTZ2', 'll', blue!, violet!, 3],
  ['LFTZ', 'lf', blue!, '#ffb3c0', 2],
  ['ZHTZ', 'zh', violet!, red!, 2],
]

// ---- game 5: what goes into which bin

const wasteKinds: readonly (readonly [item: string, bin: string, icon: string, name: string, colour: kit.Colour])[] = [
  ['gc5_pic_cylj', 'gc5_pic_cyljt', 'banana', '厨余垃圾', 'leaf'],
  ['gc5_pic_qtlj', 'gc5_pic_qtljt', 'roll-of-paper', '其他垃圾', 'grey'],
  ['gc5_pic_yhlj', 'gc5pic_yhljt', 'battery', '有害垃圾', 'red'],
  ['gc5_pic_khslj', 'gc5_pic_khsljt', 'newspaper', '可回收物', 'sky'],
]
/**
 * The icon is the same one that is drawn on the thing to throw away, so bin and item can be
 * matched without reading. It is centred on the white disc: 42 plus half of 46 is 65, and 82 plus
 * 23 is 105.
 */
const bin = (icon: string, name: string, colour: kit.Colour): kit.Picture => {
  const [face, edge] = kit.colours[colour]
  return kit.picture(
    130,
    157,
    `<path d="M14 20h102l-13 124q-2 10-12 10h-52q-10 0-12-10z" fill="${face}" stroke="${edge}" stroke-width="5" stroke-linejoin="round"/>` +
      kit.area(7, 2, 116, 24, edge, 10) +
      // what has been thrown in covers no more than the rim
      kit.lettering(name, 65, 56, 21, colour) +
      kit.disc(65, 105, 31, '#fff', 0.9) +
      kit.emoji(icon, 42, 82, 46),
  )
}

// ---- game 6: cards with a scene

const card = (icon: string, colour: kit.Colour): kit.Picture =>
  kit.picture(250, 200, kit.plate(0, 0, 250, 200, colour, 34) + kit.emoji(icon, 60, 24, 130))
/**
 * Two rows have the same name in both columns. Their files stay apart because the recipe puts
 * gc6_pic_ before the plain name only: gc6_pic_jphb.png and jphb.png.
 */
const scenes: readonly (readonly [plain: string, marked: string, icon: string, colour: kit.Colour])[] = [
  ['qphb', 'nbhb', 'balloon', 'sky'],
  ['jphb', 'jphb', 'kite', 'leaf'],
  ['gshb', 'guhb', 'snowman', 'plum'],
  ['hthb', 'hthb', 'sailboat', 'sun'],
]

// ---- game 7: balls

const ball = (face: string, band: string, kind: 'stripe' | 'cross' | 'dots' | 'half'): kit.Picture => {
  // An id counts for a whole SVG document, so it is built from the arguments to differ from ball
  // to ball. The replacement drops the # of the colours, which would break the reference in
  // url(#...).
  const id = `ball${face}${band}${kind}`.replace(/\W/g, '')
  // All four patterns are built and one is picked. They may run past the ball, since the clip cuts
  // them at its edge: the half runs to 225, though the ball ends at 215.
  const marks = {
    stripe: `<rect x="30" y="84" width="190" height="34" fill="${band}"/>`,
    cross: `<rect x="108" y="0" width="34" height="200" fill="${band}"/><rect x="30" y="84" width="190" height="34" fill="${band}"/>`,
    dots: [80, 125, 170].map((x) => kit.disc(x, x === 125 ? 54 : 128, 20, band)).join(''),
    half: `<rect x="125" y="0" width="100" height="200" fill="${band}"/>`,
  }
  // The rim and the gleam stay outside the clipped group. Inside it, the outer half of the rim's
  // stroke would be cut away.
  return kit.picture(
    250,
    200,
    `<clipPath id="${id}"><circle cx="125" cy="100" r="90"/></clipPath><g clip-path="url(#${id})"><rect width="250" height="200" fill="${face}"/>${marks[kind]}</g>` +
      `<circle cx="125" cy="100" r="90" fill="none"${outline}/>${kit.disc(94, 58, 16, '#fff', 0.7)}`,
  )
}
/**
 * The first colour is the ground and the second the pattern, so swapping them gives another ball,
 * as lzpq and zzpq show. The last three share both colours and differ in the pattern alone.
 */
const balls = (): Record<string, kit.Picture> => ({
  lzzq: ball(blue!, violet!, 'stripe'),
  zszq: ball(violet!, yellow!, 'stripe'),
  zzzq: ball(violet!, yellow!, 'cross'),
  szq: ball(yellow!, violet!, 'stripe'),
  lzzqzlq: ball(green!, blue!, 'half'),
  slq: ball(green!, red!, 'dots'),
  zzlq: ball(green!, blue!, 'dots'),
  sllq: ball(blue!, green!, 'dots'),
  lzpq: ball(red!, yellow!, 'cross'),
  spq: ball(red!, yellow!, 'half'),
  zzpq: ball(yellow!, red!, 'cross'),
  slpq: ball(red!, green!, 'cross'),
  lzzqzlpq: ball(blue!, red!, 'dots'),
  szpq: ball(blue!, yellow!, 'half'),
  lzzqzpq: ball(blue!, yellow!, 'cross'),
  lxpw: ball(blue!, yellow!, 'dots'),
})

// ---- game 10: crabs and shells, which look the same from both sides

const crab = (shell: string, eyes: string, dots: number): kit.Picture =>
  kit.picture(
    190,
    150,
    kit.stroke('M50 96L20 118M56 108L34 136M140 96L170 118M134 108L156 136', 9, shell) +
      ring(32, 48, 20, shell) +
      ring(158, 48, 20, shell) +
      `<ellipse cx="95" cy="88" rx="62" ry="44" fill="${shell}"${outline}/>` +
      ring(76, 40, 13, eyes) +
      ring(114, 40, 13, eyes) +
      Array.from({ length: dots }, (_, i) => kit.disc(95 + (i - (dots - 1) / 2) * 30, 96, 9, '#fff')).join(''),
  )
/**
 * The outline and the ribs are symmetrical about 95, the middle of the picture, so a mirrored
 * shell looks the same.
 */
const shell = (face: string, ribs: string, count: number): kit.Picture =>
  kit.picture(
    190,
    150,
    `<path d="M95 138Q8 96 24 44Q60 0 95 16Q130 0 166 44Q182 96 95 138z" fill="${face}"${outline}/>` +
      Array.from({ length: count }, (_, i) => {
        // Spreads the upper ends of the ribs evenly about the middle: five stand at 55, 75, 95,
        // 115 and 135, two at 70 and 120. All start from the same foot, which makes the fan.
        const x = 95 + (i - (count - 1) / 2) * (100 / count)
        return kit.stroke(`M95 128L${x.toFixed(0)} 36`, 8, ribs)
      }).join(''),
  )
/**
 * Some neighbours differ only in the count at the end: hypx and shypx are the same crab with three
 * dots or one. The dots are centred too, at 65, 95 and 125 for three and at 95 for one, so turning
 * a crab round does not change it.
 */
const fromTheSea = (): Record<string, kit.Picture> => ({
  hpx: crab(red!, '#fff', 2),
  lhpx: crab(blue!, '#fff', 3),
  hypx: crab(red!, yellow!, 3),
  shypx: crab(red!, yellow!, 1),
  xqhl: shell(violet!, '#fff', 2),
  xfhl: shell('#ffb3c0', '#fff', 5),
  xzhl: shell('#ffb3c0', '#fff', 2),
  hshl: shell(yellow!, '#fff', 5),
  dhqzpx: crab('#ff9d4d', '#fff', 1),
  xqzpx: crab(green!, '#fff', 1),
  dqzlpx: crab(green!, violet!, 3),
  xqzlpx: crab(green!, violet!, 1),
  shhl: shell(blue!, yellow!, 2),
  cshl: shell(blue!, '#fff', 5),
  zhhl: shell(green!, yellow!, 5),
  chhl: shell(blue!, yellow!, 5),
})
/**
 * Called twice by game 10, once in half-transparent white and once in the two yellows that picked
 * uses for its bright ground.
 */
const seaBubble = (edge: string, fill: string): kit.Picture =>
  kit.picture(
    300,
    290,
    `<circle cx="150" cy="145" r="136" fill="${fill}" stroke="${edge}" stroke-width="10"/>${kit.disc(92, 76, 20, '#fff', 0.8)}`,
  )

// ---- game 11: strips of three

const gem = (colour: string, corners: number) =>
  polygon(regular(84, 83, 62, corners), colour) + polygon(regular(84, 83, 30, corners), '#ffffff88')
/**
 * Teeth are set from the tip upwards, at 139, 119 and 99. Three is the most that fit, as a fourth
 * at 79 would run into the ring, whose stroke reaches down to 82.
 */
const key = (colour: string, teeth: number) =>
  kit.stroke('M84 77V143', 14, colour) +
  Array.from({ length: teeth }, (_, i) => kit.stroke(`M84 ${139 - i * 20}h26`, 12, colour)).join('') +
  `<circle cx="84" cy="49" r="26" fill="none" stroke="${colour}" stroke-width="14"/>`
/** Stands on its blunt end. */
const pencil = (w: number, h: number, colour: string): kit.Picture =>
  kit.picture(
    w,
    h,
    polygon(`3,${w} ${w / 2},3 ${w - 3},${w}`, '#ffe3bd') +
      polygon(`${w * 0.38},${w * 0.3} ${w / 2},3 ${w * 0.62},${w * 0.3}`, colour) +
      `<rect x="3" y="${w}" width="${w - 6}" height="${h - w - 2}" fill="${colour}"${outline}/>`,
  )
/**
 * Takes bare markup, not pictures, drawn for a cell of 168 by 160. The white card is centred on
 * 84,83, which is why the gems are drawn around that point. The order of the arguments is the
 * order of the frames.
 */
const strip = (...cells: string[]): kit.Picture =>
  kit.frames(cells.map((svg) => kit.picture(168, 160, kit.area(4, 14, 160, 138, '#fff', 26) + svg)))

// ---- game 14: two of four are the same

const flower = (petals: number, colour: string) =>
  kit.picture(
    200,
    200,
    kit.stroke('M100 110V192M100 160Q130 150 140 130', 10, '#56ab3f') +
      Array.from({ length: petals }, (_, i) => {
        // Measured from the top, clockwise, by taking sine for x and minus cosine for y. Six
        // petals stand 60 degrees apart.
        const angle = (Math.PI * 2 * i) / petals
        // The petals lie 42 from the middle with a radius of 25, so their inner edges come within
        // 17 of it; the yellow ring of 24, drawn afterwards, covers them.
        return ring(100 + Math.sin(angle) * 42, 78 - Math.cos(angle) * 42, 25, colour)
      }).join('') +
      ring(100, 78, 24, yellow!),
  )
/**
 * The windows share a fixed width of 60, so more of them means narrower ones: two are 22 wide, at
 * 74 and 104, and a single one is 48. The wheels are painted after the body to overlap it.
 */
const car = (body: string, roof: string, windows: number) =>
  kit.picture(
    200,
    200,
    `<path d="M46 104l22-48h68l26 48z" fill="${roof}"${outline}/><rect x="12" y="98" width="176" height="52" rx="18" fill="${body}"${outline}/>` +
      Array.from({ length: windows }, (_, i) =>
        kit.area(74 + (i * 60) / windows, 68, 52 / windows - 4, 28, '#dff5ff', 6),
      ).join('') +
      ring(54, 152, 22, '#5b3a1e') +
      ring(146, 152, 22, '#5b3a1e') +
      kit.disc(54, 152, 9, '#fff') +
      kit.disc(146, 152, 9, '#fff'),
  )
/**
 * The two flags only add a shape and move nothing else, so bicycles that differ in one flag are
 * otherwise identical.
 */
const bicycle = (frame: string, basket: boolean, bell: boolean) =>
  kit.picture(
    200,
    200,
    `<circle cx="46" cy="136" r="36" fill="none" stroke="#5b3a1e" stroke-width="9"/><circle cx="154" cy="136" r="36" fill="none" stroke="#5b3a1e" stroke-width="9"/>` +
      kit.stroke('M46 136L78 76H136L100 136zM78 76L100 136M136 76L154 136M136 76L130 52h18', 9, frame) +
      kit.stroke('M64 66h28', 12, '#5b3a1e') +
      (basket ? kit.area(148, 62, 42, 34, '#e8a92c', 8) : '') +
      (bell ? ring(128, 44, 11, yellow!) : ''),
  )
/**
 * The halves meet along the upright from 10 to 142, so swapping the colours gives a mirrored kite.
 * The bows go down the tail in steps of 16.
 */
const kite = (left: string, right: string, bows: number) =>
  kit.picture(
    200,
    200,
    polygon('100,10 38,76 100,142', left) +
      polygon('100,10 162,76 100,142', right) +
      kit.stroke('M100 142Q84 168 104 194', 5, '#5b3a1e') +
      Array.from({ length: bows }, (_, i) => ring(96 + i * 3, 156 + i * 16, 8, red!)).join(''),
  )
/**
 * Uses only the markup and drops the picture's own size, so it expects drawings of 200 by 200; the
 * shift by 10 centres those on a plate of 220.
 */
const onPlate = ({ svg }: kit.Picture) =>
  kit.picture(220, 220, `${kit.area(0, 0, 220, 220, '#fff', 40, 0.75)}<g transform="translate(10 10)">${svg}</g>`)
/**
 * Each picture gives two files, plain and picked, numbered from 1 by its place in the list: the
 * first flower becomes gc14_h1.png and gc14_h_s1.png. The order of the list thus decides which
 * numbers are alike.
 */
const four = (kind: string, pictures: readonly kit.Picture[]) =>
  pictures.map(onPlate).flatMap((it, i): [string, kit.Picture][] => [
    [`gc14_${kind}${i + 1}.png`, it],
    [`gc14_${kind}_s${i + 1}.png`, picked(it)],
  ])

// ---- game 16: rows of shapes that are nearly alike

const row = (...icons: string[]): kit.Picture =>
  kit.picture(236, 130, icons.map((icon, i) => kit.emoji(icon, 3 + i * 78, 29, 74)).join(''))
/**
 * Gives each number one of the six orders in which three icons can stand. As there are only six, a
 * seventh number would find no order and fail when it is spread.
 */
const rowsOf = (kind: string, numbers: readonly number[], [a, b, c]: readonly [string, string, string]) => {
  const orders = [
    [a, b, c],
    [a, c, b],
    [b, a, c],
    [b, c, a],
    [c, a, b],
    [c, b, a],
  ]
  // The order follows the place in the list, not the number itself. The list for cl leaves out 5,
  // so 6 stands fifth and gets the order c, a, b: clover, maple leaf, herb.
  return numbers.map((number, i): [string, kit.Picture] => [`gc16_${kind}${number}.png`, row(...orders[i]!)])
}

// ---- game 17: a hat and the present wrapped in the same paper

const papers: readonly (readonly [ground: string, mark: string, kind: 'dots' | 'stripes' | 'stars'])[] = [
  [red!, '#fff', 'dots'],
  [blue!, '#fff', 'stripes'],
  [yellow!, red!, 'stars'],
  [green!, '#fff', 'dots'],
  [violet!, yellow!, 'stripes'],
  ['#ff9d4d', '#fff', 'stars'],
]
/**
 * Fills a shape with one of the patterns. The shape must be a single self-closing element, because
 * the same string serves both as the clip and, with attributes spliced in before its closing mark,
 * as the outline.
 */
const paper = (index: number, id: string, shape: string): string => {
  const [ground, mark, kind] = papers[index]!
  // Twelve marks in three rows of four for dots and stars. Stripes ignore the rows and stand 22
  // apart; the last two of the twelve fall beyond the width of 207 and are not seen.
  const marks = Array.from({ length: 12 }, (_, i) => {
    const [x, y] = [14 + (i % 4) * 60, 20 + Math.floor(i / 4) * 50]
    if (kind === 'dots') return kit.disc(x, y, 10, mark)
    if (kind === 'stripes') return `<rect x="${i * 22}" y="0" width="10" height="153" fill="${mark}"/>`
    return `<polygon points="${regular(x, y, 17, 5, 0, 8)}" fill="${mark}"/>`
  })
  // Order matters: the ground, then the marks, both clipped, then the outline on top. The outline
  // has no fill, as otherwise it would cover the paper.
  return `<clipPath id="${id}">${shape}</clipPath><g clip-path="url(#${id})"><rect width="207" height="153" fill="${ground}"/>${marks.join('')}</g>${shape.replace('/>', ` fill="none"${outline}/>`)}`
}
/**
 * Returns the thing and its present together. Both are drawn with the same look, and that is what
 * makes them a pair.
 */
const partners = (kind: 'mf' | 'gb' | 'q', number: number): [string, kit.Picture][] => {
  // Each kind starts at its own paper: mf 1 to 6 take 0 to 5, gb 1 to 3 take 3 to 5, and q 1 to 3
  // take 1 to 3. Within a kind no paper comes twice as long as it has at most six numbers. The
  // remainder keeps the index inside the table.
  const look = (number - 1 + { mf: 0, gb: 3, q: 1 }[kind]) % papers.length
  const shapes = {
    mf: '<path d="M40 138L103 12L166 138z"/>',
    gb: '<path d="M54 30h98v92q0 20-49 20t-49-20z"/>',
    q: '<circle cx="103" cy="78" r="66"/>',
  }
  const loops = 'M103 44Q70 4 62 30T103 44Q136 4 144 30T103 44'
  // The loops are drawn twice, a wide white stroke under a narrow dark one, so that the bow stands
  // out against any of the papers.
  const bow = kit.stroke(loops, 8, '#fff') + kit.stroke(loops, 3, '#5b3a1e')
  const box = '<rect x="38" y="44" width="130" height="98" rx="8"/>'
  // The clip ids start with a or b because the two shapes differ although their paper is the same.
  // With one id for both, the present could be cut to the outline of its partner wherever the two
  // share a document.
  return [
    [`gc17_${kind}${number}.png`, kit.picture(207, 153, paper(look, `a${kind}${number}`, shapes[kind]))],
    [
      `gc17_${kind}lwh${number}.png`,
      // their places lie higher than those of the other column
      kit.picture(207, 221, `<g transform="translate(0 68)">${paper(look, `b${kind}${number}`, box)}${bow}</g>`),
    ],
  ]
}

// ---- game 18: the same friend, dressed in five ways

const carried = ['balloon', 'umbrella', 'lollipop', 'bouquet', 'trophy']
/**
 * Only the thing carried changes; the friend and the cloud stay the same. The list of things sets
 * the numbers, so a reordering renames the pictures.
 */
const dressed = (who: keyof typeof guests): [string, kit.Picture][] =>
  carried.flatMap((icon, i): [string, kit.Picture][] => {
    const base = guest(who, 126)
    // The cloud lies behind and the carried thing in front. The friend is centred by its own
    // width, which differs from guest to guest.
    const whole = kit.picture(
      120,
      148,
      kit.cloud(9, 87, 102, 1) + kit.at(base, (120 - base.width) / 2, 4) + kit.emoji(icon, 74, 60, 42),
    )
    // The picked name has an underscore on both sides of the s, as in gc18_gux_s_1.png, unlike the
    // names of game 14. A pad of 4 makes the picture 128 by 156.
    return [
      [`gc18_${who}${i + 1}.png`, whole],
      [`gc18_${who}_s_${i + 1}.png`, picked(whole, 4)],
    ]
  })

// ---- game 8: friends in the poses that their figures strike

const poses: Record<string, string> = {
  gux03: 'pz1',
  gux04: 'pz2',
  gux02: 'pz3',
  zzk01: 'pz1',
  zzk02: 'pz2',
  zzk03: 'pz3',
  wib02: 'pz1',
  wib03: 'pz2',
  wib01: 'pz3',
  jov02: 'pz1',
  jov04: 'pz2',
  jov03: 'pz3',
}
/** Holds the board from behind. */
const paw = (): kit.Picture => {
  // Taken from the guest's own look, so the paw follows if that skin changes colour.
  const [face, edge] = looks[guests.jov].skin
  // The outline is closed at 580, below the height of 560, so no line shows at the lower edge
  // where the arm goes on.
  return kit.picture(
    240,
    560,
    `<path d="M44 580V190Q20 60 92 34Q170 14 224 66L236 190Q190 216 186 260V580z" fill="${face}" stroke="${edge}" stroke-width="8" stroke-linejoin="round"/>` +
      kit.stroke('M112 96Q150 78 206 96M106 140Q150 122 214 142', 8, edge),
  )
}

/**
 * The table has to name each pose, since the digits do not give it: gux03 strikes pz1 and gux02
 * strikes pz3.
 */
const posed = (): Record<string, kit.Picture> =>
  Object.fromEntries(
    Object.entries(poses).map(([name, pose]) => {
      // The first three letters of a name choose the guest, so gux03 draws gux. The cast silences
      // the type check; a new name must begin with a key of guests that is three letters long.
      const it = friend(guests[name.slice(0, 3) as keyof typeof guests], 250, pose)
      return [
        `gc8_pic_${name}.png`,
        kit.picture(240, 290, kit.plate(0, 0, 240, 290, 'cream', 36) + kit.at(it, (240 - it.width) / 2, 22)),
      ]
    }),
  )

// ---- games 12 and 13: vases and presents, houses and boats

const vase = (body: string, band: string, flower: string): kit.Picture =>
  kit.picture(
    250,
    250,
    kit.emoji(flower, 75, 2, 100) +
      `<path d="M84 96h82l-8 30q42 30 34 74-8 44-67 44t-67-44q-8-44 34-74z" fill="${body}"${outline}/>` +
      `<path d="M58 170h134v26H58z" fill="${band}"${outline}/>`,
  )
/**
 * Paper and ribbon are free to swap, and the presents use this: lwh1 is red with a yellow ribbon,
 * lwh2 yellow with a red one.
 */
const present = (paper: string, ribbon: string): kit.Picture =>
  kit.picture(
    250,
    250,
    `<rect x="35" y="90" width="180" height="140" rx="12" fill="${paper}"${outline}/><rect x="108" y="90" width="34" height="140" fill="${ribbon}"${outline}/>` +
      `<path d="M125 90Q70 20 56 62T125 90Q180 20 194 62T125 90z" fill="${ribbon}"${outline}/>`,
  )
/**
 * The roof is painted after the wall and reaches 6 units below its top, which hides the join.
 */
const house = (wall: string, roof: string, door: string): kit.Picture =>
  kit.picture(
    250,
    250,
    `<rect x="45" y="110" width="160" height="120" fill="${wall}"${outline}/><path d="M25 116L125 26 225 116z" fill="${roof}"${outline}/>` +
      `<rect x="104" y="160" width="42" height="70" rx="20" fill="${door}"${outline}/><circle cx="125" cy="84" r="14" fill="#dff5ff"${outline}/>`,
  )
/**
 * Grouped by likeness, not by number. hz4, hz6 and hz8 each differ from hz1 in exactly one trait:
 * the band, the flower and the body. The number only goes into the file name.
 */
const slides = (): Record<string, kit.Picture> => ({
  hz1: vase(red!, yellow!, 'tulip'),
  hz4: vase(red!, blue!, 'tulip'),
  hz6: vase(red!, yellow!, 'sunflower'),
  hz8: vase(blue!, yellow!, 'tulip'),
  hz2: vase(green!, violet!, 'hibiscus'),
  hz3: vase(green!, yellow!, 'hibiscus'),
  hz5: vase(violet!, green!, 'hibiscus'),
  hz7: vase(green!, violet!, 'sunflower'),
  lwh1: present(red!, yellow!),
  lwh2: present(yellow!, red!),
  lwh3: present(red!, green!),
  lwh5: present(green!, red!),
  lwh8: present(blue!, violet!),
  lwh4: present(blue!, yellow!),
  lwh7: present(violet!, yellow!),
  lwh6: present(yellow!, blue!),
})
/**
 * Four sets of three colours, each in four arrangements, make sixteen pictures.
 */
const houses = (): Record<string, kit.Picture> =>
  Object.fromEntries(
    [
      [red, blue, yellow],
      [red, blue, green],
      [red, green, yellow],
      [blue, red, yellow],
    ].flatMap((first, row) =>
      [0, 1, 2, 3].map((i) => {
        const [a, b, c] = first as [string, string, string]
        // The set as given, then with its last two, its first two and its outer two colours
        // swapped. Each swap leaves one part of the house as it was, so houses of a row are close
        // but never equal.
        const look = [
          [a, b, c],
          [a, c, b],
          [b, a, c],
          [c, b, a],
        ][i] as [string, string, string]
        // Numbers run on from row to row, starting at 1. Row 2 with i 3 gives 2 * 4 + 3 + 1 = 12,
        // a yellow wall with a green roof and a red door.
        return [`gc13_pic_${row * 4 + i + 1}.png`, house(...look)]
      }),
    ),
  )
/** A third of the ruler that the frame slides along. */
const ruler = (third: number): kit.Picture => {
  // The marks stand 30 apart, from 16 to 1426, and each fifth is twice as long, starting with the
  // first.
  const marks = Array.from({ length: 48 }, (_, i) => kit.stroke(`M${i * 30 + 16} 14v${i % 5 ? 14 : 28}`, 4, '#c98f56'))
  const whole = kit.picture(
    1441,
    106,
    kit.area(0, 0, 1441, 106, '#e8a92c', 30) + kit.area(0, 0, 1441, 96, '#ffe9b0', 30) + marks.join(''),
  )
  // The thirds begin at 0, 480 and 960. The first two are 482 wide and so overlap the next by 2
  // units, which avoids a gap at the joins; the last is 481 and ends exactly at 1441.
  return kit.part(whole, (third - 1) * 480, third === 3 ? 481 : 482)
}
/**
 * Used by games 12 and 13 alike, so the names beginning with gc12 are right in both folders.
 */
const slideParts = (): Record<string, kit.Picture> => ({
  ...Object.fromEntries([1, 2, 3].map((third) => [`gc12_pic_chi_0${third}.png`, ruler(third)])),
  // ends above the confirm button
  'gc12_select.png': kit.picture(336, 658, kit.frame(336, 628, 'orange', 18, 46).svg),
  'gc12_jt.png': kit.arrowButton('left', 'orange', 96),
})

// ---- game 19: the same friend twice, with three things changed

const changed = [
  ['red-apple', 'green-apple'],
  ['star', 'crescent-moon'],
  ['balloon', 'umbrella'],
] as const
/** Wider than its box, for some things lie at the very edge. */
const PAGE = { width: 660, height: SIZE.height }
/** How far left of its box, and above it, a picture begins. */
const [BESIDE, ABOVE] = [PAGE.width / 2 - 278, PAGE.height / 2 - 384]
/**
 * The side of the square that each changed thing fills. Half of it is taken off below, because the
 * listed points mark the middle while an emoji is placed by its corner.
 */
const THING = 76
/**
 * The right picture comes first: version 0 uses the right points and becomes file 1, version 1 the
 * left points and file 2. Swapping the two would exchange both the things shown and the file
 * names.
 */
const twins = (): Record<string, kit.Picture> =>
  Object.fromEntries(
    differences.flatMap(({ who, left, right }) =>
      [right, left].map((points, version) => {
        const it = guest(who as keyof typeof guests, 600)
        // A point's place in the list picks the pair, and the version picks one of the two icons.
        // There are three pairs, so a fourth point would fail here. BESIDE is 660 / 2 - 278 = 52,
        // so a point at x 100 puts its emoji at 100 + 52 - 38 = 114.
        const things = points.map(([x, y], i) =>
          kit.emoji(changed[i]![version]!, x + BESIDE - THING / 2, y + ABOVE - THING / 2, THING),
        )
        // Drawn at full size and then brought down to a width of 660 / 2.2 = 300. The things come
        // last, so they lie over the friend.
        return [
          `gc19_${who}${version + 1}.png`,
          kit.sized(
            kit.picture(
              PAGE.width,
              PAGE.height,
              // round enough, and its right edge left out, to keep clear of the button
              kit.plate(0, 0, PAGE.width - 20, PAGE.height, 'cream', 80) +
                kit.area(16, 16, PAGE.width - 52, PAGE.height - 48, '#dff5ff', 64) +
                kit.at(it, (PAGE.width - it.width) / 2, 150) +
                things.join(''),
            ),
            PAGE.width / 2.2,
          ),
        ]
      }),
    ),
  )

// ---- game 20: tiles

const tiles = {
  hd: ['tulip', 'sunflower', 'cherry-blossom', 'hibiscus', 'rose', 'maple-leaf', 'four-leaf-clover', 'mushroom'],
  hl: ['red-apple', 'banana', 'grapes', 'strawberry', 'watermelon', 'pineapple', 'cherries', 'lemon'],
  px: ['crab', 'octopus', 'spiral-shell', 'shrimp', 'squid', 'lobster', 'turtle', 'dolphin'],
  fish: ['tropical-fish', 'blowfish', 'shark', 'fish', 'whale', 'seal', 'penguin', 'frog', 'duck'],
}
/**
 * The number is the icon's place in its list, counted from 1, so gc20_hl3.png shows grapes. Add
 * new icons at the end, or the pictures behind existing names change.
 */
const tilePictures = (): [string, kit.Picture][] =>
  Object.entries(tiles).flatMap(([kind, icons]) =>
    icons.map((icon, i): [string, kit.Picture] => [`gc20_${kind}${i + 1}.png`, kit.icon(icon, 96)]),
  )

/** A wide board; only what lies between its two ends is stretched. */
const shelf = (): kit.Picture =>
  kit.on(
    kit.sheet(909, 487, 'sky'),
    ...(['jov', 'zzk'] as const).map((who, i) => {
      const it = guest(who, 300)
      // The second friend is mirrored and set 30 from the right edge by its own width, as far in
      // as the first stands from the left.
      return kit.at(i ? kit.mirrored(it) : it, i ? 909 - 30 - it.width : 30, 140)
    }),
  )

/**
 * The keys are full folder paths and the file names carry whatever prefix is written, even that of
 * another game. A name is therefore changed only together with whatever loads it.
 */
export const watchGames: Recipes = {
  [folder(1)]: () => ({
    'gc1_pic_bj.png': kit.hills(W, H),
    ...Object.fromEntries(
      (['gux', 'jov', 'quv', 'wib', 'doz', 'tapy'] as const).map((who) => {
        const it = guest(who, 331)
        // Centres friends of differing widths in a box of one size; one wider than 262 would stick
        // out equally on both sides.
        return [`gc1_pic_${who}.png`, kit.picture(262, 331, kit.at(it, (262 - it.width) / 2, 0))]
      }),
    ),
  }),
  [folder(2)]: () => ({
    'gc2_pic_bj.png': playroom(),
    ...table(),
    'gc2_pic_p.png': kit.picture(
      288,
      115,
      '<ellipse cx="144" cy="64" rx="140" ry="49" fill="#cfdae6"/><ellipse cx="144" cy="54" rx="140" ry="49" fill="#fff"/><ellipse cx="144" cy="54" rx="98" ry="32" fill="#eaf3fb"/>',
    ),
    ...cloudPictures(),
    ...Object.fromEntries(Object.entries(dishes()).map(([name, it]) => [`gc2_pic_${name}.png`, it])),
  }),
  [folder(3)]: () => ({
    'gc2_pic_bj.png': kit.hills(W, H),
    'gc3_pic_borad_zz.png': board(),
    ...cloudPictures(),
    ...Object.fromEntries(
      Object.entries(hats()).flatMap(([name, it]) => [
        [`gc3_pic_${name}.png`, it],
        [`gc3_pic_${name}_k.png`, picked(it)],
      ]),
    ),
  }),
  [folder(4)]: () => ({
    'gc3_pic_borad_zz.png': board(),
    ...Object.fromEntries(
      butterflies.flatMap(([plain, marked, upper, lower, dots]) => {
        // Drawn once and used for both files, so the marked butterfly cannot come to differ from
        // the plain one.
        const it = butterfly(upper, lower, dots)
        return [
          [`${plain}.png`, it],
          [`${marked}.png`, picked(it)],
        ]
      }),
    ),
  }),
  [folder(5)]: () => ({
    'gc5_pic_bj.png': kit.on(
      kit.hills(W, H),
      '<path d="M0 840q512 -44 1024 -10t1024 -12V1536H0z" fill="#a4e386"/><path d="M0 1180q700 -50 1100 -8t948 -10V1536H0z" fill="#8ed56f"/>',
    ),
    // below the frame's boards, between the things to throw away
    'gc5_pic_wib.png': kit.picture(200, 330, kit.at(guest('wib', 230), 15, 92)),
    'gc5_pic_gux.png': kit.picture(260, 330, kit.at(guest('gux', 230), 90, 96)),
    ...Object.fromEntries(
      wasteKinds.flatMap(([item, into, icon, name, colour]) => [
        [`${item}.png`, kit.picture(200, 220, kit.disc(100, 110, 98, '#fff', 0.85) + kit.emoji(icon, 30, 40, 140))],
        [`${into}.png`, bin(icon, name, colour)],
      ]),
    ),
  }),
  [folder(6)]: () => ({
    'gc2_pic_bj.png': kit.hills(W, H),
    'gc3_pic_borad_zz.png': board(),
    ...Object.fromEntries(
      scenes.flatMap(([plain, marked, icon, colour]) => [
        [`gc6_pic_${plain}.png`, card(icon, colour)],
        [`${marked}.png`, picked(card(icon, colour))],
      ]),
    ),
  }),
  // The frame select.png is 30 units larger than a ball's picture in both directions, which leaves
  // 15 on each side when it is centred over one.
  [folder(7)]: () => ({
    'gc7_pic_bj1.jpg': kit.hills(W, H),
    'gc7_pic_bj2.jpg': playroom(),
    'gc7_pic_bj3.jpg': kit.sea(W, H),
    'select.png': kit.frame(280, 230, 'sun', 16, 40),
    ...cloudPictures(),
    ...Object.fromEntries(Object.entries(balls()).map(([name, it]) => [`gc7_pic_${name}.png`, it])),
  }),
  [folder(10)]: () => ({
    ...beach(),
    'gc10_pic_board_yun01.png': thinking(322, 290),
    'gc10_pic_qipao.png': seaBubble('#ffffffcc', '#ffffff66'),
    'gc10_pic_qipao_h.png': seaBubble('#ffd43b', '#fff6c9'),
    ...cloudPictures(),
    ...Object.fromEntries(Object.entries(fromTheSea()).map(([name, it]) => [`gc10_pic_${name}.png`, it])),
  }),
  // The two strips of keys hold the same counts in different orders: 1, 2, 3 teeth in one and 3,
  // 1, 2 in the other. The gems differ in their number of corners, so keep the counts within a
  // strip distinct.
  [folder(11)]: () => ({
    'gc11_pic_bj.png': playroom(false),
    'gc11_dikuang.png': kit.plain(1065, 351, 'wood', 50),
    'gc11_pic_di.png': kit.picture(
      984,
      271,
      kit.area(0, 0, 984, 271, '#a86f3a', 40) + kit.area(0, 8, 984, 263, '#c08449', 40),
    ),
    'gc11_board.png': kit.plain(227, 231, 'cream', 40),
    // what lies on it stands high
    'gc11_fg.png': kit.picture(226, 176, kit.plate(0, 0, 226, 166, 'wood', 30)),
    'gc11_pic_di2.png': kit.picture(
      350,
      26,
      kit.area(0, 0, 350, 26, '#a86f3a', 13) + kit.area(0, 0, 350, 18, '#c98f56', 9),
    ),
    'gc11_pic_bi.png': pencil(40, 110, red!),
    'gc11_pic_bi2.png': pencil(60, 200, blue!),
    'gc11_pic_yian2.png': kit.icon('artist-palette', 140),
    'gc11_pic_yuan.png': kit.icon('globe-showing-asia-australia', 145),
    'gc11_bs.png': strip(gem(red!, 6), gem(red!, 4), gem(red!, 8)),
    'gc11_ys.png': strip(key('#e8a92c', 1), key('#e8a92c', 2), key('#e8a92c', 3)),
    'gc11_ys2.png': strip(key('#e77a90', 3), key('#e77a90', 1), key('#e77a90', 2)),
    'gc11_lbs.png': strip(gem(blue!, 5), gem(blue!, 3), gem(blue!, 6)),
  }),
  // In each four, exactly two calls have the same arguments: flowers 1 and 4, cars 2 and 3,
  // bicycles 2 and 3, kites 1 and 2. The others differ in a colour, a count or a flag. Any edit
  // must keep one equal pair, and no more.
  [folder(14)]: () => ({
    'gc14_pic_bj.png': kit.hills(W, H),
    ...Object.fromEntries([
      ...four('h', [flower(6, red!), flower(5, red!), flower(6, violet!), flower(6, red!)]),
      ...four('c', [car(red!, blue!, 2), car(green!, yellow!, 2), car(green!, yellow!, 2), car(green!, yellow!, 1)]),
      ...four('zxc', [
        bicycle(red!, true, false),
        bicycle(blue!, true, true),
        bicycle(blue!, true, true),
        bicycle(blue!, false, true),
      ]),
      ...four('hb', [kite(red!, yellow!, 2), kite(red!, yellow!, 2), kite(yellow!, red!, 2), kite(red!, yellow!, 1)]),
    ]),
  }),
  // The cover has the same 371 by 215 as the frame it hides, set 9 and 12 into a larger picture.
  // If the frame grows, the cover must grow with it.
  [folder(16)]: () => ({
    'gc16_pic_bj.png': kit.night(W, H, [718, 330]),
    // the frame of the row to find, and of the answer that is picked
    'gc16_pic_kuang.png': kit.picture(
      371,
      215,
      kit.area(4, 4, 363, 207, '#ff9d4d', 22) + kit.area(15, 15, 341, 185, '#fff1b8', 14),
    ),
    'gc16_pic_zhuangshi.png': kit.picture(
      36,
      145,
      kit.area(0, 0, 36, 145, '#e8a92c', 16) + kit.area(6, 6, 24, 133, '#ffd75e', 12),
    ),
    // covers the frame of an answer until it is picked
    'gc16_select.png': kit.picture(392, 236, kit.at(kit.plain(371, 215, 'cream', 24), 9, 12)),
    ...Object.fromEntries([
      ...rowsOf('cl', [1, 2, 3, 4, 6, 7], ['maple-leaf', 'herb', 'four-leaf-clover']),
      ...rowsOf('lx', [1, 2, 3, 4, 5, 6], ['teddy-bear', 'rocket', 'drum']),
      ...rowsOf('hx', [1, 2, 3, 4, 5, 6], ['tulip', 'sunflower', 'cherry-blossom']),
    ]),
  }),
  // The three pale bands are given by their middles and are 236 high, so they run from 475, 728
  // and 1004 without touching.
  [folder(17)]: () => ({
    'gc17_pic_bj.png': kit.on(
      playroom(false, '#e6f4d8', '#dcefc8'),
      ...[593, 846, 1122].map((y) => kit.area(590, y - 118, 940, 236, '#fff', 60, 0.6)),
    ),
    ...Object.fromEntries([
      ...[1, 2, 3, 4, 5, 6].flatMap((number) => partners('mf', number)),
      ...[1, 2, 3].flatMap((number) => partners('gb', number)),
      ...[1, 2, 3].flatMap((number) => partners('q', number)),
    ]),
  }),
  [folder(18)]: () => ({
    'gc12_pic_bj.png': kit.hills(W, H),
    ...Object.fromEntries((['gux', 'wib', 'zzk', 'vz'] as const).flatMap(dressed)),
  }),
  [folder(8)]: () => ({
    'gc8_pic_bj.png': kit.stage(W, H),
    'gc8_pic_jovs.png': paw(),
    'gc8_pic_board_dk.png': kit.plain(400, 300, 'wood', 40),
    ...posed(),
  }),
  // The same fish at the same size, once faint and once in full, so one can take the place of the
  // other without a shift.
  [folder(9)]: () => ({
    ...beach(),
    'gc9_yun.png': thinking(270, 190),
    'gc9_yuxu.png': kit.faded(kit.icon('fish', 96), 0.4),
    'gc9_yuxu2.png': kit.icon('fish', 96),
  }),
  [folder(12)]: () => ({
    'gc12_pic_bj.png': playroom(false),
    ...slideParts(),
    ...Object.fromEntries(Object.entries(slides()).map(([name, it]) => [`gc12_${name}.png`, it])),
  }),
  [folder(13)]: () => ({ 'gc12_pic_bj.png': kit.hills(W, H), ...slideParts(), ...houses() }),
  // The hills fill only the upper 560 units; the green rectangle beneath them supplies the rest of
  // the ground. The shape in 119.png gets no fill and so is black by SVG's default. It reaches
  // down to 221 only between 49 and 257, and stops at 199 on either side.
  [folder(15)]: () => ({
    'gc15_pic_bj.png': kit.picture(W, H, `<rect width="2048" height="1536" fill="#9bdc6e"/>${kit.hills(W, 560).svg}`),
    'gc15_pic_dong.png': kit.picture(
      126,
      60,
      '<ellipse cx="63" cy="32" rx="61" ry="26" fill="#6db547"/><ellipse cx="63" cy="30" rx="52" ry="20" fill="#7a4a2b"/><ellipse cx="63" cy="34" rx="46" ry="15" fill="#5b3a1e"/>',
    ),
    'gc15_board.png': kit.plain(350, 110, 'cream', 50),
    // where a creature is seen: above the hole, and in it down to the rim in front
    '119.png': kit.picture(306, 221, '<path d="M0 0H306V199H257A104 40 0 0 1 240 221H66A104 40 0 0 1 49 199H0z"/>'),
  }),
  [folder(19)]: () => ({ 'gc12_pic_bj.png': kit.hills(W, H), ...twins() }),
  // The orange frame is 157 wide against 147 for the tile's ground, so it goes round the tile with
  // 5 units to spare on each side.
  [folder(20)]: () => ({
    'gc12_pic_bj.png': kit.hills(W, H),
    'gc20_pic_board.png': shelf(),
    'gc20_itemk.png': kit.plain(147, 147, 'cream', 36),
    // its rim lies around the tile, not on the next one
    'gc20_lineKuang.png': kit.picture(186, 188, kit.at(kit.frame(157, 157, 'orange', 12, 40), 14, 15)),
    'gc20_line.png': kit.picture(60, 20, kit.area(0, 0, 60, 20, '#ff9d4d', 10)),
    ...Object.fromEntries(tilePictures()),
  }),
}
