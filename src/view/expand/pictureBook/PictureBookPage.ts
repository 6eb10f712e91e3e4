/*
 * Shows a picture book spread by spread, fading in one paragraph of text at a time and playing its
 * voice. setPageData starts open, which finds the folder, reads config.json and waits for the
 * first pictures before swipes are accepted. From then on a swipe leads to nextPage or prePage,
 * and both go through initParagraph, which stops the old voice and starts the next. pageIndex and
 * paragraphIndex name the current text, while isPlayingSound and isPaused must agree with the
 * music player. Past the last paragraph, finish reports the book as read and opens the finish
 * page.
 */
import { Brio } from '../../../bridge'
import {
  askPhone,
  CUtils,
  closePage,
  EVENT_NAME,
  EventTrackingManager,
  inTime,
  isOpen,
  logged,
  openPage,
  PAGE_CONFIG,
  PROTO,
  picturesInTime,
  send,
  ViewUtil,
} from '../../../core'
import { clock, type Image, type Touch, tween } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { deliver } from '../../common/deliver'
import { onMusicEnd } from '../../common/onMusicEnd'
import { type BookParams, type BookRecord, readAbilities } from './book'
import { PAUSE_SOUND, PictureBookPageUI, PLAY_SOUND } from './layouts/PictureBookPageUI'
import { readPackage } from './readPackage'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PICTURE_BOOK_PAGE: BookParams
  }
}

/** How long a text fades in, and each half of a page's turning takes. */
const TWEEN_TIME = 300
/**
 * Sideways distance a finger must exceed to count as a swipe; exactly 50 still does nothing.
 */
const SWIPE = 50
/** Frames for a look at the pictures before the voice begins. */
const FIRST_LOOK = 40
const CUT_PAGE = 'pages/expand/pictureBook/pictureBookPage/sound/book_cutPage.mp3'

/** Two pages that lie open, told paragraph by paragraph. */
interface Spread {
  imageUrl: [left: string, right: string]
  data: { paragraph: string; voiceUrl: string }[]
}

/** How long a phone may take to say where its packages lie. */
const PATIENCE = 5000

/** An iPhone has to be asked where packages lie. */
async function folderOf({ pictureBookResourceCode: code }: BookRecord): Promise<string> {
  // Code A1 gives pictureBook/pictureBook_A1/ here. The closing slash matters, as file names are
  // appended without one.
  if (!CUtils.getIsIos()) return `pictureBook/pictureBook_${code}/`
  const reply = await inTime(PATIENCE, askPhone<{ value: string }>('hello', { classify: 3 }))
  return `${reply?.value}/pictureBook_${code}/`
}

/** Reads a picture book to the child, who turns the pages. */
export class PictureBookPage extends PictureBookPageUI implements IUIPage {
  private resp!: ParamRespOpenUI
  private params!: BookParams
  private folder = ''
  private pages: Spread[] = []
  private paragraphIndex = 0
  private isPlayingSound = false
  private isPaused = false
  private flipping = false
  private startX = 0
  private endX?: number

  private get book(): BookRecord {
    return this.params.data
  }
  private get pageIndex(): number {
    // Kept in the params and not in a field, so whoever holds the same params object sees how far
    // the child has come.
    return this.params.page ?? 0
  }
  private set pageIndex(page: number) {
    this.params.page = page
  }

  setPageData(resp: ParamRespOpenUI, params: BookParams): void {
    this.resp = resp
    this.params = params
    this._bt_back.on('click', this, this.close)
    this._bt_playSound.on('click', this, this.onPlay)
    logged(this.open())
  }

  override onPageClose(): void {
    mantle.stopMusic()
  }

  /** Opens the book at its start, without reading aloud. */
  reset(): void {
    this.pageIndex = 0
    // after a restart the finish page may ask for this before the book has been read from the phone
    if (!this.pages.length) return
    this.initPageUI()
    this.initParagraph(false)
  }

  private async open(): Promise<void> {
    this.folder = await folderOf(this.book)
    // The quiz reads its questions from this folder too and learns of it through the book record.
    this.book.resourceDir = this.folder
    const pages = await readPackage<Spread>(this.folder, 'config.json')
    if (this.destroyed) return
    if (!pages) {
      ViewUtil.tips({ content: '绘本页加载绘本资源出错' })
      this.resp.pagePrepared()
      this.close()
      return
    }
    this.pages = pages
    // A remembered page may not exist: nextPage leaves the index at pages.length when the book is
    // finished, so 10 spreads can bring back a 10, which becomes 0.
    if (!pages[this.pageIndex]) this.pageIndex = 0
    logged(this.submitDownLoadData())
    EventTrackingManager.startPictureBook(this.book)
    EventTrackingManager.startPictureBookPage(this.pageIndex + 1)
    await picturesInTime(this.keep(this.pageIndex))
    if (this.destroyed) return
    this.initPageUI()
    this.resp.pagePrepared()
    onMusicEnd(this, this.onMusicEnd)
    // Swipes are listened for after the first look. If the finish page already lies above, the
    // text appears without the voice.
    clock.frameOnce(FIRST_LOOK, this, () => {
      this._box_book.on('press', this, this.onMouseDown)
      this.initParagraph(!isOpen(PAGE_CONFIG.PICTURE_BOOK_FINISH))
    })
  }

  private close(): void {
    closePage(this)
  }

  // ---- pages

  private picturesOf(index: number): string[] {
    // An index outside the book gives an empty list, so keepNear may ask for page -1 or the one
    // after the last.
    return this.pages[index]?.imageUrl.map((path) => this.folder + path) ?? []
  }

  private initPageUI(): void {
    this.stopSound()
    this.paragraphIndex = 0
    const [left = '', right = ''] = this.picturesOf(this.pageIndex)
    this._img1.skin = left
    this._img2.skin = right
    this.keepNear()
  }

  private keep(...pages: number[]): Promise<void>[] {
    return pages.flatMap((index) => this.picturesOf(index)).map((path) => logged(this.resp.loadURLImage(path)))
  }

  /** Keeps the pictures of the pages before and after, so that none is blank when the child turns to it. */
  private keepNear(): void {
    this.keep(this.pageIndex + 1, this.pageIndex - 1)
  }

  /**
   * Goes on by paragraph first, then by spread. With 2 paragraphs on a spread the index runs 0, 1,
   * 2; the 2 is past the end, so the next spread is turned to and turnPage sets the paragraph back
   * to 0.
   */
  private nextPage(): void {
    this.paragraphIndex++
    this.stopSound()
    if (this.paragraphIndex < this.pages[this.pageIndex]!.data.length) {
      mantle.playSound(CUT_PAGE)
      this.initParagraph()
      return
    }
    this.pageIndex++
    EventTrackingManager.startPictureBookPage(this.pageIndex + 1)
    if (this.pageIndex < this.pages.length) this.turnPage(true)
    else this.finish()
  }

  private prePage(): void {
    if (this.paragraphIndex > 0) {
      this.paragraphIndex--
      mantle.playSound(CUT_PAGE)
      this.initParagraph()
    } else if (this.pageIndex > 0) {
      // Going back lands on the first paragraph of the spread before, not on its last.
      this.pageIndex--
      this.turnPage(false)
    } else ViewUtil.tips({ content: '前面没有了' })
  }

  private turnPage(forward: boolean): void {
    mantle.playSound(CUT_PAGE)
    this.paragraphIndex = 0
    // Must be set before initParagraph: the text is in after 300 ms and would let the finger in,
    // but the leaf needs twice that. flip itself enables touches at the end.
    this.flipping = true
    this.initParagraph()
    this.flip(forward)
    this.keepNear()
  }

  /** The leaf rises with the old picture and comes down on the other side with the new one. */
  private flip(forward: boolean): void {
    const { _img1: left, _img2: right, _img3: leaf } = this
    const [newLeft = '', newRight = ''] = this.picturesOf(this.pageIndex)
    const [from, to] = forward ? [right, left] : [left, right]
    const [uncovered, covering] = forward ? [newRight, newLeft] : [newLeft, newRight]
    const lay = (over: Image, skin: string, scaleX: number) => {
      // The leaf hangs at the spine: over the left page its right edge stays fixed, over the right
      // page its left edge, so it folds towards the middle.
      leaf.anchorX = over === left ? 1 : 0
      leaf.skin = skin
      leaf.scaleX = scaleX
    }
    // The leaf must take the old picture before the new one is laid beneath it. Going forward, the
    // old right picture folds away from the new right one, then the new left one unfolds over the
    // old left.
    lay(from, from.skin, 1)
    from.skin = uncovered
    tween.to(leaf, { scaleX: 0 }, TWEEN_TIME, undefined, () => {
      lay(to, covering, 0)
      tween.to(leaf, { scaleX: 1 }, TWEEN_TIME, undefined, () => {
        to.skin = covering
        leaf.skin = ''
        this.flipping = false
        this._box_book.mouseEnabled = true
      })
    })
  }

  private async finish(): Promise<void> {
    // until the finish page has set the book back to its start
    this._box_book.mouseEnabled = false
    readAbilities(this.book)
    logged(this.submitData())
    const opened = await openPage(PAGE_CONFIG.PICTURE_BOOK_FINISH, { data: this.book })
    if (opened || this.destroyed) return
    // The finish page did not open, so both steps of nextPage are taken back. With 10 spreads and
    // 3 paragraphs on the last, 10 and 3 become 9 and 2, the last paragraph again.
    this.pageIndex--
    this.paragraphIndex--
    this.initParagraph()
  }

  // ---- paragraphs

  private initParagraph(autoPlay = true): void {
    const { _lab_word: word, _box_book: book } = this
    this.stopSound()
    this._ske_finger.visible = false
    word.alpha = 0
    word.text = this.pages[this.pageIndex]!.data[this.paragraphIndex]!.paragraph
    book.mouseEnabled = false
    tween.clear(word)
    tween.to(word, { alpha: 1 }, TWEEN_TIME, undefined, () => {
      book.mouseEnabled = !this.flipping
      // The child may have tapped the play button during the fade; onPlay would then pause the
      // voice it has just started.
      if (autoPlay && !this.isPlayingSound) this.onPlay()
    })
  }

  /**
   * A toggle: the first tap plays, the second pauses, the third resumes. isPaused stays set after
   * resuming until silent clears it, so later taps resume instead of starting over.
   */
  private onPlay(): void {
    const paragraph = this.pages[this.pageIndex]?.data[this.paragraphIndex]
    if (!paragraph) return
    this.isPlayingSound = !this.isPlayingSound
    this._bt_playSound.skin = this.isPlayingSound ? PAUSE_SOUND : PLAY_SOUND
    if (!this.isPlayingSound) {
      mantle.pauseMusic()
      this.isPaused = true
    } else if (this.isPaused) mantle.resumeMusic()
    else mantle.playMusic(this.folder + paragraph.voiceUrl, 1)
  }

  private stopSound(): void {
    mantle.stopMusic()
    this.silent()
  }

  private silent(): void {
    this.isPlayingSound = false
    this.isPaused = false
    this._bt_playSound.skin = PLAY_SOUND
  }

  private onMusicEnd(): void {
    // the page of questions above has a voice, too
    if (!this.isPlayingSound && !this.isPaused) return
    this.silent()
    // No finger on the last spread, where no further one can be turned to.
    this._ske_finger.visible = this.pageIndex < this.pages.length - 1
  }

  // ---- the finger

  private onMouseDown({ stageX }: Touch): void {
    this.startX = stageX
    this.endX = undefined
    this.on('move', this, this.onMouseMove)
    this.on('release', this, this.onMouseUp)
    this.on('leave', this, this.onMouseUp)
  }

  private onMouseMove({ stageX }: Touch): void {
    this.endX = stageX
  }

  private onMouseUp(): void {
    this.off('move', this, this.onMouseMove)
    this.off('release', this, this.onMouseUp)
    this.off('leave', this, this.onMouseUp)
    // Without a move the way is 0, so a plain tap turns nothing. From 400 to 340 it is -60 and
    // goes on; from 400 to 460 it goes back.
    const way = (this.endX ?? this.startX) - this.startX
    if (way > SWIPE) this.prePage()
    if (way < -SWIPE) this.nextPage()
  }

  // ---- what the server remembers

  private async submitDownLoadData(): Promise<void> {
    const download = { pictureBookId: this.book.id, download: true }
    await send(PROTO.PICTURE_BOOK_UPDATE_USER_ACHIEVEMENT, download, { loading: false })
    Brio.eventBus.event(EVENT_NAME.FRSH_PICTURE_BOOK_HOME)
  }

  private async submitData(): Promise<void> {
    const pictureBookId = this.book.id
    const record = () =>
      send(PROTO.PICTURE_BOOK_UPDATE_USER_ACHIEVEMENT, { pictureBookId, ifRead: true }, { loading: false })
    // The refresh and the tracked end of reading wait until the record is delivered.
    await deliver(record, '提交绘本已读状态数据失败')
    Brio.eventBus.event(EVENT_NAME.FRSH_PICTURE_BOOK_HOME)
    EventTrackingManager.endPictureBook()
  }
}
