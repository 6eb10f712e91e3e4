import { loader } from '../engine/common'
import type { ParamReqOpenUI } from '../framework'

/** A record of a page-configuration file; its resource list is split before it is kept. */
type PageRecord = ParamReqOpenUI & { res?: string[] }
export type PageFile = Record<string, PageRecord>

/** The main app's pages by key. Each record is shared: what a caller sets on it goes with every later open. */
export const PAGE_CONFIG: Record<string, ParamReqOpenUI> = {}

export const PAGE_CONFIG_FILE = 'config/pageConfig.json'

/** The tests look anywhere in the path; the texture of a skeleton lands among the images. */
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
  for (const [key, record] of Object.entries(file)) PAGE_CONFIG[key] = splitResources(record)
}
