import { joinBus } from '../../src/bridge/windowBus'
import { log } from './log'

interface Message {
  action: string
  msgid: string
  data?: unknown
}

/** May be called more than once, as for the progress of a download. */
export type Reply = (data?: unknown) => void
type Answer = (data: never, reply: Reply) => unknown

const bus = joinBus(window)
const answers = new Map<string, Answer>()
const awaited = new Map<string, (data: unknown) => void>()

/** Answers an action of the app. */
export function answer<Data = Record<string, unknown>>(
  action: string,
  run: (data: Data, reply: Reply) => unknown,
): void {
  if (answers.has(action)) throw new Error(`Two answers for ${action}`)
  answers.set(action, run)
}

/** Waits for the app's next message with this action, until it has been answered. */
export const next = (action: string): Promise<unknown> => new Promise((resolve) => awaited.set(action, resolve))

/** Tells the app something that it did not ask for. */
export const tell = (action: string, data: unknown = {}): void => send({ action, msgid: '', data })

/** Phones pass on texts: what JSON can't carry must not arrive here either. */
const throughText = <T>(value: T): T => JSON.parse(JSON.stringify(value))

function send(message: Message): void {
  log(`→ ${message.action}`, message.data)
  bus.send('quiboMsgNative', throughText(message))
}

async function receive(message: Message): Promise<void> {
  const { action, msgid, data } = throughText(message)
  const run = answers.get(action)
  if (action !== 'action_log') log(`← ${action}${run || !msgid ? '' : ' (no answer)'}`, data)
  const answered = run?.(data as never, (data) => send({ action: `${action}Result`, msgid, data }))
  awaited.get(action)?.(data)
  awaited.delete(action)
  await answered
}

bus.on('quiboMsgOrra', (message) => {
  receive(message as Message).catch((error) => {
    console.error(error)
    log(String(error), message, 'error')
  })
})
