import { readdirSync, readFileSync } from 'node:fs'

/** The operator's files in public/, each of which takes the drawing's place. */
export interface Real {
  /** The names that a release gives to files; all others keep theirs. */
  versions: Record<string, string>
  /** By atlas: the pictures that lie on it. */
  atlases: Record<string, string[]>
  /** Whether there is such a file, or a picture on an atlas. */
  has(path: string): boolean
}

interface Sheet {
  frames: object
  meta: { prefix?: string }
}

const read = (file: string) => JSON.parse(readFileSync(`public/${file}`, 'utf8'))

const picturesOn = (file: string): string[] => {
  const { frames, meta } = read(file) as Sheet
  return Object.keys(frames).map((name) => (meta.prefix ?? '') + name)
}

export function realFiles(): Real {
  const files = new Set(readdirSync('public', { recursive: true, encoding: 'utf8' }))
  const named: Record<string, string> = files.has('version.json') ? read('version.json') : {}
  // the list of atlases is made anew from the atlases themselves
  const leading = ([path, file]: [string, string]) => path !== 'fileconfig.json' && files.has(file)
  const versions = Object.fromEntries(Object.entries(named).filter(leading))
  const renamed = new Set(Object.values(versions))
  // an earlier release's atlas may still lie there: where two hold a picture, the last one counts
  const paths = [...[...files].filter((file) => !renamed.has(file)), ...Object.keys(versions)]
  const atlases = Object.fromEntries(
    paths.filter((path) => path.endsWith('.atlas')).map((path) => [path, picturesOn(versions[path] ?? path)]),
  )
  const all = new Set([...paths, ...Object.values(atlases).flat()])
  return { versions, atlases, has: (path) => all.has(path) }
}
