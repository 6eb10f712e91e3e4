/*
 * Lays out the grown pet's world as a strip 5478 wide and 1536 high inside a scrolling panel, with
 * figures, pictures and hidden guide signs placed on it. Small helpers build the elements, and
 * their `var` names become the typed fields that mainSprite works with. Positions are in units of
 * the unscaled strip; mainSprite scales the whole of it to the height of the stage.
 */
import { box, type Element, image, pageLayout, panel, shape, view } from '../../engine'

const dir = 'tb_sprite'
const main = `${dir}/main`
const HIDDEN = { visible: false }
const IDLE = { bLoop: true }

/**
 * `more` replaces the default IDLE as a whole instead of adding to it. A figure given HIDDEN or {}
 * therefore doesn't loop, and one that should be hidden and loop has to say both. Being spread
 * last, `more` also wins over the values before it.
 */
const spine = <const V extends string>(
  name: V,
  file: string,
  curAniName: string,
  x: number,
  y: number,
  more: object = IDLE,
  child: readonly Element[] = [],
) =>
  box({ var: name, runtime: 'VxSkeleton', url: `${dir}/spine/${file}.sk`, curAniName, x, y, ...more } as const, child)

/** The area in which a figure takes touches. Its place is at its feet. */
const touched = (width: number, height: number) => [
  shape({ renderType: 'hit', x: -width / 2, y: -height, width, height }),
]

const WIDTH = 5478
/**
 * Four pictures side by side make the strip, each 5478 / 4 = 1369.5 wide. Part 1 starts at 0, part
 * 3 at 2 * 1369.5 = 2739.
 */
const PART = WIDTH / 4
const back = <const V extends string>(name: V, part: number) =>
  image({ var: name, skin: `${main}/houjing_day_0${part}.jpg`, x: (part - 1) * PART })
/**
 * Same columns as the back, but held at the bottom edge, so pictures of any height stand on the
 * same ground line.
 */
const front = <const V extends string>(name: V, part: number) =>
  image({ var: name, skin: `${main}/qianjing_day_0${part}.png`, x: (part - 1) * PART, bottom: 0, mouseThrough: true })

/** Where a mode of care has its place; the guide points at it. */
const place = <const V extends string>(name: V, x: number) => box({ var: name, x, y: 900, mouseEnabled: false })

const centred = { anchorX: 0.5, anchorY: 0.5 }
const finger = <const V extends string>(name: V) =>
  image({ var: name, skin: `${dir}/public/jsqje_pic_shouzhi.png`, mouseEnabled: false, ...HIDDEN })
/**
 * The anchor is in the middle, so a ring that grows spreads evenly around its point.
 */
const halo = <const V extends string>(name: V, size: number) =>
  image({ var: name, skin: `${main}/tuoyuan.png`, scaleX: size, scaleY: size, ...centred, ...HIDDEN })

/**
 * All that lies in boxBg scrolls with the world, while zhzSke, starSke and the back button in map
 * are outside the panel and stay put. The arrow jtSke starts at x 430, exactly that of szPos1:
 * setSzTipShow finds out by equal x which place a sign points at, so the two must be moved
 * together.
 */
export class mainSpriteUI extends pageLayout(
  'mini_game.tbSprite.mainSprite',
  view({ isPage: true }, [
    panel({ var: 'panel' }, [
      box({ var: 'boxBg', width: WIDTH, height: 1536 }, [
        back('bg1', 1),
        back('bg2', 2),
        back('bg3', 3),
        back('bg4', 4),
        front('fg2', 2),
        spine('yg2Ske', 'zjm_yg', 'idle2', 2250, 1180),
        spine('tbSke', 'tumbo_xiuxi', 'chuang_day_zhu', 4700, 1250, IDLE, touched(460, 500)),
        image({ var: 'btnTv', skin: `${dir}/public/xxjm_pic_yx_blue.png`, x: 4180, y: 720 }),
        front('fg3', 3),
        front('fg4', 4),
        image({ var: 'szImg', skin: `${main}/shuzhuang_day.png`, x: 3180, y: 1010 }),
        spine('ygSke', 'zjm_yg', 'idle1', 1150, 1330),
        spine('xxSke', 'zjm_xingxing', 'idle', 3600, 330, IDLE),
        spine('lockSke', 'zjm_suo', 'idle', 5130, 900, {}, touched(220, 220)),
        spine('sdSke', 'zjm_shudong', 'shudong', 3780, 1090, IDLE, touched(420, 640)),
        image({ skin: `${main}/jlzj_pic_ylypz.png`, x: 2700, y: 1120 }),
        spine('hySke', 'zjm_hy', 'idle', 900, 1430),
        spine('pbSke', 'zjm_pubu', 'pubu_day', 430, 1330, IDLE, touched(500, 800)),
        front('fg1', 1),
        spine('niaoSke', 'zjm_niao', 'niao_0', 1580, 640, IDLE, touched(220, 220)),
        spine('ssSke', 'zjm_songshu', 'songshu_0', 3290, 1040, IDLE, touched(220, 240)),
        spine('cangYSke', 'tumbo', 'cangying', 1900, 1200, HIDDEN),
        spine('cySke', 'tumbo', 'cangying', 2100, 1200, HIDDEN),
        spine('jtSke', 'jiantou', 'jiantou', 430, 800, { bLoop: true, ...HIDDEN }),
        place('szPos1', 430),
        place('szPos2', 2750),
        place('szPos3', 4700),
        halo('smallImg', 0.2),
        halo('bigImg', 1),
        spine('szClickSke', 'click', 'click', 0, 0, HIDDEN),
        finger('szTip'),
        spine('tbSpSke', 'tumbo', 'stand', 1900, 1200, { bLoop: true, scaleX: 0.5, scaleY: 0.5 }, touched(560, 920)),
        spine('clickSke', 'click', 'click', 0, 0, { visible: false, mouseEnabled: false }),
        finger('szClickTip'),
      ]),
    ]),
    spine('zhzSke', 'skeleton', 'animation', 667, 375, { bLoop: true, ...HIDDEN }),
    spine('starSke', 'xing', 'idle', 667, 375, HIDDEN),
    box({ var: 'map', mouseThrough: true }, [
      image({ var: 'btnBreak', skin: `${dir}/public/menu_btn_back.png`, left: 20, top: 18 }),
    ]),
  ]),
) {}
