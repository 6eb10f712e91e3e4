import type { IncomingMessage, ServerResponse } from 'node:http'
import { setTimeout } from 'node:timers/promises'
import { answer, answerAll, forget, perUser, refuse } from './answers'
import { bodyOf } from './body'

// What tests of the transport and of failures ask for, all under "/test/".

answerAll('/test/code/', (_, code) => {
  throw refuse(Number(code), `code ${code}`)
})
answerAll('/test/slow/', (_, milliseconds) => setTimeout(Number(milliseconds), milliseconds))

const visits = perUser(() => ({ count: 0 }))
answer('/test/visits', (_, user) => ++visits(user).count)
answer('/test/forget', (_, user) => forget(user))

type Fault = (request: IncomingMessage, response: ServerResponse, value: string) => unknown

/** Replies without an envelope. "/test/status/503" runs `status` with "503". */
const table: Record<string, Fault> = {
  /** Tells what arrived. */
  echo: async (request, response) => {
    const { method, url, headers } = request
    response.end(JSON.stringify({ code: 200, data: { method, url, headers, body: await bodyOf(request) } }))
  },
  status: (_, response, value) => {
    response.statusCode = Number(value)
    response.end()
  },
  broken: (_, response) => response.end('{"code":200,'),
  empty: (_, response) => response.end(),
  hangup: (request) => request.socket.destroy(),
  silent: () => {},
}

/** Replies with the fault that the path names, and tells whether there is one. */
export const fault = (request: IncomingMessage, response: ServerResponse): boolean => {
  const [, name = '', value = ''] = /^\/test\/(\w+)\/?(\w*)/.exec(request.url ?? '') ?? []
  const found = table[name]
  found?.(request, response, value)
  return !!found
}
