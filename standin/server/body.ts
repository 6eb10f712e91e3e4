/*
 * Joins all chunks of a request before decoding, so a multi-byte character split between two
 * chunks stays whole.
 */
import type { IncomingMessage } from 'node:http'

export const bodyOf = async (request: IncomingMessage): Promise<string> => {
  const parts: Buffer[] = []
  for await (const part of request) parts.push(part)
  return Buffer.concat(parts).toString('utf8')
}
