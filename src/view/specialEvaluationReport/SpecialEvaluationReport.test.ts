/*
 * Shows the evaluation report page with reports that are passed in, fetched from a mocked server
 * or missing, and reads back its labels, list cells, section positions and heights. `open` fills
 * the shared `page` variable, so helpers such as `sections` work only after it. The stored report
 * is removed before each test and the sharing switch is put back after it, because both outlive a
 * page. Further tests follow the ways out of the page: a question's details, the radar view,
 * sharing and the course list.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { Capture, PAGE_CONFIG, PROTO, readRecord, Switch, ViewUtil } from '../../core'
import { built, serverSays } from '../../core/fixture'
import { comes, opened, prepare, show, tips, told } from '../../core/pageFixture'
import { clock, type Image, storage } from '../../engine'
import { tap } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { type Answer, type Report, transTime } from './report'
import { SpecialEvaluationReport } from './SpecialEvaluationReport'

let page: SpecialEvaluationReport

beforeEach(async () => {
  await prepare()
  storage.remove('evaluationReport')
})
afterEach(() => {
  Switch.SWITCH_PROHIBIT_SHARE = false
})

/**
 * The statuses go round 1, 2, 3, 1 and so on, so the first three questions are wrong, right and
 * unmarked. Eight answers make two rows of seven places.
 */
const answers = (count: number): Answer[] =>
  Array.from({ length: count }, (_, i) => ({ questionIndex: i + 1, answerStatus: (i % 3) + 1, trueImgUrl: `${i}.png` }))

/**
 * Rates come both as text and as numbers, and the five lessons are above, equal to and below the
 * average, then null and -1. `more` replaces whole top-level fields; nested objects are not
 * merged.
 */
const report = (more?: Partial<Report>): Report => ({
  levelName: 'S1',
  eduSubjectName: '分类',
  createDate: '2024-05-06',
  timeLongSum: '00:05:07',
  trueP: 85,
  trueCount: 17,
  falseCount: 3,
  historyData: { timeLongSum: '01:05:00', trueP: '80', trueCount: 16, falseCount: 4 },
  answerData: answers(8),
  evaluationData: { learningTip: '["多数一数","再想一想"]' },
  courseData: { studySum: 8, starSum: 46, timeSum: 5400 },
  reviewData: [
    { lessonIndex: 1, trueP: '90.5', averageTrueP: '50.0' },
    { lessonIndex: 2, trueP: 50, averageTrueP: 50 },
    { lessonIndex: 3, trueP: 0, averageTrueP: 50 },
    { lessonIndex: 4, trueP: null, averageTrueP: 50 },
    { lessonIndex: 5, trueP: -1, averageTrueP: 50 },
  ],
  ...more,
})

async function open(params?: object, data?: object): Promise<void> {
  // `data` goes into a copy of the page's config and `params` straight to `show`, so a test can
  // try either way of handing over the evaluation.
  page = await show(SpecialEvaluationReport, { ...PAGE_CONFIG.SPECIAL_EVALUATION_REPORT, data }, params)
  await clock.advance(100)
}
const name = ({ skin }: Image) => skin.slice(skin.lastIndexOf('/') + 1)
/**
 * A hidden section gives false and a visible one its y, so the 0 of the first section still counts
 * as visible.
 */
const sections = () =>
  [page.box_1, page.box_2, page.box_3, page.box_4, page.box_5].map(({ y, visible }) => visible && y)

test('a report shows its results beside the earlier ones, and all its sections', async () => {
  await open({ data: report() })
  expect([page.lab_title, page.lab_course_name, page.lab_time, page.lab_timeSum].map(({ text }) => text)).toEqual([
    'S1 专题测评报告',
    '专题名称：分类',
    '测评时间：2024/05/06',
    '1.5',
  ])
  // Hidden labels leave an empty string between the spaces, hence the three spaces after `85.0 %`,
  // where the two labels for seconds are empty.
  const figures = page.list_box1.cells.map(({ minute, fen, second, miao, history }) =>
    [minute, fen, second, miao, history].map((label) => (label.visible ? label.text : '')).join(' '),
  )
  expect(figures).toEqual([
    '05 分 07 秒 历史成绩：65分',
    '85.0 %   历史成绩：80.0%',
    '17 道   历史成绩：16',
    '3 道   历史成绩：4',
  ])
  expect(page.list_title.cells.slice(0, 3).map(({ icon_answer }) => name(icon_answer))).toEqual([
    'icon_wrong.png',
    'icon_right.png',
    '',
  ])
  const rows = page.list_table.cells.map((cell) => [
    cell.lab_trueP.text,
    cell.lab_averageTrueP.text,
    name(cell.box_th.getChildAt<Image>(0)),
    name(cell.img_bg),
  ])
  expect(rows).toEqual([
    ['90.5%', '50%', '35.png', '20.png'],
    ['50%', '50%', '37.png', '21.png'],
    ['0%', '50%', '36.png', '20.png'],
    ['未完成', '50%', '', '21.png'],
    ['未完成', '50%', '', '34.png'],
  ])
  // two rows of answers: 185, their frame 235, their section 475
  expect(sections()).toEqual([0, 290, 795, 1250, 1586])
  // The last section starts at 1586 and holds five rows of 68, the heading of 64 and 150 around
  // the table; the share box adds 144, which makes 2284.
  expect(page._panel.height).toBe(1586 + 5 * 68 + 64 + 150 + 144)
  expect(readRecord('evaluationReport')).toEqual(report())
})

test('a long topic ends before the date', async () => {
  await open({ data: report({ eduSubjectName: 'W'.repeat(40) }) })
  const { lab_course_name: topic, lab_time: date } = page
  expect(topic.x + topic.textWidth).toBeLessThan(date.x)
})

// An empty list, text that is not JSON, a missing tip and null all count as no advice. The third
// section then disappears and the fourth moves up from 1250 to 795.
test.each([[{ learningTip: '[]' }], [{ learningTip: '多数一数' }], [{}], [null]])(
  'a first evaluation without advice (%j), where nothing may be shared',
  async (evaluationData) => {
    Switch.SWITCH_PROHIBIT_SHARE = true
    await open({ data: report({ evaluationData, historyData: null }) })
    expect(sections()).toEqual([0, 290, false, 795, 1131])
    expect([page.box_6.visible, page._panel.height]).toEqual([false, 1131 + 5 * 68 + 64 + 150 + 30])
    expect(page.list_box1.cells.map(({ history }) => history.text)).toEqual(Array(4).fill('历史成绩：'))
  },
)

test('a question that was not answered rightly can be opened, also a second time', async () => {
  await open({ data: report() })
  const press = async (index: number) => {
    tap(page.list_title.getCell(index)!)
    await clock.advance(1100)
  }
  page.panel_scene.vScrollBar.value = 300
  await clock.advance(50)
  await press(1)
  // Index 1 was answered rightly, so only the report itself has been built. `splice(0)` also
  // empties the list, which lets the later check count the detail pages alone.
  expect(built.splice(0)).toEqual(['SpecialEvaluationReport'])
  await press(2)
  await mantle.closeUI(PAGE_CONFIG.WRONG_BOOK_DETAIL)
  await press(2)
  expect(built).toEqual(['WrongBookDetail', 'WrongBookDetail'])
  expect(page.list_title.selectedIndex).toBe(-1)
  expect(PAGE_CONFIG.WRONG_BOOK_DETAIL.params).toMatchObject({
    index: 1,
    numCard: 1,
    courseData: null,
    data: [{ questionIndex: 3, rightAnswerImgUrl: '2.png' }],
  })
})

test('a report is fetched by its evaluation; leaving forgets it before the course list opens', async () => {
  const asked = serverSays({ [PROTO.GET_EVALUATION_REPORT]: report() })
  // as `data` of the request
  await open({}, { evaluationId: 1105 })
  expect(asked.mock.calls).toEqual([[PROTO.GET_EVALUATION_REPORT, { evaluationId: 1105 }]])
  const openView = vi.spyOn(ViewUtil, 'openNativeView').mockResolvedValue()
  tap(page.img_leida)
  expect(openView).toHaveBeenCalledWith({ page: 'zhuanticeping_report_radar_view', params: report() })
  await Brio.setLocalData('evaluationReport', { data: report() }, 'app')
  tap(page._bt_back)
  await opened('CourseList')
  expect(await Brio.getLocalData('evaluationReport', 'app')).toMatchObject({ value: null })
  expect(readRecord('evaluationReport')).toBeUndefined()
})

test.each([
  ['stored', {}, '获取专题评测报告（本地缓存）数据失败'],
  ['from the server', { evaluationId: 1105 }, '获取专题评测报告数据失败'],
])('without a report %s the course list comes back, and one message tells it', async (_, params, content) => {
  serverSays({ [PROTO.GET_EVALUATION_REPORT]: new Error() })
  await open(params)
  await opened('CourseList')
  expect(tips.mock.calls).toEqual([[content]])
})

test.each([true, false])('the whole report is shared as a picture without buttons: %s', async (saved) => {
  await open({ data: report() })
  const buttons = () => [page.btn_share, page._bt_back, page.img_leida].map(({ visible }) => visible)
  // The check inside the mock runs at the moment of the capture, when the buttons must be gone.
  // Afterwards they must return whether the capture succeeds or rejects.
  const save = vi.spyOn(Capture.getInstance(), 'captureForImage').mockImplementation(async () => {
    expect(buttons()).toEqual([false, false, false])
    return saved ? 'a.jpg' : Promise.reject()
  })
  page.panel_scene.vScrollBar.value = page.panel_scene.vScrollBar.max
  await clock.advance(50)
  tap(page.btn_share)
  await comes(buttons, [true, true, true])
  expect(save.mock.calls[0]!.slice(1)).toEqual([1000, page.box_scene.height])
  const param = expect.objectContaining({ img: 'a.jpg', isMirror: 1 })
  if (saved) await comes(() => PAGE_CONFIG.SHARE_VIEW.params, expect.objectContaining({ viewType: 1, param }))
  else await told('截图失败，无法进行分享')
})

// Hours are folded into the minutes, so 01:05:00 gives 65. A part that is zero becomes empty text,
// while a leading zero as in 05 stays.
test.each([
  ['00:05:07', '05', '07'],
  ['01:05:00', '65', ''],
  ['01:00:30', '60', '30'],
  ['00:00:45', '', '45'],
  ['00:00:00', '', ''],
  ['', '', ''],
])('%s lasts %s minutes and %s seconds', (text, minute, second) => {
  expect(transTime(text)).toEqual({ minute, second })
})
