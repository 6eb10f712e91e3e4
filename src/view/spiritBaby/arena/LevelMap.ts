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

const MS_A_POINT = 5
/** How far from a station's middle the pet stands, so that it hides nothing of it. */
const BESIDE = 112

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
    const last = items.slice(0, stations.length).findLastIndex(({ ifLastPoint }) => ifLastPoint)
    this.placePet(last)
    if (stations[last]) Object.assign(this.figure, this.standing(stations[last]))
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
      const { unlock = false, bestMark = 0, score } = this.items[i] ?? {}
      const child = (name: string) => station.getChildByName(name)!
      for (const [j, heart] of child('xin').children.entries())
        (heart as Image).skin = `${MAP_ART}/${j < bestMark ? 'img_xinxin' : 'img_xinxi_h'}.png`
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

  /** Where the figure stands from the pet's place, at twice the scale: on a sign, but beside a station, where it hides no higher one. */
  private standing(place: Node): { x: number; y: number } {
    const { stations } = this
    if (!stations.includes(place)) return { x: 0, y: -90 }
    const left = place.x - BESIDE
    const hides = place.parent!.children.some(({ x, y }) => y < place.y && Math.abs(x - left) < BESIDE)
    return { x: (hides ? 2 : -2) * BESIDE, y: 40 }
  }

  protected fly(to: Node, then: () => void): void {
    const { pet, figure } = this
    this.mouseEnabled = false
    figure.scaleX = pet.x > to.x ? -1 : 1
    figure.play('fly_7j', true)
    const { x, y } = to
    const time = Math.hypot(x - pet.x, y - pet.y) * MS_A_POINT
    tween.to(figure, this.standing(to), time)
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
