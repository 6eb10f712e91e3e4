import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { PAGE_CONFIG, PROTO, Switch, ViewUtil } from '../../core'
import { built, start, views } from '../../core/fixture'
import { clock, stage } from '../../engine'
import { drag, startStage, tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { registerClasses } from '../../registrations'
import { ExpandHome } from './ExpandHome'

let page: ExpandHome

beforeAll(async () => {
  registerClasses()
  await startStage()
})
beforeEach(start)
afterEach(() => {
  page.destroy()
  vi.restoreAllMocks()
})

async function open(params?: object): Promise<void> {
  const hub = PAGE_CONFIG.EXPANDHOME!
  if (params) hub.params = params
  page = new ExpandHome()
  page.size(stage.width, stage.height)
  stage.addChild(page)
  views.ExpandHome = page
  // the pet has an entry of its own
  await mantle.openUI(params ? hub : { ...hub, params: undefined })
  await clock.advance(100)
}

const opened = () =>
  expect.poll(async () => {
    await clock.advance(100)
    return built.at(-1)
  })

test('the pet faces the child; arrows tell where there is more to see; dragging opens nothing', async () => {
  await open({})
  const { hScrollBar } = page._panel
  const arrows = () => [page.jiantou_zuo.visible, page.jiantou_you.visible]
  expect([hScrollBar.value, ...arrows()]).toEqual([hScrollBar.max / 2, true, true])
  for (let i = 0; i < 3; i++) await drag([200, 500], [1200, 500])
  expect([hScrollBar.value, ...arrows()]).toEqual([0, false, true])
  for (let i = 0; i < 5; i++) await drag([1200, 500], [200, 500])
  expect([hScrollBar.value, ...arrows()]).toEqual([hScrollBar.max, true, false])
  await clock.advance(500)
  expect(built.at(-1)).toBe('ExpandHome')
})

test('each scene leads to its own place', async () => {
  await open({})
  const pet = vi.spyOn(ViewUtil, 'openSpiritBaby').mockResolvedValue(true)
  tap(667, 400)
  expect(pet).toHaveBeenCalled()
  page._panel.hScrollBar.value = 10_000
  tap(600, 400)
  await opened().toBe('AlertView')
  expect(PAGE_CONFIG.ALERT!.params).toMatchObject({ desc: '敬请期待！', onlyOneButton: true })
  page._panel.hScrollBar.value = 0
  tap(900, 400)
  await opened().toBe('SleepStoryHome')
})

test('the way back leads to where the child came from, also after a visit to the pet', async () => {
  await open({ from: PAGE_CONFIG.HOME_PAGE })
  await mantle.closeUI(PAGE_CONFIG.EXPANDHOME!)
  page.destroy()
  await clock.advance(1000)
  await open()
  tap(100, 60)
  await opened().toBe('HomePage')
})

test('without one it leads to the lessons', async () => {
  await open({})
  tap(100, 60)
  await opened().toBe('CourseList')
})

test.each([
  ['a reading record', { lastViewId: 2 }, [{ id: 1 }], 'PictureBookHome'],
  ['no reading record', null, [{ id: 1 }], 'PictureBookHome'],
  ['a failed reading record', new Error(), [{ id: 1 }], 'PictureBookHome'],
  ['no categories', {}, null, '获取绘本分类数据异常'],
  ['failed categories', {}, new Error(), '获取绘本分类失败，请重试'],
])('picture books with %s', async (_, record, categories, result) => {
  vi.spyOn(Switch, 'SWITCH_PROHIBIT_PICTUREBOOK', 'get').mockReturnValue(false)
  const replies: Record<string, unknown> = {
    [PROTO.PICUREBOOK_READ_RECORD]: record,
    [PROTO.PICTURE_BOOK_CATEGORY_LIST]: categories,
  }
  vi.spyOn(mantle, 'reqProto').mockImplementation((async ({ proto }) => {
    if (replies[proto] instanceof Error) throw replies[proto]
    return { respData: replies[proto] }
  }) as typeof mantle.reqProto)
  await open({})
  page._panel.hScrollBar.value = 10_000
  tap(600, 400)
  const opens = result === 'PictureBookHome'
  await opened().toBe(opens ? result : 'Tips')
  if (!opens) expect(PAGE_CONFIG.TIPS!.params).toMatchObject({ content: result })
  else
    expect(PAGE_CONFIG.PICTURE_BOOK_HOME!.params).toEqual({
      data: { recordData: record instanceof Error ? {} : (record ?? {}), categoryListData: categories },
      from: PAGE_CONFIG.EXPANDHOME,
    })
})
