import { Brio, unwrap } from '../../bridge'
import { BaseUpdater, PROTO, RES_CACHE_KEY, request, Switch, userId } from '../../core'

/** What the server tells of the newest app. */
export interface AppVersion {
  versionNumber: string
  /** 1 while the app store reviews it. */
  isAudit?: number
  downloadUrl: string
  /** Lines with "；" between them. */
  updateInfo?: string
  /** The user may not decline. */
  forceUpdate?: boolean
}

/** A package of files, as it is downloaded and remembered. */
export interface ModuleResource {
  url: string
  unzipPath: string
  name: string
  md5: string
  version: string
}
/** The installed packages by name. */
export type ModuleRecord = Record<string, ModuleResource>

interface ResourceCodes {
  moduleCode: string
  moduleResourcesCode?: string[]
}

interface ModuleUpdate {
  resourcesVos?: (Omit<ModuleResource, 'name' | 'version'> & { resourcesCode: string; versionNumber: string })[]
}

export interface UpdateInfo {
  appUpdateInfo: AppVersion | null
  moduleUpdaterList: ModuleResource[]
}

/** The package whose version is that of the whole module. */
const BASE = 'quibo_main_base'
const NEVER = '0.0.0'
const IOS = 2
const OTHERS = 1

const systemType = () => (Brio.nativeInfo.platform === 'iOS' ? IOS : OTHERS)

/** By these the server offers a version to some users, systems or devices only. */
const whitelist = () => [
  { ruleType: 1, conditionValue: userId() },
  { ruleType: 2, conditionValue: String(systemType()) },
  { ruleType: 3, conditionValue: Brio.nativeInfo.device },
]

/** Without an answer the app goes on as it is. */
export const checkAppVersionUpdate = (params: object) =>
  request<AppVersion>(PROTO.CHECK_APP_UPDATE, params).catch(() => null)

export const getModuleResource = (moduleCodes: readonly string[]) =>
  request<ResourceCodes[]>(PROTO.GET_MODULE_RESOURCES, { moduleCodes })

export const checkModuleUpdate = (params: object) => request<ModuleUpdate[]>(PROTO.CHECK_MODULE_UPDATE, params)

/** Finds out at the start whether app or files are out of date. */
export class AppUpdater extends BaseUpdater {
  updateInfo: UpdateInfo = { appUpdateInfo: null, moduleUpdaterList: [] }

  async checkUpdate(moduleIds: readonly string[]): Promise<UpdateInfo> {
    const info: UpdateInfo = { appUpdateInfo: null, moduleUpdaterList: [] }
    this.updateInfo = info
    const offered = await checkAppVersionUpdate({
      baseWhitelistingRuleList: whitelist(),
      versionNumber: Brio.nativeInfo.version,
      systemType: systemType(),
      userId: userId(),
    })
    Brio.callNative('setAppVersionInfo', offered ?? {})
    const isNew = await this.judgeReview(offered)
    info.appUpdateInfo = isNew ? offered : null
    const modules = (await this.checkMoudleUpdate(moduleIds)) ?? []
    info.moduleUpdaterList = modules
      .flatMap(({ resourcesVos }) => resourcesVos ?? [])
      .map(({ url, unzipPath, resourcesCode, md5, versionNumber }) => ({
        url,
        unzipPath,
        name: resourcesCode,
        md5,
        version: versionNumber,
      }))
    return info
  }

  async checkMoudleUpdate(moduleIds: readonly string[]): Promise<ModuleUpdate[] | null> {
    const codes = await getModuleResource(moduleIds)
    const record = unwrap(RES_CACHE_KEY, (await this.getModuleVersionByNative()).value) ?? {}
    const moduleVersionNumber = record[BASE]?.version ?? NEVER
    const baseWhitelistingRuleList = whitelist()
    const moduleUpdateResourcesList = (codes ?? [])
      .filter(({ moduleResourcesCode }) => moduleResourcesCode?.length)
      .map(({ moduleCode, moduleResourcesCode }) => ({
        moduleCode,
        baseWhitelistingRuleList,
        moduleVersionNumber,
        moduleVersionResourcesList: moduleResourcesCode!.map((resourcesCode) => {
          const known = record[resourcesCode]
          return known ? { resourcesCode, version: known.version, md5: known.md5 } : { resourcesCode, version: NEVER }
        }),
      }))
    if (!moduleUpdateResourcesList.length) return null
    const installed = { baseWhitelistingRuleList, moduleCode: 'main', moduleVersionNumber, moduleUpdateResourcesList }
    return checkModuleUpdate(installed)
  }

  getModuleVersionByNative() {
    return Brio.getLocalData<ModuleRecord>(RES_CACHE_KEY)
  }

  /** True when the offered version is another one than the running one. */
  private async judgeReview(offered: AppVersion | null): Promise<boolean> {
    if (!offered) {
      Switch.SWITCH_IOS_APP_STORE_REVIEW = false
      return false
    }
    if (offered.versionNumber !== Brio.nativeInfo.version) return true
    Switch.SWITCH_IOS_APP_STORE_REVIEW = offered.isAudit === 1
    await Switch.saveReview()
    return false
  }
}
