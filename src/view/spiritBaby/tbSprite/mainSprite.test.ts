/*
 * Drives mainSprite with a simulated server, clock and finger: flying while dragged, the ways out,
 * praise, the farewell of a finished pet and what follows failures. enter sets the replies, shows
 * the page and waits for the tasks, and tests that need other timing do these steps themselves.
 * What comes of an action is mostly read from built, whose last entry is the page opened last.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen } from '../../../core'
import { built, engine, serverSays, views } from '../../../core/fixture'
import { comes, pageOf, show, tapSoon } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { drag, draw, finger, tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { Offer } from '../../common/offerAgain'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { missingItem } from '../errand'
import { leaveSlowly, petAt, startPet } from '../fixture'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { SpiritTalk } from '../taskSystem/SpiritTalk'
import { mainSprite } from './mainSprite'
import { tbOne } from './tbOne'

const { ENTERSPRITE, GET_SPIRIT_GROW_UP_CURRENT_MAP, TAST_PANEL } = PROTO_SPIRITBABY

/**
 * goToHub leaves from this page, so a test has to set it before calling that.
 */
let page: mainSprite

// SpiritTalk is registered because the tests read its text and press its button.
beforeEach(async () => {
  await startPet()
  views.SpiritTalk = SpiritTalk
})

/**
 * The reply has to be in place before the page is shown, since setPageData asks for the tasks at
 * once.
 */
async function enter(panel: object): Promise<void> {
  serverSays({ [TAST_PANEL]: panel })
  page = await show(mainSprite, PageConfig.MAINSPRITE)
  await comes(() => Global.spriteTaskPanel, panel)
}

// Level 6 gives 6ji_idle at rest and fly_6j in flight.
test('the pet flies while the child drags the world, and rests when the world stands still', async () => {
  await enter(petAt(6))
  const pet = page.ske_jingling
  expect([pet.curAniName, page._menu.levelFont.value]).toEqual(['6ji_idle', '6'])
  // the drag begins on the mascot, which stands before the world
  await draw([1234, 610], [834, 610])
  // Dragging to the left raises the scroll value, so scaleX stays positive; its size is taken from
  // scaleY, here 0.5.
  expect([pet.curAniName, pet.scaleX]).toEqual(['fly_6j', 0.5])
  await clock.advance(200)
  finger('up', 834, 610)
  // The scroll bar's end event calls SpriteStop, which puts a flying pet back to rest.
  await comes(() => pet.curAniName, '6ji_idle')
  await draw([500, 400], [700, 400])
  // Dragging to the right lowers the value, and the pet is mirrored.
  expect([pet.curAniName, pet.scaleX]).toEqual(['fly_6j', -0.5])
  await clock.advance(200)
  finger('up', 700, 400)
})

test.each([
  ['btn_clean', 'cleanMode'],
  ['btn_eat', 'EatMode'],
  ['btn_game', 'new_pkmain'],
  ['btnBreak', 'ExpandHome'],
] as const)('%s leads out of the world', async (place, next) => {
  await enter(petAt(6))
  // btn_game lies at x 1404 of the world, so the world is first dragged 700 to the left to bring
  // it within reach.
  if (place === 'btn_game') await drag([1100, 600], [400, 600])
  tap(page[place])
  await comes(() => built.at(-1), next)
})

// dailyRounds picks the voice, and the red dot on the task entry tells that another batch follows.
test.each([
  [1, 'renwu_1', true],
  [2, 'renwu_2', false],
])('batch %i of the day is praised; only the first is followed by another', async (dailyRounds, voice, more) => {
  const spoken = vi.spyOn(mantle, 'playSound')
  await enter({ ...petAt(6), finishMsg: '真棒', dailyRounds })
  await comes(() => pageOf(SpiritTalk)._lable.text, '真棒')
  expect(spoken).toHaveBeenCalledWith(`spiritBaby/tb_sprite/sound/${voice}.mp3`, 1)
  await comes(() => page._menu.img_hongdian.visible, more)
  // the mascot speaks in the talk, and is back here after it
  const { pi_mmo } = page._menu
  expect(pi_mmo.visible).toBe(false)
  tap(pageOf(SpiritTalk).btn_ok)
  expect(pi_mmo.visible).toBe(true)
})

test.each([
  ['has finished', petAt(8, [], { ifFinish: true }), 'SpiritTalk'],
  ['has a successor in the garden', petAt(1, [{ taskId: 2, equipments: '1' }]), 'tbOne'],
])(
  'a world that is closing shows nothing new of a pet that %s, and offers to ask again if it has to stay',
  async (_, panel, next) => {
    vi.spyOn(console, 'error').mockReturnValue()
    // Holds the answer back, so that the tasks can arrive after the page has begun to close.
    let come = (_: object) => {}
    serverSays({ [TAST_PANEL]: () => new Promise<object>((resolve) => (come = resolve)) })
    page = await show(mainSprite, PageConfig.MAINSPRITE)
    const { fail } = leaveSlowly(page)
    come(panel)
    await clock.advance(250)
    // An Offer counts only with an alpha above 0, that is, when the child could see it.
    const offered = page.children.some((it) => it instanceof Offer && it.alpha > 0)
    expect([isOpen(PageConfig.SPIRITTALK), offered]).toEqual([false, false])
    fail()
    // The first reply has been used up, and the tap on the page asks for the tasks again.
    serverSays({ [TAST_PANEL]: panel })
    await tapSoon(() => page)
    await comes(() => built.at(-1), next)
  },
)

test('a finished pet takes its leave while the child moves the world, and the way to a new seed opens', async () => {
  await enter({ ...petAt(8, [], { ifFinish: true }), finishMsg: '真棒', dailyRounds: 2 })
  // Praise is due as well, but there is room for one talk: updateStatus closes the praise before
  // it opens the farewell.
  await comes(() => pageOf(SpiritTalk)._lable.text, '精灵要飞去思维星球净化星球了')
  expect(page.ske_jingling.curAniName).toBe('manji_idle')
  tap(pageOf(SpiritTalk).btn_ok)
  await comes(() => isOpen(PageConfig.SPIRITTALK), false)
  await draw([900, 400], [500, 400])
  finger('up', 500, 400)
  expect(page.panel.hScrollBar.value).toBeGreaterThan(0)
  // The world still scrolls, but busy makes onChangPanel return early, so flying doesn't replace
  // the farewell animation.
  expect(page.ske_jingling.curAniName).toBe('manji_likai')
  await comes(() => built.at(-1), 'AdvanceTestMap1')
})

const seeds = (spriteSeedCount: number) => ({ userAssets: { spriteSeedCount } })
/**
 * Finished and without a seed: the case in which on_openSJ starts the test for a new one.
 */
const flown = { ...petAt(8, [], { ifFinish: true }), ...seeds(0) }
const water = { taskId: 2, equipments: '1' }

// The last column is laid over the first reply once the farewell is open; an empty object leaves
// it as it was.
test.each([
  ['is in hand', { ...flown, ...seeds(1) }, {}],
  ['was won on another device meanwhile', flown, { ...flown, ...seeds(1) }],
  ['was planted on another device meanwhile', flown, petAt(1, [water])],
])('a finished pet leaves for the garden when the next seed %s', async (_, panel, now) => {
  await enter(panel)
  await comes(() => isOpen(PageConfig.SPIRITTALK), true)
  // on_openSJ asks for the tasks again after the flight and decides by this second reply: a pet
  // that isn't finished, or a seed in hand, leads to the garden.
  serverSays({ [TAST_PANEL]: { ...panel, ...now } })
  await tapSoon(() => pageOf(SpiritTalk).btn_ok)
  await comes(() => built.at(-1), 'tbOne')
})

test('a seedling that was planted on another device is found in the garden, and stays there', async () => {
  views.tbOne = tbOne
  serverSays({ [ENTERSPRITE]: petAt(1), [TAST_PANEL]: petAt(1, [water]) })
  await show(mainSprite, PageConfig.MAINSPRITE)
  await comes(() => isOpen(PageConfig.TBONE) && pageOf(tbOne).ske_use.curAniName, 'idle_sad1')
  // Five seconds give the garden time to send the child back, which would add a third page to
  // built.
  await clock.advance(5000)
  expect(built).toEqual(['mainSprite', 'tbOne'])
})

/** Leaves for the hub, which opens slowly. */
async function goToHub(meanwhile?: () => void): Promise<void> {
  const { load } = leaveSlowly(page)
  meanwhile?.()
  // The hub is still loading here, so a late answer or the end of the flight finds the old page in
  // place and must not open another.
  await clock.advance(5000)
  load()
  await comes(() => built.at(-1), 'ExpandHome')
}

test('a child who leaves the world before the tasks have come is led nowhere else', async () => {
  let come!: (panel: object) => void
  serverSays({ [TAST_PANEL]: () => new Promise((answer) => (come = answer)) })
  page = await show(mainSprite, PageConfig.MAINSPRITE)
  await goToHub(() => come(petAt(1, [water])))
})

test('a child who leaves the world while the finished pet flies off is led nowhere else', async () => {
  await enter(flown)
  await tapSoon(() => pageOf(SpiritTalk).btn_ok)
  // Once the talk has closed, the flight is under way; on_openSJ checks leaving when the animation
  // is over.
  await comes(() => isOpen(PageConfig.SPIRITTALK), false)
  await goToHub()
})

/** The talk, or the first map, can't be opened until the returned function is called. */
const without = {
  talk: () => {
    // Keeps the real method, so that pages other than SpiritTalk still load.
    const loadPage = engine.loadPage.bind(engine)
    const broken = vi.spyOn(engine, 'loadPage').mockImplementation((request, above) => {
      return request.page === 'SpiritTalk' ? Promise.reject(new Error('expected here')) : loadPage(request, above)
    })
    return () => void broken.mockRestore()
  },
  map: () => {
    serverSays({ [GET_SPIRIT_GROW_UP_CURRENT_MAP]: new Error('offline') })
    return () => serverSays({ [GET_SPIRIT_GROW_UP_CURRENT_MAP]: { mapCode: '1' } })
  },
}

// Both pages are tried with both failures, as each can show the farewell.
test.each([
  ['MAINSPRITE', mainSprite, 'talk'],
  ['MAINSPRITE', mainSprite, 'map'],
  ['TBONE', tbOne, 'talk'],
  ['TBONE', tbOne, 'map'],
] as const)('%s: after a failure a tap opens the way to a new seed', async (key, Made, missing) => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(console, 'warn').mockReturnValue()
  // Both requests get the same finished pet, since the two pages don't begin with the same one.
  serverSays({ [TAST_PANEL]: flown, [ENTERSPRITE]: flown })
  const mend = without[missing]()
  const scene = await show<mainSprite | tbOne>(Made, PageConfig[key])
  const agree = () => tapSoon(() => pageOf(SpiritTalk).btn_ok)
  // The map is asked for only after the child has agreed in the talk. In the other case the talk
  // itself fails, and there is nothing to agree to.
  if (missing === 'map') await agree()
  await comes(() => scene.children.some((it) => it instanceof Offer), true)
  mend()
  tap(scene)
  // The tap on the offer starts over from the tasks, so the farewell comes up again and has to be
  // answered.
  await agree()
  await comes(() => built.at(-1), 'AdvanceTestMap1')
})

test.each([
  ['one of several', { equipments: '4,5,6', equipmentCounts: '0,0,0' }, [4, 5, 6]],
  ['nothing while it has one', { equipments: '4,5,6', equipmentCounts: '0,2,0' }, [undefined]],
  ['nothing for a finished task', { equipments: '13', equipmentCounts: '0', isFinish: true }, [undefined]],
  ['an item without counts', { equipments: '13', equipmentCounts: '' }, [13]],
])('what the child can win: %s', (_, task, items) => {
  // Several items may be right, so the result only has to be in the list. With the counts 0,2,0
  // the child owns one that will do, and undefined is expected.
  expect(items).toContain(missingItem({ isFinish: false, ...task } as never))
})
