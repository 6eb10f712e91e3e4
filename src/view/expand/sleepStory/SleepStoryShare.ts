/*
 * Offers one story for sharing in three ways. Each button adds its own title and its own way to
 * send; the rest is common to them: build the content, wait for the reply, and hand it with the
 * story's id to the recording step shared with the other story pages.
 */
import { closePage, logged, Share, type ShareContent, type ShareReply } from '../../../core'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { SHARE_LINK } from '../shareLink'
import { SleepStoryShareUI } from './layouts/SleepStoryShareUI'
import { recordShare } from './story'

const DESC = '每晚一个好故事，和孩子一起听吧。'

/** Shares a bedtime story. Nothing opens it yet. */
export class SleepStoryShare extends SleepStoryShareUI implements IUIPage {
  /**
   * Holds -1 until the page gets its data.
   */
  private share_id = -1

  setPageData(resp: ParamRespOpenUI, { id }: { id: number }): void {
    this.share_id = id
    this._share_wx.on('click', this, this.shareWx)
    this._share_qq.on('click', this, this.shareQQ)
    this._share_pyj.on('click', this, this.sharePYJ)
    this._bt_back.on('click', this, this.onBack)
    // There is nothing to load, so the page is ready at once.
    resp.pagePrepared()
  }

  private shareWx(): void {
    this.share('微信分享', (content) => Share.getInstance().wechatFriend(content))
  }

  private shareQQ(): void {
    this.share('QQ分享', (content) => Share.getInstance().qqFriend(content))
  }

  private sharePYJ(): void {
    this.share('朋友圈分享', (content) => Share.getInstance().wechatFriendCircle(content))
  }

  private share(title: string, by: (content: ShareContent) => Promise<ShareReply>): void {
    // Each reply is passed on, also that of a failed share; telling them apart is left to
    // recordShare.
    logged(by({ title, desc: DESC, url: SHARE_LINK }).then((reply) => recordShare(reply, this.share_id)))
  }

  private onBack(): void {
    closePage(this)
  }
}
