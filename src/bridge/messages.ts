/** What travels between app and shell, in both directions. */
export interface NativeMsg<Data = unknown> {
  action: string
  /** Empty when no reply is expected. */
  msgid: string
  data?: Data
}

/** What the shell tells of itself and its device. Query parameters of the page address are laid over it, as texts. */
export interface NativeInfo {
  version?: string
  platform?: string
  /** "prod", "pre", "gray", "uat" or "dev". */
  release?: string
  appWidth?: number | string
  appHeight?: number | string
  device?: string
  device_type?: string
  channel?: string
  /** 0 low, 1 medium, 2 high. */
  performance?: number | string
  uuid?: string
  authorization?: string
  mode?: string
  devTools?: boolean | string
}

/** What the app tells of itself in the handshake. */
export interface Config {
  common_version: string
  sdk_version: string
  proj_version: string
  /** 1: messages go to an instance of the platform class. 2: to the class itself. */
  nativeMode?: 1 | 2
}
