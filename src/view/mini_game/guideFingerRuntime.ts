/*
 * Moves a hand to a target and can repeat that until it is closed. Each round works out the
 * target's place, slides there, rests if there is a callback with a delay, calls it and then
 * starts the next round. The two loop flags are read at the end of a round, so they can be changed
 * while the hand moves.
 */
import { call, classes, clock, type Image, type Method, Node, tween } from '../../engine'
import { mantle } from '../../framework'

declare module '../../engine/display/elements' {
  interface Runtimes {
    guideFingerRuntime: guideFingerRuntime
  }
}

const log = (text: string) => mantle.getLogger()?.debug(text)

/** The hand that shows the first drag, again and again. */
export class guideFingerRuntime extends Node {
  private isLoopGuidePos = false
  private isLoop = false
  private currentPos = { x: 0, y: 0 }

  override onEnable(): void {
    log('手势指引初始化完毕!')
  }

  /** Slides to the target's place; the callback and the next slide wait for the delay. */
  tweenToTarget(
    target?: Node | null,
    duration?: number,
    caller?: object | null,
    callback?: Method | null,
    delay?: number,
    ...args: unknown[]
  ): void {
    const end = this.placeOf(target)
    if (!end) return
    const next = () => {
      // The callback comes first, so it can still set the position that the hand jumps back to.
      // The next round looks up the target afresh and follows one that has moved.
      if (caller && callback) call(callback, caller, args)
      if (this.isLoopGuidePos) this.resetPos()
      if (this.isLoop) this.tweenToTarget(target, duration, caller, callback, delay, ...args)
    }
    // A duration of 0 also becomes 2000.
    tween.to(this, end, duration || 2000, undefined, () => {
      // The delay counts only together with a caller and a callback; without them the next round
      // starts at once.
      if (caller && callback && delay) clock.once(delay, caller, next)
      else next()
    })
  }

  /** Swaps the open and the pressing hand. */
  cutShow(): void {
    const [first, second] = this.children as Image[]
    if (!first || !second) {
      log('无图片,返回')
      return
    }
    ;[first.skin, second.skin] = [second.skin, first.skin]
  }

  resetPos(): void {
    this.pos(this.currentPos.x, this.currentPos.y)
  }

  setAlpha(value: number, duration = 1000): void {
    // Values outside 0 to 1 are cut off, so 1.5 fades to 1.
    tween.to<Node>(this, { alpha: Math.min(1, Math.max(0, value)) }, duration)
  }

  setIsLoopGuidePos(value: boolean): void {
    this.isLoopGuidePos = value
  }

  setIsLoop(value: boolean): void {
    this.isLoop = value
  }

  setCurrentPos(point: { x: number; y: number }): void {
    // Keeps the object itself, so later changes to it move the starting point too.
    this.currentPos = point
  }

  clearTween(): void {
    tween.clear(this)
    this.visible = false
  }

  closeSelf(): void {
    this.clearTween()
    this.removeSelf()
    clock.clearAll(this)
  }

  /** Where the target stands, in the coordinates that the hand moves in. */
  private placeOf(target?: Node | null): { x: number; y: number } | null {
    if (!(target instanceof Node)) return null
    const { x, y } = target
    if (target.parent === this.parent) return { x, y }
    // Without a parent on either side there is no common ground to convert through. This also ends
    // the loop of a hand that was removed.
    if (!target.parent || !this.parent) return null
    const at = target.parent.toStage(x, y)
    const { x: endX, y: endY } = this.parent.fromStage(at.x, at.y)
    return { x: endX, y: endY }
  }
}

classes.register('guideFingerRuntime', guideFingerRuntime)
