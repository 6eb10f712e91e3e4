/*
 * Keeps at most one radio selected, by its place among all children, radios or not. A tap finds
 * the radio that holds the touched node and takes the same setter as code does, then tells the
 * index.
 */
import { classes } from '../common/registry'
import { Radio } from './checkBox'
import { element } from './elements'
import { Node } from './node'
import type { Touch } from './pointer'

/** Radios of which one is chosen. Tells "change" when a tap chooses another, not when code does. */
export class Tab extends Node {
  private _selectedIndex = -1

  constructor() {
    super()
    this.mouseThrough = true
    this.on('click', this, this.tap)
  }

  get selectedIndex(): number {
    return this._selectedIndex
  }
  set selectedIndex(index: number) {
    this._selectedIndex = index
    this.children.forEach((child, i) => {
      if (child instanceof Radio) child.selected = i === index
    })
  }

  private tap({ target }: Touch): void {
    const index = this.children.findIndex((child) => child instanceof Radio && child.holds(target))
    // A tap beside the radios finds -1, and one on the chosen radio changes nothing: neither is
    // told.
    if (index < 0 || index === this._selectedIndex) return
    this.selectedIndex = index
    this.event('change', index)
  }
}

declare module './elements' {
  interface Types {
    Tab: Tab
  }
}
classes.register('Tab', Tab)

export const tab = element('Tab')
