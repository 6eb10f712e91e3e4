/*
 * Buys goods over HTTP the way the app does: create an order, ask for a payment, let the provider
 * report it, then read the order back. The login token is random on each run, so orders from
 * earlier runs can't get in the way.
 */
import { expect, test } from 'vitest'

const orders = '/order/v1/orderInfo'
const orderAddressDTO = { userAddressId: 1 }
const Authorization = `login-${crypto.randomUUID()}`
const ask = async (path: string, data = {}) => {
  const init = { method: 'POST', headers: { Authorization }, body: JSON.stringify(data) }
  return (await fetch(path, init)).json()
}
const create = (quantity: number, more = {}) =>
  ask(`${orders}/createOrder`, { goodsThingDtoList: [{ goodThingId: 31, quantity, price: 1 }], ...more })

test('the shop sets the price, and an order is paid when the provider says so', async () => {
  // The first order has no address, and the second asks for more pieces than the shop allows at a
  // time.
  expect([await create(1), await create(6, { orderAddressDTO })]).toMatchObject([{ code: 800 }, { code: 800 }])

  const { orderNum, payableAmount } = (await create(2, { orderAddressDTO })).data
  // Two pieces at 45.5 make 91; the price of 1 that was sent counts for nothing.
  expect(payableAmount).toBe(91)
  const paid = async () => (await ask(`${orders}/getOrderIsPaid/${orderNum}`, { orderNum })).data
  const sum = async () => (await ask(`${orders}/getOrderDetail/${orderNum}`)).data.paidAmount
  const { payment } = (await ask(`${orders}/unifiedOrderPay`, { orderNum })).data
  expect([await paid(), await sum()]).toEqual([false, 0])
  await ask('/provider/paid', { payment })
  expect([await paid(), await sum()]).toEqual([true, 91])
})

test('a deleted order’s number never comes again', async () => {
  const order = async () => (await create(1, { orderAddressDTO })).data.orderNum
  const [first, second] = [await order(), await order()]
  await ask(`${orders}/deleteByOrderNum/${first}`)
  expect([first, second]).not.toContain(await order())
})
