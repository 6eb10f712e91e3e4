/*
 * Lays out what is shown over the race: a progress bar with four head markers, and at the right
 * four name plates. Both boxes take no touches and the view lets them through, so they can reach
 * what lies beneath.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { pictures } from '../../people'

/**
 * The const type parameters keep each name as a literal type instead of string. The marker is
 * anchored at its bottom centre, so x is the point that it marks.
 */
const cursor = <const C extends string, const H extends string>(name: C, head: H) =>
  image({ var: name, skin: `${pictures}/img_head_cursor.png`, anchorX: 0.5, anchorY: 1, x: 13, y: 66 }, [
    image({ var: head, x: 6, y: 5, width: 42, height: 42 }),
  ])

/**
 * The child's own plate differs only in its background.
 */
const row = <const V extends string>(name: V, y: number, mine = false) =>
  box({ var: name, width: 216, height: 60, y }, [
    image({ skin: `${pictures}/img_name_bg_${mine ? 2 : 1}.png` }),
    label({
      name: 'text',
      fontSize: 22,
      bold: true,
      color: '#ffffff',
      overflow: 'shrink',
      x: 23,
      y: 18,
      width: 178,
      height: 28,
    }),
  ])

export class GameActionPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.GameActionPanel',
  view({ mouseThrough: true }, [
    box({ top: 3, centerX: 0, width: 600, height: 80, mouseEnabled: false }, [
      image({ skin: `${pictures}/game_progress_bg.png`, y: 44, width: 600, height: 34, sizeGrid: '14,17,14,17' }),
      image({ skin: `${pictures}/quiz_flag.png`, x: 579, y: 4 }),
      cursor('cursor1', 'head1'),
      cursor('cursor2', 'head2'),
      cursor('cursor3', 'head3'),
      cursor('cursorMine', 'headMine'),
    ]),
    box({ top: 4, right: -7, width: 216, height: 250, mouseEnabled: false }, [
      row('boxRankAndName1', 0),
      row('boxRankAndName2', 63),
      row('boxRankAndName3', 127),
      row('boxRankAndName4', 190, true),
      image({ var: 'iconClass', skin: `${pictures}/icon_tongban.png`, x: -40, y: 15, visible: false }),
    ]),
  ]),
) {}
