import { type AlertParam, closePages, PAGE_CONFIG } from '../../core'
import { mantle, type ParamReqOpenUI } from '../../framework'

/** What this page has asked needs no answer any more, and the next alert finds its place free. */
export function dropQuestion(page: ParamReqOpenUI): void {
  const { ALERT } = PAGE_CONFIG
  const question = mantle.getPage(ALERT)?.getData().params as AlertParam | undefined
  if (question?.callPage === page) closePages(ALERT)
}
