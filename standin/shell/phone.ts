import { startApp } from './app'
import { answer, next, tell } from './messages'

// What only phones do. `/shell/?platform=Android&version=1.0.0` plays an old app on a phone.

const ANIMATION = 2500

/** The shell's opening animation still runs while the app looks for updates. It plays once a start. */
answer('setServerInfo', async () => {
  await next('setAppVersionInfo')
  window.setTimeout(() => tell('launch', {}), ANIMATION)
})

/** Starts the app with its new files, without the opening animation. */
answer('reload', startApp)
