import {
  E_TYPE_DATA,
  GlobalDataCenter,
  MySign,
  PAGE_CONFIG,
  PROTO,
  request,
  type UnlockParam,
  ViewUtil,
} from '../../../core'
import { View } from '../../../engine'
import { mantle, type ParamReqOpenUI } from '../../../framework'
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

/** A page from which a book is read: unlocks it, fetches its package and opens the reader. */
export class BookStart extends View {
  declare protected readonly own: ParamReqOpenUI
  /** The pages that make room when the child goes to earn coins. */
  declare protected readonly leaving: readonly ParamReqOpenUI[]
  protected book?: BookRecord
  protected record: ReadingRecord = {}

  /** The book is open in the reader. */
  protected onRead(): void {}

  async startRead(): Promise<void> {
    const { book } = this
    if (!book) return
    const { unlockType, ifCoinUnlock, unlockIntegral: price } = book
    const costs = unlockType === UNLOCK_TYPE.GOLDS
    const comesBySign = unlockType === UNLOCK_TYPE.SIGN
    if (unlockType === UNLOCK_TYPE.FREE || unlockType === 3 || (ifCoinUnlock && (costs || comesBySign))) {
      this.downLoadPictureBookRes()
    } else if (costs) {
      const words = `这个绘本需要消耗|${price}金币-#FF8400|才能阅读，`
      if (coins() < price) this.notice(`${words}点击下方去领取任务吧`, '领取任务', ACTION.EARN_COINS)
      else this.notice(`${words}确定要解锁吗？`, '解锁', ACTION.UNLOCK)
    } else if (comesBySign) {
      const over = await MySign.isSignExpired()
      if (this.destroyed) return
      if (over) {
        book.unlockType = UNLOCK_TYPE.GOLDS
        await this.startRead()
      } else this.notice('这个绘本只有|签到-#FF8400|后才能阅读哦', '确定', ACTION.SIGN)
    }
  }

  /** The notice's button was tapped. */
  callBack({ type }: { type: ACTION }): void {
    if (type === ACTION.UNLOCK) this.requestGoldUnlock().catch(console.error)
    if (type === ACTION.EARN_COINS) this.earnCoins().catch(console.error)
  }

  async requestGoldUnlock(): Promise<void> {
    const book = this.book!
    try {
      await request(PROTO.PICTURE_BOOK_UNLOCK_GLOD, { id: book.id })
    } catch {
      ViewUtil.tips({ content: '解锁失败' })
      return
    }
    // paid once, also when the download fails
    book.ifCoinUnlock = true
    GlobalDataCenter.instance
      .setData(E_TYPE_DATA.TYPE_ASSETS, { golds: coins() - book.unlockIntegral })
      .catch(console.error)
    if (!this.destroyed) this.downLoadPictureBookRes()
  }

  downLoadPictureBookRes(): void {
    const book = this.book!
    PictureBookManager.instacnce.downLoad({
      url: book.pictureBookResourceUrl,
      name: book.name,
      desc: book.summary,
      md5: book.resourceMd5,
      resourceCode: book.pictureBookResourceCode,
      callPage: this.own,
      callback: () => this.openReader(book).catch(console.error),
    })
  }

  private async openReader(book: BookRecord): Promise<void> {
    const reader = PAGE_CONFIG.PICTURE_BOOK_PAGE
    Object.assign(reader, { playTrans: true, params: { data: book, recordData: this.record } })
    await mantle.openUI(reader)
    this.onRead()
  }

  private notice(noticeWord: string, btnLabel: string, type: ACTION): void {
    const { own: callPage, callBack: callback } = this
    const param: UnlockParam = { noticeWord, btnLabel, callPage, callback, cusParam: { type } }
    ViewUtil.showUnlockAlertView(param)
  }

  private async earnCoins(): Promise<void> {
    if (await ViewUtil.goToSpiritBabyTask()) closePages(this.leaving)
  }
}

/** Those that are open. */
export function closePages(pages: readonly ParamReqOpenUI[]): void {
  for (const page of pages) mantle.closeUI(page).catch(() => {})
}
