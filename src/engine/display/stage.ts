import { WebGLRenderer } from 'pixi.js'
import { clock } from '../common/clock'
import { Node } from './node'
import { pointer } from './pointer'
import { TouchBoundary } from './touch'

/** The whole picture: shown as large as the window allows, always in landscape. Tells "resize" and "key". */
class Stage extends Node {
  renderer!: WebGLRenderer
  canvas!: HTMLCanvasElement
  /** Page pixels for one stage point. */
  fit = 1
  /** A portrait window shows the stage turned. */
  turned = false

  async start(width: number, height: number, parent: HTMLElement = document.body): Promise<void> {
    this.setWidth = width
    this.setHeight = height
    this.onStage = true
    const renderer = new WebGLRenderer()
    await renderer.init({ width, height, antialias: true, backgroundAlpha: 0 })
    this.renderer = renderer
    this.canvas = renderer.canvas as HTMLCanvasElement
    this.canvas.style.cssText = 'position:absolute;touch-action:none'
    parent.appendChild(this.canvas)
    this.listen()
    this.refit()
    window.addEventListener('resize', () => this.refit())
    clock.onDraw(() => this.container.visible && renderer.render(this.container))
    clock.start()
  }

  protected override resized(x = true, y = true): void {
    if (this.canvas) this.refit()
    super.resized(x, y)
  }

  private listen(): void {
    const { container, renderer } = this
    container.eventMode = 'static'
    const { events } = renderer
    ;(events as { rootBoundary: TouchBoundary }).rootBoundary = new TouchBoundary(container)
    const follow = (type: 'press' | 'move' | 'release') => (event: PointerEvent) => {
      if (!event.isPrimary || (type === 'press' && event.target !== this.canvas)) return
      this.point(event.clientX, event.clientY)
      if (type === 'press') pointer.scrolled = false
      if (type !== 'move') pointer.down = type === 'press'
      pointer.event(type)
    }
    // before PixiJS hears of it, so that listeners find the finger where it is; after it for the release
    window.addEventListener('pointerdown', follow('press'), true)
    window.addEventListener('pointermove', follow('move'), true)
    window.addEventListener('pointerup', follow('release'))
    window.addEventListener('pointercancel', follow('release'))
    window.addEventListener('keydown', (event) => this.event('key', event.key))
  }

  private point(clientX: number, clientY: number): void {
    const { left, top, width } = this.canvas.getBoundingClientRect()
    const [x, y] = [clientX - left, clientY - top]
    pointer.x = (this.turned ? y : x) / this.fit
    pointer.y = (this.turned ? width - x : y) / this.fit
  }

  private refit(): void {
    const { innerWidth, innerHeight, devicePixelRatio } = window
    const { width, height, canvas, container, renderer } = this
    this.turned = innerHeight > innerWidth
    const [shownWidth, shownHeight] = this.turned ? [height, width] : [width, height]
    this.fit = Math.min(innerWidth / shownWidth, innerHeight / shownHeight)
    const [w, h] = [shownWidth * this.fit, shownHeight * this.fit]
    const resolution = Math.min(devicePixelRatio, 2)
    renderer.resize(w, h, resolution)
    Object.assign(canvas.style, {
      width: `${w}px`,
      height: `${h}px`,
      left: `${(innerWidth - w) / 2}px`,
      top: `${(innerHeight - h) / 2}px`,
    })
    container.scale.set(this.fit)
    container.angle = this.turned ? 90 : 0
    container.x = this.turned ? w : 0
    if (this.hasListener('fit')) this.event('fit')
  }
}

export const stage = new Stage()
