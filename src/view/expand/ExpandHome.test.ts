import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isOpen, PAGE_CONFIG, PROTO, Switch, ViewUtil } from '../../core'
import { finish } from '../../core/pageFixture'
import { clock } from '../../engine'
import { drag, tapAt } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { ExpandHome } from './ExpandHome'
import { open, prepare, serverSays, told, until } from './fixture'

let page: ExpandHome

beforeEach(prepare)
afterEach(finish)

async function show(params?: object): Promise<void> {
  page = await open(ExpandHome, 'EXPANDHOME', params)
  await clock.advance(100)
}

const opens = (what: string) => until(() => told() === what)

test('the pet faces the child; arrows tell where there is more to see; dragging opens nothing', async () => {
  await show({})
  const { hScrollBar } = page._panel
  const arrows = () => [page.jiantou_zuo.visible, page.jiantou_you.visible]
  expect([hScrollBar.value, ...arrows()]).toEqual([hScrollBar.max / 2, true, true])
  for (let i = 0; i < 3; i++) await drag([200, 500], [1200, 500])
  expect([hScrollBar.value, ...arrows()]).toEqual([0, false, true])
  for (let i = 0; i < 5; i++) await drag([1200, 500], [200, 500])
  expect([hScrollBar.value, ...arrows()]).toEqual([hScrollBar.max, true, false])
  await clock.advance(500)
  expect(told()).toBe('ExpandHome')
})

test('each scene leads to its own place', async () => {
  await show({})
  const pet = vi.spyOn(ViewUtil, 'openSpiritBaby').mockResolvedValue(true)
  tapAt(667, 400)
  expect(pet).toHaveBeenCalled()
  page._panel.hScrollBar.value = 10_000
  tapAt(600, 400)
  await opens('AlertView')
  expect(PAGE_CONFIG.ALERT.params).toMatchObject({ desc: '敬请期待！', onlyOneButton: true })
  page._panel.hScrollBar.value = 0
  tapAt(900, 400)
  await opens('SleepStoryHome')
})

test('the way back leads to where the child came from, also after a visit to the pet', async () => {
  await show({ from: PAGE_CONFIG.HOME_PAGE })
  await mantle.closeUI(PAGE_CONFIG.EXPANDHOME)
  page.destroy()
  await clock.advance(1000)
  await show()
  tapAt(100, 60)
  await opens('HomePage')
})

test('without one it leads to the lessons', async () => {
  await show({})
  tapAt(100, 60)
  await opens('CourseList')
})

test('a story below, from which the shell has led to the pet, does not come back', async () => {
  await mantle.openUI(PAGE_CONFIG.SLEEPSTORYPAGE)
  await show({})
  page._panel.hScrollBar.value = 0
  tapAt(900, 400)
  await opens('SleepStoryHome')
  expect(isOpen(PAGE_CONFIG.SLEEPSTORYPAGE)).toBe(false)
})

test.each([
  ['a reading record', { lastViewId: 2 }, [{ id: 1 }], 'PictureBookHome'],
  ['no reading record', null, [{ id: 1 }], 'PictureBookHome'],
  ['a failed reading record', new Error(), [{ id: 1 }], 'PictureBookHome'],
  ['no categories', {}, null, '获取绘本分类数据异常'],
  ['failed categories', {}, new Error(), '获取绘本分类失败，请重试'],
])('picture books with %s', async (_, record, categories, result) => {
  vi.spyOn(Switch, 'SWITCH_PROHIBIT_PICTUREBOOK', 'get').mockReturnValue(false)
  serverSays({ [PROTO.PICUREBOOK_READ_RECORD]: record, [PROTO.PICTURE_BOOK_CATEGORY_LIST]: categories })
  await show({})
  page._panel.hScrollBar.value = 10_000
  tapAt(600, 400)
  await opens(result)
  if (result === 'PictureBookHome')
    expect(PAGE_CONFIG.PICTURE_BOOK_HOME.params).toEqual({
      data: { recordData: record instanceof Error ? {} : (record ?? {}), categoryListData: categories },
      from: PAGE_CONFIG.EXPANDHOME,
    })
})
