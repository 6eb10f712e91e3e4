import { picturesIn } from './catalogue'
import { BLEED, type Picture, picture, prefixIds } from './kit'
import type { Real } from './real'

interface Frame {
  frame: { x: number; y: number; w: number; h: number; idx: 0 }
  sourceSize: { w: number; h: number }
  spriteSourceSize: { x: number; y: number }
}

export interface Atlas {
  frames: Record<string, Frame>
  meta: { image: string; prefix: string }
}

const GAP = 2 * BLEED
const WIDEST = 2048
const LARGEST_AREA = 1000 * 600

export const atlasPath = (folder: string): string => `res/atlas/${folder}.atlas`

/** Backgrounds load singly. */
const packable = (folder: string) =>
  Object.entries(picturesIn(folder)).filter(
    ([file, { width, height }]) => !file.endsWith('.jpg') && width <= WIDEST && width * height <= LARGEST_AREA,
  )

/** Pictures that are cut from the drawn sheet: none that has a real file, and none where the folder has a real atlas. */
const shown = (folder: string, real: Real): string[] =>
  real.has(atlasPath(folder))
    ? []
    : packable(folder)
        .map(([file]) => file)
        .filter((file) => !real.has(`${folder}/${file}`))

const made = new Map<string, { files: string; atlas: Atlas; sheet: Picture }>()

/** A folder's pictures on one sheet, in shelves from the tallest to the lowest. */
export function atlasOf(folder: string, real: Real): { atlas: Atlas; sheet: Picture } {
  const names = shown(folder, real)
  // a real picture may have come or gone
  const files = names.join()
  const known = made.get(folder)
  if (known?.files === files) return known
  // the others keep their places: the operator may have painted over the sheet
  const pictures = names.length > 0 ? packable(folder).sort(([, a], [, b]) => b.height - a.height) : []
  const area = pictures.reduce((sum, [, { width, height }]) => sum + (width + GAP) * (height + GAP), 0)
  const widest = Math.max(0, ...pictures.map(([, { width }]) => width))
  const limit = Math.min(WIDEST, Math.max(widest, Math.sqrt(area) * 1.15))
  const frames: Atlas['frames'] = {}
  let [x, y, shelf, right, svg] = [0, 0, 0, 0, '']
  for (const [i, [file, { width: w, height: h, svg: drawing }]] of pictures.entries()) {
    if (x > 0 && x + w > limit) [x, y, shelf] = [0, y + shelf + GAP, 0]
    if (names.includes(file))
      frames[file] = { frame: { x, y, w, h, idx: 0 }, sourceSize: { w, h }, spriteSourceSize: { x: 0, y: 0 } }
    // an inner svg cuts what would reach into the neighbour
    const [width, height] = [w + 2 * BLEED, h + 2 * BLEED]
    svg += `<svg x="${x - BLEED}" y="${y - BLEED}" width="${width}" height="${height}" viewBox="${-BLEED} ${-BLEED} ${width} ${height}">${prefixIds(drawing, `p${i}-`)}</svg>`
    shelf = Math.max(shelf, h)
    right = Math.max(right, x + w)
    x += w + GAP
  }
  const image = `${folder.slice(folder.lastIndexOf('/') + 1)}.png`
  const result = {
    files,
    atlas: { frames, meta: { image, prefix: `${folder}/` } },
    sheet: picture(right + GAP, y + shelf + GAP, svg),
  }
  made.set(folder, result)
  return result
}

/** The file that tells the app which atlas holds which pictures: atlas path to the pictures' full paths. */
export const atlasIndex = (folders: readonly string[], real: Real): Record<string, string[]> => {
  const drawn = folders
    .map((folder): [string, string[]] => [atlasPath(folder), shown(folder, real).map((file) => `${folder}/${file}`)])
    .filter(([, files]) => files.length > 0)
  return { ...Object.fromEntries(drawn), ...real.atlases }
}
