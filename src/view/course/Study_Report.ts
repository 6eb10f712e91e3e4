import '../../components/VxSkeleton'
import { Capture, closePage, DEFAUT_WORD, SHARE_CHANNEL, SHARE_VIEW_TYPE, Switch, ViewUtil } from '../../core'
import { ease, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { Study_ReportUI } from './layouts/Study_ReportUI'

declare module '../../core/PageConfig' {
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

const TITLE = '学习报告'

/** What a child has done in a lesson, beside its earlier results. */
export class Study_Report extends Study_ReportUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI, report: Report): void {
    this.setData(report)
    resp.pagePrepared()
    this.ani_box.scale(0)
    tween.to(this.ani_box, { scaleX: 1, scaleY: 1 }, 600, ease.backOut)
    this._bt_back.on('click', this, () => closePage(this))
    this.btn_share.on('click', this, this.onClickShare)
    this.showButtons(true)
  }

  onPageUnfold(): void {}
  onPageFold(): void {}
  onPageClose(): void {}

  private setData(report: Report): void {
    this._label_lessonName.text = report.lessonName || TITLE
    this.now_study_day.text = report.totalStudyDays
    this.history_study_day.text = report.pastRecordsTotalStudyDays
    this.now_operation_num.text = report.operateNum
    this.history_operation_num.text = report.pastRecordsOperateNum
    this.now_stars.text = report.starNum
    this.history_stars.text = report.pastRecordsStarNum
    this.now_time.text = report.learningTimeText
    this.history_time.text = report.pastRecordsLearningTimeText
  }

  private showButtons(show: boolean): void {
    this._bt_back.visible = show
    this.btn_share.visible = show && !Switch.SWITCH_PROHIBIT_SHARE
  }

  /** The picture shows the report without its buttons. */
  private async onClickShare(): Promise<void> {
    this.showButtons(false)
    try {
      const img = await Capture.getInstance().capture()
      ViewUtil.showShareView({
        viewType: SHARE_VIEW_TYPE.TYPE_ALERT,
        param: { title: DEFAUT_WORD.COURSE_NAME, desc: TITLE, img },
        channels: [SHARE_CHANNEL.WECHAT_FRIEND, SHARE_CHANNEL.WECHAT_FRIEND_CIRCLE, SHARE_CHANNEL.QQ_FRIEND],
        noticeWord: '点击下方按钮立即分享吧',
      })
    } catch {
      ViewUtil.tips({ content: '截图失败，无法进行分享' })
    }
    this.showButtons(true)
  }
}
