/*
 * Lays out a world 2665 wide inside a horizontally scrolling panel, with three background
 * pictures, ambient animations and three places to tap. The pet is a sibling of the panel and not
 * part of its content, so it stays in the middle while the world moves behind it.
 */
import { box, image, pageLayout, panel, shape } from '../../../../engine'
import { PetScene } from '../PetScene'
import { scene, wayBack } from './scene'

const dir = 'spiritBaby/tb_sprite/main'
/**
 * scaleY falls back to scaleX, so 0.7 alone shrinks pubu evenly, while yg gets 0.95 and 1.1.
 */
const ambient = (file: string, move: string, x: number, y: number, scaleX = 1, scaleY = scaleX) =>
  box({
    runtime: 'VxSkeleton',
    url: `spiritBaby/tb_sprite/public/animation/${file}.sk`,
    curAniName: move,
    bLoop: true,
    x,
    y,
    scaleX,
    scaleY,
  })

/**
 * The hit shape of btn_clean is a polygon of five corners, given as x,y pairs in the box's own
 * coordinates. The panel's height of 750 is the base from which mainSprite.changeResolution works
 * out its scale.
 */
export class mainSpriteUI extends pageLayout(
  'spiritBaby.tbSprite.mainSprite',
  scene([
    panel({ var: 'panel', left: 0, right: 0, bottom: 0, height: 750, hScrollBarSkin: '' }, [
      box({ var: 'boxBg', width: 2665, height: 750 }, [
        image({ skin: `${dir}/bg1.jpg`, height: 750 }),
        image({ skin: `${dir}/bg2.jpg`, x: 665, height: 750 }),
        image({ skin: `${dir}/bg3.jpg`, x: 1999, height: 750 }),
        ambient('zjm_shudong', 'shudong', 1515, 546),
        ambient('zjm_pubu', 'pubu', 220, 732, 0.7),
        ambient('zjm_yg', 'idle1', 833, 508, 0.95, 1.1),
        image({ skin: `${dir}/img_jingjc.png`, x: 1453, y: 263 }),
        box({ var: 'btn_clean', width: 552, top: 200, bottom: 0 }, [
          shape({ renderType: 'hit', points: '-10,-3,106,-60,536,331,512,466,12,504' }),
          image({ skin: `${dir}/img_1.png`, x: 259, y: 81 }),
        ]),
        box({ var: 'btn_eat', x: 627, y: 364, width: 306, height: 194 }, [
          image({ skin: `${dir}/img_2.png`, x: 83, y: -48 }),
        ]),
        box({ var: 'btn_game', x: 1404, y: 245, width: 236, height: 317 }),
      ]),
    ]),
    box({
      var: 'ske_jingling',
      runtime: 'VxSkeleton',
      url: 'spiritBaby/tb_sprite/eat/animation/tumbo_shengji02.sk',
      curAniName: '5ji_idle',
      bLoop: true,
      scaleX: 0.5,
      scaleY: 0.5,
      centerX: 0,
      centerY: 126,
    }),
    wayBack(54, 62),
  ]),
  PetScene,
) {}
