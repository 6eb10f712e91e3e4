/*
 * Lays out the garden in which the young pet is cared for: sky, ground, the arena, a weather sign,
 * the figures and three care buttons. The figures share the box map, a point of 1 by 1 near the
 * middle from which their positions are measured. The growing plant's three figures start hidden,
 * and the page decides which one is seen.
 */
import { box, image, pageLayout, script, shape } from '../../../../engine'
import { CareScene } from '../CareScene'
import { count } from './itemButton'
import { scene, wayBack } from './scene'

const dir = 'spiritBaby/tb_sprite'
const garden = `${dir}/10`

/**
 * All three calls leave x and y at their defaults, so one figure can take the place of another
 * without a jump.
 */
const player = <const V extends string>(name: V, file: string, x = 1, y = -183) =>
  box({ var: name, runtime: 'VxSkeleton', url: `${dir}/${file}.sk`, x, y, visible: false })

/**
 * The node name is the item id, as in itemButton. One word picks both pictures: 'water' gives
 * jl10_water.png and jl10_font_water.png. The box is 789 wide, three times 263, and the centres
 * 131.5, 394.5 and 657.5 are the middles of these thirds.
 */
const care = <const V extends string>(name: V, item: number, picture: string, x: number) =>
  image(
    {
      ...{ var: name, name: String(item), skin: `${garden}/jl10_bubble.png` },
      ...{ anchorX: 0.5, anchorY: 0.5, x, y: 86.5 },
    },
    [
      image({ skin: `${garden}/jl10_${picture}.png`, centerX: 0, centerY: -34 }),
      image({ skin: `${garden}/jl10_font_${picture}.png`, centerX: 0, centerY: 16 }),
      count({ bottom: 0 }),
      script('components/Quibo_ScaleButton'),
      script('script/BreathingAui', { onPlay: false }),
    ],
  )

/**
 * The ground starts at 300 and the sky ends at 330, so they overlap by 30 and leave no gap. upRect
 * ends at y -98, just where downRect begins, so a tap on the plant belongs to one of the two
 * areas.
 */
export class tbOneUI extends pageLayout(
  'spiritBaby.tbSprite.tbOne',
  scene([
    image({ skin: `${garden}/jl10_sky.png`, left: 0, right: 0, top: 0, height: 330 }),
    image({ var: 'bg', skin: `${garden}/jl10_bg.jpg`, left: 0, right: 0, top: 300, bottom: 0 }),
    image({ skin: `${garden}/jl10_fence.png`, left: 0, top: 0 }),
    image({ var: 'btn_pk', skin: `${garden}/jl10_arena.png`, right: 0, top: 0 }, [
      box({
        runtime: 'VxSkeleton',
        url: `${dir}/public/animation/zjm_shudong.sk`,
        curAniName: 'shudong',
        bLoop: true,
        x: 410,
        y: 224,
        scaleX: -0.66,
        scaleY: 0.66,
      }),
      shape({ renderType: 'hit', x: 296, y: 108, width: 226, height: 210 }),
    ]),
    wayBack(56, 66),
    image({ var: 'tqImg', skin: `${garden}/jl10_tq.png`, centerX: 0, top: 0 }, [
      image({ var: 'tqIcon', skin: `${garden}/jl10_tq_qing.png`, centerX: 0, centerY: -4 }),
      image({ skin: `${garden}/jl10_font_tq.png`, centerX: 0, centerY: 50 }),
    ]),
    box({ var: 'map', width: 1, height: 1, centerX: 0, centerY: 130, mouseThrough: true }, [
      box({
        var: 'rainSke',
        runtime: 'VxSkeleton',
        url: `${dir}/10Spine/rain.sk`,
        curAniName: 'idle',
        bLoop: true,
        scaleX: 2,
        scaleY: 3,
        visible: false,
      }),
      player('_ske_biaoqing', 'tbOne/animation/tumbo'),
      player('ske_use', 'tbOne/animation/tumbo_1'),
      player('ske_shengji', 'tbOne/animation/tumbo_shengji'),
      box({
        var: 'bxSke',
        runtime: 'VxSkeleton',
        url: `${dir}/10Spine/tumbo_2.sk`,
        curAniName: 'biaoxian02',
        bLoop: true,
        x: 15,
        y: -6,
        scaleX: 0.3,
        scaleY: 0.3,
      }),
      box({ var: 'downRect', x: -308, y: -98, width: 644, height: 191 }),
      box({ var: 'upRect', x: -96, y: -236, width: 226, height: 138 }),
    ]),
    box({ var: 'imgBox', width: 789, height: 173, centerX: 0, bottom: 50, mouseThrough: true }, [
      care('btn_shaoshui', 1, 'water', 131.5),
      care('btn_shachong', 2, 'spray', 394.5),
      care('btn_shifei', 3, 'food', 657.5),
    ]),
  ]),
  CareScene,
) {}
