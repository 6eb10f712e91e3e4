/*
 * Draws the pictures of the shop's goods from the same lists of items and plans that the shop
 * itself uses. Each item gives a card, a tile, a view and one picture for each of its texts; each
 * plan gives one card. The file names are built from positions in those lists, so the order of the
 * lists is part of the names.
 */
import { items, plans } from '../../goods'
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * Numbers start at 1: the first item's card is `card_1.png`. Putting an item in the middle of the
 * list renames the pictures of all that follow.
 */
const named = <T>(list: readonly T[], name: string, draw: (it: T) => kit.Picture) =>
  Object.fromEntries(list.map((it, i) => [`${name}_${i + 1}.png`, draw(it)]))

/** The upper part shows the thing, on the lower one stand name, price and button. */
const card = (icon: string, colour: kit.Colour) =>
  kit.picture(
    253,
    299,
    kit.plate(0, 0, 253, 299, 'white', 30) +
      kit.area(12, 14, 229, 152, kit.colours[colour][0], 22, 0.75) +
      kit.disc(126, 92, 62, '#fff', 0.45) +
      kit.emoji(icon, 71, 36, 110),
  )

/** As wide as a screen, for details and orders. */
const view = (icon: string, colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  return kit.picture(
    480,
    270,
    kit.area(0, 0, 480, 270, face, 26) +
      kit.disc(70, 60, 34, '#fff', 0.25) +
      kit.disc(420, 210, 52, '#fff', 0.25) +
      `<ellipse cx="240" cy="226" rx="110" ry="15" fill="${edge}" opacity=".6"/>` +
      kit.emoji(icon, 148, 36, 184),
  )
}

/**
 * The text shrinks to fit 390, but never grows beyond 42: 13 wide at size 1 gives 30, while 8
 * would give 48.75 and stays at 42. The caller lets the two friends take turns, `selka` for the
 * first text and `bromo` for the second.
 */
const about = (text: string, icon: string, colour: kit.Colour, who: 'selka' | 'bromo') =>
  kit.picture(
    902,
    430,
    kit.area(0, 0, 902, 430, kit.colours[colour][0], 30, 0.55) +
      kit.emoji(icon, 64, 120, 190) +
      kit.lettering(text, 462, 200, Math.min(42, 390 / kit.textWidth(text, 1))) +
      kit.at(friend(who, 330), 660, 92),
  )

/**
 * Crown, name and the pale strip share the middle at 117. The strip carries no writing of its own.
 */
const plan = (name: string, colour: kit.Colour) =>
  kit.picture(
    235,
    353,
    kit.plate(0, 0, 235, 353, colour, 34) +
      kit.area(14, 18, 207, 150, '#fff', 22, 0.5) +
      kit.emoji('crown', 77, 30, 80) +
      kit.lettering(name, 117, 136, 28, colour) +
      kit.area(37, 226, 160, 28, '#fff', 14, 0.85),
  )

const tag = (text: string, colour: kit.Colour) => kit.button(text, 92, colour, 48)

/** Pictures that the shop's server names. */
export const goods: Recipes = {
  'goods/shop': () => ({
    ...named(items, 'card', ({ icon, colour }) => card(icon, colour)),
    ...named(items, 'tile', ({ icon, colour }) => kit.tile(icon, colour, 300)),
    ...named(items, 'view', ({ icon, colour }) => view(icon, colour)),
    ...Object.fromEntries(
      items.flatMap(({ about: texts, icon, colour }, i) =>
        texts.map((text, at) => [
          `about_${i + 1}_${at + 1}.png`,
          about(text, icon, colour, at % 2 ? 'bromo' : 'selka'),
        ]),
      ),
    ),
    ...named(plans, 'plan', ({ name, colour }) => plan(name, colour)),
    'tag_new.png': tag('新品', 'leaf'),
    'tag_hot.png': tag('热卖', 'red'),
  }),
}
