/*
 * Lays out the birthday page: three wheels side by side with a frame over their middle row, the
 * guide and the buttons. The page's logic builds on it and reaches the wheels by their var names.
 */
import { box, image, label, list, pageLayout, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { ink } from '../../common/layouts/look'
import { RegisterPage } from '../RegisterPage'
import { backdrop, content, dir, frame, guideBox, ribbon, sureButton } from './parts'

const WIDTH = 190
/** How far the wheels' middle row is from the panel's middle. */
const ROW = -36

/**
 * Three rows of 100 fill the height of 300, so one row is always in the middle. The page's
 * snapping counts on this row height, and it finds the label by its position as first child, not
 * by its name.
 */
const wheel = <const N extends string>(name: N, centerX: number) =>
  box({ centerX, centerY: ROW, width: WIDTH, height: 300 }, [
    image({ skin: `${dir}/img_toum.png`, centerX: 0, centerY: 0 }),
    list(
      { var: name, repeatX: 1, repeatY: 3, vScrollBarSkin: '', width: WIDTH, height: 300 },
      box({ width: WIDTH, height: 100 }, [
        label({ name: 'm_label', fontSize: 42, bold: true, color: ink, centerX: 0, centerY: 0 }),
      ]),
    ),
  ])

/**
 * The wheels' centres are 205 apart at a width of 190, which leaves a gap of 15.
 */
export class Register_dateUI extends pageLayout(
  'register.Register_date',
  view({}, [
    backdrop,
    frame,
    box({ ...content }, [
      ribbon('宝贝生日'),
      wheel('year_list', -205),
      wheel('month_list', 0),
      wheel('day_list', 205),
      image({ skin: `${dir}/img_kuang2.png`, centerX: 0, centerY: ROW }),
      sureButton(),
    ]),
    guideBox,
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
  RegisterPage,
) {}
