import { Brio, mask } from '../bridge'
import { mantle, type ParamReqOpenUI } from '../framework'
import { E_TYPE_DATA, GlobalDataCenter, type Records, userId } from './GlobalDataCenter'
import { instances } from './instances'
import { logged } from './promises'

/** Who waits for a lesson's result, and the result, as they lie on disk meanwhile. */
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
  /** When it began. */
  time: number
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

/** Before each lesson: what an earlier one has left behind doesn't count for it. */
export function expectCourseResult(caller?: Pick<Caller, 'callPage' | 'callbackName' | 'recoverData'>): void {
  const value = caller ? { ...caller, userId: userId(), time: Date.now() } : null
  logged(mantle.saveJsonDataToHardDisk({ key: COURSE_RESULT, value: null }))
  logged(mantle.saveJsonDataToHardDisk({ key: COURSE_CALLER, value }))
}

/** The lesson that was handed back last: a restart asks, and so may the page that it opens again. */
let handedBack: number | undefined

/** Calls the page that started this child's last lesson, if it is back. Tells whether the lesson had a result. */
export async function handBackCourseResult(): Promise<boolean> {
  const caller = await read<Caller>(COURSE_CALLER)
  if (caller) log(`get ${COURSE_CALLER}:${JSON.stringify(caller)}`)
  const courseResult = await read(COURSE_RESULT)
  if (caller && caller.userId !== userId()) return false
  if (!caller || caller.time !== handedBack) {
    handedBack = caller?.time
    logged(handTo(caller, courseResult))
  }
  return courseResult !== undefined
}

/** Both records stay until the page is done with them: the app may end before the server has the result. */
async function handTo(caller: Caller | undefined, courseResult: unknown): Promise<void> {
  const callback = waiting(caller)
  try {
    if (typeof callback === 'string') log(callback)
    else await callback({ courseResult, recoverData: caller?.recoverData })
  } finally {
    expectCourseResult()
  }
}

/** The waiting page's method, or why there is none. */
function waiting(caller?: Caller): string | ((result: object) => unknown) {
  if (!caller) return 'callerConfig_courseResult is undefine 1'
  if (!caller.callPage) return 'callPage is undefine 1'
  const page = mantle.getPage<Record<string, unknown>>(caller.callPage)
  if (!page) return 'callPage is undefine 2'
  const view = page.mPageNode
  if (!view) return 'callPage is undefine 3'
  const method = view[caller.callbackName]
  if (typeof method !== 'function') return 'callPage[callbackName] is undefine'
  return (result) => method.call(view, result)
}

async function read<Value>(key: string): Promise<Value | undefined> {
  const { returnCode, value } = await Brio.getLocalData(key)
  log(`get ${key} ${returnCode === 0 ? 'success' : 'fail'}`)
  return (value ?? undefined) as Value | undefined
}

const log = (text: string) => console.debug(`orra_engine-resolveCourseResult ${text}`)
