/*
 * Shows the levels as a row of cards and starts the game of the card that is tapped. The page
 * keeps the item array it is given, and the list draws its cells from it through the render
 * handler. A click goes through the lock check and a page lookup before `play` takes over. When
 * the update event arrives, the same array goes through `reload` and the row is filled again.
 */
import { Brio } from '../../../../bridge'
import { type PageEntry, ViewUtil } from '../../../../core'
import { stage, type Touch } from '../../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../../framework'
import { EVENT_WATCH_UPDATE_LIST } from '../../constants'
import type { GameLevelItem } from '../../Global'
import { PageConfig, type PageKey } from '../../PageConfig'
import { NOT_READY } from '../backToMap'
import { backToHub, mayPlay, play, reload } from '../levels'
import { shownScore } from '../shownScore'
import { difficult_selectUI } from './layouts/difficult_selectUI'

type GameKey = Extract<PageKey, `GAME_${number}`>

/**
 * Gives GAME_n pages one level item as their parameter and this page the whole array, so a wrong
 * argument fails to compile.
 */
declare module '../../../../core/pages/PageConfig' {
  interface PageParams extends Record<GameKey, GameLevelItem> {
    DIFFICULT_SELECT: GameLevelItem[]
  }
}

const dir = 'spiritBaby/arena/watch_game/main/image'

/** The row of observation games, one card a game. */
export class difficult_select extends difficult_selectUI implements IUIPage {
  private items: GameLevelItem[] = []

  setPageData(resp: ParamRespOpenUI, params: GameLevelItem[]): void {
    const scale = stage.width / this.bg.width
    this.bg.scaleX = scale
    this.bg.scaleY = scale
    this.items = params
    resp.pagePrepared()
    // Both handlers are set before the array, so the first cells drawn already have them.
    this.levelList.renderHandler = (cell, index) => this.updateLevelListItem(cell, index)
    this.levelList.mouseHandler = (touch, index) => this.onLevelListMosuse(touch, index)
    this.setLevelListData(this.items)
    this.btnBreak.on('click', this, this.onClickColse)
    // An empty list falls back to 0, which has no title, so the skin stays as it is.
    const title = { 2: 'topic', 3: 'topic1' }[this.items[0]?.gameId ?? 0]
    if (title) this._title.skin = `${dir}/${title}.png`
    this.levelList.scrollTo(this.getListDatabestMarkIndex())
    Brio.eventBus.on(EVENT_WATCH_UPDATE_LIST, this, this.updatelist)
  }

  setLevelListData(items: GameLevelItem[]): void {
    this.levelList.array = items
  }

  /** The card played last. */
  getListDatabestMarkIndex(): number {
    // findLastIndex gives -1 when no card is marked; the row then starts at card 0.
    return Math.max(
      0,
      this.items.findLastIndex(({ ifLastPoint }) => ifLastPoint),
    )
  }

  updateLevelListItem(cell: difficult_select['levelList']['cells'][number], index: number): void {
    const { gameLevelName, bestMark, score, unlock, ifLastPoint } = this.levelList.array[index] as GameLevelItem
    cell.level.text = gameLevelName
    // With a bestMark of 2, hearts 0 and 1 are full and heart 2 is empty.
    for (const [i, heart] of [cell.h1, cell.h2, cell.h3].entries())
      heart.skin = `${dir}/${i < bestMark ? 'xin' : 'kongxin'}.png`
    cell.score.text = `得分:${shownScore(score)}`
    cell.board.skin = `${dir}/${unlock ? 'level_open' : 'level_lock'}.png`
    for (const part of [cell.level, cell.xin, cell.scoreBoard, cell.score]) part.visible = unlock
    cell.guang.visible = unlock && ifLastPoint
  }

  onLevelListMosuse({ type }: Touch, index: number): void {
    if (type !== 'click') return
    const item = this.levelList.array[index] as GameLevelItem
    if (!mayPlay(item.unlock)) return
    // The position in the row picks the game, not gameConfigId: index 0 opens GAME_1. Reordering
    // the items would therefore open other games.
    const page: PageEntry<GameLevelItem> | undefined = PageConfig[`GAME_${index + 1}` as GameKey]
    if (!page) {
      ViewUtil.toast({ content: NOT_READY })
      return
    }
    play(this, page, item)
  }

  async updatelist(): Promise<void> {
    if (await reload(this, this.items)) this.setLevelListData(this.items)
  }

  onClickColse(): void {
    backToHub(PageConfig.DIFFICULT_SELECT)
  }
}
