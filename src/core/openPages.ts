import { mantle, type ParamCloseUI } from '../framework'

/** Registered, shown or folded. */
export const isOpen = (page: ParamCloseUI): boolean => !!mantle.getPage(page)

/** What an open page offers, as the caller knows it; nothing before it is built. */
export const viewOf = <View extends object>(page: ParamCloseUI): Partial<View> | undefined =>
  mantle.getPage<Partial<View>>(page)?.mPageNode
