/*
 * Lays out the sign-in map: a wide picture in a panel that scrolls sideways, with the stations,
 * their reward cards, the light points, the arrows and the walker on it. The places come from the
 * station table and from the road, and share the coordinates of `_box_bg`, so that the walker's
 * path meets the pictures. `Sign` then finds the parts of a day by their position among the
 * children, not by name.
 */
import '../../../components/VxSkeleton'
import { box, button, image, pageLayout, panel, view } from '../../../engine'
import { dim, press } from '../../common/layouts/look'
import { dir } from '../awards'
import { lightPoints, type Place } from '../road'

/**
 * One row of the table, whose index is the day less 1. There must be as many rows as paths in
 * `pathArray`, since `Sign` takes a reward card for each of those.
 */
interface Station {
  at: Place
  /**
   * Names two files, the picture itself and the one with `_mask` that lies over it until the day
   * is signed.
   */
  picture: string
  reward: Place
  /**
   * The pivot lands here: for [626, 287] the picture's corner is at 566, 209. `Sign` bounces the
   * arrow 50 upwards from this y.
   */
  arrow: Place
}

/** A station for each day. */
// biome-ignore format: a table
const stations: readonly Station[] = [
  { at: [255, 110], picture: 'img_build_1', reward: [212, 70], arrow: [626, 287] },
  { at: [801, 67], picture: 'rbb', reward: [688, 108], arrow: [933, 282] },
  { at: [1125, 137], picture: 'fg', reward: [1368, 126], arrow: [1235, 350] },
  { at: [686, 356], picture: 'fcjd', reward: [662, 481], arrow: [1072, 552] },
  { at: [1330, 281], picture: 'dbz', reward: [1275, 499], arrow: [1460, 694] },
  { at: [1719, 343], picture: 'tyy', reward: [1871, 545], arrow: [1873, 569] },
  { at: [1522, 85], picture: 'tjl', reward: [1977, 71], arrow: [1694, 348] },
]

/**
 * Spreads a pair from the tables into the `x` and `y` that a node takes.
 */
const place = ([x, y]: Place) => ({ x, y })
/** Where the walker's feet and the arrow's point are in their pictures. */
const standing = { pivotX: 60, pivotY: 78 } as const
const flag = { width: 71, height: 86 } as const

/**
 * The order of children is relied on. In `_box_targets` the mask has to stay the second child of
 * its station, as `maskOf` fades child 1. In `box_point` the images follow `lightPoints`, because
 * `pointsBefore` counts along the same road: the first day has 8 points, so the second day's begin
 * at child 8. The walker's place given here is provisional, as `Sign` sets it anew before or
 * during the walk.
 */
export class SignUI extends pageLayout(
  'sign.Sign',
  view({}, [
    image({ var: '_img_bg', ...dim, alpha: 0.5 }),
    box({ var: '_box_state', height: 750, anchorX: 0.5, anchorY: 0.5, centerX: 0 }, [
      panel({ var: '_panel', left: 0, right: 0, top: 0, bottom: 0, hScrollBarSkin: '' }, [
        box({ var: '_box_bg', width: 2596, height: 750 }, [
          image({ skin: `${dir}/igm_bg1.png`, scaleX: 1.5, scaleY: 1.5 }),
          image({ skin: `${dir}/img_bg2.png`, scaleX: 1.5, scaleY: 1.5, x: 1416 }),
          image({ skin: `${dir}/img_build_0.png`, x: 200, y: 296 }),
          box(
            { var: '_box_targets' },
            stations.map(({ at, picture }, i) =>
              box(place(at), [
                image({ skin: `${dir}/${picture}.png`, alpha: i === 0 ? 0.5 : 1 }),
                image({ skin: `${dir}/${picture}_mask.png` }),
              ]),
            ),
          ),
          box(
            { var: 'boxReward' },
            stations.map(({ reward }) => box({ runtime: 'view/sign/SignMapRewardItem', ...place(reward) })),
          ),
          box(
            { var: 'box_point' },
            lightPoints.map(([x, y]) => image({ skin: `${dir}/point_white.png`, width: 14, height: 14, x, y })),
          ),
          image({ skin: `${dir}/icon_qidian.png`, ...flag, x: 370, y: 457 }),
          image({ skin: `${dir}/icon_zhongdian.png`, ...flag, x: 1676, y: 222 }),
          box(
            { var: 'box_jiantou' },
            stations.map(({ arrow }) =>
              image({
                skin: `${dir}/icon_jiantou.png`,
                width: 63,
                height: 68,
                ...standing,
                ...place(arrow),
                visible: false,
              }),
            ),
          ),
          // on the meadow, below the start
          box({ var: 'boxAgain', x: 310, y: 630, width: 230, height: 84 }),
          box({ var: 'unit', width: 111, height: 87, ...standing, x: 592, y: 386.5 }, [
            box({
              var: 'ske_rokko',
              runtime: 'VxSkeleton',
              url: 'pages/sign/animation/date_rokko.sk',
              scaleX: 0.3,
              scaleY: 0.3,
              x: 45,
              y: 75,
            }),
          ]),
        ]),
      ]),
      image({ skin: `${dir}/img_title.png`, width: 396, height: 113, centerX: 0 }),
    ]),
    button({ var: '_btn_close', skin: 'common/image/bt_close.png', right: 20, top: 20 }, press),
  ]),
) {}
