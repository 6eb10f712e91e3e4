/*
 * Lays an HTML video element over the canvas and plays a film from a URL. The constructor sets it
 * up and puts it into the page, `place` copies the canvas's inline position and size at each fit
 * of the stage, and `destroy` ends both. The end and a failure share one callback.
 */
import { loader } from '../common/loader'
import { stage } from './stage'

/** A film above the drawing surface, over the whole stage. */
export class Video {
  readonly element = document.createElement('video')

  /** `done` is called at its end, also when it cannot be shown. */
  constructor(
    url: string,
    { controls = false, autoPlay = false, done }: { controls?: boolean; autoPlay?: boolean; done?: () => void } = {},
  ) {
    const { element } = this
    element.onended = element.onerror = () => done?.()
    element.src = loader.url(url)
    element.controls = controls
    element.autoplay = autoPlay
    element.playsInline = true
    element.setAttribute('webkit-playsinline', 'true')
    // A z-index of `auto` becomes NaN and so 0, which puts the film at 1; a canvas at 5 gets it at
    // 6.
    const above = Number(getComputedStyle(stage.canvas).zIndex) || 0
    element.style.cssText = `position:absolute;z-index:${above + 1};background:#000`
    // Must follow `cssText`, which replaces the whole inline style and would wipe the place.
    this.place()
    stage.on('fit', this, this.place)
    stage.canvas.parentElement?.appendChild(element)
  }

  destroy(): void {
    stage.off('fit', this, this.place)
    this.element.onended = this.element.onerror = null
    this.element.pause()
    this.element.removeAttribute('src')
    this.element.remove()
  }

  private place(): void {
    const { left, top, width, height } = stage.canvas.style
    Object.assign(this.element.style, { left, top, width, height })
  }
}
