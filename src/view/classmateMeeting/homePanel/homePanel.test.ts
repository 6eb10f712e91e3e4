import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { PAGE_CONFIG } from '../../../core'
import { start, views } from '../../../core/fixture'
import { clock, stage } from '../../../engine'
import { startStage, tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { registerClasses } from '../../../registrations'
import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { Status } from '../StudentItem'
import { ClassmateMeetingHomePanel } from './ClassmateMeetingHomePanel'
import { voicesOf } from './ClassmateMeetingWelcomePage'
import { Classroom } from './Classroom'
import { Ticker } from './Ticker'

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
  for (let round = 0; round < 50; round++) {
    const room = new Classroom(members(20))
    const count = room.students.size
    expect(count).toBeGreaterThanOrEqual(5)
    expect(count).toBeLessThanOrEqual(14)
    room.leave()
    for (let i = 0; i < 30; i++) room.join()
    expect(new Set(room.students.values()).size).toBe(15)
    expect(new Set([...room.students.keys()].map(({ id }) => id)).size).toBe(15)
  }
  expect(new Classroom(members(1)).students.size).toBe(0)
  expect(new Classroom(members(3)).students.size).toBe(3)
})

test('news shows names as they are written', () => {
  const lines = [0, 1].map(() => ({ box: { y: 0 }, text: { text: '' }, likes: { text: '' } }))
  const ticker = new Ticker(lines as never)
  for (const status of [Status.IDLE, Status.PLAYING]) ticker.add({ ...member(1), userName: 'a<b', status })
  ticker.start()
  ticker.stop()
  expect(lines[0]!.text.text).toContain('a&lt;b</span>又完成了一次速算酷跑的挑战')
  expect(lines[1]!.text.text).toBe('')
})

const enter = async (answers: Record<string, unknown>) => {
  vi.spyOn(mantle, 'reqProto').mockImplementation((async ({ proto }: { proto: string }) => {
    const [, data] = Object.entries(answers).find(([path]) => proto.endsWith(path)) ?? []
    if (data instanceof Error) throw data
    return { proto, respData: data, protoData: { code: 200, data } }
  }) as never)
  const page = new ClassmateMeetingHomePanel()
  page.size(stage.width, stage.height)
  stage.addChild(page)
  views.ClassmateMeetingHomePanel = page
  const entry = PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL
  entry.params = { data: { from: PAGE_CONFIG.HOME_PAGE } }
  await mantle.openUI(entry)
  await clock.advance(100)
  return page
}

const me = member(9, { ifAi: 0, rank: 3 })
const server = (list: MeetingClassUser[]) => ({
  getOneByCode: { meetingGameConfigVO: {} },
  getMeetingIndexData: { classId: 7, className: '第1期 小熊班', userId: me.userId, passPoint: 2 },
  getClassUser: list,
  getMeetingWelcomeEventLog: true,
})

beforeEach(async () => {
  vi.restoreAllMocks()
  registerClasses()
  await startStage()
  stage.destroyChildren()
  await start()
})

test('the room fills; who has not raced is missing in the ranking', async () => {
  const page = await enter(server([...members(6), me]))
  expect(page.className.text + page.lab_online_c.text + page.lab_total.text).toMatch(/^第1期 小熊班 \([67]\/30\)$/)
  expect(page.ranking_list.list_rank.array).toHaveLength(7)
  expect(page.ranking_list.lab_me_rank.text).toBe('未参与')
  const switched = vi.spyOn(mantle, 'switchUI').mockResolvedValue()
  page.img_start.event('click')
  page.btn_close.event('click')
  expect(switched.mock.calls.map(([, { page }]) => page)).toEqual(['ParkourGameMatchPanel', 'HomePage'])
})

test('a finger opens the ranking of everybody, and never reaches the room behind it', async () => {
  const everybody = members(50).map((one) => (one.userId === me.userId ? { ...one, rank: 42, grade: 80 } : one))
  const { ranking_list: ranking } = await enter({ ...server([...members(6), me]), getFullServiceUser: everybody })
  await clock.advance(500)
  tap(ranking.tab_all_off)
  await clock.advance(100)
  expect(ranking.list_rank.array).toHaveLength(30 + 1)
  expect(ranking.lab_me_rank.text).toBe('42')
  expect(ranking.holds(stage.nodeOver(ranking.lab_me_name))).toBe(true)
  tap(ranking.tab_class_off)
  expect(ranking.lab_me_rank.text).toBe('未参与')
})

test('an empty class is asked for again after the welcome', async () => {
  const answers = { ...server([]), getMeetingWelcomeEventLog: false }
  const page = await enter(answers)
  expect(page.box_position.children).toHaveLength(0)
  answers.getClassUser = [...members(6), me]
  Brio.eventBus.event('refresh_classHome')
  await clock.advance(100)
  expect(page.box_position.children.length).toBeGreaterThan(5)
})

test('a failed request is told, and the way back stays', async () => {
  const run = vi.fn()
  views.Tips = { run }
  await enter({ ...server([]), getClassUser: new Error('no') })
  expect(run.mock.calls).toEqual([[{ content: '请求班级排名列表失败' }]])
})
