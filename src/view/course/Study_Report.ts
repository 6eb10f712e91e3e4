/*
 * Fills a card with the results of a lesson and their earlier counterparts, lets it spring open,
 * and offers to share a picture of it. Sharing hides the buttons, waits for the screenshot, opens
 * the share view if there is an image, and then shows the buttons again. The switch that prohibits
 * sharing is read anew each time the buttons are shown.
 */
import '../../components/VxSkeleton'
import {
  CAPTURE_FAILED,
  Capture,
  closePage,
  DEFAUT_WORD,
  load,
  SHARE_CHANNEL,
  SHARE_VIEW_TYPE,
  Switch,
  ViewUtil,
} from '../../core'
import { ease, type Label, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { sideBySide } from '../common/sideBySide'
import { Study_ReportUI } from './layouts/Study_ReportUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    STUDY_REPORT: Report
  }
}

interface Report {
  lessonName: string
  totalStudyDays: number
  pastRecordsTotalStudyDays: number
  operateNum: number
  pastRecordsOperateNum: number
  starNum: number
  pastRecordsStarNum: number
  learningTimeText: string
  pastRecordsLearningTimeText: string
}

/**
 * Heading of a report without a lesson name, and also the description of the shared picture.
 */
const TITLE = '学习报告'
/** How wide a line of a card may be. */
const ROOM = 210

/**
 * The text goes in first, because the line is laid out by what it then holds. The label needs a
 * parent, which is the line being arranged.
 */
function put(value: Label, text: string | number): void {
  value.text = text
  sideBySide(value.parent!, ROOM)
}

/** What a child has done in a lesson, beside its earlier results. */
export class Study_Report extends Study_ReportUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI, report: Report): void {
    this.setData(report)
    resp.pagePrepared()
    this.ani_box.scale(0)
    // The easing overshoots, so the box grows a little past full size before it settles at 1.
    tween.to(this.ani_box, { scaleX: 1, scaleY: 1 }, 600, ease.backOut)
    this._bt_back.on('click', this, () => closePage(this))
    this.btn_share.on('click', this, this.onClickShare)
    this.showButtons(true)
  }

  private setData(report: Report): void {
    // An empty name counts as missing, too.
    this._label_lessonName.text = report.lessonName || TITLE
    put(this.now_study_day, report.totalStudyDays)
    put(this.history_study_day, report.pastRecordsTotalStudyDays)
    put(this.now_operation_num, report.operateNum)
    put(this.history_operation_num, report.pastRecordsOperateNum)
    put(this.now_stars, report.starNum)
    put(this.history_stars, report.pastRecordsStarNum)
    put(this.now_time, report.learningTimeText)
    put(this.history_time, report.pastRecordsLearningTimeText)
  }

  private showButtons(show: boolean): void {
    this._bt_back.visible = show
    this.btn_share.visible = show && !Switch.SWITCH_PROHIBIT_SHARE
  }

  /** The picture shows the report without its buttons. */
  private async onClickShare(): Promise<void> {
    // Must come before the capture, or the buttons would be in the picture.
    this.showButtons(false)
    const img = await load(this, Capture.getInstance().capture(), { failed: CAPTURE_FAILED })
    if (img)
      ViewUtil.showShareView({
        viewType: SHARE_VIEW_TYPE.TYPE_ALERT,
        param: { title: DEFAUT_WORD.COURSE_NAME, desc: TITLE, img },
        channels: [SHARE_CHANNEL.WECHAT_FRIEND, SHARE_CHANNEL.WECHAT_FRIEND_CIRCLE, SHARE_CHANNEL.QQ_FRIEND],
        noticeWord: '点击下方按钮立即分享吧',
      })
    // Outside the condition, so that the buttons also return after a failed capture.
    this.showButtons(true)
  }
}
