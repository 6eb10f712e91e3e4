import { CanvasSource, type InstructionSet, type Renderer, type RenderLayer, Sprite, Texture } from 'pixi.js'
import { stage } from './stage'
import { cssFont, type Face } from './typeset'

/** A piece of text on its sheet. Its place is the left end of the letters' foot. */
export interface Letters {
  text: string
  face: Face
  x: number
  y: number
  width: number
}

export interface Area {
  x: number
  y: number
  width: number
  height: number
}

const LARGEST = 4096
/** How much thicker bold letters are, in parts of their size. The browser's own bold closes the gaps in small characters. */
const BOLD = 0.025
/** Painted sheets, to be painted anew when the window changes. */
const painted = new Set<Sheet>()

/** Some lines of a text as one picture, painted when it is first drawn: a text that isn't shown costs no texture. */
export class Sheet extends Sprite {
  private letters: readonly Letters[] = []
  private area: Area = { x: 0, y: 0, width: 0, height: 0 }
  private source: CanvasSource | null = null
  private stale = true

  constructor() {
    super(Texture.EMPTY)
    this.roundPixels = true
  }

  show(letters: readonly Letters[], area: Area): void {
    this.letters = letters
    this.area = area
    this.position.set(area.x, area.y)
    this.repaint()
  }

  /** Gives the texture back; it is painted again when it is drawn again. */
  drop(): void {
    if (this.source) {
      this.texture.destroy()
      this.texture = Texture.EMPTY
      const canvas = this.source.resource as HTMLCanvasElement
      this.source.destroy()
      this.source = null
      // some phones count canvases until they are emptied
      canvas.width = canvas.height = 0
      painted.delete(this)
    }
    this.repaint()
  }

  override destroy(): void {
    this.drop()
    super.destroy()
  }

  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    if (this.stale) this.paint(renderer.resolution)
    super.collectRenderablesSimple(instructions, renderer, layer)
  }

  /** Known before the sheet is painted: filters ask for it early. */
  protected override updateBounds(): void {
    Object.assign(this._bounds, { minX: 0, minY: 0, maxX: this.area.width, maxY: this.area.height })
  }

  private repaint(): void {
    this.stale = true
    // makes PixiJS collect the scene anew
    if (this.visible) {
      this.visible = false
      this.visible = true
    }
  }

  private paint(resolution: number): void {
    const { area, letters } = this
    const { a, b } = this.worldTransform
    // a box that pops in is painted while it is still tiny
    const wanted = Math.max(Math.hypot(a, b), stage.fit) * resolution
    const sharpness = Math.min(wanted, LARGEST / Math.max(area.width, area.height))
    const width = Math.ceil(area.width * sharpness)
    const height = Math.ceil(area.height * sharpness)
    this.stale = false
    if (this.source?.pixelWidth !== width || this.source.pixelHeight !== height) {
      this.drop()
      this.stale = false
      const canvas = document.createElement('canvas')
      canvas.width = width
      canvas.height = height
      this.source = new CanvasSource({ resource: canvas, resolution: sharpness })
      this.texture = new Texture({ source: this.source })
      painted.add(this)
    }
    const context = this.source.context2D
    context.setTransform(1, 0, 0, 1, 0, 0)
    context.clearRect(0, 0, width, height)
    context.setTransform(sharpness, 0, 0, sharpness, -area.x * sharpness, -area.y * sharpness)
    context.lineJoin = 'round'
    const outline = ({ text, face, x, y }: Letters, width: number, color: string) => {
      context.font = cssFont(face)
      context.lineWidth = width + (face.bold ? face.size * BOLD : 0)
      context.strokeStyle = color
      context.strokeText(text, x, y)
    }
    for (const it of letters) if (it.face.stroke) outline(it, it.face.stroke * 2, it.face.strokeColor ?? '#000000')
    for (const it of letters) {
      const { text, face, x, y, width } = it
      if (face.bold) outline(it, 0, face.color)
      context.font = cssFont(face)
      context.fillStyle = face.color
      context.fillText(text, x, y)
      if (face.underline) context.fillRect(x, y + face.size * 0.12, width, Math.max(1, face.size / 16))
    }
    this.source.update()
  }
}

stage.on('fit', null, () => {
  for (const sheet of [...painted]) sheet.drop()
})
