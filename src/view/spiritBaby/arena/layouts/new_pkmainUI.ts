/*
 * Lays out the arena's main page: a ranking on the left and four game cards in two rows on the
 * right. The game area is a centred box of 1335 by 750, and the larger background is centred
 * behind it. The back and help buttons lie outside that box, so they are placed against the page
 * itself. Elements with a `var` are the ones the page's code can reach; rows, medals and cards
 * come from the small builders above the class.
 */
import { box, image, label, list, pageLayout, script, view } from '../../../../engine'
import { backButton } from '../../layouts/backButton'

const dir = 'spiritBaby/arena/image'
const dark = '#4582C6'
const blue = '#2f6ea8'
/** Long names shrink to their column. */
const inColumn = { fontSize: 22, color: dark, align: 'center', valign: 'middle', overflow: 'shrink' } as const

/**
 * Builds a card that starts out gray and with its lock showing, so the page has to change both for
 * a game that can be played. The card's own picture serves again as the mask of the light, which
 * keeps the shine within its outline. `V` keeps the literal name for the type of the layout.
 */
const gameCard = <const V extends string>(name: V, picture: string, centerX: number, centerY: number) =>
  image(
    {
      var: name,
      skin: `${dir}/pk_pic_${picture}_01.png`,
      anchorX: 0.5,
      anchorY: 0.5,
      scaleX: 0.6,
      scaleY: 0.6,
      centerX,
      centerY,
      gray: true,
    },
    [
      image({ skin: `${dir}/pk_pic_${picture}_02.png`, centerX: 0, centerY: 103 }),
      box({ left: 0, right: 0, top: 0, bottom: 0 }, [
        image({ skin: `${dir}/pk_pic_guang.png`, centerX: 0, centerY: 0 }),
        image({ renderType: 'mask', skin: `${dir}/pk_pic_${picture}_01.png` }),
      ]),
      image({ name: 'lock', skin: `${dir}/lock.png`, centerX: 0, centerY: -20 }),
      script('components/Quibo_ScaleButton'),
    ],
  )

/** A text in the middle of a column of the ranking. Only the child's own row has an outline. */
const column = <const V extends string>(name: V, text: string, x: number, width: number, height = 45) =>
  label({ var: name, text, x, width, height, strokeColor: blue, ...inColumn })

/**
 * The headings stand at 0, 90 and 264 in a strip as wide as the list below, so a change of columns
 * has to be made in both.
 */
const heading = (text: string, x: number, width: number) =>
  label({ text, x, width, y: 6, align: 'center', fontSize: 24, color: '#ffffff', stroke: 4, strokeColor: blue })

/**
 * The three medals lie on the same spot and start hidden; a row should show at most one, in place
 * of the number.
 */
const medal = <const V extends string>(place: V) =>
  image({ var: `img_paiming_${place}`, skin: `${dir}/pk_pic_${place}.png`, visible: false, centerX: 0, centerY: 0 })

/**
 * `paiming`, `username` and `score` occur both in the row of the list and in `box_paihangban_me`,
 * so which label is meant depends on the box it is looked up in. The child's own row has a fourth
 * column, and its widths fill the box exactly: 90 + 110 + 74 + 100 = 374. The animation
 * `ske_suiji` comes last in the game area and so lies above the cards and the board, at the middle
 * of 1335 by 750.
 */
export class new_pkmainUI extends pageLayout(
  'spiritBaby.arena.new_pkmain',
  view({}, [
    image({
      var: 'bg',
      skin: `${dir}/pk_pic_bg.png`,
      width: 2048,
      height: 1536,
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      centerY: 0,
    }),
    image({ skin: `${dir}/menu_starcao.png`, scaleX: 0.5, scaleY: 0.5, right: 130, top: 35, visible: false }, [
      label({
        var: 'starNum',
        text: '0',
        left: 90,
        right: 20,
        top: 0,
        bottom: 0,
        align: 'center',
        valign: 'middle',
        fontSize: 48,
        color: '#ffffff',
      }),
    ]),
    box({ width: 1335, height: 750, centerX: 0, centerY: 0, mouseThrough: true }, [
      image({ skin: `${dir}/pk_pic_logo.png`, centerX: 0, top: 6 }),
      gameCard('btnSodoku', 'sdtc', 114, -104),
      gameCard('btnObserve', 'gczw', 377, -104),
      gameCard('btnCalculate', 'jsdr', 114, 118),
      gameCard('btnMemory', 'jyds', 377, 118),
      image({ skin: `${dir}/pk_pic_board.png`, x: 172, y: 118, width: 442, height: 594 }, [
        box({ x: 34, y: 32, width: 374, height: 40 }, [
          heading('名次', 0, 90),
          heading('用户', 90, 174),
          heading('分数', 264, 110),
        ]),
        list(
          { var: '_list', x: 34, y: 80, width: 374, height: 408, repeatX: 1, vScrollBarSkin: '' },
          box({ width: 367, height: 45 }, [
            image({ var: 'skin', skin: `${dir}/7.png`, width: 367, height: 43 }),
            box({ var: 'box_paiming', width: 90, height: 43 }, [medal('1'), medal('2'), medal('3')]),
            column('paiming', '', 0, 90, 43),
            column('username', '', 90, 170, 43),
            column('score', '', 260, 107, 43),
          ]),
        ),
        box({ var: 'box_paihangban_me', x: 34, y: 494, width: 374, height: 74 }, [
          column('paiming', '', 0, 90),
          column('username', '', 90, 110),
          column('score', '', 200, 74),
          column('status', '', 274, 100),
          label({ text: '每周一分数清零', y: 46, width: 374, align: 'center', fontSize: 18, color: '#8a6a45' }),
        ]),
      ]),
      box({
        var: 'ske_suiji',
        runtime: 'VxSkeleton',
        url: 'spiritBaby/arena/animation/eff_dup_choose.sk',
        x: 667,
        y: 375,
      }),
    ]),
    backButton('btnBreak'),
    image({ var: 'btn_help', skin: `${dir}/help.png`, scaleX: 0.6, scaleY: 0.6, top: 22, right: 25 }, [
      script('components/Quibo_ScaleButton'),
    ]),
  ]),
) {}
