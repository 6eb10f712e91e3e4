/*
 * Plays the story page through with a simulated server, phone, clock and finger. Each test opens a
 * story with its neighbours, waits until the narrator has come in or acts before that, and then
 * compares the shown times, the recorded sounds and the ids of the stories asked for. Mocks and
 * records are set up anew before each test, and a test that needs other replies changes them
 * before the step that uses them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { EventTrackingManager, PAGE_CONFIG, PROTO } from '../../../core'
import { phoneSays, serverSays, views } from '../../../core/fixture'
import { comes, opened, prepare, show, tapSoon } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { draw, finger, tap, tapAt } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { realFormatSecond } from '../../common/realFormatSecond'
import { ShareView } from '../../common/ShareView'
import { endVoice, listen, shareStory } from '../fixture'
import { SleepStoryPage } from './SleepStoryPage'

/**
 * The category is 7 for all cards, which is the one the sharing test expects to be asked for
 * again.
 */
const card = (m_id: number, m_unlockType: number, m_ifUnlock: boolean) => ({
  m_id,
  m_unlockType,
  m_ifUnlock,
  m_name: `故事${m_id}`,
  m_coverUrl: '',
  m_subCategoryId: 7,
  m_ifRead: false,
})
/**
 * Four ways to be reached: story 1 is unlocked, 2 opens although its flag is false, 3 asks for
 * sharing first, and 4 brings up the unlock alert.
 */
const arr = [card(1, 1, true), card(2, 3, false), card(3, 2, false), card(4, 4, false)]
/**
 * The text is long so that the panel has something to scroll, and the date has a time that the
 * page must cut off.
 */
const story = {
  name: '小狐狸',
  subCategoryName: '晚安',
  createTime: '2026-01-02 03:04:05',
  storyText: '很长的故事。'.repeat(200),
  storySoundUrl: 'a.mp3',
  linkedRole: 5,
}
let page: SleepStoryPage
let asked: ReturnType<typeof serverSays>
let sounds: string[]
/** What the phone knows of a sound. */
let known: { value: number } | null

beforeEach(async () => {
  await prepare()
  asked = serverSays()
  sounds = listen()
  known = { value: 50 }
  // Seeks go into the same list as the other sounds, so tests can check their order.
  vi.spyOn(mantle, 'seekTo').mockImplementation((_, time) => void sounds.push(`seek ${time}`))
  // Answers at once with the value that `known` has at the time of the call, so a test can change
  // it before opening a story.
  vi.spyOn(mantle, 'getDuration').mockImplementation((_, caller, callback) => callback.call(caller, known as never))
})

/** Opens a story. Its text is there, and the narrator still comes in. */
async function open(id: number, more?: object): Promise<void> {
  serverSays({ [PROTO.STORYDETAIL]: { ...story, id, ...more } })
  page = await show(SleepStoryPage, PAGE_CONFIG.SLEEPSTORYPAGE, { id, arr })
  await comes(() => page.lable_title.text, '小狐狸')
}
/** Waits until the narrator has come in and begun. */
const begun = async () => {
  // The slider is enabled only once playing begins, so both conditions together mean that this
  // story's sound has started. The list is then emptied and holds only what the test itself
  // causes.
  await comes(() => page._hslider.mouseEnabled && sounds.at(-1), 'a.mp3')
  sounds.length = 0
}
async function tell(id: number, more?: object): Promise<void> {
  await open(id, more)
  await begun()
}
const times = () => [page.label_start_time.text, page.lable_all_time.text]
/** A place on the slider, from 0 to 1. */
const at = (part: number): [number, number] => {
  // The track begins at 20 and is 374 long, so 0.5 lies at 207 in the slider's own coordinates.
  const { x, y } = page._hslider.toStage(20 + 374 * part, 8)
  return [x, y]
}
/** The stories that were asked for. */
const details = () =>
  asked.mock.calls.flatMap(([path, data]) => (path === PROTO.STORYDETAIL ? [(data as { id: number }).id] : []))

test.each([
  [0, '00:00'],
  [59.9, '00:59'],
  [60, '01:00'],
  ['3599', '59:59'],
  [6005, '100:05'],
  [undefined, '00:00'],
])('%s seconds read %s', (seconds, text) => {
  // Parts of a second are cut off, and minutes run on past an hour: 6005 is 100 minutes and 5
  // seconds.
  expect(realFormatSecond(seconds)).toBe(text)
})

test('the text goes with the voice, and both stand still when paused', async () => {
  await tell(1)
  expect([page.lable_title.text, page.label_date.text]).toEqual(['小狐狸', '2026-01-02'])
  expect([page.btn_last.disabled, page.btn_next.disabled]).toEqual([true, false])
  await clock.advance(10_000)
  const { vScrollBar: text } = page.panle_text
  // Ten of 50 seconds are 20 per cent, so the text must have scrolled by 20 per cent too.
  expect([...times(), Math.round((100 * text.value) / text.max)]).toEqual(['00:10', '00:50', 20])
  tap(page.btn_start)
  await clock.advance(3000)
  tap(page.btn_start)
  await clock.advance(1000)
  // The three paused seconds don't count: 10 and the one after resuming make 11.
  expect([times()[0], sounds]).toEqual(['00:11', ['pauseMusic', 'resumeMusic']])
})

test.each([undefined, null, '', 1767322984000])('a story whose date is %s is told without one', async (createTime) => {
  await tell(1, { createTime })
  expect([page.lable_title.text, page.label_date.text, times()[1]]).toEqual(['小狐狸', '', '00:50'])
})

test('one gesture jumps and drags; each milestone is told once', async () => {
  const told = vi.spyOn(EventTrackingManager, 'sleepStoryProgress').mockImplementation(() => {})
  await tell(1)
  // The finger stays down at 0.6, which is second 30 of 50. The clock then runs for two seconds
  // without moving the time.
  await draw(at(0.4), at(0.6))
  await clock.advance(2000)
  expect(times()[0]).toBe('00:30')
  finger('up', ...at(0.6))
  tapAt(...at(0.2))
  await clock.advance(1000)
  // One seek for each release, none while dragging. The tap at 0.2 gives second 10, and one more
  // second makes 11.
  expect([times()[0], sounds]).toEqual(['00:11', ['seek 30', 'seek 10']])
  const milestones = told.mock.calls.map(([value]) => value)
  // The values must be 10, 20, 30 and so on, without a gap or a repeat, even though the slider
  // jumped forward and back.
  expect(milestones).toEqual(milestones.map((_, i) => (i + 1) * 10))
  expect(milestones.length).toBeGreaterThan(3)
})

test('a story is told to its end, also when that is no whole number of seconds', async () => {
  const told = vi.spyOn(EventTrackingManager, 'sleepStoryProgress').mockImplementation(() => {})
  // The last full tick is at 20 of 20.4 seconds, about 98 per cent. The report of 100 can
  // therefore come only from the end of the voice.
  known = { value: 20.4 }
  await tell(1)
  await clock.advance(20_300)
  endVoice()
  expect(told.mock.calls.flat()).toEqual([10, 20, 30, 40, 50, 60, 70, 80, 90, 100])
})

test('a story that is over counts as read, and the next one follows', async () => {
  await tell(1)
  await clock.advance(5000)
  endVoice()
  expect([page.btn_start.skin, times()[0]]).toEqual([expect.stringContaining('img_start'), '00:00'])
  await begun()
  expect([asked.mock.calls.some(([path]) => path === PROTO.STORY_RECORDREAD), details()]).toEqual([true, [1, 2]])
  // a restart goes on with the next story
  expect(mantle.getPage(PAGE_CONFIG.SLEEPSTORYPAGE)!.getData().params).toEqual({ id: 2, arr })
})

test('a tap in the moment in which the next story comes begins it', async () => {
  await tell(1)
  await clock.advance(5000)
  // Holds the reply back until the test calls it, so that the tap falls between the new text and
  // the narrator's entry.
  let come = (_details: object) => {}
  serverSays({ [PROTO.STORYDETAIL]: () => new Promise((resolve) => (come = resolve)) })
  tap(page.btn_next)
  await comes(() => details().length, 2)
  come({ ...story, id: 2, name: '小兔子' })
  await vi.waitFor(() => expect(page.lable_title.text).toBe('小兔子'))
  sounds.length = 0
  tap(page.btn_start)
  // The sound must start afresh; resuming would go on with the story before.
  expect([sounds, times()[0]]).toEqual([['a.mp3'], '00:00'])
})

test('a finger that holds the slider while the next story comes does not silence it', async () => {
  await tell(1)
  // Without a release the drag goes on into the next story. Its sound then starts and jumps to
  // where the finger is, 0.7 of 50 being 35.
  await draw(at(0.4), at(0.6))
  endVoice()
  await comes(() => details().length, 2)
  await clock.advance(100)
  finger('move', ...at(0.7))
  await comes(() => sounds.slice(-2), ['a.mp3', 'seek 35'])
  finger('up', ...at(0.7))
})

test('when a sound never tells its length, the cover goes after three seconds, and a later cover stays', async () => {
  // The callback is never called, so only the timer can take the cover away.
  vi.mocked(mantle.getDuration).mockImplementation(() => {})
  const phone = phoneSays()
  const uncovered = () => phone.mock.calls.filter(([action]) => action === 'action_page_prepared').length
  await open(1)
  await clock.advance(2500)
  expect(uncovered()).toBe(0)
  await clock.advance(500)
  expect(uncovered()).toBe(1)
  tap(page.btn_next)
  await comes(() => details().length, 2)
  await clock.advance(4000)
  // The second story's three seconds have passed as well, but the page gives up its cover just
  // once.
  expect(uncovered()).toBe(1)
})

test('after the last story a tap tells it again', async () => {
  await tell(4)
  expect([page.btn_last.disabled, page.btn_next.disabled]).toEqual([false, true])
  endVoice()
  await clock.advance(1000)
  tap(page.btn_start)
  // The same sound plays again without a new request for the details.
  expect([sounds, details()]).toEqual([['a.mp3'], [4]])
})

test('the next story opens for having been shared; until then this one goes on', async () => {
  views.ShareView = ShareView
  await tell(2)
  tap(page.btn_next)
  serverSays({ [PROTO.SHARERECORD]: true, [PROTO.STORYCARDLIST]: [{ id: 3, ifUnlock: true }] })
  expect(await shareStory(1)).toMatchObject({ param: { title: '故事3' } })
  await comes(() => asked.mock.lastCall, [PROTO.STORYCARDLIST, { subCategoryId: 7 }])
  // Sharing unlocks story 3 but doesn't move on by itself; that takes another tap.
  expect([details(), sounds]).toEqual([[2], []])
  await tapSoon(() => page.btn_next)
  await begun()
  expect(details()).toEqual([2, 3])
  tap(page.btn_next)
  await opened('UnlockAlertView')
})

test('a child who goes on while the narrator still comes in hears only the next story', async () => {
  await open(1)
  tap(page.btn_next)
  await comes(() => details().length, 2)
  // The first story's entry was cut short, so its end must not start the sound.
  expect(sounds).not.toContain('a.mp3')
  await begun()
})

test('a story begun while the narrator still comes in goes on when he stands', async () => {
  await open(1)
  tap(page.btn_start)
  await comes(() => page._ske_role.curAniName, 'talk')
  // The tap already started the sound, so the end of the entry must not toggle it off again.
  expect(sounds.at(-1)).toBe('a.mp3')
})

test('a pause on the way to the next story does not hold it up', async () => {
  await tell(1)
  tap(page.btn_next)
  await clock.advance(50)
  tap(page.btn_start)
  // The voice ends while the change is under way. Story 2 must still be asked for once, not twice.
  endVoice()
  await begun()
  expect([details(), page.btn_next.mouseEnabled]).toEqual([[1, 2], true])
})

test('when neither the next story nor the home can be had, this one goes on', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await tell(1)
  serverSays({ [PROTO.STORYDETAIL]: new Error() })
  const home = vi.spyOn(mantle, 'switchUI').mockRejectedValue(new Error())
  // The second round shows that the buttons work again after a failure and that the same story is
  // tried anew.
  for (const times of [1, 2]) {
    tap(page.btn_next)
    await comes(() => [home.mock.calls.length, page.btn_next.mouseEnabled], [times, true])
    expect([page._ske_role.curAniName, page.btn_last.disabled, sounds]).toEqual(['talk', true, []])
  }
  expect(details()).toEqual([1, 2, 2])
})

test.each([
  ['details', '请求数据出错'],
  ['sound', '下载声音失败'],
  ['neighbours', '请求数据出错'],
])('a story without its %s leads back to the choice of stories', async (missing, text) => {
  // A null reply stands for a sound that can't be had. The other two cases fail before the length
  // is asked for: without a list, looking up the story's place throws first.
  known = null
  serverSays({ [PROTO.STORYDETAIL]: missing === 'details' ? new Error() : { ...story, id: 1 } })
  await show(SleepStoryPage, PAGE_CONFIG.SLEEPSTORYPAGE, { id: 1, ...(missing !== 'neighbours' && { arr }) })
  await comes(() => PAGE_CONFIG.TOAST.params, { content: text })
  await opened('SleepStoryHome')
})
