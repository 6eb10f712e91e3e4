/*
 * Runs the framework against a recording engine and phone, and checks what survives a shutdown,
 * what a failed page costs, and how the shell's messages are answered. Each test starts with a
 * fresh phone and engine. shutDown and restart are then used in turn: the phone stays the same
 * between them, so its memory carries the saved state over to a new engine.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../engine/common'
import { E_UI_TYPE, mantle } from '.'
import { CUIManager } from './CUIManager'
import { connect, Engine, open, Page, Phone, request, start } from './fixture'
import type { PageView } from './ui'

const { STATIC_BACK, LAYER_2, TIPS } = E_UI_TYPE
let phone: Phone
let engine: Engine

beforeEach(async () => {
  clock.hold()
  await clock.advance(1000)
  phone = new Phone()
  await connect(phone)
  // Ends what the test before has left running; otherwise init would return early and ignore the
  // new engine.
  await mantle.destroy()
  engine = new Engine()
  await start(engine)
  // Drops the messages of the start itself, so that tests see their own.
  phone.sent = []
})

/**
 * Page names from the lowest level to the highest, and in the order of the list within a level.
 */
const names = () => mantle.debugGetUIManager().pages.flatMap((level) => level.map((record) => record.getData().page))

const shutDown = async (data?: object) => {
  // Emptied first, so that the answer to an earlier shutdown cannot satisfy the wait below.
  phone.sent = []
  phone.tell('action_shutdown_h5_ui', data)
  await vi.waitFor(() => expect(phone.actions().at(-1)).toBe('action_shutdown_h5_ui'))
}

/**
 * Does not end a running framework: without a shutdown or destroy before it, init returns early
 * with recover true.
 */
const restart = () => {
  phone.sent = []
  engine = new Engine()
  return start(engine)
}

/** A page that is ready as soon as it has its data. */
class Ready extends Page {
  override setPageData(...args: Parameters<Page['setPageData']>): void {
    super.setPageData(...args)
    this.resp.pagePrepared()
  }
}

/**
 * Fails after its load went well, when it is given its data. A name in `broken` fails earlier, in
 * the load.
 */
class Dead extends Page {
  override setPageData(): void {
    throw new Error('expected here')
  }
}

test('a first start finds nothing to restore', async () => {
  await mantle.destroy()
  expect(await restart()).toEqual({ recover: false })
  expect(phone.actions()).not.toContain('action_page_prepared')
  // Nothing was shut down in between, so this is the early return of init and not a recovery.
  expect(await restart()).toEqual({ recover: true })
})

test.each([false, true])('a shutdown keeps pages and app data for the next start (wrapped: %s)', async (wrapped) => {
  await open('back', STATIC_BACK)
  await open('A', LAYER_2, { params: { id: 7 }, playTrans: true })
  // its buttons would be dead
  await open('alert', LAYER_2, { params: { run: () => 1 } })
  await open('part', LAYER_2, { notSaved: true })
  // The orders run against the order of opening: B opens first with 2, C second with 1.
  await open('B', LAYER_2, { recoverOrder: 2 })
  const view = await open('C', LAYER_2, { recoverOrder: 1 })
  await shutDown()
  // The page learns from the parameter that it closes because of a shutdown.
  expect(view.told.at(-1)).toEqual(['close', { shutdownUI: true }])
  expect(engine.done.slice(-2)).toEqual(['dispose', 'clear'])

  if (wrapped) {
    // Gives the value inside an object under its own key: custom_state comes as { custom_state: {
    // level: 3 } }. Both forms have to be understood.
    phone.replies.getLocalData = ({ key }) => {
      const value = phone.memory.get(key as string)
      return { returnCode: value ? 0 : 300, value: { [key as string]: value } }
    }
  }
  class Counting extends Engine {
    override pages = { back: Ready, A: Ready, B: Ready, C: Ready }
  }
  phone.sent = []
  engine = new Counting()
  expect(await start(engine)).toEqual({ recover: true })
  // The background leads, then C with order 1, B with order 2, and A, which names no order. The
  // pages 'alert' and 'part' were not saved.
  expect(engine.done.filter((what) => what.startsWith('load'))).toEqual(['load back', 'load C', 'load B', 'load A'])
  expect(mantle.getPage<Page>(request('A'))!.mPageNode!.told).toEqual([{ id: 7 }])
  // The app's own data is back before the result of the lesson is asked for.
  expect(engine.restored).toEqual([{ key: 'custom_state', value: { level: 3 } }, 'course'])
  // Four pages report that they are ready, but the shell hears it once.
  expect(phone.actions().filter((action) => action === 'action_page_prepared')).toHaveLength(1)
  // A was opened with playTrans, yet its transition is not played again when it is restored.
  expect(phone.actions()).not.toContain('cross')
})

test('a page that was opened again with the answer of its first opening comes back, too', async () => {
  const { mParamRespOpenUI: answer } = (await open('A')) as PageView
  // The answer serves as a request twice, first to close the page and then to open it again.
  await mantle.closeUI(answer!)
  await mantle.openUnguarded(answer!)
  await shutDown()
  expect(await restart()).toEqual({ recover: true })
  expect(names()).toEqual(['A'])
})

// The shell may send the flag as a number or as text. Pages above the background close before the
// state is saved, so they are missing from it.
test.each([1, '1'])('with returnToMain %j only the background stays', async (returnToMain) => {
  await open('back', STATIC_BACK)
  await open('A')
  await shutDown({ returnToMain })
  await restart()
  expect(names()).toEqual(['back'])
})

test('a page that cannot be saved costs all pages but not the login, and no older state comes back', async () => {
  await open('A')
  await shutDown()
  await restart()
  const params: { self?: object } = {}
  await open('B', LAYER_2, { params })
  // Closes a circle after the page has opened. Opening works, but the params can no longer be
  // saved.
  params.self = params
  engine.app = { level: 4 }
  await shutDown()
  expect(await restart()).toEqual({ recover: false })
  expect(names()).toEqual([])
  // Level 4 proves that the app's data of this shutdown was saved, and not left over from the
  // first one at level 3. No 'course' follows, since no pages were recovered.
  expect(engine.restored).toEqual([{ key: 'custom_state', value: { level: 4 } }])
})

// A on LAYER_1 is the lowest page and comes back, so the failures above it are bearable. Dead
// fails on its data, 'missing' in its load, and both drop out.
test('a page that does not come back closes, and costs neither the others nor the result of the lesson', async () => {
  const { LAYER_1 } = E_UI_TYPE
  await open('A', LAYER_1)
  for (const page of ['dead', 'missing', 'opener', 'opened']) await open(page)
  await shutDown()
  phone.sent = []
  engine = new Engine()
  engine.broken.add('missing')
  class Opener extends Page {
    override setPageData(): void {
      // Opens a page that is in the saved list as well; it has to end up open once.
      mantle.openUnguarded(request('opened'))
    }
  }
  engine.pages = { dead: Dead, opener: Opener }
  expect(await start(engine)).toEqual({ recover: true })
  await vi.waitFor(() => expect(names()).toEqual(['A', 'opener', 'opened']))
  expect(engine.done).toContain('free dead')
  expect(phone.actions().at(-1)).toBe('action_page_prepared')
  expect(engine.restored).toContain('course')
})

// Here the failing page is itself the lowest above the background, so A, which was opened over it,
// stays away although it could load.
test('without the lowest page, to which the others lead back, none comes back', async () => {
  await open('back', STATIC_BACK)
  for (const page of ['dead', 'A']) await open(page)
  await shutDown()
  engine = new Engine()
  engine.pages = { dead: Dead }
  await start(engine)
  expect(names()).toEqual(['back'])
})

test.each([
  ['stopMusic', () => mantle.stopMusic(), []],
  ['playMusic', () => mantle.playMusic('B.mp3'), ['B.mp3']],
])('when several pages come back, only what the last one asks of the music counts: %s', async (_, ask, heard) => {
  await open('A')
  await open('B')
  await shutDown()
  class Loud extends Page {
    override setPageData(): void {
      mantle.playMusic('A.mp3')
    }
  }
  class Last extends Page {
    override setPageData(): void {
      ask()
    }
  }
  phone.sent = []
  engine = new Engine()
  engine.pages = { A: Loud, B: Last }
  // Holds the last page back while the clock runs for a second. Music that the first page asked
  // for would have time to start, and would show up among the messages.
  const comes = engine.hold('B')
  const back = start(engine)
  await vi.waitFor(() => expect(engine.done).toContain('load B'))
  await clock.advance(1000)
  comes()
  await back
  await clock.advance(16)
  const asked = phone.sent.map(({ data }) => data as { action?: string; url?: string })
  // Collects the addresses of the playMusic requests. With stopMusic as the last wish the list is
  // empty, so A.mp3 was not even started for a moment.
  expect(asked.flatMap(({ action, url }) => (action === 'playMusic' ? url : []))).toEqual(heard)
})

test('what lay below a page that does not come back is seen', async () => {
  await open('A', E_UI_TYPE.LAYER_1)
  await open('dead')
  await shutDown()
  engine = new Engine()
  engine.pages = { dead: Dead }
  await start(engine)
  // The failed page lay on the higher layer and must not leave A hidden.
  expect(mantle.getPage<Page>(request('A', E_UI_TYPE.LAYER_1))!.mPageNode!.visible).toBe(true)
})

// The helper waits for the answer to the shutdown, so it is the whole check.
test('the answer to a shutdown comes whatever fails', async () => {
  engine.dispose = () => {
    throw new Error('expected here')
  }
  await shutDown()
})

test('the shell hides, shows and refreshes the pages', async () => {
  const view = await open('A')
  await open('tip', TIPS)
  await mantle.closeUI({ type: TIPS })
  engine.done = []
  phone.sent = []
  const order = ['hide_ui', 'show_ui', 'flush_top_ui', 'return_to_main'].map((name) => `action_${name}`)
  // Sent without waiting, so four actions are under way at once. Their answers may come in any
  // order, which is why both lists are sorted below.
  for (const action of order) phone.tell(action)
  const answers = order.map((action) => `${action}_success`)
  await vi.waitFor(() => expect(phone.actions().toSorted()).toEqual(answers.toSorted()))
  expect(engine.done.slice(0, 2)).toEqual(['hide', 'show'])
  // The first entry is the empty params of the opening, 'unfold' comes from the refresh, and
  // 'close' from the return to main. The tip left no trace on the page.
  expect(view.told).toEqual([{}, 'unfold', 'close'])
})

test('the shell opens pages that were named before', async () => {
  const page = request('A')
  const ask = (name: string) => phone.tell('action_open_view', { module: 'm', page: name, param: { x: 1 } })
  mantle.addPreDefineUI(page)
  // Nobody has named this page before, so the request is logged and gets no answer.
  ask('unknown')
  ask('A')
  await vi.waitFor(() => expect(phone.actions().at(-1)).toBe('action_open_view_success'))
  // The page is already open, so this second request fails.
  ask('A')
  await vi.waitFor(() => expect(phone.actions().at(-1)).toBe('action_failed'))
  expect(phone.sent.at(-1)?.data).toMatchObject({ code: 100, action: 'action_open_view', param: { x: 1 } })
  // One request to open the view, one success and one failure; the unknown page added nothing.
  expect(phone.actions()).toHaveLength(3)
  mantle.removePreDefineUI(page)
  expect(mantle.getPreDefine(page)).toBeUndefined()
})

// In both cases opening fails and no page is left. A return code other than 0 is reported to the
// shell as a failure; a view that the shell opens natively is not.
test.each([
  { reply: { type: 'H5', returnCode: 5 }, text: 'brio requestOpenView 返回值不为0, 为5, 打开A失败', told: true },
  { reply: { type: 'native', returnCode: 0 }, text: '打开原生页面', told: false },
])('the shell answers $reply', async ({ reply, text, told }) => {
  phone.replies.requestOpenView = () => reply
  await expect(open('A', LAYER_2, { playTrans: true })).rejects.toThrow(text)
  expect(names()).toEqual([])
  const crosses = phone.sent.filter(({ action }) => action === 'cross').map(({ data }) => data)
  // The transition that was begun has to end although the page does not come.
  expect(crosses).toEqual([{ action: 'show' }, { action: 'hide' }])
  const failed = phone.sent.filter(({ action }) => action === 'action_failed').map(({ data }) => data)
  expect(failed).toEqual(told ? [{ code: 100, msg: text, action: 'H5要求打开页面', param: {} }] : [])
})

test('a start that failed can be tried again', async () => {
  await mantle.destroy()
  phone.sent = []
  // Fails for one call, so the second try below runs the real method.
  vi.spyOn(CUIManager.prototype, 'init').mockRejectedValueOnce(new Error('no room'))
  await expect(restart()).rejects.toBeUndefined()
  expect(phone.sent.find(({ action }) => action === 'action_failed')?.data).toMatchObject({ code: 10, msg: 'no room' })
  expect(await restart()).toEqual({ recover: false })
  await open('A')
  // nothing of the first try listens any more
  phone.sent = []
  phone.tell('action_hide_ui')
  await vi.waitFor(() => expect(phone.actions()).toEqual(['action_hide_ui_success']))
})
