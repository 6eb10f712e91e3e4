import { choice } from './choice'
import { answer, tell } from './messages'
import { pause } from './pause'

const START = 1
const NO_MICROPHONE = { type: 1, param: { code: 1 } }

const microphone = choice('Microphone', ['allowed', 'refused'])
const uploads = choice('Uploads', ['succeed', 'fail'])
let since = 0

/** Only the length is recorded: the stand-in for sounds hums as long as a file's name says. */
answer<{ type: number }>('soundRecording', ({ type }, reply) => {
  if (type === START) {
    const refused = microphone() === 'refused'
    if (refused) tell('noticeQuiboOrra', NO_MICROPHONE)
    else since = Date.now()
    return reply({ type, returnCode: refused ? 1 : 0 })
  }
  if (!since) return reply({ type, returnCode: 1 })
  const duration = Math.ceil((Date.now() - since) / 1000)
  since = 0
  reply({ type, returnCode: 0, duration, savePath: `/orra/quibo/record/${Date.now()}-${duration}s.wav` })
})

/** Nothing needs to travel: the server's stand-ins have a file for every address. */
answer<{ param: { id: unknown } }>('upload', async ({ param }, reply) => {
  await pause(1500)
  const done = uploads() === 'succeed'
  reply({ returnCode: done ? 0 : 1, param: { id: param.id, status: done ? 1 : 2 } })
})
