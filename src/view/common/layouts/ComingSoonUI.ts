/*
 * Tells that something is yet to come: one line in the middle of the login background, and a
 * button at the top left to go back.
 */
import { button, image, label, pageLayout, view } from '../../../engine'
import { ink, press } from './look'

export class ComingSoonUI extends pageLayout(
  'common.ComingSoon',
  view({}, [
    image({ skin: 'common/image/img_login_bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ text: '敬请期待', fontSize: 64, color: ink, centerX: 0, centerY: 0 }),
    button({ var: 'btnBack', skin: 'common/image/btn_back.png', left: 30, top: 26 }, press),
  ]),
) {}
