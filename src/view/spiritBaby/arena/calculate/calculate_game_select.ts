import type { Node } from '../../../../engine'
import type { ParamRespOpenUI } from '../../../../framework'
import type { GameLevelItem } from '../../Global'
import { calculate_game_selectUI } from './layouts/calculate_game_selectUI'

/** The way of the calculation levels, two screens long. */
export class calculate_game_select extends calculate_game_selectUI {
  protected override readonly gameId = 3
  protected override readonly own = 'CALCULATE_GAME_SELECT'
  protected override readonly game = 'CALCULATE'

  protected override get stations(): Node[] {
    return this.list_box.children
  }

  protected override get pet(): Node {
    return this.box_jingling
  }

  override setPageData(resp: ParamRespOpenUI, items: GameLevelItem[]): void {
    Object.assign(this.panel.hScrollBar, { elasticDistance: 0, elasticBackTime: 1, rollRatio: 0.5 })
    super.setPageData(resp, items)
  }

  protected override placePet(last: number): void {
    const { x, y } = this.stations[last] ?? this.start
    this.pet.pos(x, y)
  }
}
