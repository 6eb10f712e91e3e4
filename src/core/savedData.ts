import { Brio, mask } from '../bridge'
import { mantle, type ParamReqOpenUI } from '../framework'
import { E_TYPE_DATA, GlobalDataCenter, type Records } from './GlobalDataCenter'
import { instances } from './instances'
import { logged } from './promises'

/** Who waits for a lesson's result, and the result, as they lie on disk meanwhile. */
export const COURSE_CALLER = 'callerConfig_courseResult'
const COURSE_RESULT = 'courseResult'

const saved = {
  loginData: E_TYPE_DATA.TYPE_LOGIN_DATA,
  assets: E_TYPE_DATA.TYPE_ASSETS,
  status: E_TYPE_DATA.TYPE_STATUS,
  userInfo: E_TYPE_DATA.TYPE_USER_DATA,
} as const

type SavedData = { [Name in keyof typeof saved]?: Partial<Records[(typeof saved)[Name]]> } & { pet?: object }

interface Caller {
  callPage?: ParamReqOpenUI
  callbackName: string
  recoverData?: unknown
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

/** Calls the page that started the lesson, if it is back. */
export async function handBackCourseResult(): Promise<void> {
  const caller = await read<Caller>(COURSE_CALLER)
  if (caller) log(`get ${COURSE_CALLER}:${JSON.stringify(caller)}`)
  const courseResult = await read(COURSE_RESULT)
  const callback = waiting(caller)
  try {
    if (typeof callback === 'string') log(callback)
    else callback({ courseResult, recoverData: caller?.recoverData })
  } finally {
    for (const key of [COURSE_CALLER, COURSE_RESULT]) logged(mantle.saveJsonDataToHardDisk({ key, value: null }))
  }
}

/** The waiting page's method, or why there is none. */
function waiting(caller?: Caller): string | ((result: object) => void) {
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
