import { clock } from './clock'
import { EventBus, EventDispatcher } from './events'

export type ResponseType = 'text' | 'json' | 'arraybuffer' | 'blob'

/**
 * Tells "back" when the device is online again, when the user taps to try again, and some time after a file was lost:
 * when only the line behind the Wi-Fi was dead, no device tells that it works again.
 */
export const connection = new EventBus()
const back = () => connection.event('back')
addEventListener('online', back)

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
    // wrapped, else a list would be spread into several arguments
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

/** Connections that a browser keeps to one server. Each that has died may still cost one request. */
const CONNECTIONS = 6
/**
 * Files under way. When none of them has received anything for `silence` milliseconds, their connections count as dead,
 * and all are asked for anew. No file has a limit of its own: on a slow line most wait for others.
 */
const quick = { files: new Set<HttpRequest>(), silence: 15_000 }
const patient = { files: new Set<HttpRequest>(), silence: 60_000 }

function askAnew(this: typeof quick) {
  const silent = [...this.files]
  this.files.clear()
  for (const http of silent) http.abort()
}
const listen = (those: typeof quick) => {
  if (those.files.size > 0) clock.once(those.silence, those, askAnew)
  else clock.clear(those, askAnew)
}

/**
 * Fetches a file. A request that fails without an answer, as when a phone changes its network, is sent once more.
 * After a silence it is sent again and again: first as often as there may be dead connections, then once a minute.
 * Only for files: a message to the server may have arrived.
 */
export const request = <T = unknown>(url: string, type: ResponseType, silences = 0, lost = false): Promise<T> =>
  new Promise((resolve, reject) => {
    const http = new HttpRequest()
    const those = silences < CONNECTIONS ? quick : patient
    http.on('progress', null, listen, [those])
    http.once('complete', null, (data: unknown) => {
      those.files.delete(http)
      listen(those)
      resolve(data as T)
    })
    http.once('error', null, (text: string) => {
      if (!those.files.delete(http)) {
        resolve(request(url, type, silences + 1))
        return
      }
      listen(those)
      const unanswered = http.status === 0
      if (unanswered && !lost) {
        resolve(request(url, type, silences, true))
        return
      }
      // a further loss doesn't put off the "back"
      if (unanswered && !clock.has(connection, back)) clock.once(quick.silence, connection, back)
      reject(new Error(text))
    })
    those.files.add(http)
    // a new file doesn't put off the end of the others' silence
    if (!clock.has(those, askAnew)) clock.once(those.silence, those, askAnew)
    http.send(url, null, 'get', type)
  })
