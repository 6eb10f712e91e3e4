import { image, pageLayout, progressBar, view } from '../../../engine'
import { press } from '../../common/layouts/look'

export class StartPageUI extends pageLayout(
  'login.StartPage',
  view({}, [
    image({ skin: 'common/image/img_login_bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ var: '_bt_back', skin: 'common/image/arrow_zhiyingdian.png', left: 30, top: 26 }, press),
    progressBar({
      var: '_progressBar',
      skin: 'comp/progress.png',
      sizeGrid: '0,15,0,15',
      width: 656,
      value: 0,
      centerX: 0,
      bottom: 60,
    }),
  ]),
) {}
