import { existsSync } from 'node:fs'
import { join } from 'node:path'
import type { Connect, Plugin } from 'vite'
import { art, pictureLists } from './art'
import { isOwn } from './art/catalogue'
import { realFiles } from './art/realFiles'
import { skeletons } from './art/skeletons'
import { bookFiles } from './books/files'
import { phoneFiles } from './phoneFiles'
import { puzzleFiles } from './puzzles/files'
import { server } from './server'
import { shellBundle, shellSource } from './shellPage'
import { sound } from './sound'

/** On a developer's machine the same files also lie below "/bin/". */
const developerFiles: Connect.NextHandleFunction = (request, _, next) => {
  request.url = request.url?.replace(/^\/bin\//, '/')
  next()
}

/** A build brings these files itself: no stand-in hides that one is missing. */
const missing: Connect.NextHandleFunction = (request, response, next) => {
  const [, path] = /^\/(?:res\/atlas\/)?(.+)\.(?:png|jpe?g|svg|atlas|sk|mp3|wav)(?:\?|$)/.exec(request.url ?? '') ?? []
  if (!path || !isOwn(path)) return next()
  response.statusCode = 404
  response.end()
}

const files = [developerFiles, phoneFiles, bookFiles, puzzleFiles, skeletons, art, sound]

/** Files in the folder go before the stand-ins. */
const mount = (middlewares: Connect.Server, folder: string, handlers: Connect.NextHandleFunction[]) => {
  for (const handler of handlers) {
    middlewares.use((request, response, next) => {
      const path = decodeURI(request.url ?? '').split('?')[0]!
      if (existsSync(join(folder, path))) next()
      else handler(request, response, next)
    })
  }
}

/** What the operator and the phone supply in production, for the dev server, the preview of the build and the tests. */
export const standins = (): Plugin => ({
  name: 'standins',
  config(_, { isPreview }) {
    // a file that can't be read is named before the last build is deleted
    if (!isPreview) realFiles()
    // the app may be served from another place than its server and its pictures
    return { server: { cors: true }, preview: { cors: true } }
  },
  configureServer({ middlewares, config }) {
    middlewares.use(server)
    middlewares.use(shellSource)
    middlewares.use(pictureLists)
    mount(middlewares, config.publicDir, files)
  },
  configurePreviewServer({ middlewares, config }) {
    middlewares.use(server)
    middlewares.use(shellBundle())
    mount(middlewares, config.build.outDir, [missing, ...files])
  },
})
