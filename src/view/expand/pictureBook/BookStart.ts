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
  thisUser,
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
    if (book.isPaidPerhaps && !(await this.learnWhetherPaid(TRY_AGAIN))) return
    const { ifCoinUnlock, unlockIntegral: price } = book
    const unlockType = Number(book.unlockType)
    const costs = unlockType === UNLOCK_TYPE.GOLDS
    const comesBySign = unlockType === UNLOCK_TYPE.SIGN
    if (ifCoinUnlock || (!costs && !comesBySign)) {
      this.downLoadPictureBookRes()
    } else if (costs) {
      const words = `这个绘本需要消耗|${price}金币-#FF8400|才能阅读，`
      if (coins() < price) this.notice(`${words}点击下方去领取任务吧`, '领取任务', ACTION.EARN_COINS)
      else this.notice(`${words}确定要解锁吗？`, '解锁', ACTION.UNLOCK)
    } else {
      const over = await MySign.isSignExpired()
      if (this.page.destroyed) return
      if (over) {
        book.unlockType = UNLOCK_TYPE.GOLDS
        await this.startRead(book, record)
      } else this.notice('这个绘本只有|签到-#FF8400|后才能阅读哦', '确定', ACTION.SIGN)
    }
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
    const { book } = this
    book.isPaidPerhaps = true
    const payer = thisUser()
    // paid once, also when the page has closed or the download fails
    const paid = send(PROTO.PICTURE_BOOK_UNLOCK_GLOD, { id: book.id }).then(() => {
      Object.assign(book, { ifCoinUnlock: true, isPaidPerhaps: false })
      const golds = coins() - book.unlockIntegral
      if (!payer.destroyed) logged(GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_ASSETS, { golds }))
      return true
    })
    if (await load(this.page, paid, { failed: '解锁失败' })) this.downLoadPictureBookRes()
    else await this.learnWhetherPaid()
  }

  /** Whether the server has answered. */
  private async learnWhetherPaid(failed?: string): Promise<boolean> {
    const { book } = this
    const now = await load(this.page, request<BookRecord>(PROTO.PICUREBOOK_DETAIL, { id: book.id }), { failed })
    if (!now) return false
    book.isPaidPerhaps = false
    if (now.ifCoinUnlock) {
      book.ifCoinUnlock = true
      refreshAssets()
    }
    return true
  }

  private downLoadPictureBookRes(): void {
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
