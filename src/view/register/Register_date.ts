/*
 * Lets the user set a birth date on year, month and day wheels and sends it with the name and sex
 * handed over by the page before. Today's date is read first, because it bounds what the wheels
 * offer. A wheel that stops scrolling glides to the nearest row; after the year or month wheel has
 * settled, the month and day wheels are refilled to match. Confirming settles all three, awaits
 * the server, stores the profile and only then switches to the closing page.
 */
import '../../components/VxSkeleton'
import {
  CUtils,
  E_TYPE_DATA,
  GlobalDataCenter,
  PAGE_CONFIG,
  PROTO,
  readTime,
  START_YEAR,
  saveLogin,
  send,
  switchPage,
} from '../../core'
import { ease, type Label, type List, type Node, tween } from '../../engine'
import { E_UI_TYPE, type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { Register_dateUI } from './layouts/Register_dateUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    REGISTER_DATE: { name: string; sex: number }
  }
}

/**
 * Height of one row in scroll bar units; it must equal the cell height in the layout.
 */
const ROW = 100
/**
 * Glide time per unit of distance: a wheel let go at 130 has 30 to go back to 100, which takes 90
 * ms.
 */
const MS_PER_POINT = 3

interface Entry {
  m_lable: string
}

/** The child's birthday on three wheels. Each comes to rest on a row; the middle one counts. */
export class Register_date extends Register_dateUI implements IUIPage {
  SEX_DATA = -1
  NAME_DATA = ''
  END_YEAR = 2020
  END_MONTH = 12
  END_DAY = 31

  setPageData({ params }: ParamRespOpenUI): void {
    const { name, sex } = params as { name: string; sex: number }
    this.SEX_DATA = sex
    this.NAME_DATA = name
    this.talk(this.ske_person, 'talk_6')
    this._bt_back.on('click', this, this.onBack)
    this._bt_sure.on('click', this, this.onContinue)
    this.readToday()
    this.onEevetAll()
  }

  private readToday(): void {
    const time = readTime(GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'nowDate') ?? '')
    // A stored date that can't be read gives NaN, and then the device's clock decides.
    const today = Number.isNaN(time) ? new Date() : new Date(time)
    this.END_YEAR = today.getFullYear()
    this.END_MONTH = today.getMonth() + 1
    this.END_DAY = today.getDate()
  }

  // ---- the wheels

  private get wheels(): List[] {
    return [this.year_list, this.month_list, this.day_list]
  }

  onEevetAll(): void {
    this.setYearListData(this.year_list, START_YEAR, this.END_YEAR, '年')
    this.setMonthListData(this.month_list, 12, '月')
    // The day wheel starts with the days of January in START_YEAR, matching the first entries of
    // the other two.
    this.setMonthListData(this.day_list, CUtils.getMonthDays(START_YEAR, 1), '日')
    for (const wheel of this.wheels) {
      wheel.renderHandler = this.updateYearItem
      wheel.scrollBar.on('start', this, this.list_scrollBar_start, [wheel])
      wheel.scrollBar.on('end', this, () => this.list_scrollBar_End(wheel))
      // A click settles the wheel the same way as the end of a scroll, which also gives the other
      // wheels their input back.
      wheel.mouseHandler = ({ type }) => type === 'click' && this.list_scrollBar_End(wheel)
    }
  }

  setYearListData(wheel: List, from: number, to: number, unit: string): void {
    // From 1 to 12 this makes '01月' to '12月'; with the two empty entries the wheel holds 14 rows
    // for 12 values.
    const values = Array.from({ length: to - from + 1 }, (_, i) => String(from + i).padStart(2, '0') + unit)
    // empty entries let the first and the last value reach the middle
    wheel.array = ['', ...values, ''].map((m_lable): Entry => ({ m_lable }))
  }

  setMonthListData(wheel: List, to: number, unit: string): void {
    this.setYearListData(wheel, 1, to, unit)
  }

  /**
   * Serves all three wheels: the cell's parent tells which one is drawing, so cells must be direct
   * children of their list, with the label as first child.
   */
  readonly updateYearItem = (cell: Node, index: number): void => {
    const wheel = cell.parent as List
    cell.getChildAt<Label>(0).text = (wheel.array[index] as Entry).m_lable
  }

  /** One wheel at a time. */
  list_scrollBar_start(moved: List): void {
    for (const wheel of this.wheels) wheel.mouseEnabled = wheel === moved
  }

  list_scrollBar_End(wheel: List): void {
    for (const each of this.wheels) each.mouseEnabled = true
    const { scrollBar } = wheel
    const value = this.get_point(scrollBar.value)
    const ms = Math.abs(value - scrollBar.value) * MS_PER_POINT
    tween.to(scrollBar, { value }, ms, ease.linear, () => this.list_scrollBar_Tween_End(wheel))
  }

  /** The nearest row; half-way the earlier one. */
  get_point(value: number): number {
    // 150 gives ceil(1.0) = 1 and so 100, while 151 gives ceil(1.01) = 2 and so 200. Anything
    // below zero ends at 0.
    return Math.max(0, Math.ceil(value / ROW - 0.5)) * ROW
  }

  list_scrollBar_Tween_End(wheel: List): void {
    // The day limits neither of the other wheels, so its rest needs no refill.
    if (wheel !== this.day_list) this.fit()
  }

  /** The wheels offer neither future days nor days that the month doesn't have. */
  protected fit(): void {
    const year = this.chosen(this.year_list)
    const thisYear = year === this.END_YEAR
    this.setMonthListData(this.month_list, thisYear ? this.END_MONTH : 12, '月')
    // Read after the refill, so that the month comes from the list now on the wheel; the number of
    // days depends on it.
    const month = this.chosen(this.month_list)
    const thisMonth = thisYear && month === this.END_MONTH
    this.setMonthListData(this.day_list, thisMonth ? this.END_DAY : CUtils.getMonthDays(year, month), '日')
  }

  private chosen({ array, startIndex }: List): number {
    // startIndex is the top visible row, so the middle one is the next. At 0 that is entry 1, the
    // first real value; parseInt drops the unit, turning '03月' into 3.
    return Number.parseInt((array[startIndex + 1] as Entry).m_lable, 10)
  }

  /** A wheel that still moves stops on the row in the frame. */
  protected get date(): string {
    for (const { scrollBar } of this.wheels) {
      tween.clear(scrollBar)
      scrollBar.value = this.get_point(scrollBar.value)
    }
    // The settled rows may belong to another month than the day wheel was filled for, so the
    // limits are applied before the values are read.
    this.fit()
    // The parts carry no leading zeros, as in '2015-3-7'.
    return this.wheels.map((wheel) => this.chosen(wheel)).join('-')
  }

  // ---- the profile

  personEnd(): void {
    this.ske_person.play('idle', true)
  }

  async onContinue(): Promise<void> {
    // Reading date moves the wheels, so it is taken once, before the request.
    const { date: birthday, SEX_DATA: sex, NAME_DATA: userName } = this
    const reqData = { birthday, sex, realName: userName, userName }
    let age: number | undefined
    try {
      const { respData } = await send<{ age: number } | null>(PROTO.UPDATE_USERINFO, reqData)
      age = respData?.age
    } catch (error) {
      // The page may have closed during the request; if it is still there, it stays open for
      // another try.
      if (!this.destroyed) this.talk(this.ske_person, 'talk_7')
      mantle.getLogger().warn('{0}', error)
      return
    }
    if (this.destroyed) return
    // without the birthday the next change of the profile would send the old one
    const profile = { sex, userName, age, birthday }
    const centre = GlobalDataCenter.instance
    // Both records are written before anything is saved, and the page switches after the saves
    // have finished.
    await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { ...profile, isCompleteUser: true })
    await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, profile)
    await saveLogin()
    await mantle.saveJsonDataToHardDisk({ key: 'userData', value: centre.getData(E_TYPE_DATA.TYPE_USER_DATA) })
    this.personEnd()
    mantle.stopAllSound()
    await this.onCountineOpenUI()
  }

  onCountineOpenUI(): Promise<boolean> {
    return switchPage({ type: E_UI_TYPE.LAYER_1 }, this.here(PAGE_CONFIG.REGISTER_END))
  }
}
