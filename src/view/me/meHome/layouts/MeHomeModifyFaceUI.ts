/*
 * Lays out the popup that asks for care before a picture of the child is uploaded. Popup, passed
 * last, springs the box up and wires _bt_close; _bt_pick gets no handler here.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { closeMark, dim, ink, press } from '../../../common/layouts/look'
import { home, springing } from '../../layouts/parts'
import { Popup } from '../Popup'

/**
 * Spread before a label's own values, so the last label's y of 54 wins over 18. The first two
 * labels share y 18 and read as one line in two colours.
 */
const line = { fontSize: 24, color: ink, y: 18 } as const

export class MeHomeModifyFaceUI extends pageLayout(
  'me.meHome.MeHomeModifyFace',
  view({}, [
    image({ ...dim, alpha: 0.6 }),
    box({ ...springing, width: 720, height: 520 }, [
      image({ skin: `${home}/img_face_panel.png` }),
      image({ skin: `${home}/img_face_area.png`, x: 76, y: 108 }),
      image({ skin: `${home}/img_face_role.png`, x: 452, y: 88 }),
      image({ skin: `${home}/img_face_notice.png`, centerX: 0, y: 314 }, [
        label({ text: '因审核工作量较大，', ...line, x: 68 }),
        label({ text: '一年内只能上传两次', ...line, color: '#e5483a', x: 284 }),
        label({ text: '请认真核对后再上传哟', ...line, centerX: 0, y: 54 }),
      ]),
      image({ var: '_bt_pick', skin: `${home}/img_bt_yellow.png`, centerX: 0, centerY: 198 }, [
        image({ skin: `${home}/img_pick.png`, centerX: 0, centerY: -4 }),
        ...press,
      ]),
      image({ var: '_bt_close', ...closeMark, y: 18 }, press),
    ]),
  ]),
  Popup,
) {}
