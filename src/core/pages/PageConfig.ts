import type file from '../../../public/config/pageConfig.json'
import { loader } from '../../engine/common'
import type { ParamReqOpenUI } from '../../framework'

/** What each page is opened with, by its key in a page table. A page adds its own line; one without a line takes nothing. */
// biome-ignore lint/suspicious/noEmptyInterface: the pages fill it
export interface PageParams {}

/** A page and what it takes. */
export type PageEntry<Params = undefined> = ParamReqOpenUI & {
  /** There for the compiler alone. */
  takes?(params: Params): void
}

export type PageTable<Key extends PropertyKey> = {
  [K in Key]: PageEntry<K extends keyof PageParams ? PageParams[K] : undefined>
}

/** A record of a page-configuration file; its resource list is split before it is kept. */
type PageRecord = ParamReqOpenUI & { res?: string[] }
export type PageFile = Record<string, PageRecord>

export type PageKey = keyof typeof file

/** The main app's pages by key, filled when the app starts. */
export const PAGE_CONFIG = {} as PageTable<PageKey>

export const PAGE_CONFIG_FILE = 'config/pageConfig.json'

/** Sorts a page's files by kind. A skeleton's picture counts as an image. */
export function splitResources({ res, ...page }: PageRecord): ParamReqOpenUI {
  const image = (res ?? []).filter((path) => /\.png|\.jpg/.test(path))
  const rest = (res ?? []).filter((path) => !image.includes(path))
  const atlas = rest.filter((path) => path.includes('.atlas'))
  const templet = rest.filter((path) => path.includes('.sk') && !atlas.includes(path))
  for (const [name, list] of Object.entries({ atlas, image, templet }))
    if (list.length) Object.assign(page, { [name]: list })
  return page as ParamReqOpenUI
}

export async function loadPageConfig(): Promise<void> {
  const file = await loader.load<PageFile>(PAGE_CONFIG_FILE)
  if (!file) throw new Error('基础资源加载失败')
  for (const [key, record] of Object.entries(file)) PAGE_CONFIG[key as PageKey] = splitResources(record)
}
