/*
 * Brings the app up in a fixed sequence: stage and file tables, page configuration, the shell's
 * greeting, the pet, the framework, then the first pages. The steps are awaited one by one because
 * later ones build on earlier ones. The pet's script and the font load alongside and are awaited
 * where they are needed. A rejected step ends the sequence with an offer to restart, whereas a
 * failing pet costs no more than a tip.
 */
import { Brio } from '../bridge'
import { loader, loadFont, openSoundCard, stage } from '../engine'
import { mantle } from '../framework'
import { COrraEngine } from './COrraEngine'
import { DevTools } from './DevTools'
import { DESIGN } from './design'
import { offerRestart } from './pages/offerRestart'
import { ConfigNet, IServerType } from './server/ConfigNet'
import { PROTO } from './server/paths'
import './quiboApi'
import { ViewUtil } from './pages/ViewUtil'
import { logged } from './promises'
import { Quibo } from './Quibo'
import { Switch } from './Switch'

/** How long a shell may take to answer. */
const PATIENCE = 20_000

/** The start object: turns the loaded scripts into a running app, step by step. */
export class Main {
  /** `fetchPet` brings the pet's script, a file of its own. */
  constructor(private readonly fetchPet: () => Promise<unknown>) {
    Brio.hearAfter(() => this.start()).catch((error) => {
      console.error('the app could not start', error)
      offerRestart()
    })
  }

  private async start(): Promise<void> {
    if (new URLSearchParams(location.search).get('debug') === 'true') {
      window.addEventListener('error', ({ message }) => alert(message))
    }
    // the pet's script loads beside the first requests; without it the app starts all the same
    const petScript = this.fetchPet().catch((error) => console.error('the pet could not be fetched', error))
    const font = loadFont()
    await stage.start(DESIGN.width, DESIGN.height)
    await loader.enableVersions('version.json')
    await loader.enableAtlases('fileconfig.json')
    await Quibo.init()
    await this.greetShell()
    // `initPet` looks for the global `SpiritBaby`, so the script must have run or failed by then.
    await petScript
    const petFailed = await this.initPet()
    await font
    await this.initFramework()
    // The failure is known earlier, but the tip waits until the framework has been initialised.
    if (petFailed) logged(ViewUtil.tips({ content: '提醒：初始化精灵资源失败,无法使用精灵宝宝功能' }))
    console.debug(`NativeType:${Brio.nativeInstance?.type}`)
    if (Brio.nativeInfo.devTools) stage.addChild(DevTools.getInstance().creatToolView())
    await Quibo.initView()
    // Closing the last page would leave nothing to go on with, so the first pages are opened
    // again.
    mantle.onAllClosed(() => logged(Quibo.initView()))
    openSoundCard()
  }

  private async greetShell(): Promise<void> {
    let offer: HTMLElement | undefined
    const patience = setTimeout(() => {
      // The start isn't aborted after 20 seconds: the button merely appears while the greeting
      // goes on waiting.
      offer = offerRestart()
    }, PATIENCE)
    await Brio.init({ sdk_version: '2.1.0', proj_version: '1.3.2' })
    clearTimeout(patience)
    // the shell has answered after all
    offer?.remove()
  }

  /** Without the pet the app goes on. */
  private async initPet(): Promise<boolean> {
    const pet = (globalThis as { SpiritBaby?: typeof Quibo.tumboBaby }).SpiritBaby
    Quibo.tumboBaby = pet
    // A missing pet counts as no failure here, so the tip is kept for a pet whose `init` throws.
    if (!pet) return false
    try {
      await pet.init()
      return false
    } catch (error) {
      console.error('the pet could not start', error)
      return true
    }
  }

  private async initFramework(): Promise<void> {
    this.initStat()
    const net = ConfigNet.getInstance()
    // Must precede both `getDomain` calls, which are to answer for this environment.
    net.setEnv(Brio.nativeInfo.release)
    Brio.callNative('setServerInfo', { domain: net.getDomain(), proto: PROTO })
    mantle.setDomainSyn({ url: net.getDomain(IServerType.SERVER) })
    await Switch.restoreReview()
    const engine = new COrraEngine(() => Quibo.release())
    await mantle.init({ engine, resolution: 1, isCheckTextureLeak: false, orraMajorVersion: 1 })
  }

  private initStat(): void {
    if (Brio.nativeInstance?.type === 'DefaultNative') stage.showFrameRate()
  }
}
