import { inTime, thisUser } from '../../core'
import type { Spec } from '../common/shop/goods'
import { buyer, PAY_TYPE, Pay, type PayReply } from './Pay'

/** After so long without Apple's answer the parent may buy again. */
const PATIENCE = 120_000

interface Purchase {
  goods: string
  /** Nothing when it has failed, or takes too long. */
  answer: Promise<PayReply | undefined>
}

let current: Purchase | undefined

/** The purchase that Apple has yet to answer, also when its page has closed: Apple would take a second payment, too. */
export const atApple = (): Purchase | undefined => current

/** Rejects like `pay`, during another purchase, and when another family has logged in. A late answer counts as well. */
export async function payAtApple(goods: string, spec: Spec, appleProductId?: string): Promise<PayReply> {
  if (current) return Promise.reject()
  const user = thisUser()
  const paid = Pay.instance().pay({ type: PAY_TYPE.APPLE_PAY, ...buyer(spec), appleProductId })
  const answer = inTime(
    PATIENCE,
    paid.catch(() => undefined),
  )
  current = { goods, answer }
  answer.then(() => {
    current = undefined
  })
  const reply = await paid
  return user.destroyed ? Promise.reject() : reply
}
