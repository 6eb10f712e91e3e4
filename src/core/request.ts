import { mantle, NETWORK_TEXT } from '../framework'
import { ConfigNet, IServerType } from './ConfigNet'

/** Asks the business server; the framework covers the stage meanwhile. Any code but success rejects. */
export async function request<Data = unknown>(proto: string, reqData: object = {}): Promise<Data | null> {
  const domain = ConfigNet.getInstance().getDomain(IServerType.SERVER_NORVANE)
  const { respData } = await mantle.reqProto<Data | null>({ proto, reqData, domain })
  return respData
}

/** The server's own code of a failed request. */
export const codeOf = (error: unknown): number | undefined =>
  error instanceof mantle.CSDKError ? (error.data as { code?: number } | undefined)?.code : undefined

/** Why the server refused; nothing where the network failed, for that has been told already. */
export function refusalOf(error: unknown): string | undefined {
  const text = error instanceof mantle.CSDKError ? (error.data as { message?: string } | undefined)?.message : undefined
  return text === NETWORK_TEXT ? undefined : text
}
