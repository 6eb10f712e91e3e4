/*
 * Colours the cages, shows their sums and checks them. Cells, puzzle entries and the children of
 * boxAreaImg share one order, so a single index finds all three.
 */
import type { FontClip, Image } from '../../../../engine'
import { art } from './constants'
import { groupsBy } from './rules'
import { digitOf, sudo_default } from './sudo_default'

/** Grounds of the cages by theme, for the colours from 1. */
const bgImgConfig: Record<number, readonly string[]> = {
  4: ['change_1', 'y3', 'y7', 'y8', 'y9'].map((name) => `config_4/sd4_pic_${name}`),
  5: ['haung', 'lan', 'fen', 'lv', 'zi'].map((name) => `config_5/shudu_pic4_shashou${name}`),
  6: ['6_shashoufen', '6_shashouhaung', '6_shashoulv', '6_shashouzi', '_shashoulan'].map(
    (name) => `config_6/shudu_pic${name}`,
  ),
}

/** The digits of a cage add up to its sum. */
export class sudo_killer extends sudo_default {
  override applyMyself(): void {
    const { cells, mSpaceMyarr, mWnd } = this
    const skins = bgImgConfig[mWnd.zOrder]!
    // smaller digits leave room for the sum
    const scale = cells[0]!.scaleX * 0.8
    for (const [i, place] of mWnd.boxAreaImg!.children.entries()) {
      const { area, color, sum } = mSpaceMyarr[i]!
      cells[i]!.scale(scale)
      cells[i]!.setArea(area)
      ;(place.getChildByName('bgSsa') as Image).skin = `${art}/${skins[color! - 1]}.png`
      const label = place.getChildByName('fontson') as FontClip
      label.value = sum
      // A cell without a sum, or with 0, shows no label.
      label.visible = !!sum
    }
  }

  override myTypeJudge(): boolean {
    const cells = this.cells.map((cell, i) => ({ ...this.mSpaceMyarr[i]!, digit: digitOf(cell) }))
    // Sums are added and digits taken away, so it doesn't matter which cell of the cage carries
    // the sum. With 10 on the first cell and digits 7 and 3, the rest goes 3, then 0, and the cage
    // is right.
    return groupsBy(cells, ({ area }) => area).every(
      (cage) => cage.reduce((rest, { sum = 0, digit }) => rest + sum - digit, 0) === 0,
    )
  }
}
