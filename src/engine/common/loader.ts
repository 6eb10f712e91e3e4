import { EventDispatcher } from './events'
import { request } from './http'

/** How a kind of resource is fetched, and given back. */
export interface Kind<T = unknown> {
  load(url: string, path: string): Promise<T>
  free?(resource: T, path: string): void
  /** Whether a node still shows the resource. */
  used?(resource: T): boolean
}

export interface LoadOptions {
  kind?: string
  /** Past the cache, for files that change under the same path. */
  fresh?: boolean
}

const kindOf: Record<string, string> = {
  json: 'json', txt: 'text', atlas: 'atlas', png: 'image', jpg: 'image', jpeg: 'image', webp: 'image', svg: 'image', sk: 'bytes',
} // biome-ignore format: one table

/** Which atlas holds which pictures: atlas path to the pictures' full paths. */
export type AtlasIndex = Record<string, readonly string[]>

/**
 * Loads by plain path and keeps what was loaded under it. A file that can't be had is `null`, so that no caller waits for ever.
 * Reports "error" with the path of each failure.
 */
class Loader extends EventDispatcher {
  /** Changes a path before its version and `basePath` are added. A full address that it returns is used as it is. */
  mapUrl: (path: string) => string = (path) => path
  basePath = ''

  private readonly kinds = new Map<string, Kind>()
  private readonly cache = new Map<string, { resource: unknown; kind: string }>()
  /** By address. */
  private readonly plainPaths = new Map<string, string>()
  private readonly underWay = new Map<string, Promise<unknown>>()
  private versions: Record<string, string> = {}
  private readonly atlasOf = new Map<string, string>()

  constructor() {
    super()
    this.kinds.set('json', { load: (url) => request(url, 'json') })
    this.kinds.set('text', { load: (url) => request(url, 'text') })
    this.kinds.set('bytes', { load: (url) => request(url, 'arraybuffer') })
  }

  addKind<T>(name: string, kind: Kind<T>): void {
    this.kinds.set(name, kind as Kind)
  }

  /** The address that a path is fetched from. */
  url(path: string): string {
    const mapped = this.mapUrl(path)
    if (/^([a-z]+:)?\/\/|^(data|blob|file):/i.test(mapped)) return mapped
    return this.basePath + (this.versions[mapped] ?? mapped)
  }

  /** Asks past the cache: the list of an older release would name files that are gone. */
  async enableVersions(path: string): Promise<void> {
    const files = await this.load<Record<string, string>>(path, { kind: 'json', fresh: true })
    this.versions = { ...this.versions, ...files }
  }

  async enableAtlases(path: string): Promise<void> {
    const index = await this.load<AtlasIndex>(path, { kind: 'json' })
    for (const [atlas, pictures] of Object.entries(index ?? {})) for (const it of pictures) this.atlasOf.set(it, atlas)
  }

  atlasHolding(path: string): string | undefined {
    return this.atlasOf.get(path)
  }

  load<T = unknown>(path: string, options: LoadOptions = {}): Promise<T | null> {
    if (!options.fresh) {
      const known = this.cache.get(path)
      if (known) return Promise.resolve(known.resource as T)
      const other = this.underWay.get(path)
      if (other) return other as Promise<T | null>
    }
    const kind = options.kind ?? kindOf[extension(path)] ?? 'bytes'
    const promise = this.fetch(path, kind, options.fresh)
    this.underWay.set(path, promise)
    const done = () => {
      if (this.underWay.get(path) === promise) this.underWay.delete(path)
    }
    promise.then(done, done)
    return promise as Promise<T | null>
  }

  loadAll(paths: readonly string[], options?: LoadOptions): Promise<unknown[]> {
    return Promise.all(paths.map((path) => this.load(path, options)))
  }

  /** What is loaded, asked for by its plain path or by its address. */
  get<T = unknown>(path: string): T | undefined {
    const known = this.cache.get(path) ?? this.cache.get(this.plainPaths.get(path) ?? '')
    return known?.resource as T | undefined
  }

  has(path: string): boolean {
    return this.get(path) !== undefined
  }

  isLoading(path: string): boolean {
    return this.underWay.has(path)
  }

  put(path: string, resource: unknown, kind: string): void {
    this.cache.set(path, { resource, kind })
    this.plainPaths.set(this.url(path), path)
  }

  /** Forgets a path. Nodes that still show the resource keep it. */
  clear(path: string): void {
    const known = this.cache.get(path)
    if (!known) return
    this.cache.delete(path)
    this.kinds.get(known.kind)?.free?.(known.resource, path)
  }

  clearAll(): void {
    for (const path of [...this.cache.keys()]) this.clear(path)
  }

  clearUnused(): void {
    for (const [path, { resource, kind }] of [...this.cache]) {
      const used = this.kinds.get(kind)?.used
      if (used && !used(resource)) this.clear(path)
    }
  }

  paths(kind: string): string[] {
    return [...this.cache].filter(([, known]) => known.kind === kind).map(([path]) => path)
  }

  private async fetch(path: string, kind: string, fresh = false): Promise<unknown> {
    try {
      const url = this.url(path)
      const resource = await this.kinds
        .get(kind)!
        .load(fresh ? `${url}${url.includes('?') ? '&' : '?'}t=${Date.now()}` : url, path)
      if (resource == null) throw new Error(`nothing under ${path}`)
      this.put(path, resource, kind)
      return resource
    } catch (error) {
      console.warn('cannot load', path, error instanceof Error ? error.message : error)
      this.event('error', path)
      return null
    }
  }
}

const extension = (path: string): string => /\.(\w+)(?:[?#].*)?$/.exec(path)?.[1]?.toLowerCase() ?? ''

export const loader = new Loader()
