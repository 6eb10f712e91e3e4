import type { IUIPage } from '../../framework'
import { OpeningShowUI } from './layouts/OpeningShowUI'

/** Keeps the place of an opening animation. Nothing opens it yet. */
export class OpeningShow extends OpeningShowUI implements IUIPage {
  setPageData(): void {}
}
