import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { CUtils, EVENT_NAME, PAGE_CONFIG, PROTO } from '../../../core'
import { built, engine } from '../../../core/fixture'
import { finish, underCover } from '../../../core/pageFixture'
import { clock, loader } from '../../../engine'
import { drag } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { asked, open, prepare, serverSays, told, until } from '../fixture'
import { PictureBookPage } from './PictureBookPage'

const folder = 'pictureBook/pictureBook_A1/'
const spread = (name: string, ...texts: string[]) => ({
  imageUrl: [`${name}l.jpg`, `${name}r.jpg`],
  data: texts.map((paragraph) => ({ paragraph, voiceUrl: `${paragraph}.mp3` })),
})
let page: PictureBookPage
/** What was done with the music. */
let voice: string[]

beforeEach(async () => {
  await prepare()
  voice = []
  for (const name of ['playMusic', 'pauseMusic', 'resumeMusic', 'stopMusic'] as const)
    vi.spyOn(mantle, name).mockImplementation((url?: string | null) => void voice.push(url ?? name))
})
afterEach(finish)

async function read(pages: unknown, data: object = {}): Promise<void> {
  const { load } = loader
  vi.spyOn(loader, 'load').mockImplementation((async (path, options) =>
    path === `${folder}config.json` ? pages : load.call(loader, path, options)) as typeof load)
  page = await open(PictureBookPage, 'PICTURE_BOOK_PAGE', { data: { id: 3, pictureBookResourceCode: 'A1', ...data } })
  await clock.advance(1100)
}

const forward = async (way = 100) => {
  await drag([800, 300], [800 - way, 300])
  await clock.advance(700)
}
const text = () => page._lab_word.text
const complete = () =>
  Brio.nativeInstance!.onNativeCall({ action: 'mediaResult', msgid: '', data: { action: 'complete' } })
const updates = () => asked.filter(([path]) => path === PROTO.PICTURE_BOOK_UPDATE_USER_ACHIEVEMENT).map(([, it]) => it)

test('paragraph by paragraph, page by page, there and back', async () => {
  await read([spread('a', '一', '二'), spread('b', '三', '四'), spread('c', '五')])
  const seen = [text()]
  for (const way of [50, 51, 100, -100, -100, 100, 100, 100, 100, -100]) {
    await forward(way)
    seen.push(text())
  }
  expect(seen.join('')).toBe('一一二三一一二三四五三')
  expect(updates()).toEqual([{ pictureBookId: 3, download: true }])
  // nothing of it took the child's touches, and no picture was given back
  expect([underCover(), engine.done.filter((what) => what.startsWith(`free ${folder}`))]).toEqual([[], []])
})

test('after a restart the book lies open where it was, and is quiet below its celebration', async () => {
  const restart = async () => {
    const { params } = mantle.getPage(PAGE_CONFIG.PICTURE_BOOK_PAGE)!.getData()
    await mantle.closeUI(PAGE_CONFIG.PICTURE_BOOK_PAGE)
    voice = []
    page = await open(PictureBookPage, 'PICTURE_BOOK_PAGE', params)
    await clock.advance(1100)
  }
  await read([spread('a', '一'), spread('b', '二')])
  await forward()
  await restart()
  expect([text(), voice.at(-1)]).toEqual(['二', `${folder}二.mp3`])
  await mantle.openUI(PAGE_CONFIG.PICTURE_BOOK_FINISH)
  await restart()
  expect(voice.filter((it) => it !== 'stopMusic')).toEqual([])
})

test('at the start there is nothing before, and the voice goes on', async () => {
  await read([spread('a', '一')])
  voice = []
  await forward(-100)
  expect([told(), voice]).toEqual(['前面没有了', []])
})

test('the voice pauses and goes on; after its end it starts anew and a finger shows the way', async () => {
  await read([spread('a', '一'), spread('b', '二')])
  voice = []
  const press = () => page._bt_playSound.event('click')
  press()
  press()
  press()
  press()
  complete()
  expect(page._ske_finger.visible).toBe(true)
  press()
  expect(voice).toEqual(['pauseMusic', 'resumeMusic', 'pauseMusic', 'resumeMusic', `${folder}一.mp3`])
  await forward()
  complete()
  expect([text(), page._ske_finger.visible]).toEqual(['二', false])
})

test('the end is celebrated and told to the server; then the book lies open at its start', async () => {
  const fresh = vi.fn()
  Brio.eventBus.on(EVENT_NAME.FRSH_PICTURE_BOOK_HOME, fresh, fresh)
  await read([spread('a', '一'), spread('b', '二')], { thinkAbility: '[{"id":0,"score":5}]' })
  await forward()
  await forward()
  await until(() => told() === 'PictureBookFinish')
  expect(PAGE_CONFIG.PICTURE_BOOK_FINISH.params).toMatchObject({
    data: { resourceDir: folder, thinkAbility: [{ id: 0, score: 5 }] },
  })
  await until(() => fresh.mock.calls.length === 2)
  Brio.eventBus.off(EVENT_NAME.FRSH_PICTURE_BOOK_HOME, fresh, fresh)
  expect(updates().at(-1)).toEqual({ pictureBookId: 3, ifRead: true })
  voice = []
  page.reset()
  await clock.advance(400)
  expect([text(), voice.filter((it) => it !== 'stopMusic'), page._box_book.mouseEnabled]).toEqual(['一', [], true])
})

test('a celebration that can not be loaded is one swipe away', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await read([spread('a', '一'), spread('b', '二', '三')])
  await forward()
  await forward()
  vi.spyOn(mantle, 'openUI').mockRejectedValueOnce(new Error())
  await forward()
  expect([text(), built]).toEqual(['三', expect.not.arrayContaining(['PictureBookFinish'])])
  await clock.advance(1000)
  await forward()
  await until(() => built.includes('PictureBookFinish'))
})

test('a child is told when the server refuses to count a book', async () => {
  serverSays({ [PROTO.PICTURE_BOOK_UPDATE_USER_ACHIEVEMENT]: new mantle.CSDKError('', undefined, { code: 800 }) })
  await read([spread('a', '一')])
  await forward()
  await until(() => built.includes('提交绘本已读状态数据失败'))
})

test.each([[null], [[]]])('without pages (%o) the reader closes and says so', async (pages) => {
  const closed = vi.spyOn(PictureBookPage.prototype, 'onPageClose')
  await read(pages)
  await until(() => told() === '绘本页加载绘本资源出错')
  expect([closed.mock.calls.length, updates()]).toEqual([1, []])
})

test('on an iPhone the shell knows where the book lies', async () => {
  vi.spyOn(CUtils, 'getIsIos').mockReturnValue(true)
  const native = Brio.callNative.bind(Brio)
  vi.spyOn(Brio, 'callNative').mockImplementation((action, data, done) =>
    action === 'hello' ? done?.({ value: 'pictureBook' } as never) : native(action, data, done),
  )
  await read([spread('a', '一')])
  expect(text()).toBe('一')
})
