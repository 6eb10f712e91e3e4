import { Brio, readLocalData } from '../../bridge'
import { storage } from '../../engine/common'
import { mantle, type ParamReqOpenUI } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter, userId } from '../family/GlobalDataCenter'
import { readRecord, writeRecord } from '../family/records'
import { isAtLesson, isOpen } from '../pages/isOpen'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { logged } from '../promises'
import { ConfigNet, IServerType } from '../server/ConfigNet'
import { PROTO } from '../server/paths'
import { REVIEW_TYPE } from '../vocabulary'
import { Activity } from './Activity'
import { MySign } from './MySign'

type Page = ParamReqOpenUI | null

/** Slots 1 to 3: campaign, forced review, sign-in. `order` is the next slot. */
interface Queue {
  order: number | null
  ran_1: Page
  ran_2: Page
  ran_3: Page
}
type Slot = 'ran_1' | 'ran_2' | 'ran_3'

const QUEUE = 'auto_open_info'
const TOKEN_LOGIN = 'isTokenLogin'
/** The shell sets it when the child comes back from one of the shell's pages. */
const BACK = 'back_from_original'

const empty: Queue = { order: null, ran_1: null, ran_2: null, ran_3: null }
const forgetBack = () => logged(Brio.setLocalData(BACK, null, 'app'))

/** Up to three pages that open one after another once a user has logged in. */
export class AutoOpenPage {
  static PAGE_TOTAL = 3

  /** Never rejects: a login waits for it. */
  static async initPageOrder(isTokenLogin = false): Promise<void> {
    writeRecord(QUEUE, empty)
    AutoOpenPage.PAGE_TOTAL = 3
    forgetBack()
    writeRecord(TOKEN_LOGIN, isTokenLogin)
    const child = userId()
    try {
      const [campaign, review, sign] = await Promise.all([
        Activity.enterActivity(true),
        AutoOpenPage.requestConstraintReview(),
        MySign.setSignDate(),
      ])
      if (userId() !== child) return
      const pages = [
        campaign !== false && campaign.taskList?.length ? Activity.autoOpenActivityPage(campaign) : false,
        review,
        sign && MySign.startSign(sign),
      ]
      const first = pages.findIndex((page) => !!page)
      const [ran_1, ran_2, ran_3] = pages.map((page) => page || null) as [Page, Page, Page]
      writeRecord(QUEUE, { order: first < 0 ? null : first + 1, ran_1, ran_2, ran_3 })
    } catch (error) {
      console.warn(error)
      writeRecord(QUEUE, empty)
    }
  }

  /** A review that the server demands before anything else. */
  static async requestConstraintReview(): Promise<ParamReqOpenUI | false> {
    const domain = ConfigNet.getInstance().getDomain(IServerType.SERVER_NORVANE)
    try {
      const { respData: items } = await mantle.reqProto<{ reviewType: REVIEW_TYPE }[] | null>({
        proto: PROTO.REVIEW_CONSTRAIN,
        domain,
      })
      if (!items?.length) return false
      const lessons = items[0]!.reviewType === REVIEW_TYPE.TYPE_1
      const page = lessons ? PAGE_CONFIG.REVIEW_COURSE : PAGE_CONFIG.WRONG_BOOK_REVIEW
      return { ...page, params: { data: lessons ? items.slice(0, 2) : items, force: true } }
    } catch (error) {
      console.warn('请求强制复习失败', error)
      return false
    }
  }

  /** Main pages call it when they are shown; queued pages, the lesson's page and the user centre when they close. */
  static AutoOpen(): void {
    const isNewUser = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'isNewUser')
    // a child who has just registered sees the main page first
    if (readRecord<boolean>(TOKEN_LOGIN) === false && isNewUser) {
      storage.set(TOKEN_LOGIN, '')
      return
    }
    logged(AutoOpenPage.openNext())
  }

  private static async openNext(): Promise<void> {
    if (await readLocalData(BACK, 'app')) {
      forgetBack()
      return
    }
    // a slow check of the cache may end in a lesson or in the user centre, whose pages call again when they close;
    // the shop and a cancelled download don't, and leave it to the next main page
    if (isAtLesson() || isOpen(PAGE_CONFIG.ME) || isOpen(PAGE_CONFIG.MALL_HOME)) return
    const queue = readRecord<Queue>(QUEUE)
    const order = queue?.order ?? 0
    const before = queue?.[`ran_${order - 1}` as Slot]
    // when that page closes, it opens the next one
    if (!queue || order > AutoOpenPage.PAGE_TOTAL || (before && isOpen(before))) return
    AutoOpenPage.judgeOpen(order, queue)
  }

  /** Opens the first filled slot from `order` on. */
  static judgeOpen(order: number, queue: Queue): boolean {
    for (let slot = order; slot <= AutoOpenPage.PAGE_TOTAL; slot++) {
      const page = queue[`ran_${slot}` as Slot]
      if (!page) continue
      writeRecord(QUEUE, { ...queue, order: slot + 1 })
      // the page before may have stood there overnight
      MySign.forgetYesterday()
      logged(mantle.openUI(page))
      return true
    }
    return false
  }

  static setPage(page: ParamReqOpenUI | undefined, index: 1 | 2 | 3): void {
    const queue = readRecord<Queue>(QUEUE) ?? empty
    writeRecord(QUEUE, page ? { ...queue, [`ran_${index}`]: page } : queue)
  }
}
