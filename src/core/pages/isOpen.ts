import { mantle, type ParamCloseUI } from '../../framework'

/** Registered, shown or folded. */
export const isOpen = (page: ParamCloseUI): boolean => !!mantle.getPage(page)

/** An open page that isn't seen whole keeps its dialogs to itself, also when the other one (unless `isBuilt`) has yet to come. */
export const isCovered = (page: ParamCloseUI, isBuilt = false): boolean => mantle.isCovered(page, isBuilt)

/** Whether the user sees the page: it may speak and open others. Not while another page lies over it, or it is being left. */
export const isWatched = (view: { destroyed: boolean; leaving: boolean }, page: ParamCloseUI): boolean =>
  !view.destroyed && !view.leaving && !isCovered(page)

/** What an open page offers, as the caller knows it; nothing before it is built. */
export const viewOf = <View extends object>(page: ParamCloseUI): Partial<View> | undefined =>
  mantle.getPage<Partial<View>>(page)?.mPageNode
