import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { folders, picturesIn } from './catalogue'
import { isReal } from './real'
import { wantedBefore } from './wanted'

// Lists the pictures that the app names and nobody has drawn. What is only known while the app runs stands as "*".

const constants = /\bconst (\w+)(?:: \w+)? = (['"`])([^\n]*?)\2/g
const pictures = /(['"`])([^'"`\s]+\/[^'"`\s]+\.(?:png|jpe?g))\1/g

const filesIn = (folder: string): string[] =>
  existsSync(folder)
    ? readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`)
    : []

const sources = [...filesIn('src'), ...filesIn('public/config')]
  .filter((file) => /\.(ts|json)$/.test(file) && !/\.test\.ts$|fixture/.test(file))
  .map((file) => ({ file, text: readFileSync(file, 'utf8') }))

const constantsOf = (text: string) => new Map([...text.matchAll(constants)].map(([, name, , value]) => [name!, value!]))
const everywhere = constantsOf(sources.map(({ text }) => text).join('\n'))

function filledIn(text: string, own: Map<string, string>, depth = 0): string {
  return text.replace(/\$\{([^}]*)\}/g, (_, name: string) => {
    const value = own.get(name) ?? everywhere.get(name)
    return value === undefined || depth > 4 ? '*' : filledIn(value, own, depth + 1)
  })
}

/** What a file takes from its neighbours goes before what is merely called the same elsewhere. */
const neighbours = (file: string, text: string): string =>
  [...text.matchAll(/from '(\.[^']*)'/g)]
    .map(([, path]) => join(dirname(file), `${path}.ts`))
    .map((path) => sources.find(({ file }) => file === path)?.text ?? '')
    .join('\n')

const named = new Map<string, string>()
for (const { file, text } of sources) {
  const own = constantsOf(`${neighbours(file, text)}\n${text}`)
  for (const [, , path] of text.matchAll(pictures)) named.set(filledIn(path!, own), file)
}
for (const path of wantedBefore()) if (!named.has(path)) named.set(path, 'asked for while running')

const drawn = folders.flatMap((folder) => Object.keys(picturesIn(folder)).map((file) => `${folder}/${file}`))
const isDrawn = (path: string) => {
  const parts = path.split('*').map((part) => part.replace(/[.$+()[\]\\?^{|}]/g, '\\$&'))
  const pattern = new RegExp(`^${parts.join('.*')}$`)
  return drawn.some((it) => pattern.test(it))
}
/** Sheets of skeletons are drawn with their skeletons. */
const isSkeleton = (path: string) => /\/animation\/|\.sk\b/.test(path)

const missing = [...named].filter(
  ([path]) => !/^(https?:|\*?\.)/.test(path) && !isSkeleton(path) && !isReal(path) && !isDrawn(path),
)
for (const [path, where] of missing.sort()) console.log(`${path}  (${where})`)
console.log(`${missing.length} of ${named.size} named pictures have no recipe`)
