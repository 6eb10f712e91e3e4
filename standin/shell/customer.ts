/*
 * Shows a greeting in place of a chat, until the parent goes back.
 */
import { answer } from './messages'
import { add, click, openScreen } from './screen'

/** The chat with the customer service. */
answer<{ userName: string }>('customer', async ({ userName }, reply) => {
  const screen = openScreen('video')
  add(screen, 'h2', `${userName}家长您好，请问有什么可以帮您？`)
  const back = add(screen, 'button', '返回', 'back')
  // Sent before the wait, so the reply doesn't depend on when the screen closes.
  reply({ code: 1 })
  await click(back)
  screen.remove()
})
