import { existsSync } from 'node:fs'
import { join } from 'node:path'
import type { Connect, Plugin } from 'vite'
import { art } from './art'
import { skeletons } from './art/skeletons'
import { bookFiles } from './books/files'
import { phoneFiles } from './phoneFiles'
import { puzzleFiles } from './puzzles/files'
import { server } from './server'
import { shellBundle, shellSource } from './shellPage'
import { sound } from './sound'

/** A developer's machine serves the same files once more, below a folder. */
const developerFiles: Connect.NextHandleFunction = (request, _, next) => {
  request.url = request.url?.replace(/^\/bin\//, '/')
  next()
}

const files = [phoneFiles, bookFiles, puzzleFiles, skeletons, art, sound]

/** What the operator and the phone supply in production, for the dev server, the preview of the build and the tests. */
export const standins = (): Plugin => {
  let publicDir = ''
  const mount = (middlewares: Connect.Server, shell: Connect.NextHandleFunction) => {
    middlewares.use(server)
    middlewares.use(shell)
    for (const handler of [developerFiles, ...files]) {
      middlewares.use((request, response, next) => {
        const path = decodeURI(request.url ?? '').split('?')[0]!
        // a real file wins
        if (existsSync(join(publicDir, path))) next()
        else handler(request, response, next)
      })
    }
  }
  return {
    name: 'standins',
    // the app may be served from another place than its server and its pictures
    config: () => ({ server: { cors: true }, preview: { cors: true } }),
    configResolved: (config) => {
      publicDir = config.publicDir
    },
    configureServer: ({ middlewares }) => mount(middlewares, shellSource),
    configurePreviewServer: ({ middlewares }) => mount(middlewares, shellBundle()),
  }
}
