import { createHash } from 'node:crypto'
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import type { Plugin } from 'vite'
import { atlasIndex, atlasOf, atlasPath } from './atlas'
import { folders, isOwn, picturesIn } from './catalogue'
import { document } from './kit'
import { askedFor, realFiles } from './realFiles'
import { figureAt } from './skeletons'
import { figures } from './skeletons/table'

/** The sheet of an atlas without pictures: a PNG, since an .svg would be listed as waiting for a real picture. */
const dot = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==',
  'base64',
)

/** Pictures and figures ship with the app: drawings, where the operator has none. */
export const shippedArt = (): Plugin => ({
  name: 'shipped-art',
  apply: 'build',
  // written, not emitted: Vite would list some 600 files
  writeBundle({ dir = '' }) {
    const real = realFiles()
    const versions = { ...real.versions }
    const write = (path: string, source: string | Buffer) => {
      mkdirSync(dirname(join(dir, path)), { recursive: true })
      writeFileSync(join(dir, path), source)
    }
    const emit = (path: string, type: string, source: string | Buffer) => {
      // no browser shows the file of an earlier release
      const hash = createHash('sha256').update(source).digest('hex').slice(0, 8)
      versions[path] = path.replace(/\.\w+$/, `-${hash}.${type}`)
      write(versions[path], source)
    }
    const ship = (path: string, type: string, source: string | Buffer) => {
      if (!real.has(path)) emit(path, type, source)
    }
    const own = folders.filter(isOwn)
    for (const folder of new Set([...own, ...askedFor()])) {
      const { atlas, sheet } = atlasOf(folder, real)
      if (!real.has(atlasPath(folder))) {
        emit(atlasPath(folder), 'atlas', JSON.stringify(atlas))
        if (Object.keys(atlas.frames).length > 0) ship(`res/atlas/${folder}.png`, 'svg', document(sheet))
        else ship(`res/atlas/${folder}.png`, 'png', dot)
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
    write('version.json', JSON.stringify(versions, null, 1))
  },
})
