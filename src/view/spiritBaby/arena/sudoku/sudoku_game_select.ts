/*
 * Shows the sudoku levels as three scrolling panels, of which one is visible at a time. The index
 * of the current stretch decides which pet, signs and title are in use. Taps on the inner signs
 * make the pet fly there, and on landing the neighbouring stretch is shown with its own pet at the
 * matching end.
 */
import type { Node, Panel } from '../../../../engine'
import type { ParamRespOpenUI } from '../../../../framework'
import type { GameLevelItem } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { sudoku_game_selectUI } from './layouts/sudoku_game_selectUI'

declare module '../../../../core/pages/PageConfig' {
  interface PageParams {
    SUDOKU_GAME_SELECT: GameLevelItem[]
  }
}

/** A pet that stands nearer to a side of the screen is scrolled to the middle. */
const MARGIN = 200

/** The way of the sudoku levels, in three stretches of five stations. */
export class sudoku_game_select extends sudoku_game_selectUI {
  protected readonly own = PageConfig.SUDOKU_GAME_SELECT
  protected readonly game = PageConfig.SODUKU_CONTROL
  private readonly stretches = [
    { panel: this.panel, start: this.start_1, end: this.end_1, pet: this.pet_1, title: '(初级)' },
    { panel: this.panel1, start: this.start_2, end: this.end_2, pet: this.pet_2, title: '(中级)' },
    { panel: this.panel2, start: this.start_3, end: this.end_3, pet: this.pet_3, title: '(高级)' },
  ] as const
  private at = 0

  protected get panels(): Panel[] {
    return this.stretches.map(({ panel }) => panel)
  }

  protected get stations(): Node[] {
    return [this.box_item1, this.box_item2, this.box_item3].flatMap(({ children }) => children)
  }

  protected get pet(): Node {
    return this.stretches[this.at]!.pet
  }

  override setPageData(resp: ParamRespOpenUI, items: GameLevelItem[]): void {
    super.setPageData(resp, items)
    // The first start and the last end get no listener, as no stretch lies beyond them.
    this.end_1.on('click', this, this.leave, [1])
    this.start_2.on('click', this, this.leave, [0])
    this.end_2.on('click', this, this.leave, [2])
    this.start_3.on('click', this, this.leave, [1])
  }

  protected placePet(last: number): void {
    // Index 7 gives stretch 1 and its third station. With -1 the division gives -1, which is
    // raised to 0, and the missing station is replaced by the first start.
    this.show(Math.max(0, Math.floor(last / 5)), this.stations[last] ?? this.start_1)
  }

  private show(index: number, place: Node): void {
    this.at = index
    for (const [i, { panel }] of this.stretches.entries()) panel.visible = i === index
    const { panel, pet, title } = this.stretches[index]!
    pet.pos(place.x, place.y)
    this.label_level.text = title
    const bar = panel.hScrollBar
    // At a width of 1334 the pet may be up to 467 from the middle. At x 1177 with the bar at 0 it
    // is 510 away, so the bar goes to 510.
    if (Math.abs(pet.x - bar.value - this.width / 2) > this.width / 2 - MARGIN) bar.value = pet.x - this.width / 2
  }

  private leave(to: number): void {
    const { start, end } = this.stretches[this.at]!
    const on = to > this.at
    this.fly(on ? end : start, () => {
      // The index changes only on landing; until then the pet in use is still the one that flies.
      const next = this.stretches[to]!
      this.show(to, on ? next.start : next.end)
    })
  }
}
