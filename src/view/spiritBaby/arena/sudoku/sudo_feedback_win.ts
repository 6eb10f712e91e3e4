import { Brio } from '../../../../bridge'
import { clock } from '../../../../engine'
import { type IUIPage, mantle } from '../../../../framework'
import { LOSE_SOUND, WIN_SOUND } from '../watch_game/sounds'
import { art, EVENT_SUDO_CROSS } from './constants'
import { sudo_feedback_winUI } from './layouts/sudo_feedback_winUI'

const SHOWN_MS = 1500

/** Tells whether a board was right, and goes by itself. */
export class sudo_feedback_win extends sudo_feedback_winUI implements IUIPage {
  constructor() {
    super()
    clock.once(SHOWN_MS, this, this.moveUIToClose)
  }

  setPageData(_: unknown, { right }: { right?: boolean }): void {
    this.pic.skin = `${art}/config_share/${right ? 'win' : 'lose'}.png`
    mantle.playSound(right ? WIN_SOUND : LOSE_SOUND, 1)
    clock.loop(100, this, () => this.light.rotation++)
  }

  onPageClose(): void {
    clock.clearAll(this)
  }

  private moveUIToClose(): void {
    Brio.eventBus.event(EVENT_SUDO_CROSS)
    this.board.closeSelf(() => {
      const log = mantle.getLogger()
      mantle.closeSelfUI(this).then(() => log.info('关闭提示弹窗成功'), console.error)
    })
  }
}
