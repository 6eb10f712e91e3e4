/*
 * Lays out the offered channels as buttons and sends the content to the one that is tapped.
 * `setPageData` picks the form by view type and fills the story's picture if there is one, then
 * shows the card or the bar, both of which build their buttons through `addChannels`. A tap leads
 * to `choose`, which takes the content from `pictured`, shares it, closes the sheet and passes the
 * reply to the page that asked. If a story's picture can't be made, nothing is shared and the
 * sheet takes taps again.
 */
import { ScaleButton } from '../../components/ScaleButton'
import {
  CAPTURE_FAILED,
  Capture,
  closePage,
  inTime,
  load,
  SHARE_CHANNEL,
  SHARE_VIEW_TYPE,
  Share,
  type ShareContent,
  type ShareParam,
  type ShareReply,
  ViewUtil,
} from '../../core'
import { capture, clock, ease, Image, loader, type Node, turn, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { ShareViewUI } from './layouts/ShareViewUI'
import { setNoticeWords } from './noticeWords'
import { callBack, checkCallback } from './pageCallback'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    SHARE_VIEW: ShareParam
  }
}

const SLIDE = 300
/** How long the picture of a story waits for its cover. */
const PATIENCE = 5000
const STORY = 'pages/expand/sleepStory/sleepStoryHome/image'
const PREVIEW = { width: 500, height: 222 }

/**
 * Gives `undefined` for a channel other than these three. The `?.` in `choose` then skips the
 * reply too.
 */
const share = (channel: SHARE_CHANNEL, content: ShareContent): Promise<ShareReply> | undefined => {
  const service = Share.getInstance()
  if (channel === SHARE_CHANNEL.WECHAT_FRIEND) return service.wechatFriend(content)
  if (channel === SHARE_CHANNEL.WECHAT_FRIEND_CIRCLE) return service.wechatFriendCircle(content)
  if (channel === SHARE_CHANNEL.QQ_FRIEND) return service.qqFriend(content)
  return undefined
}

/** Offers a picture to share: as a card in the middle, or as a bar at the bottom edge. */
export class ShareView extends ShareViewUI implements IUIPage {
  private param: ShareParam = {}
  private content: ShareContent = {}

  setPageData(_resp: ParamRespOpenUI, param: ShareParam): void {
    this.param = param
    this.content = param.param ?? {}
    checkCallback('分享界面', param, 'param.params.callPage')
    // The view type is part of the child's name, so a new type needs a box of that name in the
    // layout.
    const form = this._box_container.getChildByName(`box${param.viewType}`)!
    if (param.noticeWord) setNoticeWords(form.getChildByName('boxDesc')!, param.noticeWord)
    this.fillStory()
    if (param.viewType === SHARE_VIEW_TYPE.TYPE_ALERT) this.showCard(form)
    else this.showBar(form)
  }

  override onPageClose(): void {
    this.sleepStoryRealShareCover.skin = ''
  }

  /** Bedtime stories are shared as a picture of their own. */
  private get ofStory(): boolean {
    return !!this.content.sleepStoryData
  }

  /**
   * Fills the picture that `drawStory` captures later. What the card itself shows of a story is
   * set apart from it, in `showCard`.
   */
  private fillStory(): void {
    const { sleepStoryData: story } = this.content
    if (!story) return
    this.storyTop.skin = `${STORY}/sleep_story_real_1.jpg`
    this.storyBottom.skin = `${STORY}/sleep_story_real_2.jpg`
    this.sleepStoryRealShareName.text = story.m_name
    this.sleepStoryRealShareCategory.text = story.subCategoryName
    this.sleepStoryRealShareCover.skin = story.m_coverUrl
  }

  private showCard(card: Node): void {
    const { ofStory } = this
    this.imgSleepStory.visible = ofStory
    this._img.visible = !ofStory
    if (ofStory) this.imgSleepCover.skin = this.content.img ?? ''
    else if (this.content.img) clock.once(100, this, this.showPreview, [this.content.img])
    this.addChannels(card.getChildByName('boxBtns')!, (button, i) => {
      // The skin is set first, because the next line reads the button's width. At 150 wide the
      // centres fall on 75, 265 and so on.
      button.skin = 'common/image/img_circle.png'
      button.x = 190 * i + button.width / 2
    })
    card.getChildByName('close')!.on('click', this, this.close)
    // The tween names only its end, so the start is set here. Without it the card would have
    // nothing to grow from.
    card.scale(0)
    card.visible = true
    tween.to(card, { scaleX: 1, scaleY: 1 }, SLIDE, ease.backOut)
  }

  private showBar(bar: Node): void {
    const border = this._img_boarder
    const row = border.getChildByName('boxBtns')!
    const close = border.getChildByName('close')!
    this.addChannels(row, (button, i) => {
      button.skin = 'common/image/bt_nomal_yellow.png'
      button.sizeGrid = '31,38,43,39'
      // The positions count on this fixed width: centres at 110, 337 and 564 leave a gap of 7
      // between neighbours.
      button.size(220, 80)
      button.x = 227 * i + 110
    })
    // Both widths depend on the row's width, which `addChannels` has just set, so these lines must
    // follow it. Three buttons make the row 674, and with a close button of 130 the border becomes
    // 871.
    close.x = row.width + 7 + row.x + close.width / 2
    border.width = row.width + close.width + 67
    close.on('click', this, this.close)
    // Starts right below the lower edge of the page and rises by its own height.
    bar.y = this.height
    bar.visible = true
    tween.to(bar, { y: this.height - bar.height }, SLIDE)
  }

  /** Shows the whole picture, whatever its shape. */
  private showPreview(path: string): void {
    // The listener goes on before the skin is set, so that the event can't come too early. The
    // picture's own size is known only then.
    this._img.once('loaded', this, () => {
      const { width, height } = this._img.source!
      // The smaller ratio keeps both sides within the frame: 1000 by 1000 gives 0.5 and 0.222, and
      // is shown at 222 by 222. Small pictures are enlarged in the same way.
      const scale = Math.min(PREVIEW.width / width, PREVIEW.height / height)
      this._img.size(width * scale, height * scale)
    })
    this._img.skin = path
  }

  private addChannels(row: Node, shape: (button: ScaleButton, i: number) => void): void {
    // The icons of the two forms differ in their file names only by the number of underscores
    // before the channel.
    const underscores = this.param.viewType === SHARE_VIEW_TYPE.TYPE_ALERT ? '_' : '__'
    this.param.channels?.forEach((channel, i) => {
      const button = row.addChild(new ScaleButton())
      shape(button, i)
      button.centerY = 0
      const icon = button.addChild(new Image())
      icon.skin = `common/image/img_share${underscores}${channel}.png`
      icon.centerX = 0
      icon.centerY = 0
      button.on('click', this, () => this.choose(channel))
      // Each button overwrites the width, so the last one decides. This needs `shape` to place the
      // centres from left to right.
      row.width = button.x + button.width / 2
    })
  }

  private async choose(channel: SHARE_CHANNEL): Promise<void> {
    // one choice only, also while the story's picture is drawn
    this.mouseEnabled = false
    if (channel === SHARE_CHANNEL.MATE) ViewUtil.showAlertView({ desc: '正在建设中，敬请期待！' })
    else {
      const content = await this.pictured()
      // The sheet may have been closed while the picture was drawn. Then nothing is shared.
      if (this.destroyed) return
      if (!content) {
        // Only this way out leaves the sheet open, so only here must taps be allowed again.
        this.mouseEnabled = true
        return
      }
      // Serves success and refusal alike, so the page that asked hears of both. The sheet doesn't
      // wait for it: `close` runs as soon as the share is under way.
      const tell = (reply: ShareReply) => callBack(this.param, reply)
      share(channel, content)?.then(tell, tell)
    }
    this.close()
  }

  /**
   * Content without a story, or without a callback, goes out as it came. Otherwise the result is a
   * new object with the path of the drawn picture and without the story's data, or `undefined` if
   * the drawing failed.
   */
  private async pictured(): Promise<ShareContent | undefined> {
    if (!this.param.callback || !this.ofStory) return this.content
    const img = await load(this, this.drawStory(), { failed: CAPTURE_FAILED })
    return img ? { title: this.content.title, desc: this.content.desc, img, isMirror: 1 } : undefined
  }

  private async drawStory(): Promise<string> {
    const { storyTop, storyBottom, sleepStoryRealShareCover: cover } = this
    // Asks for the same paths that `fillStory` set as skins, to learn when they are there. The
    // capture would otherwise miss parts that are still loading.
    const parts = [storyTop, storyBottom, cover].map(({ skin }) => loader.load(skin, { kind: 'image' }))
    await inTime(PATIENCE, Promise.all(parts))
    await turn()
    const { data, width, height } = await capture(this.boxSleepSrotyRealShare)
    return Capture.getInstance().captureForImage(data, width, height)
  }

  private close(): void {
    closePage(this)
  }
}
