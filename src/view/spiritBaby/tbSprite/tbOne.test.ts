/*
 * Drives the garden page tbOne with a simulated server, clock and taps: planting, care, talks,
 * play, the arena, growth up to the move at level 5, retries and rain. enter only shows the page,
 * so tests wait with comes until the plant has reached the state they need. The helpers talk,
 * counts and seen read the current page anew at each call, which lets comes repeat them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { E_TYPE_DATA, GlobalDataCenter, PROTO, request } from '../../../core'
import { built, serverSays, views } from '../../../core/fixture'
import { comes, pageOf, show, tapSoon } from '../../../core/pageFixture'
import { clock, type FontClip, type Node, SkeletonTemplate } from '../../../engine'
import { tap, tapAt } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { Offer } from '../../common/offerAgain'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { leaveSlowly, petAt, startPet } from '../fixture'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import type { TalkParam } from '../SpiritViewUtil'
import { SpiritTalk } from '../taskSystem/SpiritTalk'
import { tbOne } from './tbOne'

let page: tbOne

// Global outlives a single test, so a pet kept there by the one before has to go first.
beforeEach(async () => {
  await startPet()
  views.SpiritTalk = SpiritTalk
  Global.spriteDto = null
})

const enter = async () => {
  page = await show(tbOne, PageConfig.TBONE)
}
/**
 * Without an open talk this gives undefined in spite of the cast, which is why some callers write
 * talk()?.title.
 */
const talk = () => mantle.getPage(PageConfig.SPIRITTALK)?.getData().params as TalkParam
const hearOut = () => tapSoon(() => pageOf(SpiritTalk))
/**
 * The texts stand in the order of the buttons: water, spray, food. Each is found by the name n_num
 * that count gives it.
 */
const counts = () => page.imgBox.children.map((button) => (button.getChildByName('n_num') as FontClip).value)

/** The visible animations: of the needy plant, of the sign for what it needs, of the content plant. */
const seen = () => [page.ske_use, page.bxSke, page._ske_biaoqing].map((box) => box.visible && box.curAniName)

/**
 * The need must be showing before the tap. Right after it the sign is gone and the plant plays the
 * use of the item; the experience follows later, so it is waited for.
 */
const give = async (button: Node, exp: number, move: string, need: string) => {
  await comes(seen, ['idle_sad1', need, false])
  tap(button)
  expect(seen()).toEqual([move, false, false])
  await comes(() => Global.spriteInfo.experience, exp)
}

// The second run makes every skeleton fail to load, and the whole course of care has to work all
// the same.
test.each([
  ['as it should be', ''],
  ['without its figures', '.sk'],
])('a child plants its first seed and cares for it until it grows, %s', async (_, missing) => {
  // Taken before the spy replaces it, since the replacement calls the real load with another file
  // name.
  const { load } = SkeletonTemplate.prototype
  if (missing)
    vi.spyOn(SkeletonTemplate.prototype, 'load').mockImplementation(function (this: SkeletonTemplate) {
      load.call(this, 'none.sk')
    })
  await enter()
  // While the seed is being prepared the page takes no taps, and the items and the menu stay
  // hidden.
  await expect.poll(() => [page.mouseEnabled, page.imgBox.visible, page._menu.visible]).toEqual([false, false, false])
  await comes(() => page.imgBox.visible, true)
  expect(talk().title).toBe('您已获得精灵种子，现在开始培养精灵吧！')
  await hearOut()
  await comes(counts, ['x2', 'x2', 'x2'])
  await give(page.btn_shaoshui, 10, 'jiaoshui1', 'biaoxian02')
  // Only the item that was used goes down, from x2 to x1.
  await comes(counts, ['x1', 'x2', 'x2'])
  await give(page.btn_shachong, 20, 'shachong1', 'biaoxian03')
  await give(page.btn_shifei, 30, 'shifei1', 'biaoxian04')
  // Each of the three items gave 10 experience, and at 30 the pet stands at level 2.
  expect(Global.spriteLevel.level).toBe(2)
  await comes(() => [page.ske_shengji.visible, page._ske_biaoqing.visible], [false, true])
  expect(page._menu.levelFont.value).toBe('2')
  // what the pet earns pays for picture books
  expect(page._menu.label_gold.text).toBe('115')
  // The server is asked too, so the label can't show gold that was only counted on the page.
  expect(await request(PROTO.ASSESTS)).toMatchObject({ golds: 115 })
  // Proves that each run tested what it claims: getSke is null just when loading was made to fail.
  expect([page.ske_use, page._menu.pi_mmo].map((box) => box.getSke() === null)).toEqual([!!missing, !!missing])
})

test('the plant lets the mascot speak, says then that it is thirsty, and again at a tap', async () => {
  const played = vi.spyOn(mantle, 'playSound')
  // Takes the bare file name out of each address; sounds from elsewhere give an empty list, which
  // flatMap drops.
  const voices = () => played.mock.calls.flatMap(([url]) => /\/sound\/(\w+)\.mp3/.exec(url!)?.[1] ?? [])
  await enter()
  await comes(() => page.ske_use.curAniName, 'idle_sad1')
  // The plant is thirsty already, but it keeps silent while the talk is open.
  expect(voices()).toEqual(['get_1'])
  await hearOut()
  await comes(voices, ['get_1', 'sound_water'])
  await tapSoon(() => page.upRect)
  expect(voices()).toEqual(['get_1', 'sound_water', 'sound_water'])
  // the plant has said what it needs, and does not repeat it after the next talk
  tap(page.btn_shifei)
  await hearOut()
  // Leaves time for a repetition, so that the last voice is still that of the talk and not the
  // plant's.
  await clock.advance(500)
  expect(voices().at(-1)).toBe('use_2')
})

const { ENTERSPRITE, TAST_PANEL, GETUSEREQUIPMENT, USEEQUIPMENT, activationSpriteSeed } = PROTO_SPIRITBABY
/**
 * A count of 0 means that the child has none of item 1, so the task is open and can't be done yet.
 */
const water = { taskId: 2, equipments: '1', equipmentCounts: '0' }
const apple = { taskId: 5, equipments: '4,5,6' }
/**
 * The common base has no tasks, so each test adds its own. The empty equipment list makes every
 * count x0, and this nowTime is one without rain.
 */
const replies = { [ENTERSPRITE]: { ...petAt(3), nowTime: '2026-05-01 10:00:07' }, [GETUSEREQUIPMENT]: [] }

test.each([
  [
    'an item that is missing can be won',
    'btn_shaoshui',
    { title: '您还没有浇水道具,完成竞技场挑战即可获取', id: 1, type: 2, btn_type: 3 },
  ],
  ['another item does not help', 'btn_shifei', { title: '精灵叶子都发黄了，快给精灵浇水吧！', btn_type: 2 }],
] as const)('%s', async (_, button, said) => {
  const sent = serverSays({ ...replies, [TAST_PANEL]: petAt(3, [water]) })
  await enter()
  await comes(counts, ['x0', 'x0', 'x0'])
  tap(page[button])
  expect(talk()).toEqual(said)
  // Neither tap may use anything up on the server: one item isn't there, and the other isn't what
  // the plant needs.
  expect(sent).not.toHaveBeenCalledWith(USEEQUIPMENT, expect.anything())
})

test('the need bubble makes its item pulse', async () => {
  serverSays({ ...replies, [TAST_PANEL]: petAt(3, [water]) })
  await enter()
  await comes(seen, ['idle_sad3', 'biaoxian02', false])
  tap(page._menu.img_qipao)
  await clock.advance(700)
  // Item 1 is what the task asks for, so only its button has grown beyond 1.05.
  expect([page.btn_shaoshui, page.btn_shachong].map(({ scaleX }) => scaleX > 1.05)).toEqual([true, false])
})

test('a content seedling plays along, one game at a time', async () => {
  serverSays({ ...replies, [TAST_PANEL]: petAt(3) })
  await enter()
  for (const [area, game] of [
    [page.upRect, 'jiaohu01_3'],
    [page.downRect, 'jiaohu02_3'],
  ] as const) {
    // The second game can start only when the plant is back in its idle animation.
    await comes(seen, [false, false, 'daiji01_3'])
    tap(area)
    expect(seen()).toEqual([false, false, game])
    // The tap helper throws when nothing takes the tap, so this shows that the area is closed
    // during the game.
    expect(() => tap(area)).toThrow('deaf')
  }
})

test('the last task of a batch is praised', async () => {
  serverSays({ ...replies, [TAST_PANEL]: { ...petAt(3), finishMsg: '真棒', dailyRounds: 2 } })
  await enter()
  await comes(() => talk()?.title, '真棒')
})

const tapArena = () => {
  // The middle of the hit shape in tbOneUI: 296 + 226 / 2 = 409 and 108 + 210 / 2 = 213, turned
  // into stage coordinates for tapAt.
  const arena = page.btn_pk.toStage(409, 213)
  tapAt(arena.x, arena.y)
}
const toArena = async () => {
  tapArena()
  await comes(() => built.at(-1), 'new_pkmain')
}

// The second column holds the tasks found on coming back from the arena, the third the title of
// the talk, or undefined for none.
test.each([
  ['is praised afterwards', [], '真棒'],
  ['is past when the next tasks are there', [water], undefined],
])('a finished batch that is reported on the way to the arena %s', async (_, tasks, title) => {
  serverSays({ ...replies, [TAST_PANEL]: petAt(3) })
  await enter()
  await comes(() => page._ske_biaoqing.curAniName, 'daiji01_3')
  // This reply reaches the page when the arena is tapped. The later one has no finishMsg, so the
  // praise can only come from what was kept in between.
  serverSays({ [TAST_PANEL]: { ...petAt(3), finishMsg: '真棒', dailyRounds: 2 } })
  await toArena()
  serverSays({ [TAST_PANEL]: petAt(3, tasks) })
  await enter()
  // Waits for the plant first; an undefined title checked at once would prove nothing.
  await comes(() => page.ske_use.visible || page._ske_biaoqing.visible, true)
  expect(talk()?.title).toBe(title)
})

test('a tap on the arena opens nothing once another child has logged in', async () => {
  serverSays({ ...replies, [TAST_PANEL]: petAt(3) })
  await enter()
  await comes(() => page._ske_biaoqing.curAniName, 'daiji01_3')
  let come!: (panel: object) => void
  // Holds the reply that the arena waits for, so that the login can change in the meantime.
  serverSays({ [TAST_PANEL]: () => new Promise((answer) => (come = answer)) })
  tapArena()
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: 2 })
  come({ ...petAt(3), finishMsg: '真棒' })
  await clock.advance(1000)
  // The late praise belongs to the first child, so neither a page nor a kept batch may come of it.
  expect([built, Global.batch]).toEqual([['tbOne'], {}])
})

test.each([
  ['offers the item that the open task lacks', '0', [1, false, true]],
  ['offers nothing while the child has the item', '2', [-1, true, false]],
])('the arena %s', async (_, equipmentCounts, errand) => {
  serverSays({ ...replies, [TAST_PANEL]: petAt(3, [{ ...water, equipmentCounts }]) })
  await enter()
  await toArena()
  // With a count of 0, item 1 is saved as the one to win and an index is chosen. With 2 there is
  // nothing to win: the id is -1 and IsGetItem is true.
  expect([Global.saveGetItemId, Global.IsGetItem, Global.saveRamdomIndex >= 0]).toEqual(errand)
})

test.each([
  [1, '您已获得精灵种子，现在开始培养精灵吧！'],
  [0, '您还没有精灵，完成升阶考验即可获得精灵种子！'],
])('after the flight, with %i seeds', async (spriteSeedCount, title) => {
  serverSays({ [ENTERSPRITE]: { ...petAt(8, [], { ifFinish: true }), userAssets: { spriteSeedCount } } })
  await enter()
  await comes(() => talk()?.title, title)
  // There is no pet to show in either case, so the figures, the items and the menu are all hidden.
  expect([page.map.visible, page.imgBox.visible, page._menu.visible]).toEqual([false, false, false])
})

test('a seed in hand is planted when the child has read of it', async () => {
  // The planting request answers null, so the new pet has to come from the task panel.
  const sent = serverSays({
    [ENTERSPRITE]: { ...petAt(8, [], { ifFinish: true }), userAssets: { spriteSeedCount: 1 } },
    [activationSpriteSeed]: null,
    [GETUSEREQUIPMENT]: [],
    [TAST_PANEL]: petAt(1, [water]),
  })
  await enter()
  await hearOut()
  // The page is deaf during planting, so that a tap can't come between the request and the new
  // plant.
  expect(page.mouseEnabled).toBe(false)
  await comes(() => [page.mouseEnabled, page.imgBox.visible, page.ske_use.curAniName], [true, true, 'idle_sad1'])
  expect(sent).toHaveBeenCalledWith(activationSpriteSeed, { isFirstSpeed: false, newUserTask: false })
})

test('the pet grows once for a new level, and at level 5 it moves to its world', async () => {
  serverSays({ ...replies, [TAST_PANEL]: petAt(4) })
  await enter()
  await comes(() => page._ske_biaoqing.curAniName, 'daiji01_4')
  // The tap makes the page ask for its tasks, and the answer is a pet one level higher.
  serverSays({ [TAST_PANEL]: { ...petAt(5, [water]), finishMsg: '休息一会儿吧' } })
  tap(page.btn_shaoshui)
  await comes(() => built.at(-1), 'mainSprite')
  // The animation is named after the level that is left, 4. The finishMsg of the same reply opens
  // no talk in the garden.
  expect([page.ske_shengji.curAniName, talk()]).toEqual(['shengji_04', undefined])
})

test('a pet whose new world could not be opened goes there at a tap', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  serverSays({ ...replies, [TAST_PANEL]: petAt(4) })
  await enter()
  await comes(() => page._ske_biaoqing.curAniName, 'daiji01_4')
  const lost = new Error('expected here')
  // The first two attempts to switch fail; after that the spy calls the real method.
  const ways = vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(lost).mockRejectedValueOnce(lost)
  serverSays({ [TAST_PANEL]: petAt(5, [apple]) })
  tap(page.btn_shaoshui)
  for (const times of [1, 2]) {
    // The number of calls shows that each tap makes just one attempt, and that an offer is there
    // after each failure.
    await comes(() => [ways.mock.calls.length, page.children.some((it) => it instanceof Offer)], [times, true])
    await tapSoon(() => page)
  }
  await comes(() => built.at(-1), 'mainSprite')
})

test('a child who leaves while the pet outgrows the garden, but has to stay, leads it to its world', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  serverSays({ ...replies, [TAST_PANEL]: petAt(4) })
  await enter()
  await comes(() => page._ske_biaoqing.curAniName, 'daiji01_4')
  serverSays({ [TAST_PANEL]: petAt(5, [apple]) })
  tap(page.btn_shaoshui)
  await comes(() => page.ske_shengji.curAniName, 'shengji_04')
  const { fail } = leaveSlowly(page)
  // The growth ends in this time, but a page that is leaving must not switch to another one.
  await clock.advance(5000)
  fail()
  await tapSoon(() => page)
  await comes(() => built.at(-1), 'mainSprite')
})

test('a grown pet that is found in the garden goes to its world', async () => {
  serverSays({ ...replies, [ENTERSPRITE]: petAt(5), [TAST_PANEL]: petAt(5, [apple]) })
  await enter()
  await comes(() => built.at(-1), 'mainSprite')
})

test.each([
  ['the child has just entered', true, 0],
  ['the child comes back after a restart', false, 1],
])('the garden asks for the pet only if it has to: %s', async (_, fresh, asked) => {
  const reply = { ...petAt(2), ifNewUserTask: false }
  const sent = serverSays({ ...replies, [TAST_PANEL]: petAt(3, [water]) })
  // Puts the pet into Global beforehand, as for a child who has just entered.
  if (fresh) Global.enter(reply)
  page = await show(tbOne, PageConfig.TBONE, fresh ? reply : { ...reply, ifNewUserTask: true })
  await comes(() => page.ske_use.curAniName, 'idle_sad3')
  // Counts only the requests for the pet: none when it is known already, one after a restart.
  expect(sent.mock.calls.filter(([path]) => path === ENTERSPRITE)).toHaveLength(asked)
})

test.each([
  ['loaded', ENTERSPRITE],
  ['planted', activationSpriteSeed],
])('a pet that could not be %s at first is at a tap', async (_, path) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const sent = serverSays({ [path]: new Error('offline') })
  await enter()
  await comes(() => sent.mock.calls.some(([asked]) => asked === path), true)
  // Ends the failure as well as the silenced warnings, so the next attempt gets the ordinary
  // replies.
  vi.restoreAllMocks()
  // In the planting case a talk is open, too, and has to be closed before the page is tapped.
  if (path === activationSpriteSeed) await hearOut()
  await tapSoon(() => page)
  await comes(counts, ['x2', 'x2', 'x2'])
  expect(page._menu.visible).toBe(true)
})

test('a pet that cannot be loaded leaves the way back open', async () => {
  serverSays({ [ENTERSPRITE]: new Error('offline') })
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await enter()
  tap(page.btnBreak)
  await comes(() => built.at(-1), 'ExpandHome')
})

// A reply without nowTime counts as dry weather.
test.each([
  ['2026-05-01 10:00:08', true],
  ['2026-05-01 10:00:07', false],
  [undefined, false],
])('at %s it rains: %s', async (nowTime, rain) => {
  // The entry after the spread replaces the one in replies, which would fix the time for all three
  // cases.
  serverSays({ ...replies, [ENTERSPRITE]: { ...petAt(3), nowTime }, [TAST_PANEL]: petAt(3) })
  await enter()
  // The rain and the sign's picture have to agree, so both are compared with the same value.
  await comes(() => [page.rainSke.visible, page.tqIcon.skin.includes('_yu')], [rain, rain])
})
