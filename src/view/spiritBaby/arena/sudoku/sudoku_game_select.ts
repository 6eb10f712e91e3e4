import { Brio } from '../../../../bridge'
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { ease, type Image, type Label, type Node, tween } from '../../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../../framework'
import { EVENT_WATCH_UPDATE_LIST } from '../../constants'
import { type GameLevelItem, Global } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { getGameBehavior, saveOrUpdateLastPoint } from '../../requests'
import { refuse, refuseWithoutTask } from '../refuse'
import { art } from './constants'
import { sudoku_game_selectUI } from './layouts/sudoku_game_selectUI'

const dir = `${art}/select/image`
const MS_A_POINT = 5

/** The way of the sudoku levels, in three stretches of five stations. The pet flies to where the child taps. */
export class sudoku_game_select extends sudoku_game_selectUI implements IUIPage {
  private readonly stretches = [
    { panel: this.panel, start: this.start_1, end: this.end_1, pet: this.pet_1, title: '(初级)' },
    { panel: this.panel1, start: this.start_2, end: this.end_2, pet: this.pet_2, title: '(中级)' },
    { panel: this.panel2, start: this.start_3, end: this.end_3, pet: this.pet_3, title: '(高级)' },
  ] as const
  private readonly list_box = [this.box_item1, this.box_item2, this.box_item3].flatMap(({ children }) => children)
  private items: GameLevelItem[] = []
  private at = 0

  setPageData(resp: ParamRespOpenUI, items: GameLevelItem[]): void {
    this.items = Array.isArray(items) ? items : []
    const last = this.items.slice(0, this.list_box.length).findLastIndex(({ ifLastPoint }) => ifLastPoint)
    this.show(Math.max(0, Math.floor(last / 5)), this.list_box[last] ?? this.start_1)
    this.setLevelListData()
    for (const [i, station] of this.list_box.entries()) station.on('click', this, this.onNextPos, [i])
    this.end_1.on('click', this, this.leave, [1])
    this.start_2.on('click', this, this.leave, [0])
    this.end_2.on('click', this, this.leave, [2])
    this.start_3.on('click', this, this.leave, [1])
    this.btnBreak.on('click', this, this.onClickColse)
    Brio.eventBus.on(EVENT_WATCH_UPDATE_LIST, this, this.updatelist)
    resp.pagePrepared()
  }

  onPageClose(): void {
    Brio.eventBus.off(EVENT_WATCH_UPDATE_LIST, this, this.updatelist)
  }

  async updatelist(): Promise<void> {
    const items = await getGameBehavior({ gameId: 1 })
    if (this.destroyed) return
    this.items = items
    this.setLevelListData()
  }

  private setLevelListData(): void {
    for (const [i, station] of this.list_box.entries()) {
      const { unlock = false, bestMark = 0, score = 0 } = this.items[i] ?? {}
      const child = (name: string) => station.getChildByName(name)!
      for (const [j, heart] of child('xin').children.entries())
        (heart as Image).skin = `${dir}/${j < bestMark ? 'img_xinxin' : 'img_xinxi_h'}.png`
      station.gray = !unlock
      child('lock').visible = !unlock
      child('scoreBoard').visible = unlock
      ;(child('scoreBoard').getChildByName('score') as Label).text = `得分:${score}`
    }
  }

  private show(index: number, place: Node): void {
    this.at = index
    const { pet, title } = this.stretches[index]!
    for (const [i, { panel }] of this.stretches.entries()) panel.visible = i === index
    pet.pos(place.x, place.y)
    this.label_level.text = title
  }

  private onNextPos(index: number): void {
    const station = this.list_box[index]!
    if (Global.IsGetItem) {
      refuseWithoutTask()
      return
    }
    if (station.gray) {
      refuse('上一关还没有完成哦！', 'spiritBaby/arena/sound/shangyiguanmeiyouwancheng.mp3')
      return
    }
    this.fly(station, () => {
      const item = this.items[index]!
      const { gameId, gameConfigId } = item
      saveOrUpdateLastPoint({ gameId, gameConfigId }).catch(console.error)
      mantle.openUI({ ...PageConfig.SODUKU_CONTROL, params: item, playTrans: true }).catch(console.error)
    })
  }

  private leave(to: number): void {
    const { start, end } = this.stretches[this.at]!
    const on = to > this.at
    this.fly(on ? end : start, () => {
      const next = this.stretches[to]!
      this.show(to, on ? next.start : next.end)
    })
  }

  private fly(to: Node, then: () => void): void {
    const { pet } = this.stretches[this.at]!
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
    mantle.switchUI(PageConfig.SUDOKU_GAME_SELECT, PageConfig.NEW_PKMAIN).catch(console.error)
  }
}
