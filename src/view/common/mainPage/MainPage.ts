/*
 * Holds the behaviour that both main pages inherit. The constructor parks the side bar, the menu
 * and the user's button off the stage and wires their taps; the slide-in, the music and the
 * sign-in check wait until a subclass calls them. Changes of the user record arrive through
 * update, and the page's own entry travels along with each page switch. Closing has to undo the
 * observer and stop the music.
 */
import '../../../components/ScaleButton'
import { Brio, type StoreType } from '../../../bridge'
import {
  Activity,
  ConfigNet,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  IServerType,
  isOpen,
  logged,
  MySign,
  type Observer,
  PAGE_CONFIG,
  type PageParams,
  readRecord,
  stretch,
  switchPage,
  type UserRecord,
} from '../../../core'
import {
  clock,
  type Image,
  type Label,
  type List,
  type Node,
  stage,
  storage,
  type Touch,
  tween,
  View,
} from '../../../engine'
import { mantle, type ParamReqOpenUI } from '../../../framework'
import { INNER, OUTER } from './places'
import { openCourseReview, openWrongBook } from './reviews'

const SLIDE = 500
/**
 * Serves both as the storage key and as the name of the event, so whoever changes the stored value
 * has to send the event too, or the red point stays as it was.
 */
const POINT = 'activity_btn_point'

/** What both main pages offer round their row of cards: the user's button, the side menu, sign-in and campaign. */
export class MainPage extends View implements Observer {
  /**
   * Declared without emitting a field: super() has already filled these nodes, and a plain field
   * could reset them to undefined.
   */
  declare readonly _list: List
  declare readonly _bt_user: Node
  declare readonly _img_user: Image
  declare readonly _label_font: Label
  declare readonly _img_celan: Node
  declare readonly _box_rightDown: Node
  declare readonly _box_rightDown_branch: Node
  declare readonly _bt_expand: Node
  declare readonly _bt_review: Node
  declare readonly _bt_classmate: Node
  declare readonly _bt_shop: Node
  declare readonly _bt_reviewCourse: Node
  declare readonly _bt_wrongBook: Node
  declare readonly _btn_sign: Node
  declare readonly _btn_activity: Node
  declare readonly img_red_point: Node

  /** The page's own entry of the page table, by which other pages lead back to it. */
  declare protected readonly own: ParamReqOpenUI
  declare protected readonly music: string
  declare protected readonly reviewFailure: string

  /**
   * Runs before the fields of a subclass are set, so nothing here may read own, music or
   * reviewFailure. The handlers read them later, when they are called.
   */
  constructor() {
    super()
    const avatar = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA, 'userAvatarUrl')
    if (avatar) this._img_user.skin = avatar
    this._bt_user.on('click', this, this.onUserClick)
    for (const button of [this._bt_expand, this._bt_review, this._bt_classmate, this._bt_shop])
      button.on('click', this, this.onCeLanBtnClick)
    this._bt_reviewCourse.on('click', this, this.onEnterReviewCourse)
    this._bt_wrongBook.on('click', this, this.onEnterWrongBook)
    this._list.hScrollBarSkin = ''
    this._list.renderHandler = (cell) => this.onListRenderHandler(cell)
    // a tap between the buttons reaches no card below; a drag that begins there still moves the row
    this._img_celan.on('press', this, (touch: Touch) => this._list.event('press', touch))
    // Left edges on the right edge of the stage: both wait just out of sight until slideIn.
    this._img_celan.parent!.x = this._box_rightDown.x = stage.width
    // Mirrors the layout's place to the other side of the left edge: 145 becomes -135, which for a
    // centred button 270 wide puts its right edge at 0.
    this._bt_user.x = 10 - this._bt_user.x
    GlobalDataCenter.instance.regObserver(this, [E_TYPE_DATA.TYPE_USER_DATA])
  }

  /**
   * The record may hold only what changed; a missing or empty picture or name leaves the one on
   * show.
   */
  update(_type: E_TYPE_DATA, { userAvatarUrl, userName }: Partial<UserRecord>): void {
    if (userAvatarUrl) this._img_user.skin = userAvatarUrl
    if (userName) this._label_font.text = userName
  }

  override onPageClose(): void {
    GlobalDataCenter.instance.rmObserver(this)
    mantle.stopMusic()
  }

  protected onListRenderHandler(_cell: Node): void {}
  protected onUserClick(): void {}

  /** Leaves the login to the shell, which sends it with its own requests. */
  protected storeLogin(store: StoreType): void {
    const value = {
      authorization: GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'loginToken'),
      userId: GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA, 'userId'),
      serviceDomain: ConfigNet.getInstance().getDomain(IServerType.SERVER_NORVANE),
    }
    logged(Brio.setLocalData('orra_user_info', value, store))
  }

  // ---- music

  /** Not before the opening video has ended. */
  protected async startMusic(): Promise<void> {
    const key = EVENT_NAME.OPENNING_VIDEO_END
    if (GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_STATUS, key)) {
      this.playMusic()
      return
    }
    // Listens before the stored flag is read, so that a video ending during the read isn't missed.
    Brio.eventBus.once(key, this, this.onOpenningVideoEnd)
    // A failed read counts as no flag: the listener stays and the music waits for the event.
    const stored = await mantle.loadJsonDataFromRam({ key }).catch(() => null)
    if (!stored?.value || this.destroyed) return
    Brio.eventBus.off(key, this, this.onOpenningVideoEnd)
    this.playMusic()
  }

  private onOpenningVideoEnd(): void {
    // a lesson that has closed meanwhile has started the music already
    if (!mantle.isMusicOn()) this.playMusic()
  }

  private playMusic(): void {
    // a lesson's page is silent, and gives the music back when it closes
    if (!isOpen(PAGE_CONFIG.COURSE_DETAIL)) mantle.playMusic(this.music)
  }

  // ---- what slides in

  protected slideInLater(): void {
    clock.once(1000, this, this.slideIn)
  }

  protected slideIn(): void {
    const { _img_celan: bar, _box_rightDown: menu, _bt_user: user } = this
    // The extra 1 leaves the last column beyond the edge: a bar 79 wide stops at 78 from it.
    tween.to(bar.parent!, { x: stage.width - bar.width + 1 }, SLIDE)
    tween.to(menu, { x: stage.width - menu.width }, SLIDE)
    tween.to(user, { x: user.width / 2 + 10 }, SLIDE)
  }

  protected async onSign(): Promise<void> {
    const over = await MySign.isSignExpired({ loading: false })
    // The page may have closed while the answer was on its way, and must not get listeners or
    // tweens then.
    if (this.destroyed) return
    if (!over) this.offer(this._btn_sign, OUTER, () => MySign.openPage(this.own))
    this.onActivity(over ? OUTER : INNER)
  }

  private onActivity(place: number): void {
    const campaign = readRecord<{ activity_overdue?: boolean }>('Activity_info')
    // The layout hides the button, so without a stored campaign, or with an overdue one, it just
    // stays hidden.
    if (!campaign || campaign.activity_overdue) return
    this.offer(this._btn_activity, place, () => Activity.openActivityPage(this.own))
    this.activity_btn_point()
    Brio.eventBus.on(POINT, this, this.activity_btn_point)
  }

  private activity_btn_point(): void {
    this.img_red_point.visible = storage.get(POINT) === 'true'
  }

  private offer(button: Node, place: number, open: () => unknown): void {
    button.visible = true
    // These buttons are anchored at their centre, so one of 126 starts with its left edge 63
    // beyond the stage.
    button.x = stage.width + button.width
    button.on('click', this, open)
    // The place is in units of the design and has to be stretched: 1200 at a stretch of 1.1
    // becomes 1320.
    tween.to(button, { x: place * stretch.x }, SLIDE)
  }

  // ---- the side menu

  protected showCelanBranchBox(show: boolean, name?: string): void {
    const { _box_rightDown_branch: branches } = this
    if (!show) {
      branches.visible = false
      return
    }
    if (!name) {
      mantle.getLogger().error('showCelanBranchBox value 为 true，showBoxName必填')
      return
    }
    branches.visible = true
    // The name of the tapped button picks the branch of the same name. A name without a match
    // would leave the box visible with nothing in it.
    for (const branch of branches.children) branch.visible = branch.name === name
  }

  /** A touch anywhere else closes the branch. */
  protected closeBranch(): void {
    this.showCelanBranchBox(false)
  }

  private onCeLanBtnClick({ currentTarget: button }: Touch): void {
    // Folds the branch before anything else, so it is closed on the way to another page; a second
    // tap on review opens it again at once.
    this.closeBranch()
    const from = this.own
    if (button === this._bt_review) this.showCelanBranchBox(true, button.name)
    if (button === this._bt_classmate) this.enterClassmates({ data: { from } })
    if (button === this._bt_shop) this.enterShop({ from })
    if (button === this._bt_expand) switchPage(from, PAGE_CONFIG.EXPANDHOME, { from })
  }

  protected enterClassmates(params: PageParams['CLASSMATE_MEETING_HOME_PANEL']): void {
    switchPage(this.own, PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL, params)
  }

  protected enterShop(params: PageParams['MALL_HOME']): void {
    switchPage(this.own, PAGE_CONFIG.MALL_HOME, params)
  }

  private onEnterReviewCourse(): void {
    this.closeBranch()
    openCourseReview(this.own, this.reviewFailure)
  }

  protected onEnterWrongBook(): void {
    this.closeBranch()
    this.openWrongBook()
  }

  protected openWrongBook(): void {
    openWrongBook(this.own)
  }

  // ---- the row of cards

  /** The row ends before its last card does, and the background drifts from edge to edge meanwhile. */
  protected drift(background: Node): void {
    const { scrollBar, cells, length } = this._list
    const { value } = scrollBar
    // Cards of 300 and a length of 8 give 300 * 5 + 50 = 1550.
    const limit = (cells[0]?.width ?? 0) * (length - 3) + 50
    // Pulled back past the start, or with a row too short to scroll, the background stays where it
    // is.
    if (value < 0 || limit <= 0) return
    if (value > limit) scrollBar.value = limit
    const at = Math.min(value, limit)
    // With a limit of 1550, a background of 2000 and a page of 1334, a value of 775 gives x =
    // -333. Past the end of the bar the background rests.
    if (at <= scrollBar.max) background.x = (-(background.width - this.width) * at) / limit
  }
}
