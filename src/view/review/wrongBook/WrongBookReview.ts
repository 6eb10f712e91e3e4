/*
 * Fills the review popup with wrong questions: it shows the picture of the first question's lesson
 * and turns the questions into sections. The popup's own behaviour comes from the base class
 * behind the layout, which receives the same parameters.
 */
import type { PageParams } from '../../../core'
import type { ParamRespOpenUI } from '../../../framework'
import { questionSections, type Section, type WrongQuestion } from '../sections'
import { WrongBookReviewUI } from './layouts/WrongBookReviewUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    WRONG_BOOK_REVIEW: { data?: WrongQuestion[]; force?: boolean }
  }
}

/** Wrong questions to be answered once more, in the lessons that they come from. */
export class WrongBookReview extends WrongBookReviewUI {
  private _data: WrongQuestion[] = []

  override setPageData(resp: ParamRespOpenUI, params: PageParams['WRONG_BOOK_REVIEW']): void {
    // `sections()` reads this field, so it is filled before the base class takes over.
    this._data = params.data ?? []
    const picture = this._data[0]?.lessonImageUrl
    // Without a picture, or without any question, the one from the layout stays.
    if (picture) this._img.skin = picture
    super.setPageData(resp, params)
  }

  protected override sections(): Section[] {
    return questionSections(this._data)
  }
}
