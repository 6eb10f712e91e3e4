import { closePage, PAGE_CONFIG, viewOf } from '../../core'
import { clock, type Node, tween, View } from '../../engine'

const HIDDEN = -230
const SLIDE = 400

/** A page of the user centre with a friend who comes in from the left, and hands over to the next one. */
export class FriendPage extends View {
  declare readonly _box_role: Node
  _role_show_x = 0

  showAni(): Promise<void> {
    return this.slide(this._role_show_x)
  }

  hideAni(): Promise<void> {
    return this.slide(HIDDEN)
  }

  private slide(x: number): Promise<void> {
    return new Promise((done) => tween.to(this._box_role, { x }, SLIDE, undefined, done))
  }

  /** Back to the user centre, whose own friend comes in again. */
  protected leave(): void {
    this.hideAni()
    clock.once(SLIDE, this, () => {
      viewOf<FriendPage>(PAGE_CONFIG.ME)?.showAni?.()
      closePage(this)
    })
  }
}
