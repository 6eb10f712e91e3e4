/*
 * Puts log lines on the browser console or sends them to the shell. Each public method pairs a
 * switch read from `norvane` with a level and hands both to one private `log`, which drops the
 * line or adds the time since the logger was made and fills in the params. The abstract `write`
 * then gets a finished line, so a new destination needs just that one method.
 */
import { Brio, norvane } from '../bridge'
import { formatString } from './formatString'
import { message as names } from './message'

export interface ILogger {
  debug(message: unknown, ...params: unknown[]): void
  info(message: unknown, ...params: unknown[]): void
  warn(message: unknown, ...params: unknown[]): void
  error(message: unknown, ...params: unknown[]): void
  /** What the framework tells of itself. */
  sdk(message: unknown, ...params: unknown[]): void
}

/**
 * The numbers go to the shell as `type`, so they have to keep their values. They give no order of
 * severity: SDK and DEBUG stand above ERROR.
 */
export enum E_LOG_LEVEL {
  INFO = 0,
  WARN = 1,
  ERROR = 2,
  SDK = 3,
  DEBUG = 4,
}

const SDK_TAG = '^^ SDK LOG '

const twoDigits = (n: number) => String(n).padStart(2, '0')

/**
 * An elapsed 3725250 ms gives 1 hour, 2 whole minutes from the remaining 125250 ms and 5 whole
 * seconds from the remaining 5250 ms: `^^ [01:02:05.250]`.
 */
const timeStamp = (since: number): string => {
  const elapsed = Date.now() - since
  const [hours, minutes, seconds] = [elapsed / 3600000, (elapsed % 3600000) / 60000, (elapsed % 60000) / 1000]
  return `^^ [${[hours, minutes, seconds].map((n) => twoDigits(Math.floor(n))).join(':')}.${elapsed % 1000}]`
}

/** Levels, switches and time stamps; where a line goes is up to the class. */
abstract class Logger implements ILogger {
  private readonly mStartupTime = Date.now()

  debug(message: unknown, ...params: unknown[]): void {
    this.log(norvane.LOG_DEBUG, E_LOG_LEVEL.DEBUG, message, params)
  }
  info(message: unknown, ...params: unknown[]): void {
    this.log(norvane.LOG_INFO, E_LOG_LEVEL.INFO, message, params)
  }
  warn(message: unknown, ...params: unknown[]): void {
    this.log(norvane.LOG_WARN, E_LOG_LEVEL.WARN, message, params)
  }
  error(message: unknown, ...params: unknown[]): void {
    this.log(norvane.LOG_ERROR, E_LOG_LEVEL.ERROR, message, params)
  }
  sdk(message: unknown, ...params: unknown[]): void {
    this.log(norvane.LOG_SDK, E_LOG_LEVEL.SDK, message, params)
  }

  private log(on: boolean, level: E_LOG_LEVEL, message: unknown, params: unknown[]): void {
    if (!on) return
    // Without params a string goes through as it is, so braces in it stay untouched.
    const filled = typeof message === 'string' && params.length > 0
    this.write(level, timeStamp(this.mStartupTime), filled ? [formatString(message, ...params)] : [message, ...params])
  }

  protected abstract write(level: E_LOG_LEVEL, time: string, line: unknown[]): void
}

/** For the browser. */
export class CConsoleLogger extends Logger {
  private readonly outputs = {
    [E_LOG_LEVEL.DEBUG]: console.debug,
    [E_LOG_LEVEL.INFO]: console.info,
    [E_LOG_LEVEL.SDK]: console.info,
    [E_LOG_LEVEL.WARN]: console.warn,
    [E_LOG_LEVEL.ERROR]: console.error,
  }

  protected write(level: E_LOG_LEVEL, time: string, line: unknown[]): void {
    this.outputs[level](...(level === E_LOG_LEVEL.SDK ? [SDK_TAG] : []), time, ...line)
  }
}

/** The shell keeps the lines in its own log. */
export class CNativeLogger extends Logger {
  protected write(type: E_LOG_LEVEL, time: string, [message]: unknown[]): void {
    this.send(type, time, message)
    // The second line carries the stack of the logging call itself, not that of an error passed as
    // `message`.
    if (type === E_LOG_LEVEL.ERROR) this.send(type, time, new Error().stack)
  }

  private send(type: E_LOG_LEVEL, time: string, message: unknown): void {
    const tag = type === E_LOG_LEVEL.SDK ? { tag: SDK_TAG } : {}
    Brio.callNative(names.H52NT_LOG, { ...tag, time, message, type })
  }
}
