/*
 * Draws the pictures of the sleep story's two folders, its home page and the page that plays a
 * story, in dark blues and purples. Small helpers return either SVG strings, to be laid into a
 * larger drawing, or finished pictures, and the exported record puts a file name to each. Stars
 * are placed by arithmetic, so repeated runs give the same sky. The rail is made of 32 tiles of
 * 43, exactly its width of 1376, so copies join without a break.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * The factors scatter the stars and the remainders keep their centres inside `w` by `h`, which
 * must be above 0. On 1334 by 520 the first three fall on 0, 0, then 397, 281, then 794, 42, where
 * 422 + 140 = 562 has wrapped round. Radii run from 2 to 5.
 */
const stars = (w: number, h: number, count: number) =>
  Array.from({ length: count }, (_, i) =>
    kit.disc((i * 397) % w, (i * 211 + (i % 3) * 70) % h, 2 + (i % 4), '#fff3b0', 0.8),
  ).join('')

/**
 * `more` is SVG laid over the dark ground. This is not `kit.night`, which the story page uses for
 * its background.
 */
const night = (w: number, h: number, more = '') => kit.picture(w, h, kit.area(0, 0, w, h, '#343c70', 0) + more)

/** A sleepy moon in its bed of clouds: its eyes are pictures of their own, for they blink. */
const moon = () =>
  kit.picture(
    664,
    330,
    '<path d="M30 296Q40 88 332 88T634 296z" fill="#e8c76a"/><path d="M40 296Q50 98 332 98T624 296z" fill="#ffe9a3"/>' +
      kit.disc(170, 216, 28, '#f7d985') +
      kit.disc(500, 200, 22, '#f7d985') +
      kit.disc(252, 206, 18, '#ffb3a0', 0.8) +
      kit.disc(412, 206, 18, '#ffb3a0', 0.8) +
      kit.stroke('M304 212q28 24 56 0', 8, '#5b3a1e') +
      [0, 1, 2, 3, 4, 5, 6, 7, 8].map((i) => kit.disc(44 + i * 72, 288 - (i % 2) * 6, 40, '#cdbcff')).join('') +
      kit.area(12, 284, 640, 42, '#cdbcff', 21),
  )

/** A clear sky: the moon has a face of its own here. */
const sky = () => {
  // Only the ground's SVG is taken, and each circle tag is cut out of it before the new stars are
  // added. The order matters: stars added earlier would be open to the same cut. They stay in the
  // upper 520 of 750.
  const { svg } = kit.plainGround(1334, 750, '#2f3a7d', '#9a8fe0')
  return kit.picture(1334, 750, svg.replace(/<circle[^>]*>/g, '') + stars(1334, 520, 60))
}

const eye = () =>
  kit.picture(
    44,
    48,
    '<ellipse cx="22" cy="24" rx="17" ry="21" fill="#3b2a5a"/>' +
      kit.disc(16, 16, 6, '#fff') +
      kit.disc(27, 31, 3, '#fff'),
  )

/** A rail of equal tiles, 43 points wide, so that it can be as long as needed. */
const rail = () =>
  kit.picture(
    1376,
    70,
    kit.cover(1376, 70, '#7659c2') +
      kit.area(-3, 8, 1382, 6, '#cdbcff', 0) +
      Array.from(
        { length: 32 },
        (_, i) => kit.disc(21.5 + i * 43, 42, 13, '#9a82e0') + kit.disc(21.5 + i * 43, 40, 9, '#cdbcff'),
      ).join(''),
  )

/** The frame lies over a cover of 220 by 220; name and kind stand below. */
const storyCard = () => {
  // The opening is 220 wide, from 19 to 239, and 200 high, from 12 to 212, rounded only at the
  // top. The same path cuts both layers and draws the light edge, so the three always agree. It
  // runs in the same direction as the outer shape, and without the even-odd rule it would be
  // filled instead of cut out.
  const hole = 'M39 12h180q20 0 20 20v180h-220v-180q0 -20 20 -20z'
  return kit.picture(
    267,
    300,
    [
      `<path fill-rule="evenodd" fill="#4a3a94" d="M38 6h182q34 0 34 34v222q0 34 -34 34h-182q-34 0 -34 -34v-222q0 -34 34 -34z${hole}"/>`,
      `<path fill-rule="evenodd" fill="#7659c2" d="M38 0h182q34 0 34 34v220q0 34 -34 34h-182q-34 0 -34 -34v-220q0 -34 34 -34z${hole}"/>`,
      `<path d="${hole}" fill="none" stroke="#cdbcff" stroke-width="4"/>`,
    ].join(''),
  )
}

const kind = (colour: kit.Colour) => kit.plain(150, 36, colour, 18)

/**
 * The bodies are 240 high in a picture of 183, so their lower corners are cut off and only the
 * upper ones look round.
 */
const shelf = () =>
  kit.picture(
    977,
    183,
    kit.area(0, 8, 977, 240, '#4a3a94', 60) +
      kit.area(0, 0, 977, 240, '#7659c2', 60) +
      kit.area(96, 24, 785, 80, '#4a3a94', 40) +
      Array.from({ length: 9 }, (_, i) => kit.star(250 + i * 56, i % 2 ? 118 : 112, 30)).join(''),
  )

/**
 * The face is 5 lower in height than the edge behind it and 2 narrower on each side, which leaves
 * a rim that looks like thickness.
 */
const tab = (face: string, edge: string) =>
  kit.picture(182, 54, kit.area(0, 0, 182, 54, edge, 27) + kit.area(2, 0, 178, 49, face, 25))

const step = (to: kit.Direction) => kit.picture(60, 50, kit.plate(5, 0, 50, 50, 'plum') + kit.chevron(17, 10, 26, to))

/**
 * The title is split into its four characters, one file each, numbered from `img_t1.png` in
 * reading order.
 */
export const sleepStory: Recipes = {
  'pages/expand/sleepStory/sleepStoryPage/image': () => ({
    // the storyteller stands on this hill, on any screen
    'bg.jpg': kit.on(kit.night(), '<path d="M-60 760V480Q420 460 980 600V760z" fill="#565fa8"/>'),
    'img_strip.png': kit.picture(
      320,
      190,
      kit.cover(320, 190, '#343c70') +
        kit.area(-3, -3, 326, 15, '#56619e', 0) +
        [40, 120, 200, 280].map((x, i) => kit.star(x - 18, i % 2 ? 64 : 104, 36)).join(''),
    ),
    'img_panel.png': kit.picture(
      736,
      673,
      kit.area(0, 8, 736, 665, '#23295a', 44) +
        kit.area(0, 0, 736, 660, '#7659c2', 44) +
        kit.area(14, 112, 708, 464, '#4a3a94', 28),
    ),
    'img_last.png': step('left'),
    'img_next.png': step('right'),
    'img_start.png': kit.playButton(false),
    'img_stop.png': kit.playButton(true),
    'hslider.png': kit.picture(414, 16, kit.area(0, 0, 414, 16, '#4a3a94', 8)),
    'hslider$bar.png': kit.picture(40, 40, kit.plate(0, 0, 40, 40, 'sun')),
  }),

  'pages/expand/sleepStory/sleepStoryHome/image': () => ({
    'bg.jpg': sky(),
    'ckk.png': moon(),
    'img_yj.png': eye(),
    'img_h1.png': kit.icon('star', 56),
    'img_h2.png': kit.icon('star', 46),
    'img_h3.png': kit.icon('sparkles', 44),
    'img_h4.png': kit.icon('sparkles', 44),
    ...Object.fromEntries([...'睡前故事'].map((word, i) => [`img_t${i + 1}.png`, kit.caption(word, 76, 'plum')])),
    'img_move.png': rail(),
    'img_hezi.png': storyCard(),
    'img_type1.png': kind('forest'),
    'img_type2.png': kind('rust'),
    'img_type4.png': kind('rose'),
    'img_isRead.png': kit.on(kit.plain(74, 36, 'leaf', 14), kit.lettering('听过', 37, 16, 20, 'leaf')),
    'lock.png': kit.lock(118),
    'img_1.png': shelf(),
    'img_k2.png': tab('#ffd75e', '#b9750f'),
    'img_k3.png': tab('#23295a', '#1a1f47'),
    'share_bg.png': kit.picture(
      500,
      222,
      kit.area(0, 0, 500, 222, '#56619e', 28) +
        stars(500, 200, 30) +
        kit.emoji('crescent-moon', 400, 16, 70) +
        kit.lettering('睡前故事', 348, 104, 44, 'night') +
        kit.lettering('和我一起听吧', 348, 160, 26, 'night'),
    ),
    'sleep_story_real_1.jpg': night(
      1334,
      1101,
      stars(1334, 900, 90) +
        kit.emoji('crescent-moon', 1040, 90, 180) +
        kit.lettering('睡前故事', 667, 190, 120, 'night') +
        kit.lettering('每晚一个好故事', 667, 330, 54, 'night'),
    ),
    'sleep_story_real_2.jpg': night(
      1334,
      944,
      kit.area(-60, 560, 1454, 500, '#56619e', 240) + kit.at(friend('rokko', 420), 515, 380),
    ),
  }),
}
