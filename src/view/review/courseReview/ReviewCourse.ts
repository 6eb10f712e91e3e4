import type { Image, Label } from '../../../engine'
import type { ParamRespOpenUI } from '../../../framework'
import { lessonSections, type ReviewedLesson, type Section } from '../sections'
import { ReviewCourseUI } from './layouts/ReviewCourseUI'

/** One or two lessons that are due to be played again. */
export class ReviewCourse extends ReviewCourseUI {
  private _data: ReviewedLesson[] = []

  override setPageData(resp: ParamRespOpenUI): void {
    const { data } = resp.params as { data: ReviewedLesson[] }
    this._data = data
    if (data.length === 1) {
      this._img2.visible = false
      this._img1.centerX = 0
    }
    data.forEach(({ lessonImageUrl, eduChapterName }, i) => {
      const picture = this._box_course.getChildAt<Image>(i)
      if (lessonImageUrl) picture.skin = lessonImageUrl
      picture.getChildByName<Label>('lab')!.text = eduChapterName
    })
    super.setPageData(resp)
  }

  protected override sections(): Section[] {
    return lessonSections(this._data)
  }
}
