/*
 * Lays out the seedling's garden: background, buttons, level ring, the pet with its three gauges,
 * and the bars at the edges. Helpers build the repeated parts and derive field names from their
 * arguments; the key 'Js' gives mJsProImg, mJsSp, mJsProSign and mJsFont. Much of it starts hidden
 * and waits for the page class to show it. The background and `map` have the same size of 2048 by
 * 1536, so positions in one fit the other as long as both are scaled and moved alike.
 */
import { box, drawing, fontClip, image, label, pageLayout, script, view } from '../../engine'
import '../annularPro'

const dir = 'tb_sprite'
const garden = `${dir}/10`
/**
 * One script object shared by the elements that list it as a child; here that is the back button.
 */
const press = script('components/Quibo_ScaleButton')

/**
 * Figures take no touches and don't loop by default; `more` comes last and can change either.
 */
const spine = <const V extends string>(name: V, file: string, curAniName: string, more: object = {}) =>
  box({
    var: name,
    runtime: 'VxSkeleton',
    url: `${dir}/${file}.sk`,
    curAniName,
    mouseEnabled: false,
    ...more,
  } as const)

/**
 * The sheet names the characters in the order of the picture, so a value can use digits and x. The
 * star count has a picture of its own, with a slash in place of the x.
 */
const digits = <const V extends string>(name: V, value: string, place: object) =>
  fontClip({ var: name, skin: `${garden}/jl10_font.png`, sheet: '1234567890x', value, ...place } as const)

/**
 * 1024 is the middle of the 2048 wide garden. Every figure of the pet shares this place and size,
 * so one can be swapped for another without a jump.
 */
const AT_PET = { x: 1024, y: 1120, scaleX: 0.48, scaleY: 0.48 }
/**
 * `visible` also decides about looping: idleSke starts visible and loops, the other figures start
 * hidden and play without a loop until told otherwise.
 */
const pet = <const V extends string>(name: V, file: string, move: string, visible = false) =>
  spine(name, `10Spine/${file}`, move, { ...AT_PET, visible, bLoop: visible })

/**
 * All six bursts lie on one point close to the middle of the level ring, which is 224 by 226. The
 * test of the flying wisdom shows them in use: five icons fly, starSke5 is visible and starSke6 is
 * not.
 */
const burst = <const V extends string>(name: V) => spine(name, 'spine/xing', 'idle', { x: 110, y: 110, visible: false })

/** A gauge for one need of the seedling: its filling shows as far as the pie that masks it reaches. */
const gauge = <const B extends string, const K extends string>(
  name: B,
  key: K,
  icon: string,
  x: number,
  value: string,
) =>
  box({ var: name, x, width: 212, height: 212 }, [
    image({ skin: `${garden}/jl10_base.png` }),
    image({ var: `m${key}ProImg`, skin: `${garden}/jl10_pro.png` }, [
      drawing({
        var: `m${key}Sp`,
        runtime: 'olderPet/annularPro',
        renderType: 'mask',
        x: -14,
        y: -14,
        width: 240,
        height: 240,
      }),
    ]),
    image({ skin: `${garden}/jl10_${icon}.png`, centerX: 0, centerY: -8 }),
    image({ skin: `${dir}/public/icon_star.png`, x: 4, y: 150 }),
    image({ skin: `${garden}/jl10_font_${icon}.png`, centerX: 0, y: 206 }),
    image({ var: `m${key}ProSign`, skin: `${garden}/jl10_sign.png`, centerX: 0, y: -12 }),
    digits(`m${key}Font`, value, { x: 66, y: 156 }),
  ] as const)

/**
 * The three chests share one place, so showing two at once would put one on top of the other.
 */
const chest = <const V extends string>(name: V) =>
  image({ var: name, skin: `${garden}/renwu_pic_baoxiang_2.png`, x: 944, y: 560, visible: false })

/**
 * Has a `name` and no `var`, so the class gets no field for it and it must be looked up among the
 * children of map. To be seen, an icon needs both visible set and alpha raised.
 */
const wisdom = (number: number, x: number, y: number) =>
  image({ name: `icon${number}`, skin: `${dir}/public/icon_zhihui.png`, x, y, alpha: 0, visible: false })

/**
 * With a height of 100 and an offset of -100, each bar lies just outside its edge and covers
 * nothing until it is moved in.
 */
const rim = { left: 0, right: 0, height: 100 }

/**
 * The gauges start at 0, 314 and 628 and are 212 wide, which fills imgBox exactly: 628 + 212 =
 * 840. The box itself is centred, as 604 + 840 / 2 = 1024. The rectangles upRect and downRect meet
 * at y 940 without overlapping, so a point inside one is not inside the other.
 */
export class tbOneUI extends pageLayout(
  'mini_game.tbSprite.tbOne',
  view({ isPage: true, mouseThrough: true }, [
    box({ var: 'boxS', width: 2048, height: 1536 }, [
      image({ var: 'bg', skin: `${garden}/jl10_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    ]),
    box({ var: 'boxWnd', mouseThrough: true }, [
      image({ var: 'btnBreak', skin: `${dir}/public/menu_btn_back.png`, left: 20, top: 18 }, [press]),
      image({
        var: 'btnHelp',
        skin: `${dir}/public/menu_btn_help.png`,
        right: 20,
        top: 18,
        mouseEnabled: false,
      }),
      image({ var: 'starImg', skin: `${dir}/public/menu_star.png`, right: 124, top: 26 }, [
        fontClip({
          var: 'starFont',
          skin: `${garden}/jl10_font_star.png`,
          sheet: '1234567890/',
          value: '0',
          x: 76,
          y: 10,
        }),
      ]),
      image({ var: 'tqImg', skin: `${garden}/jl10_tq.png`, centerX: 0, top: 0 }, [
        image({ var: 'tqIcon', skin: `${garden}/jl10_tq_qing.png`, centerX: 0, top: 30 }),
        image({ skin: `${garden}/jl10_font_tq.png`, centerX: 0, top: 112 }),
      ]),
    ]),
    box({ var: 'infoUI', x: 124, y: 6, width: 430, height: 230, mouseThrough: true }, [
      image({ skin: `${dir}/public/menu_pic_lv_01.png` }),
      box({ width: 224, height: 226 }, [
        image({ skin: `${dir}/public/menu_pic_lv_02.png` }),
        drawing({ var: 'masks', renderType: 'mask', width: 224, height: 226 }),
      ]),
      box({ x: 32, y: 32, width: 160, height: 160 }, [
        spine('headSke', '10Spine/tumbo', 'biaoqing01_1', { x: 80, y: 150, bLoop: true, scaleX: 0.2, scaleY: 0.2 }),
        image({ skin: `${dir}/public/menu_mask.png`, renderType: 'mask' }),
      ]),
      image({ skin: `${dir}/public/menu_pic_lv.png`, x: 66, y: 180 }),
      digits('levelFont', '0', { x: 116, y: 174 }),
      image({ var: 'imgS', skin: `${garden}/jl10_board.png`, x: 232, y: 70 }, [
        image({ var: 'bqImg', skin: `${garden}/jl10_pic_czjs.png`, centerX: 0, centerY: -4 }),
      ]),
      burst('starSke1'),
      burst('starSke2'),
      burst('starSke3'),
      burst('starSke4'),
      burst('starSke5'),
      burst('starSke6'),
    ]),
    box({ var: 'map', width: 2048, height: 1536, mouseThrough: true }, [
      pet('idleSke', 'tumbo', 'daiji01_0', true),
      pet('bxSke1', 'tumbo_2', 'biaoxian01'),
      pet('bxSke2', 'tumbo_2', 'biaoxian02'),
      pet('bxSke3', 'tumbo_2', 'biaoxian03'),
      pet('bxSke4', 'tumbo_2', 'biaoxian04'),
      pet('gzSke', 'tumbo_1', 'jiejue01_2_0'),
      pet('sjSke', 'tumbo_shengji', 'jiejue01_2_0'),
      box({ var: 'imgBox', x: 604, y: 1220, width: 840, height: 250, mouseThrough: true }, [
        gauge('jsBox', 'Js', 'water', 0, '5'),
        gauge('scBox', 'Sc', 'spray', 314, '5'),
        gauge('sfBox', 'Sf', 'food', 628, ''),
        image({ var: 'usrStar', skin: `${dir}/public/icon_star.png`, x: 390, y: -90, alpha: 0 }, [
          label({ var: 'count', text: '-5', fontSize: 44, x: 70, y: 6, color: '#ffffff' }),
        ]),
      ]),
      box({ var: 'upRect', x: 824, y: 700, width: 400, height: 240 }),
      box({ var: 'downRect', x: 824, y: 940, width: 400, height: 200 }),
      chest('bx1'),
      chest('bx2'),
      chest('bx3'),
      spine('rainSke', '10Spine/rain', 'idle', { x: 1024, y: 0, visible: false, bLoop: true }),
      wisdom(1, 700, 620),
      wisdom(2, 860, 460),
      wisdom(3, 1060, 400),
      wisdom(4, 1240, 470),
      wisdom(5, 1380, 640),
      wisdom(6, 1300, 800),
    ]),
    box({ var: 'boxMask', mouseThrough: true }, [
      image({ var: 'upImg', skin: `${dir}/public/black.png`, top: -100, ...rim }),
      image({ var: 'downImg', skin: `${dir}/public/black.png`, bottom: -100, ...rim }),
      image({
        var: 'szTip',
        skin: `${dir}/public/jsqje_pic_shouzhi.png`,
        centerX: 0,
        centerY: 0,
        scaleX: 0.5,
        scaleY: 0.5,
        visible: false,
      }),
    ]),
  ]),
) {}
