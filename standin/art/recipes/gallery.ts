import * as kit from '../kit'
import type { Recipes } from '.'

/** For the developers' screen with every component on it. */
export const gallery: Recipes = {
  gallery: () => ({
    'plate.png': kit.plain(90, 90, 'sky'),
    'tiles.png': kit.frame(120, 120, 'leaf', 20, 20),
    'digits.png': kit.strip('0123456789', 44, 60, 'plum'),
    'faces.png': kit.frames(['fox', 'rabbit-face', 'panda'].map((name) => kit.icon(name, 80))),
    'bar.png': kit.barTrack(300),
    'bar$bar.png': kit.barFill(300),
    'slide.png': kit.barTrack(300, 20),
    'slide$bar.png': kit.point(44),
  }),
}
