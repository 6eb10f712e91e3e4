/*
 * Checks how pages open, fold, close and replace each other, and that files are loaded once and
 * freed in time. The tests drive `mantle` against a fake engine whose `done` list records loads,
 * frees and touch switches in order, so most expectations are about that list or about the page
 * names on a level. `engine.hold` keeps a file back until the returned function is called, and
 * `engine.broken` makes a load fail. Time stands still unless a test advances the clock, which
 * makes the double-tap limit exact.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../engine/common'
import { E_UI_TYPE, mantle, Refusal } from '.'
import { connect, Engine, open, Page, request, start } from './fixture'

const { STATIC_BACK, LAYER_1, LAYER_2, LAYER_3, TIPS, STATIC_TOP, TRANSLATE } = E_UI_TYPE
let engine: Engine

// The double-tap guard lives in a module variable that `destroy` doesn't reach. The advance by
// 1000 ms lets it lapse, since a gap of exactly 1000 is no longer below the limit; otherwise a
// test could be refused the page that the one before it opened last.
beforeEach(async () => {
  clock.hold()
  await clock.advance(1000)
  await connect()
  await mantle.destroy()
  engine = new Engine()
  await start(engine)
})

/**
 * Page names of one level from bottom to top, in the order in which the manager keeps them.
 */
const names = (type: E_UI_TYPE) =>
  mantle.debugGetUIManager().pages[type]!.map(({ mParamReqOpenUI }) => mParamReqOpenUI.page)

test('a page gets its defaults, its data and its services', async () => {
  // An explicit undefined has to be replaced too, and the defaults are written into the caller's
  // own request, which is why `req` is checked below.
  const req = { ...request('A'), zOrder: undefined }
  await mantle.openUI(req)
  const view = mantle.getPage<Page>(req)!.mPageNode!
  expect(view.told).toEqual([{}])
  expect(req).toMatchObject({ zOrder: 0, resolution: 1, params: {} })
  expect(engine.done).toEqual(['no touch', 'load A', 'touch'])

  const order: string[] = []
  // Each disposer notes the engine's latest entry at the moment it runs. `before touch` means that
  // nothing has been freed yet, `after free A` that the view is already gone.
  view.resp.addDisposeBeforePageRemove({ dispose: () => order.push(`before ${engine.done.at(-1)}`) })
  view.resp.addDisposeAfterPageRemove({ dispose: () => order.push(`after ${engine.done.at(-1)}`) })
  const heard: unknown[] = []
  view.resp.onMessage('hi', (data) => heard.push(data))
  const early = view.resp.onMessage('hi', () => heard.push('never'))
  early.dispose()
  mantle.sendMessageSyn({ messageName: 'hi', data: 1 })
  await mantle.closeSelfUI(view)
  mantle.sendMessageSyn({ messageName: 'hi', data: 2 })
  // Just the first message arrives: the second is sent after the page has closed, which ends its
  // subscriptions. The listener disposed by hand hears neither.
  expect(heard).toEqual([1])
  expect(order).toEqual(['before touch', 'after free A'])
  expect(view.told.at(-1)).toBe('close')
  // The rejection is a bare string, hence `toBe` and not `toThrow`.
  await expect(mantle.closeSelfUI(view)).rejects.toBe('closeSelfUI - 关闭页面失败')
})

test('a page folds the page levels below it, and no others', async () => {
  const back = await open('back', STATIC_BACK)
  const login = await open('login', LAYER_1)
  const home = await open('home', LAYER_2)
  const list = await open('list', LAYER_2)
  expect([back, login, home, list].map(({ visible }) => visible)).toEqual([true, false, true, true])
  // `fold` comes once, although two pages have opened on the level above; a level that is hidden
  // already isn't told again.
  expect(login.told).toEqual([{}, 'fold'])
  await open('top', LAYER_3)
  const tip = await open('tip', TIPS)
  expect([login, home, list, tip].map(({ visible }) => visible)).toEqual([false, false, false, true])
  // a new page brings its own level back
  const other = await open('other', LAYER_1)
  expect([login.told, other.told]).toEqual([[{}, 'fold', 'unfold'], [{}]])
})

test('closing shows the highest level that is left', async () => {
  const home = await open('home', LAYER_2)
  await open('top', LAYER_3)
  await mantle.closeUI(request('top', LAYER_3))
  expect(home.told).toEqual([{}, 'fold', 'unfold'])
  await open('cover', TRANSLATE)
  await open('top', LAYER_3)
  await mantle.closeUI({ type: LAYER_3 })
  // The cover page is still open, so emptying level 3 doesn't bring `home` back this time.
  expect(home.visible).toBe(false)
  await expect(mantle.closeUI(request('top', LAYER_3))).rejects.toThrow('关闭页面失败, 页面没有打开top')
  await expect(mantle.closeUI({ type: LAYER_3 })).rejects.toThrow('关闭层级失败, 该成绩没有打开的页面3')
})

test('pages of a level lie by zOrder, then by age; a level closes from the top', async () => {
  const closed: string[] = []
  // Equal zOrders keep the order of opening, so `third` lands above `first` but below `second`
  // with its 5. Closing the level walks that list from its end.
  for (const [page, zOrder] of Object.entries({ first: 0, second: 5, third: 0 })) {
    const view = await open(page, LAYER_2, { zOrder })
    view.onPageClose = () => closed.push(page)
  }
  expect(names(LAYER_2)).toEqual(['first', 'third', 'second'])
  await mantle.closeUI({ type: LAYER_2 })
  expect(closed).toEqual(['second', 'third', 'first'])
})

test('closing all leaves the background and what lies over every page', async () => {
  for (const type of [STATIC_BACK, LAYER_1, TIPS, STATIC_TOP, TRANSLATE]) await open(`p${type}`, type)
  await mantle.closeAllUI()
  // The names carry the level number, so this says that levels 0 and 5 keep their page while the
  // other three are emptied.
  expect(mantle.debugGetUIManager().pages.flatMap((_, type) => names(type))).toEqual(['p0', 'p5'])
})

test('atlases are shared, and go with the last page that uses them', async () => {
  await open('A', LAYER_2, { atlas: ['x.atlas'], templet: ['x.sk'] })
  // Naming the atlas twice in one request must neither load it again nor leave a count behind that
  // would keep it from being freed with B.
  await open('B', LAYER_2, { atlas: ['x.atlas', 'x.atlas'] })
  expect(engine.done.filter((what) => what.includes('x.'))).toEqual(['load x.atlas', 'load x.sk'])
  engine.done = []
  await mantle.closeUI(request('A'))
  expect(engine.done).toEqual(['free A', 'free x.sk'])
  await mantle.closeUI(request('B'))
  // The first two entries belong to closing A. A view goes before its files, so nothing on screen
  // loses its texture.
  expect(engine.done.slice(2)).toEqual(['free B', 'free x.atlas'])
})

test('an image is a slice of a loaded atlas, or counted by itself', async () => {
  await open('A', LAYER_2, { atlas: ['x.atlas'] })
  engine.done = []
  // The atlas is loaded, so its slice needs no load of its own: the list checked below holds
  // nothing but `load a.png`.
  await mantle.loadImage('x.atlas/a.png')
  const images = await Promise.all([mantle.loadImage('a.png'), mantle.loadImage('a.png')])
  expect(new Set(engine.done)).toEqual(new Set(['load a.png']))
  engine.done = []
  images[0].dispose()
  // Disposing the same handle twice counts once. Otherwise the image would be freed while the
  // second handle still uses it.
  images[0].dispose()
  expect(engine.done).toEqual([])
  images[1].dispose()
  expect(engine.done).toEqual(['free a.png'])
  engine.broken.add('b.png')
  await expect(mantle.loadImage('b.png')).rejects.toBeUndefined()
  // An empty path is turned away before the engine is asked, so it leaves no entry in the list.
  await expect(mantle.loadImage('')).rejects.toBeUndefined()
  expect(engine.done).toEqual(['free a.png', 'load b.png'])
})

// The two cases fail at different stages: while the files load, and when the view is built. In
// both, `y.atlas` did load and has to be given back, and the touch block is lifted in a `finally`.
test.each(['x.atlas', 'A'])('an open that fails at %s leaves nothing behind', async (what) => {
  engine.broken.add(what)
  await expect(open('A', LAYER_2, { atlas: ['x.atlas', 'y.atlas'] })).rejects.toThrow(`no ${what}`)
  expect(mantle.getPage(request('A'))).toBeUndefined()
  expect(engine.done).toContain('free y.atlas')
  expect(engine.done.at(-1)).toBe('touch')
})

test('a page may ask again for an atlas that failed', async () => {
  const view = await open('A')
  engine.broken.add('x.atlas')
  await expect(view.resp.loadAtlas(['x.atlas'])).rejects.toThrow('no x.atlas')
  engine.broken.clear()
  await view.resp.loadAtlas(['x.atlas'])
  await mantle.closeUI(request('A'))
  // After the three entries of opening A there are two loads but one free: the failed attempt is
  // not remembered as a loaded file, nor counted as a use.
  expect(engine.done.slice(3)).toEqual(['load x.atlas', 'load x.atlas', 'free A', 'free x.atlas'])
})

test('a page that closes while it loads, and opens anew, is built once', async () => {
  const arrive = engine.hold('x.atlas')
  const req = request('A', LAYER_2, { atlas: ['x.atlas'] })
  const first = mantle.openUI(req)
  await vi.waitFor(() => expect(engine.done).toContain('load x.atlas'))
  await mantle.closeUI(req)
  // Moves past the double-tap limit, so that the second open is judged by the state of the page
  // alone.
  await clock.advance(1000)
  const second = mantle.openUI(req)
  arrive()
  // The first open took its page record before it began to wait. It therefore finds its own record
  // closed and doesn't build the view for the one that the second open has registered.
  await expect(first).rejects.toThrow('页面实体不存在:A')
  await second
  expect(engine.done.filter((what) => what === 'load A')).toHaveLength(1)
  // the atlas that the first open had asked for serves the second
  expect(engine.done).not.toContain('free x.atlas')
  await mantle.closeUI(req)
  expect(engine.done.at(-1)).toBe('free x.atlas')
})

test('a file that arrives after its page has closed is freed', async () => {
  const arrive = engine.hold('x.atlas')
  const opened = open('A', LAYER_2, { atlas: ['x.atlas'] })
  await vi.waitFor(() => expect(engine.done).toContain('load x.atlas'))
  await mantle.closeUI(request('A'))
  arrive()
  await expect(opened).rejects.toThrow()
  expect(engine.done).toContain('free x.atlas')
})

test('a page that closes while it is built leaves no view behind', async () => {
  // Here the view itself is held back, not a file, so the page closes after its build has begun.
  // The finished view has to be freed since no page will take it.
  const arrive = engine.hold('A')
  const opened = open('A')
  await vi.waitFor(() => expect(engine.done).toContain('load A'))
  await mantle.closeUI(request('A'))
  arrive()
  await expect(opened).rejects.toBeInstanceOf(Refusal)
  expect(engine.done).toContain('free A')
})

test('pictures that a page has asked for are freed when it closes, or when they come later', async () => {
  const view = await open('A')
  const arrive = engine.hold('a.png')
  const early = view.resp.loadURLImage('a.png')
  await mantle.closeSelfUI(view)
  const late = view.resp.loadURLImage('b.png')
  arrive()
  await Promise.all([early, late])
  // `a.png` was asked for before the close and `b.png` after it; both arrive with no page to own
  // them. The list is sorted because the order of the frees isn't part of the rule.
  expect(engine.done.filter((what) => what.startsWith('free')).sort()).toEqual(['free A', 'free a.png', 'free b.png'])
})

test('a page is built when its pictures are there, and keeps them', async () => {
  engine.loadPictures = (_, load) => load('a.png')
  const arrive = engine.hold('a.png')
  const opened = open('A', LAYER_2, { atlas: ['x.atlas'] })
  await vi.waitFor(() => expect(engine.done).toContain('load a.png'))
  await clock.advance(50)
  // Even with the atlas there and 50 ms gone, `load A` is missing: the build waits for the
  // pictures too.
  expect(engine.done.slice(1)).toEqual(['load x.atlas', 'load a.png'])
  arrive()
  await opened
  await mantle.closeUI(request('A'))
  expect(engine.done.slice(-3)).toEqual(['free A', 'free x.atlas', 'free a.png'])
})

test('the old page stays until the pictures of the next are there or late, and they are waited for once', async () => {
  await open('A')
  let timeIsUp = () => {}
  // The promise stays open until the test calls `timeIsUp`, which stands for the pictures being
  // there or the wait being given up.
  const wait = vi.spyOn(engine, 'loadPictures').mockImplementation(
    () =>
      new Promise((resolve) => {
        timeIsUp = resolve
      }),
  )
  const change = mantle.switchUI(request('A'), request('B'))
  await clock.advance(50)
  expect(names(LAYER_2)).toEqual(['A'])
  timeIsUp()
  await change
  // One call, because the switch hands its picture promise on to the open that follows, which then
  // doesn't start a second wait.
  expect([names(LAYER_2), wait.mock.calls.length]).toEqual([['B'], 1])
})

test('pages that come back wait for their pictures together', async () => {
  await open('A')
  await open('B')
  const pages = mantle.debugGetUIManager()
  const saved = await pages.serialize()
  await pages.closeAllUI()
  let asked = 0
  // Each wait ends just when both pages have asked. If the pages came back one after the other,
  // the first would wait in vain and the test would fail.
  engine.loadPictures = async () => {
    asked++
    await vi.waitFor(() => expect(asked).toBe(2))
  }
  await pages.deserialze(saved)
  expect([names(LAYER_2), asked]).toEqual([['A', 'B'], 2])
})

test('when all pages close while the last ones come back, no more of them come', async () => {
  for (const page of ['A', 'B', 'C']) await open(page)
  const pages = mantle.debugGetUIManager()
  const saved = await pages.serialize()
  await pages.closeAllUI()
  const arrive = engine.hold('B')
  const back = pages.deserialze(saved)
  // The first `load B` is from the opening above; the second shows that the restore has got as far
  // as B, with C still to come.
  await vi.waitFor(() => expect(engine.done.filter((what) => what === 'load B')).toHaveLength(2))
  await pages.closeAllUI()
  await clock.advance(1000)
  const main = open('B')
  arrive()
  await Promise.all([main, back])
  // The B opened by hand stands alone: the restored B is dropped and C isn't opened any more. The
  // restore itself resolves rather than rejects.
  expect(names(LAYER_2)).toEqual(['B'])
})

test('taps that follow each other within a second open one page', async () => {
  const outcome = async (page: string, type: E_UI_TYPE) =>
    mantle.openUI(request(page, type)).then(
      () => 'open',
      (error) => error.message,
    )
  const refused = '请不要快速连点同一个UI打开'
  const outcomes: string[] = []
  // a refused tap does not prolong the wait
  for (const type of [LAYER_1, LAYER_2, LAYER_3]) {
    outcomes.push(await outcome('A', type))
    await clock.advance(500)
  }
  expect(outcomes).toEqual(['open', refused, 'open'])
  // The guard remembers one page. B takes the place of A there, so A passes although its last
  // opening was just 500 ms ago.
  expect([await outcome('B', TIPS), await outcome('A', TIPS)]).toEqual(['open', 'open'])
  // Five taps with two entries each: a refused tap also blocks touches and lets them through
  // again.
  expect(engine.done.filter((what) => what.includes('touch'))).toHaveLength(10)
})

test('a page is open once on its level', async () => {
  await open('A', LAYER_2)
  await clock.advance(1000)
  await expect(open('A', LAYER_2)).rejects.toThrow('A已经存在, 打开失败')
  await expect(open('B', 9)).rejects.toThrow('层级')
  await expect(mantle.openUI({ ...request('S'), model: '' })).rejects.toThrow('页面实体不存在:S')
})

test('a view that is no page is reported, and stays open', async () => {
  engine.pages.A = class extends Page {
    /**
     * The field puts an undefined of its own on the instance, which hides the method inherited
     * from `Page`.
     */
    override setPageData = undefined as never
  }
  await expect(open('A')).rejects.toThrow('该页面没有继承IUIPage, 请修改:A')
  expect(mantle.getPage(request('A'))).toBeDefined()
})

test('a page that fails when it gets its data leaves no cover behind', async () => {
  const cover = await open('cover', TRANSLATE)
  const exit = vi.fn()
  cover.on('enter_anima', null, (go: () => void) => go())
  cover.on('exit_anima', null, exit)
  engine.pages.A = class extends Page {
    override setPageData = () => {
      throw new Error('expected here')
    }
  }
  await expect(open('A', LAYER_2, { playTrans: true })).rejects.toThrow('expected here')
  // The page never gets to say that it is prepared, so the failed open has to take the cover away
  // itself.
  expect(exit).toHaveBeenCalledOnce()
})

test('a page whose `onPageClose` fails is closed all the same', async () => {
  const view = await open('A', LAYER_2, { atlas: ['x.atlas'] })
  view.onPageClose = () => {
    throw new Error('expected here')
  }
  // The same failing function also runs as a disposer, so both ways of failing during a close are
  // covered.
  view.resp.addDisposeBeforePageRemove({ dispose: view.onPageClose })
  await mantle.closeSelfUI(view)
  expect(engine.done.slice(-2)).toEqual(['free A', 'free x.atlas'])
})

test('switching closes one page and opens the other under the cover', async () => {
  const cover = await open('cover', TRANSLATE)
  const told: string[] = []
  let covered = () => {}
  cover.on('enter_anima', null, (go: () => void) => {
    told.push('enter')
    covered = go
  })
  cover.on('exit_anima', null, () => told.push('exit'))
  const old = await open('A')
  const next = request('B', LAYER_2, { playTrans: true })
  const switched = mantle.switchUI(request('A'), next)
  // There is no await before this check: the old page is marked as leaving at once, but stays open
  // until the cover reports that it is closed.
  expect([old.leaving, names(LAYER_2)]).toEqual([true, ['A']])
  covered()
  await switched
  expect([names(LAYER_2), told]).toEqual([['B'], ['enter']])
  // The switch opens a copy with `playTrans` off, since it handles the cover itself. The caller's
  // request comes back unchanged and can be used again.
  expect(next).toEqual(request('B', LAYER_2, { playTrans: true }))
  mantle.getPage<Page>(next)!.mPageNode!.resp.pagePrepared()
  // A second report must not start the exit animation again.
  mantle.getPage<Page>(next)!.mPageNode!.resp.pagePrepared()
  expect(told).toEqual(['enter', 'exit'])

  engine.broken.add('C')
  const failed = mantle.switchUI(request('B'), request('C'))
  covered()
  await expect(failed).rejects.toThrow('no C')
  expect(told.slice(2)).toEqual(['enter', 'exit'])
})

test('a second switch to the same page is refused, and without the new page’s files the old one stays', async () => {
  await open('A')
  const next = request('B', LAYER_2, { atlas: ['b.atlas'] })
  const release = engine.hold('b.atlas')
  const first = mantle.switchUI({ type: LAYER_2 }, next)
  await clock.advance(250)
  await expect(mantle.switchUI({ type: LAYER_2 }, next)).rejects.toBeInstanceOf(Refusal)
  await clock.advance(1000)
  // By now 1250 ms have passed, so the double-tap guard would let this through. It is refused
  // because a change to the same page is still under way.
  await expect(mantle.switchUI({ type: LAYER_2 }, next)).rejects.toBeInstanceOf(Refusal)
  expect(names(LAYER_2)).toEqual(['A'])
  release()
  await first
  expect(names(LAYER_2)).toEqual(['B'])

  engine.broken.add('c.atlas')
  await expect(mantle.switchUI(next, request('C', LAYER_2, { atlas: ['c.atlas'] }))).rejects.toThrow()
  // The files are fetched before the old page closes, so a failure costs nothing, and the page
  // takes touches again.
  expect([names(LAYER_2), mantle.getPage<Page>(next)!.mPageNode!.leaving]).toEqual([['B'], false])
})

test('a popup that opens over a page on its way out lies over the next one, and can be closed', async () => {
  await open('A')
  const release = engine.hold('b.atlas')
  const change = mantle.switchUI(request('A'), request('B', LAYER_2, { atlas: ['b.atlas'] }))
  const popup = await open('popup')
  // Spying starts after the popup is built, so the first recorded call is the one for B. Its
  // second argument is the view that B has to lie under.
  const built = vi.spyOn(engine, 'loadPage')
  release()
  await change
  expect([names(LAYER_2), built.mock.calls[0]![1]]).toEqual([['B', 'popup'], popup])
  await mantle.closeSelfUI(popup)
  await clock.advance(1000)
  await open('popup')
  expect(names(LAYER_2)).toEqual(['B', 'popup'])
})

test.each(['before the cover is there', 'while the files come'])(
  'of two changes of pages the latest counts, when it begins %s',
  async (moment) => {
    const cover = await open('cover', TRANSLATE)
    const covered: (() => void)[] = []
    cover.on('enter_anima', null, (go: () => void) => covered.push(go))
    const old = await open('A')
    const release = engine.hold('b.atlas')
    const next = request('B', LAYER_2, { atlas: ['b.atlas'] })
    const first = mantle.switchUI({ type: LAYER_2 }, next)
    // In the other case the first callback is never called. The first change must end all the same
    // once the second has begun.
    if (moment !== 'before the cover is there') covered[0]!()
    await clock.advance(130)
    engine.broken.add('c.atlas')
    const second = mantle.switchUI(request('A'), request('C', LAYER_2, { atlas: ['c.atlas'] }))
    expect(old.leaving).toBe(true)
    release()
    await expect(first).rejects.toBeInstanceOf(Refusal)
    // The first change has ended but is no longer the latest, so it leaves the mark on the old
    // page alone. The mark goes when the second change ends.
    expect([names(LAYER_2), old.leaving]).toEqual([['A'], true])
    covered[1]!()
    await expect(second).rejects.toThrow()
    expect([names(LAYER_2), old.leaving]).toEqual([['A'], false])

    await clock.advance(1000)
    const third = mantle.switchUI(request('A'), next)
    covered[2]!()
    await third
    expect(names(LAYER_2)).toEqual(['B'])
  },
)

test.each([
  ['all are closed before the cover is there', () => mantle.closeAllUI()],
  ['all are closed while the files come', () => mantle.closeAllUI()],
  ['the app is shut down while the files come', () => mantle.destroy()],
])('a change of pages is refused when %s', async (moment, close) => {
  const cover = await open('cover', TRANSLATE)
  let covered = () => {}
  cover.on('enter_anima', null, (go: () => void) => {
    covered = go
  })
  await open('A')
  const release = engine.hold('b.atlas')
  const change = mantle.switchUI(request('A'), request('B', LAYER_2, { atlas: ['b.atlas'] }))
  if (!moment.includes('before')) covered()
  await clock.advance(50)
  // A change under way counts as an open page. After the close the era or the pages no longer
  // match, so the answer turns false although the held file is still outstanding.
  expect(mantle.isAnyOpen(LAYER_2, LAYER_2)).toBe(true)
  await close()
  expect(mantle.isAnyOpen(LAYER_2, LAYER_2)).toBe(false)
  release()
  await expect(change).rejects.toBeInstanceOf(Refusal)
  expect(names(LAYER_2)).toEqual([])
})

test('when a change of pages fails, all pages take touches again, also those that an earlier change would have closed', async () => {
  const first = await open('A')
  const second = await open('B', LAYER_3)
  engine.hold('c.atlas')
  const hanging = mantle.switchUI(request('A'), request('C', LAYER_2, { atlas: ['c.atlas'] }))
  await clock.advance(50)
  engine.broken.add('D')
  await expect(mantle.switchUI(request('B', LAYER_3), request('D'))).rejects.toThrow('no D')
  // The second change took over the first one's list of leaving pages. Without that, A would stay
  // marked, as the hanging change never gets to clear it.
  expect([first.leaving, second.leaving]).toEqual([false, false])
  hanging.catch(() => {})
})

test('a page whose files hang can be asked for again once all pages have closed', async () => {
  await open('A')
  engine.hold('b.atlas')
  const hanging = mantle.switchUI(request('A'), request('B', LAYER_2, { atlas: ['b.atlas'] }))
  await clock.advance(1000)
  await mantle.closeAllUI()
  await open('A')
  // The hanging change has the same target but belongs to an earlier era, so it doesn't block this
  // one.
  await mantle.switchUI(request('A'), request('B'))
  expect(names(LAYER_2)).toEqual(['B'])
  hanging.catch(() => {})
})

test('without a cover page a change of pages waits for none', async () => {
  // Closing `none` fails as well, but that is just logged as a warning and the new page still
  // opens.
  await mantle.switchUI(request('none'), request('A'))
  expect(names(LAYER_2)).toEqual(['A'])
})

test('the images of a layout are found in images alone', () => {
  const picture = (skin: string, child: unknown[] = []) => ({ type: 'Image', props: { skin }, child })
  const box = { type: 'Box', props: {}, child: [picture('no.png')] }
  engine.getPageUIView = () => ({ type: 'View', child: [picture('a.png', [picture('b.png')]), box, picture('')] })
  // An image inside an image is found, one inside a box is not, and an empty skin is left out.
  expect(mantle.debugGetUIManager().getImageList(request('A'))).toEqual(['a.png', 'b.png'])
})
