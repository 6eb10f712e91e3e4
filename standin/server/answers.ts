/** One account. What a subject remembers of it comes from `perUser`. */
export interface User {
  account: string
}

export interface Entry {
  path: string
  /** Needs no login. */
  open: boolean
  run: (data: never, user: User, rest: string) => unknown
}

/** What an envelope carries beside code, data, message and time. */
interface Extras {
  count?: number
  publicConfig?: unknown
  cookie?: unknown
}

export class Reply {
  constructor(
    readonly data: unknown,
    readonly extras: Extras,
  ) {}
}

export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
    readonly data: unknown = null,
  ) {
    super(message)
  }
}

const entries = new Map<string, Entry>()
const users = new Map<string, User>()

const add = (entry: Entry) => {
  if (entries.has(entry.path)) throw new Error(`Two answers for ${entry.path}`)
  entries.set(entry.path, entry)
}

/**
 * Answers a path for users who have logged in. What `run` returns is the envelope's `data`.
 * A path that ends with "/" answers all that begin with it; `rest` is the last part, such as the id in "/getOne/42".
 */
export const answer = <Data = Record<string, unknown>>(
  path: string,
  run: (data: Data, user: User, rest: string) => unknown,
) => add({ path, open: false, run })

/** Like `answer`, for a path that needs no login. */
export const answerAll = <Data = Record<string, unknown>>(path: string, run: (data: Data, rest: string) => unknown) =>
  add({ path, open: true, run: (data, _, rest) => run(data, rest) })

const followers = new Map<string, Entry['run'][]>()

/** Runs when the path has been answered, for subjects that follow what a user does in others. */
export const after = <Data = Record<string, unknown>>(path: string, run: (data: Data, user: User) => unknown) => {
  followers.set(path, [...(followers.get(path) ?? []), run])
}

export const followersOf = (path: string): Entry['run'][] => followers.get(path) ?? []

/** `return reply(list, { count: 40 })` where the envelope needs more than data. */
export const reply = (data: unknown, extras: Extras) => new Reply(data, extras)

/** `throw refuse(11008, '验证码错误')` */
export const refuse = (code: number, message: string, data?: unknown) => new Refusal(code, message, data)

export const find = (path: string): { entry: Entry; rest: string } | undefined => {
  const entry = entries.get(path)
  if (entry) return { entry, rest: '' }
  const cut = path.lastIndexOf('/') + 1
  const family = entries.get(path.slice(0, cut))
  return family && { entry: family, rest: decodeURIComponent(path.slice(cut)) }
}

const mark = 'login-'

/** The login token of an account. It contains the account's name, so that it outlives a restart of this server. */
export const tokenOf = (account: string) => mark + account

/** Any account exists once it is asked for: a test that makes up a token starts with a fresh user. */
export const userOf = (token = ''): User | undefined => {
  if (!token.startsWith(mark)) return undefined
  const account = token.slice(mark.length)
  const user = users.get(account) ?? { account }
  users.set(account, user)
  return user
}

/** State of one subject: `const lessons = perUser(() => ({ done: [] as number[] }))`, then `lessons(user).done`. */
export const perUser = <State extends object>(create: (user: User) => State) => {
  const states = new WeakMap<User, State>()
  return (user: User): State => {
    const state = states.get(user) ?? create(user)
    states.set(user, state)
    return state
  }
}

/** Gives an account another name, with all that is remembered of it, unless another account has that name. */
export const rename = (user: User, account: string): boolean => {
  if (users.has(account)) return false
  forget(user)
  user.account = account
  users.set(account, user)
  return true
}

/** The account starts anew. */
export const forget = (user: User) => users.delete(user.account)
