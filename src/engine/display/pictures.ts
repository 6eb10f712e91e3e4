import { CanvasSource, ImageSource, Rectangle, Texture, type TextureSource } from 'pixi.js'
import { request } from '../common/http'
import { loader } from '../common/loader'

/** The ".atlas" file: where each picture of a folder lies on the sheet. */
interface AtlasFile {
  frames: Record<
    string,
    {
      frame: { x: number; y: number; w: number; h: number }
      sourceSize?: { w: number; h: number }
      spriteSourceSize?: { x: number; y: number }
    }
  >
  meta: { image: string; prefix?: string }
}

export interface Atlas extends AtlasFile {
  source: TextureSource
  /** By full picture path. */
  textures: Record<string, Texture>
}

/** How many nodes show a texture source, and whether the loader has forgotten it meanwhile. */
const uses = new Map<TextureSource, { count: number; forgotten: boolean }>()

const useOf = (source: TextureSource) => {
  let use = uses.get(source)
  if (!use) {
    use = { count: 0, forgotten: false }
    uses.set(source, use)
  }
  return use
}

/** A picture that is shown stays, even when its page has given it back; the last node that lets go frees it. */
export function holdTexture(texture: Texture): void {
  useOf(texture.source).count++
}

export function releaseTexture(texture: Texture): void {
  const use = uses.get(texture.source)
  if (!use) return
  use.count--
  if (use.count <= 0 && use.forgotten) free(texture.source)
}

function forget(source: TextureSource): void {
  const use = useOf(source)
  use.forgotten = true
  if (use.count <= 0) free(source)
}

function free(source: TextureSource): void {
  const pixels: unknown = source.resource
  uses.delete(source)
  source.destroy()
  // else tablets keep the pixels for long
  if (pixels instanceof HTMLCanvasElement) pixels.width = pixels.height = 0
  else if (pixels instanceof ImageBitmap) pixels.close()
}

const inUse = (source: TextureSource) => (uses.get(source)?.count ?? 0) > 0

/** Texture sources alive in the whole app. */
export const textureCount = (): number => uses.size

/** Pixels that the screen has for one stage point. Vector pictures are drawn for it. */
export const screenScale = { now: 1 }
const SHARPEST = 2
const LARGEST = 4096
/** The longest picture that the graphics card takes, in pixels. */
export const card = { longest: Number.POSITIVE_INFINITY }

interface Loaded {
  source: TextureSource
  width: number
  height: number
}

async function loadSource(url: string, sheet = false): Promise<Loaded> {
  const blob = await request<Blob>(url, 'blob')
  if (blob.type.includes('svg')) {
    const image = await element(blob)
    return { source: drawn({ image, sheet }), width: image.width, height: image.height }
  }
  const options = { premultiplyAlpha: 'premultiply' } as const
  let resource = await createImageBitmap(blob, options)
  const { width, height } = resource
  const resolution = Math.min(1, card.longest / Math.max(width, height))
  if (resolution < 1) {
    resource.close()
    const [resizeWidth, resizeHeight] = [width, height].map((it) => Math.max(1, Math.round(it * resolution)))
    resource = await createImageBitmap(blob, { ...options, resizeWidth, resizeHeight, resizeQuality: 'high' })
  }
  return { source: new ImageSource({ resource, resolution, alphaMode: 'premultiplied-alpha' }), width, height }
}

async function element(blob: Blob): Promise<HTMLImageElement> {
  const image = new Image()
  image.src = URL.createObjectURL(blob)
  try {
    await image.decode()
  } finally {
    URL.revokeObjectURL(image.src)
  }
  return image
}

interface Vector {
  image: HTMLImageElement
  sheet: boolean
}

/** What a source was drawn from. */
const vectors = new WeakMap<TextureSource, Vector>()

function drawn(vector: Vector): TextureSource {
  const source = new CanvasSource({ resource: document.createElement('canvas') })
  vectors.set(source, vector)
  draw(source, vector, screenScale.now)
  return source
}

function draw(source: CanvasSource, { image, sheet }: Vector, scale: number): void {
  const resolution = Math.min(scale, SHARPEST, LARGEST / Math.max(image.width, image.height))
  const [width, height] = [Math.ceil(image.width * resolution), Math.ceil(image.height * resolution)]
  source.resize(width / resolution, height / resolution, resolution)
  const context = source.resource.getContext('2d')!
  // a single picture fills its last pixels too; on a sheet that would move all from their places
  if (sheet) context.drawImage(image, 0, 0, image.width * resolution, image.height * resolution)
  else context.drawImage(image, 0, 0, width, height)
  source.update()
}

/** Draws a vector picture again when it is shown larger, with so many pixels a point. */
export function sharpen({ source }: Texture, scale: number): void {
  const vector = vectors.get(source)
  if (vector && scale > source.resolution * 1.1 && source.resolution < SHARPEST)
    draw(source as CanvasSource, vector, scale)
}

/** Pictures that lie on the sheet of an atlas. */
const slices = new WeakSet<Texture>()

const cuts = new WeakMap<Texture, Map<string, unknown>>()

/** One part of a picture or several, cut once for all nodes that show them: they go only with the whole. */
export function cutOnce<Cut>(texture: Texture, way: string, cut: () => Cut): Cut {
  let ways = cuts.get(texture)
  if (!ways) {
    ways = new Map()
    cuts.set(texture, ways)
  }
  if (!ways.has(way)) ways.set(way, cut())
  return ways.get(way) as Cut
}

/** From an edge to the middle of its pixels: drawn larger, their outer half would mix with the next picture on the sheet. */
export const inset = ({ resolution }: TextureSource, length: number): number => Math.min(1 / resolution, length) / 2

/** A picture without its edges where it is drawn larger. */
export function inner(texture: Texture, wider: boolean, higher: boolean): Texture {
  const { source, frame, orig, trim } = texture
  const across = wider && frame.width < source.width
  const down = higher && frame.height < source.height
  if (!across && !down) return texture
  return cutOnce(texture, `inner ${across} ${down}`, () => {
    const x = across ? inset(source, frame.width) : 0
    const y = down ? inset(source, frame.height) : 0
    const part = new Rectangle(frame.x + x, frame.y + y, frame.width - 2 * x, frame.height - 2 * y)
    return new Texture({ source, frame: part, orig, trim })
  })
}

const folder = (path: string) => path.slice(0, path.lastIndexOf('/') + 1)

loader.addKind<Texture>('image', {
  async load(url, path) {
    const holder = loader.atlasHolding(path)
    if (holder) {
      const slice = (await loader.load<Atlas>(holder))?.textures[path]
      if (slice) return slice
    }
    const { source, width, height } = await loadSource(url)
    useOf(source)
    return new Texture({ source, orig: new Rectangle(0, 0, width, height) })
  },
  free: (texture, path) => {
    if (!slices.has(texture)) forget(texture.source)
    // a picture of an atlas goes with the atlas, and until then other nodes find it
    else if (uses.get(texture.source)?.forgotten === false) loader.put(path, texture, 'image')
  },
  used: (texture) => inUse(texture.source),
})

loader.addKind<Atlas>('atlas', {
  async load(url, path) {
    const file = await request<AtlasFile>(url, 'json')
    const { source } = await loadSource(loader.url(folder(path) + file.meta.image), true)
    useOf(source)
    const textures: Record<string, Texture> = {}
    for (const [name, { frame, sourceSize, spriteSourceSize }] of Object.entries(file.frames)) {
      const { x, y, w, h } = frame
      const orig = new Rectangle(0, 0, sourceSize?.w ?? w, sourceSize?.h ?? h)
      const trimmed = orig.width !== w || orig.height !== h
      const trim = trimmed ? new Rectangle(spriteSourceSize?.x ?? 0, spriteSourceSize?.y ?? 0, w, h) : undefined
      const texture = new Texture({ source, frame: new Rectangle(x, y, w, h), orig, trim })
      const picture = (file.meta.prefix ?? '') + name
      textures[picture] = texture
      slices.add(texture)
      loader.put(picture, texture, 'image')
    }
    return { ...file, source, textures }
  },
  free: ({ source, textures }) => {
    forget(source)
    for (const picture in textures) if (loader.get(picture) === textures[picture]) loader.clear(picture)
  },
  used: ({ source }) => inUse(source),
})

export interface TextureInfo {
  url: string
  width: number
  height: number
  /** Bytes on the graphics card. */
  ram: number
  count: number
}

/** What the app's loaded pictures cost, by path. */
export function texturesByPath(): TextureInfo[] {
  // a slice costs nothing of its own
  const all = [...loader.paths('image').filter((path) => !slices.has(loader.get(path)!)), ...loader.paths('atlas')]
  return all.map((url) => {
    const resource = loader.get<Texture | Atlas>(url)!
    const { width, height, pixelWidth, pixelHeight } = resource.source
    return { url, width, height, ram: pixelWidth * pixelHeight * 4, count: uses.get(resource.source)?.count ?? 0 }
  })
}

/** A loaded picture, as images draw it. */
export type Picture = Texture
