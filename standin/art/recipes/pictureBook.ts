/*
 * Draws the pictures for the picture books, from the home page through description, reader, end
 * and questions to the achievements. The helpers come first, grouped by page, and the table at the
 * end calls them when a folder's function is run. Covers and frames belong together by their
 * measures: `noCover` and `windowFrame` get the same width and height, so the cover fills the
 * window. The sun is split over two pictures that share `disc`, which lets books pass between
 * them.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * Begins each key of the table below, so a change here moves all the folders at once.
 */
const folder = 'pages/expand/pictureBook'

/** A frame whose window is exactly so large, its edge `rim` wide. */
const windowFrame = (w: number, h: number, rim: number, colour: kit.Colour) =>
  kit.frame(w + rim * 2, h + rim * 2, colour, rim + 4, rim + 12)

/** A card without a picture yet. */
const noCover = (w: number, h: number) => {
  // Half the shorter side, so the icon fits wide and tall cards alike. For 530 by 301 it is 150.5,
  // placed at 189.75 and 75.25, which is the middle.
  const size = Math.min(w, h) * 0.5
  return kit.picture(
    w,
    h,
    kit.area(0, 0, w, h, '#d9f0ff', 0) + kit.emoji('open-book', (w - size) / 2, (h - size) / 2, size),
  )
}

/** One of two facing pages; the other one is its mirror. */
const bookPage = () =>
  kit.picture(
    300,
    400,
    kit.area(0, 6, 420, 394, '#a86f3a', 44) +
      kit.area(8, 0, 420, 386, '#dba66c', 40) +
      kit.area(26, 22, 420, 340, '#fff6e2', 26),
  )

// ---- the home

const W = 1077
/**
 * The size of the picture with the whole sun. Its middle across is 538.5, which X rounds down.
 */
const H = 552
/** The loop's middle in the picture of the sun. */
const [X, Y] = [538, 306]

/** Both pictures of the sun lie over each other: one round face. */
const SUN_Y = 262
/**
 * Two ellipses, 8 apart in each radius, make the rim. Sun and half sun both call this, so their
 * outlines agree; the faces coincide when the half picture lies 538 - 299 = 239 to the right of
 * the whole one and 1 below its top.
 */
const disc = (x: number, y: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="248" ry="204" fill="#e8a92c"/><ellipse cx="${x}" cy="${y}" rx="240" ry="196" fill="#ffd75e"/>`

/** Half of the loop: the back one passes behind the sun. */
const loop = (half: 'front' | 'back') =>
  `<path d="M${X - 458} ${Y}A458 173 0 0 ${half === 'back' ? 1 : 0} ${X + 458} ${Y}" fill="none" stroke="#fff" stroke-width="10" stroke-dasharray="4 26" stroke-linecap="round"/>`

/**
 * The order makes the depth: the back of the loop is its upper arc and must come before the disc
 * that hides its middle. The front, the lower arc, comes last and crosses the rays.
 */
const sun = () => {
  // Sixteen rays make a full turn. Each begins inside the disc, at 236 and 192 against its 248 and
  // 204, so no gap opens between ray and rim.
  const rays = Array.from({ length: 16 }, (_, i) => {
    const angle = (i * Math.PI) / 8
    // Minus cosine, as y grows downwards: ray 0 points up and the others follow clockwise.
    const [x, y] = [Math.sin(angle), -Math.cos(angle)]
    // Different factors for x and y flatten the ring of rays like the disc. Ray 4 points right,
    // from 538 + 236 = 774 to 850, both at the height 262.
    return kit.stroke(`M${X + x * 236} ${SUN_Y + y * 192}L${X + x * 312} ${SUN_Y + y * 244}`, 22, '#ffe9a3')
  }).join('')
  return kit.picture(W, H, rays + loop('back') + disc(X, SUN_Y) + loop('front'))
}

/** The sun's upper half, with its face: behind it wait the books that are not on show. */
const sunHead = () =>
  kit.picture(
    598,
    158,
    disc(299, SUN_Y - 1) +
      '<path d="M166 112Q232 74 326 73" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" opacity=".5"/>' +
      kit.disc(236, 112, 13, '#5b3a1e') +
      kit.disc(362, 112, 13, '#5b3a1e') +
      kit.disc(240, 107, 4, '#fff') +
      kit.disc(366, 107, 4, '#fff') +
      kit.disc(196, 137, 18, '#ff9d8a', 0.7) +
      kit.disc(402, 137, 18, '#ff9d8a', 0.7) +
      kit.stroke('M272 124q27 26 54 0', 8, '#5b3a1e'),
  )

/**
 * The pale strip is centred: 47 + 126 + 47 = 220.
 */
const bookCard = () => kit.on(kit.plain(220, 304, 'ocean', 26), kit.area(47, 247, 126, 28, '#fff6e2', 14))

const badge = (text: string, colour: kit.Colour) => kit.badge(text, 62, colour)

/**
 * The areas start 60 left of the picture and end 60 right of it, more than their corner radii, so
 * the upper edge runs straight through. Their lower ends are cut off in the same way.
 */
const bottom = () =>
  kit.picture(
    520,
    137,
    kit.area(-60, 6, 640, 200, '#a86f3a', 40) +
      kit.area(-60, 0, 640, 200, '#dba66c', 40) +
      kit.area(-60, 18, 640, 200, '#fff0cf', 30),
  )

const album = () => {
  // Plate and words are joined after the friend below, so that they lie in front. The words'
  // middle, 81, is the plate's: 6 + 150 / 2.
  const words = kit.plate(6, 150, 150, 48, 'orange') + kit.lettering('成就手册', 81, 171, 27, 'orange')
  return kit.picture(162, 200, kit.at(friend('dessa', 180), 16, 0) + words)
}

// ---- one book

const factRow = () =>
  kit.picture(
    500,
    48,
    [
      ['books', 0, 200],
      ['birthday-cake', 206, 158],
      ['alarm-clock', 370, 130],
    ]
      .map(
        ([icon, x, w]) =>
          kit.area(Number(x), 0, Number(w), 48, '#ffe9b8', 24) + kit.emoji(String(icon), Number(x) + 8, 6, 36),
      )
      .join(''),
  )

const heading = (text: string) => kit.caption(text, 26, 'orange')

/** All that stands still round the words of one book. */
const descPanel = () =>
  kit.on(
    kit.sheet(1259, 720, 'sky'),
    kit.area(632, 40, 4, 610, '#ead7b0', 2),
    kit.at(kit.ribbon('', 440), 710, 49),
    kit.at(factRow(), 678, 149),
    kit.at(heading('学到什么'), 708, 215),
    kit.at(heading('故事简介'), 708, 335),
    kit.emoji('gem-stone', 1170, 20, 72),
  )

// ---- the reader

const strip = () =>
  kit.picture(
    637,
    131,
    kit.area(4, 4, 700, 127, '#a86f3a', 40) +
      kit.area(4, 0, 700, 122, '#dba66c', 40) +
      kit.area(16, 12, 700, 98, '#fff6e2', 30),
  )

/** Round the open book, with the fold in its middle; the strip below has a frame of its own. */
const readerFrame = () => {
  // The frame is 1274 + 28 = 1302 wide and 528 + 28 = 556 high. Only its drawing is taken over
  // into a picture 690 high, which leaves 134 below it for the strip of 131. The fold's two
  // shadows meet at 651, the middle, and start at y = 14, so they stay within the window.
  const { svg, width } = windowFrame(1274, 528, 14, 'wood')
  return kit.picture(
    width,
    690,
    svg +
      `<rect x="${width / 2 - 16}" y="14" width="16" height="528" fill="#000" opacity=".06"/><rect x="${width / 2}" y="14" width="10" height="528" fill="#000" opacity=".1"/>`,
  )
}

// ---- the end of a book

const bars: readonly kit.Colour[] = ['red', 'orange', 'sun', 'leaf', 'teal', 'sky', 'plum', 'rose']
/**
 * Goes with `bars` by index: img_icon_3.png gets the colour of img_3.png. Both lists need the same
 * length, since an icon without a partner would have no colour.
 */
const icons = [
  'magnifying-glass-tilted-left',
  'balance-scale',
  'raised-hand',
  'puzzle-piece',
  'brain',
  'speech-balloon',
  'abacus',
  'light-bulb',
]

const bar = (colour: kit.Colour) =>
  kit.picture(
    30,
    40,
    kit.area(0, 0, 30, 40, kit.colours[colour][1], 8) + kit.area(2, 2, 26, 36, kit.colours[colour][0], 7),
  )

/**
 * The rings have radii of 114, 84 and 56, as 24 is added to each number. Four lines turned by 45
 * degrees give eight spokes, one for each bar; 8 to 242 is the diameter of the inner disc, 2 *
 * 117.
 */
const radar = () =>
  kit.picture(
    250,
    250,
    kit.disc(125, 125, 125, '#fff', 0.9) +
      kit.disc(125, 125, 117, '#efe8ff') +
      [90, 60, 32]
        .map((r) => `<circle cx="125" cy="125" r="${r + 24}" fill="none" stroke="#cdbcff" stroke-width="2"/>`)
        .join('') +
      Array.from(
        { length: 4 },
        (_, i) => `<path d="M125 8V242" stroke="#cdbcff" stroke-width="2" transform="rotate(${i * 45} 125 125)"/>`,
      ).join(''),
  )

/**
 * The tail starts at 440, 6 inside the bubble's right end at 446, so no gap shows between them. It
 * comes first and the bubble covers its root.
 */
const speech = () =>
  kit.picture(
    480,
    70,
    `<path d="M440 24l34 14l-34 14z" fill="#fff"/>` +
      kit.area(0, 4, 446, 62, '#ead7b0', 30) +
      kit.area(0, 0, 446, 62, '#fff', 30),
  )

// ---- its questions

const question = () =>
  kit.picture(
    760,
    76,
    kit.area(0, 4, 760, 72, '#ead7b0', 36) +
      kit.area(0, 0, 760, 70, '#fff6e2', 35) +
      kit.emoji('thinking-face', 20, 9, 52),
  )

/**
 * Horn and waves are all symmetric about y = 25, the middle of the picture's 50; move one and the
 * others must follow.
 */
const loudspeaker = () =>
  kit.picture(
    58,
    50,
    '<path d="M6 18h10l14 -11v36l-14 -11H6z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>' +
      kit.stroke('M39 17q6 8 0 16M47 9q13 16 0 32', 6),
  )

// ---- achievements

const tab = (face: string) =>
  kit.picture(65, 142, kit.area(2, 4, 90, 138, '#a86f3a', 22) + kit.area(2, 0, 90, 136, face, 22))

/** The frame lies over a cover of 157 by 111; names stand on its lower part. */
const coverFrame = () => {
  // The cover's place, centred across: 16.5 + 157 + 16.5 = 190. It ends at 12 + 111 = 123, which
  // leaves 42 below for the name.
  const hole = 'M16.500 12h157v111h-157z'
  // `low` moves the outer shape down and picks its height, while the opening has fixed coordinates
  // and stays put. With 7 the body reaches from 7 to 163, with 0 from 0 to 158. Evenodd keeps the
  // opening unpainted in both.
  const body = (low: number, fill: string) =>
    `<path fill-rule="evenodd" fill="${fill}" d="M22 ${low}h146q22 0 22 22v${low ? 112 : 114}q0 22 -22 22h-146q-22 0 -22 -22v-${low ? 112 : 114}q0 -22 22 -22z${hole}"/>`
  // The lower body comes first, so that 5 of it show under the upper one, 163 - 158. The white
  // line runs along the opening's edge and therefore covers 2 of the cover on each side.
  return kit.picture(
    190,
    165,
    [body(7, '#2f86bd'), body(0, '#4fb3ea'), `<path d="${hole}" fill="none" stroke="#fff" stroke-width="4"/>`].join(''),
  )
}

/**
 * Two see-through halves of 20, the right one darker, so the pages under them remain visible.
 */
const spine = () =>
  kit.picture(
    40,
    600,
    `<rect width="20" height="600" fill="#7d4f20" opacity=".1"/><rect x="20" width="20" height="600" fill="#7d4f20" opacity=".16"/>`,
  )

export const pictureBook: Recipes = {
  // Cover and frame share 192 by 198. The frame of a chosen card is 22 wider and 24 higher than
  // the card's 220 by 304, so it has to be placed 11 to the left and 12 above.
  [`${folder}/pictureBookHome/image`]: () => ({
    'img_bg.jpg': kit.plainGround(1334, 750, '#7fd0f7', '#d6f3ff'),
    'img_sun.png': sun(),
    'img_sun_half.png': sunHead(),
    'img_card.png': bookCard(),
    'img_card_select.png': kit.frame(242, 328, 'orange', 14, 34),
    'img_card_shadow.png': kit.picture(
      240,
      44,
      '<ellipse cx="120" cy="22" rx="118" ry="20" fill="#2f6f9a" opacity=".22"/>',
    ),
    'img_card_defaultCover.png': noCover(192, 198),
    'img_card_boarder.png': windowFrame(192, 198, 6, 'cream'),
    'img_read.png': badge('已读', 'leaf'),
    'img_new.png': badge('新', 'red'),
    'img_btn_all.png': kit.plain(184, 84, 'sun'),
    'img_btn_fenlei.png': kit.plain(184, 84, 'sky'),
    'img_bottom.png': bottom(),
    'img_zhuanshi1.png': kit.icon('gem-stone', 48),
    'img_zhuanshi2.png': kit.picture(
      136,
      18,
      [9, 38, 68, 98, 127].map((x, i) => kit.disc(x, 9, i === 2 ? 9 : 7, '#ff9d4d')).join(''),
    ),
    'img_role2.png': album(),
  }),

  // The window of the frame is the cover's 516 by 610, so the frame itself is 32 larger each way.
  [`${folder}/pictureBookDesc/image`]: () => ({
    'img_bg.jpg': kit.plainGround(1334, 750, '#ffd98a', '#fff0cf'),
    'img_bg1.png': descPanel(),
    'img_card_defaultCover.png': noCover(516, 610),
    'img_kuang.png': kit.on(windowFrame(516, 610, 16, 'sun'), kit.emoji('sparkles', 4, 566, 72)),
    'img_progress_bg.png': kit.picture(24, 199, kit.area(0, 0, 24, 199, '#ead7b0', 12)),
    'img_progress.png': kit.picture(18, 60, kit.area(0, 0, 18, 60, '#ff9d4d', 9)),
    'img_start.png': kit.plain(349, 64, 'orange'),
    'img_read.png': kit.caption('开始阅读', 36, 'orange'),
  }),

  // Both sound buttons have the size 71, so changing from one to the other doesn't shift them.
  [`${folder}/pictureBookPage/image`]: () => ({
    'im_bg.jpg': kit.plainGround(1334, 750, '#b9eb9c', '#e9fbdc'),
    'img_frame.png': readerFrame(),
    'img_strip.png': strip(),
    'img_playsound.png': kit.playButton(false, 'orange', 71),
    'img_pausesound.png': kit.playButton(true, 'orange', 71),
  }),

  // Bars and icons are numbered from 1; 0 is taken by the star, which stands outside both lists.
  [`${folder}/pictureBookFinish/image`]: () => ({
    'img_bg.jpg': kit.space(),
    'img_title.png': kit.ribbon('', 460, 'orange', 92),
    'img_leida.png': radar(),
    'img_0.png': kit.on(kit.plain(58, 58, 'sun'), kit.star(7, 3, 44)),
    'img_word.png': speech(),
    ...Object.fromEntries(bars.map((colour, i) => [`img_${i + 1}.png`, bar(colour)])),
    ...Object.fromEntries(icons.map((icon, i) => [`img_icon_${i + 1}.png`, kit.round(icon, bars[i], 46)])),
  }),

  // The window, 1060 by 603, is about twice the cover's 530 by 301: doubled, the cover is 1 short
  // in height. The numbers 1 to 12 are made in a loop, and 13 holds the cross sign.
  [`${folder}/pictureBookPlay/image`]: () => ({
    'img_bg.jpg': kit.plainGround(1334, 750, '#cdbcff', '#efe8ff'),
    'img_card_defaultCover.png': noCover(530, 301),
    'img_frame.png': windowFrame(1060, 603, 12, 'cream'),
    'img_question.png': question(),
    'img_title.png': kit.ribbon('', 330, 'orange', 88),
    'img_laba.png': loudspeaker(),
    ...Object.fromEntries(
      Array.from({ length: 12 }, (_, i) => [`${i + 1}.png`, kit.caption(String(i + 1), 56, 'orange')]),
    ),
    '13.png': kit.caption('×', 44, 'orange'),
  }),

  // The cover must keep 157 by 111, the opening that `coverFrame` has written into its path. The
  // two tabs differ in their face alone.
  [`${folder}/pictureBookAchievement/image`]: () => ({
    'img_bg.jpg': kit.plainGround(1334, 750, '#8fe5d8', '#e0f8f4'),
    'img_page.png': bookPage(),
    'img_shadow.png': spine(),
    'img_title.png': kit.ribbon('', 420, 'orange', 108),
    'img_card_bg.png': tab('#ffe2a8'),
    'img_card_bg_select.png': tab('#fff'),
    'img_card_defaultCover.png': noCover(157, 111),
    'img_card_kuang.png': coverFrame(),
    'img_arrow.png': kit.arrowButton('right', 'sun', 66),
  }),

  // The pale disc is the ground of the picture, and the friend is laid over it.
  [`${folder}/pictureBookAchievementDetail/image`]: () => ({
    'img_bg.jpg': kit.plainGround(1334, 750, '#ffc2d4', '#fff0f4'),
    'img_page.png': bookPage(),
    'img_title.png': kit.ribbon('', 440),
    'img_role.png': kit.on(
      kit.picture(380, 400, kit.disc(190, 205, 180, '#ffe9a8')),
      kit.at(friend('dessa', 390), 50, 6),
    ),
    'img_read.png': kit.caption('去阅读', 32, 'sun'),
  }),
}
