/*
 * Shows the name of one lesson in the left list and keeps the lesson, so that the page can ask for
 * it through `getData()` when the card is tapped. `setData()` has to come first, as there is no
 * lesson before it.
 */
import type { Card } from '../../cards/Card'
import { WrongBookCoursesCardLeftUI } from './layouts/WrongBookCoursesUI'

export interface WrongLesson {
  eduCnId: number | string
  lessonName: string
}

/** A lesson that has wrong questions. */
export class WrongBookCoursesCardLeft extends WrongBookCoursesCardLeftUI implements Card<WrongLesson> {
  private lesson!: WrongLesson

  getSprite(): this {
    return this
  }

  async setData(_where: number, lesson: WrongLesson): Promise<this> {
    this.lesson = lesson
    this._label.text = lesson.lessonName
    return this
  }

  clearData(): void {}

  getData(): WrongLesson {
    return this.lesson
  }
}
