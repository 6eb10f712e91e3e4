/*
 * Plays a child's visit to the home page with touches at screen coordinates, then checks which
 * page was built, what was told and what was heard. `open` sets the login data, shows the page and
 * keeps it in the shared `page`. Whatever the page reads while opening must be stubbed before
 * `open`, whereas replies to a tap can be set after it. Engine time moves on with `clock.advance`,
 * and `expect.poll` or `comes` wait for answers that arrive on their own.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import type { VxSkeleton } from '../../components/VxSkeleton'
import { CUtils, E_TYPE_DATA, GlobalDataCenter, type LoginRecord, MySign, PAGE_CONFIG, PROTO } from '../../core'
import { built, EmptyPage, holdBack, serverSays } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, underCover } from '../../core/pageFixture'
import { clock, storage } from '../../engine'
import { drag, draw, finger, tapAt } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { HomePage } from './HomePage'

const centre = GlobalDataCenter.instance
let page: HomePage

beforeEach(async () => {
  await prepare()
  // A campaign stored by another test would bring its button into this one.
  storage.remove('Activity_info')
  // The sign-in counts as over unless a test says otherwise.
  vi.spyOn(MySign, 'isSignExpired').mockResolvedValue(true)
})

async function open(login: Partial<LoginRecord> = {}): Promise<void> {
  // The login must be there before the page is shown, because `setPageData` reads it at once for
  // the button's text and the question for a phone number.
  await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { isVisitor: true, payStatus: 1, userName: '小星星', ...login })
  page = await show(HomePage, PAGE_CONFIG.HOME_PAGE)
  // Timers due within this span have fired before the test takes its own steps.
  await clock.advance(1600)
}

/**
 * Given to `serverSays` as a reply, it makes the request fail with this code.
 */
const refusal = (code: number) => new mantle.CSDKError('', undefined, { code })

/** What the child is told, by tip or alert. */
const told = () => {
  const { TIPS, ALERT } = PAGE_CONFIG
  // Names are added as pages are built, so the last one is the newest. For a tip or an alert the
  // words are returned, for any other page its name.
  const last = built.at(-1)
  if (last === 'Tips') return (TIPS!.params as { content: string }).content
  return last === 'AlertView' ? (ALERT!.params as { desc: string }).desc : last
}

test('a friend answers the tap, then the lessons open', async () => {
  await open()
  const friend = page._list.getCell(0)!.getChildAt(0).getChildByName<VxSkeleton>('ske')!
  // The lessons open when the click animation stops, so the skeleton has to be loaded before the
  // tap.
  await expect.poll(() => friend.getSke()).toBeTruthy()
  const play = vi.spyOn(friend, 'play')
  tapAt(430, 450)
  expect(play).toHaveBeenCalledWith('click')
  // The first tap turns the page's touches off, which is why the second one starts no further
  // animation.
  expect(page.mouseEnabled).toBe(false)
  tapAt(430, 450)
  await opened('CourseList')
  expect(play).toHaveBeenCalledTimes(1)
})

test('the page takes touches while it asks for the sign-in', async () => {
  // Takes away the stub from `beforeEach`, so that the real check sends its request.
  vi.mocked(MySign.isSignExpired).mockRestore()
  const asked = serverSays()
  await open()
  await expect.poll(() => asked.mock.calls.map(([path]) => path)).toContain(PROTO.SING_LISTCONFIG)
  expect(underCover()).toEqual([])
})

test('swiping moves the background at its own pace, to the end and no further; boards and branch make room', async () => {
  await open()
  // Cells are used again while the row moves, so the board is looked up anew in the first cell on
  // show.
  const board = () => page._list.getCell(page._list.startIndex)!.getChildAt(0).getChildByName('boxDesc')!
  tapAt(1265, 340)
  expect(page._box_rightDown_branch.visible).toBe(true)
  // The finger stays down after `draw`: the swipe has started but not ended, and the boards stay
  // hidden.
  await draw([900, 600], [500, 600])
  expect([board().visible, page._box_rightDown_branch.visible]).toEqual([false, false])
  finger('up', 500, 600)
  // Gives the row time to glide to rest, since only the scroll bar's `end` brings the boards back.
  await clock.advance(2000)
  expect(board().visible).toBe(true)
  page._list.scrollBar.value = 5000
  expect(page._list.scrollBar.value).toBe(4600)
  // At the row's end the right edge of the 2672 wide background meets that of the 1334 wide
  // screen: it has moved 1338 while the row moved 4600.
  expect(page._box_bg.x).toBe(1334 - 2672)
})

test('a tap beside the menu reaches no friend below its strip; a drag from there moves the row', async () => {
  await open()
  for (const y of [60, 240, 375, 510, 700]) tapAt(1295, y)
  // A tap on a friend would have turned touches off, so `true` means that none was reached.
  expect(page.mouseEnabled).toBe(true)
  await drag([1295, 700], [895, 700])
  expect(page._list.scrollBar.value).toBe(400)
  // The row has moved by 1295 - 895 = 400, so another part of it now lies below the strip.
  tapAt(1295, 700)
  expect(page.mouseEnabled).toBe(true)
})

test('cards of a page that has closed answer to the new page', async () => {
  await open()
  // The page closes in mid-swipe, while the boards are hidden; its cards go back to the pool in
  // that state.
  await draw([900, 600], [500, 600])
  page._list.scrollBar.value = 4600
  finger('up', 500, 600)
  await mantle.closeUI(PAGE_CONFIG.HOME_PAGE)
  await clock.advance(1000)
  await open()
  const boards = page._list.cells.map(({ children }) => children[0]?.getChildByName('boxDesc')?.visible)
  expect(boards).toEqual([true, true, true])
  // Steps of 600 are shorter than a cell of 650, so no card is skipped on the way from 0 to 4200.
  for (let value = 0; value <= 4600; value += 600) {
    page._list.scrollBar.value = value
    await clock.advance(20)
  }
  tapAt(430, 450)
  // Only the new page's own listener can turn off touches on the new page; one left from the
  // closed page would act on that one.
  expect(page.mouseEnabled).toBe(false)
})

test.each([
  [{ isVisitor: true }, '切换登录模式', 'Login'],
  [{ isVisitor: false }, '小星星', 'Me'],
])('the user button of %o', async (login, name, next) => {
  await open(login)
  expect(page._label_font.text).toBe(name)
  tapAt(145, 64)
  await expect.poll(() => built.at(-1)).toBe(next)
})

// All three conditions must hold; each later row breaks just one of them.
test.each([
  [true, true, 2, true],
  [true, true, 1, false],
  [true, false, 2, false],
  [false, true, 2, false],
])('iOS %s, visitor %s, payment status %i: asked for a phone number: %s', async (ios, isVisitor, payStatus, asked) => {
  vi.spyOn(CUtils, 'getIsIos').mockReturnValue(ios)
  await open({ isVisitor, payStatus })
  expect(built.includes('PayBindPhone')).toBe(asked)
})

test('a new name and picture of the child show at once', async () => {
  await open()
  await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, { userName: '小海豚', userAvatarUrl: 'common/image/img_star.png' })
  expect([page._label_font.text, page._img_user.skin]).toEqual(['小海豚', 'common/image/img_star.png'])
  // The data centre outlives the test, so the user data is put back.
  await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, { userName: '小星星', userAvatarUrl: '' })
})

test.each([
  ['three lessons', [{ id: 1 }, { id: 2 }, { id: 3 }], 'ReviewCourse'],
  ['none', [], '您还没有学习记录，不能复习哦'],
  ['too early', refusal(501803), '明天再来复习哦'],
  ['a failure', refusal(500), '请求数据失败，请重试！'],
])('course review: %s', async (_, reply, answer) => {
  await open()
  serverSays({ [PROTO.REVIEW_COURSE_WRONG]: reply })
  // The first tap opens the branch of the menu, the second hits the entry in it.
  tapAt(1265, 340)
  tapAt(1117, 270)
  await expect.poll(told).toBe(answer)
  // Of the three lessons in the reply only the first two are handed on.
  if (answer === 'ReviewCourse') expect(PAGE_CONFIG.REVIEW_COURSE.params).toEqual({ data: [{ id: 1 }, { id: 2 }] })
})

/**
 * `fill` puts one and the same object into all places.
 */
const abilities = (count: number, wrongQuestionNumber: number) => Array(count).fill({ wrongQuestionNumber })

// Exactly eight abilities are accepted: nine count as a broken reply, and eight without a wrong
// question lead to a tip in place of the book.
test.each([
  ['eight abilities', abilities(8, 1), 'WrongBookHome'],
  ['nine', abilities(9, 1), '请求错题本数据异常，请重试！'],
  ['nothing wrong', abilities(8, 0), '您还没有错题，试试课程复习吧'],
  ['a failure', refusal(500), '请求错题本数据失败，请重试！'],
])('wrong questions: %s', async (_, reply, answer) => {
  await open()
  serverSays({ [PROTO.WRONG_HOME]: reply })
  tapAt(1265, 340)
  tapAt(1117, 390)
  await expect.poll(told).toBe(answer)
})

test('one voice tells that nothing was wrong, however often a child asks', async () => {
  const voices: unknown[] = []
  // `voices` holds what can be heard at the moment: playing adds to it, and stopping all sound
  // empties it. Two entries at the end would mean two voices at once.
  vi.spyOn(mantle, 'playSound').mockImplementation((url) => void voices.push(url))
  vi.spyOn(mantle, 'stopAllSound').mockImplementation(() => void voices.splice(0))
  await open()
  const asked = serverSays({ [PROTO.WRONG_HOME]: abilities(8, 0) })
  tapAt(1265, 340)
  for (let i = 1; i <= 2; i++) {
    await clock.advance(600)
    tapAt(1117, 390)
    // Waits for the request of this round, so that the second tap does not overtake the first.
    await comes(() => asked.mock.calls.length, i)
  }
  await clock.advance(100)
  expect(voices).toEqual(['pages/courseList/sound/sound_no_wrong.mp3'])
})

test('sign-in and campaign stand side by side; the red point says that a reward waits', async () => {
  vi.mocked(MySign.isSignExpired).mockResolvedValue(false)
  storage.set('Activity_info', JSON.stringify({ activity_overdue: false }))
  storage.set('activity_btn_point', 'false')
  await open()
  expect([page._btn_sign.x, page._btn_activity.x, page.img_red_point.visible]).toEqual([1200, 1060, false])
  storage.set('activity_btn_point', 'true')
  // The event carries no value, so the storage has to be changed before it is sent.
  Brio.eventBus.event('activity_btn_point')
  expect(page.img_red_point.visible).toBe(true)
})

test('with the sign-in over the campaign takes its place', async () => {
  storage.set('Activity_info', JSON.stringify({ activity_overdue: false }))
  await open()
  // Without the sign-in the campaign moves from 1060 to 1200, where the sign-in button would
  // stand.
  expect([page._btn_sign.visible, page._btn_activity.x]).toEqual([false, 1200])
})

test('when the next page cannot be opened the music plays on, and the friend stands again', async () => {
  await open()
  const friend = page._list.getCell(0)!.getChildAt(0).getChildByName<VxSkeleton>('ske')!
  const silence = [vi.spyOn(mantle, 'stopMusic'), vi.spyOn(mantle, 'pauseMusic')]
  const next = vi.spyOn(mantle, 'switchUI').mockRejectedValue(new Error('no file'))
  // The failure is expected and would only clutter the output.
  vi.spyOn(console, 'error').mockReturnValue()
  tapAt(1265, 200)
  tapAt(430, 450)
  // Both taps, on the menu and on the friend, must have tried to switch before the silence is
  // judged.
  await comes(() => next.mock.calls.length, 2)
  for (const quiet of silence) expect(quiet).not.toHaveBeenCalled()
  await expect.poll(() => friend.curAniName).toBe('stand')
})

// `heard` lists every call of `playMusic`, so in the last row the lessons' own music is the single
// entry.
test.each([
  ['waits for the end of the opening video', () => {}, ['pages/homePage/sound/music.mp3']],
  ['does not begin below a lesson that was opened meanwhile', () => mantle.openUI(PAGE_CONFIG.COURSE_DETAIL), []],
  ['does not begin anew after a lesson was closed meanwhile', () => mantle.playMusic('lessons.mp3'), ['lessons.mp3']],
])('music %s', async (_, meanwhile, heard) => {
  const music = vi.spyOn(mantle, 'playMusic')
  await centre.setData(E_TYPE_DATA.TYPE_STATUS, { openningVideoEnd: false })
  await open()
  expect(music).not.toHaveBeenCalled()
  // Runs between the opening of the page and the end of the video, the span in which the music is
  // held back.
  await meanwhile()
  Brio.eventBus.event('openningVideoEnd')
  expect(music.mock.calls).toEqual(heard.map((path) => [path]))
})

test('a page that opens by itself while the friend answers a tap stays, and the lessons do not open', async () => {
  await open()
  const friend = page._list.getCell(0)!.getChildAt(0).getChildByName<VxSkeleton>('ske')!
  await expect.poll(() => friend.getSke()).toBeTruthy()
  tapAt(430, 450)
  await mantle.openUI(PAGE_CONFIG.ACTIVITY_HOME)
  // Long enough for the click animation to stop, after which `openLessons` finds the page covered
  // and lets the friend stand again.
  await clock.advance(5000)
  expect([built.at(-1), page.mouseEnabled, friend.curAniName]).toEqual(['ActivityHome', true, 'stand'])
})

test('a page that is still on its way does not keep the child from the lessons, and opens over them', async () => {
  await open()
  const come = holdBack('ActivityHome')
  // Not awaited yet, because it cannot finish before `come` is called.
  const campaign = mantle.openUI(PAGE_CONFIG.ACTIVITY_HOME)
  tapAt(430, 450)
  await opened('CourseList')
  come()
  await campaign
  expect(pageOf(EmptyPage).name).toBe('ActivityHome')
})
