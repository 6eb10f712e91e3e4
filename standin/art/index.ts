import type { Connect } from 'vite'
import { atlasIndex, atlasOf } from './atlas'
import { folders, pictureAt } from './catalogue'
import { guess } from './guess'
import { document } from './kit'
import { realFiles } from './realFiles'
import { noteWanted } from './wanted'

interface Answer {
  type: string
  body: string
}

const svg = (body: string): Answer => ({ type: 'image/svg+xml', body })
const json = (value: unknown): Answer => ({ type: 'application/json', body: JSON.stringify(value) })

const single = new Map<string, Answer>()

function pictureOf(path: string): Answer {
  const known = single.get(path)
  if (known) return known
  const drawn = pictureAt(path)
  // tests ask for pictures that don't exist
  if (!drawn && !process.env.VITEST) noteWanted(path).catch(console.error)
  const answer = svg(document(drawn ?? guess(path)))
  single.set(path, answer)
  return answer
}

function draw(path: string): Answer | undefined {
  const sheet = /^(?:res\/atlas\/)?(.+)\.atlas$/.exec(path)
  if (sheet) return json(atlasOf(sheet[1]!, realFiles()).atlas)
  if (!/\.(png|jpe?g)$/.test(path)) return undefined
  if (path.startsWith('res/atlas/'))
    return svg(document(atlasOf(path.slice(10, path.lastIndexOf('.')), realFiles()).sheet))
  return pictureOf(path)
}

const lists: Record<string, () => object> = {
  'version.json': () => realFiles().versions,
  'fileconfig.json': () => atlasIndex(folders, realFiles()),
}

/** The tools' own addresses, below which the app has no pictures. */
const foreign = /^(@|__|node_modules\/|src\/|standin\/)/

const answering =
  (answerTo: (path: string) => Answer | undefined): Connect.NextHandleFunction =>
  (request, response, next) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') return next()
    try {
      const path = decodeURIComponent((request.url ?? '').replace(/[?#].*/, '')).replace(/^\/+/, '')
      const answer = foreign.test(path) ? undefined : answerTo(path)
      if (!answer) return next()
      response.setHeader('Content-Type', answer.type)
      response.setHeader('Cache-Control', 'no-cache')
      response.end(answer.body)
    } catch (error) {
      next(error)
    }
  }

/** Draws the app's pictures, and packs them into atlases, wherever public/ has no real file. */
export const art = answering(draw)

/** The lists that tell where pictures lie, with the drawn ones in them. */
export const pictureLists = answering((path) => (Object.hasOwn(lists, path) ? json(lists[path]!()) : undefined))
