/*
 * Shows one section of a lesson as a row with its icon, name, stars and a start button, and starts
 * the section on a click. `setData` keeps the section first, because `showStars` and `onClick`
 * read it from there.
 */
import { DEFAULT_SKIN, ViewUtil } from '../../core'
import type { Image } from '../../engine'
import { type Section, starsOf } from '../course/section'
import { startSection } from '../course/startSection'
import type { Card } from './Card'
import { CardCourseSectionUI } from './layouts/CardCourseSectionUI'

/**
 * The `enumIndex` of the section that is shown without stars.
 */
const REPORT = 5

/** A row of the lesson page; its button begins the section. */
export class CardCourseSection extends CardCourseSectionUI implements Card<Section> {
  private section?: Section

  constructor() {
    super()
    // Both buttons do the same; `setData` shows just one of them at a time.
    for (const button of [this._bt_start, this._bt_start_breath]) button.on('click', this, this.onClick)
  }

  getSprite(): this {
    return this
  }

  async setData(_where: number, section: Section): Promise<this> {
    this.section = section
    const { sectionName, enumIndex, studyStar, isAllow, notice } = section
    this._label_desc.text = sectionName
    this._img_icon.skin = `pages/course/image/img_icon_${enumIndex}.png`
    this.showStars(studyStar)
    this.alpha = isAllow ? 1 : 0.6
    // A section that isn't allowed is dimmed and takes no taps.
    this.mouseEnabled = isAllow
    // The breathing button marks an allowed section that has its notice set and no stars yet.
    const next = isAllow && notice && starsOf(studyStar) === 0
    this._bt_start_breath.visible = next
    this._bt_start.visible = !next
    return this
  }

  clearData(): void {}

  getData(): void {}

  /** The report has no stars. */
  showStars(starNum: number): void {
    const { _box_star: box, _label_desc: name } = this
    box.visible = this.section!.enumIndex !== REPORT
    // Without stars the name moves down from 14 to 30.
    name.y = box.visible ? 14 : 30
    if (!box.visible) return
    // With 2, the first two stars are golden and the others gray.
    const golden = starsOf(starNum)
    box.children.forEach((star, i) => {
      ;(star as Image).skin = i < golden ? DEFAULT_SKIN.STAR : DEFAULT_SKIN.STAR_GRAY
    })
  }

  async onClick(): Promise<void> {
    const { section } = this
    // A code with no entry in `startSection` does nothing; a missing section or an empty name
    // brings up the tip.
    if (section?.sectionName) await startSection[section.enumCode]?.(section)
    else ViewUtil.tips({ content: '打开失败' })
  }
}
