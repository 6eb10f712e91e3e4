/*
 * Fits the calculation levels into the common level map: it names the page of the map and that of
 * the game, and hands over the nodes that the map works with.
 */
import type { Node, Panel } from '../../../../engine'
import type { GameLevelItem } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { calculate_game_selectUI } from './layouts/calculate_game_selectUI'

declare module '../../../../core/pages/PageConfig' {
  interface PageParams {
    CALCULATE_GAME_SELECT: GameLevelItem[]
  }
}

/** The way of the calculation levels, two screens long. */
export class calculate_game_select extends calculate_game_selectUI {
  protected readonly own = PageConfig.CALCULATE_GAME_SELECT
  protected readonly game = PageConfig.CALCULATE

  protected get panels(): Panel[] {
    return [this.panel]
  }

  protected get stations(): Node[] {
    return this.list_box.children
  }

  protected get pet(): Node {
    return this.box_jingling
  }

  /**
   * An index without a station, such as -1, puts the pet on the start sign.
   */
  protected placePet(last: number): void {
    const { x, y } = this.stations[last] ?? this.start
    this.pet.pos(x, y)
  }
}
