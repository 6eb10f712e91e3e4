import type { IUIPage } from '../../framework'
import { BackGroundUI } from './layouts/BackGroundUI'

/** The picture under every screen. Its resources are the common ones, which stay for the whole run. */
export class BackGround extends BackGroundUI implements IUIPage {
  setPageData(): void {}
}
