/*
 * Takes a book from the tap on a read button to the open reader. startRead first asks the server
 * whether the book has been paid for, then either downloads it or shows a notice that asks for
 * coins or for the sign-in. The notice's button comes back through callBack, which pays or leads
 * to the coin task. Both ways to an unlocked book end in downLoadPictureBookRes, which opens the
 * reader. The book is the caller's own object, and what is learnt about its payment is written
 * into it, so a later tap knows it.
 */
import {
  closePages,
  E_TYPE_DATA,
  GlobalDataCenter,
  load,
  logged,
  MySign,
  openCovered,
  PAGE_CONFIG,
  PROTO,
  refreshAssets,
  request,
  send,
  TRY_AGAIN,
  userId,
  ViewUtil,
} from '../../../core'
import type { ParamReqOpenUI } from '../../../framework'
import type { ReadingRecord } from '../../common/pictureBooks'
import { type BookRecord, UNLOCK_TYPE } from './book'
import { PictureBookManager } from './PictureBookManager'

/** What the button of an unlock notice does. */
enum ACTION {
  UNLOCK = 1,
  EARN_COINS = 2,
  SIGN = 4,
}

/**
 * An unknown balance counts as 0, so a book with a price then leads to earning coins.
 */
const coins = () => GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_ASSETS, 'golds') ?? 0

/** Reads a book from a page: unlocks it, fetches its package and opens the reader. */
export class BookStart {
  private book!: BookRecord
  private record: ReadingRecord = {}

  constructor(
    private readonly page: { readonly destroyed: boolean },
    private readonly own: ParamReqOpenUI,
    /** The pages that make room when the child goes to earn coins. */
    private readonly leaving: readonly ParamReqOpenUI[],
    /** The book is open in the reader. */
    private readonly onRead?: () => void,
  ) {}

  async startRead(book: BookRecord, record: ReadingRecord = {}): Promise<void> {
    this.book = book
    this.record = record
    // Comes before the choice below, because it may set ifCoinUnlock. Without an answer nothing is
    // offered, or a paid book could be sold twice.
    if (!(await this.learnWhetherPaid())) return
    if (this.isUnlocked) this.downLoadPictureBookRes()
    else if (Number(book.unlockType) === UNLOCK_TYPE.GOLDS) this.offer(book.unlockIntegral)
    else {
      const over = await MySign.isSignExpired()
      if (this.page.destroyed) return
      if (over) {
        // Once the sign-in days are over the book is sold for coins. The kind is changed in the
        // book itself, so the next tap goes straight to the offer.
        book.unlockType = UNLOCK_TYPE.GOLDS
        this.offer(book.unlockIntegral)
      } else this.notice('这个绘本只有|签到-#FF8400|后才能阅读哦', '确定', ACTION.SIGN)
    }
  }

  private get isUnlocked(): boolean {
    const { ifCoinUnlock, unlockType } = this.book
    // The kind may come as text, hence Number. A missing kind becomes NaN, is not in the list, and
    // so counts as free.
    return ifCoinUnlock || ![UNLOCK_TYPE.GOLDS, UNLOCK_TYPE.SIGN].includes(Number(unlockType))
  }

  private offer(price: number): void {
    const words = `这个绘本需要消耗|${price}金币-#FF8400|才能阅读，`
    // A balance equal to the price is enough: at a price of 30, 30 coins offer the unlocking and
    // 29 the task.
    if (coins() < price) this.notice(`${words}点击下方去领取任务吧`, '领取任务', ACTION.EARN_COINS)
    else this.notice(`${words}确定要解锁吗？`, '解锁', ACTION.UNLOCK)
  }

  private notice(noticeWord: string, btnLabel: string, type: ACTION): void {
    ViewUtil.showUnlockAlertView({
      noticeWord,
      btnLabel,
      callPage: this.own,
      callback: (action: { type: ACTION }) => logged(this.callBack(action)),
      cusParam: { type },
    })
  }

  /** The notice's button was tapped. */
  private async callBack({ type }: { type: ACTION }): Promise<void> {
    if (type === ACTION.UNLOCK) await this.requestGoldUnlock()
    if (type === ACTION.EARN_COINS && (await ViewUtil.goToSpiritBabyTask())) closePages(...this.leaving)
  }

  private async requestGoldUnlock(): Promise<void> {
    // The notice may have stood open for long, so the payment is checked once more right before
    // paying.
    if (!(await this.learnWhetherPaid())) return
    if (this.isUnlocked || (await this.pay())) this.downLoadPictureBookRes()
  }

  private async pay(): Promise<boolean> {
    const { book } = this
    // Remembered because another user may be logged in when the answer comes; the new balance must
    // not be written to that one.
    const payer = userId()
    // paid once, also when the page has closed or the download fails
    const paid = send(PROTO.PICTURE_BOOK_UNLOCK_GLOD, { id: book.id }).then(() => {
      book.ifCoinUnlock = true
      // The balance is read when the answer is there, not when the request is sent: 50 coins and a
      // price of 30 leave 20.
      const golds = coins() - book.unlockIntegral
      if (userId() === payer) logged(GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_ASSETS, { golds }))
      return true
    })
    return !!(await load(this.page, paid, { failed: '解锁失败' }))
  }

  /** An answer may have got lost, or another device of the family has paid since. False when the server doesn't say. */
  private async learnWhetherPaid(): Promise<boolean> {
    if (this.isUnlocked) return true
    const { book } = this
    const asked = request<BookRecord>(PROTO.PICUREBOOK_DETAIL, { id: book.id })
    const now = await load(this.page, asked, { failed: TRY_AGAIN })
    if (now?.ifCoinUnlock) {
      book.ifCoinUnlock = true
      // The payment was made without this code lowering the balance, so the balance is fetched
      // anew.
      refreshAssets()
    }
    return !!now
  }

  private downLoadPictureBookRes(): void {
    // Held in locals, so the reader opens with this book even if startRead has been called for
    // another one during the download.
    const { book, record: recordData } = this
    PictureBookManager.instacnce.downLoad({
      url: book.pictureBookResourceUrl,
      name: book.name,
      desc: book.summary,
      md5: book.resourceMd5,
      resourceCode: book.pictureBookResourceCode,
      callPage: this.own,
      callback: async () => {
        if (await openCovered(PAGE_CONFIG.PICTURE_BOOK_PAGE, { data: book, recordData })) this.onRead?.()
      },
    })
  }
}
