import { type Container, Graphics } from 'pixi.js'
import { Node } from './node'

const radians = (degrees: number) => (degrees * Math.PI) / 180

/** Shapes drawn by code. Angles are degrees, clockwise from the right. Without a colour they are black, which is enough for a mask. */
export class Drawing extends Node {
  private readonly graphics = new Graphics()

  constructor() {
    super()
    this.draw(this.graphics)
  }

  clear(): this {
    if (!this.destroyed) this.graphics.clear()
    return this
  }

  rect(x: number, y: number, width: number, height: number, color = '#000000', radius = 0): this {
    if (this.destroyed) return this
    this.graphics.roundRect(x, y, width, height, radius).fill(color)
    return this
  }

  circle(x: number, y: number, radius: number, color = '#000000'): this {
    if (!this.destroyed) this.graphics.circle(x, y, radius).fill(color)
    return this
  }

  /** Clockwise from start to end: nothing when they are equal, the whole disc from 360 degrees on. */
  pie(x: number, y: number, radius: number, start: number, end: number, color = '#000000'): this {
    const sweep = end - start
    if (this.destroyed || sweep <= 0) return this
    if (sweep >= 360) return this.circle(x, y, radius, color)
    this.graphics.moveTo(x, y).arc(x, y, radius, radians(start), radians(end)).closePath().fill(color)
    return this
  }

  /** Points are x and y in turn. */
  poly(points: readonly number[], color = '#000000', line?: { color: string; width: number }): this {
    if (this.destroyed) return this
    this.graphics.poly([...points]).fill(color)
    if (line) this.graphics.stroke(line)
    return this
  }

  line(points: readonly number[], color = '#000000', width = 1): this {
    if (this.destroyed) return this
    this.graphics.poly([...points], false).stroke({ color, width, cap: 'round', join: 'round' })
    return this
  }

  protected override maskShape(): Container {
    return this.graphics
  }
}

/** A polygon of a layout, in which its parent takes touches, or to which it is clipped. */
export class Shape extends Drawing {
  private corners: readonly number[] = []

  /** "x,y,x,y,..." */
  set points(text: string) {
    this.corners = text.split(',').map(Number)
    this.clear().poly(this.corners)
  }

  /** A layout may give a rectangle instead. */
  protected override resized(x = true, y = true): void {
    super.resized(x, y)
    if (!this.corners.length && this.setWidth && this.setHeight) this.clear().rect(0, 0, this.setWidth, this.setHeight)
  }

  override containsLocal({ x, y }: { x: number; y: number }): boolean {
    const { corners } = this
    if (!corners.length) return super.containsLocal({ x, y })
    let inside = false
    for (let i = 0, j = corners.length - 2; i < corners.length; j = i, i += 2) {
      const [ax, ay, bx, by] = [corners[i]!, corners[i + 1]!, corners[j]!, corners[j + 1]!]
      if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside
    }
    return inside
  }
}
