import { norvane } from '../bridge'
import { CReferenceMap } from './CReferenceMap'
import type { IDispose } from './disposables'
import type { AtlasData } from './host'
import { getEngine, getLogger } from './slots'

/** Something that the engine loads and frees by its address. */
export abstract class CResource<Data = unknown> {
  protected mPath = ''
  protected mLoaded = false
  private mLoading?: Promise<Data>

  get path(): string {
    return this.mPath
  }
  get loaded(): boolean {
    return this.mLoaded
  }
  /** The load that is under way. */
  get loading(): Promise<unknown> | undefined {
    return this.mLoading
  }

  setData(path: string): this {
    this.mPath = path
    return this
  }

  async load(): Promise<string> {
    if (this.mLoaded) return this.mPath
    this.mLoading ??= this.fetch()
    const loading = this.mLoading
    try {
      const data = await loading
      if (!this.mLoaded) this.arrived(data)
      this.mLoaded = true
    } finally {
      if (this.mLoading === loading) this.mLoading = undefined
    }
    return this.mPath
  }

  unload(): void {
    if (!this.mLoaded) return
    this.mLoaded = false
    this.free()
  }

  protected abstract fetch(): Promise<Data>
  protected abstract free(): void
  protected arrived(_data: Data): void {}
}

export abstract class CResourceManager<V extends CResource> extends CReferenceMap<string, V> {
  protected destroyObject(path: string, resource: V): void {
    resource.unload()
    // given up while it loads: what arrives is freed, unless a page has asked for it anew
    const arrived = () => this.mReferences.has(path) || resource.unload()
    resource.loading?.then(arrived, () => {})
  }
}

export class CImage extends CResource {
  protected fetch() {
    return getEngine().loadImage(this.mPath)
  }
  protected free(): void {
    getEngine().unloadImageSyn(this.mPath)
  }
}

/** A skeleton animation's file. */
export class CTemplet extends CResource {
  protected fetch() {
    return getEngine().loadTemplet(this.mPath, 'MANTLE_SPINE')
  }
  protected free(): void {
    getEngine().unloadTemplet(this.mPath)
  }
}

/** A sheet of small images, each with an address of its own. */
export class CAtlas extends CResource<AtlasData> {
  /** Uses by address. */
  private readonly mImages = new Map<string, number>()
  private mUseCount = 0

  /** `mFullImages`: for each slice, by address, its atlas. One map serves all atlases of a manager. */
  constructor(private readonly mFullImages: Map<string, CAtlas>) {
    super()
  }

  /** Counts the uses of the picture; they alone don't keep the atlas loaded. */
  useImage(url: string): IDispose {
    this.count(url, 1)
    return { dispose: () => this.count(url, -1) }
  }
  getUserCount(): number {
    return this.mUseCount
  }
  logUseImages(): void {
    for (const [url, count] of this.mImages) if (count > 0) getLogger().warn(`${url}还有${count}个引用`)
  }

  protected fetch() {
    return getEngine().loadPlist(this.mPath, 'MANTLE_PLIST')
  }
  protected override arrived(data: AtlasData): void {
    for (const name of Object.keys(data?.frames ?? {})) {
      const url = (data.meta?.prefix ?? '') + name
      this.mImages.set(url, 0)
      this.mFullImages.set(url, this)
    }
  }
  protected free(): void {
    if (this.mUseCount > 0) {
      getLogger().warn(`图集${this.mPath}还被占用[${this.mUseCount}], 强制卸载, 请检查页面是否释放`)
      this.logUseImages()
    }
    for (const url of this.mImages.keys()) this.mFullImages.delete(url)
    this.mImages.clear()
    getEngine().unloadPlistSyn(this.mPath)
  }

  private count(url: string, change: number): void {
    this.mUseCount += change
    if (!norvane.IS_CHECK_PAGE_TEXUTRE_LEAK) return
    const uses = this.mImages.get(url)
    if (uses === undefined) getLogger().warn(`没有找到图片:${url}`)
    else this.mImages.set(url, uses + change)
  }
}

export class CImageManager extends CResourceManager<CImage> {
  static readonly SUFFIX = '.png'

  logUseImages(): void {
    for (const [path, { count }] of this.mReferences) getLogger().warn(`ooo ${count} - ${path}`)
  }
  protected createObject(): CImage {
    return new CImage()
  }
}

export class CTempletManager extends CResourceManager<CTemplet> {
  static readonly SUFFIX = '.sk'

  protected createObject(): CTemplet {
    return new CTemplet()
  }
}

export class CAtlasManager extends CResourceManager<CAtlas> {
  static readonly SUFFIX = '.atlas'
  private readonly mFullImages = new Map<string, CAtlas>()

  /** Gives undefined when no loaded atlas has the picture. */
  getImageInAtlas(url: string): IDispose | undefined {
    return this.mFullImages.get(url)?.useImage(url)
  }
  /** `tag` is the path of one atlas; without it all are logged. */
  logAtlasUseImages(tag?: string): void {
    for (const [path, { obj }] of this.mReferences) if (!tag || path === tag) obj.logUseImages()
  }
  protected createObject(): CAtlas {
    return new CAtlas(this.mFullImages)
  }
}
