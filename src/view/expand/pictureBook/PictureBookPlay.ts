/*
 * Asks the questions of a book one after the other, celebrates right answers with a card and sends
 * the result to the server. open reads the questions, fresh shows the one at index, and onBtnClick
 * judges the tap and leads through reward or straight to onNext. After the last question finish
 * waits for the result to be saved and then opens the achievements. The promise in saved is shared
 * between onBtnClick and finish, so one result isn't sent twice.
 */
import type { ScaleButton } from '../../../components/ScaleButton'
import { closePage, load, openPage, PAGE_CONFIG, PROTO, send, ViewUtil } from '../../../core'
import { clock, ease, type Touch, tween } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { deliver } from '../../common/deliver'
import { underWay } from '../../common/underWay'
import { type BookAchievement, type BookParams, type BookRecord, FROM } from './book'
import { PictureBookPlayUI, quizPictures } from './layouts/PictureBookPlayUI'
import { optionsOf, type Question } from './question'
import { readPackage } from './readPackage'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PICTURE_BOOK_PLAY: BookParams
  }
}

const SPACE = 20
/** Frames of light before the card comes. */
const LIGHT = 70
const CARD_HIDDEN = { scaleX: 0, scaleY: 0, y: 250 }
const CARD_SHOWN = { scaleX: 1, scaleY: 1, y: 91 }

/**
 * Stands in when the achievements can't be fetched, so that their page can open all the same.
 */
const nothingWon: BookAchievement = {
  pictureBookId: 0,
  achievementDetailList: [],
  coverUrl: '',
  percentage: 100,
  picRewardOwnCount: 0,
  picRewardTotalCount: 0,
  pictureBookName: '',
}

/** A few questions about the book. Right answers win cards. */
export class PictureBookPlay extends PictureBookPlayUI implements IUIPage {
  private readonly _packageShowTime = 1200
  private book!: BookRecord
  private questions: Question[] = []
  private index = 0
  /** Right answers without a wrong one between them. */
  private row = 0
  /** Ids of the questions answered right. */
  private readonly correct: (string | number)[] = []
  /** Once all is answered: whether the server has the result. */
  private saved?: Promise<unknown>

  setPageData(resp: ParamRespOpenUI, { data }: BookParams): void {
    this.book = data
    this._bt_playSound.on('click', this, this.speak)
    this._bt_back.on('click', this, this.close)
    this.open(resp)
  }

  override onPageUnfold(): void {
    mantle.stopMusic()
  }

  private async open(resp: ParamRespOpenUI): Promise<void> {
    const questions = await readPackage<Question>(this.folder, 'config_play.json')
    if (this.destroyed) return
    if (questions) {
      this.questions = questions
      this.fresh()
      for (const button of this.buttons) button.on('click', this, this.onBtnClick)
    } else {
      ViewUtil.tips({ content: '绘本页加载绘本资源出错' })
      this.close()
    }
    // Reached with and without questions, so the opener hears of it even when the page has just
    // closed itself.
    resp.pagePrepared()
  }

  private close(): void {
    closePage(this)
  }

  private get folder(): string {
    return this.book.resourceDir ?? ''
  }

  private get buttons(): ScaleButton[] {
    return this._box_button.children as ScaleButton[]
  }

  private fresh(): void {
    mantle.stopMusic()
    const question = this.questions[this.index]!
    this._img.skin = this.folder + question.backgroundPicUrl
    this._img_card.skin = this.folder + question.cardUrl
    this._lab_question.text = question.title
    const options = optionsOf(question)
    // With buttons 200 wide the pitch is 220. Three options then have their centres at 100, 320
    // and 540, and the box is 3 * 220 - 20 = 640 wide.
    const pitch = this.buttons[0]!.width + SPACE
    this.buttons.forEach((button, i) => {
      // Buttons beyond the number of options are hidden, not removed, since the next question may
      // need them.
      button.visible = !!options[i]
      button.label = options[i]
      button.x = button.width / 2 + i * pitch
    })
    this._box_button.width = options.length * pitch - SPACE
    this.speak()
  }

  private speak(): void {
    const question = this.questions[this.index]
    if (question) mantle.playMusic(this.folder + question.soundUrl, 1)
  }

  private onBtnClick({ currentTarget }: Touch): void {
    const question = this.questions[this.index]
    // all are answered, but the server has not heard of it
    if (!question) {
      this.finish()
      return
    }
    const isRight = (currentTarget as ScaleButton).label === question.correctAnswer
    // Must come before submitData, which counts this list; otherwise a right last answer would be
    // missing from the result.
    if (isRight) this.correct.push(question.id)
    // the child may leave while its card is celebrated
    if (question === this.questions.at(-1)) this.saved = this.submitData()
    if (isRight) this.reward()
    else {
      this.row = 0
      ViewUtil.tips({ content: '答错了, 跳下一题' })
      this.onNext()
    }
  }

  private reward(): void {
    const { _img_card: card, _box_package: cover, _box_button: options } = this
    this.row++
    // The picture follows the row, not the total: right, wrong, right shows 1.png both times.
    this._img_num.skin = `${quizPictures}/${this.row}.png`
    // No answer is taken until the card is gone, or the question would be answered again during
    // the celebration.
    options.mouseEnabled = false
    cover.visible = true
    this._ske_after.play('after')
    this._ske_front.play('front')
    Object.assign(card, CARD_HIDDEN)
    const over = () => {
      options.mouseEnabled = true
      cover.visible = false
      Object.assign(card, CARD_HIDDEN)
      this.onNext()
    }
    // Light first, then the card grows for 300 ms and stays for 1200 ms before the next question
    // comes.
    clock.frameOnce(LIGHT, this, () =>
      tween.to(card, CARD_SHOWN, 300, ease.backOut, () => clock.once(this._packageShowTime, this, over)),
    )
  }

  private onNext(): void {
    this.index++
    // one finger that taps on would answer them all
    this._box_button.ignoreOldTaps()
    if (this.index < this.questions.length) {
      this.fresh()
      return
    }
    mantle.stopMusic()
    this.finish()
  }

  private async finish(): Promise<void> {
    const { _box_button: options } = this
    options.mouseEnabled = false
    // Usually under way since the last answer; it is sent from here after an earlier try was given
    // up.
    this.saved ??= this.submitData()
    if (await load(this, underWay(this._img, this.saved))) await this.goToAchiementDeatail()
    else this.saved = undefined
    options.mouseEnabled = true
  }

  private submitData(): Promise<unknown> {
    const { correct } = this
    // Built once, so repeated tries send the same data. Right answers to 1 and 3 give a count of 2
    // and the text 1,3; with none right the ids are undefined.
    const result = {
      pictureBookId: this.book.id,
      correctCount: correct.length,
      correctQuestionId: correct.length ? correct.join() : undefined,
    }
    const record = () => send(PROTO.PICTURE_BOOK_UPDATE_USER_ACHIEVEMENT, result, { loading: false })
    // A failure ends here, so saved doesn't reject unheard when the child has already left.
    return deliver(record, '提交答题数据失败').catch(() => {})
  }

  private async goToAchiementDeatail(): Promise<void> {
    const asked = send<BookAchievement | null>(PROTO.PICTURE_BOOK_ACHIEMENTS_DETAIL, { id: this.book.id })
    const reply = await load(this, asked, { failed: '请求成就详情数据失败' })
    // No reply means the request failed and nothingWon is used. A reply without data stays null,
    // is reported and is passed on as it is.
    const data = reply ? reply.respData : nothingWon
    if (!data) ViewUtil.tips({ content: '请求成就详情数据异常' })
    if (!this.destroyed) await openPage(PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL, { from: FROM.PLAY, data })
  }
}
