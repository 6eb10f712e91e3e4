import { beforeEach, expect, test, vi } from 'vitest'
import { type AlertParam, isOpen, PAGE_CONFIG, ViewUtil } from '../../core'
import { start, views } from '../../core/fixture'
import { clock } from '../../engine'
import { mantle } from '../../framework'
import { AlertView } from './AlertView'

let alert: AlertView
const order: string[] = []
const home = {
  yes(this: unknown) {
    order.push(`yes, ${this === mantle.getPage(PAGE_CONFIG.HOME_PAGE)?.mPageNode}, ${isOpen(PAGE_CONFIG.ALERT)}`)
  },
  no: () => order.push('no'),
}

beforeEach(async () => {
  await start()
  vi.restoreAllMocks()
  order.length = 0
  alert = new AlertView()
  alert.size(1334, 750)
  views.AlertView = alert
  views.HomePage = home
  await mantle.openUI(PAGE_CONFIG.HOME_PAGE)
})

const ask = async (more?: AlertParam) => {
  await ViewUtil.showAlertView({
    btLeftCallback: home.yes,
    btRightCallback: home.no,
    callPage: PAGE_CONFIG.HOME_PAGE,
    ...more,
  })
  await clock.advance(150)
}

const words = () => [alert._label_title, alert._label_desc].map(({ text }) => text)

test('says what it is given, and its own words for the rest', async () => {
  await ask({ title: '', desc: '明天再来复习哦', btLeftLabel: '刷新', onlyOneButton: true })
  expect([...words(), alert._bt_left.label, alert._bt_right.label]).toEqual([
    '温馨提示',
    '明天再来复习哦',
    '刷新',
    '取消',
  ])
  expect([alert._bt_right.visible, alert._bt_left.centerX]).toEqual([false, 0])
  expect(alert._img_box.y).toBe(375)
})

test.each([
  ['_bt_left', ['yes, true, false']],
  ['_bt_right', ['no']],
  ['_bt_close', []],
] as const)('%s closes first, then does its own', async (name, done) => {
  await ask()
  // a finger brings its touch along
  alert[name].event('click', {})
  await clock.advance(130)
  expect(isOpen(PAGE_CONFIG.ALERT)).toBe(true)
  await clock.advance(50)
  expect(isOpen(PAGE_CONFIG.ALERT)).toBe(false)
  expect(order).toEqual(done)
})

test('a page that has closed meanwhile is not called', async () => {
  const error = vi.spyOn(mantle.getLogger(), 'error')
  await ask()
  await mantle.closeUI(PAGE_CONFIG.HOME_PAGE)
  alert._bt_right.event('click')
  await clock.advance(200)
  expect(order).toEqual([])
  expect(error.mock.calls).toEqual([['找不到对应界面：model:homepage,page:HomePage']])
})

test('methods without their page are reported, and the buttons only close', async () => {
  const error = vi.spyOn(mantle.getLogger(), 'error')
  await ask({ callPage: undefined })
  expect(error).toHaveBeenCalledTimes(1)
  alert._bt_left.event('click')
  await clock.advance(200)
  expect([order, isOpen(PAGE_CONFIG.ALERT)]).toEqual([[], false])
})
