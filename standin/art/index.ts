import type { Connect } from 'vite'
import { atlasIndex, atlasOf } from './atlas'
import { pictureAt } from './catalogue'
import { guess } from './guess'
import { document } from './kit'
import { isReal } from './real'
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
  // tests ask for pictures that nobody will draw
  if (!drawn && !process.env.VITEST) noteWanted(path).catch(console.error)
  const answer = svg(document(drawn ?? guess(path)))
  single.set(path, answer)
  return answer
}

function draw(path: string): Answer | undefined {
  // no resource has another path here, so nothing needs a second one
  if (path === 'version.json') return json({})
  if (path === 'fileconfig.json') return json(atlasIndex())
  const sheet = /^(?:res\/atlas\/)?(.+)\.atlas$/.exec(path)
  if (sheet) return json(atlasOf(sheet[1]!).atlas)
  if (!/\.(png|jpe?g)$/.test(path)) return undefined
  if (path.startsWith('res/atlas/')) return svg(document(atlasOf(path.slice(10, path.lastIndexOf('.'))).sheet))
  return pictureOf(path)
}

/** The tools' own addresses, below which the app has no pictures. */
const foreign = /^(@|__|node_modules\/|src\/|standin\/)/

/** Draws the app's pictures, and packs them into atlases, wherever public/ has no real file. */
export const art: Connect.NextHandleFunction = (request, response, next) => {
  if (request.method !== 'GET' && request.method !== 'HEAD') return next()
  try {
    const path = decodeURIComponent((request.url ?? '').replace(/[?#].*/, '')).replace(/^\/+/, '')
    if (foreign.test(path) || isReal(path)) return next()
    const answer = draw(path)
    if (!answer) return next()
    response.setHeader('Content-Type', answer.type)
    response.setHeader('Cache-Control', 'no-cache')
    response.end(answer.body)
  } catch (error) {
    next(error)
  }
}
