import { Brio, mask } from '../../bridge'
import { instances } from '../instances'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { logged } from '../promises'
import { E_TYPE_DATA, GlobalDataCenter, type Records } from './GlobalDataCenter'

const saved = {
  loginData: E_TYPE_DATA.TYPE_LOGIN_DATA,
  assets: E_TYPE_DATA.TYPE_ASSETS,
  status: E_TYPE_DATA.TYPE_STATUS,
  userInfo: E_TYPE_DATA.TYPE_USER_DATA,
} as const

/** Other pages lead back to these with `backTo`: what they were opened with is saved even while they are closed. */
const hubs = ['EXPANDHOME', 'CLASSMATE_MEETING_HOME_PANEL'] as const

type SavedData = { [Name in keyof typeof saved]?: Partial<Records[(typeof saved)[Name]]> } & Partial<
  Record<'pet' | (typeof hubs)[number], object>
>

/** What outlives a shutdown of the script UI. */
export function getCustomSaveData(): SavedData {
  const models = Object.entries(saved).map(([name, type]) => [name, GlobalDataCenter.instance.getData(type)])
  const params = hubs.map((key) => [key, PAGE_CONFIG[key].params])
  return { ...Object.fromEntries([...models, ...params]), pet: instances.pet?.savedData }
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
  for (const key of hubs) PAGE_CONFIG[key].params = data[key]
  if (data.pet && instances.pet) instances.pet.savedData = data.pet
  if (loginData) Brio.requestHeaders = { Authorization: loginData.loginToken ?? '' }
}
