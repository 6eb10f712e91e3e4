import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { ComingSoonUI } from './layouts/ComingSoonUI'

/** Stands in for every page that is still to be built, with a way back. */
export class ComingSoon extends ComingSoonUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI): void {
    resp.pagePrepared()
    this.btnBack.on('click', this, () => mantle.closeSelfUI(this).catch(console.error))
  }

  onPageFold(): void {}
  onPageUnfold(): void {}
}
