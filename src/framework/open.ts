import { clock } from '../engine/common'
import { CSDKError, E_SDK_ERROR_TYPE, Refusal } from './CSDKError'
import { CUIPage } from './CUIPage'
import { formatString } from './formatString'
import { getEngine, getLogger, slots } from './slots'
import type { E_UI_TYPE, PageView, ParamCloseUI, ParamReqOpenUI } from './ui'

/** Milliseconds within which a second request for the same page counts as a double tap. */
const ASKED_TWICE = 1000
const last = { tag: '', time: Number.NEGATIVE_INFINITY }

/** A change of pages that is under way. */
interface Change {
  tag: string
  era: number
  /** The pages that it closes. */
  leaving: readonly PageView[]
}
/** Only the latest one counts. */
let latest: Change | undefined

const tagOf = ({ model, page }: ParamReqOpenUI) => `${model}-${page}`
const refusal = () => new Refusal('请不要快速连点同一个UI打开')

function refuseDoubleTap(request: ParamReqOpenUI): void {
  const tag = tagOf(request)
  const time = Math.round(clock.local)
  if (tag === last.tag && time - last.time < ASKED_TWICE) throw refusal()
  Object.assign(last, { tag, time })
}

/** Opens a page under the page `above`, or on top. */
async function open(req: ParamReqOpenUI, above?: CUIPage, pictures?: Promise<unknown>): Promise<void> {
  const pages = slots.pages!
  const { model, page, type } = req
  const allowed = pages.reqOpenUI(req, above)
  // registered by now; the page may close, and open anew, before this open comes to its end
  const record = pages.getPage(model, page, type)
  await allowed
  const result = await pages.openUI(req, record, pictures)
  const view = result.pageView
  if (!view) return
  try {
    if (!view.setPageData) {
      const text = formatString('该页面没有继承IUIPage, 请修改:{0}', page)
      throw new CSDKError(text, E_SDK_ERROR_TYPE.THROW, req)
    }
    req.params ??= {}
    // some callers give the parameters as `data`
    view.setPageData(result, (req.data as object | undefined) ?? req.params)
    if (req.playTrans) pages.leaveTransAnimaTo(page)
  } catch (error) {
    // no page is left that would take the cover away
    if (req.playTrans) pages.hideTransAnima()
    throw error
  }
}

async function withoutTouch(page: string, act: () => Promise<void>): Promise<void> {
  getEngine().screenTouchable(false, page)
  try {
    await act()
  } finally {
    getEngine().screenTouchable(true, page)
  }
}

/** Resolves once the page is open and has its data. */
export const openUI = (req: ParamReqOpenUI): Promise<void> =>
  withoutTouch(req.page, async () => {
    refuseDoubleTap(req)
    await open(req)
  })

/** For pages that the app opens by itself, which no double tap can ask for. */
export const openUnguarded = (req: ParamReqOpenUI, above?: CUIPage, pictures?: Promise<unknown>): Promise<void> =>
  withoutTouch(req.page, () => open(req, above, pictures))

/**
 * Closes one page, or a whole level, and opens another, under the transition cover.
 * Refused when all pages are closed meanwhile, or another change begins.
 */
export async function switchUI(closeParam: ParamCloseUI, openParam: ParamReqOpenUI): Promise<void> {
  const { era, pages } = slots.pages!
  const tag = tagOf(openParam)
  // refused before the old page closes, since it couldn't come back
  if (latest?.tag === tag && latest.era === era) throw refusal()
  refuseDoubleTap(openParam)
  const { type, model, page } = closeParam
  const records = model && page ? [getPage(closeParam)] : (pages[type] ?? [])
  const views = records.flatMap((record) => record?.mPageNode ?? [])
  const change = { tag, era, leaving: [...(latest?.leaving ?? []), ...views] }
  latest = change
  for (const view of views) view.leaving = true
  try {
    await run(change, closeParam, openParam)
  } finally {
    if (latest === change) {
      latest = undefined
      for (const view of change.leaving) view.leaving = false
    }
  }
}

async function run(change: Change, from: ParamCloseUI, to: ParamReqOpenUI): Promise<void> {
  const pages = slots.pages!
  const goOn = () => {
    // without `release` the framework has ended
    if (latest !== change || pages.era !== change.era || !slots.release)
      throw new Refusal(`页面切换已被取代:${to.page}`)
  }
  await new Promise<void>((covered) => pages.showTransAnima(covered))
  // holds the new page's files until that page is open; if they can't be had, the old one stays
  const files = new CUIPage().setData(to)
  try {
    goOn()
    const pictures = pages.loadPictures(to, files)
    await Promise.all([...pages.collectNeedList(to, files), pictures])
    goOn()
    // what was opened over the old page meanwhile is to lie over the new one
    const above = pages.pageOver(from)
    await pages.closeUI(from).catch((error) => getLogger().warn('{0}', error))
    await openUnguarded({ ...to, playTrans: false }, above, pictures)
    pages.leaveTransAnimaTo(to.page)
  } catch (error) {
    goOn()
    pages.hideTransAnima()
    throw error
  } finally {
    files.dispose()
  }
}

/** Whether a page stands on one of these levels, or is about to take another's place. */
export function isAnyOpen(from: E_UI_TYPE, to: E_UI_TYPE): boolean {
  const { pages, era } = slots.pages!
  return pages.slice(from, to + 1).some((level) => level.length > 0) || latest?.era === era
}

/** Whether another page lies over an open one: on its own level, or on a higher one that hides it. `isBuilt`: only one that can be seen counts. */
export const isCovered = (page: ParamCloseUI, isBuilt = false): boolean =>
  !getPage(page)?.mPageNode?.visible || !!slots.pages!.pageOver(page, isBuilt)

/** An open page; its view is there once it is built. The caller names the view's type. */
export const getPage = <View = PageView>({ model, page, type }: ParamCloseUI): CUIPage<View> | undefined =>
  slots.pages?.getPage(String(model), String(page), type) as CUIPage<View> | undefined
