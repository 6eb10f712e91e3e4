/*
 * Draws the scenes of the expand page and what hangs or stands in them. Three scenes are meant to
 * lie side by side: bedtime, growing and library, with half a post at each edge where two of them
 * meet. The outer two are drawn wider than a scene and then cut, so that the part beyond the edge
 * continues the same picture. `expand` names the pieces from left to right, `bg0` to `bg4`.
 */
import * as kit from '../kit'
import { petOf } from '../skeletons/pet'
import type { Recipes } from '.'

/**
 * The width of one scene. The halves of a post are placed by it, so two neighbours give a post 56
 * wide.
 */
const W = 1335
/** The outer scenes go on beyond their edges, on screens wider than a scene. */
const LEFT = 215
const RIGHT = 212

/** Half of the post that stands where two scenes meet. */
const post = (x: number) =>
  kit.area(x, 0, 28, 750, '#a86f3a', 0) +
  kit.area(x + 5, 0, 18, 750, '#c98f56', 0) +
  kit.area(x - 6, 700, 40, 50, '#a86f3a', 8)

/**
 * The extra ground is on the left here, so each place adds `LEFT` and otherwise counts from the
 * scene's own edge. The post stands on the right only, from 1522 to 1550.
 */
const bedtime = () =>
  kit.on(
    kit.night(LEFT + W),
    `<ellipse cx="${LEFT + 740}" cy="722" rx="330" ry="46" fill="#7d78c9"/><ellipse cx="${LEFT + 740}" cy="718" rx="290" ry="36" fill="#938ede"/>`,
    kit.emoji('bed', LEFT + 250, 520, 210),
    kit.emoji('teddy-bear', LEFT + 470, 610, 96),
    kit.emoji('open-book', LEFT + 900, 620, 110),
    kit.emoji('owl', LEFT + 1090, 430, 110),
    post(LEFT + W - 28),
  )

const growing = () =>
  kit.on(
    kit.hills(W),
    post(0),
    post(W - 28),
    `<ellipse cx="668" cy="712" rx="350" ry="44" fill="#74c25a"/>`,
    kit.emoji('tulip', 330, 610, 92),
    kit.emoji('sunflower', 240, 570, 120),
    kit.emoji('hibiscus', 1130, 640, 76),
    kit.at(petOf(6, 230), 880, 480),
  )

/**
 * Each thing takes 84, of which it fills 74: three make a board 272 wide. They start 70 above the
 * board's top and so overlap it by 4, drawn in front.
 */
const shelf = (x: number, y: number, things: readonly string[]) =>
  kit.area(x, y, things.length * 84 + 20, 16, '#a86f3a', 8) +
  things.map((thing, i) => kit.emoji(thing, x + 14 + i * 84, y - 70, 74)).join('')

/**
 * The extra ground is on the right, so places need no shift, and the only post is at the left
 * edge.
 */
const library = () =>
  kit.on(
    kit.room(W + RIGHT, 750, '#d9f0d2', '#cdeac4'),
    post(0),
    shelf(1000, 420, ['books', 'green-book', 'open-book']),
    shelf(380, 210, ['books', 'orange-book']),
    kit.emoji('potted-plant', 210, 560, 130),
    kit.emoji('globe-showing-asia-australia', 1050, 600, 110),
  )

/** A low shelf that a reader looks over. */
const cupboard = () => {
  // The 7 in the index below is this list's length and must change with it. Steps of 3 use all
  // seven colours before one returns: 0, 3, 6, 2, 5, 1, 4.
  const books = ['#ff7d6e', '#ffd75e', '#8edb6b', '#8fd8ff', '#cdbcff', '#ff9d4d', '#ffb3c0']
  return kit.picture(
    470,
    186,
    kit.area(0, 0, 470, 220, '#a86f3a', 18) +
      kit.area(6, 4, 458, 30, '#dba66c', 14) +
      kit.area(22, 46, 426, 150, '#7d4f20', 10) +
      Array.from({ length: 15 }, (_, i) => {
        // Heights vary between 96 and 125 but are the same on each run: 96, 103, 110 for the first
        // three books. Each book goes on 10 below the picture, which hides its lower corners.
        const high = 96 + ((i * 37) % 30)
        return (
          kit.area(32 + i * 27.4, 186 - high, 24, high + 10, books[(i * 3) % 7]!, 5) +
          kit.area(36 + i * 27.4, 200 - high, 16, 8, '#fff', 4, 0.6)
        )
      }).join(''),
  )
}

/**
 * The cords begin above the picture and end behind the plate, which is drawn after them.
 */
const sign = () =>
  kit.picture(
    290,
    140,
    kit.stroke('M70 -10v60M220 -10v60', 10, '#a86f3a') +
      kit.plate(0, 36, 290, 102, 'wood', 34) +
      kit.area(18, 52, 254, 62, '#fff6e2', 24),
  )

const arrow = (to: kit.Direction) =>
  kit.picture(64, 96, kit.chevron(-8, 8, 80, to, '#b9750f') + kit.chevron(-8, 4, 80, to))

const word = (text: string, ground: kit.Colour) => kit.caption(text, 42, ground)

export const expand: Recipes = {
  'pages/expand/expandHome/image': () => {
    // Each outer scene is drawn once and cut twice, so the pieces match. They also overlap: `bg0`
    // ends 3 into `bg1`, and `bg4` begins 1 before the end of `bg3`.
    const [story, books] = [bedtime(), library()]
    return {
      'bg0.jpg': kit.part(story, 0, LEFT + 3),
      'bg1.jpg': kit.part(story, LEFT, W),
      'bg2.jpg': growing(),
      'bg3.jpg': kit.part(books, 0, W),
      'bg4.jpg': kit.part(books, W - 1, RIGHT + 1),
      'guizi.png': cupboard(),
      'img_k.png': sign(),
      'img_1.png': word('精灵成长', 'leaf'),
      'img_2.png': word('绘本乐园', 'orange'),
      'img_3.png': word('睡前故事', 'plum'),
      'img_jian1.png': arrow('left'),
      'img_jian2.png': arrow('right'),
    }
  },
}
