import {
  load,
  PROTO,
  request,
  SHARE_CHANNEL,
  SHARE_RETURN_CODE,
  SHARE_VIEW_TYPE,
  type ShareReply,
  ViewUtil,
} from '../../../core'
import type { ParamReqOpenUI } from '../../../framework'
import { deliver } from '../../common/deliver'
import { SHARE_LINK } from '../shareLink'

/** How a bedtime story is opened. Any other value is like a free one. */
export enum UNLOCK {
  FREE = 1,
  SHARE = 2,
  SIGN = 4,
}

/** As the server lists it. */
export interface StoryRecord {
  id: number
  name: string
  coverUrl: string
  subCategoryId: number
  unlockType: number | string
  ifRead: boolean
  ifUnlock: boolean
}

/** As the pages show it, and hand it on. */
export interface StoryCard {
  m_id: number
  m_name: string
  m_coverUrl: string
  m_subCategoryId: number
  m_unlockType: number
  m_ifRead: boolean
  m_ifUnlock: boolean
  subCategoryName?: string
}

export const tell = (content: string): Promise<void> => ViewUtil.toast({ content })

const cardOf = (story: StoryRecord): StoryCard => ({
  m_id: story.id,
  m_name: story.name,
  m_coverUrl: story.coverUrl,
  m_subCategoryId: story.subCategoryId,
  m_unlockType: Number(story.unlockType),
  m_ifRead: story.ifRead,
  m_ifUnlock: story.ifUnlock,
})

export async function loadCards(
  page: { readonly destroyed: boolean },
  subCategoryId: number,
  failed = '请求数据出错',
): Promise<StoryCard[] | undefined> {
  const stories = await load(page, request<StoryRecord[]>(PROTO.STORYCARDLIST, { subCategoryId }), { failed, tell })
  return stories?.map(cardOf)
}

/** Tells what opens a story that is still closed. `share` offers its sharing. */
export function isClosed(
  { m_unlockType, m_ifUnlock }: StoryCard,
  callPage: ParamReqOpenUI,
  share: () => void,
): boolean {
  if (m_ifUnlock || (m_unlockType !== UNLOCK.SHARE && m_unlockType !== UNLOCK.SIGN)) return false
  if (m_unlockType === UNLOCK.SHARE) share()
  else
    ViewUtil.showUnlockAlertView({ noticeWord: '这个故事只有|签到-#FF8400|后才能阅读哦', btnLabel: '确定', callPage })
  return true
}

/** The sheet from which a story is shared. `callback` runs on `callPage` with the shell's reply. */
export function offerSharing(story: StoryCard, callPage: ParamReqOpenUI, callback: (reply: ShareReply) => void): void {
  const { m_name: title, m_coverUrl: img, subCategoryName: desc = '' } = story
  ViewUtil.showShareView({
    viewType: SHARE_VIEW_TYPE.TYPE_ALERT,
    param: { title, desc, img, url: SHARE_LINK, sleepStoryData: { ...story, subCategoryName: desc } },
    channels: [SHARE_CHANNEL.WECHAT_FRIEND, SHARE_CHANNEL.WECHAT_FRIEND_CIRCLE, SHARE_CHANNEL.QQ_FRIEND],
    noticeWord: '这个故事只有分享后才能订阅,点击下方按钮立即分享吧',
    callPage,
    callback,
  })
}

/** Whether the server has opened the story for having been shared. */
export async function recordShare({ code }: Partial<ShareReply>, id: number): Promise<boolean> {
  if (code !== SHARE_RETURN_CODE.CODE_SUCCESS) return false
  if ((await deliver(() => request<boolean>(PROTO.SHARERECORD, { id }))) !== true) return false
  ViewUtil.toast({ content: '分享成功', showTime: 500 })
  return true
}
