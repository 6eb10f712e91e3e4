// What a start costs in scripts, from a production build: until the home page is drawn for a visitor.
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { findChromium } from '../scripts/setup.mjs'

const outDir = mkdtempSync(join(tmpdir(), 'start-'))
await build({ build: { outDir }, logLevel: 'error' })
const server = await preview({ build: { outDir }, preview: { port: 0 }, logLevel: 'error' })
const browser = await chromium.launch({ executablePath: findChromium() })

/** Figures and cards go on loading after the page has appeared: counted when a second brings no more. */
async function allTextures(page) {
  for (let before = 0; ; ) {
    const textures = await page.evaluate(() => globalThis.mantle.getEngine().captureUsingTextures().list)
    if (textures.length === before) return textures
    before = textures.length
    await page.waitForTimeout(1000)
  }
}

/** `scale`: pixels a point. With few of them, drawing without a graphics card doesn't outweigh the scripts. */
async function start(scale, whole = false) {
  const context = await browser.newContext({ viewport: { width: 1334, height: 750 }, deviceScaleFactor: scale })
  const page = await context.newPage()
  const cost = await context.newCDPSession(page)
  await cost.send('Performance.enable', { timeDomain: 'threadTicks' })
  const scripts = []
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script') scripts.push(response.body())
  })
  await page.goto(String(server.resolvedUrls?.local[0]))
  await page.waitForFunction(() => {
    const home = globalThis.mantle?.getPage({ model: 'homepage', page: 'HomePage', type: 2 })
    return home?.mPageNode?.onStage
  })
  const { metrics } = await cost.send('Performance.getMetrics')
  const textures = whole ? await allTextures(page) : []
  const bodies = await Promise.all(scripts)
  await context.close()
  return {
    kilobytes: bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1024,
    megabytes: textures.reduce((sum, { ram }) => sum + ram, 0) / 1e6,
    ms: metrics.find(({ name }) => name === 'ScriptDuration').value * 1000,
  }
}

const starts = []
for (let i = 0; i < 5; i++) starts.push(await start(0.25))
// the quickest was disturbed least
const ms = Math.min(...starts.map((it) => it.ms))
console.log(`start script KB: ${starts[0].kilobytes.toFixed(1)}`)
console.log(`start script ms: ${ms.toFixed(0)}`)
console.log(`home page textures MB: ${(await start(1, true)).megabytes.toFixed(1)}`)
await browser.close()
await server.close()
rmSync(outDir, { recursive: true })
