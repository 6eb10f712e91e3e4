/*
 * Lays out the map of the calculation levels: a panel that scrolls sideways over two background
 * pictures, with the path on it, while the title and the way back stay fixed above. The behaviour
 * comes from LevelMap.
 */
import { box, image, pageLayout, panel, view } from '../../../../../engine'
import { LevelMap } from '../../LevelMap'
import { MAP_ART, mapBack, mapTitle, type Place, station, topStrip, walker } from '../../layouts/levelMap'

const sign = <const V extends string>(name: V, picture: string, [x, y]: Place) =>
  image({ var: name, skin: `${MAP_ART}/${picture}.png`, anchorX: 0.5, anchorY: 0.5, x, y })

// biome-ignore format: a path
const places: readonly Place[] = [
  [414, 355], [569.5, 233], [732, 383], [948, 419], [1189, 467.5],
  [1539, 461], [1688, 369], [1914, 235], [2253, 225],
]

/**
 * list_box stands at the origin of the wide box, so the stations, the start sign and the walker
 * share one set of coordinates, and the walker can be put at any station's place.
 */
export abstract class calculate_game_selectUI extends pageLayout(
  'spiritBaby.arena.calculate_game.calculate_game_select',
  view({}, [
    image({ skin: `${MAP_ART}/bg1.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    panel({ var: 'panel', left: 0, right: 0, top: 0, bottom: 0, hScrollBarSkin: '' }, [
      box({ width: 2668, height: 750, centerY: 0 }, [
        image({ skin: `${MAP_ART}/jisuanbg1.png`, x: -4, y: 88, width: 1339, height: 688 }),
        image({ skin: `${MAP_ART}/jisuanbg2.png`, x: 1334, y: 29 }),
        sign('start', 'img_qidian', [152, 362]),
        sign('end_1', 'img_zongdian', [2427, 343]),
        box(
          { var: 'list_box', width: 1335, height: 750, mouseThrough: true },
          places.map((place, i) => station(place, i + 1)),
        ),
        walker('box_jingling'),
      ]),
    ]),
    topStrip,
    mapTitle('计算达人'),
    mapBack,
  ]),
  LevelMap,
) {}
