/*
 * Lays out the feeding scene: a full background, the pet's two skeleton figures near the middle,
 * and a tray at the bottom with three tabs above three boxes of food. The tree passes through
 * scene, which appends the shared menu behind these children in the list and so in front of them
 * on screen. pageLayout then makes the base class from the page name, the tree and CareScene.
 */
import { box, image, pageLayout, script } from '../../../../engine'
import { CareScene } from '../CareScene'
import { itemButton } from './itemButton'
import { scene, wayBack } from './scene'

const dir = 'spiritBaby/tb_sprite/eat/image'
const common = 'spiritBaby/tb_sprite/public/image'

/**
 * The skin depends on chosen, so tab('_fruit', 'shuiguo', 62, true) starts with
 * jsjm_tap_xuanzhong.png and the other two with the weixuanzhong picture. As the anchor is 0.5, x
 * is the middle of the tab.
 */
const tab = <const V extends string>(name: V, word: string, x: number, chosen = false) =>
  image(
    {
      var: name,
      skin: `${common}/jsjm_tap_${chosen ? 'xuanzhong' : 'weixuanzhong'}.png`,
      anchorX: 0.5,
      anchorY: 0.5,
      x,
      y: 26,
    },
    [
      image({ skin: `${dir}/jsjm_font_${word}.png`, centerX: 0, centerY: -4 }),
      script('script/BreathingAui', { onPlay: false }),
    ],
  )

type Food = readonly [item: number, picture: string]
/**
 * The slots are centred at 47, 181 and 315; with plates 94 wide they cover 0–94, 134–228 and
 * 268–362, which fills the box exactly. The var is built from the item id, as in food4, and group
 * becomes the node name as a string. Only the fruit box starts visible, to agree with the tab that
 * starts as chosen; change both together.
 */
const foods = <const V extends string>(
  name: V,
  group: number,
  [a, b, c]: readonly [Food, Food, Food],
  visible = false,
) =>
  box({ var: name, name: String(group), width: 362, height: 94, visible }, [
    itemButton(`food${a[0]}`, a[0], `${dir}/${a[1]}.png`, 47),
    itemButton(`food${b[0]}`, b[0], `${dir}/${b[1]}.png`, 181),
    itemButton(`food${c[0]}`, c[0], `${dir}/${c[1]}.png`, 315),
  ])

export class EatModeUI extends pageLayout(
  'spiritBaby.tbSprite.EatMode',
  scene([
    image({ var: '_bg', skin: `${dir}/bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    box({ width: 10, height: 10, centerX: 0, centerY: 70 }, [
      // behind the table, which is part of the next figure
      box({ var: 'ske_shengji', runtime: 'VxSkeleton', url: 'spiritBaby/tb_sprite/eat/animation/tumbo_shengji02.sk' }),
      box({
        var: 'ske_jingling',
        runtime: 'VxSkeleton',
        url: 'spiritBaby/tb_sprite/eat/animation/tumbo_chi.sk',
        curAniName: 'zhuozi',
        bLoop: true,
      }),
      box({ var: 'upRect', x: -139, y: -360.5, width: 282, height: 379 }),
    ]),
    box({ var: 'box_sel', width: 373, height: 162, centerX: 0, bottom: 40 }, [
      image({ skin: `${common}/img_tray.png`, width: 468, height: 150, centerX: 0, y: 30 }),
      box({ var: '_box_selelct', width: 373, height: 52 }, [
        tab('_fruit', 'shuiguo', 62, true),
        tab('_vegetables', 'shucai', 186),
        tab('_drinks', 'yinliao', 310),
      ]),
      box({ var: '_box_item', centerX: 0, y: 54, width: 362, height: 94 }, [
        foods(
          'box_fruit',
          4,
          [
            [4, 'img_pg'],
            [5, 'img_taozi'],
            [6, 'img_lizi'],
          ],
          true,
        ),
        foods('box_vegetables', 5, [
          [9, 'img_luobo'],
          [7, 'img_xihonshi'],
          [8, 'img_huagua'],
        ]),
        foods('box_drinks', 6, [
          [10, 'img_niunaida'],
          [11, 'img_niunai'],
          [12, 'img_kele'],
        ]),
      ]),
    ]),
    image({
      var: 'img_fly',
      skin: `${dir}/img_taozi.png`,
      centerX: 0,
      centerY: 0,
      visible: false,
      mouseEnabled: false,
    }),
    wayBack(54, 62),
  ]),
  CareScene,
) {}
