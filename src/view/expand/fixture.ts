import { vi } from 'vitest'
import { PAGE_CONFIG, type PageKey, ViewUtil } from '../../core'
import { built, start, views } from '../../core/fixture'
import { clock, stage, type View } from '../../engine'
import { startStage } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { registerClasses } from '../../registrations'

let page: View | undefined
let replies: Record<string, unknown> = {}

/** What the server was asked, in order. */
export let asked: [proto: string, data: unknown][] = []

/** What the server says to each path; an error refuses. Every other path is answered by the stand-in server. */
export const serverSays = (more: Record<string, unknown>): void => void Object.assign(replies, more)

export const begin = async (): Promise<void> => {
  registerClasses()
  await startStage()
}

export async function prepare(): Promise<void> {
  await start()
  asked = []
  replies = {}
  vi.spyOn(ViewUtil, 'tips').mockImplementation(async (tip) => void built.push(tip!.content))
  const { reqProto } = mantle
  vi.spyOn(mantle, 'reqProto').mockImplementation((async (request) => {
    const { proto } = request
    const { arkKey: _, ...data } = { arkKey: undefined, ...request.reqData }
    asked.push([proto, data])
    if (!Object.hasOwn(replies, proto)) return reqProto(request)
    if (replies[proto] instanceof Error) throw replies[proto]
    return { respData: replies[proto] }
  }) as typeof reqProto)
}

/** Opens a page on the stage, where a finger can reach it. Without parameters by another entry, as the pet does. */
export async function open<V extends View>(Page: new () => V, key: PageKey, params?: object): Promise<V> {
  const made = new Page()
  made.size(stage.width, stage.height)
  stage.addChild(made)
  page = made
  const entry = PAGE_CONFIG[key]
  views[entry.page] = made
  if (params) entry.params = params
  await mantle.openUI(params ? entry : { ...entry, params })
  return made
}

export function finish(): void {
  page?.destroy()
  page = undefined
  vi.restoreAllMocks()
}

/** Lets time pass until it is so. */
export const until = (so: () => unknown): Promise<void> =>
  vi.waitFor(
    async () => {
      await clock.advance(50)
      if (!so()) throw new Error('it never came')
    },
    { timeout: 30_000, interval: 1 },
  )

/** The newest tip or page. */
export const told = (): string | undefined => built.at(-1)
