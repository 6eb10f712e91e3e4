/*
 * Lets the child pick a bedtime story by category, starting at the place of the last visit.
 * Opening fetches covers first and shows the page, then asks for the visit record, the categories
 * and the cards in that order, because tabs and scrolling need the ids from the record. A tap on a
 * tab swaps the cards; a tap on a card opens the story unless it is closed. The place is sent to
 * the server when a tab or story is opened and on the way back. Meanwhile a pair of eyes blinks on
 * a timer and reacts to dragging.
 */
import {
  backTo,
  E_TYPE_DATA,
  GlobalDataCenter,
  load,
  logged,
  type Observer,
  PAGE_CONFIG,
  PROTO,
  picturesInTime,
  request,
  type ShareReply,
  switchPage,
  ViewUtil,
} from '../../../core'
import { clock, type Image, type Label, type Node, pointer, stage, type Touch, tween } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import { SleepStoryHomeUI, storyPictures } from './layouts/SleepStoryHomeUI'
import { isClosed, loadCards, offerSharing, recordShare, type StoryCard, tell, UNLOCK } from './story'

/** Ticks of half a second between two blinks. */
const BLINK_AFTER = 8
/** How long the page waits for its covers, of which there are many. */
const PATIENCE = 3000
/**
 * The resting place of the eyes. Shifts are counted from here and not from where they are, so they
 * can't drift.
 */
const EYES = { x: 332, y: 165 }
const ASIDE = 20
/** The eyes look down while a category is fetched. */
const DOWN = 10

const kinds: Readonly<Record<number, string>> = {
  [UNLOCK.FREE]: '免费',
  [UNLOCK.SHARE]: '分享',
  [UNLOCK.SIGN]: '签到',
}

interface Category {
  id: number
  subCategoryName: string
  ifShow: boolean
}

interface Tab {
  m_btn: string
  /** 1 for the chosen one. */
  m_alpha: number
  m_id: number
}

/** Where the child was last time; a first visit has no record. */
interface ViewRecord {
  lastSubCategoryId?: number | null
  lastViewId?: number | null
}

/** Where the child chooses a bedtime story. */
export class SleepStoryHome extends SleepStoryHomeUI implements IUIPage, Observer {
  /**
   * Static, so it outlives the page. Hidden categories stay in it, so a card's category name is
   * found even where there is no tab.
   */
  static sleepStoryCategoryList: Category[] = []

  /**
   * Half-second ticks since the last blink or drag.
   */
  private miyanCount = 0
  private _lastSubCategoryId = 0
  private _lastViewId = 0
  private down_x = 0
  private dragbool = false
  /**
   * Set by a tap on a tab and not cleared again: from then on new cards no longer scroll the lists
   * back to the last visit.
   */
  private clickbool = false
  private list_data: Tab[] = []
  /** The category asked for last; replies for others are dropped. */
  private wanted = 0

  static findCategoryById(id: number): Category | undefined {
    return SleepStoryHome.sleepStoryCategoryList.find((category) => category.id === id)
  }

  setPageData(resp: ParamRespOpenUI): void {
    const { tab_list: tabs, list_book: cards } = this
    // On a stage 1000 high, box_move lands at about 736 and box_book at about 571.
    this.box_move.y = stage.height / 2 + stage.height / 4.232
    this.box_book.y = stage.height / 1.75
    this.img_move.width = stage.width
    // Hidden until setBookListIndex has scrolled them, so the child doesn't see them jump.
    tabs.visible = cards.visible = false
    this._bt_back.on('click', this, this.onBack)
    tabs.mouseHandler = (touch, i) => this.onTab_listMosuse(touch, i)
    cards.mouseHandler = (touch, i) => this.onBook_listMosuse(touch, i)
    tabs.renderHandler = (cell, i) => this.updateTabItem(cell, i)
    cards.renderHandler = (cell, i) => this.updateBookItem(cell, i)
    cards.scrollBar.changeHandler = (value) => {
      this.img_move.x = -value
    }
    mantle.playMusic('pages/expand/sleepStory/sleepStoryHome/sound/bg.mp3', 0)
    this.on('release', this, this.onBgOut)
    this.on('leave', this, this.onBgOut)
    this.on('move', this, this.onMOve)
    GlobalDataCenter.instance.regObserver(this, [E_TYPE_DATA.TYPE_USER_DATA])
    clock.loop(500, this, this.yanjingTime)
    logged(this.begin(resp))
  }

  /** The child may have won a story meanwhile. */
  update(): void {
    this.reload()
  }

  // ---- what there is to hear

  private async begin(resp: ParamRespOpenUI): Promise<void> {
    ViewUtil.showLoading()
    try {
      // These cards serve only to fetch covers ahead; showCards fills the list later.
      const stories = await loadCards(this, 0, '网络不好，请求失败')
      if (this.destroyed) return
      if (!stories) {
        this.leave()
        return
      }
      // so that no card is blank while the child scrolls
      const covers = stories.map(({ m_coverUrl }) => logged(resp.loadURLImage(m_coverUrl)))
      await picturesInTime(covers, PATIENCE)
      if (this.destroyed) return
      // The page can be seen from here on, but the loading sign stays until the record, the
      // categories and the cards are dealt with.
      resp.pagePrepared()
      const record = await load(this, request<ViewRecord>(PROTO.STORY_GETVIEWRECORD))
      this._lastSubCategoryId = record?.lastSubCategoryId ?? 0
      this._lastViewId = record?.lastViewId ?? 0
      await this.showCategories()
    } finally {
      // This also runs on the early returns above, which would otherwise leave the loading sign
      // standing.
      ViewUtil.hideLoading()
    }
  }

  private async showCategories(): Promise<void> {
    const categories = await load(this, request<Category[]>(PROTO.CATEGORYLIST), { failed: '请求数据出错', tell })
    if (offerAgain(this.box_book, this.showCategories, categories, this)) return
    SleepStoryHome.sleepStoryCategoryList = categories
    this.setTabListData(categories)
    await this.showCards(this._lastSubCategoryId)
  }

  private setTabListData(categories: Category[]): void {
    // Hidden categories get no tab, so a tab's index is not a category's index. With 3 shown, 5
    // hidden and 8 shown, tab 1 is category 8; that is why each tab carries its own id.
    this.list_data = categories
      .filter(({ ifShow }) => ifShow)
      .map(({ id, subCategoryName }) => ({
        m_btn: subCategoryName,
        m_alpha: id === this._lastSubCategoryId ? 1 : 0.5,
        m_id: id,
      }))
    this.tab_list.array = this.list_data
  }

  private async showCards(subCategoryId: number): Promise<void> {
    // Set before the wait, so that the latest tap wins: after taps on 3 and then 8, a late reply
    // for 3 finds 8 here and is dropped.
    this.wanted = subCategoryId
    const cards = await loadCards(this, subCategoryId)
    if (this.destroyed || this.wanted !== subCategoryId) return
    // Done before the check for missing cards, so the eyes look up again after a failed request
    // too.
    this.box_yan.y = EYES.y
    // the stories of another category can still be heard
    offerAgain(this.box_book, this.reload, cards ?? this.list_book.array[0], this)
    if (!cards) return
    for (const card of cards)
      card.subCategoryName = SleepStoryHome.findCategoryById(card.m_subCategoryId)?.subCategoryName
    this.list_book.array = cards
    if (!this.clickbool) this.setBookListIndex(cards)
  }

  private reload(): Promise<void> {
    return this.showCards(this.wanted)
  }

  /** Scrolls to the category and the story of the last visit. */
  private setBookListIndex(cards: StoryCard[]): void {
    const { tab_list: tabs, list_book: books } = this
    // An id that isn't in the list gives -1, which becomes 0: the list then starts at its first
    // entry.
    tabs.scrollTo(Math.max(0, getListIndex(this.list_data, this._lastSubCategoryId)))
    books.scrollTo(Math.max(0, getListIndex(cards, this._lastViewId)))
    tabs.visible = books.visible = true
    // Needs the filled list, whose scroll range it adds. With a stage 750 wide and a range of 1200
    // the image is 1950 wide, so at full scroll, moved to -1200, it still reaches the right edge.
    this.img_move.width = stage.width + books.scrollBar.max
  }

  private updateTabItem(cell: Node, index: number): void {
    const { m_btn, m_alpha } = this.list_data[index]!
    // Relies on the order in the layout: the plate is the first child, the label the second.
    const [plate, word] = cell.children as [Image, Label]
    plate.skin = `${storyPictures}/${m_alpha === 1 ? 'img_k2.png' : 'img_k3.png'}`
    word.color = m_alpha === 1 ? '#04236D' : '#32B9FB'
    word.text = m_btn
  }

  private updateBookItem(cell: Node, index: number): void {
    const story = this.list_book.array[index] as StoryCard
    const part = <Part extends Node>(name: string) => cell.getChildAt(0).getChildByName<Part>(name)!
    part<Image>('m_img').skin = story.m_coverUrl
    part<Label>('m_title').text = story.m_name
    part<Image>('m_xiaodi').skin = `${storyPictures}/img_type${story.m_unlockType}.png`
    part<Label>('m_type').text = kinds[story.m_unlockType] ?? ''
    part('m_read').visible = story.m_ifRead
    part('m_lock').visible = !story.m_ifUnlock
  }

  // ---- the finger

  private onTab_listMosuse({ type }: Touch, i: number): void {
    if (type !== 'click') return
    this.box_yan.y = EYES.y + DOWN
    this.clickbool = true
    this.showListType(i)
    const { m_id } = this.list_data[i]!
    this.showCards(m_id)
    // The 0 says that no story of this category has been opened yet, so the next visit starts at
    // its first card.
    this.on_send_story_recordView(m_id, 0)
  }

  private showListType(chosen: number): void {
    // Changes the tabs in place. The same mark of 1 picks the skin and colour, and tells
    // getShowTabBtnId which category is chosen.
    this.list_data.forEach((tab, i) => {
      tab.m_alpha = i === chosen ? 1 : 0.5
    })
    this.tab_list.refresh()
  }

  private onBook_listMosuse({ type }: Touch, i: number): void {
    if (type === 'press') {
      // Where the finger went down decides which way the eyes turn in onMOve.
      this.down_x = pointer.x
      this.dragbool = true
    }
    if (type !== 'click') return
    const story = this.list_book.array[i] as StoryCard
    // The callback is for a story that sharing can open; the page changes only if isClosed says
    // no.
    if (!isClosed(story, PAGE_CONFIG.SLEEPSTORYHOME, () => this.share(story))) this.openSleepStoryPage(story)
  }

  private share(story: StoryCard): void {
    offerSharing(story, PAGE_CONFIG.SLEEPSTORYHOME, (reply) => logged(this.on_send_shareRecord(reply, story)))
  }

  private async on_send_shareRecord(reply: ShareReply, { m_id }: StoryCard): Promise<void> {
    // Only a recorded share reloads the cards, since the new lock state comes from the server.
    if (await recordShare(reply, m_id)) await this.reload()
  }

  private openSleepStoryPage({ m_id }: StoryCard): void {
    // Sent before the page changes, while the chosen tab can still be read.
    this.on_send_story_recordView(this.getShowTabBtnId(), m_id)
    const arr = this.list_book.array as StoryCard[]
    switchPage(PAGE_CONFIG.SLEEPSTORYHOME, PAGE_CONFIG.SLEEPSTORYPAGE, { id: m_id, arr })
  }

  private getShowTabBtnId(): number | undefined {
    // Undefined if no tab is marked, as when the last category is now hidden.
    return this.list_data.find(({ m_alpha }) => m_alpha === 1)?.m_id
  }

  private on_send_story_recordView(lastSubCategoryId: number | undefined, lastViewId: number): void {
    // Nobody waits for this and a failure is ignored: all that is lost is the place to start from
    // next time.
    request(PROTO.STORY_RECORDVIEW, { lastSubCategoryId, lastViewId }, { loading: false }).catch(() => {})
  }

  private onBack(): void {
    const { list_book: books } = this
    // The leftmost card in view stands for the place, as none was opened. An empty list has no
    // such card and gives 0.
    const first = books.array[books.startIndex] as StoryCard | undefined
    this.on_send_story_recordView(this.getShowTabBtnId(), first?.m_id ?? 0)
    this.leave()
  }

  private leave(): void {
    backTo(PAGE_CONFIG.SLEEPSTORYHOME, PAGE_CONFIG.EXPANDHOME)
  }

  // ---- the eyes

  private yanjingTime(): void {
    // While a finger drags, the count stands still and no blink starts. Otherwise the eighth tick,
    // after 4 seconds, closes the eyes.
    if (this.dragbool || ++this.miyanCount < BLINK_AFTER) return
    const { box_yan: eyes } = this
    eyes.x = EYES.x
    tween.to(eyes, { scaleY: 0 }, 250, undefined, () => {
      // Counting starts anew once the eyes are shut. That takes 250 ms, less than a tick, so the
      // next tick can't start a second blink.
      this.miyanCount = 0
      this.dragbool = false
      tween.to(eyes, { scaleY: 1 }, 250)
    })
  }

  private onMOve({ stageX }: Touch): void {
    // The eyes turn against the finger: left of the press they go to 352, otherwise to 312.
    if (this.dragbool) this.box_yan.x = EYES.x + (stageX < this.down_x ? ASIDE : -ASIDE)
  }

  private onBgOut(): void {
    // Release and leave come from the whole page, so those without a press on a card are passed
    // over.
    if (!this.dragbool) return
    this.dragbool = false
    this.miyanCount = 0
    this.box_yan.x = EYES.x
  }
}

const getListIndex = (list: readonly { m_id: number }[], id: number) => list.findIndex(({ m_id }) => m_id === id)
