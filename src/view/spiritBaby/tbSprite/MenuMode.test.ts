/*
 * Tests the menu that lies over the pet's scenes, with the cleaning scene as its host. Most tests
 * put a pet into `Global` through `tell`, which makes the menu draw itself anew, and then look at
 * the ring, the need bubble or the mascot. The countdown gets its time from a prepared server
 * answer instead, and the last tests tap buttons and look at what opens.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { built, serverSays, views } from '../../../core/fixture'
import { comes, pageOf, show } from '../../../core/pageFixture'
import { clock, stage } from '../../../engine'
import { tap, tapAt } from '../../../engine/display/testing'
import { AlertView } from '../../common/AlertView'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { EVENT_PIMMOSHOW, EVENT_QIPAO } from '../constants'
import { petAt, startPet } from '../fixture'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { cleanMode } from './cleanMode'
import type { MenuMode } from './MenuMode'

let menu: MenuMode

beforeEach(async () => {
  await startPet()
  serverSays({ [PROTO_SPIRITBABY.TAST_PANEL]: petAt(6) })
  menu = (await show(cleanMode, PageConfig.CLEAN))._menu
  // Waits until the scene's own answer has been drawn. Coming later, it would overwrite the pet
  // that a test sets with `tell`.
  await comes(() => menu.levelFont.value !== '', true)
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Stores what an answer of the server would store, but at once. `spriteLevel` is a field of its
 * own in `Global` and has to be set along with `spriteInfo`.
 */
function tell(level: number, tasks: object[], more?: object): void {
  const { spriteInfo, taskInfoList, userAssets } = petAt(level, tasks, more)
  Object.assign(Global, { spriteInfo, spriteLevel: spriteInfo.spriteLevel, taskInfoList, userAssets })
  menu.updataSpriteInfo()
}

// Columns: the time left, the seconds that pass, the text, and whether the time and the red dot
// are shown. 01:10:00 is 70 minutes, so one second later 69:59 is left.
test.each([
  ['hours count too', '01:10:00', 1, '69:59', [true, false]],
  ['it runs', '00:02:05', 1, '02:04', [true, false]],
  ['it ends, though the tablet slept meanwhile', '00:02:05', 125, '00:00', [false, true]],
  ['it was over', '00:00:00', 1, '00:00', [false, true]],
  ['the clock is set back by hours', '00:02:05', -10_800, '02:05', [true, false]],
])('the countdown to the next tasks: %s', async (_, finishLeftoverTime, seconds, text, shown) => {
  // Date alone is faked, apart from the engine's clock. In the row with 125 seconds the engine
  // runs for just one, and the countdown must still be over.
  vi.useFakeTimers({ toFake: ['Date'] })
  serverSays({ [PROTO_SPIRITBABY.GETFINISHTIME]: { isFinish: true, finishLeftoverTime } })
  await menu.onplayTime()
  // Three hours back must not lengthen the wait: the text stays at the full 02:05.
  vi.setSystemTime(Date.now() + seconds * 1000)
  await clock.advance(1000)
  expect([menu.label_time.text, [menu.img_time.visible, menu.img_hongdian.visible]]).toEqual([text, shown])
})

// The time left decides, not `isFinish`: nine minutes are counted down although it is false, and
// without a time the wait is over although it is true.
test.each([
  ['is counted down', { isFinish: false, finishLeftoverTime: '00:09:00' }, [true, false]],
  ['is over when the server tells no time', { isFinish: true, finishLeftoverTime: null }, [false, true]],
  ['is over when the server answers nothing', null, [false, true]],
])('the wait for the next tasks %s', async (_, told, shown) => {
  serverSays({ [PROTO_SPIRITBABY.GETFINISHTIME]: told })
  await menu.onplayTime()
  expect([menu.img_time.visible, menu.img_hongdian.visible]).toEqual(shown)
})

test.each([
  ['nothing yet', 0, undefined],
  ['half', 50, 272.5],
  ['all', 100, 'disc'],
])('the ring of the level: %s', (_, earned, end) => {
  const pie = vi.spyOn(menu.masks, 'pie')
  const disc = vi.spyOn(menu.masks, 'circle')
  // The level begins at 200 and spans 100, so 250 is half of it.
  tell(3, [], { experience: 200 + earned })
  // The fifth argument of `pie` is where the ring ends. A full ring is drawn as a circle, an empty
  // one as neither.
  expect(pie.mock.calls[0]?.[4] ?? (disc.mock.calls.length ? 'disc' : undefined)).toBe(end)
})

test('the need bubble tells what the pet needs', () => {
  tell(6, [{ taskId: 8 }])
  const heard = vi.fn()
  Brio.eventBus.once(EVENT_QIPAO, null, heard)
  tap(menu.img_qipao)
  // The bubble sends the kind of need, not the task's id: task 8 is heard as 7.
  expect(heard).toHaveBeenCalledWith(7)
})

test.each([
  ['a task without a picture', { taskId: 1 }, {}],
  ['a finished task', { taskId: 8, isFinish: true }, {}],
  ['a finished pet', { taskId: 8 }, { ifFinish: true }],
])('no need bubble for %s', (_, task, pet) => {
  tell(6, [task], pet)
  // The tap helper throws on a hidden node, which proves that the bubble isn't shown.
  expect(() => tap(menu.img_qipao)).toThrow('hidden')
})

test('the mascot plays while the pet needs nothing, and hides while it speaks in a talk', async () => {
  // Taps a place measured from the lower right corner of the stage, not the node itself.
  const tapMascot = () => tapAt(stage.width - 100, stage.height - 140)
  tell(6, [{ taskId: 8 }])
  tapMascot()
  expect(menu.pi_mmo.curAniName).toBe('chuxian_idle')
  // With an open need the tap changes nothing; without one it starts a short animation, after
  // which the mascot returns to `cc_idle`.
  tell(6, [])
  tapMascot()
  expect(menu.pi_mmo.curAniName).toBe('cc_idle3')
  await comes(() => menu.pi_mmo.curAniName, 'cc_idle')
  for (const shown of [false, true]) {
    Brio.eventBus.event(EVENT_PIMMOSHOW, shown)
    expect(menu.pi_mmo.visible).toBe(shown)
  }
})

test.each([
  ['box_head', 'upgradeWay'],
  ['btn_renwu', 'SpiritTaskPanel'],
  ['btn_help', 'AdvanceTestMap1'],
] as const)('%s opens its page', async (button, page) => {
  tap(menu[button])
  await comes(() => built.at(-1), page)
})

test.each([
  ['btn_chengjiu', '正在建设中，敬请期待'],
  ['btn_gold', '敬请期待'],
] as const)('%s says that there is more to come', async (button, text) => {
  // The real alert has to be registered, as its text is read from the page.
  views.AlertView = AlertView
  tap(menu[button])
  await comes(() => pageOf(AlertView)._label_desc.text, text)
})
