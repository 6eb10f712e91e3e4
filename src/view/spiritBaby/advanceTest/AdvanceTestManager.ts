import { ViewUtil } from '../../../core'
import { mantle, type ParamReqOpenUI } from '../../../framework'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { getCurrentMap, openNextMap } from './growMap'

export const pageOf = (mapCode: unknown): ParamReqOpenUI =>
  mapCode === '2' ? PageConfig.ADVANCE_TEST_MAP_2 : PageConfig.ADVANCE_TEST_MAP_1

/** The ways into, between and out of the maps on which a new seed is earned. */
export class AdvanceTestManager {
  /** Nothing after a lesson: the app has been started again. */
  static beforeEnterPage?: ParamReqOpenUI
  static isPreview = false

  static async start(beforeEnterPage: ParamReqOpenUI, isPreview = false): Promise<void> {
    Object.assign(AdvanceTestManager, { beforeEnterPage, isPreview })
    await AdvanceTestManager.switchMap(isPreview ? '1' : (await getCurrentMap()).mapCode)
  }

  private static async switchMap(mapCode: unknown): Promise<void> {
    const page = pageOf(mapCode)
    page.params = { isPreview: AdvanceTestManager.isPreview }
    await mantle.switchUI(AdvanceTestManager.beforeEnterPage!, page)
  }

  static async goNextMap(lastPage: ParamReqOpenUI): Promise<void> {
    if ((await openNextMap()) === true) await mantle.switchUI(lastPage, pageOf((await getCurrentMap()).mapCode))
    else await ViewUtil.tips({ content: '还不能开启下一关哦' })
  }

  /** The page that comes asks for the pet anew. */
  static async exit(map: ParamReqOpenUI): Promise<void> {
    Global.spriteDto = null
    await mantle.switchUI(map, AdvanceTestManager.beforeEnterPage ?? PageConfig.TBONE)
  }
}
