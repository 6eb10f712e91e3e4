import '../../components/VxSkeleton'
import { Brio } from '../../bridge'
import {
  ACTION_BACK,
  closePage,
  Downloader,
  type DownloadParam,
  type DownloadResult,
  logged,
  PAGE_CONFIG,
  ViewUtil,
} from '../../core'
import { clock, stage } from '../../engine'
import { E_PARAM_PASS_TYPE, type IUIPage, type ParamRespOpenUI } from '../../framework'
import { dropQuestion } from './dropQuestion'
import { formatByte } from './formatByte'
import { ProgressViewUI } from './layouts/ProgressViewUI'
import { paragraphsOf } from './paragraphs'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    // biome-ignore lint/suspicious/noExplicitAny: what is handed back is known to the caller alone
    PROGRESS_VIEW: DownloadParam<any>
  }
}

/** Only every tenth message changes speed and size on the screen, so that they can be read. */
const SPEED_EVERY = 10

/** The popup stays hidden until the phone tells of the download, or has been silent for so long. */
const SILENCE = 5000

/** What is shown of a lesson or a video while it loads. */
interface Titles {
  courseName?: string
  courseDesc?: string
}

/** Downloads lessons and videos under the child's eyes, and hands back the caller's records when all is there. */
export class ProgressView extends ProgressViewUI implements IUIPage {
  private _downloading = false
  private _progressCount = 0
  private _mParam: Titles[] = []
  private _callback?: DownloadParam<Titles>['callback']
  private resources?: DownloadParam['param']
  private readonly downloader = new Downloader()

  setPageData(resp: ParamRespOpenUI, params: object): void {
    this._lab_memory.text = ''
    if (!resp.params) return
    // after a restart the page that asked for the download no longer waits for it
    if (resp.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) {
      this.close()
      return
    }
    // the rest is what the shell gets
    const request = params as Partial<DownloadParam<Titles>>
    this._mParam = request.mParam ?? []
    this._callback = request.callback
    this.resources = request.param
    delete request.mParam
    delete request.callback
    const [first] = this._mParam
    if (first) {
      this._label_title.text = first.courseName
      this._label_desc.text = paragraphsOf(first.courseDesc ?? '')
        .filter(Boolean)
        .join('\n')
    }
    this._bt_close.on('click', this, this.goBack)
    clock.once(SILENCE, this, this.appear)
    logged(this.download(request))
  }

  /** However the popup closes, the download ends: the next one would take its results for its own. */
  override onPageClose(): void {
    if (this.downloader.underWay) Brio.callNative('download', { type: 'cancel', param: this.resources })
    this.downloader.destroy()
    this._bt_close.off('click', this, this.goBack)
  }

  private async download(request: object): Promise<void> {
    const agreed = await this.downloader.start(request, this, this.onResult)
    if (!agreed) await closePage(this)
  }

  private onResult({ data }: { data: DownloadResult }): void {
    const { action } = data
    if (action === ACTION_BACK.START || action === ACTION_BACK.PROGRESS) {
      this._downloading = true
      this.appear()
      if (action === ACTION_BACK.PROGRESS) this.showProgress(data)
      return
    }
    // with the next frame, which a locked phone doesn't draw: a film would play unseen
    clock.callLater(this, this.end, [data])
  }

  private end({ action, msg }: DownloadResult): void {
    this._downloading = false
    dropQuestion(PAGE_CONFIG.PROGRESS_VIEW)
    const { _mParam: mParam, _callback: callback } = this
    if (action === ACTION_BACK.COMPLETE) callback?.({ mParam, msg: { msg: '下载完成' } })
    this.close()
    // a child who is still tapping would ask for the lesson once more
    stage.ignoreOldTaps()
    if (action !== ACTION_BACK.COMPLETE)
      ViewUtil.showAlertView({ desc: `课程加载失败：${msg}`, onlyOneButton: true, btLeftLabel: '确定', isNews: true })
  }

  private appear(): void {
    this._box_container.visible = true
  }

  private showProgress({ progress = 0, speed, memory }: DownloadResult): void {
    if (++this._progressCount % SPEED_EVERY === 0)
      this._lab_memory.text = `${formatByte(speed)}/S / ${formatByte(memory)}`
    const percent = Math.min(progress, 100)
    const x = (this._img_progress_back.width * percent) / 100
    this._img_progress_front.width = x
    this._img_role.x = x
    this._lab_progress.text = percent === 100 ? '预加载课程完成，开始释放资源' : `${Math.floor(percent)}%`
  }

  private goBack(): void {
    if (!this._downloading) {
      this.close()
      return
    }
    ViewUtil.showAlertView({
      desc: '坚持一下，还差一点就完成资源下载并观看课程啦！',
      btLeftLabel: '确认退出',
      btRightlabel: '继续下载',
      btLeftCallback: () => this.close(),
      callPage: PAGE_CONFIG.PROGRESS_VIEW,
    })
  }

  private close(): void {
    closePage(this)
  }
}
