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
  meta: { image: string; prefix?: string }
}

/** Only files that exist count, and only atlases that the app asks for: others may be of another release. */
export function sortOut(files: ReadonlySet<string>, read: (file: string) => string, asked: readonly string[]): Real {
  const parse = (file: string) => {
    try {
      return JSON.parse(read(file).replace(/^\uFEFF/, ''))
    } catch {
      // half copied, or of another kind
      throw Object.assign(new Error(`public/${file} can't be read`), { stack: '' })
    }
  }
  const named: Record<string, string> = files.has('version.json') ? parse('version.json') : {}
  // the list of atlases is made anew, and sounds may lie on the server alone
  const leads = ([path, file]: [string, string]) =>
    path !== 'fileconfig.json' && (files.has(file) || /\.(mp3|wav)$/.test(path))
  const versions = Object.fromEntries(Object.entries(named).filter(leads))
  const all = new Set([...files, ...Object.keys(versions)])
  const atlases: Real['atlases'] = {}
  for (const path of asked.filter((path) => all.has(path))) {
    const { frames, meta }: Sheet = parse(versions[path] ?? path)
    // without its own sheet it would be read with the drawn one, where the pictures lie elsewhere
    if (!all.has(path.replace(/[^/]+$/, meta.image))) all.delete(path)
    else atlases[path] = Object.keys(frames).map((name) => (meta.prefix ?? '') + name)
  }
  for (const picture of Object.values(atlases).flat()) all.add(picture)
  return { versions, atlases, has: (path) => all.has(path) }
}
