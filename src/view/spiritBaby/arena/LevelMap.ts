import { Brio } from '../../../bridge'
import type { VxSkeleton } from '../../../components/VxSkeleton'
import { ease, type Image, type Label, type Node, tween, View } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { type GameLevelItem, Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { getGameBehavior, saveOrUpdateLastPoint } from '../requests'
import { MAP_ART } from './layouts/levelMap'
import { refuseLocked, refuseWithoutTask } from './refuse'

const MS_A_POINT = 5

/** A way of levels. The pet flies to the one that the child taps, and its game opens. */
export class LevelMap extends View implements IUIPage {
  declare readonly btnBreak: Node
  protected items: GameLevelItem[] = []

  // ---- what each map adds

  protected readonly gameId: number = 0
  protected readonly own: 'SUDOKU_GAME_SELECT' | 'CALCULATE_GAME_SELECT' = 'SUDOKU_GAME_SELECT'
  protected readonly game: 'SODUKU_CONTROL' | 'CALCULATE' = 'SODUKU_CONTROL'
  protected get stations(): Node[] {
    return []
  }
  protected get pet(): Node {
    return this
  }
  /** Of the level that was played last; -1 for none. */
  protected placePet(_last: number): void {}

  setPageData(resp: ParamRespOpenUI, items: GameLevelItem[]): void {
    const { stations } = this
    this.items = Array.isArray(items) ? items : []
    this.placePet(this.items.slice(0, stations.length).findLastIndex(({ ifLastPoint }) => ifLastPoint))
    this.setLevelListData()
    for (const [i, station] of stations.entries()) station.on('click', this, this.onNextPos, [i])
    this.btnBreak.on('click', this, this.onClickColse)
    Brio.eventBus.on(EVENT_WATCH_UPDATE_LIST, this, this.updatelist)
    resp.pagePrepared()
  }

  onPageFold(): void {}
  onPageUnfold(): void {}

  onPageClose(): void {
    Brio.eventBus.off(EVENT_WATCH_UPDATE_LIST, this, this.updatelist)
  }

  async updatelist(): Promise<void> {
    const items = await getGameBehavior({ gameId: this.gameId }).catch(console.error)
    if (!items || this.destroyed) return
    this.items = items
    this.setLevelListData()
  }

  private setLevelListData(): void {
    for (const [i, station] of this.stations.entries()) {
      const { unlock = false, bestMark = 0, score = 0 } = this.items[i] ?? {}
      const child = (name: string) => station.getChildByName(name)!
      for (const [j, heart] of child('xin').children.entries())
        (heart as Image).skin = `${MAP_ART}/${j < bestMark ? 'img_xinxin' : 'img_xinxi_h'}.png`
      station.gray = !unlock
      child('lock').visible = !unlock
      child('scoreBoard').visible = unlock
      ;(child('scoreBoard').getChildByName('score') as Label).text = `得分:${score}`
    }
  }

  private onNextPos(index: number): void {
    const station = this.stations[index]!
    if (Global.IsGetItem) {
      refuseWithoutTask()
      return
    }
    if (station.gray) {
      refuseLocked()
      return
    }
    this.fly(station, () => {
      const item = this.items[index]!
      const { gameId, gameConfigId } = item
      saveOrUpdateLastPoint({ gameId, gameConfigId }).catch(console.error)
      mantle.openUI({ ...PageConfig[this.game], params: item, playTrans: true }).catch(console.error)
    })
  }

  protected fly(to: Node, then: () => void): void {
    const { pet } = this
    const figure = pet.getChildByName('ske_jingling') as VxSkeleton
    this.mouseEnabled = false
    figure.scaleX = pet.x > to.x ? -1 : 1
    figure.play('fly_7j', true)
    const { x, y } = to
    tween.to(pet, { x, y }, Math.hypot(x - pet.x, y - pet.y) * MS_A_POINT, ease.linear, () => {
      this.mouseEnabled = true
      figure.play('7ji_idle', true)
      then()
    })
  }

  private onClickColse(): void {
    Global.saveBackBool = false
    mantle.switchUI(PageConfig[this.own], PageConfig.NEW_PKMAIN).catch(console.error)
  }
}
