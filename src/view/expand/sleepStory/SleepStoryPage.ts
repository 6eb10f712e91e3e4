/*
 * Tells one story at a time with text, voice and an animated narrator, and goes on to the next
 * when the voice ends. Details arrive first and reset the page; the narrator's entry then starts
 * the sound. A clock ticks once a second and moves the slider, and the slider's change handler
 * sets the time, the scrolled text and the progress reports, so that ticks, drags and rewinds take
 * the same path. The scene decides whether the child can change stories and whether the narrator
 * may talk.
 */
import { played } from '../../../components/played'
import {
  EventTrackingManager,
  load,
  logged,
  PAGE_CONFIG,
  PROTO,
  request,
  type ShareReply,
  send,
  switchPage,
  ViewUtil,
} from '../../../core'
import { clock, tween } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { onMusicEnd } from '../../common/onMusicEnd'
import { realFormatSecond } from '../../common/realFormatSecond'
import { SleepStoryPageUI, START, STOP } from './layouts/SleepStoryPageUI'
import { isClosed, loadCards, offerSharing, recordShare, type StoryCard, tell } from './story'

/**
 * Ties the page's name to its parameters for the type checker.
 */
declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    SLEEPSTORYPAGE: Params
  }
}

const FADE = 1500
/** How long the cover waits for the length of the first sound. */
const PATIENCE = 3000
/** Per cent between two reports of the progress. */
const MILESTONE = 10

const figures = 'pages/expand/sleepStory/sleepStoryPage/animation'
const narrators: Readonly<Record<number, [file: string, scale: number]>> = {
  1: ['tivvy_talk', 1],
  2: ['yoni', 1],
  3: ['dessa_talk', 1],
  4: ['bimbam_talk', 1],
  5: ['rk_talk', 0.32],
  6: ['pell_talk', 1],
}

interface StoryDetails {
  id: number
  name: string
  subCategoryName: string
  /**
   * Unknown because other things than a string may come; only a string is shown as a date.
   */
  createTime?: unknown
  storyText: string
  storySoundUrl: string
  linkedRole?: number
}

interface Params {
  id: number
  /** The stories that the child can go through. */
  arr: StoryCard[]
}

/**
 * Runs from coming to telling to leaving, and then to coming with the next story. If neither that
 * story nor the home page can be opened, it goes back to telling.
 */
type Scene = 'coming' | 'telling' | 'leaving'

/** Tells a bedtime story, then the next one. */
export class SleepStoryPage extends SleepStoryPageUI implements IUIPage {
  private list_arr: StoryCard[] = []
  /** What the page was opened with. It follows the story that is told, so that a restart goes on with that one. */
  private params!: Params
  private isDownHslider = false
  private _storySoundUrl = ''
  /**
   * Seconds into the story. The slider's handler writes it, so a drag changes it too.
   */
  private _now_time = 0
  /**
   * The last per cent reported for this story, in steps of ten.
   */
  private hasTrackingProgress = 0
  private view_param!: ParamRespOpenUI
  /** The page takes the cover away for the first story only: a later cover may belong to a change of pages. */
  private covered = true
  private playing = false
  /** The sound has yet to begin, or has come to its end: there is nothing to resume. */
  private over = true
  /** No other move cuts short the narrator's ways in and out. */
  private scene: Scene = 'coming'

  private get _now_id(): number {
    return this.params.id
  }

  setPageData(resp: ParamRespOpenUI, params: Params): void {
    this.view_param = resp
    this.params = params
    this.list_arr = params.arr
    this.on_send_storydetail(params.id)
    this._bt_back.on('click', this, this.onBack)
    this.btn_start.on('click', this, this.playStart)
    this.btn_last.on('click', this, this.onLast)
    this.btn_next.on('click', this, this.onNext)
    this._hslider.on('press', this, this.onHsliderDown)
    this._hslider.changeHandler = (value) => this.onChange(value)
    // Larger than the handle, for small fingers: 58 wide and 100 high, reaching beyond its left
    // and upper edge.
    this._hslider.handle.hitArea = { contains: (x, y) => x >= -16 && x < 42 && y >= -33 && y < 67 }
    this.on('release', this, this.onHsliderUp)
    this.on('leave', this, this.onHsliderUp)
    onMusicEnd(this, this.on_msg_mediaResult)
  }

  override onPageClose(): void {
    EventTrackingManager.endSleepStory()
    mantle.stopMusic()
  }

  // ---- a story

  private async on_send_storydetail(id: number): Promise<void> {
    ViewUtil.showLoading()
    const shown = await load(this, this.showStory(id), { failed: '请求数据出错', tell })
    ViewUtil.hideLoading()
    if (!shown && !this.destroyed) this.giveUp()
  }

  private async showStory(id: number): Promise<boolean | null> {
    const details = await request<StoryDetails>(PROTO.STORYDETAIL, { id })
    if (!details || this.destroyed) return null
    // Changed only once the details are there. If the request fails, the id still names the story
    // before, which can then go on.
    this.params.id = id
    this.setViewData(details)
    return true
  }

  /** Leads back to the choice of stories. If that can't be opened, the story before goes on: no page lies below. */
  private async giveUp(): Promise<void> {
    // Otherwise a first story that fails would leave the cover up.
    this.uncover()
    const left = await switchPage(PAGE_CONFIG.SLEEPSTORYPAGE, PAGE_CONFIG.SLEEPSTORYHOME)
    // Only a failed change of stories leaves something to return to; a first story is still in its
    // coming scene here.
    if (left || this.scene !== 'leaving') return
    this.setScene('telling')
    this.moveNarrator()
  }

  private setViewData(details: StoryDetails): void {
    EventTrackingManager.startSleepStory(details)
    // Must come before the rewind, whose change handler compares the progress with it.
    this.hasTrackingProgress = 0
    this.stopClock()
    mantle.stopMusic()
    this.setPlaying(false)
    this.over = true
    this.rewind()
    this.initRoleStand(details.linkedRole)
    const { _label_storyText: text, _hslider: slider } = this
    text.text = details.storyText
    text.alpha = 0
    tween.to(text, { alpha: 1 }, FADE)
    this.lable_title.text = details.name
    this.label_type.text = details.subCategoryName
    this.label_date.text = typeof details.createTime === 'string' ? details.createTime.split(' ')[0] : ''
    // The narrator is already on his way in, but his entry is waited for, so playing finds the new
    // address here.
    this._storySoundUrl = details.storySoundUrl
    this.LastNextBtnType()
    // Stays off until playStart.
    slider.mouseEnabled = false
    clock.once(PATIENCE, this, this.uncover)
    // Kept for comparison: a length that arrives after the child has moved on belongs to another
    // sound and is dropped.
    const id = this._now_id
    mantle.getDuration(details.storySoundUrl, this, (reply?: { value?: number } | null) => {
      if (id === this._now_id && !this.destroyed) this.setDuration(reply?.value)
    })
  }

  private setDuration(value?: number): void {
    this.lable_all_time.text = realFormatSecond(value)
    // A missing length and a length of 0 both count as a sound that can't be played; 0 would also
    // make the slider's share a division by zero.
    if (!value) {
      tell('下载声音失败')
      this.giveUp()
      return
    }
    this._hslider.max = value
    this.uncover()
  }

  private uncover(): void {
    if (this.covered) this.view_param.pagePrepared()
    this.covered = false
  }

  private rewind(): void {
    // The change handler does the rest: time, label and text go back to the start with it.
    this._hslider.value = 0
  }

  private async initRoleStand(linkedRole = 0): Promise<void> {
    // A role that is missing or not in the table gets this narrator.
    const [file, scale] = narrators[linkedRole] ?? ['rk_talk', 1]
    const { _ske_role: role } = this
    role.url = `${figures}/${file}.sk`
    role.scale(scale)
    this.scene = 'coming'
    await played(role, 'appear')
    // the child may have gone on to another story meanwhile
    if (this.scene !== 'coming') return
    this.setScene('telling')
    // If the child pressed start during the entry, the sound is on already and playStart would
    // pause it. Then only the narrator has to catch up.
    if (this.playing) this.moveNarrator()
    else this.playStart()
  }

  private setScene(scene: 'telling' | 'leaving'): void {
    this.scene = scene
    this.btn_last.mouseEnabled = this.btn_next.mouseEnabled = scene === 'telling'
  }

  // ---- playing

  private setPlaying(playing: boolean): void {
    this.playing = playing
    this.btn_start.skin = playing ? STOP : START
  }

  private moveNarrator(): void {
    // While he comes or goes nothing happens here; the end of the entry looks at `playing` again.
    if (this.scene === 'telling') this._ske_role.play(this.playing ? 'talk' : 'stand', true)
  }

  private playStart(): void {
    this.setPlaying(!this.playing)
    this.moveNarrator()
    if (!this.playing) {
      mantle.pauseMusic()
      this.stopClock()
      return
    }
    this._hslider.mouseEnabled = true
    // At second 0 the sound starts anew as well, for instance after a paused story was dragged
    // back to the start.
    if (this.over || this._now_time === 0) {
      mantle.playMusic(this._storySoundUrl, 1)
      // The slider may have been moved before the sound began. At 35 the sound is started and then
      // sent to second 35.
      if (this._now_time) mantle.seekTo(this._storySoundUrl, this._now_time)
    } else mantle.resumeMusic()
    this.over = false
    this.runTime()
  }

  private runTime(): void {
    clock.loop(1000, this, this.tick)
  }

  private tick(): void {
    this._now_time++
    this.label_start_time.text = realFormatSecond(this._now_time)
    // Setting the value runs onChange, which scrolls the text and reports progress.
    this._hslider.value = this._now_time
  }

  private stopClock(): void {
    clock.clear(this, this.tick)
  }

  /** The text goes with the voice. */
  private onChange(value: number): void {
    const { vScrollBar: text } = this.panle_text
    const part = value / this._hslider.max
    // At second 10 of 50 the share is 0.2, so a text that scrolls by 400 stands at 80.
    text.value = text.max * part
    this._now_time = value
    this.label_start_time.text = realFormatSecond(value)
    // At most one report for each change. A jump from 0 to 60 per cent reports 10, and the
    // following changes report 20 to 60 one by one, so no step is left out.
    if (part * 100 < this.hasTrackingProgress + MILESTONE) return
    this.hasTrackingProgress += MILESTONE
    EventTrackingManager.sleepStoryProgress(this.hasTrackingProgress)
  }

  private onHsliderDown(): void {
    this.isDownHslider = true
    // Otherwise the ticks would pull the handle away from the finger.
    this.stopClock()
  }

  private onHsliderUp(): void {
    // Release and leave come from the whole page; without a press on the slider they must not
    // seek.
    if (!this.isDownHslider) return
    this.isDownHslider = false
    mantle.seekTo(this._storySoundUrl, this._now_time)
    // A paused story keeps its new place but stays paused.
    if (this.playing) this.runTime()
  }

  private on_msg_mediaResult(): void {
    this.setPlaying(false)
    this.over = true
    this.stopClock()
    // the clock may not have come so far
    this._hslider.value = this._hslider.max
    // Comes after the jump to the end, which sends the last report. The next tap then starts from
    // 0.
    this.rewind()
    logged(this.on_send_recordRead())
  }

  private async on_send_recordRead(): Promise<void> {
    // Remembered before the wait, to tell afterwards whether the same story is still there.
    const id = this._now_id
    await send(PROTO.STORY_RECORDREAD, { id })
    // the child may be on its way to another one
    if (!this.destroyed && id === this._now_id && this.scene === 'telling') this.onNext()
  }

  // ---- the stories beside it

  private getbyIdNowIndex(): number {
    return this.list_arr.findIndex(({ m_id }) => m_id === this._now_id)
  }

  private LastNextBtnType(): void {
    const at = this.getbyIdNowIndex()
    this.btn_last.disabled = at === 0
    this.btn_next.disabled = at === this.list_arr.length - 1
  }

  private onLast(): void {
    if (!this.btn_last.disabled) this.onLastNext(this.getbyIdNowIndex() - 1)
  }

  private onNext(): void {
    if (!this.btn_next.disabled) this.onLastNext(this.getbyIdNowIndex() + 1)
  }

  private onLastNext(index: number): void {
    const story = this.list_arr[index]
    // An index outside the list gives no story, and nothing happens.
    if (story && !isClosed(story, PAGE_CONFIG.SLEEPSTORYPAGE, () => this.share(story))) this.onLastNext1(story)
  }

  private async onLastNext1({ m_id }: StoryCard): Promise<void> {
    // Set before the wait: it locks both buttons against a second tap and keeps a narrator still
    // coming in from starting the sound. A sound already playing goes on until the next details
    // arrive.
    this.setScene('leaving')
    await played(this._ske_role, 'disappear')
    await this.on_send_storydetail(m_id)
  }

  private share(story: StoryCard): void {
    offerSharing(story, PAGE_CONFIG.SLEEPSTORYPAGE, (reply) => logged(this.on_send_shareRecord(reply, story)))
  }

  private async on_send_shareRecord(reply: ShareReply, { m_id, m_subCategoryId }: StoryCard): Promise<void> {
    if (await recordShare(reply, m_id)) await this.on_send_storycardList(m_subCategoryId)
  }

  /** Keeps the list, and opens the stories that were unlocked meanwhile. */
  private async on_send_storycardList(subCategoryId: number): Promise<void> {
    const cards = await loadCards(this, subCategoryId)
    if (!cards) return
    const open = new Map(cards.map(({ m_id, m_ifUnlock }) => [m_id, m_ifUnlock]))
    // Order and neighbours stay as they were. If the reply holds only story 3, just that one takes
    // a new lock state and the others keep theirs.
    this.list_arr = this.list_arr.map((story) => ({ ...story, m_ifUnlock: open.get(story.m_id) ?? story.m_ifUnlock }))
  }

  private onBack(): void {
    switchPage(PAGE_CONFIG.SLEEPSTORYPAGE, PAGE_CONFIG.SLEEPSTORYHOME)
  }
}
