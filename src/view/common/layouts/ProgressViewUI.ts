/*
 * Lays out a progress page: a board with title, description, a bar with a figure walking on it,
 * and two lines of text below. Everything sits in `_box_container`, which starts invisible, so
 * nothing is seen until it is switched on. Front and figure are children of the bar's back, so
 * their positions count from its left end, and the front starts with a width of 0.
 */
import { box, button, image, label, pageLayout, view } from '../../../engine'
import { ink, press, soft } from './look'

/**
 * Full length of the bar. A front as wide as this fills it, so code that sets the front's width
 * has to agree with this number.
 */
const BAR = 600
/**
 * Centres the bar on the board: 150 + 600 + 150 make its width of 900.
 */
const LEFT = 150
/**
 * Gives both labels the bar's place and width, so that their text stays centred under it however
 * long it gets.
 */
const underBar = { align: 'center', width: BAR, x: LEFT } as const

/**
 * The description wraps and then shrinks to stay within 108 px: it ends at y 218 and can't run
 * into the arrows at 272.
 */
export class ProgressViewUI extends pageLayout(
  'common.ProgressView',
  view({}, [
    box({ var: '_box', left: 0, right: 0, top: 0, bottom: 0 }, [
      box({ var: '_box_container', left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
        image({ skin: 'common/image/img_login_bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
        image({ skin: 'common/image/img_progress_board.png', width: 900, height: 470, centerX: 0, centerY: 20 }, [
          image({ skin: 'common/image/img_icon_10.png', x: -46, y: -62 }),
          label({
            var: '_label_title',
            fontSize: 42,
            bold: true,
            color: ink,
            align: 'center',
            width: 780,
            x: 60,
            y: 48,
          }),
          label({
            var: '_label_desc',
            fontSize: 26,
            color: soft,
            wordWrap: true,
            overflow: 'shrink',
            width: 740,
            height: 108,
            x: 80,
            y: 110,
          }),
          image({ skin: 'common/image/img_progress_arrows.png', x: LEFT, y: 272 }),
          image({ skin: 'common/image/img_progress_arrows.png', x: 536, y: 272 }),
          image(
            { var: '_img_progress_back', skin: 'common/image/img_progress_back.png', width: BAR, x: LEFT, y: 330 },
            [
              image({
                var: '_img_progress_front',
                skin: 'common/image/img_progress_front.png',
                sizeGrid: '0,15,0,15',
                width: 0,
              }),
              box({
                var: '_img_role',
                runtime: 'VxSkeleton',
                url: 'common/animation/role_rokko.sk',
                curAniName: 'stand',
                bLoop: true,
                y: 4,
              }),
            ],
          ),
          label({
            var: '_lab_progress',
            text: '0% ',
            fontSize: 28,
            color: ink,
            ...underBar,
            y: 368,
          }),
          label({ var: '_lab_memory', fontSize: 22, color: soft, ...underBar, y: 406 }),
        ]),
        button(
          {
            var: '_bt_close',
            skin: 'common/image/bt_normal_oringe.png',
            label: '返回',
            labelSize: 32,
            labelBold: true,
            labelColor: '#ffffff',
            left: 30,
            top: 26,
          },
          press,
        ),
      ]),
    ]),
  ]),
) {}
