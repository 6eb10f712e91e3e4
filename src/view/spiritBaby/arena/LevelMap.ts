/*
 * Shows levels as stations on a map and opens the game of one that is tapped. setPageData places
 * the pet by the level played last, draws the stations from items and then listens for taps and
 * for EVENT_WATCH_UPDATE_LIST, which reloads the list and draws it again. A tap runs through
 * onNextPos to fly, and play starts only when the pet has landed. Subclasses supply panels,
 * stations and pet, as well as the game to open.
 */
import { Brio } from '../../../bridge'
import type { VxSkeleton } from '../../../components/VxSkeleton'
import type { PageEntry } from '../../../core'
import { ease, type Image, type Label, type Node, type Panel, tween, View } from '../../../engine'
import type { IUIPage, ParamCloseUI, ParamRespOpenUI } from '../../../framework'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import type { GameLevelItem } from '../Global'
import { glideShort } from './glideShort'
import { MAP_ART } from './layouts/levelMap'
import { backToHub, mayPlay, play, reload } from './levels'
import { shownScore } from './shownScore'

/**
 * A flight 300 across and 400 down is 500 long and takes 2.5 seconds.
 */
const MS_A_POINT = 5
/** A way of levels. The pet flies to the one that the child taps, and its game opens. */
export abstract class LevelMap extends View implements IUIPage {
  declare readonly btnBreak: Node
  protected items: GameLevelItem[] = []

  protected abstract readonly own: ParamCloseUI
  protected abstract readonly game: PageEntry<GameLevelItem>
  protected abstract get panels(): readonly Panel[]
  protected abstract get stations(): Node[]
  protected abstract get pet(): Node
  /** `last` is the level that was played last, -1 for none. */
  protected abstract placePet(last: number): void

  setPageData(resp: ParamRespOpenUI, items: GameLevelItem[]): void {
    const { stations } = this
    for (const { hScrollBar } of this.panels) glideShort(hScrollBar)
    this.items = items
    // Items beyond the last station are left out, so the index has a station or is -1.
    const last = items.slice(0, stations.length).findLastIndex(({ ifLastPoint }) => ifLastPoint)
    this.placePet(last)
    this.setLevelListData()
    for (const [i, station] of stations.entries()) station.on('click', this, this.onNextPos, [i])
    this.btnBreak.on('click', this, this.onClickColse)
    Brio.eventBus.on(EVENT_WATCH_UPDATE_LIST, this, this.updatelist)
    resp.pagePrepared()
  }

  async updatelist(): Promise<void> {
    if (await reload(this, this.items)) this.setLevelListData()
  }

  private setLevelListData(): void {
    for (const [i, station] of this.stations.entries()) {
      // A station without an item is drawn locked, with no hearts.
      const { unlock = false, bestMark = 0, score } = this.items[i] ?? {}
      const child = (name: string) => station.getChildByName(name)!
      for (const [j, heart] of child('xin').children.entries())
        (heart as Image).skin = `${MAP_ART}/${j < bestMark ? 'img_xinxin' : 'img_xinxi_h'}.png`
      // gray is also the state that onNextPos reads to tell whether the level is unlocked.
      station.gray = !unlock
      child('lock').visible = !unlock
      child('scoreBoard').visible = unlock
      ;(child('scoreBoard').getChildByName('score') as Label).text = `得分:${shownScore(score)}`
    }
  }

  private onNextPos(index: number): void {
    const station = this.stations[index]!
    if (!mayPlay(!station.gray)) return
    this.fly(station, () => play(this, this.game, this.items[index]!))
  }

  private get figure(): VxSkeleton {
    return this.pet.getChildByName('ske_jingling')!
  }

  protected fly(to: Node, then: () => void): void {
    const { pet, figure } = this
    // No second tap may come during the flight; the end of the tween allows taps again before it
    // calls then.
    this.mouseEnabled = false
    // Mirrored when the goal lies to the left.
    figure.scaleX = pet.x > to.x ? -1 : 1
    figure.play('fly_7j', true)
    const { x, y } = to
    const time = Math.hypot(x - pet.x, y - pet.y) * MS_A_POINT
    tween.to(pet, { x, y }, time, ease.linear, () => {
      this.mouseEnabled = true
      figure.play('7ji_idle', true)
      then()
    })
  }

  private onClickColse(): void {
    backToHub(this.own)
  }
}
