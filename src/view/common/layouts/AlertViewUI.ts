/*
 * Lays out the alert: a dark ground, and on it a sheet of 740 by 430 with title, text, two buttons
 * side by side and a closing mark. Title and text carry defaults, while the left and right buttons
 * get no label here. The text wraps within 600 by 160 and ends at y 278, 20 px above the buttons.
 */
import { button, image, label, pageLayout, view } from '../../../engine'
import { badge, blueButton, closeMark, dim, press, sheet, soft, title, yellowButton } from './look'

export class AlertViewUI extends pageLayout(
  'common.AlertView',
  view({}, [
    image({ var: '_img_bg', ...dim, alpha: 0.9 }),
    // the Wi-Fi question finds the buttons by these names (NoticeManager.actWifiAlertView)
    image({ var: '_img_box', name: 'box', ...sheet, width: 740, height: 430 }, [
      badge,
      label({ var: '_label_title', text: '温馨提示', ...title }),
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
      button({ var: '_bt_close', name: 'btnClose', ...closeMark }, press),
    ]),
  ]),
) {}
