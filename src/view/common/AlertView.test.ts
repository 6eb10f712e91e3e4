/*
 * Opens the dialog through ViewUtil above a bare home page, taps its buttons and checks what runs,
 * on which object and in what order. Both button methods of that home page write to one shared
 * list, emptied before each test. Time moves only when a test advances the clock, so the moments
 * before and after the slide can be told apart.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { type AlertParam, isOpen, PAGE_CONFIG, ViewUtil } from '../../core'
import { views } from '../../core/fixture'
import { pageOf, prepare, show } from '../../core/pageFixture'
import { clock } from '../../engine'
import { tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { AlertView } from './AlertView'
import { ParentAuth } from './ParentAuth'

const order: string[] = []
const home = {
  // Written as a method, not an arrow, because it records its own "this": "yes, true, false" means
  // it ran on the home page's node with the alert already gone.
  yes(this: unknown) {
    order.push(`yes, ${this === mantle.getPage(PAGE_CONFIG.HOME_PAGE)?.mPageNode}, ${isOpen(PAGE_CONFIG.ALERT)}`)
  },
  no: () => order.push('no'),
}

beforeEach(async () => {
  await prepare()
  order.length = 0
  Object.assign(views, { AlertView, HomePage: home })
  await mantle.openUI(PAGE_CONFIG.HOME_PAGE)
})

const ask = async (more?: AlertParam): Promise<AlertView> => {
  await ViewUtil.showAlertView({
    btLeftCallback: home.yes,
    btRightCallback: home.no,
    callPage: PAGE_CONFIG.HOME_PAGE,
    ...more,
  })
  // Outlasts both the 150 ms slide and the short time in which a new dialog takes no taps.
  await clock.advance(500)
  return pageOf(AlertView)
}

test('says what it is given, and its own words for the rest', async () => {
  // The empty title counts as none, so the layout's own heading stays.
  const alert = await ask({ title: '', desc: '明天再来复习哦', btLeftLabel: '刷新', onlyOneButton: true })
  expect([alert._label_title, alert._label_desc].map(({ text }) => text)).toEqual(['温馨提示', '明天再来复习哦'])
  expect([alert._bt_left.label, alert._bt_right.label]).toEqual(['刷新', '取消'])
  expect([alert._bt_right.visible, alert._bt_left.centerX]).toEqual([false, 0])
  expect(alert._img_box.y).toBe(375)
})

test.each([
  ['_bt_left', ['yes, true, false']],
  ['_bt_right', ['no']],
  ['_bt_close', []],
] as const)('%s closes the dialog first, then runs its method', async (name, done) => {
  tap((await ask())[name])
  // At 130 ms the box is still sliding out; at 180 ms the 150 ms are over and the page has closed.
  await clock.advance(130)
  expect(isOpen(PAGE_CONFIG.ALERT)).toBe(true)
  await clock.advance(50)
  expect(isOpen(PAGE_CONFIG.ALERT)).toBe(false)
  expect(order).toEqual(done)
})

// The page is looked up only after the dialog has closed, so its absence ends in a logged error,
// not a call.
test('a page that has closed meanwhile is not called', async () => {
  const error = vi.spyOn(mantle.getLogger(), 'error')
  const alert = await ask()
  await mantle.closeUI(PAGE_CONFIG.HOME_PAGE)
  tap(alert._bt_right)
  await clock.advance(200)
  expect(order).toEqual([])
  expect(error.mock.calls).toEqual([['找不到对应界面：model:homepage,page:HomePage']])
})

// The first button's method asks for "二" only after the slide, later than the news was queued, yet
// "二" is shown first. A plain alert such as "五" is refused instead of queued.
test('news waits for the open alert, and for what its button asks', async () => {
  const texts: string[] = []
  const next = async () => {
    await clock.advance(1000)
    const alert = isOpen(PAGE_CONFIG.ALERT) && pageOf(AlertView)
    if (!alert) return
    texts.push(alert._label_desc.text)
    tap(alert._bt_left)
  }
  const btLeftCallback = () => ViewUtil.showAlertView({ desc: '二' })
  const first = await ask({ desc: '一', btLeftCallback })
  tap(first._bt_left)
  for (const desc of ['三', '四']) ViewUtil.showAlertView({ desc, isNews: true })
  await expect(ViewUtil.showAlertView({ desc: '五' })).rejects.toBe('ViewUtil-AlertView已存在')
  // Three alerts need three rounds; the fourth finds nothing open, which proves that none is shown
  // twice.
  for (let i = 0; i < 4; i++) await next()
  expect(texts).toEqual(['二', '三', '四'])
})

test.each([
  ['its page', () => mantle.closeUI(PAGE_CONFIG.HOME_PAGE)],
  ['all pages', () => mantle.closeAllUI()],
])('news that waits is dropped when %s closes, and its caller is told', async (_, close) => {
  const alert = await ask()
  const dropped = vi.fn()
  ViewUtil.showAlertView({ desc: '支付失败', callPage: PAGE_CONFIG.HOME_PAGE, isNews: true }).catch(dropped)
  await close()
  // Closing only the home page leaves the first alert standing. It has to go before the queue
  // could show the news at all.
  if (alert.onStage) tap(alert._bt_close)
  await clock.advance(1000)
  expect([isOpen(PAGE_CONFIG.ALERT), dropped.mock.calls.length]).toEqual([false, 1])
})

test('methods without their page are reported, and the buttons only close', async () => {
  const error = vi.spyOn(mantle.getLogger(), 'error')
  // The spread comes last in ask, so an explicit undefined replaces the default page.
  const alert = await ask({ callPage: undefined })
  expect(error).toHaveBeenCalledTimes(1)
  tap(alert._bt_left)
  await clock.advance(200)
  expect([order, isOpen(PAGE_CONFIG.ALERT)]).toEqual([[], false])
})

test.each([
  ['answers no question', async () => (await show(AlertView, PAGE_CONFIG.ALERT, {}))._bt_left],
  ['types nothing into the parent gate', async () => (await show(ParentAuth, PAGE_CONFIG.PARENT_AUTH, {}))._bt_delete],
])('a tap on a dialog that has just opened %s; a moment later it counts', async (_, open) => {
  const button = await open()
  await clock.advance(200)
  // At 200 ms the button still refuses the tap, and by 320 ms it takes it.
  expect(() => tap(button)).toThrow('deaf')
  await clock.advance(120)
  tap(button)
})
