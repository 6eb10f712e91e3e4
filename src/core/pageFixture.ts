import { expect, type MockInstance, vi } from 'vitest'
import { Brio } from '../bridge'
import { type Class, clock, type Node, stage, storage } from '../engine'
import { startStage, tap } from '../engine/display/testing'
import { mantle, type ParamReqOpenUI, type ParamReqProto } from '../framework'
import { registerClasses } from '../registrations'
import { built, start, views } from './fixture'
import { opening } from './openPage'
import type { PageEntry } from './PageConfig'

/** What the user was told by tips. */
export const tips = vi.fn()

/** Before each test: a stage, and the app without pages. */
export async function prepare(): Promise<void> {
  registerClasses()
  await startStage()
  await start()
  // what an earlier login has queued would open over the page
  storage.remove('auto_open_info')
  tips.mockReset()
  views.Tips = { run: ({ content }: { content: string }) => tips(content) }
}

/** After each test: what it has replaced comes back. Its pages go when the next one starts. */
export function finish(): void {
  vi.restoreAllMocks()
}

/** Opens a page as the app does: on its level, over those below, with its pictures there. */
export async function show<Page extends Node>(Made: Class<Page>, page: ParamReqOpenUI, params?: object): Promise<Page> {
  views[page.page] = Made
  await opening(page as PageEntry<object>, params)
  return pageOf(Made)
}

/** The page that stands open, also when the app has opened it by itself: `views.AlertView = AlertView` makes it a real one. */
export function pageOf<Page extends Node>(Made: Class<Page>): Page {
  const found = stage.children.flatMap((level) => level.children).findLast((page) => page instanceof Made)
  if (!found) throw new Error(`no ${Made.name} is open`)
  return found as Page
}

/** Lets time pass until it is so. */
export const comes = (what: () => unknown, expected: unknown): Promise<void> =>
  vi.waitFor(async () => {
    await clock.advance(100)
    expect(await what()).toEqual(expected)
  })

/** Taps what has yet to come, as soon as it can be tapped. */
export const tapSoon = (what: () => Node): Promise<void> =>
  vi.waitFor(async () => {
    await clock.advance(100)
    tap(what())
  })

/** Plays on until a page has been built. */
export const opened = (name: string): Promise<void> => comes(() => built, expect.arrayContaining([name]))

export const told = (content: string): Promise<void> =>
  comes(() => tips.mock.calls, expect.arrayContaining([[content]]))

/** What is answered to a path or an action: a value, an error that refuses, or a function of what was sent. */
export type Replies = Record<string, unknown>

const answerTo = (replies: Replies, name: string, data: unknown): unknown => {
  const reply = replies[name]
  return typeof reply === 'function' ? reply(data) : reply
}

const asked = vi.fn<(path: string, data: object) => void>()
let server: Replies = {}

/** Answers in the server's place, until the test ends; the stand-in answers the rest. The mock tells what was asked since the first call. */
export function serverSays(replies: Replies = {}): typeof asked {
  const { reqProto } = mantle
  if (vi.isMockFunction(reqProto)) {
    Object.assign(server, replies)
    return asked
  }
  server = { ...replies }
  asked.mockClear()
  vi.spyOn(mantle, 'reqProto').mockImplementation((async (request: ParamReqProto) => {
    const { proto, reqData } = request
    asked(proto, reqData as object)
    if (!Object.hasOwn(server, proto)) return reqProto(request)
    const respData = await answerTo(server, proto, reqData)
    if (respData instanceof Error) throw respData
    return { proto, respData, protoData: { code: 200, data: respData } }
  }) as typeof reqProto)
  return asked
}

/** What was asked for under the loading cover, of all that a watched `mantle.reqProto` has heard. */
export const underCover = (): string[] =>
  vi.mocked(mantle.reqProto).mock.calls.flatMap(([{ loading, proto }]) => (loading === false ? [] : [proto]))

let phone: Replies = {}

/** Answers in the phone's place, by action; the stand-in answers the rest. The mock tells all that was asked of it. */
export function phoneSays(replies: Replies = {}): MockInstance<typeof Brio.callNative> {
  const { callNative } = Brio
  if (vi.isMockFunction(callNative)) {
    Object.assign(phone, replies)
    return callNative
  }
  phone = { ...replies }
  return vi.spyOn(Brio, 'callNative').mockImplementation(async (action, data, result) => {
    if (Object.hasOwn(phone, action)) result?.((await answerTo(phone, action, data)) as never)
    else callNative(action, data, result)
  })
}
