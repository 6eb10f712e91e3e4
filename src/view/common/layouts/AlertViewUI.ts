import { button, image, label, pageLayout, script, view } from '../../../engine'
import { blueButton, dim, ink, soft, yellowButton } from './look'

const press = [script('components/Quibo_ScaleButton')] as const

export class AlertViewUI extends pageLayout(
  'common.AlertView',
  view({}, [
    image({ var: '_img_bg', ...dim, alpha: 0.9 }),
    image(
      {
        var: '_img_box',
        name: 'box',
        skin: 'common/image/img_boarder_1.png',
        sizeGrid: '60,60,60,60',
        width: 740,
        height: 430,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
      },
      [
        image({ skin: 'common/image/img_icon_10.png', centerX: 0, y: -112 }),
        label({
          var: '_label_title',
          text: '温馨提示',
          fontSize: 40,
          bold: true,
          color: ink,
          align: 'center',
          width: 560,
          centerX: 0,
          y: 54,
        }),
        label({
          var: '_label_desc',
          text: '坚持一下，还差一点就完成资源下载并观看课程啦！',
          fontSize: 30,
          color: soft,
          wordWrap: true,
          leading: 10,
          valign: 'middle',
          width: 600,
          height: 160,
          centerX: 0,
          y: 118,
        }),
        button({ var: '_bt_left', name: 'btnLeft', ...yellowButton, centerX: -145, y: 298 }, press),
        button({ var: '_bt_right', name: 'btnRight', ...blueButton, centerX: 145, y: 298 }, press),
        button({ var: '_bt_close', name: 'btnClose', skin: 'common/image/bt_close.png', right: -18, y: -18 }, press),
      ],
    ),
  ]),
) {}
