/*
 * Passes the app's requests on to its server and answers with an envelope even when the request
 * fails. The last request is kept, so that `post` can reuse its domain and headers; before the
 * first one, `post` gives undefined.
 */
import { answer } from './messages'

interface Request {
  domain: string
  path: string
  param?: unknown
  headers: Record<string, string>
}

const NO_NETWORK = 1000

let last: Request | undefined

answer<Request>('requestData', async (request, reply) => {
  last = request
  reply({ param: await envelope(request) })
})

/** Lessons ask the app's server, with the app's login. */
export const post = async (path: string, param: object): Promise<unknown> => last && envelope({ ...last, path, param })

async function envelope({ domain, path, param, headers }: Request): Promise<unknown> {
  const url = domain + path
  try {
    const response = await fetch(url, { method: 'POST', headers, body: JSON.stringify(param) })
    // Awaited inside the try, so that a body that is not JSON also ends as code 1000.
    if (response.ok) return await response.json()
    return { code: response.status, message: `[${response.status}]:${url}` }
  } catch (error) {
    return { code: NO_NETWORK, message: String(error) }
  }
}
