/*
 * Copies a text for the app; a refusal by the browser becomes code 2.
 */
import { answer } from './messages'

answer<{ value: string }>('clipboard', async ({ value }, reply) => {
  const copied = await navigator.clipboard.writeText(value).then(
    () => true,
    () => false,
  )
  reply({ code: copied ? 1 : 2 })
})
