import { pointer, type Touch } from '../../engine'
import type { Unit } from './catalogue'
import type { CourseListUI } from './layouts/CourseListUI'

const NUMBER = 67
/** How much wider the background is than the numbers on it. */
const ENDS = 61
/** A wider bar shrinks, to end before the buttons at the right. */
const ROOM = 500

/** The units of a level as numbers. A tap chooses one, or a finger that slides there from the chosen one. */
export class SubjectBar {
  /** When the lessons of a new level can't be had, this stays a unit of the old one, without a number in the bar. */
  chosen?: Unit
  private units: readonly Unit[] = []
  /** The number to which a finger has slid from the chosen one. */
  private slidTo?: number

  constructor(
    private readonly page: CourseListUI,
    private readonly ask: (unit: Unit) => void,
  ) {
    const { _box_subject: bar } = page
    for (const number of bar.children) {
      number.on('press', this, this.onSubjectMouseDown)
      number.on('click', this, ({ currentTarget }: Touch) => this.onSubjectNumClick(bar.getChildIndex(currentTarget)))
    }
    bar.on('move', this, this.onBoxSubjectMousemove)
    bar.on('release', this, this.onSubjectMouseUp)
    bar.on('leave', this, this.onSubjectMouseUp)
  }

  /** Shows a level's units and asks for one: the chosen one, at first the one `left`, else the level's first. */
  show(units: readonly Unit[], left?: Unit): void {
    const { _box_subject_all: all, _box_subject: bar, _img_subject_bg: back } = this.page
    all.visible = units.length > 0
    if (!units.length) return
    this.units = units.slice(0, bar.numChildren)
    bar.children.forEach((number, i) => {
      number.visible = i < this.units.length
    })
    bar.width = Math.max(2, this.units.length) * NUMBER
    back.width = bar.width + ENDS
    all.scale(Math.min(1, ROOM / back.width))
    const unit = this.units.find((it) => it === (this.chosen ?? left)) ?? this.units[0]!
    this.choose(unit)
    this.ask(unit)
  }

  /** Marks a unit as chosen, without asking for its lessons. */
  choose(unit: Unit): void {
    this.chosen = unit
    this.slidTo = undefined
    this.mark(this.units.indexOf(unit))
  }

  private onSubjectNumClick(index: number): void {
    const unit = this.units[index]!
    const isOther = unit !== this.chosen
    this.choose(unit)
    if (isOther) this.ask(unit)
  }

  private mark(index: number): void {
    const { _box_subject_up: bright, _img_subject_select: marker } = this.page
    bright.children.forEach((number, i) => {
      number.visible = i === index
    })
    marker.visible = index >= 0
    marker.x = (index + 0.5) * NUMBER
  }

  private onSubjectMouseDown({ currentTarget }: Touch): void {
    const index = this.page._box_subject.getChildIndex(currentTarget)
    this.slidTo = this.units[index] === this.chosen ? index : undefined
  }

  private onBoxSubjectMousemove(): void {
    if (this.slidTo === undefined) return
    const under = this.page._box_subject.children.findIndex((it) => it.visible && it.contains(pointer.x, pointer.y))
    if (under < 0) return
    this.slidTo = under
    this.mark(under)
  }

  /** The finger is lifted, or leaves the bar: the number marked last counts. */
  private onSubjectMouseUp(): void {
    if (this.slidTo !== undefined) this.onSubjectNumClick(this.slidTo)
  }
}
