import { View } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { MapScript } from './MapScript'

/** Hands all that the app tells the page to the map's script. */
export class AdvanceTestMap extends View implements IUIPage {
  get mapScript(): MapScript {
    return this.getScript(MapScript)!
  }

  setPageData(param: ParamRespOpenUI): void {
    param.pagePrepared()
    this.mapScript.setPageData(param)
  }

  levelPlayEnd(data: Parameters<MapScript['levelPlayEnd']>[0]): Promise<void> {
    return this.mapScript.levelPlayEnd(data)
  }
}
