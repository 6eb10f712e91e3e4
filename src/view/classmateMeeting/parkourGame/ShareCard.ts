/*
 * Shows a card enlarged and without its buttons, takes a picture of it and then offers to send
 * that picture to a friend. open starts a wait of one second before capture, whose result is kept
 * in picture for the two share buttons. Closing and sharing both end in hideShare, which fires
 * CLOSED.
 */
import { CAPTURE_FAILED, Capture, load, logged, Share } from '../../../core'
import { clock, type Node, tween, View } from '../../../engine'

/** It fills the screen while its picture is taken. */
const LARGE = 1.25
const LOOK_MS = 1000

/** The card's event. */
export const CLOSED = 'closed'

declare module '../../../engine/display/node' {
  interface NodeEvents {
    [CLOSED]: true
  }
}

/** A card to send to a friend: first the phone takes a picture of it. */
export class ShareCard extends View {
  /**
   * A declared field emits no code, so these types cannot overwrite with undefined what the base
   * class may have set.
   */
  declare readonly container: Node
  declare readonly btnClose: Node
  declare readonly boxShareBtns: Node
  declare readonly btnShareWechat: Node
  declare readonly btnShareQQ: Node
  private picture = ''

  constructor() {
    super()
    this.visible = false
    const share = Share.getInstance()
    this.btnClose.on('click', this, this.hideShare)
    this.btnShareWechat.on('click', this, () => this.send((content) => share.wechatFriend(content)))
    this.btnShareQQ.on('click', this, () => this.send((content) => share.qqFriend(content)))
  }

  protected open(): void {
    this.visible = true
    this.btnClose.visible = false
    this.boxShareBtns.visible = false
    this.container.scale(LARGE)
    clock.once(LOOK_MS, this, this.capture)
  }

  hideShare(): void {
    this.visible = false
    this.event(CLOSED)
  }

  private async capture(): Promise<void> {
    const picture = await load(this, Capture.getInstance().capture(), { failed: CAPTURE_FAILED })
    if (this.destroyed) return
    this.picture = picture ?? ''
    tween.to(this.container, { scaleX: 1, scaleY: 1 }, 500, undefined, () => {
      this.btnClose.visible = true
      // Without a picture there is nothing to send, but the card can still be closed.
      this.boxShareBtns.visible = !!picture
    })
  }

  private send(by: (content: { title: string; desc: string; img: string }) => Promise<unknown>): void {
    logged(by({ title: '', desc: '', img: this.picture }))
    this.hideShare()
  }
}
