import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { EventTrackingManager, PAGE_CONFIG, PROTO, type ShareParam } from '../../../core'
import { finish } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { draw, finger, tapAt } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { realFormatSecond } from '../../common/realFormatSecond'
import { asked, open, prepare, serverSays, told, until } from '../fixture'
import { SleepStoryPage } from './SleepStoryPage'

const card = (m_id: number, m_unlockType: number, m_ifUnlock: boolean) => ({
  m_id,
  m_unlockType,
  m_ifUnlock,
  m_name: `故事${m_id}`,
  m_coverUrl: '',
  m_subCategoryId: 7,
  m_ifRead: false,
})
const arr = [card(1, 1, true), card(2, 3, false), card(3, 2, false), card(4, 4, false)]
const story = {
  name: '小狐狸',
  subCategoryName: '晚安',
  createTime: '2026-01-02 03:04:05',
  storyText: '很长的故事。'.repeat(200),
  storySoundUrl: 'a.mp3',
  linkedRole: 5,
}
let page: SleepStoryPage
let sounds: string[]
/** What the phone knows of a sound. */
let known: { value: number } | null

beforeEach(async () => {
  await prepare()
  sounds = []
  known = { value: 50 }
  for (const name of ['playMusic', 'pauseMusic', 'resumeMusic', 'stopMusic'] as const)
    vi.spyOn(mantle, name).mockImplementation((url?: string | null) => void sounds.push(url ?? name))
  vi.spyOn(mantle, 'seekTo').mockImplementation((_, time) => void sounds.push(`seek ${time}`))
  vi.spyOn(mantle, 'getDuration').mockImplementation((_, caller, callback) => callback.call(caller, known as never))
})
afterEach(finish)

/** Until the narrator has come in and begun. */
async function tell(id: number, more?: object): Promise<void> {
  serverSays({ [PROTO.STORYDETAIL]: { ...story, id, ...more } })
  page = await open(SleepStoryPage, 'SLEEPSTORYPAGE', { id, arr })
  await begun()
}
const begun = async () => {
  await until(() => page._hslider.mouseEnabled && sounds.at(-1) === 'a.mp3')
  sounds = []
}
const complete = () =>
  Brio.nativeInstance!.onNativeCall({ action: 'mediaResult', msgid: '', data: { action: 'complete' } })
const times = () => [page.label_start_time.text, page.lable_all_time.text]
/** A place on the slider, from 0 to 1. */
const at = (part: number): [number, number] => {
  const { x, y } = page._hslider.toStage(20 + 374 * part, 8)
  return [x, y]
}
const details = () =>
  asked.filter(([path]) => path === PROTO.STORYDETAIL).map(([, data]) => (data as { id: number }).id)

test.each([
  [0, '00:00'],
  [59.9, '00:59'],
  [60, '01:00'],
  ['3599', '59:59'],
  [6005, '100:05'],
  [undefined, '00:00'],
])('%s seconds read %s', (seconds, text) => {
  expect(realFormatSecond(seconds)).toBe(text)
})

test('the text goes with the voice, and both stand still when paused', async () => {
  await tell(1)
  expect([page.lable_title.text, page.label_date.text]).toEqual(['小狐狸', '2026-01-02'])
  expect([page.btn_last.disabled, page.btn_next.disabled]).toEqual([true, false])
  await clock.advance(10_000)
  const { vScrollBar: text } = page.panle_text
  expect([...times(), Math.round((100 * text.value) / text.max)]).toEqual(['00:10', '00:50', 20])
  const press = () => page.btn_start.event('click')
  press()
  await clock.advance(3000)
  press()
  await clock.advance(1000)
  expect([times()[0], sounds]).toEqual(['00:11', ['pauseMusic', 'resumeMusic']])
})

test.each([undefined, null, '', 1767322984000])('a story whose date is %s is told without one', async (createTime) => {
  await tell(1, { createTime })
  expect([page.lable_title.text, page.label_date.text, times()[1]]).toEqual(['小狐狸', '', '00:50'])
})

test('one gesture jumps and drags; each milestone is told once', async () => {
  const told = vi.spyOn(EventTrackingManager, 'sleepStoryProgress').mockImplementation(() => {})
  await tell(1)
  await draw(at(0.4), at(0.6))
  await clock.advance(2000)
  expect(times()[0]).toBe('00:30')
  finger('up', ...at(0.6))
  tapAt(...at(0.2))
  await clock.advance(1000)
  expect([times()[0], sounds]).toEqual(['00:11', ['seek 30', 'seek 10']])
  const milestones = told.mock.calls.map(([value]) => value)
  expect(milestones).toEqual(milestones.map((_, i) => (i + 1) * 10))
  expect(milestones.length).toBeGreaterThan(3)
})

test('a story that is over counts as read, and the next one follows', async () => {
  await tell(1)
  await clock.advance(5000)
  complete()
  expect([page.btn_start.skin, times()[0]]).toEqual([expect.stringContaining('img_start'), '00:00'])
  await begun()
  expect([asked.some(([path]) => path === PROTO.STORY_RECORDREAD), details()]).toEqual([true, [1, 2]])
  // a restart goes on with that one
  expect(mantle.getPage(PAGE_CONFIG.SLEEPSTORYPAGE)!.getData().params).toEqual({ id: 2, arr })
})

test('after the last one a tap tells it again', async () => {
  await tell(4)
  expect([page.btn_last.disabled, page.btn_next.disabled]).toEqual([false, true])
  complete()
  await clock.advance(1000)
  page.btn_start.event('click')
  expect([sounds, details()]).toEqual([['a.mp3'], [4]])
})

test('the story behind a shared one opens; until then this one goes on', async () => {
  await tell(2)
  page.btn_next.event('click')
  await until(() => told() === 'ShareView')
  serverSays({
    [PROTO.SHARERECORD]: true,
    [PROTO.STORYCARDLIST]: [{ id: 3, ifUnlock: true }],
  })
  const { callback, callPage, param } = PAGE_CONFIG.SHARE_VIEW.params as ShareParam
  expect([callPage, param?.title]).toEqual([PAGE_CONFIG.SLEEPSTORYPAGE, '故事3'])
  callback!.call(page, { code: 1 } as never)
  await until(() => asked.at(-1)![0] === PROTO.STORYCARDLIST)
  expect([asked.at(-1)![1], details(), sounds]).toEqual([{ subCategoryId: 7 }, [2], []])
  page.btn_next.event('click')
  await begun()
  expect(details()).toEqual([2, 3])
  page.btn_next.event('click')
  await until(() => told() === 'UnlockAlertView')
})

test('who goes on while the narrator still comes in hears the next story alone', async () => {
  serverSays({ [PROTO.STORYDETAIL]: { ...story, id: 1 } })
  page = await open(SleepStoryPage, 'SLEEPSTORYPAGE', { id: 1, arr })
  await until(() => page.lable_title.text === '小狐狸')
  page.btn_next.event('click')
  await until(() => details().length === 2)
  expect(sounds).not.toContain('a.mp3')
  await begun()
})

test('a story begun while the narrator still comes in goes on when he stands', async () => {
  serverSays({ [PROTO.STORYDETAIL]: { ...story, id: 1 } })
  page = await open(SleepStoryPage, 'SLEEPSTORYPAGE', { id: 1, arr })
  await until(() => page.lable_title.text === '小狐狸')
  page.btn_start.event('click')
  await until(() => page._ske_role.curAniName === 'talk')
  expect(sounds.at(-1)).toBe('a.mp3')
})

test('a pause on the way to the next story does not hold it up', async () => {
  await tell(1)
  page.btn_next.event('click')
  await clock.advance(50)
  page.btn_start.event('click')
  complete()
  await begun()
  expect([details(), page.btn_next.mouseEnabled]).toEqual([[1, 2], true])
})

test('when neither the next story nor the home can be had, this one goes on', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await tell(1)
  serverSays({ [PROTO.STORYDETAIL]: new Error() })
  const home = vi.spyOn(mantle, 'switchUI').mockRejectedValue(new Error())
  for (const times of [1, 2]) {
    const { x, y } = page.btn_next.toStage(page.btn_next.width / 2, page.btn_next.height / 2)
    tapAt(x, y)
    await until(() => home.mock.calls.length === times && page.btn_next.mouseEnabled)
    expect([page._ske_role.curAniName, page.btn_last.disabled, sounds]).toEqual(['talk', true, []])
  }
  expect(details()).toEqual([1, 2, 2])
})

test.each([
  ['details', '请求数据出错'],
  ['sound', '下载声音失败'],
  ['neighbours', '请求数据出错'],
])('without its %s the child chooses another story', async (missing, text) => {
  known = null
  serverSays({ [PROTO.STORYDETAIL]: missing === 'details' ? new Error() : { ...story, id: 1 } })
  page = await open(SleepStoryPage, 'SLEEPSTORYPAGE', { id: 1, ...(missing !== 'neighbours' && { arr }) })
  await until(() => told() === 'SleepStoryHome')
  expect(PAGE_CONFIG.TOAST.params).toMatchObject({ content: text })
})
