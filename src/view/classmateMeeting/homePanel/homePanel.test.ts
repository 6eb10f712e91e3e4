/*
 * Tests the class room page with its parts: the clip list, the random room, the ticker, the
 * ranking and the greeting. Most page tests go through enter, which sets the server's answers,
 * shows the page and moves the clock on; they then tap nodes and wait for the outcome. A later
 * serverSays changes what the next request gets, so it has to come before the tap that triggers
 * that request.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { CUtils, isOpen, PAGE_CONFIG, PROTO } from '../../../core'
import { serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, told } from '../../../core/pageFixture'
import { clock, type Image, stage } from '../../../engine'
import { tap } from '../../../engine/display/testing'
import { ClassmateMeetingUserDataManager as Manager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { ParkourGameMatchPanel } from '../parkourGame/ParkourGameMatchPanel'
import { Status, type StudentItem } from '../StudentItem'
import { ClassmateMeetingHomePanel } from './ClassmateMeetingHomePanel'
import { ClassmateMeetingWelcomePage, voicesOf } from './ClassmateMeetingWelcomePage'
import { Classroom } from './Classroom'
import { Ticker } from './Ticker'

/**
 * The userId is 100 + id, so the two can't be mixed up unnoticed.
 */
const member = (id: number, more: Partial<MeetingClassUser> = {}): MeetingClassUser => ({
  id,
  userId: 100 + id,
  classId: 7,
  ifAi: 1,
  userName: `同学${id}`,
  gameLevel: 1,
  gameExperience: 0,
  needExperience: 100,
  rank: id,
  ...more,
})
const members = (count: number) => Array.from({ length: count }, (_, i) => member(i + 1))

// biome-ignore format: a table
test.each([
  ['第105期 兔兔班', ['welcome_0', '1', '0', '5', 'qi', 'class_tutu', 'ban']],
  ['第012期 恐龙班', ['welcome_0', '1', '2', 'qi']],
  ['试听 企鹅班', ['welcome_0', 'class_qier', 'ban']],
])('%s is read aloud', (className, voices) => expect(voicesOf(className)).toEqual(voices))

test('classmates come and go, each with a place of its own', () => {
  // The room is drawn at random, so one round would prove little.
  for (let round = 0; round < 50; round++) {
    const room = new Classroom(members(20))
    const count = room.students.size
    expect(count).toBeGreaterThanOrEqual(5)
    expect(count).toBeLessThanOrEqual(14)
    room.leave()
    // At least four classmates are left after one has gone, so 30 calls are more than enough to
    // take the 15 places. Further calls find no free place and change nothing.
    for (let i = 0; i < 30; i++) room.join()
    // Places are compared as objects: a place given out twice would make this set smaller than 15.
    expect(new Set(room.students.values()).size).toBe(15)
    expect(new Set([...room.students.keys()].map(({ id }) => id)).size).toBe(15)
  }
  expect(new Classroom(members(1)).students.size).toBe(0)
  // Fewer members than the lowest draw of five means that all of them come in.
  expect(new Classroom(members(3)).students.size).toBe(3)
})

test('news shows names as they are written', () => {
  const lines = [0, 1].map(() => ({ box: { y: 0 }, text: { text: '' }, likes: { text: '' } }))
  const ticker = new Ticker(lines as never)
  // Only PLAYING has news; IDLE adds nothing. So the first line takes the single entry, and the
  // second finds an empty queue and keeps its empty text.
  for (const status of [Status.IDLE, Status.PLAYING]) ticker.add({ ...member(1), userName: 'a<b', status })
  ticker.start()
  ticker.stop()
  expect(lines[0]!.text.text).toContain('a&lt;b</span>又完成了一次速算酷跑的挑战')
  expect(lines[1]!.text.text).toBe('')
})

/**
 * The id 9 lies outside members(6), so the child can be added to that list without a duplicate.
 */
const me = member(9, { ifAi: 0, rank: 3 })

/** Opens the room of a class with these members. */
async function enter(
  list: MeetingClassUser[] | null | Error,
  welcomed: boolean | Error = true,
): Promise<ClassmateMeetingHomePanel> {
  serverSays({
    [PROTO.GET_MEETING_INDEX_DATA]: { classId: 7, className: '第1期 小熊班', userId: me.userId, passPoint: 2 },
    [PROTO.GET_CLASS_USER]: list,
    [PROTO.GET_MEETING_WELCOME_EVENT_LOG]: welcomed,
  })
  const data = { from: PAGE_CONFIG.HOME_PAGE }
  const page = await show(ClassmateMeetingHomePanel, PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL, { data })
  await clock.advance(100)
  return page
}

beforeEach(prepare)

test('the room fills; a child who has not raced is missing in the ranking', async () => {
  const page = await enter([...members(6), me])
  // Classroom starts with five or six of the six classmates, so together with the child the count
  // is 6 or 7.
  await comes(
    () => page.className.text + page.lab_online_c.text + page.lab_total.text,
    expect.stringMatching(/^第1期 小熊班 \([67]\/30\)$/),
  )
  expect(page.ranking_list.list_rank.array).toHaveLength(7)
  // The record does hold a rank of 3, yet it must not be shown for a child that has not raced.
  expect(page.ranking_list.lab_me_rank.text).toBe('未参与')
})

test('on an iPhone the room fills, too, though the shell never tells that its cover has gone', async () => {
  CUtils.mIsIos = true
  // The flag is shared by all tests of this file, so it is put back even if this test fails.
  onTestFinished(() => {
    CUtils.mIsIos = undefined
  })
  const page = await enter([...members(6), me])
  await clock.advance(1500)
  await comes(() => page.box_position.children.length > 5, true)
})

test.each([
  ['img_start', 'ParkourGameMatchPanel'],
  ['btn_close', 'HomePage'],
] as const)('%s leads to %s', async (button, next) => {
  const page = await enter([...members(6), me])
  await tapSoon(() => page[button])
  await opened(next)
})

test('topics won in earlier races stay open, and what a sister has won opens none', async () => {
  // These values stand for what another child has left in the manager. The server tells a
  // passPoint of 2, so index 2 must be open, while the leftover 3 must not open index 3.
  Manager.passPoint = 0
  Manager.passPointNew = 3
  const page = await enter([...members(6), me])
  await comes(() => page.box_classname.visible, true)
  const { passList } = await show(ParkourGameMatchPanel, PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL, {})
  await clock.advance(1000)
  expect([2, 3, 4].map((topic) => passList.getCell(topic)!.lock.visible)).toEqual([false, true, true])
})

/** The figures in the room: the child, then the classmates by their distance from it. */
const avatarsOf = (page: ClassmateMeetingHomePanel) => {
  // Each figure sits as first child in a box of its own, and it is the box that carries the place
  // in the room.
  const avatars = page.box_position.children.map((box) => box.getChildAt<StudentItem>(0))
  const me = avatars.find(({ img_me }) => img_me.visible)!
  // The child is at distance 0 from itself, so index 0 is the child and index 1 its nearest
  // classmate.
  const away = ({ parent }: StudentItem) => Math.abs(parent!.x - me.parent!.x)
  return avatars.sort((a, b) => away(a) - away(b))
}

test('a classmate who rests can be asked to a race, a busy one says why not', async () => {
  // the classmate beside the child is learning
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.6)
  const page = await enter([...members(2), me])
  await tapSoon(() => avatarsOf(page)[1]!.img_role)
  await told('这个小朋友正在学习中，请邀请其他在休息的小朋友吧！')
  // Changed before the clock moves on, so that the next mood is drawn with the new value.
  luck.mockReturnValue(0)
  // until the next mood
  await clock.advance(10_000)
  await tapSoon(() => avatarsOf(page)[1]!.img_role)
  await opened('ParkourGameMatchPanel')
  // The invited classmate has to reach the match page as its opponent data.
  expect(PAGE_CONFIG.PARKOUR_GAME_MATCH_PANEL.params).toMatchObject({ aiData: { ifAi: 1 } })
})

test('the child shows the face that it has chosen', async () => {
  const page = await enter([...members(2), me])
  await comes(() => page.box_position.children.length, 3)
  tap(page.list_face.getChildAt(1))
  const own = avatarsOf(page)[0]!.img_face
  expect([own.visible, own.skin]).toEqual([true, (page.list_face.getChildAt(1) as Image).skin])
})

test('a finger opens the ranking of all children, never reaches the room behind it, and puts it away', async () => {
  // Here the child is in the list itself, as member 9 has the same userId of 109. With a grade its
  // rank of 42 is shown, unlike in the class ranking.
  const everybody = members(50).map((one) => (one.userId === me.userId ? { ...one, rank: 42, grade: 80 } : one))
  const page = await enter([...members(6), me])
  const ranking = page.ranking_list
  serverSays({ [PROTO.GET_FULL_SERVICE_USER]: everybody })
  await tapSoon(() => ranking.tab_all_off)
  await comes(() => ranking.list_rank.array.length, 30 + 1)
  expect([ranking.lab_me_rank.text, ranking.list_rank.getCell(1)!.lab_username.text]).toEqual(['42', '同学2'])
  // The topmost node at the child's name must belong to the ranking, or a touch there would go to
  // the room.
  expect(ranking.holds(stage.nodeOver(ranking.lab_me_name))).toBe(true)
  tap(ranking.tab_class_off)
  expect(ranking.lab_me_rank.text).toBe('未参与')
  // The ranking is out at this point, so the first tap on the arrow puts it away at -285 and the
  // second brings it back to 0.
  for (const x of [-285, 0]) {
    tap(ranking.img_arrow)
    // Checked right after the tap, before the slide is awaited: a figure in the room must not
    // react in the meantime.
    expect(() => tap(avatarsOf(page)[1]!.img_role)).toThrow('deaf')
    await comes(() => page.box_ranking.x, x)
  }
})

test.each([[[]], [null]])('an empty class, told as %o, is asked for again after the welcome', async (nobody) => {
  // Puts the real greeting page in the table of views, since the test has to tap its button.
  views.ClassmateMeetingWelcomePage = ClassmateMeetingWelcomePage
  const page = await enter(nobody, false)
  expect(page.box_classname.visible).toBe(false)
  // The class fills before the greeting is confirmed, so the request that follows the greeting
  // finds its members.
  serverSays({ [PROTO.GET_CLASS_USER]: [...members(6), me] })
  await tapSoon(() => pageOf(ClassmateMeetingWelcomePage).btn_ok)
  await comes(() => page.box_position.children.length > 5, true)
})

test.each([
  ['takes no note of the greeting, which ends all the same', false],
  ['does not tell whether there was one', new Error('no')],
])('an empty class is asked for again at a tap, too, when the server %s', async (_, welcomed) => {
  views.ClassmateMeetingWelcomePage = ClassmateMeetingWelcomePage
  const page = await enter([], welcomed)
  // With false the greeting opens, but recording it fails: the page closes without asking the room
  // to refresh. With an error the test expects no greeting, only the message.
  if (!welcomed) {
    serverSays({ [PROTO.RECORD_EVENT_LOG]: new Error('no') })
    await tapSoon(() => pageOf(ClassmateMeetingWelcomePage).btn_ok)
    await comes(() => isOpen(PAGE_CONFIG.CLASSMATE_MEETING_WELLCOME_PAGE), false)
  }
  await told('请求用户信息失败')
  serverSays({ [PROTO.GET_CLASS_USER]: [...members(6), me], [PROTO.GET_MEETING_WELCOME_EVENT_LOG]: true })
  // In the empty room the first child of box_position is what takes the tap for another try.
  await tapSoon(() => page.box_position.getChildAt(0))
  await comes(() => page.box_position.children.length > 5, true)
})

test('a class that has filled between two greetings comes in once', async () => {
  views.ClassmateMeetingWelcomePage = ClassmateMeetingWelcomePage
  const page = await enter([], false)
  // The first greeting isn't recorded, so it closes without a refresh and the room stays empty.
  serverSays({ [PROTO.RECORD_EVENT_LOG]: new Error('no') })
  await tapSoon(() => pageOf(ClassmateMeetingWelcomePage).btn_ok)
  await comes(() => isOpen(PAGE_CONFIG.CLASSMATE_MEETING_WELLCOME_PAGE), false)
  serverSays({ [PROTO.GET_CLASS_USER]: [...members(2), me], [PROTO.RECORD_EVENT_LOG]: null })
  // the same page opens again only after a second
  await clock.advance(1000)
  // This tap asks for the class again, and as the server still knows of no greeting, the greeting
  // opens once more. Confirming it now succeeds and asks for a refresh as well.
  await tapSoon(() => page.box_position.getChildAt(0))
  await tapSoon(() => pageOf(ClassmateMeetingWelcomePage).btn_ok)
  await clock.advance(1000)
  // Two classmates and the child: if both answers filled the room, there would be more than three
  // boxes.
  expect(page.box_position.children).toHaveLength(3)
})

test('a failed request is told, and the way back stays', async () => {
  const page = await enter(new Error('no'))
  await told('请求班级排名列表失败')
  tap(page.btn_close)
  await opened('HomePage')
})
