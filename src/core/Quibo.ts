import { Brio } from '../bridge'
import { loader } from '../engine/common'
import { E_UI_TYPE, mantle, Refusal } from '../framework'
import { Agreements } from './Agreements'
import { E_TYPE_DATA, GlobalDataCenter } from './family/GlobalDataCenter'
import { refreshAssets } from './family/refreshAssets'
import { instances, type PetModule } from './instances'
import { CourseManager } from './lessons/CourseManager'
import { MyLog } from './MyLog'
import { NoticeManager } from './notices/NoticeManager'
import { isOpen } from './pages/isOpen'
import { offerRestart } from './pages/offerRestart'
import { loadPageConfig, PAGE_CONFIG, PAGE_CONFIG_FILE } from './pages/PageConfig'
import { allowMusic } from './phone/allowMusic'
import { NativeEventManager } from './phone/NativeEventManager'

/** The app as `Main` starts it. */
export class Quibo {
  static readonly pageConfig = PAGE_CONFIG_FILE
  static readonly log = new MyLog()
  /** The phone plays an opening film at the start, which may end before the first page is there. */
  static isOpeningOver = false

  static get tumboBaby(): PetModule | undefined {
    return instances.pet
  }
  static set tumboBaby(pet: PetModule | undefined) {
    instances.pet = pet
  }

  static get globalDataCenter() {
    return GlobalDataCenter.instance
  }
  static get CourseManager() {
    return CourseManager.instance
  }
  static get NativeEventManager() {
    return NativeEventManager.instance
  }

  static async init(): Promise<number> {
    Quibo.isOpeningOver = false
    Brio.onceNativeMsg('launch', () => {
      Quibo.isOpeningOver = true
    })
    await loadPageConfig().catch(() => {
      throw new Error('初始化页面配置失败')
    })
    await Agreements.initAgreementConfig()
    await Quibo.NativeEventManager.init().catch(() => {
      throw new Error('初始化native事件管理器失败')
    })
    return 1
  }

  /** Pages that came back from the last shutdown stay: only what is missing is opened. */
  static async initView(): Promise<void> {
    const { BACKGROUND, CROSS, LOADING } = PAGE_CONFIG
    // once pages have been closed, or couldn't come back, the app had started before
    const isBack = !!mantle.era()
    const launch = { ...PAGE_CONFIG.LAUNCH, notSaved: true, params: { isBack } }
    const restored = mantle.isAnyOpen(E_UI_TYPE.LAYER_1, E_UI_TYPE.TIPS)
    // `backTo` finds there what the page was opened with
    for (const page of Object.values(PAGE_CONFIG)) page.params ??= mantle.getPage(page)?.getData().params
    if (!isOpen(BACKGROUND)) await mantle.openUnguarded(BACKGROUND)
    const wanted = [CROSS, ...(restored ? [] : [launch]), LOADING].filter((page) => !isOpen(page))
    for (const page of wanted)
      mantle.openUnguarded(page).catch((error) => {
        mantle.getLogger().error('{0}', error)
        // nothing else leads into the app
        if (page === launch && !(error instanceof Refusal)) offerRestart()
      })
    if (!restored) return
    // the launch page would have done so, and may have had no time to before a lesson began
    allowMusic()
    if (!Quibo.globalDataCenter.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'loginToken')) return
    // the launch page would have armed the rest for the eyes
    NoticeManager.instance.recallSettings({ loading: false })
    // the next lesson is told the stars that the last one has brought
    refreshAssets()
  }

  static release(): void {
    Quibo.NativeEventManager.release()
    loader.clear(PAGE_CONFIG_FILE)
  }
}
