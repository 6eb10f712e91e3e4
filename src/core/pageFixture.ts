import { expect, vi } from 'vitest'
import { type Class, clock, DOUBLE_TAP, type Node, stage, storage } from '../engine'
import { Astray, startStage, tap } from '../engine/display/testing'
import { mantle, type ParamReqOpenUI } from '../framework'
import { registerClasses } from '../registrations'
import { built, start, views } from './fixture'
import { opening } from './pages/openPage'
import type { PageEntry } from './pages/PageConfig'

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

/** Lets time pass until `what` gives the expected value. */
export const comes = (what: () => unknown, expected: unknown): Promise<void> =>
  vi.waitFor(async () => {
    await clock.advance(100)
    expect(await what()).toEqual(expected)
  })

/** Taps a node as soon as it can be tapped. New nodes ignore a finger that taps on, so it pauses after a miss. */
export const tapSoon = (what: () => Node): Promise<void> =>
  vi.waitFor(async () => {
    await clock.advance(100)
    try {
      tap(what())
    } catch (error) {
      if (error instanceof Astray) await clock.advance(DOUBLE_TAP)
      throw error
    }
  })

/** Plays on until a page has been built. */
export const opened = (name: string): Promise<void> => comes(() => built, expect.arrayContaining([name]))

export const told = (content: string): Promise<void> =>
  comes(() => tips.mock.calls, expect.arrayContaining([[content]]))

/** What was asked for under the loading cover, of all that a watched `mantle.reqProto` has heard. */
export const underCover = (): string[] =>
  vi.mocked(mantle.reqProto).mock.calls.flatMap(([{ loading, proto }]) => (loading === false ? [] : [proto]))
