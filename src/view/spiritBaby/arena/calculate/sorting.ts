import { between } from '../../../../core/random'
import type { Image } from '../../../../engine'
import { mantle } from '../../../../framework'
import type { DragObj } from '../../../mini_game/DragObj'
import type { DragViewBox } from '../../../mini_game/DragViewBox'
import type { DropObj } from '../../../mini_game/DropObj'
import { twoFoods } from './foods'
import { GameMode } from './GameMode'

/** Each of the two boards holds so many. */
const ITEM_MAX = 10

/** Two kinds of food lie mixed: each belongs on a board of its own. */
export class SortingMode extends GameMode {
  declare readonly dv: DragViewBox

  private get shown(): DragObj[] {
    return (this.dv.BoxDrag.children as DragObj[]).filter(({ visible }) => visible)
  }

  override initGame(): void {
    const count = between(5, ITEM_MAX)
    const foods = twoFoods()
    mantle.getLogger().debug(`第一种图案:${foods[0]}\n第二种图案:${foods[1]}`)
    const tiles = this.dv.BoxDrag.children.slice(0, count) as DragObj[]
    const kinds = tiles.map(() => (between(1, 10) >= 5 ? 0 : 1))
    // both kinds have to be there
    if (new Set(kinds).size === 1) kinds[count - 1] = kinds[0] ? 0 : 1
    for (const [i, tile] of tiles.entries()) {
      const kind = kinds[i]!
      tile.visible = true
      tile.cusAttribute = kind
      tile.getChildAt<Image>(0).skin = foods[kind]!
    }
  }

  protected override isRight(): boolean {
    const boards = [0, ITEM_MAX].map((from) => this.onBoard(from))
    const placed = boards.flat().length
    return placed === this.shown.length && boards.every((board) => new Set(board).size === 1)
  }

  /** The kinds that lie on a board. */
  private onBoard(from: number): unknown[] {
    const places = this.dv.BoxDrop.children.slice(from, from + ITEM_MAX) as DropObj[]
    return places.flatMap((place) => this.dv.getDragByDrop(place)).map(({ cusAttribute }) => cusAttribute)
  }
}
