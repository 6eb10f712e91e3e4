/*
 * Reads whole picture books in the reader page: a packed config.json gives the spreads, swipes
 * lead through them, and the shown text, the log of voice commands and the requests to the server
 * tell what happened. read packs a book and opens the page on it; forward swipes and waits for the
 * turn. The voice log and the server mock are set up anew before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { CUtils, EVENT_NAME, EventTrackingManager, isOpen, PAGE_CONFIG, PROTO } from '../../../core'
import { built, engine, phoneSays, restart, serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, prepare, show, told, underCover } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { drag, tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { endVoice, listen, packed } from '../fixture'
import { PictureBookFinish } from './PictureBookFinish'
import { PictureBookPage } from './PictureBookPage'

const folder = 'pictureBook/pictureBook_A1/'
/**
 * Two pictures, left and right, and one entry for each text, voiced by a file named after it: 一
 * has 一.mp3. That lets a text be matched with the voice log.
 */
const spread = (name: string, ...texts: string[]) => ({
  imageUrl: [`${name}l.jpg`, `${name}r.jpg`],
  data: texts.map((paragraph) => ({ paragraph, voiceUrl: `${paragraph}.mp3` })),
})
let page: PictureBookPage
let voice: string[]
let asked: ReturnType<typeof serverSays>

beforeEach(async () => {
  await prepare()
  voice = listen()
  asked = serverSays()
})

async function open(params: object): Promise<void> {
  page = await show(PictureBookPage, PAGE_CONFIG.PICTURE_BOOK_PAGE, params)
  await clock.advance(1100)
}

/**
 * The book is packed first, because opening the page reads it.
 */
async function read(pages: unknown, data: object = {}): Promise<void> {
  packed(`${folder}config.json`, pages)
  await open({ data: { id: 3, pictureBookResourceCode: 'A1', ...data } })
}

/**
 * Swipes to the left by way points; a negative way swipes back.
 */
const forward = async (way = 100) => {
  await drag([800, 300], [800 - way, 300])
  await clock.advance(700)
}
const text = () => page._lab_word.text
const UPDATE = PROTO.PICTURE_BOOK_UPDATE_USER_ACHIEVEMENT
/**
 * Keeps just the data of the progress requests, in the order they were sent.
 */
const updates = () => asked.mock.calls.flatMap(([path, data]) => (path === UPDATE ? [data] : []))

test('paragraph by paragraph, page by page, there and back', async () => {
  const freed = vi.spyOn(engine, 'unloadImageSyn')
  await read([spread('a', '一', '二'), spread('b', '三', '四'), spread('c', '五')])
  const seen = [text()]
  // 50 points turn nothing, 51 do. Going back leads to the first paragraph of the spread before:
  // from 三 to 一, not to 二, and from 五 to 三. One more swipe back at 一 changes nothing.
  for (const way of [50, 51, 100, -100, -100, 100, 100, 100, 100, -100]) {
    await forward(way)
    seen.push(text())
  }
  expect(seen.join('')).toBe('一一二三一一二三四五三')
  expect(updates()).toEqual([{ pictureBookId: 3, download: true }])
  // no request covered the page, and no picture was given back
  expect(underCover()).toEqual([])
  expect(freed).not.toHaveBeenCalledWith(expect.stringContaining(folder))
})

test('after a restart the book lies open where it was, and at its start, quiet, below its celebration', async () => {
  views.PictureBookFinish = PictureBookFinish
  // meanwhile runs after the restart but before the page is looked up, so the phone's answer can
  // be held back until then. The voice log is emptied in place, since voice is the very array that
  // listen returned.
  const restarted = async (meanwhile = () => {}) => {
    await restart()
    meanwhile()
    voice.length = 0
    page = pageOf(PictureBookPage)
    await clock.advance(1100)
  }
  await read([spread('a', '一'), spread('b', '二')])
  await forward()
  const began = vi.spyOn(EventTrackingManager, 'startPictureBookPage')
  await restarted()
  // The tracking is told page 2, so it counts from one.
  expect([text(), voice.at(-1), began.mock.calls]).toEqual(['二', `${folder}二.mp3`, [[2]]])
  await forward()
  await opened('PictureBookFinish')
  // the celebration is there before the phone has told where the book lies
  vi.spyOn(CUtils, 'getIsIos').mockReturnValue(true)
  let tell = (_folder: object) => {}
  phoneSays({ hello: new Promise((resolve) => (tell = resolve)) })
  await restarted(() => tell({ value: 'pictureBook' }))
  // Below the celebration the book shows its start, and no command but stopMusic may appear in the
  // log.
  expect([text(), voice.filter((it) => it !== 'stopMusic')]).toEqual(['一', []])
})

test('a child who turns back at the start is told that nothing comes before, and the voice goes on', async () => {
  await read([spread('a', '一')])
  // Forgets the voice that began on opening; a log still empty at the end shows that the swipe did
  // not disturb it.
  voice.length = 0
  await forward(-100)
  await told('前面没有了')
  expect(voice).toEqual([])
})

test('the voice pauses and goes on; after its end it starts anew and a finger shows the way', async () => {
  await read([spread('a', '一'), spread('b', '二')])
  voice.length = 0
  // Four taps pause, resume, pause and resume; the one after the voice has ended plays the file
  // anew.
  tap(page._bt_playSound, 4)
  endVoice()
  expect(page._ske_finger.visible).toBe(true)
  tap(page._bt_playSound)
  expect(voice).toEqual(['pauseMusic', 'resumeMusic', 'pauseMusic', 'resumeMusic', `${folder}一.mp3`])
  await forward()
  endVoice()
  expect([text(), page._ske_finger.visible]).toEqual(['二', false])
})

test('the end is celebrated and told to the server; then the book lies open at its start', async () => {
  views.PictureBookFinish = PictureBookFinish
  const fresh = vi.fn()
  Brio.eventBus.on(EVENT_NAME.FRSH_PICTURE_BOOK_HOME, fresh, fresh)
  // thinkAbility comes as JSON text and reaches the celebration parsed.
  await read([spread('a', '一'), spread('b', '二')], { thinkAbility: '[{"id":0,"score":5}]' })
  await forward()
  await forward()
  const data = expect.objectContaining({ resourceDir: folder, thinkAbility: [{ id: 0, score: 5 }] })
  await comes(() => PAGE_CONFIG.PICTURE_BOOK_FINISH.params, { data })
  await comes(() => fresh.mock.calls.length, 2)
  Brio.eventBus.off(EVENT_NAME.FRSH_PICTURE_BOOK_HOME, fresh, fresh)
  expect(updates().at(-1)).toEqual({ pictureBookId: 3, ifRead: true })
  await comes(() => [text(), voice.at(-1), page._box_book.mouseEnabled], ['一', 'stopMusic', true])
  // the voice of a question, on the page above, has ended
  endVoice()
  expect(page._ske_finger.visible).toBe(false)
})

test('when the celebration can not be loaded, another swipe asks for it again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await read([spread('a', '一'), spread('b', '二', '三')])
  await forward()
  await forward()
  // Just one load fails: the reader stays at 三, and the next swipe tries again.
  vi.spyOn(engine, 'loadPage').mockRejectedValueOnce(new Error())
  await forward()
  expect([text(), built]).toEqual(['三', expect.not.arrayContaining(['PictureBookFinish'])])
  await clock.advance(1000)
  await forward()
  await opened('PictureBookFinish')
})

test('a child is told when the server refuses to count a book', async () => {
  serverSays({ [UPDATE]: new mantle.CSDKError('', undefined, { code: 800 }) })
  await read([spread('a', '一')])
  await forward()
  await told('提交绘本已读状态数据失败')
})

// The page is already gone when show looks for it, hence the rejection. A book without pages is
// not reported as downloaded either.
test.each([[null], [[]]])('without pages (%o) the reader closes and says so', async (pages) => {
  await expect(read(pages)).rejects.toThrow('no PictureBookPage is open')
  await told('绘本页加载绘本资源出错')
  expect(updates()).toEqual([])
})

test('the reader closes when the shell never tells where the book lies', async () => {
  vi.spyOn(CUtils, 'getIsIos').mockReturnValue(true)
  // The promise never settles, so nothing but the reader's own time limit can end the wait.
  phoneSays({ hello: new Promise(() => {}) })
  await read([spread('a', '一')])
  await clock.advance(4000)
  await told('绘本页加载绘本资源出错')
  expect(isOpen(PAGE_CONFIG.PICTURE_BOOK_PAGE)).toBe(false)
})

test('on an iPhone the shell knows where the book lies', async () => {
  vi.spyOn(CUtils, 'getIsIos').mockReturnValue(true)
  phoneSays({ hello: { value: 'pictureBook' } })
  await read([spread('a', '一')])
  expect(text()).toBe('一')
})
