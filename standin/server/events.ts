import { answer, perUser } from './answers'

export enum EVENT {
  /** A parent put off a review that was demanded. */
  REVIEW_PUT_OFF = 1,
  WELCOMED = 2,
}

/** What the app has recorded for a child; nothing is taken back. */
export const events = perUser(() => new Set<EVENT>())

answer<{ eventType: EVENT }>('/business/v1/front/user-event-log/recordEventLog', ({ eventType }, user) => {
  events(user).add(eventType)
})
