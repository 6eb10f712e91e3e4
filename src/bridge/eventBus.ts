import { EventBus } from '../engine/common'

/** Carries the shell's messages and the pages' own events through the whole app. */
export const eventBus = new EventBus()
