import { startApp } from './app'
import { answer, tell } from './messages'

// What only phones do. `/shell/?platform=Android&version=1.0.0` plays an old app on a phone.

const ANIMATION = 2500

/** The shell's opening animation still runs while the app looks for updates. */
answer('setAppVersionInfo', () => {
  window.setTimeout(() => tell('launch', {}), ANIMATION)
})

answer('reload', startApp)
