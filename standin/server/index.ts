/*
 * Answers POST requests from the handlers that the imported subject files register as they load.
 * respond finds the handler for a path, checks the login, parses the body, and runs the handler
 * and then its followers; send wraps the outcome in one envelope. Test faults are tried before all
 * this because they write their own raw replies, and other methods go to the next handler.
 */
import type { ServerResponse } from 'node:http'
import type { Connect } from 'vite'
import { find, followersOf, Refusal, Reply, type User, userOf } from './answers'
import { bodyOf } from './body'
import { fault } from './faults'

// one file a subject, each adds its answers when it is loaded
import './activity'
import './arena'
import './pet'
import './assets'
import './attachments'
import './courses'
import './evaluation'
import './growMaps'
import './lessons'
import './login'
import './mall'
import './me'
import './meeting'
import './mustRead'
import './pictureBooks'
import './review'
import './settings'
import './shopping'
import './sign'
import './sms'
import './stories'
import './updates'
import './user'
import './wrongBook'

const send = (response: ServerResponse, status: number, envelope: object): void => {
  response.statusCode = status
  response.setHeader('Content-Type', 'application/json')
  // The given envelope is spread last, so its code, data and message replace the defaults of a
  // success.
  response.end(JSON.stringify({ code: 200, data: null, message: 'success', time: Date.now(), ...envelope }))
}

const respond = async (request: Connect.IncomingMessage, response: ServerResponse): Promise<void> => {
  const path = (request.url ?? '').split('?')[0]!
  const found = find(path)
  if (!found) {
    console.error(`[server] no answer for ${path}`)
    return send(response, 404, { code: 404, message: `No answer for ${path}` })
  }
  const { entry, rest } = found
  const user = userOf(request.headers.authorization)
  // Only open entries may run without a user, so their handlers can receive undefined despite the
  // casts below.
  if (!entry.open && !user) return send(response, 200, { code: 401, message: '登录已过期，请重新登录' })
  try {
    const body = await bodyOf(request)
    // An empty body becomes {}, so handlers can destructure it. Malformed JSON throws and ends as
    // a 500 below.
    const data = body ? JSON.parse(body) : {}
    const result = await entry.run(data as never, user as User, rest)
    // Reached only when the handler did not throw, so followers never see a refused request.
    for (const follow of followersOf(path)) follow(data as never, user as User, rest)
    send(response, 200, result instanceof Reply ? { data: result.data, ...result.extras } : { data: result ?? null })
  } catch (error) {
    // A refusal is an expected outcome: the HTTP status stays 200 and the envelope carries the
    // code.
    if (error instanceof Refusal) {
      const { code, message, data } = error
      return send(response, 200, { code, message, data })
    }
    console.error(`[server] ${path}`, error)
    send(response, 500, { code: 500, message: String(error) })
  }
}

export const server: Connect.NextHandleFunction = (request, response, next) => {
  if (fault(request, response)) return
  if (request.method === 'POST') void respond(request, response)
  else next()
}
