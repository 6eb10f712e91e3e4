/*
 * Keeps each user's orders and delivery addresses, and answers the requests that list, show,
 * change or delete them. A user starts with 45 made-up orders and two addresses. `mall.ts` works
 * on the same state through `shopping`: it adds new orders at the front and looks up addresses
 * there. Phone numbers are masked in lists and orders, and only the detail of an address carries
 * the full one.
 */
import { answer, perUser, refuse, reply } from './answers'
import { areas } from './areas'
import { dateText } from './time'
import { profile } from './user'

/**
 * The type decides what payment leads to: a virtual order is completed, a real one waits to be
 * sent.
 */
export const VIRTUAL = 1
export const ENTITY = 2

const goods = [
  { thingName: 'S1启蒙课程年卡', tile: 1, orderType: VIRTUAL, attribute: '一年', price: 1980 },
  { thingName: '算盘教具盒', tile: 2, orderType: ENTITY, attribute: '木质十三档', price: 89 },
  { thingName: '思维拼图', tile: 3, orderType: ENTITY, attribute: '六十片', price: 45.5 },
  { thingName: '数学绘本套装', tile: 4, orderType: ENTITY, attribute: '全十二册', price: 168 },
  { thingName: '小熊玩偶', tile: 6, orderType: ENTITY, attribute: '三十厘米', price: 59 },
]
/**
 * The position is the status number, so the order matters; 0 is not in use.
 */
const statuses = ['', '待支付', '待发货', '待收货', '已完成', '已取消']

interface Address {
  id: number
  personName: string
  phone: string
  address: string
  ifDefault: number
  region: string
}

export const shopping = perUser((user) => ({
  /** Enough for three pages. */
  orders: Array.from({ length: 45 }, (_, i) => {
    // Remainders vary the orders. For i = 8 this gives the fourth product at 168, status 2, three
    // pieces and a discount of 10: 504 in all, 494 paid.
    const { thingName, tile, orderType, attribute, price } = goods[i % goods.length]!
    const status = [4, 2, 3, 4, 5, 4, 1][i % 7]!
    const quantity = orderType === VIRTUAL ? 1 : (i % 3) + 1
    const discountAmount = i % 4 ? 0 : 10
    return {
      orderNum: `${dateText(-i * 9)
        .slice(0, 10)
        .replaceAll('-', '')}${100000 + i}`,
      orderType,
      status,
      statusText: statuses[status]!,
      goodsName: thingName,
      iconUrl: `goods/shop/tile_${tile}.png`,
      quantity,
      attribute,
      orderAmount: price * quantity,
      discountAmount,
      paidAmount: status === 1 ? 0 : price * quantity - discountAmount,
      payTime: status === 1 ? '' : dateText(-i * 9),
      orderStartTime: dateText(-i * 9),
      orderEndTime: dateText(365 - i * 9),
      orderAddressVo: {
        addressee: profile(user).parentName,
        mobile: '138****0000',
        fullAddress: '浙江 杭州 西湖 文三路 90 号东部软件园 5 幢 301 室',
      },
    }
  }),
  addresses: [
    {
      id: 1,
      personName: '王小星妈妈',
      phone: '13800000000',
      address: '浙江 杭州 西湖 文三路 90 号',
      ifDefault: 1,
      region: '330000,330100,330106',
    },
    {
      id: 2,
      personName: '外婆',
      phone: '13900000001',
      address: '四川 成都 武侯 人民南路四段 3 号来福士广场二期 1 栋',
      ifDefault: 0,
      region: '510000,510100,510107',
    },
  ] as Address[],
  lastId: 2,
}))

/**
 * Keeps the first three characters and masks the next four, as in 138****0000. A number shorter
 * than seven stays as it is.
 */
export const hidden = (phone: string) => phone.replace(/^(.{3}).{4}/, '$1****')

answer<{ limit: number; page: number; statusList: number[] }>(
  '/order/v1/orderInfo/listMyOrderInfo',
  ({ limit, page, statusList }, user) => {
    // An empty list of statuses means all orders.
    const orders = shopping(user).orders.filter(({ status }) => !statusList.length || statusList.includes(status))
    // Pages count from 1: with a limit of 20, page 3 takes the orders from index 40 on, the last
    // five of 45.
    const shown = orders.slice((page - 1) * limit, page * limit).map(({ orderNum, paidAmount, status, ...thing }) => {
      const { goodsName: thingName, iconUrl, quantity, attribute } = thing
      return { orderNum, paidAmount, status, goodsThingList: [{ thingName, iconUrl, quantity, attribute }] }
    })
    // The count covers all orders that match, not just this page, so that the app can tell how
    // many there are.
    return reply(shown, { count: orders.length })
  },
)

answer('/order/v1/orderInfo/getOrderDetail/', (_, user, orderNum) => {
  const order = shopping(user).orders.find((order) => order.orderNum === orderNum)
  if (!order) throw refuse(500, '订单不存在')
  return order
})

answer('/order/v1/orderInfo/deleteByOrderNum/', (_, user, orderNum) => {
  const state = shopping(user)
  // This puts a new array in place of the old one, so code elsewhere should fetch `orders` afresh
  // and not hold on to it.
  state.orders = state.orders.filter((order) => order.orderNum !== orderNum)
  return true
})

answer('/member/v1/common/areas/cityTree', () => areas)

answer('/member/v1/front/address/userAddressPage', (_, user) =>
  shopping(user).addresses.map((address) => ({ ...address, phone: hidden(address.phone) })),
)

answer('/member/v1/front/address/getDetail/', (_, user, id) => {
  // The id is the end of the path and arrives as text, hence `Number`.
  const address = shopping(user).addresses.find((address) => address.id === Number(id))
  return address && { ...address, phone: hidden(address.phone), phoneDecrypt: address.phone }
})

answer<Omit<Address, 'id'> & { id: number | null }>('/member/v1/front/address/saveOrUpdate', (data, user) => {
  const state = shopping(user)
  const { personName, phone, address, ifDefault, region } = data
  // A null id marks a new address. `lastId` only rises, so the first new one gets 3, and a deleted
  // address's id isn't given out again.
  const saved = { id: data.id ?? ++state.lastId, personName, phone, address, ifDefault, region }
  // Clears the old default before the address is stored, which leaves one default at most. Done
  // afterwards, it would clear the new one too.
  if (ifDefault) for (const other of state.addresses) other.ifDefault = 0
  const index = state.addresses.findIndex(({ id }) => id === saved.id)
  if (index < 0) state.addresses.push(saved)
  else state.addresses[index] = saved
  return true
})

answer<{ addressId: number }>('/member/v1/front/address/deleteAddress', ({ addressId }, user) => {
  const state = shopping(user)
  const left = state.addresses.filter(({ id }) => id !== addressId)
  // Tells whether an address was really removed; an unknown id gives false.
  const deleted = left.length < state.addresses.length
  state.addresses = left
  return deleted
})
