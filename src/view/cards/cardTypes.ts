export enum E_CARD_TYPE {
  THINKING = 0,
  COURSE = 1,
  EMPTY = 2,
  MAX = 3,
}

/** Where cards are shown. */
export enum E_CARD_WHERE {
  HOME = 0,
  MY_COURSE = 1,
  TRIAL = 2,
}

/** List slots that a card of each type takes. */
export const CARD_SLOT_USE = [1, 1, 1, 0]

/** How far a row can be pulled past its ends, and the milliseconds of its way back. */
export const EELASTICDISTANCE = 100
export const EELASTICBACKTIME = 100

export const clamp = (min: number, max: number, value: number): number => {
  if (value < min) return 0
  return Math.min(Math.max(min, max), value)
}
