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
 * Alipay, WeChat and Apple in one. "gets lost": the phone says that it was paid, but the shop never hears of it.
 * "goes unheard": the parent has paid, but comes back by the app switcher, so the phone says nothing of it.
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
