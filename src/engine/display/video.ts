import { loader } from '../common/loader'
import { stage } from './stage'

/** A film above the drawing surface, over the whole stage. */
export class Video {
  readonly element = document.createElement('video')

  constructor(url: string, { controls = false, autoPlay = false }: { controls?: boolean; autoPlay?: boolean } = {}) {
    const { element } = this
    element.src = loader.url(url)
    element.controls = controls
    element.autoplay = autoPlay
    element.playsInline = true
    element.setAttribute('webkit-playsinline', 'true')
    const above = Number(getComputedStyle(stage.canvas).zIndex) || 0
    element.style.cssText = `position:absolute;z-index:${above + 1};background:#000`
    this.place()
    stage.on('fit', this, this.place)
    stage.canvas.parentElement?.appendChild(element)
  }

  destroy(): void {
    stage.off('fit', this, this.place)
    this.element.pause()
    this.element.removeAttribute('src')
    this.element.remove()
  }

  private place(): void {
    const { left, top, width, height } = stage.canvas.style
    Object.assign(this.element.style, { left, top, width, height })
  }
}
