import { mantle, type ParamCloseUI } from '../../framework'
import { PAGE_CONFIG } from './PageConfig'

/** Also a page that is still opening, or is hidden by another. */
export const isOpen = (page: ParamCloseUI): boolean => !!mantle.getPage(page)

/** Whether another page hides this one or lies over it. With `isBuilt` a page that is still opening doesn't count. */
export const isCovered = (page: ParamCloseUI, isBuilt = false): boolean => mantle.isCovered(page, isBuilt)

/** Whether the user sees the page: it may speak and open others. Not while another page lies over it, or it is being left. */
export const isWatched = (view: { destroyed: boolean; leaving: boolean }, page: ParamCloseUI): boolean =>
  !view.destroyed && !view.leaving && !isCovered(page)

/** Whether the child is at a lesson, or waits for its download: neither is interrupted. */
export const isAtLesson = (): boolean => isOpen(PAGE_CONFIG.COURSE_DETAIL) || isOpen(PAGE_CONFIG.PROGRESS_VIEW)

/** The view of an open page, as far as the caller knows its methods; undefined before it is built. */
export const viewOf = <View extends object>(page: ParamCloseUI): Partial<View> | undefined =>
  mantle.getPage<Partial<View>>(page)?.mPageNode
