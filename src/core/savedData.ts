import { Brio, mask, readLocalData } from '../bridge'
import { mantle, type ParamReqOpenUI } from '../framework'
import { E_TYPE_DATA, GlobalDataCenter, type Records, userId } from './GlobalDataCenter'
import { instances } from './instances'
import { logged } from './promises'
import { isTurnedAway } from './request'

/** Who waits for the last lesson's result, and the result, as they lie on disk meanwhile. */
const COURSE_CALLER = 'callerConfig_courseResult'
const COURSE_RESULT = 'courseResult'

const saved = {
  loginData: E_TYPE_DATA.TYPE_LOGIN_DATA,
  assets: E_TYPE_DATA.TYPE_ASSETS,
  status: E_TYPE_DATA.TYPE_STATUS,
  userInfo: E_TYPE_DATA.TYPE_USER_DATA,
} as const

type SavedData = { [Name in keyof typeof saved]?: Partial<Records[(typeof saved)[Name]]> } & { pet?: object }

interface Caller {
  callPage?: Pick<ParamReqOpenUI, 'model' | 'page' | 'type'>
  callbackName: string
  recoverData?: unknown
  /** Whose lesson it is. */
  userId: unknown
}

interface Played {
  caller?: Caller
  courseResult?: unknown
}

/** What outlives a shutdown of the script UI. */
export function getCustomSaveData(): SavedData {
  const models = Object.entries(saved).map(([name, type]) => [name, GlobalDataCenter.instance.getData(type)])
  return { ...Object.fromEntries(models), pet: instances.pet?.savedData }
}

/** All is in place when this returns: the pages that come back need the login. */
export async function restoreCustomSaveData(read?: { key: string; value?: unknown }): Promise<void> {
  console.debug(`orra还原，设置自定义数据:${JSON.stringify(mask(read ?? null))}`)
  const data = read?.value as SavedData | null | undefined
  if (!data) return
  const { loginData } = data
  if (loginData) console.debug(`还原userData：${JSON.stringify(mask(loginData))}`)
  for (const [name, type] of Object.entries(saved)) {
    const record = data[name as keyof SavedData]
    if (record) logged(GlobalDataCenter.instance.setData(type, record))
  }
  if (data.pet && instances.pet) instances.pet.savedData = data.pet
  if (loginData) Brio.requestHeaders = { Authorization: loginData.loginToken ?? '' }
}

/** Where a result that is still to arrive waits once the next lesson has begun, which writes its own. */
const apart = (user: unknown, page?: { page: string }) => `${COURSE_RESULT}_${user}_${page?.page}`

const begin = () => ({ isHandedBack: false })
/** Whose records lie on disk, and whose wait apart: a lesson clears none but its own. */
let last = begin()
let earlier = begin()

/** Before each lesson: what an earlier one has left behind doesn't count for it. */
export async function expectCourseResult(caller?: Omit<Caller, 'userId'>): Promise<void> {
  const lesson = last
  const played = await lastPlayed()
  // its page may be done with it by now
  if (lesson === last && played.caller && played.courseResult !== undefined) {
    earlier = lesson
    keep(apart(played.caller.userId, played.caller.callPage), played)
  }
  last = begin()
  keep(COURSE_RESULT, null)
  keep(COURSE_CALLER, caller ? { ...caller, userId: userId() } : null)
}

/**
 * Calls the page that started this child's last lesson, if it is back. A restart asks, and so may the page that it opens
 * again, which also gets what waits for it apart. Tells whether there was a result.
 */
export async function handBackCourseResult(asking?: { page: string }): Promise<boolean> {
  const lessons = { earlier, last }
  const played = await lastPlayed()
  const waiting = asking && (await read<Played>(apart(userId(), asking)))
  const isMine = !played.caller || played.caller.userId === userId()
  // else what was read is no longer theirs
  if (waiting && lessons.earlier === earlier) handTo(earlier, waiting)
  if (isMine && lessons.last === last) handTo(last, played)
  return !!waiting || (isMine && played.courseResult !== undefined)
}

async function lastPlayed(): Promise<Played> {
  const caller = await read<Caller>(COURSE_CALLER)
  if (caller) log(`get ${COURSE_CALLER}:${JSON.stringify(caller)}`)
  return { caller, courseResult: await read(COURSE_RESULT) }
}

/** The records stay until the page is done with them: the app may end before the server has the result. */
async function handTo(lesson: typeof last, { caller, courseResult }: Played): Promise<void> {
  if (lesson.isHandedBack) return
  const callback = waiting(caller)
  if (typeof callback === 'string') {
    log(callback)
    // the page may still open, and ask
    if (caller && courseResult !== undefined) return
  } else {
    lesson.isHandedBack = true
    const done = logged(callback({ courseResult, recoverData: caller?.recoverData }))
    // after the next login the page asks again
    lesson.isHandedBack = await done.then(
      () => true,
      (error) => !isTurnedAway(error),
    )
    if (!lesson.isHandedBack) return
  }
  if (lesson === earlier) {
    earlier = begin()
    keep(apart(caller?.userId, caller?.callPage), null)
  } else if (lesson === last) {
    last = begin()
    keep(COURSE_RESULT, null)
    keep(COURSE_CALLER, null)
  }
}

/** The waiting page's method, or why there is none. */
function waiting(caller?: Caller): string | ((result: object) => Promise<unknown>) {
  if (!caller) return 'callerConfig_courseResult is undefine 1'
  if (!caller.callPage) return 'callPage is undefine 1'
  const page = mantle.getPage<Record<string, unknown>>(caller.callPage)
  if (!page) return 'callPage is undefine 2'
  const view = page.mPageNode
  if (!view) return 'callPage is undefine 3'
  const method = view[caller.callbackName]
  if (typeof method !== 'function') return 'callPage[callbackName] is undefine'
  return async (result) => method.call(view, result)
}

async function read<Value>(key: string): Promise<Value | undefined> {
  const value = (await readLocalData<Value>(key)) ?? undefined
  log(`get ${key} ${value === undefined ? 'fail' : 'success'}`)
  return value
}

const keep = (key: string, value: unknown) => logged(mantle.saveJsonDataToHardDisk({ key, value }))

const log = (text: string) => console.debug(`orra_engine-resolveCourseResult ${text}`)
