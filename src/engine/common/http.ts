import { clock } from './clock'
import { EventBus, EventDispatcher } from './events'

export type ResponseType = 'text' | 'json' | 'arraybuffer' | 'blob'

/** Tells "back" when the device is online again, or when somebody tries again. */
export const connection = new EventBus()
addEventListener('online', () => connection.event('back'))

/**
 * One request. Reports once: "complete" with the data, or "error" with a text that names status and address.
 * Until then "progress" tells that something comes.
 */
export class HttpRequest extends EventDispatcher {
  private readonly xhr = new XMLHttpRequest()

  get status(): number {
    return this.xhr.status
  }

  /** Headers are names and values in turn. */
  send(
    url: string,
    body: string | null = null,
    method = 'get',
    type: ResponseType = 'text',
    headers: string[] = [],
  ): void {
    const { xhr } = this
    try {
      xhr.open(method.toUpperCase(), url, true)
      for (let i = 0; i + 1 < headers.length; i += 2) xhr.setRequestHeader(headers[i]!, headers[i + 1]!)
      // JSON is read here, so that a broken one is told apart from "null"
      xhr.responseType = type === 'json' ? 'text' : type
      xhr.onprogress = () => this.event('progress')
      xhr.onload = () => this.finish(url, type)
      // no answer at all counts as a server that failed
      xhr.onerror = () => this.fail(500, url)
      xhr.onabort = () => this.report('error', `Request was aborted: ${url}`)
      xhr.send(body)
    } catch (error) {
      queueMicrotask(() => this.report('error', String(error)))
    }
  }

  abort(): void {
    this.xhr.abort()
  }

  private finish(url: string, type: ResponseType): void {
    const { status } = this.xhr
    // local files have no status
    const fine = (status >= 200 && status < 300) || status === 304 || (status === 0 && !!this.xhr.response)
    if (!fine) {
      this.fail(status, url)
      return
    }
    let data: unknown = this.xhr.response
    if (type === 'json') {
      try {
        data = JSON.parse(this.xhr.responseText)
      } catch {
        this.report('error', `Reply is no JSON: ${url}`)
        return
      }
    }
    // a list is one value here, not several
    this.report('complete', [data])
  }

  private fail(status: number, url: string): void {
    this.report('error', `[${status}]:${url}`)
  }

  private report(type: 'complete' | 'error', data: unknown): void {
    this.event(type, data)
    this.forgetListeners()
  }
}

/** When nothing has come for any file for so long, their connections have died without a word. */
const SILENCE = 15_000
/** A browser keeps so many connections to a server, and takes those that have died one after the other. */
const CONNECTIONS = 6
/** Files that may be asked for anew. None has a limit of its own: on a slow line most wait for others. */
const underWay = new Set<HttpRequest>()

const askAnew = () => {
  const silent = [...underWay]
  underWay.clear()
  for (const http of silent) http.abort()
}
const listen = () => {
  if (underWay.size > 0) clock.once(SILENCE, underWay, askAnew)
  else clock.clear(underWay, askAnew)
}

/**
 * A file. One whose request got no answer at all, as when a phone changes its network, is asked for once more,
 * after a silence as often as there may be dead connections. The last request is waited for as long as it takes.
 * Only files: what a server is told may have arrived.
 */
export const request = <T = unknown>(url: string, type: ResponseType, again = CONNECTIONS): Promise<T> =>
  new Promise((resolve, reject) => {
    const http = new HttpRequest()
    http.on('progress', null, listen)
    http.once('complete', null, (data: unknown) => {
      underWay.delete(http)
      listen()
      resolve(data as T)
    })
    http.once('error', null, (text: string) => {
      const wasSilent = !underWay.delete(http)
      listen()
      if (again > 0 && http.status === 0) resolve(request(url, type, wasSilent ? again - 1 : 0))
      else reject(new Error(text))
    })
    if (again > 0) underWay.add(http)
    // new ones don't put it off
    if (!clock.has(underWay, askAnew)) listen()
    http.send(url, null, 'get', type)
  })
