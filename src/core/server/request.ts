import {
  type BrioParamRespData,
  isLost,
  mantle,
  NETWORK_TEXT,
  type ParamReqProto,
  type ParamRespProto,
} from '../../framework'
import { ViewUtil } from '../pages/ViewUtil'
import { logged } from '../promises'
import { ConfigNet, IServerType } from './ConfigNet'

export type Asking = Pick<ParamReqProto, 'loading'>

/**
 * Asks the business server; the framework covers the stage meanwhile. Any code but success rejects.
 * `loading: false` leaves the loading cover as it is, for what the child doesn't wait for.
 */
export function send<Data = unknown>(
  proto: string,
  reqData: object = {},
  asking?: Asking,
): Promise<ParamRespProto<Data>> {
  const domain = ConfigNet.getInstance().getDomain(IServerType.SERVER_NORVANE)
  return mantle.reqProto<Data>({ proto, reqData, domain, ...asking })
}

/** Like `send`, but gives the data alone. Writes often answer without any: there `send` tells whether it has worked. */
export const request = async <Data = unknown>(proto: string, reqData?: object, asking?: Asking): Promise<Data | null> =>
  (await send<Data | null>(proto, reqData, asking)).respData

/** Like `request`, for a list: an answer without data is an empty one. */
export const requestList = async <Row>(proto: string, reqData?: object, asking?: Asking): Promise<Row[]> =>
  (await request<Row[]>(proto, reqData, asking)) ?? []

/** Told after a tap whose request fails, where the page has no words of its own. The app's own requests fail silently. */
export const TRY_AGAIN = '请求数据失败，请重试！'

/** What the child is told when there is nothing to show. */
interface Words {
  failed?: string | ((error: unknown) => string)
  /** For an answer without data, which else counts as failed; `null` says nothing. */
  missing?: string | null
  /** For an answer without data, and for an empty list, which without these words is an answer like any other. */
  empty?: string
  /** Shows the words, which else are a tip. */
  tell?: (content: string, error?: unknown) => unknown
}

const tip = (content: string) => ViewUtil.tips({ content })

/** Stands in for the page that `demand` takes, where an answer counts whichever page is open by then. */
export const anywhere = { destroyed: false }

/** Gives what a page has asked for. Rejects when there is nothing, after telling the child, or when the page has closed. */
export async function demand<Data>(
  page: { readonly destroyed: boolean },
  reply: Promise<Data | null | undefined>,
  { failed, empty, missing = empty, tell = tip }: Words = {},
): Promise<Data> {
  const say = (words?: string | null, error?: unknown) => words && !page.destroyed && tell(words, error)
  const why = (error?: unknown) => (typeof failed === 'function' ? failed(error) : failed)
  const data = await logged(reply).catch((error) => {
    if (!isTold(error)) say(why(error), error)
    return Promise.reject()
  })
  if (data == null) say(missing === undefined ? why() : missing)
  else if (empty && Array.isArray(data) && data.length === 0) say(empty)
  else if (!page.destroyed) return data
  return Promise.reject()
}

/** Like `demand`, but gives undefined where that rejects. */
export const load = <Data>(...asked: Parameters<typeof demand<Data>>): Promise<Data | undefined> =>
  demand(...asked).catch(() => undefined)

/** Whether the server says yes. If not, the user has been told why. */
export async function agrees(answer: Promise<unknown>, words: Words): Promise<boolean> {
  const yes = answer.then((said) => said || null)
  return !!(await load(anywhere, yes, words))
}

const envelopeOf = (error: unknown): Partial<BrioParamRespData> | undefined =>
  error instanceof mantle.CSDKError ? (error.data as BrioParamRespData | undefined) : undefined

/** The server's own code of a failed request. */
export const codeOf = (error: unknown): number | undefined => envelopeOf(error)?.code

/** The network failed, and the framework has told the child. */
const isTold = (error: unknown): boolean => envelopeOf(error)?.message === NETWORK_TEXT

/** With these statuses a gateway wants the request to be sent again later. */
const LATER: readonly unknown[] = [408, 429]

/**
 * Whether the server hasn't replied: then the transport ("[503]:https://…"), the framework or a gateway has written the
 * error. A phone's own codes, for what went wrong on the way, are below zero.
 */
function isUnanswered(error: unknown): boolean {
  const { code, message } = envelopeOf(error) ?? {}
  const isMissing =
    !code || code < 0 || LATER.includes(code) || (code === 404 && !message) || (code > 500 && code < 600)
  return isMissing || isLost(code) || isTold(error) || /^\[\d+\]:/.test(String(message))
}

/** Why the server refused; nothing when it hasn't replied. */
export const refusalOf = (error: unknown): string | undefined =>
  isUnanswered(error) ? undefined : envelopeOf(error)?.message

/** The server's refusal where there is one, else the page's own words. */
export const refusalOr =
  (words: string) =>
  (error?: unknown): string =>
    refusalOf(error) || words

/** With this code the server gives its reason in words for the parent. */
const REASON = 800

/** The server's reason where it gives one, else the page's own words. */
export const reasonOr =
  (words: string) =>
  (error?: unknown): string =>
    codeOf(error) === REASON ? refusalOr(words)(error) : words

/** With these statuses a gateway turns the user away in the server's name. */
const TURNED_AWAY: readonly unknown[] = [401, 403]
export const isTurnedAway = (error: unknown): boolean => TURNED_AWAY.includes(codeOf(error))

/** The server itself has failed. */
const FAILED = 500

/** Whether the server has said no, with or without words. If not, the same may succeed later. */
export function isRefused(error: unknown): boolean {
  return isTurnedAway(error) || (!isUnanswered(error) && codeOf(error) !== FAILED)
}
