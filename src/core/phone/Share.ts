/*
 * Hands content to the shell for sharing: the channel methods differ only in the channel they pass
 * to myShare, which asks, shows a tip and settles.
 */
import { type ShareContent, ViewUtil } from '../pages/ViewUtil'
import { askPhone } from '../promises'
import { SHARE_CHANNEL, SHARE_RETURN_CODE } from '../vocabulary'

export interface ShareReply {
  code: SHARE_RETURN_CODE
  msg?: string
}

/** Shares through the shell, and says how it went. Rejects with the shell's reply. */
export class Share {
  private static readonly one = new Share()

  static getInstance(): Share {
    return Share.one
  }

  wechatFriend(param: ShareContent): Promise<ShareReply> {
    return this.myShare(param, SHARE_CHANNEL.WECHAT_FRIEND)
  }
  wechatFriendCircle(param: ShareContent): Promise<ShareReply> {
    return this.myShare(param, SHARE_CHANNEL.WECHAT_FRIEND_CIRCLE)
  }
  qqFriend(param: ShareContent): Promise<ShareReply> {
    return this.myShare(param, SHARE_CHANNEL.QQ_FRIEND)
  }

  async myShare(param: ShareContent, type: SHARE_CHANNEL): Promise<ShareReply> {
    // askPhone has no time limit, so the promise stays pending for as long as the shell does not
    // reply.
    const reply = await askPhone<ShareReply>('share', { param, type })
    const done = reply.code === SHARE_RETURN_CODE.CODE_SUCCESS
    ViewUtil.tips({ content: done ? '分享成功' : (reply.msg ?? '') })
    // The tip is already shown by now, so a caller need not report the failure again. What is
    // thrown is the plain reply, not an Error.
    if (!done) throw reply
    return reply
  }
}
