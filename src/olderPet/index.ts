import { Brio } from '../bridge'
import { opening } from '../core/pages/openPage'
import type { PageFile } from '../core/pages/PageConfig'
import { pages } from '../core/pages/pageClasses'
import { quibo } from '../core/quiboApi'
import { hostSetting } from '../core/server/hostSetting'
import { loader } from '../engine'
import { mainSprite } from './mainSprite'
import { SpiritSystemHome } from './SpiritSystemHome'
import { PageConfig, setEnv } from './shared'
import { tbOne } from './tbOne'

/** The module's files lie on the app's server, unless a setting names another. */
const formatPrefix = `${hostSetting('VITE_OLDER_PET_HOST') ?? location.origin}/bin/`
const PAGE_TABLE = `${formatPrefix}config/pageConfig_spiritBaby.json`

/** The first version of the pet's module. Loaded into the running app, it opens its garden. */
export class SpiritBaby {
  readonly ready = this.start()

  /** If the garden can't open, the app loads from its own addresses again. */
  private async start(): Promise<void> {
    Brio.formatType = 0
    loader.mapUrl = this.customFormat
    try {
      await loader.load(PAGE_TABLE)
      await quibo.init(this)
      setEnv(Brio.nativeInfo.release ?? '')
      await opening(PageConfig.TBONE)
    } catch (error) {
      console.error(error)
      Brio.formatType = 1
    }
  }

  /** With the model before the page's name: the newer module has pages of the same names. */
  registerCls(): void {
    pages.register('spiritBaby.taskSystem.SpiritSystemHome', SpiritSystemHome)
    pages.register('mini_game.tbSprite.mainSprite', mainSprite)
    pages.register('mini_game.tbSprite.tbOne', tbOne)
  }

  pojectPageConfigCls(): typeof PageConfig {
    return PageConfig
  }

  projectPageConfigJson(): PageFile | undefined {
    return loader.get<PageFile>(PAGE_TABLE)
  }

  customFormat(url: string): string {
    return url.startsWith(formatPrefix) ? url : formatPrefix + url
  }
}

// the app starts the pet by this name; the newer module keeps it if it is there
const shared = globalThis as { SpiritBaby?: unknown }
shared.SpiritBaby ??= SpiritBaby

export const rootScene = new SpiritBaby()
export const test = (): void => console.debug('子工程加载')
