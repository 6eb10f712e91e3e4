/*
 * Lays out the map of levels as three panels that fill the same space, under a common strip, title
 * and way back. One builder makes all three from a record of names, pictures and places. The class
 * is abstract and based on LevelMap, so a page has to extend it.
 */
import { box, image, label, pageLayout, panel, script, view } from '../../../../../engine'
import { LevelMap } from '../../LevelMap'
import { MAP_ART as dir, mapBack, mapTitle, type Place, station, topStrip, walker } from '../../layouts/levelMap'

const centred = { anchorX: 0.5, anchorY: 0.5 } as const

/**
 * Each name has its own type parameter instead of being a plain string. That carries the literal
 * through to pageLayout, so box_item1 or pet_3 are known as fields of the page.
 */
interface Stretch<P, S, F, E, B> {
  panel: P
  stations: S
  start: F
  end: E
  /** Where the pet stands. */
  pet: B
  /**
   * Name of the picture without folder and ending: bg1 becomes bg1.png in the map's folder.
   */
  ground: string
  colour: string
  /**
   * The tuple lets the compiler refuse a path with more or fewer than five stations. Their order
   * is the order of the levels, as the first place becomes station 1.
   */
  places: readonly [Place, Place, Place, Place, Place]
  /**
   * The middle of the start sign, not its corner, since signs are anchored at their centre.
   */
  from: Place
  to: Place
  /** Back to the stretch before, on to the next one. */
  leads: { back: boolean; on: boolean }
}

/** Pulses where it leads on or the way ends; an arrow says which way it leads. */
const sign = <const V extends string>(name: V, skin: string, [x, y]: Place, arrow?: 1 | -1 | 0) =>
  image({ var: name, skin: `${dir}/${skin}.png`, ...centred, x, y }, [
    ...(arrow
      ? [image({ skin: `${dir}/img_arrow.png`, ...centred, centerX: 104 * arrow, centerY: 0, scaleX: arrow })]
      : []),
    ...(arrow === undefined ? [] : [script('script/BreathingAui')]),
  ])

/** A third of the way: five stations between a start and an end. */
const stretch = <
  const P extends string,
  const S extends string,
  const F extends string,
  const E extends string,
  const B extends string,
>({
  panel: name,
  stations,
  start,
  end,
  pet,
  ground,
  colour,
  places,
  from,
  to,
  leads,
}: Stretch<P, S, F, E, B>) =>
  panel({ var: name, left: 0, right: 0, top: 0, bottom: 0, hScrollBarSkin: '' }, [
    box({ width: 1662, height: 750, centerY: 0 }, [
      image({ skin: `${dir}/${ground}.png`, centerX: 0, centerY: 0 }),
      box(
        { var: stations, name: 'box_item', width: 1335, height: 750, mouseThrough: true },
        places.map((place, i) => station(place, i + 1, colour)),
      ),
      sign(start, 'img_qidian', from, leads.back ? -1 : undefined),
      sign(end, 'img_zongdian', to, leads.on ? 1 : 0),
      walker(pet),
    ]),
  ])

/**
 * What the leads do to the signs: in the middle stretch the start gets arrow -1, mirrored and 104
 * left of the centre, and the end gets arrow 1 on the right. In the first stretch the start gets
 * undefined, so neither arrow nor pulse. In the last one the end gets 0, which drops the arrow but
 * keeps the pulse.
 */
export abstract class sudoku_game_selectUI extends pageLayout(
  'spiritBaby.arena.sudoku_game.sudoku_game_select',
  view({}, [
    image({ skin: `${dir}/bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    stretch({
      panel: 'panel',
      stations: 'box_item1',
      start: 'start_1',
      end: 'end_1',
      pet: 'pet_1',
      ground: 'bg1',
      colour: '',
      // biome-ignore format: a path
      places: [[452, 353], [718, 355], [718, 516], [948, 516], [1177, 516]],
      from: [218, 351],
      to: [1391, 517],
      leads: { back: false, on: true },
    }),
    stretch({
      panel: 'panel1',
      stations: 'box_item2',
      start: 'start_2',
      end: 'end_2',
      pet: 'pet_2',
      ground: 'bg3',
      colour: '_r',
      // biome-ignore format: a path
      places: [[504, 277], [667, 423], [891, 520], [1139, 423], [1301, 315]],
      from: [219, 241],
      to: [1458, 231],
      leads: { back: true, on: true },
    }),
    stretch({
      panel: 'panel2',
      stations: 'box_item3',
      start: 'start_3',
      end: 'end_3',
      pet: 'pet_3',
      ground: 'bg2',
      colour: '_g',
      // biome-ignore format: a path
      places: [[458, 491], [680, 491], [680, 348], [924, 348], [1146, 348]],
      from: [186, 500],
      to: [1396, 349],
      leads: { back: true, on: false },
    }),
    topStrip,
    mapTitle('数独天才', [
      label({ var: 'label_level', color: '#ffffff', bold: true, fontSize: 20, centerX: 0, centerY: 20 }),
    ]),
    mapBack,
  ]),
  LevelMap,
) {}
