import { type Mock, vi } from 'vitest'
import { type Class, loader, type Node, stage } from '../engine'
import { mantle, type ParamReqOpenUI, type ParamReqProto } from '../framework'
import { views } from './fixture'

/** What the server says, by path; a path without an answer fails. */
export type Replies = Record<string, (data: Record<string, unknown>) => unknown>

/** Answers in the server's place. The mock tells what was asked. */
export function answer(replies: Replies): Mock<(path: string, data: object) => void> {
  const asked = vi.fn()
  vi.spyOn(mantle, 'reqProto').mockImplementation((async ({ proto, reqData }: ParamReqProto) => {
    asked(proto, reqData)
    const reply = replies[proto]
    if (!reply) throw new Error(`no answer for ${proto}`)
    return { respData: await reply(reqData as Record<string, unknown>) }
  }) as typeof mantle.reqProto)
  return asked
}

/** Builds the view, with its pictures there as in the app, puts it on the stage and opens its page. */
export async function show<Page extends Node>(Made: Class<Page>, page: ParamReqOpenUI, params: object): Promise<Page> {
  const atlases = ['res/atlas/common/image.atlas', ...(page.atlas ?? [])]
  await Promise.all(atlases.map((path) => loader.load(path, { kind: 'atlas' })))
  const view = new Made()
  view.size(stage.width, stage.height)
  stage.addChild(view)
  views[page.page] = view
  await mantle.openUI({ ...page, params })
  return view
}
