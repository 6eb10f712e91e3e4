/*
 * Draws one book and moves it between neighbouring places of the loop. The owner sets the place,
 * the number of cards and the points, calls setData and then awaits the moves; setData resets the
 * size, because a move only adds to or takes from the size it finds. All moves along the curve go
 * through tween, which the clock drives and halt ends, so a card has at most one under way. The
 * pulse of a selected card runs apart from them.
 */
import { clock } from '../../../engine'
import { type BookEntry, UNLOCK_TYPE } from './book'
import { DEFAULT_COVER, homePictures, PictureBookHomeCardUI } from './layouts/PictureBookHomeCardUI'

export interface Place {
  x: number
  y: number
}

/**
 * The size at the back; the moves make it 0.6 at the sides and 1 in front.
 */
const SCALE_ORIGIN = 0.2
/** How much the size differs between two neighbouring places. */
const SCALE_OFFSET = 0.4
const SHRINK = 0
const GROW = 1

const PULSE_TIME = 33
/**
 * 0.02 a beat: from 0.4 to 1 in 30 beats of 33 ms, about a second.
 */
const PULSE = 0.6 / 30

const words: Readonly<Record<number, string>> = {
  [UNLOCK_TYPE.GOLDS]: '金币解锁',
  [UNLOCK_TYPE.SIGN]: '签到解锁',
}

/**
 * A quadratic Bézier curve: middle bends the way but is not itself a stop. From 0 to 458 with
 * middle 0, half-way gives 114.5.
 */
const bezier1 = (from: number, to: number, middle: number, t: number) =>
  (1 - t) ** 2 * from + 2 * (1 - t) * t * middle + t ** 2 * to

/**
 * One book on the loop of the picture books' home. Places: 0 left, 1 in front, 2 right; all others wait at the back.
 * Between two places it goes round the corner that lies between them.
 */
export class PictureBookHomeCard extends PictureBookHomeCardUI {
  static readonly TWEEN_TIME = 350
  static readonly REPAINT_TIME = 10

  /**
   * 3 and above are at the back: 3 is next to come in at the right, CARD_NUM - 1 at the left.
   */
  myIndex = 0
  CARD_NUM = 0
  id = 0
  POINTS_POSITION: readonly Place[] = []
  VERTEX: readonly Place[] = []

  private coverUrl?: string
  private arrived?: () => void
  private brighter = true

  getSprite(): this {
    return this
  }

  /**
   * Nothing is awaited inside, so the card is already filled when the call returns.
   */
  async setData(_where: number, { name, coverUrl, ifRead, download, unlockType }: BookEntry): Promise<this> {
    this.halt()
    this.scale(SCALE_ORIGIN)
    this.isSelect(false)
    this.coverUrl = coverUrl
    this._lab_title.text = name
    // A read book shows its badge whether downloaded or not; an unread one counts as new until it
    // is downloaded.
    const badge = ifRead ? 'img_read.png' : download ? '' : 'img_new.png'
    this._img_readStatus.skin = badge && `${homePictures}/${badge}`
    this._lab_cardStatus.text = words[unlockType ?? 0] ?? '免费'
    return this
  }

  /** Shows the book's own cover, or the default one, which frees the memory of its own. */
  showCover(own: boolean): void {
    this._img_cover.skin = (own && this.coverUrl) || DEFAULT_COVER
  }

  clearData(): void {}
  getData(): void {}

  override destroy(withChildren = true): void {
    this.halt()
    super.destroy(withChildren)
  }

  /**
   * Selecting a card twice keeps the running pulse.
   */
  isSelect(value: boolean): void {
    this._img_select.visible = value
    if (!value) clock.clear(this, this.pulse)
    else if (!clock.has(this, this.pulse)) {
      this.brighter = true
      clock.loop(PULSE_TIME, this, this.pulse)
    }
  }

  /** Moves the card one place on, the way the finger went. */
  async toRight(): Promise<this> {
    const { myIndex: place } = this
    if (place === 0) return this.tween0_1()
    if (place === 1) return this.tween1_2()
    if (place === 2) return this.tween2_3()
    if (place === this.CARD_NUM - 1) return this.tween3_0()
    // Further back a card only counts on and does not move.
    this.myIndex++
    return this
  }

  async toLeft(): Promise<this> {
    const { myIndex: place } = this
    // The card moves to point 3 but joins the end of the queue: with five cards its place is 4.
    if (place === 0) return this.tween0_3(undefined, this.CARD_NUM - 1)
    if (place === 1) return this.tween1_0()
    if (place === 2) return this.tween2_1()
    if (place === 3) return this.tween3_2()
    this.myIndex--
    return this
  }

  tween0_1 = (ms?: number) => this.tween(0, 1, 1, GROW, ms)
  tween1_2 = (ms?: number) => this.tween(1, 2, 2, SHRINK, ms)
  tween2_3 = (ms?: number) => this.tween(2, 3, 3, SHRINK, ms)
  tween3_0 = (ms?: number) => this.tween(3, 0, 0, GROW, ms)
  tween3_2 = (ms?: number) => this.tween(3, 2, 3, GROW, ms)
  tween2_1 = (ms?: number) => this.tween(2, 1, 2, GROW, ms)
  tween1_0 = (ms?: number) => this.tween(1, 0, 1, SHRINK, ms)
  tween0_3 = (ms?: number, place?: number) => this.tween(0, 3, 0, SHRINK, ms, place)

  /** Resolves on arrival, or when the card is stopped on its way. */
  tween(
    startIdx: number,
    endIdx: number,
    vertex: number,
    scaleType: number,
    tweenTime = PictureBookHomeCard.TWEEN_TIME,
    place = endIdx,
  ): Promise<this> {
    this.halt()
    const { POINTS_POSITION: points, scaleX: size } = this
    const [from, to, middle] = [points[startIdx]!, points[endIdx]!, this.VERTEX[vertex]!]
    const start = clock.now
    const stand = (t: number) => {
      const { x, y } = this.bezier(from, to, middle, t)
      this.pos(x, y)
      this.scale(size + (scaleType === GROW ? t : -t) * SCALE_OFFSET)
    }
    return new Promise((resolve) => {
      this.arrived = () => resolve(this)
      clock.loop(PictureBookHomeCard.REPAINT_TIME, this, this.repaint, [
        () => {
          // A late beat is cut to 1, so the card lands exactly on its place.
          const t = Math.min(1, (clock.now - start) / tweenTime)
          stand(t)
          if (t < 1) return
          this.myIndex = place
          this.halt()
        },
      ])
    })
  }

  bezier(startPoint: Place, endPoint: Place, middlePoint: Place, t: number): Place {
    return {
      x: bezier1(startPoint.x, endPoint.x, middlePoint.x, t),
      y: bezier1(startPoint.y, endPoint.y, middlePoint.y, t),
    }
  }

  /**
   * Being a fixed method, it lets halt clear the loop, while the work handed to it is new for each
   * move.
   */
  private repaint(move: () => void): void {
    move()
  }

  /** Stops the card; a caller that waits for its arrival goes on. */
  private halt(): void {
    // A card stopped on its way keeps its old myIndex, so a resolved move alone does not prove
    // arrival.
    clock.clear(this, this.repaint)
    this.arrived?.()
    this.arrived = undefined
  }

  private pulse(): void {
    const { _img_select: frame } = this
    if (frame.alpha >= 1) this.brighter = false
    if (frame.alpha <= 0.4) this.brighter = true
    frame.alpha += this.brighter ? PULSE : -PULSE
  }
}
