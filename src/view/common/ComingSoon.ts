import { button, image, label, pageLayout, script, view } from '../../engine'
import { type IUIPage, mantle } from '../../framework'

class ComingSoonUI extends pageLayout(
  'common.ComingSoon',
  view({}, [
    image({ skin: 'common/image/img_login_bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ text: '敬请期待', fontSize: 64, color: '#5b3a1e', centerX: 0, centerY: 0 }),
    button({ var: 'btnBack', skin: 'common/image/btn_back.png', left: 30, top: 26 }, [
      script('components/Quibo_ScaleButton'),
    ]),
  ]),
) {}

/** Stands in for every page that is still to be built, with a way back. */
export class ComingSoon extends ComingSoonUI implements IUIPage {
  setPageData(): void {
    this.btnBack.on('click', this, () => mantle.closeSelfUI(this).catch(console.error))
  }

  onPageFold(): void {}
  onPageUnfold(): void {}
}
