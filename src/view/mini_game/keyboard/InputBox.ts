/*
 * Makes a selection box of answer cells that are judged by their text and position, while picking
 * a cell works as in the base class. When the keyboard is put away the cells are unpicked, and
 * when the box is disabled it tells the keyboards to retire.
 */
import { Brio } from '../../../bridge'
import { classes } from '../../../engine'
import { SelectBox } from '../SelectBox'
import type { VxInputImage } from './VxInputImage'
import { HIDE_BOARD, KEYBOARD_HIDE } from './VxKeyboardEvent'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    InputBox: InputBox
  }
}

/** Cells to write answers in. `rightItemNames` has the right text of each, in order. */
export class InputBox extends SelectBox {
  override onEnable(): void {
    super.onEnable()
    Brio.eventBus.on(KEYBOARD_HIDE, this, this.clearSel)
  }

  override onDisable(): void {
    Brio.eventBus.off(KEYBOARD_HIDE, this, this.clearSel)
    Brio.eventBus.event(HIDE_BOARD)
  }

  /** Compares texts, not numbers: "05" is no 5. */
  getAnwser(): boolean {
    // With "5,12" the first cell needs "5" and the second "12"; the reverse is wrong.
    return this.cells.every((cell, i) => cell.fontClipValue === this.rightItemNamesArr[i])
  }

  getFontImage(index: number): VxInputImage {
    return this.getChildAt(index)
  }

  clearSel(): void {
    for (const cell of this.cells) cell.isSelected = false
  }

  private get cells(): VxInputImage[] {
    return this.children as VxInputImage[]
  }
}

classes.register('InputBox', InputBox)
