import { type IUIPage, mantle } from '../../framework'
import { ComingSoonUI } from './layouts/ComingSoonUI'

/** Stands in for every page that is still to be built, with a way back. */
export class ComingSoon extends ComingSoonUI implements IUIPage {
  setPageData(): void {
    this.btnBack.on('click', this, () => mantle.closeSelfUI(this).catch(console.error))
  }

  onPageFold(): void {}
  onPageUnfold(): void {}
}
