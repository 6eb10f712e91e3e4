import { vi } from 'vitest'
import { PAGE_CONFIG, type PageKey, ViewUtil } from '../../core'
import { built } from '../../core/fixture'
import { prepare as begin, show } from '../../core/pageFixture'
import { type Class, clock, type View } from '../../engine'
import { mantle } from '../../framework'

let replies: Record<string, unknown> = {}

/** What the server was asked, in order. */
export let asked: [proto: string, data: unknown][] = []

/** What the server says to each path; an error refuses. Every other path is answered by the stand-in server. */
export const serverSays = (more: Record<string, unknown>): void => void Object.assign(replies, more)

export async function prepare(): Promise<void> {
  await begin()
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

export const open = <Page extends View>(Made: Class<Page>, key: PageKey, params?: object): Promise<Page> =>
  show(Made, PAGE_CONFIG[key], params)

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
