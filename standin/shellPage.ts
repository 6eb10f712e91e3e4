import { fileURLToPath } from 'node:url'
import { build, type Connect, type Rolldown } from 'vite'

/** The dev server has the page in its work tree, under another path. */
export const shellSource: Connect.NextHandleFunction = (request, _, next) => {
  request.url = request.url
    ?.replace(/^\/shell\/(?=$|\?)/, '/standin/shell/index.html')
    .replace(/^\/shell\//, '/standin/shell/')
  next()
}

const bundle = async (): Promise<Map<string, string | Uint8Array>> => {
  const result = (await build({
    configFile: false,
    root: fileURLToPath(new URL('shell', import.meta.url)),
    base: '/shell/',
    logLevel: 'warn',
    build: { write: false },
  })) as Rolldown.RolldownOutput
  return new Map(result.output.map((file) => [file.fileName, file.type === 'chunk' ? file.code : file.source]))
}

const types: Record<string, string> = {
  html: 'text/html',
  js: 'text/javascript',
  css: 'text/css',
  svg: 'image/svg+xml',
}

/** The preview gets a bundle of its own, kept in memory: the app's build has nothing of it. */
export const shellBundle = (): Connect.NextHandleFunction => {
  let files: ReturnType<typeof bundle> | undefined
  return (request, response, next) => {
    const [, name] = /^\/shell\/([^?]*)/.exec(request.url ?? '') ?? []
    if (name === undefined) return next()
    files ??= bundle()
    files.then((files) => {
      const file = files.get(name || 'index.html')
      if (file === undefined) return next()
      response.setHeader('Content-Type', types[name.split('.').pop() || 'html'] ?? 'application/octet-stream')
      response.end(file)
    }, next)
  }
}
