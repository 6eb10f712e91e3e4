/*
 * Opens single pages after a simulated restart and checks that they carry on from what was saved.
 * `restart` wipes the in-memory state and restores only the custom save data, so whatever a page
 * still knows must come from there or from the server replies set up with `serverSays`. The tests
 * then read the result from the scenes that get built, the fields of `Global` and the pages that
 * are open.
 */
import { beforeEach, expect, test } from 'vitest'
import { isOpen, Quibo } from '../../core'
import { getCustomSaveData, restoreCustomSaveData } from '../../core/family/savedData'
import { built, serverSays, views } from '../../core/fixture'
import { comes, pageOf, show, tapSoon } from '../../core/pageFixture'
import { clock, type Node } from '../../engine'
import { E_PARAM_PASS_TYPE, mantle } from '../../framework'
import { AdvanceTestManager } from './advanceTest/AdvanceTestManager'
import { AdvanceTestMap1UI } from './advanceTest/layouts/AdvanceTestMapUI'
import { new_pkmain } from './arena/new_pkmain'
import { pk_settle } from './arena/pk_settle'
import { PROTO_SPIRITBABY as P } from './ConfigNet_SpiritBaby'
import { enterArena } from './errand'
import { petAt, startPet } from './fixture'
import { Global } from './Global'
import { PageConfig } from './PageConfig'
import { SpiritBaby } from './SpiritBaby'
import { pkMainReward } from './taskSystem/pkMainReward'
import { SpirteGetItems } from './taskSystem/SpirteGetItems'

const DRINK = 12

beforeEach(async () => {
  await startPet()
  Quibo.tumboBaby = SpiritBaby.instance
})

/** Empties the memory, except for what the shell keeps. */
function restart(): void {
  // Copied before the reset below, so that clearing `Global` can't touch it. The JSON round trip
  // also drops whatever JSON can't carry, such as functions.
  const value = JSON.parse(JSON.stringify(getCustomSaveData()))
  Global.belongTo(crypto.randomUUID())
  Global.reset()
  AdvanceTestManager.beforeEnterPage = undefined
  restoreCustomSaveData({ key: 'custom_state', value })
}

/**
 * Waits for the scene to turn up in `built`, as the page change ends some time after the tap.
 */
async function leave(button: Node, scene: string): Promise<void> {
  await tapSoon(() => button)
  await comes(() => built.includes(scene), true)
}

// The pet's level decides the scene: 6 must lead to `mainSprite`, 3 to `tbOne`.
test.each([
  ['grown pet', 6, 'mainSprite'],
  ['seedling', 3, 'tbOne'],
])('after a restart the map leads back to the %s', async (_, level, scene) => {
  restart()
  serverSays({ [P.ENTERSPRITE]: petAt(level) })
  const map = await show(AdvanceTestMap1UI, PageConfig.ADVANCE_TEST_MAP_1, { isPreview: true })
  await leave(map.btnBack, scene)
})

test('after a restart in the arena the item to win is known, and the way back leads to where it is used', async () => {
  views.new_pkmain = {}
  await enterArena(DRINK)
  await mantle.closeUI(PageConfig.NEW_PKMAIN)
  // Read before `restart`, which resets `Global`. The hub must later show the same card as its
  // first one that isn't gray; were all three gray, `findIndex` would give -1.
  const card = Global.saveRamdomIndex
  restart()
  await clock.advance(1000)
  views.pkMainReward = pkMainReward
  serverSays({ [P.ENTERSPRITE]: petAt(6) })
  const hub = await show(new_pkmain, PageConfig.NEW_PKMAIN)
  const cards = [hub.btnSodoku, hub.btnObserve, hub.btnCalculate]
  await comes(() => cards.findIndex(({ gray }) => !gray), card)
  expect([Global.saveGetItemId, Global.IsGetItem]).toEqual([DRINK, false])
  await tapSoon(() => pageOf(pkMainReward).btn_ok)
  await leave(hub.btnBreak, 'EatMode')
})

test.each([
  ['its result', 'PK_SETTLE', pk_settle],
  ['the item that was won', 'SPIRTEGETITEMS', SpirteGetItems],
] as const)('after a restart the game below %s does not begin anew', async (_, key, Made) => {
  await mantle.openUI(PageConfig.SODUKU_CONTROL)
  // A copy, so that the shared page config keeps its own pass type for the other tests.
  const page = { ...PageConfig[key], paramsPassType: E_PARAM_PASS_TYPE.RECOVER }
  await show<pk_settle | SpirteGetItems>(Made, page, { numScore: 0 })
  expect([PageConfig.SODUKU_CONTROL, page].map(isOpen)).toEqual([false, true])
})
