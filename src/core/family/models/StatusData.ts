/*
 * Holds the flag for music; it can't be fetched, so `updateModel` always rejects.
 */
import { BaseVO } from './BaseVO'

const fields = {
  /** Music may start. */
  openningVideoEnd: false,
}
export type StatusRecord = typeof fields

export class StatusData extends BaseVO<StatusRecord> {
  constructor() {
    super(fields)
  }

  updateModel(): Promise<never> {
    return Promise.reject()
  }
}
