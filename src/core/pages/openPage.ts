import { E_UI_TYPE, mantle, NETWORK_TEXT, type ParamCloseUI, type ParamReqOpenUI, Refusal } from '../../framework'
import { logged } from '../promises'
import { isCovered } from './isOpen'
import { offerRestart } from './offerRestart'
import type { PageEntry } from './PageConfig'
import { tips } from './tips'

// A page that makes way for another closes itself once that is open: `if (await openPage(next)) closePage(this)`.

/** The parameters to give: none, optional or required, as the page takes them. */
type Given<Params> = [Params] extends [undefined] ? [] : object extends Params ? [params?: Params] : [params: Params]

const tip = (): unknown => tips({ content: NETWORK_TEXT })

/** The old page may have closed already, and then the child has no page left. */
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

/** Resolves with whether the page has opened. */
const told = (opening: Promise<void>, tell?: () => unknown): Promise<boolean> =>
  telling(opening, tell).then(
    () => true,
    () => false,
  )

/**
 * Each open has a request of its own: a refused one changes nothing for the page that stands. After a success the page's
 * entry gets it, where `backTo` finds what the page was opened with.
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

/** Opens a page without the guard against double taps. Rejects when it doesn't open. */
export const opening = <Params>(page: PageEntry<Params>, params?: Params): Promise<void> =>
  openBy(mantle.openUnguarded, page, params)

/** Like `opening`, for a page that the user waits for: a failure is told. The result may be dropped. */
export const popUp = <Params>(page: PageEntry<Params>, params?: Params): Promise<void> =>
  logged(telling(opening(page, params)))

/**
 * Opens a page over the others. Resolves with whether this call has opened it, and never rejects.
 * `false` is a failure, which has been told, or a refusal: a second tap, a page that is open already, or one that the shell shows itself.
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

/** Called before a button of `from` opens `page`: one that is open already, hidden below `from`, would be refused. */
export function closeHidden(page: ParamCloseUI, from: ParamCloseUI): void {
  if (!isCovered(from)) closePages(page)
}
