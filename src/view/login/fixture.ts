import { expect, vi } from 'vitest'
import { Brio } from '../../bridge'
import { built, start, views } from '../../core/fixture'
import { clock, stage, type View } from '../../engine'
import { startStage } from '../../engine/display/testing'
import { mantle, type ParamReqOpenUI } from '../../framework'
import { registerClasses } from '../../registrations'

/** What the parent was told by tips. */
export const tips = vi.fn()

export async function prepare(): Promise<void> {
  registerClasses()
  await startStage()
  await start()
  tips.mockReset()
  views.Tips = { run: ({ content }: { content: string }) => tips(content) }
}

export async function show<Page extends View>(page: Page, entry: ParamReqOpenUI, params?: object): Promise<Page> {
  page.size(stage.width, stage.height)
  stage.addChild(page)
  views[entry.page] = page
  await mantle.openUI({ ...entry, params })
  return page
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

/** The shell's answer to one action; all others it answers itself. */
export function shell(action: string, reply: unknown): void {
  const { callNative } = Brio
  vi.spyOn(Brio, 'callNative').mockImplementation((asked, data, result) => {
    if (asked === action) result?.(reply as never)
    else callNative(asked, data, result)
  })
}
