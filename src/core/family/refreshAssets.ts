import { E_TYPE_DATA, GlobalDataCenter } from './GlobalDataCenter'

/** Called after an award, so that the child can spend the new coins at once. The model logs a failure. */
export const refreshAssets = (): void => {
  GlobalDataCenter.instance.updateModel(E_TYPE_DATA.TYPE_ASSETS)?.catch(() => {})
}
