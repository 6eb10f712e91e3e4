import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { PAGE_CONFIG } from '../../../core'
import { built } from '../../../core/fixture'
import { comes, serverSays } from '../../../core/pageFixture'
import { clock, stage } from '../../../engine'
import { tap, tapAt } from '../../../engine/display/testing'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { EVENT_PIMMOSHOW, EVENT_QIPAO } from '../constants'
import { petAt, startPet } from '../fixture'
import { Global } from '../Global'
import { MenuMode } from './MenuMode'

let menu: MenuMode

beforeEach(async () => {
  await startPet()
  menu = stage.addChild(new MenuMode())
  await clock.advance(16)
})
afterEach(() => {
  menu.destroy()
  vi.useRealTimers()
  vi.restoreAllMocks()
})

function show(level: number, tasks: object[], more?: object): void {
  const { spriteInfo, taskInfoList, userAssets } = petAt(level, tasks, more)
  Object.assign(Global, { spriteInfo, spriteLevel: spriteInfo.spriteLevel, taskInfoList, userAssets })
  menu.updataSpriteInfo()
}

test.each([
  ['hours count too', '01:10:00', 1, '69:59', [true, false]],
  ['it runs', '00:02:05', 1, '02:04', [true, false]],
  ['it ends, though the tablet slept meanwhile', '00:02:05', 125, '00:00', [false, true]],
  ['it was over', '00:00:00', 1, '00:00', [false, true]],
])('the way to the next tasks: %s', async (_, finishLeftoverTime, seconds, text, shown) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  serverSays({ [PROTO_SPIRITBABY.GETFINISHTIME]: { isFinish: true, finishLeftoverTime } })
  await menu.onplayTime()
  vi.setSystemTime(Date.now() + seconds * 1000)
  await clock.advance(1000)
  expect([menu.label_time.text, [menu.img_time.visible, menu.img_hongdian.visible]]).toEqual([text, shown])
})

test('tasks that are open need no countdown', async () => {
  serverSays({ [PROTO_SPIRITBABY.GETFINISHTIME]: { isFinish: false, finishLeftoverTime: '00:09:00' } })
  await menu.onplayTime()
  expect([menu.img_time.visible, menu.img_hongdian.visible]).toEqual([false, true])
})

test.each([
  ['nothing yet', 0, undefined],
  ['half', 50, 272.5],
  ['all', 100, 'disc'],
])('the ring of the level: %s', (_, earned, end) => {
  const pie = vi.spyOn(menu.masks, 'pie')
  const disc = vi.spyOn(menu.masks, 'circle')
  show(3, [], { experience: 200 + earned })
  expect(pie.mock.calls[0]?.[4] ?? (disc.mock.calls.length ? 'disc' : undefined)).toBe(end)
})

test.each([
  ['bath', { taskId: 8 }, {}, 7],
  ['a task without a picture', { taskId: 1 }, {}, 0],
  ['a finished task', { taskId: 8, isFinish: true }, {}, 0],
  ['a finished pet', { taskId: 8 }, { ifFinish: true }, 0],
])('the need bubble: %s', (_, task, pet, need) => {
  show(6, [task], pet)
  expect(menu.img_qipao.visible).toBe(need > 0)
  const heard = vi.fn()
  Brio.eventBus.once(EVENT_QIPAO, null, heard)
  menu.img_qipao.event('click')
  expect(heard).toHaveBeenCalledWith(need)
})

test('the mascot plays while nothing is needed, and hides while it speaks elsewhere', async () => {
  const tapMascot = () => tapAt(stage.width - 100, stage.height - 140)
  show(6, [{ taskId: 8 }])
  tapMascot()
  expect(menu.pi_mmo.curAniName).toBe('chuxian_idle')
  show(6, [])
  tapMascot()
  expect(menu.pi_mmo.curAniName).toBe('cc_idle3')
  await comes(() => menu.pi_mmo.curAniName, 'cc_idle')
  for (const shown of [false, true]) {
    Brio.eventBus.event(EVENT_PIMMOSHOW, shown)
    expect(menu.pi_mmo.visible).toBe(shown)
  }
})

test('its buttons lead on', async () => {
  tap(menu.box_head)
  await vi.waitFor(() => expect(built).toEqual(['upgradeWay']))
  menu.btn_renwu.event('click')
  await vi.waitFor(() => expect(built).toContain('SpiritTaskPanel'))
  menu.btn_chengjiu.event('click')
  await vi.waitFor(() => expect(PAGE_CONFIG.ALERT.params).toMatchObject({ desc: '正在建设中，敬请期待' }))
})
