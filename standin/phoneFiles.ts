import { buffer } from 'node:stream/consumers'
import type { Connect } from 'vite'

const written = new Map<string, Buffer>()

/** The disk of the development shell's phone, as long as the server runs. */
export const phoneFiles: Connect.NextHandleFunction = async (request, response, next) => {
  const path = request.url ?? ''
  if (!path.startsWith('/phone/')) return next()
  if (request.method === 'PUT') {
    const body = await buffer(request).catch(() => undefined)
    // when a page closes while it writes, the file stays as it was
    if (body) written.set(path, body)
    response.statusCode = body ? 204 : 400
    return response.end()
  }
  const file = written.get(path)
  response.statusCode = file ? 200 : 404
  response.end(file)
}
