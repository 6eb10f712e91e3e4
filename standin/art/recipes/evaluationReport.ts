/*
 * Draws the evaluation report: its ground and title, a table put together from heading and rows,
 * tiles, and small signs for results. Heading and rows are separate pictures of one width, so that
 * they can be stacked into a table with round outer corners. The small drawings are built by local
 * helpers, and `evaluationReport` calls them when its folder is asked for.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * Heading and rows share this width; a change to one alone would break the table's sides.
 */
const TABLE = 832

/** A row of the table; the last one closes it with round corners. */
const row = (fill: string, last = false) =>
  kit.picture(
    TABLE,
    68,
    last
      ? `<path d="M0 -3h${TABLE}v43a28 28 0 0 1 -28 28H28a28 28 0 0 1 -28 -28z" fill="${fill}"/>`
      : kit.cover(TABLE, 68, fill),
  )

/**
 * The sides run to 67 in a picture 64 high, so the flat lower edge lies outside it and only the
 * upper corners are round. The last row does the same upwards, starting at -3.
 */
const heading = () =>
  kit.picture(TABLE, 64, `<path d="M0 67V28a28 28 0 0 1 28 -28h${TABLE - 56}a28 28 0 0 1 28 28v39z" fill="#ff9d4d"/>`)

/** How a rate compares with the average. */
const comparison = (colour: kit.Colour, sign: string) => kit.picture(40, 40, kit.plate(0, 0, 40, 40, colour) + sign)

const tile = (icon: string, colour: kit.Colour) => kit.on(kit.card(268, 196, colour), kit.emoji(icon, 102, 24, 64))

const radar = () => {
  // Turns a list of sizes into corners around 45,42, one for each size, so five sizes make a
  // pentagon.
  const points = (r: readonly number[]) =>
    r
      .map((size, i) => {
        const angle = (Math.PI * 2 * i) / r.length
        // Sine for x and minus cosine for y put the first corner at the top and go on clockwise.
        // With size 28 the first is 45.0,14.0 and the second, at 72 degrees, 71.6,33.3.
        return `${(45 + size * Math.sin(angle)).toFixed(1)},${(42 - size * Math.cos(angle)).toFixed(1)}`
      })
      .join(' ')
  const web = (size: number) =>
    `<polygon points="${points([size, size, size, size, size])}" fill="none" stroke="#fff" stroke-width="3"/>`
  // The yellow shape comes last and lets the webs shine through a little. Its sizes stay below 28,
  // so it keeps within the outer web.
  return kit.picture(
    90,
    90,
    kit.plate(0, 0, 90, 90, 'teal') +
      web(28) +
      web(15) +
      `<polygon points="${points([26, 15, 22, 12, 24])}" fill="#ffd75e" opacity=".85"/>`,
  )
}

export const evaluationReport: Recipes = {
  'pages/specialEvaluationReport/image': () => ({
    'bg.jpg': kit.plainGround(1334, 750, '#a8e2ff', '#e4f8ff'),
    'img_ground.png': kit.flat('#bfeaff'),
    'img_role.png': friend('rokko', 230),
    'img_title.png': kit.ribbon('', 600, 'orange', 92),
    'img_leida.png': radar(),
    'img_section.png': kit.picture(120, 120, kit.area(0, 0, 120, 120, '#fff', 28)),
    'img_field.png': kit.picture(80, 80, kit.area(0, 0, 80, 80, '#eaf7ff', 22)),
    'img_divider.png': kit.picture(2, 140, kit.area(0, 0, 2, 140, '#ead7b0', 1)),
    'img_heading.png': heading(),
    'btn_share.png': kit.plain(260, 90),

    '27.png': kit.icon('stopwatch', 56),
    '30.png': kit.icon('bullseye', 56),
    '28.png': kit.icon('check-mark-button', 56),
    '29.png': kit.icon('cross-mark', 56),
    'icon_right.png': kit.picture(44, 44, kit.plate(0, 0, 44, 44, 'leaf') + kit.tick(9, 7, 26, '#fff')),
    'icon_wrong.png': kit.picture(44, 44, kit.plate(0, 0, 44, 44, 'red') + kit.cross(9, 7, 26)),
    'img_tile_1.png': tile('books', 'sky'),
    'img_tile_2.png': tile('glowing-star', 'sun'),
    'img_tile_3.png': tile('alarm-clock', 'leaf'),

    '20.png': row('#fff6e2'),
    '21.png': row('#ffefd0'),
    '34.png': row('#ffefd0', true),
    '35.png': comparison('leaf', kit.chevron(8, 5, 24, 'up')),
    '36.png': comparison('rose', kit.chevron(8, 6, 24, 'down')),
    '37.png': comparison('sky', kit.stroke('M12 14H28M12 22H28', 5)),
  }),
}
