/*
 * Each test opens the sheet over the home page, taps a channel button and compares what the shell
 * was given with what it should have got. `open` hands the sheet's buttons to the test, and `sent`
 * picks the share requests out of everything the phone mock recorded. The phone is set up anew
 * before each test, so that every share is answered with `reply`. The story tests replace the
 * capture, so no picture is really saved.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { ScaleButton } from '../../components/ScaleButton'
import { Capture, isOpen, PAGE_CONFIG, SHARE_CHANNEL, SHARE_VIEW_TYPE, type ShareParam } from '../../core'
import { loadPictures, phoneSays } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, told } from '../../core/pageFixture'
import { clock, loader, type Node } from '../../engine'
import { tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { ShareView } from './ShareView'

const { WECHAT_FRIEND, WECHAT_FRIEND_CIRCLE, QQ_FRIEND, MATE } = SHARE_CHANNEL
const content = { title: '报告', desc: '学得真棒', img: 'common/image/img_star.png' }
const reply = { code: 4, msg: '已取消分享' }
/**
 * Shared by the tests, hence the `mockClear` below. Its presence matters as well: the sheet draws
 * a story's picture only for a caller that has a callback.
 */
const callback = vi.fn()

beforeEach(async () => {
  await prepare()
  callback.mockClear()
  phoneSays({ share: reply })
})

/** Opens the sheet for a page that waits for the result, with a shell that refuses to share. */
async function open(more: ShareParam): Promise<ScaleButton[]> {
  const callPage = PAGE_CONFIG.HOME_PAGE
  await mantle.openUI(callPage)
  // `more` comes last, so a test can replace the view type or the content.
  const params = { viewType: SHARE_VIEW_TYPE.TYPE_ALERT, param: content, callPage, callback, ...more }
  const { _box_container } = await show(ShareView, PAGE_CONFIG.SHARE_VIEW, params)
  // The entrance takes 300 ms and a plain card sets its preview after 100, so both timers are over
  // by 400.
  await clock.advance(400)
  const form = _box_container.getChildByName(`box${params.viewType}`)!
  // The card holds its row of buttons directly, the bar holds it inside `boarder`.
  const row = (form.getChildByName('boarder') ?? form).getChildByName('boxBtns')!
  return row.children as Node[] as ScaleButton[]
}

/** What the shell was given to share. */
const sent = () => phoneSays().mock.calls.flatMap(([action, data]) => (action === 'share' ? [data] : []))

test('a card shares what it was given, and the page that asked hears how it went', async () => {
  const buttons = await open({ channels: [QQ_FRIEND, WECHAT_FRIEND], noticeWord: '点击下方按钮立即分享吧' })
  // Centres lie 190 apart, starting half a button in: 75 for a button of 150, then 190 + 75 = 265.
  expect(buttons.map(({ x }) => x)).toEqual([75, 265])
  tap(buttons[0]!)
  await told('已取消分享')
  expect([callback.mock.calls, sent()]).toEqual([[[reply]], [{ param: content, type: QQ_FRIEND }]])
  expect(isOpen(PAGE_CONFIG.SHARE_VIEW)).toBe(false)
})

test('the bar is as wide as its buttons, and one of them is still being built', async () => {
  const buttons = await open({
    viewType: SHARE_VIEW_TYPE.TYPE_BOTTOM,
    channels: [WECHAT_FRIEND, WECHAT_FRIEND_CIRCLE, MATE],
  })
  expect(buttons.map(({ x }) => x)).toEqual([110, 337, 564])
  // The last button's centre is at 564 and it reaches 110 further, which makes the row 674. The
  // close button adds 130, and 67 is the fixed rest.
  expect(pageOf(ShareView)._img_boarder.width).toBe(674 + 130 + 67)
  tap(buttons[2]!)
  await opened('AlertView')
  expect(PAGE_CONFIG.ALERT.params).toEqual({ desc: '正在建设中，敬请期待！' })
  expect([sent(), isOpen(PAGE_CONFIG.SHARE_VIEW)]).toEqual([[], false])
})

const story = { ...content, sleepStoryData: { m_name: '星星灯', subCategoryName: '温暖故事', m_coverUrl: content.img } }

test('a bedtime story is shared as a picture of its own', async () => {
  const save = vi.spyOn(Capture.getInstance(), 'captureForImage').mockResolvedValue('/capture/1.jpg')
  const m_name = 'W'.repeat(40)
  const [button] = await open({
    channels: [WECHAT_FRIEND],
    param: { ...story, sleepStoryData: { ...story.sleepStoryData, m_name } },
  })
  expect(pageOf(ShareView).sleepStoryRealShareName.textWidth).toBeLessThan(1334)
  tap(button!)
  await vi.waitFor(() => expect(sent()).toHaveLength(1))
  // The first argument is the image data. What follows is the size of the captured picture.
  expect(save.mock.calls[0]!.slice(1)).toEqual([1334, 2045])
  expect(sent()).toEqual([{ param: { title: '报告', desc: '学得真棒', img: '/capture/1.jpg', isMirror: 1 }, type: 1 }])
})

test('a story whose cover never comes is shared without it', async () => {
  loadPictures()
  vi.spyOn(Capture.getInstance(), 'captureForImage').mockResolvedValue('/capture/1.jpg')
  // Bound before the spy goes in, otherwise the mock would call itself for the other paths.
  const load = loader.load.bind(loader)
  // The cover's promise never settles, so only the time limit in `drawStory` lets the share go on.
  vi.spyOn(loader, 'load').mockImplementation((path, options) =>
    path === 'late.png' ? new Promise(() => {}) : load(path, options),
  )
  const late = { ...story, sleepStoryData: { ...story.sleepStoryData, m_coverUrl: 'late.png' } }
  const [button] = await open({ channels: [WECHAT_FRIEND], param: late })
  tap(button!)
  await comes(() => sent().length, 1)
})

test('a story whose picture cannot be saved is not shared, and the sheet stays', async () => {
  vi.spyOn(Capture.getInstance(), 'captureForImage').mockRejectedValue({ code: 2 })
  const [button] = await open({ channels: [WECHAT_FRIEND], param: story })
  tap(button!)
  await told('截图失败，无法进行分享')
  expect(sent()).toEqual([])
  tap(button!)
})
