import { answer } from './answers'

/** Nobody is forced. */
answer('/business/v1/ol-user-review-answer-log/constraintReview', () => [])
