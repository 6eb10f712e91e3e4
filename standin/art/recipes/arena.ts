/*
 * Draws the pictures of the arena: its main page, help pages, results, two reward popups and the
 * watching game. The exported record maps each folder to a function that builds its files when it
 * is called, from helpers that each make one kind of picture. Hearts and verdicts are exported as
 * functions too, so that other recipes can spread the same files into their own folders. The rays
 * serve twice, resized among the verdicts and at full size in the watching game.
 */
import { face, friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

const gameCard = (icon: string, colour: kit.Colour): kit.Picture =>
  kit.on(kit.card(410, 340, colour, 44), kit.emoji(icon, 115, 38, 180))

/**
 * Each row makes two files: sdtc gives pk_pic_sdtc_01.png, the card with its icon, and
 * pk_pic_sdtc_02.png, the title as a caption of its own. The first entry is thus part of a file
 * name, and must stay as the app spells it.
 */
const cards = [
  ['sdtc', 'input-numbers', 'sky', '数独天才'],
  ['gczw', 'magnifying-glass-tilted-left', 'leaf', '观察之王'],
  ['jsdr', 'abacus', 'orange', '计算达人'],
  ['jyds', 'brain', 'plum', '记忆大师'],
] as const

/**
 * 42 wide, so that a medal fits into a line of the ranking, which is 43 high.
 */
const medal = (icon: string): kit.Picture => kit.icon(icon, 42)

const line = (colour: string): kit.Picture => kit.picture(367, 43, kit.area(0, 0, 367, 43, colour, 16))

/** The ranking: a blue frame, its headings on a band, the own row below. */
const board = (): kit.Picture =>
  kit.picture(
    442,
    594,
    kit.plate(0, 0, 442, 594, 'sky', 40) +
      kit.area(22, 24, 398, 50, '#3b8fc2', 20) +
      kit.area(22, 80, 398, 408, '#eaf8ff', 18) +
      kit.area(22, 494, 398, 78, '#fff6e2', 20),
  )

/**
 * The reward popups share this one size and differ in colour alone.
 */
const popupBoard = (colour: kit.Colour = 'plum') => kit.sheet(466, 330, colour)

/** A level's card. Its rim stays empty for the frame of light, which the row would cut off beyond the card. */
const levelCard = (open: boolean): kit.Picture =>
  kit.picture(
    252,
    278,
    open
      ? kit.plate(12, 12, 228, 254, 'sky', 44) + kit.area(28, 34, 196, 152, '#fff', 30, 0.7)
      : kit.at(kit.lockedTile(228, 254), 12, 12),
  )

/** A frame of light without a ground, since it lies over the card. */
const glow = (w: number, h: number): kit.Picture => {
  // A stroke lies half on each side of its rectangle, so an inset of half the width makes it start
  // at the picture's edge. The faint line covers 0 to 14 and the full one 4 to 14, which leaves a
  // soft rim of 4 outside. The card of the same size starts at 12, so the light overlaps its edge
  // by 2 and no gap shows between them.
  const line = (inset: number, width: number, opacity: number) =>
    `<rect x="${inset}" y="${inset}" width="${w - 2 * inset}" height="${h - 2 * inset}" rx="50" fill="none" stroke="#ffd43b" stroke-width="${width}" opacity="${opacity}"/>`
  return kit.picture(w, h, line(7, 14, 0.5) + line(9, 10, 1))
}

/**
 * The empty heart is two white hearts, one on the other. The smaller is 36 wide and set in by 6,
 * and 6 + 36 + 6 = 48 keeps it in the middle, so its outline reads as an inner rim.
 */
const heart = (full: boolean): kit.Picture =>
  full
    ? kit.icon('red-heart', 48)
    : kit.picture(48, 48, kit.emoji('white-heart', 0, 0, 48) + kit.emoji('white-heart', 6, 6, 36))

/**
 * The position of a page here also picks its height in helpHeights and its colour in helpPage, and
 * its file name is that position plus one. A new page needs an entry in all three lists, or the
 * lookups find nothing.
 */
const helpPages: readonly (readonly [title: string, icon: string, text: string])[] = [
  ['欢迎来到竞技场', 'trophy', '精灵需要的用品\n在这里赢回来！'],
  ['选一个游戏', 'game-die', '亮起来的游戏卡\n就是今天的挑战'],
  ['看谁又快又准', 'stopwatch', '答对的题越多\n答得越快，分数越高'],
  ['赢得用品', 'wrapped-gift', '得到分数就能拿到\n精灵想要的用品'],
  ['每周排名', 'sports-medal', '周末按名次发奖励\n下周一重新开始'],
]
/**
 * One height for each help page, in the order of helpPages. The width is 925 throughout.
 */
const helpHeights = [845, 878, 791, 786, 820]

/** Beams that turn behind a banner. */
const rays = (): kit.Picture => {
  // Twelve wedges, 30 degrees apart, fill the circle. Each is 48 wide at a distance of 196 from
  // the middle, about 14 degrees, so the gaps are a little wider than the beams. Their outer
  // corners lie some 197.5 from the middle, less than 200, so nothing is cut off when the picture
  // turns.
  const beams = Array.from(
    { length: 12 },
    (_, i) => `<path d="M200 200L176 4h48z" transform="rotate(${i * 30} 200 200)" fill="#ffe45e" opacity=".55"/>`,
  )
  return kit.picture(400, 400, beams.join(''))
}

/** One of the pages that follow one another without a gap. */
function helpPage(index: number): kit.Picture {
  // The index runs from 0 to 4, which is what the exclamation marks rely on.
  const [title, icon, text] = helpPages[index]!
  const h = helpHeights[index]!
  const colour = (['sky', 'leaf', 'orange', 'rose', 'plum'] as const)[index]!
  // The panel and the text hang on the page's height, the ribbon and the icon on its upper edge.
  // On the first page, 845 high, the panel ends at 795 and the text is placed at 595, while the
  // icon covers 170 to 430; a much lower page would push the text into the icon.
  return kit.picture(
    925,
    h,
    kit.cover(925, h, kit.colours[colour][0]) +
      kit.area(50, 60, 825, h - 110, '#fff6e2', 50) +
      kit.at(kit.ribbon(title, 560, colour, 110), 182, 20) +
      kit.emoji(icon, 332, 170, 260) +
      kit.lettering(text, 462, h - 250, 56, ['#5b3a1e', 'none']),
  )
}

/** Friends on their hill, with eyes for everything. */
const lookers = () =>
  kit.on(
    kit.hills(2048, 1536),
    '<ellipse cx="1024" cy="960" rx="760" ry="110" fill="#7fd06a"/><ellipse cx="1024" cy="948" rx="700" ry="80" fill="#9be085"/>',
    ...(['bromo', 'selka', 'pimmo', 'tivvy', 'pell'] as const).map((who, i) =>
      kit.at(friend(who, 400), 380 + i * 250, 560),
    ),
    kit.emoji('magnifying-glass-tilted-left', 1032, 800, 130),
  )

/** A child's lives in the games. */
export const hearts = (): Record<string, kit.Picture> => ({
  'heart_light.png': kit.icon('red-heart', 64),
  'heart_gary.png': kit.icon('white-heart', 64),
})

/** What the games say of an answer. Behind it the light turns around the middle of the icon. */
export const verdicts = (): Record<string, kit.Picture> => {
  // The icon spans 45 to 335, so its middle is x = 190, where the words are centred too. It ends
  // at 290, and the words are centred at 362, below it.
  const verdict = (icon: string, words: string, colour: kit.Colour) =>
    kit.picture(380, 434, kit.emoji(icon, 45, 0, 290) + kit.lettering(words, 190, 362, 98, colour))
  return {
    'win.png': verdict('glowing-star', '答对啦', 'orange'),
    'lose.png': verdict('cloud-with-rain', '答错啦', 'sky'),
    'light.png': kit.sized(rays(), 310),
  }
}

/**
 * Where a folder spreads a helper's record, a later entry of the same name would replace the
 * helper's. The watching game takes over hearts but draws win.png and lose.png itself, with an
 * icon of 380 that the words partly cover, instead of spreading verdicts. Its mask.png runs beyond
 * the left, right and lower edges by kit.BLEED, and only the part from 440 down is tinted.
 */
export const arena: Recipes = {
  'spiritBaby/arena/image': () => ({
    'pk_pic_bg.png': kit.stage(2048, 1536),
    'pk_pic_logo.png': kit.picture(
      460,
      104,
      kit.at(kit.ribbon('精灵竞技场', 400, 'orange', 96), 30, 4) +
        kit.emoji('trophy', 0, 10, 74) +
        kit.emoji('trophy', 386, 10, 74),
    ),
    'menu_starcao.png': kit.picture(260, 96, kit.plate(0, 0, 260, 96, 'cream') + kit.star(10, 8, 76)),
    ...Object.fromEntries(
      cards.flatMap(([name, icon, colour, title]) => [
        [`pk_pic_${name}_01.png`, gameCard(icon, colour)],
        [`pk_pic_${name}_02.png`, kit.caption(title, 66, colour)],
      ]),
    ),
    'pk_pic_guang.png': kit.picture(
      410,
      340,
      '<path d="M30 340L170 0H250L110 340zM136 340L276 0H300L160 340z" fill="#fff" opacity=".28"/>',
    ),
    'lock.png': kit.lock(170),
    'pk_pic_board.png': board(),
    '6.png': line('#ffffff'),
    '7.png': line('#cdeeff'),
    'pk_pic_1.png': medal('1st-place-medal'),
    'pk_pic_2.png': medal('2nd-place-medal'),
    'pk_pic_3.png': medal('3rd-place-medal'),
    'help.png': kit.picture(140, 140, kit.plate(0, 0, 140, 140, 'sun') + kit.lettering('?', 70, 62, 92, 'sun')),
  }),

  'spiritBaby/arena/pk_help/image': () => ({
    'img_hei.png': kit.flat('#000'),
    ...Object.fromEntries(helpPages.map((_, i) => [`${i + 1}.jpg`, helpPage(i)])),
  }),

  'spiritBaby/arena/pk_settle/image': () => ({
    'img_board.png': kit.sheet(829, 640, 'sky'),
    'img_top.png': kit.picture(
      420,
      130,
      kit.at(face('pimmo', 130), 145, 0) + kit.star(20, 40, 84) + kit.star(316, 40, 84),
    ),
    'img_title.png': kit.ribbon('挑战结束', 420, 'orange', 100),
    'img_score.png': kit.picture(
      560,
      180,
      kit.plate(40, 10, 480, 160, 'sun', 60) + kit.emoji('sparkles', 0, 40, 70) + kit.emoji('sparkles', 490, 70, 70),
    ),
    'img_again.png': kit.caption('再试一次吧', 70, 'sun'),
    'btn_ok.png': kit.plain(250, 100, 'orange', 50),
  }),

  'spiritBaby/taskSystem/pkMainReward/image': () => ({
    'img_board.png': popupBoard('orange'),
    'img_header.png': kit.picture(340, 110, kit.at(kit.ribbon('', 340, 'red', 110), 0, 0)),
    'img_side.png': kit.icon('party-popper', 120),
    'img_di.png': kit.caption('第', 38, 'red'),
    'img_ming.png': kit.caption('名', 38, 'red'),
    'img_jinbi.png': kit.icon('coin', 92),
    'img_x.png': kit.caption('×', 40, 'orange'),
    'btn_ok.png': kit.plain(170, 70, 'leaf', 35),
  }),

  'spiritBaby/taskSystem/getItems/image': () => ({
    'img_board.png': popupBoard('sky'),
    'img_header.png': kit.ribbon('恭喜获得', 300, 'orange', 90),
    'img_circle.png': kit.picture(
      170,
      170,
      kit.disc(85, 85, 85, '#fff') + kit.disc(85, 85, 76, kit.colours.sun[0]) + kit.disc(85, 85, 64, '#fff6e2'),
    ),
    'btn_ok.png': kit.plain(180, 72, 'sky', 36),
    'btn_use.png': kit.plain(200, 72, 'leaf', 36),
  }),

  'spiritBaby/arena/watch_game/main/image': () => ({
    'bg.jpg': lookers(),
    'topic.png': kit.ribbon('观察之王', 460, 'leaf', 112),
    'topic1.png': kit.ribbon('计算达人', 460, 'orange', 112),
    'mask.png': kit.picture(
      40,
      750,
      '<linearGradient id="m" x2="0" y2="1"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".3" stop-color="#fff" stop-opacity=".5"/></linearGradient>' +
        kit.area(-kit.BLEED, 440, 40 + 2 * kit.BLEED, 310 + kit.BLEED, 'url(#m)', 0),
    ),
    'level_open.png': levelCard(true),
    'level_lock.png': levelCard(false),
    'level_light.png': glow(252, 278),
    'xin.png': heart(true),
    'kongxin.png': heart(false),
    'score.png': kit.picture(200, 50, kit.area(0, 0, 200, 50, '#2f86bd', 25)),
    'star.png': kit.starPicture(60),
    'left.png': kit.arrowButton('left', 'orange', 84),
    'btn_back.png': kit.arrowButton('left', 'sun', 140),
    'btn_sound.png': kit.round('speaker-high-volume', 'leaf', 140),
    'img_score.png': kit.row(449, 101, 'rust'),
    'img_time.png': kit.row(556, 101, 'ocean'),
    'img_clock.png': kit.icon('alarm-clock', 76),
    ...hearts(),
    'win.png': kit.on(kit.icon('glowing-star', 380), kit.lettering('答对啦', 190, 330, 92, 'orange')),
    'lose.png': kit.on(kit.icon('cloud-with-rain', 380), kit.lettering('答错啦', 190, 330, 92, 'sky')),
    'img_light.png': rays(),
    'img_btndi.png': kit.plain(278, 125, 'orange', 44),
    'jsqje_pic_shouzhi.png': kit.picture(70, 67, kit.emoji('backhand-index-pointing-up', 0, 0, 67)),
  }),
}
