export const art = 'spiritBaby/arena/sudoku_game'

/** First part of a level's code, and the key of a puzzle file. */
export enum E_NEW_SUDOKU_TYPE {
  JUCHI = 'sawtooth',
  SHASHOU = 'killer',
  XIANGLIAN = 'necklace',
  BUDENGHAO = 'inequality',
  DUIJIAOXIAN = 'diagonal',
  JIOU = 'oddeven',
  THREE = 'three',
  FOUR = 'four',
  FIVE = 'five',
  SIX = 'six',
  NINE = 'nine',
  OLDSUDO = 'oldSudo',
}

// Events on the app's bus.

/** The level's puzzles are there. */
export const EVENT_START_GAME = 'start_game'
/** A board was judged. */
export const SODUTIMECLEAR = 'sudotimeclear'
/** A life is lost. */
export const EVENT_SHOW_JB = 'show_jb'
/** The verdict has been seen. */
export const EVENT_SUDO_CROSS = 'cross_change'
export const EVENT_RESET_TIPE_YES_SUDOKU = 'sudoku_reset_yes'
/** The child gives the game up. */
export const EVENT_CLOSE_TWO_PK = 'close_tip_two'

declare module '../../../../bridge/eventBus' {
  interface BusEvents {
    /** Whether the board is right. */
    [SODUTIMECLEAR]: boolean
  }
}
