/*
 * Sudoku whose regions are given cell by cell. The map step copies the area number of each parsed
 * record to its cell and picks the ground picture by it; judging then groups the cells by that
 * same number, so the map has to be applied first.
 */
import type { Image } from '../../../../engine'
import { mantle } from '../../../../framework'
import { art } from './constants'
import { groupsBy, isWhole } from './rules'
import { digitOf, sudo_default } from './sudo_default'

/** Regions of any shape take the place of boxes. */
export class sudo_sawtooth extends sudo_default {
  override applyMyself(): void {
    for (const [i, ground] of this.mWnd.boxAreaImg!.children.entries()) {
      const { area } = this.mSpaceMyarr[i]!
      this.cells[i]!.setArea(area)
      ;(ground as Image).skin = `${art}/config_1/sd1_pic_change_${area}.png`
      ground.visible = true
    }
  }

  override myTypeJudge(): boolean {
    const regions = groupsBy(this.cells, (cell) => cell.getArea()).map((region) => region.map(digitOf))
    const right = regions.every(isWhole)
    mantle.getLogger().info('{0} {1}', right, regions.join(' '))
    return right
  }
}
