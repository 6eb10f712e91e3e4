import { Brio } from '../../bridge'
import { askPhone, CODE, E_TYPE_DATA, EVENT_NAME, GlobalDataCenter, ViewUtil, viewOf } from '../../core'
import { mantle } from '../../framework'
import type { PageCallback } from '../common/pageCallback'
import type { Spec } from '../common/shop/goods'

/** The ways to pay, as the shell numbers them. */
export enum PAY_TYPE {
  WECHAT = 1,
  ALIPAY = 2,
  APPLE_PAY = 3,
}

interface PayParam {
  type: PAY_TYPE
  userId?: number | string
  goodThingId: number
  authorization?: string
  appleProductId?: string
  /** From the server, for Alipay and WeChat. */
  orderInfo?: unknown
}

export interface PayReply {
  code: CODE
  msg?: string
  orderNo: string
}

/** What the shell wants to know for every payment. */
export const buyer = ({ id }: Spec) => ({
  userId: GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA, 'userId'),
  goodThingId: id,
  authorization: GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'loginToken'),
})

/** The shell's payment. */
export class Pay {
  private static readonly one = new Pay()

  static instance(): Pay {
    return Pay.one
  }

  /** Rejects with the shell's reply, once the buyer has been told. */
  async pay(param: PayParam): Promise<PayReply> {
    const reply = await askPhone<PayReply>('pay', param)
    if (reply?.code === CODE.SUCCESS) return reply
    if (reply?.msg) ViewUtil.tips({ content: reply.msg })
    return Promise.reject(reply)
  }
}

/** Tells the page that asked for the payment. If it has closed, and no other page has heard, a tip tells the parent. */
export function reportPaid({ callPage, callback }: PageCallback, isHeard = false): void {
  // what was locked may be open now
  Brio.eventBus.event(EVENT_NAME.FRESH_COURSELIST)
  const view = callPage && callback && viewOf(callPage)
  if (view) {
    callback.call(view, true as never)
    return
  }
  if (callPage && callback) mantle.getLogger().error(`找不到对应界面：model:${callPage.model},page:${callPage.page}`)
  if (!isHeard) ViewUtil.tips({ content: '支付成功' })
}
