// The sources, or a build: npm start -- dist
import { existsSync } from 'node:fs'
import { installPackages } from './setup.mjs'

const fail = (text) => {
  console.error(text)
  process.exit(1)
}

const [outDir] = process.argv.slice(2)
// A folder without index.html counts as no build, and this is found out before anything is
// installed.
if (outDir && !existsSync(`${outDir}/index.html`)) fail(`There is no build in ${outDir}. Make one: npm run build`)
installPackages()
/**
 * Imported only now, since a static import would fail before the packages are installed.
 */
const { createServer, preview } = await import('vite')
const port = Number(process.env.PORT || 5173)
/**
 * With strictPort a taken port throws, which the catch below relies on; otherwise Vite would try
 * the next one.
 */
const place = { port, strictPort: true }
try {
  const server = outDir
    ? await preview({ build: { outDir }, preview: place })
    : await (await createServer({ server: place })).listen()
  const address = server.resolvedUrls?.local[0] ?? ''
  console.log(`The app in a phone: ${address}shell/`)
  console.log(`In a plain browser: ${address}`)
} catch (error) {
  const text = error instanceof Error ? error.message : String(error)
  fail(text.includes('in use') ? `Port ${port} is taken. Choose another one: PORT=${port + 1} npm start` : text)
}
