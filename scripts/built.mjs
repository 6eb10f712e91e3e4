// Opens a build as users get it, in a browser and in a shell: its first screen must be drawn, nothing may complain, and no page lacks what it needs.
import { existsSync, readFileSync } from 'node:fs'
import { setTimeout } from 'node:timers/promises'
import { chromium } from 'playwright'
import { preview } from 'vite'
import { findChromium } from './setup.mjs'

const outDir = process.argv[2] ?? 'dist'
/** The browser finds the build in this folder alone; only requests to the API, which are no GETs, go past it. */
const FOLDER = '/any/folder/'
const inFolder = {
  name: 'in-folder',
  enforce: 'pre',
  configurePreviewServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      if (request.url.startsWith(FOLDER)) request.url = request.url.slice(FOLDER.length - 1)
      else if (request.method === 'GET') {
        response.statusCode = 404
        response.end()
        return
      }
      next()
    })
  },
}
/** The policy that the README describes; `data:` in connect-src is for the screenshots read below. */
const policy =
  "default-src 'self'; style-src 'self' 'unsafe-inline'; img-src blob:; media-src 'self' data:; connect-src 'self' data:"
const headers = { 'Content-Security-Policy': policy }
const serve = (plugins) => preview({ plugins, build: { outDir }, preview: { port: 0, headers }, logLevel: 'warn' })
const [server, shell] = [await serve([inFolder]), await serve([])]
const browser = await chromium.launch({ executablePath: findChromium() })
const complaints = []
// looked for here, since the preview would serve stand-ins
if (!existsSync(`${outDir}/config/oldSudo.json`)) complaints.push('The build has no sudoku puzzles')

const read = (file) => JSON.parse(readFileSync(`${outDir}/${file}`, 'utf8'))
const versions = read('version.json')
const onAtlases = Object.values(read(versions['fileconfig.json'])).flat()
const fileOf = (path) => `${outDir}/${versions[path] ?? path}`
const isThere = (path) => onAtlases.includes(path) || existsSync(fileOf(path))
// an atlas names its sheet, a figure's sheet has the figure's name
const sheetOf = (path) =>
  path.endsWith('.atlas')
    ? path.replace(/[^/]+$/, /"image": *"([^"]+)/.exec(readFileSync(fileOf(path), 'utf8'))[1])
    : path.replace(/\.sk$/, '.png')
for (const table of ['config/pageConfig.json', 'config/pageConfig_spiritBaby.json'])
  for (const [page, { res = [] }] of Object.entries(read(table)))
    for (const path of new Set(res.flatMap((it) => [it, sheetOf(it)])))
      if (!isThere(path)) complaints.push(`${page} lacks ${path}`)

/** How many colours the canvas shows; an empty canvas has one. */
async function colours(page, canvas) {
  if ((await canvas.count()) === 0) return 0
  const picture = (await canvas.screenshot()).toString('base64')
  return page.evaluate(async (picture) => {
    const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${picture}`)).blob())
    const context = new OffscreenCanvas(image.width, image.height).getContext('2d')
    context?.drawImage(image, 0, 0)
    const pixels = context?.getImageData(0, 0, image.width, image.height).data.buffer
    return new Set(new Uint32Array(pixels ?? new ArrayBuffer(0))).size
  }, picture)
}

/** What browser engines of 2021 lack. */
const makeOld = () => {
  for (const type of [Array, String, Object.getPrototypeOf(Uint8Array)])
    for (const name of ['at', 'findLast', 'findLastIndex']) delete type.prototype[name]
  for (const name of ['hasOwn', 'groupBy']) delete Object[name]
  for (const name of ['structuredClone', 'reportError']) delete globalThis[name]
}

async function open(server, path, find) {
  const page = await browser.newPage({ viewport: { width: 1334, height: 750 } })
  await page.addInitScript(makeOld)
  page.on('console', (message) => {
    const { url } = message.location()
    // the browser asks for this picture by itself, and no build brings sounds
    if (message.type() === 'error' && !/\/favicon\.ico$|\.mp3$/.test(url)) complaints.push(`${message.text()} ${url}`)
  })
  page.on('pageerror', (error) => complaints.push(String(error)))
  await page.goto(new URL(path, server.resolvedUrls?.local[0]).href)
  let seen = 0
  const end = performance.now() + 60_000
  while (seen < 10 && performance.now() < end) {
    // on a busy machine a picture may come too late: the next one counts
    seen = await colours(page, find(page).locator('canvas').first()).catch(() => 0)
    if (seen < 10) await setTimeout(1000)
  }
  if (seen < 10) complaints.unshift(`The first screen of ${path} shows ${seen} colours after a minute`)
}

await Promise.all([open(server, FOLDER, (page) => page), open(shell, '/shell/', (page) => page.frameLocator('iframe'))])
await browser.close()
await server.close()
await shell.close()

for (const complaint of complaints) console.error(complaint)
process.exit(complaints.length > 0 ? 1 : 0)
