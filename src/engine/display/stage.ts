import { type PointData, WebGLRenderer } from 'pixi.js'
// for servers that forbid `eval`
import 'pixi.js/unsafe-eval'
import { clock } from '../common/clock'
import { Node } from './node'
import { card, screenScale } from './pictures'
import { type Drawn, owner, pointer } from './pointer'
import { keepSharp } from './sharpness'
import { taps } from './taps'
import { TouchBoundary } from './touch'

/** The whole picture: shown as large as the window allows, always in landscape. Tells "resize" and "key". */
class Stage extends Node {
  renderer!: WebGLRenderer
  canvas!: HTMLCanvasElement
  /** Page pixels for one stage point. */
  fit = 1
  /** A portrait window shows the stage turned. */
  turned = false
  /** The browser's own field, while the user types: it stays in view. */
  typing: Element | null = null
  /** The window that the picture was last fitted into. */
  private readonly fitted = { width: 0, height: 0 }
  private lifted = 0
  private boundary!: TouchBoundary
  /** The last event of the finger that counts. */
  private finger?: PointerEvent

  async start(width: number, height: number, parent: HTMLElement = document.body): Promise<void> {
    this.setWidth = width
    this.setHeight = height
    this.onStage = true
    const renderer = new WebGLRenderer()
    await renderer.init({ width, height, antialias: true, backgroundAlpha: 0 })
    this.renderer = renderer
    this.canvas = renderer.canvas as HTMLCanvasElement
    this.canvas.style.cssText = 'position:absolute;touch-action:none'
    card.longest = renderer.gl.getParameter(renderer.gl.MAX_TEXTURE_SIZE)
    // else some pictures are taken for those that the card held before
    this.canvas.addEventListener('webglcontextrestored', () => renderer.resetState())
    parent.appendChild(this.canvas)
    this.listen()
    this.refit()
    window.addEventListener('resize', () => {
      const { width, height } = this.fitted
      // a phone's keyboard takes its room from the window: the stage goes on behind it
      const keyboard =
        this.typing && navigator.maxTouchPoints > 0 && window.innerWidth === width && window.innerHeight < height
      if (!keyboard) this.refit()
    })
    clock.onDraw(() => {
      this.keepInView()
      if (this.pixi.visible) renderer.render(this.pixi)
    })
    clock.start()
    keepSharp(this)
  }

  override get visible(): boolean {
    return super.visible
  }
  override set visible(value: boolean) {
    super.visible = value
    this.canvas.style.visibility = value ? '' : 'hidden'
  }

  /**
   * A phone's keyboard covers the lower half, and phones scroll as they like: the whole picture moves as far as the typing needs,
   * and back without a field. Never under a finger, which would hit something else.
   */
  private keepInView(): void {
    if (pointer.down) return
    const lifted = this.typing ? Math.ceil(outOfView(this.typing, this.lifted)) : 0
    if (lifted === this.lifted) return
    this.lifted = lifted
    this.canvas.parentElement!.style.transform = lifted ? `translateY(${-lifted}px)` : ''
  }

  /** Frames drawn in the last second, for developers. */
  showFrameRate(): void {
    const text = document.createElement('output')
    text.style.cssText = 'position:absolute;left:2px;bottom:2px;font:12px monospace;opacity:.6;pointer-events:none'
    document.body.appendChild(text)
    let frames = 0
    clock.onDraw(() => frames++)
    setInterval(() => {
      text.value = `${frames} fps`
      frames = 0
    }, 1000)
  }

  protected override resized(x = true, y = true): void {
    if (this.canvas) this.refit()
    super.resized(x, y)
  }

  /** The node that would take a touch at the middle of the given one: a page above it, perhaps. */
  nodeOver(node: Node): Node | null {
    const { x, y } = node.pixi.toGlobal({ x: node.width / 2, y: node.height / 2 })
    const hit: Drawn = this.boundary.hitTest(x, y)
    return hit[owner] ?? null
  }

  private listen(): void {
    const { pixi: container, renderer } = this
    container.eventMode = 'static'
    const { events } = renderer
    this.boundary = new TouchBoundary(container)
    ;(events as { rootBoundary: unknown }).rootBoundary = this.boundary
    const choose = (event: PointerEvent) => this.choose(event)
    const follow = (act: 'press' | 'move' | 'release') => (event: PointerEvent) => {
      if (act === 'press' && event.target !== this.canvas) return
      const place = this.placeOf(event)
      if (act === 'press') taps.add(place, event.pointerId)
      if (act === 'release') taps.lift(event.pointerId)
      if (!pointer.counts(event)) return
      this.finger = event
      Object.assign(pointer, place)
      pointer[act]()
    }
    // before PixiJS hears of it, so that listeners find the finger where it is; after it for the release
    window.addEventListener('pointerover', choose, true)
    window.addEventListener('pointerdown', choose, true)
    window.addEventListener('pointerdown', follow('press'), true)
    window.addEventListener('pointermove', follow('move'), true)
    window.addEventListener('pointerup', follow('release'))
    window.addEventListener('pointercancel', follow('release'))
    window.addEventListener('keydown', (event) => this.event('key', event.key))
    // after each touch browsers play a mouse at the same place, which would take the keyboard from a field that has just opened
    this.canvas.addEventListener('mousedown', (event) => this.typing && event.preventDefault())
    // a browser's menu keeps the end of the press to itself
    this.canvas.addEventListener('contextmenu', (event) => event.preventDefault())
  }

  /** One finger counts at a time. It gives way to the next if it only rests on the glass, or if its end was never told. */
  private choose(event: PointerEvent): void {
    if (event.target !== this.canvas || pointer.counts(event)) return
    if (pointer.down) {
      if (!event.isPrimary && !pointer.rests) return
      // as if the phone had taken the other finger away
      for (const type of ['pointercancel', 'pointerleave'])
        this.canvas.dispatchEvent(new PointerEvent(type, this.finger))
    }
    pointer.id = event.pointerId
  }

  private placeOf({ clientX, clientY }: PointerEvent): PointData {
    const { left, top, width } = this.canvas.getBoundingClientRect()
    const [x, y] = [clientX - left, clientY - top]
    return { x: (this.turned ? y : x) / this.fit, y: (this.turned ? width - x : y) / this.fit }
  }

  private refit(): void {
    const { innerWidth, innerHeight, devicePixelRatio } = window
    const { width, height, canvas, pixi: container, renderer } = this
    Object.assign(this.fitted, { width: innerWidth, height: innerHeight })
    this.turned = innerHeight > innerWidth
    const [shownWidth, shownHeight] = this.turned ? [height, width] : [width, height]
    this.fit = Math.min(innerWidth / shownWidth, innerHeight / shownHeight)
    const [w, h] = [shownWidth * this.fit, shownHeight * this.fit]
    const resolution = Math.min(devicePixelRatio, 2)
    renderer.resize(w, h, resolution)
    // this has wiped the picture: the next frame has to draw, also on a fast display
    clock.callLater(this, this.keepInView)
    Object.assign(canvas.style, {
      width: `${w}px`,
      height: `${h}px`,
      left: `${(innerWidth - w) / 2}px`,
      top: `${(innerHeight - h) / 2}px`,
    })
    container.scale.set(this.fit)
    screenScale.now = this.fit * resolution
    container.angle = this.turned ? 90 : 0
    container.x = this.turned ? w : 0
    if (this.hasListener('fit')) this.event('fit')
  }
}

/** How far an element would stand below the part of the window that is seen, or above it, if it weren't lifted. */
function outOfView(element: Element, lifted: number): number {
  const { top, bottom } = element.getBoundingClientRect()
  const { offsetTop, height } = window.visualViewport!
  const below = bottom + lifted - offsetTop - height
  const above = top + lifted - offsetTop
  return Math.min(Math.max(0, below), above)
}

export const stage = new Stage()
