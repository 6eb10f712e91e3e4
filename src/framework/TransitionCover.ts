import { Brio } from '../bridge'
import { clock } from '../engine/common'
import { getLogger } from './slots'
import type { PageView } from './ui'

const inBrowser = () => Brio.nativeInstance?.type === 'DefaultNative'

/** Milliseconds after which a page that still hasn't taken the cover away is logged. */
const PATIENCE = 8000

/** Hides a change of pages. In the browser a page does it, elsewhere the shell itself. */
export class TransitionCover {
  private isUp = false
  private waiting?: () => void

  constructor(private readonly views: () => PageView[]) {}

  /**
   * `covered` runs when nothing of the pages can be seen, or at once when there is no cover.
   * An earlier change of pages that still waits for the cover goes on.
   */
  show(covered: () => void): void {
    this.letGo()
    this.isUp = true
    this.waiting = covered
    const go = () => this.waiting === covered && this.letGo()
    if (!inBrowser()) Brio.callNative('cross', { action: 'show' }, go)
    else if (!this.tell('enter_anima', go)) go()
  }

  /** A change of pages that still waits for the cover goes on without it. */
  hide(): void {
    if (!this.isUp) return
    this.isUp = false
    clock.clear(this, this.complain)
    this.letGo()
    if (inBrowser()) this.tell('exit_anima')
    else Brio.callNative('cross', { action: 'hide' })
  }

  /** Called once the page is open: it takes the cover away itself. */
  leaveTo(page: string): void {
    if (this.isUp) clock.once(PATIENCE, this, this.complain, [page])
  }
  private complain(page: string): void {
    getLogger().warn(`过场动画还在, 页面没有调用pagePrepared:${page}`)
  }

  private letGo(): void {
    const { waiting } = this
    this.waiting = undefined
    waiting?.()
  }

  /** Tells the cover page, and gives whether there is one. */
  private tell(event: string, data?: () => void): boolean {
    return this.views().filter((view) => view.event(event, data)).length > 0
  }
}
