import { type AlertParam, closePages, PAGE_CONFIG } from '../../core'
import { mantle, type ParamReqOpenUI } from '../../framework'

/** Closes the alert in which this page asks something that no longer matters: it would refuse the next alert. */
export function dropQuestion(page: ParamReqOpenUI): void {
  const { ALERT } = PAGE_CONFIG
  const question = mantle.getPage(ALERT)?.getData().params as AlertParam | undefined
  if (question?.callPage === page) closePages(ALERT)
}
