import { E_TYPE_DATA, GlobalDataCenter } from './GlobalDataCenter'

/** After an award: a child that has just won the missing coins can buy with them. A failure is logged by the model. */
export const refreshAssets = (): void => {
  GlobalDataCenter.instance.updateModel(E_TYPE_DATA.TYPE_ASSETS)?.catch(() => {})
}
