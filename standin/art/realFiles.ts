import { readdirSync, readFileSync } from 'node:fs'
import { atlasPath } from './atlas'
import { folders } from './catalogue'
import { type Real, sortOut } from './real'

/** Folders whose atlases pages ask for; no picture lies on some of them. */
export const askedFor = (): string[] =>
  ['pageConfig', 'pageConfig_spiritBaby'].flatMap((name) =>
    [...readFileSync(`public/config/${name}.json`, 'utf8').matchAll(/"res\/atlas\/([^"]+)\.atlas"/g)].map(
      ([, folder]) => folder!,
    ),
  )

export const realFiles = (): Real => {
  const files = readdirSync('public', { recursive: true, encoding: 'utf8' })
  return sortOut(
    // Windows has its own slashes
    new Set(files.map((file) => file.replaceAll('\\', '/'))),
    (file) => readFileSync(`public/${file}`, 'utf8'),
    [...new Set([...folders, ...askedFor()])].map(atlasPath),
  )
}
