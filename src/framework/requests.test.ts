/*
 * Sends requests through `mantle` to paths under `/test/` and compares the caller's outcome with
 * what the engine and the message listeners recorded. One engine and one set of listeners serve
 * the file, so their records are emptied before each test. The cache test makes managers of its
 * own and counts the sends.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { type BrioParamRespData, type CSDKError, mantle, type ParamReqProto } from '.'
import { connect, Engine, start } from './fixture'
import { slots } from './slots'

const NETWORK_TEXT = '你的网络可能有问题, 请检查网络是否正确连接'
const engine = new Engine()
const heard: unknown[] = []

beforeAll(async () => {
  await connect()
  await start(engine)
  for (const name of ['event_cookie_outdata', 'event_network_error'])
    slots.messages!.regist(name, (data) => heard.push([name, data]))
})

beforeEach(() => {
  heard.length = 0
  engine.done = []
  engine.timeOuts = []
})

/**
 * Turns the expected rejection into a value to look at. If the request succeeds, `unreachable`
 * throws in the first handler, which the second one of the same `then` doesn't catch, so the test
 * still fails.
 */
const failure = (req: ParamReqProto): Promise<CSDKError<BrioParamRespData>> =>
  mantle.reqProto(req).then(
    () => expect.unreachable(),
    (error) => error,
  )

test('an answer comes with its envelope, under the loading cover', async () => {
  const answer = await mantle.reqProto<{ body: string }>({ proto: 'test/echo', reqData: { a: 1 } })
  expect(answer).toMatchObject({ result: 200, isCache: false, respData: { body: '{"a":1}' } })
  expect(answer.protoData).toMatchObject({ code: 200, data: answer.respData })
  expect(engine.done).toEqual(['cover', 'uncover'])
  // A request without `reqData` arrives as `{}`. `done` still holds only the first request's pair,
  // because `loading: false` shows no cover.
  const bare = await mantle.reqProto<{ body: string }>({ proto: '/test/echo', loading: false })
  expect([bare.respData.body, engine.done]).toEqual(['{}', ['cover', 'uncover']])
})

// Rows marked `network` lose their own text to the network hint and are also reported to the
// engine; 500 is one of them, 503 is not. A dropped connection counts as 500, a reply that can't
// be parsed as 0.
test.each([
  { path: 'code/11008', code: 11008, text: 'code 11008' },
  { path: 'code/201', code: 201, text: 'code 201' },
  { path: 'status/503', code: 503, text: `[503]:${location.origin}/test/status/503` },
  { path: 'code/1000', code: 1000, text: NETWORK_TEXT, network: true },
  { path: 'code/-5201314', code: -5201314, text: NETWORK_TEXT, network: true },
  { path: 'status/500', code: 500, text: NETWORK_TEXT, network: true },
  { path: 'hangup', code: 500, text: NETWORK_TEXT, network: true },
  { path: 'broken', code: 0, text: `Reply is no JSON: ${location.origin}/test/broken` },
])('$path fails with code $code', async ({ path, code, text, network }) => {
  const proto = `/test/${path}`
  const error = await failure({ proto })
  expect(error.message).toBe(`服务器错误代码: ${code}, 消息:${text}`)
  expect(error.mData).toMatchObject({ code, message: text })
  expect(heard).toEqual([['event_network_error', text]])
  // An empty expected array matches only an empty one, so the other rows prove that the engine
  // heard nothing.
  expect(engine.timeOuts).toMatchObject(network ? [{ proto, errCode: code, errMsg: text }] : [])
  expect(engine.done).toEqual(['cover', 'uncover'])
})

test('an expired login is told with the request', async () => {
  const request = { proto: '/test/visits' }
  const error = await failure(request)
  expect([error.message, error.data?.code]).toEqual(['Cookie过期', 401])
  expect(heard).toEqual([['event_cookie_outdata', request]])
})

test('a disposed manager sends no request', async () => {
  const protos = slots.protos!
  const ended = new mantle.CProtoManager()
  ended.dispose()
  slots.protos = ended
  expect((await failure({ proto: '/test/echo' })).message).toBe('CProtoManager 已经释放, 请求数据失败')
  expect(engine.done).toEqual(['cover', 'uncover'])
  slots.protos = protos
})

test('cached answers serve until they are too old, also after a restart', async () => {
  const protos = new mantle.CProtoManager()
  await expect(protos.serialize()).rejects.toThrow('CProtoManager没有开启cache')
  protos.activeCache(5000)
  const ask = async (more?: object) => {
    const { respData, isCache } = await protos.reqData({ proto: '/test/slow/1', reqData: { a: 1 }, ...more })
    return [respData, isCache]
  }
  const sent = vi.spyOn(XMLHttpRequest.prototype, 'send')
  const outcomes = [await ask(), await ask(), await ask({ isForceRequest: true })]
  expect(outcomes).toEqual([
    ['1', false],
    ['1', true],
    ['1', true],
  ])
  // The forced answer is marked as cached too, so only this count shows that the first and third
  // ask were sent.
  expect(sent).toHaveBeenCalledTimes(2)

  protos.setCookieSyn({ uid: 'me', token: 'T' })
  await ask()
  const text = await protos.serialize()
  const next = new mantle.CProtoManager()
  // The cache is switched on before the saved text is read, the same order that `loadStates`
  // keeps.
  next.activeCache()
  await next.deserialze(text)
  expect(next.getCookieSyn()).toMatchObject({ uid: 'me', token: 'T', qexa_ol_home_token: 'T' })
  sent.mockClear()
  await next.reqData({ proto: '/test/slow/1', reqData: { a: 1 } })
  expect(sent).not.toHaveBeenCalled()
  const now = Date.now()
  // The clock now stands 6000 ms later, past the 5000 ms given to the first manager, so the
  // restored answer no longer serves.
  vi.spyOn(Date, 'now').mockReturnValue(now + 6000)
  const request = { proto: '/test/slow/1', reqData: { a: 1 }, headers: {} }
  await next.reqData(request)
  expect(sent).toHaveBeenCalledTimes(1)
  // The manager writes the cookie's fields into the caller's own `headers` object.
  expect(request.headers).toMatchObject({ qexa_ol_home_uid: 'me' })
  vi.restoreAllMocks()
  await expect(next.deserialze('')).rejects.toThrow('不能序列化空字符串')
  await expect(next.deserialze('{"protoMap":[]}')).rejects.toThrow('序列化数据格式错误')
})

// 'abc' by hand: 19920214, then * 9 + 97 = 179282023, * 9 + 98 = 1613538305, * 9 + 99 =
// 14521844844, which wraps to 1636942956 in 32 bits.
test.each([
  ['abc', 1636942956],
  [{}, 20141024],
  [[], 19870331],
  [null, 2019],
  [{ a: 1 }, -883524480],
])('the hash of %j', (value, hash) => expect(mantle.toHash(value)).toBe(hash))

test('the hash looks at contents, not at their order', () => {
  expect(mantle.toHash({ 9: true, 10: [undefined] })).toBe(mantle.toHash({ 10: [undefined], 9: true }))
  expect(mantle.toHash('10')).not.toBe(mantle.toHash(10))
})
