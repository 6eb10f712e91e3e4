/*
 * Opens, switches and closes pages through the real framework and looks at three results: what the
 * view's `setPageData` was given, what the caller's promise resolves with, and what the user is
 * told. A page's entry in PAGE_CONFIG keeps the parameters of its last successful opening, which
 * is why several cases go on to `backTo` or a restart. The last table leaves pages aside and
 * checks how `load` turns a server's reply into data or words.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock, EventDispatcher } from '../../engine/common'
import { mantle, NETWORK_TEXT } from '../../framework'
import { built, restart, start, views } from '../fixture'
import { load, reasonOr } from '../server/request'
import { isOpen } from './isOpen'
import { backTo, closePages, openPage, switchPage } from './openPage'
import { PAGE_CONFIG } from './PageConfig'

beforeEach(async () => {
  await start()
})

test('a page gets what its opener gives, and on the way back what it was opened with before', async () => {
  const { MALL_HOME, HOME_PAGE, COURSE_LIST } = PAGE_CONFIG
  const setPageData = vi.fn()
  views.MallHome = { setPageData }
  const given = () => setPageData.mock.lastCall![1]
  expect(await openPage(MALL_HOME, { from: HOME_PAGE })).toBe(true)
  expect(given()).toEqual({ from: HOME_PAGE })
  expect(await switchPage(MALL_HOME, COURSE_LIST)).toBe(true)
  // Lets the transition run out, so that the next switch isn't taken for a second tap.
  await clock.advance(1000)
  expect(await backTo(COURSE_LIST, MALL_HOME)).toBe(true)
  expect(given()).toEqual({ from: HOME_PAGE })
  closePages(MALL_HOME, COURSE_LIST)
  await clock.advance(1000)
  await openPage(MALL_HOME)
  // Opening without parameters also wipes the old ones from the entry, so `from` doesn't come
  // back. The four builds are the mall, the course list, the mall on the way back, and the mall
  // once more after it was closed.
  expect([given(), isOpen(MALL_HOME), built.length]).toEqual([{}, true, 4])
})

type Order = { data1: string }

test.each<[string, (order: Order) => Promise<boolean>]>([
  ['opens over another', (order) => openPage(PAGE_CONFIG.ORDERDETAILS, order)],
  ["takes another's place", (order) => switchPage(PAGE_CONFIG.HOME_PAGE, PAGE_CONFIG.ORDERDETAILS, order)],
])('a second tap changes nothing for a page that %s, not even after a restart', async (_, tapped) => {
  const { HOME_PAGE, ORDERDETAILS } = PAGE_CONFIG
  const setPageData = vi.fn()
  views.OrderDetails = { setPageData }
  await openPage(HOME_PAGE)
  // Both taps are made before either is awaited, so the second meets an opening under way.
  const taps = [tapped({ data1: 'first' }), tapped({ data1: 'second' })]
  await clock.advance(1000)
  expect(await Promise.all(taps)).toEqual([true, false])
  expect(await tapped({ data1: 'late' })).toBe(false)
  await restart()
  // The second call comes from the restart. It gets `first` again because a refused request is
  // never copied to the page's entry; had it been, `second` or `late` would turn up here.
  expect(setPageData.mock.calls.map(([, given]) => given)).toEqual([{ data1: 'first' }, { data1: 'first' }])
  expect(ORDERDETAILS.params).toEqual({ data1: 'first' })
})

test('a page that fails to open is logged and told, and its opener goes on', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue()
  views.MallHome = Object.assign(new EventDispatcher(), { setPageData: undefined })
  expect(await openPage(PAGE_CONFIG.MALL_HOME)).toBe(false)
  expect(error).toHaveBeenCalledOnce()
  // `openPage` doesn't wait for the tip that it sets off, so the tip may be built only after the
  // result is there.
  await expect.poll(() => built).toEqual(['MallHome', 'Tips'])
})

test('a page that fails to open offers a restart only when no other page is left', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { MALL_HOME, HOME_PAGE, COURSE_LIST } = PAGE_CONFIG
  const offer = () => document.querySelector('body > button')
  views.MallHome = {
    get setPageData() {
      throw new Error('expected here')
    },
  }
  // A plain opening tells its failure by a tip, even with no other page open; only a switch can
  // offer the restart.
  expect([await openPage(MALL_HOME), offer()]).toEqual([false, null])
  for (const page of [HOME_PAGE, COURSE_LIST]) await openPage(page)
  await clock.advance(1000)
  // The course list may be gone by now, but the home page below it is still open, so a tip is
  // enough. The next switch gives up that last page too, and the button appears.
  expect([await switchPage(COURSE_LIST, MALL_HOME), offer()]).toEqual([false, null])
  await clock.advance(1000)
  expect([await switchPage(HOME_PAGE, MALL_HOME), offer()?.textContent]).toEqual([
    false,
    expect.stringContaining('再试一次'),
  ])
  offer()?.remove()
})

const refusal = (message: string, code = 800) => Promise.reject(new mantle.CSDKError('', undefined, { code, message }))
const failed = reasonOr('请重试')

// `false` and an empty list are answers and come back as they are, while null counts as a failure.
// Words for `empty` turn an empty list into undefined but leave `false` alone. A refusal's own
// message is told with code 800, and replaced by `failed` with code 500.
test.each<[string, () => Promise<unknown>, object, unknown, string[]]>([
  ['data', async () => [1], { failed }, [1], []],
  ['an empty list', async () => [], { failed }, [], []],
  ['no', async () => false, { failed, empty: '没有' }, false, []],
  ['an empty list that has words', async () => [], { failed, empty: '没有' }, undefined, ['没有']],
  ['nothing', async () => null, { failed }, undefined, ['请重试']],
  ['a refusal with a reason', () => refusal('卖完了'), { failed }, undefined, ['卖完了']],
  ['a failure', () => refusal('TypeError', 500), { failed }, undefined, ['请重试']],
  ['no network, which the framework has told', () => refusal(NETWORK_TEXT, 1000), { failed }, undefined, []],
])('a page that asked and gets %s', async (_, reply, words, data, told) => {
  const tell = vi.fn()
  expect(await load({ destroyed: false }, reply(), { ...words, tell })).toEqual(data)
  expect(tell.mock.calls.map(([content]) => content)).toEqual(told)
  // The same reply for a page that has closed meanwhile: no data, and the count of told words
  // stays where it was.
  expect(await load({ destroyed: true }, reply(), { ...words, tell })).toBeUndefined()
  expect(tell).toHaveBeenCalledTimes(told.length)
})
