/*
 * Lays out the page on which a level is picked: a backdrop, a title, a one-row list of level cards
 * with an arrow at either side, and a strip on top with the back button. The class body is empty,
 * so the page has only what pageLayout builds from this tree. Parts that carry a var are named for
 * the code that drives the page. The small builders below keep repeated pictures alike within the
 * card and beside the list.
 */
import { box, image, label, list, pageLayout, script, view } from '../../../../../engine'
import { backButton } from '../../../layouts/backButton'

const dir = 'spiritBaby/arena/watch_game/main/image'

/**
 * Starts with the kongxin picture. As anchorX is 0.5, x is the heart's middle: 24, 78 and 132 lie
 * 54 apart and centre the row in its box of 156.
 */
const heart = <const V extends string>(name: V, x: number) =>
  image({ var: name, skin: `${dir}/kongxin.png`, anchorX: 0.5, x, centerY: 2 })
/**
 * Mere ornament without a var. Its scale multiplies with the card's own 0.7, so a star of 0.7
 * shows at 0.49 of its picture's size.
 */
const star = (x: number, y: number, scale: number) =>
  image({ skin: `${dir}/star.png`, anchorX: 0.5, anchorY: 0.5, x, y, scaleX: scale, scaleY: scale })
/**
 * Both arrows share one picture, and a scaleX of -1 mirrors it for the right side. Each call gives
 * one edge only, left or right.
 */
const arrow = <const V extends string>(name: V, scaleX: 1 | -1, side: { left?: number; right?: number }) =>
  image({ var: name, skin: `${dir}/left.png`, bottom: 104, scaleX, ...side }, [script('components/Quibo_ScaleButton')])

/**
 * A card is drawn at 252 by 278 and shrunk by 0.7 to about 176 by 195, which fits the cell's width
 * of 177 and the list's height of 195. New parts of a card belong in the inner box, in unshrunk
 * points.
 */
export class difficult_selectUI extends pageLayout(
  'spiritBaby.arena.watch_game.difficult_select',
  view({}, [
    image({
      var: 'bg',
      skin: `${dir}/bg.jpg`,
      width: 2048,
      height: 1536,
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      centerY: 0,
    }),
    image({ var: '_title', skin: `${dir}/topic.png`, centerX: 0, top: 20 }),
    image({ var: 'boards', skin: `${dir}/mask.png`, left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true }, [
      list(
        {
          var: 'levelList',
          left: 93,
          right: 100,
          bottom: 53,
          height: 195,
          repeatY: 1,
          spaceX: 120,
          hScrollBarSkin: '',
        },
        box({ width: 177, height: 217 }, [
          box({ scaleX: 0.7, scaleY: 0.7, width: 252, height: 278 }, [
            image({ var: 'board', skin: `${dir}/level_open.png`, centerX: 0, centerY: 0 }),
            box({ var: 'xin', x: 48, y: 140, width: 156, height: 44 }, [
              heart('h1', 24),
              heart('h2', 78),
              heart('h3', 132),
            ]),
            image({ var: 'scoreBoard', skin: `${dir}/score.png`, centerX: 0, centerY: 88 }),
            label({
              var: 'score',
              text: '得分:?',
              y: 202,
              width: 252,
              height: 50,
              align: 'center',
              valign: 'middle',
              fontSize: 30,
              color: '#ffffff',
            }),
            label({
              var: 'level',
              y: 52,
              width: 252,
              align: 'center',
              fontSize: 60,
              color: '#2f86bd',
              stroke: 6,
              strokeColor: '#ffffff',
            }),
            star(37, 43, 0.7),
            star(211, 45, 0.5),
            star(218, 162, 0.4),
            image({ var: 'guang', skin: `${dir}/level_light.png`, centerX: 0, centerY: 0, visible: false }),
          ]),
        ]),
      ),
      arrow('btnLeft', 1, { left: 16 }),
      arrow('btnRight', -1, { right: 16 }),
    ]),
    box({ var: 'boxBtn', left: 0, right: 0, top: 0, height: 180, mouseThrough: true }, [
      backButton('btnBreak', { anchorX: 0.5, anchorY: 0.5, x: 56, y: 66 }),
    ]),
  ]),
) {}
