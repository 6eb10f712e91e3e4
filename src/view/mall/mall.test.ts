/*
 * Plays the shop from the home page to the payment, with answers set for the server and the phone
 * and a clock that the tests move by hand. A test opens a page, lets enough time pass for its
 * buttons to take taps, taps, and then looks at which page has opened and with what parameters.
 * Pages, their parameters, the login and the platform flag are shared state, so `beforeEach` sets
 * them up anew and a test changes them before it opens or taps anything.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { CUtils, E_TYPE_DATA, GlobalDataCenter, isOpen, PAGE_CONFIG, type PageKey, PROTO } from '../../core'
import { built, engine, loadPictures, phoneSays, restart, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, told } from '../../core/pageFixture'
import { type Class, clock, DOUBLE_TAP, type Label, type Node, type View } from '../../engine'
import { drag, middle, tap, tapAt, write } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { AlertView } from '../common/AlertView'
import { passGate } from '../common/fixture'
import { ParentAuth } from '../common/ParentAuth'
import { CLIENT_ORDER_TYPE, type Goods, PAY_SUCCESS, type Spec } from '../common/shop/goods'
import { Me } from '../me/meHome/Me'
import { PayBindPhone } from '../pay/PayBindPhone'
import { PayPanel } from '../pay/PayPanel'
import type { AddressListItem } from './AddressListItem'
import { MallAddressPanel } from './MallAddressPanel'
import { columnsOf, MallHome } from './MallHome'
import type { MallItem } from './MallItem'
import { ProductDetails } from './ProductDetails'
import { ProductSpecs } from './ProductSpecs'
import { ShopConfirmOrder } from './ShopConfirmOrder'
import { SpecsCloseType } from './specs'

/**
 * Shows a page under its key in `PAGE_CONFIG` and gives back the made page with its own type, so
 * that tests can reach its members.
 */
const open = <Page extends View>(Made: Class<Page>, key: PageKey, params?: object): Promise<Page> =>
  show(Made, PAGE_CONFIG[key], params)
const login = (isVisitor: boolean) => GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { isVisitor })
/**
 * Reads the parameters last left for a page. They tell what the page before has handed over, even
 * where the test never touches the opened page itself.
 */
const paramsOf = <Params = Record<string, unknown>>(key: PageKey) => PAGE_CONFIG[key].params as Params

beforeEach(async () => {
  await prepare()
  // These come up in the middle of many tests, which then use their members. Other real pages are
  // put into `views` by the tests that need them.
  Object.assign(views, { AlertView, MallAddressPanel, ParentAuth })
  await login(false)
  // Orders take the way without Apple unless a test sets this to true before it taps.
  CUtils.mIsIos = false
})
afterEach(() => {
  CUtils.mIsIos = undefined
})

/**
 * An error as the server's refusal arrives. The code matters: below, the message of 800 reaches
 * the parent, while that of 500 gives way to the shop's own words.
 */
const refusal = (code: number, message: string) => new mantle.CSDKError('', undefined, { code, message })

/** Refusals that count only for orders through Apple. */
const appleRefuses = { [PROTO.APPLE_PAY_BIND_ADDRESS]: false, [PROTO.APPLE_ORDER_IF_LEGAL]: false }

/**
 * A parcel by default, which needs an address and may be bought up to three times; `more` comes
 * last and overrides.
 */
const spec = (more: Partial<Spec> = {}): Spec => ({
  id: 10,
  attribute: '六十片',
  iconUrl: 'goods/shop/view_3.png',
  actualPrice: 19.9,
  originPrice: 19.9,
  category: 2,
  mustAddress: true,
  limitPurchaseQuantity: 3,
  ...more,
})
/**
 * Needs no address, so `order` skips the confirm page and goes on to the payment.
 */
const lessons = spec({ category: 1, mustAddress: false })
const goods = (goodsThingList: Spec[], more: Partial<Goods> = {}): Goods => ({
  id: 1,
  goodsName: '思维拼图',
  actualPrice: 19.9,
  originPrice: 19.9,
  buttonType: 1,
  goodsThingList,
  ...more,
})

// ---- the home page

test.each([
  [1, [371.5, 669.5, 967.5]],
  [2, [222.5, 520.5, 818.5]],
  [7, [73.5, 371.5, 669.5]],
])('%i goods stand in the middle', (count, columns) => expect(columnsOf(count, 996)).toEqual(columns))

/**
 * Opens the home page and waits for its seven goods, so it fits only tests that leave the list of
 * goods as it is.
 */
const mall = async (params?: object) => {
  const home = await open(MallHome, 'MALL_HOME', params)
  await clock.advance(600)
  await comes(() => home.goodsList.length, 7)
  return home
}
const card = (home: MallHome, index: number) => home.goodsList.getCell(index) as MallItem

test('the parent gate comes once a visit, then the parent sees details and buys', async () => {
  const home = await mall()
  const first = card(home, 0)
  expect([first.txtName.text, first.txtCurrentPrice.text]).toEqual(['S1启蒙课程', '1980元'])
  // The real page is needed here because its back button is tapped below.
  views.ProductDetails = ProductDetails
  tap(first.box)
  await opened('ParentAuth')
  // The tap has been taken, but nothing of the details may be made before the gate is passed.
  expect(built).not.toContain('ProductDetails')
  await passGate()
  await tapSoon(() => pageOf(ProductDetails)._bt_back)
  expect(paramsOf('PRODUCT_DETAILS')).toMatchObject({ goodsName: 'S1启蒙课程' })
  await tapSoon(() => card(home, 1).btnBuy)
  await opened('ProductSpecs')
  expect(paramsOf('PRODUCT_SPECS')).toMatchObject({
    data: { goodsName: '算盘教具盒' },
    closeType: SpecsCloseType.BUY_NOW,
  })
  // Two guarded taps, on a card and on a buy button, have led through one gate.
  expect(built.filter((page) => page === 'ParentAuth')).toHaveLength(1)
})

test('a visitor gives a phone number before buying', async () => {
  await login(true)
  const home = await mall()
  expect(home.txtName.text).toBe('游客登录')
  tap(card(home, 1).btnBuy)
  await passGate()
  views.PayBindPhone = PayBindPhone
  serverSays({ [PROTO.PHONE_BIND]: { loginToken: 'login-known', userId: 1, isCompleteUser: true } })
  await comes(() => pageOf(PayBindPhone).visible, true)
  // A page that has just come up does not yet take taps; the wait lasts as long as a double tap
  // may.
  await clock.advance(DOUBLE_TAP)
  const { _input_phoneNumber, _bt_getCode, _input_code, _bt_login } = pageOf(PayBindPhone)
  // The prefix and the last eight digits of the present time give the eleven digits of a mobile
  // number.
  await write(_input_phoneNumber, `138${String(Date.now()).slice(-8)}`)
  tap(_bt_getCode)
  // The test types no code: six digits must come into the field after the tap, and the login has
  // to wait for them.
  await comes(() => _input_code.text, expect.stringMatching(/^\d{6}$/))
  // Stored before the login so that the home page, opened for a visitor, can show this name at the
  // end.
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_USER_DATA, { userName: '小星星' })
  tap(_bt_login)
  await opened('ProductSpecs')
  expect(home.txtName.text).toBe('小星星')
})

test('the way back leads to the page that opened the shop', async () => {
  const home = await mall({ from: PAGE_CONFIG.COURSE_LIST })
  tap(home.btnBack)
  await opened('CourseList')
  expect(isOpen(PAGE_CONFIG.MALL_HOME)).toBe(false)
})

// `isVisitor` is left out for a parent. The same `boxUser` leads to two pages, so the login must
// be set before the home page opens.
test.each<[string, PageKey, (home: MallHome) => Node, isVisitor?: boolean]>([
  ['the notice to buyers', 'MUST_READ_BEFORE_BUY', ({ btnMustRead }) => btnMustRead],
  ['a parent', 'ME', ({ boxUser }) => boxUser],
  ['a visitor', 'LOGIN', ({ boxUser }) => boxUser, true],
])('from the shop, %s leads to %s', async (_, key, buttonOf, isVisitor = false) => {
  await login(isVisitor)
  tap(buttonOf(await mall()))
  await opened(PAGE_CONFIG[key].page)
})

// Shop and parent page lead to each other. Going back must close the second page and uncover the
// first, not pile up a new one.
test.each([
  ['MALL_HOME', 'ME'],
  ['ME', 'MALL_HOME'],
] as const)('a parent who has come from %s to %s is led back', async (from, to) => {
  Object.assign(views, { MallHome, Me })
  const ways = { MALL_HOME: () => pageOf(MallHome).boxUser, ME: () => pageOf(Me)._img_subscribe }
  const areOpen = () => [from, to].map((key: PageKey) => isOpen(PAGE_CONFIG[key]))
  await mantle.openUI(PAGE_CONFIG[from])
  await tapSoon(ways[from])
  await comes(areOpen, [true, true])
  await tapSoon(ways[to])
  await comes(areOpen, [true, false])
})

test('an empty shop says so, and a payment is confirmed', async () => {
  serverSays({ [PROTO.MALL_GET_GOODS_LIST]: [] })
  // Not through `mall()`, which would wait in vain for seven goods.
  const home = await open(MallHome, 'MALL_HOME')
  await clock.advance(600)
  expect([home.goodsList.visible, home.lab_no_list.visible]).toEqual([false, true])
  Brio.eventBus.event(PAY_SUCCESS)
  await comes(() => pageOf(AlertView)._label_desc.text, '购买成功，快去开启思维成长之旅吧！')
})

// ---- details and specs

test('details show the chosen spec and what the shop tells about it', async () => {
  const first = spec({ actualPrice: 99, originPrice: 129 })
  // Three entries, of which the middle one gives no picture: two children are expected, and only
  // the first and third are looked for when pictures are unloaded.
  const goodsDescription = 'goods/shop/about_1_1.png,blob:none,goods/shop/view_1.png'
  loadPictures()
  const unload = vi.spyOn(engine, 'unloadImageSyn')
  const page = await open(ProductDetails, 'PRODUCT_DETAILS', goods([first], { goodsDescription }))
  // The last value is false while the old price is hidden. It shows for 129 against 99, but not
  // where both prices are 19.9.
  const prices = () => [
    page._label_produce_price.text,
    page._label_produce_price_old.visible && page._label_produce_price_old.text,
  ]
  expect([page._label_specs.text, ...prices()]).toEqual(['六十片', '99元', '129元'])
  await vi.waitFor(() => expect(page.boxRecommend.numChildren).toBe(2))
  const [one, two] = page.boxRecommend.children
  // The width is that of `boxRecommend`, 1182 - 140 - 140 = 902. The second picture begins 15
  // below the first, at 430 + 15 = 445.
  expect([one!.width, one!.height, two!.y]).toEqual([902, 430, 445])
  expect(page.box_container.height).toBe(835 + page.boxRecommend.height)
  // The same event that the specs page sends. The quantity joins the name, while the price stays
  // that of one piece.
  Brio.eventBus.event('selectSpecs', spec({ attribute: '一百片', quantity: 3 }))
  expect([page._label_specs.text, ...prices()]).toEqual(['一百片*3', '19.9元', false])
  // once it has slid in
  await clock.advance(600)
  // The row of specs ends at 498 + 100 = 598 in a panel 516 high, so it is scrolled up before the
  // tap.
  await drag([667, 500], [667, 250])
  await tapSoon(() => page._box_select_specs)
  await opened('ProductSpecs')
  expect(paramsOf('PRODUCT_SPECS')).toMatchObject({ closeType: SpecsCloseType.BACK_TO_DETAIL })
  await mantle.closeUI(PAGE_CONFIG.PRODUCT_DETAILS)
  const [longOne, , longTwo] = goodsDescription.split(',')
  expect(unload.mock.calls.flat()).toEqual(expect.arrayContaining([longOne, longTwo]))
})

// Both are chosen three times. The parcel keeps its 3 on the way to the confirm page, but `order`
// pays for lessons with a quantity of 1.
test.each<[string, Spec, string, PageKey, object]>([
  ['a parcel', spec({ quantity: 3 }), 'ShopConfirmOrder', 'SHOP_CONFIRM_ORDER', { quantity: 3 }],
  ['lessons', { ...lessons, quantity: 3 }, 'PayPanel', 'PAY_PANEL', { payData: { quantity: 1, clientOrderType: 2 } }],
])('buying %s from the details', async (_, chosen, next, key, params) => {
  // Both refusals would stop an order through Apple; here they must not matter, as the platform is
  // another.
  serverSays(appleRefuses)
  const page = await open(ProductDetails, 'PRODUCT_DETAILS', goods([chosen]))
  await tapSoon(() => page._btn_buy)
  await passGate()
  await opened(next)
  expect(paramsOf(key)).toMatchObject(params)
})

const choose = async (list: Spec[], closeType = SpecsCloseType.BUY_NOW) => {
  const page = await open(ProductSpecs, 'PRODUCT_SPECS', { data: goods(list), closeType })
  // its buttons rest as long as a double tap may last
  await clock.advance(600)
  return page
}

test('four specs need two rows, and each has its own limit', async () => {
  const list = [
    spec({ attribute: '二十片入门款' }),
    spec({ id: 11, actualPrice: 49.5 }),
    spec({ id: 12 }),
    spec({ id: 13 }),
  ]
  const page = await choose(list)
  // Four specs take the last four of the six places, so the first stands alone in the second row.
  // The popup grows from 584 to 644 for it. The pivot is taken off because it shifts x and y
  // without moving the button.
  expect([
    page._box_content.height,
    page.showingBtnList.map(({ x, y, pivotX, pivotY }) => [x - pivotX, y - pivotY]),
  ]).toEqual([
    644,
    [
      [40, 80],
      [40, 13],
      [240, 13],
      [440, 13],
    ],
  ])
  // The button cuts the six characters to five and dots; `_label_sel` below still has the full
  // name.
  expect(page.showingBtnList[0]!.getChildAt<Label>(2).text).toBe('二十片入门...')
  const state = () => [page._label_sel.text, page._label_price.text, page._btn_reduce.disabled, page._btn_plus.disabled]
  expect(state()).toEqual(['已选：二十片入门款', '19.9元', true, false])
  // From 1 to the limit of 3, so 3 * 19.9 = 59.7 and plus goes to rest.
  tap(page._btn_plus, 2)
  expect(state()).toEqual(['已选：二十片入门款*3', '59.7元', false, true])
  // The tap helper throws when the node takes no input, which proves more than the look of the
  // button.
  expect(() => tap(page._btn_plus)).toThrow('deaf')
  tap(page._btn_reduce)
  expect(state()).toEqual(['已选：二十片入门款*2', '39.8元', false, false])
  // Another spec starts again at one piece with its own price, whatever the quantity was before.
  tap(page.showingBtnList[1]!)
  expect(state()).toEqual(['已选：六十片', '49.5元', true, false])
})

test('the details get the choice back', async () => {
  const page = await choose([spec()], SpecsCloseType.BACK_TO_DETAIL)
  const chosen = vi.fn()
  // Listens before the taps, since an event sent earlier would be lost.
  Brio.eventBus.once('selectSpecs', null, chosen)
  tap(page._btn_plus)
  tap(page._btn_result)
  expect(chosen).toHaveBeenCalledWith(expect.objectContaining({ id: 10, quantity: 2 }))
  await vi.waitFor(() => expect(isOpen(PAGE_CONFIG.PRODUCT_SPECS)).toBe(false))
})

test.each([
  ['the server’s reason', refusal(800, '您已拥有该课程'), '您已拥有该课程'],
  ['no reason', refusal(500, 'x'), '请求商品下单接口失败!'],
  ['a plain no', false, '商品下单失败'],
])('Apple sells nothing that the server refuses with %s', async (_, reply, text) => {
  CUtils.mIsIos = true
  serverSays({ [PROTO.APPLE_ORDER_IF_LEGAL]: reply })
  // Lessons without an address, so that `order` asks the server itself whether Apple may sell
  // them.
  const page = await choose([lessons])
  tap(page._btn_result)
  await told(text)
  expect(built).not.toContain('PayPanel')
})

// ---- the order

const confirm = async (data = spec(), quantity = 3) => {
  const page = await open(ShopConfirmOrder, 'SHOP_CONFIRM_ORDER', { data, goodsName: '思维拼图', quantity })
  await clock.advance(300)
  return page
}

/**
 * Opens the addresses from the order and waits for both rows. The second is given back because the
 * first holds the default address, and choosing it would change nothing.
 */
const addressesOf = async (order: ShopConfirmOrder) => {
  tap(order._box_select_specs)
  await comes(() => pageOf(MallAddressPanel)._list_address.length, 2)
  // the rows come up near the finger
  await clock.advance(DOUBLE_TAP)
  const panel = pageOf(MallAddressPanel)
  return { panel, second: panel._list_address.getCell(1) as AddressListItem }
}

test('the order goes to the default address, with the buyer’s message', async () => {
  serverSays(appleRefuses)
  const page = await confirm()
  await vi.waitFor(() => expect(page._label_adr.text).toBe('王小星妈妈  138****0000  浙江 杭州 西湖 文...'))
  // Three times 19.9, written with two decimals.
  expect(page.txtTotalPrice.text).toBe('应付：59.70元')
  await write(page.txtMsg, '请放在门口')
  tap(page._btn_result)
  await opened('PayPanel')
  expect(paramsOf('PAY_PANEL')).toMatchObject({
    payData: { clientOrderType: CLIENT_ORDER_TYPE.GOODS, addressId: 1, quantity: 3, msg: '请放在门口' },
  })
})

// The first order is left while its payment still runs, then a second is opened, and only then
// does the money arrive. Its pages close only if goods, address and quantity are all the same.
test.each<[string, object, boolean]>([
  ['closes that order, also when the parent has come back to it', {}, false],
  ['leaves an order of other goods open', { data: spec({ id: 11 }) }, true],
  ['leaves an order to another address open', { addressId: 2 }, true],
  ['leaves an order of more pieces open', { quantity: 2 }, true],
])('money that comes late for an order %s', async (_, next, stays) => {
  // Replaced by the promise's resolver below, so the payment hangs until the test calls it.
  let answer = (_: object) => {}
  phoneSays({ pay: new Promise((resolve) => (answer = resolve)) })
  serverSays({
    [PROTO.ORDER_CREATE_ORDER]: { orderNum: 'A1' },
    [PROTO.ORDER_UNIFIED_ORDER_PAY]: 'signed',
    [`${PROTO.ORDER_GET_ORDER_IS_PAID}/A1`]: true,
  })
  views.PayPanel = PayPanel
  const submit = async (more = {}) => {
    const params = { data: spec(), goodsName: '思维拼图', quantity: 3, addressId: 1, ...more }
    const order = await open(ShopConfirmOrder, 'SHOP_CONFIRM_ORDER', params)
    // Without an address the order would be refused, so the button waits for the masked phone
    // number.
    await comes(() => order._label_adr.text, expect.stringContaining('****'))
    await tapSoon(() => order._btn_result)
    await comes(() => isOpen(PAGE_CONFIG.PAY_PANEL), true)
    await clock.advance(600)
  }
  await submit()
  tap(pageOf(PayPanel).btnAliPaySimple)
  await clock.advance(50)
  // All pages go while the phone has not answered yet, as when a parent walks away from the
  // payment.
  await mantle.closeAllUI()
  await clock.advance(1100)
  await submit(next)
  answer({ code: 1 })
  await clock.advance(500)
  expect([PAGE_CONFIG.SHOP_CONFIRM_ORDER, PAGE_CONFIG.PAY_PANEL].map(isOpen)).toEqual([stays, stays])
})

test('after a restart the order still goes where the parent has sent it, and nowhere when that address is no more', async () => {
  // The server's answer is this very array, so taking an entry out later changes what the next
  // request gets.
  const addresses = [1, 2].map((id) => ({
    id,
    personName: `${id}`,
    phone: '138',
    address: '杭州',
    ifDefault: id === 1,
  }))
  serverSays({ [PROTO.ME_SHOPPING_GET_ADDRESS]: addresses })
  // The order page must come back by itself after the restart; its new label is read, not that of
  // the old page.
  const restarted = async () => {
    await restart()
    await clock.advance(300)
    return pageOf(ShopConfirmOrder)._label_adr.text
  }
  const page = await confirm()
  expect(page._label_adr.text).toBe('1  138  杭州')
  const { panel, second } = await addressesOf(page)
  tap(second.box)
  tap(panel.btnConfirm)
  // The chosen address wins over the default one, which is 1.
  expect(await restarted()).toBe('2  138  杭州')
  addresses.pop()
  // Address 1 is still there and is the default, but the order must not slip to it unasked. The
  // second restart shows that the lost choice does not turn into the default later either.
  expect([await restarted(), await restarted()]).toEqual(['未添加地址', '未添加地址'])
})

test('no order without an address, which can be written down at once', async () => {
  serverSays({ [PROTO.ME_SHOPPING_GET_ADDRESS]: [] })
  const page = await confirm()
  expect(page._label_adr.text).toBe('未添加地址')
  tap(page._btn_result)
  await told('未添加地址，请选择您的地址')
  tap(page._box_select_specs)
  await tapSoon(() => pageOf(MallAddressPanel)._bt_addAdress)
  expect(pageOf(MallAddressPanel)._box_addressDetail.visible).toBe(true)
})

test('the back button closes the order', async () => {
  const page = await confirm()
  tap(page._bt_back)
  await comes(() => isOpen(PAGE_CONFIG.SHOP_CONFIRM_ORDER), false)
})

// Both orders ask for three pieces: lessons still cost 19.90, parcels 59.70. The server is asked
// about the address first, so the first case fails there, and the second gets past it and fails at
// the order.
test.each([
  ['lessons one by one', 'an address', { ...lessons, mustAddress: true }, '应付：19.90元', false, '内购添加地址失败!'],
  ['three parcels as three', 'an order', spec(), '应付：59.70元', true, '商品下单失败'],
])('Apple sells %s, and only with %s that the server has taken', async (_, _what, chosen, price, bound, words) => {
  CUtils.mIsIos = true
  // `bound` must come after the spread, or the refusal in `appleRefuses` would replace it.
  serverSays({ ...appleRefuses, [PROTO.APPLE_PAY_BIND_ADDRESS]: bound })
  const page = await confirm(chosen)
  expect(page.txtTotalPrice.text).toBe(price)
  await vi.waitFor(() => expect(page._label_adr.text).toContain('王小星'))
  tap(page._btn_result)
  await told(words)
  expect(built).not.toContain('PayPanel')
})

test('another address is chosen, and forgotten once it is deleted', async () => {
  const order = await confirm()
  // its own request ends before the parent chooses
  await comes(() => order._label_adr.text, expect.stringContaining('138****0000'))
  const { panel, second } = await addressesOf(order)
  tap(second.box)
  await clock.advance(50)
  expect(second.iconSelect.skin).toContain('icon_selected')
  // a tap beside the pencil still edits, and the chosen address stays
  const { btnEdit } = panel._list_address.getCell(0) as AddressListItem
  tapAt(...middle(btnEdit, -60, 35))
  await comes(() => panel._box_addressDetail.visible, true)
  expect(panel.form._input_phone.text).toBe('13800000000')
  // Goes back from the form to the list only. The order already shows the second address, though
  // `btnConfirm` has not been tapped.
  tap(panel._bt_back)
  expect([order._label_adr.text, panel._box_addressDetail.visible]).toEqual([
    expect.stringContaining('139****0001'),
    false,
  ])

  // Deletes the chosen address through its form and the question that follows. One address is
  // left, yet the order shows none instead of taking that one.
  tap(second.btnEdit)
  await tapSoon(() => panel.form._bt_delect_address)
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await comes(() => panel._list_address.length, 1)
  expect(order._label_adr.text).toBe('未添加地址')
  // Confirming with nothing chosen just closes the panel and leaves the order without an address.
  tap(panel.btnConfirm)
  await comes(() => isOpen(PAGE_CONFIG.MALL_ADDRESS_PANEL), false)
  expect(order._label_adr.text).toBe('未添加地址')
})
