import { expect, test } from 'vitest'

test('the shop sets the price, and an order is paid when the provider says so', async () => {
  const Authorization = `login-${crypto.randomUUID()}`
  const ask = async (path: string, data: object) => {
    const init = { method: 'POST', headers: { Authorization }, body: JSON.stringify(data) }
    return (await fetch(path, init)).json()
  }
  const orders = '/order/v1/orderInfo'
  const create = (quantity: number, more = {}) =>
    ask(`${orders}/createOrder`, { goodsThingDtoList: [{ goodThingId: 31, quantity, price: 1 }], ...more })
  const orderAddressDTO = { userAddressId: 1 }
  expect([await create(1), await create(6, { orderAddressDTO })]).toMatchObject([{ code: 800 }, { code: 800 }])

  const { orderNum, payableAmount } = (await create(2, { orderAddressDTO })).data
  expect(payableAmount).toBe(91)
  const paid = async () => (await ask(`${orders}/getOrderIsPaid/${orderNum}`, { orderNum })).data
  const { payment } = (await ask(`${orders}/unifiedOrderPay`, { orderNum })).data
  expect(await paid()).toBe(false)
  await ask('/provider/paid', { payment })
  expect(await paid()).toBe(true)
})
