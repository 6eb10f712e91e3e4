import type { Connect } from 'vite'
import { document } from '../kit'
import { build } from './rig'
import { rigOf } from './table'

export interface Files {
  sk: string
  png: string
}

const made = new Map<string, Files>()

/** A figure and the sheet beside it, by the path that both have but for their endings. */
export function figureAt(path: string): Files | undefined {
  const known = made.get(path)
  if (known) return known
  const rig = rigOf(path)
  if (!rig) return undefined
  const { file, sheet } = build(rig)
  const files = { sk: JSON.stringify(file), png: document(sheet) }
  made.set(path, files)
  return files
}

/** Any moving figure that is asked for. */
export const skeletons: Connect.NextHandleFunction = (request, response, next) => {
  const [, path, kind] = /^\/*([^?]+)\.(sk|png)(?:\?|$)/.exec(decodeURI(request.url ?? '')) ?? []
  if (!path || (request.method !== 'GET' && request.method !== 'HEAD')) return next()
  try {
    const files = figureAt(path)
    if (!files) return next()
    response.setHeader('Content-Type', kind === 'sk' ? 'application/json' : 'image/svg+xml')
    response.setHeader('Cache-Control', 'no-cache')
    response.end(files[kind as keyof Files])
  } catch (error) {
    next(error)
  }
}
