/*
 * Draws a map with a winding road, the stations along it and the small signs and cards that go
 * with them. The map is made in the page's own size, then cut into two pictures that are scaled
 * down by `SHOWN`. Each station is described once as data and drawn twice, in colour and as a
 * locked grey mask. Only the first station is also painted into the map itself, so its data
 * affects three pictures. Road, trees and flowers are placed in map coordinates, while a station's
 * numbers count from the corner of its own picture.
 */
import * as kit from '../kit'
import type { Recipes } from '.'

type Place = readonly [x: number, y: number]

/** The page shows the map one and a half times as large as its picture. */
const SHOWN = 1.5
/**
 * All in the page's units, not the picture's. `CUT` is where the second part begins: the first
 * covers 0 to 1422 and becomes 948 wide, the second 1416 to 2596. The overlap of 6 comes to 4
 * points in the picture.
 */
const [WIDTH, HEIGHT, CUT] = [2596, 750, 1416]
/** The two parts of the map overlap, so that no seam shows. */
const OVERLAP = 6

/** Where the walker goes, from the start to the last station. */
const road: readonly (readonly Place[])[] = [
  [[400, 540], [560, 440], [640, 384], [725, 340], [608, 284], [644, 300], [721, 261], [818, 306], [881, 280], [1000, 240]],
  [[1060, 262], [1153, 305], [1182, 316], [1290, 380], [1187, 465], [1068, 520], [960, 585]],
  [[980, 620], [1075, 663], [1251, 742], [1400, 691], [1530, 630], [1642, 577], [1700, 553], [1770, 589], [1823, 565], [1900, 510]],
  [[1890, 505], [1787, 455], [1620, 359], [1598, 359], [1644, 331], [1760, 290]],
] // biome-ignore format: places

interface Station {
  /**
   * Width and height of the station's picture. Everything below has to fit inside, as it is placed
   * from this picture's upper left corner.
   */
  size: Place
  /** The ground it stands on. */
  island: readonly [x: number, y: number, rx: number, ry: number]
  /**
   * The position and size also decide where the padlock goes on the mask, so moving the building
   * moves the lock with it.
   */
  building: readonly [name: string, x: number, y: number, size: number]
  beside: readonly (readonly [name: string, x: number, y: number, size: number])[]
}

/**
 * Kept apart from the list because the map draws it too. There it is shifted by 255 and 110, which
 * puts the middle of its island at 455, 296.
 */
const first: Station = {
  size: [370, 270],
  island: [200, 186, 165, 66],
  building: ['house-with-garden', 132, 6, 190],
  beside: [['tulip', 70, 164, 44], ['sunflower', 296, 166, 48]],
} // biome-ignore format: places

/** By the names of their pictures. */
const stations: Record<string, Station> = {
  img_build_1: first,
  rbb: {
    size: [380, 290],
    island: [216, 222, 156, 60],
    building: ['ferris-wheel', 106, 14, 220],
    beside: [['evergreen-tree', 296, 130, 84], ['blossom', 84, 214, 36]],
  },
  fg: {
    size: [320, 350],
    island: [165, 258, 142, 82],
    building: ['circus-tent', 60, 62, 210],
    beside: [['balloon', 18, 150, 70], ['balloon', 244, 178, 56]],
  },
  fcjd: {
    size: [410, 340],
    island: [262, 236, 142, 92],
    building: ['roller-coaster', 160, 66, 200],
    beside: [['palm-tree', 316, 172, 84], ['blossom', 170, 262, 38]],
  },
  dbz: {
    size: [340, 430],
    island: [196, 338, 136, 84],
    building: ['carousel-horse', 96, 164, 200],
    beside: [['deciduous-tree', 256, 240, 78], ['tulip', 90, 352, 40]],
  },
  tyy: {
    size: [360, 250],
    island: [206, 160, 140, 76],
    building: ['playground-slide', 118, 16, 176],
    beside: [['deciduous-tree', 270, 68, 84], ['soccer-ball', 96, 150, 46]],
  },
  tjl: {
    size: [460, 275],
    island: [292, 206, 162, 62],
    building: ['castle', 206, 12, 210],
    beside: [['evergreen-tree', 380, 104, 90], ['blossom', 250, 220, 36]],
  },
} // biome-ignore format: places

const draw = ({ island: [x, y, rx, ry], building: [name, ...at], beside }: Station): string =>
  `<ellipse cx="${x}" cy="${y + 10}" rx="${rx}" ry="${ry}" fill="#d8a35f"/><ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#ffe9b8"/><ellipse cx="${x}" cy="${y - 2}" rx="${rx * 0.86}" ry="${ry * 0.8}" fill="#c9efae"/>` +
  kit.emoji(name, ...at) +
  beside.map(([name, ...at]) => kit.emoji(name, ...at)).join('')

/** Still without colour, and locked. */
const covered = (station: Station): string => {
  // The padlock is 68 wide, so taking 34 off the building's middle centres it, and it ends 6 above
  // the building's lower edge: for the first station at 132 + 95 - 34 = 193 and 6 + 190 - 74 =
  // 122. It stands outside the filtered group and keeps its colours. The filter first takes all
  // colour away, then lifts black to about a third, with a little more blue than red, so the mask
  // looks pale and cool.
  const [, x, y, size] = station.building
  return (
    '<filter id="grey"><feColorMatrix type="saturate" values="0"/><feComponentTransfer><feFuncR type="linear" slope=".62" intercept=".34"/><feFuncG type="linear" slope=".62" intercept=".36"/><feFuncB type="linear" slope=".62" intercept=".4"/></feComponentTransfer></filter>' +
    `<g filter="url(#grey)">${draw(station)}</g>` +
    kit.padlock(x + size / 2 - 34, y + size - 74, 68)
  )
}

/**
 * Names repeat in turn and sizes go up by 0, 10 and 20 in turn, so neighbours in the list differ
 * without any chance involved. Two trees at 84 give 84, 94, 104 and then 84 again, the last with
 * the second tree. `names` must not be empty while there are places; no places give an empty
 * string.
 */
const strewn = (names: readonly string[], size: number, places: readonly Place[]): string =>
  places.map(([x, y], i) => kit.emoji(names[i % names.length]!, x, y, size + (i % 3) * 10)).join('')

const map = (): kit.Picture => {
  // `fill` is used together with `defs`, so both have to go into the same picture.
  const { defs, fill } = kit.shade('#a9e6f7', '#a4e386')
  const patch = (x: number, y: number, rx: number, ry: number, colour: string) =>
    `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${colour}"/>`
  // Later pieces cover earlier ones: sky, ground, hills, meadows and lake, road, trees, flowers,
  // and the first station on top. The seven hills stand 420 apart but are 600 wide, so they
  // overlap into one skyline, with tops at 66, 50 and 34 in turn. The ground starts at 90 and runs
  // past the lower edge, where it is cut off.
  return kit.picture(
    WIDTH,
    HEIGHT,
    `<defs>${defs}</defs><rect width="${WIDTH}" height="${HEIGHT}" fill="${fill}"/>` +
      kit.area(0, 90, WIDTH, HEIGHT, '#a4e386', 0) +
      [0, 420, 840, 1260, 1680, 2100, 2520]
        .map((x, i) => patch(x, 112, 300, 46 + (i % 3) * 16, i % 2 ? '#a4e386' : '#97dc79'))
        .join('') +
      patch(420, 300, 420, 150, '#b7ec9b') +
      patch(1330, 540, 520, 150, '#b7ec9b') +
      patch(2050, 250, 420, 120, '#b7ec9b') +
      patch(300, 690, 360, 90, '#93d977') +
      patch(2320, 590, 230, 92, '#5cc0e4') +
      patch(2316, 584, 208, 76, '#8fdcf2') +
      kit.emoji('swan', 2240, 520, 80) +
      kit.emoji('sailboat', 2360, 500, 90) +
      road.map((points) => kit.road(points, '#e2bd7c', '#f8dfa6', 44)).join('') +
      strewn(['deciduous-tree', 'evergreen-tree'], 84, [
        [40, 560],
        [20, 90],
        [560, 620],
        [690, 60],
        [1420, 60],
        [2180, 330],
        [2480, 380],
        [2240, 90],
        [2440, 120],
        [110, 640],
      ]) + // biome-ignore format: places
      strewn(['tulip', 'blossom', 'sunflower', 'hibiscus'], 36, [
        [640, 520],
        [560, 560],
        [720, 690],
        [880, 690],
        [1120, 90],
        [1480, 250],
        [1330, 90],
        [1500, 200],
        [2120, 470],
        [2330, 250],
        [240, 660],
      ]) + // biome-ignore format: places
      // its own picture is half transparent
      `<g transform="translate(255 110)">${draw(first)}</g>`,
  )
}

/**
 * Transforms apply from the right: the map is first moved left by `x` in its own units and then
 * made smaller, so 1416 lands on 0 and 2596 on about 787. The other way round, the shift would be
 * 1.5 times too large. Each part draws the whole map again and lets the picture's bounds cut it.
 */
const mapPart = (x: number, width: number): kit.Picture =>
  kit.picture(width / SHOWN, HEIGHT / SHOWN, `<g transform="scale(${1 / SHOWN}) translate(${-x} 0)">${map().svg}</g>`)

/** The gate where the road starts. */
const gate = () =>
  kit.picture(
    460,
    330,
    '<ellipse cx="220" cy="232" rx="196" ry="84" fill="#d8a35f"/><ellipse cx="220" cy="222" rx="196" ry="84" fill="#ffe9b8"/><ellipse cx="220" cy="220" rx="160" ry="64" fill="#ffd9a0"/>' +
      kit.area(62, 130, 26, 120, '#ff8f86', 10) +
      kit.area(272, 130, 26, 120, '#ff8f86', 10) +
      kit.plate(40, 98, 280, 66, 'sun', 26) +
      kit.lettering('出发啦', 180, 128, 34, 'sun') +
      kit.emoji('balloon', 4, 110, 66) +
      kit.emoji('balloon', 318, 96, 72),
  )

/**
 * The cloth runs from 16 to 66, but its notch reaches in to 54, so the text is centred at 37 and
 * not at the middle of the full width. Its height, 24, is halfway between 6 and 42.
 */
const flag = (text: string, colour: kit.Colour) =>
  kit.picture(
    71,
    86,
    kit.area(8, 4, 8, 78, '#c98f56', 4) +
      `<path d="M16 6h50l-12 18l12 18h-50z" fill="${kit.colours[colour][0]}" stroke="#fff" stroke-width="3" stroke-linejoin="round"/>` +
      kit.lettering(text, 37, 24, 17, colour),
  )

/**
 * The outline adds 2.5 around the shape, which is why the path keeps to 4 and 64 within a height
 * of 68.
 */
const arrow = () =>
  kit.picture(
    63,
    68,
    '<path d="M21 4h21v28h16L31.500 64L5 32h16z" fill="#ff7d6e" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>',
  )

/** A day's rewards, like a card that is held up. */
const card = () =>
  kit.picture(
    164,
    160,
    `<path d="M68 142h28l-14 18z" fill="#4fb3ea"/>` +
      kit.plate(0, 0, 164, 150, 'sky', 26) +
      kit.area(10, 40, 144, 98, '#fff', 18) +
      kit.area(22, 9, 120, 27, '#fff', 14, 0.9),
  )

/**
 * Turned about 61, 45, the middle of both the picture and the bar. The bar is 114 wide and the
 * tilt brings it to at most about 118, so it still fits into 122.
 */
const missed = () =>
  kit.picture(
    122,
    90,
    `<g transform="rotate(-8 61 45)">${kit.area(4, 26, 114, 38, '#8b94a3', 14)}${kit.lettering('错过啦', 61, 45, 26, ['#fff', 'none'])}</g>`,
  )

/**
 * The white disc fills the picture and leaves a rim of 2 around the colour; with white as the
 * colour the point is plain.
 */
const point = (colour: string) => kit.picture(14, 14, kit.disc(7, 7, 7, '#fff') + kit.disc(7, 7, 5, colour))

/**
 * Every station gives two files of the same size, such as `rbb.png` and `rbb_mask.png`, so the
 * mask fits exactly over the coloured one. The gate has no mask.
 */
export const sign: Recipes = {
  'pages/sign/image': () => ({
    'igm_bg1.png': mapPart(0, CUT + OVERLAP),
    'img_bg2.png': mapPart(CUT, WIDTH - CUT),
    'img_title.png': kit.ribbon('每日签到', 396, 'orange', 113),
    'img_build_0.png': gate(),
    ...Object.fromEntries(
      Object.entries(stations).flatMap(([name, station]) => [
        [`${name}.png`, kit.picture(...station.size, draw(station))],
        [`${name}_mask.png`, kit.picture(...station.size, covered(station))],
      ]),
    ),
    'point_white.png': point('#fff'),
    'point_yellow.png': point('#ff9d4d'),
    'icon_qidian.png': flag('起点', 'leaf'),
    'icon_zhongdian.png': flag('终点', 'red'),
    'icon_jiantou.png': arrow(),
    'img_map_reward.png': card(),
    'jinbi.png': kit.icon('coin', 100),
    'img_sign.png': kit.picture(122, 90, kit.at(kit.stamp('已领取', 92), 15, -1)),
    'img_overdue.png': missed(),
  }),
}
