import { mantle, type ParamCloseUI } from '../framework'

/** Registered, shown or folded. */
export const isOpen = (page: ParamCloseUI): boolean => !!mantle.getPage(page)

/** An open page that isn't seen whole keeps its dialogs to itself. */
export const isCovered = (page: ParamCloseUI): boolean => mantle.isCovered(page)

/** What an open page offers, as the caller knows it; nothing before it is built. */
export const viewOf = <View extends object>(page: ParamCloseUI): Partial<View> | undefined =>
  mantle.getPage<Partial<View>>(page)?.mPageNode
