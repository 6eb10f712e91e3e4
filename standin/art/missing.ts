/*
 * Prints the picture and figure paths that the sources name and nothing supplies, each with a
 * place that names it. The sources are read into one map first; textOf and filledIn then call each
 * other to turn template expressions into text, and the paths they give become the keys of a
 * second map. Those keys are matched as patterns against recipes, figures, public files and the
 * operator's atlases. Folders are given relatively, so it has to run from the folder that holds
 * src and public.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { folders, picturesIn } from './catalogue'
import { realFiles } from './realFiles'
import { figures } from './skeletons/table'
import { wantedBefore } from './wanted'

// Lists the pictures and figures that the app names, but that have no drawing. "*" stands for what is only known while the app runs.

const pictures = /(['"`])((?:[^'"`\s]+\/[^'"`\s]+|\w+)\.(?:png|jpe?g|sk))\1/g
const links = /(?:import|export) (\*|\{[^}]*\}) from '(\.[^']*)'/g

const filesIn = (folder: string): string[] => readdirSync(folder, { recursive: true, encoding: 'utf8' })

const sources = new Map(
  ['src', 'public/config']
    .flatMap((folder) => filesIn(folder).map((file) => join(folder, file)))
    .filter((file) => /\.(ts|json)$/.test(file) && !/\.test\.ts$|fixture/.test(file))
    .map((file) => [file, readFileSync(file, 'utf8')]),
)

/** A constant of the file, or one that it imports: its text, or the text that it makes as a function. */
function textOf(name: string, file: string, argument = '*'): string {
  const text = sources.get(file) ?? ''
  // Three forms match: a quoted text, an arrow function that gives one, and another name or call.
  // For const A = B the last group holds B, which goes on as ${B}, so that filledIn looks it up by
  // the same rules.
  const constant = new RegExp(`const ${name} =\\s+(?:\\((\\w+)[^=]*=>\\s+)?(?:(['"\`])(.*?)\\2|(\\w+(?:\\(\\w+\\))?))`)
  const [found, parameter = '', , value, other] = constant.exec(text) ?? []
  if (found) return filledIn(value ?? `\${${other}}`, file, { [parameter]: argument })
  for (const [, names = '', path = ''] of text.matchAll(links)) {
    const [, original = name] = new RegExp(`(\\w+) as ${name}\\b`).exec(names) ?? []
    // A star export doesn't say which names it passes on, so its target is searched too. If that
    // gives only *, the loop tries the next link.
    if (names !== '*' && !new RegExp(`\\b${original}\\b`).test(names)) continue
    const target = join(dirname(file), path)
    const value = textOf(original, sources.has(`${target}.ts`) ? `${target}.ts` : join(target, 'index.ts'), argument)
    if (value !== '*') return value
  }
  return '*'
}

function filledIn(text: string, file: string, known: Record<string, string> = {}): string {
  return text.replace(/\$\{(?:(\w+)(?:\((\w+)\))?|[^}]*)\}/g, (_, name?: string, argument = '*') => {
    if (!name) return '*'
    // The argument may itself be a parameter of the text around it, so known is asked before the
    // number test.
    return known[name] ?? textOf(name, file, known[argument] ?? (Number(argument) ? argument : '*'))
  })
}

const named = new Map<string, string>()
for (const [file, text] of sources)
  for (const [, , path = ''] of text.matchAll(pictures))
    named.set(filledIn(path.includes('/') ? path : `*/${path}`, file), file)
for (const path of wantedBefore()) if (!named.has(path)) named.set(path, 'asked for while running')

const real = realFiles()
const there = [
  ...folders.flatMap((folder) => Object.keys(picturesIn(folder)).map((file) => `${folder}/${file}`)),
  ...figures.map((path) => `${path}.sk`),
  ...filesIn('public'),
  ...Object.keys(real.versions),
  ...Object.values(real.atlases).flat(),
]
const isThere = (path: string) => {
  const pattern = path.replace(/[.$+()[\]\\?^{|}]/g, '\\$&').replaceAll('*', '.*')
  const whole = new RegExp(`^${pattern.replace(/^\.\*\//, '(.*/)?')}$`)
  return there.some((it) => whole.test(it))
}
/** Sheets of skeletons are drawn with their skeletons, and children send photos of their own. */
const needsNone = (path: string) => /\/animation\/.*\.png$|^attachments\//.test(path)

const missing = [...named].filter(([path]) => !needsNone(path) && !isThere(path))
for (const [path, where] of missing.sort()) console.log(`${path}  (${where})`)
console.log(`${missing.length} of ${named.size} named pictures and figures have no recipe`)
