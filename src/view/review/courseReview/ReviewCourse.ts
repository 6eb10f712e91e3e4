/*
 * Fills the review popup with one or two lessons and turns them into sections for the player. The
 * data is kept at opening, because the base class asks for the sections later, when start is
 * tapped.
 */
import type { PageParams } from '../../../core'
import type { Image, Label } from '../../../engine'
import type { ParamRespOpenUI } from '../../../framework'
import { lessonSections, type ReviewedLesson, type Section } from '../sections'
import { ReviewCourseUI } from './layouts/ReviewCourseUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    REVIEW_COURSE: { data: ReviewedLesson[]; force?: boolean }
  }
}

/** One or two lessons that are due to be played again. */
export class ReviewCourse extends ReviewCourseUI {
  private _data: ReviewedLesson[] = []

  override setPageData(resp: ParamRespOpenUI, params: PageParams['REVIEW_COURSE']): void {
    const { data } = params
    this._data = data
    // The layout places two pictures side by side; a single lesson moves to the middle.
    if (data.length === 1) {
      this._img2.visible = false
      this._img1.centerX = 0
    }
    data.forEach(({ lessonImageUrl, eduChapterName }, i) => {
      // Lesson i uses child i of the box, so there may be no more lessons than pictures. Without
      // an image address the default picture stays.
      const picture = this._box_course.getChildAt<Image>(i)
      if (lessonImageUrl) picture.skin = lessonImageUrl
      picture.getChildByName<Label>('lab')!.text = eduChapterName
    })
    // Comes last, so that the content is in place before the base class reports the page as
    // prepared.
    super.setPageData(resp, params)
  }

  protected override sections(): Section[] {
    return lessonSections(this._data)
  }
}
