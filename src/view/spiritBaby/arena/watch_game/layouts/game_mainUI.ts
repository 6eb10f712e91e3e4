/*
 * Lays out the frame that lies over a game's own scene: two round buttons, the score and the time
 * with three hearts along the top, and a verdict picture with a light behind it in the middle. It
 * covers all 2048 by 1536 points, so the root and the bar are mouseThrough and the verdict box has
 * its mouse turned off; otherwise they could keep taps from the game below.
 */
import { box, image, label, pageLayout, script, view } from '../../../../../engine'

const dir = 'spiritBaby/arena/watch_game/main/image'

/**
 * The picture is a file name without folder or ending. Both buttons share the top of 80, so only
 * left sets them apart.
 */
const round = <const V extends string>(name: V, picture: string, left: number) =>
  image({ var: name, skin: `${dir}/${picture}.png`, top: 80, left }, [script('components/Quibo_ScaleButton')])

/**
 * Top and bottom of 0 stretch a label over its plate, and valign then centres the words in it.
 * Spread it first, so that a label's own keys win.
 */
const words = { top: 0, bottom: 0, valign: 'middle', fontSize: 48, color: '#ffffff' } as const
/**
 * Has no var, so a heart can be reached only through heartBox's children. Middles at 32, 106 and
 * 180 leave 32 points at both ends of the box's 212.
 */
const heart = (x: number) => image({ skin: `${dir}/heart_light.png`, anchorX: 0.5, x, centerY: 0 })

/** The bar above every observation game, and the banner that tells right from wrong. */
export class game_mainUI extends pageLayout(
  'spiritBaby.arena.watch_game.game_main',
  view({ width: 2048, height: 1536, mouseThrough: true }, [
    box({ var: 'boxBtn', left: 0, right: 0, top: 0, height: 260, mouseThrough: true }, [
      round('btnBack', 'btn_back', 100),
      round('btnSound', 'btn_sound', 280),
      image({ var: 'boxScore', skin: `${dir}/img_score.png`, width: 449, height: 101, top: 80, right: 750 }, [
        label({ ...words, text: '当前分数:', left: 36 }),
        label({ ...words, var: 'score', text: '6666', left: 256, right: 30, align: 'center' }),
      ]),
      image({ var: 'boxTime', skin: `${dir}/img_time.png`, width: 556, height: 101, top: 80, right: 135 }, [
        image({ skin: `${dir}/img_clock.png`, left: 22, centerY: -2 }),
        label({ ...words, var: 'countDown', text: '66:66', left: 108, width: 180, align: 'center' }),
        box({ var: 'heartBox', left: 312, centerY: -2, width: 212, height: 64 }, [heart(32), heart(106), heart(180)]),
      ]),
    ]),
    box(
      {
        var: 'stateBox',
        runtime: 'win_runTime',
        width: 500,
        height: 500,
        centerX: 0,
        centerY: -151,
        mouseEnabled: false,
      },
      [
        image({
          var: 'light',
          skin: `${dir}/img_light.png`,
          anchorX: 0.5,
          anchorY: 0.5,
          x: 250,
          y: 250,
          scaleX: 1.5,
          scaleY: 1.5,
          visible: false,
        }),
        image({ var: 'state', skin: `${dir}/win.png`, centerX: 0, centerY: 0 }),
      ],
    ),
  ]),
) {}
