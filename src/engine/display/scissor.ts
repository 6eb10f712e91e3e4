import {
  Bounds,
  type Container,
  type Effect,
  ExtensionType,
  extensions,
  type Instruction,
  type InstructionSet,
  Matrix,
  type RenderTarget,
  type WebGLRenderer,
} from 'pixi.js'

/**
 * Cuts off what a container draws outside a window that stands still while the container moves in its parent.
 * A mask draws the window twice more; the graphics card's scissors save drawing instead. A turned window counts as its outer box.
 */
export class Scissor implements Effect {
  readonly pipe = 'scissor'
  readonly priority = 0
  width = 0
  height = 0

  constructor(private readonly container: Container) {
    container.addEffect(this)
  }

  /** The window in the coordinates that a matrix leads to from the container's own. */
  box(matrix: Matrix): Bounds {
    const { x, y } = this.container
    const box = new Bounds()
    box.addFrame(-x, -y, this.width - x, this.height - y, matrix)
    return box
  }

  addBounds(bounds: Bounds, skipUpdate = false): void {
    bounds.addBoundsMask(this.box(this.container.getGlobalTransform(new Matrix(), skipUpdate)))
  }

  addLocalBounds(bounds: Bounds, root: Container): void {
    const toRoot = root.getGlobalTransform(new Matrix(), false).invert()
    bounds.addBoundsMask(this.box(toRoot.append(this.container.getGlobalTransform(new Matrix(), false))))
  }

  destroy(): void {}
}

interface Cut extends Instruction {
  /** The box to cut to; null ends the cut begun last. */
  cut: (() => Bounds) | null
}

class ScissorPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'scissor' } as const
  private readonly open: { target: RenderTarget; box: Bounds }[] = []

  constructor(private readonly renderer: WebGLRenderer) {
    const { renderTarget } = renderer
    const { bind } = renderTarget
    // a target, such as that of a filter, is cleared whole, and only its own cuts count on it
    renderTarget.bind = (...args: unknown[]) => {
      renderer.gl.disable(renderer.gl.SCISSOR_TEST)
      const target = (bind as (...args: unknown[]) => RenderTarget).apply(renderTarget, args)
      this.apply()
      return target
    }
    renderer.runners.prerender.add(this)
  }

  /** A drawing that broke off may have left some cuts open. */
  prerender(): void {
    this.open.length = 0
  }

  push(scissor: Scissor, container: Container, instructions: InstructionSet): void {
    this.add(instructions, () => scissor.box(this.toPixels(container)))
  }

  pop(_scissor: Scissor, _container: Container, instructions: InstructionSet): void {
    this.add(instructions, null)
  }

  execute({ cut }: Cut): void {
    const target = this.renderer.renderTarget.renderTarget
    if (cut) {
      const box = cut()
      const outer = this.open.at(-1)
      if (outer?.target === target) box.addBoundsMask(outer.box)
      this.open.push({ target, box })
    } else this.open.pop()
    this.apply()
  }

  destroy(): void {}

  private add(instructions: InstructionSet, cut: Cut['cut']): void {
    this.renderer.renderPipes.batch.break(instructions)
    instructions.add({ renderPipeId: 'scissor', canBundle: false, cut } as Cut)
  }

  private apply(): void {
    const { gl, renderTarget } = this.renderer
    const last = this.open.at(-1)
    if (last?.target !== renderTarget.renderTarget) {
      gl.disable(gl.SCISSOR_TEST)
      return
    }
    const [left, top, right, bottom] = [last.box.minX, last.box.minY, last.box.maxX, last.box.maxY].map(Math.round)
    gl.enable(gl.SCISSOR_TEST)
    gl.scissor(left!, top!, Math.max(0, right! - left!), Math.max(0, bottom! - top!))
  }

  /** From the container's coordinates to the pixels of the target, on the way that the shaders take. */
  private toPixels(container: Container): Matrix {
    const { renderTarget, globalUniforms } = this.renderer
    const { projectionMatrix, worldTransformMatrix, offset } = globalUniforms.globalUniformData
    const { viewport, renderTarget: target } = renderTarget
    const y = target.isRoot ? target.pixelHeight - viewport.height - viewport.y : viewport.y
    const [halfWidth, halfHeight] = [viewport.width / 2, viewport.height / 2]
    return new Matrix(halfWidth, 0, 0, halfHeight, viewport.x + halfWidth, y + halfHeight)
      .append(projectionMatrix)
      .append(new Matrix(1, 0, 0, 1, -offset.x, -offset.y))
      .append(worldTransformMatrix)
      .append(container.groupTransform)
  }
}
extensions.add(ScissorPipe)
