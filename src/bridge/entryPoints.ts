import { decode2Str } from './encode'
import { handshake } from './handshake'
import { isRecord } from './isRecord'
import type { NativeMsg } from './messages'

/** The phone shells call this by name with every message: a record or its JSON text. */
export function nativeCallJS(message: unknown): void {
  const record = typeof message === 'string' ? attempt(() => JSON.parse(message)) : message
  if (!isRecord(record) || typeof record.action !== 'string' || !record.action) {
    console.warn('Native msg type error. The msg structure must be {action, msgid, data}.')
    return
  }
  const { action, msgid, data } = record
  const read: NativeMsg = { ...record, action, msgid: typeof msgid === 'string' ? msgid : '', data }
  if (handshake.instance) handshake.instance.onNativeCall(read)
  else handshake.early.push(read)
}

/** Takes a message of the shell as JSON text in base64. */
export function nativeCallJSB64(text: string): void {
  nativeCallJS(attempt(() => decode2Str(text)))
}

function attempt(read: () => unknown): unknown {
  try {
    return read()
  } catch {
    return undefined
  }
}
