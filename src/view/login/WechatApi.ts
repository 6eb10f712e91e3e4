import { askPhone } from '../../core'

/** The shell's answer to a login. */
export interface WechatResult {
  /** 0 agreed, 1 refused. */
  code: number
  accessCode?: string
}

/** The phone's WeChat, which says who the parent is. */
export class WechatApi {
  static readonly API_KEY = 'wechat'
  private static readonly one = new WechatApi()

  static getInstance(): WechatApi {
    return WechatApi.one
  }

  /** Never settles where there is no WeChat. */
  login(): Promise<WechatResult | undefined> {
    return askPhone(WechatApi.API_KEY, { type: 'login' })
  }
}
