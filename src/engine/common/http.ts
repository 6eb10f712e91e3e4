import { clock } from './clock'
import { EventBus, EventDispatcher } from './events'

export type ResponseType = 'text' | 'json' | 'arraybuffer' | 'blob'

const hostOf = (address: string) => new URL(address, location.href).host

/** Tells "back" when the device is online again, or a host answers that had not. */
class Connection extends EventBus {
  private readonly away = new Set<string>()

  constructor() {
    super()
    addEventListener('online', () => this.event('back'))
  }

  missed(address: string, status = 0): void {
    const host = hostOf(address)
    // a server that answers with a failure of its own would fail again
    const isThere = status > 0 && status <= 500
    // the phone's own files have no host: they are there, or they are not
    if (host && !isThere) this.away.add(host)
  }

  /** Only what was wanted counts: two that fail in turn would be asked for without end. */
  reached(address: string): void {
    // a moment later, so that many answers at once are told as one
    if (this.away.delete(hostOf(address))) clock.once(500, this, this.event, ['back'])
  }
}
export const connection = new Connection()

/** One request. Reports once: "complete" with the data, or "error" with a text that names status and address. */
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
    connection.reached(url)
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
    connection.missed(url, this.status)
    this.report('error', `[${status}]:${url}`)
  }

  private report(type: 'complete' | 'error', data: unknown): void {
    this.event(type, data)
    this.forgetListeners()
  }
}

export const request = <T = unknown>(url: string, type: ResponseType): Promise<T> =>
  new Promise((resolve, reject) => {
    const http = new HttpRequest()
    http.once('complete', null, resolve as (data: unknown) => void)
    http.once('error', null, (text: string) => reject(new Error(text)))
    http.send(url, null, 'get', type)
  })
