import { buffer } from 'node:stream/consumers'
import type { Connect } from 'vite'

const written = new Map<string, Buffer>()

/** The disk of the development shell's phone, as long as the server runs. */
export const phoneFiles: Connect.NextHandleFunction = async (request, response, next) => {
  const path = request.url ?? ''
  if (!path.startsWith('/phone/')) return next()
  if (request.method === 'PUT') {
    written.set(path, await buffer(request))
    response.statusCode = 204
    return response.end()
  }
  const file = written.get(path)
  response.statusCode = file ? 200 : 404
  response.end(file)
}
