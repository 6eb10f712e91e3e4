/*
 * Shows one question at a time as the single card of a scrolling list, with buttons for the one
 * before, the one after and the video. `setPageData()` shows the details that the caller has
 * already loaded. `onCutSubject()` loads a neighbour from `_courseData` and hands it to `show()`,
 * which sets the place, the card and the state of the buttons together.
 */
import { closePage, VideoManager } from '../../../core'
import { ease, stage, tween } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { WrongBookDetailUI } from './layouts/WrongBookDetailUI'
import { type DetailParams, type Question, type QuestionDetail, requestDetail } from './question'
import { WrongBookDetailCard } from './WrongBookDetailCard'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    WRONG_BOOK_DETAIL: DetailParams
  }
}

/** One wrong question with its analysis. From the wrong book, the child can leaf through those of its page. */
export class WrongBookDetail extends WrongBookDetailUI implements IUIPage {
  /**
   * Stays empty when the caller passes none. `_numCard` should then be 1, which hides the buttons
   * that would look in here.
   */
  private _courseData: readonly Question[] = []
  private _numCard = 1
  /**
   * Counted from 0, whereas the page's `index` parameter counts from 1.
   */
  private _index = 0
  private _videoUrl = ''

  constructor() {
    super()
    this._box_container.size(stage.width, stage.height).scale(0)
    this._list.itemRender = WrongBookDetailCard
  }

  setPageData(resp: ParamRespOpenUI, { data, index, courseData, numCard }: DetailParams): void {
    this._courseData = courseData ?? []
    this._numCard = numCard
    this._bt_back.on('click', this, () => closePage(this))
    this._bt_pre.on('click', this, () => this.onCutSubject(-1))
    this._bt_next.on('click', this, () => this.onCutSubject(1))
    this._bt_video.on('click', this, this.onPlayVideo)
    this._list.renderHandler = (card: WrongBookDetailCard, i) => {
      card.setData(1, this._list.array[i] as QuestionDetail)
    }
    this.show(data[0]!, index - 1)
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 400, ease.backOut)
    resp.pagePrepared()
  }

  private show(question: QuestionDetail, index: number): void {
    this._index = index
    this._list.array = [question]
    // Otherwise the new question would open as far down as the last one had been read.
    this._list.scrollTo(0)
    this._videoUrl = question.videoAnalysisUrl ?? ''
    this._bt_video.visible = !!this._videoUrl
    this._bt_pre.visible = this._bt_next.visible = this._numCard > 1
    // With these ends closed, `onCutSubject()` stays within 0 to `_numCard - 1`, provided that
    // `_courseData` has that many questions.
    this._bt_pre.disabled = index === 0
    this._bt_next.disabled = index === this._numCard - 1
  }

  /** The question on show stays until the next one is there. */
  private async onCutSubject(step: number): Promise<void> {
    // `_index` changes only when the details arrive, so two quick taps on the same button ask for
    // the same question and skip none.
    const index = this._index + step
    const details = await requestDetail(this, this._courseData[index]!)
    if (details) this.show(details[0]!, index)
  }

  private onPlayVideo(): void {
    VideoManager.downLoadAndPlayVideo({
      resource: [{ url: this._videoUrl }],
      autoPlay: 1,
      courseName: this._courseData[0]?.courseName ?? '错题详情',
      courseDesc: '视频解析',
    })
  }
}
