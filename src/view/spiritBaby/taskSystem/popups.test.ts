/*
 * Opens the popups of the pet's world and drives them by taps, with prepared server answers and an
 * engine clock that is moved by hand. `startPet` runs before each test; then a page is shown,
 * tapped, and judged by what follows: pages built or closed, requests sent, events heard and
 * values left in `Global`. Effects that come later than the tap are awaited with `comes`. The talk
 * tests and the reward test share one `callback`, so its calls must be cleared before they are
 * counted.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { isOpen } from '../../../core'
import { built, serverSays } from '../../../core/fixture'
import { comes, show, tapSoon, told } from '../../../core/pageFixture'
import { type Class, clock, type Label, loadFont, type Node } from '../../../engine'
import { tap, tapAt, tapOn } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { REWORD_TYPE, TASK_BTN_TYPE, TASK_UI_TYPE, UPDATEDAOJU } from '../constants'
import { startPet } from '../fixture'
import { Global } from '../Global'
import { PageConfig, type PageKey, PictureBookHomeConfig } from '../PageConfig'
import type { TalkParam } from '../SpiritViewUtil'
import { upgradeWay } from '../tbSprite/upgradeWay'
import { PictureBookPanel } from './PictureBookPanel'
import { pkGameClose } from './pkGameClose'
import { pkMainReward } from './pkMainReward'
import { SpiritLuckyStar } from './SpiritLuckyStar'
import { SpiritReword } from './SpiritReword'
import { SpiritTalk } from './SpiritTalk'
import { SpiritTaskPanel } from './SpiritTaskPanel'
import { SpirteGetItems } from './SpirteGetItems'
import type { TaskPanelCard } from './TaskPanelCard'

const { TAST_PANEL, SENDLUCKYSTAR, PICUREBOOK_READ_RECORD_SPRITE, PICTURE_BOOK_CATEGORY_LIST_SPRITE } = PROTO_SPIRITBABY

beforeEach(startPet)

// ---- talk

const { HAODE, SANJIAO, TIAOZHAN } = TASK_BTN_TYPE
const callback = vi.fn()

/**
 * Opens the page that the talk names as its `callPage` first, then the talk itself. What a test
 * passes in `param` replaces the defaults, as it is spread last.
 */
const say = async (param: Partial<TalkParam>) => {
  callback.mockClear()
  await mantle.openUI(PageConfig.MAINSPRITE)
  return show(SpiritTalk, PageConfig.SPIRITTALK, { title: '你好', callback, callPage: PageConfig.MAINSPRITE, ...param })
}

// The last column is the number of calls of `callback`. The ground beside a button closes the talk
// too, but counts as no answer: 0 calls, and yet the page goes.
test.each([
  ['its button', HAODE, 'btn_ok', 1],
  ['its button', TIAOZHAN, 'btn_ok', 1],
  ['the ground beside a button', HAODE, '_bg', 0],
  ['any place when there is an arrow', SANJIAO, '_bg', 1],
] as const)('a talk is answered by %s', async (_, btn_type, place, answers) => {
  const page = await say({ btn_type })
  // The arrow and the button exclude each other: SANJIAO shows the arrow, the other two types show
  // the button.
  expect([page.img_jiantou.visible, page.btn_ok.visible]).toEqual([btn_type === SANJIAO, btn_type !== SANJIAO])
  tap(page[place])
  expect(callback).toHaveBeenCalledTimes(answers)
  await comes(() => isOpen(PageConfig.SPIRITTALK), false)
})

// `answers` serves twice: as the number of calls and, negated, as whether the talk is still open.
// The row with 1 expects [1, false], the rows with 0 expect [0, true].
test.each([
  ['bubble', HAODE, 0, 500, 630],
  ['bubble', SANJIAO, 1, 500, 630],
  ['mascot', HAODE, 0, 1234, 520],
])('a tap on the %s itself closes no talk with a button (%i)', async (_, btn_type, answers, x, y) => {
  await say({ btn_type })
  tapAt(x, y)
  // A talk that stays open gives no change to wait for, so a wrong close gets 50 ms to happen
  // before the look.
  await clock.advance(50)
  expect([callback.mock.calls.length, isOpen(PageConfig.SPIRITTALK)]).toEqual([answers, !answers])
})

test('words that need two lines fill both', async () => {
  // machines without Chinese letters measure boxes, which are narrower
  await loadFont()
  const { lines } = (await say({ title: '您还没有精灵，完成升阶考验即可获得精灵种子！' }))._lable
  // Exactly two lines, each longer than 8 characters. The title has 22 characters, and a break
  // right after its comma would leave only 7 in the first line and fail here.
  expect(lines.map(({ length }) => length > 8)).toEqual([true, true])
})

test('a finger that keeps tapping as the mascot begins to speak closes the talk only after a pause', async () => {
  // The first tap falls before the talk is there, and the next ones hit the same place once it is
  // open.
  tapAt(600, 300)
  await say({ btn_type: SANJIAO })
  await tapOn([600, 300], 10)
  expect(callback).not.toHaveBeenCalled()
  // These 400 ms without a tap are the pause; after them a single tap at the same place is enough.
  await clock.advance(400)
  tapAt(600, 300)
  expect(callback).toHaveBeenCalledOnce()
})

test('a challenge leads to the arena with the item to win', async () => {
  const page = await say({ btn_type: TIAOZHAN, type: TASK_UI_TYPE.JINGJICHANG, id: 13 })
  expect(page.btn_label.text).toBe('挑战')
  tap(page.btn_ok)
  await comes(() => built.at(-1), 'new_pkmain')
  // The item's id travels from the talk to the arena through `Global`. The index is checked for
  // its lower bound alone.
  expect([Global.saveGetItemId, Global.IsGetItem, Global.saveRamdomIndex >= 0]).toEqual([13, false, true])
  expect(isOpen(PageConfig.MAINSPRITE)).toBe(false)
})

// Columns: the server's answer, the page built last, and how often UPDATEDAOJU is raised. A star
// that shines raises nothing at this point, since its items are counted when the child takes it,
// as the next test shows.
test.each([
  ['shines', { isSuccess: true, equipmentId: 7 }, 'SpiritLuckyStar', 0],
  ['does not come, and the items are counted anew', { isSuccess: false }, 'SpiritTalk', 1],
  ['gets lost on its way, and the items are counted anew', new Error('offline'), 'SpiritTalk', 1],
])('the lucky star %s', async (_, star, last, counts) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const counted = vi.fn()
  Brio.eventBus.on(UPDATEDAOJU, null, counted)
  // Runs even when an expectation fails. The event bus is shared, so a listener left on it would
  // still hear the events of later tests.
  onTestFinished(() => void Brio.eventBus.off(UPDATEDAOJU, null, counted))
  const sent = serverSays({ [SENDLUCKYSTAR]: star })
  const page = await say({ btn_type: SANJIAO, type: TASK_UI_TYPE.LUNCKYSTART, id: 7 })
  tap(page)
  // The `id` of the talk is sent as `equipmentId`.
  expect(sent).toHaveBeenLastCalledWith(SENDLUCKYSTAR, { equipmentId: 7 })
  // Page and event are compared as one value, because both come some time after the tap.
  await comes(() => [built.at(-1), counted.mock.calls.length], [last, counts])
})

test('a child who takes the lucky star has its items counted anew', async () => {
  const counted = vi.fn()
  Brio.eventBus.on(UPDATEDAOJU, null, counted)
  const page = await show(SpiritLuckyStar, PageConfig.SPIRITLUCKYSTAR, { equipmentId: 7 })
  // The item's id picks its picture: 7 leads to img_d7.png.
  expect(page.img_wupin.skin).toMatch(/img_d7\.png$/)
  tap(page.btn_ok)
  // The listener goes right after the tap, so the one call proves that the event is raised within
  // the tap and doesn't wait for the page to close.
  Brio.eventBus.off(UPDATEDAOJU, null, counted)
  expect(counted).toHaveBeenCalledTimes(1)
  await comes(() => isOpen(PageConfig.SPIRITLUCKYSTAR), false)
})

// ---- tasks

const task = (more: object) => ({
  taskId: 5,
  taskName: '喂水果',
  goldCount: 5,
  experiences: '10,20',
  finishCount: 1,
  progressCount: 3,
  isFinish: false,
  isShow: true,
  equipments: '4',
  ...more,
})

/**
 * The answer has to be prepared before the panel opens and asks for it. The half second afterwards
 * lets the opening end, so that the box is seen at its full scale.
 */
const showTasks = async (data: unknown) => {
  serverSays({ [TAST_PANEL]: data })
  const page = await show(SpiritTaskPanel, PageConfig.SPIRIT_BABY_TASK_PANEL)
  await clock.advance(500)
  return page
}

test('open and finished tasks are listed under the message', async () => {
  // The second task is neither open nor finished and must be left out. The third is hidden but
  // finished, and stays in the list.
  const taskInfoList = [task({}), task({ isShow: false }), task({ isShow: false, isFinish: true })]
  const page = await showTasks({ taskInfoList, finishMsg: '休息一会儿吧' })
  // Two tasks and, before them, the card with the message.
  expect(page._list.array).toHaveLength(3)
  expect([page._box_container.scaleX, page._list.scrollBar.visible]).toEqual([1, false])
  const [message, first, last] = page._list.cells as TaskPanelCard[]
  // The message uses a card of the same kind as the tasks, with `box_time` shown in place of
  // `box_content`.
  expect([message!.box_time.visible, message!.box_content.visible]).toEqual([true, false])
  expect(message!.lab_time.text).toBe('休息一会儿吧')
  // 1 of 3 steps is written as 33%, and '10,20' shows its first number.
  expect([first!._lab_progress.text, first!._img_progress.width, first!._lab_jingyan.text]).toEqual(['33%', 77, '10'])
  expect([first!._lab_title.text, first!._lab_gold.text]).toEqual(['喂水果', '5'])
  expect([first!, last!].map((card) => [card._bt_go.visible, card.btn_finish.visible])).toEqual([
    [true, false],
    [false, true],
  ])
})

// An empty list, an answer without content and a failed request each have words of their own, and
// all three close the panel.
test.each([
  ['an empty list', { taskInfoList: [] }, '没有任务数据'],
  ['nothing', undefined, '请求任务数据，数据异常'],
  ['a refusal', new Error('offline'), '请求任务数据失败'],
])('%s closes the panel with a message', async (_, data, content) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await showTasks(data)
  await told(content)
  await comes(() => isOpen(PageConfig.SPIRIT_BABY_TASK_PANEL), false)
})

// Columns: the task, the page open before, the scene that is built, and whether the page before
// stays. Task 9 stays in CLEAN, which is its scene already; task 2 has no scene, so nothing
// changes behind the panel.
test.each([
  [5, 'MAINSPRITE', 'EatMode', false],
  [8, 'MAINSPRITE', 'cleanMode', false],
  [9, 'CLEAN', 'cleanMode', true],
  [2, 'MAINSPRITE', undefined, true],
] as const)('task %i leads from %s to its scene', async (taskId, from, scene, stays) => {
  await mantle.openUI(PageConfig[from])
  const page = await showTasks({ taskInfoList: [task({ taskId })] })
  tap((page._list.cells[0] as TaskPanelCard)._bt_go)
  await comes(() => isOpen(PageConfig.SPIRIT_BABY_TASK_PANEL), false)
  // The talk about the lucky star is prepared on its `PageConfig` entry, with the task's item:
  // `equipments: '4'` becomes the number 4.
  expect(PageConfig.SPIRITTALK.params).toMatchObject({ id: 4, btn_type: SANJIAO, type: TASK_UI_TYPE.LUNCKYSTART })
  expect([built.find((name) => /Mode$/.test(name)), isOpen(PageConfig[from])]).toEqual([scene, stays])
})

test.each([
  [1, 'TBONE'],
  [4, 'EATMODE'],
  [13, 'CLEAN'],
] as const)('item %i is used in its scene, which takes the place of the game once it is there', async (item, scene) => {
  Global.saveGetItemId = item
  await mantle.openUI(PageConfig.NEW_PKMAIN)
  await mantle.openUI(PageConfig.GAME_1)
  const page = await show(SpirteGetItems, PageConfig.SPIRTEGETITEMS)
  expect(page.img_wupin.skin).toContain(`img_d${item}.png`)
  // `next` is the page of the scene under test. It stands last in `openPages`, after the three
  // pages that it replaces.
  const { NEW_PKMAIN, GAME_1, SPIRTEGETITEMS, [scene]: next } = PageConfig
  const openPages = () => [NEW_PKMAIN, GAME_1, SPIRTEGETITEMS, next].map(isOpen)
  vi.spyOn(console, 'error').mockReturnValue()
  // Fails once; the second tap reaches the real `switchUI` again.
  vi.spyOn(mantle, 'switchUI').mockRejectedValueOnce(new Error('expected here'))
  tap(page.btn_use)
  await clock.advance(1000)
  // After the failed switch everything is still open, so the child isn't left without a page and
  // can tap the same button again.
  expect(openPages()).toEqual([true, true, true, false])
  tap(page.btn_use)
  await comes(openPages, [false, false, false, true])
})

// The calculation lies on two pages, and `className` names the one with the open question. Without
// a `className` the popup leads back to the map instead.
test.each([
  ['an observation game', ['GAME_1'], undefined],
  ['a calculation', ['CALCULATE', 'GAMEMODE1_1'], 'GAMEMODE1_1'],
] as const)('%s is given up when the child confirms it', async (_, keys, className) => {
  const pages = keys.map((key) => PageConfig[key])
  for (const page of pages) await mantle.openUI(page)
  // Asked twice, because the first answer closes the popup: cancelling leaves the game's pages
  // open, confirming closes them too.
  const ask = () => show(pkGameClose, PageConfig.PKGAMECLOSE, { className })
  tap((await ask()).btn_canle)
  await comes(() => [PageConfig.PKGAMECLOSE, ...pages].map(isOpen), [false, ...pages.map(() => true)])
  const { btn_ok } = await ask()
  await tapSoon(() => btn_ok)
  await comes(() => [PageConfig.PKGAMECLOSE, ...pages].some(isOpen), false)
})

test.each<[PageKey, Class<Node>, button: string]>([
  ['UPGRADE_WAY', upgradeWay, 'btn_close'],
  ['SPIRIT_BABY_TASK_PANEL', SpiritTaskPanel, '_bt_close'],
  ['PKMAINREWARD', pkMainReward, 'btn_ok'],
])('%s closes at a tap', async (key, Made, button) => {
  const page = await show(Made, PageConfig[key])
  // The buttons are given as plain strings, which the types of the pages don't accept as keys,
  // hence `Reflect.get`.
  await tapSoon(() => Reflect.get(page, button))
  await comes(() => isOpen(PageConfig[key]), false)
})

test('a long place in the arena shrinks into the room between the words', async () => {
  const reward = { rankingNum: 1000, gameReward: [{ rewardCount: 30 }] }
  const { label_mingci, label_jinbi } = await show(pkMainReward, PageConfig.PKMAINREWARD, reward)
  expect([label_mingci.text, label_jinbi.text]).toEqual(['1000', '30'])
  // 70 is the room between the words; a place with four digits must stay below it.
  expect(label_mingci.textWidth).toBeLessThan(70)
})

// ---- what no page opens yet

test('rewards stand in a row, and the page that opened the popup is called back', async () => {
  await mantle.openUI(PageConfig.MAINSPRITE)
  const rewords = [REWORD_TYPE.EXPERIENCE, REWORD_TYPE.GOLD, REWORD_TYPE.GOLD].map((type) => ({ type, count: 5 }))
  const page = await show(SpiritReword, PageConfig.SPIRIT_BABY_REWORD, {
    rewords,
    noticeWord: '获得-#ff0000|奖励',
    callback,
    callPage: PageConfig.MAINSPRITE,
  })
  const at = (box: Node) => box.children.map(({ x }) => x)
  // The boxes stand 130 apart, and the row ends 90 after the start of the last one: 260 + 90 =
  // 350.
  expect([page._lab_title.text, page._box_reword.width, at(page._box_reword)]).toEqual(['任务奖励', 350, [0, 130, 260]])
  // `|` parts the notice into labels, and `-` gives a part its colour. The second part names none
  // and gets the default, #984E20.
  expect(page._box_labels.children.map((label) => (label as Label).color)).toEqual(['#ff0000', '#984E20'])
  // Earlier tests have used the same mock, so the count starts anew just before the tap.
  callback.mockClear()
  await tapSoon(() => page._bt_ok)
  await vi.waitFor(() => expect(callback).toHaveBeenCalledTimes(1))
})

test('coins lead to the picture books, also for a child who has read none', async () => {
  serverSays({
    [PICUREBOOK_READ_RECORD_SPRITE]: new Error('offline'),
    [PICTURE_BOOK_CATEGORY_LIST_SPRITE]: [{ id: 1 }],
  })
  const page = await show(PictureBookPanel, PageConfig.PICTUREBOOKPANEL)
  tap(page.btn_ok)
  await comes(() => built.at(-1), 'PictureBookHome')
  // The failed reading record turns into an empty object, while the categories arrive as the
  // server sent them.
  expect(PictureBookHomeConfig.params).toMatchObject({ data: { recordData: {}, categoryListData: [{ id: 1 }] } })
})
