/*
 * Fills the page with the login background, stretched to all four edges.
 */
import { image, pageLayout, view } from '../../../engine'

export class BackGroundUI extends pageLayout(
  'common.BackGround',
  view({}, [image({ skin: 'common/image/img_login_bg.png', left: 0, right: 0, top: 0, bottom: 0 })]),
) {}
