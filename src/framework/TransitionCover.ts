import { Brio } from '../bridge'
import type { PageView } from './ui'

const inBrowser = () => Brio.nativeInstance?.type === 'DefaultNative'

/** Hides a change of pages. In the browser a page does it, elsewhere the shell itself. */
export class TransitionCover {
  private isUp = false
  private waiting?: () => void

  constructor(private readonly views: () => PageView[]) {}

  /** `covered` runs when nothing of the pages can be seen, or at once when there is no cover. */
  show(covered: () => void): void {
    this.isUp = true
    this.waiting = covered
    const go = () => this.waiting === covered && this.letGo()
    if (!inBrowser()) Brio.callNative('cross', { action: 'show' }, go)
    else if (!this.tell('enter_anima', go)) go()
  }

  /** Whoever still waits for the cover goes on without it. */
  hide(): void {
    if (!this.isUp) return
    this.isUp = false
    this.letGo()
    if (inBrowser()) this.tell('exit_anima')
    else Brio.callNative('cross', { action: 'hide' })
  }

  private letGo(): void {
    const { waiting } = this
    this.waiting = undefined
    waiting?.()
  }

  /** Whether anybody listened. */
  private tell(event: string, data?: () => void): boolean {
    return this.views().filter((view) => view.event(event, data)).length > 0
  }
}
