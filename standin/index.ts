import type { Connect, Plugin } from 'vite'

const handlers: Connect.NextHandleFunction[] = []

/** What the operator and the phone supply in production, for the dev server, the preview of the build and the tests. */
export const standins = (): Plugin => {
  const mount = (server: { middlewares: Connect.Server }) => {
    for (const handler of handlers) server.middlewares.use(handler)
  }
  return { name: 'standins', configureServer: mount, configurePreviewServer: mount }
}
