import { answer } from './messages'

interface Request {
  domain: string
  path: string
  param?: unknown
  headers: Record<string, string>
}

const NO_NETWORK = 1000

answer<Request>('requestData', async (request, reply) => reply({ param: await envelope(request) }))

async function envelope({ domain, path, param, headers }: Request): Promise<unknown> {
  const url = domain + path
  try {
    const response = await fetch(url, { method: 'POST', headers, body: JSON.stringify(param) })
    if (response.ok) return await response.json()
    return { code: response.status, message: `[${response.status}]:${url}` }
  } catch (error) {
    return { code: NO_NETWORK, message: String(error) }
  }
}
