import { CUtils } from '../../core/CUtils'

/** When the app's home page took its lasting form. */
const HOME_CHANGED = 1614355200000
const DAY_MS = 86_400_000
const atlases = ['new_assets', 'cards', 'cards_en', 'bg_items', 'assets', 'skin_change'].map(
  (name) => `pages/main_ui/${name}.atlas`,
)

/** The app's small helpers, and a few for the pet's module alone. Nothing calls them yet. */
export class SUtils extends CUtils {
  static getNowTime(): Date {
    return new Date()
  }

  /** Milliseconds as "1天01:02:03"; without days the hours come first. */
  static tickToTimeString(tick: number): string {
    const days = Math.floor(tick / DAY_MS)
    const time = new Date(tick % DAY_MS).toISOString().slice(11, 19)
    return days ? `${days}天${time}` : time
  }

  static getMainPageByTime(): string {
    return Date.now() < HOME_CHANGED ? 'main_view_change' : 'static_main_view'
  }

  static getMainAtlasByTime(): string[] {
    return Date.now() < HOME_CHANGED ? atlases : atlases.slice(0, 5)
  }

  static openForceUpdateTips(): void {
    SUtils.openUpdateTips({ isForceUpdate: true })
  }
}
