import { mantle } from '../../framework'
import type { ActivityRecord } from './models/ActivityData'
import type { AssetsRecord } from './models/Assets'
import type { BaseVO } from './models/BaseVO'
import type { LoginRecord } from './models/LoginData'
import { ModelProvider } from './models/ModelProvider'
import type { SettingRecord } from './models/SettingData'
import type { StatusRecord } from './models/StatusData'
import type { UserRecord } from './models/UserData'

export { thisUser, userId } from './models/LoginData'

export enum E_TYPE_DATA {
  TYPE_LOGIN_DATA = 0,
  TYPE_ASSETS = 1,
  TYPE_STATUS = 2,
  TYPE_USER_DATA = 3,
  TYPE_USER_SETTING = 4,
  TYPE_ACTIVITY_DATA = 5,
}

export interface Records {
  [E_TYPE_DATA.TYPE_LOGIN_DATA]: LoginRecord
  [E_TYPE_DATA.TYPE_ASSETS]: AssetsRecord
  [E_TYPE_DATA.TYPE_STATUS]: StatusRecord
  [E_TYPE_DATA.TYPE_USER_DATA]: UserRecord
  [E_TYPE_DATA.TYPE_USER_SETTING]: SettingRecord
  [E_TYPE_DATA.TYPE_ACTIVITY_DATA]: ActivityRecord
}

/** In the order of E_TYPE_DATA. */
export const E_CLASS_DATA: { readonly [T in E_TYPE_DATA]: BaseVO<Records[T]> } = [
  ModelProvider.loginDataModel,
  ModelProvider.assetsDataModel,
  ModelProvider.statusDataModel,
  ModelProvider.userDataModel,
  ModelProvider.settingDataModel,
  ModelProvider.activityDataModel,
]

/** A page that wants to hear of changes. Once destroyed it is forgotten. */
export interface Observer {
  readonly destroyed: boolean
  /** Only what changed, with the new values; the model itself still has the old ones. */
  update?(type: E_TYPE_DATA, changes: object): void
}

/** The app's shared state. A model exists from the first `setData` of its type. */
export class GlobalDataCenter {
  static readonly instance = new GlobalDataCenter()
  private readonly models = new Map<E_TYPE_DATA, BaseVO<object>>()
  private observers: { obs: Observer; obsTypes: readonly E_TYPE_DATA[] }[] = []

  regObserver(obs: Observer, obsTypes: readonly E_TYPE_DATA[]): void {
    this.observers.push({ obs, obsTypes })
  }

  rmObserver(obs: Observer): void {
    this.observers = this.observers.filter((entry) => entry.obs !== obs)
  }

  /** Without a key the live record. */
  getData<T extends E_TYPE_DATA>(type: T): Partial<Records[T]> | undefined
  getData<T extends E_TYPE_DATA, K extends keyof Records[T]>(type: T, key: K): Records[T][K] | undefined
  getData(type: E_TYPE_DATA, key?: string): unknown {
    return this.find(type, 'getData')?.getData(key as never)
  }

  /** Tells the observers, then stores; both before it returns. */
  setData<T extends E_TYPE_DATA>(type: T, value: Partial<Records[T]>): Promise<Partial<Records[T]>> {
    const model = E_CLASS_DATA[type] as BaseVO<Records[T]>
    this.models.set(type, model as unknown as BaseVO<object>)
    const old = model.getData() as Record<string, unknown>
    const changed = Object.entries(value ?? {}).filter(([key, now]) => now !== old[key])
    if (changed.length) this.notify(type, Object.fromEntries(changed))
    return model.updateProps(value)
  }

  /** Like `setData`, for the record of another user: a field that `value` lacks is empty afterwards. */
  replaceData<T extends E_TYPE_DATA>(type: T, value: Partial<Records[T]>): Promise<Partial<Records[T]>> {
    const empty = E_CLASS_DATA[type].props().map((name) => [name, undefined])
    return this.setData(type, { ...Object.fromEntries(empty), ...value })
  }

  resetData(type: E_TYPE_DATA): void {
    this.find(type, 'resetData')?.reset()
  }

  updateModel<T extends E_TYPE_DATA>(type: T): Promise<Partial<Records[T]>> | undefined {
    return this.find(type, 'updateModel')?.updateModel() as Promise<Partial<Records[T]>> | undefined
  }

  private find(type: E_TYPE_DATA, caller: string): BaseVO<object> | undefined {
    const model = this.models.get(type)
    if (!model) mantle.getLogger().warn(`GlobalDataCenter - ${caller} 没有找到类型为${type}的数据模型`)
    return model
  }

  private notify(type: E_TYPE_DATA, changes: object): void {
    this.observers = this.observers.filter(({ obs }) => obs.destroyed === false)
    for (const { obs, obsTypes } of this.observers) if (obsTypes.includes(type)) obs.update?.(type, changes)
  }
}
