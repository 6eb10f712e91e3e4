/*
 * Draws the pictures of the activity page and of the campaign tasks. Small helpers return pieces
 * of SVG text, which are joined and wrapped by kit.picture; later pieces cover earlier ones, so
 * the order of joining decides what lies in front. The exported record maps a folder to a function
 * that gives its files by name, so nothing is drawn until that function is called.
 */
import * as kit from '../kit'
import type { Recipes } from '.'

const flags = ['#ff8fa3', '#ffd75e', '#7fe0d0', '#cdbcff', '#ff9d4d', '#8fd8ff']

/** Flags on a cord that hangs between two points. */
const bunting = (x: number, y: number, width: number, sag: number, count: number): string =>
  kit.stroke(`M${x} ${y}Q${x + width / 2} ${y + sag * 2} ${x + width} ${y}`, 5, '#c98f56') +
  Array.from({ length: count }, (_, i) => {
    const at = (i + 0.5) / count
    // The point of the cord's curve at this share of its width. The control point lies 2 * sag
    // below the ends, so the curve itself sinks by sag: the fifth of nine flags on the left cord
    // has at = 0.5 and hangs at x = 220, y = -6 + 46 = 40. Change the curve and this formula
    // together, or the flags leave the cord.
    const [left, top] = [x + width * at, y + sag * 4 * at * (1 - at)]
    return `<path d="M${left - 19} ${top}h38l-19 42z" fill="${flags[i % flags.length]}" stroke="#fff" stroke-width="3" stroke-linejoin="round"/>`
  }).join('')

const background = () => kit.on(kit.hills(), bunting(-20, -6, 480, 46, 9), bunting(874, -6, 480, 46, 9))

/** Lamps and streamers that hang over a popup. */
const lights = () => {
  const lamp = (x: number, cord: number, colour: string) =>
    kit.stroke(`M${x} 0v${cord}`, 4, '#fff') +
    kit.disc(x, cord + 22, 34, colour, 0.25) +
    kit.disc(x, cord + 22, 20, colour) +
    kit.disc(x - 6, cord + 15, 6, '#fff', 0.7)
  // With way as 1 or -1 the same path bends to the right or to the left, so the streamers at 70
  // and 930 mirror each other around the middle, 500.
  const streamer = (x: number, way: number, colour: string) =>
    kit.stroke(`M${x} -8q${way * 34} 26 ${way * 6} 54t${way * 8} 54t${way * 6} 40`, 12, colour)
  return kit.picture(
    1000,
    170,
    bunting(190, -8, 620, 30, 13) +
      [40, 118, 882, 960].map((x, i) => lamp(x, [96, 44, 44, 96][i]!, flags[i]!)).join('') +
      streamer(70, 1, '#ffb3c0') +
      streamer(930, -1, '#8fd8ff'),
  )
}

const WOOD = ['#d9a066', '#a86f3a'] as const
const GOLD = ['#ffd75e', '#e8a92c'] as const

/** The treasure: shut, shining because it can be opened, or open and empty. */
function chest(state: 'shut' | 'ready' | 'empty'): kit.Picture {
  // The lighter strip is 5 shorter than the dark one under it, which leaves a shaded lower edge.
  // Body and lock are shaded in the same way.
  const band = (x: number, y: number, height: number) =>
    kit.area(x, y, 20, height, GOLD[1], 4) + kit.area(x, y, 20, height - 5, GOLD[0], 4)
  const body =
    kit.area(40, 104, 160, 92, WOOD[1], 16) +
    kit.area(40, 104, 160, 84, WOOD[0], 16) +
    band(58, 104, 90) +
    band(162, 104, 90)
  const lock =
    kit.area(102, 92, 36, 44, GOLD[1], 10) +
    kit.area(102, 92, 36, 38, GOLD[0], 10) +
    kit.disc(120, 108, 6, WOOD[1]) +
    kit.area(117, 108, 6, 14, WOOD[1], 3)
  // The lid reaches from y to y + 56. At 48 it ends at 104, just where the body begins; at 14 it
  // ends at 70 and leaves room for the dark opening.
  const lid = (y: number) =>
    `<path d="M36 ${y + 56}v-18q0 -38 42 -38h84q42 0 42 38v18z" fill="${WOOD[0]}" stroke="${WOOD[1]}" stroke-width="5" stroke-linejoin="round"/>` +
    band(58, y + 4, 52) +
    band(162, y + 4, 52)
  if (state === 'shut') return kit.picture(240, 210, body + lid(48) + lock)
  // The opening goes down to 114, ten below the body's upper edge, so the body has to be drawn
  // after it to hide its round lower corners.
  const open = lid(14) + kit.area(42, 72, 156, 42, '#7d4f20', 10)
  if (state === 'empty') return kit.picture(240, 210, open + body + kit.tick(86, 108, 70, '#fff'))
  // Nine wedges start at one point inside the chest. Their far ends are 22 wide and 30 apart, from
  // -130 to 110 beside that point, and lie at y = -10, so the picture's upper edge cuts them.
  const rays = Array.from(
    { length: 9 },
    (_, i) => `<path d="M120 100l${-130 + i * 30} -110h22z" fill="#ffe27a" opacity=".55"/>`,
  ).join('')
  const treasure =
    kit.emoji('coin', 56, 48, 58) + kit.emoji('glowing-star', 94, 32, 64) + kit.emoji('gem-stone', 136, 52, 50)
  return kit.picture(240, 210, rays + open + treasure + body)
}

/** A sheet that bears its heading on a plate over the upper edge. */
const headed = (width: number, colour: kit.Colour) =>
  kit.picture(
    width,
    410,
    kit.at(kit.sheet(width, 386, colour), 0, 24) + kit.plate(width / 2 - 120, 0, 240, 56, 'orange', 28),
  )

const task = (icon: string, second: string, colour: string) =>
  kit.picture(
    220,
    180,
    kit.area(0, 16, 220, 150, colour, 50) + kit.emoji(icon, 34, 14, 140) + kit.emoji(second, 132, 90, 76),
  )

/**
 * The numbers of the chests don't follow its course: super_1 is ready to open, super_2 still shut,
 * super_3 empty.
 */
export const activity: Recipes = {
  'pages/activity/image': () => ({
    'bg.jpg': background(),
    'img_lights.png': lights(),
    'img_title.png': kit.ribbon('', 500, 'orange', 92),
    'img_task.png': headed(372, 'sky'),
    'img_reward.png': headed(436, 'rose'),
    'img_cell.png': kit.picture(104, 104, kit.plate(0, 0, 104, 104, 'sun', 24) + kit.area(8, 8, 88, 88, '#fff9e6', 18)),
    'btn_1.png': kit.plain(210, 75, 'cream', 30),
    'btn_2.png': kit.plain(210, 75, 'orange', 30),
    'btn_more.png': kit.arrowButton('down', 'sky', 50),
    'btn_rules.png': kit.plain(190, 66, 'sky', 33),
    'icon_rules.png': kit.icon('notebook', 44),
    'super_1.png': chest('ready'),
    'super_2.png': chest('shut'),
    'super_3.png': chest('empty'),
    'img_jinbi.png': kit.icon('coin', 90),
    'hasSend.png': kit.stamp('已领取', 100),
  }),

  'campaign/image': () => ({
    'task_1.png': task('graduation-cap', 'pencil', '#cfeaff'),
    'task_2.png': task('open-book', 'magnifying-glass-tilted-left', '#d9f5c9'),
    'task_3.png': task('books', 'rainbow', '#ffe3ea'),
    'task_4.png': task('crescent-moon', 'musical-notes', '#e2d9ff'),
    'task_5.png': task('notebook', 'check-mark-button', '#fff0c2'),
    'star.png': kit.icon('star', 90),
    'water.png': kit.icon('droplet', 90),
    'sun.png': kit.icon('sun-with-face', 90),
    'honey.png': kit.icon('honey-pot', 90),
  }),
}
