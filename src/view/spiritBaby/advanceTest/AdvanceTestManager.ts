import { agrees, anywhere, backTo, demand, type PageEntry, switchPage, TRY_AGAIN } from '../../../core'
import type { ParamReqOpenUI } from '../../../framework'
import { Global } from '../Global'
import { openPet } from '../openPet'
import { PageConfig } from '../PageConfig'
import { getCurrentMap, openNextMap } from './growMap'

interface MapParams {
  /** A mere look at the first map, while the pet still grows. */
  isPreview?: boolean
}

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    ADVANCE_TEST_MAP_1: MapParams
    ADVANCE_TEST_MAP_2: MapParams
  }
}

export const pageOf = (mapCode: unknown): PageEntry<MapParams> =>
  mapCode === '2' ? PageConfig.ADVANCE_TEST_MAP_2 : PageConfig.ADVANCE_TEST_MAP_1

const currentMap = async () => pageOf((await demand(anywhere, getCurrentMap(), { failed: TRY_AGAIN })).mapCode)

/** The ways into, between and out of the maps on which a new seed is earned. */
export class AdvanceTestManager {
  /** The page to which the map leads back. Unset after a lesson, as the phone starts the app anew. */
  static beforeEnterPage?: ParamReqOpenUI
  static isPreview = false

  static async start(beforeEnterPage: ParamReqOpenUI, isPreview = false): Promise<void> {
    Object.assign(AdvanceTestManager, { beforeEnterPage, isPreview })
    await switchPage(beforeEnterPage, isPreview ? pageOf('1') : await currentMap(), { isPreview })
  }

  static async goNextMap(lastPage: ParamReqOpenUI): Promise<void> {
    // the next map may be open already, and only the answer lost
    let map = await currentMap()
    if (map.page === lastPage.page) {
      if (!(await agrees(openNextMap(), { failed: TRY_AGAIN, missing: '还不能开启下一关哦' }))) return
      map = await currentMap()
    }
    await switchPage(lastPage, map)
  }

  /** The next page asks for the pet anew. */
  static async exit(map: ParamReqOpenUI): Promise<void> {
    Global.spriteDto = null
    const { beforeEnterPage } = AdvanceTestManager
    await (beforeEnterPage ? backTo(map, beforeEnterPage) : openPet(map))
  }
}
