import { Brio, readLocalData } from '../../bridge'
import { type BrioParamRespData, mantle, type ParamRespProto } from '../../framework'
import { CUtils } from '../CUtils'
import { ChannelManager } from '../family/ChannelManager'
import { E_TYPE_DATA, GlobalDataCenter, thisUser } from '../family/GlobalDataCenter'
import type { AssetsRecord } from '../family/models/Assets'
import type { LoginRecord } from '../family/models/LoginData'
import type { UserRecord } from '../family/models/UserData'
import { NoticeManager } from '../notices/NoticeManager'
import { ConfigNet, IServerType } from '../server/ConfigNet'
import { PROTO } from '../server/paths'
import { demand } from '../server/request'
import { AutoOpenPage } from './AutoOpenPage'

/** The record of the last login, from which the next start takes its token. */
export const LOGIN_RESULT = 'loginResult'

const DEVICE = 'visitorDevice'

/** Phones that tell no id get a random one: else they would all share one child's data. */
async function deviceCode(): Promise<string> {
  const { device } = Brio.nativeInfo
  if (device) return device
  if (!CUtils.getIsIos() && !CUtils.getIsAndroid()) return 'simu_1'
  const known = await readLocalData<string>(DEVICE)
  if (known) return known
  const drawn = Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('')
  await Brio.setLocalData(DEVICE, drawn)
  return drawn
}

/** The store that the app came from; nothing for an unknown one. */
export const channelId = (): number | undefined => ChannelManager.getValue(Brio.nativeInfo.channel) || undefined

/** For the next start. Another user's saved login stays: a visitor doesn't replace the family. */
export async function saveLogin(): Promise<void> {
  const login = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA)
  const saved = await readLocalData<Partial<LoginRecord>>(LOGIN_RESULT)
  if (saved && saved.userId !== login?.userId) return
  await mantle.saveJsonDataToHardDisk({ key: LOGIN_RESULT, value: login })
}

/** Turns the reply of any login into a user who is logged in. */
export class MyLogin {
  /** With `keep` false the next start uses the login that was saved before. */
  static async handleLoginData(
    loginProtoData?: BrioParamRespData<Partial<LoginRecord> | null>,
    isTokenLogin = false,
    { keep = true } = {},
  ): Promise<void> {
    const data = loginProtoData?.data
    if (!data) return Promise.reject()
    if (data.refreshToken) data.loginToken = data.refreshToken
    const centre = GlobalDataCenter.instance
    await centre.replaceData(E_TYPE_DATA.TYPE_LOGIN_DATA, data)
    if (!data.loginToken) return Promise.reject()
    if (keep) await mantle.saveJsonDataToHardDisk({ key: LOGIN_RESULT, value: data })
    ConfigNet.getInstance().addHeads({ Authorization: data.loginToken })
    // if the requests below fail, the last child's data must be gone all the same
    const { userId, userName } = data
    await centre.replaceData(E_TYPE_DATA.TYPE_USER_DATA, { userId, userName })

    const user = await MyLogin.request<UserRecord>(PROTO.ME_USER_INFO + userId, '请求用户信息失败')
    await centre.replaceData(E_TYPE_DATA.TYPE_USER_DATA, user ?? {})
    const assets = await MyLogin.request<AssetsRecord>(
      PROTO.ASSESTS,
      '获取资产数据失败，请重新登录',
      ConfigNet.getInstance().getDomain(IServerType.SERVER_NORVANE),
    )
    if (!assets) return Promise.reject()
    await centre.replaceData(E_TYPE_DATA.TYPE_ASSETS, assets)
    await centre.replaceData(E_TYPE_DATA.TYPE_USER_SETTING, {})
    NoticeManager.instance.getUserSetting({ loading: false })
    await AutoOpenPage.initPageOrder(isTokenLogin)
  }

  static async requestTourist(): Promise<ParamRespProto<Partial<LoginRecord>>> {
    const reqData = {
      appId: 1,
      features: 1,
      deviceCode: await deviceCode(),
      channelId: channelId(),
    }
    return mantle.reqProto({ proto: PROTO.LOGIN_TOURIST, reqData })
  }

  private static async request<Data>(proto: string, failed: string, domain?: string): Promise<Data | null> {
    return (await demand(thisUser(), mantle.reqProto<Data | null>({ proto, domain }), { failed })).respData
  }
}
