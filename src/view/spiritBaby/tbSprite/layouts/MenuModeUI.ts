/*
 * Lays out the menu that scene() puts over a pet scene: the head with the level, the gold, three
 * entries at the top right, a bubble, the mascot and some effects. The view sets mouseThrough
 * because it covers the whole scene, whose own buttons lie beneath it. Parts that depend on the
 * pet's state start hidden or blank, and pages reach them through their _menu, such as levelFont
 * and img_hongdian.
 */
import { box, drawing, type Element, fontClip, image, label, pageLayout, script, view } from '../../../../engine'
import { mascot } from '../../layouts/mascot'
import { PUBLIC } from '../../layouts/popup'

/**
 * One description serves the head and the three entries, so a change here alters how all four
 * react to a press.
 */
const press = script('components/Quibo_ScaleButton')
const letters = { font: 'huakang', fontSize: 30 } as const
const figures = 'spiritBaby/tb_sprite/public/animation'

/**
 * Entries hang from the right edge, and the offsets 0, 171 and 342 are multiples of the width, so
 * they stand side by side without a gap. Whatever is passed as more comes after the caption and is
 * drawn over it. The cast to C keeps the exact tuple type, and it also holds when more is left
 * out, since C is then the empty tuple.
 */
const entry = <const V extends string, const C extends readonly Element[] = readonly []>(
  name: V,
  icon: string,
  text: string,
  right: number,
  more?: C,
) =>
  image({ var: name, skin: `${PUBLIC}/menu_btn.png`, width: 171, height: 86, top: 20, right }, [
    image({ skin: `${PUBLIC}/${icon}.png`, centerX: -41, centerY: -4 }),
    label({ text, x: 74, top: 0, bottom: 8, valign: 'middle', ...letters, color: '#ffffff' }),
    ...((more ?? []) as C),
    press,
  ] as const)

/**
 * A figure names its animation and loops it from the start, while an effect below begins hidden
 * and has no loop.
 */
const figure = <const V extends string>(name: V, file: string, move: string) =>
  box({ var: name, runtime: 'VxSkeleton', url: `${figures}/${file}.sk`, curAniName: move, bLoop: true })
/**
 * mouseEnabled is off so that an effect playing over the scene takes no taps meant for what lies
 * under it.
 */
const effect = <const V extends string>(name: V, file: string, move: string, centerX: number, centerY: number) =>
  box({
    var: name,
    runtime: 'VxSkeleton',
    url: `${figures}/${file}.sk`,
    curAniName: move,
    centerX,
    centerY,
    visible: false,
    mouseEnabled: false,
  })

/**
 * The drawing masks sits inside menu_pic_lv_02 with renderType mask, so that picture shows only
 * where something is drawn in it. The sheet of levelFont gives the characters in the order they
 * have in its picture and has to match it.
 */
export class MenuModeUI extends pageLayout(
  'spiritBaby.tbSprite.MenuMode',
  view({ mouseThrough: true }, [
    box({ var: 'box_head', width: 161, height: 167, left: 100, top: 0 }, [
      image({ skin: `${PUBLIC}/menu_pic_lv_01.png` }),
      box({ width: 160, height: 160 }, [
        image({ skin: `${PUBLIC}/menu_pic_lv_02.png`, centerX: 0, centerY: 0 }, [
          drawing({ var: 'masks', renderType: 'mask', width: 147, height: 152, centerX: 0, centerY: 0 }),
        ]),
      ]),
      image({ skin: `${PUBLIC}/menu_pic_pet.png`, centerX: 0, centerY: -12 }),
      image({ skin: `${PUBLIC}/menu_pic_lv.png`, right: 79, centerY: 53 }),
      fontClip({
        var: 'levelFont',
        skin: `${PUBLIC}/menu_font_09.png`,
        sheet: '1234567890x',
        value: '',
        x: 88,
        centerY: 53,
      }),
      press,
    ]),
    image({ var: 'btn_gold', skin: `${PUBLIC}/menu_gold.png`, left: 297, top: 44 }, [
      image({ skin: `${PUBLIC}/menu_icon_gold.png`, left: 10, centerY: -2 }),
      label({
        var: 'label_gold',
        left: 70,
        right: 14,
        top: 0,
        bottom: 4,
        valign: 'middle',
        ...letters,
        color: '#8a4a24',
      }),
    ]),
    entry('btn_renwu', 'menu_icon_task', '任务', 342, [
      image({ var: 'img_hongdian', skin: `${PUBLIC}/img_hongdian.png`, right: 2, y: -2, visible: false }),
      image({ var: 'img_time', skin: `${PUBLIC}/img_time.png`, centerX: 0, y: 84, visible: false }, [
        label({ var: 'label_time', text: '00:00', fontSize: 24, color: '#ffffff', centerX: 0, centerY: 0 }),
      ]),
    ]),
    entry('btn_chengjiu', 'menu_icon_medal', '成就', 171),
    entry('btn_help', 'menu_icon_up', '升阶', 0),
    image(
      {
        var: 'img_qipao',
        skin: `${PUBLIC}/img_qipao.png`,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: -186,
        centerY: -111,
        visible: false,
      },
      [
        image({ var: 'img_wupin', skin: `${PUBLIC}/img_d1.png`, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: -10 }),
        script('script/BreathingAui', { speed: 2000 }),
      ],
    ),
    mascot({ curAniName: 'chuxian_idle', bLoop: true }),
    figure('_cao1', 'pimmo_cao1', 'cc_idle'),
    figure('_cao2', 'pimmo_cao2', 'cc_idle'),
    effect('_lipao', 'eff_finish_task', 'stand', 72, -16),
    effect('ske_level', 'eff_spirit_update', 'level1', 50, -196),
  ]),
) {}
