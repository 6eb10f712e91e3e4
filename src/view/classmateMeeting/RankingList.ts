/*
 * Shows a ranking under two tabs, one fed by `setData`, the other asked from the server when first
 * opened. `showTab` hands the rows to the list, which draws its cells through `onRender`, and
 * writes the child's own place through `myRankingInfo`. `setData` has to come first: tabs and
 * arrow do nothing until `me` is set. The arrow only announces its state on the event bus; moving
 * the list is left to the listener.
 */
import { Brio } from '../../bridge'
import { load, PROTO, send } from '../../core'
import type { Touch } from '../../engine'
import { fitPicture } from '../common/fitPicture'
import type { MeetingClassUser } from './ClassmateMeetingUserDataManager'
import { RankingListUI } from './layouts/RankingListUI'
import { pictures } from './people'

export const CLASSMEETING_ARROW = 'classmeeting_arrow'

/**
 * Types the event's payload, the 0 or 1 of `allow_status`.
 */
declare module '../../bridge/eventBus' {
  interface BusEvents {
    [CLASSMEETING_ARROW]: number
  }
}

const HEAD = 54
/** The faces of other children are loaded from such addresses alone. */
const headAddress = /^https?:\/\/[\w@\-+&#/%?=~|!:,.;]+\.(jpeg|png|jpg)$/
const SHOWN = 30
const LAST = 1000

const colours = { mine: ['#9C4600', '#DE7005'], others: ['#E0750E', '#F7AC2B'] } as const

type Tab = 'tab_0' | 'tab_1'

/** Best times: of the class, and of all children. It slides out of the room's way. */
export class RankingList extends RankingListUI {
  private me?: MeetingClassUser
  private classRows: readonly MeetingClassUser[] = []
  /** Loaded when the child first taps its tab. */
  private allRows?: readonly MeetingClassUser[]
  private meAmongAll?: MeetingClassUser
  private last_index: Tab = 'tab_1'
  /** 0 shown, 1 slid away. */
  private allow_status = 0

  constructor() {
    super()
    this.list_rank.renderHandler = (cell, index) => this.onRender(cell, index)
    this.box_tab.on('click', this, this.onTab)
    this.box_arrow.on('click', this, this.onArrow)
  }

  setData(meetingClassUserList: readonly MeetingClassUser[], userInfo: MeetingClassUser): void {
    this.me = userInfo
    this.classRows = meetingClassUserList
    this.showTab('tab_1')
  }

  private showTab(tab: Tab): void {
    const all = tab === 'tab_0'
    this.last_index = tab
    this.tab_all_on.visible = all
    this.tab_all_off.visible = !all
    this.tab_class_on.visible = !all
    this.tab_class_off.visible = all
    // the last row can be scrolled up from under the child's own place
    this.list_rank.array = [...((all ? this.allRows : this.classRows) ?? []), {}]
    this.myRankingInfo(all ? this.meAmongAll : this.me)
  }

  private async onTab({ target }: Touch): Promise<void> {
    const tab = target?.name as Tab
    // Leaves out taps before `setData`, on the tab already open, and on parts of the box that are
    // no tab. The name comes from whatever was touched, so the cast holds only once the pattern
    // has matched.
    if (!this.me || tab === this.last_index || !/^tab_[01]$/.test(tab)) return
    if (tab === 'tab_1' || this.allRows || (await this.loadAll())) this.showTab(tab)
  }

  /** A failed request leaves the tab as it was: the next tap asks again. */
  private async loadAll(): Promise<boolean> {
    const reply = await load(this, send<MeetingClassUser[] | null>(PROTO.GET_FULL_SERVICE_USER))
    if (!reply) return false
    const all = reply.respData ?? []
    this.allRows = all.slice(0, SHOWN)
    // Sought in the whole reply, not in the 30 rows kept, so a child at place 240 still sees its
    // own rank.
    this.meAmongAll = all.find(({ userId }) => userId === this.me!.userId)
    return true
  }

  private myRankingInfo(user?: MeetingClassUser): void {
    const { userHeadImage, userName, gameLevel } = this.me!
    // A missing or null time means no race yet. With a time, rank 1000 is written as it is and
    // 1001 becomes `1000+`.
    const placed = typeof user?.grade === 'number'
    const known = placed && user.rank <= LAST
    this.lab_me_rank.text = known ? user.rank : placed ? `${LAST}+` : '未参与'
    this.lab_me_rank.fontSize = known ? 30 : 28
    this.lab_me_name.text = userName
    this.lab_me_lev.text = `Lv ${gameLevel}`
    fitPicture(this.img_me_head, userHeadImage ?? '', HEAD)
  }

  private onRender(cell: RankingList['list_rank']['cells'][number], index: number): void {
    const user = this.list_rank.array[index] as Partial<MeetingClassUser>
    // The blank last row has no `userId`: its cell keeps its room but can't be seen. Alpha is set
    // both ways, as a cell may show the blank row once and a child later.
    cell.alpha = user.userId ? 1 : 0
    if (!user.userId) return
    const { rank = 0, userName, gameLevel, userHeadImage = '' } = user
    const mine = user.userId === this.me!.userId
    cell.img_rank.visible = rank <= 3
    if (rank <= 3) cell.img_rank.skin = `${pictures}/rank_${rank}.png`
    cell.lab_rank.text = rank > 3 ? rank : ''
    cell.rank_item_me.visible = mine
    cell.img_me.visible = mine
    cell.img_sameclass.visible = !mine && user.classId === this.me!.classId
    // An address that ends in `.gif`, or goes on after `.png`, fails the test and leaves the face
    // empty.
    fitPicture(cell.head, headAddress.test(userHeadImage) ? userHeadImage : '', HEAD)
    cell.lab_username.text = userName
    cell.lab_lv.text = `Lv ${gameLevel}`
    const [name, level] = mine ? colours.mine : colours.others
    cell.lab_username.color = name
    cell.lab_lv.color = level
  }

  private onArrow(): void {
    if (!this.me) return
    this.allow_status = 1 - this.allow_status
    this.img_arrow.scaleX = this.allow_status ? -1 : 1
    Brio.eventBus.event(CLASSMEETING_ARROW, this.allow_status)
  }
}
