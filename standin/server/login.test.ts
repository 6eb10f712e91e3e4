/*
 * Follows one visitor over HTTP from the first login through an order to binding a phone, and
 * checks that the account moves along whole.
 */
import { expect, test } from 'vitest'

const ask = async (path: string, data: object, Authorization = '') => {
  const init = { method: 'POST', headers: { Authorization }, body: JSON.stringify(data) }
  return (await (await fetch(path, init)).json()).data
}
const visit = (deviceCode: string) => ask('/member/v1/login/user/visitorLogin', { deviceCode })

test('a visitor who binds a new phone stays the same child and keeps everything', async () => {
  const deviceCode = crypto.randomUUID()
  // Taken from the clock, because a number that already has an account would log in to that one
  // instead.
  const phone = `139${String(Date.now()).slice(-8)}`
  const visitor = await visit(deviceCode)
  const orderNum = await ask('/provider/apple', { goodThingId: 31 }, visitor.loginToken)
  const smsCode = await ask('/member/v1/common/sendSms', { phone })
  const child = await ask('/member/v1/front/user/phoneBind', { phone, smsCode }, visitor.loginToken)
  expect(child).toMatchObject({ userId: visitor.userId, isVisitor: false, loginType: 1 })
  // The order was placed with the visitor's token.
  expect(await ask(`/order/v1/orderInfo/getOrderIsPaid/${orderNum}`, {}, child.loginToken)).toBe(true)
  // The visitor's account now belongs to the phone, so the same device starts a new one.
  const next = await visit(deviceCode)
  expect([next.isVisitor, next.userId === child.userId]).toEqual([true, false])
})
