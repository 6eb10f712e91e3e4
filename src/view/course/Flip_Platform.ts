import '../../components/VxSkeleton'
import { Brio } from '../../bridge'
import {
  anywhere,
  askPhone,
  closePage,
  DEFAULT_SKIN,
  EVENT_NAME,
  EventTrackingManager,
  load,
  type PageParams,
  PROTO,
  request,
  STUDY_TYPE,
  send,
  ViewUtil,
} from '../../core'
import { clock, stage } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { countStep } from './countStep'
import { notArrived, type Recording, untilArrived } from './handedIn'
import { Flip_PlatformUI } from './layouts/Flip_PlatformUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    FAN_ZHUAN_JIANG_TAI: {
      respData: Prompt
      lessonId: number | string
      resourceCode: string
      /** Waits to be handed in, also after a restart. */
      recording?: Recording
    }
  }
}

interface Prompt {
  image?: string
  userStarNum: number
  audioDesc: string
  /** The recording last handed in, and its seconds. */
  userAudio?: string
  duration?: number
}

/** The attachment server's permission to upload. The shell reads further fields of it. */
interface Signature {
  id: number | string
  ossDomain: string
  path: string
}

interface Uploaded {
  returnCode: number
  param: { id: number | string; status: number }
}

enum RECORDING {
  START = 1,
  STOP = 2,
}

const LONGEST = 60_000
const COVER_RATIO = 1.113
const DRIVER = 'aly_oss'

const soundRecording = (type: RECORDING) =>
  askPhone<{ returnCode: number; savePath: string; duration: number }>('soundRecording', { type })

const silence = () => soundRecording(RECORDING.STOP).catch(console.error)

const UPLOAD_FAILED = '录音上传失败'
const toast = (content: string) => ViewUtil.toast({ content, showTime: 500 })

/** The child explains what it has learned: records it, listens, hands it in. */
export class Flip_Platform extends Flip_PlatformUI implements IUIPage {
  /** The recording that waits to be handed in. */
  private savePath = ''
  private duration = 0
  /** The recording last handed in. */
  private record_path = ''
  private record_duration = 0
  private params!: PageParams['FAN_ZHUAN_JIANG_TAI']
  private lessonId!: number | string
  private resourceCode = ''

  /** Starts that the shell has not answered yet. */
  private starting = 0
  private recording = false
  private handingIn = false
  private waves = 0

  setPageData(_resp: ParamRespOpenUI, params: PageParams['FAN_ZHUAN_JIANG_TAI']): void {
    const { respData, lessonId, resourceCode, recording } = params
    this.params = params
    this.lessonId = lessonId
    this.resourceCode = resourceCode
    for (const picture of [this.img_bg, this.bg_bg]) picture.size(stage.height * COVER_RATIO, stage.height)
    this._box_left.width = stage.height
    this._box_right.width = stage.width - stage.height
    this.setData(respData)
    if (recording) this.keep(recording)
    else this.bringBack()
    this.listen()
    this.playMp3()
    EventTrackingManager.startFanZhuanJiangTai()
  }

  override onPageClose(): void {
    clock.clear(this, this.onStopRecord)
    // else the phone would go on recording
    if (this.microphoneOn) silence()
    mantle.stopAllSound()
    mantle.stopMusic()
  }

  private setData({ image, userStarNum, audioDesc, userAudio = '', duration = 0 }: Prompt): void {
    this.img_bg.skin = image || DEFAULT_SKIN.COURSE_COVER
    this.label_start.text = userStarNum
    this.label_title.text = audioDesc
    this.record_path = userAudio
    this.record_duration = duration
    this.showDuration()
  }

  private listen(): void {
    const close = () => closePage(this)
    this._bt_back.on('click', this, close)
    this.click_box.on('click', this, close)
    this.btn_play_m.on('click', this, this.playMp3)
    this.btn_record.on('click', this, this.onRecord)
    this.btn_stop.on('click', this, this.onStopRecord)
    this.btn_reset.on('click', this, () => this.handingIn || this.onReset())
    this.btn_dui.on('click', this, this.onUpload)
    this.btn_play_sound.on('click', this, this.onPlaySound)
    // in the background, as during a phone call, the clock stands still, and with it the recording's limit
    Brio.eventBus.on(EVENT_NAME.BACK_GROUND, this, () => this.microphoneOn && this.onStopRecord())
  }

  private showDuration(): void {
    this.lable_miao.visible = this.record_duration > 0
    this.lable_miao.text = `${this.record_duration}s`
  }

  private playMp3(): void {
    mantle.stopMusic()
    mantle.playMusic(this.resourceCode, 1)
  }

  // ---- recording

  private async onRecord(): Promise<void> {
    // else the voice that reads the task would be recorded, too
    mantle.stopMusic()
    this.starting++
    const { returnCode } = await soundRecording(RECORDING.START)
    this.starting--
    if (returnCode !== 0) return
    if (this.destroyed) {
      // a slow phone had nothing to turn off yet when the page closed
      silence()
      return
    }
    clock.once(LONGEST, this, this.onStopRecord)
    this.recording = true
    this.showRecorder(true)
    this._box_right.ignoreOldTaps()
  }

  private get microphoneOn(): boolean {
    return this.recording || this.starting > 0
  }

  private async onStopRecord(): Promise<void> {
    EventTrackingManager.clickFanZhuanJiangTaiStopRecord()
    const { returnCode, savePath, duration } = await soundRecording(RECORDING.STOP)
    if (returnCode !== 0 || this.destroyed) return
    clock.clear(this, this.onStopRecord)
    this.recording = false
    this.keep({ savePath, duration })
    this._box_right.ignoreOldTaps()
  }

  private keep(recording: Recording): void {
    this.params.recording = recording
    Object.assign(this, recording)
    this.box_upload.visible = true
    this.box_record.visible = false
  }

  /** Shows a recording that was handed in earlier and never arrived, unless the child has begun a new one meanwhile. */
  private async bringBack(): Promise<void> {
    const recording = await notArrived(this.lessonId)
    if (!recording?.savePath || this.destroyed || this.microphoneOn || this.params.recording) return
    this.keep(recording)
    this._box_right.ignoreOldTaps()
  }

  private onReset(): void {
    delete this.params.recording
    this.box_upload.visible = false
    this.box_record.visible = true
    this.showRecorder(false)
  }

  private showRecorder(running: boolean): void {
    this.ske_luyin.visible = running
    this.btn_stop.visible = running
    this.btn_record.visible = !running
  }

  // ---- listening

  private onPlaySound(): void {
    mantle.playMusic(this.record_path, 1)
    this.waves = 0
    this.playLuYin()
  }

  /** One wave for each second. */
  private playLuYin(): void {
    const { play_luyin: voice } = this
    voice.clearStopEvent(this, this.playLuYin)
    if (this.waves++ >= this.record_duration) {
      voice.play('luyin_stop')
      return
    }
    voice.play('luyin_play')
    voice.addStopEvent(this, this.playLuYin)
  }

  // ---- handing in

  private async onUpload(): Promise<void> {
    if (this.handingIn) return
    this.handingIn = true
    EventTrackingManager.clickFanZhuanJiangTaiSubmit()
    toast('录音上传中,请稍等')
    try {
      await this.handIn()
    } finally {
      this.handingIn = false
    }
  }

  /** Goes on when the page closes meanwhile: the child has handed it in. */
  private async handIn(): Promise<void> {
    const { savePath, duration, lessonId } = this
    const recording = { savePath, duration }
    const signature = await untilArrived(lessonId, recording, (counts) => this.bring(recording, counts))
    if (!signature) return
    await this.onAddStundyLog(lessonId)
    this.record_path = signature.ossDomain + signature.path
    this.record_duration = duration
    this.showFinish()
  }

  private async bring({ savePath, duration }: Recording, counts: () => boolean): Promise<Signature | undefined> {
    const name = savePath.slice(savePath.lastIndexOf('/') + 1)
    const file = { code: '00001', name, driver: DRIVER, type: '1', mime: 'audio/wav', ext: 'wav' }
    const asked = request<Signature>(PROTO.GET_SIGN, file)
    const signature = await load(anywhere, asked, { failed: '请求获取签名数据出错', tell: toast })
    if (!signature) return undefined
    const upload = { action: 'normal', resPath: savePath, param: signature }
    const { returnCode, param } = await askPhone<Uploaded>('upload', upload)
    // a slow upload may outlast the login, or a newer recording is handed in
    if (!counts()) return undefined
    if (returnCode !== 0) {
      toast(UPLOAD_FAILED)
      return undefined
    }
    const known = await this.register(signature, param, duration)
    return known && counts() ? signature : undefined
  }

  /** Both servers must know of the recording. */
  private register({ id, path, ossDomain }: Signature, param: Uploaded['param'], recordTime: number): Promise<unknown> {
    const { lessonId } = this
    const record = { attachId: id, driver: DRIVER, lessonId, path, recordTime, recordUrl: ossDomain + path }
    const requests = [send(PROTO.RECORDAUDIO, record), send(PROTO.NOTIFY, { id: param.id, status: param.status })]
    EventTrackingManager.endFanZhuanJiangTai()
    return load(anywhere, Promise.all(requests), { failed: UPLOAD_FAILED, tell: toast })
  }

  private showFinish(): void {
    Object.assign(this.params.respData, { userAudio: this.record_path, duration: this.record_duration })
    this.onReset()
    this.showDuration()
    this.savePath = ''
    this.duration = 0
    this.click_box.visible = true
    this.ignoreOldTaps()
    this.ske_end.play('animation')
    toast('上传成功')
  }

  private onAddStundyLog(lessonId: number | string): Promise<void> {
    return countStep(STUDY_TYPE.TYPE_3, lessonId)
  }
}
