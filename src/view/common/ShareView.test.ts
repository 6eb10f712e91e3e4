import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import type { ScaleButton } from '../../components/ScaleButton'
import { Capture, isOpen, PAGE_CONFIG, SHARE_CHANNEL, SHARE_VIEW_TYPE, type ShareParam, ViewUtil } from '../../core'
import { built, start, views } from '../../core/fixture'
import { clock, type Node } from '../../engine'
import { startStage } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { ShareView } from './ShareView'

const { WECHAT_FRIEND, WECHAT_FRIEND_CIRCLE, QQ_FRIEND, MATE } = SHARE_CHANNEL
const content = { title: '报告', desc: '学得真棒', img: 'common/image/img_star.png' }
const reply = { code: 4, msg: '已取消分享' }
const told = vi.fn()
let page: ShareView
let sent: [string, unknown][]

beforeAll(startStage)
beforeEach(async () => {
  await start()
  vi.restoreAllMocks()
  told.mockClear()
  sent = []
  page = new ShareView()
  page.size(1334, 750)
  views.ShareView = page
})

/** Opens the sheet for a page that waits for the result, with a shell that refuses to share. */
async function open(more: ShareParam, from = PAGE_CONFIG.HOME_PAGE): Promise<ScaleButton[]> {
  await mantle.openUI(from)
  await mantle.openUI({
    ...PAGE_CONFIG.SHARE_VIEW,
    params: { viewType: SHARE_VIEW_TYPE.TYPE_ALERT, param: content, callPage: from, callback: told, ...more },
  })
  await clock.advance(400)
  const native = Brio.callNative.bind(Brio)
  vi.spyOn(Brio, 'callNative').mockImplementation((action, data, done) => {
    if (action !== 'share') return native(action, data, done)
    sent.push([action, data])
    done?.(reply as never)
  })
  const form = page._box_container.getChildByName(`box${more.viewType ?? 1}`)!
  const row = (form.getChildByName('boarder') ?? form).getChildByName('boxBtns')!
  return row.children as Node[] as ScaleButton[]
}

test('a card shares what it was given, and the page that asked hears how it went', async () => {
  const buttons = await open({ channels: [QQ_FRIEND, WECHAT_FRIEND], noticeWord: '点击下方按钮立即分享吧' })
  expect(buttons.map(({ x }) => x)).toEqual([75, 265])
  buttons[0]!.event('click')
  await vi.waitFor(() => expect(told.mock.calls).toEqual([[reply]]))
  expect(sent).toEqual([['share', { param: content, type: QQ_FRIEND }]])
  expect(isOpen(PAGE_CONFIG.SHARE_VIEW)).toBe(false)
  expect(PAGE_CONFIG.TIPS.params).toEqual({ content: '已取消分享' })
})

test('the bar is as wide as its buttons, and one of them is still being built', async () => {
  const buttons = await open({
    viewType: SHARE_VIEW_TYPE.TYPE_BOTTOM,
    channels: [WECHAT_FRIEND, WECHAT_FRIEND_CIRCLE, MATE],
  })
  expect(buttons.map(({ x }) => x)).toEqual([110, 337, 564])
  expect(page._img_boarder.width).toBe(674 + 130 + 67)
  buttons[2]!.event('click')
  await vi.waitFor(() => expect(built).toContain('AlertView'))
  expect(PAGE_CONFIG.ALERT.params).toEqual({ desc: '正在建设中，敬请期待！' })
  expect([sent, isOpen(PAGE_CONFIG.SHARE_VIEW)]).toEqual([[], false])
})

const story = { ...content, sleepStoryData: { m_name: '星星灯', subCategoryName: '温暖故事', m_coverUrl: content.img } }

test('a bedtime story is shared as a picture of its own', async () => {
  const save = vi.spyOn(Capture.getInstance(), 'captureForImage').mockResolvedValue('/capture/1.jpg')
  const [button] = await open({ channels: [WECHAT_FRIEND], param: story })
  button!.event('click')
  await vi.waitFor(() => expect(sent).toHaveLength(1), 5000)
  expect(save.mock.calls[0]!.slice(1)).toEqual([1334, 2045])
  expect(sent[0]![1]).toEqual({
    param: { title: '报告', desc: '学得真棒', img: '/capture/1.jpg', isMirror: 1 },
    type: 1,
  })
})

test('a story whose picture cannot be saved is not shared, and the sheet stays', async () => {
  vi.spyOn(Capture.getInstance(), 'captureForImage').mockRejectedValue({ code: 2 })
  const tips = vi.spyOn(ViewUtil, 'tips').mockResolvedValue()
  const [button] = await open({ channels: [WECHAT_FRIEND], param: story })
  button!.event('click')
  await vi.waitFor(() => expect(tips).toHaveBeenCalledWith({ content: '截图失败，无法进行分享' }), 5000)
  expect([sent, isOpen(PAGE_CONFIG.SHARE_VIEW), page.mouseEnabled]).toEqual([[], true, true])
})
