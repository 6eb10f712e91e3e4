// A measure is a file bench/<name>.bench.ts that prints "what is measured: number" lines with console.log.
// It may await at its top level and has a page of 1334 x 750 to itself.
import { existsSync, readdirSync } from 'node:fs'
import { findChromium, installChromium, installPackages } from './setup.mjs'

installPackages()
installChromium()
const { createServer } = await import('vite')
const { chromium } = await import('playwright')

const server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'error' })
await server.listen()
const browser = await chromium.launch({ executablePath: findChromium() })
const files = existsSync('bench') ? readdirSync('bench').filter((file) => file.endsWith('.bench.ts')) : []
let failed = false
for (const file of files) {
  // drawn without a graphics card, pixels would outweigh all else
  const page = await browser.newPage({ viewport: { width: 1334, height: 750 }, deviceScaleFactor: 0.25 })
  await page.route('**/bench/', (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html><body>' }))
  page.on('console', (message) => /^[^:]+: -?[\d.]+$/.test(message.text()) && console.log(message.text()))
  await page.goto(`${server.resolvedUrls?.local[0]}bench/`)
  await page
    .evaluate((path) => import(path), `/bench/${file}`)
    .catch((error) => {
      console.error(file, error)
      failed = true
    })
  await page.close()
}
await browser.close()
await server.close()
await import('../bench/start.mjs')
process.exit(failed ? 1 : 0)
