import { Matrix, Rectangle, Sprite, Texture } from 'pixi.js'
import { clock } from '../common/clock'
import { EventDispatcher } from '../common/events'
import { loader } from '../common/loader'
import {
  findMove,
  findSkin,
  type Move,
  newPose,
  type PartPose,
  poseAt,
  readSkeleton,
  type Skeleton,
} from '../common/skeletonData'
import { Node } from './node'
import { holdTexture, releaseTexture, screenScale, sharpen, texturesByPath } from './pictures'

/** What all players of one file share. */
interface Figure {
  skeleton: Skeleton
  sheet: Texture
  /** The sheet's file. */
  path: string
  /** By picture index. */
  textures: readonly Texture[]
}

/** By sheet, which stays when a page gives back the file. */
const figures = new WeakMap<Texture, Figure>()

function figureOf(bytes: ArrayBuffer, sheet: Texture, path: string): Figure {
  const known = figures.get(sheet)
  if (known) return known
  const skeleton = readSkeleton(bytes)
  const { source, frame } = sheet
  const textures = skeleton.pictures.map(({ x, y, w, h, pivotX, pivotY }) => {
    const defaultAnchor = { x: pivotX / w, y: pivotY / h }
    return new Texture({ source, frame: new Rectangle(frame.x + x, frame.y + y, w, h), defaultAnchor })
  })
  const figure = { skeleton, sheet, path, textures }
  figures.set(sheet, figure)
  return figure
}

/** Paths of all sheets since the start, the last used at the end. */
const sheets = new Set<string>()

function used(path: string): void {
  sheets.delete(path)
  sheets.add(path)
}

/** Bytes on the graphics card for sheets that no figure shows: a page that comes back has its figures at once. */
const SPARE = 32 * 2 ** 20

/** Frees unused sheets beyond `SPARE`. Called when a page has closed: an open one may change its figures to and fro. */
export function clearSheets(): void {
  const loaded = new Map(texturesByPath().map((it) => [it.url, it]))
  let room = SPARE
  for (const path of [...sheets].reverse()) {
    const sheet = loaded.get(path)
    if (!sheet || sheet.count > 0) continue
    if (sheet.ram > room) loader.clear(path)
    else room -= sheet.ram
  }
}

/** Loads a ".sk" file with the sheet of the same name beside it. Tells "complete" or "error", never inside `load`. */
export class SkeletonTemplate extends EventDispatcher {
  private figure: Figure | null = null
  private loads = 0

  load(path: string): void {
    this.letGo()
    const load = ++this.loads
    this.fetch(path).then((figure) => {
      if (load !== this.loads) return
      // a page has closed while the file was on its way
      if (figure?.sheet.source.destroyed) {
        this.load(path)
        return
      }
      this.figure = figure
      if (figure) {
        holdTexture(figure.sheet)
        // a sheet that was kept may be from a smaller window
        sharpen(figure.sheet, screenScale.now)
      }
      this.event(figure ? 'complete' : 'error', path)
    }, reportError)
  }

  get loaded(): boolean {
    return this.figure !== null
  }

  /** Below 0 when the file has no such skin, or has not loaded. */
  skinIndex(name: string): number {
    return this.figure ? findSkin(this.figure.skeleton, name) : -1
  }

  /** Each player has a skin of its own. */
  buildPlayer(): SkeletonPlayer {
    if (!this.figure) throw new Error('the skeleton has not loaded')
    return new SkeletonPlayer(this.figure)
  }

  destroy(): void {
    this.loads++
    this.offAll()
    this.letGo()
  }

  private async fetch(path: string): Promise<Figure | null> {
    const picture = path.replace(/\.sk$/, '.png')
    used(picture)
    const [bytes, sheet] = await Promise.all([
      loader.load<ArrayBuffer>(path, { kind: 'bytes' }),
      loader.load<Texture>(picture, { kind: 'image' }),
    ])
    if (!bytes || !sheet) return null
    try {
      return figureOf(bytes, sheet, picture)
    } catch (error) {
      console.warn('cannot read', path, error)
      // a file cut off on its way is fetched anew next time
      loader.clear(path)
      return null
    }
  }

  private letGo(): void {
    if (!this.figure) return
    releaseTexture(this.figure.sheet)
    used(this.figure.path)
    this.figure = null
  }
}

const matrix = new Matrix()

/**
 * A figure that plays its moves, whether or not it is seen. Shows nothing until the first one.
 * Tells "stopped" when a move has run once or is stopped, but not when another one takes its place.
 */
export class SkeletonPlayer extends Node {
  private readonly pose: PartPose[]
  private readonly sprites: readonly Sprite[]
  private skin = 0
  private move: Move | null = null
  private running = false
  private looping = false
  private from = 0
  private to = 0
  /** When the move began, on the app's clock. */
  private began = 0
  /** How far the move is, in milliseconds. */
  private time = 0

  constructor(private readonly figure: Figure) {
    super()
    holdTexture(figure.sheet)
    this.pose = newPose(figure.skeleton)
    this.sprites = figure.skeleton.parts.map(() => new Sprite({ texture: Texture.EMPTY, visible: false }))
    for (const sprite of this.sprites) this.draw(sprite)
  }

  get playing(): boolean {
    return this.running
  }

  /**
   * Plays from start to end (0 is the move's own) in milliseconds. Unless forced, a move that runs already goes on.
   * The skin is drawn afresh with every pose, whatever the last argument says.
   */
  play(nameOrIndex: string | number, loop = false, force = true, start = 0, end = 0, _freshSkin = true): void {
    if (this.destroyed) return
    const move = findMove(this.figure.skeleton, nameOrIndex)
    if (!move) {
      // the running move goes on, and a caller that waits for the end of the unknown one must not wait for ever
      if (!loop && (!this.running || this.looping)) clock.frameOnce(1, this, this.tellStopped)
      return
    }
    clock.clear(this, this.tellStopped)
    this.looping = loop
    if (!force && this.running && move === this.move) return
    this.move = move
    this.from = this.time = Math.min(start, move.ms)
    this.to = end > start ? Math.min(end, move.ms) : move.ms
    this.began = clock.now
    this.running = true
    clock.frameLoop(1, this, this.step)
    this.show()
  }

  /** Stays in the pose of the moment. Tells nothing without a move under way. */
  stop(): void {
    const waited = clock.has(this, this.tellStopped)
    const { running } = this
    this.halt()
    if (running || waited) this.tellStopped()
  }

  showSkinByName(name: string): void {
    this.showSkinByIndex(findSkin(this.figure.skeleton, name))
  }

  showSkinByIndex(index: number): void {
    if (!this.figure.skeleton.skins[index] || this.destroyed) return
    this.skin = index
    this.show()
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return
    super.destroy(withChildren)
    releaseTexture(this.figure.sheet)
  }

  private halt(): void {
    this.running = false
    clock.clear(this, this.step)
    clock.clear(this, this.tellStopped)
  }

  private tellStopped(): void {
    this.event('stopped')
  }

  private step(): void {
    const length = this.to - this.from
    const passed = clock.now - this.began
    // a hair of tolerance, as the clock itself has it
    const over = passed >= length - 0.01
    this.time = over && !this.looping ? this.to : this.from + (length > 0 ? passed % length : 0)
    this.show()
    if (!over || this.looping) return
    this.halt()
    this.tellStopped()
  }

  private show(): void {
    const { figure, pose, sprites, move } = this
    if (!move) return
    poseAt(figure.skeleton, move, this.time, this.skin, pose)
    for (let i = 0; i < sprites.length; i++) {
      const [sprite, part] = [sprites[i]!, pose[i]!]
      const texture = figure.textures[part.picture]
      sprite.visible = texture !== undefined && part.alpha > 0.001
      if (!sprite.visible) continue
      if (texture !== sprite.texture) {
        sprite.texture = texture!
        sprite.anchor.copyFrom(texture!.defaultAnchor!)
      }
      sprite.alpha = part.alpha
      sprite.setFromMatrix(matrix.set(part.a, part.b, part.c, part.d, part.tx, part.ty))
    }
  }
}
