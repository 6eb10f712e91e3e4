/*
 * Tests the older pet module inside the app: opening and leaving it, greeting a new child, the
 * seedling's garden and the grown pet's world. The page tests build a page with show(), wait until
 * its skeletons are loaded and then move the engine's clock by hand, so that long pauses take no
 * real time. Taps go through the stage at real positions and thus also check the touch areas.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../bridge'
import { openPage, PAGE_CONFIG, viewOf } from '../core'
import { built, loadPictures, serverSays, views } from '../core/fixture'
import { pageOf, prepare, tapSoon } from '../core/pageFixture'
import { type Class, clock, loader, music, type Node, stage, type View } from '../engine'
import { tapAt } from '../engine/display/testing'
import { E_UI_TYPE, mantle, type ParamRespOpenUI } from '../framework'
import { PROTO_SPIRITBABY } from '../view/spiritBaby/ConfigNet_SpiritBaby'
import { mainSprite } from './mainSprite'
import { Global, greetNewChild } from './shared'
import { tbOne } from './tbOne'
import '../components/Quibo_ScaleButton'
import '../components/VxSkeleton'

beforeEach(prepare)
// Global is shared by the whole module, so what one test leaves there would reach the next.
afterEach(() => {
  Global.reset()
})

/**
 * The page has its size before it joins the stage, because a page may lay itself out as soon as it
 * is displayed. setPageData comes last, without a response.
 */
function show<P extends View & { setPageData(resp?: ParamRespOpenUI): void }>(Made: Class<P>): P {
  const page = new Made()
  page.size(stage.width, stage.height)
  stage.addChild(page)
  page.setPageData()
  return page
}

test('loaded into the app, the module opens its garden with its own files, until the child leaves', async () => {
  const home = PAGE_CONFIG.EXPANDHOME
  const alwaysThere = { model: 'common', page: 'Cross', type: E_UI_TYPE.STATIC_TOP }
  await openPage(home)
  await openPage(alwaysThere)
  views.tbOne = tbOne
  loadPictures()
  // Forgets the two pages opened above, so that the list holds just what the module opens.
  built.length = 0
  // Importing is enough to start the module, as it creates its rootScene itself. The pictures and
  // the page class must therefore be in place before this line.
  const module = await import('.')
  await module.rootScene.ready
  expect(built).toEqual(['tbOne'])
  expect([Brio.formatType, loader.url('a.png')]).toEqual([0, `${location.origin}/bin/a.png`])
  await tapSoon(() => pageOf(tbOne).btnBreak)
  await expect.poll(() => viewOf<View>(home)!.visible).toBe(true)
  // Leaving has to undo both settings, or the app would look for its own files under /bin/.
  expect([Brio.formatType, loader.url('a.png').includes('/bin/')]).toEqual([1, false])
})

const { FINISHNEWUSERTASK, activationSpriteSeed, GETSPRITEINFO } = PROTO_SPIRITBABY

test.each([
  ['all agree', {}, 3],
  ['the task is not finished', { [FINISHNEWUSERTASK]: { data: 0 } }, 1],
  ['the seed is not planted', { [activationSpriteSeed]: { data: 0 } }, 2],
  ['the network fails', { [FINISHNEWUSERTASK]: new mantle.CSDKError('') }, 1],
])('a new child is greeted step by step: %s', async (_, replies, steps) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const agreed = { data: 1 }
  const asked = serverSays({ [FINISHNEWUSERTASK]: agreed, [activationSpriteSeed]: agreed, ...replies })
  await greetNewChild()
  const all = [
    [FINISHNEWUSERTASK, { taskId: 0 }],
    [activationSpriteSeed, { isFirstSpeed: true }],
    [GETSPRITEINFO, {}],
  ]
  // The steps are asked in a fixed order and stop at the first one that is refused or fails. When
  // the task is not finished, slice(0, 1) leaves that single request. A failed network must not
  // make greetNewChild itself reject.
  expect(asked.mock.calls).toEqual(all.slice(0, steps))
})

test('the seedling rests, and does something else every half a minute', async () => {
  const page = show(tbOne)
  await expect.poll(() => page.idleSke.getSke()).toBeTruthy()
  page.playIdleAni()
  const seen: unknown[] = [page.idleSke.curAniName]
  // The half minute runs from the start of the last change, not from its end: 5000 ms of it have
  // passed when the second round begins, so 25,000 more are enough. The extra 20 ms of the first
  // wait carry over.
  for (const wait of [30_020, 25_000]) {
    await clock.advance(wait)
    seen.push(page.idleSke.curAniName)
    await clock.advance(5000)
    seen.push(page.idleSke.curAniName)
  }
  expect(seen).toEqual(['daiji01_0', 's-daiji01_0', 'daiji01_0', 's-daiji02_0', 'daiji01_0'])
})

test.each([
  [0, 100, 1],
  [50, 100, 0],
  [80, 80, 0],
])('the level ring with %i of %i: lines in the log %i', (wisdom, nextWisdom, lines) => {
  const log = vi.spyOn(mantle.getLogger(), 'info')
  show(tbOne).changeSpirit({ wisdom, star: 3 }, { nextWisdom })
  // A wisdom of 0 counts as missing data and is logged once, while a full ring of 80 out of 80 is
  // valid. With 0 lines the expected list is empty.
  expect(log.mock.calls).toEqual(Array(lines).fill(['接口数据不足,无法计算出当前数值与度数']))
})

test('wisdom flies to the ring and is back in its place', async () => {
  const page = show(tbOne)
  // Fixes what is left to chance, so that the same five icons fly in each run.
  vi.spyOn(Math, 'random').mockReturnValue(0.9)
  // The icons have names but no fields in the layout, so they are picked from the children of map.
  const icons = page.map.children.filter(({ name }) => name.startsWith('icon'))
  const places = icons.map(({ x, y }) => [x, y])
  page.setIconInitPos()
  page.playZhzAni()
  await clock.advance(950)
  // Halfway, the first icon has gone from x 700 to the left of 400, on its way to the ring.
  expect([icons[0]!.x < 400, icons.filter(({ visible }) => visible).length]).toEqual([true, 5])
  await clock.advance(2200)
  expect(icons.map(({ x, y }) => [x, y])).toEqual(places)
  expect([page.starSke5.visible, page.starSke6.visible]).toEqual([true, false])
})

/** A figure's place is at its feet. */
function tapAbove(figure: Node): void {
  // A point 60 above the feet lies inside the touch areas, which reach from the feet upwards: 220
  // high for the bird and 920 for the pet. toStage takes scale and scrolling into account.
  const { x, y } = figure.toStage(0, -60)
  tapAt(x, y)
}

test('the grown pet lives in a world that scrolls', async () => {
  const page = show(mainSprite)
  await expect.poll(() => page.niaoSke.getSke()).toBeTruthy()
  // Gives the page the frame after which it sets its scroll position.
  await clock.advance(50)
  expect([page.boxBg.scaleX, page.panel.hScrollBar.value]).toEqual([stage.height / 1536, 500])

  const bird = page.niaoSke
  tapAbove(bird)
  expect([bird.curAniName, bird.mouseEnabled]).toEqual(['niao_1', false])
  // Long enough for the bird's move and the spark to end, which brings back the rest, the touch
  // and the hidden spark.
  await clock.advance(5000)
  expect([bird.curAniName, bird.mouseEnabled, page.clickSke.visible]).toEqual(['niao_0', true, false])

  // The pet stands, and that move has no voice, so this tap leaves the volume alone. With the
  // flies visible, the same tap lowers it to 0.8.
  tapAbove(page.tbSpSke)
  expect(music.volume).toBe(1)
  page.cangYSke.visible = true
  tapAbove(page.tbSpSke)
  expect(music.volume).toBe(0.8)
  // The music belongs to the engine and outlives the page, so its volume is put back for later
  // tests.
  music.volume = 1
})
