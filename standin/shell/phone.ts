import { startApp } from './app'
import { answer, next, tell } from './messages'

// What only phones do. `/shell/?platform=Android&version=1.0.0` plays an old app on a phone.

const ANIMATION = 2500
const FILM_ENDED = { type: 3, param: { code: 1 } }

/** The shell's opening animation still runs while the app looks for updates. It plays once a start. */
answer('setServerInfo', async () => {
  await next('setAppVersionInfo')
  window.setTimeout(() => tell('launch', {}), ANIMATION)
})

/** The film comes again with the new files, and is over when the app stands. */
answer('reload', async () => {
  startApp()
  await next('action_page_prepared')
  tell('noticeQuiboOrra', FILM_ENDED)
})
