import { Brio } from '../../bridge'
import { anywhere, E_TYPE_DATA, GlobalDataCenter, load, switchPage, TRY_AGAIN, ViewUtil } from '../../core'
import type { PageFile } from '../../core/PageConfig'
import { quibo } from '../../core/quiboApi'
import { loader } from '../../engine'
import { ConfigNet_SpiritBaby } from './ConfigNet_SpiritBaby'
import { closePet } from './closePet'
import { Global } from './Global'
import { ExpandHomeConfig, PageConfig } from './PageConfig'
import { registerCls } from './registerCls'
import { enterSprite } from './requests'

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
    this.formatAddresses()
    await loader.load(this.pageConfigResUrl)
    await quibo.init(this)
    ConfigNet_SpiritBaby.getInstance().setEnv(Brio.nativeInfo.release ?? 'dev')
    this.inited = true
    this.close()
  }

  readonly close = closePet

  async openSpiritBabyMainView(): Promise<boolean> {
    if (!this.inited) {
      ViewUtil.tips({ content: '提醒：初始化精灵资源失败,无法使用精灵宝宝功能' })
      return false
    }
    try {
      return await this.enter()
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

  private async enter(): Promise<boolean> {
    this.formatAddresses()
    const reply = await load(anywhere, enterSprite(), { failed: TRY_AGAIN })
    if (!reply) return false
    Global.belongTo(GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'userId'))
    Global.enter(reply)
    const { level = 0, ifFinish } = Global.spriteInfo
    return level > 4 && (level < 8 || !ifFinish)
      ? switchPage(ExpandHomeConfig, PageConfig.MAINSPRITE)
      : switchPage(ExpandHomeConfig, PageConfig.TBONE, reply)
  }
}

// the app looks for the module under this name when it starts
Object.assign(globalThis, { SpiritBaby: SpiritBaby.instance })
