import type { NoticeManager } from './notices/NoticeManager'

/** A module with a script of its own that has joined the app. */
export interface PetModule {
  init(): Promise<unknown>
  /** Whether a scene has opened. */
  openSpiritBabyMainView(): Promise<boolean>
  /** Is kept through a restart. */
  savedData?: object
}

/** What lower modules call of higher ones, where an import would run in a circle. The higher module enters itself. */
export const instances: { noticeManager?: NoticeManager; pet?: PetModule } = {}
