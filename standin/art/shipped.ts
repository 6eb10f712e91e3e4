import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'
import { atlasIndex, atlasOf, atlasPath } from './atlas'
import { folders, isOwn, picturesIn } from './catalogue'
import { document } from './kit'
import { realFiles } from './realFiles'
import { figureAt } from './skeletons'
import { figures } from './skeletons/table'

/** Pages ask for some atlases that no picture lies on. */
const askedFor = (): string[] =>
  ['pageConfig', 'pageConfig_spiritBaby'].flatMap((name) =>
    [...readFileSync(`public/config/${name}.json`, 'utf8').matchAll(/"res\/atlas\/([^"]+)\.atlas"/g)].map(
      ([, folder]) => folder!,
    ),
  )

/** Pictures and figures ship with the app: drawings, where the operator has none. */
export const shippedArt = (): Plugin => ({
  name: 'shipped-art',
  apply: 'build',
  generateBundle() {
    const real = realFiles()
    const versions = { ...real.versions }
    const emit = (path: string, type: string, source: string) => {
      // no browser shows the file of an earlier release
      const hash = createHash('sha256').update(source).digest('hex').slice(0, 8)
      versions[path] = path.replace(/\.\w+$/, `-${hash}.${type}`)
      this.emitFile({ type: 'asset', fileName: versions[path], source })
    }
    const ship = (path: string, type: string, source: string) => {
      if (!real.has(path)) emit(path, type, source)
    }
    const own = folders.filter(isOwn)
    for (const folder of new Set([...own, ...askedFor()])) {
      const { atlas, sheet } = atlasOf(folder, real)
      if (!real.has(atlasPath(folder))) {
        emit(atlasPath(folder), 'atlas', JSON.stringify(atlas))
        ship(`res/atlas/${folder}.png`, 'svg', document(sheet))
      }
      for (const [file, picture] of Object.entries(picturesIn(folder)))
        if (!Object.hasOwn(atlas.frames, file)) ship(`${folder}/${file}`, 'svg', document(picture))
    }
    for (const path of figures.filter(isOwn)) {
      const { sk, png } = figureAt(path)!
      ship(`${path}.sk`, 'sk', sk)
      ship(`${path}.png`, 'svg', png)
    }
    emit('fileconfig.json', 'json', JSON.stringify(atlasIndex(own, real)))
    this.emitFile({ type: 'asset', fileName: 'version.json', source: JSON.stringify(versions, null, 1) })
  },
})
