/*
 * Plays through the shopping pages with a server and a phone that answer as each test tells them,
 * by tapping nodes, dragging and moving the clock on. The first tests enter by the Me page and
 * work on the lists of orders and addresses and on the address form; the later ones open the
 * details of an order directly. An answer has to be set before the step that asks for it, and what
 * was asked is read from the recorded calls.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { E_TYPE_DATA, GlobalDataCenter, isOpen, PAGE_CONFIG, PROTO, ViewUtil } from '../../../core'
import { phoneSays, serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, tips, told, underCover } from '../../../core/pageFixture'
import { type ComboBox, clock, type Label, type List, type Node, stage } from '../../../engine'
import { drag, tap, tapAt, write } from '../../../engine/display/testing'
import { mantle, NETWORK_TEXT } from '../../../framework'
import { AlertView } from '../../common/AlertView'
import { Me } from '../meHome/Me'
import { MyShoppingHome } from './MyShoppingHome'
import type { MyShoppingHomeAddressCard } from './MyShoppingHomeAddressCard'
import type { MyShoppingHomeOrderCard } from './MyShoppingHomeOrderCard'
import { OrderDetails } from './OrderDetails'

beforeEach(async () => {
  await prepare()
  Object.assign(views, { AlertView, MyShoppingHome })
})

/**
 * Goes the way a user does, from the shop button on Me, and waits until the page is visible; its
 * lists may still be empty then.
 */
const open = async () => {
  const me = await show(Me, PAGE_CONFIG.ME)
  await tapSoon(() => me._bt_shop)
  await comes(() => pageOf(MyShoppingHome).visible, true)
  return pageOf(MyShoppingHome)
}
const orders = (home: MyShoppingHome, count: number) => comes(() => home._list_orders.length, count)
const pull = async () => {
  await drag([800, 450], [800, 350])
  await clock.advance(300)
}
/** As if the list had been flung, and then pulled further than it goes. */
const toEnd = async ({ _list_orders: { scrollBar } }: MyShoppingHome) => {
  scrollBar.value = scrollBar.max
  await pull()
}
/** Chooses an entry from the list that the field opens over all pages. */
const choose = async (field: ComboBox, text: string) => {
  tap(field)
  // The opened list belongs to the last child of the stage, not to the form.
  const list = stage.children.at(-1)!.getChildAt(0).getChildAt<List<Label>>(1)
  const index = field.labels.split(',').indexOf(text)
  // An entry far down has to be scrolled into view, and the clock moved on, before its cell can be
  // tapped.
  list.scrollTo(index)
  await clock.advance(20)
  tap(list.getCell(index)!)
}

test('orders come page by page, and anew when one has been deleted', async () => {
  const asked = serverSays()
  const home = await open()
  await orders(home, 20)
  const card = home._list_orders.getCell(0) as MyShoppingHomeOrderCard
  expect([card._lab_name.text, card.txtCount.text, card._lab_price.text]).toEqual(['S1启蒙课程...', 'x1', '1970元'])
  const pages = () =>
    asked.mock.calls.flatMap(([path, data]) =>
      path === PROTO.ME_SHOPPING_MY_ORDER_LIST ? (data as { page: number }).page : [],
    )
  await pull()
  await toEnd(home)
  await orders(home, 40)
  await toEnd(home)
  await orders(home, 45)
  // The third page brought only 5 orders, 20 + 20 + 5 = 45, so one more pull at the end must not
  // ask for a fourth.
  await toEnd(home)
  expect(pages()).toEqual([1, 2, 3])
  // The event that a deletion sends starts the list over: it falls back to 20 orders, and page 1
  // is asked for again.
  Brio.eventBus.event('freshOrders')
  await orders(home, 20)
  expect(pages()).toEqual([1, 2, 3, 1])
  tapAt(500, 300)
  await opened('OrderDetails')
  expect(PAGE_CONFIG.ORDERDETAILS.params).toEqual({ data1: expect.stringMatching(/^\d+$/) })
})

test('a page that failed is asked for again', async () => {
  const home = await open()
  await orders(home, 20)
  // Set only after the first page has come, so that the failure hits page 2.
  const asked = serverSays({ [PROTO.ME_SHOPPING_MY_ORDER_LIST]: new Error() })
  await toEnd(home)
  await toEnd(home)
  // The failed page must not be counted as loaded, or the second pull would ask for page 3.
  expect(asked.mock.calls.map(([, data]) => (data as { page: number }).page)).toEqual([2, 2])
})

const addresses = async () => {
  const asked = serverSays()
  const home = await open()
  tap(home._bt_adress)
  const { form, _list_address: list } = home
  // Waits for the provinces as well as the two addresses, because the form needs them for its
  // choices.
  await comes(() => [list.length, form._combo_province.labels], [2, expect.stringContaining('广东')])
  // A function, so that it also sees requests sent after this helper has returned.
  const saved = () => asked.mock.calls.filter(([path]) => path === PROTO.ME_SHOPPING_ADD_MODIFY_ADDRESS)
  return { home, form, saved, card: (index: number) => list.getCell(index) as MyShoppingHomeAddressCard }
}

test('a stored address keeps its whole number when it is changed', async () => {
  const { home, form, saved, card } = await addresses()
  // The card shows the number masked. Only the name is edited below, yet the save must carry all
  // the digits.
  expect([card(0)._lab_phone.text, card(0)._img_default.visible, card(0)._lab_address.width]).toEqual([
    '138****0000',
    true,
    515,
  ])
  expect([card(1)._img_default.visible, card(1)._lab_address.width]).toEqual([false, 597])
  tap(card(0)._bt_modify)
  await vi.waitFor(() => expect(home._box_addressDetail.visible).toBe(true))
  expect([form._combo_city.selectedLabel, form._combo_district.selectedLabel, form._input_address.text]).toEqual([
    '杭州',
    '西湖',
    '文三路 90 号',
  ])
  await write(form._input_name, '爸爸')
  tap(form._bt_saveAddress)
  await vi.waitFor(() => expect(home._box_addressDetail.visible).toBe(false))
  expect(saved()[0]![1]).toMatchObject({
    id: 1,
    personName: '爸爸',
    phone: '13800000000',
    address: '浙江 杭州 西湖 文三路 90 号',
    region: '330000,330100,330106',
    ifDefault: 1,
  })
})

test('a new address is complete before it is sent; a city may have no districts', async () => {
  const { home, form, saved } = await addresses()
  // The user's number in the saved address comes from this login data.
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: 7 })
  tap(home._bt_addAdress)
  await write(form._input_name, '妈')
  // between the buttons and beside the fields, where the list lies behind
  tapAt(797, 540)
  tapAt(1183, 342)
  await clock.advance(100)
  // Had a tap reached the pen of a card behind the form, a stored address would have replaced the
  // name typed here.
  expect(form._input_name.text).toBe('妈')
  // Emptied again, so that the first check in the list below finds the name missing.
  await write(form._input_name, '')
  expect([form._combo_province.selectedLabel, form._combo_district.selectedLabel]).toEqual(['北京', '东城'])
  // Each row gives the field to fill, its text, and the tip that saving shows before it is filled.
  // 1380 has only four digits, so the row after it expects the tip about a length of 5 to 12.
  const fields = [
    ['_input_name', '妈妈', '请输入姓名'],
    ['_input_phone', '1380', '请输入电话号码'],
    ['_input_phone', '13800000000', '电话号码长度需要在5-12之间'],
    ['_input_address', '一路 1 号', '请输入详细地址'],
  ] as const
  for (const [field, text, tip] of fields) {
    tap(form._bt_saveAddress)
    await told(tip)
    await write(form[field], text)
  }
  await choose(form._combo_province, '广东')
  // Another province brings its own first city and district with it.
  expect([form._combo_city.selectedLabel, form._combo_district.selectedLabel]).toEqual(['广州', '荔湾'])
  await choose(form._combo_city, '东莞')
  tap(form._bt_saveAddress)
  await vi.waitFor(() => expect(saved()).toHaveLength(1))
  // 东莞 has no district, and its part stays empty rather than being dropped: two spaces in the
  // address, and a comma at the end of the region.
  expect(saved()[0]![1]).toMatchObject({
    id: null,
    userId: 7,
    ifDefault: 0,
    address: '广东 东莞  一路 1 号',
    region: '440000,441900,',
  })
})

test('provinces that failed to load are asked for again by the next form and a tap on the empty field; a second answer keeps the choice', async () => {
  serverSays({ [PROTO.GET_ALL_CITIES]: new Error() })
  const { form, _bt_adress, _bt_addAdress } = await open()
  await told('获取省市区列表失败')
  tap(_bt_adress)
  // Holds back each request's resolve function, so the test decides when an answer arrives. The
  // first request comes from opening the form, the second from tapping the empty field.
  const reply: ((areas: object[]) => void)[] = []
  serverSays({ [PROTO.GET_ALL_CITIES]: () => new Promise((resolve) => reply.push(resolve)) })
  tap(_bt_addAdress)
  tap(form._combo_province)
  const answer = async (i: number) => {
    reply[i]!([{ shortName: '北京' }, { shortName: '广东' }])
    await clock.advance(20)
    return form._combo_province.selectedLabel
  }
  expect(await answer(0)).toBe('北京')
  await choose(form._combo_province, '广东')
  // The late answer holds the same provinces and must not set the choice back to the first one,
  // 北京.
  expect(await answer(1)).toBe('广东')
  // the provinces are waited for only after the tap
  expect(underCover().filter((path) => path === PROTO.GET_ALL_CITIES)).toHaveLength(1)
})

test('deleting asks first, and tells what came of it', async () => {
  const { home, form, card } = await addresses()
  tap(card(1)._bt_modify)
  await vi.waitFor(() => expect(home._box_addressDetail.visible).toBe(true))
  await tapSoon(() => form._bt_delect_address)
  // For an address the left button confirms; for an order, further down, it is the right one.
  await tapSoon(() => pageOf(AlertView)._bt_left)
  expect(pageOf(AlertView)._label_desc.text).toBe('确定要删除该地址吗？')
  await told('删除地址成功')
  expect(home._box_addressDetail.visible).toBe(false)
  // From here on the server answers false, which has to be told as a failure.
  serverSays({ [PROTO.ME_SHOPPING_DELETE_ADDRESS]: false })
  tap(card(0)._bt_modify)
  await tapSoon(() => form._bt_delect_address)
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await told('删除地址失败')
  tap(home._bt_closeAddressDetail)
  tap(home._bt_addAdress)
  // A new address is not stored yet, so here the button just closes the form.
  await tapSoon(() => form._bt_delect_address)
  expect(home._box_addressDetail.visible).toBe(false)
})

/**
 * An order of lessons with a status that cannot be deleted. It has no amount paid, time of payment
 * or end, which lets the tests see how gaps are shown.
 */
const order = {
  orderType: 1,
  status: 4,
  statusText: '已完成',
  iconUrl: 'goods/image/books.png',
  goodsName: '绘本',
  orderAmount: 168,
  discountAmount: 0,
  orderNum: '2021',
  orderStartTime: '2021-03-05 09:07:00',
}
/**
 * The number follows a slash in the path for details, but is joined directly to the one for
 * deletion.
 */
const showOrder = async (data: object | null, deleted: unknown = true) => {
  const asked = serverSays({
    [`${PROTO.GET_ORDER_DETAILS}/2021`]: data,
    [`${PROTO.DELETEBYORDERNUM}2021`]: deleted,
  })
  const details = await show(OrderDetails, PAGE_CONFIG.ORDERDETAILS, { data1: '2021' })
  // Longer than the 200 that the panel takes to grow, so it has its full size when it is tapped.
  await clock.advance(300)
  return { asked, details }
}
const texts = (form: Node, ...names: string[]) => names.map((name) => form.getChildByName<Label>(name)!.text)

test('an order of lessons tells how long they are open', async () => {
  const { details } = await showOrder(order)
  const { _virtural: form } = details
  expect([form.visible, details._entity.visible, details.alpha, details.btn_delete.visible]).toEqual([
    true,
    false,
    1,
    false,
  ])
  // The discount of 0 reads as missing. The last text is the first day, the joining dash and the
  // two dashes for the missing end.
  expect(texts(form, 'orderAmount', 'discountAmount', 'paidAmount', 'ordertime')).toEqual([
    '168元',
    '--',
    '--元',
    '2021-03-05---',
  ])
  phoneSays({ clipboard: { code: 1 } })
  tap(form.getChildByName('copy_btn')!)
  await told('复制成功')
})

test('an order of goods tells where they go, and can be deleted once it is cancelled', async () => {
  // Far too long for one line, and each house takes two units in a string, so a cut by plain index
  // could leave half of one.
  const orderAddressVo = { addressee: '妈妈', mobile: '138', fullAddress: '🏠'.repeat(120) }
  const { details } = await showOrder({
    ...order,
    orderType: 2,
    status: 1,
    statusText: '待支付',
    quantity: 2,
    orderAddressVo,
  })
  expect([details.statusText.text, ...texts(details._entity, 'quantity')]).toEqual(['已取消', 'X2'])
  // With the `u` flag half a house would not match, so this also proves that the cut fell between
  // whole characters.
  expect(details.addressLine.text).toMatch(/^妈妈 {2}138 {2}🏠+\.\.\.$/u)
  const fresh = vi.fn()
  // Listens before the tap, as the event is sent while the page is closing.
  Brio.eventBus.once('freshOrders', null, fresh)
  tap(details.btn_delete)
  await tapSoon(() => pageOf(AlertView)._bt_right)
  await comes(() => isOpen(PAGE_CONFIG.ORDERDETAILS), false)
  expect(fresh).toHaveBeenCalledTimes(1)
})

// `told` is here the list of toasts expected and hides the imported helper. The general network
// text must not be told by this toast.
test.each([
  ['已付款的订单不能删除', ['已付款的订单不能删除']],
  [NETWORK_TEXT, []],
])('a refused deletion tells the reason, once: %s', async (message, told) => {
  const toast = vi.spyOn(ViewUtil, 'toast').mockResolvedValue()
  const refusal = new mantle.CSDKError('', undefined, { code: 500, message })
  const { asked, details } = await showOrder({ ...order, status: 1 }, refusal)
  tap(details.btn_delete)
  await tapSoon(() => pageOf(AlertView)._bt_right)
  await comes(() => asked.mock.lastCall![0], `${PROTO.DELETEBYORDERNUM}2021`)
  // Gives the refusal time to come back after the request was seen; without it an empty list of
  // toasts would prove nothing.
  await clock.advance(50)
  expect([toast.mock.calls.map(([{ content }]) => content), isOpen(PAGE_CONFIG.ORDERDETAILS)]).toEqual([told, true])
})

// Either no order at all, or one of goods without an address.
test.each([null, { ...order, orderType: 2 }])('an order that cannot be shown closes the page: %o', async (data) => {
  await showOrder(data)
  await told('请求订单详情失败!')
  // One tip, not two: closing the page must add no message of its own.
  expect([isOpen(PAGE_CONFIG.ORDERDETAILS), tips.mock.calls.length]).toEqual([false, 1])
})
