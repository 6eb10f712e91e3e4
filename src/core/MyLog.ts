import { mantle } from '../framework'

type Level = 'debug' | 'info' | 'warn' | 'error'

const write =
  (level: Level) =>
  (message: string, ...more: unknown[]): void =>
    mantle.getLogger()?.[level](message, more)

/** A logger that may be used before the framework has one. */
export class MyLog {
  debug = write('debug')
  info = write('info')
  warn = write('warn')
  error = write('error')
}
