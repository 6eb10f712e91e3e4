import type { Connect } from 'vite'
import { document } from '../kit'
import { build } from './rig'
import { rigOf } from './table'

interface Answers {
  sk: string
  png: string
}

const made = new Map<string, Answers>()

/** Figures lie in folders of their own, each file beside the sheet of the same name. */
const figure = /^\/*((?:.*\/)?(?:animation|\w*spine)\/[^/?]+)\.(sk|png)(?:\?|$)/i

function draw(path: string): Answers {
  const { file, sheet } = build(rigOf(path))
  return { sk: JSON.stringify(file), png: document(sheet) }
}

/** Any moving figure that is asked for. */
export const skeletons: Connect.NextHandleFunction = (request, response, next) => {
  const [, path, kind] = figure.exec(decodeURI(request.url ?? '')) ?? []
  if (!path || (request.method !== 'GET' && request.method !== 'HEAD')) return next()
  try {
    const answers = made.get(path) ?? draw(path)
    made.set(path, answers)
    response.setHeader('Content-Type', kind === 'sk' ? 'application/json' : 'image/svg+xml')
    response.setHeader('Cache-Control', 'no-cache')
    response.end(answers[kind as keyof Answers])
  } catch (error) {
    next(error)
  }
}
