import { choice } from './choice'
import { answer, tell } from './messages'
import { post } from './requests'

const SUCCESS = 1
const FAIL = 2
const APPLE = 3

const result = choice('Paying', ['succeeds', 'is cancelled', 'fails', 'gets lost', 'goes unheard'])

const BACK_IN_THE_APP = { type: 3, param: { code: 3 } }

interface Payment {
  type: number
  orderInfo?: { payment: string }
  goodThingId: number
}

/**
 * Alipay, WeChat and Apple in one. Money that gets lost never reaches the shop, though the phone says that it was paid.
 * It says nothing of what goes unheard: the buyer has paid, and comes back by the app switcher.
 */
answer<Payment>('pay', async ({ type, orderInfo, goodThingId }, reply) => {
  if (result() === 'is cancelled') return reply({ code: FAIL, msg: '已取消支付' })
  if (result() === 'fails') return reply({ code: FAIL, msg: '支付失败' })
  if (type === APPLE) {
    const { data, message } = (await post('/provider/apple', { goodThingId })) as { data?: string; message: string }
    return reply(data ? { code: SUCCESS, orderNo: data } : { code: FAIL, msg: message })
  }
  if (result() !== 'gets lost') await post('/provider/paid', { payment: orderInfo?.payment })
  if (result() === 'goes unheard') tell('noticeQuiboOrra', BACK_IN_THE_APP)
  else reply({ code: SUCCESS })
})
