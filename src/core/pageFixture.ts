import { expect, type Mock, vi } from 'vitest'
import { Brio } from '../bridge'
import { type Class, clock, loader, type Node, stage, storage } from '../engine'
import { startStage } from '../engine/display/testing'
import { mantle, type ParamReqOpenUI, type ParamReqProto } from '../framework'
import { registerClasses } from '../registrations'
import { built, start, views } from './fixture'

/** What the user was told by tips. */
export const tips = vi.fn()

const shown: Node[] = []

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

/** After each test: its pages go, and what it has replaced comes back. */
export function finish(): void {
  for (const page of shown.splice(0)) page.destroy()
  vi.restoreAllMocks()
}

/** Builds the view, with its pictures there as in the app, puts it on the stage and opens its page. */
export async function show<Page extends Node>(Made: Class<Page>, page: ParamReqOpenUI, params?: object): Promise<Page> {
  const atlases = ['res/atlas/common/image.atlas', ...(page.atlas ?? [])]
  await Promise.all(atlases.map((path) => loader.load(path, { kind: 'atlas' })))
  const view = new Made()
  shown.push(view)
  view.size(stage.width, stage.height)
  stage.addChild(view)
  views[page.page] = view
  await mantle.openUI({ ...page, params })
  return view
}

/** Plays on until a page has been built. */
export const opened = (name: string) =>
  vi.waitFor(async () => {
    await clock.advance(100)
    expect(built).toContain(name)
  })

export const told = (content: string) =>
  vi.waitFor(async () => {
    await clock.advance(100)
    expect(tips).toHaveBeenCalledWith(content)
  })

/** What the server says, by path; a path without an answer fails. */
export type Replies = Record<string, (data: Record<string, unknown>) => unknown>

/** Answers in the server's place. The mock tells what was asked. */
export function answer(replies: Replies): Mock<(path: string, data: object) => void> {
  const asked = vi.fn()
  vi.spyOn(mantle, 'reqProto').mockImplementation((async ({ proto, reqData }: ParamReqProto) => {
    asked(proto, reqData)
    const reply = replies[proto]
    if (!reply) throw new Error(`no answer for ${proto}`)
    return { respData: await reply(reqData as Record<string, unknown>), protoData: {} }
  }) as typeof mantle.reqProto)
  return asked
}

/** What was asked for under the loading cover, of all that a watched `mantle.reqProto` has heard. */
export const underCover = (): string[] =>
  vi.mocked(mantle.reqProto).mock.calls.flatMap(([{ loading, proto }]) => (loading === false ? [] : [proto]))

/** The shell's answer to one action; all others it answers itself. */
export function shell(action: string, reply: unknown): void {
  const { callNative } = Brio
  vi.spyOn(Brio, 'callNative').mockImplementation((asked, data, result) => {
    if (asked === action) result?.(reply as never)
    else callNative(asked, data, result)
  })
}
