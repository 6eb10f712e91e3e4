/*
 * Serves a generated WAV for each request whose path ends like a sound file, whole or in part, and
 * leaves other requests to the next handler.
 */
import type { Connect } from 'vite'
import { soundOf } from './sounds'
import { wav } from './tones'

/**
 * Keyed by the path without its ending, so "a.mp3" and "a.wav" share one file.
 */
const made = new Map<string, Buffer>()

/** Any sound that is asked for. Browsers look at the content, so a WAV may be called ".mp3". */
export const sound: Connect.NextHandleFunction = (request, response, next) => {
  const [, path] = /^([^?]+)\.(?:mp3|wav|ogg)(?:\?|$)/i.exec(decodeURI(request.url ?? '')) ?? []
  if (!path || (request.method !== 'GET' && request.method !== 'HEAD')) return next()
  const file = made.get(path) ?? wav(soundOf(path))
  made.set(path, file)

  response.setHeader('Content-Type', 'audio/wav')
  response.setHeader('Accept-Ranges', 'bytes')
  let part = file
  const range = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '')
  if (range) {
    const start = Number(range[1])
    // The range's last byte is included, but `subarray` stops before its end: "bytes=100-199"
    // takes 100 up to 200. A start past the file's end leaves nothing, hence 416.
    part = file.subarray(start, range[2] ? Number(range[2]) + 1 : undefined)
    response.statusCode = part.length > 0 ? 206 : 416
    const place = part.length > 0 ? `${start}-${start + part.length - 1}` : '*'
    response.setHeader('Content-Range', `bytes ${place}/${file.length}`)
  }
  response.setHeader('Content-Length', part.length)
  response.end(request.method === 'HEAD' ? undefined : part)
}
