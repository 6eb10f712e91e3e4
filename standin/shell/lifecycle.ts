/*
 * Puts buttons for a phone's lifecycle events into the bar and reacts to what the app says in
 * return. Shutting down and hiding take two steps: the button only tells the app, and the frame
 * goes when the app's own message arrives.
 */
import { showApp, startApp, stopApp } from './app'
import { stopDownload } from './download'
import { remember } from './localData'
import { answer, tell } from './messages'

const buttons: Record<string, () => void> = {
  'Shut down': () => tell('action_shutdown_h5_ui', { returnToMain: 0 }),
  Start: startApp,
  Hide: () => tell('action_hide_ui'),
  Show: () => {
    // Visible first, then told, the reverse of hiding.
    showApp(true)
    tell('action_show_ui')
  },
  'Refresh page': () => tell('action_flush_top_ui'),
  'To main page': () => tell('action_return_to_main'),
  'To the pet': () => tell('openH5View', { page: 'openSpiritBaby' }),
}

for (const [text, press] of Object.entries(buttons)) {
  const button = document.createElement('button')
  button.textContent = text
  button.onclick = press
  document.querySelector('nav')?.append(button)
}

answer('action_shutdown_h5_ui', () => {
  // Otherwise a running download would go on reporting to a page that is gone.
  stopDownload()
  stopApp()
  // keeps pages from opening by themselves over those that come back
  remember('back_from_original', true)
})
answer('action_hide_ui_success', () => showApp(false))
