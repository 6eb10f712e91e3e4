/*
 * Puts the pictures and the expert's words of one question into the card of the detail page. It
 * keeps nothing of the question, so each `setData()` replaces all that was shown.
 */
import type { Card } from '../../cards/Card'
import { analysisText } from './analysis'
import { WrongBookDetailCardUI } from './layouts/WrongBookDetailUI'
import type { QuestionDetail } from './question'

const DEFAULT_IMG = 'pages/review/wrongBook/wrongBookDetail/image/img_default_picture.png'

/** A question as the child answered it, the right answer, and what an expert says. */
export class WrongBookDetailCard extends WrongBookDetailCardUI implements Card<QuestionDetail> {
  getSprite(): this {
    return this
  }

  async setData(_where: number, question: QuestionDetail): Promise<this> {
    // A question without a picture, here or in the next line, gets the default one instead of
    // keeping that of the question shown before.
    this._img_wrong.skin = question.answerImgUrl || DEFAULT_IMG
    this._img_anwser.skin = question.rightAnswerImgUrl || DEFAULT_IMG
    this._lab_desc.text = analysisText(question.specialistAnalysisText)
    return this
  }

  clearData(): void {}

  getData(): void {}
}
