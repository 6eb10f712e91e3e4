import { mantle, type ParamReqProto } from '../../../framework'
import type { BaseVO } from './BaseVO'
import { userId } from './LoginData'

/** Asks the server for a model's record. Rejects once another user has logged in. `what` begins the log lines. */
export async function refresh<R extends object>(
  model: BaseVO<R>,
  what: string,
  request: ParamReqProto,
): Promise<Partial<R>> {
  console.debug(what)
  const child = userId()
  const reply = await mantle.reqProto<Partial<R> | null>({ ...request, loading: false }).catch(() => null)
  if (userId() !== child) return Promise.reject()
  if (reply?.respData) {
    console.debug(`${what}成功`)
    return model.updateProps(reply.respData)
  }
  console.error(reply ? `${what}失败:${JSON.stringify(reply.protoData)}` : `${what}失败`)
  return Promise.reject()
}
