import { mantle, NETWORK_TEXT, type ParamRespProto } from '../framework'
import { ConfigNet, IServerType } from './ConfigNet'
import { logged } from './promises'
import { ViewUtil } from './ViewUtil'

/** Asks the business server; the framework covers the stage meanwhile. Any code but success rejects. */
export function send<Data = unknown>(proto: string, reqData: object = {}): Promise<ParamRespProto<Data>> {
  const domain = ConfigNet.getInstance().getDomain(IServerType.SERVER_NORVANE)
  return mantle.reqProto<Data>({ proto, reqData, domain })
}

/** The same, for what the reply holds. Writes often answer without data: there `send` tells whether it has worked. */
export const request = async <Data = unknown>(proto: string, reqData?: object): Promise<Data | null> =>
  (await send<Data | null>(proto, reqData)).respData

/** What the child is told when there is nothing to show. */
interface Words {
  failed?: string | ((error: unknown) => string)
  /** For an answer without data, and for an empty list, which without these words is an answer like any other. */
  empty?: string
  /** A tip, unless told otherwise. */
  tell?: (content: string) => unknown
}

const tip = (content: string) => ViewUtil.tips({ content })

/** In place of a page, for answers that count whichever page stands by then. */
export const anywhere = { destroyed: false }

/** What a page has asked for. Nothing when it failed, which the child has heard then, or when the page has closed meanwhile. */
export async function load<Data>(
  page: { readonly destroyed: boolean },
  reply: Promise<Data | null | undefined>,
  { failed, empty, tell = tip }: Words = {},
): Promise<Data | undefined> {
  const say = (words?: string) => words && !page.destroyed && tell(words)
  const why = (error?: unknown) => (typeof failed === 'function' ? failed(error) : failed)
  try {
    const data = await logged(reply)
    const nothing = data == null || (empty && Array.isArray(data) && data.length === 0)
    if (!nothing) return page.destroyed ? undefined : data
    say(empty ?? why())
  } catch (error) {
    if (!isTold(error)) say(why(error))
  }
  return undefined
}

/** Whether the server says yes. If not, the user has been told why. */
export async function agrees(answer: Promise<unknown>, words: Words): Promise<boolean> {
  const yes = answer.then((said) => said || null)
  return !!(await load(anywhere, yes, words))
}

/** The server's own code of a failed request. */
export const codeOf = (error: unknown): number | undefined =>
  error instanceof mantle.CSDKError ? (error.data as { code?: number } | undefined)?.code : undefined

const textOf = (error: unknown): string | undefined =>
  error instanceof mantle.CSDKError ? (error.data as { message?: string } | undefined)?.message : undefined

/** The network failed, and the framework has told it. */
const isTold = (error: unknown): boolean => textOf(error) === NETWORK_TEXT

/** With this code the server gives its reason in words for the parent. */
const REASON = 800

/** The server's reason where it gives one, else the page's own words. */
export const reasonOr =
  (words: string) =>
  (error?: unknown): string =>
    (codeOf(error) === REASON && refusalOf(error)) || words

/** Why the server refused. */
export const refusalOf = (error: unknown): string | undefined => (isTold(error) ? undefined : textOf(error))
