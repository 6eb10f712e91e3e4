/*
 * Starts the pet's module and lets the app enter it. `init` has to finish before
 * `openSpiritBabyMainView` will open anything; otherwise the child sees a tip. What must outlast a
 * restart passes through `savedData`, which reads and writes `Global`.
 */
import { Brio } from '../../bridge'
import { ViewUtil } from '../../core'
import type { PageFile } from '../../core/pages/PageConfig'
import { quibo } from '../../core/quiboApi'
import { loader } from '../../engine'
import { ConfigNet_SpiritBaby } from './ConfigNet_SpiritBaby'
import { closePet } from './closePet'
import { type Errand, Global } from './Global'
import { openPet } from './openPet'
import { ExpandHomeConfig, PageConfig } from './PageConfig'
import { registerCls } from './registerCls'

/** The pet's module, as the app sees it: started once, entered often. */
export class SpiritBaby {
  static readonly instance = new SpiritBaby()
  readonly pageConfigResUrl = 'config/pageConfig_spiritBaby.json'
  readonly registerCls = registerCls
  inited = false
  private _isDev = false

  async init(): Promise<void> {
    if (Brio.nativeInfo.mode !== 'check') {
      this._isDev = Brio.nativeInstance?.type === 'DefaultNative'
      Brio.formatType = this._isDev ? 0 : 1
    }
    // Comes before the first load, as that load already uses the loader's address mapping.
    this.formatAddresses()
    await loader.load(this.pageConfigResUrl)
    await quibo.init(this)
    ConfigNet_SpiritBaby.getInstance().setEnv(Brio.nativeInfo.release ?? 'dev')
    // Set after all the loading, so a failure in any earlier step leaves it false and the entrance
    // stays shut.
    this.inited = true
    this.close()
  }

  readonly close = closePet

  get savedData(): Errand {
    return Global.errand
  }
  set savedData(errand: Errand) {
    Global.errand = errand
  }

  async openSpiritBabyMainView(): Promise<boolean> {
    if (!this.inited) {
      ViewUtil.tips({ content: '提醒：初始化精灵资源失败,无法使用精灵宝宝功能' })
      return false
    }
    try {
      // `mapUrl` belongs to the shared loader and may have been replaced since `init`, so it is
      // set again on each entry.
      this.formatAddresses()
      // Without `await` a rejection would pass by the catch and reach the caller instead of
      // becoming false.
      return await openPet(ExpandHomeConfig)
    } catch (error) {
      console.error(error)
      return false
    }
  }

  customFormat(url: string): string {
    return url
  }

  pojectPageConfigCls(): typeof PageConfig {
    return PageConfig
  }

  projectPageConfigJson(): PageFile {
    const file = loader.get<PageFile>(this.pageConfigResUrl)
    if (!file) console.error('读取不到精灵宝宝的json配置')
    return file ?? {}
  }

  /** A plain browser has no version manifest for the pet. */
  private formatAddresses(): void {
    if (this._isDev) loader.mapUrl = this.customFormat
  }
}

// the app looks for the module under this name when it starts
Object.assign(globalThis, { SpiritBaby: SpiritBaby.instance })
