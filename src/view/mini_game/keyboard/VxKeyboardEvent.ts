import { EventDispatcher } from '../../../engine'

/** Events between answer cells, keyboards and keys. */
export class VxKeyboardEvent extends EventDispatcher {
  static readonly INPUT = 'input'
  static readonly ACTIVE = 'active'
  /** The tapped cell, and its middle on the stage. */
  static readonly KEYBOARD_SHOW = 'show'
  static readonly KEY_CLICK = 'vxKeyClick'
  static readonly HIDE_KEYBOARDS = 'hideKeyboards'
  static readonly UNSELECT_ALLINPUTIMAGE = 'unselectAllInputImage'
  static readonly VXINPUTIMAGE_INPUT = 'vxInputImageInput'
  static readonly INPUT_LATER = 'inputLater'

  static readonly instance = new VxKeyboardEvent()
}

// on the app's bus
export const KEYBOARD_HIDE = 'KEYBOARD_HIDE'
/** The answers leave the screen, and the keyboards with them. */
export const HIDE_BOARD = 'HIDE_BOARD'

/** Where the cell lies, seen from its keyboard. */
export enum EDIR {
  UP = 1,
  DOWN,
  LEFT,
  RIGHT,
}
