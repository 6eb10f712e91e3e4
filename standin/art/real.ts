/** The operator's files, each of which takes the drawing's place. */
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

/** What counts is what is there: the lists beside it may be those of another release. */
export function sortOut(files: ReadonlySet<string>, read: (file: string) => unknown): Real {
  const named = files.has('version.json') ? (read('version.json') as Record<string, string>) : {}
  // the list of atlases is made anew
  const leads = ([path, file]: [string, string]) => path !== 'fileconfig.json' && files.has(file)
  const versions = Object.fromEntries(Object.entries(named).filter(leads))
  const renamed = new Set(Object.values(versions))
  // an earlier release's atlas may still lie there: of two that hold a picture the last one counts
  const paths = [...[...files].filter((file) => !renamed.has(file)), ...Object.keys(versions)]
  const atlases: Real['atlases'] = {}
  for (const path of paths.filter((path) => path.endsWith('.atlas'))) {
    const { frames, meta } = read(versions[path] ?? path) as Sheet
    atlases[path] = Object.keys(frames).map((name) => (meta.prefix ?? '') + name)
  }
  const all = new Set([...paths, ...Object.values(atlases).flat()])
  return { versions, atlases, has: (path) => all.has(path) }
}
