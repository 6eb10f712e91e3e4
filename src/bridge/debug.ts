import { mask } from './mask'
import { norvane } from './norvane'

/** To the console alone: the app's loggers send their lines through the bridge, which would log them again. */
export const debug = (...parts: unknown[]): void => {
  if (norvane.LOG_DEBUG) console.debug(...parts.map((part) => mask(part)))
}
