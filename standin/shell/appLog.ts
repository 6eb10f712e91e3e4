/*
 * Copies the app's log lines to the browser's console and to the shell's list of messages.
 */
import { log } from './log'
import { answer } from './messages'

interface Line {
  tag?: string
  time: string
  message: unknown
  type: number
}

const levels = ['info', 'warn', 'error', 'info', 'debug'] as const

answer<Line>('action_log', ({ tag = '', time, message, type }) => {
  // Type 1 is a warning; a type outside 0 to 4 counts as info.
  const level = levels[type] ?? 'info'
  console[level](tag, time, message)
  log(`${tag}${time} ${typeof message === 'string' ? message : JSON.stringify(message)}`, undefined, level)
})
