/*
 * Drives the payment pages by taps, while the tests decide what the server and the phone reply and
 * how fast time goes. `serverSays` and `phoneSays` set the replies, which must happen before the
 * step that needs them, and `clock.advance` lets rests and polls pass before anything is expected.
 * `openPanel` renews the counters for each panel it opens. Most checks count orders, questions to
 * the server, payments on the phone and tellings of success, since the danger is to charge twice
 * or to tell twice. Plans and the binding of a phone number follow at the end.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import {
  CUtils,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  isOpen,
  PAGE_CONFIG,
  type PageKey,
  PROTO,
  ViewUtil,
} from '../../core'
import { built, phoneSays, restart, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, tips, told, underCover } from '../../core/pageFixture'
import { type Class, clock, type View } from '../../engine'
import { middle, tap, tapAt, write } from '../../engine/display/testing'
import { E_UI_TYPE, mantle } from '../../framework'
import { AlertView } from '../common/AlertView'
import { passGate } from '../common/fixture'
import { ParentAuth } from '../common/ParentAuth'
import { PAY_SUCCESS, type PayData, type Plan, type Spec } from '../common/shop/goods'
import { Register_end } from '../register/Register_end'
import { BindPhone } from './BindPhone'
import { PayBindPhone } from './PayBindPhone'
import { PayHome } from './PayHome'
import { PayOrdersPanel } from './PayOrdersPanel'
import { PayPanel } from './PayPanel'
import { NOTES } from './paidBefore'
import type { SubscribeItem } from './SubscribeItem'

const open = <Page extends View>(Made: Class<Page>, key: PageKey, params?: object): Promise<Page> =>
  show(Made, PAGE_CONFIG[key], params)
const centre = GlobalDataCenter.instance

beforeEach(async () => {
  await prepare()
  // Notes outlive the panel, and many tests buy the same goods as the same user under the order
  // number A1. A note left by one test would make `paidBefore` ask about that order in the next,
  // which then might place none of its own.
  await Brio.rmLocalData(NOTES)
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: 42, isVisitor: false, loginToken: 'token' })
  await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, { userId: 42, userName: '小星星' })
  // Not an Apple device unless a test says so. It has to say so before it opens a page, because
  // the ways to pay depend on it.
  CUtils.mIsIos = false
})
afterEach(() => {
  CUtils.mIsIos = undefined
})

const lessons: Spec = {
  id: 7,
  attribute: '一年',
  iconUrl: '',
  actualPrice: 199,
  originPrice: 299,
  category: 1,
  appleProductId: 'year',
}
/**
 * With category 2 the parcel is paid by AliPay or WeChat on an Apple device too, and the panel
 * closes without asking whether the buyer means it.
 */
const parcel: Spec = { ...lessons, category: 2, actualPrice: 9.9 }
/**
 * The type GOODS leads to the Simple view, although the price of the lessons is reduced. That is
 * why the tests that use the defaults tap buttons whose names end in Simple, and those with `plan`
 * tap the Discount ones.
 */
const data = (more: Partial<PayData> = {}): PayData => ({
  clientOrderType: PayPanel.GOODS,
  goodsName: '爱思考年卡',
  goodsThingData: lessons,
  quantity: 1,
  ...more,
})

// ---- the panel

const plan = { clientOrderType: PayPanel.SUBSCRIPTION }

// The rows give a name, whether the device is Apple's, what is bought, the price as shown and the
// visible buttons. A plan whose original price is also 199 has no reduction and gets the Simple
// view. The parcel shows the total, 3 × 9.9 = 29.70.
test.each([
  ['a reduced plan', false, data(plan), '现价： 199元', 'AliPayDiscount WeChatDiscount'],
  ['a reduced plan at Apple', true, data(plan), '现价： 199元', 'ApplePayDiscount'],
  [
    'a plan',
    false,
    data({ ...plan, goodsThingData: { ...lessons, originPrice: 199 } }),
    '应付金额：199.00元',
    'AliPaySimple WeChatSimple',
  ],
  [
    'a parcel at Apple',
    true,
    data({ goodsThingData: parcel, quantity: 3 }),
    '应付金额：29.70元',
    'AliPaySimple WeChatSimple',
  ],
])('%s: price and ways to pay', async (_, ios, payData, price, ways) => {
  CUtils.mIsIos = ios
  const page = await open(PayPanel, 'PAY_PANEL', { payData })
  const view = page.boxDiscount.visible ? 'Discount' : 'Simple'
  // Without this check a panel that shows both views, or neither, could pass, since `view` picks
  // one of them in any case.
  expect([page.boxDiscount.visible, page.boxSimple.visible].filter(Boolean)).toHaveLength(1)
  expect(view === 'Discount' ? page.txtPrice1.text : page.txtMoney.text).toBe(price)
  const shown = (['AliPay', 'ApplePay', 'WeChat'] as const).filter((way) => page[`btn${way}${view}`].visible)
  expect(shown.map((way) => way + view).join(' ')).toBe(ways)
})

/** The server has the money from the given question on. Tells what is asked from now on. */
const shop = (paidAt: number, more = {}) => {
  // Counts the questions about A1. With `paidAt` 3 the first two are answered false and the third
  // true; a number above 6 outlasts one whole round of `moneyComes`. When `more` replaces the
  // reply for A1, as `says` does, this counter stays at 0 and `paidAt` has no effect.
  let questions = 0
  const asked = serverSays({
    [PROTO.ORDER_CREATE_ORDER]: { orderNum: 'A1', payableAmount: 29.7 },
    [PROTO.ORDER_UNIFIED_ORDER_PAY]: 'signed',
    [`${PROTO.ORDER_GET_ORDER_IS_PAID}/A1`]: () => ++questions >= paidAt,
    ...more,
  })
  // Forgets the earlier calls, so that the counts begin with this shop.
  asked.mockClear()
  return asked
}
const never = new Promise(() => {})
/**
 * Compares the start of the path, so that questions about A1 and A2 are counted together.
 */
const questions = (asked: ReturnType<typeof shop>) =>
  asked.mock.calls.filter(([path]) => path.startsWith(PROTO.ORDER_GET_ORDER_IS_PAID)).length
/** Questions for which the buyer had to wait. */
const covered = () => underCover().filter((path) => path.startsWith(PROTO.ORDER_GET_ORDER_IS_PAID)).length
/**
 * Shared by the tests. `openPanel` resets both this and `listHears`, so their counts belong to the
 * panel that was opened last.
 */
const paid = vi.fn()
const listHears = vi.fn()
const payments = (native: ReturnType<typeof phoneSays>) =>
  native.mock.calls.filter(([action]) => action === 'pay').length
const openPanel = async (payData: PayData) => {
  paid.mockReset()
  const heard = vi.fn()
  listHears.mockReset()
  Brio.eventBus.once(EVENT_NAME.FRESH_COURSELIST, null, listHears)
  // The calling page needs no more than `payData` here. It is opened first, so that the panel lies
  // over it and a test can check that it closes too once the money is there.
  views.ShopConfirmOrder = { payData }
  await mantle.openUI(PAGE_CONFIG.SHOP_CONFIRM_ORDER)
  Brio.eventBus.once(PAY_SUCCESS, null, heard)
  const page = await open(PayPanel, 'PAY_PANEL', {
    payData,
    callPage: PAGE_CONFIG.SHOP_CONFIRM_ORDER,
    callback: paid,
  })
  await clock.advance(600)
  return { page, heard }
}
const closed = () => expect(isOpen(PAGE_CONFIG.PAY_PANEL)).toBe(false)

test('after each restart in the middle of a payment the last order is seen through', async () => {
  const orders = ['A1', 'A2']
  const asked = shop(9, {
    // Hands out A1 for the first order and A2 for the next, so that the test can tell which of
    // them is asked about.
    [PROTO.ORDER_CREATE_ORDER]: () => ({ orderNum: orders.shift() }),
    [`${PROTO.ORDER_GET_ORDER_IS_PAID}/A2`]: true,
  })
  phoneSays({ pay: never })
  const { page, heard } = await openPanel(data({ goodsThingData: parcel, addressId: 5 }))
  tap(page.btnAliPaySimple)
  await clock.advance(50)
  await restart()
  const back = pageOf(PayPanel)
  // The six questions after the restart come at 0, 2, 4, 6, 8 and 10 seconds, which 11,000 ms
  // cover. A1 would be paid from the ninth on, so all six are in vain, and none of them makes the
  // buyer wait.
  await clock.advance(11_000)
  expect([questions(asked), covered()]).toEqual([6, 0])
  tap(back.btnAliPaySimple)
  await clock.advance(50)
  await restart()
  await clock.advance(100)
  closed()
  // The second tap asked about A1 a seventh time before it placed A2. After the second restart a
  // single question about A2 finds the money, which makes eight.
  expect([questions(asked), heard.mock.calls.length, isOpen(PAGE_CONFIG.SHOP_CONFIRM_ORDER)]).toEqual([8, 1, false])
})

/**
 * As long as the server can't be asked, an old order may have been paid, so this error lets no new
 * order through.
 */
const offline = new mantle.CSDKError('', undefined, { code: 1000 })
/**
 * With words, or with a code such as 500108, a refusal counts as an order that is gone, and the
 * buyer may order again. A bare 500, 401 or 403 leaves the question open and blocks a new order.
 */
const refused = (code: number, message?: string) => new mantle.CSDKError('', undefined, { code, message })
/** Whether the first order is paid, as the server tells. */
const says = (answer: boolean | Error) => ({ [`${PROTO.ORDER_GET_ORDER_IS_PAID}/A1`]: answer })
const orders = (asked: ReturnType<typeof shop>) =>
  asked.mock.calls.filter(([path]) => path === PROTO.ORDER_CREATE_ORDER).length

/** Closes the shop, and all that was open in it. */
const leave = async () => {
  // Ends the pages but not the payment: the promise of the phone stays open and can still be
  // answered later.
  await mantle.closeAllUI()
  await clock.advance(1100)
}

// biome-ignore format: a table
test.each([
  ['the connection goes', { code: 1 }, {}, true, 0, 1],
  ['the phone never answers', never, {}, true, 0, 1],
  ['the phone says that it failed', { code: 2 }, {}, true, 0, 1],
  ['the server can not be asked yet', { code: 1 }, {}, offline, 0, 0],
  ['it was not paid', { code: 1 }, {}, false, 1, 0],
  ['its order was deleted', { code: 1 }, {}, refused(500, '订单不存在'), 1, 0],
  ['the server refuses without words', { code: 1 }, {}, refused(500108), 1, 0],
  ['the server itself fails', { code: 1 }, {}, refused(500), 0, 0],
  ['a gateway turns the question away', { code: 1 }, {}, refused(403, 'Forbidden'), 0, 0],
  ['the login has run out', { code: 1 }, {}, refused(401), 0, 0],
  ['it was for another address', { code: 1 }, { addressId: 6 }, true, 1, 0],
] as const)('buying again after a purchase without an answer: %s', async (_, pay, more, isPaid, bought, told) => {
  // Both rounds share these lines because `purchaseOf` compares the user, the goods, the quantity
  // and the address. Address 6 in the last row makes it a different purchase, so the note isn't
  // found and a new order is placed, although the old one is paid.
  const lines = { goodsThingData: parcel, quantity: 2, addressId: 5 }
  // While the server can't be asked, the first purchase ends without any telling, and its note
  // stays on the phone for the second round.
  shop(1, says(offline))
  phoneSays({ pay })
  const { page: first } = await openPanel(data(lines))
  tap(first.btnAliPaySimple)
  await clock.advance(50)
  expect(paid).not.toHaveBeenCalled()
  await leave()
  // The phone never answers in the second round, so whatever is told must come from the note of
  // the first.
  const asked = shop(1, says(isPaid))
  phoneSays({ pay: never })
  const { page, heard } = await openPanel(data({ ...lines, ...more }))
  tap(page.btnWeChatSimple)
  await clock.advance(50)
  // `told` stands for the callback and the event alike. A paid note gives no order and one telling
  // of each. An unpaid or deleted order gives a new order and no telling. When the server can't
  // say, both are 0 and the panel stays open.
  expect([orders(asked), paid.mock.calls.length, heard.mock.calls.length]).toEqual([bought, told, told])
  expect(isOpen(PAGE_CONFIG.PAY_PANEL)).toBe(!told)
})

// The rows change the stored notes between two purchases and give the number of new orders.
// Wrapped in an object the notes are still found, and the old payment is told of without an order.
// Turned into a string they are no array, so `readNotes` returns an empty list and the purchase
// goes ahead as a new one.
test.each([
  ['wraps its notes', (notes: unknown) => ({ [NOTES]: notes }), 0],
  ['has made its notes unreadable', JSON.stringify, 1],
])('a phone that %s', async (_, change, bought) => {
  shop(1, says(offline))
  phoneSays({ pay: { code: 1 } })
  const { page: first } = await openPanel(data())
  tap(first.btnAliPaySimple)
  await clock.advance(50)
  await leave()
  await Brio.setLocalData(NOTES, change((await Brio.getLocalData(NOTES)).value))
  const asked = shop(1)
  const { page, heard } = await openPanel(data())
  tap(page.btnAliPaySimple)
  await clock.advance(50)
  expect([orders(asked), heard.mock.calls.length]).toEqual([bought, 1])
})

/** The phone answers the payment when the result is called. */
const latePhone = () => {
  // The executor of a promise runs at once, so `answer` is already the real resolver when the
  // function is handed back. Each call of `latePhone` makes a promise of its own, and a second
  // answer to the same promise does nothing.
  let answer = (_: object) => {}
  phoneSays({ pay: new Promise((resolve) => (answer = resolve)) })
  return (reply: object) => answer(reply)
}

/** The buyer leaves before the answer, and comes back. */
async function comeBack(button: 'btnAliPaySimple' | 'btnApplePaySimple') {
  // `openPanel` resets `paid` and gives a new `heard`, so a test that calls this counts what
  // happens to the second panel. The orders are counted over both.
  const { page: first } = await openPanel(data())
  tap(first[button])
  await clock.advance(50)
  await leave()
  return openPanel(data())
}

// With `again` the tap finds the note of A1, learns that it is paid and tells of it, and the late
// answer must then keep quiet. Without it the late answer itself tells of the money and closes the
// new panel. Both ways end with one order and one telling.
test.each([
  ['is told of once, also when the buyer has begun anew', true],
  ['closes the panel that was opened meanwhile', false],
])('a payment whose answer comes late %s', async (_, again) => {
  const asked = shop(1)
  const answerLate = latePhone()
  const { page, heard } = await comeBack('btnAliPaySimple')
  if (again) tap(page.btnAliPaySimple)
  await clock.advance(50)
  answerLate({ code: 1 })
  await clock.advance(50)
  closed()
  expect([orders(asked), paid.mock.calls.length, heard.mock.calls.length]).toEqual([1, 1, 1])
})

test.each([
  ['that has come', 3, '支付成功'],
  ['that never comes', 9, '接口出错了呢，请联系客服'],
])('a parent who goes back to the main page meanwhile hears of the money %s', async (_, paidAt, text) => {
  shop(paidAt)
  phoneSays({ pay: { code: 1 } })
  views.Toast = views.Tips!
  const { page } = await openPanel(data())
  // Takes away the listener from `openPanel`, so that nothing in the test hears the event. The
  // parent has to learn of the result by the text, and `paid` must stay uncalled.
  Brio.eventBus.offAll(PAY_SUCCESS)
  tap(page.btnAliPaySimple)
  await clock.advance(1000)
  await mantle.closeAllUI()
  await clock.advance(11_000)
  await told(text)
  expect(paid).not.toHaveBeenCalled()
})

/** The buyer comes back by the app switcher, and the phone doesn't answer the payment. */
const switchBack = (ms: number) => {
  Brio.eventBus.event(EVENT_NAME.FRONT_GROUND)
  return clock.advance(ms)
}

// The numbers are the question from which the server has the money and how many questions are
// expected. 99 lies beyond the six questions of a round, so equal numbers mean that the buyer has
// paid.
test.each([
  ['has paid', 3, 3],
  ['has not paid', 99, 6],
])('a buyer who %s, and comes back by the app switcher, can go on at once', async (_, paidAt, asks) => {
  const asked = shop(paidAt)
  const native = phoneSays({ pay: never })
  const { page, heard } = await openPanel(data())
  tap(page.btnWeChatSimple)
  await clock.advance(50)
  await switchBack(2800)
  tap(page.btnAliPaySimple)
  // a glance, then back to the password
  await switchBack(2800)
  // 2800 ms after a return nothing has been asked, and the tap in between has begun no second
  // payment. The second return starts the wait anew: 5600 ms after the first there is still no
  // question.
  expect([payments(native), questions(asked)]).toEqual([1, 0])
  // Long enough for the wait of about three seconds and for a whole round, six questions with five
  // rests of 2000 ms.
  await switchBack(14_000)
  const hasPaid = paidAt === asks
  expect([questions(asked), covered(), heard.mock.calls.length]).toEqual([asks, 0, Number(hasPaid)])
  expect(isOpen(PAGE_CONFIG.PAY_PANEL)).toBe(!hasPaid)
  if (hasPaid) return
  // One more return asks again, and 3100 ms hold the wait and one question, the seventh. After
  // that the tap below may start a second payment.
  await switchBack(3100)
  expect(questions(asked)).toBe(7)
  tap(page.btnAliPaySimple)
  await clock.advance(50)
  expect(payments(native)).toBe(2)
})

test('a buyer who comes back without a network hears of that once', async () => {
  const asked = shop(1, says(offline))
  phoneSays({ pay: never })
  const { page } = await openPanel(data())
  tap(page.btnWeChatSimple)
  await clock.advance(50)
  await switchBack(14_000)
  // The error leaves `moneyComes` with the first question and isn't taken for "not paid yet", so
  // the remaining five are not asked and the buyer isn't told over and over.
  expect(questions(asked)).toBe(1)
})

// After the word and its code come whether the next payment has begun, how often success is told
// and whether the panel stays. "Done" ends in success either way. "Cancelled" closes the panel
// when nothing else is under way, but must leave a payment alone that began later.
test.each([
  ['done', 1, false, 1, false],
  ['done', 1, true, 1, false],
  ['cancelled', 2, false, 0, false],
  ['cancelled', 2, true, 0, true],
])('the phone says "%s" (%i) late, when the next payment has begun: %s', async (_, code, again, told, stays) => {
  shop(3)
  const answerLate = latePhone()
  const { page, heard } = await openPanel(data())
  tap(page.btnWeChatSimple)
  await clock.advance(50)
  await switchBack(3100)
  // Holds for payments that begin from now on. The first one keeps its own promise, which
  // `answerLate` settles below.
  phoneSays({ pay: never })
  if (again) tap(page.btnAliPaySimple)
  await clock.advance(50)
  answerLate({ code })
  await clock.advance(10_000)
  expect([heard.mock.calls.length, isOpen(PAGE_CONFIG.PAY_PANEL)]).toEqual([told, stays])
})

/** The phone is silent about the first of two payments, whose money doesn't come, when the second one begins. */
async function payTwice(isSecondPaid: () => boolean) {
  // The WeChat tap gets A1, which is never paid, and the AliPay tap gets A2. The 3100 ms after the
  // return have to pass before the panel accepts the second tap. `latePhone` is called anew before
  // that tap, so that each payment has its own answer and a test can give them in either order.
  const orders = ['A1', 'A2']
  shop(99, {
    [PROTO.ORDER_CREATE_ORDER]: () => ({ orderNum: orders.shift() }),
    [`${PROTO.ORDER_GET_ORDER_IS_PAID}/A2`]: isSecondPaid,
  })
  views.Toast = views.Tips!
  const answerFirst = latePhone()
  const panel = await openPanel(data())
  tap(panel.page.btnWeChatSimple)
  await clock.advance(50)
  await switchBack(3100)
  const answerSecond = latePhone()
  tap(panel.page.btnAliPaySimple)
  await clock.advance(50)
  return { ...panel, answerFirst, answerSecond }
}

test.each([
  ['is with the phone', false],
  ['waits for its money', true],
])(
  'a phone that says "done" late, when the server can not be asked, leaves a next payment alone that %s',
  async (_, waits) => {
    let hasCome = false
    const { page, heard, answerFirst, answerSecond } = await payTwice(() => hasCome)
    if (waits) answerSecond({ code: 1 })
    await clock.advance(50)
    // Replaces the reply for A1; A2 still follows `hasCome`.
    serverSays(says(offline))
    answerFirst({ code: 1 })
    await told(complaint)
    // The complaint about A1 must not end A2. The panel stays, and the cover shows just when A2
    // waits for its money.
    expect([isOpen(PAGE_CONFIG.PAY_PANEL), page.loadingBox.visible]).toEqual([true, waits])
    hasCome = true
    // When `waits`, the promise was settled above and this call does nothing. The round that is
    // already running asks again after its rest of 2000 ms, and 2100 ms cover that.
    answerSecond({ code: 1 })
    await clock.advance(2100)
    closed()
    expect(heard).toHaveBeenCalledOnce()
  },
)

test.each([
  ['the same panel', false],
  ['another panel', true],
])('money that %s has told of is not asked about again when the phone says "done"', async (_, leaves) => {
  shop(1)
  views.Toast = views.Tips!
  const answerLate = latePhone()
  const { page: first, heard } = await openPanel(data())
  tap(first.btnWeChatSimple)
  await clock.advance(50)
  // Success is told before the phone answers: by the tap in a second panel, which finds the note,
  // or by the question that follows a return.
  if (leaves) {
    await leave()
    const { page } = await openPanel(data())
    tap(page.btnAliPaySimple)
    await clock.advance(50)
  } else await switchBack(3100)
  expect(heard).toHaveBeenCalledOnce()
  // Were A1 asked about again, the question would fail and show up as a complaint, so both the
  // count and the tips would give it away. The earlier calls are cleared because one question has
  // rightly been asked before.
  const asked = serverSays(says(offline))
  asked.mockClear()
  answerLate({ code: 1 })
  await clock.advance(1000)
  expect([questions(asked), tips.mock.calls]).toEqual([0, []])
})

test('of two payments the first never comes while the buyer is asked whether to give up, and the second does: no complaint', async () => {
  // The value for one call goes first: the first question about A2 is answered false and the later
  // ones true.
  const isPaid = vi.fn().mockReturnValue(true).mockReturnValueOnce(false)
  const { page, heard, answerFirst, answerSecond } = await payTwice(isPaid)
  await tapSoon(() => page.btnCloseSimple)
  answerFirst({ code: 1 })
  // A1 is asked about from 0 to 10,000 ms in vain. A2 is asked about at 9500, still unpaid, and at
  // 11,500, when it is paid. So the round for A1 ends while A2 is open, and its failure must not
  // be told.
  await clock.advance(9500)
  answerSecond({ code: 1 })
  await clock.advance(3000)
  closed()
  expect([heard.mock.calls.length, tips.mock.calls]).toEqual([1, []])
})

test.each([
  [refused(500, '订单不存在'), 'btnWeChatSimple'],
  [true, 'btnWeChatSimple'],
  [true, 'btnApplePaySimple'],
] as const)('another family hears nothing when the phone says "done" late: %s, %s', async (answer, button) => {
  CUtils.mIsIos = button === 'btnApplePaySimple'
  shop(1, says(answer))
  views.Toast = views.Tips!
  const answerLate = latePhone()
  const { page } = await openPanel(data())
  tap(page[button])
  await clock.advance(50)
  await leave()
  // The user changes while the payment is with the phone. The answer meant for 42 must show no
  // tip, tell of no success and leave the panel of 43 open, whether the order was refused, paid,
  // or sold by Apple.
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: 43 })
  const { heard } = await openPanel(data())
  answerLate({ code: 1 })
  await clock.advance(1000)
  expect([tips.mock.calls, heard.mock.calls.length, isOpen(PAGE_CONFIG.PAY_PANEL)]).toEqual([[], 0, true])
})

test('when a second payment can not begin, the first one is still asked about', async () => {
  shop(1, says(offline))
  phoneSays({ pay: never })
  const { page, heard } = await openPanel(data())
  tap(page.btnWeChatSimple)
  await clock.advance(50)
  await switchBack(3100)
  // `paidBefore` rejects while the server can't be asked, so this tap starts nothing. The first
  // payment has to remain the one that the next return asks about; otherwise its money would go
  // unnoticed.
  tap(page.btnAliPaySimple)
  await clock.advance(50)
  serverSays(says(true))
  await switchBack(3100)
  expect(heard).toHaveBeenCalledOnce()
})

test.each([
  ['who has left hears', 42, 3, 1],
  ['of another family hears nothing', 43, 0, 0],
])('a buyer %s of the money that comes after a return by the app switcher', async (_, userId, asks, told) => {
  const asked = shop(3)
  phoneSays({ pay: never })
  const { page, heard } = await openPanel(data())
  tap(page.btnWeChatSimple)
  await clock.advance(50)
  // With the 1100 ms in `leave` this stays below the wait of about three seconds, so the user is
  // set before the first question. For 42 the round goes on without a panel until the third
  // question finds the money. For 43 nothing is asked.
  await switchBack(1000)
  await leave()
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId })
  await clock.advance(14_000)
  expect([questions(asked), heard.mock.calls.length]).toEqual([asks, told])
})

test.each([
  ['the phone says "done"', false, (_: PayPanel, answerLate: (reply: object) => void) => answerLate({ code: 1 })],
  ['the buyer begins anew', false, (page: PayPanel) => tap(page.btnAliPaySimple)],
  ['the buyer begins anew in another panel', true, (page: PayPanel) => tap(page.btnAliPaySimple)],
])('money that is asked about just as %s is told of once', async (_, leaves, act) => {
  // Keeps each question open until its entry is called. Two can thus be under way at once, one
  // from the return and one from `act`, and both are answered "paid" one right after the other.
  const answers: ((isPaid: boolean) => void)[] = []
  shop(0, { [`${PROTO.ORDER_GET_ORDER_IS_PAID}/A1`]: () => new Promise((answer) => answers.push(answer)) })
  const answerLate = latePhone()
  const { page: first } = await openPanel(data())
  tap(first.btnWeChatSimple)
  await clock.advance(50)
  await switchBack(1000)
  if (leaves) await leave()
  const { page } = leaves ? await openPanel(data()) : { page: first }
  const heard = vi.fn()
  // Uses `on`, unlike the `once` in `openPanel`, so that a second telling would be counted.
  Brio.eventBus.on(PAY_SUCCESS, null, heard)
  await clock.advance(2500)
  act(page, answerLate)
  await clock.advance(50)
  expect(answers).toHaveLength(2)
  for (const answer of answers) answer(true)
  await clock.advance(100)
  expect(heard).toHaveBeenCalledOnce()
})

test('a payment counts once the server has the money', async () => {
  const asked = shop(3)
  const native = phoneSays({ pay: { code: 1 } })
  const payData = data({ goodsThingData: parcel, quantity: 3, addressId: 5, msg: '请放在门口' })
  const { page, heard } = await openPanel(payData)
  tap(page.btnAliPaySimple)
  tap(page.btnWeChatSimple)
  // The questions come at 0, 2000 and 4000 ms. At 3900 ms two have been asked and the cover still
  // stands; the next 300 ms bring the third, which finds the money. The WeChat tap right after the
  // first one must add no order and no payment.
  await clock.advance(3900)
  expect([page.loadingBox.visible, questions(asked), paid.mock.calls]).toEqual([true, 2, []])
  await clock.advance(300)
  closed()
  expect([paid.mock.calls, heard.mock.calls.length, listHears.mock.calls.length]).toEqual([[[true]], 1, 1])
  // The address and the note reach the request by way of `more`, next to the common fields. `seq`
  // is the user id 42 followed by the 13 digits of the time in milliseconds.
  expect(asked.mock.calls.slice(0, 2)).toEqual([
    [
      PROTO.ORDER_CREATE_ORDER,
      {
        channelId: 0,
        orderName: '爱思考年卡',
        orderType: 2,
        seq: expect.stringMatching(/^42\d{13}$/),
        goodsThingDtoList: [{ goodThingId: 7, goodThingName: '爱思考年卡', quantity: 3 }],
        orderAddressDTO: { userAddressId: 5 },
        purchaserLeaveNote: '请放在门口',
      },
    ],
    [PROTO.ORDER_UNIFIED_ORDER_PAY, { method: 'alipay.trade.app.pay', orderNum: 'A1' }],
  ])
  const sent = native.mock.calls.filter(([action]) => action === 'pay').map(([, sent]) => sent)
  expect(sent).toEqual([{ type: 2, orderInfo: 'signed', userId: 42, goodThingId: 7, authorization: 'token' }])
  expect(native.mock.calls.map(([, sent]) => (sent as { type?: string })?.type)).toContain('purchase')
})

test('the WeChat button pays by WeChat', async () => {
  const asked = shop(1)
  const native = phoneSays({ pay: { code: 1 } })
  const { page } = await openPanel(data())
  tap(page.btnWeChatSimple)
  await clock.advance(50)
  const order = { method: 'wxpay.trade.app.pay', orderNum: 'A1' }
  expect(asked).toHaveBeenCalledWith(PROTO.ORDER_UNIFIED_ORDER_PAY, order)
  expect(native).toHaveBeenCalledWith('pay', expect.objectContaining({ type: 1 }), expect.anything())
})

const bought = '购买成功，快去开启思维成长之旅吧！'
const failed = '支付失败，似乎是遇到问题了呢，需要帮助吗？'

test('money that never comes: help is offered, and the buyer may try again', async () => {
  // Seven is one more than a round asks. The first payment therefore fails after six questions,
  // and the second tap asks the seventh, which finds the old order paid. The panel closes with one
  // telling.
  const asked = shop(7)
  const native = phoneSays({ pay: { code: 1 }, customer: { code: 1 } })
  views.AlertView = AlertView
  const { page } = await openPanel(data(plan))
  tap(page.btnWeChatDiscount)
  // Another alert is open when the round ends. The offer of help has to wait for it to be closed
  // and must not take its place unread.
  await ViewUtil.showAlertView({ desc: '没有权限' })
  await clock.advance(11_000)
  tap(pageOf(AlertView)._bt_left)
  await comes(() => pageOf(AlertView)._label_desc.text, failed)
  await clock.advance(5000)
  expect([questions(asked), page.loadingBox.visible, paid.mock.calls]).toEqual([6, false, []])
  tap(pageOf(AlertView)._bt_right)
  await comes(() => native.mock.calls.map(([action]) => action), expect.arrayContaining(['customer']))
  await clock.advance(600)
  tap(page.btnWeChatDiscount)
  await clock.advance(100)
  closed()
  expect(paid).toHaveBeenCalledOnce()
})

const refusal = refused(800, '每次最多购买三件')
const complaint = '接口出错了呢，请联系客服'
// Each row gives the replies of the server, the reply of the phone, the text for the buyer and
// whether the panel stays. It stays when the order itself is refused and closes in the other
// cases. No question whether the money has come may follow. The last row alone sets `byApple`.
test.each([
  ['the server refuses the order', { [PROTO.ORDER_CREATE_ORDER]: refusal }, { code: 1 }, '每次最多购买三件', true],
  ['the payment can not be prepared', { [PROTO.ORDER_UNIFIED_ORDER_PAY]: refused(500) }, {}, complaint, false],
  ['the buyer gives up', {}, { code: 2, msg: '已取消支付' }, '已取消支付', false],
  ['the buyer gives up at Apple', {}, { code: 2, msg: '已取消支付' }, '已取消支付', false, true],
])('%s', async (_, replies, reply, text, stays, byApple = false) => {
  CUtils.mIsIos = byApple
  views.Toast = views.Tips!
  const asked = shop(1, replies)
  phoneSays({ pay: reply })
  const { page } = await openPanel(data())
  tap(byApple ? page.btnApplePaySimple : page.btnAliPaySimple)
  await told(text)
  await clock.advance(100)
  expect([isOpen(PAGE_CONFIG.PAY_PANEL), questions(asked), paid.mock.calls]).toEqual([stays, 0, []])
})

test('Apple sells by itself', async () => {
  CUtils.mIsIos = true
  const asked = serverSays()
  const native = phoneSays({ pay: { code: 1, orderNo: 'apple-1' } })
  const { page } = await openPanel(data(plan))
  tap(page.btnApplePayDiscount)
  await clock.advance(50)
  closed()
  // For Apple no order is placed and no question asked on the server: the answer of the phone is
  // enough. Its `orderNo` and the price of 199 go into the report that the phone gets afterwards.
  expect([asked.mock.calls, paid.mock.calls]).toEqual([[], [[true]]])
  expect(native.mock.calls.map(([, sent]) => sent)).toContainEqual(
    expect.objectContaining({ type: 'purchase', paymentType: 'ApplePay', orderNo: 'apple-1', hbAmount: 199 }),
  )
})

test('goods that Apple has yet to answer for are not paid for again, and a panel opened meanwhile closes with the answer', async () => {
  CUtils.mIsIos = true
  const answerLate = latePhone()
  // Without arguments this leaves the reply of `latePhone` in place and just returns the mock, by
  // which the payments are counted.
  const native = phoneSays()
  const { page, heard } = await comeBack('btnApplePaySimple')
  // `tap` throws for a hidden button, so the second attempt goes by position: whatever lies at
  // that point must not start a payment either.
  expect(() => tap(page.btnApplePaySimple)).toThrow('hidden')
  tapAt(...middle(page.btnApplePaySimple))
  await clock.advance(500)
  expect(payments(native)).toBe(1)
  answerLate({ code: 1, orderNo: 'apple-1' })
  await clock.advance(50)
  closed()
  expect([payments(native), paid.mock.calls.length, heard.mock.calls.length]).toEqual([1, 1, 1])
})

// Lessons bring up a question that has to be answered before the panel closes; a parcel lets it
// close at once.
test.each([
  ['lessons', true, lessons],
  ['a parcel', false, parcel],
])('a buyer who gives up %s is asked whether that is meant: %s', async (_, asks, goodsThingData) => {
  views.AlertView = AlertView
  const { page } = await openPanel(data({ goodsThingData }))
  tap(page.btnCloseSimple)
  await clock.advance(100)
  expect([isOpen(PAGE_CONFIG.ALERT), isOpen(PAGE_CONFIG.PAY_PANEL)]).toEqual([asks, asks])
  if (asks) await tapSoon(() => pageOf(AlertView)._bt_left)
  await comes(() => isOpen(PAGE_CONFIG.PAY_PANEL), false)
})

// After the reply come the question that finds the money, the button the parent taps, the text of
// the alert at the end and whether the panel stays. Undefined stands for no tap or no alert. 9 is
// out of reach for six questions, so that money never arrives.
test.each([
  ['the money arrives', { code: 1 }, 1, undefined, bought, false],
  ['it arrives as the parent says no', { code: 1 }, 1, '_bt_left', bought, false],
  ['it arrives as the parent says yes', { code: 1 }, 1, '_bt_right', bought, false],
  ['it never arrives', { code: 1 }, 9, undefined, failed, true],
  ['the phone says that it failed', { code: 2 }, 1, undefined, undefined, false],
] as const)('while the parent is asked whether to go on buying, %s', async (_, reply, paidAt, answer, text, stays) => {
  views.AlertView = AlertView
  shop(paidAt)
  const answerLate = latePhone()
  // The callback is the one of a real `PayHome` and not the mock `paid`, so that the alert after a
  // success can be checked too.
  const { onPaySuccess: callback } = await open(PayHome, 'PAY_HOME')
  const page = await open(PayPanel, 'PAY_PANEL', { payData: data(), callPage: PAGE_CONFIG.PAY_HOME, callback })
  await clock.advance(600)
  tap(page.btnAliPaySimple)
  await clock.advance(50)
  await tapSoon(() => page.btnCloseSimple)
  await clock.advance(1000)
  if (answer) tap(pageOf(AlertView)[answer])
  answerLate(reply)
  await clock.advance(11_000)
  // Gives false when no alert is open, which is what `text ?? false` makes of an undefined text.
  expect(isOpen(PAGE_CONFIG.ALERT) && pageOf(AlertView)._label_desc.text).toBe(text ?? false)
  expect(isOpen(PAGE_CONFIG.PAY_PANEL)).toBe(stays)
})

test.each([
  ['comes', 1],
  ['never comes', 9],
])('money for an earlier purchase that %s answers no question about the next one', async (_, paidAt) => {
  views.AlertView = AlertView
  shop(paidAt)
  const answerLate = latePhone()
  const { page: first } = await openPanel(data())
  tap(first.btnAliPaySimple)
  await clock.advance(50)
  await leave()
  // Another id makes another purchase. The late answer belongs to the goods with id 7, so neither
  // its success nor its failure may replace the question whether to give up these.
  const { page } = await openPanel(data({ goodsThingData: { ...lessons, id: 8 } }))
  tap(page.btnCloseSimple)
  await clock.advance(50)
  answerLate({ code: 1 })
  await clock.advance(11_000)
  expect(pageOf(AlertView)._label_desc.text).toContain('放弃购买')
})

test('an order whose payment is being prepared is not placed again', async () => {
  const asked = serverSays({
    [PROTO.ORDER_CREATE_ORDER]: vi.fn().mockReturnValueOnce(refusal).mockReturnValue({ orderNum: 'A1' }),
    [PROTO.ORDER_UNIFIED_ORDER_PAY]: 'signed',
  })
  const page = await open(PayOrdersPanel, 'PAY_ORDERS', {
    data: { goodsName: '年卡', goodsThingList: [lessons] },
  })
  expect([page.txtPrice1.text, page.txtPrice2.text]).toEqual(['现价： ￥199', '原价： ￥299'])
  tap(page.btnAliPay)
  await told('每次最多购买三件')
  tap(page.btnAliPay)
  await clock.advance(50)
  tap(page.btnAliPay)
  await clock.advance(50)
  const { ORDER_CREATE_ORDER: create, ORDER_UNIFIED_ORDER_PAY: prepare } = PROTO
  // After the refusal the second tap may place an order again. The third tap adds neither an order
  // nor a preparation.
  expect(asked.mock.calls.map(([path]) => path)).toEqual([create, create, prepare])
})

// ---- plans

const openPlans = async () => {
  const page = await open(PayHome, 'PAY_HOME')
  // The plans load in several steps, so each try moves the clock on by 600 ms until all four are
  // in the list. A cell read earlier might not be there yet.
  await vi.waitFor(async () => {
    await clock.advance(600)
    expect(page.subList.length).toBe(4)
  })
  return { page, card: (index: number) => page.subList.getCell(index) as unknown as SubscribeItem }
}

test('a plan tells its price, and is bought behind the parent gate', async () => {
  views.ParentAuth = ParentAuth
  const { card } = await openPlans()
  const texts = ({ txtCurrentPrice, txtMonthCost, txtDiscounts, imgHot }: SubscribeItem) => [
    txtCurrentPrice.text,
    txtMonthCost.text,
    imgHot.visible && txtDiscounts.text,
  ]
  // 298 for six months is 49.67 a month, shown as 49.7. `texts` gives false for the discount when
  // its tag is hidden, as on the plan for one month.
  expect([card(0), card(2)].map(texts)).toEqual([
    ['58元/月', '折合58.0元/月', false],
    ['298元/半年', '折合49.7元/月', '8.6'],
  ])
  tap(card(2).btnBuy)
  await passGate()
  await opened('PayPanel')
  const payData = { clientOrderType: 1, goodsName: '爱思考半年卡', quantity: 1, appleProductId: 'plan.6' }
  expect(PAGE_CONFIG.PAY_PANEL.params).toMatchObject({ payData, callPage: PAGE_CONFIG.PAY_HOME })
})

test('Apple sells a plan right from its card', async () => {
  CUtils.mIsIos = true
  Object.assign(views, { AlertView, ParentAuth })
  const native = phoneSays({ pay: { code: 1, orderNo: 'apple-1' } })
  const { card } = await openPlans()
  tap(card(2).btnBuy)
  await passGate()
  await comes(() => pageOf(AlertView)._label_desc.text, bought)
  const [, sent] = native.mock.calls.find(([action]) => action === 'pay')!
  // The phone gets the product id straight from the card, and the payment panel isn't even built.
  expect([sent, built.includes('PayPanel')]).toEqual([
    expect.objectContaining({ type: 3, appleProductId: 'plan.6' }),
    false,
  ])
})

test('while Apple takes its time the plan is not paid for again, also by a parent who has left meanwhile', async () => {
  CUtils.mIsIos = true
  Object.assign(views, { AlertView, ParentAuth })
  const answerLate = latePhone()
  const native = phoneSays()
  const first = await openPlans()
  tap(first.card(2).btnBuy)
  await passGate()
  await comes(() => payments(native), 1)
  await leave()
  const { card } = await openPlans()
  // The purchase under way is held by `atApple` and not by the page, so a page opened later knows
  // of it. The wheel stands on the plan being bought, whose button is hidden, while the other plan
  // keeps its button, disabled.
  expect([card(1), card(2)].map(({ boxPaying }) => boxPaying.numChildren)).toEqual([0, 1])
  expect([1, 2].map((index) => [card(index).btnBuy.disabled, card(index).btnBuy.visible])).toEqual([
    [true, true],
    [true, false],
  ])
  for (const index of [1, 2]) {
    // Taps by position, since one button is hidden and the other disabled. Neither point may open
    // the parent gate.
    tapAt(...middle(card(index).btnBuy))
    await clock.advance(600)
  }
  expect(isOpen(PAGE_CONFIG.PARENT_AUTH)).toBe(false)
  // Occupies the alert before Apple answers: the news of the purchase has to come after this one
  // is closed. Then the wheel is gone and both buttons work again.
  await ViewUtil.showAlertView({ desc: '没有权限' })
  answerLate({ code: 1, orderNo: 'apple-1' })
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await comes(() => pageOf(AlertView)._label_desc.text, bought)
  expect([payments(native), card(2).boxPaying.numChildren]).toEqual([1, 0])
  expect([1, 2].map((index) => card(index).btnBuy.deaf || !card(index).btnBuy.visible)).toEqual([false, false])
})

test('when Apple never answers the plan can be bought again after two minutes', async () => {
  CUtils.mIsIos = true
  Object.assign(views, { ParentAuth })
  phoneSays({ pay: never })
  const { card } = await openPlans()
  tap(card(2).btnBuy)
  await passGate()
  await comes(() => card(2).boxPaying.numChildren, 1)
  // One second more than `PATIENCE`. The wheel goes although the phone has never answered, and the
  // tap leads to the parent gate again.
  await clock.advance(121_000)
  expect(card(2).boxPaying.numChildren).toBe(0)
  tap(card(2).btnBuy)
  await opened('ParentAuth')
})

test('a visitor gives a phone number before buying a plan', async () => {
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { isVisitor: true })
  views.ParentAuth = ParentAuth
  const { card } = await openPlans()
  tap(card(0).btnBuy)
  await passGate()
  await opened('PayBindPhone')
})

test('few plans stand in the middle', async () => {
  serverSays({
    [PROTO.MALL_GET_GOODS_LIST]: [{ id: 1, subscribeMonth: 12, actualPrice: 9, originPrice: 9 }] as Plan[],
  })
  const page = await open(PayHome, 'PAY_HOME')
  await clock.advance(600)
  // Works out to (1334 − 358 − 235) / 2 + 70 = 440.5, where 235 is the width of the single card.
  expect(page.subList.left).toBe((1334 - 358 - 235) / 2 + 70)
  tap(page.btnBack)
  await clock.advance(700)
  expect(isOpen(PAGE_CONFIG.PAY_HOME)).toBe(false)
})

// ---- the phone

const number = () => `138${String(Math.floor(Math.random() * 1e8)).padStart(8, '0')}`

async function bind(page: PayBindPhone): Promise<void> {
  await write(page._input_phoneNumber, number())
  tap(page._bt_getCode)
  // The test doesn't write the code itself but waits until six digits stand in the field. A tap on
  // the confirm button before that would go without a code.
  await vi.waitFor(() => expect(page._input_code.text).toMatch(/^\d{6}$/))
  tap(page._bt_login)
}
/** The phone number belongs to a family that has been here before. */
const known = () => serverSays({ [PROTO.PHONE_BIND]: { loginToken: 'login-known', userId: 1, isCompleteUser: true } })

test('a visitor who has given a phone number goes on where it was asked for', async () => {
  known()
  const callback = vi.fn()
  await mantle.openUI(PAGE_CONFIG.MALL_HOME)
  const page = await open(PayBindPhone, 'PAY_BIND_PHONE', {
    noBtnBack: true,
    callPage: PAGE_CONFIG.MALL_HOME,
    callback,
  })
  expect(page._bt_back.visible).toBe(false)
  await bind(page)
  await vi.waitFor(() => expect(callback).toHaveBeenCalledOnce())
  // The callback must run with the calling page as `this`, and not with the form, which is closed
  // by then.
  expect(callback.mock.contexts[0]).toBe(mantle.getPage(PAGE_CONFIG.MALL_HOME)!.mPageNode)
  expect([isOpen(PAGE_CONFIG.PAY_BIND_PHONE), built.includes('CourseList')]).toEqual([false, false])
})

test.each([
  ['', () => {}],
  [' after the phone has started the app anew', restart],
])('a new family registers over the shop and comes back to it%s', async (_, meanwhile) => {
  const callback = vi.fn()
  await mantle.openUI(PAGE_CONFIG.MALL_HOME)
  const page = await open(PayBindPhone, 'PAY_BIND_PHONE', { callback })
  await bind(page)
  await opened('Register_home')
  // Over the shop the registration runs in the second layer, so its pages are looked up by copies
  // of their settings with that type. The shop below stays open, and at the end the callback isn't
  // called: the family just finds itself back there.
  const type = E_UI_TYPE.LAYER_2
  const home = { ...PAGE_CONFIG.REGISTER_HOME, type }
  const end = { ...PAGE_CONFIG.REGISTER_END, type }
  await meanwhile()
  expect(isOpen(home)).toBe(true)
  await show(Register_end, end)
  await comes(() => isOpen(PAGE_CONFIG.PAY_BIND_PHONE), false)
  await comes(() => [home, end].map(isOpen), [false, false])
  expect([isOpen(PAGE_CONFIG.MALL_HOME), callback.mock.calls]).toEqual([true, []])
})

test('a registration that was given up leaves the next one alone', async () => {
  const page = await open(PayBindPhone, 'PAY_BIND_PHONE', {})
  await bind(page)
  await opened('Register_home')
  await mantle.closeUI({ type: E_UI_TYPE.LAYER_2 })
  // Giving up must set the type of the shared settings back to the first layer. Otherwise the next
  // registration would still count as one over the shop and not go on to the course list.
  expect(PAGE_CONFIG.REGISTER_HOME.type).toBe(E_UI_TYPE.LAYER_1)
  await show(Register_end, PAGE_CONFIG.REGISTER_END)
  await opened('CourseList')
})

test('the form binds also as a child of another page', async () => {
  known()
  const host = await open(PayHome, 'PAY_HOME')
  // Without `open` nobody hands over the parameters or the size, so the test sets the caller, the
  // callback and the measures of the host itself. After binding, the form has left its parent.
  const form = Object.assign(new BindPhone(), { caller: host, callback: vi.fn() })
  form.size(host.width, host.height)
  host.addChild(form)
  await bind(form)
  await vi.waitFor(() => expect(form.callback).toHaveBeenCalledOnce())
  expect(form.parent).toBe(null)
  form.destroy()
})
