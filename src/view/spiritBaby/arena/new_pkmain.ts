/*
 * Runs the arena's main page, where one game card is open and the week's ranking is shown. On
 * opening it starts two independent requests, one for the total score and a possible weekly
 * reward, one for the ranking, and opens the card at `Global.saveRamdomIndex`. A tap on a card
 * first passes `isOpen`, then loads that game's levels and switches to its map.
 * `Global.saveBackBool` decides whether the card is opened by an animation or at once.
 */
import { anywhere, load, openPage, type PageEntry, refreshAssets, switchPage, TRY_AGAIN } from '../../../core'
import { type Node, stage } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { careScene } from '../errand'
import { type GameLevelItem, Global } from '../Global'
import { openPet } from '../openPet'
import { PageConfig } from '../PageConfig'
import { type ArenaRankEntry, gameHome, getGameBehavior, getGameRank, sendGameRewardByWeek } from '../requests'
import { new_pkmainUI } from './layouts/new_pkmainUI'
import { refuse, refuseWithoutTask } from './refuse'
import { shownScore } from './shownScore'

/**
 * The last place that still counts as ranked.
 */
const LAST_RANK = 100

/** The arena: the week's ranking, and the one open game in which the child can win what the pet lacks. */
export class new_pkmain extends new_pkmainUI implements IUIPage {
  /**
   * Stays null until the ranking is loaded; `updateListItem` compares each row with it to colour
   * the child's own.
   */
  private currentUser: ArenaRankEntry | null = null

  setPageData(resp: ParamRespOpenUI): void {
    this._list.renderHandler = (cell, index) => this.updateListItem(cell, index)
    this.getData()
    const scale = stage.width / this.bg.width
    this.bg.scaleX = scale
    this.bg.scaleY = scale
    this.showOpenCard()
    // The number in brackets is handed to the handler as `gameId`. It is one more than the card's
    // index in `showOpenCard`.
    this.btnObserve.on('click', this, this.onClickObserve, [2])
    this.btnCalculate.on('click', this, this.onClickCalculate, [3])
    this.btnSodoku.on('click', this, this.onClickSodoku, [1])
    this.btnMemory.on('click', this, this.onClickbtnMemory)
    this.btnBreak.on('click', this, this.onClickBreak)
    this.btn_help.on('click', this, () => openPage(PageConfig.PK_MAIN_HELP))
    resp.pagePrepared()
  }

  /**
   * The next opening draws the card with the animation, unless the flag is set to false meanwhile,
   * as `backToHub` does when a child returns from a map.
   */
  override onPageClose(): void {
    Global.saveBackBool = true
  }

  getData(): void {
    this.loadHome()
    this.loadRank()
  }

  onClickSodoku(gameId: number): void {
    this.choose(this.btnSodoku, gameId, PageConfig.SUDOKU_GAME_SELECT)
  }

  onClickObserve(gameId: number): void {
    this.choose(this.btnObserve, gameId, PageConfig.DIFFICULT_SELECT)
  }

  onClickCalculate(gameId: number): void {
    this.choose(this.btnCalculate, gameId, PageConfig.CALCULATE_GAME_SELECT)
  }

  onClickbtnMemory(): void {
    this.isOpen(this.btnMemory)
  }

  onClickBreak(): void {
    Global.saveBackBool = true
    openPet(PageConfig.NEW_PKMAIN, careScene(Global.saveGetItemId))
  }

  /**
   * Sets every look both ways, so a cell that showed another row before keeps no colour, medal or
   * number from it.
   */
  updateListItem(cell: new_pkmain['_list']['cells'][number], index: number): void {
    const { userId, userName, rankingNum, totalScore } = this._list.array[index] as ArenaRankEntry
    const own = userId === this.currentUser?.userId
    for (const text of [cell.paiming, cell.username, cell.score]) {
      text.color = own ? '#ffd80b' : '#4582C6'
      text.stroke = own ? 3 : 0
    }
    cell.skin.skin = `spiritBaby/arena/image/${index % 2 ? 6 : 7}.png`
    const medals = [cell.img_paiming_1, cell.img_paiming_2, cell.img_paiming_3]
    for (const [i, medal] of medals.entries()) medal.visible = rankingNum === i + 1
    // Places 1 to 3 show a medal and an empty number; from place 4 the medal box is hidden and the
    // number is written.
    cell.box_paiming.visible = rankingNum <= medals.length
    cell.paiming.text = rankingNum > medals.length ? rankingNum : ''
    cell.username.text = userName
    cell.score.text = shownScore(totalScore)
  }

  /** The reward comes also when the child has gone on meanwhile. */
  private async loadHome(): Promise<void> {
    const home = await load(anywhere, gameHome())
    if (!home) return
    // The request isn't bound to this page, so the page may be gone when the answer comes.
    if (!this.destroyed) this.starNum.text = shownScore(home.totalScore)
    // Goes on only if a reward was earned and has not been sent yet.
    if (!home.ifAchieveRewards || home.ifSendRewards) return
    const reward = await load(anywhere, sendGameRewardByWeek())
    if (!reward) return
    refreshAssets()
    openPage(PageConfig.PKMAINREWARD, reward)
  }

  private async loadRank(): Promise<void> {
    const ranks = await load(this, getGameRank())
    if (!ranks) return
    const { currentUser, userList } = ranks
    this.paiming.text = currentUser?.rankingNum
    this.username.text = currentUser?.userName
    this.score.text = currentUser && shownScore(currentUser.totalScore)
    // Zero points never count as ranked: place 100 with 5 points does, place 100 with 0 or place
    // 101 doesn't.
    this.status.text = currentUser?.totalScore && currentUser.rankingNum <= LAST_RANK ? '已上榜' : '未上榜'
    // Set before the list gets its rows, because drawing a row reads it to find the child's own.
    this.currentUser = currentUser
    this._list.array = userList
  }

  private showOpenCard(): void {
    const index = Global.saveRamdomIndex
    // An index of -1 finds no card, so none is opened and the child hears that there is no task.
    const card = [this.btnSodoku, this.btnObserve, this.btnCalculate][index]
    const open = () => {
      this.ske_suiji.visible = false
      if (!card) return
      card.gray = false
      card.getChildByName('lock')!.visible = false
    }
    // Index 0 plays `chooce_1` once, and `open` runs when it stops. Until then the card is still
    // gray, so a tap on it is refused like one on a closed card.
    if (card && Global.saveBackBool) {
      this.ske_suiji.addStopEvent(this, open)
      this.ske_suiji.play(`chooce_${index + 1}`, false)
      return
    }
    open()
    if (!card) refuseWithoutTask()
  }

  /**
   * Asks for the missing task first, since without one all cards are gray and the advice to try
   * another game would mislead.
   */
  private isOpen(card: Node): boolean {
    if (Global.saveRamdomIndex === -1) refuseWithoutTask()
    else if (card.gray) refuse('试试别的游戏吧!', 'spiritBaby/tb_sprite/sound/shishibeideyouxi.mp3')
    else return true
    return false
  }

  private async choose(card: Node, gameId: number, map: PageEntry<GameLevelItem[]>): Promise<void> {
    if (!this.isOpen(card)) return
    const levels = await load(this, getGameBehavior({ gameId }), { failed: TRY_AGAIN })
    // Without levels the arena simply stays. The array becomes the map's page parameters, which
    // `reload` later changes in place.
    if (levels) switchPage(PageConfig.NEW_PKMAIN, map, levels)
  }
}
