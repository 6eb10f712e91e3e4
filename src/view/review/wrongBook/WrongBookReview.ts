import type { ParamRespOpenUI } from '../../../framework'
import { questionSections, type Section, type WrongQuestion } from '../sections'
import { WrongBookReviewUI } from './layouts/WrongBookReviewUI'

/** Wrong questions to be answered once more, in the lessons that they come from. */
export class WrongBookReview extends WrongBookReviewUI {
  private _data: WrongQuestion[] = []

  override setPageData(resp: ParamRespOpenUI): void {
    this._data = (resp.params as { data?: WrongQuestion[] }).data ?? []
    const picture = this._data[0]?.lessonImageUrl
    if (picture) this._img.skin = picture
    super.setPageData(resp)
  }

  protected override sections(): Section[] {
    return questionSections(this._data)
  }
}
