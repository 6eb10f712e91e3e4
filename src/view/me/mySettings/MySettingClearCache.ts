/*
 * Shows how much storage is taken, clears books or lessons on request, and edits the reminder and
 * the automatic clearing. The first enabling builds the switches, sets the listeners and asks for
 * the sizes. The home page then calls init with the server's settings, which needs the switches to
 * be there already. The sizes come by two separate requests, and both are sent again after a
 * clearing.
 */
import { LOCAL_PATH_ABSLUTE, load, logged, type SettingRecord, Storage, ViewUtil } from '../../../core'
import type { Image, Label, Node } from '../../../engine'
import { formatByte } from '../../common/formatByte'
import { clearFolders } from './clearFolders'
import { SettingBox } from './SettingBox'
import { SettingSwitch } from './SettingSwitch'
import { saveSetting } from './saveSetting'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    'view/me/mySettings/MySettingClearCache': MySettingClearCache
  }
}

const { PIRCTURE_BOOK, COURSE } = LOCAL_PATH_ABSLUTE
const AUTO_CLEAR_FAILED = '保存自动清理课程缓存开关数据失败'

/** What lessons and books take of the device's storage, and how to get it back. */
export class MySettingClearCache extends SettingBox {
  private notice!: SettingSwitch
  private autoClear!: SettingSwitch
  /** The marked option, from 1. */
  private day = 0

  override onEnable(): void {
    // A second enabling would build new switches and add each tap listener twice.
    if (this.notice) return
    const child = <T extends Node>(name: string) => this.getChildByName<T>(name)!
    const options = child('boxAutoClearLabel')
    this.notice = new SettingSwitch(child('btnSwitchNotice'), 'cacheNotification', '保存提醒清理缓存开关数据失败')
    // Runs with each show of the switch, so the options follow the stored value: touchable when it
    // is on, deaf and paler when it is off.
    this.autoClear = new SettingSwitch(child('btnSwitchAutoClear'), 'autoClear', AUTO_CLEAR_FAILED, (on) => {
      options.mouseEnabled = on
      options.alpha = on ? 1 : 0.6
    })
    // The number is the option's place in the box, not a count of days: the third option, labelled
    // seven days, stores autoClearDay 3.
    options.children.forEach((option, i) => {
      option.on('click', this, () => this.chooseDay(i + 1))
    })
    child('btnClearBookCache').on('click', this, () => this.clear(PIRCTURE_BOOK, '绘本'))
    child('btnClearCourseCache').on('click', this, () => this.clear(COURSE, '课程'))
    this.showSizes()
  }

  init({ cacheNotification, autoClear, autoClearDay }: Partial<SettingRecord>): void {
    this.notice.show(!!cacheNotification)
    this.autoClear.show(!!autoClear)
    if (autoClearDay) this.markDay(autoClearDay)
  }

  // ---- sizes

  private showSizes(): void {
    logged(this.showStorage())
    logged(this.showFolders())
  }

  private async showStorage(): Promise<void> {
    const { used, total } = await Storage.instance.getStorage()
    // The page may have been closed while the shell was answering.
    if (this.destroyed) return
    const bar = this.getChildByName('imgProgressBg')!
    // 3 GB of 12 GB on a bar 420 wide gives 105. A total of 0 gives an empty bar instead of a
    // division by zero.
    bar.getChildByName('imgProgress')!.width = total ? (bar.width * used) / total : 0
    this.getChildByName<Label>('labAllCache')!.text = `${formatByte(used)}/${formatByte(total)}`
  }

  private async showFolders(): Promise<void> {
    const { value } = await Storage.instance.getMemory([PIRCTURE_BOOK, COURSE])
    // The sizes come in the order of the folders asked for, books first.
    if (!value || this.destroyed) return
    this.getChildByName<Label>('labBookCache')!.text = formatByte(value[0])
    this.getChildByName<Label>('labCourseCache')!.text = formatByte(value[1])
  }

  private async clear(folder: string, what: string): Promise<void> {
    ViewUtil.showLoading()
    // Gives false for a failure instead of throwing, so the loading sign is taken down then too.
    const cleared = await clearFolders([folder])
    ViewUtil.tips({ content: `清理${what}缓存${cleared ? '成功' : '失败'}` })
    if (!this.destroyed) this.showSizes()
    ViewUtil.hideLoading()
  }

  // ---- clearing by itself

  /** Marks the option at once, and the old one again when the server hasn't stored it. */
  private async chooseDay(day: number): Promise<void> {
    const before = this.day
    this.markDay(day)
    const saved = await load(this, saveSetting({ autoClearDay: day }), { failed: AUTO_CLEAR_FAILED })
    // Goes back only while this day is still the marked one, so a late refusal doesn't undo a
    // later choice.
    if (!saved && this.day === day && !this.destroyed) this.markDay(before)
  }

  private markDay(day: number): void {
    this.day = day
    this.getChildByName('boxAutoClearLabel')!.children.forEach((option, i) => {
      option.getChildByName<Image>('img')!.visible = i + 1 === day
    })
  }
}
