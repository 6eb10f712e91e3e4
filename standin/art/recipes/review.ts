/*
 * Draws the pictures of five review folders, each by a function of its own that returns file names
 * with their pictures. The two review popups share one set and differ in icon, friend and caption.
 * Default covers are made from the kit's hills, drawn at the cover's proportions on a height of
 * 750 and then sized down, so 325 by 185 starts about 1318 wide. The bookcase and the notebooks
 * that belong on it are separate pictures.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/** What stands for a picture that the server doesn't have. */
const cover = (width: number, height: number, icon: string) =>
  kit.on(
    kit.sized(kit.hills((750 * width) / height), width, height),
    kit.emoji(icon, width / 2 - height / 4, height / 4, height / 2),
  )

/**
 * The frame is 20 larger than the default cover both ways, so it stands out by 10 on each side
 * when centred on it. `who` takes its type from `friend`, so a name that `friend` doesn't accept
 * fails to compile.
 */
const popup = (icon: string, who: Parameters<typeof friend>[0]) => ({
  'img_default.png': cover(325, 185, icon),
  'img_frame.png': kit.frame(345, 205, 'sun', 14, 20),
  'img_role.png': friend(who, 270),
})

/** A child's own notebook, bound at its side. */
const book = (icon: string, colour: kit.Colour) =>
  kit.picture(
    188,
    137,
    kit.plate(0, 0, 188, 137, colour, 20) +
      kit.area(12, 8, 14, 112, kit.colours[colour][1], 7, 0.5) +
      kit.emoji(icon, 60, 12, 76),
  )

/**
 * The position gives the file number: the first entry becomes `btn_1.png`, the eighth `btn_8.png`.
 * A new entry goes at the end, or the ones after it get other numbers.
 */
const books = [
  ['puzzle-piece', 'sky'],
  ['magnifying-glass-tilted-left', 'leaf'],
  ['ice', 'plum'],
  ['elephant', 'rose'],
  ['balance-scale', 'orange'],
  ['hammer-and-wrench', 'teal'],
  ['speech-balloon', 'sun'],
  ['abacus', 'red'],
] as const

/** A bookcase with two boards, open in front. The stage shows all of it even when it comes close. */
function shelf(): kit.Picture {
  const [wood, edge, dark] = kit.colours.wood
  // A dark copy 8 lower, drawn first, shows as the board's thickness. A board at 302 therefore
  // reaches down to 302 + 8 + 26 = 336, which leaves 164 for the books above the next one at 500.
  const board = (y: number) => kit.area(92, y + 8, 1160, 26, dark, 10) + kit.area(92, y, 1160, 26, wood, 10)
  return kit.picture(
    1344,
    750,
    kit.area(66, 52, 1212, 668, dark, 50) +
      kit.area(66, 44, 1212, 664, wood, 50) +
      kit.area(92, 74, 1160, 612, edge, 34) +
      kit.area(98, 84, 1148, 600, '#fff0cf', 30) +
      board(302) +
      board(500),
  )
}

const bookmark = () =>
  kit.picture(170, 42, kit.area(0, 2, 170, 40, '#c98f56', 14, 0.5) + kit.area(0, 0, 170, 38, '#fff', 14))

const lightBulb = (size: number) => kit.icon('light-bulb', size)
/**
 * `sign` is SVG laid over the plate and must bring its own position: the cross, 32 wide from 12,
 * leaves 12 on either side of 56.
 */
const mark = (colour: kit.Colour, sign: string) => kit.picture(56, 56, kit.plate(0, 0, 56, 56, colour) + sign)

/**
 * Each popup set is spread first, so an entry written after it would replace a shared picture of
 * the same name.
 */
export const review: Recipes = {
  'pages/review/courseReview/reviewCourse/image': () => ({
    ...popup('books', 'rokko'),
    'img_caption.png': kit.picture(325, 52, kit.area(0, 0, 325, 52, '#ffe9b8', 26)),
  }),
  'pages/review/wrongBook/wrongBookReview/image': () => ({
    ...popup('notebook', 'bimbam'),
    'img_caption.png': kit.picture(420, 56, kit.area(0, 0, 420, 56, '#ffe9b8', 28)),
  }),
  'pages/review/wrongBook/wrongBookHome/image': () => ({
    'img_bg.jpg': kit.hills(),
    'img_shelf.png': shelf(),
    'img_shadow.png': kit.picture(1200, 60, '<ellipse cx="600" cy="30" rx="600" ry="30" fill="#000" opacity=".14"/>'),
    'img_title.png': kit.ribbon('错题本', 380, 'orange', 92),
    'img_ribbon.png': bookmark(),
    'img_count.png': kit.plain(54, 54, 'red'),
    'btn_review.png': kit.plain(250, 95, 'orange', 40),
    'img_review.png': kit.caption('错题复习', 42, 'orange'),
    ...Object.fromEntries(books.map(([icon, colour], i) => [`btn_${i + 1}.png`, book(icon, colour)])),
  }),
  'pages/review/wrongBook/wrongBookCourses/image': () => ({
    'img_bg.jpg': kit.plainGround(1334, 750, '#ffe2a3', '#fff3d6'),
    'img_default_cover.png': cover(320, 180, 'notebook'),
    'img_lesson.png': kit.plain(238, 59, 'sky', 22),
    'img_all.png': kit.plain(238, 66, 'orange', 24),
    'img_select.png': kit.frame(238, 59, 'orange', 8, 20),
    'img_question.png': kit.row(775, 257, 'white'),
    'img_number.png': kit.plain(64, 64, 'orange'),
  }),
  'pages/review/wrongBook/wrongBookDetail/image': () => ({
    'img_bg.jpg': kit.plainGround(1334, 750, '#ffe2a3', '#fff3d6'),
    'img_default_picture.png': cover(900, 507, 'notebook'),
    'img_frame.png': kit.frame(924, 531, 'sky', 12, 20),
    'img_sheet.png': kit.picture(120, 120, kit.area(0, 0, 120, 120, '#fff', 28)),
    'img_wrong.png': mark('red', kit.cross(12, 9, 32)),
    'img_right.png': mark('leaf', kit.tick(11, 9, 32, '#fff')),
    'img_expert.png': lightBulb(56),
    'img_video.png': kit.icon('clapper-board', 46),
  }),
}
