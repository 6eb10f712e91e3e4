import { Brio } from '../../../bridge'
import {
  askPhone,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  isRefused,
  load,
  logged,
  PROTO,
  refusalOf,
  request,
  send,
  ViewUtil,
} from '../../../core'
import { clock } from '../../../engine'
import { mantle, type ParamRespOpenUI } from '../../../framework'
import { inAMinute } from '../inAMinute'
import { MeHomeModifyFaceUI } from './layouts/MeHomeModifyFaceUI'

interface Signature {
  ossDomain: string
  path: string
}

interface Uploaded {
  returnCode: number
  param: { id: number | string; status: number }
}

const ALBUM = 1
/** How long a phone may take to open its album. Some say nothing when the parent puts it away. */
const ALBUM_OPENS = 2000
const SIZE = 400
const UPLOAD_FAILED = '上传头像失败'

const centre = GlobalDataCenter.instance

/** A new picture of the child: chosen on the phone, stored, and made the avatar. */
export class MeHomeModifyFace extends MeHomeModifyFaceUI {
  /** A picture is being stored: a second one would use up the year's other chance. */
  private busy = false
  /** When the album was asked for, until the phone answers. */
  private albumAt = Number.NEGATIVE_INFINITY

  override setPageData(resp: ParamRespOpenUI): void {
    super.setPageData(resp)
    this._bt_pick.on('click', this, this.onPick)
  }

  private async onPick(): Promise<void> {
    if (this.busy || clock.local - this.albumAt < ALBUM_OPENS) return
    this.albumAt = clock.local
    const crop = { isCrop: 1, cropWidth: SIZE, cropHeight: SIZE }
    const { code, path } = await askPhone<{ code: number; path: string }>('image', { type: ALBUM, ...crop })
    this.albumAt = Number.NEGATIVE_INFINITY
    // a slow phone may have opened two albums
    if (this.busy || this.destroyed) return
    this.busy = true
    try {
      if (code === 1) await this.changeFace(path)
      else fail('选择相册图片失败', '从相册选择头像图片失败')
    } finally {
      this.busy = false
    }
  }

  private async changeFace(path: string): Promise<void> {
    const avatarUrl = await this.upload(path)
    if (!avatarUrl) return
    const avatarId = centre.getData(E_TYPE_DATA.TYPE_USER_DATA, 'userAvatarId')
    const failed = (error: unknown) => `修改头像失败${refusalOf(error) ?? ''}`
    const sent = send(PROTO.ME_HOME_AVATAR, { avatarId, avatarUrl })
    if (await load(this, sent, { failed })) this.onChanged(avatarUrl)
    // without an answer the picture may count all the same: before this popup opens again, the server is asked
    else if (!(await sent.catch(isRefused))) this.close()
  }

  /** Resolves with the picture's address, or with nothing once the failure has been told. */
  private async upload(resPath: string): Promise<string | undefined> {
    const name = resPath.slice(resPath.lastIndexOf('/') + 1)
    const dot = name.lastIndexOf('.')
    const ext = dot < 0 ? '' : name.slice(dot)
    const file = { code: PROTO.ATTACH_CODE, driver: 'aly_oss', type: '1', ext, name }
    const signature = await load(this, request<Signature>(PROTO.GET_SIGN, file), { failed: UPLOAD_FAILED })
    if (!signature) return log('头像获取签名失败')
    // only requests to the server bring their own cover
    ViewUtil.showLoading()
    const uploaded = await inAMinute(askPhone<Uploaded>('upload', { action: 'normal', resPath, param: signature }))
    ViewUtil.hideLoading()
    if (uploaded?.returnCode !== 0) return fail(UPLOAD_FAILED, '原生上传头像图片失败')
    const { id, status } = uploaded.param
    if (await load(this, send(PROTO.NOTIFY, { id, status }), { failed: UPLOAD_FAILED }))
      return signature.ossDomain + signature.path
    return log('通知后台头像图片上传成功失败')
  }

  private onChanged(userAvatarUrl: string): void {
    ViewUtil.tips({ content: '修改头像成功' })
    const times = centre.getData(E_TYPE_DATA.TYPE_USER_SETTING, 'uploadAvatarTimes') ?? 0
    logged(centre.setData(E_TYPE_DATA.TYPE_USER_DATA, { userAvatarUrl, userAvatarStatus: 0 }))
    logged(centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userAvatarUrl }))
    logged(centre.setData(E_TYPE_DATA.TYPE_USER_SETTING, { uploadAvatarTimes: times + 1 }))
    ViewUtil.hideLoading()
    Brio.eventBus.event(EVENT_NAME.FREHS_ME_HOME)
    this.close()
  }
}

function log(text: string): undefined {
  mantle.getLogger().error(text)
}

function fail(content: string, text: string): undefined {
  ViewUtil.tips({ content })
  log(text)
}
