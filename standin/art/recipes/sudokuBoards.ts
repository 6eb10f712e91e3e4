/*
 * Draws the pictures of the sudoku boards and hands them out by folder, with a further set for the
 * folder that the boards share. Drawing helpers at the top build frames, grounds, bars and
 * numbered figures; each theme then calls them with its own sizes and colours. Three of the boards
 * go through one common layout and add their own digits and rims, while the others list their
 * pictures in full. Sheets of several frames rely on order: a figure, its digit and its colour or
 * rim are matched by position. Within one drawing, later shapes cover earlier ones.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Name } from '../skeletons/cast'
import type { Recipes } from '.'

/**
 * The position picks the colour: the first sign is rose, the second sky, the sixth orange.
 * Reordering recolours the figures in every set made with tokens. The longest set here has six
 * signs, and an eleventh would find no colour.
 */
const hues = ['rose', 'sky', 'sun', 'leaf', 'plum', 'orange', 'teal', 'red', 'wood', 'white'] as const

/** A figure that carries a digit, once for each sign; the signs count from 1. */
const tokens = (
  signs: string,
  w: number,
  h: number,
  draw: (colour: kit.Colour, i: number) => string,
  size: number,
  y = h / 2,
) =>
  kit.frames(
    [...signs].map((sign, i) => {
      const colour = hues[i]!
      // The digit follows the figure so that it lies on top. It sits at half the height unless y
      // is given; a lollipop passes 80 in a picture 193 high, because its head lies above the
      // middle.
      return kit.picture(w, h, draw(colour, i) + kit.lettering(sign, w / 2, y, size, colour))
    }),
  )

/** A bright edge, shown over a token on the grid; its drawing makes up for boards that place it off the middle. */
const rims = (count: number, w: number, h: number, draw: (i: number) => string) =>
  kit.frames(Array.from({ length: count }, (_, i) => kit.picture(w, h, draw(i))))
const glow = '#fff04d'
/**
 * Two circles of one radius, the white one 12 wide and the yellow one 8, so 2 of white shows on
 * either side of the yellow. The whole reaches r + 6 from the centre: ring(53, 52, 43) ends at x
 * 102 in a picture 106 wide.
 */
const ring = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#fff" stroke-width="12"/><circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${glow}" stroke-width="8"/>`
/**
 * The same double line around a rectangle. It is centred on the outline, so half of its 12 lies
 * outside the given box: at x 12 with width 120 it covers x 6 to 138, which just fits a picture of
 * 140.
 */
const round = (x: number, y: number, w: number, h: number, radius: number) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${radius}" fill="none" stroke="#fff" stroke-width="12"/><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${radius}" fill="none" stroke="${glow}" stroke-width="8"/>`

/** A ball of one colour, lit from the upper left. */
const ball = (x: number, y: number, r: number, colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  // The face is smaller than the edge and moved up, which leaves a thin rim above and a thick one
  // below. With r 78 the rim is about 1.6 at the top and 9.4 at the bottom, so the ball looks
  // raised.
  return (
    kit.disc(x, y, r, edge) +
    kit.disc(x, y - r * 0.05, r * 0.93, face) +
    kit.disc(x - r * 0.42, y - r * 0.5, r * 0.16, '#fff', 0.7)
  )
}

/**
 * Distances from the picture's outer edge to the field, clockwise from the top. The order matters,
 * as many frames have a deeper bottom than top.
 */
type Borders = readonly [top: number, right: number, bottom: number, left: number]

/** A frame of one colour around a field. All that stretches is plain. */
const frame = (
  w: number,
  h: number,
  colour: kit.Colour,
  [top, right, bottom, left]: Borders,
  field: string,
  radius = 46,
) => {
  const [face, edge] = kit.colours[colour]
  // From the outside in: edge, face, a pale band 6 wide, face again, then the field. The field is
  // drawn 5 lower than the edge colour behind it, which leaves a shadow along its top. For 400 by
  // 400 with borders 66, 62, 70, 62 the field starts at (62, 71) and measures 276 by 259. The
  // radius must stay above 18, which is taken off for the inner face. A border of 12 lets the
  // field cover the pale band along the straight part of that side.
  return kit.picture(
    w,
    h,
    kit.area(0, 0, w, h, edge, radius) +
      kit.area(5, 4, w - 10, h - 18, face, radius - 4) +
      kit.area(14, 12, w - 28, h - 36, '#fff', radius - 12, 0.28) +
      kit.area(20, 18, w - 40, h - 48, face, radius - 18) +
      kit.area(left, top, w - left - right, h - top - bottom, edge, 26) +
      kit.area(left, top + 5, w - left - right, h - top - bottom - 5, field, 24),
  )
}

/** The ground of a cell or of a tile's home. */
const ground = (w: number, h: number, face: string, edge: string, radius = w * 0.16) =>
  kit.picture(w, h, kit.area(1, 1, w - 2, h - 2, edge, radius) + kit.area(5, 8, w - 10, h - 12, face, radius * 0.84))

const bar = (w: number, h: number, colour: kit.Colour, radius = Infinity) => {
  const [face, edge] = kit.colours[colour]
  // The face leaves 2 of the edge colour at the top, 3 at each side and 7 at the bottom, so the
  // bar seems thick. A bar of 180 by 66 has a face of 174 by 57. The height must be more than 9.
  return kit.picture(w, h, kit.area(0, 0, w, h, edge, radius) + kit.area(3, 2, w - 6, h - 9, face, radius))
}

const line = (colour: string, h = 5) => kit.picture(60, h, kit.area(0, 0, 60, h, colour, h / 2))

/**
 * The order gives the frame: 1 comes first, so a digit's frame lies one below its value when
 * counted from 0.
 */
const nine = '123456789'
/** Letters in one colour, as thick as outlined ones. */
const bold = (colour: string) => [colour, colour] as const
/**
 * The counterpart of bold: the first colour fills the letter, the second draws around it. Both
 * return a pair, which the lettering takes in place of a named colour.
 */
const white = (outline: string) => ['#fff', outline] as const

const confirm = (colour: kit.Colour, w = 262, h = 104) => kit.button('确定', w, colour, h)
/**
 * The broom's size follows the height alone, so a wider button does not stretch it. At 186 by 134
 * it is about 88 large and starts near (47, 13), almost central across and a little high, clear of
 * the plate's lower rim.
 */
const again = (colour: kit.Colour, w: number, h: number) =>
  kit.picture(w, h, kit.plate(0, 0, w, h, colour, h * 0.4) + kit.emoji('broom', w / 2 - h * 0.34, h * 0.1, h * 0.66))

// ---- sweets

const lollipop = (colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  // The stick comes first and reaches from y 130 to 192. The head ends at y 160 and hides the
  // stick's upper part, so no gap shows where they meet.
  return (
    kit.area(88, 130, 14, 62, '#e8c08a', 7) +
    kit.disc(95, 82, 78, edge) +
    kit.disc(95, 79, 74, face) +
    kit.stroke('M95 79a16 16 0 0 1 32 8a38 38 0 0 1 -74 -6a52 52 0 0 1 98 -24', 9, '#ffffff66')
  )
}
const sweet = (colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  // One twisted end of the wrapper; way is -1 for the left and 1 for the right, and mirrors each
  // horizontal step. The tips start at x 48 and 172, inside the ball that spans 32 to 188, so the
  // ball must be drawn after them to hide the points.
  const end = (way: number) =>
    `<path d="M${110 + way * 62} 110l${way * 40} -44q${way * 14} 44 0 88z" fill="${face}" stroke="${edge}" stroke-width="6" stroke-linejoin="round"/>`
  return end(-1) + end(1) + ball(110, 110, 78, colour)
}

/**
 * Each sheet of rims has as many frames as its sheet of figures: three for the lollipops, six for
 * the sweets. A digit added to one needs a rim in the other. The fifth sweet has a rim centre of
 * its own.
 */
const sweets = () => ({
  'shudu_pic_mb_1.png': frame(400, 400, 'rose', [66, 62, 70, 62], '#ffe3ea'),
  'shudu_pic_mb_2.png': frame(400, 400, 'rose', [26, 26, 40, 26], '#fff3f6'),
  'shudu_pic_title_2.png': bar(180, 66, 'red', 33),
  'shudu_pic_fk_3x3.png': ground(190, 191, '#fff', '#f3b3c2'),
  'shudu_pic_fk_di.png': ground(126, 126, '#ffe3ea', '#f3b3c2', 63),
  'shudu_pic_sz.png': kit.strip(nine, 40, 50, white('#b23127'), 48),
  'shudu_pic_zm.png': kit.strip(nine, 42, 44, white('#b23127'), 52),
  'shudu_pic_yd.png': kit.picture(108, 110, ball(54, 55, 48, 'red')),
  'shudu_pic_lj.png': kit.picture(54, 32, kit.area(-10, 4, 74, 24, '#fff', 0) + kit.area(-10, 20, 74, 8, '#f3b3c2', 0)),
  'shudu_pic_queding.png': confirm('orange'),
  'shudu_pic_bang.png': tokens('123', 190, 193, lollipop, 96, 80),
  'shudu_pic_bang_fg.png': rims(3, 190, 193, (i) => ring([93, 98, 92][i]!, 83, 77)),
  'shudu_pic_tangguo.png': tokens('123456', 220, 220, sweet, 112, 108),
  'shudu_pic_tangguo_fg.png': rims(6, 220, 220, (i) => (i === 4 ? ring(112, 116, 84) : ring(116, 114, 84))),
})

// ---- a wooden rack

const chip = (w: number, h: number, face: string, edge: string) =>
  kit.disc(w / 2, h / 2 + 5, w * 0.37, edge) +
  kit.disc(w / 2, h / 2 - 2, w * 0.37, face) +
  kit.disc(w / 2, h / 2 - 2, w * 0.3, '#fff', 0.25)
/**
 * The flag chooses the look: true gives a purple chip with plum lettering, false a cream chip with
 * orange digits. Radii and letter size follow the width alone, so at 184 wide the disc has radius
 * 68 and the sign is 92 large. The sign is centred on the face, 2 above the middle.
 */
const chips = (signs: string, w: number, h: number, given: boolean) =>
  kit.frames(
    [...signs].map((sign) =>
      kit.picture(
        w,
        h,
        given
          ? chip(w, h, '#9a82e0', '#7659c2') + kit.lettering(sign, w / 2, h / 2 - 2, w * 0.5, 'plum')
          : chip(w, h, '#fffaf0', '#d9b98a') + kit.lettering(sign, w / 2, h / 2 - 2, w * 0.5, bold('#f2701d')),
      ),
    ),
  )

/**
 * Pieces of wood with chips in two sizes. The larger sheets stop at 5 and the smaller ones run to
 * 9, so the two are not interchangeable for a digit above 5.
 */
const rack = () => ({
  'sudu_pic_dizuo.png': bar(260, 99, 'wood', 30),
  'sudu_pic_dizuo_ganzi.png': kit.picture(
    56,
    50,
    kit.area(0, 0, 56, 50, '#a86f3a', 8) + kit.area(6, 0, 30, 50, '#c98f56', 6),
  ),
  'sudu_pic_jiazi_01.png': frame(320, 320, 'wood', [70, 68, 72, 70], '#ffe9c7'),
  'sudu_pic_jiazi_02.png': frame(320, 300, 'wood', [60, 44, 52, 44], '#fff3dc'),
  '2kuang.png': frame(320, 320, 'wood', [70, 66, 72, 72], '#ffe9c7'),
  'sudu_pic_line_01.png': kit.picture(29, 236, kit.area(9, 0, 11, 236, '#f3cf9c', 5)),
  'sudu_pic_kong2.png': kit.picture(36, 22, kit.area(2, 4, 32, 14, '#8a5a2b', 7)),
  'sudu_btn_queding_di.png': ground(200, 118, '#f0cf9f', '#d9a066', 40),
  'sudu_btn_queding.png': confirm('orange', 232, 92),
  'sudu_pic_daojudizuo.png': kit.picture(
    222,
    208,
    kit.disc(111, 106, 100, '#d9a066') + kit.disc(111, 102, 94, '#f0cf9f'),
  ),
  'sudu_pic_di_01_3x3.png': ground(190, 192, '#fffaf0', '#e3bd88'),
  'sudu_pic_di_02_9x9.png': ground(190, 190, '#dcefff', '#9cc7e6'),
  'sudu_pic_di_01_9x9.png': ground(120, 120, '#fffaf0', '#e3bd88'),
  'sudu_pic_line.png': line('#a86f3a', 6),
  'sudu_pic_19.png': kit.strip(nine, 30, 44, white('#7d4f20'), 46),
  'sudu_pic_ai.png': kit.strip('abcdefghi', 36, 30, white('#7d4f20'), 38),
  'sudu_pic_nb_zise_3x3.png': chips('12345', 184, 188, true),
  'sudu_pic_nb_baise_3x3.png': chips('12345', 191, 183, false),
  'sudu_pic_shuzi_baise.png': chips(nine, 90, 88, true),
  'sudu_pic_shuzi_zise.png': chips(nine, 90, 88, false),
})

// ---- the orchard

const fruits = ['red-apple', 'tangerine', 'pear', 'lemon', 'peach', 'green-apple']
const juice = (colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  // Draws the glass inset evenly from its outline. Inset 0 spans x 16 to 108 at the rim and ends
  // at y 118; inset 5 spans 21 to 103 and ends at y 113. The run along the bottom shrinks by twice
  // the inset as well, which keeps both sides parallel; change one of these terms and the others
  // must follow.
  const glass = (inset: number, fill: string) =>
    `<path d="M${16 + inset} ${26 + inset}h${92 - inset * 2}l-9 ${84 - inset * 2}q-2 8 -10 8h${-54 + inset * 2}q-8 0 -10 -8z" fill="${fill}"/>`
  // The straw starts inside the glass at y 30 and is drawn first, so the glass covers its lower
  // end.
  return (
    kit.stroke('M74 30L88 8h14', 7, '#ff7d6e') +
    glass(0, edge) +
    glass(5, face) +
    kit.area(22, 30, 80, 8, '#fff', 4, 0.5)
  )
}

/**
 * The fruit figures ignore the hue and take their picture from fruits by index, but the digit on
 * them still uses it. The rims' sheet has seven frames: six rings for the fruits, with small
 * shifts for the first two, and a rounded square as the last.
 */
const orchard = () => ({
  'shudu_pic_mb_1.png': frame(300, 300, 'leaf', [66, 62, 70, 62], '#dff5cf'),
  'shudu_pic_mb_2.png': frame(300, 400, 'leaf', [40, 26, 44, 26], '#f3fbe9'),
  'shudu_pic_mb_3.png': bar(110, 260, 'wood', 40),
  'shudu_pic_xc_1.png': kit.picture(
    190,
    110,
    kit.emoji('red-apple', 0, 20, 84) + kit.emoji('grapes', 64, 0, 104) + kit.emoji('tangerine', 120, 42, 66),
  ),
  'shudu_pic_xc_2.png': kit.picture(190, 110, kit.emoji('watermelon', 0, 4, 104) + kit.emoji('strawberry', 96, 26, 80)),
  'shudu_pic_xc_3.png': kit.picture(130, 90, kit.emoji('pear', 0, 4, 82) + kit.emoji('cherries', 58, 18, 68)),
  'shudu_pic_xc_4.png': kit.picture(92, 80, ball(46, 40, 38, 'orange')),
  'shudu_pic_shuzi.png': kit.strip(nine, 44, 44, white('#c2570f'), 48),
  'shudu_pic_zm.png': kit.strip(nine, 38, 44, white('#7d4f20'), 50),
  'shudu_pic_fk_5x5.png': ground(114, 114, '#fff', '#a9d98c'),
  'shudu_pic_fk_2.png': ground(114, 114, '#d3efc0', '#a9d98c', 57),
  'shudu_pic_queding.png': confirm('orange'),
  'shudu_pic_chongzhi.png': again('sky', 186, 134),
  'shudu_pic_shuiguo.png': tokens('123456', 135, 135, (_, i) => kit.emoji(fruits[i]!, 14, 10, 107), 62, 72),
  'shudu_pic_guozhi.png': tokens('12345', 124, 124, juice, 56, 72),
  'shudu_pic_miaobian.png': rims(7, 140, 140, (i) =>
    i < 6 ? ring([68, 72][i] ?? 71, i === 1 ? 70 : 72, 61) : round(12, 11, 120, 120, 26),
  ),
})

// ---- toys

const brick = (colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  // The two studs come before the body, which starts at y 22 and hides their lower ends. The
  // body's face stops at y 140 and its edge at 152, so 12 of the darker colour shows below as
  // thickness.
  return (
    kit.area(34, 6, 38, 30, edge, 8) +
    kit.area(88, 6, 38, 30, edge, 8) +
    kit.area(36, 6, 34, 20, face, 7) +
    kit.area(90, 6, 34, 20, face, 7) +
    kit.area(10, 22, 140, 130, edge, 20) +
    kit.area(12, 22, 136, 118, face, 18) +
    kit.area(24, 30, 112, 10, '#fff', 5, 0.5)
  )
}
/**
 * The seam runs from x 8 to 100 at y 62. The ball is about 99 wide at that height, from 4.6 to
 * 103.4, so the line stays inside it.
 */
const toyBall = (colour: kit.Colour) => ball(54, 54, 50, colour) + kit.stroke('M8 62q46 26 92 0', 5, '#ffffff88')

/**
 * The rims' sheet holds one frame for each kind of figure, not one for each digit. Frame 0 is a
 * ring of radius 52, just around a ball of radius 50; frame 1 is a rounded box of 144 by 134, just
 * around a brick of 140 by 130.
 */
const toys = () => ({
  'shudu_pic_jq_di.png': bar(118, 200, 'orange', 40),
  'shudu_pic_jq_yg.png': kit.picture(102, 84, kit.at(kit.icon('teddy-bear', 84), 9, 0)),
  'shudu_pic_mb_1.png': frame(400, 400, 'sky', [66, 66, 70, 64], '#d9f2ff'),
  'shudu_pic_mb_2.png': frame(320, 320, 'sky', [28, 28, 40, 28], '#f0faff'),
  'shudu_pic_huang.png': kit.picture(68, 66, ball(34, 33, 32, 'sun')),
  'shudu_pic_sz.png': kit.strip(nine, 38, 41, white('#b9750f'), 44),
  'shudu_pic_zm.png': kit.strip(nine, 42, 42, white('#c2570f'), 50),
  'shudu_pic_fk_di.png': ground(138, 135, '#cdeaf9', '#93cdec'),
  'shudu_pic_fengexian.png': line('#2f86bd'),
  'shudu_pic_fk_4x4.png': ground(140, 140, '#fff', '#93cdec'),
  'shudu_pic_fk2_4x4.png': ground(140, 140, '#fff3c4', '#ecc766'),
  'shudu_pic_queding.png': confirm('orange'),
  'shudu_pic_chongzhi.png': again('leaf', 160, 118),
  'shudu_pic_jimu.png': tokens('1234', 160, 160, brick, 92, 84),
  'shudu_pic_qiu.png': tokens('123456', 108, 108, toyBall, 62, 52),
  'shudu_pic_wupin_fg.png': rims(2, 168, 168, (i) => (i ? round(17, 26, 144, 134, 22) : ring(84, 84, 52))),
})

// ---- ice cream

const iceCream = (colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  // The cone and its lattice lie at the back. The scoop and the wide band across its lower half
  // are drawn over them, so the cone's flat top at y 78 does not show.
  return (
    '<path d="M36 78h66l-27 54q-6 8 -12 0z" fill="#d9a066" stroke="#a86f3a" stroke-width="4" stroke-linejoin="round"/>' +
    kit.stroke('M52 88l26 32M86 88l-26 32', 4, '#a86f3a') +
    kit.disc(69, 54, 51, edge) +
    kit.area(20, 62, 98, 28, edge, 14) +
    kit.disc(69, 51, 48, face) +
    kit.area(23, 60, 92, 24, face, 12) +
    kit.disc(46, 28, 8, '#fff', 0.7)
  )
}
const iceLolly = (colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  // The stick starts at y 70 while the body ends at y 78, and this overlap hides its upper end. It
  // finishes at y 92, the full height of the picture, so a longer stick would be cut off.
  return (
    kit.area(40, 70, 12, 22, '#d9a066', 5) +
    kit.area(12, 2, 68, 76, edge, 30) +
    kit.area(15, 3, 62, 68, face, 28) +
    kit.area(24, 12, 7, 26, '#fff', 4, 0.6)
  )
}

/**
 * The row digits are built with frames instead of strip, because each one stands on a ball of its
 * own. As with the toys, the rims' sheet has two frames by kind: a ring for the scoop of radius
 * 51, then a rounded box of 70 by 80 for the lolly of 68 by 76.
 */
const ice = () => ({
  'shudu_pic_dizuo.png': bar(260, 80, 'white', 30),
  'shudu_pic_mb_1.png': frame(420, 320, 'teal', [60, 62, 66, 62], '#d7f7f2'),
  'shudu_pic_mb_2.png': frame(300, 360, 'teal', [28, 12, 40, 12], '#effcfa', 30),
  'shudu_pic_sidai.png': bar(93, 260, 'rose', 30),
  'shudu_pic_caihong.png': kit.picture(130, 110, kit.emoji('rainbow', 4, -6, 120)),
  'shudu_pic_sz.png': kit.frames(
    [...nine].map((sign) => kit.picture(46, 50, ball(23, 25, 23, 'rose') + kit.lettering(sign, 23, 25, 34, 'rose'))),
  ),
  'shudu_pic_zm.png': kit.strip(nine, 44, 46, white('#c9536d'), 50),
  'shudu_pic_fk_1.png': ground(92, 92, '#fff', '#8fd6cb'),
  'shudu_pic_fk_2.png': ground(92, 92, '#ffe9ee', '#f0b2c0'),
  'shudu_pic_yuan.png': ground(120, 122, '#cdf1ec', '#8fd6cb', 60),
  'shudu_pic_xian.png': line('#288578'),
  'shudu_pic_bingkuai.png': kit.picture(
    190,
    110,
    kit.emoji('ice', 0, 10, 100) + kit.emoji('soft-ice-cream', 84, 0, 106),
  ),
  'shudu_pic_queding.png': confirm('orange'),
  'shudu_pic_bingqilin.png': tokens('123456', 138, 138, iceCream, 66, 52),
  'shudu_pic_bingbang.png': tokens('123456', 92, 92, iceLolly, 46, 38),
  'shudu_pic_wupin_fg.png': rims(2, 146, 146, (i) => (i ? round(40, 30, 70, 80, 30) : ring(74, 59, 52))),
})

// ---- grounds that tell cages, regions, odd and even

const pastels = {
  yellow: ['#fff0a8', '#e8c95a'],
  blue: ['#cfeaff', '#8fc4e8'],
  pink: ['#ffd3de', '#eb9fb1'],
  green: ['#cdf0b9', '#94cf77'],
  plum: ['#e2d6ff', '#b3a0e6'],
} as const
/**
 * Deeper faces for the same colour names. The Record type ties the two tables together: a colour
 * added to pastels does not compile until it has an entry here.
 */
const strong: Record<keyof typeof pastels, string> = {
  yellow: '#ffe07a',
  blue: '#a3d6ff',
  pink: '#ffafc3',
  green: '#a9e48c',
  plum: '#c9b3ff',
}
/**
 * Size changes the corners too, since no radius is passed and ground takes 0.16 of the width:
 * about 22 at 140 and 30 at 190. The even variant lays its white disc over this same picture.
 */
const cell = (colour: keyof typeof pastels, size = 140) => {
  const [face, edge] = pastels[colour]
  return ground(size, size, face, edge)
}
/** Only even digits may stand here. */
const even = (colour: keyof typeof pastels, size = 140) =>
  kit.on(cell(colour, size), kit.disc(size / 2, size / 2 + 1, size * 0.4, '#fff', 0.75))

/**
 * Zero stands last, so it is frame 9 counted from 0, and the digits 1 to 9 keep the places they
 * have in a strip of nine.
 */
const sums = (colour: string) => kit.strip('1234567890', 21, 27, bold(colour), 29)
const letters = (text: string, w: number, h: number, outline: string) => kit.strip(text, w, h, white(outline), h * 0.8)

// ---- the garden

const hedge = () => {
  // Spreads a row of discs from edge to edge. The step only sets how many there are: 1570 / 52
  // gives 30, and the real gap is then (1570 - 84) / 29, about 51.2, so that the first and last
  // just touch the picture's sides. The gap must stay below the disc's width or holes appear, and
  // there must be at least two discs, as their number less one is a divisor.
  const bushes = (y: number, r: number, fill: string, step: number) =>
    Array.from({ length: Math.floor(1570 / step) }, (_, i) =>
      kit.disc(r + ((1570 - r * 2) * i) / (Math.floor(1570 / step) - 1), y, r, fill),
    ).join('')
  // The kind repeats after three flowers and the height after two, so the pattern repeats after
  // six. The last one starts at x 1446 and ends at 1492.
  const flowers = Array.from({ length: 13 }, (_, i) =>
    kit.emoji(['tulip', 'sunflower', 'blossom'][i % 3]!, 30 + i * 118, i % 2 ? 78 : 92, 46),
  ).join('')
  // The dark row and the dark strip make the back of the hedge, and the strip closes the gaps at
  // its foot. The lighter row stands 10 lower in front, with the flowers over both.
  return kit.picture(
    1570,
    162,
    bushes(112, 42, '#4f9e46', 52) +
      kit.area(0, 100, 1570, 60, '#4f9e46', 30) +
      bushes(122, 36, '#69bd5a', 60) +
      flowers,
  )
}

/** It ends before its picture does, beside the tiles' homes. */
const gardenFrame = () => {
  const [w, h] = [360, 330]
  // Measures 337 by 270 and is placed 60 down, so it leaves 23 free at the right and ends at the
  // bottom of the picture. The white and green tab is drawn before it and starts at y 12; what
  // lies below y 60 goes behind the frame, so 48 of the tab stays in sight.
  const body = frame(w - 23, h - 60, 'leaf', [70, 56, 46, 70], '#eef9e4', 36)
  return kit.picture(
    w,
    h,
    kit.area(106, 12, w - 196, 90, '#fff', 30) + kit.area(110, 16, w - 204, 90, '#56ab3f', 27) + kit.at(body, 0, 60),
  )
}

/**
 * The arrow at the end is one path stroked twice, 17 wide and then 10 in red, which leaves a
 * border of 3.5. Both paths must change together. The grounds come in two sizes, 140 and 190, to
 * be kept apart when a colour is swapped.
 */
const garden = () => ({
  'sd4_pic_bj.jpg': kit.hills(2048, 1536),
  'sd4_pic_borad_dk1.png': gardenFrame(),
  'sd4_pic_borad_dk2.png': frame(448, 400, 'leaf', [34, 34, 48, 34], '#f6fcf0', 50),
  'sd4_pic_zz.png': kit.picture(
    198,
    657,
    kit.area(44, 0, 120, 657, '#a86f3a', 40) + kit.area(48, 2, 112, 644, '#d9a066', 36),
  ),
  'sd4_pic_y5.png': kit.picture(
    150,
    70,
    kit.emoji('tulip', 8, 8, 58) + kit.emoji('tulip', 84, 8, 58) + kit.emoji('sunflower', 42, 0, 66),
  ),
  'sd4_pic_lx.png': kit.picture(102, 92, ball(51, 48, 42, 'orange')),
  'sd4_pic_abcd.png': letters('ABCDEF', 50, 52, '#c2570f'),
  'sd4_pic_yy1.png': hedge(),
  'sd4_pic_4.png': kit.icon('potted-plant', 130),
  'sd4_pic_y6.png': kit.icon('butterfly', 100),
  'sd4_pic_y2.png': ground(133, 132, '#dcf3cd', '#a9d98c', 66),
  'sd4_pic_change_1.png': cell('yellow'),
  'sd4_pic_y3.png': cell('blue', 190),
  'sd4_pic_y4.png': even('pink', 190),
  'sd4_pic_y7.png': cell('pink'),
  'sd4_pic_y8.png': cell('green'),
  'sd4_pic_y9.png': cell('plum'),
  'sd4_pic_xsz.png': sums('#b23127'),
  'sd4_pic_jt.png': kit.picture(
    36,
    50,
    kit.stroke('M11 10L26 25L11 40', 17) + kit.stroke('M11 10L26 25L11 40', 10, '#ff5a4d'),
  ),
})

// ---- the juice factory

/** Its right end is straight, and lies beside the grid's frame or over the rim of that. */
const letterBar = () => {
  const [face, edge] = kit.colours.orange
  // The face starts 3 from the left and 2 from the top and ends 7 above the bottom, as in bar. At
  // the right both shapes run to x 103, so no darker line shows where the piece meets its
  // neighbour.
  return kit.picture(
    103,
    180,
    `<path d="M103 0H36Q0 0 0 36V144Q0 180 36 180H103z" fill="${edge}"/>` +
      `<path d="M103 2H39Q3 2 3 38V137Q3 173 39 173H103z" fill="${face}"/>`,
  )
}

/**
 * In the background the floor follows the two pale columns and covers their lower part from y 1290
 * down. The two gears are the same icon of 60 in a picture of 72: one is pushed down by 12 and the
 * other lies at the top, so they leave their free strip on opposite sides.
 */
const factory = () => ({
  'shudu_pic4_bj.jpg': kit.on(
    kit.plainGround(2048, 1536, '#cdbcff', '#f1ebff'),
    ...[90, 1850].map((x) => kit.area(x, 0, 110, 1536, '#fff', 0, 0.25)),
    kit.area(0, 1290, 2048, 250, '#a68be8', 0),
    kit.area(0, 1290, 2048, 16, '#fff', 0, 0.4),
  ),
  'shudu_pic4_huangdi.png': bar(560, 300, 'sun', 60),
  'shudu_pic4_zisediakung.png': frame(260, 220, 'plum', [16, 16, 26, 16], '#b9a4f2', 40),
  'shudu_pic4_zimudikuang.png': letterBar(),
  'shudu_pic4_shuzidikuang.png': bar(575, 66, 'orange', 30),
  'shudu_pic4_zisedikaung1.png': frame(240, 240, 'white', [14, 14, 22, 14], '#efe8ff', 34),
  'shudu_pic4_dikuang1.png': frame(200, 200, 'white', [12, 12, 18, 12], '#efe8ff', 36),
  'shudu_pic4_dikuang2.png': frame(200, 200, 'white', [14, 14, 20, 14], '#fffaf0', 36),
  'v.png': ground(133, 132, '#ffe9b8', '#e8b95a', 66),
  'shudu_pic4_guan.png': kit.picture(
    80,
    400,
    kit.area(12, 0, 56, 400, '#3fa99a', 20) + kit.area(20, 0, 16, 400, '#a9f0e5', 8),
  ),
  'shudu_pic4_guandizuo.png': bar(118, 60, 'teal', 20),
  'shudu_pic4_bk_xia.png': kit.picture(72, 72, kit.at(kit.icon('gear', 60), 12, 12)),
  'shudu_pic4_bk_shang.png': kit.picture(72, 72, kit.at(kit.icon('gear', 60), 12, 0)),
  'shudu_pic4_zimu.png': letters('ABCDEF', 48, 50, '#c2570f'),
  'shudu_pic4_shuzi.png': letters('123456', 46, 50, '#c2570f'),
  'shudu_pic4_zi_dikaung.png': kit.ribbon('', 460, 'plum', 118),
  'shudu_pic4_zi_shashou.png': kit.caption('杀手数独', 48, 'plum'),
  'shudu_pic4_shashouhaung.png': cell('yellow'),
  'shudu_pic4_shashoulan.png': cell('blue'),
  'shudu_pic4_shashoufen.png': cell('pink'),
  'shudu_pic4_shashoulv.png': cell('green'),
  'shudu_pic4_shashouzi.png': cell('plum'),
  'shudu_pic4_jioudikaung2.png': cell('yellow', 190),
  'shudu_pic4_jioudikaung1.png': even('green', 190),
  'shudu_pic4_zuo.png': cell('yellow'),
  'shudu_pic_shahoushuzi.png': sums('#4a2f96'),
})

// ---- the rocket

const rocket = () => ({
  'bg.jpg': kit.space(2048, 1536),
  'shudu_pic6_zidikuang.png': bar(470, 316, 'sky', 30),
  'shudu_pic_time_zhongjian.png': kit.picture(
    39,
    200,
    kit.area(0, 0, 39, 200, '#2f86bd', 12) + kit.area(10, 0, 10, 200, '#8fd8ff', 5),
  ),
  'shudu_pic6_dikaung1.png': frame(300, 280, 'sky', [26, 26, 40, 26], '#bfe6fb', 60),
  'shudu_pic6_fangxingdikuang1.png': frame(160, 160, 'white', [12, 12, 18, 12], '#e6f5fd', 30),
  'shudu_pic6_dikuang2.png': frame(160, 200, 'white', [14, 14, 20, 14], '#f4fbff', 34),
  'shudu_pic6_dikuangshang.png': bar(620, 20, 'orange', 10),
  'shudu_pic6_dikuangshang1.png': kit.picture(
    120,
    50,
    kit.area(20, 10, 80, 40, '#4fb3ea', 20) + kit.disc(60, 24, 10, '#ffd75e'),
  ),
  'shudu_pic6_shuzizimudikuang.png': bar(200, 85, 'plum', 34),
  'shudu_pic_zimu.png': letters('ABCDEFGHI', 46, 44, '#7659c2'),
  'shudu_pic6_shuzi.png': letters(nine, 48, 44, '#7659c2'),
  'shudu_pic6_zhuangshi1.png': kit.icon('satellite', 130),
  'shudu_pic6_zhuangshi2.png': kit.icon('rocket', 150),
  'shudu_pic6_guan.png': kit.picture(
    110,
    240,
    kit.area(0, 30, 90, 180, '#ff7d6e', 44) +
      kit.area(14, 50, 18, 120, '#fff', 9, 0.5) +
      kit.area(60, 80, 50, 80, '#a9b0ba', 10),
  ),
  'shudu_pic6_you.png': kit.picture(
    34,
    150,
    kit.area(0, 0, 34, 150, '#2f86bd', 14) + [24, 62, 100].map((y) => kit.disc(17, y + 6, 8, '#ffd75e')).join(''),
  ),
  'shudu_pic6_bk_shang.png': kit.picture(70, 70, kit.disc(35, 35, 32, '#2f86bd') + kit.disc(35, 32, 26, '#ffd75e')),
  'shudu_pic6_dikuanggezi.png': kit.picture(30, 30, kit.disc(15, 15, 8, '#8fc4e8')),
  'shudu_pic6_jibendikuangyou.png': ground(111, 105, '#d9effb', '#8fc4e8', 52),
  'shudu_pic6_zi_dikaung.png': kit.ribbon('', 460, 'sky', 118),
  'shudu_pic6_zi_shashou.png': kit.caption('杀手数独', 48, 'sky'),
  'shudu_pic6_shashoufen.png': cell('pink'),
  'shudu_pic6_shashouhaung.png': cell('yellow'),
  'shudu_pic6_shashoulv.png': cell('green'),
  'shudu_pic6_shashouzi.png': cell('plum'),
  'shudu_pic_shashoulan.png': cell('blue'),
  'shudu_pic6_jiou.png': cell('blue', 190),
  'shudu_pic6_jiou1.png': even('yellow', 190),
})

/**
 * The ribbon has the picture's full width and starts at top, so the height must hold top plus
 * tall. With top 28 and the lower ribbon of 96 it ends at y 124 in a picture of 138.
 */
const banner = (w: number, h: number, top: number, colour: kit.Colour = 'orange', tall = 108) =>
  kit.picture(w, h, kit.at(kit.ribbon('', w, colour, tall), 0, top))

// ---- boards with regions

interface Place {
  /**
   * Tints the frame, tray, slot, marks and title plate alike, so a board changes its look with
   * this one value.
   */
  colour: kit.Colour
  /** How low the title stands on its plate. */
  low: number
  /**
   * Fills the frame's inside and also the face of the round slots, which keeps the two in the same
   * tone.
   */
  field: string
  background: readonly [name: string, picture: kit.Picture]
  /** Around the board, where its own things leave room. */
  icons: readonly [left: string, right: string, foot: string]
  who: Name
}

/**
 * Makes the pictures that three boards have in common; a board spreads the result first and may
 * then replace one by name. The first icon is placed at the upper left, the second at the lower
 * left and the third at the lower right, with the friend at the upper right of the middle. The
 * plate's height grows with low: 23 gives 135, the ribbon ends at y 131, and 4 stays free beneath
 * it.
 */
const place = ({ colour, low, field, background, icons, who }: Place) => ({
  [background[0]]: kit.on(
    background[1],
    kit.emoji(icons[0], 264, 400, 130) +
      kit.at(friend(who, 170), 1224, 310) +
      kit.emoji(icons[1], 280, 1100, 130) +
      kit.emoji(icons[2], 1620, 1090, 140),
  ),
  'frame.png': frame(300, 300, colour, [66, 18, 28, 88], field, 60),
  'tray.png': frame(220, 220, colour, [20, 20, 32, 20], '#fffdf6', 56),
  'slot.png': ground(130, 130, field, kit.colours[colour][0], 65),
  'marks.png': letters(nine, 50, 56, kit.colours[colour][2]),
  'plate.png': banner(440, 112 + low, low, colour),
})

/** White, so that the regions' colours tell. */
const pearls = (signs: string, colour: kit.Colour, round: boolean) => {
  const [, edge, dark] = kit.colours[colour]
  // The flag named round hides the function of that name inside here. True gives a disc 82 across,
  // its radius being half the size; false gives a square of 78 with corners of 22.
  const size = round ? 82 : 78
  const radius = round ? size / 2 : 22
  // The coloured copy lies 6 lower than the white one, and that shows as a thick lower rim. For
  // the round form the white covers y 9 to 91 and the colour 15 to 97. The sign is centred on the
  // white part at (53, 50), and one body serves all the frames.
  const body =
    kit.area(53 - size / 2, 52 - size / 2 + 4, size, size, edge, radius) +
    kit.area(53 - size / 2, 50 - size / 2, size, size, '#fff', radius)
  return kit.frames([...signs].map((sign) => kit.picture(106, 104, body + kit.lettering(sign, 53, 50, 56, bold(dark)))))
}

/**
 * The arrow is drawn in its own space around (30, 30) and moved so that this point falls at half
 * the width and 0.46 of the height: for 122 by 88 it moves by 31 and about 10.5. It does not grow
 * with the plate. The group opens in one string and closes in the next, so these two must stay
 * together and in order.
 */
const undo = (w: number, h: number) =>
  kit.picture(
    w,
    h,
    kit.plate(0, 0, w, h, 'sky', h * 0.4) +
      `<g transform="translate(${w / 2 - 30} ${h * 0.46 - 30})">${kit.stroke('M18 20h20a16 16 0 0 1 0 32h-20', 10)}` +
      '<path d="M20 6L4 20L20 34z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/></g>',
  )

/** What boards take from the pictures that all sudoku games share. */
export const boardShare = (): Record<string, kit.Picture> => ({
  '33.png': banner(498, 138, 20),
  '44.png': banner(300, 142, 19),
  // a long phone's screen ends just above it
  '55.png': banner(506, 138, 28, 'orange', 96),
  '569.png': banner(484, 124, 10),
  'g4.png': line('#56ab3f', 6),
  'g5.png': line('#7659c2', 6),
  'g6.png': line('#2f86bd', 6),
  'sd_pic_33_44_55_66.png': kit.strip('1234567890', 93, 93, bold('#5b3a1e'), 72),
  'sd_pic_33_44_55_66xz.png': kit.strip('1234567890', 106, 104, bold('#f2701d'), 75),
  'shudu_pic_shahoushuzi.png': sums('#4a2f96'),
  'sd1_button_01.png': kit.button('确定', 250, 'orange', 90),
  'sd1_button_02.png': again('leaf', 122, 88),
  'back1.png': undo(122, 88),
  'sd1_button_022.png': again('leaf', 160, 96),
  'back111.png': undo(160, 96),
})

/**
 * The same path as in sudoku.ts, where the shared pictures and the page grounds are listed under
 * it. The two have to agree for the boards to sit beside them.
 */
const folder = 'spiritBaby/arena/sudoku_game'

/**
 * Each value is a function, given by name where a theme fills a folder alone. Keys need to be
 * unique within a folder only; several themes use names such as shudu_pic_mb_1.png for different
 * pictures.
 */
export const sudokuBoards: Recipes = {
  // Two themes share this folder, and the rack would replace a sweet picture of the same name.
  // Their names do not overlap now, so a new one must be checked against both.
  [`${folder}/startimg`]: () => ({ ...sweets(), ...rack() }),
  [`${folder}/4x4`]: toys,
  [`${folder}/5x5`]: orchard,
  [`${folder}/6x6`]: ice,
  // The plate drawn here comes after the spread and so replaces the common one. The grounds are
  // numbered by the order of the colour list, yellow as 1 to plum as 5, and pair a face from
  // strong with the edge from pastels. The pearls are squarish, so their six rims are rounded
  // boxes instead of rings.
  [`${folder}/config_1`]: () => ({
    ...place({
      colour: 'orange',
      low: 23,
      field: '#fff0dc',
      background: ['sd1_pic_bj.jpg', kit.room(2048, 1536, undefined, undefined, undefined, [143, 1650, 700])],
      icons: ['balloon', 'drum', 'puzzle-piece'],
      who: 'bromo',
    }),
    // the title stands to the right here
    'plate.png': kit.on(banner(440, 135, 23), kit.emoji('puzzle-piece', 84, 38, 62)),
    'sd1_pic_xzdj.png': pearls('123456', 'orange', false),
    'sd1_pic_zxtxdj.png': rims(6, 106, 104, () => round(13, 10, 80, 84, 24)),
    ...Object.fromEntries(
      (['yellow', 'blue', 'pink', 'green', 'plum'] as const).map((colour, i) => [
        `sd1_pic_change_${i + 1}.png`,
        ground(140, 140, strong[colour], pastels[colour][1]),
      ]),
    ),
  }),
  // The background's name also occurs in config_3 with another picture, which does no harm as the
  // folders differ. The round pearls take rings of radius 43 around a disc of radius 41.
  [`${folder}/config_2`]: () => ({
    ...place({
      colour: 'sky',
      low: 13,
      field: '#e0f5ff',
      background: ['sd3_pic_bj.jpg', kit.sea(2048, 1536)],
      icons: ['tropical-fish', 'octopus', 'crab'],
      who: 'selka',
    }),
    'sd2_pic_ys.png': pearls('123456', 'sky', true),
    'sd2_pic_zx.png': rims(6, 106, 104, () => ring(53, 52, 43)),
  }),
  // Ten signs instead of six, with 0 at the end, so the rims are ten as well. Both sheets must
  // keep the same number of frames for a rim to match its pearl.
  [`${folder}/config_3`]: () => ({
    ...place({
      colour: 'plum',
      low: 20,
      field: '#efe8ff',
      background: ['sd3_pic_bj.jpg', kit.night(2048, 1536, [1800, 620])],
      icons: ['glowing-star', 'owl', 'mushroom'],
      who: 'pimmo',
    }),
    'sd4_pic_szd.png': pearls('1234567890', 'plum', true),
    'sd4_pic_xzsz.png': rims(10, 106, 104, () => ring(53, 52, 43)),
  }),
  [`${folder}/config_4`]: garden,
  [`${folder}/config_5`]: factory,
  [`${folder}/config_6`]: rocket,
}
