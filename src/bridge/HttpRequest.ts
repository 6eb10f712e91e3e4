/*
 * Sends a path with data and headers to the server and brings the outcome back to a `Handler`.
 * `sendByPath` chooses by the type of the current bridge: `DefaultNative` leads to `send`, whose
 * listeners end in `onResponse`, while the other bridges get a "requestData" message whose reply
 * passes through `handleNativeResponse`. The domain and the common headers are static, so a change
 * to them counts for later requests on both ways.
 */
import { HttpRequest as EngineRequest, Handler, type ResponseType } from '../engine/common'
import { debug } from './debug'
import { handshake } from './handshake'

export type Headers = Readonly<Record<string, string>>

/** Sends requests to the server: `send` does it directly, `sendByPath` through the shell, where there is one. */
export class HttpRequest extends EngineRequest {
  /** The server of requests that name none. */
  static domain = location.origin
  private static headers: Headers = { 'Content-Type': 'application/json' }

  /** Adds to the headers of all requests. */
  static set requestHeaders(headers: Headers) {
    // Makes a new record in which a name given again replaces the old value. Names are compared by
    // case: "content-type" would stand beside "Content-Type".
    HttpRequest.headers = { ...HttpRequest.headers, ...headers }
  }

  static send(
    url: string,
    data?: unknown,
    handler?: Handler,
    method = 'get',
    responseType: ResponseType = 'text',
    headers?: Headers,
  ): void {
    debug('HttpRequest.send to:', url, 'data:', data)
    const request = new HttpRequest()
    if (handler) {
      for (const kind of ['complete', 'error'])
        request.once(kind, null, (result: unknown) => HttpRequest.onResponse(handler, kind, request, result))
    }
    const all = HttpRequest.toHeadersArray({ ...HttpRequest.headers, ...headers })
    // Only `undefined` gives an empty body; `null` is sent as the JSON text "null".
    request.send(url, data === undefined ? null : JSON.stringify(data), method, responseType, all)
  }

  /** `handler` gets one envelope with a `code`, also when the request fails. */
  static sendByPath(
    domain: string | undefined,
    path: string,
    data?: unknown,
    handler?: Handler,
    headers?: Headers,
  ): void {
    const full = HttpRequest.formatPath(path)
    if (handshake.instance?.type === 'DefaultNative')
      HttpRequest.send((domain || HttpRequest.domain) + full, data, handler, 'post', 'json', headers)
    else HttpRequest.sendPathByNative(domain, full, data, handler, headers)
  }

  static sendPathByNative(
    domain: string | undefined,
    path: string,
    data?: unknown,
    handler?: Handler,
    headers?: Headers,
  ): void {
    // Own headers go to the shell in place of the common ones, not merged with them as in `send`.
    // An empty record counts as none.
    const own = headers && Object.keys(headers).length > 0
    const request = {
      domain: domain || HttpRequest.domain,
      path,
      param: data,
      headers: own ? headers : HttpRequest.headers,
    }
    handshake.instance?.callNative(
      'requestData',
      request,
      Handler.once(null, (reply?: { param?: unknown }) => HttpRequest.handleNativeResponse(handler, reply)),
    )
  }

  static handleNativeResponse(handler: Handler | undefined, reply?: { param?: unknown }): void {
    handler?.runWith([reply?.param])
  }

  /** Names and values in turn. */
  static toHeadersArray(headers?: Headers): string[] {
    // { a: '1', b: '2' } gives ['a', '1', 'b', '2'].
    return Object.entries(headers ?? {}).flat()
  }

  static formatPath(path: string): string {
    return path.startsWith('/') ? path : `/${path}`
  }

  static onResponse(handler: Handler, _kind: string, request: EngineRequest, result: unknown): void {
    debug('HttpRequest response:', request.status, result)
    // Drops the listener of the other kind as well, so one request reports once.
    request.offAll()
    // A text is taken for the engine's message and becomes an envelope; any other result is passed
    // on unchanged.
    handler.runWith([typeof result === 'string' ? envelope(result) : result])
    handler.clear()
  }
}

/** The engine names a failed request's status in its text: "[503]:https://..." */
function envelope(message: string): { code: number; message: string } {
  return { code: Number(/\[(\d+)\]:\S/.exec(message)?.[1] ?? 0), message }
}
