/*
 * Lays out the prompt to clear the cache: a dimmed background and a sheet with a title, a text,
 * two choices and a closing mark.
 */
import { button, image, label, pageLayout, view } from '../../../../engine'
import {
  badge,
  closeMark,
  dim,
  orangeButton,
  press,
  sheet,
  soft,
  title,
  yellowButton,
} from '../../../common/layouts/look'

/**
 * The size goes in at the $, so any new wording has to keep it: a total of 1.50 reads 已达1.50GB.
 */
const text =
  '检测到您的缓存数据已达$，有可能导致手机系统卡顿，建议清理缓存，清理后已下载的课程和绘本将会清空，若需要则需重新下载。'

/**
 * The nodes are reached by their var names, so a renamed one has to be renamed in its users too.
 */
export class CacheClearNoticeViewUI extends pageLayout(
  'me.mySettings.CacheClearNoticeView',
  view({}, [
    image({ var: '_img_bg', ...dim, alpha: 0.6 }),
    image({ var: '_img_box', name: 'box', ...sheet, width: 667, height: 385, centerY: 0 }, [
      badge,
      label({ var: '_label_title', text: '缓存清理提示', ...title, y: 44 }),
      label({
        var: '_label_desc',
        text,
        fontSize: 25,
        color: soft,
        wordWrap: true,
        leading: 6,
        width: 560,
        height: 150,
        centerX: 0,
        y: 108,
      }),
      button({ var: '_bt_left', name: 'btnLeft', ...yellowButton, label: '立即清理', centerX: -135, y: 264 }, press),
      button({ var: '_bt_right', name: 'btnRight', ...orangeButton, label: '暂不清理', centerX: 135, y: 264 }, press),
      button({ var: '_bt_close', name: 'btnClose', ...closeMark }, press),
    ]),
  ]),
) {}
