import { answer } from './messages'

// The analytics' side: what arrives can be read in the list of messages.
for (const action of ['eventTrack', 'startCourseTrack', 'clearCourseTrack', 'action_failed']) answer(action, () => {})
