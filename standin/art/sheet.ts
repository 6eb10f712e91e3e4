import { execFileSync } from 'node:child_process'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { folders, picturesIn } from './catalogue'
import { document } from './kit'

// `npm run art:sheet -- pages/login` draws all pictures below a folder on one PNG, to look at.

const wanted = process.argv[2] ?? ''
const cells = folders
  .filter((folder) => folder.startsWith(wanted))
  .flatMap((folder) => [
    `<h2>${folder}</h2>`,
    ...Object.entries(picturesIn(folder)).map(([file, it]) => {
      const scale = Math.min(1, 640 / it.width, 380 / it.height)
      const image = `data:image/svg+xml;base64,${Buffer.from(document(it)).toString('base64')}`
      return `<figure><img src="${image}" width="${it.width * scale}"><figcaption>${file} ${it.width}×${it.height}</figcaption></figure>`
    }),
  ])
const page = `<style>
  body { margin: 16px; font: 13px sans-serif; display: flex; flex-wrap: wrap; gap: 14px; align-items: end; background: #a9c4b4 }
  h2 { width: 100%; margin: 8px 0 0 } figure { margin: 0 } img { display: block; outline: 1px dotted #0004 }
</style>${cells.join('')}`

const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim(),
})
const view = await browser.newPage({ viewport: { width: 1500, height: 900 } })
await view.setContent(page)
const path = join(tmpdir(), `art-${wanted.replaceAll('/', '-') || 'all'}.png`)
await view.screenshot({ path, fullPage: true })
await browser.close()
console.log(path)
