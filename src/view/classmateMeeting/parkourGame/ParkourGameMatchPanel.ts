/*
 * Prepares a race by settling its topic and its runners. The list opens at the furthest topic the
 * child may play, and a newly earned one is unlocked with an animation. Meanwhile a timer has the
 * empty places filled one after another, and each place reports when it is ready. The start button
 * works only when all places are filled and ready. Starting passes the runners, in the order of
 * their places, and the topic to the loading page.
 */
import { played } from '../../../components/played'
import { backTo, PAGE_CONFIG, type PageParams, switchPage, ViewUtil } from '../../../core'
import { clock } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { ClassmateMeetingUserDataManager as Manager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { givesWay } from '../givesWay'
import { sounds } from '../people'
import { ParkourGameMatchPanelUI } from './layouts/ParkourGameMatchPanelUI'
import { MatchAIDataManager } from './MatchAIDataManager'
import { type ParkourGameMatchRoleItem, READY, Relation } from './ParkourGameMatchRoleItem'
import { topics } from './topics'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    /** With a classmate who was asked to the race. */
    PARKOUR_GAME_MATCH_PANEL: { aiData?: MeetingClassUser }
  }
}

const UNLOCK_MS = 200
const MATCH_MS = 1000

/** Before the race: the child chooses a topic, and the opponents gather. */
export class ParkourGameMatchPanel extends ParkourGameMatchPanelUI implements IUIPage {
  /**
   * The last topic that was accepted, to which a refused choice falls back. It is -1 until the
   * first selection.
   */
  private lastSelectedPassIndex = -1

  private get slots(): ParkourGameMatchRoleItem[] {
    return this.roleBox.children as ParkourGameMatchRoleItem[]
  }

  setPageData(resp: ParamRespOpenUI, { aiData }: PageParams['PARKOUR_GAME_MATCH_PANEL']): void {
    if (givesWay(this, resp)) return
    mantle.playMusic(`${sounds}/class_pk_bg.mp3`)
    this.btnBack.on('click', this, this.onBack)
    this.btnStart.on('click', this, this.startGame)
    this.btnTips.on('click', this, () => this.showTips(true))
    this.btnCloseTips.on('click', this, () => this.showTips(false))
    this.btnBuy.on('click', this, this.gotoBuy)
    this.initPassList()
    this.initRoles(aiData)
    this.updateBtnStart()
    // Each tick starts the search for one empty place at most, so the opponents don't all turn up
    // together.
    clock.loop(MATCH_MS, this, this.startMatch)
    resp.pagePrepared()
  }

  override onPageClose(): void {
    mantle.stopMusic()
  }

  // ---- topics

  private initPassList(): void {
    const { passList } = this
    passList.renderHandler = (row, index) => this.onPassRender(row, index)
    passList.array = topics
    passList.selectEnable = true
    // The number of passed topics is also the index of the next one: 3 passed opens index 3. With
    // all passed, the last topic is taken.
    const open = Math.min(Manager.passPoint, topics.length - 1)
    // Set before the index below, so that the first selection also runs through the handler, which
    // stores the topic and writes its title.
    passList.selectHandler = (index) => this.onPassSelected(index)
    passList.selectedIndex = open
    passList.scrollTo(open)
  }

  private onPassRender(row: ParkourGameMatchPanel['passList']['cells'][number], index: number): void {
    const { passPoint, passPointNew } = Manager
    const locked = index > passPoint
    row.labTitle.text = topics[index]!
    row.box.gray = locked
    row.lock.visible = locked
    row.imgSelected.visible = index === this.passList.selectedIndex
    // With passPoint 2 and passPointNew 3, row 3 is still locked here and gets the animation. Once
    // passPoint has caught up, the row is no longer locked and this doesn't happen again.
    if (locked && index === passPointNew) clock.once(UNLOCK_MS, this, this.unlockLevel, [index])
  }

  /** The topic that the latest race has earned opens before the child's eyes. */
  private async unlockLevel(index: number): Promise<void> {
    // The row may have no cell at the moment. The animation then plays wherever it stands.
    const lock = this.passList.getCell(index)?.lock
    this.boxUnlock.visible = true
    if (lock) {
      // The lock and the animation have different parents, so the position goes by way of the
      // stage.
      const at = lock.toStage(lock.pivotX, lock.pivotY)
      const { x, y } = this.boxUnlock.fromStage(at.x, at.y)
      lock.visible = false
      this.skLock.pos(x, y)
    }
    await played(this.skLock, 'stand')
    // The page may have been closed while the animation was playing.
    if (this.destroyed) return
    this.boxUnlock.visible = false
    // Has to come before the selection, which would otherwise be refused as locked.
    Manager.passPoint = Manager.passPointNew
    this.passList.selectedIndex = index
  }

  private onPassSelected(index: number): void {
    // Also ends the second call that comes when a refused choice is set back below.
    if (index === this.lastSelectedPassIndex) return
    if (index > Manager.passPoint) {
      ViewUtil.tips({ content: '上一关还没有完成哦！' })
      mantle.stopAllSound()
      mantle.playSound(`${sounds}/level_unlock.mp3`, 1)
      this.passList.selectedIndex = this.lastSelectedPassIndex
      return
    }
    this.lastSelectedPassIndex = index
    this.labTitle.text = topics[index]!
  }

  // ---- players

  private initRoles(aiData?: MeetingClassUser): void {
    // The first place is the child's, and the race relies on that order. An invited classmate
    // takes the second, and the timer sees to those still empty.
    const [own, second] = this.slots
    own!.updateRole(Manager.myData, Relation.OWNER)
    if (aiData) second!.updateRole(aiData, Relation.CLASS)
    for (const slot of this.slots) slot.on(READY, this, this.updateBtnStart)
  }

  private startMatch(): void {
    this.slots.find(({ isEmpty }) => isEmpty)?.startMatch()
  }

  private updateBtnStart(): void {
    this.btnStart.disabled = !this.slots.every(({ isEmpty, isReady }) => !isEmpty && isReady)
  }

  // ---- ways out

  private async startGame(): Promise<void> {
    const subjectIndex = this.lastSelectedPassIndex
    const dataList = this.slots.map(({ data }) => data!)
    const race = { dataList, subjectIndex, subjectTitle: topics[subjectIndex]! }
    // The names of drawn opponents are forgotten only when the loading page has opened. After a
    // failed switch they still count as drawn.
    if (await switchPage(PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL, PAGE_CONFIG.PARKOUR_GAME_LOADING_PANEL, race))
      MatchAIDataManager.clearHasMatchNameList()
  }

  private onBack(): void {
    backTo(PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL, PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL)
  }

  private gotoBuy(): void {
    const from = PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL
    switchPage(from, PAGE_CONFIG.MALL_HOME, { from })
  }

  private showTips(shown: boolean): void {
    this.boxTips.visible = shown
    // the advert's cross lies over the one of a player
    if (!shown) this.roleBox.ignoreOldTaps()
  }
}
