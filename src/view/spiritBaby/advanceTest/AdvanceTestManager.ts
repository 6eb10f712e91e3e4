import { backTo, type PageEntry, switchPage, ViewUtil } from '../../../core'
import type { ParamReqOpenUI } from '../../../framework'
import { Global } from '../Global'
import { openPet } from '../openPet'
import { PageConfig } from '../PageConfig'
import { getCurrentMap, openNextMap } from './growMap'

interface MapParams {
  /** A look at the first map, for whose pet still grows. */
  isPreview?: boolean
}

declare module '../../../core/PageConfig' {
  interface PageParams {
    ADVANCE_TEST_MAP_1: MapParams
    ADVANCE_TEST_MAP_2: MapParams
  }
}

export const pageOf = (mapCode: unknown): PageEntry<MapParams> =>
  mapCode === '2' ? PageConfig.ADVANCE_TEST_MAP_2 : PageConfig.ADVANCE_TEST_MAP_1

/** The ways into, between and out of the maps on which a new seed is earned. */
export class AdvanceTestManager {
  /** Nothing after a lesson: the app has been started again. */
  static beforeEnterPage?: ParamReqOpenUI
  static isPreview = false

  static async start(beforeEnterPage: ParamReqOpenUI, isPreview = false): Promise<void> {
    Object.assign(AdvanceTestManager, { beforeEnterPage, isPreview })
    const mapCode = isPreview ? '1' : (await getCurrentMap()).mapCode
    await switchPage(beforeEnterPage, pageOf(mapCode), { isPreview })
  }

  static async goNextMap(lastPage: ParamReqOpenUI): Promise<void> {
    if ((await openNextMap()) === true) await switchPage(lastPage, pageOf((await getCurrentMap()).mapCode))
    else await ViewUtil.tips({ content: '还不能开启下一关哦' })
  }

  /** The page that comes asks for the pet anew. */
  static async exit(map: ParamReqOpenUI): Promise<void> {
    Global.spriteDto = null
    const { beforeEnterPage } = AdvanceTestManager
    await (beforeEnterPage ? backTo(map, beforeEnterPage) : openPet(map))
  }
}
