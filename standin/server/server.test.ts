/*
 * Checks the server's common behaviour over real requests: the envelope around answers, the
 * separation of users, failures on the way, and calls from another origin. The tests need a
 * browser, as the last one puts a frame into the page.
 */
import { expect, test } from 'vitest'

/**
 * Returns the body as plain text, because some tests expect one that can't be parsed. `init` comes
 * last and may replace the defaults.
 */
const post = async (path: string, init: RequestInit = {}) => {
  const response = await fetch(path, { method: 'POST', body: '{}', ...init })
  return { status: response.status, text: await response.text() }
}

test('an unknown path is an HTTP error that still has an envelope', async () => {
  const { status, text } = await post('/business/v1/nothing')
  expect(status).toBe(404)
  expect(JSON.parse(text)).toMatchObject({ code: 404, data: null })
})

const envelope = async (path: string, token?: string) => {
  const { text } = await post(path, { headers: token ? { Authorization: token } : {} })
  return JSON.parse(text)
}

// One user's second visit counts 2 while the other still starts at 1, and forgetting sets the
// count back. A missing token and an unknown one both get 401.
test('the server keeps apart what users with different login tokens have done', async () => {
  const [one, other] = [`login-${crypto.randomUUID()}`, `login-${crypto.randomUUID()}`]
  expect(await envelope('/test/visits', one)).toMatchObject({ code: 200, data: 1, time: expect.any(Number) })
  expect(await envelope('/test/visits', one)).toMatchObject({ data: 2 })
  expect(await envelope('/test/visits', other)).toMatchObject({ data: 1 })
  await envelope('/test/forget', one)
  expect(await envelope('/test/visits', one)).toMatchObject({ data: 1 })
  expect(await envelope('/test/visits')).toMatchObject({ code: 401, data: null })
  expect(await envelope('/test/visits', 'old')).toMatchObject({ code: 401 })
})

test('an answer can take its time or refuse', async () => {
  expect(await envelope('/test/slow/20')).toMatchObject({ code: 200, data: '20' })
  expect(await envelope('/test/code/11008')).toMatchObject({ code: 11008, data: null, message: 'code 11008' })
})

// These answers have no usable envelope: an error status with no body, JSON that is cut short, and
// nothing at all.
test.each([
  ['/test/status/503', 503, ''],
  ['/test/broken', 200, '{"code":200,'],
  ['/test/empty', 200, ''],
])('%s', async (path, status, text) => {
  expect(await post(path)).toEqual({ status, text })
})

test('a connection can break off', async () => {
  await expect(post('/test/hangup')).rejects.toThrow()
})

test('an app from another place may send its login token', async () => {
  const frame = document.createElement('iframe')
  // without "allow-same-origin" the frame has no origin, and the browser asks the server first
  frame.sandbox.add('allow-scripts')
  frame.srcdoc = `<script>
    fetch('${location.origin}/test/echo', { method: 'POST', headers: { Authorization: 'login-7', 'Zorbit-Env': 'gray' } })
      .then((response) => response.json())
      .then(({ data }) => parent.postMessage(data.headers, '*'), (error) => parent.postMessage(String(error), '*'))
  </script>`
  // Listening starts before the frame is added, or its message could be missed. Messages from
  // other windows are ignored.
  const message = new Promise((resolve) => {
    addEventListener('message', (event) => event.source === frame.contentWindow && resolve(event.data))
  })
  document.body.append(frame)
  // A frame without an origin sends the text "null". A failed fetch posts its error as a string,
  // which fails here instead of leaving the test waiting.
  expect(await message).toMatchObject({ origin: 'null', authorization: 'login-7', 'zorbit-env': 'gray' })
  frame.remove()
})
