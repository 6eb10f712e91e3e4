import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

const stars = (w: number, h: number, count: number) =>
  Array.from({ length: count }, (_, i) =>
    kit.disc((i * 397) % w, (i * 211 + (i % 3) * 70) % h, 2 + (i % 4), '#fff3b0', 0.8),
  ).join('')

const night = (w: number, h: number, more = '') => kit.picture(w, h, kit.area(0, 0, w, h, '#343c70', 0) + more)

export const sleepStory: Recipes = {
  'pages/expand/sleepStory/sleepStoryHome/image': () => ({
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
