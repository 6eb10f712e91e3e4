/*
 * Sells goods and subscriptions from a catalogue that is built once, when the module loads. An
 * order is made by `place`, which prices it from the catalogue and puts it into the user's list in
 * `shopping`. `unifiedOrderPay` then ties it to a payment id, and the provider's message about
 * that id settles it; an Apple purchase is placed and settled in one request. The user's list and
 * `awaited` hold the same order object, so settling it shows at once wherever the order is read.
 */
import { randomUUID } from 'node:crypto'
import { type Item, items, plans } from '../goods'
import { answer, answerAll, refuse, type User } from './answers'
import { ENTITY, hidden, shopping, VIRTUAL } from './shopping'
import { dateText } from './time'

/**
 * The id joins the item's place and the make's: the second make of the third item gets 3 * 10 + 1
 * = 31. Ids stay distinct only while an item has at most ten makes.
 */
const thing = (item: Item, i: number) => (make: Item['makes'][number], at: number) => ({
  id: (i + 1) * 10 + at,
  attribute: make.attribute,
  iconUrl: `goods/shop/view_${i + 1}.png`,
  actualPrice: make.price,
  originPrice: make.was ?? make.price,
  category: item.lessons ? VIRTUAL : ENTITY,
  mustAddress: !item.lessons || !!item.parcel,
  limitPurchaseQuantity: make.limit ?? 1,
  appleProductId: item.lessons ? `lessons.${i + 1}.${at}` : '',
})

/**
 * The card shows the price of the first make, so an item without makes would stop the module from
 * loading.
 */
const goods = items.map((item, i) => {
  const goodsThingList = item.makes.map(thing(item, i))
  const [{ actualPrice, originPrice }] = goodsThingList as [(typeof goodsThingList)[number]]
  return {
    id: i + 1,
    goodsName: item.name,
    showIcon: `goods/shop/card_${i + 1}.png`,
    tagResourceUrl: item.tag ? `goods/shop/tag_${item.tag}.png` : '',
    actualPrice,
    originPrice,
    buttonType: actualPrice === originPrice ? 1 : 2,
    goodsDescription: item.about.map((_, at) => `goods/shop/about_${i + 1}_${at + 1}.png`).join(),
    goodsThingList,
  }
})

/**
 * A plan is dressed up as an item with one make, so that `specOf` and `place` can treat it like
 * other goods. Passing 99 + i gives the first plan's spec the id 1000, well above those of the
 * goods. The icon is replaced because the one derived from that number would be `view_100.png`.
 */
const subscriptions = plans.map(({ months, name, price, was }, i) => {
  const lessons = { name, icon: '', colour: 'sky', lessons: true, about: [], makes: [] } as const satisfies Item
  const make = { attribute: `${months}个月`, price, was }
  return {
    id: 100 + i,
    goodsName: name,
    showIcon: `goods/shop/plan_${i + 1}.png`,
    actualPrice: price,
    originPrice: was,
    buttonType: price === was ? 1 : 2,
    subscribeMonth: months,
    attribute: make.attribute,
    appleProductId: `plan.${months}`,
    goodsThingList: [{ ...thing(lessons, 99 + i)(make, 0), iconUrl: 'goods/shop/view_1.png' }],
  }
})

const all = [...goods, ...subscriptions]

/**
 * Throws for an unknown id instead of returning nothing, so `ifLegal` answers such an id with a
 * refusal, not with false.
 */
const specOf = (id: number) => {
  for (const { goodsName, goodsThingList } of all) {
    const spec = goodsThingList.find((spec) => spec.id === id)
    if (spec) return { goodsName, ...spec }
  }
  throw refuse(800, '商品已下架')
}

answer<{ ifSubscribe: boolean }>('/order/v1/front/shop/goods', ({ ifSubscribe }) =>
  ifSubscribe ? subscriptions : goods,
)
answer<{ id: number }>('/order/v1/front/shop/goodsDetail', ({ id }) => all.find((item) => item.id === id))

// ---- orders

let lastOrder = 200_000

/** The price is the shop's, whatever the app shows. */
const place = (user: User, id: number, quantity: number, addressId?: number) => {
  const { goodsName, attribute, iconUrl, category, mustAddress, actualPrice, limitPurchaseQuantity } = specOf(id)
  const { orders, addresses } = shopping(user)
  const address = addresses.find((address) => address.id === addressId)
  if (mustAddress && !address) throw refuse(800, '请选择收货地址')
  // Written as a negation so that a missing quantity, for which both comparisons are false, is
  // refused too.
  if (!(quantity >= 1 && quantity <= limitPurchaseQuantity)) throw refuse(800, `每次最多购买${limitPurchaseQuantity}件`)
  // Rounds to cents, since 0.1 * 3 would otherwise come out as 0.30000000000000004.
  const amount = Math.round(actualPrice * quantity * 100) / 100
  // The number is today's date followed by a counter that only rises, so deleting an order frees
  // no number. The counter starts above the 100000s that the ready-made orders in `shopping` use.
  const order = {
    orderNum: `${dateText().slice(0, 10).replaceAll('-', '')}${++lastOrder}`,
    orderType: category,
    status: 1,
    statusText: '待支付',
    goodsName,
    iconUrl: iconUrl.replace('view', 'tile'),
    quantity,
    attribute,
    orderAmount: amount,
    discountAmount: 0,
    paidAmount: 0,
    payTime: '',
    orderStartTime: dateText(),
    orderEndTime: dateText(365),
    orderAddressVo: {
      addressee: address?.personName ?? '',
      mobile: address ? hidden(address.phone) : '',
      fullAddress: address?.address ?? '',
    },
  }
  // The newest order goes first, because the list of orders is shown in this sequence.
  orders.unshift(order)
  return order
}
type Order = ReturnType<typeof place>

/**
 * Parcels still have to be sent after payment; virtual goods are complete at once.
 */
const settle = (order: Order) => {
  const [status, statusText] = order.orderType === ENTITY ? [2, '待发货'] : [4, '已完成']
  Object.assign(order, { status, statusText, paidAmount: order.orderAmount, payTime: dateText() })
}

/**
 * Looks only among the user's own orders, so another user's number is refused like an unknown one.
 */
const orderOf = (user: User, orderNum: string): Order => {
  const order = shopping(user).orders.find((order) => order.orderNum === orderNum)
  if (!order) throw refuse(500, '订单不存在')
  return order
}

interface NewOrder {
  goodsThingDtoList: { goodThingId: number; quantity: number }[]
  orderAddressDTO?: { userAddressId: number }
}

answer<NewOrder>('/order/v1/orderInfo/createOrder', ({ goodsThingDtoList: [line], orderAddressDTO }, user) => {
  if (!line) throw refuse(800, '请选择商品')
  const { orderNum, orderAmount } = place(user, line.goodThingId, line.quantity, orderAddressDTO?.userAddressId)
  return { orderNum, payableAmount: orderAmount }
})

answer('/order/v1/orderInfo/getOrderIsPaid/', (_, user, orderNum) => orderOf(user, orderNum).status !== 1)

answer<{ id: number }>('/order/v1/orderInfo/ifLegal', ({ id }) => !!specOf(id))
answer<{ addressId: number }>('/order/v1/orderInfo/applePayBindAddress', ({ addressId }, user) =>
  shopping(user).addresses.some(({ id }) => id === addressId),
)

// ---- what Alipay, WeChat and Apple tell the shop: the shell plays their part

const awaited = new Map<string, Order>()

answer<{ orderNum: string }>('/order/v1/orderInfo/unifiedOrderPay', ({ orderNum }, user) => {
  const order = orderOf(user, orderNum)
  const payment = randomUUID()
  awaited.set(payment, order)
  return { payment, amount: order.orderAmount }
})

// No user comes with this message: the payment id alone leads to the order. Deleting the id makes
// a repeated message return false and leaves the order as it was.
answerAll<{ payment: string }>('/provider/paid', ({ payment }) => {
  const order = awaited.get(payment)
  if (order) settle(order)
  return awaited.delete(payment)
})

// Takes the user's first address. Without one, `place` still accepts goods that need no delivery.
answer<{ goodThingId: number }>('/provider/apple', ({ goodThingId }, user) => {
  const [address] = shopping(user).addresses
  const order = place(user, goodThingId, 1, address?.id)
  settle(order)
  return order.orderNum
})
