import { Brio } from '../bridge'
import type { PageView } from './ui'

const inBrowser = () => Brio.nativeInstance?.type === 'DefaultNative'

/** Hides a change of pages. In the browser a page does it, elsewhere the shell itself. */
export class TransitionCover {
  isUp = false

  constructor(private readonly views: () => PageView[]) {}

  /** `covered` runs when nothing of the pages can be seen, or at once when there is no cover. */
  show(covered: () => void): void {
    this.isUp = true
    if (!inBrowser()) Brio.callNative('cross', { action: 'show' }, () => covered())
    else if (!this.tell('enter_anima', covered)) covered()
  }

  hide(): void {
    if (!this.isUp) return
    this.isUp = false
    if (inBrowser()) this.tell('exit_anima')
    else Brio.callNative('cross', { action: 'hide' })
  }

  /** Whether anybody listened. */
  private tell(event: string, data?: () => void): boolean {
    return this.views().filter((view) => view.event(event, data)).length > 0
  }
}
