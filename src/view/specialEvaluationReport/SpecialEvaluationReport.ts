/*
 * Shows the result of a topic evaluation, taken from the params, fetched by its evaluation id or
 * read from the stored record. `setPageData` picks the source and the ways meet in `init`, which
 * stores the report, fills the sections and calls `stack` last, because the heights of two
 * sections follow from their lists. The render handlers find their data again by index in the
 * list's `array`. From here a child can open a question, the radar view or the share view; leaving
 * deletes the stored report and goes to the course list, as does having no report.
 */
import { Brio } from '../../bridge'
import {
  CAPTURE_FAILED,
  Capture,
  CONFIG_NATIVE_VIEW,
  DEFAUT_WORD,
  load,
  logged,
  openPage,
  PAGE_CONFIG,
  PROTO,
  readRecord,
  request,
  SHARE_CHANNEL,
  SHARE_VIEW_TYPE,
  Switch,
  switchPage,
  ViewUtil,
  writeRecord,
} from '../../core'
import { capture, type Image, type Label, storage } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { sideBySide } from '../common/sideBySide'
import { SpecialEvaluationReportUI } from './layouts/SpecialEvaluationReportUI'
import { ANSWER_STATUS, type Answer, type Figure, type LessonRow, learningTips, type Report, summary } from './report'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    SPECIAL_EVALUATION_REPORT: Asked
  }
}

/** A report, or the evaluation whose report the server has. Without either the one last shown comes back. */
interface Asked {
  data?: Report
  evaluationId?: number | string
}

const PICTURES = 'pages/specialEvaluationReport/image'
/** The report on show, in the shell's store and in the app's own. */
const STORED = 'evaluationReport'
const NO_REPORT = '获取专题评测报告（本地缓存）数据失败'
const GAP = 30
const HOUR = 3600
/** The place of the rate among the summary's figures. */
const RATE = 1
const LARGE = 42

const marks = {
  [ANSWER_STATUS.WRONG]: `${PICTURES}/icon_wrong.png`,
  [ANSWER_STATUS.RIGHT]: `${PICTURES}/icon_right.png`,
  [ANSWER_STATUS.UNMARKED]: '',
}

/**
 * The cell types are taken from the layout, so renaming a `var` there shows up here as a type
 * error.
 */
type CellOf<Name extends 'list_box1' | 'list_title' | 'list_table'> = SpecialEvaluationReportUI[Name]['cells'][number]

/** How a child has done in the evaluation of a topic. */
export class SpecialEvaluationReport extends SpecialEvaluationReportUI implements IUIPage {
  /**
   * Set by `init` once there is a report, and handed to the radar view as it is.
   */
  private DATA_REPORT!: Report

  setPageData(resp: ParamRespOpenUI, params: Asked): void {
    resp.pagePrepared()
    this._bt_back.on('click', this, this.onClose)
    this.btn_share.on('click', this, this.onShare)
    this.img_leida.on('click', this, this.onRadarReport)
    this.panel_scene.vScrollBarSkin = ''
    const { data, evaluationId } = params
    // An evaluation id wins over `data`. The comparison is with undefined, so an id of 0 would
    // still be asked for.
    if (evaluationId === undefined) this.init(data ?? readRecord<Report>(STORED))
    else logged(this.fetchReport(evaluationId))
  }

  private async fetchReport(evaluationId: number | string): Promise<void> {
    const reply = request<Report>(PROTO.GET_EVALUATION_REPORT, { evaluationId })
    const report = await load(this, reply, { failed: '获取专题评测报告数据失败', empty: NO_REPORT })
    // `load` has been given the messages, so nothing more is said here. A page already destroyed
    // must not switch to the course list, as the child may be elsewhere by then.
    if (report) this.init(report)
    else if (!this.destroyed) this.onClose()
  }

  // ---- the sections, one below the other

  private init(report?: Report): void {
    if (!report) {
      ViewUtil.tips({ content: NO_REPORT })
      this.onClose()
      return
    }
    this.DATA_REPORT = report
    // Kept from here on, so that opening the page without params brings the same report back.
    writeRecord(STORED, report)
    this.lab_title.text = `${report.levelName} 专题测评报告`
    this.lab_course_name.text = `专题名称：${report.eduSubjectName}`
    this.lab_time.text = `测评时间：${report.createDate.replaceAll('-', '/')}`

    this.list_box1.renderHandler = this.onRanderBox1.bind(this)
    this.list_box1.array = summary(report)
    this.showAnswers(report.answerData)
    const tips = learningTips(report)
    this.lab_learningTip.text = tips.join('\n')
    // A hidden section takes no room: `stack` passes over it and the next one moves up.
    this.box_3.visible = tips.length > 0
    const { studySum, starSum, timeSum } = report.courseData
    this.lab_studySum.text = studySum
    this.lab_starSum.text = starSum
    this.lab_timeSum.text = (timeSum / HOUR).toFixed(1)
    this.showLessons(report.reviewData)
    this.box_6.visible = !Switch.SWITCH_PROHIBIT_SHARE
    this.stack()
  }

  private showAnswers(answers: Answer[]): void {
    const { list_title: list, box_2_list_: frame } = this
    // Eight answers make 2 rows: `filled` is 180, the list 185, the frame 235 and the section 475.
    // With three rows `filled` is 285 and exceeds the 260 of the first formula, so it sets the
    // height.
    const rows = Math.ceil(answers.length / 7)
    const filled = (75 + 30) * rows - 30
    // the first height is enough for two rows, not for more
    list.height = Math.max(35 + 75 * rows, filled)
    frame.height = list.height + 50
    // Centres the rows by the height they really fill, not by the list's own: (235 - 180) / 2 =
    // 27.5 for two rows.
    list.y = (frame.height - filled) / 2
    this.box_2.height = frame.height + 240
    list.renderHandler = this.onRanderTitle.bind(this)
    list.selectEnable = true
    list.selectHandler = this.onSelectBox2.bind(this)
    list.array = answers
  }

  private showLessons(lessons: LessonRow[]): void {
    const { list_table: list, box_table: table } = this
    // 68 is the height of a row in the layout. Five lessons give a list of 340, a table of 404
    // with its heading of 64, and a section of 554.
    list.height = 68 * lessons.length
    table.height = list.height + this.box_htable.height
    this.box_5.height = table.height + 150
    list.renderHandler = this.onTableRender.bind(this)
    list.array = lessons
  }

  /**
   * Needs the final height and visibility of each section, so it has to run after all of them are
   * filled.
   */
  private stack(): void {
    let height = 0
    for (const section of [this.box_1, this.box_2, this.box_3, this.box_4, this.box_5]) {
      if (!section.visible) continue
      section.y = height
      height += section.height + GAP
    }
    // The loop leaves a gap after the last section. The share box takes the place of that gap;
    // without the box the gap stays as the lower margin. It needs no y, since the layout ties it
    // to the bottom.
    this._panel.height = this.box_6.visible ? height - GAP + this.box_6.height : height
    this.box_main.height = this._panel.height + 160
    this.box_scene.height = this.box_main.height + this.box_title.height + 50
  }

  private onRanderBox1(cell: CellOf<'list_box1'>, index: number): void {
    const { title, icon, now, before } = this.list_box1.array[index] as Figure
    cell.icon.skin = `${PICTURES}/${icon}.png`
    cell.getChildByName<Label>('name')!.text = title
    // a rate has more digits than the other numbers
    const size = index === RATE ? 36 : LARGE
    // The smaller size is moved down by the difference, 42 - 36 = 6, so that the rate does not
    // hang above its unit. Both values are set for every cell, which also resets one drawn before
    // for another figure.
    Object.assign(cell.minute, { fontSize: size, y: LARGE - size })
    for (const [i, label] of [cell.minute, cell.fen, cell.second, cell.miao].entries()) {
      label.text = now[i]
      label.visible = !!label.text
    }
    // Comes after the texts and their visibility, on which the widths to be placed depend.
    sideBySide(cell.group, cell.width)
    cell.history.text = `历史成绩：${before}`
  }

  private onRanderTitle(cell: CellOf<'list_title'>, index: number): void {
    const { answerStatus, questionIndex } = this.list_title.array[index] as Answer
    cell.icon_answer.skin = marks[answerStatus]
    cell.lab_questionIndex.text = questionIndex
  }

  private onTableRender(cell: CellOf<'list_table'>, index: number): void {
    const lessons = this.list_table.array as LessonRow[]
    const { lessonIndex, trueP, averageTrueP } = lessons[index]!
    // null becomes the text "null" and then NaN, which fails `own >= 0` just as -1 does, so both
    // read as unfinished. A rate of 0 counts as finished, and "50.0" is shown as 50%.
    const [own, average] = [Number.parseFloat(String(trueP)), Number(averageTrueP)]
    const finished = own >= 0
    cell.lab_lessonIndex.text = `第${lessonIndex}讲`
    cell.lab_averageTrueP.text = `${average}%`
    cell.lab_trueP.text = finished ? `${own}%` : '未完成'
    const comparison = own > average ? 35 : own < average ? 36 : 37
    cell.box_th.getChildAt<Image>(0).skin = finished ? `${PICTURES}/${comparison}.png` : ''
    // The last row has its own ground whatever its place; the others alternate, even indexes with
    // 20 and odd ones with 21.
    const ground = index === lessons.length - 1 ? 34 : index % 2 ? 21 : 20
    cell.img_bg.skin = `${PICTURES}/${ground}.png`
  }

  // ---- the ways on

  private onSelectBox2(index: number): void {
    const answer = this.list_title.array[index] as Answer | undefined
    // An index without an answer, such as the -1 set below, ends here. Unmarked questions open
    // just like wrong ones.
    if (!answer || answer.answerStatus === ANSWER_STATUS.RIGHT) return
    const { trueImgUrl: rightAnswerImgUrl, counselorAnalyze: specialistAnalysisText } = answer
    // The two extra fields are written onto the answer itself, which is also the one inside the
    // report on show.
    const data = [Object.assign(answer, { rightAnswerImgUrl, specialistAnalysisText })]
    openPage(PAGE_CONFIG.WRONG_BOOK_DETAIL, { index: 1, courseData: null, data, numCard: 1 })
    // Without a selection the same question counts as a new choice and can be opened again.
    this.list_title.selectedIndex = -1
  }

  private onRadarReport(): void {
    ViewUtil.openNativeView({ page: CONFIG_NATIVE_VIEW.VIEW_ZHUANTICEPING_REPORT_RADAR, params: this.DATA_REPORT })
  }

  private async onShare(): Promise<void> {
    this.pose(true)
    const picture = capture(this.box_scene).then(({ data, width, height }) =>
      Capture.getInstance().captureForImage(data, width, height),
    )
    // A failed capture gives no picture but does not end the method, so the buttons come back
    // below either way.
    const img = await load(this, picture, { failed: CAPTURE_FAILED })
    if (img)
      ViewUtil.showShareView({
        viewType: SHARE_VIEW_TYPE.TYPE_ALERT,
        param: { title: DEFAUT_WORD.COURSE_NAME, desc: '专题测评报告', img, isMirror: 1 },
        channels: [SHARE_CHANNEL.WECHAT_FRIEND, SHARE_CHANNEL.WECHAT_FRIEND_CIRCLE, SHARE_CHANNEL.QQ_FRIEND],
        noticeWord: '点击下方按钮立即分享吧',
      })
    this.pose(false)
  }

  /** The picture shows the whole report on a ground of its own, and no buttons. */
  private pose(on: boolean): void {
    this.img_ground.visible = on
    this.btn_share.visible = this._bt_back.visible = this.img_leida.visible = !on
  }

  /** The report is deleted first: the course list would open a stored one again. */
  private onClose(): void {
    logged(Brio.setLocalData(STORED, null, 'app'))
    storage.remove(STORED)
    switchPage(PAGE_CONFIG.SPECIAL_EVALUATION_REPORT, PAGE_CONFIG.COURSE_LIST)
  }
}
