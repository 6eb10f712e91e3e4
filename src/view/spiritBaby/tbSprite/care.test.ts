/*
 * Tests the scenes where the child washes and feeds the pet, and how tasks and praise pass between
 * them and the pet's world. A test sets the server's answers by path, shows a scene, taps, and
 * waits with `comes` until the expected state is reached. `sent` records the requests and `page`
 * holds the scene at hand, so the helpers below work on whichever scene was opened last. Where the
 * order of answers matters, `late` holds them back and the test gives them one by one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { E_TYPE_DATA, GlobalDataCenter, isOpen } from '../../../core'
import { built, serverSays, views } from '../../../core/fixture'
import { comes, pageOf, show, tapSoon } from '../../../core/pageFixture'
import { clock, type FontClip, type Image } from '../../../engine'
import { tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { TASK_BTN_TYPE, UPDATEDAOJU } from '../constants'
import { leaveSlowly, petAt, startPet } from '../fixture'
import { Global } from '../Global'
import { openPet } from '../openPet'
import { ExpandHomeConfig, PageConfig } from '../PageConfig'
import { SpiritViewUtil, type TalkParam } from '../SpiritViewUtil'
import { SpiritTalk } from '../taskSystem/SpiritTalk'
import { getDangQianRenWu } from './CareScene'
import { cleanMode } from './cleanMode'
import { EatMode } from './EatMode'
import { mainSprite } from './mainSprite'

const { ENTERSPRITE, GETFINISHTIME, TAST_PANEL, GETUSEREQUIPMENT, USEEQUIPMENT } = PROTO_SPIRITBABY
/**
 * In a task, `equipments` lists the ids of the items that serve it, parted by commas; one of them
 * is enough.
 */
const bath = { taskId: 8, equipments: '14' }
const teeth = { taskId: 9, equipments: '13' }
const fruit = { taskId: 5, equipments: '4,5,6' }
const vegetables = { taskId: 6, equipments: '7,8,9' }
const drink = { taskId: 7, equipments: '10,11,12' }
/**
 * Two each of items 4, 10 and 14. Other items count as none, so a tap on 13 or 5 tells the child
 * how to win it.
 */
const stock = [4, 10, 14].map((equipmentId) => ({ equipmentId, counts: 2 }))

let sent: ReturnType<typeof serverSays>
let page: cleanMode | EatMode

beforeEach(async () => {
  await startPet()
  // Later calls of serverSays replace the answer of single paths, while `sent` goes on recording
  // the requests.
  sent = serverSays({ [GETUSEREQUIPMENT]: stock, [USEEQUIPMENT]: null })
})

const scenes = { CLEAN: cleanMode, EATMODE: EatMode }
/**
 * Level 6 is above GROWN, so by default the pet may stay in the scene. This waits until the items
 * have been asked for, not until they have come: a test that needs their counts or the pet's mood
 * has to wait for those itself.
 */
async function enter(key: keyof typeof scenes, tasks: object[], level = 6): Promise<void> {
  serverSays({ [TAST_PANEL]: petAt(level, tasks) })
  page = await show<cleanMode | EatMode>(scenes[key], PageConfig[key])
  await comes(() => asked(GETUSEREQUIPMENT).length, 1)
}
const button = (item: string) => page.items.find(({ name }) => name === item)!
const countOf = (item: string) => (button(item)?.getChildByName('n_num') as FontClip | undefined)?.value
/**
 * The data is wrapped in an array, so a request without data still counts and a list isn't
 * flattened. The length tells how often the path was asked.
 */
const asked = (proto: string) => sent.mock.calls.flatMap(([path, data]) => (path === proto ? [data] : []))
/**
 * Read from the page's parameters, not from its view, so it also works in tests that don't put
 * SpiritTalk into `views`. It is undefined while no such page exists.
 */
const talk = () => mantle.getPage(PageConfig.SPIRITTALK)?.getData().params as TalkParam

/** Every move that the pet makes from now on. */
function moves(): string[] {
  const made: string[] = []
  // The real method is kept and still called, because the scene waits for the end of its
  // animations: a spy that merely took notes would leave the pet in its first move.
  const { play } = page.ske_jingling
  vi.spyOn(page.ske_jingling, 'play').mockImplementation((name, ...more) => {
    made.push(String(name))
    play.call(page.ske_jingling, name, ...more)
  })
  return made
}

test.each([
  ['CLEAN', bath, '14', '6_zang_idle', ['6_xizao', '6_chi_happy', '6_idle2']],
  ['EATMODE', fruit, '4', '6_chi_hungry', ['6_chi5', '6_chi_happy2', '6_idle']],
  ['EATMODE', drink, '10', '6_chi_hungry', ['6_chi_drink', '6_chi_happy2', '6_idle']],
] as const)('%s: what the pet needs makes it happy', async (key, task, item, need, chain) => {
  await enter(key, [task])
  await comes(() => page.ske_jingling.curAniName, need)
  // Recording starts once the need is shown, so the chain begins with the move that the item
  // causes.
  const made = moves()
  // The answer after the use has no tasks, which is why each chain ends in a contented idle.
  serverSays({ [TAST_PANEL]: petAt(6) })
  // Drinks lie on a tab of their own, which has to be opened first.
  if (task === drink) tap((page as EatMode)._drinks)
  tap(button(item))
  // The second tap meets a busy pet and must not send a second request.
  tap(button(item))
  await comes(() => made, chain)
  expect(asked(USEEQUIPMENT)).toEqual([{ counts: 1, equipmentId: item, spriteId: 7 }])
  expect(page._menu._lipao.visible).toBe(false)
})

test('when the server lists no items, the missing one can be won', async () => {
  // A null list is an answer and gives 'x0'; the count stays blank only if the request fails, as a
  // test further down shows.
  serverSays({ [GETUSEREQUIPMENT]: null })
  await enter('CLEAN', [bath])
  await comes(() => countOf('14'), 'x0')
  tap(button('14'))
  expect([talk()?.id, asked(USEEQUIPMENT)]).toEqual([14, []])
})

test('after the last item of a batch comes its praise, and the countdown to the next tasks begins', async () => {
  await enter('CLEAN', [bath])
  // Set after the scene has loaded its bath, so the praise arrives with the answer that follows
  // the use.
  serverSays({ [TAST_PANEL]: { ...petAt(6), finishMsg: '真棒', dailyRounds: 1 } })
  serverSays({ [GETFINISHTIME]: { isFinish: true, finishLeftoverTime: '00:09:00' } })
  tap(button('14'))
  await comes(() => [talk()?.title, page._menu.img_time.visible], ['真棒', true])
})

/** Holds back the server's answers from now on: the test gives each of them. */
function late(path: string): ((answer: object) => void)[] {
  // One entry for each request since this call, in the order of asking: answers[0] belongs to the
  // first. The length therefore counts the requests, and the test may answer them in any order.
  const answers: ((answer: object) => void)[] = []
  serverSays({ [path]: () => new Promise((answer) => answers.push(answer)) })
  return answers
}

/** Keeps tapping an item, five times a second. */
async function tapOn(item: string, ms: number): Promise<void> {
  // The clock moves on after each tap, so 1000 ms make 1000 / 200 = 5 taps.
  for (let i = 0; i < ms / 200; i++) {
    tap(button(item))
    await clock.advance(200)
  }
}

test('a finger that keeps tapping uses up one item for one task', async () => {
  views.SpiritTalk = SpiritTalk
  await enter('CLEAN', [bath])
  // Held back after the scene has loaded, so both lists start empty and tasks[0] is the request
  // that follows the use.
  const [uses, tasks] = [late(USEEQUIPMENT), late(TAST_PANEL)]
  tap(button('14'))
  await comes(() => uses.length, 1)
  await tapOn('14', 1000)
  // the server may not know yet that the item was used
  expect(tasks).toHaveLength(0)
  uses[0]!({})
  await clock.advance(100)
  // The item is used by now, but the new tasks are still unknown: these taps must not use up
  // another one.
  await tapOn('14', 1000)
  tasks[0]!(petAt(6, [teeth]))
  await comes(() => page.ske_jingling.curAniName, '6_zangya_idle')
  // Item 14 doesn't serve the new task, so this tap brings an explanation and the number of uses
  // stays at 1.
  tap(button('14'))
  expect([talk().title, uses.length]).toEqual(['精灵嘴巴好脏啊，快给精灵刷牙吧！', 1])
})

/** Uses an item while the answer to a second request for the tasks is still missing. */
async function useWhileAsking(tasks: ReturnType<typeof late>): Promise<string[]> {
  // Showing the page makes request 0, and the tap finds no tasks yet and makes request 1. Answer 0
  // then brings the bath, and the next tap uses the item. So answer 1 is left for the test to give
  // while the pet washes, and request 2 follows the use.
  page = await show(cleanMode, PageConfig.CLEAN)
  tap(button('14'))
  tasks[0]!(petAt(6, [bath]))
  await comes(() => page.ske_jingling.curAniName, '6_zang_idle')
  const made = moves()
  tap(button('14'))
  return made
}

test('tasks that come while an item is used interrupt nothing; their praise is told, and the next tap counts', async () => {
  // The real talk page is needed here, as its button gets tapped.
  views.SpiritTalk = SpiritTalk
  const tasks = late(TAST_PANEL)
  const made = await useWhileAsking(tasks)
  tasks[1]!({ ...petAt(6, [bath]), finishMsg: '真棒' })
  await tapSoon(() => pageOf(SpiritTalk).btn_ok)
  await comes(() => tasks.length, 3)
  // Answer 1 also asked for a bath, but '6_zang_idle' must not cut into the two moves of the
  // washing.
  expect(made).toEqual(['6_xizao', '6_chi_happy'])
  // This was asked for after the use, so it decides the mood, and the same item may be used again.
  tasks[2]!(petAt(6, [bath]))
  await comes(() => made.at(-1), '6_zang_idle')
  tap(button('14'))
  expect(made.at(-1)).toBe('6_xizao')
})

test('a pet that has grown while an item is used shows it afterwards, and its praise is told', async () => {
  const tasks = late(TAST_PANEL)
  const made = await useWhileAsking(tasks)
  tasks[1]!(petAt(7))
  await comes(() => tasks.length, 3)
  // Level 7 is known from answer 1 already, yet the growing waits until the pet is done with the
  // item.
  expect([made, page.ske_shengji.visible]).toEqual([['6_xizao', '6_chi_happy'], false])
  tasks[2]!({ ...petAt(7), finishMsg: '真棒' })
  // The move is named after the level left behind: from 6 to 7 it is 'shengji_06'.
  await comes(() => [page.ske_shengji.curAniName, talk()?.title], ['shengji_06', '真棒'])
})

/**
 * Round 1 starts the countdown and plays renwu_1.mp3; round 2 would merely play its own voice.
 */
const praise = { finishMsg: '真棒', dailyRounds: 1 }
test.each([
  ['that a later one has overtaken', [1, 0], {}],
  ['that tells of the same batch as the later one', [0, 1], praise],
  ['that tells of the same batch as the later one, which has overtaken it', [1, 0], praise],
])('a batch is praised once, and the countdown begins, also after an answer %s', async (_, order, later) => {
  views.SpiritTalk = SpiritTalk
  serverSays({ [GETFINISHTIME]: { isFinish: true, finishLeftoverTime: '00:09:00' } })
  const spoken = vi.spyOn(mantle, 'playSound')
  const tasks = late(TAST_PANEL)
  page = await show(cleanMode, PageConfig.CLEAN)
  // Without tasks a tap asks again, so two requests are open: the page's own is 0, this one is 1.
  tap(button('14'))
  for (const i of order) {
    // Answer 0 carries the praise in each row, answer 1 what the row gives it. So [1, 0] with {}
    // is a plain answer that overtakes the praising one.
    tasks[i]!({ ...petAt(6), ...(i ? later : praise) })
    await clock.advance(100)
  }
  await tapSoon(() => pageOf(SpiritTalk).btn_ok)
  await comes(() => page._menu.img_time.visible, true)
  // The voice sounds once for each praise, so counting it also reveals a praise whose page has
  // been closed since.
  expect(spoken.mock.calls.filter(([url]) => url?.endsWith('/renwu_1.mp3'))).toHaveLength(1)
})

test('a batch is not praised again, neither by answers to earlier questions nor in the next scene', async () => {
  Object.assign(views, { SpiritTalk, mainSprite })
  const tasks = late(TAST_PANEL)
  page = await show(cleanMode, PageConfig.CLEAN)
  // Two impatient taps join the page's own request, which makes answers 0 to 2; number 3 will be
  // asked for by the world.
  for (let i = 0; i < 2; i++) tap(button('14'))
  const tell = async (i: number, told: object) => {
    tasks[i]!({ ...petAt(6), ...told })
    await clock.advance(500)
  }
  await tell(0, praise)
  // one answer comes while the praise is open, one when the child has read it
  await tell(1, praise)
  await tapSoon(() => pageOf(SpiritTalk).btn_ok)
  await tell(2, praise)
  expect(isOpen(PageConfig.SPIRITTALK)).toBe(false)
  tap(page.btnBreak)
  await comes(() => tasks.length, 4)
  // A plain answer would bring out a praise that is still kept, so silence proves that none was
  // left over.
  await tell(3, {})
  expect(isOpen(PageConfig.SPIRITTALK)).toBe(false)
})

test.each([
  ['only the later answer brings it', 7, {}],
  ['both answers bring it', 7, praise],
  ['the pet moves into its world', 8, {}],
])(
  'growing takes the place of one praise only, when an impatient child has asked twice and %s',
  async (_, level, own) => {
    Object.assign(views, { mainSprite })
    serverSays({ [GETFINISHTIME]: { isFinish: true, finishLeftoverTime: '00:09:00' } })
    // The pet starts one level lower, at 6 or 7, so that the answers below make it grow.
    await enter('CLEAN', [bath], level - 1)
    const tasks = late(TAST_PANEL)
    tap(button('14'))
    await comes(() => tasks.length, 1)
    tap(button('14'))
    // The two requests above stay open. Later ones, such as those of the world, are answered at
    // once, with the new level and without praise.
    serverSays({ [TAST_PANEL]: petAt(level) })
    for (const told of [own, praise]) {
      // Shifting takes the requests in the order of asking: the first gets what the row gives it,
      // the second the praise. Neither may open the talk while the pet is growing.
      tasks.shift()!({ ...petAt(level), ...told })
      await clock.advance(100)
      expect([page.ske_shengji.visible, talk()]).toEqual([true, undefined])
    }
    // A function, because at level 8 the pet moves on and the world's page isn't there yet when
    // this line runs.
    const home = () => (level === 8 ? pageOf(mainSprite) : page)
    await comes(() => [talk()?.title, home()._menu.img_time.visible], ['真棒', true])
  },
)

test('an answer that was asked for before an item was used can still praise a batch', async () => {
  const tasks = late(TAST_PANEL)
  await useWhileAsking(tasks)
  await comes(() => tasks.length, 3)
  // The bath in this answer is out of date and is dropped: the list stays empty until request 2 is
  // answered. Its praise counts all the same.
  tasks[1]!({ ...petAt(6, [bath]), ...praise })
  await comes(() => [talk()?.title, Global.taskInfoList], ['真棒', []])
})

/** Opens the bathroom from the world. */
async function enterFrom(world: mainSprite): Promise<void> {
  views.cleanMode = cleanMode
  tap(world.btn_clean)
  // The bathroom asks for its items while it opens, so this request tells that the page can be
  // looked up.
  await comes(() => asked(GETUSEREQUIPMENT).length, 1)
  page = pageOf(cleanMode)
}

/** Leaves the bathroom for the world before its tasks have come. Without `next` the world closes, too. */
async function leaveEarly(next?: 'MAINSPRITE'): Promise<ReturnType<typeof late>> {
  Object.assign(views, { SpiritTalk, mainSprite })
  serverSays({ [GETFINISHTIME]: { isFinish: true, finishLeftoverTime: '00:09:00' } })
  const tasks = late(TAST_PANEL)
  page = await show(cleanMode, PageConfig.CLEAN)
  tap(page.btnBreak)
  // The expression is false until the world is open and then gives the number of requests, so 2
  // proves both: request 0 came from the bathroom and request 1 from the world.
  await comes(() => isOpen(PageConfig.MAINSPRITE) && tasks.length, 2)
  // With the world closed as well, the child has left the pet while both answers are still on
  // their way.
  if (!next) await mantle.closeUI(PageConfig.MAINSPRITE)
  return tasks
}

test.each([
  ['before its own tasks', [0, 1], {}],
  ['with its own tasks, which tell of the same batch', [0, 1], praise],
  ['after its own tasks, which have told of the same batch', [1, 0], praise],
])('the next scene praises a batch once, and the countdown begins: %s', async (_, order, own) => {
  const spoken = vi.spyOn(mantle, 'playSound')
  const tasks = await leaveEarly('MAINSPRITE')
  const answers = [
    { ...petAt(6), ...praise },
    { ...petAt(6), ...own },
  ]
  for (const i of order) {
    // Answer 0 belongs to the bathroom, which has closed, and carries the praise in each row;
    // answer 1 is the world's own.
    tasks[i]!(answers[i]!)
    await clock.advance(300)
  }
  await tapSoon(() => pageOf(SpiritTalk).btn_ok)
  await comes(() => pageOf(mainSprite)._menu.img_time.visible, true)
  expect(spoken.mock.calls.filter(([url]) => url?.endsWith('/renwu_1.mp3'))).toHaveLength(1)
  expect(isOpen(PageConfig.SPIRITTALK)).toBe(false)
})

test('a scene that is about to close leaves the praise to the next one', async () => {
  Object.assign(views, { SpiritTalk, mainSprite })
  serverSays({ [GETFINISHTIME]: { isFinish: true, finishLeftoverTime: '00:09:00' } })
  const tasks = late(TAST_PANEL)
  page = await show(cleanMode, PageConfig.CLEAN)
  tap(page.btnBreak)
  // The page is leaving by now, so tellBatchDone returns before it takes the praise, which
  // therefore stays for the next scene.
  tasks[0]!({ ...petAt(6), ...praise })
  await comes(() => tasks.length, 2)
  // This answer has no praise of its own: what the child hears is the one kept from the bathroom.
  tasks[1]!(petAt(6))
  await comes(() => [talk()?.title, pageOf(mainSprite)._menu.img_time.visible], ['真棒', true])
})

test.each([
  ['the same child hears it at its next visit', 1, '真棒'],
  ['another child hears nothing of it', 2, undefined],
])('a batch that was done as the child left its pet: %s', async (_, userId, title) => {
  const login = (id: number) => GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId: id })
  await login(1)
  Global.belongTo(1)
  const tasks = await leaveEarly()
  // No scene of the pet is open any more when this arrives, so the praise can only be kept.
  tasks[0]!({ ...petAt(6), ...praise })
  await clock.advance(1000)
  // In the second row another child logs in before the last answer comes, and must not inherit the
  // praise.
  await login(userId)
  tasks[1]!({ ...petAt(6), ...praise })
  serverSays({ [ENTERSPRITE]: petAt(6), [TAST_PANEL]: petAt(6) })
  await openPet(ExpandHomeConfig)
  await comes(() => pageOf(mainSprite).ske_jingling.curAniName, '6ji_idle')
  // Gives a praise time to open, without which the row that expects none would prove nothing.
  await clock.advance(500)
  expect(talk()?.title).toBe(title)
})

test('answers to earlier questions change nothing, whether they come first or last', async () => {
  // Tasks: 0 is asked by the world, 1 by the bathroom, 2 after the use. Items: 0 is asked by the
  // bathroom, 1 after the use.
  const [tasks, items] = [late(TAST_PANEL), late(GETUSEREQUIPMENT)]
  const world = await show(mainSprite, PageConfig.MAINSPRITE)
  tasks[0]!(petAt(6, [bath]))
  await comes(() => world.ske_jingling.curAniName, '6ji_idle')
  await enterFrom(world)
  // The bath is known from the world, so the item can be used before the bathroom's own tasks have
  // come.
  await tapSoon(() => button('14'))
  await comes(() => items.length, 2)
  // Asked for before the use and therefore out of date: it must neither change the mood nor fill
  // the list.
  tasks[1]!(petAt(6, [teeth]))
  await clock.advance(100)
  expect([page.ske_jingling.curAniName, Global.taskInfoList]).toEqual(['6_chi_happy', []])
  tasks[2]!(petAt(7))
  items[1]!([{ equipmentId: 14, counts: 1 }])
  // the level before is known from the world
  await comes(() => page.ske_shengji.curAniName, 'shengji_06')
  // The older count of 2 comes last and must not replace the newer count of 1.
  items[0]!(stock)
  await comes(() => [page.ske_jingling.curAniName, countOf('14')], ['7_idle2', 'x1'])
})

test('the first tasks that come are shown, however often an impatient child has asked again', async () => {
  const tasks = late(TAST_PANEL)
  page = await show(cleanMode, PageConfig.CLEAN)
  tap(button('14'))
  expect(tasks).toHaveLength(2)
  // The older of two open requests is still welcome, as no newer answer has come; otherwise each
  // tap would put off the tasks further.
  tasks[0]!(petAt(6, [bath]))
  await comes(() => page.ske_jingling.curAniName, '6_zang_idle')
})

test('an answer to the scene before comes too late to change the tasks', async () => {
  const tasks = late(TAST_PANEL)
  await enterFrom(await show(mainSprite, PageConfig.MAINSPRITE))
  tasks[1]!(petAt(6, [bath]))
  await comes(() => page.ske_jingling.curAniName, '6_zang_idle')
  // If this answer counted, the pet would want its teeth brushed, and the tap below would bring an
  // explanation instead of '6_xizao'.
  tasks[0]!(petAt(5, [teeth]))
  await clock.advance(100)
  tap(button('14'))
  expect(page.ske_jingling.curAniName).toBe('6_xizao')
})

test('after an item was refused the pet goes on, and the next item can be used', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // The use fails, but the tasks still load and still hold the bath, so the pet ends up dirty
  // again.
  serverSays({ [USEEQUIPMENT]: new Error('道具不足') })
  await enter('CLEAN', [bath])
  const made = moves()
  tap(button('14'))
  await comes(() => made, ['6_xizao', '6_chi_happy', '6_zang_idle'])
  tap(button('14'))
  expect(made.at(-1)).toBe('6_xizao')
})

test('an item that may have been used is not used again before the tasks have been loaded', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await enter('CLEAN', [bath])
  const offline = new Error('offline')
  // With both requests failing, nobody can tell whether the item was used up. The scene has to
  // learn the tasks before it may use another.
  serverSays({ [USEEQUIPMENT]: offline, [TAST_PANEL]: offline })
  tap(button('14'))
  // One request from opening the scene, one after the failed use.
  await comes(() => asked(TAST_PANEL).length, 2)
  serverSays({ [TAST_PANEL]: petAt(6, [teeth]) })
  // This tap asks for the tasks and must not use the item; the one after it is judged by the new
  // task.
  tap(button('14'))
  await comes(() => asked(TAST_PANEL).length, 3)
  tap(button('14'))
  expect([talk().title, asked(USEEQUIPMENT).length]).toEqual(['精灵嘴巴好脏啊，快给精灵刷牙吧！', 1])
})

// In the first two rows the item fits the task but is out of stock; in the last two it doesn't
// serve the task at all. Item 5 shares the voice of item 4.
test.each([
  ['CLEAN', teeth, '13', '您还没有刷牙道具,完成竞技场挑战即可获取', 'finsh_13'],
  ['EATMODE', fruit, '5', '您还没有水果道具,完成竞技场挑战即可获取', 'finsh_4'],
  ['CLEAN', teeth, '14', '精灵嘴巴好脏啊，快给精灵刷牙吧！', 'use_9'],
  ['EATMODE', { taskId: 9, equipments: '14' }, '4', '精灵嘴巴好脏啊，快给精灵刷牙吧！', 'use_9'],
] as const)('%s says why item %s is of no use', async (key, task, item, title, voice) => {
  await enter(key, [task])
  const spoken = vi.spyOn(mantle, 'playSound')
  tap(button(item))
  expect(talk().title).toBe(title)
  expect(spoken).toHaveBeenLastCalledWith(`spiritBaby/tb_sprite/sound/${voice}.mp3`, 1)
  expect(asked(USEEQUIPMENT)).toEqual([])
})

test.each([
  ['CLEAN', 7, 'shengji_06', undefined],
  ['EATMODE', 7, 'shengji_06', undefined],
  ['CLEAN', 8, 'manji_bianshen', 'mainSprite'],
  ['EATMODE', 8, 'manji_bianshen', 'mainSprite'],
] as const)('%s: the pet reaches level %i', async (key, level, move, next) => {
  await enter(key, [], level - 1)
  serverSays({ [TAST_PANEL]: { ...petAt(level), ...praise } })
  // There are no tasks yet, so a tap on any item asks for them and so brings the new level.
  tap(page.items[0]!)
  await comes(() => page.ske_shengji.curAniName, move)
  if (next) {
    // From level 8 on the growing ends in the world, so the last view built is that of mainSprite.
    await comes(() => built.at(-1), next)
    return
  }
  await comes(() => [page.ske_shengji.visible, page.ske_jingling.visible], [false, true])
  expect(page._menu.ske_level.visible).toBe(true)
  // growing took the place of the praise
  serverSays({ [TAST_PANEL]: petAt(level) })
  tap(page.items[0]!)
  // Long enough for a kept praise to open, if there were one.
  await clock.advance(500)
  expect(talk()).toBeUndefined()
  // the pet can be cared for again
  serverSays({ [TAST_PANEL]: petAt(level, [key === 'CLEAN' ? teeth : drink]) })
  tap(page.items[0]!)
  await comes(() => page.ske_jingling.curAniName, key === 'CLEAN' ? `${level}_zangya_idle` : `${level}_chi_hungry`)
})

test('a child who leaves while the pet grows, but has to stay, goes on caring for it', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  await enter('CLEAN', [], 7)
  serverSays({ [TAST_PANEL]: petAt(8, [bath]) })
  tap(button('14'))
  await comes(() => page.ske_shengji.curAniName, 'manji_bianshen')
  const { fail } = leaveSlowly(page)
  // The growing can end in this time while the page is still leaving.
  await clock.advance(5000)
  fail()
  await comes(() => page.leaving, false)
  tap(button('14'))
  // The washing shows that the pet isn't busy any more, and that it goes by its new level, 8.
  expect(page.ske_jingling.curAniName).toBe('8_xizao')
})

test('after the last item of its life the pet takes its leave in its world, whatever the mascot says', async () => {
  Object.assign(views, { SpiritTalk, mainSprite })
  await enter('EATMODE', [fruit], 8)
  // The same answer brings a praise and the end of the pet's life. tellBatchDone says nothing for
  // a finished pet, so the farewell is what must be heard.
  serverSays({ [TAST_PANEL]: { ...petAt(8, [], { ifFinish: true }), finishMsg: '真棒' } })
  tap(button('4'))
  // Another talk opens in between and must not stop the pet from leaving.
  await SpiritViewUtil.instance.showTalkAlert({ title: '精灵想吃水果了', btn_type: TASK_BTN_TYPE.SANJIAO })
  await comes(() => [talk()?.title, isOpen(PageConfig.EATMODE)], ['精灵要飞去思维星球净化星球了', false])
})

test('a pet whose successor was planted on another device makes way for it', async () => {
  await enter('CLEAN', [], 8)
  // Level 1 is below GROWN, so the pet can't stay here and the garden opens.
  serverSays({ [TAST_PANEL]: petAt(1, [{ taskId: 2, equipments: '1' }]) })
  tap(button('14'))
  await comes(() => [built.at(-1), isOpen(PageConfig.CLEAN)], ['tbOne', false])
  // Going from 8 to 1 is a new pet, not growth, so no growing may be shown.
  expect(page.ske_shengji.curAniName).not.toContain('shengji')
})

test.each(['CLEAN', 'EATMODE'] as const)('%s leads back to the world', async (key) => {
  await enter(key, [])
  tap(page.btnBreak)
  await comes(() => [built.at(-1), isOpen(PageConfig[key])], ['mainSprite', false])
})

// A finished task counts like none, and a pet that needs a bath isn't hungry: in both cases the
// idle of a contented pet is expected.
test.each([
  ['CLEAN', '6_idle2', 'gegege', [{ ...bath, isFinish: true }]],
  ['CLEAN', '6_zang_idle', 'sound_xizao', [bath]],
  ['CLEAN', '6_zangya_idle', 'sound_shuaya', [teeth]],
  ['EATMODE', '6_idle', 'sound_e_now', [bath]],
  ['EATMODE', '6_idle', 'sound_e_now', [{ ...fruit, isFinish: true }]],
  ['EATMODE', '6_chi_hungry', 'sound_e', [fruit]],
] as const)('%s: at a tap a pet in its %s says %s', async (key, mood, voice, tasks) => {
  await enter(key, [...tasks])
  await comes(() => page.ske_jingling.curAniName, mood)
  // The mood speaks by itself when it is shown. Spying starts after that, so its voice can't pass
  // for the answer to the tap.
  const spoken = vi.spyOn(mantle, 'playSound')
  tap(page.upRect)
  expect(spoken).toHaveBeenLastCalledWith(expect.stringContaining(`/${voice}.mp3`), 1)
})

test('one tap asks again for tasks and items that could not be loaded', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const offline = new Error('offline')
  serverSays({ [TAST_PANEL]: offline, [GETUSEREQUIPMENT]: offline })
  page = await show(EatMode, PageConfig.EATMODE)
  await comes(() => asked(GETUSEREQUIPMENT).length, 1)
  // Blank means not loaded; 'x0' would claim that the child has none.
  expect(countOf('4')).toBe('')
  serverSays({ [TAST_PANEL]: petAt(6, [fruit]), [GETUSEREQUIPMENT]: stock })
  tap(page)
  await comes(() => [countOf('4'), page.ske_jingling.curAniName], ['x2', '6_chi_hungry'])
})

test('the need bubble makes its item pulse until it is tapped; a lucky star is counted', async () => {
  await enter('CLEAN', [bath])
  const wash = button('14')
  // The bath is task 8, so the bubble sends need 7, which the bathroom turns into the pulse of
  // button 14.
  tap(page._menu.img_qipao)
  await clock.advance(700)
  expect(wash.scaleX).toBeGreaterThan(1.05)
  expect(button('13').scaleX).toBe(1)
  tap(wash)
  expect(wash.scaleX).toBe(1)
  // Item 13 isn't in this list, so its count becomes 'x0'.
  serverSays({ [GETUSEREQUIPMENT]: [{ equipmentId: 14, counts: 3 }] })
  Brio.eventBus.event(UPDATEDAOJU)
  await comes(() => [countOf('14'), countOf('13')], ['x3', 'x0'])
})

test('food flies from its plate to the pet, which holds it', async () => {
  await enter('EATMODE', [fruit])
  await comes(() => countOf('4'), 'x2')
  const { img_fly: food, ske_jingling: pet } = page as EatMode
  const held = vi.spyOn(pet, 'changeSkin')
  const plate = button('4')
  // The food rests at the pet's mouth in the layout. It is moved to the plate for the flight and
  // has to end up here again.
  const mouth = food.x
  tap(plate)
  // Plate and food are compared on the stage, as their own coordinates need not share an origin.
  expect([food.visible, food.toStage().x]).toEqual([true, plate.toStage().x])
  expect(food.skin).toBe(plate.getChildByName<Image>('img')!.skin)
  await comes(() => held.mock.calls, [['apple']])
  expect(food.x).toBe(mouth)
  await comes(() => food.visible, false)
})

test('each tab shows its food, and its pulse stops with the first of it', async () => {
  await enter('EATMODE', [vegetables])
  const table = page as EatMode
  tap(table._menu.img_qipao)
  // Opening the tab isn't enough to end its pulse; tapping a vegetable is, even though 7 isn't in
  // stock.
  tap(table._vegetables)
  await clock.advance(700)
  expect([table.box_fruit, table.box_vegetables, table.box_drinks].map(({ visible }) => visible)).toEqual([
    false,
    true,
    false,
  ])
  expect(table._vegetables.scaleX).toBeGreaterThan(1.05)
  tap(button('7'))
  expect(table._vegetables.scaleX).toBe(1)
})

test('an item serves the task that is open now, by its whole id', () => {
  const tasks = [
    { taskId: 5, isShow: false, equipments: '4' },
    { taskId: 8, isShow: true, equipments: '14,15' },
  ] as never[]
  // -1 means that the item serves the open task; otherwise the id of that task is returned. '4'
  // belongs to a task that isn't shown, and '1' is merely a part of '14', so both give 8.
  expect(['14', '4', '1'].map((item) => getDangQianRenWu(tasks, item))).toEqual([-1, 8, 8])
  // -2 tells that there is no task at all.
  expect(getDangQianRenWu([], '4')).toBe(-2)
})
