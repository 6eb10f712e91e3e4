/** The server's result codes. */
export enum E_RESP_CODE {
  SUCCESS = 200,
  SUCCESS_NO_DATA = 201,
  COOKIE_OUTDATA = 401,
  SERVER_NO_RESP = 500,
  NO_NETWORK = 1000,
  NO_NETWORK_2 = -5201314,
  CHECK_NUM_ERROR = 11008,
}

export interface ParamReqProto {
  /** The path on the server. */
  proto: string
  reqData?: object
  /** Another host than the current environment's. */
  domain?: string
  headers?: Record<string, string>
  /** Covers the screen meanwhile. On unless it is switched off. */
  loading?: boolean
  /** Asks the server even when the answer is cached. */
  isForceRequest?: boolean
}

/** The envelope in which the server puts every reply. */
export interface BrioParamRespData<Data = unknown> {
  code: number
  data?: Data
  message?: string
  /** The length of the whole list, where the server sends a part of it. */
  count?: number
  /** Server time in milliseconds. */
  time?: number | string
  publicConfig?: unknown
  cookie?: unknown
}

export interface ParamRespProto<Data = unknown> {
  proto: string
  respData: Data
  publicConfig?: unknown
  result: number
  cookie?: unknown
  msg?: string
  time?: number | string
  protoData: BrioParamRespData<Data>
  isCache: boolean
  /** Moves the end of a cached answer, in server time. */
  setTimeOut(ms: number): void
}
