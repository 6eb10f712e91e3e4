import { E_UI_TYPE, mantle, NETWORK_TEXT, type ParamCloseUI, type ParamReqOpenUI, Refusal } from '../../framework'
import { logged } from '../promises'
import { isCovered } from './isOpen'
import { offerRestart } from './offerRestart'
import type { PageEntry } from './PageConfig'
import { tips } from './tips'

// The old page closes when the new one is there, and can be tapped until then.

/** Nothing for a page that takes nothing, and a choice where it can do without. */
type Given<Params> = [Params] extends [undefined] ? [] : object extends Params ? [params?: Params] : [params: Params]

const tip = (): unknown => tips({ content: NETWORK_TEXT })

/** The old page may have closed already, and then the child has none. */
const tipOrRestart = (): unknown => (mantle.isAnyOpen(E_UI_TYPE.LAYER_1, E_UI_TYPE.TIPS) ? tip() : offerRestart())

/** Tells the user of a failure, so that callers needn't. */
function telling(opening: Promise<void>, tell = tip): Promise<void> {
  return opening.catch((error) => {
    if (!(error instanceof Refusal)) {
      console.error(error)
      tell()
    }
    throw error
  })
}

/** Whether it has worked. */
const told = (opening: Promise<void>, tell?: () => unknown): Promise<boolean> =>
  telling(opening, tell).then(
    () => true,
    () => false,
  )

/**
 * Each open has a request of its own: a refused one changes nothing for the page that stands. The shared record gets it
 * once it has gone through, since the way back looks there for what the page was opened with.
 */
async function openBy<Params>(
  open: (request: ParamReqOpenUI) => Promise<void>,
  page: PageEntry<Params>,
  params: Params | undefined,
  playTrans = false,
): Promise<void> {
  const request = { ...page, params, playTrans } as ParamReqOpenUI
  await open(request)
  Object.assign(page, request)
}

/** What the app shows by itself, after a failure for instance, is no double tap. Rejects when the page doesn't open. */
export const opening = <Params>(page: PageEntry<Params>, params?: Params): Promise<void> =>
  openBy(mantle.openUnguarded, page, params)

/** Like `opening`, for what the user waits for: a failure is told. The result may be dropped. */
export const popUp = <Params>(page: PageEntry<Params>, params?: Params): Promise<void> =>
  logged(telling(opening(page, params)))

/**
 * Opens a page over the others. Resolves, as all here, with whether it stands now, and never rejects.
 * `false` is a failure, which has been told, or a refusal: a second tap, or the shell has opened a page of its own.
 */
export const openPage = <Params>(page: PageEntry<Params>, ...[params]: Given<NoInfer<Params>>): Promise<boolean> =>
  told(openBy(mantle.openUI, page, params))

/** Like `openPage`, but under the transition cover until the page says that it is ready. */
export const openCovered = <Params>(page: PageEntry<Params>, ...[params]: Given<NoInfer<Params>>): Promise<boolean> =>
  told(openBy(mantle.openUI, page, params, true))

/** Closes a page, or a whole level, and opens another, under the transition cover. */
export const switchPage = <Params>(
  from: ParamCloseUI,
  page: PageEntry<Params>,
  ...[params]: Given<NoInfer<Params>>
): Promise<boolean> =>
  told(
    openBy((request) => mantle.switchUI(from, request), page, params),
    tipOrRestart,
  )

/** Switches to a page that was open before: it gets what it had been opened with. */
export const backTo = (from: ParamCloseUI, page: ParamReqOpenUI): Promise<boolean> =>
  told(mantle.switchUI(from, page), tipOrRestart)

/** Closes the page that `view` is, unless it has closed already. */
export async function closePage(view: { destroyed?: boolean }): Promise<void> {
  if (!view.destroyed) await mantle.closeSelfUI(view).catch(console.warn)
}

/** Closes those of the pages that are open. */
export function closePages(...pages: ParamCloseUI[]): void {
  for (const page of pages) mantle.closeUI(page).catch(() => {})
}

/** Before a button of `from` opens `page`: one that is open and doesn't lie over `from` is hidden below it, and would be refused. */
export function closeHidden(page: ParamCloseUI, from: ParamCloseUI): void {
  if (!isCovered(from)) closePages(page)
}
