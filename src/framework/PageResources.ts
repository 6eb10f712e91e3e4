import type { CUIPage } from './CUIPage'
import type { IDispose } from './disposables'
import type { LayoutData } from './host'
import { CAtlasManager, CImageManager, type CResource, type CResourceManager, CTempletManager } from './resources'
import { getEngine } from './slots'
import type { ParamReqOpenUI } from './ui'

const images = ({ child = [] }: LayoutData): string[] =>
  (child as readonly LayoutData[]).flatMap((element) => {
    if (element.type !== 'Image') return []
    const { skin } = (element.props ?? {}) as { skin?: string }
    return [...(skin ? [skin] : []), ...images(element)]
  })

/** Atlases, figures and pictures of the open pages. Pages share them, so their uses are counted. */
export abstract class PageResources {
  private readonly mImages = new CImageManager()
  private readonly mAtlass = new CAtlasManager()
  private readonly mTemplets = new CTempletManager()

  /** References all atlases and templates of a page, and gives the loads to wait for. */
  collectNeedList({ atlas = [], templet = [] }: ParamReqOpenUI, record: CUIPage): Promise<string>[] {
    const loads: Promise<string>[] = []
    for (const path of atlas) this.collectAtlas(path, record, loads)
    for (const path of templet) this.collectTemplet(path, record, loads)
    return loads
  }
  collectAtlas(path: string, record: CUIPage, loads: Promise<string>[]): IDispose {
    return collect(this.mAtlass, path, record, loads)
  }
  collectTemplet(path: string, record: CUIPage, loads: Promise<string>[]): IDispose {
    return collect(this.mTemplets, path, record, loads)
  }

  /** The pictures that a page's layout names. */
  getImageList(request: ParamReqOpenUI): string[] {
    return images(getEngine().getPageUIView(request))
  }

  /** A slice of a loaded atlas, or an image of its own. The caller disposes it. */
  async loadImage(path: string): Promise<IDispose> {
    const slice = this.mAtlass.getImageInAtlas(path)
    if (slice) return slice
    const image = this.mImages.get(path)!
    try {
      await image.obj.setData(path).load()
      return image
    } catch {
      image.dispose()
      return Promise.reject()
    }
  }
  /** The picture belongs to the page from now on: one that comes after the page has closed is freed at once. */
  async loadURLImage(record: CUIPage, url: string): Promise<void> {
    const loads: Promise<string>[] = []
    const slice = this.mAtlass.getImageInAtlas(url)
    if (slice) record.addDisposeAfterPageRemove(slice)
    else collect(this.mImages, url, record, loads)
    await Promise.all(loads)
  }
  /** Loads the pictures that the page shows as soon as it is built. */
  loadPictures(request: ParamReqOpenUI, record: CUIPage): Promise<unknown> {
    return getEngine().loadPictures(request, (path) => this.loadURLImage(record, path))
  }

  logAtlasUseImages(tag?: string): void {
    this.mAtlass.logAtlasUseImages(tag)
  }
  logUseImages(): void {
    this.mImages.logUseImages()
  }
}

function collect<V extends CResource>(
  manager: CResourceManager<V>,
  path: string,
  record: CUIPage,
  loads: Promise<string>[],
): IDispose {
  const reference = manager.get(path)!
  // a file that failed is asked for again
  if (!reference.obj.loaded) loads.push(reference.obj.setData(path).load())
  // last, for a page that has closed gives it back at once
  record.addDisposeAfterPageRemove(reference)
  return reference
}
