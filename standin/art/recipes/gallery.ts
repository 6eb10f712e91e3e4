/*
 * Draws one sample of each kind of picture that the components' screen needs, from cards and
 * buttons to digits, faces and bars. Buttons with more than one look are stacked into a single
 * picture, while digits and faces are strips made by the kit.
 */
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * The order counts: `faces.png` and the files `animal_0.png` to `animal_5.png` both follow it.
 */
const animals = ['fox', 'rabbit-face', 'panda', 'frog', 'koala', 'tiger-face'] as const

/** The looks of one button, the last one for when it is pressed or chosen. */
const looks = (...pictures: kit.Picture[]): kit.Picture =>
  kit.picture(
    pictures[0]!.width,
    pictures[0]!.height * pictures.length,
    pictures.map((it, i) => kit.at(it, 0, it.height * i)).join(''),
  )

/** For the developers' screen with every component on it. */
export const gallery: Recipes = {
  // `looks` takes its size from the first picture, so those given together must be equally large:
  // two of 90 by 80 make 90 by 160. A name with `$bar` holds the fill or point that belongs to the
  // track of the same name.
  gallery: () => ({
    'card.png': kit.picture(60, 60, kit.area(0, 0, 60, 60, '#fff', 24, 0.86)),
    'plate.png': looks(kit.plain(90, 80), kit.plain(90, 80, 'orange')),
    'row.png': kit.plain(90, 60, 'sky', 22),
    'chosen.png': kit.plain(90, 60, 'sun', 22),
    'stars.png': kit.on(kit.frame(90, 90, 'sun', 24, 14), kit.star(30, 30, 30)),
    'field.png': kit.field(90, 56),
    'radio.png': looks(kit.plain(70, 54, 'grey'), kit.plain(70, 54, 'leaf')),
    'tick.png': looks(kit.tickBox(44), kit.on(kit.tickBox(44), kit.tick(4, 4, 36))),
    'basket.png': kit.icon('basket', 110),
    'digits.png': kit.strip('0123456789', 40, 56, ['#7659c2', '#fff']),
    'faces.png': kit.frames(animals.map((name) => kit.icon(name, 76))),
    'bar.png': kit.barTrack(90),
    'bar$bar.png': kit.barFill(90),
    'slide.png': kit.barTrack(90, 20),
    'slide$bar.png': kit.point(44),
    'rise.png': kit.barTrack(20, 90),
    'rise$bar.png': kit.point(44),
    'scroll.png': kit.picture(10, 40, kit.area(0, 0, 10, 40, '#ead7b0', 5, 0.5)),
    'scroll$bar.png': kit.picture(10, 40, kit.area(0, 0, 10, 40, '#e8a92c', 5)),
    ...Object.fromEntries(animals.map((name, i) => [`animal_${i}.png`, kit.icon(name, 76)])),
  }),
}
