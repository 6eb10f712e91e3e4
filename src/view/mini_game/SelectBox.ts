/*
 * Keeps track of which child choices are picked and whether they are the right ones. A tapped
 * choice flips itself first and then calls the handler that `init` gave it; the box updates its
 * order, drops the oldest pick if there are too many, judges, and last tells its own
 * `clickHanler`. The picked state lives in the choices, while `order` only remembers their age, so
 * both have to change together.
 */
import { classes, Node } from '../../engine'
import type { SelectableObj } from './SelectableObj'

declare module '../../engine/display/elements' {
  interface Runtimes {
    SelectBox: SelectBox
  }
}

/** Choices of which some are right: one pick too many drops the oldest. */
export class SelectBox extends Node {
  override mouseThrough = true
  /** How many may be picked at once; 0 becomes the number of choices at the first tap. */
  upperLimit = 0
  isRight = false
  isNull = true
  rightItemNamesArr: readonly string[] = []
  clickHanler: ((box: SelectBox) => void) | null = null
  /** Names of the picked ones, oldest first. */
  private order: string[] = []

  /** Parted by commas, or by "|" where there is one. */
  set rightItemNames(text: string) {
    if (text) this.rightItemNamesArr = text.split(text.includes('|') ? '|' : ',')
  }

  set cancelSel(name: string) {
    const item = this.items.find((it) => it.name === name)
    if (!item?.isSelected) return
    item.isSelected = false
    this.forget(name)
    this.judge()
  }

  override onEnable(): void {
    this.init()
  }

  init(): void {
    // Choices added later get no handler until this runs again.
    for (const item of this.items) item.clickHanler = (it) => this.onItem(it)
  }

  cancelAllSel(): void {
    for (const item of this.items) item.isSelected = false
    this.order = []
    this.judge()
  }

  getSelRetanyArray(): SelectableObj[] {
    return this.items.filter((item) => item.isSelected)
  }

  getSelIsTrueRetArr(): string[] {
    return this.getSelRetanyArray().map((item) => item.name)
  }

  SelectableGameIsSel(): boolean {
    return this.getSelRetanyArray().length === 0
  }

  compareTwoArr(): boolean {
    const names = this.getSelIsTrueRetArr()
    const right = this.rightItemNamesArr
    // The order of picking doesn't matter: sel3, sel0 equals "sel0,sel3".
    return names.length === right.length && names.every((name) => right.includes(name))
  }

  private get items(): SelectableObj[] {
    return this.children as SelectableObj[]
  }

  private onItem({ name, isSelected }: SelectableObj): void {
    this.upperLimit ||= this.numChildren
    if (isSelected) {
      this.order.push(name)
      // With a limit of 2 and sel0, sel1 picked, sel3 makes three and sel0 goes. Setting
      // `isSelected` doesn't call the choice's handler, so this doesn't run again for it.
      if (this.order.length > this.upperLimit) {
        const oldest = this.order.shift()
        const item = this.items.find((it) => it.name === oldest)
        if (item) item.isSelected = false
      }
    } else this.forget(name)
    this.judge()
    this.clickHanler?.(this)
  }

  private forget(name: string): void {
    this.order = this.order.filter((it) => it !== name)
  }

  private judge(): void {
    this.isRight = this.compareTwoArr()
    this.isNull = this.SelectableGameIsSel()
  }
}

classes.register('SelectBox', SelectBox)
